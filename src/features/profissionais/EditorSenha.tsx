/*
 * Sets a new password for one member of the team in a full-screen form. Saving checks the two
 * typed values, then the session, then reads the team again and builds the update from the record
 * found there. The request can outlast the window, so both outcomes ask whether this person is
 * still on show before closing it or wording the message. Two local variables carry what was
 * learned during the request into the success text.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { ligado } from '@/lib/valores';
import {
  atualizarProfissionalAdminMobile,
  listarProfissionaisAdminMobile,
  type Profissional,
} from '@/services/admin/equipe';
import { Campo } from '@/ui/campos/Campo';
import { Cartao } from '@/ui/pagina/Cartao';
import { EditorTelaCheia } from '@/ui/janelas/EditorTelaCheia';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { Nota } from '@/ui/pagina/Nota';
import { Texto } from '@/ui/Texto';
import { useFaltas } from '@/ui/campos/useFaltas';

import { FotoEquipe } from './FotoEquipe';
import { payloadNovaSenha, problemaDaSenha } from './senha';
import { useAindaMostra } from './useAindaMostra';
import { avisarEquipe, dizerProblema, type TelaEquipe } from './useEquipe';

interface Props extends PropsJanela {
  tela: TelaEquipe;
  profissional: Profissional;
  logo: string;
}

/** A new password for somebody of the team; all else of the record stays as it is by then. */
export function EditorSenha({ tela, profissional, logo, ...janela }: Props) {
  const [senha, setSenha] = useState('');
  const [confirmacao, setConfirmacao] = useState('');
  const faltas = useFaltas();
  // Compared as a number here and in the list read on saving, so "7" and 7 count as the same
  // person.
  const id = Number(profissional.id);
  const aindaMostra = useAindaMostra(id, janela.visivel);
  const { acoes, exigirSessao } = tela;
  // One key per person, such as senha-7, both starts the action and asks whether it is busy, so
  // saving one person doesn't mark another's form as saving.
  const chave = `senha-${id}`;

  function salvarNovaSenha() {
    // A truthy answer means a problem was pointed out, and the save ends before the session is
    // asked for or anything is sent.
    if (faltas.apontar(problemaDaSenha(senha, confirmacao), dizerProblema)) return;
    const acesso = exigirSessao();
    if (!acesso) return;
    const nome = profissional.nome || 'Profissional';
    // Filled in while the request runs and read by sucesso, which is a function for that reason: a
    // ready-made text would freeze these starting values. The wording counts on aoConcluir having
    // run first.
    let dele = 'pelo profissional';
    let ativo = true;
    void acoes.executar(chave, {
      chamar: async () => {
        const { slug, token } = acesso;
        // Read afresh because the profissional prop may be older than the stored record, and the
        // payload carries more than the password; building it from the prop could write old values
        // back.
        const equipe = await listarProfissionaisAdminMobile(slug, token);
        const atual = equipe.find((lido) => Number(lido.id) === id);
        // Throwing here rejects the call before the update is reached, so nothing is written for
        // somebody who has left the team.
        if (!atual) throw new Error('Este profissional não está mais na equipe.');
        ativo = ligado(atual.ativo);
        // The password is the one held by the render in which save was tapped; typing during the
        // request doesn't change what is sent.
        return atualizarProfissionalAdminMobile(slug, token, id, payloadNovaSenha(atual, senha));
      },
      // Closes the window only if it still shows this person, since it may by now be showing
      // another. In that case it stays open and the message names the owner: for Ana, "pelo
      // profissional" becomes "por Ana".
      aoConcluir: () => {
        if (aindaMostra(id)) janela.aoFechar();
        else dele = `por ${nome}`;
      },
      recarrega: false,
      sucesso: () => ({
        titulo: 'Senha atualizada',
        mensagem: ativo
          ? `O novo acesso já pode ser usado ${dele}.`
          : `O novo acesso só pode ser usado ${dele} quando o cadastro estiver ativo.`,
      }),
      falha: { titulo: 'Erro ao alterar senha', mensagem: 'Não foi possível atualizar a senha.' },
      // With the window gone or on another person, the name is put before the error so it is clear
      // whose password failed.
      aoFalhar: (texto) =>
        avisarEquipe('error', 'Erro ao alterar senha', aindaMostra(id) ? texto : `${nome}: ${texto}`),
    });
  }

  return (
    <EditorTelaCheia
      {...janela}
      sobretitulo="Segurança"
      titulo="Alterar senha"
      textoSalvar="Salvar nova senha"
      aoSalvar={salvarNovaSenha}
      salvando={acoes.ocupado(chave)}
      faltas={faltas}
      fechaSalvando="sempre"
    >
      <Cartao>
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
          <FotoEquipe profissional={profissional} logo={logo} tamanho={56} />
          <View style={{ flex: 1, minWidth: 0 }}>
            <Texto papel="rotuloCampo" peso={400}>
              Acesso do profissional
            </Texto>
            <Texto papel="nome">{profissional.nome}</Texto>
            <Texto papel="apoio">{profissional.login || 'Sem login'}</Texto>
          </View>
        </View>
      </Cartao>
      <Nota texto="Esta ação altera somente a senha e preserva os demais dados, serviços, comissões e acesso." />
      <Campo
        rotulo="Nova senha"
        nome="senha"
        valor={senha}
        aoMudar={setSenha}
        dica="Mínimo 6 caracteres"
        secreto
        aVista={false}
        autoComplete="new-password"
      />
      <Campo
        rotulo="Confirmar nova senha"
        nome="confirmacao"
        valor={confirmacao}
        aoMudar={setConfirmacao}
        dica="Digite novamente"
        secreto
        aVista={false}
        autoComplete="new-password"
      />
    </EditorTelaCheia>
  );
}
