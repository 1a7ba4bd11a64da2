import { useState } from 'react';

import { useComoAgora } from '@/components/tela/naLista';
import { arredondarCentavos, formatarMoeda } from '@/lib/dinheiro';
import { contar } from '@/lib/texto';
import {
  conferirVendaProduto,
  confirmarVendaProdutoAdminMobile,
  type VendaProduto,
} from '@/services/admin/produtos';
import { enviarUmaVez } from '@/services/nucleo/enviarUmaVez';

import type { PropsJanelaProdutos } from '../janelas';
import { inteiro, numero } from '../produto';
import { chavePedido } from '../useAcoesProdutos';
import { TOLERANCIA } from './beneficios';
import { EtapaPagamento } from './EtapaPagamento';
import { EtapaPedido, EtapaVendedorPedido, RevisaoPedido } from './etapasPedido';
import { Moldura } from './Moldura';
import { TEXTOS_PEDIDO } from './textos';
import { useFechamento } from './useFechamento';

const relato = (totalAPagar: number, formas: number) => ({
  titulo: 'Pedido confirmado',
  mensagem:
    totalAPagar <= TOLERANCIA
      ? 'A Fidelidade zerou a cobrança. O pedido foi concluído sem criar pagamento fictício.'
      : `${formas} forma(s) de pagamento registrada(s). O estoque, financeiro e comissão foram atualizados.`,
});

/** A colleague may have confirmed it meanwhile, with another payment. */
const PAGO_SEM_RESPOSTA = {
  titulo: 'Pedido já confirmado',
  mensagem: 'O pedido consta como pago. Confira a forma de pagamento.',
};

/** Turns a client's order into a sale. What was ordered, and its price, stay. */
export function ConfirmarPedido({
  pedido: aberto,
  dados,
  acesso,
  acoes,
  ...janela
}: PropsJanelaProdutos & { pedido: VendaProduto }) {
  const pedido = useComoAgora(aberto, dados.pedidosPendentes);
  const [vendedorId, setVendedorId] = useState(() => Number(pedido.profissional_id) || null);
  const quantidade = Math.max(0, inteiro(pedido.quantidade));
  const fechamento = useFechamento({
    acesso,
    textos: TEXTOS_PEDIDO,
    subtotal: arredondarCentavos(numero(pedido.valor_total, 0)),
    clienteId: Number(pedido.cliente_id) || 0,
    itens: [
      {
        produto_id: Number(pedido.produto_id) || 0,
        quantidade,
        valor_unitario: Math.max(0, numero(pedido.valor_unitario, 0)),
      },
    ],
  });
  const { totalAPagar } = fechamento;
  const chave = chavePedido(pedido.id);
  const { slug, token } = acesso;

  function confirmarPedidoPendenteAgora() {
    const pagamento = fechamento.montar();
    const envio = { ...pagamento, profissional_id: vendedorId === null ? null : String(vendedorId) };
    void acoes.executar(chave, {
      chamar: () =>
        enviarUmaVez<unknown>(
          () => fechamento.enviar(() => confirmarVendaProdutoAdminMobile(slug, token, pedido.id, envio)),
          conferirVendaProduto(acesso, pedido.id, ['confirmado', 'pago']),
        ),
      aoConcluir: janela.aoFechar,
      sucesso: (resposta) =>
        resposta ? relato(totalAPagar, pagamento.pagamentos.length) : PAGO_SEM_RESPOSTA,
      falha: { titulo: 'Erro ao confirmar venda', mensagem: 'Erro ao confirmar venda.' },
    });
  }

  return (
    <Moldura
      {...janela}
      sobretitulo="Pedido do cliente"
      titulo="Confirmar venda"
      primeira="Pedido"
      resumo={{
        rotulo: TEXTOS_PEDIDO.total,
        apoio: contar(quantidade, 'unidade'),
        valor: formatarMoeda(totalAPagar),
      }}
      validar={(etapa) => (etapa === 3 ? fechamento.validar() : null)}
      textoConfirmar="Confirmar pedido"
      aoConfirmar={confirmarPedidoPendenteAgora}
      ocupado={acoes.ocupado(chave)}
      calculando={fechamento.recalculando}
    >
      {(etapa) => {
        switch (etapa) {
          case 1:
            return <EtapaPedido pedido={pedido} fechamento={fechamento} />;
          case 2:
            return <EtapaVendedorPedido dados={dados} vendedorId={vendedorId} aoEscolher={setVendedorId} />;
          case 3:
            return <EtapaPagamento fechamento={fechamento} regras={dados.regrasPagamento} />;
          default:
            return (
              <RevisaoPedido pedido={pedido} dados={dados} vendedorId={vendedorId} fechamento={fechamento} />
            );
        }
      }}
    </Moldura>
  );
}
