/*
 * Turns a service's customisation record into groups that can be offered, records the options
 * chosen in each, and finds the registered configuration they add up to. Choices are tokens filed
 * under a group's key, and `gruposVisiveis` produces both, so choosing and matching must work from
 * the same groups. Matching then ignores the groups and compares the whole set of tokens.
 */
import { alternar } from '@/lib/valores';
import type {
  ConfiguracaoPersonalizacao,
  OpcaoPersonalizacao,
  PersonalizacaoServico,
} from '@/services/admin/catalogo';
import type { Marcador } from '@/services/admin/chamada';

export interface OpcaoVisivel {
  token: string;
  id: number;
  nome: string;
  referencia: string;
}

export interface GrupoVisivel {
  /**
   * The key under which `OpcoesEscolhidas` files this group's tokens.
   */
  chave: string;
  nome: string;
  descricao: string;
  obrigatorio: boolean;
  multipla: boolean;
  opcoes: OpcaoVisivel[];
}

/** The tokens chosen in each group. */
export type OpcoesEscolhidas = Readonly<Record<string, readonly string[]>>;

/**
 * Accepts true, 1 and "1"; a missing value is a no here, unlike in the next helper.
 */
const sim = (valor: Marcador | undefined) => valor === true || Number(valor) === 1;
/** Missing counts as yes. */
const simOuAusente = (valor: Marcador | undefined) => valor == null || sim(valor);

function emOrdem<T extends { ativo?: Marcador; ordem_exibicao?: unknown }>(
  lista: readonly T[] | null | undefined,
) {
  // Filtering makes a new array, so sorting it leaves the loaded record's list untouched. A
  // missing position counts as 0, and equal positions keep their given order.
  return (lista ?? [])
    .filter((item) => simOuAusente(item.ativo))
    .sort((a, b) => Number(a.ordem_exibicao || 0) - Number(b.ordem_exibicao || 0));
}

/**
 * Without a uid or an id the token comes from the visible position, after filtering and sorting:
 * the third such option is "opcao-3".
 */
const tokenOpcaoPersonalizacaoNovo = (opcao: OpcaoPersonalizacao, posicao: number): string =>
  String(opcao.uid || `opcao-${opcao.id || posicao + 1}`);

/** The groups and options that a client may choose from, in their order. */
export function gruposVisiveis(personalizacao: PersonalizacaoServico | null | undefined): GrupoVisivel[] {
  return emOrdem(personalizacao?.grupos).map((grupo, indice) => ({
    chave: String(grupo.uid || grupo.id || `grupo-${indice + 1}`),
    nome: grupo.nome || `Opção ${indice + 1}`,
    descricao: grupo.descricao || '',
    obrigatorio: simOuAusente(grupo.obrigatorio),
    multipla: sim(grupo.selecao_multipla),
    opcoes: emOrdem(grupo.opcoes).map((opcao, posicao) => ({
      token: tokenOpcaoPersonalizacaoNovo(opcao, posicao),
      id: Number(opcao.id || 0),
      nome: opcao.nome || 'Opção',
      referencia: opcao.referencia || '',
    })),
  }));
}

/** A configuration may name an option by its token, its id, or "opcao-" and its id. Gives the token. */
export function normalizarTokenConfiguracaoPersonalizacaoNovo(
  entrada: unknown,
  grupos: readonly GrupoVisivel[],
): string {
  const texto = String(entrada ?? '').trim();
  if (!texto) return '';
  for (const { opcoes } of grupos) {
    const opcao = opcoes.find(
      ({ token, id }) => texto === token || (id > 0 && (texto === String(id) || texto === `opcao-${id}`)),
    );
    if (opcao) return opcao.token;
  }
  // An unknown name is kept, not dropped. If a configuration needs A and an inactive B, dropping B
  // would let A alone match it.
  return texto;
}

/**
 * Makes sets comparable whatever their order or repeats: b, a, b gives "a|b".
 */
const chaveDe = (tokens: readonly string[]) => [...new Set(tokens)].filter(Boolean).sort().join('|');

/** The registered combination that the chosen options make; null while a required group is open. */
export function encontrarConfiguracao(
  personalizacao: PersonalizacaoServico | null | undefined,
  grupos: readonly GrupoVisivel[],
  escolhidas: OpcoesEscolhidas,
): ConfiguracaoPersonalizacao | null {
  if (!personalizacao) return null;
  if (grupos.some((grupo) => grupo.obrigatorio && !escolhidas[grupo.chave]?.length)) return null;
  const chave = chaveDe(Object.values(escolhidas).flat());
  // An empty choice stops here, since it would otherwise equal the key of a configuration that
  // lists no options.
  if (!chave) return null;
  return (
    personalizacao.configuracoes.find(
      (configuracao) =>
        simOuAusente(configuracao.ativo) &&
        chave ===
          chaveDe(
            (configuracao.opcoes_uids ?? []).map((uid) =>
              normalizarTokenConfiguracaoPersonalizacaoNovo(uid, grupos),
            ),
          ),
    ) ?? null
  );
}

/**
 * A single-choice group swaps its token, so picking the same one again keeps it; a multiple-choice
 * group leaves the toggling to `alternar`. The given choices are not modified.
 */
export function alternarOpcao(
  escolhidas: OpcoesEscolhidas,
  { chave, multipla }: Pick<GrupoVisivel, 'chave' | 'multipla'>,
  token: string,
): OpcoesEscolhidas {
  const atuais = escolhidas[chave] ?? [];
  const novas = !multipla ? [token] : alternar(atuais, token);
  const { [chave]: _anterior, ...resto } = escolhidas;
  // A group left without tokens loses its key altogether instead of keeping an empty list.
  return novas.length ? { ...resto, [chave]: novas } : resto;
}
