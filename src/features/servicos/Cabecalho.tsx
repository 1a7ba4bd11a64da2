/*
 * Draws the top of the services screen: the two creation buttons, the counts, the category strip
 * and the filter row. Data comes in through `dados` and the filters through `filtros`, while taps
 * leave through the callbacks, so the only state kept here is whether the hint is open. Having no
 * category changes the whole header: both ways to create a service are disabled and the hint shows
 * by itself.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { Botao } from '@/ui/teclas/Botao';
import { CabecaPetala } from '@/ui/pagina/CabecaPetala';
import { Cartao } from '@/ui/pagina/Cartao';
import { Contagens } from '@/ui/pagina/Contagens';
import { useEstreita } from '@/ui/larguras';
import { Pilha } from '@/ui/pagina/Pilha';
import { Surgir } from '@/ui/pagina/Surgir';
import { Tecla } from '@/ui/teclas/Tecla';
import { cores } from '@/ui/tema';
import { TituloSecao } from '@/ui/pagina/TituloSecao';

import type { AcaoCategoria } from './categorias/CartaoCategoria';
import { FaixaCategorias } from './categorias/FaixaCategorias';
import { contagens, type FiltrosServicos } from './lista';
import { LinhaFiltros } from './LinhaFiltros';
import type { DadosCatalogo } from './useTelaServicos';

import type { CategoriaServico } from '@/services/admin/catalogo';

/**
 * The component names the props it uses itself; the remaining two, `emCurso` and `aoAgir`, are
 * gathered in `faixa` and spread on the category strip. A prop added here without being named in
 * the signature goes to the strip as well.
 */
interface Props {
  dados: DadosCatalogo;
  atualizando: boolean;
  filtros: FiltrosServicos;
  /**
   * Takes only the fields that change: the strip's first card sends just `{ categoria: null }`,
   * which drops the category choice and names no other filter.
   */
  filtrar: (campos: Partial<FiltrosServicos>) => void;
  /** How many services the filters leave. */
  total: number;
  aoCriarServico: () => void;
  aoCriarCategoria: () => void;
  /**
   * Asked per category, and undefined means that nothing is under way on that one.
   */
  emCurso: (categoria: CategoriaServico) => string | undefined;
  aoAgir: (acao: AcaoCategoria, categoria: CategoriaServico) => void;
}

/** Everything above the services. */
export function Cabecalho({
  dados,
  atualizando,
  filtros,
  filtrar,
  total,
  aoCriarServico,
  aoCriarCategoria,
  ...faixa
}: Props) {
  const { servicos, categorias } = dados;
  // Counts categories, not services, and locks the button and the section's "Novo" key together,
  // so both entries to the service form follow one rule.
  const semCategoria = categorias.length === 0;
  const estreita = useEstreita();
  const [dica, setDica] = useState(false);
  // With no category the hint cannot be hidden, and the key that toggles it is left out. With one
  // or more categories, `dica` alone decides.
  const comDica = dica || semCategoria;
  return (
    <View>
      <Pilha style={{ flexDirection: 'row' }}>
        <Botao
          texto="Novo serviço"
          icone={estreita ? undefined : 'add'}
          desabilitado={semCategoria}
          aoTocar={aoCriarServico}
          style={{ flex: 1 }}
        />
        <Botao
          variante="secundario"
          aoLado
          texto="Nova categoria"
          aoTocar={aoCriarCategoria}
          // A key at rest sinks by the height of its rim.
          style={[{ flex: 1 }, semCategoria && { alignSelf: 'flex-end' }]}
        />
      </Pilha>
      <Surgir>
        <Contagens itens={contagens(servicos, categorias)} />
      </Surgir>
      <TituloSecao
        sobretitulo="ORGANIZAÇÃO"
        titulo="Categorias"
        apoio={
          atualizando ? 'Atualizando serviços e categorias...' : 'Deslize para navegar, filtrar ou editar.'
        }
        acao={{ texto: 'Nova', icone: 'add', aoTocar: aoCriarCategoria }}
        junto={
          !semCategoria && (
            <Tecla
              rotulo={dica ? 'Ocultar dica' : 'Mostrar dica'}
              icone="bulb-outline"
              tamanho={28}
              escolhido={dica}
              cor={cores.iconeEscolhido}
              aoTocar={() => setDica(!dica)}
            />
          )
        }
      />
      {comDica && <Dica />}
      <FaixaCategorias
        {...faixa}
        categorias={categorias}
        servicos={servicos}
        escolhida={filtros.categoria}
        aoVerTodos={() => filtrar({ categoria: null })}
      />
      <TituloSecao
        sobretitulo="CATÁLOGO"
        titulo="Serviços cadastrados"
        apoio="Categoria, preço, duração, profissionais e desempenho."
        acao={{ texto: 'Novo', icone: 'add', aoTocar: aoCriarServico, desabilitado: semCategoria }}
      />
      <LinhaFiltros filtros={filtros} filtrar={filtrar} total={total} />
    </View>
  );
}

/**
 * Sits outside the component because it depends on no props or state.
 */
const Dica = () => (
  <Pilha style={{ paddingBottom: 8 }}>
    <Cartao>
      <CabecaPetala
        icone="bulb-outline"
        titulo="Comece pelas categorias"
        apoio="Cadastre primeiro uma categoria para organizar seus serviços. Ex.: Cortes, Barba, Unhas, Lash ou Estética."
      />
    </Cartao>
  </Pilha>
);
