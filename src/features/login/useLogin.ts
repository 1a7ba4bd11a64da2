import { router } from 'expo-router';
import { useEffect, useRef, useState } from 'react';

import { esconderTeclado } from '@/lib/device/teclado';
import { useAcaoUnica } from '@/lib/useAcaoUnica';
import { carregarCredenciaisLogin, limparCredenciaisLogin } from '@/services/credentials';
import { registrarPasso } from '@/services/debugLogin';
import type { Feedback } from '@/ui/ModalFeedback';

import { atualizarAcessoSalvo, destinoPrevisto, entrarNaConta } from './entrar';

interface Formulario {
  login: string;
  senha: string;
  lembrar: boolean;
}

/** Everything the login form holds and does. `slides` is how many the highlights hold now, for the log. */
export function useLogin(slides: number) {
  const [formulario, setFormulario] = useState<Formulario>({ login: '', senha: '', lembrar: true });
  const [temAcessoSalvo, setTemAcessoSalvo] = useState(false);
  const [carregando, setCarregando] = useState(true);
  const [feedback, setFeedback] = useState<Feedback | null>(null);
  /** Set by a successful sign-in; the highlights play while it is there. */
  const [destino, setDestino] = useState<string | null>(null);

  // A sign-in can take long: what the user did meanwhile counts, not what the form held at the tap.
  const agora = useRef(formulario);
  const tentativa = useRef(0);
  const entrou = useRef(false);
  useEffect(() => {
    agora.current = formulario;
  });

  const mudar = (mudanca: Partial<Formulario>) => setFormulario((antes) => ({ ...antes, ...mudanca }));

  useEffect(() => {
    let aberta = true;
    const contador = tentativa;
    registrarPasso('login: tela aberta');
    void carregarCredenciaisLogin().then((salvas) => {
      if (!aberta) return;
      if (salvas?.lembrar) {
        setFormulario({ login: salvas.login ?? '', senha: salvas.senha ?? '', lembrar: true });
        setTemAcessoSalvo(true);
      }
      setCarregando(false);
    });
    return () => {
      aberta = false;
      contador.current++;
      registrarPasso('login: tela desmontada');
    };
  }, []);

  const [enviar, entrando] = useAcaoUnica(async (login: string, senha: string) => {
    const esta = ++tentativa.current;
    const aindaQuer = () => tentativa.current === esta;
    registrarPasso('login: Entrar tocado');
    try {
      const acesso = await entrarNaConta(login, senha, aindaQuer);
      if (!acesso) return;
      entrou.current = true;
      const lembrado = await atualizarAcessoSalvo(agora.current.lembrar, { slug: acesso.slug, login, senha });
      if (lembrado !== null) setTemAcessoSalvo(lembrado);
      esconderTeclado();
      const destinoNovo = destinoPrevisto(acesso.perfil);
      registrarPasso('login: iniciando destaques', { destino: destinoNovo, slides });
      setDestino(destinoNovo);
    } catch (erro) {
      if (!aindaQuer()) return;
      const { status, message } = erro as { status?: number; message?: string };
      registrarPasso('login: erro ao entrar', { status, erro: message });
      setFeedback({
        tipo: 'error',
        titulo: 'Não foi possível entrar',
        mensagem: message || 'Falha ao entrar. Confira seus dados e tente novamente.',
      });
    }
  });

  const entrar = () => {
    if (entrando || entrou.current) return;
    const login = formulario.login.trim();
    if (!login || !formulario.senha) {
      setFeedback({
        tipo: 'warning',
        titulo: 'Dados obrigatórios',
        mensagem: 'Preencha login e senha para acessar o painel.',
      });
      return;
    }
    void enviar(login, formulario.senha);
  };

  const limparDadosSalvos = async () => {
    try {
      await limparCredenciaisLogin();
    } catch (erro) {
      console.log('Não foi possível remover o acesso salvo:', String(erro));
      setFeedback({
        tipo: 'error',
        titulo: 'Não foi possível remover',
        mensagem: 'Tente novamente em instantes.',
      });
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

  /** Leaving for another screen takes back a sign-in under way. */
  const abrir = (rota: '/recuperar-senha' | '/cadastrar') => {
    if (entrou.current) return;
    tentativa.current++;
    router.push(rota);
  };

  return {
    ...{ formulario, mudar, temAcessoSalvo, carregando, entrando, destino, feedback },
    ...{ entrar, limparDadosSalvos, abrir, fecharFeedback: () => setFeedback(null) },
  };
}
