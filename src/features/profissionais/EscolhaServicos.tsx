/*
 * Lists services to tick, with a search and buttons that act on many at once. The chosen ids and
 * the search text belong to the caller; this window filters, shows and reports. Changes go out as
 * functions from the old id list to the new one, with no draft to confirm, so the OK key merely
 * closes the window.
 */
import { View } from 'react-native';

import { LinhaServico } from '@/components/LinhaServico';
import { algumContem } from '@/lib/texto';
import { alternar, normalizarIdsNumericos } from '@/lib/valores';
import type { Servico } from '@/services/admin/catalogo';
import { Botao } from '@/ui/teclas/Botao';
import { Busca } from '@/ui/campos/Busca';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { JanelaLista } from '@/ui/janelas/JanelaLista';
import { Pilha } from '@/ui/pagina/Pilha';
import { Tecla } from '@/ui/teclas/Tecla';

interface Props extends PropsJanela {
  servicos: readonly Servico[];
  escolhidos: readonly number[];
  busca: string;
  aoBuscar: (texto: string) => void;
  /**
   * Receives a function, not a finished list. The caller should apply it to its latest ids, so
   * that two quick taps build on each other instead of the second undoing the first.
   */
  aoMudar: (muda: (antes: number[]) => number[]) => void;
}

/** Ticks services; each tap holds at once. */
export function EscolhaServicos({ servicos, escolhidos, busca, aoBuscar, aoMudar, ...janela }: Props) {
  const visiveis = servicos.filter((s) => algumContem([s.nome, s.categoria_nome, s.descricao], busca));
  // Adds to the selection and doesn't replace it, so services chosen earlier but hidden by the
  // search stay chosen. With 3 chosen and 3 and 5 visible, normalizarIdsNumericos receives 3, 3, 5
  // and has to settle the repeat.
  const selecionarTodosServicosVisiveis = () =>
    aoMudar((antes) => normalizarIdsNumericos([...antes, ...visiveis.map(({ id }) => id)]));
  // The ticks come from escolhidos, which isn't part of data, so extraData is what tells the list
  // to redraw its rows when only the selection changes. A service without an id gets a key from
  // its position, such as sem-id-0. "Limpar" empties the whole selection, including services the
  // search hides.
  return (
    <JanelaLista
      janela={janela}
      sobretitulo="Serviços"
      titulo="Selecionar serviços"
      depois={<Tecla rotulo="OK" texto="OK" canto="baixoEsquerda" aoTocar={janela.aoFechar} />}
      data={visiveis}
      keyExtractor={({ id }, i) => String(id ?? `sem-id-${i}`)}
      extraData={escolhidos}
      ListHeaderComponent={
        <Pilha style={{ paddingVertical: 12 }}>
          <Busca valor={busca} aoMudar={aoBuscar} dica="Buscar serviço" />
          <View style={{ flexDirection: 'row', gap: 8 }}>
            <Botao
              variante="pequeno"
              texto="Selecionar visíveis"
              desabilitado={!visiveis.length}
              aoTocar={selecionarTodosServicosVisiveis}
              style={{ flex: 1 }}
            />
            <Botao
              variante="pequeno"
              texto="Limpar"
              desabilitado={!escolhidos.length}
              aoTocar={() => aoMudar(() => [])}
            />
          </View>
        </Pilha>
      }
      ListEmptyComponent={
        <Pilha>
          <EstadoVazio icone="search" titulo="Nenhum serviço encontrado" />
        </Pilha>
      }
      renderItem={({ item: servico }) => {
        // The chosen ids are numbers and includes compares strictly, so an id of "5" has to become
        // 5 before it can match.
        const id = Number(servico.id);
        return (
          <LinhaServico
            caixa
            servico={servico}
            detalhe={servico.categoria_nome || 'Sem categoria'}
            escolhido={escolhidos.includes(id)}
            aoTocar={() => aoMudar((antes) => alternar(antes, id))}
          />
        );
      }}
    />
  );
}
