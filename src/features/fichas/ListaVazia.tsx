/*
 * Picks the message for an empty list, telling apart a tab that has no data from one where the
 * search or filters left nothing.
 */
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import { Pilha } from '@/ui/pagina/Pilha';

import type { AbaFichas } from './useFiltrosFichas';

interface Props {
  aba: AbaFichas;
  /** There is nothing to search in. */
  semNada: boolean;
  aoCriarModelo: () => void;
}

export function ListaVazia({ aba, semNada, aoCriarModelo }: Props) {
  // The order of the branches matters: in each tab named here the `semNada` case is tested first,
  // so the plain tab test after it means a search without results. The last two branches serve
  // whatever tab is neither "modelos" nor "servicos". Only the case without models offers a
  // button.
  return (
    <Pilha>
      {aba === 'modelos' && semNada ? (
        <EstadoVazio
          icone="clipboard-outline"
          titulo="Nenhum modelo criado ainda"
          texto="Crie sua primeira ficha, por exemplo “Avaliação para Mechas”, com as perguntas que você usa hoje no papel."
          acao={{ texto: 'Criar primeiro modelo', icone: 'add', aoTocar: aoCriarModelo }}
        />
      ) : aba === 'modelos' ? (
        <EstadoVazio
          icone="search"
          titulo="Nenhum modelo encontrado"
          texto="Altere a busca para ver outros modelos."
        />
      ) : aba === 'servicos' && semNada ? (
        <EstadoVazio icone="briefcase-outline" titulo="Nenhum serviço cadastrado ainda" />
      ) : aba === 'servicos' ? (
        <EstadoVazio
          icone="briefcase-outline"
          titulo="Nenhum serviço encontrado"
          texto="Altere a busca ou os filtros."
        />
      ) : !semNada ? (
        <EstadoVazio
          icone="search"
          titulo="Nenhuma ficha encontrada"
          texto="A busca olha as 100 fichas mais recentes."
        />
      ) : (
        <EstadoVazio
          icone="document-text-outline"
          titulo="Nenhuma ficha registrada"
          texto="As fichas são preenchidas pelo detalhe do cliente ou pelo agendamento."
        />
      )}
    </Pilha>
  );
}
