/*
 * Shows the gallery as a single row in the product editor: the first photo or an icon, how many
 * photos there are, and how many wait to be sent. It changes no photo itself; a touch anywhere on
 * the row calls `aoAbrir`. The title, the frame and the help text all depend on whether there is a
 * first photo.
 */
import { StyleSheet, View } from 'react-native';

import { Etiqueta } from '@/ui/pagina/Etiqueta';
import { Icone } from '@/ui/Icone';
import { Imagem } from '@/ui/Imagem';
import { cores, petala } from '@/ui/tema';
import { useMexidaQuando } from '@/ui/base/janelas';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { LIMITE_FOTOS } from './rascunho';
import type { GaleriaProduto } from './useGaleriaProduto';

interface Props {
  /**
   * Only what the row reads, so the functions that change the gallery stay out of its reach.
   */
  galeria: Pick<GaleriaProduto, 'fotos' | 'pendentes' | 'mudou'>;
  aoAbrir: () => void;
}

/** The gallery within the editor: its cover, and the way to the rest. */
export function CartaoGaleria({ galeria: { fotos, pendentes, mudou }, aoAbrir }: Props) {
  // The order decides the cover: the first photo is it, and an empty gallery leaves this
  // undefined.
  const [capa] = fotos;
  // The photos live outside the typed draft, so a change to them has to be reported separately
  // from the edits of the fields.
  useMexidaQuando(mudou);
  const titulo = capa ? 'Editar galeria de fotos' : 'Adicionar fotos do produto';
  return (
    <Toque rotulo={titulo} onPress={aoAbrir} style={estilos.linha}>
      <View style={estilos.moldura}>
        {capa ? (
          <Imagem source={capa.url} contentFit="cover" style={StyleSheet.absoluteFill} />
        ) : (
          <Icone nome="image-outline" tamanho={28} cor={cores.destaque} />
        )}
        {capa && <Etiqueta texto="CAPA" tom="petroleo" style={estilos.selo} />}
      </View>
      <View style={estilos.textos}>
        <Texto papel="rotulo">{titulo}</Texto>
        <Texto papel="apoio">
          {capa
            ? `${fotos.length} de ${LIMITE_FOTOS} imagens · toque para ordenar, trocar a capa ou remover.`
            : 'Adicione até 8 imagens. A primeira imagem será a capa.'}
        </Texto>
        {pendentes > 0 && (
          <Texto papel="apoio" peso={600} cor={cores.iconeEscolhido}>
            {`${pendentes} imagem(ns) será(ão) enviada(s) ao salvar.`}
          </Texto>
        )}
      </View>
      <Icone nome="chevron-forward" tamanho={20} cor={cores.apoio} />
    </Toque>
  );
}

/**
 * The frame clips the photo, which fills it absolutely, to the shape that `petala` gives for the
 * same 84 points. Change the three 84s together.
 */
const estilos = StyleSheet.create({
  linha: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 84 },
  moldura: {
    width: 84,
    height: 84,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: cores.quieto,
    ...petala(84),
  },
  selo: { position: 'absolute', left: 6, bottom: 6, minHeight: 20, paddingHorizontal: 6 },
  textos: { flex: 1, minWidth: 0 },
});
