import {
  confiraDinheiro,
  lerDinheiro,
  lerPercentual,
  numeroParaValorTexto,
  semEnfeite,
} from '@/lib/dinheiro';
import type { Falta } from '@/lib/falta';
import { contar } from '@/lib/texto';
import type {
  AberturaFicha,
  ConfiguracaoFichaServico,
  Ficha,
  ModeloFicha,
  PerguntaFicha,
  RespostasFicha,
  ResultadoFicha,
} from '@/services/fichas';
import { ehPersonalizavel } from '@/services/precoServico';

import type { ServicoFicha } from './tipos';

export const MAXIMO_FOTOS = 20;

export type EtapaFicha = 'perguntas' | 'fotos' | 'resultado';

export function etapasDaFicha(ficha: Ficha | null): { chave: EtapaFicha; rotulo: string }[] {
  return [
    { chave: 'perguntas', rotulo: 'Perguntas' },
    ...(ficha?.fotos_modo === 'nao' ? [] : [{ chave: 'fotos', rotulo: 'Fotos' } as const]),
    { chave: 'resultado', rotulo: 'Resultado' },
  ];
}

/** An id as a number; none for 0 and for what isn't an id. */
export const idOuNada = (valor: unknown): number | null => Number(valor) || null;

/** A reply that lacks the form tells of no success. */
export function exigirFicha(ficha: Ficha | null | undefined): Ficha {
  if (!ficha) throw new Error('');
  return ficha;
}

export const respostaDe = (respostas: RespostasFicha, pergunta: PerguntaFicha) =>
  respostas[String(pergunta.id)];

export const respondida = (resposta: string | string[] | null | undefined): boolean =>
  resposta !== undefined && resposta !== null && resposta.length !== 0;

export function obrigatoriasRespondidas(
  ficha: Ficha,
  respostas: RespostasFicha,
): { ok: number; total: number } {
  const obrigatorias = (ficha.perguntas ?? []).filter((pergunta) => pergunta.obrigatoria);
  const ok = obrigatorias.filter((pergunta) => respondida(respostaDe(respostas, pergunta))).length;
  return { ok, total: obrigatorias.length };
}

export const minimoDeFotos = (minimo: unknown): number => Math.max(1, Number(minimo) || 1);

/** Something is typed, and it is no amount that a service can have. */
export function valorIlegivel(texto: string): boolean {
  const valor = lerDinheiro(texto);
  return valor !== null && !(valor >= 0);
}

/**
 * The typed answer to a question that asks for a number. Any number of decimals may follow a comma; without one,
 * "1.200" could be two numbers, and is typed again.
 */
export const lerResposta = (texto: string): number | null =>
  texto.includes(',') ? lerPercentual(texto) : lerDinheiro(texto);

/** Answers as their fields show them, or as they are sent: only numbers differ between the two. */
function trocarNumeros(
  { perguntas }: Pick<Ficha, 'perguntas'>,
  respostas: RespostasFicha,
  trocar: (texto: string, id: string) => string,
): RespostasFicha {
  const trocadas = { ...respostas };
  for (const { id, tipo } of perguntas ?? []) {
    const resposta = respostas[String(id)];
    if (tipo === 'numero' && typeof resposta === 'string') {
      trocadas[String(id)] = trocar(resposta, String(id));
    }
  }
  return trocadas;
}

export const respostasDigitadas = (ficha: Ficha): RespostasFicha =>
  trocarNumeros(ficha, ficha.respostas ?? {}, (texto) => texto.replace('.', ','));

/**
 * Numbers go as typed, with a point: a CPF keeps its first nought, a long number all its digits. What can't be read never
 * takes the place of what was saved.
 */
export const respostasParaEnviar = (ficha: Ficha | null, respostas: RespostasFicha): RespostasFicha =>
  trocarNumeros(ficha ?? {}, respostas, (texto, id) =>
    Number.isNaN(lerResposta(texto))
      ? String(ficha?.respostas?.[id] ?? '')
      : semEnfeite(texto).replace(',', '.').replace(/\.$/, ''),
  );

/** A question as the form's checks call it. */
export const campoDaPergunta = ({ id }: Pick<PerguntaFicha, 'id'>) => `pergunta-${id}`;

/** The questions without which the service finalises no form, unanswered. */
export const obrigatoriasSemResposta = (ficha: Ficha, respostas: RespostasFicha): Falta[] =>
  (ficha.perguntas ?? [])
    .filter((pergunta) => pergunta.obrigatoria && !respondida(respostaDe(respostas, pergunta)))
    .map((pergunta) => ({ campo: campoDaPergunta(pergunta), mensagem: 'Responda para finalizar.' }));

/**
 * What was typed and has to be typed again, in the step where it stands. What the service itself holds goes back as it
 * came.
 */
