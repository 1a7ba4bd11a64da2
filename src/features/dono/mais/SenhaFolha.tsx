/*
 * Lets the owner change the password in a sheet with three secret fields. A tap on "Salvar" runs
 * conferir first and sends only when it finds nothing wrong; salvar then calls trocar within
 * comSessao and closes the sheet on success. The delicate part is an answer lost on the way, after
 * which nobody here knows which password is in force. trocar settles that by trying again with the
 * new password as the current one, and talvez remembers it for as long as the sheet is mounted.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { acharFalta } from '@/lib/falta';
import { textoFalha } from '@/lib/falhas';
import { useAcaoUnica } from '@/lib/useAcaoUnica';
import { alterarSenhaDono, type TrocaSenhaDono } from '@/services/dono/conta';
import { semResposta } from '@/services/nucleo/moduloApi';
import { marcarSessao } from '@/services/session';
import { Botao } from '@/ui/teclas/Botao';
import { Campo } from '@/ui/campos/Campo';
import { dialogos } from '@/ui/dialogos/dialogos';
import { Folha } from '@/ui/janelas/Folha';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { LinhaInterruptor } from '@/ui/campos/LinhaInterruptor';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { useFaltas } from '@/ui/campos/useFaltas';

import { useDono } from '../contexto';
import { comSessao } from '../sessao';
import { erroToast } from '../useAcoesToast';
import { forcaSenha } from './forcaSenha';

/** Kept between two openings of the same login; the passwords themselves go with the sheet. */
const mostradas = { token: '', ligado: false };

/** Why the form can't be sent yet. */
const conferir = ({ senha_atual, nova_senha, confirmar_senha }: TrocaSenhaDono) =>
  acharFalta([
    [!senha_atual, 'senha_atual', 'Informe a senha atual.'],
    [nova_senha.length < 6, 'nova_senha', 'A nova senha precisa ter pelo menos 6 caracteres.'],
    [nova_senha !== confirmar_senha, 'confirmar_senha', 'A confirmação não confere.', 'nova_senha'],
  ]);

