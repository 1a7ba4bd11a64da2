/*
 * Shows one platform communication as a card in the middle of an overlay. The raw record goes
 * through `lerComunicacao`, and the trimmed result is drawn by one of two bodies chosen by its
 * `tipo`. Both bodies take the same props, so `onSeen` and `onAction` pass straight through to
 * their buttons. No state is kept here: the caller decides visibility and busyness.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import type { ComunicacaoSistema } from '@/services/admin/painel';
import { Sobreposicao } from '@/ui/janelas/Sobreposicao';
import { cores, raios } from '@/ui/tema';

import { Anuncio } from './comunicacao/Anuncio';
import { Atualizacao } from './comunicacao/Atualizacao';
import { larguraCartao, lerComunicacao } from './comunicacao/regras';

type Props = {
  visible: boolean;
  comunicacao: ComunicacaoSistema | null;
  busy?: boolean;
  onSeen: () => void;
  onAction: () => void;
};

/**
 * Given to `aoPedirFechar`, so a request to close that comes from the overlay itself changes
 * nothing.
 */
const soPelosBotoes = () => undefined;

/** News from the platform. Only its buttons close it: the server counts it as seen by them. */
export function SystemCommunicationModal({ visible, comunicacao, busy = false, onSeen, onAction }: Props) {
  // Read before the early return, because hooks must run in the same order on every render.
  const { width, height } = useWindowDimensions();
  if (!comunicacao) return null;
  // Any `tipo` other than "anuncio" is shown as an update.
  const Conteudo = comunicacao.tipo === 'anuncio' ? Anuncio : Atualizacao;
  return (
    <Sobreposicao rotulo="Novidade" lugar="centro" visivel={visible} aoPedirFechar={soPelosBotoes}>
      <View style={estilos.lugar}>
        <View
          accessibilityViewIsModal
          style={[estilos.cartao, { width: larguraCartao(width), maxHeight: height * 0.88 }]}
        >
          <Conteudo dados={lerComunicacao(comunicacao)} busy={busy} onSeen={onSeen} onAction={onAction} />
        </View>
      </View>
    </Sobreposicao>
  );
}

const estilos = StyleSheet.create({
  lugar: { flex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
  cartao: { backgroundColor: cores.cartao, borderRadius: raios.dialogo, overflow: 'hidden' },
});
