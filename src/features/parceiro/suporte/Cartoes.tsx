/*
 * Draws the cards of the partner's help centre: the channels to reach support, the training
 * topics, the steps and the quick help. The texts come raw from the support configuration and pass
 * through the readers in conteudo, which return trimmed strings and clean lists whatever was
 * typed. Steps and quick help share one list card and differ only in what stands before each
 * entry. A card with nothing to say renders nothing, except the channels' card, which then shows a
 * note.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ConfiguracaoSuporte } from '@/services/suporte';
import { Botao } from '@/ui/teclas/Botao';
import { Cartao } from '@/ui/pagina/Cartao';
import { iconeOu, type NomeIcone } from '@/ui/Icone';
import { LinhaOpcao } from '@/ui/escolhas/LinhaOpcao';
import { Nota } from '@/ui/pagina/Nota';
import { Petala } from '@/ui/Petala';
import { Pilula } from '@/ui/pagina/Pilula';
import { cores, tons, type CoresTom } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { lerEntradas, lerTopicos, texto, type Canais, type Entrada } from './conteudo';

/**
 * The order here is the order on screen. An empty apoio is filled with the e-mail address when the
 * line is drawn.
 */
const CANAIS: { canal: keyof Canais; titulo: string; apoio: string; icone: NomeIcone; tom: CoresTom }[] = [
  {
    canal: 'whatsapp',
    titulo: 'WhatsApp',
    apoio: 'Falar com o suporte',
    icone: 'logo-whatsapp',
    tom: tons.verde,
  },
  { canal: 'email', titulo: 'E-mail', apoio: '', icone: 'mail-outline', tom: tons.azul },
  {
    canal: 'youtube',
    titulo: 'Tutoriais',
    apoio: 'Abrir canal de vídeos',
    icone: 'logo-youtube',
    tom: tons.vermelho,
  },
];

interface PropsAtendimento {
  canais: Canais;
  /**
   * The address to be read on the line. It comes apart from canais.email, which montarCanais
   * builds as a mailto link with subject and body.
   */
  email: string;
  aoAbrir: (canal: keyof Canais) => void;
}

export function Atendimento({ canais, email, aoAbrir }: PropsAtendimento) {
  // A channel that isn't configured is an empty string and drops out here, so aoAbrir is only
  // called for one that has an address.
  const disponiveis = CANAIS.filter(({ canal }) => canais[canal]);
  return (
    <Cartao
      sobretitulo="Atendimento"
      titulo="Como podemos ajudar?"
      apoio="Escolha um dos canais disponíveis para falar com a QAV Duzava."
    >
      {disponiveis.map(({ canal, titulo, apoio, icone, tom }) => (
        <LinhaOpcao
          key={canal}
          antes={<Petala icone={icone} fundo={tom.fundo} cor={tom.texto} />}
          titulo={titulo}
          apoio={apoio || email}
          aoTocar={() => aoAbrir(canal)}
          style={estilos.canal}
        />
      ))}
      {disponiveis.length === 0 && <Nota texto="Nenhum canal de atendimento está configurado no momento." />}
    </Cartao>
  );
}

interface Props {
  suporte: ConfiguracaoSuporte;
}

export function Treinamento({ suporte, aoAssistir }: Props & { aoAssistir?: () => void }) {
  const topicos = lerTopicos(suporte.videos_topicos);
  const [titulo, apoio] = [texto(suporte.videos_titulo), texto(suporte.videos_subtitulo)];
  // The button alone doesn't keep the card: without title, subtitle and topics there is nothing to
  // show, even if aoAssistir is given.
  if (!titulo && !apoio && topicos.length === 0) return null;
  return (
    <Cartao sobretitulo="Treinamento" titulo={titulo} apoio={apoio}>
      {topicos.length > 0 && (
        <View style={estilos.topicos}>
          {topicos.map((topico, i) => (
            <Pilula key={i} icone="checkmark-circle" corIcone={cores.iconeEscolhido} texto={topico} />
          ))}
        </View>
      )}
      {aoAssistir && (
        <Botao variante="pequeno" icone="logo-youtube" texto="Assistir tutoriais" aoTocar={aoAssistir} />
      )}
    </Cartao>
  );
}

/**
 * The number comes with the entry, as typed or else by its place in the source list. An entry
 * dropped for lacking a title therefore leaves a gap, such as 1 and then 3.
 */
export const Passos = ({ suporte }: Props) => (
  <Lista
    sobretitulo="Atendimento mais rápido"
    titulo={texto(suporte.passos_titulo)}
    apoio={texto(suporte.passos_subtitulo)}
    entradas={lerEntradas(suporte.passos)}
    antes={({ numero }) => (
      <Petala tamanho={36}>
        <Texto papel="rotulo" cor={cores.iconeEscolhido}>
          {numero}
        </Texto>
      </Petala>
    )}
  />
);

/**
 * The icon is a name typed in the configuration, so one that can't be used gives way to the
 * question mark.
 */
export const Ajudas = ({ suporte }: Props) => (
  <Lista
    sobretitulo="Ajuda rápida"
    titulo={texto(suporte.ajudas_titulo)}
    apoio={texto(suporte.ajudas_subtitulo)}
    entradas={lerEntradas(suporte.ajudas)}
    antes={({ icone }) => <Petala tamanho={36} icone={iconeOu(icone, 'help-circle-outline')} />}
  />
);

interface PropsLista {
  sobretitulo: string;
  titulo: string;
  apoio: string;
  entradas: readonly Entrada[];
  /**
   * Draws what stands at the left of an entry. It gets the whole entry, so each card can pick the
   * number or the icon.
   */
  antes: (entrada: Entrada) => ReactNode;
}

function Lista({ sobretitulo, titulo, apoio, entradas, antes }: PropsLista) {
  // A title or a subtitle is enough to keep the card, even with no entries under it.
  if (!titulo && !apoio && entradas.length === 0) return null;
  return (
    <Cartao sobretitulo={sobretitulo} titulo={titulo} apoio={apoio}>
      {entradas.map((entrada, i) => (
        <View key={i} style={[estilos.linha, i > 0 && estilos.divisor]}>
          {antes(entrada)}
          <View style={estilos.cheia}>
            <Texto papel="rotulo">{entrada.titulo}</Texto>
            {entrada.texto ? <Texto papel="apoio">{entrada.texto}</Texto> : null}
          </View>
        </View>
      ))}
    </Cartao>
  );
}

const estilos = StyleSheet.create({
  cheia: { flex: 1, minWidth: 0 },
  canal: { marginHorizontal: -6 },
  topicos: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginBottom: 12 },
  linha: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 8 },
  divisor: { borderTopWidth: 1, borderColor: cores.linha },
});
