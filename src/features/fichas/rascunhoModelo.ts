/*
 * Holds the logic of the model editor without any interface: it builds a draft from a saved model,
 * applies edits, finds the first fault and builds the payload. Numbers and prices stay as typed
 * text in the draft and are parsed only where a rule or the payload needs them. Edits return new
 * objects, as a React reducer requires. Callers should run problemaDoRascunho before
 * payloadModelo, which converts but doesn't reject.
 */
import { MAXIMO_FOTOS } from '@/components/fichaAvaliacao/regras';
import { moedaFicha, type DadosModeloFicha, type FotosModo, type ModeloFicha } from '@/services/fichas';
import { lerDinheiro, numeroParaValorTexto } from '@/lib/dinheiro';
import { acharFalta, type Falta } from '@/lib/falta';
import { inteiroNoCampo, paraBoolean } from '@/lib/valores';

/** The model editor's working copy: fields as typed, questions with keys of their own. */
export interface RascunhoModelo {
  /**
   * Null until the model has been saved.
   */
  id: number | null;
  nome: string;
  descricao: string;
  /**
   * Whole days as text; empty means no expiry and is sent as null.
   */
  validade: string;
  fotosModo: FotosModo;
  fotosMinimo: string;
  observacoes: string;
  ativo: boolean;
  avDuracao: string;
  /**
   * Price as typed, with a decimal comma. Empty means the evaluation service's price, while zero
   * means free.
   */
  avValor: string;
  avAbater: boolean;
  perguntas: PerguntaRascunho[];
}

export interface PerguntaRascunho {
  /** The question's key inside the editor; it never leaves the device. */
  uid: string;
  /**
   * Null for a question that was added or copied in the editor.
   */
  id: number | null;
  titulo: string;
  ajuda: string;
  tipo: string;
  obrigatoria: boolean;
  /**
   * Kept even while the type uses no options, so that switching the type back restores them;
   * perguntasLimpas drops them from the payload.
   */
  opcoes: string[];
}

export const TIPOS_COM_OPCOES: readonly string[] = ['selecao_unica', 'selecao_multipla'];

/**
 * The "n" prefix keeps these keys apart from the "e" plus id of saved questions. The random part
 * separates keys made in the same millisecond.
 */
const novoUid = () => `n${Date.now()}${Math.random().toString(16).slice(2, 6)}`;

export const novaPergunta = (tipo: string): PerguntaRascunho => ({
  uid: novoUid(),
  id: null,
  titulo: '',
  ajuda: '',
  tipo,
  obrigatoria: false,
  opcoes: TIPOS_COM_OPCOES.includes(tipo) ? ['', ''] : [],
});

/**
 * Without a model it gives the defaults for a new one: active, photos optional, a minimum of 1 and
 * one yes/no question. A saved model without questions gets that starting question too.
 */
export function criarRascunho(modelo?: ModeloFicha | null): RascunhoModelo {
  // The options are copied into a new array, so the draft doesn't share it with the loaded model.
  const perguntas = (modelo?.perguntas ?? []).map((pergunta) => ({
    uid: `e${pergunta.id}`,
    id: Number(pergunta.id) || null,
    titulo: String(pergunta.titulo ?? ''),
    ajuda: String(pergunta.ajuda ?? ''),
    tipo: pergunta.tipo,
    obrigatoria: Boolean(pergunta.obrigatoria),
    opcoes: [...(pergunta.opcoes ?? [])],
  }));
  return {
    id: modelo?.id ?? null,
    nome: modelo?.nome ?? '',
    descricao: modelo?.descricao ?? '',
    validade: inteiroNoCampo(modelo?.validade_dias),
    fotosModo: modelo?.fotos_modo || 'opcional',
    fotosMinimo: String(Math.max(1, Number(modelo?.fotos_minimo) || 1)),
    observacoes: modelo?.observacoes_gerais ?? '',
    ativo: paraBoolean(modelo?.ativo, true),
    avDuracao: inteiroNoCampo(modelo?.avaliacao_duracao_minutos),
    avValor: numeroParaValorTexto(modelo?.avaliacao_valor),
    avAbater: Boolean(modelo?.avaliacao_abater),
    perguntas: perguntas.length ? perguntas : [novaPergunta('sim_nao')],
  };
}

