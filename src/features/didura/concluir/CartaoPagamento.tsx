/*
 * Edits one payment of the conclusion: its form, its amount and what that form asks for in
 * addition, such as instalments or a due date. The line is never changed in place; each edit sends
 * a whole new line to the conclusion, and the card is drawn again from what comes back. Changing
 * the form takes its own path, since some forms are refused with a notice and the others pass
 * through trocarForma. Parcelas and Estimativa depend on the payment rules found in the context.
 */
import { View } from 'react-native';

import {
  calcularResumoCartaoMobile,
  parcelasCreditoConfiguradas,
  regraCartao,
} from '@/services/estimativaCartao';
import { CampoData } from '@/ui/CampoData';
import { CampoDinheiro } from '@/ui/CampoDinheiro';
import { Petala } from '@/ui/Petala';
import { cores, raios, sombras } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { GradeVagas, Vaga } from '@/ui/Vaga';

import { formatarMoeda, type FormaPagamento } from '../formatos';
import { GradeFormas } from './GradeFormas';
import { dadosDaForma, trocarForma, valorDaLinha, type LinhaPagamento } from './pagamentos';
import { RemoverPagamento, type PropsPagamento } from './PagamentoDobrado';
import type { Conclusao } from './useConclusao';

/** The payment being edited. */
export function CartaoPagamento({ conclusao, linha, posicao }: PropsPagamento) {
  const { contexto, estado, enviar, avisar } = conclusao;
  const forma = dadosDaForma(linha.forma_pagamento);
  // Governs two things: the remove button, which a lone payment doesn't get, and the refusal of a
  // courtesy beside other payments.
  const varias = estado.pagamentosConclusao.length > 1;
  // Fields not mentioned keep their values, the id among them. This is meant for a single field;
  // the form itself goes through escolherForma.
  const mudar = (mudanca: Partial<LinhaPagamento>) =>
    enviar({ tipo: 'pagamento', linha: { ...linha, ...mudanca } });

  // A refused form sends nothing, so the line keeps its previous form and amount. An accepted one
  // is handed to trocarForma with the payment rules, which returns the line to be stored.
  function escolherForma(nova: FormaPagamento) {
    if (nova === 'cortesia' && varias) {
      avisar({ titulo: 'Cortesia', mensagem: 'Cortesia deve ser usada sozinha.' });
    } else if (nova === 'fiado' && contexto.papel === 'generico') {
      // Their plain status change carries no due date, and the server would book no debt.
      avisar({
        titulo: 'Fiado',
        mensagem: 'Somente um administrador ou o profissional pode concluir deixando uma parte fiada.',
      });
    } else enviar({ tipo: 'pagamento', linha: trocarForma(linha, nova, contexto.regrasPagamento) });
  }

  // The amount field widens with its text: '1.234,56' has eight characters and gets 48 + 80 = 128,
  // while '0,00' would get 88 and is held at the minimum of 108. The due date can't be set before
  // estado.hoje, the day held by the conclusion's state.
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
        <Texto papel="tituloCartao" titulo style={{ flex: 1 }}>
          {`Pagamento ${posicao}`}
        </Texto>
        {varias && (
          <View style={{ marginVertical: -4, marginRight: -6 }}>
            <RemoverPagamento remover={conclusao.remover} id={linha.id} posicao={posicao} />
          </View>
        )}
      </View>
      <GradeFormas escolhida={linha.forma_pagamento} aoEscolher={escolherForma} />
      <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 }}>
        <Texto papel="rotulo" style={{ flexShrink: 1 }}>
          Valor desta forma
        </Texto>
        <CampoDinheiro
          rotulo="Valor desta forma"
          compacto
          dica="0,00"
          selectTextOnFocus
          valor={linha.valor}
          aoMudar={(valor) => mudar({ valor })}
          // As wide as the amount needs.
          style={{ width: Math.max(108, 48 + linha.valor.length * 10) }}
        />
      </View>
      {linha.forma_pagamento === 'cartao_credito' && (
        <Parcelas
          opcoes={parcelasCreditoConfiguradas(contexto.regrasPagamento)}
          escolhida={linha.parcelas}
          aoEscolher={(parcelas) => mudar({ parcelas })}
        />
      )}
      {linha.forma_pagamento === 'fiado' && (
        <>
          <CampoData
            rotulo="Data prevista para pagamento"
            dica="Selecionar vencimento"
            valor={linha.data_vencimento}
            minimo={estado.hoje}
            aoMudar={(data_vencimento) => mudar({ data_vencimento })}
          />
          <Texto papel="dica">
            O atendimento será concluído agora com valor recebido zero nesta parte e será criada uma conta a
            receber para a data escolhida.
          </Texto>
        </>
      )}
      <Estimativa conclusao={conclusao} linha={linha} />
    </View>
  );
}

interface PropsParcelas {
  opcoes: readonly number[];
  /**
   * Held as a number, while the choices below are compared as texts such as '3x'.
   */
  escolhida: number;
  aoEscolher: (parcelas: number) => void;
}

function Parcelas({ opcoes, escolhida, aoEscolher }: PropsParcelas) {
  // Without configured options a single '1x' is offered. If the current number isn't among the
  // options, none is highlighted.
  const textos = (opcoes.length ? opcoes : [1]).map((vezes) => `${vezes}x`);
  // parseInt stops at the 'x', so '12x' gives back 12.
  const escolher = (texto: string) => aoEscolher(parseInt(texto, 10));
  // More than four options go into a grid of six columns: twelve take two rows. Up to four fit
  // beside the label.
  if (textos.length > 4) {
    return (
      <View style={{ gap: 6 }}>
        <Texto papel="rotulo">Parcelas</Texto>
        <GradeVagas opcoes={textos} escolhida={`${escolhida}x`} aoEscolher={escolher} colunas={6} />
      </View>
    );
  }
  // The options share the row equally, but each stops at 96 wide, so a lone '1x' doesn't stretch
  // across the card.
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 6 }}>
      <Texto papel="rotulo" style={{ marginRight: 6 }}>
        Parcelas
      </Texto>
      {textos.map((texto) => (
        <Vaga
          key={texto}
          texto={texto}
          escolhida={texto === `${escolhida}x`}
          aoTocar={() => escolher(texto)}
          style={{ flex: 1, maxWidth: 96 }}
        />
      ))}
    </View>
  );
}

/**
 * Rendered for whatever form the line has; it is the missing summary that keeps it off the screen,
 * not a test on the form.
 */
function Estimativa({ conclusao, linha }: { conclusao: Conclusao; linha: LinhaPagamento }) {
  const { regrasPagamento } = conclusao.contexto;
  // The rule depends on both form and number of instalments, so changing either one recalculates
  // the estimate on the next render. Nothing is stored: the figures are for display and aren't
  // written to the line.
  const regra = regraCartao(regrasPagamento, linha.forma_pagamento, linha.parcelas);
  const resumo = calcularResumoCartaoMobile(valorDaLinha(linha), regra);
  if (!resumo) return null;
  return (
    <View>
      <Texto papel="pilula" cor={cores.marinho}>
        Estimativa do cartão
      </Texto>
      <Texto papel="rotuloCampo" peso={400}>
        {`Cliente paga ${formatarMoeda(resumo.valorCobrado)} · líquido estimado ${formatarMoeda(resumo.valorLiquido)}`}
      </Texto>
    </View>
  );
}