export function SenhaFolha({ visivel, aoFechar, aoSumir }: PropsJanela) {
  const { token } = useDono();
  const [senhas, setSenhas] = useState({ senha_atual: '', nova_senha: '', confirmar_senha: '' });
  // The choice is taken over only if it was made under the same token, so another login starts
  // with its passwords hidden.
  const [aVista, setAVista] = useState(mostradas.token === token && mostradas.ligado);
  const { nova_senha, confirmar_senha } = senhas;
  /** A new password whose answer got lost: it may be the current one by now. */
  const talvez = useRef('');

  // Say the change from "old" to "new" reaches the server but its answer is lost. The second
  // attempt sends "new" as the current password: if that is accepted, the change is in force and
  // the save counts as done.
  async function trocar() {
    // Only senha_atual is replaced; the new password and its confirmation go out as typed.
    const tentar = (senha_atual: string) => alterarSenhaDono(token, { ...senhas, senha_atual });
    try {
      await tentar(senhas.senha_atual);
    } catch (falha) {
      // Set only when no answer came, because a plain refusal proves that the password hasn't
      // changed. It outlasts this save, so a later one refused for its current password still
      // tries the remembered one.
      if (semResposta(falha)) talvez.current = nova_senha;
      // With no lost answer so far there is nothing else to try, and the failure goes straight to
      // the toast.
      if (!talvez.current) throw falha;
      // If this attempt fails too, the first failure is thrown and not the second, as the message
      // should speak of what the owner typed.
      await tentar(talvez.current).catch(() => {
        throw falha;
      });
    }
  }

  const [salvar, salvando] = useAcaoUnica(async () => {
    // Marked before the request leaves, so that a failure arriving under another login isn't shown
    // there.
    const daSessao = marcarSessao();
    try {
      await comSessao(token, trocar);
    } catch (falha) {
      const texto = textoFalha(falha, 'Erro ao alterar a senha.');
      if (daSessao()) dialogos.toast({ tipo: 'error', texto });
      return;
    }
    // Reached only when trocar went through, by the first attempt or the second. After a failure
    // the function has returned above, and the sheet stays open with its texts.
    dialogos.toast({ tipo: 'success', texto: 'Senha alterada.' });
    aoFechar();
  });

  const faltas = useFaltas();
  const tentar = () => {
    // apontar answers whether there was something to point out. Only if there wasn't does the
    // request start.
    if (!faltas.apontar(conferir(senhas), erroToast)) void salvar();
  };

  // The props shared by the three fields. nome is also the key in senhas and the name that
  // conferir uses for its faults, so all three have to agree.
  const campo = (nome: keyof TrocaSenhaDono) => ({
    nome,
    valor: senhas[nome],
    // Builds on the latest state and not on that of the render, so changes to two fields in quick
    // succession don't undo each other.
    aoMudar: (texto: string) => setSenhas((antes) => ({ ...antes, [nome]: texto })),
    secreto: true,
    aVista,
    autoCapitalize: 'none' as const,
    autoCorrect: false,
  });

  // semPerda holds while all three fields are empty, since closing then loses nothing. The
  // mismatch under the confirmation waits until something is typed there; an empty one is caught
  // by conferir on saving.
  return (
    <Folha
      visivel={visivel}
      aoFechar={aoFechar}
      aoSumir={aoSumir}
      guardaTexto
      semPerda={!Object.values(senhas).some(Boolean)}
      salvando={salvando}
      faltas={faltas}
      titulo="Alterar senha"
      apoio="Vale para o APP e para a central WEB."
      rodape={
        <View style={estilos.botoes}>
          <Botao variante="secundario" texto="Cancelar" aoTocar={aoFechar} style={estilos.botao} />
          <Botao texto="Salvar" icone="checkmark" ocupado={salvando} aoTocar={tentar} style={estilos.botao} />
        </View>
      }
    >
      <View style={estilos.campos}>
        <Campo rotulo="Senha atual *" {...campo('senha_atual')} />
        <Campo rotulo="Nova senha *" ajuda="Mínimo de 6 caracteres." {...campo('nova_senha')} />
        {nova_senha !== '' && <Medidor senha={nova_senha} />}
        <Campo
          rotulo="Confirmar nova senha *"
          erro={confirmar_senha && confirmar_senha !== nova_senha ? 'As senhas não conferem.' : null}
          {...campo('confirmar_senha')}
        />
        <LinhaInterruptor
          titulo="Mostrar senhas"
          ligado={aVista}
          aoMudar={(ligado) => {
            // Written outside the state as well, because the state ends with the sheet. The token
            // goes along so that the next opening can tell whose choice it was.
            Object.assign(mostradas, { token, ligado });
            setAVista(ligado);
          }}
          style={estilos.interruptor}
        />
      </View>
    </Folha>
  );
}

/**
 * Shows the strength from forcaSenha as four bars and a word. Bars with an index below pontos are
 * lit, so 2 points light the first two. The whole row is a single accessible element, which makes
 * a screen reader say the strength once and skip the bars.
 */
function Medidor({ senha }: { senha: string }) {
  const { pontos, rotulo, tom } = forcaSenha(senha);
  return (
    <View accessible accessibilityLabel={`Senha ${rotulo.toLowerCase()}`} style={estilos.medidor}>
      {[0, 1, 2, 3].map((i) => (
        <View
          key={i}
          style={[estilos.barra, { backgroundColor: i < pontos ? tons[tom].forte : cores.trilho }]}
        />
      ))}
      <Texto papel="pilula" cor={tons[tom].texto} style={estilos.forca}>
        {rotulo}
      </Texto>
    </View>
  );
}

const estilos = StyleSheet.create({
  campos: { gap: 10, paddingTop: 6 },
  botoes: { flexDirection: 'row', gap: 8 },
  botao: { flex: 1 },
  interruptor: { paddingHorizontal: 10 },
  medidor: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 14 },
  barra: { flex: 1, height: 6, borderRadius: 3 },
  forca: { minWidth: 44, textAlign: 'right' },
});
