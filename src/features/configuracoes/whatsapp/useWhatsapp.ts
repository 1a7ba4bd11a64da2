import { useQuery } from '@tanstack/react-query';

import { buscarStatusWhatsappMobile } from '@/services/configuracoes';
import type { AcessoPainel } from '@/services/guardaPainel';
import { identidade } from '@/services/session';
import { useSessao } from '@/services/useSessao';

const SITUACOES: Record<string, string> = {
  conectado: 'Conectado',
  desconectado: 'Desconectado',
  qr_gerado: 'QR gerado',
  aguardando_qr: 'Aguardando QR',
  aguardando_codigo: 'Aguardando código',
  erro: 'Erro',
  desconhecido: 'Desconhecido',
};

/** The company's WhatsApp connection. */
export function useWhatsapp(acesso: AcessoPainel | null) {
  // eslint-disable-next-line @tanstack/query/exhaustive-deps
  const consulta = useQuery({
    queryKey: ['configuracoes', 'whatsapp', identidade(useSessao())],
    enabled: acesso !== null,
    queryFn: () => buscarStatusWhatsappMobile(acesso!.slug, acesso!.token),
  });
  const informado = String(consulta.data?.status_conexao ?? '').trim();
  const status = informado.toLowerCase() || 'desconhecido';
  return {
    conectado: status === 'conectado',
    /** Something is known of it. */
    conhecido: informado !== '',
    /** What the home says of it. */
    situacao: informado ? (SITUACOES[status] ?? informado) : 'Verificando...',
    numero: String((consulta.data as { numero_whatsapp?: unknown } | undefined)?.numero_whatsapp ?? ''),
    carregarStatus: async () => void (await consulta.refetch()),
  };
}
