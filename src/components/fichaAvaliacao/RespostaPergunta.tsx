/*
 * Chooses the input for a question by its type and reports each change through aoResponder. It
 * keeps no answer itself: what is shown derives from resposta, so the parent must store what it is
 * given. Multiple choice answers with a list, the other types with a string, and an empty list or
 * string means that the answer was taken back.
 */
import { View } from 'react-native';

import type { PerguntaFicha } from '@/services/fichas';
import { Campo } from '@/ui/campos/Campo';
import { CampoData } from '@/ui/campos/CampoData';
import { CampoNumero } from '@/ui/campos/CampoNumero';

import { Opcao } from './Opcao';

interface Props {
  pergunta: PerguntaFicha;
  resposta: string | string[] | undefined;
  aoResponder: (resposta: string | string[]) => void;
  /**
   * Reaches only the typed fields; the date and the choices don't report focus.
   */
  aoFocar: () => void;
}

/**
 * The stored value has no accent. LeituraFicha compares with the same 'sim'.
 */
const SIM_NAO = [
  { valor: 'sim', texto: 'Sim' },
  { valor: 'nao', texto: 'Não' },
];

/** The control that answers a question of its type. */
export function RespostaPergunta({ pergunta, resposta, aoResponder, aoFocar }: Props) {
  // A missing answer, or a list left under a question of another type, is read as empty text.
  const texto = typeof resposta === 'string' ? resposta : '';
  // A second tap on the chosen option takes the answer back.
  const alternar = (valor: string) => aoResponder(texto === valor ? '' : valor);
  // Spread into the long text, the number and the default field, which so share label and focus
  // handling.
  const campo = { rotulo: pergunta.titulo, semRotulo: true, onFocus: aoFocar };

  switch (pergunta.tipo) {
    case 'texto_longo':
      return (
        <Campo
          {...campo}
          multilinha
          valor={texto}
          aoMudar={aoResponder}
          dica="Escreva aqui..."
          maxLength={4000}
        />
      );
    // The answer stays text here; payloadRascunho later sends '62,350' as '62.350'.
    case 'numero':
      return <CampoNumero {...campo} decimal valor={texto} aoMudar={aoResponder} dica="0" />;
    case 'data':
      return <CampoData rotulo="Data" valor={texto} aoMudar={aoResponder} dica="Selecionar data" limpavel />;
    case 'sim_nao':
      return (
        <View accessibilityRole="radiogroup" style={{ flexDirection: 'row', gap: 8 }}>
          {SIM_NAO.map((opcao) => (
            <Opcao
              key={opcao.valor}
              texto={opcao.texto}
              escolhido={texto === opcao.valor}
              aoTocar={() => alternar(opcao.valor)}
              style={{ flex: 1 }}
            />
          ))}
        </View>
      );
    // The option's text is key and stored value at once, so the options of a question must differ
    // from each other.
    case 'selecao_unica':
      return (
        <View accessibilityRole="radiogroup" style={{ gap: 8 }}>
          {pergunta.opcoes.map((opcao) => (
            <Opcao key={opcao} texto={opcao} escolhido={texto === opcao} aoTocar={() => alternar(opcao)} />
          ))}
        </View>
      );
    case 'selecao_multipla': {
      // A string here counts as nothing marked. Each tap sends a new list: with ['A', 'B'],
      // tapping A gives ['B'], and tapping it again gives ['B', 'A'], in order of tapping.
      const marcadas = Array.isArray(resposta) ? resposta : [];
      return (
        <View style={{ gap: 8 }}>
          {pergunta.opcoes.map((opcao) => (
            <Opcao
              key={opcao}
              multipla
              texto={opcao}
              escolhido={marcadas.includes(opcao)}
              aoTocar={() =>
                aoResponder(
                  marcadas.includes(opcao)
                    ? marcadas.filter((outra) => outra !== opcao)
                    : [...marcadas, opcao],
                )
              }
            />
          ))}
        </View>
      );
    }
    // Types not named above get a single-line field, limited to 255 characters against 4000 for
    // the long text.
    default:
      return <Campo {...campo} valor={texto} aoMudar={aoResponder} dica="Resposta" maxLength={255} />;
  }
}
