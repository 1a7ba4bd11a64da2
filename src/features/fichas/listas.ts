/*
 * Pure helpers behind the lists of models, services and filled forms: counts, filters, category
 * chips and the texts shown on cards and in dialogs. They take the loaded lists as arguments and
 * return new values without changing them. The three filters share one text match, and the chips
 * and the service filter share one group key, so a chip's value can be used directly as the
 * filter.
 */
import { contar, semAcentos } from '@/lib/texto';
import {
  moedaFicha,
  type ConfiguracaoFichaServico,
  type ExigenciaAvaliacao,
  type ExigenciaServico,
  type Ficha,
  type ModeloFicha,
} from '@/services/fichas';
import type { Tom } from '@/ui/tema';

export const ROTULOS_EXIGENCIA: readonly { valor: ExigenciaAvaliacao; texto: string; tom: Tom }[] = [
  { valor: 'nenhuma', texto: 'Não exige', tom: 'cinza' },
  { valor: 'recomendada', texto: 'Recomendada', tom: 'azul' },
  { valor: 'obrigatoria', texto: 'Obrigatória', tom: 'ambar' },
];

/**
 * Both sides go through semAcentos, so accents don't matter. Null fields become empty text instead
 * of the word "null", and an empty search matches everything. The fields are joined by a space, so
 * a search can run from the end of one into the start of the next.
 */
const contem = (busca: string, ...textos: unknown[]) =>
  semAcentos(textos.map((texto) => texto ?? '').join(' ')).includes(semAcentos(busca));

export function indicadores(
  modelos: readonly ModeloFicha[],
  exigencias: readonly ConfiguracaoFichaServico[],
  fichas: readonly Ficha[],
) {
  const com = (exigencia: ExigenciaAvaliacao) =>
    exigencias.filter((item) => item.avaliacao_exigencia === exigencia).length;
  // Valid forms are counted among the concluded ones only, so `validas` can't exceed `concluidas`.
  const concluidas = fichas.filter((ficha) => ficha.status === 'concluida');
  return {
    modelosAtivos: modelos.filter((modelo) => modelo.ativo).length,
    modelos: modelos.length,
    obrigatorias: com('obrigatoria'),
    recomendadas: com('recomendada'),
    servicosComFicha: com('obrigatoria') + com('recomendada'),
    concluidas: concluidas.length,
    validas: concluidas.filter((ficha) => ficha.situacao === 'valida').length,
  };
}

export const filtrarModelos = (modelos: readonly ModeloFicha[], busca: string) =>
  modelos.filter((modelo) => contem(busca, modelo.nome));

export interface FiltroServicos {
  busca: string;
  /** Empty for all, a category's id, or "sem" for services without one. */
  categoria: string;
  soComFicha: boolean;
}

/**
 * The key for both chips and filter. A service without a category gets "sem", which can't clash
 * with a numeric id.
 */
const grupoDoServico = (item: ConfiguracaoFichaServico) =>
  item.categoria_id ? String(item.categoria_id) : 'sem';

/**
 * The conditions add up: active, in the category, matching the text, and asking for a form if that
 * is switched on. The search also looks at the category's name.
 */
export const filtrarServicos = (exigencias: readonly ConfiguracaoFichaServico[], filtro: FiltroServicos) =>
  exigencias.filter(
    (item) =>
      item.ativo &&
      (!filtro.categoria || filtro.categoria === grupoDoServico(item)) &&
      contem(filtro.busca, item.servico_nome, item.categoria_nome) &&
      (!filtro.soComFicha || item.avaliacao_exigencia !== 'nenhuma'),
  );

/** The category chips; none while there is a single group. */
export function chipsDeCategoria(exigencias: readonly ConfiguracaoFichaServico[]) {
  const ativos = exigencias.filter((item) => item.ativo);
  // Grouped by key and not by name, so two categories with the same name stay apart. The name is
  // taken from the first service met in each group.
  const grupos = new Map<string, { nome: string; total: number }>();
  for (const item of ativos) {
    const chave = grupoDoServico(item);
    const grupo = grupos.get(chave) ?? { nome: item.categoria_nome || 'Sem categoria', total: 0 };
    grupos.set(chave, { ...grupo, total: grupo.total + 1 });
  }
  // With fewer than two groups a chip would filter nothing out.
  if (grupos.size < 2) return [];
  // Names are sorted by Portuguese rules, and "sem" goes last whatever its label.
  const ordenados = [...grupos].sort(([a, grupoA], [b, grupoB]) =>
    a === 'sem' ? 1 : b === 'sem' ? -1 : grupoA.nome.localeCompare(grupoB.nome, 'pt-BR'),
  );
  // With three active services in one category and two in none, the totals read 5 for all, then 3,
  // then 2. The empty value of the first chip is what the filter takes as no category chosen.
  return [
    { valor: '', texto: `Todas · ${ativos.length}` },
    ...ordenados.map(([valor, { nome, total }]) => ({ valor, texto: `${nome} · ${total}` })),
  ];
}

