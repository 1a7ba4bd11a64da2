/*
 * Shows the photos of a product full screen, to add, order, remove or choose the cover. The photos
 * belong to the gallery hook of the product editor, and each action changes them there directly.
 * The save button therefore just closes the window, and closing it any other way loses nothing.
 * The only state kept here is the drag in progress, which a row reports and the other rows use to
 * make room.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Botao } from '@/ui/teclas/Botao';
import { Cartao } from '@/ui/pagina/Cartao';
import { EditorTelaCheia } from '@/ui/janelas/EditorTelaCheia';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import { Etiqueta } from '@/ui/pagina/Etiqueta';
import { Imagem } from '@/ui/Imagem';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { desvio } from './arrasto';
import { GaleriaFotoOrdenavel } from './GaleriaFotoOrdenavel';
import { LIMITE_FOTOS } from './rascunho';
import type { GaleriaProduto } from './useGaleriaProduto';

interface Props extends PropsJanela {
  /**
   * The same object that the product editor saves from, not a copy.
   */
  galeria: GaleriaProduto;
  /**
   * As typed so far, so it may be blank; the caption then falls back to a general word.
   */
  nome: string;
}

/** The product's photos in their order. What is changed here belongs to the draft at once. */
export function EditorGaleria({ galeria, nome, ...janela }: Props) {
  // Rows are keyed by `url`, so a row keeps its own drag state when the order changes.
  const { fotos } = galeria;
  // Null while nothing is dragged. A drag from 0 to 2 moves rows 1 and 2 up by 76 points and
  // leaves row 3 alone. The order itself changes only when the row calls `onMover`.
  const [arrasto, setArrasto] = useState<{ de: number; para: number } | null>(null);
  // Also stands for a gallery that isn't empty, and so decides between the list and the empty
  // state.
  const [capa] = fotos;
  return (
    <EditorTelaCheia
      {...janela}
      semPerda
      sobretitulo="Imagens do produto"
      titulo="Editar galeria de fotos"
      textoSalvar="Concluir galeria"
      aoSalvar={janela.aoFechar}
    >
      <View>
        <Texto papel="nome">{`${fotos.length} de ${LIMITE_FOTOS} imagens`}</Texto>
        <Texto papel="apoio">
          A primeira foto é a capa. Segure o ícone de ordem e arraste a foto para cima ou para baixo.
        </Texto>
      </View>
      {capa && (
        <Cartao style={estilos.capa}>
          <Imagem source={capa.url} contentFit="contain" style={estilos.fotoCapa} />
          <View style={estilos.legenda}>
            <Etiqueta texto="CAPA ATUAL" tom="petroleo" />
            <Texto papel="nome" style={estilos.nome}>
              {nome.trim() || 'Produto'}
            </Texto>
          </View>
        </Cartao>
      )}
      <Botao
        variante="secundario"
        icone="images-outline"
        texto={capa ? 'Adicionar mais fotos' : 'Adicionar fotos'}
        desabilitado={fotos.length >= LIMITE_FOTOS}
        aoTocar={() => void galeria.selecionarFotosProduto()}
      />
      {capa ? (
        <View style={estilos.lista}>
          {fotos.map(({ url, pendente }, index) => (
            <GaleriaFotoOrdenavel
              key={url}
              url={url}
              index={index}
              total={fotos.length}
              pendente={pendente !== undefined}
              desvio={arrasto ? desvio(index, arrasto.de, arrasto.para) : 0}
              onArrastar={(para) => setArrasto(para === null ? null : { de: index, para })}
              onMover={galeria.mover}
              onCapa={galeria.usarComoCapa}
              onRemover={() => galeria.remover(url)}
            />
          ))}
        </View>
      ) : (
        <EstadoVazio
          icone="image-outline"
          titulo="Nenhuma foto na galeria"
          texto="Adicione até 8 imagens. Elas só serão enviadas ao servidor quando o produto for salvo."
        />
      )}
      {capa && <Botao variante="perigo" texto="Remover todas as fotos" aoTocar={galeria.esvaziar} />}
    </EditorTelaCheia>
  );
}

/**
 * The gap of 8 in `lista` and the row height of `PASSO - 8` add up to `PASSO`, the distance that
 * the drag calculates with. Changing one alone makes photos land in the wrong place.
 */
const estilos = StyleSheet.create({
  capa: { padding: 8 },
  fotoCapa: { width: '100%', height: 180, borderRadius: 18, backgroundColor: cores.quieto },
  legenda: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingTop: 8, paddingHorizontal: 4 },
  nome: { flex: 1, minWidth: 0 },
  lista: { gap: 8 },
});
