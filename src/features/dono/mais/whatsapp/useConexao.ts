/*
 * Reads the state of the WhatsApp number through a query and changes it through three actions that
 * share one busy flag. Asking for a code or a QR picture stores the reply in the query cache and
 * keeps what the owner must use as a local Vinculo. While that is on show in an open sheet, the
 * state is read again every four seconds until it says connected, which clears the Vinculo. The
 * cache key is the one that useResumos reads, so a stored reply reaches its readers too.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';

import { textoFalha } from '@/lib/falhas';
import { somenteDigitos } from '@/lib/telefone';
import { enviarUmaVez } from '@/services/nucleo/enviarUmaVez';
import {
  buscarWhatsappDono,
  conectarWhatsappQrDono,
  desconectarWhatsappDono,
  gerarCodigoWhatsappDono,
  type WhatsappDono,
} from '@/services/dono/whatsapp';
import { dialogos } from '@/ui/dialogos/dialogos';

import { useDono, whatsappConectado } from '../../contexto';
import { comSessao, ehSessaoExpirada } from '../../sessao';
import { useAcoesToast } from '../../useAcoesToast';
import { useRepetir } from '../../useRepetir';
import { codigoDe } from './regras';

/** What the owner was shown to link the number with. */
type Vinculo = { por: 'codigo'; codigo: string } | { por: 'qr'; imagem: string };

/**
 * One id for linking and unlinking, so ocupado is true for the sheet whichever of them is running.
 */
const POLO = 'conexao';

/** The platform's number: how it stands for the whole console, and what links and unlinks it. */
export function useConexao(visivel: boolean) {
  const { token } = useDono();
  const consultas = useQueryClient();
  const queryKey = ['dono-whatsapp', token];
  const consulta = useQuery({
    queryKey,
    queryFn: () => comSessao(token, () => buscarWhatsappDono(token)),
  });
  const estado = consulta.data ?? null;
  const conectado = whatsappConectado(estado);
  const { error, errorUpdatedAt: falhouEm } = consulta;
  const falha = error ? textoFalha(error, 'Erro ao consultar o WhatsApp.') : '';
  // Each failure is told once, while the sheet is open; what failed before it isn't.
  const contadaEm = useRef(falhouEm);
  useEffect(() => {
    // The time of the last failure identifies it. It is marked as told even with the sheet closed,
    // so opening the sheet later doesn't bring up an old error.
    if (contadaEm.current === falhouEm) return;
    contadaEm.current = falhouEm;
    // An expired login gets no toast here: comSessao has already ended it.
    if (visivel && falha && !ehSessaoExpirada(error)) dialogos.toast({ tipo: 'error', texto: falha });
  }, [visivel, falhouEm, falha, error]);
  const [mostrado, setVinculo] = useState<Vinculo | null>(null);
  // A connection found by any read hides the code or picture at once, before the next turn clears
  // it.
  const vinculo = conectado ? null : mostrado;
  const { executar, ocupado } = useAcoesToast();

  /** A state that was asked for before this reply must not come after it. */
  const guardar = async (resposta: WhatsappDono) => {
    await consultas.cancelQueries({ queryKey });
    consultas.setQueryData(queryKey, resposta);
  };

  useRepetir(visivel && vinculo, 4_000, async () => {
    // Joins a read already under way instead of cancelling it. A failed read doesn't throw here:
    // data is then the last known state, and the turns go on.
    const { data } = await consulta.refetch({ cancelRefetch: false });
    if (!whatsappConectado(data)) {
      // A state without the picture leaves the one that is being read.
      const imagem = data?.qr_image;
      // Only a QR on show takes the new picture; a code stays. The new object is also a new reason
      // for useRepetir, so the next wait starts from zero.
      if (imagem) setVinculo((antes) => (antes?.por === 'qr' ? { por: 'qr', imagem } : antes));
      return;
    }
    setVinculo(null);
    dialogos.toast({ tipo: 'success', texto: 'WhatsApp conectado!' });
  });

  return {
    estado,
    conectado,
    vinculo,
    falha,
    consultando: consulta.isFetching,
    consultar: () => void consulta.refetch(),
    ocupado: ocupado(POLO),
    esquecer: () => setVinculo(null),
    gerarCodigo: (telefone: string) =>
      void executar(POLO, {
        chamar: async () => {
          const resposta = await gerarCodigoWhatsappDono(token, somenteDigitos(telefone));
          const codigo = codigoDe(resposta);
          // A reply without a code counts as a failure, so aoConcluir doesn't run and the reply
          // isn't stored.
          if (codigo) return { resposta, codigo };
          throw new Error(
            resposta.ultimo_erro || 'O WhatsApp não devolveu o código. Tente de novo em instantes.',
          );
        },
        aoConcluir: ({ resposta, codigo }) => {
          void guardar(resposta);
          setVinculo({ por: 'codigo', codigo });
        },
        falha: 'Erro ao gerar o código.',
      }),
    gerarQr: () =>
      void executar(POLO, {
        chamar: () => conectarWhatsappQrDono(token),
        aoConcluir: (resposta) => {
          void guardar(resposta);
          // Set even without a picture, because a Vinculo is what starts the repeated reads, and
          // one of those brings the picture.
          setVinculo({ por: 'qr', imagem: resposta.qr_image ?? '' });
          if (!resposta.qr_image) {
            dialogos.toast({ tipo: 'info', texto: 'Preparando o QR Code... aguarde alguns segundos.' });
          }
        },
        falha: 'Erro ao gerar o QR Code.',
      }),
    desconectar: () =>
      void executar(POLO, {
        confirmar: {
          titulo: 'Desconectar o WhatsApp?',
          mensagem: 'Cobranças e campanhas deixam de sair pelo sistema até você conectar de novo.',
          textoConfirmar: 'Desconectar',
          textoCancelar: 'Cancelar',
          perigo: true,
        },
        chamar: () =>
          enviarUmaVez(
            () => desconectarWhatsappDono(token),
            async () => !whatsappConectado(await buscarWhatsappDono(token)),
          ),
        aoConcluir: (resposta) => {
          // With no reply to store, the state is read from the server instead.
          if (resposta) void guardar(resposta);
          else void consulta.refetch();
          setVinculo(null);
        },
        sucesso: 'WhatsApp desconectado.',
        falha: 'Erro ao desconectar.',
      }),
  };
}

export type Conexao = ReturnType<typeof useConexao>;
