import { useAcoesPainel } from '@/components/tela/useAcoesPainel';
import { useCargaPainel } from '@/components/tela/useCargaPainel';
import { comIdade, dispensavel } from '@/lib/falhas';
import { listarServicosAdminMobile, type Servico } from '@/services/admin/catalogo';
import { buscarConfiguracoesEmpresaAdminMobile } from '@/services/admin/empresa';
import { listarProfissionaisAdminMobile, type Profissional } from '@/services/admin/equipe';
import {
  listarBloqueiosProfissionaisAdminMobile,
  listarJornadasProfissionaisAdminMobile,
  type BloqueioProfissional,
} from '@/services/admin/jornadas';
import { verificarAcessoPainel } from '@/services/sessao/guardaPainel';
import { feedbackBreve } from '@/ui/dialogos/dialogos';

import type { Problema } from './bloqueios';
import { ordenarEquipe } from './equipe';
import { horasLidas, type HorasLidas } from './horas';

export interface Equipe {
  profissionais: Profissional[];
  servicos: Servico[];
  /** Null until they could be read once; the same for the absences. */
  horas: HorasLidas | null;
  bloqueios: BloqueioProfissional[] | null;
  /** The absences are those of an earlier load. */
  bloqueiosVelhos: boolean;
  /** The company's logo, which stands for whoever has no photo. */
  logo: string;
}

const DURACAO = { duracao: 3400, duracaoErro: 5000 };
export const avisarEquipe = feedbackBreve(DURACAO);

/** How a form says what keeps it from being saved. */
export const dizerProblema = ({ titulo, mensagem }: Problema) => avisarEquipe('warning', titulo, mensagem);

async function carregarEquipe(slug: string, token: string, antes?: Equipe): Promise<Equipe> {
  const [profissionais, servicos, jornadas, bloqueios, logo] = await Promise.all([
    listarProfissionaisAdminMobile(slug, token).then(ordenarEquipe),
    listarServicosAdminMobile(slug, token),
    dispensavel(listarJornadasProfissionaisAdminMobile(slug, token), null),
    comIdade(listarBloqueiosProfissionaisAdminMobile(slug, token), antes?.bloqueios),
    dispensavel(
      buscarConfiguracoesEmpresaAdminMobile(slug, token).then(({ logo_url }) => (logo_url ?? '').trim()),
      antes?.logo ?? '',
    ),
  ]);
  const horas = horasLidas(jornadas, profissionais) ?? antes?.horas ?? null;
  return {
    profissionais,
    servicos,
    horas,
    bloqueios: bloqueios.lista,
    bloqueiosVelhos: bloqueios.velha,
    logo,
  };
}

/** The team with all that its editors need, in one load that every save runs again. */
export function useEquipe() {
  const carga = useCargaPainel({
    chave: ['profissionais'],
    guarda: () => verificarAcessoPainel({ papel: 'admin' }),
    carregar: ({ slug, token }, antes: Equipe | undefined) => carregarEquipe(slug, token, antes),
    falha: 'Erro ao carregar profissionais.',
  });
  const acoes = useAcoesPainel(carga, avisarEquipe);
  const { acesso } = carga;

  /** Whose company the writes go to; says so when the session has gone. */
  function exigirSessao() {
    if (!acesso) void avisarEquipe('warning', 'Sessão inválida', 'Faça login novamente.');
    return acesso;
  }

  return { carga, acoes, exigirSessao };
}

export type TelaEquipe = ReturnType<typeof useEquipe>;
