/*
 * Shows one financial item as a card with its amount, state, payments and action keys. montarLinha
 * turns the item, the tab and the day into display values, and the card with its helpers draws
 * from those; the raw item is kept to be handed back with an action. An overdue line that can
 * still be settled gets a red edge. The card is memoised, so a long list redraws just the cards
 * whose props changed.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Cartao } from '@/ui/pagina/Cartao';
import { useTextoGrande } from '@/ui/larguras';
import { Pente } from '@/ui/Pente';
import { Petala } from '@/ui/Petala';
import { Pilula } from '@/ui/pagina/Pilula';
import { cores, raios, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import type { ItemFinanceiro } from '../modelo/item';
import { montarLinha, type LinhaFinanceira } from '../modelo/linha';
import type { Aba } from '../modelo/tabelas';
import type { AcaoLinha } from '../useAcoesFinanceiras';
import { TeclasFinanceiras } from './TeclasFinanceiras';

interface Props {
  item: ItemFinanceiro;
  aba: Aba;
  /**
   * Passed in rather than read from the clock, so cards given the same value agree on what is
   * overdue and a new day redraws them.
   */
  hoje: string;
  processando: boolean;
  /**
   * Takes the item and tab as arguments, so one function can serve every card. It should keep its
   * identity between renders, or the memo saves nothing.
   */
  aoAgir: (acao: AcaoLinha, item: ItemFinanceiro, aba: Aba) => void;
}

/** Up to so many letters a title fits beside most values; a longer one is set smaller. */
const TITULO_CURTO = 18;

/** An item in its list, with what can be done about it. */
export const CartaoFinanceiro = memo(function CartaoFinanceiro({
  item,
  aba,
  hoje,
  processando,
  aoAgir,
}: Props) {
  const grande = useTextoGrande();
  // Rebuilt on each render of the card. A line that is overdue but has a null baixa gets no red
  // edge.
  const linha = montarLinha(item, aba, hoje);
  // Red stands for what has to be done first: not for what is only told.
  const urgente = linha.vencida && linha.baixa !== null;
  // The paid and total texts appear as pills when just one of them exists; with both, the pills
  // give way to the bar in PartePaga, so no amount is shown twice. The red rim comes before the
  // card so that it lies beneath it. A title of 18 letters still gets the larger style, one of 19
  // the smaller.
  return (
    <View testID={linha.titulo} style={urgente && estilos.urgente}>
      {urgente && <View style={estilos.aro} />}
      <Cartao elevado style={urgente && estilos.faceUrgente}>
        <View style={estilos.cabeca}>
          <Petala
            icone={linha.icone}
            fundo={tons[linha.tom].fundo}
            cor={linha.tom === 'ambar' ? cores.ambarCheio : tons[linha.tom].forte}
          />
          <View style={estilos.textos}>
            <View style={[estilos.nome, grande && estilos.empilhado]}>
              <View style={!grande && estilos.textos}>
                <Texto papel={linha.titulo.length > TITULO_CURTO ? 'rotulo' : 'nome'} peso={700} linhas={2}>
                  {linha.titulo}
                </Texto>
              </View>
              <Texto papel="nome" cor={tons[linha.tomValor].texto}>
                {linha.valor}
              </Texto>
            </View>
            <Texto papel="apoio">{linha.quem}</Texto>
            {linha.lote ? (
              <Texto papel="apoio" linhas={2}>
                {linha.lote}
              </Texto>
            ) : null}
            <View style={estilos.pilulas}>
              <Pilula texto={linha.status.texto} icone={linha.status.icone} tom={linha.status.tom} />
              {linha.pago && !linha.total ? <Pilula texto={linha.pago} /> : null}
              {linha.servico ? <Pilula texto={linha.servico} /> : null}
              {linha.total && !linha.pago ? <Pilula texto={linha.total} /> : null}
              {linha.forma ? <Pilula texto={linha.forma} /> : null}
            </View>
          </View>
        </View>
        {linha.total && linha.pago ? <PartePaga linha={linha} /> : null}
        {linha.pagamentos.length > 0 && <Pagamentos pagamentos={linha.pagamentos} />}
        <TeclasFinanceiras
          linha={linha}
          urgente={urgente}
          processando={processando}
          aoAgir={(acao) => aoAgir(acao, item, aba)}
        />
      </Cartao>
    </View>
  );
});

/**
 * Expects both the paid and the total text, which the card checks before drawing it.
 */
function PartePaga({ linha }: { linha: LinhaFinanceira }) {
  const grande = useTextoGrande();
  // One element with two possible places: between the amounts in the row, or below them when the
  // text is large and the row has no room to spare. It needs flex only in the row, where it fills
  // the space between the amounts.
  const pente = <Pente valor={linha.partePaga} altura={10} style={!grande && estilos.pente} />;
  return (
    <View style={estilos.parte}>
      <View style={estilos.quantias}>
        <Texto papel="rotuloCampo" cor={cores.apoioForte}>
          {linha.pago}
        </Texto>
        {!grande && pente}
        <Texto papel="rotuloCampo" cor={cores.apoioForte}>
          {linha.total}
        </Texto>
      </View>
      {grande && pente}
    </View>
  );
}

/**
 * Rows are keyed by position because two payments may have the same text and value. That works
 * while the rows hold no state of their own.
 */
function Pagamentos({ pagamentos }: Pick<LinhaFinanceira, 'pagamentos'>) {
  return (
    <View style={estilos.pagamentos}>
      {pagamentos.map(({ texto, valor }, i) => (
        <View key={i} style={estilos.pagamento}>
          <Texto papel="rotuloCampo" style={estilos.textos}>
            {texto}
          </Texto>
          <Texto papel="rotuloCampo" peso={700} cor={cores.marinho}>
            {valor}
          </Texto>
        </View>
      ))}
    </View>
  );
}

/**
 * The urgent edge is made of three parts that belong together: the wrapper's bottom padding of 3
 * leaves a strip below the card, the absolute aro fills it with red, and faceUrgente takes away
 * the card's own bottom border. The aro is 48 high so that its corners, of radius 25, continue up
 * behind the card. In textos, minWidth 0 lets long text wrap within the row instead of pushing the
 * amount out.
 */
const estilos = StyleSheet.create({
  urgente: { borderRadius: 25, paddingBottom: 3 },
  aro: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 48,
    borderRadius: 25,
    backgroundColor: tons.vermelho.forte,
  },
  faceUrgente: { borderColor: tons.vermelho.linha, borderBottomWidth: 0, boxShadow: undefined },
  cabeca: { flexDirection: 'row', gap: 12 },
  textos: { flex: 1, minWidth: 0 },
  nome: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  empilhado: { flexDirection: 'column', alignItems: 'flex-start', gap: 0 },
  pilulas: { flexDirection: 'row', flexWrap: 'wrap', gap: 4, marginTop: 6 },
  parte: { gap: 4, marginTop: 8 },
  quantias: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  pente: { flex: 1 },
  pagamentos: {
    marginTop: 8,
    borderRadius: raios.tecla,
    backgroundColor: cores.fundo,
    paddingVertical: 8,
    paddingHorizontal: 12,
    gap: 4,
  },
  pagamento: { flexDirection: 'row', gap: 8 },
});
