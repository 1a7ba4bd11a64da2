import type { Cliente } from '@/services/admin/clientes';

import type { EstadoCampanha, EventoCampanha } from './estado';
import type { ChaveModelo } from './modelos';
import { idsDe, PUBLICO_DO_MODELO, type Publicos } from './publicos';

/** Who is in it. A client that a search no longer shows stays selected, with the phone that she was found with. */
export function resumirSelecao(telefones: ReadonlyMap<number, boolean>, selecao: readonly number[]) {
  const comTelefone = selecao.filter((id) => telefones.get(id)).length;
  return { selecionados: selecao.length, comTelefone, semTelefone: selecao.length - comTelefone };
}

/** Whose eyes the message is shown through. */
export function clienteDaPrevia(publicos: Publicos, { selecao, publico }: EstadoCampanha): Cliente | null {
  const escolhidos = new Set(selecao);
  const { todos } = publicos;
  return todos.find(({ id }) => escolhidos.has(Number(id))) ?? publicos[publico][0] ?? todos[0] ?? null;
}

/** A template brings its own recipients; the free message keeps those that are there. */
export function escolherModelo(publicos: Publicos, modelo: ChaveModelo): EventoCampanha {
  const publico = PUBLICO_DO_MODELO[modelo];
  return { tipo: 'modelo', modelo, selecao: publico ? idsDe(publicos.alcancaveis[publico]) : undefined };
}
