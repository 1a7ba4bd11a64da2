import { numeroSeguro } from '@/lib/valores';
import type { OpcaoFiltroFinanceiro } from '@/services/admin/financeiro';
import type { NomeIcone } from '@/ui/Icone';

import type { Filtros, Opcoes } from './filtros';
import { FORMAS_PAGAMENTO_FILTRO, ORIGENS_FINANCEIRAS, STATUS_FINANCEIRO } from './tabelas';

export type CampoSelecao = keyof Pick<
  Filtros,
  'statusFiltro' | 'origemFiltro' | 'pagamentoFiltro' | 'profissionalId' | 'servicoId'
>;

export interface OpcaoSelecao {
  valor: string;
  label: string;
  icon: NomeIcone;
  /** Empty where the initials stand in for a person's picture; without a picture a service keeps its icon. */
  foto_url?: string | null;
  subtitulo?: string;
}

export interface Selecao {
  titulo: string;
  permiteBusca: boolean;
  opcoes: OpcaoSelecao[];
}

const ICONES: Record<string, NomeIcone> = {
  cancelado: 'close-circle-outline',
  pendente: 'time-outline',
  produto: 'bag-handle-outline',
  servico: 'star-outline',
  comissao: 'people-outline',
  pix: 'qr-code-outline',
  dinheiro: 'cash-outline',
  cartao_debito: 'card-outline',
  cartao_credito: 'card-outline',
};

const comIcones = (tabela: readonly { valor: string; label: string }[], outros: NomeIcone): OpcaoSelecao[] =>
  tabela.map((linha) => ({ ...linha, icon: ICONES[linha.valor] ?? outros }));

const texto = (...valores: (string | null | undefined)[]) => valores.find(Boolean)?.trim() ?? '';

export const fotoProfissional = (p: OpcaoFiltroFinanceiro) =>
  texto(p.foto_url, p.profissional_foto_url, p.avatar_url, p.imagem_url, p.foto);
export const fotoServico = (s: OpcaoFiltroFinanceiro) =>
  texto(s.foto_url, s.servico_foto_url, s.imagem_url, s.foto, s.imagem);

function cadastrados(
  lista: readonly OpcaoFiltroFinanceiro[],
  nome: 'Profissional' | 'Serviço',
  foto: (opcao: OpcaoFiltroFinanceiro) => string,
): OpcaoSelecao[] {
  const profissional = nome === 'Profissional';
  const icon = profissional ? 'people-outline' : 'pricetag-outline';
  return [
    { valor: '', label: profissional ? 'Todos os profissionais' : 'Todos os serviços', icon },
    ...lista.map((opcao) => ({
      valor: String(opcao.id),
      label: opcao.nome || nome,
      icon: icon as NomeIcone,
      foto_url: foto(opcao) || (profissional ? '' : undefined),
      subtitulo: `${nome} ${numeroSeguro(Number(opcao.ativo ?? 1)) === 1 ? 'ativo' : 'inativo'}`,
    })),
  ];
}

/** What a select of the filter sheet offers. */
export function montarSelecao(campo: CampoSelecao, { profissionais, servicos }: Opcoes): Selecao {
  switch (campo) {
    case 'statusFiltro':
      return {
        titulo: 'Status',
        permiteBusca: false,
        opcoes: comIcones(STATUS_FINANCEIRO, 'checkmark-circle-outline'),
      };
    case 'origemFiltro':
      return {
        titulo: 'Origem',
        permiteBusca: false,
        opcoes: comIcones(ORIGENS_FINANCEIRAS, 'wallet-outline'),
      };
    case 'pagamentoFiltro':
      return {
        titulo: 'Forma de pagamento',
        permiteBusca: false,
        opcoes: comIcones(FORMAS_PAGAMENTO_FILTRO, 'wallet-outline'),
      };
    case 'profissionalId':
      return {
        titulo: 'Profissional',
        permiteBusca: true,
        opcoes: cadastrados(profissionais, 'Profissional', fotoProfissional),
      };
    case 'servicoId':
      return {
        titulo: 'Serviço',
        permiteBusca: true,
        opcoes: cadastrados(servicos, 'Serviço', fotoServico),
      };
  }
}
