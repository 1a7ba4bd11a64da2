/*
 * Leads a sale through four steps: products, seller and client, payment, review. The reducer from
 * estado holds what is typed, while totals, buyer and payment are derived again on each render, so
 * a step never keeps a copy of its own. The items go to useFechamento, which gives back the amount
 * to pay and the payment's checks. Confirming joins both halves in montarVenda and sends them
 * through acoes.executar.
 */
import { useReducer } from 'react';

import { useIdNovo } from '@/components/tela/useAcoesPainel';
import { useClientesBusca } from '@/components/clientes/useClientesBusca';
import { formatarMoeda } from '@/lib/dinheiro';
import type { Cliente } from '@/services/admin/clientes';
import { registrarVendasProdutosAdminMobile, type Produto } from '@/services/admin/produtos';

import type { PropsJanelaProdutos } from '../janelas';
import { idDoCliente, iniciarVenda, itensDaVenda, reduzirVenda, somarVenda, validarItens } from './estado';
import { EtapaPagamento } from './EtapaPagamento';
import { EtapaProdutos } from './EtapaProdutos';
import { EtapaVendedor } from './EtapaVendedor';
import { Moldura } from './Moldura';
import { montarVenda, relatoVenda } from './registrar';
import { RevisaoVenda } from './RevisaoVenda';
import { TEXTOS_VENDA } from './textos';
import { useFechamento } from './useFechamento';

/** The most clients that a search shows. */
const ACHADOS = 8;

/** Sells products at the counter. */
export function NovaVenda({
  produto,
  dados,
  acesso,
  acoes,
  ...janela
}: PropsJanelaProdutos & { produto: Produto | null }) {
  const chave = useIdNovo('venda');
  // The product only seeds the first state: useReducer runs iniciarVenda once, so a later change
  // of this prop doesn't restart a sale under way.
  const [venda, enviar] = useReducer(reduzirVenda, produto, iniciarVenda);
  // What a colleague deleted meanwhile has no card to take it out by.
  const itens = venda.itens.filter((item) => dados.produtos.some(({ id }) => Number(id) === item.produtoId));
  // The steps get this copy and not venda, so that the cards, the checks and the total speak of
  // the same items. The reducer still holds the ones filtered out.
  const estado = { ...venda, itens };
  const fonte = useClientesBusca(acesso, ACHADOS);
  const { cliente } = estado;
  const conhecido = cliente?.nome || estado.nomeAvulso.trim();
  // Who was looked for, but not picked, is the buyer all the same.
  const vendida = cliente || conhecido ? estado : { ...estado, nomeAvulso: estado.busca };
  const { subtotal, unidades } = somarVenda(itens);
  const fechamento = useFechamento({
    acesso,
    textos: TEXTOS_VENDA,
    subtotal,
    clienteId: idDoCliente(cliente),
    itens: itensDaVenda(itens),
  });
  const { totalAPagar } = fechamento;
  const { slug, token } = acesso;

  // Gives the notice that stops a step, or null to let it pass. Step 2 has nothing to check here,
  // since both seller and client may stay empty.
  function validarEtapaVenda(etapa: number) {
    if (etapa === 1) return validarItens(itens, dados.produtos);
    return etapa === 3 ? fechamento.validar() : null;
  }

  function mudarCliente(novo: Cliente | null) {
    // Picking the same person again just empties the search. Going on would run limpar for a
    // client who hasn't changed.
    if (idDoCliente(novo) === idDoCliente(cliente)) return enviar({ tipo: 'campos', campos: { busca: '' } });
    enviar({ tipo: 'cliente', cliente: novo });
    fechamento.limpar();
  }

  function registrarVenda() {
    // Built once, before the call, so that the request and the report of its success describe the
    // same sale.
    const envio = montarVenda(vendida, fechamento.montar());
    void acoes.executar(chave, {
      chamar: () => fechamento.enviar(() => registrarVendasProdutosAdminMobile(slug, token, envio)),
      aoConcluir: janela.aoFechar,
      sucesso: (resposta) => relatoVenda(envio, totalAPagar, resposta),
      falha: { titulo: 'Erro ao registrar venda', mensagem: 'Erro ao registrar venda.' },
      // Not by what was typed into the search: the next try may be for whoever is picked then.
      registro: conhecido,
      conferirEm: 'o histórico de vendas',
    });
  }

  return (
    <Moldura
      {...janela}
      sobretitulo="Venda de produtos"
      titulo="Nova venda"
      primeira="Produtos"
      resumo={{
        rotulo: TEXTOS_VENDA.total,
        apoio: `${itens.length} produto(s) · ${unidades} unidade(s)`,
        valor: formatarMoeda(totalAPagar),
      }}
      validar={validarEtapaVenda}
      aoAvancar={(etapa) => {
        // Tied to step 2, the one before the payment lines are shown.
        if (etapa === 2) fechamento.completar();
      }}
      textoConfirmar="Confirmar venda"
      aoConfirmar={registrarVenda}
      ocupado={acoes.ocupado(chave)}
      calculando={fechamento.recalculando}
    >
      {(etapa) => {
        switch (etapa) {
          case 1:
            return <EtapaProdutos itens={itens} produtos={dados.produtos} enviar={enviar} />;
          case 2:
            return (
              <EtapaVendedor
                estado={estado}
                enviar={enviar}
                aoMudarCliente={mudarCliente}
                fonte={fonte}
                dados={dados}
                fechamento={fechamento}
              />
            );
          case 3:
            return <EtapaPagamento fechamento={fechamento} regras={dados.regrasPagamento} />;
          default:
            // The review takes vendida, as montarVenda does: with "Ana" left in the search and
            // nobody picked, "Ana" is both shown and registered as the buyer.
            return <RevisaoVenda estado={vendida} dados={dados} fechamento={fechamento} />;
        }
      }}
    </Moldura>
  );
}
