import { formatarData } from '@/lib/datas';
import { formatarMoeda } from '@/lib/dinheiro';
import { ligado, numeroSeguro } from '@/lib/valores';
import type { EmpresaInadimplente } from '@/services/dono/mensagens';

import { statusAssinatura } from '../statusAssinatura';

/** What a company is asked for: what is open, or its monthly fee where nothing is. */
const valorCobrado = ({ em_aberto_total, valor_mensal }: EmpresaInadimplente) =>
  numeroSeguro(em_aberto_total) > 0 ? em_aberto_total : valor_mensal;

export const vencimentoDe = (empresa: EmpresaInadimplente) =>
  empresa.vencimento_mais_antigo || empresa.proxima_cobranca_em;

/** The collection text for one company, as the owner sends it from their own phone. */
export function renderizarLocal(texto: string, empresa: EmpresaInadimplente): string {
  const { pix_copia_cola: pix, url_painel } = empresa;
  const painel = 'Para pagar, acesse o painel da sua empresa, menu Assinatura, e gere o Pix';
  // In this order: a value that holds a later placeholder is filled too.
  const valores: [string, string][] = [
    ['{responsavel}', String(empresa.responsavel_nome ?? '').split(/\s/)[0] || 'tudo bem'],
    ['{empresa}', empresa.nome || 'sua empresa'],
    ['{valor}', formatarMoeda(numeroSeguro(valorCobrado(empresa)))],
    ['{vencimento}', formatarData(vencimentoDe(empresa), { vazio: 'a data combinada', ilegivel: '—' })],
    ['{dias_atraso}', String(numeroSeguro(empresa.dias_atraso))],
    ['{pix}', pix ? `Pix copia e cola:\n${pix}` : url_painel ? `${painel}: ${url_painel}` : `${painel}.`],
    ['{link}', url_painel ?? ''],
  ];
  return valores
    .reduce((atual, [chave, valor]) => atual.replaceAll(chave, () => valor), texto)
    .replace(/\n{3,}/g, '\n\n')
    .trim();
}

/** The filter's key for a company without a subscription. */
const SEM = 'sem';
export const TODAS = 'todas';
const situacao = (empresa: EmpresaInadimplente) => empresa.assinatura_status || SEM;

/** One chip for each state, in the order in which the list first shows it. */
export function filtrosDe(lista: readonly EmpresaInadimplente[]) {
  const contagens = new Map<string, number>();
  for (const empresa of lista) contagens.set(situacao(empresa), (contagens.get(situacao(empresa)) ?? 0) + 1);
  return [
    { valor: TODAS, texto: 'Todas', contagem: lista.length },
    ...Array.from(contagens, ([valor, contagem]) => ({
      valor,
      contagem,
      texto: statusAssinatura(valor === SEM ? '' : valor).rotulo,
    })),
  ];
}

export const filtrar = (lista: readonly EmpresaInadimplente[], filtro: string) =>
  lista.filter((empresa) => filtro === TODAS || situacao(empresa) === filtro);

export const comWhatsapp = (lista: readonly EmpresaInadimplente[]): number[] =>
  lista.filter(({ whatsapp_valido }) => ligado(whatsapp_valido)).map(({ empresa_id }) => empresa_id);

export const todasEscolhidas = (selecao: readonly number[], elegiveis: readonly number[]): boolean =>
  elegiveis.length > 0 && elegiveis.every((id) => selecao.includes(id));

/** Takes all of them in, or out again when they all were; the others stay. */
export const alternarTodas = (selecao: readonly number[], elegiveis: readonly number[]): number[] =>
  todasEscolhidas(selecao, elegiveis)
    ? selecao.filter((id) => !elegiveis.includes(id))
    : [...new Set([...selecao, ...elegiveis])];
