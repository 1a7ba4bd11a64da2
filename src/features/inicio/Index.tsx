/*
 * Runs the start-up check once per attempt, then either leaves for the route it found or shows the
 * failure. Lines reported by the check go to `mensagem`, which is visible as long as `falha` is
 * null. A retry only resets these two and raises `tentativa`, and that change makes the effect run
 * again.
 */
import { router } from 'expo-router';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { DebugLoginBotao } from '@/components/diagnostico/DebugLoginBotao';
import { recomecarEm } from '@/lib/navegacao';
import { useAcaoUnica } from '@/lib/useAcaoUnica';
import { limparSessao } from '@/services/session';
import { Marca } from '@/ui/desenhos/Marca';
import { Gradiente } from '@/ui/Gradiente';

import { CartaoFalha, CartaoPreparando } from './Cartoes';
import { verificarInicio, type FalhaInicializacao } from './verificacao';

const PREPARANDO = 'Preparando app...';

/** The first screen: it finds out who is signed in and gives way to the area of their profile. */
export default function Index() {
  const insets = useSafeAreaInsets();
  const [tentativa, setTentativa] = useState(1);
  const [mensagem, setMensagem] = useState(PREPARANDO);
  const [falha, setFalha] = useState<FalhaInicializacao | null>(null);

  useEffect(() => {
    // The check can't be called back once started. This flag drops its messages and its result
    // after the screen has gone or a newer attempt has begun, which could otherwise navigate
    // twice.
    let aberta = true;
    void verificarInicio((texto) => aberta && setMensagem(texto)).then((resultado) => {
      if (!aberta) return;
      if ('falha' in resultado) setFalha(resultado.falha);
      // A login that has ended leaves no page below; a link that led astray leaves what was typed further down.
      else if (resultado.destino === '/login') recomecarEm('/login');
      else router.replace(resultado.destino);
    });
    return () => {
      aberta = false;
    };
  }, [tentativa]);

  // Clearing the failure brings the waiting card back at once. The new number first triggers the
  // cleanup of the previous run, then starts the next.
  const tentarNovamente = () => {
    setFalha(null);
    setMensagem(PREPARANDO);
    setTentativa(tentativa + 1);
  };
  // The login opens only after the clearing has finished, and opens even if it failed: a storage
  // error mustn't lock the user in here.
  const [entrarNovamente] = useAcaoUnica(async () => {
    await limparSessao().catch(() => undefined);
    recomecarEm('/login');
  });

  return (
    <Gradiente tipo="inicio" style={estilos.tela}>
      <ScrollView
        contentContainerStyle={[
          estilos.meio,
          { paddingTop: insets.top + 20, paddingBottom: insets.bottom + 20 },
        ]}
      >
        <Marca altura={76} />
        <View style={estilos.cartao}>
          {falha ? (
            <CartaoFalha falha={falha} aoTentar={tentarNovamente} aoEntrar={entrarNovamente} />
          ) : (
            <CartaoPreparando mensagem={mensagem} />
          )}
        </View>
      </ScrollView>
      <DebugLoginBotao />
    </Gradiente>
  );
}

/**
 * `flexGrow` lets the content fill the screen, so that it can be centred, and still grow past it
 * and scroll.
 */
const estilos = StyleSheet.create({
  tela: { flex: 1 },
  meio: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 20, gap: 24 },
  cartao: { alignSelf: 'stretch' },
});
