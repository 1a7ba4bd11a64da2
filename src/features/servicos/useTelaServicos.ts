/*
 * Loads everything the services screen needs and pairs it with the actions that can run on it. The
 * loader fetches four lists at once for an admin's access, and the actions are built on top of
 * that load, so the load has to come first. The types here describe what the screen passes on to
 * its editors.
 */
import { useAcoesPainel } from '@/components/tela/useAcoesPainel';
import { useCargaPainel } from '@/components/tela/useCargaPainel';
import { dispensavel } from '@/lib/falhas';
import {
  listarCatalogoVisuaisAdminMobile,
  listarCategoriasAdminMobile,
  listarServicosAdminMobile,
  type CategoriaServico,
  type Servico,
  type VisualCatalogo,
} from '@/services/admin/catalogo';
import { listarProfissionaisAdminMobile, type Profissional } from '@/services/admin/equipe';
import { verificarAcessoPainel } from '@/services/sessao/guardaPainel';
import { feedbackBreve } from '@/ui/dialogos/dialogos';
import type { PropsJanela } from '@/ui/janelas/Janela';

export interface DadosCatalogo {
  categorias: CategoriaServico[];
  servicos: Servico[];
  profissionais: Profissional[];
  /** What a category can wear. */
  visuais: VisualCatalogo[];
}

export interface Acesso {
  slug: string;
  token: string;
}

async function carregarCatalogo({ slug, token }: Acesso, antes?: DadosCatalogo): Promise<DadosCatalogo> {
  // The first three lists are required: if one fails, the whole load fails. The visuals may fail,
  // and then those of the previous load are used, or none on the first.
  const [categorias, servicos, profissionais, visuais] = await Promise.all([
    listarCategoriasAdminMobile(slug, token),
    listarServicosAdminMobile(slug, token),
    listarProfissionaisAdminMobile(slug, token),
    dispensavel(listarCatalogoVisuaisAdminMobile(slug, token), antes?.visuais ?? []),
  ]);
  return { categorias, servicos, profissionais, visuais };
}

/**
 * Created once, outside the hook, so renders share the same function. Errors stay up longer than
 * other messages.
 */
export const mostrarFeedback = feedbackBreve({ duracao: 3200, duracaoErro: 4800 });

export function useTelaServicos() {
  const carga = useCargaPainel({
    chave: ['servicos', 'tela'],
    guarda: () => verificarAcessoPainel({ papel: 'admin' }),
    carregar: carregarCatalogo,
    falha: 'Erro ao carregar serviços.',
  });
  return { carga, acoes: useAcoesPainel(carga, mostrarFeedback) };
}

/**
 * Follows the hook's return value, so a change there reaches the editors and useExclusoes through
 * the types.
 */
export type TelaServicos = ReturnType<typeof useTelaServicos>;

/** What the editors get from the screen. */
export interface PropsJanelaServicos extends PropsJanela {
  /** As last read. */
  dados: DadosCatalogo;
  acesso: Acesso;
  acoes: TelaServicos['acoes'];
  /**
   * Of the whole load, editors get only trocar; they can't start a refresh through this prop.
   */
  carga: Pick<TelaServicos['carga'], 'trocar'>;
}
