/*
 * Shows one payment row folded up: method, position and amount in a key that opens it, and a
 * remove key at its side. The two keys are siblings rather than nested, which keeps a tap on the
 * bin apart from opening the row. Nothing is changed here; both taps go to the parent's callbacks.
 */
import { View } from 'react-native';

import { formatarMoeda, lerDinheiro } from '@/lib/dinheiro';
import { Icone } from '@/ui/Icone';
import { Petala } from '@/ui/Petala';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { dadosDaForma } from './formas';
import { valorDaLinha, type LinhaPagamento } from './pagamentos';

interface Props {
  linha: LinhaPagamento;
  /** Counted from 1. */
  posicao: number;
  aoAbrir: () => void;
  aoRemover: () => void;
}

/** A payment that isn't being edited, in one line. A tap anywhere on it opens it. */
export function PagamentoDobrado({ linha, posicao, aoAbrir, aoRemover }: Props) {
  const forma = dadosDaForma(linha.forma_pagamento);
  // Has to be asked of the typed text: `valorDaLinha` turns NaN into 0, and after that an
  // unreadable amount looks like an empty one.
  const ilegivel = Number.isNaN(lerDinheiro(linha.valor));
  // An unreadable amount stays as typed and takes the error colour below: "1.200" is shown as
  // "1.200", not as a formatted zero that would hide the mistake. An empty field isn't unreadable
  // and does show as zero.
  const valor = ilegivel ? linha.valor : formatarMoeda(valorDaLinha(linha));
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
        rotulo={`Editar pagamento ${posicao}: ${forma.label}, ${valor}`}
        onPress={aoAbrir}
        style={{ flex: 1, minWidth: 0, minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 10 }}
      >
        <Petala icone={forma.icon} tamanho={36} tamanhoIcone={20} fundo={forma.soft} cor={forma.color} />
        <View style={{ flex: 1, minWidth: 0 }}>
          <Texto papel="dica">{`Pagamento ${posicao}`}</Texto>
          <Texto papel="tituloCartao" linhas={1}>
            {forma.label}
          </Texto>
        </View>
        <Texto papel="tituloCartao" cor={ilegivel ? cores.textoErro : undefined}>
          {valor}
        </Texto>
        <View style={{ width: 34, alignItems: 'center' }}>
          <Icone nome="pencil-outline" tamanho={20} cor={cores.apoioForte} />
        </View>
      </Toque>
      <TeclaRemover posicao={posicao} aoRemover={aoRemover} />
    </View>
  );
}

/**
 * The key has only an icon to show, so `rotulo` needs the position to tell one row's bin from
 * another's. `aoRemover` receives no argument: the caller must have bound it to the right row.
 */
export function TeclaRemover({ posicao, aoRemover }: Pick<Props, 'posicao' | 'aoRemover'>) {
  return (
    <Toque
      rotulo={`Remover pagamento ${posicao}`}
      onPress={aoRemover}
      style={{ width: 44, height: 44, alignItems: 'center', justifyContent: 'center' }}
    >
      <Icone nome="trash-outline" tamanho={20} cor={cores.apoioForte} />
    </Toque>
  );
}
