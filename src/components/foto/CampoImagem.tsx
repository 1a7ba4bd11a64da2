import { StyleSheet, View } from 'react-native';

import { Icone } from '@/ui/Icone';
import { useEstreita } from '@/ui/larguras';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { PreviaFoto } from './PreviaFoto';
import { TeclasFoto, type PropsTeclasFoto } from './TeclasFoto';

interface Props extends PropsTeclasFoto {
  /** "900 × 900 px · proporção 1:1" */
  medidas: string;
  /** Where the picture appears, and what is cut there. */
  dica?: string;
  /** The crop: width to height. */
  proporcao: readonly [number, number];
  /** The frame's width beside the keys. Left out: the whole width, above the keys. */
  largura?: number;
}

/** A picture whose crop matters: its frame has the exact proportion of the place where clients see it. */
export function CampoImagem({ medidas, dica, proporcao, largura, icone = 'crop-outline', ...teclas }: Props) {
  const { foto, rotulo } = teclas;
  const apertada = useEstreita() && largura !== undefined;
  return (
    <View>
      <View style={estilos.cabeca}>
        <Texto papel="rotulo">{rotulo}</Texto>
        <Texto papel="dica">{medidas}</Texto>
      </View>
      {dica ? (
        <Texto papel="rotuloCampo" peso={400}>
          {dica}
        </Texto>
      ) : null}
      <View style={[estilos.corpo, largura !== undefined && estilos.aoLado]}>
        <PreviaFoto
          fonte={foto.fonte}
          rotulo={rotulo}
          ocupado={foto.ocupado}
          vazia={
            <>
              <Icone nome="image-outline" tamanho={26} cor={cores.destaque} />
              <Texto papel="dica" centro>
                {medidas.split(' px')[0]}
              </Texto>
            </>
          }
          style={[estilos.quadro, { width: largura ?? '100%', aspectRatio: proporcao[0] / proporcao[1] }]}
          estiloVazia={estilos.vazio}
        />
        <View style={largura !== undefined && estilos.teclasAoLado}>
          <TeclasFoto {...teclas} icone={apertada ? null : icone} />
        </View>
      </View>
    </View>
  );
}

const estilos = StyleSheet.create({
  cabeca: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    columnGap: 8,
  },
  corpo: { marginTop: 8, gap: 8 },
  aoLado: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  teclasAoLado: { flex: 1, minWidth: 0 },
  quadro: { borderRadius: 16, borderWidth: 1, borderColor: cores.linha, gap: 4 },
  vazio: { backgroundColor: cores.quieto },
});
