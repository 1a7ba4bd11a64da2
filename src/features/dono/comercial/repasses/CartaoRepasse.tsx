/*
 * Draws one partner's payout request as a card: who asked and when, the amount with its state, the
 * Pix data, the remarks of both sides and, while it is open, the key to mark it as paid. The two
 * exported tests on the status are used by the card and by the list around it, so both agree on
 * what still waits. The card keeps no state of its own: the parent says whether a payment is
 * running and receives the tap.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { formatarDataHora } from '@/lib/datas';
import { contar, iniciais } from '@/lib/texto';
import { numeroSeguro } from '@/lib/valores';
import type { SolicitacaoDono } from '@/services/dono/parceiros';
import { Cartao } from '@/ui/pagina/Cartao';
import { Foto } from '@/ui/Foto';
import { TeclaLarga } from '@/ui/teclas/TeclaLarga';
import { Texto } from '@/ui/Texto';

import { LinhaPix } from '../LinhaPix';
import { BotoesComprovante } from '../pagar/BotoesComprovante';
import { statusSolicitacao } from '../situacoes';
import { ValorSituacao } from '../ValorSituacao';

/** Whatever isn't over is still to be paid, a state that the app doesn't know included. */
const situacao = ({ status }: SolicitacaoDono) => String(status ?? '').toLowerCase();
export const estaPago = (pedido: SolicitacaoDono): boolean => situacao(pedido) === 'pago';
/**
 * Works by exclusion: "PAGO" is lowered to "pago" and counts as closed, while a null status
 * becomes an empty text and stays open. This isn't the opposite of estaPago, since a cancelled or
 * refused request is neither open nor paid.
 */
export const estaAberto = (pedido: SolicitacaoDono): boolean =>
  !['pago', 'cancelado', 'recusado'].includes(situacao(pedido));

interface Props {
  pedido: SolicitacaoDono;
  pagando: boolean;
  aoPagar: (pedido: SolicitacaoDono) => void;
}

const quando = (valor: unknown) => formatarDataHora(valor, { ilegivel: '—' });

/**
 * Memoised on its props by identity: a changed request has to arrive as a new object, as one
 * altered in place wouldn't be drawn again.
 */
export const CartaoRepasse = memo(function CartaoRepasse({ pedido, pagando, aoPagar }: Props) {
  const { id, parceiro_id, parceiro_nome, total_comissoes, pago_em } = pedido;
  const aberto = estaAberto(pedido);
  // An empty name falls back as well as a missing one: partner 12 reads "Parceiro #12". The
  // initials take the raw name, so this label doesn't turn into initials.
  const nome = parceiro_nome || `Parceiro #${parceiro_id}`;
  const comissoes = numeroSeguro(total_comissoes);
  // A missing or empty remark leaves a falsy entry that the filter drops. The prefixes also keep
  // the two texts different when both sides wrote the same words, which matters because each text
  // is its own React key below.
  const notas = [
    pedido.observacao_parceiro && `Parceiro: “${pedido.observacao_parceiro}”`,
    pedido.observacao_admin && `Você: “${pedido.observacao_admin}”`,
  ].filter(Boolean);
  return (
    <Cartao elevado>
      <View style={estilos.linha}>
        <Foto
          tamanho={40}
          iniciais={iniciais(parceiro_nome, { palavras: 'extremos', deUmaPalavra: 2, vazio: 'QV' })}
        />
        <View style={estilos.textos}>
          <Texto papel="nome" linhas={1}>
            {nome}
          </Texto>
          <Texto papel="apoio">{`Pedido em ${quando(pedido.solicitado_em || pedido.criado_em)}`}</Texto>
          {comissoes > 0 && <Texto papel="apoio">{contar(comissoes, 'comissão', 'comissões')}</Texto>}
        </View>
        <ValorSituacao valor={pedido.valor} aberto={aberto} situacao={statusSolicitacao(pedido.status)} />
      </View>
      <LinhaPix pix={pedido} falta="Sem chave Pix no pedido." />
      {notas.map((nota) => (
        <Texto key={nota} papel="apoio" style={estilos.nota}>
          {nota}
        </Texto>
      ))}
      {pago_em ? <Texto papel="apoio" style={estilos.pago}>{`Pago em ${quando(pago_em)}`}</Texto> : null}
      {pedido.comprovante_url ? <BotoesComprovante tipo="solicitacao" id={id} /> : null}
      {aberto && (
        <View style={estilos.teclas}>
          <TeclaLarga
            reparte
            texto="Marcar como pago"
            rotulo={`Marcar como pago, ${nome}`}
            icone="checkmark-done"
            ocupado={pagando}
            aoTocar={() => aoPagar(pedido)}
          />
        </View>
      )}
    </Cartao>
  );
});

const estilos = StyleSheet.create({
  linha: { flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
  textos: { flex: 1, minWidth: 0 },
  nota: { marginTop: 6, fontStyle: 'italic' },
  pago: { marginTop: 6 },
  teclas: { flexDirection: 'row', marginTop: 8 },
});
