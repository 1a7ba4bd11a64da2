import { router } from 'expo-router';
import { useEffect, useRef, useState } from 'react';

import { esconderTeclado } from '@/lib/device/teclado';
import { textoFalha } from '@/lib/falhas';
import { carregarCredenciaisLogin, limparCredenciaisLogin } from '@/services/credentials';
import { registrarPasso } from '@/services/debugLogin';
import type { Feedback } from '@/ui/dialogos/ModalFeedback';

import { atualizarAcessoSalvo, destinoPrevisto, entrarNaConta } from './entrar';

interface Formulario {
  login: string;
  senha: string;
  lembrar: boolean;
}

const falhou = (titulo: string, mensagem: string): Feedback => ({
  tipo: 'error',
  icone: 'close-circle',
  titulo,
  mensagem,
});

/** Everything the login form holds and does. `slides` is how many the highlights hold now, for the log. */
export function useLogin(slides: number) {
  const [formulario, setFormulario] = useState<Formulario>({ login: '', senha: '', lembrar: true });
  const [temAcessoSalvo, setTemAcessoSalvo] = useState(false);
  const [carregando, setCarregando] = useState(true);
  const [entrando, setEntrando] = useState(false);
  const [feedback, setFeedback] = useState<Feedback | null>(null);
  /** Set by a successful sign-in; the highlights play while it is there. */
  const [destino, setDestino] = useState<string | null>(null);

  /** The sign-in under way, or the one that succeeded: no other starts meanwhile. */
  const entrada = useRef<{ aceita: boolean } | null>(null);
  // A sign-in can take long: what the user did meanwhile counts, not what the form held at the tap.
  const agora = useRef({ lembrar: true, slides });
  useEffect(() => {
    agora.current = { lembrar: formulario.lembrar, slides };
  });

  const mudar = (mudanca: Partial<Formulario>) => setFormulario((antes) => ({ ...antes, ...mudanca }));

  useEffect(() => {
    let aberta = true;
    registrarPasso('login: tela aberta');
    void carregarCredenciaisLogin().then((salvas) => {
      if (!aberta) return;
      if (salvas?.lembrar) {
        setFormulario({
          login: String(salvas.login ?? ''),
          senha: String(salvas.senha ?? ''),
          lembrar: true,
        });
        setTemAcessoSalvo(true);
      }
      setCarregando(false);
    });
    return () => {
      aberta = false;
      entrada.current = null;
      registrarPasso('login: tela desmontada');
    };
  }, []);

  const entrar = async () => {
    if (entrada.current) return;
    const login = formulario.login.trim();
    const { senha } = formulario;
    if (!login || !senha) {
      setFeedback({
        tipo: 'warning',
        titulo: 'Dados obrigatórios',
        mensagem: 'Preencha login e senha para acessar o painel.',
      });
      return;
    }

    const esta = { aceita: false };
    const aindaQuer = () => entrada.current === esta;
    entrada.current = esta;
    registrarPasso('login: Entrar tocado');
    setEntrando(true);
    try {
      const acesso = await entrarNaConta(login, senha, aindaQuer);
      if (!acesso) return;
      esta.aceita = true;
      const lembrado = await atualizarAcessoSalvo(agora.current.lembrar, { slug: acesso.slug, login, senha });
      if (lembrado !== null) setTemAcessoSalvo(lembrado);
      esconderTeclado();
      const destinoNovo = destinoPrevisto(acesso.perfil);
      registrarPasso('login: iniciando destaques', { destino: destinoNovo, slides: agora.current.slides });
      setDestino(destinoNovo);
    } catch (erro) {
      if (!aindaQuer()) return;
      const { status, message } = erro as { status?: number; message?: string };
      registrarPasso('login: erro ao entrar', { status, erro: message });
      setFeedback(
        falhou(
          'Não foi possível entrar',
          textoFalha(erro, 'Falha ao entrar. Confira seus dados e tente novamente.'),
        ),
      );
      entrada.current = null;
    }
    setEntrando(false);
  };

  const limparDadosSalvos = async () => {
    try {
      await limparCredenciaisLogin();
    } catch (erro) {
      console.log('Não foi possível remover o acesso salvo:', String(erro));
      setFeedback(falhou('Não foi possível remover', 'Tente novamente em instantes.'));
      return;
    }
    setFormulario({ login: '', senha: '', lembrar: false });
    setTemAcessoSalvo(false);
    setFeedback({
      tipo: 'success',
      titulo: 'Acesso removido',
      mensagem: 'Os dados salvos foram removidos deste aparelho.',
    });
  };

  /** Leaving for another screen takes back a sign-in under way: whoever returns can sign in anew. */
  const abrir = (rota: '/recuperar-senha' | '/cadastrar') => {
    if (entrada.current?.aceita) return;
    entrada.current = null;
    setEntrando(false);
    // Not `push`: a double tap would open the screen twice.
    router.navigate(rota);
  };

  return {
    formulario,
    mudar,
    temAcessoSalvo,
    carregando,
    entrando,
    destino,
    feedback,
    fecharFeedback: () => setFeedback(null),
    entrar,
    limparDadosSalvos,
    abrir,
  };
}