export function conferirDigitado(
  ficha: Ficha | null,
  respostas: RespostasFicha,
  valorTexto: string,
): (Falta & { etapa: EtapaFicha }) | null {
  if (!ficha) return null;
  const guardadas = respostasDigitadas(ficha);
  const pergunta = ficha.perguntas?.find(
    (uma) =>
      uma.tipo === 'numero' &&
      respostaDe(respostas, uma) !== respostaDe(guardadas, uma) &&
      Number.isNaN(lerResposta(String(respostaDe(respostas, uma) ?? ''))),
  );
  if (pergunta) {
    const mensagem = `Confira o número digitado em “${pergunta.titulo}”: sem ponto, como 1500, ou com vírgula nos decimais, como 62,5.`;
    return { etapa: 'perguntas', campo: campoDaPergunta(pergunta), mensagem };
  }
  return valorIlegivel(valorTexto) && valorTexto !== numeroParaValorTexto(ficha.valor_estimado)
    ? { etapa: 'resultado', campo: 'valor', mensagem: confiraDinheiro('Valor estimado') }
    : null;
}

const servicoDoCatalogo = (catalogo: readonly ServicoFicha[], id: unknown): ServicoFicha | undefined =>
  id ? catalogo.find((servico) => Number(servico.id) === Number(id)) : undefined;

/** A customisable service is booked by its options: no form changes its price or its time. */
export const segueOpcoes = (catalogo: readonly ServicoFicha[], id: unknown): boolean =>
  ehPersonalizavel(servicoDoCatalogo(catalogo, id));

/** What becomes of the estimate, as far as the chosen result tells. */
export function textoEstimativa(
  { servico_id, servico_nome }: Ficha,
  resultado: ResultadoFicha | null,
  catalogo: readonly ServicoFicha[],
): string {
  const agendamentos = `os próximos agendamentos de ${servico_nome || 'este serviço'}`;
  if (segueOpcoes(catalogo, servico_id)) {
    return `O valor e a duração abaixo ficam só nesta ficha: ${agendamentos} seguem as opções escolhidas.`;
  }
  return resultado && resultado !== 'aprovado'
    ? `O valor e a duração abaixo ficam nesta ficha: só uma ficha aprovada muda ${agendamentos}.`
    : `O valor e a duração abaixo passam a valer n${agendamentos} para esta cliente, enquanto a ficha estiver válida.`;
}

/** The estimate that a form opens with: its own, else that of a simple catalogue service. */
export function estimativaInicial(ficha: Ficha, catalogo: readonly ServicoFicha[]) {
  const servico = servicoDoCatalogo(catalogo, ficha.servico_id);
  const simples = servico && (servico.tipo_servico || 'simples') === 'simples' ? servico : undefined;
  const valor = ficha.valor_estimado ?? idOuNada(simples?.preco);
  const duracao = ficha.duracao_estimada_minutos ?? idOuNada(simples?.duracao_minutos);
  return {
    valorTexto: numeroParaValorTexto(valor),
    // The field holds digits only.
    duracaoTexto: String(Math.trunc(Number(duracao)) || ''),
  };
}

/** The settings for which the opener's service is the evaluation service. */
function vinculadas(configs: readonly ConfiguracaoFichaServico[], servicoId: unknown) {
  return servicoId ? configs.filter((c) => Number(c.servico_avaliacao_id) === Number(servicoId)) : [];
}

/** What the start step offers as the evaluated service, those linked to the opener's service first. */
export function servicosOferecidos(configs: readonly ConfiguracaoFichaServico[], abertura: AberturaFicha) {
  const ligadas = abertura.tipo === 'nova' ? vinculadas(configs, abertura.servicoId) : [];
  const outras = configs.filter((c) => c.avaliacao_exigencia !== 'nenhuma' && !ligadas.includes(c));
  return [...ligadas, ...outras];
}

/** What the start step opens with. */
export function escolhasIniciais(
  abertura: Extract<AberturaFicha, { tipo: 'nova' }>,
  modelos: readonly ModeloFicha[],
  configs: readonly ConfiguracaoFichaServico[],
) {
  const direta = configs.find((c) => Number(c.servico_id) === Number(abertura.servicoId));
  const escolhida =
    direta && direta.avaliacao_exigencia !== 'nenhuma' ? direta : vinculadas(configs, abertura.servicoId)[0];
  return {
    servicoSelecionado: escolhida?.servico_id ?? null,
    modeloSelecionado: modeloOuPrimeiro(modelos, direta?.ficha_modelo_id || escolhida?.ficha_modelo_id),
  };
}

/** Without an id the first one. A model that is no longer offered has no substitute: the others ask about something else. */
export function modeloOuPrimeiro(modelos: readonly ModeloFicha[], id: unknown): number | null {
  const modelo = id ? modelos.find((um) => Number(um.id) === Number(id)) : modelos[0];
  return modelo?.id ?? null;
}

export function textoValidadeModelo({ validade_dias }: Pick<ModeloFicha, 'validade_dias'>): string {
  const dias = Number(validade_dias);
  return dias ? contar(dias, 'dia') : 'Sem vencimento';
}

export function textoFotosModelo(modelo: Pick<ModeloFicha, 'fotos_modo' | 'fotos_minimo'>): string {
  if (modelo.fotos_modo === 'nao') return 'Não usa';
  if (modelo.fotos_modo === 'obrigatoria') return `Obrigatórias (mín. ${minimoDeFotos(modelo.fotos_minimo)})`;
  return 'Opcionais';
}
