import { Guardada } from '../Guardada';
import { DetalheCliente } from './DetalheCliente';
import { ListaClientes } from './ListaClientes';
import type { PropsSegmento } from './segmento';

/** All clients, and the packages of the one that was opened: the list waits behind, where it was left. */
export function Clientes(partes: PropsSegmento) {
  const { tela, dados } = partes;
  const { clientePacotes: escolhido, selecionarClientePacote } = tela;
  const fechar = () => selecionarClientePacote(null);
  const atual = escolhido && (dados.clientes.find(({ id }) => id === escolhido.id) ?? escolhido);
  return (
    <>
      <Guardada aberta={!escolhido}>
        <ListaClientes {...partes} />
      </Guardada>
      {atual && <DetalheCliente key={atual.id} {...partes} cliente={atual} aoVoltar={fechar} />}
    </>
  );
}
