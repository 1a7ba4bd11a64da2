import { lerDinheiro, numeroParaValorTexto } from '@/lib/dinheiro';
import { acharFalta, type Falta } from '@/lib/falta';
import { comoLista, inteiroNoCampo, ligado } from '@/lib/valores';
import type { Servico } from '@/services/admin/catalogo';
import type { Pacote, PacotePayload } from '@/services/admin/pacotes';
import { ehPersonalizavel, textoPrecoServico } from '@/services/precoServico';

import { contagem, contem, inteiro, moeda, numero } from '../conversoes';

/** The package being written. */
export interface RascunhoPacote {
  id: number | null;
  nome: string;
  descricao: string;
  /** As typed. */
  valor: string;
  /** In days, as typed; empty for no end. */
  validade: string;
  ativo: boolean;
  qualquerProfissional: boolean;
  profissionaisIds: number[];
  /** The credits of each chosen service. */
  servicos: Record<number, number>;
  fotoUrl: string;
}

export const PACOTE_VAZIO: RascunhoPacote = {
  id: null,
  nome: '',
  descricao: '',
  valor: '',
  validade: '90',
  ativo: true,
  qualquerProfissional: true,
  profissionaisIds: [],
  servicos: {},
  fotoUrl: '',
};

const textoDe = (valor: unknown) => String(valor ?? '');

export const rascunhoDoPacote = (pacote: Pacote): RascunhoPacote => ({
  id: pacote.id,
  nome: textoDe(pacote.nome),
  descricao: textoDe(pacote.descricao),
  valor: numeroParaValorTexto(pacote.valor),
  validade: inteiroNoCampo(numero(pacote.validade_dias)),
  ativo: ligado(pacote.ativo),
  qualquerProfissional: ligado(pacote.permitir_qualquer_profissional),
  profissionaisIds: comoLista(pacote.profissionais)
    .map(({ profissional_id }) => Number(profissional_id))
    .filter(Boolean),
  servicos: Object.fromEntries(
    comoLista(pacote.servicos).map(({ servico_id, quantidade }) => [
      Number(servico_id),
      inteiro(quantidade, 1),
    ]),
  ),
  fotoUrl: textoDe(pacote.foto_url),
});

/** By ascending id, whatever the order in which they were picked. */
const servicosDoPacote = ({ servicos }: RascunhoPacote) =>
  Object.entries(servicos)
    .map(([id, creditos]) => ({ servico_id: Number(id), quantidade: Math.max(1, inteiro(creditos, 1)) }))
    .filter(({ servico_id }) => servico_id > 0)
    .map((servico, ordem_exibicao) => ({ ...servico, ordem_exibicao }));

/** Why it can't be saved, the first reason only; null when it can. */
export const problemaDoPacote = (rascunho: RascunhoPacote): Falta | null =>
  acharFalta<keyof RascunhoPacote>([
    [!rascunho.nome.trim(), 'nome', 'Informe o nome do pacote.'],
    [!(lerValor(rascunho) >= 0), 'valor', 'Informe um valor válido para o pacote.'],
    [!servicosDoPacote(rascunho).length, 'servicos', 'Selecione ao menos um serviço para o pacote.'],
    [
      !rascunho.qualquerProfissional && !rascunho.profissionaisIds.length,
      'profissionaisIds',
      'Selecione ao menos um profissional ou permita qualquer profissional.',
    ],
  ]);

/** An empty field shows an example, and is no price: only a typed 0 gives the package away. */
const lerValor = ({ valor }: RascunhoPacote): number => lerDinheiro(valor) ?? NaN;

/** At least one day; null for no end. */
export const diasDeValidade = (texto: string): number | null => (texto ? Math.max(1, Number(texto)) : null);

export const payloadPacote = (rascunho: RascunhoPacote, fotoUrl: string): PacotePayload => ({
  nome: rascunho.nome.trim(),
  descricao: rascunho.descricao.trim() || null,
  foto_url: fotoUrl.trim() || null,
  valor: lerValor(rascunho),
  validade_dias: diasDeValidade(rascunho.validade),
  permitir_qualquer_profissional: rascunho.qualquerProfissional,
  profissionais_ids: rascunho.qualquerProfissional ? [] : rascunho.profissionaisIds,
  ativo: rascunho.ativo,
  servicos: servicosDoPacote(rascunho),
});

export function textoDuracaoPreco(servico: Servico): string {
  if (ehPersonalizavel(servico)) return textoPrecoServico(servico);
  const { duracao_minutos, preco } = servico;
  const minutos = inteiro(duracao_minutos);
  return `${minutos > 0 ? `${minutos} min` : 'Sem duração'} · ${moeda(preco)}`;
}

export type FiltroPacotes = 'todos' | 'ativos' | 'inativos';

export const filtrarPacotes = (pacotes: readonly Pacote[], filtro: FiltroPacotes, busca: string): Pacote[] =>
  pacotes.filter(
    (pacote) =>
      (filtro === 'todos' || ligado(pacote.ativo) === (filtro === 'ativos')) &&
      contem([pacote.nome, pacote.descricao], busca),
  );

/** The catalogue's figures: of what is on sale, whatever is being searched. */
export function indicadoresCatalogo(pacotes: readonly Pacote[]) {
  const ativos = pacotes.filter(({ ativo }) => ligado(ativo));
  const somar = (valor: (pacote: Pacote) => number) =>
    ativos.reduce((total, pacote) => total + valor(pacote), 0);
  return {
    ativos: ativos.length,
    creditos: somar((pacote) => contagem(pacote.total_sessoes)),
    contratos: somar((pacote) => contagem(pacote.clientes_em_aberto)),
    catalogo: moeda(somar((pacote) => numero(pacote.valor))),
  };
}
