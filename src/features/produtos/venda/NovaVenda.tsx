import { useReducer, useRef, useState } from 'react';

import { useClientesBusca } from '@/components/clientes/useClientesBusca';
import { formatarMoeda } from '@/lib/dinheiro';
import type { Cliente } from '@/services/admin/clientes';
import {
  listarVendasProdutosAdminMobile,
  registrarVendasProdutosAdminMobile,
  type Produto,
  type VendaProduto,
} from '@/services/admin/produtos';
import { useEnvioUnico } from '@/services/enviarUmaVez';

import type { PropsJanelaProdutos } from '../janelas';
import { idDoCliente, iniciarVenda, itensDaVenda, reduzirVenda, somarVenda, validarItens } from './estado';
import { EtapaPagamento } from './EtapaPagamento';
import { EtapaProdutos } from './EtapaProdutos';
import { EtapaVendedor } from './EtapaVendedor';
import { Moldura } from './Moldura';
import { entrouNoHistorico, montarVenda, relatoVenda } from './registrar';
import { RevisaoVenda } from './RevisaoVenda';
import { TEXTOS_VENDA } from './textos';
import { useFechamento } from './useFechamento';

const CHAVE = 'venda';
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
  const [estado, enviar] = useReducer(reduzirVenda, produto, iniciarVenda);
  const fonte = useClientesBusca(acesso, ACHADOS);
  const enviarUmaVez = useEnvioUnico();
  const { itens, cliente } = estado;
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

  /** As it was before the sale: it tells whether a sale without an answer was made. Null where it wasn't read. */
  const [historico, setHistorico] = useState<VendaProduto[] | null>(null);
  /** What was last sent: an answer that got lost is about that, whatever was changed since. */
  const enviada = useRef<ReturnType<typeof relatoVenda>>(undefined);
  const lerHistorico = () => listarVendasProdutosAdminMobile(slug, token, 'todos');

  /** Once something was sent, what is read may hold it already. */
  const lembrarHistorico = () =>
    void lerHistorico().then(
      (lido) => enviada.current || setHistorico(lido),
      () => undefined,
    );

  function validarEtapaVenda(etapa: number) {
    if (etapa === 1) return validarItens(itens, dados.produtos);
    return etapa === 3 ? fechamento.validar() : null;
  }

  function mudarCliente(novo: Cliente | null) {
    enviar({ tipo: 'cliente', cliente: novo });
    fechamento.limpar();
  }

  function registrarVenda() {
    const venda = montarVenda(estado, fechamento.montar());
    void acoes.executar(CHAVE, {
      chamar: () =>
        enviarUmaVez(
          () => {
            enviada.current = relatoVenda(venda, totalAPagar);
            return registrarVendasProdutosAdminMobile(slug, token, venda);
          },
          async () => historico && entrouNoHistorico(venda.itens, historico, await lerHistorico()),
        ),
      aoConcluir: janela.aoFechar,
      sucesso: (resposta) => (resposta ? relatoVenda(venda, totalAPagar, resposta) : enviada.current),
      falha: { titulo: 'Erro ao registrar venda', mensagem: 'Erro ao registrar venda.' },
      conferirEm: historico ? undefined : 'o histórico de vendas',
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
        if (etapa === 2) fechamento.completar();
        if (etapa === 3) lembrarHistorico();
      }}
      textoConfirmar="Confirmar venda"
      aoConfirmar={registrarVenda}
      ocupado={acoes.ocupado(CHAVE)}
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
            return <RevisaoVenda estado={estado} dados={dados} fechamento={fechamento} />;
        }
      }}
    </Moldura>
  );
}
