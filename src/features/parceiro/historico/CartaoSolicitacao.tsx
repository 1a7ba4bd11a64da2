/*
 * Draws one payout request as a card, from its status and amounts to the PIX data and the buttons
 * that apply. The functions of ./solicitacoes decide its situation and whether it is confirmed or
 * waits for confirmation, while the card lays out their answers. Two actions leave it through
 * callbacks: viewing the receipt, by id, and confirming the payment, with the whole request. The
 * card changes nothing in the request itself.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import { useAcaoUnica } from '@/lib/useAcaoUnica';
import { numeroSeguro } from '@/lib/valores';
import type { SolicitacaoPagamento } from '@/services/parceiro';
import { Botao } from '@/ui/teclas/Botao';
import { Cartao } from '@/ui/pagina/Cartao';
import { Figura } from '@/ui/pagina/Figura';
import { Nota } from '@/ui/pagina/Nota';
import { Petala } from '@/ui/Petala';
import { Pilula } from '@/ui/pagina/Pilula';
import { tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { quandoFoi } from '../datas';
import { aConfirmar, confirmada, pedidaEm, situacao, totalComissoes, valorPedido } from './solicitacoes';
import { LinhaDoTempo } from './LinhaDoTempo';

interface Props {
  solicitacao: SolicitacaoPagamento;
  /**
   * Returns a promise, which is run through useAcaoUnica so that the button can show it is busy.
   */
  aoVerComprovante: (id: number) => Promise<void>;
  /**
   * Gives back no promise, so the card shows no progress for the confirmation: that is up to the
   * owner.
   */
  aoConfirmar: (solicitacao: SolicitacaoPagamento) => void;
}

/** A payout request: how far it has come, and what is left for the partner to do. */
export const CartaoSolicitacao = memo(function CartaoSolicitacao({
  solicitacao,
  aoVerComprovante,
  aoConfirmar,
}: Props) {
  // memo compares props by identity. A new callback on each render of the list would redraw the
  // cards, and a request changed in place wouldn't redraw its own.
  const { id, pix_nome_titular, pix_chave, observacao_admin, recebimento_confirmado_em } = solicitacao;
  // tom picks the colours from tons for the icon and is passed to the pill too, so both show the
  // same tone.
  const { texto, tom, icone } = situacao(solicitacao);
  // Either address is enough to offer the button. The address isn't used for opening: the callback
  // gets the id alone.
  const temComprovante = Boolean(solicitacao.comprovante_url_resolvido || solicitacao.comprovante_url);
  // The id is converted because aoVerComprovante asks for a number.
  const [ver, abrindo] = useAcaoUnica(() => aoVerComprovante(Number(id)));
  // The note uses a ternary with null because an empty observacao_admin before && would leave a
  // bare string in the View, outside any Texto. In the PIX line, filter(Boolean) drops a missing
  // key, so the holder stands without a trailing separator.
  return (
    <Cartao elevado style={estilos.cartao}>
      <View style={estilos.linha}>
        <Petala icone={icone} tamanho={40} fundo={tons[tom].fundo} cor={tons[tom].texto} />
        <View style={estilos.cheia}>
          <Texto papel="tituloCartao">{`Solicitação #${id ?? '-'}`}</Texto>
          <Texto papel="apoio">{quandoFoi('Solicitada', pedidaEm(solicitacao))}</Texto>
        </View>
        <Pilula texto={texto} tom={tom} style={estilos.pilula} />
      </View>
      <View style={estilos.figuras}>
        <Figura
          destaque
          rotulo="Valor solicitado"
          valor={formatarMoeda(numeroSeguro(valorPedido(solicitacao)))}
          style={estilos.valor}
        />
        <Figura rotulo="Comissões" valor={String(totalComissoes(solicitacao))} />
      </View>
      <LinhaDoTempo solicitacao={solicitacao} />
      <View>
        <Texto papel="dica">PIX desta solicitação</Texto>
        <Texto papel="subrotulo" linhas={2}>
          {[pix_nome_titular || 'Titular não informado', pix_chave].filter(Boolean).join(' · ')}
        </Texto>
      </View>
      {observacao_admin ? <Nota texto={observacao_admin} /> : null}
      {confirmada(solicitacao) && (
        <Nota
          tipo="success"
          titulo="Recebimento confirmado"
          texto={quandoFoi('Confirmado', recebimento_confirmado_em)}
        />
      )}
      {temComprovante ? (
        <Botao
          variante="pequeno"
          icone="document-text-outline"
          texto="Ver comprovante"
          ocupado={abrindo}
          aoTocar={() => void ver()}
        />
      ) : (
        <Texto papel="apoio">Sem comprovante</Texto>
      )}
      {aConfirmar(solicitacao) && (
        <Botao
          variante="marinho"
          icone="checkmark-done"
          texto="Confirmar PIX recebido"
          aoTocar={() => aoConfirmar(solicitacao)}
        />
      )}
    </Cartao>
  );
});

/**
 * The pill is capped at 124 so that a long status leaves room for the title, and the amount grows
 * 1.6 times as readily as a figure with a flexGrow of 1.
 */
const estilos = StyleSheet.create({
  cartao: { gap: 10 },
  cheia: { flex: 1, minWidth: 0 },
  linha: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  pilula: { maxWidth: 124 },
  figuras: { flexDirection: 'row', gap: 8 },
  valor: { flexGrow: 1.6 },
});
