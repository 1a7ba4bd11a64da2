/*
 * Saves, opens and deletes the absences of the team, running each task through the shared acoes
 * under a key of its own. The form's save runs under daAbertura, while opening and deleting use
 * the key of the absence concerned. Save and delete ask exigirSessao first and stop without a
 * session. What they change is then written into the list that carga holds, so the page follows
 * without each caller handling it.
 */
import { useIdNovo } from '@/components/tela/useAcoesPainel';
import { lerDaLista } from '@/components/tela/naLista';
import { formatarData, hojeLocal } from '@/lib/datas';
import {
  excluirBloqueioProfissionalAdminMobile,
  listarBloqueiosProfissionaisAdminMobile,
  salvarBloqueioProfissionalAdminMobile,
  type BloqueioProfissional,
} from '@/services/admin/jornadas';
import { conferirNaLista, enviarUmaVez } from '@/services/nucleo/enviarUmaVez';
import { dialogos } from '@/ui/dialogos/dialogos';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { useFaltas } from '@/ui/campos/useFaltas';

import { efeitoDoBloqueio, payloadBloqueio, problemaDoBloqueio, type RascunhoBloqueio } from './bloqueios';
import { useAindaMostra } from './useAindaMostra';
import { avisarEquipe, dizerProblema, type Equipe, type TelaEquipe } from './useEquipe';

/**
 * Here bloqueio is the draft in the form; the stored absences are those in equipe.bloqueios.
 */
interface Props {
  tela: TelaEquipe;
  equipe: Equipe;
  bloqueio: RascunhoBloqueio;
  janela: PropsJanela;
}

/**
 * Opening and deleting share this key, such as bloqueio-7, so emCurso can ask for both at once;
 * the deletion is told apart by its nome, excluir.
 */
const chaveDe = ({ id }: BloqueioProfissional) => `bloqueio-${id}`;

/** What the absences' editor does: create or change the one in its form, remove one of the list. */
export function useAcoesBloqueio({ tela, equipe, bloqueio, janela }: Props) {
  const { carga, acoes, exigirSessao } = tela;
  const daAbertura = useIdNovo('bloqueio');
  const faltas = useFaltas();
  // The form may show another absence, or another professional, by the time that a save ends.
  const mostrado = `${bloqueio.id}/${bloqueio.profissional_id}`;
  const aindaMostra = useAindaMostra(mostrado, janela.visivel);
  // Ids are compared as numbers, so "7" finds 7; null or an id that has left the team gives the
  // general word.
  const nomeDe = (id: number | null) =>
    equipe.profissionais.find((p) => Number(p.id) === id)?.nome || 'Profissional';

  function salvarBloqueio() {
    const acesso = exigirSessao();
    if (!acesso) return;
    // A problem is marked in the form and told to the user, and nothing is sent.
    if (faltas.apontar(problemaDoBloqueio(bloqueio), dizerProblema)) return;
    const corpo = payloadBloqueio(bloqueio);
    const nome = nomeDe(bloqueio.profissional_id);
    // The absence as it was before this save, for efeitoDoBloqueio to compare; undefined for a new
    // one, whose id matches none.
    const guardado = equipe.bloqueios?.find(({ id }) => Number(id) === bloqueio.id);
    void acoes.executar(daAbertura, {
      chamar: () => salvarBloqueioProfissionalAdminMobile(acesso.slug, acesso.token, corpo, bloqueio.id),
      aoConcluir: () => {
        // Without the test, a slow save would close the form on another absence opened meanwhile.
        if (aindaMostra(mostrado)) janela.aoFechar();
        // Only a changed absence is merged here. A new one has no id to match, so the list keeps
        // its entries, and a list that was never read stays null.
        carga.trocar((antes) => ({
          ...antes,
          bloqueios:
            antes.bloqueios?.map((b) => (Number(b.id) === bloqueio.id ? { ...b, ...corpo } : b)) ?? null,
        }));
      },
      sucesso: () => {
        const titulo = bloqueio.id ? 'Bloqueio atualizado' : 'Bloqueio criado';
        const { semEfeito, mensagem } = efeitoDoBloqueio(bloqueio, guardado, nome, hojeLocal());
        if (!semEfeito) return { titulo, mensagem };
        // It stays until it was read: nobody would look at that absence again.
        void dialogos.avisar({ tipo: 'warning', titulo, mensagem });
        return undefined;
      },
      falha: { titulo: 'Erro ao salvar bloqueio', mensagem: 'Não foi possível salvar a indisponibilidade.' },
      conferirEm: bloqueio.id ? undefined : 'a lista de bloqueios',
      // Once the form shows something else, the name in front tells whose save failed, as in "Ana:
      // ...".
      aoFalhar: (texto) =>
        avisarEquipe('error', 'Erro ao salvar bloqueio', aindaMostra(mostrado) ? texto : `${nome}: ${texto}`),
    });
  }

  // The list is read again and put into carga on the way, so editing starts from what the server
  // holds now. The caller must have a loaded session, as carga.acesso is not tested here.
  const abrir = (alvo: BloqueioProfissional, aoLer: (lido: BloqueioProfissional) => void) =>
    void acoes.abrirLido(
      chaveDe(alvo),
      () =>
        lerDaLista(
          alvo.id,
          () => listarBloqueiosProfissionaisAdminMobile(carga.acesso!.slug, carga.acesso!.token),
          (bloqueios) => carga.trocar((antes) => ({ ...antes, bloqueios })),
        ),
      aoLer,
    );

  function excluir(alvo: BloqueioProfissional, aoConcluir: () => void) {
    const acesso = exigirSessao();
    if (!acesso) return;
    const [inicio, fim] = [formatarData(alvo.data_inicio), formatarData(alvo.data_fim)];
    void acoes.executar(chaveDe(alvo), {
      nome: 'excluir',
      confirmar: {
        titulo: 'Excluir bloqueio',
        mensagem: `Remover a indisponibilidade de ${inicio} até ${fim}?`,
        exclui: true,
      },
      chamar: () =>
        enviarUmaVez(
          () => excluirBloqueioProfissionalAdminMobile(acesso.slug, acesso.token, Number(alvo.id)),
          conferirNaLista(alvo.id, () => listarBloqueiosProfissionaisAdminMobile(acesso.slug, acesso.token)),
        ),
      // The absence leaves the list before the caller's aoConcluir runs, so that callback may
      // count on it being gone.
      aoConcluir: () => {
        carga.trocar((antes) => ({
          ...antes,
          bloqueios: antes.bloqueios?.filter(({ id }) => id !== alvo.id) ?? null,
        }));
        aoConcluir();
      },
      sucesso: {
        titulo: 'Bloqueio excluído',
        mensagem: 'O período voltou a ficar disponível conforme a jornada.',
      },
      falha: { titulo: 'Erro ao excluir bloqueio', mensagem: 'Não foi possível excluir o bloqueio.' },
    });
  }

  return {
    salvarBloqueio,
    faltas,
    abrir,
    excluir,
    salvando: acoes.ocupado(daAbertura),
    emCurso: (alvo: BloqueioProfissional) => acoes.qual(chaveDe(alvo)),
  };
}
