/*
 * Lays out the sign-in form from the state and actions of useLogin, which arrive in one prop.
 * Typed values go out through mudar and come back as formulario, so this component keeps no copy
 * of them. Keyboard and screen height choose the spacing: an open keyboard takes precedence,
 * compacts the brand row and removes the showcase, while a low screen only tightens the gaps and
 * leaves the showcase one row. Signing in starts from the done key of the password field or from
 * the button, both through tela.entrar.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaFrame, useSafeAreaInsets } from 'react-native-safe-area-context';

import { aoEsconderTeclado, useTeclado } from '@/lib/device/teclado';
import { Botao } from '@/ui/teclas/Botao';
import { Campo, type EntradaTexto } from '@/ui/campos/Campo';
import { Gradiente } from '@/ui/Gradiente';
import { Icone } from '@/ui/Icone';
import { useTextoGrande } from '@/ui/larguras';
import { Marcador } from '@/ui/campos/Marcador';
import { Rodinha } from '@/ui/Rodinha';
import { cores, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Tela } from '@/ui/pagina/Tela';
import { Toque } from '@/ui/teclas/Toque';

import { BlocoMarca } from './BlocoMarca';
import type { useLogin } from './useLogin';
import { Vitrine } from './Vitrine';

/** Below this height the gaps tighten, so that the form and the showcase fit together. */
const ALTURA_BAIXA = 840;

