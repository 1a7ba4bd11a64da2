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

const mesma = (ficha: Ficha, inicio: InicioFicha) =>
  ficha.status === 'rascunho' &&
  (['modelo_id', 'servico_id', 'profissional_id', 'cliente_id'] as const).every(
    (campo) => idOuNada(ficha[campo]) === idOuNada(inicio[campo]),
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
  const iniciada = fichas.find((ficha) => mesma(ficha, inicio));
  const inteira = iniciada && (await buscarFicha(sessao, iniciada.id).catch(() => undefined));
  if (!inteira || !intocada(inteira)) throw erro;
  return inteira;
}
