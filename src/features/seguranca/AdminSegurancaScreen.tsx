import { useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { textoFalha } from '@/lib/falhas';
import { buscarSegurancaConta, type SegurancaConta } from '@/services/recuperarSenha';
import { carregarSessao } from '@/services/session';
import { useTecladoScroll } from '@/services/useTecladoScroll';
import { CabecaTela } from '@/ui/CabecaTela';
import { EstadoFalha } from '@/ui/EstadoFalha';
import { Rodinha } from '@/ui/Rodinha';
import { cores } from '@/ui/tema';

import { CartaoSeguranca } from './CartaoSeguranca';

interface Abertura {
  slug: string;
  token: string;
  registro: SegurancaConta | null;
  erro: string;
}

/** Null without a stored session. A record that can't be loaded leaves the form usable. */
async function abrirSeguranca(): Promise<Abertura | null> {
  const sessao = await carregarSessao();
  if (!sessao?.slug || !sessao.token) return null;
  const { slug, token } = sessao;
  try {
    return { slug, token, registro: await buscarSegurancaConta(slug, token), erro: '' };
  } catch (erro) {
    return { slug, token, registro: null, erro: textoFalha(erro, 'Não foi possível carregar.') };
  }
}

/** Where the administrator sets the question that password recovery asks. */
export default function AdminSegurancaScreen() {
  const insets = useSafeAreaInsets();
  const { scrollRef, onScroll, campo, espacoInferior, tecladoAberto } = useTecladoScroll();
  // Every opening loads afresh: the form starts from what the server holds now.
  const { data, isPending, error, refetch, isFetching } = useQuery({
    queryKey: ['seguranca-conta'],
    queryFn: abrirSeguranca,
    gcTime: 0,
  });
  const semSessao = data === null;
  useEffect(() => {
    if (semSessao) router.replace('/login');
  }, [semSessao]);

  return (
    <View style={estilos.tela}>
      <CabecaTela
        titulo="Segurança da conta"
        voltar
        aoFechar={() => (router.canGoBack() ? router.back() : router.replace('/admin'))}
      />
      {error ? (
        <EstadoFalha aoTentar={() => void refetch()} tentando={isFetching} style={estilos.falha} />
      ) : isPending || !data ? (
        <View style={estilos.carregando} accessible accessibilityLabel="Carregando">
          <Rodinha tamanho={36} />
        </View>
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
          <CartaoSeguranca {...data} campo={campo} />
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