export function FormularioLogin({ tela }: { tela: ReturnType<typeof useLogin> }) {
  const { formulario, mudar, carregando, entrando } = tela;
  const insets = useSafeAreaInsets();
  // The insets come off first, since they leave that much less height for content. A frame of 852
  // with insets of 59 and 34 leaves 759, below 840, so with the keyboard closed the top padding is
  // 20 instead of 44 and the showcase has one row. Exactly 840 does not count as low.
  const baixa = useSafeAreaFrame().height - insets.top - insets.bottom < ALTURA_BAIXA;
  const { visivel: teclado } = useTeclado();
  const textoGrande = useTextoGrande();
  // The refs let code outside a field move the focus: the next key of the login field focuses the
  // password, and hiding the keyboard blurs both.
  const campoLogin = useRef<EntradaTexto>(null);
  const campoSenha = useRef<EntradaTexto>(null);

  // Android hides the keyboard on "back" and leaves the field focused.
  useEffect(
    () =>
      aoEsconderTeclado(() => {
        // Both are blurred, since the callback does not work out which one has the focus. The refs
        // are read when the keyboard hides, not when the effect runs, so the empty dependency list
        // is enough. What aoEsconderTeclado returns becomes the effect's cleanup.
        campoLogin.current?.blur();
        campoSenha.current?.blur();
      }),
    [],
  );

  // The login field submits without blurring, so the keyboard stays up while the focus moves to
  // the password; otherwise it could close and bring the tall layout back for a moment. The 280 of
  // bottom padding adds room under the content while the keyboard is open. A bottom inset of 0
  // falls through to 20, so the showcase keeps a margin there too.
  return (
    <Tela fundo={cores.branco} semIndicador estiloConteudo={{ paddingBottom: teclado ? 280 : 0 }}>
      <View style={[estilos.formulario, { paddingTop: teclado ? 12 : baixa ? 20 : 44 }]}>
        <BlocoMarca compacto={teclado} />
        <Texto
          papel={teclado ? 'tituloTelaFino' : 'boasVindas'}
          titulo
          style={{ marginTop: teclado ? 14 : baixa ? 26 : 52 }}
        >
          Bem-vindo de volta
        </Texto>
        <Texto papel={teclado ? 'apoio' : 'mensagem'} style={estilos.subtitulo}>
          {'Acesse sua agenda, clientes\ne notificações.'}
        </Texto>
        {carregando && (
          <View style={estilos.carregando}>
            <Rodinha tamanho={18} />
            <Texto papel="apoio">Carregando acesso salvo...</Texto>
          </View>
        )}
        <Campo
          rotulo="E-mail ou telefone"
          dica="E-mail ou telefone"
          semRotulo
          icone="mail-outline"
          valor={formulario.login}
          aoMudar={(login) => mudar({ login })}
          refCampo={campoLogin}
          autoCapitalize="none"
          autoCorrect={false}
          autoComplete="username"
          returnKeyType="next"
          submitBehavior="submit"
          onSubmitEditing={() => campoSenha.current?.focus()}
          style={{ marginTop: teclado ? 14 : baixa ? 20 : 28 }}
        />
        <Campo
          rotulo="Senha"
          dica="Senha"
          semRotulo
          icone="lock-closed-outline"
          secreto
          valor={formulario.senha}
          aoMudar={(senha) => mudar({ senha })}
          refCampo={campoSenha}
          autoComplete="current-password"
          returnKeyType="done"
          onSubmitEditing={tela.entrar}
          style={estilos.senha}
        />
        <View style={[estilos.opcoes, textoGrande && estilos.opcoesEmLinhas]}>
          <Marcador
            texto="Lembrar de mim"
            marcado={formulario.lembrar}
            aoMudar={(lembrar) => mudar({ lembrar })}
            style={estilos.lembrar}
          />
          <Toque
            papel="link"
            rotulo="Esqueci minha senha?"
            onPress={() => tela.abrir('/recuperar-senha')}
            style={estilos.esqueci}
          >
            <Texto papel="chip" cor={cores.destaque}>
              Esqueci minha senha?
            </Texto>
          </Toque>
        </View>
        <Botao
          texto="Entrar"
          textoOcupado="Entrando..."
          iconeDepois="arrow-forward"
          ocupado={entrando}
          desabilitado={carregando}
          aoTocar={tela.entrar}
        />
        <Botao
          texto="Criar conta"
          variante="secundario"
          desabilitado={entrando}
          aoTocar={() => tela.abrir('/cadastrar')}
          style={estilos.criar}
        />
      </View>
      {!teclado && (
        <View style={estilos.fim}>
          <Gradiente tipo="hero" style={[estilos.vitrine, { paddingBottom: insets.bottom || 20 }]}>
            <Vitrine linhas={baixa ? 1 : 2} />
            {tela.temAcessoSalvo ? (
              <Toque rotulo="Limpar acesso salvo" onPress={tela.limparDadosSalvos} style={estilos.limpar}>
                <Icone nome="trash-outline" tamanho={18} cor={cores.apoioForte} />
                <Texto papel="subrotulo">Limpar acesso salvo</Texto>
              </Toque>
            ) : (
              <View style={estilos.semAcesso} />
            )}
          </Gradiente>
        </View>
      )}
    </Tela>
  );
}

/**
 * The loading row takes no net height: 1 of top margin plus 18 of height minus 19 of bottom margin
 * is 0. Changing one of the three means adjusting the others, or the fields jump when loading
 * ends.
 */
const estilos = StyleSheet.create({
  formulario: { width: '100%', maxWidth: 560, alignSelf: 'center', paddingHorizontal: 24 },
  subtitulo: { marginTop: 4 },
  // In the gap above the fields, which stay where they are when it goes.
  carregando: {
    height: 18,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginTop: 1,
    marginBottom: -19,
  },
  senha: { marginTop: 12 },
  opcoes: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    paddingVertical: 4,
  },
  opcoesEmLinhas: { paddingVertical: 8 },
  lembrar: { flexShrink: 1 },
  esqueci: { minHeight: 44, justifyContent: 'center', flexShrink: 1 },
  criar: { marginTop: 10 },
  fim: { flexGrow: 1, justifyContent: 'flex-end', paddingTop: 20 },
  vitrine: { borderTopLeftRadius: raios.dialogo, borderTopRightRadius: raios.dialogo, overflow: 'hidden' },
  limpar: { height: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
  semAcesso: { height: 20 },
});
