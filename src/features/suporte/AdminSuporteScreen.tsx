/*
 * Shows an admin the ways to reach support and opens them. The configuration is loaded first;
 * until it is there, and again whenever a refresh has failed, placeholders or an error take the
 * place of the content. With data at hand, the links are built from it and the company's name, and
 * the content only reports which channel was touched. This screen then looks up the link and opens
 * it, or explains why it can't.
 */
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { HeroPainel } from '@/components/tela/HeroPainel';
import { TelaPainel } from '@/components/tela/TelaPainel';
import { useCargaPainel } from '@/components/tela/useCargaPainel';
import { abrirLink } from '@/lib/device/links';
import { buscarSuporteMobile } from '@/services/suporte';
import { verificarAcessoPainel } from '@/services/sessao/guardaPainel';
import { Botao } from '@/ui/teclas/Botao';
import { dialogos } from '@/ui/dialogos/dialogos';
import { Esqueleto, EsqueletoPulsante } from '@/ui/pagina/Esqueleto';
import { EstadoFalha } from '@/ui/pagina/EstadoFalha';
import { Pilha } from '@/ui/pagina/Pilha';
import { Tela } from '@/ui/pagina/Tela';

import { montarCanais, nomeDaEmpresa, textoCanais, type Canais } from './canais';
import { Conteudo } from './Conteudo';

/**
 * Shared by both states of the screen, so the header keeps its look while the content changes.
 */
const HERO = {
  selo: 'Suporte',
  iconeSelo: 'headset',
  rotuloAtualizar: 'Atualizar suporte',
  statusAtualizando: 'Atualizando suporte...',
  ladrilhos: ['petalas', 'espelho', 'pente'],
} as const;

/**
 * One text for each channel: the type makes a new channel in Canais demand its own here.
 */
const FALHAS: Record<keyof Canais, string> = {
  whatsapp: 'Verifique se o WhatsApp está instalado.',
  email: 'Não foi possível abrir o aplicativo de e-mail.',
  youtube: 'Não foi possível abrir o link.',
};

/**
 * Failures end in a dialog, so the caller doesn't have to wait for the result.
 */
async function abrirUrl(link: string, falha: string) {
  // An empty link is how montarCanais marks a channel that isn't configured. That is told apart
  // from a link the device couldn't open.
  if (!link) {
    await dialogos.avisar({
      tipo: 'warning',
      titulo: 'Link não configurado',
      mensagem: 'Este canal de atendimento ainda não foi configurado.',
    });
  } else if (!(await abrirLink(link))) {
    await dialogos.avisar({ tipo: 'error', titulo: 'Link indisponível', mensagem: falha });
  }
}

/** The ways to the platform's support, and what it offers to read and to watch. */
export default function AdminSuporteScreen() {
  const carga = useCargaPainel({
    chave: ['suporte'],
    // Only an admin's access lets the load go ahead.
    guarda: () => verificarAcessoPainel({ papel: 'admin' }),
    carregar: ({ slug, token }) => buscarSuporteMobile(slug, token),
    falha: 'Não foi possível carregar a central de suporte.',
  });
  const { dados, falhou, carregando, acesso, mensagem } = carga;

  // Old numbers and addresses are of no use to somebody who needs help now.
  if (!dados || falhou) {
    // The order of props matters: statusAtualizando comes after the spread of HERO and so removes
    // its text. The error needs both a failure and no load under way, so touching retry brings the
    // placeholders back instead of leaving the old error up. The server's own message is preferred
    // to the general advice.
    return (
      <Tela
        hero={<HeroPainel carga={carga} {...HERO} statusAtualizando={undefined} titulo="Suporte e ajuda" />}
      >
        <Pilha style={estilos.espera}>
          {falhou && !carregando ? (
            <>
              <EstadoFalha
                titulo="Não foi possível carregar o suporte"
                texto={mensagem?.texto || 'Verifique a configuração no servidor e tente novamente.'}
                aoTentar={() => void carga.atualizar()}
              />
              <Botao
                variante="secundario"
                texto="Voltar ao painel"
                aoTocar={() => router.replace('/admin')}
              />
            </>
          ) : (
            <Formas />
          )}
        </Pilha>
      </Tela>
    );
  }

  // The access may not be there, in which case the name falls back to a fixed text.
  const canais = montarCanais(dados, nomeDaEmpresa(acesso?.usuario));
  // The load's message is blanked for the frame around the content; a failure is already told by
  // the branch above. Each touch looks up link and failure text by the same channel key, so the
  // two can't get mixed up.
  return (
    <TelaPainel
      carga={{ ...carga, mensagem: null }}
      hero={{
        ...HERO,
        titulo: dados.hero_titulo || 'Suporte e ajuda',
        tituloLivre: true,
        status: textoCanais(canais),
        iconeStatus: 'checkmark-circle',
      }}
    >
      <Conteudo suporte={dados} aoAbrir={(canal) => void abrirUrl(canais[canal], FALHAS[canal])} />
    </TelaPainel>
  );
}

/** The channels' keys and two cards. */
const Formas = () => (
  <EsqueletoPulsante style={{ gap: 12 }}>
    <View style={{ flexDirection: 'row', gap: 8 }}>
      {[0, 1, 2].map((i) => (
        <Esqueleto key={i} altura={92} raio={20} largura="auto" style={{ flex: 1 }} />
      ))}
    </View>
    <Esqueleto altura={220} raio={24} />
    <Esqueleto altura={240} raio={24} />
  </EsqueletoPulsante>
);

/**
 * Used only while there is no content to show.
 */
const estilos = StyleSheet.create({ espera: { paddingTop: 12 } });