/**
 * Question edits name their target by uid, not by index. The type has an edit of its own because
 * changing it may also have to fill in options.
 */
export type EdicaoModelo =
  | { tipo: 'campos'; campos: Partial<Omit<RascunhoModelo, 'id' | 'perguntas'>> }
  | { tipo: 'acrescentar'; pergunta: string }
  | { tipo: 'pergunta'; uid: string; campos: Partial<Omit<PerguntaRascunho, 'uid' | 'id' | 'tipo'>> }
  | { tipo: 'tipo'; uid: string; novo: string }
  | { tipo: 'mover'; uid: string; passo: 1 | -1 }
  | { tipo: 'duplicar'; uid: string }
  | { tipo: 'remover'; uid: string };

export function editarRascunho(rascunho: RascunhoModelo, edicao: EdicaoModelo): RascunhoModelo {
  if (edicao.tipo === 'campos') {
    // The flag is cleared only by an edit that touches the price. It isn't restored when the price
    // rises again; the user has to switch it on.
    const novo = { ...rascunho, ...edicao.campos };
    // A free evaluation has nothing to deduct.
    return edicao.campos.avValor !== undefined && lerDinheiro(novo.avValor) === 0
      ? { ...novo, avAbater: false }
      : novo;
  }
  return { ...rascunho, perguntas: editarPerguntas(rascunho.perguntas, edicao) };
}

function editarPerguntas(
  perguntas: PerguntaRascunho[],
  edicao: Exclude<EdicaoModelo, { tipo: 'campos' }>,
): PerguntaRascunho[] {
  if (edicao.tipo === 'acrescentar') return [...perguntas, novaPergunta(edicao.pergunta)];
  const posicao = perguntas.findIndex((pergunta) => pergunta.uid === edicao.uid);
  const atual = perguntas[posicao];
  // An unknown uid gives findIndex -1 and no question, so the same list is returned unchanged.
  if (!atual) return perguntas;
  const antes = perguntas.slice(0, posicao);
  const depois = perguntas.slice(posicao + 1);
  switch (edicao.tipo) {
    case 'pergunta':
      return [...antes, { ...atual, ...edicao.campos }, ...depois];
    case 'tipo': {
      const opcoes = TIPOS_COM_OPCOES.includes(edicao.novo) ? completarOpcoes(atual.opcoes) : atual.opcoes;
      return [...antes, { ...atual, tipo: edicao.novo, opcoes }, ...depois];
    }
    case 'mover': {
      // Takes the question out and puts it back at the target. In [A, B, C], moving B by 1 gives
      // target 2, the others are [A, C], and the result is [A, C, B]. A step past either end
      // changes nothing.
      const alvo = posicao + edicao.passo;
      if (alvo < 0 || alvo >= perguntas.length) return perguntas;
      const outras = [...antes, ...depois];
      return [...outras.slice(0, alvo), atual, ...outras.slice(alvo)];
    }
    case 'duplicar':
      // The copy needs its own uid, or later edits would find the first of the two, and its own
      // options array.
      return [...antes, atual, { ...atual, uid: novoUid(), id: null, opcoes: [...atual.opcoes] }, ...depois];
    case 'remover':
      return [...antes, ...depois];
  }
}

/**
 * Pads to two options without cutting longer lists: ["Liso"] becomes ["Liso", ""], and three
 * options stay three.
 */
const completarOpcoes = (opcoes: string[]) => [...opcoes, '', ''].slice(0, Math.max(2, opcoes.length));

/**
 * Keeps each question at its index, even a blank one, because problemaDoRascunho uses that index
 * to find the uid. Blank options are dropped: ["Liso", " ", ""] leaves one.
 */
const perguntasLimpas = (rascunho: RascunhoModelo) =>
  rascunho.perguntas.map(({ id, titulo, ajuda, tipo, obrigatoria, opcoes }) => ({
    id,
    titulo: titulo.trim(),
    ajuda: ajuda.trim(),
    tipo,
    obrigatoria,
    opcoes: TIPOS_COM_OPCOES.includes(tipo) ? opcoes.map((opcao) => opcao.trim()).filter(Boolean) : [],
  }));

/** As the checks call a question's text and its options. */
export const campoDaPergunta = (uid: string, parte: 'titulo' | 'opcoes'): string => `${parte}-${uid}`;

