/*
 * Decides what stands open above the team's page: the options sheet, held by opcoes, or one
 * editor, held by editor. A choice in the sheet goes through agir, which sends it to an editor or
 * to the deletion. Registration and hours are read from the server first and put into carga; only
 * then does abrir swap the sheet for the editor. Password and absences open at once with what is
 * already loaded. Keys made of action and id let the page ask what is busy for whom.
 */
import { dispensavel } from '@/lib/falhas';
import {
  excluirProfissionalAdminMobile,
  listarProfissionaisAdminMobile,
  type Profissional,
} from '@/services/admin/equipe';
import { listarJornadasProfissionaisAdminMobile } from '@/services/admin/jornadas';
import { conferirNaLista, enviarUmaVez } from '@/services/nucleo/enviarUmaVez';
import { useAbertura } from '@/ui/janelas/useAbertura';

import { cadastroDe, entraNoPainel, novoCadastro, semPainel } from './cadastro';
import { ordenarEquipe, primeiroDaEquipe } from './equipe';
import { horasLidas } from './horas';
import type { AcaoProfissional } from './OpcoesProfissional';
import type { AberturaCadastro } from './useCadastro';
import { avisarEquipe, type TelaEquipe } from './useEquipe';

/**
 * Hours and absences carry just an id, since their data stays in carga; the password editor takes
 * the whole record, which payloadNovaSenha needs to build its payload.
 */
type Editor =
  | { tipo: 'cadastro'; abertura: AberturaCadastro }
  | { tipo: 'jornada' | 'bloqueio'; id: number }
  | { tipo: 'senha'; profissional: Profissional };

/** Each by itself: whoever taps another while one is being read gets the last. */
const chaveAbrir = (id: unknown, acao: AcaoProfissional) => `abrir-${acao}-${String(id)}`;
/**
 * Kept apart from the abrir- keys, so that a deletion under excluir-7 doesn't show as an editor
 * being opened.
 */
const chaveExcluir = ({ id }: Profissional) => `excluir-${id}`;

const SEM_NINGUEM = {
  jornada: 'Cadastre um profissional antes de configurar a jornada.',
  bloqueio: 'Cadastre um profissional antes de criar um bloqueio.',
};

