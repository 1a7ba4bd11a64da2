/*
 * Lays out the support page from its configuration: channel keys, an optional introduction, a card
 * for the videos, numbered steps and help topics. It holds no state and opens nothing itself; a
 * touch is passed up as the name of a channel, and the parent decides what happens. Lists go
 * through comoLista before they are mapped, and missing titles become empty text. Steps and topics
 * share one row layout and differ only in what stands before the text.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { comoLista } from '@/lib/valores';
import type { ConfiguracaoSuporte } from '@/services/suporte';
import { Botao } from '@/ui/teclas/Botao';
import { Cartao } from '@/ui/pagina/Cartao';
import { Etiqueta } from '@/ui/pagina/Etiqueta';
import { Gradiente } from '@/ui/Gradiente';
import { Icone, iconeOu, type NomeIcone } from '@/ui/Icone';
import { Petala } from '@/ui/Petala';
import { Pilha } from '@/ui/pagina/Pilha';
import { cores, raios, tons, type CoresTom } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { TituloSecao } from '@/ui/pagina/TituloSecao';
import { Toque } from '@/ui/teclas/Toque';

import type { Canais } from './canais';

/**
 * The order here is the order on the screen. All three are always shown, even when one isn't
 * configured, because the links aren't known at this point.
 */
const CANAIS: { canal: keyof Canais; texto: string; icone: NomeIcone; tom: CoresTom }[] = [
  { canal: 'whatsapp', texto: 'WhatsApp', icone: 'logo-whatsapp', tom: tons.verde },
  { canal: 'email', texto: 'E-mail', icone: 'mail-outline', tom: tons.azul },
  { canal: 'youtube', texto: 'YouTube', icone: 'logo-youtube', tom: tons.vermelho },
];

interface Props {
  suporte: ConfiguracaoSuporte;
  /**
   * Gets the channel's key, never a link, so the parent has to find the address.
   */
  aoAbrir: (canal: keyof Canais) => void;
}

export function Conteudo({ suporte, aoAbrir }: Props) {
  // The introduction is left out when its text is empty. A step shows its own number if it has one
  // and its position otherwise: a blank number on the third step gives 3, while a stored 0 stays
  // 0, because it is turned into text before the test. A help topic's icon goes through iconeOu,
  // with the question mark as the fallback.
  return (
    <>
      <Pilha espacamento={12}>
        <View style={estilos.canais}>
          {CANAIS.map(({ canal, texto, icone, tom }) => (
            <Toque key={canal} rotulo={texto} onPress={() => aoAbrir(canal)} style={estilos.canal}>
              <Petala icone={icone} fundo={tom.fundo} cor={tom.texto} tamanhoIcone={24} />
              <Texto papel="rotulo" linhas={1}>
                {texto}
              </Texto>
            </Toque>
          ))}
        </View>
        {suporte.hero_subtitulo ? (
          <Gradiente tipo="hero" style={estilos.introducao}>
            <Icone nome="sparkles" tamanho={20} cor={cores.iconeEscolhido} />
            <Texto papel="corpo" peso={400} cor={cores.apoioHero} style={estilos.cheia}>
              {suporte.hero_subtitulo}
            </Texto>
          </Gradiente>
        ) : null}
        <Videos suporte={suporte} aoAssistir={() => aoAbrir('youtube')} />
      </Pilha>
      <TituloSecao
        sobretitulo={suporte.passos_kicker ?? ''}
        titulo={suporte.passos_titulo ?? ''}
        icone="flash-outline"
      />
      <Pilha>
        <Linhas
          itens={comoLista(suporte.passos).map(({ numero, titulo, texto }, i) => ({
            titulo,
            texto,
            antes: (
              <Petala tamanho={36}>
                <Texto papel="rotulo" cor={cores.iconeEscolhido}>
                  {String(numero ?? '').trim() || i + 1}
                </Texto>
              </Petala>
            ),
          }))}
        />
      </Pilha>
      <TituloSecao sobretitulo="Ajuda rápida" titulo="Encontre o assunto certo" icone="help-circle-outline" />
      <Pilha>
        <Linhas
          itens={comoLista(suporte.ajudas).map(({ icone, titulo, texto }) => ({
            titulo,
            texto,
            antes: <Petala tamanho={36} icone={iconeOu(icone, 'help-circle-outline')} />,
          }))}
        />
      </Pilha>
    </>
  );
}

/**
 * Its button leads to the same channel as the YouTube key above, so both share one link and one
 * failure text.
 */
function Videos({ suporte, aoAssistir }: { suporte: ConfiguracaoSuporte; aoAssistir: () => void }) {
  const topicos = comoLista(suporte.videos_topicos);
  // The row of topics is left out when there are none, so its bottom margin leaves no gap above
  // the button. The length is compared with 0 because a bare 0 would be handed on to be rendered,
  // which React Native doesn't allow outside a text.
  return (
    <Cartao
      sobretitulo={suporte.videos_kicker ?? ''}
      titulo={suporte.videos_titulo ?? ''}
      apoio={suporte.videos_descricao ?? ''}
      aoLado={
        <Petala icone="play" fundo={tons.vermelho.fundo} cor={tons.vermelho.texto} canto="baixoEsquerda" />
      }
    >
      {topicos.length > 0 && (
        <View style={estilos.topicos}>
          {topicos.map((topico) => (
            <Etiqueta key={topico} texto={topico} />
          ))}
        </View>
      )}
      <Botao
        variante="pequeno"
        icone="logo-youtube"
        texto="Assistir aulas rápidas"
        iconeDepois="arrow-forward"
        aoTocar={aoAssistir}
      />
    </Cartao>
  );
}

/**
 * One row for Linhas: antes is a finished element, so the row needn't know whether it holds a
 * number or an icon.
 */
interface Item {
  antes: ReactNode;
  titulo?: string | null;
  texto?: string | null;
}

/** One card, its rows divided by a line. */
const Linhas = ({ itens }: { itens: Item[] }) => (
  <Cartao style={estilos.linhas}>
    {itens.map(({ antes, titulo, texto }, i) => (
      <View key={i} style={[estilos.linha, i > 0 && estilos.divisor]}>
        {antes}
        <View style={estilos.cheia}>
          <Texto papel="tituloCartao">{titulo}</Texto>
          <Texto papel="apoio">{texto}</Texto>
        </View>
      </View>
    ))}
  </Cartao>
);

/**
 * The minWidth of 0 beside flex lets a column shrink below the width of its text, so long texts
 * wrap or are cut instead of pushing the row wider. The divider is a top border, which the rows
 * get from the second on, so none stands at the card's edges.
 */
const estilos = StyleSheet.create({
  cheia: { flex: 1, minWidth: 0 },
  canais: { flexDirection: 'row', gap: 8 },
  canal: {
    flex: 1,
    minWidth: 0,
    alignItems: 'center',
    gap: 8,
    paddingVertical: 12,
    paddingHorizontal: 4,
    borderWidth: 1,
    borderColor: cores.linha,
    borderRadius: raios.indicador,
    backgroundColor: cores.cartao,
  },
  introducao: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 12,
    paddingHorizontal: 14,
    borderRadius: raios.indicador,
  },
  topicos: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginBottom: 12 },
  linhas: { paddingVertical: 4 },
  linha: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 10 },
  divisor: { borderTopWidth: 1, borderColor: cores.linha },
});
