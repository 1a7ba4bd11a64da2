/*
 * Shows a client's package purchases in a window, with the total paid above them. The purchases
 * come from the same query hook as the client's page, under the same client id. The total and the
 * count are taken from the answer as it arrives, and only the rows are sorted. Each row then works
 * out for itself whether it was a renewal and which amounts are worth showing.
 */
import { StyleSheet, View } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import { contar } from '@/lib/texto';
import type { Cliente } from '@/services/admin/clientes';
import type { PacoteCliente } from '@/services/admin/pacotes';
import { Cartao } from '@/ui/pagina/Cartao';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import { Figura } from '@/ui/pagina/Figura';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { JanelaLista } from '@/ui/janelas/JanelaLista';
import { Petala } from '@/ui/Petala';
import { Pilha } from '@/ui/pagina/Pilha';
import { Pilula } from '@/ui/pagina/Pilula';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { TituloSecao } from '@/ui/pagina/TituloSecao';

import { useComprasDoCliente, type Quem } from '../consultas';
import { contagem, dataOuSemValidade, numero } from '../conversoes';
import { maisRecentes, pilulaStatus, totalPago } from './contratos';

interface Props {
  janela: PropsJanela;
  acesso: Quem;
  cliente: Cliente;
}

/** Every package that a client ever bought or renewed, the newest first. */
export function HistoricoCompras({ janela, acesso, cliente }: Props) {
  // Without an answer the list is empty, so the total, the count and the sorting have an array to
  // work on in every state of the query.
  const { data = [] } = useComprasDoCliente(acesso, cliente.id, false);
  return (
    <JanelaLista
      janela={janela}
      sobretitulo="HISTÓRICO"
      titulo="Compras de pacotes"
      quem={cliente.nome ?? ''}
      data={maisRecentes(data)}
      keyExtractor={({ id }) => String(id)}
      ListHeaderComponent={
        <Pilha style={{ paddingTop: 12, paddingBottom: 8 }}>
          <Figura
            grande
            rotulo="TOTAL PAGO EM PACOTES"
            valor={formatarMoeda(totalPago(data))}
            dica={`${contar(data.length, 'compra')} no histórico`}
            style={{ backgroundColor: cores.cartao }}
          />
          <TituloSecao recuo={false} titulo="Compras e renovações" style={{ paddingBottom: 0 }} />
        </Pilha>
      }
      ListEmptyComponent={
        <Pilha>
          <EstadoVazio icone="receipt-outline" titulo="Nenhuma compra de pacote registrada." />
        </Pilha>
      }
      renderItem={({ item }) => <LinhaHistorico compra={item} />}
    />
  );
}

function LinhaHistorico({ compra }: { compra: PacoteCliente }) {
  // A purchase that points back to an earlier one is a renewal. This sets the icon, the colours
  // and the word before the date.
  const renovacao = Boolean(compra.renovado_de_cliente_pacote_id);
  // Negative amounts are raised to zero, here and in the next line, so the comparison further down
  // works on what is really displayed: -10 paid counts as 0.
  const pago = Math.max(0, numero(compra.valor_pago));
  const contratado = Math.max(0, numero(compra.valor_contratado));
  const tom = renovacao ? tons.ambar : tons.petroleo;
  // The contracted amount appears only when less has been paid: 100 of 150 shows both figures, 150
  // of 150 just the paid one. The date is that of the purchase, or of the start if there is none.
  // The name is the one stored with the purchase, so this row does not look the package up in the
  // catalogue.
  return (
    <Cartao elevado>
      <View style={estilos.cabeca}>
        <Petala icone={renovacao ? 'refresh' : 'receipt-outline'} fundo={tom.fundo} cor={tom.texto} />
        <View style={estilos.textos}>
          <Texto papel="nome" linhas={2}>
            {compra.pacote_nome_snapshot || 'Pacote'}
          </Texto>
          <Texto papel="apoio">
            {`${renovacao ? 'Renovação' : 'Compra'} · ${dataOuSemValidade(compra.data_compra || compra.data_inicio)}`}
          </Texto>
        </View>
        <Pilula {...pilulaStatus(compra.status, 'indefinido')} />
      </View>
      <View style={estilos.figuras}>
        <Figura rotulo="Pago" valor={formatarMoeda(pago)} />
        {pago < contratado && <Figura rotulo="Contratado" valor={formatarMoeda(contratado)} />}
        <Figura rotulo="Consumidos" valor={String(contagem(compra.totais?.consumido))} />
      </View>
    </Cartao>
  );
}

/**
 * The zero minimum width lets a long package name wrap within its column and not push the status
 * pill off the card.
 */
const estilos = StyleSheet.create({
  cabeca: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  textos: { flex: 1, minWidth: 0 },
  figuras: { flexDirection: 'row', gap: 8, marginTop: 10 },
});
