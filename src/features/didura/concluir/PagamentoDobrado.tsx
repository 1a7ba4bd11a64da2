/*
 * Shows one payment row folded into a line, and the button that removes it. Both actions send
 * events carrying the row's id, and the state behind conclusao then changes what is drawn. Nothing
 * is edited here: a tap asks for the row to be opened.
 */
import { View } from 'react-native';

import { Icone } from '@/ui/Icone';
import { Petala } from '@/ui/Petala';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/Toque';

import { formatarMoeda } from '../formatos';
import { dadosDaForma, valorDaLinha, type LinhaPagamento } from './pagamentos';
import type { Conclusao } from './useConclusao';

/**
 * posicao serves labels and captions, while linha.id identifies the row, because positions shift
 * when an earlier payment is removed.
 */
export interface PropsPagamento {
  conclusao: Conclusao;
  linha: LinhaPagamento;
  /** Counted from 1. */
  posicao: number;
}

/** A payment that isn't being edited, in one line. A tap anywhere on it opens it. */
export function PagamentoDobrado({ conclusao: { enviar, remover }, linha, posicao }: PropsPagamento) {
  const forma = dadosDaForma(linha.forma_pagamento);
  const abrir = () => enviar({ tipo: 'abrirPagamento', id: linha.id });
  // The remove button stands beside the Toque, not inside it, so pressing it doesn't open the
  // payment as well. flex 1 with minWidth 0 lets a long method name shrink before it pushes the
  // amount out.
  return (
    <View
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        paddingVertical: 4,
        paddingLeft: 10,
        paddingRight: 4,
        borderRadius: 20,
        borderWidth: 1,
        borderColor: cores.linha,
        backgroundColor: cores.cartao,
      }}
    >
      <Toque
        rotulo={`Editar pagamento ${posicao}: ${forma.label}, ${formatarMoeda(valorDaLinha(linha))}`}
        onPress={abrir}
        style={{ flex: 1, minWidth: 0, minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 10 }}
      >
        <Petala icone={forma.icon} tamanho={36} tamanhoIcone={20} fundo={forma.soft} cor={forma.color} />
        <View style={{ flex: 1, minWidth: 0 }}>
          <Texto papel="dica">{`Pagamento ${posicao}`}</Texto>
          <Texto papel="tituloCartao" linhas={1}>
            {forma.label}
          </Texto>
        </View>
        <Texto papel="tituloCartao">{formatarMoeda(valorDaLinha(linha))}</Texto>
        <View style={{ width: 34, alignItems: 'center' }}>
          <Icone nome="pencil-outline" tamanho={20} cor={cores.apoioForte} />
        </View>
      </Toque>
      <RemoverPagamento remover={remover} id={linha.id} posicao={posicao} />
    </View>
  );
}

/**
 * Picks remover from Conclusao so that its type follows the wizard's, without asking callers for
 * the whole object.
 */
interface PropsRemover extends Pick<Conclusao, 'remover'> {
  id: string;
  posicao: number;
}

export function RemoverPagamento({ remover, id, posicao }: PropsRemover) {
  return (
    <Toque
      rotulo={`Remover pagamento ${posicao}`}
      onPress={() => remover({ tipo: 'removerPagamento', id })}
      style={{ width: 40, height: 44, alignItems: 'center', justifyContent: 'center' }}
    >
      <Icone nome="trash-outline" tamanho={20} cor={cores.apoioForte} />
    </Toque>
  );
}