/** What opens above the team's page: somebody's options, and the editors that they lead to. */
export function useEditores({ carga, acoes, exigirSessao }: TelaEquipe) {
  const opcoes = useAbertura<Profissional>();
  const editor = useAbertura<Editor>();

  const abrirCadastro = () =>
    editor.abrir({ tipo: 'cadastro', abertura: { cadastro: novoCadastro(), foto: '', etapa: 1 } });

  /** The sheet from which an editor is opened stays until then: its key shows that it is busy. */
  const abrir = (aberto: Editor) => {
    // The sheet closes first, so it doesn't stay open along with the editor.
    opcoes.fechar();
    editor.abrir(aberto);
  };

  // Both actions lead to the same form: dados starts at step 1, servicos at step 3.
  const editarProfissional = ({ id }: Profissional, acao: 'dados' | 'servicos') =>
    void acoes.abrirLido(
      chaveAbrir(id, acao),
      async () => {
        const { slug, token } = carga.acesso!;
        // Their week is saved along. Without it the rest can still be changed.
        const [profissionais, jornadas] = await Promise.all([
          listarProfissionaisAdminMobile(slug, token).then(ordenarEquipe),
          dispensavel(listarJornadasProfissionaisAdminMobile(slug, token), null),
        ]);
        // Unlike the load in useEquipe, this doesn't fall back on hours read earlier: horas
        // becomes what horasLidas makes of this reading, even if that is null.
        const horas = horasLidas(jornadas, profissionais);
        carga.trocar((antes) => ({ ...antes, profissionais, horas }));
        // Undefined when the person is no longer in the list just read, so the form is built from
        // the fresh record and not from the one tapped.
        return profissionais.find((lido) => Number(lido.id) === Number(id));
      },
      (lido) =>
        abrir({
          tipo: 'cadastro',
          abertura: {
            cadastro: cadastroDe(lido),
            foto: lido.foto_url ?? '',
            etapa: acao === 'dados' ? 1 : 3,
          },
        }),
    );

  /** Somebody's hours or absences; left out, those of the first who works. */
  function abrirHoras(
    tipo: 'jornada' | 'bloqueio',
    profissional = primeiroDaEquipe(carga.dados?.profissionais ?? []),
  ) {
    // Reached when the caller names nobody and the team is empty or not loaded yet.
    if (!profissional) return void avisarEquipe('warning', 'Nenhum profissional', SEM_NINGUEM[tipo]);
    const id = Number(profissional.id);
    // Absences need no reading here: the editor opens on those that carga holds.
    if (tipo === 'bloqueio') return abrir({ tipo, id });
    // Here the reading isn't wrapped in dispensavel: without the hours there is nothing to edit,
    // so its failure goes to abrirLido with a text of its own.
    void acoes.abrirLido(
      chaveAbrir(id, tipo),
      async () => {
        const { slug, token } = carga.acesso!;
        // Everybody's: whose they are is chosen in the editor.
        const jornadas = await listarJornadasProfissionaisAdminMobile(slug, token);
        // Only the hours were read, so they are matched with the professionals already in carga.
        carga.trocar((antes) => ({ ...antes, horas: horasLidas(jornadas, antes.profissionais) }));
        return { id };
      },
      () => abrir({ tipo, id }),
      { falha: 'Não foi possível carregar a jornada.' },
    );
  }

  function excluir(profissional: Profissional) {
    const acesso = exigirSessao();
    if (!acesso) return;
    void acoes.executar(chaveExcluir(profissional), {
      confirmar: {
        titulo: 'Excluir profissional',
        mensagem: `Deseja realmente excluir "${profissional.nome}"? Essa ação não pode ser desfeita.${entraNoPainel(profissional) ? ` ${semPainel(profissional.nome)}` : ''}`,
        exclui: true,
      },
      chamar: () =>
        enviarUmaVez(
          () => excluirProfissionalAdminMobile(acesso.slug, acesso.token, Number(profissional.id)),
          conferirNaLista(profissional.id, () => listarProfissionaisAdminMobile(acesso.slug, acesso.token)),
        ),
      // Taken out of the list at once, without waiting for another load.
      aoConcluir: () =>
        carga.trocar((antes) => ({
          ...antes,
          profissionais: antes.profissionais.filter(({ id }) => id !== profissional.id),
        })),
      // The server's own message comes first; a missing or empty one gives way to the fixed text.
      sucesso: (resposta) => ({
        titulo: 'Profissional removido',
        mensagem: resposta?.message || 'Profissional removido com sucesso.',
      }),
      falha: { titulo: 'Erro ao excluir', mensagem: 'Erro ao excluir profissional.' },
    });
  }

  function agir(acao: AcaoProfissional, profissional: Profissional) {
    switch (acao) {
      case 'dados':
      case 'servicos':
        return editarProfissional(profissional, acao);
      case 'senha':
        return abrir({ tipo: 'senha', profissional });
      case 'excluir':
        // Closed before the question is asked, and it stays closed even if the deletion is then
        // refused.
        opcoes.fechar();
        return excluir(profissional);
      default:
        // What remains is jornada and bloqueio, the two that abrirHoras takes; a new action needs
        // a case of its own above.
        return abrirHoras(acao, profissional);
    }
  }

  return {
    opcoes,
    editor,
    abrirCadastro,
    abrirHoras,
    agir,
    /** Whether that editor is being opened. */
    abrindo: ({ id }: Profissional, acao: AcaoProfissional) => acoes.ocupado(chaveAbrir(id, acao)),
    abrindoJornada: (carga.dados?.profissionais ?? []).some(({ id }) =>
      acoes.ocupado(chaveAbrir(id, 'jornada')),
    ),
    excluindo: (profissional: Profissional) => acoes.ocupado(chaveExcluir(profissional)),
  };
}

export type Editores = ReturnType<typeof useEditores>;
