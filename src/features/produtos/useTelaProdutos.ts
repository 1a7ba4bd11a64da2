/*
 * Loads what the products screen shows and pairs it with the runner for its actions. The reads go
 * out together; the summary, products and pending orders must all succeed, while history, staff,
 * payment rules and company settings fall back on the previous load. The resulting carga and acoes
 * are what the cards and sheets work with, and the feedback defined here is shared with them.
 */
import { useAcoesPainel } from '@/components/tela/useAcoesPainel';
import { useCargaPainel } from '@/components/tela/useCargaPainel';
import { comIdade, dispensavel } from '@/lib/falhas';
import { comoLista } from '@/lib/valores';
import {
  buscarConfiguracoesEmpresaAdminMobile,
  buscarRegrasPagamentoEmpresaAdminMobile,
  type ConfiguracoesEmpresa,
  type RegraPagamento,
} from '@/services/admin/empresa';
import { listarProfissionaisAdminMobile, type Profissional } from '@/services/admin/equipe';
import {
  buscarResumoProdutosAdminMobile,
  listarProdutosAdminMobile,
  listarVendasProdutosAdminMobile,
  type Produto,
  type ResumoProdutos,
  type VendaProduto,
} from '@/services/admin/produtos';
import { verificarAcessoPainel } from '@/services/sessao/guardaPainel';
import { feedbackBreve } from '@/ui/dialogos/dialogos';

import type { Aviso } from './compra';
import { ehPendente } from './vendas';

export interface DadosProdutos {
  resumo: ResumoProdutos | null;
  produtos: Produto[];
  pedidosPendentes: VendaProduto[];
  /** Null: never read, which is not the same as none. */
  historicoVendas: VendaProduto[] | null;
  /** The sales are those of an earlier load. */
  historicoVelho: boolean;
  /**
   * Null in these three means that no load has read them yet, so a user of the data must not take
   * it for an empty list or for default settings.
   */
  profissionais: Profissional[] | null;
  regrasPagamento: RegraPagamento[] | null;
  configuracoesEmpresa: ConfiguracoesEmpresa | null;
}

interface Acesso {
  slug: string;
  token: string;
}

/** Stock and orders are the page; what else it reads keeps its last good state when it fails. */
async function carregar({ slug, token }: Acesso, antes?: DadosProdutos): Promise<DadosProdutos> {
  const [resposta, produtos, pedidosPendentes, historico, profissionais, regrasPagamento, empresa] =
    await Promise.all([
      buscarResumoProdutosAdminMobile(slug, token),
      listarProdutosAdminMobile(slug, token),
      listarVendasProdutosAdminMobile(slug, token, 'pendente'),
      comIdade(
        listarVendasProdutosAdminMobile(slug, token, 'todos').then((vendas) =>
          vendas.filter((venda) => !ehPendente(venda)),
        ),
        antes?.historicoVendas,
      ),
      dispensavel(listarProfissionaisAdminMobile(slug, token), antes?.profissionais ?? null),
      dispensavel(
        buscarRegrasPagamentoEmpresaAdminMobile(slug, token).then(({ regras }) => comoLista(regras)),
        antes?.regrasPagamento ?? null,
      ),
      dispensavel(buscarConfiguracoesEmpresaAdminMobile(slug, token), antes?.configuracoesEmpresa ?? null),
    ]);
  return {
    resumo: resposta?.resumo ?? null,
    produtos,
    pedidosPendentes,
    historicoVendas: historico.lista,
    historicoVelho: historico.velha,
    profissionais,
    regrasPagamento,
    configuracoesEmpresa: empresa,
  };
}

/**
 * Errors stay up longer than other messages, 4800 against 3200, to leave time for reading them.
 */
export const mostrarFeedback = feedbackBreve({ duracao: 3200, duracaoErro: 4800 });
/**
 * Lets the result of a form check, such as the one for a restock, be shown as it is.
 */
export const avisarFalta = ({ tipo, titulo, mensagem }: Aviso) => mostrarFeedback(tipo, titulo, mensagem);

export function useTelaProdutos() {
  const carga = useCargaPainel({
    chave: ['produtos', 'tela'],
    // The guard asks for the admin role, in line with the admin services that carregar calls.
    guarda: () => verificarAcessoPainel({ papel: 'admin' }),
    carregar,
    falha: 'Erro ao carregar produtos.',
  });
  return { carga, acoes: useAcoesPainel(carga, mostrarFeedback) };
}

export type TelaProdutos = ReturnType<typeof useTelaProdutos>;
