/*
 * Receives an open product sale by one payment method, in a sheet. The chosen method and number of
 * instalments are local state, and the card summary is recomputed from them and the sale's amount
 * on each render. Confirming sends both through the shared actions, wrapped so that a request
 * whose answer was lost can be checked against the sale's status. While that runs, the sheet's own
 * close and cancel are held back.
 */
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { GradeFormas } from '@/components/pagamento/GradeFormas';
import { Parcelas } from '@/components/pagamento/Parcelas';
import { SemRegrasCartao } from '@/components/pagamento/SemRegrasCartao';
import { useComoAgora } from '@/components/tela/naLista';
import { formatarMoeda } from '@/lib/dinheiro';
import { conferirVendaProduto, confirmarVendaProdutoAdminMobile } from '@/services/admin/produtos';
import type { RegraPagamento } from '@/services/admin/empresa';
import type { RelatorioFinanceiro } from '@/services/admin/financeiro';
import { calcularResumoCartaoMobile, ehCartao, regraCartao } from '@/services/cartaoResumo';
import { enviarUmaVez } from '@/services/nucleo/enviarUmaVez';
import { Botao } from '@/ui/teclas/Botao';
import { Figura } from '@/ui/pagina/Figura';
import { Folha } from '@/ui/janelas/Folha';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { Texto } from '@/ui/Texto';

import { itensDoRelatorio } from '../modelo/acoes';
import {
  ehOMesmo,
  normalizarChaveFinanceira,
  obterValorFinanceiroItem,
  type ItemFinanceiro,
} from '../modelo/item';
import { FORMAS_PAGAMENTO_PRODUTO, type FormaPagamentoProduto } from '../modelo/tabelas';
import type { AcoesFinanceiras } from '../useAcoesFinanceiras';

interface Props extends PropsJanela {
  produto: ItemFinanceiro;
  relatorio: RelatorioFinanceiro | null;
  /** Null where they couldn't be read. */
  regras: readonly RegraPagamento[] | null;
  acoes: AcoesFinanceiras;
}

/** The method that a sale was ordered with, where a sale can be received by it. */
function normalizarFormaPagamentoProduto(forma: unknown): FormaPagamentoProduto {
  // The stored method is of unknown type, so it is normalised before being matched to the list.
  // What isn't found there, a missing method included, becomes "pix".
  const chave = normalizarChaveFinanceira(forma);
  return FORMAS_PAGAMENTO_PRODUTO.find((valor) => valor === chave) ?? 'pix';
}

