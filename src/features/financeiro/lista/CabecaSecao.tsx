/*
 * Draws the head of a list section: its titles, an optional note, the total with the number of
 * items and, when there are none, the empty state. Everything comes ready in secao, the total
 * included; nothing is summed here. Large text changes only how the total's label and amount are
 * arranged.
 */
import { StyleSheet, View } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import { Icone } from '@/ui/Icone';
import { useTextoGrande } from '@/ui/larguras';
import { Pilula } from '@/ui/pagina/Pilula';
import { corDaFigura, cores, raios, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import type { Secao } from './secoes';

/** What a list is about and what it adds up to; below, that it is empty. */
export function CabecaSecao({ secao }: { secao: Secao }) {
  // One tone colours the icon, overline and note, and is passed to corDaFigura along with the
  // total to settle the amount's colour.
  const tom = tons[secao.tom];
  const grande = useTextoGrande();
  // The note is tested with a ternary because an empty string left by && would be rendered outside
  // a Text, which React Native rejects. The empty state can use && since the negated length is a
  // boolean. An empty section still shows its total and "0 item(ns)".
  return (
    <View style={estilos.secao}>
      <View style={estilos.sobretitulo}>
        <Icone nome={secao.icone} tamanho={14} cor={tom.texto} />
        <Texto papel="sobretitulo" cor={tom.texto}>
          {secao.sobretitulo}
        </Texto>
      </View>
      <Texto papel="tituloSecao" titulo>
        {secao.titulo}
      </Texto>
      <Texto papel="apoio">{secao.apoio}</Texto>
      {secao.nota ? (
        <Texto papel="apoio" peso={700} cor={tom.texto} style={estilos.nota}>
          {secao.nota}
        </Texto>
      ) : null}
      <View style={estilos.total}>
        <View style={[estilos.soma, grande && estilos.empilhada]}>
          <Texto papel="apoio" cor={cores.apoioForte}>
            {secao.rotuloTotal}
          </Texto>
          <Texto
            papel="tituloSecao"
            cor={corDaFigura(secao.total, tom.texto)}
            encolher
            style={!grande && estilos.valor}
          >
            {formatarMoeda(secao.total)}
          </Texto>
        </View>
        <Pilula texto={`${secao.itens.length} item(ns)`} />
      </View>
      {!secao.itens.length && (
        <EstadoVazio
          icone={secao.icone}
          titulo={secao.vazio}
          texto="Altere o período ou os filtros para consultar outros registros."
          style={estilos.vazio}
        />
      )}
    </View>
  );
}

/**
 * In the row, flex with minWidth 0 lets the amount shrink rather than overflow. With large text
 * empilhada comes later in the style array and turns the row into a column, and valor is dropped
 * because its flex would then act on the height.
 */
const estilos = StyleSheet.create({
  secao: { paddingTop: 12 },
  sobretitulo: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  nota: { marginTop: 8 },
  total: {
    marginTop: 8,
    minHeight: 48,
    borderRadius: raios.chip,
    borderWidth: 1,
    borderColor: cores.linha,
    backgroundColor: cores.cartao,
    paddingLeft: 14,
    paddingRight: 10,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
  },
  soma: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center', gap: 8 },
  empilhada: { flexDirection: 'column', alignItems: 'flex-start', gap: 0, paddingVertical: 6 },
  valor: { flex: 1, minWidth: 0 },
  vazio: { marginTop: 8 },
});
