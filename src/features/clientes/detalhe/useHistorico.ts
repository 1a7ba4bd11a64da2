/*
 * Fetches a person's history and lays the client that comes with it over the one from the list.
 * Until an answer brings a client, `aberta` is returned as it is, so there is always a person to
 * show. A failure is both returned as a flag and announced in a dialog.
 */
import { useQuery } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';

import { useTentarDeNovo } from '@/components/tela/useTentarDeNovo';
import { textoFalha } from '@/lib/falhas';
import { buscarHistoricoClienteAdminMobile } from '@/services/clientes';
import type { Acesso } from '@/services/sessao/guardaPainel';
import { dialogos } from '@/ui/dialogos/dialogos';

import { comLido, type Pessoa } from '../pessoa';

const FALHA = 'Não foi possível carregar o histórico do cliente.';

/** The person as listed, and, once they have come, their latest visits and the service's current view of them. */
export function useHistorico(
  aberta: Pessoa,
  acesso: Extract<Acesso, { liberado: true }> | null,
  visivel: boolean,
) {
  const { slug = '', token = '' } = acesso ?? {};
  const tentarDeNovo = useTentarDeNovo();
  // The session and the id are part of the key, so one person's visits are never served for
  // another.
  const consulta = useQuery({
    queryKey: ['clientes', 'historico', slug, token, aberta.id],
    queryFn: () => buscarHistoricoClienteAdminMobile(slug, token, aberta.id),
    enabled: acesso !== null,
    // Each opening asks anew.
    gcTime: 0,
  });

  // Cleared while fetching, so a retry that fails again passes through null and the effect warns
  // once more.
  const falha = consulta.isFetching ? null : consulta.error;
  // Reads the current `visivel` without making it a dependency: showing or hiding the detail
  // doesn't repeat the warning.
  const avisar = useEffectEvent((erro: Error) => {
    if (visivel)
      void dialogos.avisar({
        tipo: 'error',
        titulo: 'Histórico indisponível',
        mensagem: textoFalha(erro, FALHA),
      });
  });
  useEffect(() => {
    if (falha) avisar(falha);
  }, [falha]);

  return {
    pessoa: consulta.data?.cliente ? comLido(aberta, consulta.data.cliente) : aberta,
    historico: consulta.data?.historico ?? [],
    carregandoHistorico: consulta.isFetching,
    falhou: falha !== null,
    tentarDeNovo: () => void tentarDeNovo(consulta),
  };
}
