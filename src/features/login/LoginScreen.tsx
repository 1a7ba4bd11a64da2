/*
 * Takes the user through three stages of signing in: a splash, the form, and the highlights once
 * useLogin gives a destination. The slides are held here, above the stages, so the list is at hand
 * when the form gives way. The form mounts beneath the splash and stays hidden from screen readers
 * until it is uncovered.
 */
import { startTransition, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { DebugLoginBotao } from '@/components/diagnostico/DebugLoginBotao';
import { Marca } from '@/ui/desenhos/Marca';
import { Gradiente } from '@/ui/Gradiente';
import { ModalFeedback } from '@/ui/dialogos/ModalFeedback';
import { semFoco } from '@/ui/base/plataforma';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { FormularioLogin } from './FormularioLogin';
import { ShowDestaques } from './ShowDestaques';
import { useDestaques } from './useDestaques';
import { useLogin } from './useLogin';

const TEMPO_ABERTURA = 900;

/** Where every kind of user signs in. */
export default function LoginScreen() {
  const slides = useDestaques();
  const tela = useLogin(slides.length);
  const [abertura, setAbertura] = useState(true);
  const [temFormulario, setTemFormulario] = useState(false);
  useEffect(() => {
    // The form is drawn under the splash, once the splash itself is on screen.
    const desenho = setTimeout(() => startTransition(() => setTemFormulario(true)), 100);
    const relogio = setTimeout(() => setAbertura(false), TEMPO_ABERTURA);
    return () => {
      clearTimeout(desenho);
      clearTimeout(relogio);
    };
  }, []);
  // Both conditions matter: a transition has low priority, so on a slow device the form may mount
  // after the 900 ms, and the splash then stays until it does instead of giving way to an empty
  // screen.
  const coberto = abertura || !temFormulario;

  // This return comes after the hooks, which must run in the same order in every render.
  if (tela.destino) return <ShowDestaques slides={slides} destino={tela.destino} />;
  return (
    <>
      {temFormulario && (
        <View aria-hidden={coberto} style={[estilos.formulario, coberto && semFoco]}>
          <FormularioLogin tela={tela} />
        </View>
      )}
      {coberto ? <Abertura /> : <DebugLoginBotao />}
      <ModalFeedback feedback={tela.feedback} aoFechar={tela.fecharFeedback} />
    </>
  );
}

function Abertura() {
  return (
    <Gradiente tipo="inicio" style={estilos.abertura}>
      <Marca altura={76} comNome />
      <Texto papel="mensagem" cor={cores.apoioHero} centro>
        Seu negócio. Mais organizado.
      </Texto>
    </Gradiente>
  );
}

const estilos = StyleSheet.create({
  formulario: { flex: 1 },
  abertura: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    padding: 24,
  },
});
