/*
 * Lets a time be picked from two scrolling columns, hours and minutes, in a sheet whose title
 * shows the time being put together. Both parts are local state, so the caller hears nothing until
 * the button is tapped, which reports the time and then closes. Each column centres its starting
 * option once, by arithmetic on fixed heights that the styles share.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Botao } from '@/ui/teclas/Botao';
import { Folha } from '@/ui/janelas/Folha';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

export interface EscolhaHora {
  valor: string;
  aoEscolher: (hora: string) => void;
}

const dois = (numero: number) => String(numero).padStart(2, '0');
const HORAS = Array.from({ length: 24 }, (_, hora) => dois(hora));
const MINUTOS = Array.from({ length: 12 }, (_, i) => dois(i * 5));

/** A time in steps of five minutes; one between them stays until another is tapped. */
export function SeletorHora({ valor, aoEscolher, ...janela }: EscolhaHora & PropsJanela) {
  // An empty `valor` starts at 08:00, and one without a colon gets 00 as its minutes. Anything
  // after a second colon is ignored, so '09:30:00' gives 09 and 30.
  const [parteHora = '08', parteMinuto = '00'] = (valor || '08:00').split(':');
  // Padding makes '9' into '09', without which no option would match. An hour of 24 is kept and
  // shown in the title, but no option is marked for it.
  const [hora, setHora] = useState(parteHora.padStart(2, '0').slice(0, 2));
  const [minuto, setMinuto] = useState(parteMinuto.padStart(2, '0').slice(0, 2));
  return (
    <Folha
      {...janela}
      guardaTexto
      sobretitulo="Horário"
      titulo={`${hora}:${minuto}`}
      rolavel={false}
      rodape={
        <Botao
          texto="Aplicar horário"
          icone="checkmark"
          aoTocar={() => {
            // Both parts have two digits, which matters to the checks that compare times as text:
            // '08:00' sorts before '18:00', while '8:00' would not.
            aoEscolher(`${hora}:${minuto}`);
            janela.aoFechar();
          }}
        />
      }
    >
      <View style={estilos.colunas}>
        <Coluna titulo="Hora" opcoes={HORAS} escolhida={hora} aoEscolher={setHora} />
        <Texto papel="numero" style={estilos.doisPontos}>
          :
        </Texto>
        <Coluna titulo="Minuto" opcoes={MINUTOS} escolhida={minuto} aoEscolher={setMinuto} />
      </View>
    </Folha>
  );
}

/**
 * Used by both the styles and `meio`. A height or gap changed in the styles alone would put the
 * chosen option off centre.
 */
const ALTURA_OPCAO = 44;
const ENTRE_OPCOES = 7;
/**
 * Minute 30 is option 6: 6 × 51 is 306, less (226 − 44) / 2 = 91, which scrolls to 215. Option 1
 * would give −40 and is held at 0.
 */
const ALTURA_LISTA = 226;
/** Where the chosen option stands in the middle of its list. */
const meio = (indice: number) =>
  Math.max(0, indice * (ALTURA_OPCAO + ENTRE_OPCOES) - (ALTURA_LISTA - ALTURA_OPCAO) / 2);

interface PropsColuna {
  titulo: string;
  opcoes: readonly string[];
  escolhida: string;
  aoEscolher: (opcao: string) => void;
}

function Coluna({ titulo, opcoes, escolhida, aoEscolher }: PropsColuna) {
  const lista = useRef<ScrollView>(null);
  // Fixed at mount, so tapping another option does not make the list jump. A minute such as 37 is
  // not in the list and gives −1, which `meio` turns into 0, the top.
  const [inicial] = useState(() => opcoes.indexOf(escolhida));
  useEffect(() => {
    // Waits for the next frame so that the list can be laid out before it is scrolled. The cleanup
    // cancels the frame if the column goes away first.
    const quadro = requestAnimationFrame(() =>
      lista.current?.scrollTo({ y: meio(inicial), animated: false }),
    );
    return () => cancelAnimationFrame(quadro);
  }, [inicial]);
  return (
    <View style={estilos.coluna}>
      <Texto papel="subrotulo" centro>
        {titulo}
      </Texto>
      <ScrollView ref={lista} style={estilos.lista} contentContainerStyle={{ gap: ENTRE_OPCOES }}>
        {opcoes.map((opcao) => (
          <Toque
            key={opcao}
            papel="radio"
            rotulo={`${titulo} ${opcao}`}
            marcado={opcao === escolhida}
            onPress={() => aoEscolher(opcao)}
            style={[estilos.opcao, opcao === escolhida && estilos.escolhida]}
          >
            <Texto papel="nome">{opcao}</Texto>
          </Toque>
        ))}
      </ScrollView>
    </View>
  );
}

const estilos = StyleSheet.create({
  colunas: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 10 },
  doisPontos: { marginTop: 20 },
  coluna: { flex: 1, gap: 8 },
  lista: { height: ALTURA_LISTA, flexGrow: 0 },
  opcao: {
    height: ALTURA_OPCAO,
    borderRadius: 14,
    borderWidth: 2,
    borderColor: cores.quieto,
    backgroundColor: cores.quieto,
    alignItems: 'center',
    justifyContent: 'center',
  },
  escolhida: { backgroundColor: cores.escolhido, borderColor: cores.linhaEscolhido },
});
