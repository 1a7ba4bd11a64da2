import {
  buscarFicha,
  listarFichas,
  type Ficha,
  type InicioFicha,
  type SessaoFichas,
} from '@/services/fichas';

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
 * draft with the same choices is as good as a new one. Null where there is none; fails where nobody can say.
 */
export async function acharIniciada(sessao: SessaoFichas, inicio: InicioFicha): Promise<Ficha | null> {
  const { cliente_id, agendamento_id } = inicio;
  const filtro = agendamento_id ? { agendamento_id } : cliente_id ? { cliente_id } : null;
  const fichas = filtro ? await listarFichas(sessao, filtro) : [];
  for (const { id } of fichas.filter((ficha) => podeSer(ficha, inicio))) {
    const inteira = await buscarFicha(sessao, id);
    if (inteira && mesma(inteira, inicio) && intocada(inteira)) return inteira;
  }
  return null;
}
