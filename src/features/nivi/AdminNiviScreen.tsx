import { useQueryClient } from '@tanstack/react-query';
import { useFocusEffect, useLocalSearchParams } from 'expo-router';
import { useCallback, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { NiviAvatar } from '@/components/NiviAvatar';
import { useCargaPainel } from '@/components/tela/useCargaPainel';
import { voltarOu } from '@/lib/navegacao';
import { verificarSessaoEmpresa } from '@/services/sessao/guardaPainel';
import {
  buscarStatusOnboarding,
  chaveDoInicio,
  type StatusDoInicio,
  type StatusOnboarding,
} from '@/services/onboarding';
import { Botao } from '@/ui/teclas/Botao';
import { Rodinha } from '@/ui/Rodinha';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { Passos } from './Passos';

/** Milliseconds for which what the home has read is as good as read now. */
const RECENTE = 10_000;

/** Nivi takes a new company from its name to its first booking. */
export default function AdminNiviScreen() {
  const { etapa } = useLocalSearchParams<{ etapa?: string }>();
  const consultas = useQueryClient();
  const carga = useCargaPainel({
    chave: ['nivi'],
    guarda: verificarSessaoEmpresa,
    carregar: async ({ slug, token }, anterior: StatusOnboarding | undefined) => {
      const doInicio = consultas.getQueryState<StatusDoInicio>(chaveDoInicio(slug, token));
      const { data, dataUpdatedAt = 0, fetchStatus } = doInicio ?? {};
      const recente = data?.daCarga && fetchStatus === 'idle' && Date.now() - dataUpdatedAt < RECENTE;
      return recente && !anterior ? data : buscarStatusOnboarding(slug, token);
    },
    falha: 'Não foi possível carregar os primeiros passos.',
  });

  const reler = useRef(carga.recarregar);
  useEffect(() => {
    reler.current = carga.recarregar;
  });
  const primeiroFoco = useRef(true);
  useFocusEffect(
    useCallback(() => {
      if (!primeiroFoco.current) void reler.current();
      primeiroFoco.current = false;
    }, []),
  );

  const { dados, acesso, falhou, carregando, mensagem } = carga;
  if (dados && acesso) return <Passos carga={carga} status={dados} acesso={acesso} pedida={etapa} />;
  return (
    <View style={estilos.espera}>
      {falhou && !carregando ? (
        <>
          <NiviAvatar tamanho={72} />
          <Texto papel="mensagem" centro accessibilityRole="alert">
            {mensagem?.texto}
          </Texto>
          <Botao texto="Tentar novamente" aoTocar={() => void carga.atualizar()} style={estilos.tecla} />
          <Botao
            variante="secundario"
            texto="Voltar"
            aoTocar={() => voltarOu('/admin')}
            style={estilos.tecla}
          />
        </>
      ) : (
        <Rodinha tamanho={36} />
      )}
    </View>
  );
}

const estilos = StyleSheet.create({
  espera: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    padding: 32,
    backgroundColor: cores.fundo,
  },
  tecla: { alignSelf: 'stretch' },
});
