/*
 * Sets a new password for one partner and then shows the access data that the answer brings. The
 * sheet has two faces, chosen by `acesso`: while it is null there is the form with its send and
 * cancel keys, and afterwards the credentials with a single key to finish. The typed text is
 * checked before anything is sent, and while the request runs the sheet refuses to close, so the
 * answer finds it still open.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { comPonto } from '@/lib/texto';
import { redefinirSenhaParceiroDono, type AcessoParceiro, type Parceiro } from '@/services/dono/parceiros';
import { semResposta } from '@/services/nucleo/moduloApi';
import { Botao } from '@/ui/teclas/Botao';
import { Campo } from '@/ui/campos/Campo';
import { dialogos } from '@/ui/dialogos/dialogos';
import { Folha } from '@/ui/janelas/Folha';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { Nota } from '@/ui/pagina/Nota';
import { useFaltas } from '@/ui/campos/useFaltas';

import { useDono } from '../../contexto';
import { TeclasFolha } from '../../TeclasFolha';
import { erroToast, useAcoesToast } from '../../useAcoesToast';
import { CredenciaisParceiro } from './CredenciaisParceiro';
import { conferirSenha } from './rascunho';

/**
 * Added to the failure text when no answer came: the request may have been carried out before the
 * connection dropped, so nobody can count on the old password.
 */
const TALVEZ_MUDADA = 'A senha antiga pode não valer mais: redefina de novo.';

interface Props extends PropsJanela {
  parceiro: Parceiro;
}

/** A new password for a partner. It shows here alone: the sheet stays until it has come. */
export function SenhaParceiroFolha({ parceiro, aoFechar, ...janela }: Props) {
  const { token } = useDono();
  const { executar, ocupado } = useAcoesToast();
  const [senha, setSenha] = useState('');
  // Null both before sending and after an answer without access data. It also drives `semPerda`:
  // once the credentials are there, the typed text is no longer something to lose.
  const [acesso, setAcesso] = useState<AcessoParceiro | null>(null);
  const { id, nome, telefone } = parceiro;
  // Asks by the same id that `executar` runs under; the two must match, or neither the keys nor
  // the closing would be held back during the request.
  const esperando = ocupado(id);
  const faltas = useFaltas();

  const redefinir = () => {
    // An empty field passes, as the server then makes the password, while "abc", with 3
    // characters, stops here and nothing is sent.
    if (faltas.apontar(conferirSenha(senha), erroToast)) return;
    void executar(id, {
      chamar: () => redefinirSenhaParceiroDono(token, id, senha.trim()),
      // Without it there is nothing to hand over: the form stays, for another one.
      aoConcluir: (resposta) => setAcesso(resposta.acesso ?? null),
      sucesso: 'Senha redefinida.',
      falha: 'Erro ao redefinir a senha.',
      // Replaces the plain error toast to tell two failures apart: one that the server answered
      // shows its text alone, one without an answer gets the warning after it, with comPonto
      // closing the first sentence.
      aoFalhar: (texto, falha) =>
        dialogos.toast({
          tipo: 'error',
          texto: semResposta(falha) ? `${comPonto(texto)} ${TALVEZ_MUDADA}` : texto,
        }),
    });
  };

  return (
    <Folha
      {...janela}
      guardaTexto
      salvando={esperando}
      semPerda={acesso !== null}
      faltas={faltas}
      aoFechar={() => !esperando && aoFechar()}
      titulo="Redefinir senha"
      apoio={nome ?? ''}
      rodape={
        acesso ? (
          <Botao texto="Concluir" aoTocar={aoFechar} />
        ) : (
          <TeclasFolha
            texto="Redefinir"
            icone="key-outline"
            ocupado={esperando}
            preso={esperando}
            aoTocar={redefinir}
            aoCancelar={aoFechar}
          />
        )
      }
    >
      {acesso ? (
        <View style={estilos.acesso}>
          <CredenciaisParceiro acesso={acesso} nome={nome ?? ''} telefone={telefone} />
        </View>
      ) : (
        <View style={estilos.campos}>
          <Nota
            tipo="warning"
            icone="information-circle-outline"
            titulo="A senha atual deixa de valer"
            texto="Se o parceiro ainda não tinha acesso, ele é criado agora."
          />
          <Campo
            nome="senha"
            rotulo="Nova senha"
            valor={senha}
            aoMudar={setSenha}
            autoCapitalize="none"
            autoCorrect={false}
            ajuda="Deixe vazio para o sistema gerar uma senha."
          />
        </View>
      )}
    </Folha>
  );
}

const estilos = StyleSheet.create({
  campos: { gap: 10, paddingTop: 6 },
  // The word that it worked comes over the foot: not over the keys.
  acesso: { paddingBottom: 64 },
});