/** An open product sale is received by one method. */
export function RecebimentoProduto({
  produto: aberto,
  relatorio,
  regras,
  acoes,
  aoFechar,
  ...janela
}: Props) {
  // Kept until the report changes, so that renders caused by a choice in the sheet don't gather
  // the items again.
  const itens = useMemo(() => itensDoRelatorio(relatorio), [relatorio]);
  // Matches the opened sale to the report's present items through ehOMesmo; the name, amount and
  // ids below are read from the result, not from the opened copy.
  const produto = useComoAgora(aberto, itens, ehOMesmo);
  // The initialiser runs once, so a later reload of the report doesn't undo the user's choice.
  const [forma, setForma] = useState(() => normalizarFormaPagamentoProduto(produto.forma_pagamento));
  const [parcelas, setParcelas] = useState(1);
  const { processando } = acoes;
  // The referenced sale comes first, the item's own id second: with referencia_id 42 and id 7 it
  // is 42, with an empty reference 7. The request, the status check and the action's name all use
  // this number, so they have to agree.
  const venda = Number(produto.referencia_id || produto.id);
  const valor = obterValorFinanceiroItem(produto);
  // Rules that couldn't be read count as an empty list here. The view looks at regras itself to
  // tell that case from a list without a matching rule.
  const resumo = calcularResumoCartaoMobile(valor, regraCartao(regras ?? [], forma, parcelas), {
    acrescimoSoDeclarado: true,
  });
  // Serves the sheet and the cancel button, and ignores both during processing. The confirmation
  // passes aoFechar itself to executar, without this guard.
  const fechar = () => {
    if (!processando) aoFechar();
  };

  // The second argument of enviarUmaVez checks whether the sale already stands as "confirmado" or
  // "pago". Instalments are sent as 1 for anything but a credit card. A missing or non-numeric
  // professional id turns into NaN or 0 and so goes out as null.
  const confirmar = () =>
    acoes.executar(
      (slug, token) =>
        enviarUmaVez(
          () =>
            confirmarVendaProdutoAdminMobile(slug, token, venda, {
              forma_pagamento: forma,
              parcelas: forma === 'cartao_credito' ? parcelas : 1,
              profissional_id: Number(produto.profissional_id) || null,
            }),
          conferirVendaProduto({ slug, token }, venda, ['confirmado', 'pago']),
        ),
      {
        nome: `produto-${venda}`,
        // The missing answer has to be tested first, because the next test reads a property of it.
        // A card transaction means money still to be settled, so that message differs from the one
        // for money already in the balance.
        sucesso: (resposta) => ({
          titulo: 'Produto confirmado',
          // Without an answer a colleague may have confirmed it, with another payment.
          mensagem: !resposta
            ? 'A venda consta como paga. Confira a forma de pagamento.'
            : resposta.transacao_cartao
              ? 'A venda foi confirmada. O repasse do cartão está em A receber e só entrará no Saldo em Caixa quando for baixado.'
              : 'A venda foi confirmada e entrou no Saldo em Caixa.',
        }),
        falha: 'Erro ao confirmar recebimento do produto.',
      },
      aoFechar,
    );

  // A card method ends in one of three views: the amount to charge when there is a summary, a
  // notice when the rules couldn't be read, or a note that no rule applies. Other methods show
  // none of them.
  return (
    <Folha
      {...janela}
      guardaTexto
      salvando={processando}
      aoFechar={fechar}
      sobretitulo="Produto"
      titulo="Confirmar recebimento"
      apoio="Escolha a forma de pagamento. Pix, dinheiro e transferência entram no caixa imediatamente; cartão entra no caixa somente quando o repasse da operadora for baixado."
      rodape={
        <>
          <Botao
            texto="Confirmar recebimento"
            textoOcupado="Confirmando..."
            icone="checkmark"
            ocupado={processando}
            aoTocar={confirmar}
          />
          <Botao variante="link" texto="Cancelar" desabilitado={processando} aoTocar={fechar} />
        </>
      }
    >
      <View style={estilos.corpo}>
        <Texto papel="nome" linhas={2}>
          {produto.item_nome || produto.produto_nome || produto.descricao || 'Produto'}
        </Texto>
        <Figura grande rotulo="Valor da venda" valor={formatarMoeda(valor)} />
        <Texto papel="rotulo">Forma de pagamento</Texto>
        <GradeFormas
          formas={FORMAS_PAGAMENTO_PRODUTO}
          escolhido={forma}
          desabilitado={processando}
          aoEscolher={(escolhida) => {
            // Narrows the grid's value to the accepted methods by the same path as the stored one.
            setForma(normalizarFormaPagamentoProduto(escolhida));
            // The rule lookup uses the instalments for whichever method is chosen, so 6 picked for
            // a credit card must not linger when another method is selected.
            setParcelas(1);
          }}
        />
        {forma === 'cartao_credito' && (
          <Parcelas regras={regras ?? []} escolhido={parcelas} aoEscolher={setParcelas} />
        )}
        {ehCartao(forma) &&
          (resumo ? (
            <Figura
              grande
              destaque
              rotulo="Valor a cobrar na maquininha"
              valor={formatarMoeda(resumo.valorCobrado)}
              dica={`Líquido previsto ${formatarMoeda(resumo.valorLiquido)} · o caixa só será atualizado na baixa do repasse.`}
            />
          ) : !regras ? (
            <SemRegrasCartao de={['financeiro']} />
          ) : (
            <Texto papel="apoio">
              Sem regra automática ativa para esta opção. O comportamento legado será preservado.
            </Texto>
          ))}
      </View>
    </Folha>
  );
}

const estilos = StyleSheet.create({ corpo: { paddingHorizontal: 10, paddingTop: 6, gap: 10 } });
