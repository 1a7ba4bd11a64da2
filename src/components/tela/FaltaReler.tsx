import { useIsFetching, useQueryClient, type QueryKey } from '@tanstack/react-query';
import { View } from 'react-native';

import { semLogin } from '@/services/nucleo/moduloApi';
import { FaixaMensagem } from '@/ui/pagina/FaixaMensagem';
import { Botao } from '@/ui/teclas/Botao';

import { useTentarDeNovo } from './useTentarDeNovo';

interface Props {
  /** What couldn't be read, or is older than what was done since. */
  texto: string;
  /** The load that reads it, by the beginning of its key: a page's is its area. */
  de: QueryKey;
}

/** In place of a list that couldn't be read, or above one that is old: nobody takes it for "none", or for today's. */
export function FaltaReler({ texto, de }: Props) {
  const consultas = useQueryClient();
  const daqui = { queryKey: de, type: 'active' } as const;
  const lendo = useIsFetching(daqui) > 0;
  const tentarDeNovo = useTentarDeNovo();
  const falha = () => {
    const falhas = consultas
      .getQueryCache()
      .findAll(daqui)
      .map(({ state }) => state.error);
    return { error: falhas.find(semLogin) };
  };
  return (
    <View style={{ gap: 8 }}>
      <FaixaMensagem tipo={lendo ? 'neutra' : 'error'} texto={lendo ? 'Carregando...' : texto} />
      <Botao
        variante="pequeno"
        icone="refresh"
        texto="Tentar novamente"
        ocupado={lendo}
        aoTocar={() =>
          void tentarDeNovo({ ...falha(), refetch: () => consultas.refetchQueries(daqui).then(falha) })
        }
      />
    </View>
  );
}
