import { comIdade, dispensavel } from '@/lib/falhas';
import { listarServicosAdminMobile, type Servico } from '@/services/admin/catalogo';
import { listarClientesAdminMobile, type Cliente } from '@/services/admin/clientes';
import { buscarConfiguracoesEmpresaAdminMobile } from '@/services/admin/empresa';
import { listarProfissionaisAdminMobile, type Profissional } from '@/services/admin/equipe';
import {
  buscarProgramaFidelidadeAdminMobile,
  buscarResumoFidelidadeAdminMobile,
  listarClientesFidelidadeAdminMobile,
  listarRecompensasFidelidadeAdminMobile,
  type ClienteFidelidade,
  type RecompensaFidelidade,
  type ResumoFidelidade,
} from '@/services/admin/fidelidade';
import {
  listarComprasPacotesAdminMobile,
  listarInsightsPacotesClientesAdminMobile,
  listarPacotesAdminMobile,
  type InsightPacotesCliente,
  type Pacote,
  type PacoteCliente,
} from '@/services/admin/pacotes';
import { listarProdutosAdminMobile, type Produto } from '@/services/admin/produtos';

import type { ProgramaLido } from './fidelidade/rascunhoPrograma';

/** What the screen works on. Null: never read, which is not the same as none. */
export interface DadosPacotes {
  pacotes: Pacote[];
  servicos: Servico[];
  produtos: Produto[] | null;
  profissionais: Profissional[];
  clientes: Cliente[];
  compras: PacoteCliente[] | null;
  /** The purchases are those of an earlier load. */
  comprasVelhas: boolean;
  insights: InsightPacotesCliente[] | null;
  resumoFidelidade: ResumoFidelidade;
  programa: ProgramaLido;
  recompensas: RecompensaFidelidade[];
  clientesFidelidade: ClienteFidelidade[];
  /** The company's; empty for none. */
  logo: string;
}

export async function carregarDados(
  { slug, token }: { slug: string; token: string },
  antes?: DadosPacotes,
): Promise<DadosPacotes> {
  const [
    pacotes,
    servicos,
    produtos,
    profissionais,
    clientes,
    compras,
    resumoFidelidade,
    programa,
    recompensas,
    clientesFidelidade,
    insights,
    logo,
  ] = await Promise.all([
    listarPacotesAdminMobile(slug, token, true),
    listarServicosAdminMobile(slug, token),
    dispensavel(listarProdutosAdminMobile(slug, token), antes?.produtos ?? null),
    listarProfissionaisAdminMobile(slug, token),
    listarClientesAdminMobile(slug, token),
    comIdade(listarComprasPacotesAdminMobile(slug, token, 'todas'), antes?.compras),
    buscarResumoFidelidadeAdminMobile(slug, token),
    buscarProgramaFidelidadeAdminMobile(slug, token),
    listarRecompensasFidelidadeAdminMobile(slug, token, true),
    listarClientesFidelidadeAdminMobile(slug, token),
    dispensavel(listarInsightsPacotesClientesAdminMobile(slug, token), antes?.insights ?? null),
    dispensavel(
      buscarConfiguracoesEmpresaAdminMobile(slug, token).then(({ logo_url }) => (logo_url ?? '').trim()),
      antes?.logo ?? '',
    ),
  ]);
  return {
    pacotes,
    servicos,
    produtos,
    profissionais,
    clientes,
    compras: compras.lista,
    comprasVelhas: compras.velha,
    insights,
    resumoFidelidade,
    programa,
    recompensas,
    clientesFidelidade,
    logo,
  };
}
