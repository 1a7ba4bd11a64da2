import { StyleSheet, View } from 'react-native';

import { Botao } from '@/ui/teclas/Botao';
import { Busca } from '@/ui/campos/Busca';
import { Chips } from '@/ui/escolhas/Chips';
import { Icone } from '@/ui/Icone';
import { useTextoGrande } from '@/ui/larguras';
import { Pilha } from '@/ui/pagina/Pilha';
import { ResumoLista } from '@/ui/pagina/ResumoLista';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { FILTROS_PUBLICO_CAMPANHA, type ChavePublico } from '../publicos';
import type { BuscaDestinatarios } from '../useCampanhas';

interface Props {
  texto: string;
  aoDigitar: (texto: string) => void;
  busca: BuscaDestinatarios;
  publico: ChavePublico;
  aoFiltrar: (publico: ChavePublico) => void;
  resumo: string;
  aoSelecionarTodos: () => void;
  aoLimparSelecao: () => void;
}

/** Above the clients: which of them are listed, and the ways to take them all. */
export function FiltrosDestinatarios(props: Props) {
  const { texto, aoDigitar, busca, publico, aoFiltrar, resumo, aoSelecionarTodos, aoLimparSelecao } = props;
  const textoGrande = useTextoGrande();
  const limpar = () => {
    aoDigitar('');
    if (busca.aplicada || busca.buscando) busca.buscar('');
  };
  return (
    <View style={estilos.painel}>
      <Pilha>
        <Busca
          valor={texto}
          aoMudar={aoDigitar}
          dica="Buscar por nome ou telefone"
          aoBuscar={() => busca.buscar(texto)}
          aoLimpar={limpar}
          buscando={busca.buscando}
        />
        <EstadoDaBusca busca={busca} aoLimpar={limpar} />
      </Pilha>
      <Chips opcoes={FILTROS_PUBLICO_CAMPANHA} escolhido={publico} aoEscolher={aoFiltrar} cheio />
      <Pilha style={estilos.teclas}>
        <Botao
          variante="pequeno"
          compacto
          icone={textoGrande ? undefined : 'checkmark-circle-outline'}
          texto="Selecionar todos"
          desabilitado={busca.buscando}
          aoTocar={aoSelecionarTodos}
          style={estilos.tecla}
        />
        <Botao
          variante="perigo"
          compacto
          icone={textoGrande ? undefined : 'close-circle-outline'}
          texto="Limpar seleção"
          aoTocar={aoLimparSelecao}
          style={estilos.tecla}
        />
      </Pilha>
      <ResumoLista texto={resumo} />
    </View>
  );
}

function EstadoDaBusca({ busca, aoLimpar }: { busca: BuscaDestinatarios; aoLimpar: () => void }) {
  const { aplicada, buscando, falhou } = busca;
  if (!aplicada && !buscando && !falhou) {
    return <Texto papel="apoio">Use a busca para trabalhar melhor com bases grandes.</Texto>;
  }
  return (
    <View accessibilityLiveRegion="polite" style={estilos.estado}>
      {falhou ? (
        <Texto papel="apoio" cor={cores.textoErro} style={estilos.cheio}>
          Não foi possível buscar os clientes.
        </Texto>
      ) : buscando ? (
        <Texto papel="apoio" style={estilos.cheio}>
          Buscando clientes...
        </Texto>
      ) : (
        <>
          <Icone nome="filter-outline" tamanho={18} cor={cores.destaque} />
          <Texto papel="apoio" linhas={1} style={estilos.cheio}>
            {`Filtro aplicado: ${aplicada}`}
          </Texto>
          <Botao variante="link" texto="Limpar" aoTocar={aoLimpar} />
        </>
      )}
    </View>
  );
}

const estilos = StyleSheet.create({
  painel: { gap: 10, paddingTop: 12 },
  estado: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
  cheio: { flex: 1 },
  teclas: { flexDirection: 'row', gap: 8 },
  tecla: { flex: 1 },
});
