/*
 * Draws an announcement: a picture or a painted panel on top, the texts in a scrolling middle and
 * the keys below. When the picture is all there is, it is shown whole and the scrolling part is
 * left out; otherwise it is cropped into a banner of fixed height. The whole picture starts at a
 * default shape and takes its true one once loaded, within a share of the window's height.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { Botao } from '@/ui/teclas/Botao';
import { LadrilhosHero } from '@/ui/desenhos/LadrilhosHero';
import { Icone } from '@/ui/Icone';
import { Imagem } from '@/ui/Imagem';
import { cores, gradienteMarca } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { alturaImagem, larguraCartao, PROPORCAO_PADRAO, type ComunicacaoLida } from './regras';

type Props = { dados: ComunicacaoLida; busy: boolean; onSeen: () => void; onAction: () => void };

export function Anuncio({ dados, busy, onSeen, onAction }: Props) {
  // `busy` doesn't tell which key was pressed. With a link the busy look goes to the link's key
  // and "Já vi" is merely disabled; without one, "Já vi" is the primary key and carries it.
  const { link, rotuloLink, soImagem } = dados;
  // The key on `ImagemInteira` remounts it for another picture, so the proportion measured for the
  // previous one is dropped and the default applies until the new one loads.
  return (
    <>
      {soImagem ? <ImagemInteira key={dados.imagem} dados={dados} /> : <Topo imagem={dados.imagem} />}
      {!soImagem && (
        <ScrollView style={estilos.corpo} contentContainerStyle={estilos.textos}>
          {dados.titulo ? (
            <Texto papel="tituloDialogo" titulo>
              {dados.titulo}
            </Texto>
          ) : null}
          {dados.subtitulo ? <Texto papel="rotulo">{dados.subtitulo}</Texto> : null}
          {dados.conteudo ? <Texto papel="mensagem">{dados.conteudo}</Texto> : null}
        </ScrollView>
      )}
      <View style={estilos.botoes}>
        {link ? (
          <Botao
            texto={rotuloLink || 'Conhecer agora'}
            iconeDepois="arrow-forward"
            ocupado={busy}
            aoTocar={onAction}
          />
        ) : null}
        <Botao
          texto="Já vi"
          variante={link ? 'secundario' : 'primario'}
          ocupado={busy && !link}
          desabilitado={busy}
          aoTocar={onSeen}
        />
      </View>
    </>
  );
}

/**
 * An empty `imagem` gets a gradient panel with a fixed headline, so the card has a top even
 * without a picture.
 */
function Topo({ imagem }: { imagem: string }) {
  if (!imagem) {
    return (
      <LinearGradient colors={[cores.marinho, cores.destaque]} style={estilos.painel}>
        <View style={estilos.ladrilhos}>
          <LadrilhosHero />
        </View>
        <Icone nome="megaphone" tamanho={34} cor={cores.branco} />
        <Texto papel="sobretitulo" cor={cores.sobreMarinho}>
          QAV DIDURA
        </Texto>
        <Texto papel="tituloSecao" cor={cores.branco}>
          Temos uma novidade para você
        </Texto>
      </LinearGradient>
    );
  }
  // The dark gradient lies over the photo's lower 80 points and the badge over its upper left
  // corner; both are positioned absolutely, so neither adds height.
  return (
    <View style={estilos.encolhe}>
      <Imagem source={imagem} contentFit="cover" style={estilos.foto} />
      <LinearGradient colors={['transparent', cores.veu]} style={estilos.sombra} />
      <View style={estilos.selo}>
        <Icone nome="megaphone" tamanho={14} cor={cores.iconeEscolhido} />
        <Texto papel="sobretitulo" cor={cores.marinho}>
          NOVIDADE QAV
        </Texto>
      </View>
    </View>
  );
}

/** A picture that says it all: fitted whole, whatever its shape. */
function ImagemInteira({ dados }: { dados: ComunicacaoLida }) {
  const janela = useWindowDimensions();
  // Holds the box's shape until `onLoad` brings the real measures.
  const [proporcao, setProporcao] = useState(PROPORCAO_PADRAO);
  // In a window of 390 by 844 the card is 362 wide, so the default 0.8 gives 452.5. A picture of
  // 0.5 would need 724 and is held to about 608, or about 565 with a link, whose extra key needs
  // room. The capped box no longer has the picture's shape, and "contain" then leaves bands in the
  // background colour.
  const height = alturaImagem(larguraCartao(janela.width), proporcao, janela.height, !!dados.link);
  return (
    <Imagem
      source={dados.imagem}
      contentFit="contain"
      accessibilityLabel="Comunicado"
      onLoad={({ source: { width, height: altura } }) => {
        // A height of zero would make the proportion infinite and the box zero high, so unusable
        // measures keep the default.
        if (width > 0 && altura > 0) setProporcao(width / altura);
      }}
      style={[estilos.encolhe, { width: '100%', height, backgroundColor: cores.marinho }]}
    />
  );
}

/**
 * Shrinking is weighted by height: with a text of 400 and a photo of 210, factors 100 and 1 give
 * 40000 against 210, so the text takes nearly all of the loss.
 */
const estilos = StyleSheet.create({
  // The keys below stay in the window, however small it is.
  encolhe: { flexShrink: 1, minHeight: 0, overflow: 'hidden' },
  // What scrolls gives way first: the picture keeps its height beside a long text.
  corpo: { flexShrink: 100, flexGrow: 0 },
  textos: { padding: 20, paddingBottom: 4, gap: 6 },
  botoes: { padding: 16, gap: 8 },
  painel: { minHeight: 176, padding: 20, justifyContent: 'flex-end', gap: 4 },
  ladrilhos: { position: 'absolute', top: 14, right: 0, opacity: 0.5 },
  foto: { width: '100%', height: 210, backgroundColor: gradienteMarca[1] },
  sombra: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 80 },
  selo: {
    position: 'absolute',
    top: 14,
    left: 14,
    height: 32,
    borderRadius: 16,
    paddingLeft: 10,
    paddingRight: 14,
    backgroundColor: cores.cartao,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
  },
});
