/*
 * Lays out password recovery as one card whose contents follow etapa. useRecuperacao holds the
 * values, the checks and the server calls, and the same tela object feeds the step, the help box
 * and the main key. The step changes only inside that hook, which may also send the card back from
 * 'senha' to 'verificar'.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { recomecarEm, voltarOu } from '@/lib/navegacao';
import { useTecladoScroll } from '@/services/useTecladoScroll';
import { RolagemPropria } from '@/ui/base/AcimaDoTeclado';
import { Botao } from '@/ui/teclas/Botao';
import { FaixaMensagem } from '@/ui/pagina/FaixaMensagem';
import { Icone } from '@/ui/Icone';
import { cores, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';
import { useParada } from '@/ui/base/useParada';
import { ComFaltas } from '@/ui/campos/useFaltas';

import { Ajuda } from './Ajuda';
import { EtapaSenha } from './EtapaSenha';
import { EtapaVerificar } from './EtapaVerificar';
import { FalaNivi } from './FalaNivi';
import { useRecuperacao } from './useRecuperacao';

/** An administrator who forgot the password answers the security question and sets a new one. */
export default function RecuperarSenhaScreen() {
  const insets = useSafeAreaInsets();
  // The parts belong together: scrollRef and onScroll go to the ScrollView, rolagem to
  // RolagemPropria and campo to the fields of the step, so they have to come from one call.
  const { scrollRef, onScroll, rolagem, campo, espacoInferior, tecladoAberto } = useTecladoScroll();
  const tela = useRecuperacao();
  const { etapa, erro, ocupado } = tela;
  // Goes into the style of the fields' wrapper. ocupado covers both requests, so one value serves
  // the two steps.
  const parada = useParada(ocupado);

  // The current step picks its entry, and the key below is drawn from it alone. A new Etapa needs
  // an entry here too.
  const botao = {
    verificar: { texto: 'Confirmar', aoTocar: tela.verificar },
    senha: { texto: 'Salvar nova senha', aoTocar: tela.salvarSenha },
    pronto: { texto: 'Entrar', aoTocar: () => recomecarEm('/login') },
  }[etapa];

  // The bottom inset counts only while the keyboard is closed: with an inset of 34 the padding is
  // espacoInferior(40) + 34, and just espacoInferior(40) once it opens. Taps are "handled", so a
  // key works at the first touch with the keyboard up. The key on Botao remounts it at each step,
  // and no inner state of the pressed one carries over to the next.
  return (
    <View style={[estilos.tela, { paddingTop: insets.top }]}>
      <ScrollView
        ref={scrollRef}
        onScroll={onScroll}
        scrollEventThrottle={16}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[
          estilos.conteudo,
          { paddingBottom: espacoInferior(40) + (tecladoAberto ? 0 : insets.bottom) },
        ]}
      >
        <Toque
          papel="link"
          rotulo="Voltar para o login"
          onPress={() => voltarOu('/login')}
          style={estilos.voltar}
        >
          <Icone nome="arrow-back" tamanho={20} cor={cores.destaque} />
          <Texto papel="chip" cor={cores.destaque}>
            Voltar para o login
          </Texto>
        </Toque>
        <View style={estilos.cartao}>
          <FalaNivi etapa={etapa} nome={tela.nome} />
          <RolagemPropria rolagem={rolagem}>
            <View style={[estilos.campos, parada]}>
              <ComFaltas de={tela.faltas}>
                {etapa === 'verificar' && <EtapaVerificar tela={tela} campo={campo} />}
                {etapa === 'senha' && <EtapaSenha tela={tela} campo={campo} />}
              </ComFaltas>
            </View>
          </RolagemPropria>
          {etapa === 'pronto' && (
            <View style={estilos.pronto}>
              <Texto style={estilos.marca}>✅</Texto>
              <Texto papel="tituloDialogo" titulo centro>
                Senha alterada!
              </Texto>
              <Texto papel="mensagem" centro>
                Entre com o seu e-mail e a nova senha.
              </Texto>
            </View>
          )}
          {erro ? <FaixaMensagem tipo="error" texto={erro} /> : null}
          <Botao key={etapa} {...botao} textoOcupado="" ocupado={ocupado} />
          {etapa === 'verificar' && <Ajuda tela={tela} />}
        </View>
      </ScrollView>
    </View>
  );
}

const estilos = StyleSheet.create({
  tela: { flex: 1, backgroundColor: cores.fundo },
  conteudo: { width: '100%', maxWidth: 560, alignSelf: 'center', paddingHorizontal: 16 },
  voltar: { minHeight: 52, flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 6 },
  cartao: {
    gap: 14,
    padding: 16,
    borderWidth: 1,
    borderColor: cores.linha,
    borderRadius: raios.hero,
    backgroundColor: cores.cartao,
  },
  campos: { gap: 14 },
  pronto: { alignItems: 'center', gap: 4, paddingVertical: 8 },
  marca: { fontSize: 52, lineHeight: 64 },
});
