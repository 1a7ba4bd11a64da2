import { useState } from 'react';
import { StyleSheet, View, useWindowDimensions } from 'react-native';

import { Gradiente } from '@/ui/Gradiente';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/Toque';
import { LARGURA_ESTREITA, cores, espaco, tons } from '@/ui/tema';

import type { Indicadores } from './lista';

const CONTAGENS = [
  { campo: 'total', rotulo: 'TOTAL', dica: 'Diduramentos no período', cor: cores.marinho },
  { campo: 'confirmados', rotulo: 'CONFIRMADOS', dica: 'Prontos para atendimento', cor: tons.verde.texto },
  { campo: 'concluidos', rotulo: 'CONCLUÍDOS', dica: 'Atendimentos realizados', cor: tons.azul.texto },
  { campo: 'cancelados', rotulo: 'CANCELADOS', dica: 'Fora da agenda válida', cor: tons.vermelho.texto },
] as const;

/** What the list holds, at a glance. A tap tells what each figure means. */
export function Contagens({ indicadores }: { indicadores: Indicadores }) {
  const [aberta, setAberta] = useState(false);
  const { width, fontScale } = useWindowDimensions();
  const emGrade = width < LARGURA_ESTREITA && (aberta || fontScale > 1);
  return (
    <Toque
      rotulo={CONTAGENS.map(({ campo, rotulo }) => `${rotulo.toLowerCase()}: ${indicadores[campo]}`).join(
        ', ',
      )}
      accessibilityHint={aberta ? 'Oculta as explicações' : 'Mostra o que cada número significa'}
      accessibilityState={{ expanded: aberta }}
      onPress={() => setAberta(!aberta)}
      style={[estilos.linha, emGrade && estilos.grade]}
    >
      {CONTAGENS.map(({ campo, rotulo, dica, cor }, i) => (
        <View
          key={campo}
          style={[
            estilos.contagem,
            i === 0 && estilos.primeira,
            aberta && estilos.aberta,
            emGrade && estilos.naGrade,
          ]}
        >
          {i === 0 && <Gradiente tipo="hero" style={StyleSheet.absoluteFill} />}
          <Texto papel="tituloSecao" cor={cor} style={estilos.numero}>
            {indicadores[campo]}
          </Texto>
          <Texto papel="tecla" linhas={1}>
            {rotulo}
          </Texto>
          {aberta && (
            <Texto papel="dica" style={!emGrade && estilos.dica}>
              {dica}
            </Texto>
          )}
        </View>
      ))}
    </Toque>
  );
}

const estilos = StyleSheet.create({
  linha: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingTop: 8,
    paddingHorizontal: espaco.tela,
  },
  grade: { flexWrap: 'wrap', rowGap: 4 },
  contagem: { paddingVertical: 4, paddingLeft: 2 },
  primeira: {
    paddingLeft: 12,
    paddingRight: 12,
    overflow: 'hidden',
    borderRadius: 14,
    borderBottomRightRadius: 5,
  },
  aberta: { flexShrink: 1 },
  naGrade: { width: '49%', paddingLeft: 12 },
  numero: { lineHeight: 22 },
  dica: { marginTop: 2, maxWidth: 82 },
});
