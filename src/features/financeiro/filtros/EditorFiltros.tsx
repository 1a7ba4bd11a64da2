/*
 * Edits a draft of the screen's filters in a full-screen form: a period, five pick-lists and a
 * search text. The controls change only the draft. Applying checks the period, then hands the
 * whole draft to the parent and closes; the parent hears of it in no other way. The pick-lists
 * share a single window, and the value it is opened with says which filter is being chosen.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { FaltaReler } from '@/components/tela/FaltaReler';
import { FotoRegistro } from '@/components/FotoRegistro';
import { formatarData } from '@/lib/datas';
import { Botao } from '@/ui/teclas/Botao';
import { Busca } from '@/ui/campos/Busca';
import { CampoCalendario } from '@/ui/campos/CampoCalendario';
import { CampoEscolha } from '@/ui/campos/CampoEscolha';
import { Cartao } from '@/ui/pagina/Cartao';
import { Chips } from '@/ui/escolhas/Chips';
import { EditorTelaCheia } from '@/ui/janelas/EditorTelaCheia';
import { Icone } from '@/ui/Icone';
import { Janela, type PropsJanela } from '@/ui/janelas/Janela';
import { LadoALado } from '@/ui/pagina/LadoALado';
import { Rodape } from '@/ui/pagina/Rodape';
import { Tecla } from '@/ui/teclas/Tecla';
import { cores } from '@/ui/tema';
import { useAbertura } from '@/ui/janelas/useAbertura';
import { useFaltas } from '@/ui/campos/useFaltas';

import { avisarFalta } from '../alertas';
import {
  conferirPeriodo,
  filtrosIniciais,
  intervaloPeriodo,
  type Filtros,
  type Opcoes,
} from '../modelo/filtros';
import { montarSelecao, type CampoSelecao } from '../modelo/selecao';
import { PERIODOS_FINANCEIRO, type Periodo } from '../modelo/tabelas';
import { FolhaSelecao } from './FolhaSelecao';

interface Props extends PropsJanela {
  inicial: Filtros;
  opcoes: Opcoes;
  /** No report has named them yet. */
  semOpcoes: boolean;
  hoje: string;
  aoAplicar: (filtros: Filtros) => void;
}

/**
 * Built once for all renders, since nothing here depends on the props.
 */
const PERIODOS = PERIODOS_FINANCEIRO.map(({ valor, label }) => ({
  valor,
  texto: label,
  icone: 'calendar-outline' as const,
}));

const SELECOES: { campo: CampoSelecao; todos: string }[] = [
  { campo: 'statusFiltro', todos: 'Todos' },
  { campo: 'origemFiltro', todos: 'Todas' },
  { campo: 'pagamentoFiltro', todos: 'Todas' },
  { campo: 'profissionalId', todos: 'Todos os profissionais' },
  { campo: 'servicoId', todos: 'Todos os serviços' },
];

