/*
 * Renders the card of clients who are kept out of the automatic messages, with a search field that
 * adds one and a row per client with a button that takes the client off the list. The search text
 * is the one piece of state held here. The list, the busy state and both actions come in as props,
 * so a tap changes nothing in the rows until the parent passes another `clientes`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { BuscaCliente } from '@/components/clientes/BuscaCliente';
import { useClientesBusca } from '@/components/clientes/useClientesBusca';
import { formatarTelefone } from '@/lib/telefone';
import type { ClienteOptout } from '@/services/relacionamento';
import { Botao } from '@/ui/teclas/Botao';
import { Cartao } from '@/ui/pagina/Cartao';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

interface Props {
  clientes: readonly ClienteOptout[];
  acesso: { slug: string; token: string };
  /**
   * Asked with the id of the row being drawn, so one client's call doesn't make the other buttons
   * look busy.
   */
  ocupado: (clienteId: number) => boolean;
  aoIncluir: (clienteId: number) => void;
  aoTirar: (clienteId: number) => void;
}

/** The clients who get nothing that goes out by itself. */
export function SemMensagens({ clientes, acesso, ocupado, aoIncluir, aoTirar }: Props) {
  const fonte = useClientesBusca(acesso, 6);
  const [busca, setBusca] = useState('');
  return (
    <Cartao titulo="Clientes que não recebem">
      <BuscaCliente
        fonte={fonte}
        valor={busca}
        aoMudar={setBusca}
        rotulo="Adicionar cliente"
        dica="Buscar cliente para adicionar"
        vazio="Nenhum cliente encontrado."
        iconeAcao="add"
        aoEscolher={({ id }) => {
          // Cleared at the tap, without waiting for `aoIncluir` to get anywhere, so the next
          // client can be searched for at once.
          setBusca('');
          // The callbacks take a numeric id, hence the conversion of what the search hands over.
          aoIncluir(Number(id));
        }}
      />
      <View style={estilos.lista}>
        {clientes.length === 0 && <Texto papel="apoio">Todos os clientes recebem.</Texto>}
        {clientes.map(({ cliente_id, nome, telefone }) => (
          <View key={cliente_id} style={estilos.cliente}>
            <View style={estilos.textos}>
              <Texto papel="rotulo">{nome || 'Cliente'}</Texto>
              {telefone ? <Texto papel="apoio">{formatarTelefone(telefone)}</Texto> : null}
            </View>
            <Botao
              variante="link"
              texto="Voltar a receber"
              rotulo={`Voltar a receber, ${nome || 'Cliente'}`}
              ocupado={ocupado(cliente_id)}
              aoTocar={() => aoTirar(cliente_id)}
            />
          </View>
        ))}
      </View>
    </Cartao>
  );
}

const estilos = StyleSheet.create({
  lista: { marginTop: 10 },
  cliente: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    borderTopWidth: 1,
    borderColor: cores.linha,
  },
  textos: { flex: 1, minWidth: 0 },
});
