import { useCargaPainel, type CargaPainel } from '@/components/tela/useCargaPainel';
import { comoLista } from '@/lib/valores';
import { verificarAcessoParceiro, type AcessoParceiro } from '@/services/sessao/guardaParceiro';
import { buscarDashboardParceiroMobile, type ComissaoParceiro, type Empresa } from '@/services/parceiro';

/** The portfolio and its commissions. The home and the list of companies share what was read. */
async function carregar({ token }: AcessoParceiro) {
  const { parceiro, indicadores, empresas, comissoes } = await buscarDashboardParceiroMobile(token);
  return {
    parceiro: parceiro ?? {},
    indicadores: indicadores ?? {},
    empresas: comoLista<Empresa>(empresas),
    comissoes: comoLista<ComissaoParceiro>(comissoes),
  };
}

export const useCargaParceiro = (falha: string) =>
  useCargaPainel({ chave: ['parceiro'], guarda: verificarAcessoParceiro, carregar, falha });

export type DadosParceiro = Awaited<ReturnType<typeof carregar>>;
export type CargaParceiro = ReturnType<typeof useCargaParceiro>;
/** Any of the partner's screens, for pieces that only show how its load stands. */
export type Andamento = Pick<
  CargaPainel,
  'falhou' | 'mensagem' | 'atualizar' | 'carregando' | 'fecharMensagem'
>;