/** The first thing that keeps the model from being saved. */
export function problemaDoRascunho(rascunho: RascunhoModelo): Falta | null {
  const duracao = Number(rascunho.avDuracao);
  const valor = lerDinheiro(rascunho.avValor);
  const perguntas = perguntasLimpas(rascunho);
  // Also called with -1 when nothing is wrong, since the rows below are built in full; the
  // fallback uid covers that.
  const daPergunta = (i: number, parte: 'titulo' | 'opcoes') =>
    campoDaPergunta(rascunho.perguntas[i]?.uid ?? '', parte);
  const semEnunciado = perguntas.findIndex((pergunta) => !pergunta.titulo);
  const semOpcoes = perguntas.findIndex(
    (pergunta) => TIPOS_COM_OPCOES.includes(pergunta.tipo) && pergunta.opcoes.length < 2,
  );
  // The order of the rows decides which fault is told first. An empty duration is skipped and both
  // limits, 5 and 600, are accepted. The price test is written as `!(valor >= 0)` so that NaN
  // fails along with negatives, while null passes as no price.
  return acharFalta([
    [!rascunho.nome.trim(), 'nome', 'Informe o nome da ficha.'],
    [!perguntas.length, 'perguntas', 'Adicione pelo menos uma pergunta.'],
    [
      semEnunciado >= 0,
      daPergunta(semEnunciado, 'titulo'),
      `A pergunta ${semEnunciado + 1} está sem enunciado.`,
    ],
    [
      semOpcoes >= 0,
      daPergunta(semOpcoes, 'opcoes'),
      `A pergunta ${semOpcoes + 1} precisa de pelo menos 2 opções.`,
    ],
    [
      rascunho.fotosModo === 'obrigatoria' && Number(rascunho.fotosMinimo) > MAXIMO_FOTOS,
      'fotosMinimo',
      `Cada ficha guarda até ${MAXIMO_FOTOS} fotos: o mínimo não pode passar disso.`,
    ],
    [
      Boolean(rascunho.avDuracao) && (duracao < 5 || duracao > 600),
      'duracao',
      'O tempo da avaliação deve ficar entre 5 e 600 minutos.',
    ],
    [valor !== null && !(valor >= 0), 'valor', 'Informe um valor de avaliação válido.'],
  ]);
}

/**
 * The name and description go out as typed, while question texts are trimmed. Empty validity and
 * duration become null, and a zero price turns the deduction off whatever the draft says.
 */
export function payloadModelo(rascunho: RascunhoModelo): DadosModeloFicha {
  const valor = lerDinheiro(rascunho.avValor);
  return {
    nome: rascunho.nome,
    descricao: rascunho.descricao,
    validade_dias: rascunho.validade || null,
    fotos_modo: rascunho.fotosModo,
    fotos_minimo: rascunho.fotosMinimo,
    observacoes_gerais: rascunho.observacoes,
    ativo: rascunho.ativo,
    avaliacao_duracao_minutos: rascunho.avDuracao ? Number(rascunho.avDuracao) : null,
    avaliacao_valor: valor,
    avaliacao_abater: valor === 0 ? false : rascunho.avAbater,
    perguntas: perguntasLimpas(rascunho),
  };
}

/** What an evaluation by this model will take and cost, in a sentence or two. */
export function explicacaoAvaliacao({ avDuracao, avValor, avAbater }: RascunhoModelo): string {
  const duracao = Number(avDuracao) || 0;
  const valor = lerDinheiro(avValor);
  // An unreadable or negative price is described like an empty one, so the sentence stays readable
  // while the user is typing.
  const semValor = valor === null || !(valor >= 0);
  const tempo = duracao > 0 ? `dura ${duracao} min` : 'usa o tempo do serviço de avaliação';
  const preco = semValor
    ? 'custa o preço do serviço de avaliação'
    : valor > 0
      ? `custa ${moedaFicha(valor)}`
      : 'é gratuita';
  const frase = `A avaliação ${tempo} e ${preco}.`;
  // The zero test is needed besides the flag: a draft built from a saved model keeps its flag
  // until the price is edited.
  if (!avAbater || valor === 0) return frase;
  const abatido = !semValor && valor > 0 ? moedaFicha(valor) : 'o valor pago na avaliação';
  return `${frase} Se a cliente fizer o serviço depois, ${abatido} é abatido no encerramento do atendimento, na Duzava.`;
}
