/*
 * Shows one service in a full window: large photo, name, status, description, price figures and
 * who performs it, with the edit and delete buttons in the footer. It keeps no state: the texts
 * are derived from `servico` and `hoje` on each render, and both buttons only call back to the
 * owner. Window props pass through untouched to `JanelaTela`.
 */
import { StyleSheet, View } from 'react-native';

import { ligado } from '@/lib/valores';
import type { Servico } from '@/services/admin/catalogo';
import { Botao } from '@/ui/teclas/Botao';
import { Cartao } from '@/ui/pagina/Cartao';
import { Figura } from '@/ui/pagina/Figura';
import { Icone } from '@/ui/Icone';
import { Imagem } from '@/ui/Imagem';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { JanelaTela } from '@/ui/janelas/JanelaTela';
import { Pilula } from '@/ui/pagina/Pilula';
import { Rodape } from '@/ui/pagina/Rodape';
import { cores, raios, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { figuras, subtitulo } from './servico';

/**
 * Whatever comes from `PropsJanela` is collected by the rest parameter and handed on as `janela`,
 * so a new prop for the content must be named in the signature or it will end up there.
 */
interface Props extends PropsJanela {
  servico: Servico;
  profissionais: string;
  hoje: string;
  /** The action under way on it. */
  emCurso: string | undefined;
  /**
   * Unlike the card's `aoAgir`, these two carry no argument, so the owner must already know which
   * service is open.
   */
  aoEditar: () => void;
  aoExcluir: () => void;
}

/** All that is known of a service. */
export function DetalheServico({
  servico,
  profissionais,
  hoje,
  emCurso,
  aoEditar,
  aoExcluir,
  ...janela
}: Props) {
  // The stored value goes through `ligado` instead of being tested directly, the same reading that
  // the card makes, so both show the same status.
  const ativo = ligado(servico.ativo);
  // A missing name becomes an empty string, since it serves as the window title, the heading and
  // part of the photo's label.
  const nome = servico.nome ?? '';
  // A description of blanks alone draws nothing, so no empty line is left in the card. In the
  // figures, `promocao` is taken out before the spread: it only picks the pink value colour and
  // does not reach `Figura`. `rotulo` is the list key, so two figures of one service must not
  // share a label.
  return (
    <JanelaTela
      janela={janela}
      sobretitulo="Detalhes"
      titulo={nome}
      umaLinha
      rodape={
        <Rodape folha>
          <Botao
            texto="Editar"
            icone="create-outline"
            ocupado={emCurso === 'editar'}
            desabilitado={emCurso !== undefined}
            aoTocar={aoEditar}
            style={{ flex: 1 }}
          />
          <Botao
            variante="perigo"
            texto="Excluir"
            icone="trash-outline"
            ocupado={emCurso === 'excluir'}
            desabilitado={emCurso !== undefined}
            aoTocar={aoExcluir}
          />
        </Rodape>
      }
    >
      <FotoGrande url={servico.foto_url?.trim() ?? ''} nome={nome} />
      <Cartao style={{ gap: 8 }}>
        <View style={estilos.cabeca}>
          <View style={{ flex: 1, minWidth: 0 }}>
            <Texto papel="tituloSecao">{nome}</Texto>
            <Texto papel="apoio">{subtitulo(servico)}</Texto>
          </View>
          <Pilula texto={ativo ? 'Ativo' : 'Inativo'} tom={ativo ? 'verde' : undefined} />
        </View>
        {servico.descricao?.trim() ? <Texto papel="corpo">{servico.descricao.trim()}</Texto> : null}
        <View style={estilos.figuras}>
          {figuras(servico, hoje).map(({ promocao, ...figura }) => (
            <Figura
              key={figura.rotulo}
              {...figura}
              corValor={promocao ? tons.rosa.texto : undefined}
              style={estilos.figura}
            />
          ))}
        </View>
        <View style={estilos.linha}>
          <Icone nome="people-outline" tamanho={16} cor={cores.destaque} />
          <Texto papel="apoio" style={{ flex: 1 }}>
            {profissionais}
          </Texto>
        </View>
      </Cartao>
    </JanelaTela>
  );
}

/**
 * The icon is drawn first and the image is laid over the whole frame, so the icon is what shows
 * while there is no picture to cover it. An empty `url` skips the image altogether.
 */
function FotoGrande({ url, nome }: { url: string; nome: string }) {
  return (
    <View style={estilos.foto}>
      <Icone nome="image-outline" tamanho={48} cor={cores.iconeEscolhido} />
      {url !== '' && (
        <Imagem
          source={url}
          accessible
          accessibilityLabel={`Foto de ${nome}`}
          contentFit="cover"
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
}

/**
 * The photo's `overflow: 'hidden'` is what clips the picture to the rounded corners. Figures start
 * at 45% of the row, so two fit with the gap between them and a third wraps: three would need
 * 135%.
 */
const estilos = StyleSheet.create({
  foto: {
    aspectRatio: 4 / 3,
    maxHeight: 280,
    overflow: 'hidden',
    borderRadius: raios.cartao,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: cores.escolhido,
  },
  cabeca: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  figuras: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  figura: { flexBasis: '45%' },
  linha: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
