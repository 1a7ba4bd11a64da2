/*
 * Draws the search field, the stock chips and the category chips of the products tab, and the line
 * that says how many products were found. The chosen filters live in `filtros` and change through
 * `filtros.filtrar`; the only state kept here is whether the categories are open. Closing them
 * hides the chips but leaves the chosen category in force.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { contar, plural } from '@/lib/texto';
import type { Produto } from '@/services/admin/produtos';
import { Busca } from '@/ui/campos/Busca';
import { Chips } from '@/ui/escolhas/Chips';
import { Pilha } from '@/ui/pagina/Pilha';
import { ResumoLista } from '@/ui/pagina/ResumoLista';
import { Tecla } from '@/ui/teclas/Tecla';
import { espaco } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { categoriasDe, FILTROS_ESTOQUE, mesmaCategoria } from './listas';
import type { Filtros } from './useFiltrosProdutos';

interface Props {
  produtos: readonly Produto[];
  filtros: Filtros;
  total: number;
}

/** Search, stock and category. The categories are behind the key that ends the chips. */
export function FiltrosEstoque({ produtos, filtros, total }: Props) {
  const [abertas, setAbertas] = useState(false);
  const { buscaProduto, filtroEstoque, filtroCategoria } = filtros.produtos;
  // Taken from the products handed in, not from a fixed list, so a category is offered only while
  // `categoriasDe` finds it there.
  const categorias = categoriasDe(produtos);
  // With no categories left, the panel and its key both go, even if `abertas` is still true.
  const aVista = abertas && categorias.length > 0;
  // Out of sight it still holds: an empty list isn't an empty catalogue.
  const em = filtroCategoria && !aVista ? ` em “${filtroCategoria}”` : '';
  // Tapping the chosen category again clears it, and 'Todas' carries the empty value that means no
  // category. The chosen chips are found with `mesmaCategoria` instead of strict equality, the
  // same test that decides whether a tap clears. While the panel is closed, a dot on its key shows
  // that a category is still chosen.
  return (
    <View>
      <Pilha>
        <Busca
          valor={buscaProduto}
          aoMudar={(texto) => filtros.filtrar({ buscaProduto: texto })}
          dica="Buscar produto, categoria ou SKU"
        />
      </Pilha>
      <View
        style={{
          flexDirection: 'row',
          gap: 8,
          paddingTop: 8,
          paddingRight: categorias.length ? espaco.tela : 0,
        }}
      >
        <Chips
          repartem={categorias.length > 0}
          opcoes={FILTROS_ESTOQUE}
          escolhido={filtroEstoque}
          aoEscolher={(valor) => filtros.filtrar({ filtroEstoque: valor })}
          style={{ flexGrow: 1, flexBasis: 0, minWidth: 0 }}
        />
        {categorias.length > 0 && (
          <Tecla
            rotulo={abertas ? 'Fechar categorias' : 'Abrir categorias'}
            icone="pricetags-outline"
            canto="baixoEsquerda"
            contorno
            escolhido={abertas}
            ponto={filtroCategoria !== '' && !abertas}
            aoTocar={() => setAbertas(!abertas)}
          />
        )}
      </View>
      {aVista && (
        <View style={{ paddingTop: 12, gap: 8 }}>
          <Pilha>
            <Texto papel="rotulo">Categorias</Texto>
          </Pilha>
          <Chips
            opcoes={[
              { valor: '', texto: 'Todas', icone: 'apps-outline' },
              ...categorias.map((nome) => ({ valor: nome, texto: nome, icone: 'pricetag-outline' as const })),
            ]}
            escolhido={
              filtroCategoria ? categorias.filter((nome) => mesmaCategoria(nome, filtroCategoria)) : ''
            }
            aoEscolher={(valor) =>
              filtros.filtrar({ filtroCategoria: mesmaCategoria(valor, filtroCategoria) ? '' : valor })
            }
          />
        </View>
      )}
      <ResumoLista
        texto={`${contar(total, 'produto')} ${plural(total, 'encontrado')}${em}`}
        style={{ paddingTop: 12 }}
      />
    </View>
  );
}
