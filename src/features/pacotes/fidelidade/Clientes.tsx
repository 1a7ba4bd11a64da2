/*
 * Shows the client list or one client's account, depending on tela.clienteFidelidade. The list
 * stays rendered inside Guardada while an account is open, and going back sets the choice to null.
 */
import type { ReactNode } from 'react';

import { Guardada } from '../Guardada';
import { Conta } from './Conta';
import { ListaClientes } from './ListaClientes';
import type { PropsFidelidade } from './useAcoesFidelidade';

interface Props extends PropsFidelidade {
  introducao: (dobrada?: boolean) => ReactNode;
}

/** All clients with their points, and the account of the one that was opened. */
export function Clientes({ introducao, ...partes }: Props) {
  const { tela, dados } = partes;
  const { clienteFidelidade: escolhido, abrirClienteFidelidade, pedidos } = tela;
  const fechar = () => abrirClienteFidelidade(null);
  // Prefers the record in the current list over the one kept at opening, which may be older, and
  // falls back to the latter when the list lacks that id.
  const atual = escolhido && (dados.clientesFidelidade.find(({ id }) => id === escolhido.id) ?? escolhido);
  return (
    <>
      <Guardada aberta={!escolhido}>
        <ListaClientes
          key={pedidos.premio}
          {...partes}
          filtroInicial={pedidos.premio ? 'premio' : 'todos'}
          introducao={introducao()}
        />
      </Guardada>
      {atual && (
        <Conta key={atual.id} {...partes} cliente={atual} introducao={introducao(true)} aoVoltar={fechar} />
      )}
    </>
  );
}
