/*
 * Draws the two main buttons and, below them, the bar that opens the filters and sums them up. It
 * holds no state: the parent decides what is possible by passing a handler or leaving it out, and
 * a button without one is disabled and greyed. During a refresh the bar keeps its place, with its
 * text and icon swapped.
 */
import { StyleSheet, View } from 'react-native';

import { Icone, type NomeIcone } from '@/ui/Icone';
import { Pilha } from '@/ui/pagina/Pilha';
import { Rodinha } from '@/ui/Rodinha';
import { cores, petala, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

interface Props {
  /**
   * Also part of the bar's accessible label, which goes on naming the filters while the visible
   * text says that the page is being refreshed.
   */
  resumo: string;
  atualizando: boolean;
  /** Absent until it is known who is signed in. */
  aoCriar?: () => void;
  /** Absent while there is nothing to export. */
  aoExportar?: () => void;
  aoFiltrar: () => void;
}

/** What stands above the tabs: a new entry, the file, the period with its filters. */
export function Cabecalho({ resumo, atualizando, aoCriar, aoExportar, aoFiltrar }: Props) {
  return (
    <Pilha>
      <View style={estilos.linha}>
        <Tecla texto="Novo lançamento" icone="add" cor={cores.marinho} cheia aoTocar={aoCriar} />
        <Tecla texto="Exportar CSV" icone="download-outline" cor={cores.destaque} aoTocar={aoExportar} />
      </View>
      <Toque rotulo={`Filtros: ${resumo}`} onPress={aoFiltrar} style={estilos.filtros}>
        <Texto papel="subrotulo" cor={cores.marinho}>
          Filtros
        </Texto>
        {/* A line of its own for the refresh would push away what is being tapped. */}
        <Texto papel="apoio" linhas={1} maxFontSizeMultiplier={1.1} style={estilos.resumo}>
          {atualizando ? 'Atualizando financeiro...' : resumo}
        </Texto>
        {atualizando ? (
          <Rodinha tamanho={18} cor={cores.destaque} />
        ) : (
          <Icone nome="chevron-down" tamanho={18} cor={cores.destaque} />
        )}
      </Toque>
    </Pilha>
  );
}

interface PropsTecla {
  texto: string;
  icone: NomeIcone;
  cor: string;
  cheia?: boolean;
  aoTocar?: () => void;
}

function Tecla({ texto, icone, cor, cheia, aoTocar }: PropsTecla) {
  // The missing handler decides both the colour and the disabled state, so the two can't disagree.
  const viva = aoTocar ? cor : cores.textoDesligado;
  return (
    <Toque
      rotulo={texto}
      desabilitado={!aoTocar}
      onPress={aoTocar}
      style={[estilos.tecla, cheia && estilos.cheia]}
    >
      <Icone nome={icone} tamanho={20} cor={viva} />
      <Texto papel="chip" cor={viva} maxFontSizeMultiplier={1.1}>
        {texto}
      </Texto>
    </Toque>
  );
}

/**
 * `flexGrow` shares out the width left over: of 220 spare points the filled button takes 120 (1.2
 * of 2.2) and the other 100. In the bar, `flex: 1` with `minWidth: 0` lets a long summary shrink,
 * so that it doesn't push the icon out.
 */
const estilos = StyleSheet.create({
  linha: { flexDirection: 'row', gap: 8 },
  tecla: {
    flexGrow: 1,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    ...petala(44, 'baixoEsquerda'),
  },
  cheia: { flexGrow: 1.2, backgroundColor: cores.proximoPasso },
  filtros: {
    minHeight: 44,
    borderRadius: raios.chip,
    borderWidth: 1,
    borderColor: cores.linha,
    backgroundColor: cores.cartao,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
  },
  resumo: { flex: 1, minWidth: 0 },
});
