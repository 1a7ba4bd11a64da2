import { useQuery } from '@tanstack/react-query';

import { useTentarDeNovo } from '@/components/tela/useTentarDeNovo';
import { naoOferecida } from '@/services/nucleo/moduloApi';

import type { ContextoDidura } from '../contexto';
import { chamadasDe } from './chamadas';
import { clienteIdsDe } from './estadoCliente';
import { juntarPacotes, type PacoteDoCliente } from './pacotes';
import type { EstadoNovo } from './tipos';
import { useRelerClientes } from './useRelerClientes';

interface Pacotes {
  lista: PacoteDoCliente[];
  /** Why some records' packages couldn't be read: nobody can say that there are no others. */
  falha?: unknown;
}

const NENHUM: Pacotes = { lista: [] };

/** The packages of every record that a client has. A record that fails leaves the others, and what was read of it before. */
async function carregarPacotesClienteNovo(
  { slug, token, papel }: Pick<ContextoDidura, 'slug' | 'token' | 'papel'>,
  ids: readonly number[],
  antes: readonly PacoteDoCliente[] = [],
): Promise<Pacotes> {
  const { listarPacotes } = chamadasDe(papel);
  let falhas = 0;
  let porque: unknown;
  const respostas = await Promise.all(
    ids.map(async (clienteId) => {
      try {
        return { clienteId, pacotes: await listarPacotes(slug, token, clienteId, false) };
      } catch (falha) {
        falhas += 1;
        if (!naoOferecida(falha)) porque = falha;
        return { clienteId, pacotes: antes.filter((pacote) => pacote._cliente_id_origem === clienteId) };
      }
    }),
  );
  if (falhas) {
    console.warn(
      `Duzava: ${falhas} cadastro(s) relacionado(s) não retornaram pacotes; resultados válidos foram preservados.`,
    );
  }
  return { lista: juntarPacotes(respostas), falha: porque };
}

/** The packages of whom the booking is for: by her id, and by all that belong to her once her record is there. */
export function usePacotes(contexto: ContextoDidura, estado: EstadoNovo) {
  const { slug, token, papel, estadoClientes } = contexto;
  const { abertura, cliente, naoIdentificado } = estado;
  const ids = clienteIdsDe(estado);
  const consulta = useQuery({
    queryKey: ['novoDiduramento', abertura, 'pacotes', ids, { slug, token, papel }],
    queryFn: ({ client, queryKey }) =>
      carregarPacotesClienteNovo({ slug, token, papel }, ids, client.getQueryData<Pacotes>(queryKey)?.lista),
    enabled: ids.length > 0,
    // What is known of her stays, and with it a credit that was chosen, while her other records are asked.
    placeholderData: (anteriores, consultaAnterior) =>
      (consultaAnterior?.queryKey[3] as number[] | undefined)?.some((outro) => ids.includes(outro))
        ? anteriores
        : undefined,
  });
  const { lista, falha } = consulta.data ?? NENHUM;
  const falhou = falha !== undefined;
  const tentarDeNovo = useTentarDeNovo();
  const relerClientes = useRelerClientes();
  const reler = async () => (await consulta.refetch()).data;
  // Whoever couldn't be looked for among the clients may be one of them, and have packages.
  const semBusca = !cliente && !naoIdentificado && estadoClientes;
  return {
    lista,
    falhou: semBusca === 'falhou' || (falhou && !consulta.isFetching),
    carregando:
      semBusca === 'lendo' ||
      consulta.isLoading ||
      ((falhou || consulta.isPlaceholderData) && consulta.isFetching),
    consultar: () => {
      if (semBusca === 'falhou') relerClientes();
      if (ids.length)
        void tentarDeNovo({ error: falha, refetch: async () => ({ error: (await reler())?.falha }) });
    },
    /** As they are now, and as they were where they couldn't be read again. */
    lerAgora: async () => (await reler())?.lista,
  };
}
