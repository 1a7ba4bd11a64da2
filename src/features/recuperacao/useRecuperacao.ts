/*
 * Runs password recovery in steps. verificar trades login, question and answer for a token and
 * moves to 'senha'; salvarSenha spends that token on the new password and moves to 'pronto'. Both
 * look for a missing field before calling the server, and a failure becomes the text in erro.
 */
import { useQuery } from '@tanstack/react-query';
import { useRef, useState } from 'react';

import { usePerguntaAoSair } from '@/components/tela/usePerguntaAoSair';
import { abrirLink } from '@/lib/device/links';
import { textoFalha } from '@/lib/falhas';
import { acharFalta, type Falta } from '@/lib/falta';
import { linkWhatsapp } from '@/lib/telefone';
import { comPonto } from '@/lib/texto';
import { useAcaoUnica } from '@/lib/useAcaoUnica';
import { semResposta } from '@/services/nucleo/moduloApi';
import {
  buscarPerguntasRecuperacao,
  PERGUNTAS_SEGURANCA,
  redefinirSenhaRecuperacao,
  verificarRespostaRecuperacao,
} from '@/services/recuperarSenha';
import { useFaltas } from '@/ui/campos/useFaltas';

export type Etapa = 'verificar' | 'senha' | 'pronto';

const TALVEZ_MUDADA = 'Se a tentativa anterior já trocou a senha, é só entrar com a nova.';

const INICIO = { login: '', resposta: '', nova: '', nova2: '' };

export type CamposRecuperacao = typeof INICIO;

/** Everything the password recovery holds and does. Nothing of it outlives the screen. */
export function useRecuperacao() {
  const [etapa, setEtapa] = useState<Etapa>('verificar');
  const [campos, setCampos] = useState(INICIO);
  const [pergunta, setPergunta] = useState<number | null>(null);
  // Filled just before the step becomes 'senha', where salvarSenha sends the token.
  const [acesso, setAcesso] = useState({ token: '', nome: '' });
  const [erro, setErro] = useState('');
  const faltas = useFaltas();
  const { data } = useQuery({ queryKey: ['perguntas-recuperacao'], queryFn: buscarPerguntasRecuperacao });

  // Merges into the latest state, so two changes in a row don't undo each other.
  const mudar = (mudanca: Partial<CamposRecuperacao>) => setCampos((antes) => ({ ...antes, ...mudanca }));
  const login = campos.login.trim();
  const preenchida = pergunta !== null || Object.values(campos).some(Boolean);
  usePerguntaAoSair(preenchida && etapa !== 'pronto' ? 'O que você preencheu aqui será perdido.' : null);

  // The old server error is cleared first, or it would come back through erro once the field's
  // message is gone. True means the caller must stop.
  const parar = (falta: Falta | null): boolean => {
    setErro('');
    return faltas.apontar(falta);
  };

  const [verificar, verificando] = useAcaoUnica(async () => {
    const falta = acharFalta([
      [!login, 'login', 'Informe o e-mail de login do administrador.'],
      [pergunta === null, 'pergunta', 'Escolha a pergunta de segurança que você cadastrou.'],
      [!campos.resposta.trim(), 'resposta', 'Digite a resposta.'],
    ]);
    // The null test narrows the type for the call below; the compiler can't learn it from the
    // list.
    if (parar(falta) || pergunta === null) return;
    try {
      const { token, nome } = await verificarRespostaRecuperacao(login, pergunta, campos.resposta);
      // The new password is set with it.
      if (!token) throw new Error();
      setAcesso({ token, nome: nome ?? '' });
      setEtapa('senha');
    } catch (falha) {
      setErro(textoFalha(falha, 'Não foi possível confirmar.'));
    }
  });

  /** A try without an answer may have changed the password, and used up the time for the next. */
  const perdida = useRef(false);
  const [salvarSenha, salvando] = useAcaoUnica(async () => {
    // 'abc12' has 5 characters and trips the first condition; 'abc123' against 'abc124' trips only
    // the second.
    const falta = acharFalta([
      [campos.nova.length < 6, 'nova', 'A nova senha precisa ter pelo menos 6 caracteres.'],
      [campos.nova !== campos.nova2, 'nova2', 'As duas senhas não são iguais.', 'nova'],
    ]);
    if (parar(falta)) return;
    try {
      await redefinirSenhaRecuperacao(acesso.token, campos.nova);
      setEtapa('pronto');
    } catch (falha) {
      // This text also steers the flow: the word "prazo" in it, in either case, leads back to the
      // first step.
      const texto = textoFalha(falha, 'Não foi possível salvar a nova senha.');
      const recusa = !semResposta(falha);
      // If the first try gets no answer and the second is refused, the refusal may only mean that
      // the first one worked, so the hint is added.
      setErro(recusa && perdida.current ? `${comPonto(texto)} ${TALVEZ_MUDADA}` : texto);
      if (!recusa) perdida.current = true;
      // The time to change the password is over: the question has to be answered again.
      if (!/prazo/i.test(texto)) return;
      // Only the answer is emptied; login, question and both passwords stay as typed.
      mudar({ resposta: '' });
      setEtapa('verificar');
    }
  });

  const { whatsapp = '', email = '' } = data?.suporte ?? {};
  const mensagem = `Olá! Preciso recuperar a senha do painel QAV Duzava.${login ? ` Login: ${login}.` : ''}`;
  const assunto = encodeURIComponent('Recuperar senha do painel');
  // Both parts are encoded, as an & in the typed login would otherwise cut the body short.
  const linkEmail = `mailto:${email}?subject=${assunto}&body=${encodeURIComponent(mensagem)}`;

  // The built-in questions serve while the query has no data, and also when its list is empty.
  return {
    etapa,
    campos,
    mudar,
    pergunta,
    setPergunta,
    /** What a field lacks is said until that field changes. */
    erro: faltas.mensagem || erro,
    faltas,
    nome: acesso.nome,
    verificar,
    salvarSenha,
    ocupado: verificando || salvando,
    perguntas: data?.perguntas?.length ? data.perguntas : PERGUNTAS_SEGURANCA,
    abrirWhatsapp: whatsapp ? () => abrirLink(linkWhatsapp(whatsapp, mensagem)) : undefined,
    abrirEmail: email ? () => abrirLink(linkEmail) : undefined,
  };
}

export type Recuperacao = ReturnType<typeof useRecuperacao>;
