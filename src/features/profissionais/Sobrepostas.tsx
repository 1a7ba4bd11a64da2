/*
 * Mounts the two windows of the team's page: the options of one person and the editor that is
 * open. Each `Janela` follows its own state from `editores` and hands the opened value to its
 * content. An action chosen in the options goes to `agir` together with the person.
 */
import { Janela } from '@/ui/janelas/Janela';

import { CadastroProfissional } from './CadastroProfissional';
import { EditorBloqueios } from './EditorBloqueios';
import { EditorJornada } from './EditorJornada';
import { EditorSenha } from './EditorSenha';
import { OpcoesProfissional } from './OpcoesProfissional';
import type { Editores } from './useEditores';
import type { Equipe, TelaEquipe } from './useEquipe';

interface Props {
  editores: Editores;
  tela: TelaEquipe;
  equipe: Equipe;
}

/** What lies above the team's page. */
export function Sobrepostas({ editores: { opcoes, editor, agir, abrindo }, tela, equipe }: Props) {
  return (
    <>
      <Janela de={opcoes}>
        {(profissional, janela) => (
          <OpcoesProfissional
            {...janela}
            equipe={equipe}
            profissional={profissional}
            abrindo={(acao) => abrindo(profissional, acao)}
            aoAgir={(acao) => agir(acao, profissional)}
          />
        )}
      </Janela>
      <Janela de={editor}>
        {(aberto, janela) => {
          // Shared by the three editors that take the whole team; the password one is given only
          // the logo from it.
          const comum = { ...janela, tela, equipe };
          // `tipo` narrows `aberto`, so each case can read only the fields its own kind carries.
          switch (aberto.tipo) {
            case 'cadastro':
              return <CadastroProfissional {...comum} abertura={aberto.abertura} />;
            case 'jornada':
              return <EditorJornada {...comum} inicial={aberto.id} />;
            case 'bloqueio':
              return <EditorBloqueios {...comum} profissionalId={aberto.id} />;
            case 'senha':
              return (
                <EditorSenha {...janela} tela={tela} profissional={aberto.profissional} logo={equipe.logo} />
              );
          }
        }}
      </Janela>
    </>
  );
}
