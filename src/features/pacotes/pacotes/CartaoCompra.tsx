/*
 * Draws one package purchase as a card: what was bought and by whom, the three amounts, and a foot
 * that depends on the payment. The rules on what is owed and whether it can be received come from
 * contratos; this code only lays them out. Tapping the key calls back to the parent, which does
 * the receiving.
 */
import { StyleSheet, View } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import type { PacoteCliente } from '@/services/admin/pacotes';
import { Cartao } from '@/ui/pagina/Cartao';
import { Icone } from '@/ui/Icone';
import { Pilula } from '@/ui/pagina/Pilula';
import { TeclaLarga } from '@/ui/teclas/TeclaLarga';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { dataOuSemValidade, moeda } from '../conversoes';
import { ImagemPacoteCatalogo } from '../ImagemPacoteCatalogo';
import {
  fotoDoPacote,
  nomeDoPacote,
  pilulaStatus,
  podeReceber,
  saldoAberto,
  temSaldo,
  textoReceber,
} from './contratos';

interface Props {
  compra: PacoteCliente;
  /**
   * Handed to the package image together with the purchase's own photo.
   */
  logo: string;
  /** A write on it is under way. */
  parada: boolean;
  /**
   * Reachable only while podeReceber accepts the purchase, since the key is not drawn otherwise.
   */
  aoReceber: () => void;
}

export function CartaoCompra({ compra, logo, parada, aoReceber }: Props) {
  // Decides both the highlighted background and the foot, so a tinted card is one that has the
  // receive key.
  const aberta = podeReceber(compra);
  // The foot has three outcomes. A purchase that can be received gets the key; one that cannot and
  // has no balance gets "Pagamento concluído"; one that cannot but still has a balance gets
  // neither, so that it is not shown as paid. The amber balance follows temSaldo, not aberta, and
  // so stays visible in that last case.
  return (
    <Cartao elevado style={aberta && estilos.aberta}>
      <View style={estilos.cabeca}>
        <ImagemPacoteCatalogo foto={fotoDoPacote(compra)} logo={logo} tamanho={54} />
        <View style={estilos.textos}>
          <View style={estilos.nome}>
            <Texto papel="nome" linhas={2} style={estilos.textos}>
              {nomeDoPacote(compra)}
            </Texto>
            <Pilula {...pilulaStatus(compra.pagamento_status, 'pendente')} />
          </View>
          <Texto papel="apoio" peso={600} linhas={2}>
            {compra.cliente_nome || 'Cliente'}
          </Texto>
          <Texto papel="apoio">{`Compra #${compra.id} · ${dataOuSemValidade(compra.data_compra)}`}</Texto>
        </View>
      </View>
      <View style={estilos.figuras}>
        <Valor rotulo="Total" valor={moeda(compra.valor_contratado)} />
        <Valor rotulo="Recebido" valor={moeda(compra.valor_pago)} cor={tons.verde.texto} />
        <Valor
          rotulo="Saldo"
          valor={formatarMoeda(saldoAberto(compra))}
          cor={temSaldo(compra) ? tons.ambar.texto : undefined}
        />
      </View>
      {aberta ? (
        <TeclaLarga
          icone="cash-outline"
          corIcone={cores.destaque}
          texto={textoReceber(compra)}
          rotulo={`${textoReceber(compra)}: ${compra.cliente_nome || 'Cliente'}`}
          desabilitado={parada}
          aoTocar={aoReceber}
          style={estilos.pe}
        />
      ) : (
        !temSaldo(compra) && (
          <View style={[estilos.pe, estilos.concluido]}>
            <Icone nome="checkmark-circle" tamanho={18} cor={tons.verde.texto} />
            <Texto papel="subrotulo" cor={tons.verde.texto}>
              Pagamento concluído
            </Texto>
          </View>
        )
      )}
    </Cartao>
  );
}

/**
 * One column of the amounts row. The shared textos style gives each the same width, and encolher
 * is set on the amount because a third of the card is little room for a long one.
 */
function Valor({ rotulo, valor, cor }: { rotulo: string; valor: string; cor?: string }) {
  return (
    <View style={estilos.textos}>
      <Texto papel="dica">{rotulo}</Texto>
      <Texto papel="tituloCartao" encolher cor={cor}>
        {valor}
      </Texto>
    </View>
  );
}

/**
 * The style textos serves the heading, the name and the amount columns alike, so a change to it
 * moves all three.
 */
const estilos = StyleSheet.create({
  aberta: { backgroundColor: cores.atencao, borderColor: cores.linhaAtencao },
  cabeca: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  textos: { flex: 1, minWidth: 0 },
  nome: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  figuras: { flexDirection: 'row', gap: 12, marginTop: 10 },
  pe: { marginTop: 10 },
  concluido: {
    minHeight: 32,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
  },
});
