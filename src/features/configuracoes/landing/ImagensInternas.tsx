/*
 * Shows the pictures of two sections of the page side by side, each in a frame of the exact
 * proportion it is cropped to. `SECOES_IMAGEM` says for each section which size, purpose and
 * configuration field apply, so one component serves both. The picture comes from the previews,
 * while its name is looked up in the list of photos. Choosing and removing go through `imagens`,
 * by the section's key.
 */
import { StyleSheet, View } from 'react-native';

import { Botao } from '@/ui/teclas/Botao';
import { Texto } from '@/ui/Texto';

import { encontrarFotoInternaLanding } from './fotos';
import { QuadroImagem } from './QuadroImagem';
import { SECOES_IMAGEM, type ChaveSecaoImagem } from './secoesImagem';
import type { Landing } from './useLanding';

/** The pictures of the sections "Sobre nós" and "Contato". */
export const ImagensInternas = ({ landing }: { landing: Landing }) => (
  <View style={estilos.fila}>
    <ImagemSecao landing={landing} secao="sobre" />
    <ImagemSecao landing={landing} secao="contato" />
  </View>
);

function ImagemSecao({ landing, secao }: { landing: Landing; secao: ChaveSecaoImagem }) {
  // These are read apart from one another: previews, configuration and photos may each still be
  // missing, and each has its own fallback below.
  const { previas, imagens, config, fotos } = landing;
  const { titulo, perfil, proporcao, campos, finalidade } = SECOES_IMAGEM[secao];
  // The size the picture is prepared in. It gives both the text of the measures and the frame's
  // proportion, so the two can't disagree; `proporcao` above is only a text to show.
  const { largura, altura } = perfil.preparo as { largura: number; altura: number };
  const medidas = `${largura} × ${altura}`;
  // No previews yet and no picture look the same here: the frame is empty, and both the name and
  // the key to remove are left out.
  const fonte = previas?.[secao] ?? '';
  // The configuration holds only the photo's id. Until the list is read the search runs over an
  // empty one, and the name below falls back on the section's title.
  const foto = encontrarFotoInternaLanding(
    fotos.dados?.lista ?? [],
    config.dados?.[campos.fotoId],
    finalidade,
  );
  // An empty title gives way to the section's too, hence `||` and not `??`.
  const nome = foto?.titulo || titulo;
  const andamento = imagens.andamento(secao);
  // Also begins the spoken label, followed by the section's title, as both columns have a key with
  // the same words.
  const escolher = fonte ? 'Recortar / trocar' : 'Escolher e recortar';
  return (
    <View style={estilos.coluna}>
      <View>
        <Texto papel="rotulo" peso={700}>
          {titulo}
        </Texto>
        <Texto papel="dica" style={estilos.medidas}>
          {`${medidas} px · proporção ${proporcao}`}
        </Texto>
      </View>
      <Botao
        variante="pequeno"
        compacto
        texto={escolher}
        rotulo={`${escolher}: ${titulo}`}
        ocupado={andamento === 'enviar'}
        desabilitado={andamento === 'remover'}
        aoTocar={() => void imagens.adicionarImagemSecaoLanding(secao)}
      />
      <Texto papel="dica">
        O editor abre nesta mesma proporção. O enquadramento salvo é o mesmo usado pela página profissional.
      </Texto>
      <QuadroImagem
        fonte={fonte}
        rotulo={nome}
        proporcao={largura / altura}
        ocupada={andamento !== undefined}
        selo={medidas}
        vazio="Área exata da imagem"
        detalhe={`${medidas} px`}
      />
      {fonte !== '' && (
        <>
          <View>
            <Texto papel="subrotulo" linhas={2}>
              {nome}
            </Texto>
            <Texto papel="dica">Imagem exclusiva desta seção</Texto>
          </View>
          <Botao
            variante="perigo"
            icone="trash-outline"
            texto="Remover"
            rotulo={`Remover a imagem de ${titulo}`}
            ocupado={andamento === 'remover'}
            desabilitado={andamento === 'enviar'}
            aoTocar={() => void imagens.removerImagemSecaoLanding(secao)}
          />
        </>
      )}
    </View>
  );
}

const estilos = StyleSheet.create({
  fila: { flexDirection: 'row', gap: 12 },
  coluna: { flex: 1, minWidth: 0, gap: 8 },
  /** Two lines: what follows lies level with the other picture's. */
  medidas: { minHeight: 28 },
});
