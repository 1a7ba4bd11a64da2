import { StyleSheet, View } from 'react-native';

import { emVozAlta } from '@/ui/base/plataforma';
import { Botao } from '@/ui/teclas/Botao';
import { Busca } from '@/ui/campos/Busca';
import { Chips } from '@/ui/escolhas/Chips';
import { Icone } from '@/ui/Icone';
import { useTextoGrande } from '@/ui/larguras';
import { Pilha } from '@/ui/pagina/Pilha';
import { ResumoLista } from '@/ui/pagina/ResumoLista';
import { Rodinha } from '@/ui/Rodinha';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { FILTROS_PUBLICO_CAMPANHA, type ChavePublico } from '../publicos';
import type { BuscaDestinatarios } from '../useCampanhas';
import { CabecaPainel } from './CabecaPainel';

interface Props {
  busca: BuscaDestinatarios;
  publico: ChavePublico;
  aoFiltrar: (publico: ChavePublico) => void;
  resumo: string;
  aoSelecionarTodos: () => void;
  aoLimparSelecao: () => void;
}

/** Above the clients: which of them are listed, and the ways to take them all. */
export function FiltrosDestinatarios(props: Props) {
  const { busca, publico, aoFiltrar, resumo, aoSelecionarTodos, aoLimparSelecao } = props;
  const textoGrande = useTextoGrande();
  return (
    <View style={estilos.painel}>
      <Pilha>
        <CabecaPainel
          icone="search-outline"
          tom="verde"
          sobretitulo="Busca"
          titulo="Filtrar clientes"
          apoio="Use a busca para trabalhar melhor com bases grandes."
        />
        <Busca
          valor={busca.texto}
          aoMudar={busca.digitar}
          dica="Buscar por nome ou telefone"
          aoBuscar={busca.buscar}
          semTecla
        />
        <EstadoDaBusca {...busca} />
      </Pilha>
      <Chips opcoes={FILTROS_PUBLICO_CAMPANHA} escolhido={publico} aoEscolher={aoFiltrar} cheio />
      <Pilha style={estilos.teclas}>
        <Botao
          variante="pequeno"
          compacto
          icone={textoGrande ? undefined : 'search'}
          texto="Buscar"
          ocupado={busca.buscando}
          aoTocar={busca.buscar}
          style={estilos.tecla}
        />
        <Botao
          variante="pequeno"
          compacto
          icone={textoGrande ? undefined : 'backspace-outline'}
          texto="Limpar"
          aoTocar={busca.limpar}
          style={estilos.tecla}
        />
      </Pilha>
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
      <ResumoLista icone="checkmark-done" texto={resumo} />
    </View>
  );
}

/** Which search gave the list below, and beside it that the next one is on its way: its place is kept. */
function EstadoDaBusca({ aplicada, buscando, falhou }: BuscaDestinatarios) {
  return (
    <View {...emVozAlta}>
      <View style={estilos.estado}>
        {aplicada !== '' && <Icone nome="filter-outline" tamanho={18} cor={cores.destaque} />}
        <Texto papel="apoio" linhas={1} style={estilos.encolhe}>
          {aplicada ? `Filtro aplicado: ${aplicada}` : '\u00a0'}
        </Texto>
        {buscando && (
          <>
            <Rodinha tamanho={14} />
            <Texto papel="apoio">Buscando...</Texto>
          </>
        )}
      </View>
      {falhou && (
        <Texto papel="apoio" cor={cores.textoErro}>
          Não foi possível buscar os clientes.
        </Texto>
      )}
    </View>
  );
}

const estilos = StyleSheet.create({
  painel: { gap: 10, paddingTop: 12 },
  estado: { minHeight: 20, flexDirection: 'row', alignItems: 'center', gap: 6 },
  encolhe: { flexShrink: 1 },
  teclas: { flexDirection: 'row', gap: 8 },
  tecla: { flex: 1 },
});
