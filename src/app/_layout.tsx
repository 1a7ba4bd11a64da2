/*
 * Sets up what the whole app shares and lays out its routes. Error capture, the clearing of
 * leftovers, the hold on the splash screen and the watch on the session start as the module loads,
 * before anything is drawn. The layout then draws nothing until the fonts are ready, and the
 * dialogs come after the stack so that they lie above the screens. Failures caught around a screen
 * and those that reach the route's ErrorBoundary go to the same log.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { Stack, usePathname, type ErrorBoundaryProps } from 'expo-router';
import * as SplashScreen from 'expo-splash-screen';
import { StatusBar } from 'expo-status-bar';
import { useEffect } from 'react';

import { clienteConsultas } from '@/lib/consultas';
import { apagarSobras } from '@/lib/device/envio';
import { instalarCapturaDeErros, registrarPasso } from '@/services/debugLogin';
import { apresentarNotificacoes } from '@/services/pushNotifications';
import { observarSessao } from '@/services/session';
import { CamadaDialogos } from '@/ui/dialogos/CamadaDialogos';
import { dialogos } from '@/ui/dialogos/dialogos';
import { useFontes } from '@/ui/base/fontes';
import { LimiteErro, TelaFalha } from '@/ui/pagina/LimiteErro';
import { cores } from '@/ui/tema';

instalarCapturaDeErros();
registrarPasso('APP iniciado');
apagarSobras();
void SplashScreen.preventAutoHideAsync().catch(() => undefined);

// Nothing of a session outlives it, however it ended: no record, and no dialog with a client's name.
observarSessao((antes) => {
  // Only the earlier state is looked at: signing in from no token clears nothing, while any change
  // away from a token empties both.
  if (!antes?.token) return;
  clienteConsultas.clear();
  dialogos.limpar();
});

const opcoes = { headerShown: false, contentStyle: { backgroundColor: cores.fundo } } as const;
/** Screens that replace one another rather than lie on top of one another. */
const trocada = { animation: 'fade' } as const;

/**
 * JavaScript can throw any value, so what isn't an Error is logged as plain text, without a stack.
 */
const registrarFalha = (erro: unknown) =>
  registrarPasso('ERRO', erro instanceof Error ? `${erro.message}\n${erro.stack ?? ''}` : String(erro));

/** The path alone: its parameters can carry a client's name and phone. */
function RegistroDeRotas() {
  // The hook sits in a component of its own, so that a new path renders this one again and not the
  // whole layout.
  const caminho = usePathname();
  useEffect(() => registrarPasso('rota aberta', caminho), [caminho]);
  return null;
}

export function ErrorBoundary({ error, retry }: ErrorBoundaryProps) {
  useEffect(() => registrarFalha(error), [error]);
  return <TelaFalha aoTentar={() => void retry()} />;
}

export default function RootLayout() {
  const prontas = useFontes();
  useEffect(() => {
    if (!prontas) return;
    void SplashScreen.hideAsync().catch(() => undefined);
    void apresentarNotificacoes();
  }, [prontas]);
  if (!prontas) return null;

  return (
    <QueryClientProvider client={clienteConsultas}>
      <StatusBar style="dark" />
      <RegistroDeRotas />
      <Stack
        screenOptions={opcoes}
        screenLayout={({ children }) => <LimiteErro aoFalhar={registrarFalha}>{children}</LimiteErro>}
      >
        <Stack.Screen name="index" options={trocada} />
        <Stack.Screen name="login" options={trocada} />
      </Stack>
      <CamadaDialogos />
    </QueryClientProvider>
  );
}
