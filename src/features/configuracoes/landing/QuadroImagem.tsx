import { StyleSheet, View } from 'react-native';

import { PreviaFoto } from '@/components/foto/PreviaFoto';
import { Icone } from '@/ui/Icone';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

interface Props {
  fonte: string;
  rotulo: string;
  /** Width to height, as the page crops it. */
  proporcao: number;
  ocupada: boolean;
  /** In the corner of a picture. */
  selo?: string;
  /** What an empty frame says. */
  vazio: string;
  detalhe?: string;
}

/** A picture of the page in its exact frame, or what belongs there. */
export const QuadroImagem = ({ fonte, rotulo, proporcao, ocupada, selo, vazio, detalhe }: Props) => (
  <View>
    <PreviaFoto
      fonte={fonte}
      rotulo={rotulo}
      ocupado={ocupada}
      vazia={
        <>
          <Icone nome="image-outline" tamanho={24} cor={cores.destaque} />
          <Texto papel="tecla" centro>
            {vazio}
          </Texto>
          {detalhe ? (
            <Texto papel="dica" centro>
              {detalhe}
            </Texto>
          ) : null}
        </>
      }
      // An empty frame grows with its words.
      style={[estilos.quadro, fonte ? { aspectRatio: proporcao } : estilos.minima]}
      estiloVazia={estilos.vazio}
    />
    {selo && fonte ? (
      <View style={estilos.selo}>
        <Texto papel="tecla" cor={cores.branco}>
          {selo}
        </Texto>
      </View>
    ) : null}
  </View>
);

const estilos = StyleSheet.create({
  quadro: { width: '100%', borderRadius: 16, borderWidth: 1, borderColor: cores.linha, gap: 4 },
  minima: { minHeight: 96 },
  vazio: { padding: 8, backgroundColor: cores.quieto },
  selo: {
    position: 'absolute',
    right: 6,
    bottom: 6,
    borderRadius: 8,
    paddingHorizontal: 6,
    paddingVertical: 2,
    backgroundColor: cores.veu,
  },
});
