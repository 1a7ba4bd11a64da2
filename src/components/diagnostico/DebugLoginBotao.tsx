/*
 * Puts a small floating key over the screen that reads the stored steps and hands them to the
 * report. The steps are read anew at each press, and the report exists only while they are held
 * here.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { DEBUG_LOGIN_ATIVO, lerPassos, type PassoDiagnostico } from '@/services/debugLogin';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { RelatorioPassos } from './RelatorioPassos';

/** Opens the diagnostic step log; only in builds that keep one. */
export function DebugLoginBotao() {
  // The key is a component of its own, so its hooks don't run at all where the log is off.
  return DEBUG_LOGIN_ATIVO ? <Pilula /> : null;
}

function Pilula() {
  const insets = useSafeAreaInsets();
  // `null` means closed. An empty list is truthy, so a log without steps still opens the report.
  const [passos, setPassos] = useState<PassoDiagnostico[] | null>(null);
  return (
    <>
      <Toque
        rotulo="Abrir relatório de debug"
        altura={28}
        onPress={async () => setPassos(await lerPassos())}
        style={[estilos.pilula, { bottom: insets.bottom + 10 }]}
      >
        <Texto papel="tecla" peso={700} cor={cores.branco}>
          DEBUG
        </Texto>
      </Toque>
      {passos && <RelatorioPassos passosLidos={passos} aoFechar={() => setPassos(null)} />}
    </>
  );
}

const estilos = StyleSheet.create({
  pilula: {
    position: 'absolute',
    left: 10,
    zIndex: 10,
    height: 28,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 14,
    backgroundColor: cores.erro,
  },
});
