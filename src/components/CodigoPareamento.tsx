/*
 * Draws a pairing code as a row of single-character cells in a gradient frame, with a numbered
 * list of steps below. The groups in `partes` are joined once, and that string feeds both the
 * spoken label and the copy on a long press. The cells are drawn from the groups themselves, so
 * the dash between two groups is only seen and never copied.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import { Gradiente } from '@/ui/Gradiente';
import { useEstreita } from '@/ui/larguras';
import { Petala } from '@/ui/Petala';
import { cores, raios } from '@/ui/tema';
import { Toque } from '@/ui/teclas/Toque';
import { Texto } from '@/ui/Texto';

import { copiar } from './copiar';

interface Props {
  /** In fours, as it is read off. */
  partes: readonly string[];
  rotulo: string;
  /**
   * Numbered from 1 in this order. The text is also the React key, so no two steps may read the
   * same; an empty list draws no rows.
   */
  passos: readonly string[];
}

/**
 * The pairing code, as large as it is read off to type it, and what to do with it. A long press copies it: whoever types it
 * in on this phone needn't.
 */
export function CodigoPareamento({ partes, rotulo, passos }: Props) {
  // Changes only the text role of the characters. The cells share the row's width by `flex`, and
  // the characters don't follow the system's font scaling, which keeps them within the fixed
  // height of 52.
  const estreita = useEstreita();
  // ['K7QM', '2XPA'] becomes 'K7QM2XPA'. The label splits it again into 'K 7 Q M 2 X P A', so that
  // a screen reader is given single characters and not a word.
  const codigo = partes.join('');
  return (
    <>
      <Gradiente tipo="marca" style={estilos.aro}>
        <Toque
          papel="text"
          rotulo={`${rotulo}: ${codigo.split('').join(' ')}`}
          accessibilityHint="Segure para copiar o código."
          onLongPress={() => void copiar(codigo, 'Código copiado.')}
          style={estilos.face}
        >
          <Texto papel="subrotulo" cor={cores.sobreMarinho} centro>
            {rotulo}
          </Texto>
          <View style={estilos.dentes}>
            {partes.map((parte, i) => (
              <Fragment key={i}>
                {i > 0 && <View style={estilos.traco} />}
                {parte.split('').map((letra, j) => (
                  <View key={j} style={estilos.dente}>
                    <Texto
                      papel={estreita ? 'numero' : 'tituloTela'}
                      cor={cores.branco}
                      maxFontSizeMultiplier={1}
                    >
                      {letra}
                    </Texto>
                  </View>
                ))}
              </Fragment>
            ))}
          </View>
        </Toque>
      </Gradiente>
      <View style={estilos.passos}>
        {passos.map((passo, i) => (
          <View key={passo} accessible accessibilityLabel={`${i + 1}. ${passo}`} style={estilos.passo}>
            <Petala tamanho={24}>
              <Texto papel="status" cor={cores.iconeEscolhido}>
                {i + 1}
              </Texto>
            </Petala>
            <Texto cor={cores.apoioForte} style={estilos.textoPasso}>
              {passo}
            </Texto>
          </View>
        ))}
      </View>
    </>
  );
}

const estilos = StyleSheet.create({
  aro: { marginTop: 10, borderRadius: raios.campo, paddingBottom: 4 },
  face: {
    borderRadius: raios.campo,
    backgroundColor: cores.marinho,
    paddingTop: 10,
    paddingHorizontal: 12,
    paddingBottom: 14,
  },
  dentes: { flexDirection: 'row', alignItems: 'center', gap: 5, marginTop: 8 },
  traco: { width: 10, height: 4, borderRadius: 2, backgroundColor: cores.sobreMarinho },
  dente: {
    flex: 1,
    height: 52,
    borderRadius: 12,
    backgroundColor: cores.vidro,
    alignItems: 'center',
    justifyContent: 'center',
  },
  passos: { marginTop: 12, gap: 5 },
  passo: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  textoPasso: { flex: 1 },
});
