/*
 * Shows one payment opened for editing: its way to pay, its amount, and the fields that only some
 * ways need, such as instalments for credit or a due date for `fiado`. It keeps no state of its
 * own. Every edit goes up through `aoMudar` as a function of the current list, and the changed row
 * comes back as `linha`.
 */
import { View } from 'react-native';

import { regraCartao, ehCartao } from '@/services/cartaoResumo';
import { CampoData } from '@/ui/campos/CampoData';
import { CampoDinheiro } from '@/ui/campos/CampoDinheiro';
import { dialogos } from '@/ui/dialogos/dialogos';
import { Petala } from '@/ui/Petala';
import { cores, raios, sombras } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { EstimativaCartao } from './EstimativaCartao';
import { dadosDaForma, type FormaPagamento } from './formas';
import { GradeFormas } from './GradeFormas';
import type { PropsPagamentos } from './opcoes';
import { TeclaRemover } from './PagamentoDobrado';
import { mudarPagamento, trocarForma, type LinhaPagamento } from './pagamentos';
import { Parcelas } from './Parcelas';
import { SemRegrasCartao } from './SemRegrasCartao';

interface Props extends Omit<PropsPagamentos, 'saldo'> {
  /**
   * The row edited here, found again in the list by its `id`.
   */
  linha: LinhaPagamento;
  /** Counted from 1. */
  posicao: number;
  /**
   * Offered only while there is more than one row, so the last payment can't be removed from here.
   */
  aoRemover: () => void;
}

/** The payment being edited. */
export function CartaoPagamento({
  linha,
  posicao,
  linhas,
  regras: lidas,
  opcoes,
  aoMudar,
  aoRemover,
}: Props) {
  // An empty list stands in for absent rules, so that changing the way to pay and the instalments
  // still work. `lidas` keeps the difference for the checks below.
  const regras = lidas ?? [];
  const { forma_pagamento: escolhida } = linha;
  const forma = dadosDaForma(escolhida);
  // Built on the list as it is when the change is applied, so two edits in a row don't undo each
  // other.
  const mudar = (mudanca: Partial<LinhaPagamento>) =>
    aoMudar((atuais) => mudarPagamento(atuais, linha.id, mudanca));

  // A refusal from `opcoes.recusar` is shown as a warning and leaves the row untouched. Without
  // one, `trocarForma` decides what else changes with the way to pay.
  function escolherForma(nova: FormaPagamento) {
    const recusa = opcoes.recusar?.(nova, linhas);
    if (recusa) void dialogos.avisar({ tipo: 'warning', ...recusa });
    else mudar(trocarForma(linha, nova, regras));
  }

  // Only null counts as rules that are lacking. An empty list shows no such message and still goes
  // on to the estimate.
  const semRegras = ehCartao(escolhida) && lidas === null;
  const estimativa =
    ehCartao(escolhida) && lidas
      ? opcoes.estimativa(linha, regraCartao(regras, escolhida, linha.parcelas))
      : null;

  // The amount field widens with its text: eight characters give 48 + 8 × 10 = 128, while six or
  // fewer stay at 108.
  return (
    <View
      style={{
        padding: 10,
        gap: 6,
        borderRadius: raios.cartao,
        borderWidth: 1,
        borderColor: cores.linha,
        backgroundColor: cores.cartao,
        ...sombras.cartao,
      }}
    >
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 10 }}>
        <Petala icone={forma.icon} tamanho={36} tamanhoIcone={20} fundo={forma.soft} cor={forma.color} />
        <View style={{ flex: 1, minWidth: 0 }}>
          <Texto papel="tituloCartao" titulo>
            {opcoes.umaPorForma ? forma.label : `Pagamento ${posicao}`}
          </Texto>
          {opcoes.detalhe && <Texto papel="rotuloCampo">{opcoes.detalhe(linha)}</Texto>}
        </View>
        {linhas.length > 1 && (
          <View style={{ marginVertical: -4, marginRight: -6 }}>
            <TeclaRemover posicao={posicao} aoRemover={aoRemover} />
          </View>
        )}
      </View>
      {!opcoes.umaPorForma && (
        <GradeFormas formas={opcoes.formas} escolhido={escolhida} aoEscolher={escolherForma} />
      )}
      <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 }}>
        <Texto papel="rotulo" style={{ flexShrink: 1 }}>
          {opcoes.rotuloValor}
        </Texto>
        <CampoDinheiro
          rotulo={opcoes.rotuloValor}
          compacto
          dica="0,00"
          selectTextOnFocus
          valor={linha.valor}
          aoMudar={(valor) => mudar({ valor })}
          // As wide as the amount needs.
          style={{ width: Math.max(108, 48 + linha.valor.length * 10) }}
        />
      </View>
      {escolhida === 'cartao_credito' && (
        <Parcelas regras={regras} escolhido={linha.parcelas} aoEscolher={(parcelas) => mudar({ parcelas })} />
      )}
      {escolhida === 'fiado' && opcoes.fiado && (
        <>
          <CampoData
            rotulo="Data prevista para pagamento"
            dica="Selecionar vencimento"
            valor={linha.data_vencimento}
            minimo={opcoes.fiado.minimo}
            aoMudar={(data_vencimento) => mudar({ data_vencimento })}
          />
          <Texto papel="dica">{opcoes.fiado.texto}</Texto>
        </>
      )}
      {semRegras && <SemRegrasCartao de={opcoes.regrasDe} />}
      {estimativa && <EstimativaCartao {...estimativa} />}
    </View>
  );
}
