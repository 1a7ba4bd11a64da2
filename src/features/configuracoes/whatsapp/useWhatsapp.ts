/*
 * Gives the settings screen the state of the company's WhatsApp connection together with the
 * actions on it. A connection object outside React holds the state, and the hook subscribes to it,
 * reads the status at once and every 30 seconds, and closes it on leaving. Another slug or token
 * brings a new connection.
 */
import { useEffect, useState, useSyncExternalStore } from 'react';

import { formatarTelefone } from '@/lib/telefone';
import { resolverUrlArquivo } from '@/services/configuracoes';
import type { AcessoPainel } from '@/services/sessao/guardaPainel';
import { dialogos } from '@/ui/dialogos/dialogos';

import { confirmarDesconectarWhatsapp, gerarCodigoPareamentoWhatsapp, gerarQrCodeWhatsapp } from './acoes';
import { criarConexao, type Conexao } from './conexao';
import { estadoDe, situacaoDe } from './regras';

const RELEITURA_MS = 30_000;

/** The company's WhatsApp connection, followed as long as the settings are open. */
export function useWhatsapp(acesso: AcessoPainel | null) {
  const { slug = '', token = '' } = acesso ?? {};
  const [conexao, setConexao] = useState(() => criarConexao(slug, token));
  // Setting state while rendering makes React render again at once with the new connection, before
  // anything of the old company is shown. The effect's cleanup then closes the old one.
  if (conexao.slug !== slug || conexao.token !== token) setConexao(criarConexao(slug, token));
  // ler returns the same object until mudar replaces it; a new object on each call would make
  // React render without end.
  const estado = useSyncExternalStore(conexao.ouvir, conexao.ler, conexao.ler);
  /** Null: nothing typed, so that the company's own number stands in. */
  const [numeroPareamento, setNumeroPareamento] = useState<string | null>(null);

  useEffect(() => {
    // Without a session nothing is read, and the state stays at its initial values.
    if (!conexao.slug || !conexao.token) return undefined;
    void conexao.carregarStatusWhatsapp();
    const releitura = setInterval(() => void conexao.carregarStatusWhatsapp(), RELEITURA_MS);
    return () => {
      clearInterval(releitura);
      conexao.encerrar();
    };
  }, [conexao]);

  // The session is checked when the button is pressed; without one a warning appears and the
  // action isn't run.
  const comSessao = (acao: (conexao: Conexao) => Promise<void>) => async () => {
    if (conexao.slug && conexao.token) return acao(conexao);
    void dialogos.avisar({
      tipo: 'warning',
      titulo: 'Sessão inválida',
      mensagem: 'Faça login novamente para continuar.',
    });
  };

  const { status } = estado;
  const chave = estadoDe(status);
  // Before the first status arrives the key is already 'desconhecido', so this flag is what tells
  // "not read yet" from a reported state.
  const conhecido = Boolean(status?.status_conexao?.trim());
  return {
    ...estado,
    conectado: chave === 'conectado',
    /** Something is known of it. */
    conhecido,
    /** What the home says of it. */
    situacao: conhecido ? situacaoDe(chave).texto : 'Verificando...',
    chave,
    numero: formatarTelefone(status?.numero_whatsapp),
    enderecoQr: resolverUrlArquivo(estado.qr || status?.qr_image),
    numeroPareamento,
    setNumeroPareamento,
    carregarStatus: conexao.carregarStatusWhatsapp,
    // The number comes with each call, so the wrapped action is built and run on the spot.
    gerarCodigo: (numero: string) => comSessao((atual) => gerarCodigoPareamentoWhatsapp(atual, numero))(),
    gerarQrCode: comSessao(gerarQrCodeWhatsapp),
    desconectar: comSessao(confirmarDesconectarWhatsapp),
  };
}

export type Whatsapp = ReturnType<typeof useWhatsapp>;
