/*
 * Draws one commission as a checkbox row: the mark on the left, company, numbers and dates in the
 * middle, amounts on the right. The row is controlled: a press calls aoTocar, and the mark changes
 * once the parent passes a new escolhida.
 */
import { StyleSheet, View } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import { numeroSeguro } from '@/lib/valores';
import type { ComissaoParceiro } from '@/services/parceiro';
import { Icone } from '@/ui/Icone';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { diasDe } from '../datas';

interface Props {
  comissao: ComissaoParceiro;
  /**
   * Drives the accessibility state, the row's colours and the check mark together, so what is seen
   * and what is announced agree.
   */
  escolhida: boolean;
  aoTocar: () => void;
}

/** A commission that can go into a payout request. */
export function LinhaComissao({ comissao, escolhida, aoTocar }: Props) {
  // Fields may be missing. A blank company name reads as 'Empresa' and a missing or zero number as
  // '-', in the visible text and in the label alike.
  const { id, empresa_nome, pagamento_id, criado_em, pago_em } = comissao;
  // Formatted once and used for both the label and the right-hand column.
  const valor = formatarMoeda(numeroSeguro(comissao.valor_comissao));
  return (
    <Toque
      papel="checkbox"
      rotulo={`${empresa_nome || 'Empresa'}, comissão #${id || '-'}, ${valor}`}
      marcado={escolhida}
      onPress={aoTocar}
      style={[estilos.cartao, escolhida && estilos.escolhido]}
    >
      <View style={[estilos.marca, escolhida && estilos.marcada]}>
        {escolhida && <Icone nome="checkmark" tamanho={18} cor={cores.branco} />}
      </View>
      <View style={estilos.textos}>
        <Texto papel="rotulo" linhas={1}>
          {empresa_nome || 'Empresa'}
        </Texto>
        <Texto papel="dica" linhas={2}>
          {`Pagamento #${pagamento_id || '-'} · Comissão #${id || '-'}`}
        </Texto>
        <Texto papel="dica">{diasDe(['Pago', pago_em], ['Criada', criado_em])}</Texto>
      </View>
      <View style={estilos.valores}>
        <Texto papel="dica">Comissão</Texto>
        <Texto papel="nome" cor={tons.esmeralda.texto} encolher style={estilos.valor}>
          {valor}
        </Texto>
        <Texto papel="dica">{`Pago: ${formatarMoeda(numeroSeguro(comissao.valor_pagamento))}`}</Texto>
      </View>
    </Toque>
  );
}

/**
 * The border is 2 wide whether or not the row is chosen, and the mark's box has a fixed size, so
 * choosing changes colours without moving anything. The amounts stop at 112 wide and the texts
 * take the rest.
 */
const estilos = StyleSheet.create({
  cartao: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 10,
    borderRadius: 18,
    borderWidth: 2,
    borderColor: cores.linhaChip,
    backgroundColor: cores.cartao,
  },
  escolhido: { borderColor: cores.linhaEscolhido, backgroundColor: cores.escolhido },
  marca: {
    width: 26,
    height: 26,
    borderRadius: 9,
    borderBottomRightRadius: 4,
    borderWidth: 1,
    borderColor: cores.linhaCampo,
    backgroundColor: cores.cartao,
    alignItems: 'center',
    justifyContent: 'center',
  },
  marcada: { borderColor: cores.iconeEscolhido, backgroundColor: cores.iconeEscolhido },
  textos: { flex: 1, minWidth: 0, gap: 1 },
  valor: { textAlign: 'right' },
  valores: { maxWidth: 112, alignItems: 'flex-end' },
});
