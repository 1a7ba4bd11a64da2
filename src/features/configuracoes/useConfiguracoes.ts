import { useState } from 'react';

import { useCargaPainel } from '@/components/tela/useCargaPainel';
import { usePerguntaAoSair } from '@/components/tela/usePerguntaAoSair';
import { useAcaoUnica } from '@/lib/useAcaoUnica';
import { verificarAcessoPainel } from '@/services/sessao/guardaPainel';
import { dialogos } from '@/ui/dialogos/dialogos';
import { perguntarSair } from '@/ui/dialogos/perguntarSair';
import { useAbertura } from '@/ui/janelas/useAbertura';
import { useFaltas } from '@/ui/campos/useFaltas';

import { useAvaliacao } from './avaliacao/useAvaliacao';
import { useCartoes } from './cartoes/useCartoes';
import { useEmpresa } from './empresa/useEmpresa';
import { useHorarios } from './horarios/useHorarios';
import { useLanding } from './landing/useLanding';
import { useLembretes } from './lembretes/useLembretes';
import type { ChaveSecao } from './secao';
import { useSalvar, type Gravacao } from './useSalvar';
import { useTopo } from './topo/useTopo';
import { useWhatsapp } from './whatsapp/useWhatsapp';

type Textos = Pick<Gravacao, 'sucesso' | 'falha'>;
const TEXTOS: Textos = {
  sucesso: {
    titulo: 'Configurações salvas',
    mensagem: 'Suas alterações foram salvas. Você pode continuar ajustando esta seção normalmente.',
  },
  falha: { titulo: 'Erro ao salvar', mensagem: 'Erro ao salvar configurações.' },
};
const TEXTOS_CARTOES: Textos = {
  sucesso: {
    titulo: 'Regras salvas',
    mensagem:
      'As regras de cartões foram salvas e sincronizadas com o WEB. Você pode continuar ajustando esta seção.',
  },
  falha: { titulo: 'Erro ao salvar cartões', mensagem: 'Não foi possível salvar as regras de cartões.' },
};

const SO_NA_SECAO =
  'O que você mudou em lembretes, cartões ou avaliações ainda não foi salvo: salve na seção em que mudou.';

/**
 * Everything that the settings screen holds. Each record loads by itself: what couldn't be read is told where it
 * belongs, and everything else goes on.
 */
