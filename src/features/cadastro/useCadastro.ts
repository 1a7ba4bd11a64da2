import { router } from 'expo-router';
import { useEffect, useRef, useState } from 'react';
import type { ScrollView } from 'react-native';

import { usePerguntaAoSair } from '@/components/tela/usePerguntaAoSair';
import { useTeclaVoltar } from '@/lib/device/voltar';
import { aoEsconderTeclado, esconderTeclado } from '@/lib/device/teclado';
import { textoFalha } from '@/lib/falhas';
import type { Falta } from '@/lib/falta';
import { useAcaoUnica } from '@/lib/useAcaoUnica';
import { loginMobile } from '@/services/auth';
import { salvarCredenciaisLogin } from '@/services/credentials';
import { abrirArea, comecarSessao } from '@/services/sessao/entrada';
import { semResposta } from '@/services/nucleo/moduloApi';
import { loginAceito } from '@/services/sessao/perfil';
import { dialogos } from '@/ui/dialogos/dialogos';
import { useFaltas } from '@/ui/campos/useFaltas';

import { destinoDe, type RegrasAcesso } from './acesso';

/** What a step still needs: `mensagem` below its field, and the step's own words in a dialog. */
export interface FaltaPasso extends Falta {
  titulo: string;
  aviso: string;
}

interface Opcoes<R> {
  /** Something was filled in: it would be lost. */
  preenchido: boolean;
  /** What keeps a step (from 1) from being left. */
  conferir: (passo: number) => readonly FaltaPasso[];
  cadastrar: () => Promise<R>;
  regras: RegrasAcesso<R>;
  /** Said when there is nothing to sign in with, and when the sign-in fails without a reason. */
  textos: {
    semAcesso: string;
    semEntrada: string;
    /** Added to a refusal after a try without an answer, which may have made the account: the way into it. */
    talvezCriado: string;
  };
}

const ULTIMO = 3;

const dizerFalta = ({ titulo, aviso }: FaltaPasso) =>
  dialogos.avisar({ tipo: 'warning', titulo, mensagem: aviso });

/** Three steps, the sign-up, and the sign-in that follows by itself. */
export function useCadastro<R>({ preenchido, conferir, cadastrar, regras, textos }: Opcoes<R>) {
  const [passo, setPasso] = useState(1);
  const [resultado, setResultado] = useState<R | null>(null);
  const rolagem = useRef<ScrollView>(null);
  const faltas = useFaltas();
  usePerguntaAoSair(preenchido && !resultado ? 'O que você preencheu no cadastro será perdido.' : null);

  const irPara = (novo: number) => {
    esconderTeclado();
    setPasso(novo);
    requestAnimationFrame(() => rolagem.current?.scrollTo({ y: 0, animated: false }));
  };
  // What was typed is seen as a whole again.
  useEffect(
    () =>
      aoEsconderTeclado(() =>
        requestAnimationFrame(() => rolagem.current?.scrollTo({ y: 0, animated: true })),
      ),
    [],
  );

  async function entrarAutomaticamente(resposta: R) {
    const { login, senha } = regras.credenciais(resposta);
    if (!login || !senha) {
      setResultado(resposta);
      void dialogos.avisar({
        tipo: 'success',
        titulo: textos.semAcesso,
        mensagem: 'Cadastro criado com sucesso. Use os dados exibidos na tela para entrar.',
      });
      return;
    }
    try {
      const entrada = await loginMobile(login, senha);
      if (!loginAceito(entrada)) {
        throw new Error('Cadastro criado, mas não foi possível entrar automaticamente.');
      }
      const slug = regras.slug(entrada, resposta);
      // The system's question about notifications never covers the first page.
      await comecarSessao(
        { slug, token: entrada.token, usuario: entrada.usuario },
        { esperarPergunta: true },
      );
      await salvarCredenciaisLogin({ slug, login, senha, lembrar: true }).catch(() => undefined);
      abrirArea(destinoDe(entrada.usuario.tipo_acesso, regras.parceiro));
    } catch (falha) {
      setResultado(resposta);
      void dialogos.avisar({
        tipo: 'warning',
        titulo: 'Cadastro criado',
        mensagem: textoFalha(falha, textos.semEntrada),
      });
    }
  }

  const perdida = useRef(false);
  const [finalizarCadastro, enviando] = useAcaoUnica(async () => {
    esconderTeclado();
    let resposta: R;
    try {
      resposta = await cadastrar();
    } catch (falha) {
      const texto = textoFalha(falha, 'Confira os dados informados e tente novamente.');
      const recusa = !semResposta(falha);
      void dialogos.avisar({
        tipo: 'error',
        titulo: 'Não foi possível criar o cadastro',
        mensagem: recusa && perdida.current ? `${texto}\n\n${textos.talvezCriado}` : texto,
      });
      if (!recusa) perdida.current = true;
      return;
    }
    await entrarAutomaticamente(resposta);
  });

  const avancar = () => {
    if (faltas.apontar(conferir(passo), dizerFalta)) return;
    if (passo < ULTIMO) irPara(passo + 1);
    else void finalizarCadastro();
  };

  const voltar = () => {
    if (enviando) return;
    if (passo > 1) irPara(passo - 1);
    else router.dismissTo('/cadastrar');
  };

  // The card holds a password that is shown nowhere else: only its own key closes it.
  useTeclaVoltar(() => {
    if (!resultado) voltar();
  });

  return {
    passo,
    enviando,
    rolagem,
    faltas,
    avancar,
    voltar,
    acesso: resultado && regras.mostradas(resultado),
  };
}

export type Cadastro = Omit<ReturnType<typeof useCadastro>, 'acesso'>;
