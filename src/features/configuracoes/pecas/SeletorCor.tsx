/*
 * Lets the user pick one colour in a window, by typing its hex code or tapping a suggestion. The
 * window hands the opened choice to `Paleta`, which keeps the typed text in its own state. Nothing
 * reaches the field until "Aplicar" or a suggestion is tapped: both go through one function, which
 * cleans the text, passes it to `aoEscolher` and then closes the window.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Botao } from '@/ui/teclas/Botao';
import { Campo } from '@/ui/campos/Campo';
import { Folha } from '@/ui/janelas/Folha';
import { Janela, type PropsJanela } from '@/ui/janelas/Janela';
import { cores, petala } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import type { Abertura } from '@/ui/janelas/useAbertura';

import { sanitizarCorHex } from '../cores';
import { CORES_SUGERIDAS } from '../tabelas';
import { Amostra } from './Amostra';

/** The colour that is being chosen, and for what. */
export interface EscolhaCor {
  sobretitulo: 'Tela de agendamento' | 'Landing page';
  titulo: string;
  /** The field's colour as it is stored or typed. */
  cor: unknown;
  /** What the field gets from a text that is no colour. */
  padrao: string;
  aoEscolher: (cor: string) => void;
}

/** Any colour by its code, or one of the suggestions. */
export function SeletorCor({ de }: { de: Abertura<EscolhaCor> }) {
  return <Janela de={de}>{(escolha, janela) => <Paleta {...janela} {...escolha} />}</Janela>;
}

/**
 * What belongs to the choice is taken out by name, so that only the window's own props are left in
 * `janela` and go on to `Folha`.
 */
function Paleta({ sobretitulo, titulo, cor, padrao, aoEscolher, ...janela }: EscolhaCor & PropsJanela) {
  const atual = sanitizarCorHex(cor, padrao);
  // `atual` is only the starting value: if `cor` changed later, what stands in the field would
  // stay.
  const [digitada, setDigitada] = useState(atual);
  // While the typed text is no colour yet, the preview keeps showing the one the window opened
  // with.
  const mostrada = sanitizarCorHex(digitada, atual);
  const aplicarCorSelecionada = (texto: string) => {
    // A text that is no colour gives `padrao`. An emptied field arrives here as `atual`, so
    // "Aplicar" on it keeps the colour.
    aoEscolher(sanitizarCorHex(texto, padrao));
    janela.aoFechar();
  };
  // What is typed is trimmed and cut to 7 characters, the length of "#2563EB".
  return (
    <Folha {...janela} guardaTexto sobretitulo={sobretitulo} titulo={titulo || 'Selecionar cor'}>
      <View style={estilos.corpo}>
        <View style={estilos.mostrada}>
          <View style={[estilos.cor, { backgroundColor: mostrada }]} />
          <Texto papel="numero">{mostrada.toUpperCase()}</Texto>
        </View>
        <View style={estilos.linha}>
          <Campo
            rotulo="Cor personalizada"
            valor={digitada}
            aoMudar={(texto) => setDigitada(texto.trim().slice(0, 7))}
            dica="#2563EB"
            autoCapitalize="characters"
            autoCorrect={false}
            style={estilos.campo}
          />
          <Botao
            variante="secundario"
            texto="Aplicar"
            aoTocar={() => aplicarCorSelecionada(digitada || atual)}
          />
        </View>
        <Texto papel="subrotulo">Sugestões</Texto>
        <View style={estilos.grade}>
          {CORES_SUGERIDAS.map((sugestao) => (
            <Amostra
              key={sugestao}
              cor={sugestao}
              escolhida={sugestao === atual}
              altura={44}
              aoTocar={() => aplicarCorSelecionada(sugestao)}
              style={estilos.sugestao}
            />
          ))}
        </View>
      </View>
    </Folha>
  );
}

const estilos = StyleSheet.create({
  corpo: { paddingHorizontal: 10, paddingTop: 4, gap: 12 },
  mostrada: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  cor: { width: 44, height: 44, borderWidth: 1, borderColor: cores.linhaCampo, ...petala(44) },
  linha: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  campo: { flex: 1 },
  grade: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  sugestao: { flexBasis: '17%', flexGrow: 1 },
});
