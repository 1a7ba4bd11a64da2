import { StyleSheet, View } from 'react-native';

import type { Cliente } from '@/services/admin/clientes';
import { Botao } from '@/ui/teclas/Botao';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { JanelaLista } from '@/ui/janelas/JanelaLista';
import { Rodape } from '@/ui/pagina/Rodape';

import type { EstadoCampanha, EventoCampanha } from '../estado';
import { idsDe, type Publicos } from '../publicos';
import type { BuscaDestinatarios } from '../useCampanhas';
import { FiltrosDestinatarios } from './FiltrosDestinatarios';
import { LinhaDestinatario } from './LinhaDestinatario';

interface Props {
  janela: PropsJanela;
  campanha: EstadoCampanha;
  publicos: Publicos;
  busca: BuscaDestinatarios;
  aoMudar: (evento: EventoCampanha) => void;
}

/** Who gets the campaign. */
export function Destinatarios({ janela, campanha, publicos, busca, aoMudar }: Props) {
  const lista = publicos[campanha.publico];
  const escolhidos = new Set(campanha.selecao);
  const inativos = new Set(publicos.inativos);
  const top = new Set(publicos.top_clientes);
  const alternar = (id: number) => aoMudar({ tipo: 'alternar', id });
  return (
    <JanelaLista<Cliente>
      janela={janela}
      icone="people-outline"
      tom="verde"
      sobretitulo="Destinatários"
      titulo="Selecionar clientes"
      apoio="Busque por nome ou telefone e marque quem receberá a campanha."
      data={lista}
      extraData={campanha.selecao}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => (
        <LinhaDestinatario
          cliente={item}
          escolhido={escolhidos.has(Number(item.id))}
          inativo={inativos.has(item)}
          top={top.has(item)}
          aoAlternar={alternar}
        />
      )}
      ListHeaderComponent={
        <FiltrosDestinatarios
          busca={busca}
          publico={campanha.publico}
          aoFiltrar={(publico) => aoMudar({ tipo: 'publico', publico })}
          resumo={`${escolhidos.size} selecionado(s) · ${lista.length} na lista.`}
          aoSelecionarTodos={() => aoMudar({ tipo: 'selecao', ids: idsDe(lista) })}
          aoLimparSelecao={() => aoMudar({ tipo: 'selecao', ids: [] })}
        />
      }
      ListEmptyComponent={
        <View style={estilos.vazia}>
          <EstadoVazio icone="people-outline" titulo="Nenhum cliente encontrado." />
        </View>
      }
      rodape={
        <Rodape folha>
          <Botao texto="Concluir seleção" icone="checkmark" aoTocar={janela.aoFechar} style={estilos.cheio} />
        </Rodape>
      }
    />
  );
}

const estilos = StyleSheet.create({ vazia: { paddingHorizontal: 16 }, cheio: { flex: 1 } });
