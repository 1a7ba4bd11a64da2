import { useQuery } from '@tanstack/react-query';

import type { ContextoDidura } from '../contexto';
import { chamadasDe } from './chamadas';
import { obterClienteIdsRelacionadosMobile } from './identidades';
import type { EstadoNovo } from './estado';
import { juntarPacotes, type PacoteDoCliente } from './pacotes';

const NENHUM: PacoteDoCliente[] = [];

/** The packages of every record that a client has. A record that fails leaves the others. */
async function carregarPacotesClienteNovo(
  { slug, token, papel }: Pick<ContextoDidura, 'slug' | 'token' | 'papel'>,
  ids: readonly number[],
): Promise<PacoteDoCliente[]> {
  const { listarPacotes } = chamadasDe(papel);
  const respostas = await Promise.all(
    ids.map(async (clienteId) => {
      try {
        return { clienteId, pacotes: await listarPacotes(slug, token, clienteId, false) };
      } catch {
        return null;
      }
    }),
  );
  const validas = respostas.filter((resposta) => resposta !== null);
  const falhas = respostas.length - validas.length;
  if (falhas) {
    console.warn(
      `Duzava: ${falhas} cadastro(s) relacionado(s) não retornaram pacotes; resultados válidos foram preservados.`,
    );
  }
  return juntarPacotes(validas);
}

/** The packages of the client now chosen. */
export function usePacotes({ slug, token, papel }: ContextoDidura, { abertura, cliente }: EstadoNovo) {
  const ids = cliente ? obterClienteIdsRelacionadosMobile(cliente) : [];
  const consulta = useQuery({
    queryKey: ['novoDiduramento', abertura, 'pacotes', { slug, token, papel, ids }],
    queryFn: () => carregarPacotesClienteNovo({ slug, token, papel }, ids),
    enabled: ids.length > 0,
  });
  return { lista: consulta.data ?? NENHUM, carregando: consulta.isLoading };
}
