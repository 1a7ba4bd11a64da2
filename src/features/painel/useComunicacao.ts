import { useQuery } from '@tanstack/react-query';
import { useIsFocused } from 'expo-router';
import { useId, useState } from 'react';

import { abrirLink, podeAbrir } from '@/lib/device/links';
import { dispensavel, textoFalha } from '@/lib/falhas';
import { useAcaoUnica } from '@/lib/useAcaoUnica';
import {
  buscarComunicacaoPendenteAdminMobile,
  marcarComunicacaoVisualizadaAdminMobile,
} from '@/services/admin/painel';
import { carregarSessao } from '@/services/session';

/** The platform's news, asked for once each time the page is opened anew. */
export function useComunicacao(acesso: { slug: string; token: string } | null) {
  const abertura = useId();
  const emFoco = useIsFocused();
  const [encerrada, setEncerrada] = useState(false);
  const { data: comunicacaoPendente = null } = useQuery({
    queryKey: ['admin', 'comunicacao', abertura, acesso?.slug, acesso?.token],
    queryFn: () =>
      dispensavel(
        buscarComunicacaoPendenteAdminMobile(acesso?.slug ?? '', acesso?.token ?? ''),
        null,
        'Nao foi possivel carregar comunicacao do sistema:',
      ),
    enabled: acesso !== null,
    staleTime: Infinity,
    gcTime: 0,
  });

  /** Never fails: without the mark the server offers it again another day. */
  async function registrarVisualizacaoComunicacaoAtual(): Promise<boolean> {
    if (!comunicacaoPendente?.id) return false;
    try {
      const sessao = await carregarSessao();
      if (!sessao?.slug || !sessao.token) throw new Error('Sessão não encontrada.');
      await marcarComunicacaoVisualizadaAdminMobile(sessao.slug, sessao.token, comunicacaoPendente.id);
      return true;
    } catch (erro) {
      console.warn('Não foi possível marcar comunicação como visualizada:', textoFalha(erro));
      return false;
    }
  }

  // One latch for both buttons: the first tap decides.
  const [encerrar, marcandoComunicacao] = useAcaoUnica(async (link?: string) => {
    if (link && !(await podeAbrir(link))) {
      console.warn('Link da comunicação não pode ser aberto:', link);
      return;
    }
    await registrarVisualizacaoComunicacaoAtual();
    setEncerrada(true);
    if (link && !(await abrirLink(link))) console.warn('Não foi possível abrir link da comunicação:', link);
  });

  return {
    comunicacaoPendente,
    // A screen opened over this one is not interrupted: the news waits for the way back.
    comunicacaoVisivel: !!comunicacaoPendente && !encerrada && emFoco,
    marcandoComunicacao,
    confirmarComunicacaoSistema: () => encerrar(),
    abrirLinkComunicacaoSistema: async () => {
      const link = comunicacaoPendente?.link_url?.trim();
      if (link) await encerrar(link);
    },
  };
}
