/*
 * Loads what the screen shows and keeps the unsaved edits of the services' requirements apart from
 * it. Edits live in a map by service id, so a reload replaces the lists without touching them.
 * Saving reads the requirements again, lays the edit over the current one, sends the result and
 * then drops the edit from the map. The key `servico-<id>` ties a save to its row and must be the
 * same wherever it is used.
 */
import { useState } from 'react';

import { profissionaisAtivos } from '@/components/fichaAvaliacao/apoio';
import { useAcoesPainel } from '@/components/tela/useAcoesPainel';
import { useCargaPainel } from '@/components/tela/useCargaPainel';
import { usePerguntaAoSair } from '@/components/tela/usePerguntaAoSair';
import { edicoesFeitas } from '@/lib/edicoes';
import { dispensavel } from '@/lib/falhas';
import { listarServicosAdminMobile, type Servico } from '@/services/admin/catalogo';
import { listarProfissionaisAdminMobile } from '@/services/admin/equipe';
import {
  listarConfigServicosFicha,
  listarFichas,
  listarModelosFicha,
  salvarConfigServicoFicha,
  type ConfiguracaoFichaServico,
  type Ficha,
  type ModeloFicha,
  type SessaoFichas,
} from '@/services/fichas';

import { valorServico, type EdicaoServico } from './listas';

export interface Listas {
  modelos: ModeloFicha[];
  exigencias: ConfiguracaoFichaServico[];
  fichas: Ficha[];
  /** Null, the services too: they couldn't be read. */
  profissionais: ReturnType<typeof profissionaisAtivos> | null;
  servicos: Servico[] | null;
}

/**
 * The models, requirements and records are essential: if one of those reads fails, the whole load
 * fails. Professionals and services may fail alone, and then the ones from the previous load stand
 * in, or null when there was none.
 */
async function carregarListas(sessao: SessaoFichas, antes?: Listas): Promise<Listas> {
  const { slug, token } = sessao;
  const [modelos, exigencias, fichas, profissionais, servicos] = await Promise.all([
    listarModelosFicha(sessao, { incluirInativos: true }),
    listarConfigServicosFicha(sessao),
    listarFichas(sessao, { limite: 100 }),
    dispensavel(
      listarProfissionaisAdminMobile(slug, token).then(profissionaisAtivos),
      antes?.profissionais ?? null,
    ),
    dispensavel(listarServicosAdminMobile(slug, token), antes?.servicos ?? null),
  ]);
  return { modelos, exigencias, fichas, profissionais, servicos };
}

/** The screen's data, its one message, and the services' requirements being edited. */
export function useTelaFichas() {
  const carga = useCargaPainel({
    chave: ['fichas', 'tela'],
    carregar: ({ slug, token }, antes: Listas | undefined) =>
      carregarListas({ slug, token, perfil: 'admin' }, antes),
    falha: 'Erro ao carregar as fichas.',
  });
  const acoes = useAcoesPainel(carga);
  const { acesso } = carga;
  // Null as long as there is no access; the save below checks for it before doing anything.
  const sessao: SessaoFichas | null = acesso && { slug: acesso.slug, token: acesso.token, perfil: 'admin' };

  /** By service: they lie over whatever is read. */
  const [porServico, setEdicoes] = useState<Record<number, EdicaoServico>>({});
  // Counts an edit as unsaved when it differs from the requirement that was read, so a field put
  // back to its old value asks nothing on leaving. A row whose save is running is left out too.
  // Before the first load this is undefined, which also means no question.
  const porSalvar = carga.dados?.exigencias.some(
    (item) =>
      Object.keys(edicoesFeitas(item, porServico[item.servico_id] ?? {})).length > 0 &&
      !acoes.ocupado(`servico-${item.servico_id}`),
  );
  usePerguntaAoSair(porSalvar ? 'O que você mudou nas fichas dos serviços ainda não foi salvo.' : null);

  // The edit given replaces the earlier one whole, it isn't merged, so callers must pass every
  // field changed so far. Null takes the service out of the map and thereby discards its edit.
  function editarServico(servicoId: number, edicao: EdicaoServico | null) {
    setEdicoes(({ [servicoId]: _anterior, ...outras }) =>
      edicao ? { ...outras, [servicoId]: edicao } : outras,
    );
  }

  async function salvarServico(item: ConfiguracaoFichaServico) {
    const id = item.servico_id;
    // The edit as it was when the save began. It is compared by identity once the save is done.
    const edicao = porServico[id];
    if (!sessao || !edicao) return;
    await acoes.executar(`servico-${id}`, {
      // All its fields are sent: what was changed goes over the requirement as it is now.
      chamar: async () => {
        const exigencias = await listarConfigServicosFicha(sessao);
        // The fresh list goes to the screen before the save, so the other services are up to date
        // even if this one then fails.
        carga.trocar((listas) => ({ ...listas, exigencias }));
        const agora = exigencias.find((lida) => lida.servico_id === id);
        // Stops before anything is sent; the error leaves the edit in the map.
        if (!agora) throw new Error('Este serviço não existe mais.');
        const nova = valorServico(agora, edicao);
        // When the service answers with nothing, the row is put together from what was just read
        // and what was sent.
        return (await salvarConfigServicoFicha(sessao, id, nova)) ?? { ...agora, ...nova };
      },
      aoConcluir: (salvo) => {
        carga.trocar((listas) => ({
          ...listas,
          exigencias: listas.exigencias.map((outro) => (outro.servico_id === id ? salvo : outro)),
        }));
        // What was changed again while it was being saved still has to be saved.
        setEdicoes((antes) => {
          // Each edit is stored as a new object, so another reference means the user has typed
          // since, and that newer edit stays. Returning `antes` itself leaves the state unchanged.
          if (antes[id] !== edicao) return antes;
          const { [id]: _salva, ...outras } = antes;
          return outras;
        });
      },
      recarrega: 'seFalhar',
      // An empty name in the answer also falls back to the name on the row that was saved.
      sucesso: (salvo) => `Ficha do serviço "${salvo.servico_nome || item.servico_nome}" salva.`,
      falha: 'Não foi possível salvar.',
    });
  }

  return {
    carga,
    acoes,
    sessao,
    edicaoDoServico: (servicoId: number): EdicaoServico | undefined => porServico[servicoId],
    editarServico,
    salvarServico,
  };
}

export type TelaFichas = ReturnType<typeof useTelaFichas>;