export function useConfiguracoes() {
  const carga = useCargaPainel({
    chave: ['configuracoes'],
    guarda: () => verificarAcessoPainel({ papel: 'admin' }),
    carregar: async () => true,
    falha: 'Erro ao carregar configurações.',
  });
  const { acesso } = carga;
  const faltas = useFaltas();
  const empresa = useEmpresa(acesso);
  const avaliacao = useAvaliacao(acesso);
  const lembretes = useLembretes(acesso);
  const cartoes = useCartoes(acesso, faltas);
  const whatsapp = useWhatsapp(acesso);
  const landing = useLanding(acesso, () => empresa.registro.atual()?.cores_lidas ?? null);
  const secao = useAbertura<ChaveSecao>();
  const aberta = secao.aberta?.visivel ? secao.aberta.valor : null;
  const [salvar, salvando] = useSalvar();

  const essenciais = [empresa.registro, landing.tema, landing.config, landing.fotos];
  const registros = [...essenciais, avaliacao.registro, lembretes.registro, cartoes.registro];
  // In the order in which they are sent.
  const partes = [empresa.parte, avaliacao.parte, lembretes.parte, ...landing.partes];

  const [relendo, setRelendo] = useState(false);
  /** What was changed and not saved lies over what is read. */
  async function relerTudo() {
    setRelendo(true);
    await Promise.all(registros.map((registro) => registro.recarregar()));
    setRelendo(false);
  }

  const [atualizar, atualizando] = useAcaoUnica(() =>
    Promise.all([
      carga.atualizar(),
      whatsapp.carregarStatus(),
      acesso && empresa.consultaSegmentos.refetch(),
      relerTudo(),
    ]),
  );

  // With save keys of their own: what they hold goes when their section is closed.
  const horarios = useHorarios(acesso, aberta === 'identidade');
  // Texts that were never set go by the company: it comes first.
  const topo = useTopo(acesso, aberta === 'marca' && empresa.registro.dados !== null, empresa.registro.atual);
  const proprios = [
    { secao: 'identidade', registro: horarios, oQue: 'O horário de funcionamento', tecla: 'Salvar horários' },
    { secao: 'marca', registro: topo, oQue: 'O topo da página', tecla: 'Salvar topo' },
  ];
  /** The open section's card, where its changes aren't saved yet. */
  const porSalvar = () => proprios.find(({ secao, registro }) => secao === aberta && registro.mudou());
  /** What the section's own save leaves out, and what saves it. */
  const aSalvar = () => {
    const proprio = porSalvar();
    return proprio && `${proprio.oQue} ainda não foi salvo: toque em “${proprio.tecla}” para gravar.`;
  };

  // A closed section keeps its changes for the next save; with the page they would be gone.
  usePerguntaAoSair(
    !salvando && [...registros, horarios, topo].some(({ alterado }) => alterado)
      ? 'O que você mudou nas configurações ainda não foi salvo.'
      : null,
  );

  const ressalva = () => {
    const deOutraSecao = [lembretes, cartoes, avaliacao].some(({ registro }) => registro.mudou());
    return [...empresa.imagens.deFora(), aSalvar(), deOutraSecao && SO_NA_SECAO].filter(Boolean).join('\n\n');
  };

  // One message tells them all, and is put away for all.
  const [falhasVistas, setFalhasVistas] = useState(0);
  const naoLido = essenciais.find(({ erro, erroEm }) => erro && erroEm > falhasVistas);
  return {
    /** The load as the page's frame needs it. */
    carga: {
      ...carga,
      primeiraCarga:
        carga.primeiraCarga ||
        (empresa.registro.carregando && !empresa.registro.erroEm && !empresa.registro.dados),
      mensagem:
        carga.mensagem ??
        (naoLido?.erro
          ? { texto: naoLido.erro, tipo: 'erro' as const, em: naoLido.erroEm, daCarga: true }
          : null),
      fecharMensagem: () => {
        if (carga.mensagem) carga.fecharMensagem();
        else setFalhasVistas(Math.max(...essenciais.map(({ erroEm }) => erroEm)));
      },
      atualizando,
      carregando: atualizando || relendo,
      atualizar: async () => void (await atualizar()),
    },
    acesso,
    empresa,
    avaliacao: { ...avaliacao.registro, mudar: avaliacao.mudar },
    lembretes: lembretes.registro,
    cartoes: { ...cartoes.registro, mudar: cartoes.mudar },
    avancadas: cartoes.avancadas,
    whatsapp,
    landing,
    horarios,
    topo,
    secao,
    abrir: (chave: ChaveSecao) => {
      if (chave === 'whatsapp') void whatsapp.carregarStatus();
      secao.abrir(chave);
    },
    /** Closes the section. What belongs to all stays for the next save; a card's own changes would be gone. */
    fechar: async () => {
      const mensagem = aSalvar();
      if (mensagem && !(await perguntarSair(mensagem))) return;
      porSalvar()?.registro.marcar().descartar();
      secao.fechar();
    },
    salvando,
    faltas,
    salvar: async () => {
      if (!acesso || !aberta) {
        void dialogos.avisar({
          tipo: 'warning',
          titulo: 'Sessão inválida',
          mensagem: 'Faça login novamente para continuar.',
        });
        return;
      }
      await salvar(
        aberta,
        aberta === 'cartoes'
          ? {
              partes: [cartoes.parte],
              faltas,
              // What was saved keeps the form in which it was typed.
              depois: async (salvou) => salvou || cartoes.registro.recarregar(),
              ...TEXTOS_CARTOES,
            }
          : { partes, faltas, depois: relerTudo, ...TEXTOS, ressalva },
      );
    },
  };
}

export type Configuracoes = ReturnType<typeof useConfiguracoes>;

/** What a section's component gets. */
export interface PropsSecao {
  config: Configuracoes;
}
