/*
 * Draws a centred card with a check mark, a title, a message, the login and the password, and one
 * button that leads to the login page. It holds no state: the texts and the credentials come in as
 * props, and both credentials go through the same small row, where they can be selected and so
 * copied by hand. Leaving uses `dismissTo`, which returns to a login page already in the stack
 * instead of piling up a second one.
 */
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { Botao } from '@/ui/teclas/Botao';
import { Petala } from '@/ui/Petala';
import { Tela } from '@/ui/pagina/Tela';
import { cores, raios, sombras, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import type { Credenciais } from './acesso';

interface Props {
  titulo: string;
  texto: string;
  acesso: Credenciais;
}

/** The new account's login and password, when the app couldn't sign in by itself. */
export function CartaoAcesso({ titulo, texto, acesso }: Props) {
  return (
    <Tela estiloConteudo={estilos.tela}>
      <View style={estilos.cartao}>
        <Petala icone="checkmark" tamanho={60} fundo={tons.verde.fundo} cor={tons.verde.texto} />
        <Texto papel="tituloDialogo" titulo centro>
          {titulo}
        </Texto>
        <Texto papel="mensagem" centro>
          {texto}
        </Texto>
        <Dado rotulo="Login" valor={acesso.login} />
        <Dado rotulo="Senha provisória" valor={acesso.senha} />
        <Botao
          texto="Ir para login"
          iconeDepois="arrow-forward"
          aoTocar={() => router.dismissTo('/login')}
          style={estilos.botao}
        />
      </View>
    </Tela>
  );
}

/**
 * A missing value shows as a dash, so that its row doesn't look broken: a company known only by
 * the slug `flor` gets `flor` as login and `-` as password.
 */
const Dado = ({ rotulo, valor }: { rotulo: string; valor: string }) => (
  <View style={estilos.dado}>
    <Texto papel="rotuloCampo">{rotulo}</Texto>
    <Texto papel="nome" selectable>
      {valor || '-'}
    </Texto>
  </View>
);

const estilos = StyleSheet.create({
  tela: { justifyContent: 'center', padding: 16 },
  cartao: {
    alignItems: 'center',
    gap: 10,
    padding: 20,
    borderWidth: 1,
    borderColor: cores.linha,
    borderRadius: raios.dialogo,
    backgroundColor: cores.cartao,
    ...sombras.inicio,
  },
  dado: {
    alignSelf: 'stretch',
    gap: 2,
    paddingVertical: 10,
    paddingHorizontal: 14,
    borderRadius: raios.campo,
    backgroundColor: cores.quieto,
  },
  botao: { alignSelf: 'stretch', marginTop: 6 },
});