/** The period and what narrows it. Nothing counts until it is applied. */
export function EditorFiltros({ inicial, opcoes, semOpcoes, hoje, aoAplicar, ...janela }: Props) {
  // `inicial` counts only when the editor mounts; a later change of the prop does not reach the
  // draft.
  const [filtros, setFiltros] = useState(inicial);
  // Merges into the latest draft, not the one this render saw, so two changes made before a redraw
  // both survive.
  const mudar = (mudancas: Partial<Filtros>) => setFiltros((antes) => ({ ...antes, ...mudancas }));
  const selecao = useAbertura<CampoSelecao>();
  const faltas = useFaltas();

  // A ready-made period brings its own dates, worked out from `hoje`. The custom one changes
  // nothing but the period, so its two date fields start from whatever dates the draft already
  // had, ready to be adjusted.
  function escolherPeriodo(periodo: Periodo) {
    if (periodo === 'personalizado') return mudar({ periodo });
    const { inicio, fim } = intervaloPeriodo(periodo, hoje);
    mudar({ periodo, dataInicio: inicio, dataFim: fim });
  }

  // Replaces the whole draft, search text included. The screen's own filters stay as they are
  // until this is applied.
  const limpar = () => setFiltros(filtrosIniciais(hoje));

  function aplicar() {
    // A truthy answer means there was something to point out: nothing is applied and the editor
    // stays open with the draft intact.
    if (faltas.apontar(conferirPeriodo(filtros), avisarFalta)) return;
    // Trimmed only on the way out. Doing it while typing would swallow the space between two
    // words; here " ana " is simply applied as "ana".
    aoAplicar({ ...filtros, busca: filtros.busca.trim() });
    janela.aoFechar();
  }

  return (
    <EditorTelaCheia
      {...janela}
      semPerda
      sobretitulo="Filtros"
      titulo="Filtrar financeiro"
      depois={
        <Tecla rotulo="Limpar todos os filtros" icone="refresh" canto="baixoEsquerda" aoTocar={limpar} />
      }
      faltas={faltas}
      textoSalvar="Aplicar filtros"
      aoSalvar={aplicar}
      rodape={
        <Rodape folha>
          <Botao variante="link" aoLado texto="Limpar filtros" aoTocar={limpar} />
          <Botao texto="Aplicar filtros" icone="checkmark" aoTocar={aplicar} style={estilos.cresce} />
        </Rodape>
      }
    >
      <Cartao
        sobretitulo="Período"
        titulo="Escolha o intervalo"
        apoio="Use períodos rápidos ou informe datas personalizadas."
      >
        <Chips
          opcoes={PERIODOS}
          escolhido={filtros.periodo}
          aoEscolher={escolherPeriodo}
          cheio
          margem={14}
          style={estilos.chips}
        />
        {filtros.periodo === 'personalizado' && (
          <LadoALado style={estilos.datas}>
            <CampoCalendario
              usarHoje
              nome="dataInicio"
              rotulo="Início"
              titulo="Data inicial"
              valor={filtros.dataInicio}
              texto={formatarData(filtros.dataInicio, { vazio: 'Não informado' })}
              ajuda="Escolher data"
              aoEscolher={(dataInicio) => mudar({ dataInicio, periodo: 'personalizado' })}
              style={estilos.cresce}
            />
            <CampoCalendario
              usarHoje
              nome="dataFim"
              rotulo="Fim"
              titulo="Data final"
              valor={filtros.dataFim}
              texto={formatarData(filtros.dataFim, { vazio: 'Não informado' })}
              ajuda="Escolher data"
              aoEscolher={(dataFim) => mudar({ dataFim, periodo: 'personalizado' })}
              style={estilos.cresce}
            />
          </LadoALado>
        )}
      </Cartao>
      <Cartao style={estilos.campos}>
        {semOpcoes && (
          <FaltaReler
            texto="Os profissionais e os serviços não puderam ser carregados."
            de={['financeiro']}
          />
        )}
        {SELECOES.map(({ campo, todos }) => {
          // Built anew on each render, so titles, labels and photos follow `opcoes` when they
          // change.
          const { titulo, opcoes: valores } = montarSelecao(campo, opcoes);
          const escolhida = valores.find(({ valor }) => valor === filtros[campo]);
          return (
            <CampoEscolha
              key={campo}
              rotulo={titulo}
              texto={escolhida?.label ?? todos}
              antes={
                escolhida?.foto_url ? (
                  <FotoRegistro
                    tipo={campo === 'servicoId' ? 'servico' : 'profissional'}
                    registro={{ nome: escolhida.label, foto_url: escolhida.foto_url }}
                    tamanho={40}
                  />
                ) : (
                  <Icone nome={(escolhida ?? valores[0])!.icon} tamanho={20} cor={cores.destaque} />
                )
              }
              aoTocar={() => selecao.abrir(campo)}
            />
          );
        })}
      </Cartao>
      <Cartao titulo="Buscar">
        <Busca
          rotulo="Buscar"
          valor={filtros.busca}
          aoMudar={(busca) => mudar({ busca })}
          dica="Cliente, produto, categoria, descrição..."
        />
      </Cartao>
      <Janela de={selecao}>
        {(campo, folha) => (
          <FolhaSelecao
            janela={folha}
            selecao={montarSelecao(campo, opcoes)}
            escolhida={filtros[campo]}
            aoEscolher={(valor) => mudar({ [campo]: valor })}
          />
        )}
      </Janela>
    </EditorTelaCheia>
  );
}

/**
 * The chips' -14 cancels the 14 they are given as `margem`, so the row can run past the card's
 * padding. Change the two together.
 */
const estilos = StyleSheet.create({
  datas: { marginTop: 12 },
  cresce: { flex: 1 },
  chips: { marginHorizontal: -14 },
  campos: { gap: 8 },
});
