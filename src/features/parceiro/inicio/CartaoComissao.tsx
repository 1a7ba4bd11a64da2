/*
 * Shows one commission as a card: its state, the company, the commission beside the payment it
 * came from, and the dates. The state's text, tone and icon come from situacaoComissao, so the
 * badge and the round icon agree. When the commission has a receipt address, a button opens it
 * through the caller's callback.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import { useAcaoUnica } from '@/lib/useAcaoUnica';
import { numeroSeguro } from '@/lib/valores';
import type { ComissaoParceiro } from '@/services/parceiro';
import { Botao } from '@/ui/teclas/Botao';
import { Cartao } from '@/ui/pagina/Cartao';
import { Petala } from '@/ui/Petala';
import { Pilula } from '@/ui/pagina/Pilula';
import { tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { situacaoComissao } from '../comissao';
import { diasDe } from '../datas';

interface Props {
  comissao: ComissaoParceiro;
  /**
   * The promise should settle when opening is over, since the button's busy state follows it.
   */
  aoVerComprovante: (id: number) => Promise<void>;
}

/**
 * With memo the card renders again when a prop changes identity, so a list gains from it as long
 * as the caller keeps aoVerComprovante stable between renders.
 */
export const CartaoComissao = memo(function CartaoComissao({ comissao, aoVerComprovante }: Props) {
  const { id, empresa_nome, pagamento_id, valor_comissao, valor_pagamento, criado_em, pago_em } = comissao;
  // Here tom is a key into tons, from which the icon takes its background and text colours, while
  // Pilula receives the key itself.
  const { texto, tom, icone } = situacaoComissao(comissao);
  // The hook runs even when there is no receipt and no button, because React needs the same hooks
  // in the same order on each render.
  const [ver, abrindo] = useAcaoUnica(() => aoVerComprovante(Number(id)));
  return (
    <Cartao elevado>
      <View style={estilos.linha}>
        <Petala icone={icone} tamanho={40} fundo={tons[tom].fundo} cor={tons[tom].texto} />
        <View style={estilos.cheia}>
          <Texto papel="tituloCartao" linhas={1}>
            {empresa_nome || 'Empresa'}
          </Texto>
          <Texto papel="apoio" linhas={2}>
            {`Comissão #${id || '-'} · Pagamento #${pagamento_id || '-'}`}
          </Texto>
        </View>
        <Pilula texto={texto} tom={tom} style={estilos.pilula} />
      </View>
      <View style={estilos.valores}>
        <View style={estilos.cheia}>
          <Texto papel="dica">Comissão</Texto>
          <Texto papel="nome" cor={tons.esmeralda.texto} encolher>
            {formatarMoeda(numeroSeguro(valor_comissao))}
          </Texto>
        </View>
        <View style={estilos.aoFim}>
          <Texto papel="dica">Pagamento</Texto>
          <Texto papel="subrotulo">{formatarMoeda(numeroSeguro(valor_pagamento))}</Texto>
        </View>
      </View>
      <Texto papel="apoio">{diasDe(['Criada', criado_em], ['Pago', pago_em])}</Texto>
      {comissao.comprovante_url ? (
        <Botao
          variante="pequeno"
          icone="attach"
          texto="Ver comprovante"
          rotulo="Ver comprovante do pagamento"
          ocupado={abrindo}
          aoTocar={() => void ver()}
          style={estilos.comprovante}
        />
      ) : null}
    </Cartao>
  );
});

/**
 * The minWidth of 0 lets the text column shrink below its content, so a long company name is cut
 * to one line instead of pushing the badge out.
 */
const estilos = StyleSheet.create({
  cheia: { flex: 1, minWidth: 0 },
  linha: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  pilula: { maxWidth: 110 },
  valores: { flexDirection: 'row', alignItems: 'flex-end', gap: 12, marginTop: 8, marginBottom: 4 },
  aoFim: { alignItems: 'flex-end' },
  comprovante: { marginTop: 10 },
});
