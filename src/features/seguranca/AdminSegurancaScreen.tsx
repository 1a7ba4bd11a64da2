/*
 * Loads the account's security record and shows a spinner, a failure with a retry, or the form.
 * useCargaPainel runs the session guard and the read, and the card gets the access, the record and
 * the text of a failed read. Saving belongs to the card.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useCargaPainel } from '@/components/tela/useCargaPainel';
import { voltarOu } from '@/lib/navegacao';
import { verificarSessaoEmpresa } from '@/services/sessao/guardaPainel';
import { buscarSegurancaConta } from '@/services/recuperarSenha';
import { useTecladoScroll } from '@/services/useTecladoScroll';
import { RolagemPropria } from '@/ui/base/AcimaDoTeclado';
import { CabecaTela } from '@/ui/base/CabecaTela';
import { EstadoFalha } from '@/ui/pagina/EstadoFalha';
import { Rodinha } from '@/ui/Rodinha';
import { cores } from '@/ui/tema';

import { CartaoSeguranca } from './CartaoSeguranca';

/** Where the administrator sets the question that password recovery asks. */
export default function AdminSegurancaScreen() {
  const insets = useSafeAreaInsets();
  const { scrollRef, onScroll, rolagem, campo, espacoInferior, tecladoAberto } = useTecladoScroll();
  // acesso and dados are judged apart. Without acesso there is no slug or token to save with, so
  // the form isn't shown; with acesso and no dados it is. The key 'seguranca' is also the one
  // CartaoSeguranca gives FaltaReler, so the two have to change together.
  const { acesso, dados, mensagem, primeiraCarga, atualizar, carregando } = useCargaPainel({
    chave: ['seguranca'],
    guarda: verificarSessaoEmpresa,
    carregar: ({ slug, token }) => buscarSegurancaConta(slug, token),
    falha: 'Não foi possível carregar.',
  });

  // primeiraCarga is tested before acesso, or a first load still under way without access would be
  // shown as a failure.
  return (
    <View style={estilos.tela}>
      <CabecaTela titulo="Segurança da conta" voltar aoFechar={() => voltarOu('/admin')} />
      {primeiraCarga ? (
        <View style={estilos.carregando} accessible accessibilityLabel="Carregando">
          <Rodinha tamanho={36} />
        </View>
      ) : !acesso ? (
        <EstadoFalha aoTentar={() => void atualizar()} tentando={carregando} style={estilos.falha} />
      ) : (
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
          {/* A record that can't be loaded leaves the form usable. */}
          <RolagemPropria rolagem={rolagem}>
            <CartaoSeguranca acesso={acesso} registro={dados} erro={mensagem?.texto ?? ''} campo={campo} />
          </RolagemPropria>
        </ScrollView>
      )}
    </View>
  );
}

const estilos = StyleSheet.create({
  tela: { flex: 1, backgroundColor: cores.fundo },
  falha: { margin: 16 },
  carregando: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  conteudo: { width: '100%', maxWidth: 560, alignSelf: 'center', paddingTop: 10, paddingHorizontal: 16 },
});
