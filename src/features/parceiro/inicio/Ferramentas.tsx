/*
 * Draws the sales tools card of the partner's home: a row of three tiles and, under a line, the
 * demo environment's address with a key to open it. Registering a company is left to the parent
 * through aoCadastrar, the portfolio tile navigates by itself, and the other two actions work on
 * the address from enderecoTeste. Sharing and opening are async and end in a dialog when they
 * don't work out, so the taps start them with void and wait for nothing. The card keeps no state.
 */
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { compartilharTexto } from '@/lib/device/compartilhar';
import { abrirLink } from '@/lib/device/links';
import { textoFalha } from '@/lib/falhas';
import { contar } from '@/lib/texto';
import { Cartao } from '@/ui/pagina/Cartao';
import { dialogos } from '@/ui/dialogos/dialogos';
import type { NomeIcone } from '@/ui/Icone';
import { Petala } from '@/ui/Petala';
import { TeclaClara } from '@/ui/teclas/TeclaClara';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { enderecoTeste, enderecoTesteCurto, semProtocolo } from '../enderecos';

/**
 * Has two uses: the fallback handed to textoFalha when sharing throws, and the whole message when
 * the link doesn't open.
 */
const TENTE = 'Tente novamente em instantes.';

/**
 * The address goes in twice, as the last line of the text and as a field of its own. Keep both on
 * the same url constant, so that they can't come to differ. The empty string in the list becomes a
 * blank line once joined.
 */
async function compartilharAmbienteTeste() {
  const url = enderecoTeste();
  const texto = [
    'Conheça na prática como funciona a QAV Duzava.',
    '',
    'Faça um agendamento de teste aqui:',
    url,
  ].join('\n');
  try {
    await compartilharTexto({ titulo: 'QAV Duzava — ambiente de teste', texto, url });
  } catch (falha) {
    await dialogos.avisar({
      tipo: 'error',
      titulo: 'Não foi possível compartilhar',
      mensagem: textoFalha(falha, TENTE),
    });
  }
}

/**
 * Goes by the answer of abrirLink and not by an exception, so there is no error to take a text
 * from and the message is fixed.
 */
async function abrirAmbienteTeste() {
  if (await abrirLink(enderecoTeste())) return;
  await dialogos.avisar({ tipo: 'error', titulo: 'Não foi possível abrir', mensagem: TENTE });
}

/** What helps to sell. */
export function Ferramentas({
  empresas,
  aoCadastrar,
}: {
  empresas: number;
  /**
   * Must be passed even when it is undefined. The tile is drawn all the same, and a tap on it then
   * does nothing.
   */
  aoCadastrar: (() => void) | undefined;
}) {
  return (
    <Cartao
      sobretitulo="Ferramentas de venda"
      titulo="Ações rápidas"
      apoio="Cadastre clientes e apresente o ambiente de teste da QAV Duzava."
    >
      <View style={estilos.ferramentas}>
        <Ferramenta
          principal
          icone="add"
          titulo="Nova empresa"
          dica="Cadastrar cliente"
          aoTocar={() => aoCadastrar?.()}
        />
        <Ferramenta
          icone="briefcase-outline"
          titulo="Minha carteira"
          dica={contar(empresas, 'empresa')}
          aoTocar={() => router.navigate('/parceiro-empresas')}
        />
        <Ferramenta
          icone="share-social-outline"
          titulo="Compartilhar teste"
          dica={enderecoTesteCurto()}
          aoTocar={() => void compartilharAmbienteTeste()}
        />
      </View>
      <View style={estilos.teste}>
        <View style={estilos.cheia}>
          <Texto papel="rotulo">Ambiente de demonstração</Texto>
          <Texto papel="apoio" encolher>
            {semProtocolo(enderecoTeste())}
          </Texto>
        </View>
        <TeclaClara
          texto="Abrir"
          rotulo="Abrir ambiente de demonstração"
          icone="open-outline"
          aoTocar={() => void abrirAmbienteTeste()}
        />
      </View>
    </Cartao>
  );
}

interface PropsFerramenta {
  icone: NomeIcone;
  titulo: string;
  dica: string;
  /**
   * Swaps the colours of the petal: white on navy when set, navy on the next-step colour when not.
   */
  principal?: boolean;
  aoTocar: () => void;
}

/**
 * The title doubles as the accessibility label and the hint as the accessibility hint, so changing
 * a visible text changes what a screen reader gets too. Being a const, it exists only once the
 * module has run, which is early enough because Ferramentas uses it at render.
 */
const Ferramenta = ({ icone, titulo, dica, principal, aoTocar }: PropsFerramenta) => (
  <Toque rotulo={titulo} accessibilityHint={dica} onPress={aoTocar} style={estilos.ferramenta}>
    <Petala
      icone={icone}
      fundo={principal ? cores.marinho : cores.proximoPasso}
      cor={principal ? cores.branco : cores.marinho}
    />
    <Texto papel="pilula" peso={700} cor={cores.marinho} centro style={estilos.titulo}>
      {titulo}
    </Texto>
    <Texto papel="dica" centro>
      {dica}
    </Texto>
  </Toque>
);

/**
 * With flex 1 and minWidth 0 the three tiles share the row equally, and a long hint such as the
 * address can't push its tile wider. The negative side margin lets the row reach 6 units further
 * out on both sides.
 */
const estilos = StyleSheet.create({
  cheia: { flex: 1, minWidth: 0 },
  ferramentas: { flexDirection: 'row', gap: 4, marginTop: 4, marginHorizontal: -6 },
  ferramenta: { flex: 1, minWidth: 0, alignItems: 'center' },
  titulo: { marginTop: 5, marginBottom: 1 },
  teste: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginTop: 14,
    paddingTop: 10,
    borderTopWidth: 1,
    borderColor: cores.linha,
  },
});
