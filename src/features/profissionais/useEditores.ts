import { excluirProfissionalAdminMobile, type Profissional } from '@/services/admin/equipe';
import { useAbertura } from '@/ui/useAbertura';

import { cadastroDe, novoCadastro } from './cadastro';
import { primeiroDaEquipe } from './equipe';
import type { AcaoProfissional } from './OpcoesProfissional';
import type { AberturaCadastro } from './useCadastro';
import { avisarEquipe, type TelaEquipe } from './useEquipe';

type Editor =
  | { tipo: 'cadastro'; abertura: AberturaCadastro }
  | { tipo: 'jornada' | 'bloqueio'; id: number }
  | { tipo: 'senha'; profissional: Profissional };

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

  const editarProfissional = (profissional: Profissional, etapa: number) =>
    editor.abrir({
      tipo: 'cadastro',
      abertura: { cadastro: cadastroDe(profissional), foto: profissional.foto_url ?? '', etapa },
    });

  /** Somebody's hours or absences; left out, those of the first who works. */
  function abrirHoras(
    tipo: 'jornada' | 'bloqueio',
    profissional = primeiroDaEquipe(carga.dados?.profissionais ?? []),
  ) {
    if (profissional) editor.abrir({ tipo, id: Number(profissional.id) });
    else void avisarEquipe('warning', 'Nenhum profissional', SEM_NINGUEM[tipo]);
  }

  function excluir(profissional: Profissional) {
    const acesso = exigirSessao();
    if (!acesso) return;
    void acoes.executar(`excluir-${profissional.id}`, {
      confirmar: {
        titulo: 'Excluir profissional',
        mensagem: `Deseja realmente excluir "${profissional.nome}"? Essa ação não pode ser desfeita.`,
        exclui: true,
      },
      chamar: () => excluirProfissionalAdminMobile(acesso.slug, acesso.token, Number(profissional.id)),
      aoConcluir: () =>
        carga.trocar((antes) => ({
          ...antes,
          profissionais: antes.profissionais.filter(({ id }) => id !== profissional.id),
        })),
      sucesso: (resposta) => ({
        titulo: 'Profissional removido',
        mensagem: resposta.message || 'Profissional removido com sucesso.',
      }),
      falha: { titulo: 'Erro ao excluir', mensagem: 'Erro ao excluir profissional.' },
    });
  }

  function agir(acao: AcaoProfissional, profissional: Profissional) {
    opcoes.fechar();
    switch (acao) {
      case 'dados':
        return editarProfissional(profissional, 1);
      case 'servicos':
        return editarProfissional(profissional, 3);
      case 'senha':
        return editor.abrir({ tipo: 'senha', profissional });
      case 'excluir':
        return excluir(profissional);
      default:
        return abrirHoras(acao, profissional);
    }
  }

  return { opcoes, editor, abrirCadastro, abrirHoras, agir };
}

export type Editores = ReturnType<typeof useEditores>;
