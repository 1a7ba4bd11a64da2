/*
 * Shows the packages on sale as a searchable list, under four figures, a notice about pending
 * purchases and the key for a new package. The search text and the chosen filter live here as
 * local state, while the packages come from the shared data and the actions from the props. Each
 * card's keys lead back here: editing goes through the actions and ends in the editor window, and
 * the other key hands its package straight to the switching action.
 */
import { useDeferredValue, useState } from 'react';

import type { Pacote } from '@/services/admin/pacotes';
import { Botao } from '@/ui/teclas/Botao';
import { Busca } from '@/ui/campos/Busca';
import { Chips } from '@/ui/escolhas/Chips';
import { CartaoIndicador, GradeIndicadores } from '@/ui/pagina/CartaoIndicador';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import { Pilha } from '@/ui/pagina/Pilha';

import { PaginaLista } from '../Pagina';
import { AlertaPendentes } from './AlertaPendentes';
import { CartaoPacote } from './CartaoPacote';
import {
  filtrarPacotes,
  indicadoresCatalogo,
  PACOTE_VAZIO,
  rascunhoDoPacote,
  type FiltroPacotes,
} from './rascunhoPacote';
import type { PropsSegmento } from './segmento';

/**
 * The values are what filtrarPacotes receives, so a new choice needs both an entry here and a case
 * in FiltroPacotes.
 */
const FILTROS: readonly { valor: FiltroPacotes; texto: string }[] = [
  { valor: 'todos', texto: 'Todos' },
  { valor: 'ativos', texto: 'Ativos' },
  { valor: 'inativos', texto: 'Inativos' },
];

/** The packages that the company sells. */
export function Catalogo({ tela, dados, acoes, abrir }: PropsSegmento) {
  const [buscaPacotes, setBuscaPacotes] = useState('');
  const [filtroPacotes, setFiltroPacotes] = useState<FiltroPacotes>('ativos');
  // The field shows each letter at once, while the list is filtered by this later copy, so a long
  // catalogue does not hold up the typing.
  const procurada = useDeferredValue(buscaPacotes);
  const abrirNovoPacote = () => abrir({ tipo: 'pacote', rascunho: PACOTE_VAZIO });
  // The editor opens from the callback, with the draft built from the package handed to it and not
  // from the card's own. Until that callback runs, no window opens.
  const editar = (pacote: Pacote) =>
    acoes.abrirEditarPacote(pacote, (lido) => abrir({ tipo: 'pacote', rascunho: rascunhoDoPacote(lido) }));

  // The search and the filter narrow only the list: the figures in the header get the whole
  // dados.pacotes and stay the same while somebody types. The busy state is asked for per package
  // id, so one card's action leaves the others usable.
  return (
    <PaginaLista
      tela={tela}
      dados={dados}
      data={filtrarPacotes(dados.pacotes, filtroPacotes, procurada)}
      keyExtractor={({ id }) => String(id)}
      cabecalho={
        <>
          <Indicadores pacotes={dados.pacotes} />
          <Pilha espacamento={12}>
            <AlertaPendentes compras={dados.compras} aoTocar={tela.abrirComprasPendentes} />
            <Busca valor={buscaPacotes} aoMudar={setBuscaPacotes} dica="Buscar pacote" />
          </Pilha>
          <Chips opcoes={FILTROS} escolhido={filtroPacotes} aoEscolher={setFiltroPacotes} />
          <Pilha>
            <Botao texto="Novo pacote" icone="add" aoTocar={abrirNovoPacote} />
          </Pilha>
        </>
      }
      ListEmptyComponent={
        <Pilha>
          <EstadoVazio
            icone="layers-outline"
            titulo="Nenhum pacote encontrado"
            texto="Ajuste os filtros ou crie um novo pacote."
          />
        </Pilha>
      }
      renderItem={({ item }) => (
        <CartaoPacote
          pacote={item}
          logo={dados.logo}
          emCurso={acoes.qual(item.id)}
          aoEditar={() => editar(item)}
          aoAlternar={() => acoes.alternarAtivacaoPacote(item)}
        />
      )}
    />
  );
}

function Indicadores({ pacotes }: { pacotes: readonly Pacote[] }) {
  // The first three are turned into text below, while catalogo is passed on as it comes, already
  // fit for display.
  const { ativos, creditos, contratos, catalogo } = indicadoresCatalogo(pacotes);
  return (
    <GradeIndicadores>
      <CartaoIndicador
        icone="layers-outline"
        rotulo="Pacotes ativos"
        valor={String(ativos)}
        dica="Disponíveis para venda"
      />
      <CartaoIndicador
        icone="ticket-outline"
        tom="violeta"
        rotulo="Créditos"
        valor={String(creditos)}
        dica="Sessões do catálogo"
      />
      <CartaoIndicador
        icone="people-outline"
        tom="azul"
        rotulo="Contratos"
        valor={String(contratos)}
        dica="Contratos em aberto"
      />
      <CartaoIndicador
        icone="cash-outline"
        tom="verde"
        rotulo="Catálogo"
        valor={catalogo}
        dica="Soma dos pacotes ativos"
      />
    </GradeIndicadores>
  );
}