/**
 * Cancelled forms are dropped before the status is compared, so asking for that status gives an
 * empty list.
 */
export const filtrarFichas = (fichas: readonly Ficha[], busca = '', status = '') =>
  fichas.filter(
    (ficha) =>
      ficha.status !== 'cancelada' &&
      (!status || ficha.status === status) &&
      contem(busca, ficha.cliente_nome, ficha.modelo_nome, ficha.servico_nome),
  );

/** What an evaluation by the model takes and costs, without its leading "Avaliação: ". */
export function regraAvaliacao(modelo: ModeloFicha): string {
  // Null and 0 differ here: null leaves the price out, while 0 says "gratuita". A model with 30
  // minutes and price 0 gives "30 min · gratuita".
  const valor = modelo.avaliacao_valor ?? null;
  const partes = [
    modelo.avaliacao_duracao_minutos ? `${modelo.avaliacao_duracao_minutos} min` : '',
    valor === null ? '' : valor > 0 ? moedaFicha(valor) : 'gratuita',
    modelo.avaliacao_abater && valor ? 'abate no serviço' : '',
  ].filter(Boolean);
  return partes.join(' · ') || 'tempo e valor do serviço';
}

/** What was changed of a requirement and isn't saved yet. */
export type EdicaoServico = Partial<ExigenciaServico>;

/** The requirement as it was saved, with what is being edited over it. */
export function valorServico(
  item: ConfiguracaoFichaServico,
  edicao: EdicaoServico | undefined,
): ExigenciaServico {
  // The edit is spread last and wins, including a null that clears a field; an undefined edit adds
  // nothing. Picking three fields keeps the rest of the service out of the result.
  const { avaliacao_exigencia, ficha_modelo_id, servico_avaliacao_id } = { ...item, ...edicao };
  return { avaliacao_exigencia, ficha_modelo_id, servico_avaliacao_id };
}

/** The saved requirement's evaluation: its length, its price, and whether that is deducted. */
export function regraDoServico(item: ConfiguracaoFichaServico, modelos: readonly ModeloFicha[]): string {
  const valor = item.avaliacao_valor_efetivo ?? 0;
  // The deduction is read from the model saved on the service, not from one still being chosen,
  // and counts only with a price above 0.
  const abate = modelos.find((modelo) => modelo.id === item.ficha_modelo_id)?.avaliacao_abater && valor > 0;
  const preco = valor > 0 ? moedaFicha(valor) : 'grátis';
  // A duration that is empty or 0 shows as 30 minutes.
  return `Avaliação: ${item.avaliacao_duracao_efetiva || 30} min · ${preco}${abate ? ' · abate no serviço' : ''}`;
}

/** What the field "Modelo de ficha" shows; empty while none is chosen. */
export function nomeDoModelo(
  item: ConfiguracaoFichaServico,
  escolha: ExigenciaServico,
  modelos: readonly ModeloFicha[],
): string {
  if (!escolha.ficha_modelo_id) return '';
  const modelo = modelos.find(({ id }) => id === escolha.ficha_modelo_id);
  // A chosen model that isn't in the list falls back to the name stored on the service, so the
  // field isn't blank while something is chosen.
  if (!modelo) return `${item.modelo_nome || 'Modelo'} (inativo)`;
  return modelo.ativo ? modelo.nome : `${modelo.nome} (inativo)`;
}

/** Why a used model can't be deleted. */
export const textoModeloUsado = ({ nome, total_fichas = 0 }: ModeloFicha): string =>
  `"${nome}" já foi usado em ${contar(total_fichas, 'ficha')} de clientes e não pode ser excluído, para não perder esse histórico. Use "Desativar".`;

export function textoExcluirModelo({ nome, total_servicos = 0 }: ModeloFicha): string {
  const pergunta = `Excluir o modelo "${nome}"? Esta ação não pode ser desfeita.`;
  return total_servicos
    ? `${pergunta}\n\nEle será desvinculado de ${contar(total_servicos, 'serviço')}.`
    : pergunta;
}

/** The address of a service's or a client's photo on this screen; null without one. */
export function enderecoFoto(base: string, valor: string | null | undefined): string | null {
  // Blank text counts as no photo.
  const url = String(valor ?? '').trim();
  if (!url) return null;
  if (/^https?:\/\//i.test(url)) return url;
  // Must come before the last line, since "//" also starts with "/" and would be joined to the
  // base.
  if (url.startsWith('//')) return `https:${url}`;
  // A slash is added only if the path lacks one: "fotos/a.jpg" becomes the base plus
  // "/fotos/a.jpg". The base should come without a trailing slash, or it is doubled.
  return `${base}${url.startsWith('/') ? '' : '/'}${url}`;
}
