import {
  buscarFicha,
  ErroFichas,
  listarFichas,
  type Ficha,
  type InicioFicha,
  type SessaoFichas,
} from '@/services/fichas';
import { semResposta } from '@/services/nucleo/moduloApi';

import { idOuNada, respondida } from './regras';

const CAMPOS = [
  'modelo_id',
  'servico_id',
  'profissional_id',
  'cliente_id',
  'agendamento_id',
  'ficha_anterior_id',
] as const;

const mesma = (ficha: Ficha, inicio: InicioFicha, campos: readonly (typeof CAMPOS)[number][] = CAMPOS) =>
  ficha.status === 'rascunho' && campos.every((campo) => idOuNada(ficha[campo]) === idOuNada(inicio[campo]));

/** A list's row needn't have these fields: what it lacks, the whole form tells. */
const podeSer = (linha: Ficha, inicio: InicioFicha) =>
  mesma(
    linha,
    inicio,
    CAMPOS.filter((campo) => linha[campo] !== undefined),
  );

const intocada = ({ respostas, fotos, resultado }: Ficha) =>
  !resultado && !fotos?.length && !Object.values(respostas ?? {}).some(respondida);

/**
 * After a start whose reply never came, or came without the form: the form that it made all the same. An untouched
 * draft with the same choices is as good as a new one. Without any, the failure stands.
 */
export async function acharIniciada(
  sessao: SessaoFichas,
  inicio: InicioFicha,
  erro: unknown,
): Promise<Ficha> {
  if (erro instanceof ErroFichas && erro.status && !semResposta(erro)) throw erro;
  const { cliente_id, agendamento_id } = inicio;
  const filtro = agendamento_id ? { agendamento_id } : cliente_id ? { cliente_id } : null;
  const fichas = filtro ? await listarFichas(sessao, filtro).catch(() => []) : [];
  for (const { id } of fichas.filter((ficha) => podeSer(ficha, inicio))) {
    const inteira = await buscarFicha(sessao, id).catch(() => undefined);
    if (inteira && mesma(inteira, inicio) && intocada(inteira)) return inteira;
  }
  throw erro;
}
