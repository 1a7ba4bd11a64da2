/*
 * Asks the partner to confirm that a payout arrived and takes an optional note with the answer.
 * The note lives in this component's state and goes to the caller when the confirm button is
 * pressed. Sending and the busy flag belong to the caller, so nothing here closes the dialog after
 * a confirmation.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import { numeroSeguro } from '@/lib/valores';
import type { SolicitacaoPagamento } from '@/services/parceiro';
import { Campo } from '@/ui/campos/Campo';
import { DialogoConfirmacao } from '@/ui/dialogos/DialogoConfirmacao';
import { Figura } from '@/ui/pagina/Figura';
import type { PropsJanela } from '@/ui/janelas/Janela';

import { quandoFoi } from '../datas';
import { valorPedido } from './solicitacoes';

interface Props extends PropsJanela {
  solicitacao: SolicitacaoPagamento;
  confirmando: boolean;
  aoConfirmar: (observacao: string) => void;
}

/**
 * aoFechar is taken out of the window props because the dialog expects it under the name
 * aoCancelar; what remains in janela is passed on untouched.
 */
export function ConfirmarRecebimento({ solicitacao, confirmando, aoConfirmar, aoFechar, ...janela }: Props) {
  // Handed over as typed, without trimming; an untouched field yields an empty string.
  const [observacao, setObservacao] = useState('');
  return (
    <DialogoConfirmacao
      {...janela}
      tipo="success"
      icone="checkmark-done"
      sobretitulo="Confirmação"
      titulo="O PIX entrou na sua conta?"
      mensagem="Confirme somente depois de verificar o recebimento no banco. Essa confirmação ficará registrada no histórico."
      textoConfirmar="Confirmar recebimento"
      textoCancelar="Voltar"
      ocupado={confirmando}
      aoConfirmar={() => aoConfirmar(observacao)}
      aoCancelar={aoFechar}
    >
      <View style={estilos.corpo}>
        <Figura
          destaque
          grande
          rotulo="Valor do repasse"
          valor={formatarMoeda(numeroSeguro(valorPedido(solicitacao)))}
          dica={quandoFoi('Pago', solicitacao.pago_em)}
        />
        <Campo
          multilinha
          rotulo="Observação (opcional)"
          dica="Ex.: Recebido corretamente"
          maxLength={500}
          valor={observacao}
          aoMudar={setObservacao}
        />
      </View>
    </DialogoConfirmacao>
  );
}

const estilos = StyleSheet.create({ corpo: { gap: 10, marginTop: 12 } });
