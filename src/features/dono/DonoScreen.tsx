/*
 * Lets the owner in and puts the console together. `DonoScreen` shows a waiting view until access
 * is settled, then `Central`, which shares the token, the summaries and the navigation with the
 * tabs through `DonoContext`. A tab is mounted only once visited; those not in front stay mounted
 * but inactive, behind the current one and hidden from screen readers, which keeps their place.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Screen, ScreenContainer } from 'react-native-screens';

import { useCargaPainel } from '@/components/tela/useCargaPainel';
import { useTeclaVoltar } from '@/lib/device/voltar';
import { Rodinha } from '@/ui/Rodinha';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { ABAS } from './abas';
import { BarraAbas } from './BarraAbas';
import { BarraDono, DonoContext } from './contexto';
import { AbaNaFrente } from './JanelaAba';
import { ehSessaoExpirada, encerrarExpirada, verificarAcessoDono, type AcessoDono } from './sessao';
import { useAbas } from './useAbas';
import { useResumos } from './useResumos';
import { useToqueNotificacao } from './useToqueNotificacao';

/** The platform owner's console; everybody else is shown to their own area. */
export default function DonoScreen() {
  const { dados } = useCargaPainel({
    chave: ['dono'],
    guarda: verificarAcessoDono,
    // The guard's result is already all that is needed, so it is passed on as the data.
    carregar: async (acesso) => acesso,
    falha: 'Não foi possível abrir a central.',
  });
  // Keyed by the token: another session starts a fresh `Central`, with none of the former one's
  // tabs or deleted companies.
  return dados ? <Central key={dados.token} acesso={dados} /> : <Espera />;
}

function Espera() {
  return (
    <View style={estilos.espera}>
      <Rodinha tamanho={40} />
      <Texto papel="corpo" centro>
        Preparando a central da plataforma...
      </Texto>
    </View>
  );
}

function Central({ acesso: { token, nome } }: { acesso: AcessoDono }) {
  const { atual, visitadas, pedido, abrir, irPara, consumirPedido } = useAbas();
  const resumos = useResumos(token);
  // Ids of companies deleted during this session, shared so that tabs can leave them out before
  // their lists are reloaded.
  const [excluidas, setExcluidas] = useState<readonly number[]>([]);
  useToqueNotificacao((empresaId) => irPara({ aba: 'empresas', empresaId }));
  const voltarAoInicio = () => abrir('inicio');
  // On the first tab there is no handler of ours, and back does what it otherwise would.
  useTeclaVoltar(atual === 'inicio' ? null : voltarAoInicio);

  const barra = (
    <BarraAbas
      atual={atual}
      inadimplentes={Number(resumos.resumoInadimplencia?.total) || 0}
      aoEscolher={abrir}
    />
  );
  // Tells the caller whether the failure was an expired session and has been dealt with; on
  // `false` the caller still has to report it.
  const tratarSessaoExpirada = (falha: unknown) => {
    if (!ehSessaoExpirada(falha)) return false;
    // Names the session that was refused, so that a late refusal doesn't end a newer one.
    void encerrarExpirada(token);
    return true;
  };
  const valor = {
    token,
    nome,
    ...resumos,
    irPara,
    pedido,
    consumirPedido,
    tratarSessaoExpirada,
    excluidas,
    // Builds on the latest list, so that two deletions close together are both kept.
    marcarExcluida: (id: number) => setExcluidas((antes) => [...antes, id]),
  };
  return (
    <DonoContext value={valor}>
      <BarraDono value={barra}>
        <ScreenContainer enabled hasTwoStates style={estilos.cheia}>
          {ABAS.filter(({ id }) => visitadas.includes(id)).map(({ id, Tela }) => (
            <Screen
              key={id}
              enabled
              activityState={id === atual ? 2 : 0}
              style={[StyleSheet.absoluteFill, { zIndex: id === atual ? 0 : -1 }]}
            >
              <View aria-hidden={id !== atual} style={estilos.cheia}>
                <AbaNaFrente value={id === atual}>
                  <Tela ativa={id === atual} />
                </AbaNaFrente>
              </View>
            </Screen>
          ))}
        </ScreenContainer>
      </BarraDono>
    </DonoContext>
  );
}

const estilos = StyleSheet.create({
  cheia: { flex: 1 },
  espera: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    padding: 24,
    backgroundColor: cores.fundo,
  },
});
