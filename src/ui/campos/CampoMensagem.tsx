import { ScrollView, StyleSheet, View } from 'react-native';

import { Campo, LinhaAbaixo } from './Campo';
import { Icone, type NomeIcone } from '../Icone';
import { cores, raios } from '../tema';
import { Texto } from '../Texto';
import { Toque } from '../teclas/Toque';
import { useFalta } from './useFaltas';

/** What is replaced, for each person, when the message goes out. */
interface Variavel {
  label: string;
  valor: string;
  icone?: NomeIcone;
}

interface Props {
  rotulo: string;
  /** As the form's checks call it: what they find missing shows here. */
  nome?: string;
  valor: string;
  aoMudar: (texto: string) => void;
  /** Puts a variable in, where more happens than adding it at the end. */
  aoInserir?: (variavel: string) => void;
  dica?: string;
  maxLength?: number;
  variaveis: readonly Variavel[];
  /** Above the keys; they speak for themselves where they show the variable as it stands in the text. */
  instrucao?: string;
}

/** At the end, with a blank before it where the text needs one: after a line break only if `naLinhaNova`. */
export const comVariavel = (texto: string, variavel: string, naLinhaNova = false): string =>
  texto === '' || (naLinhaNova ? / $/ : /\s$/).test(texto) ? texto + variavel : `${texto} ${variavel}`;

/** A message, and below it in the same frame the keys that put a variable into it. */
export function CampoMensagem({
  rotulo,
  nome,
  valor,
  aoMudar,
  aoInserir = (variavel) => aoMudar(comVariavel(valor, variavel)),
  dica,
  maxLength,
  variaveis,
  instrucao = 'Toque para inserir no texto',
}: Props) {
  const { mensagem: erro, peca } = useFalta(nome, valor);
  return (
    <View ref={peca} collapsable={!nome}>
      <View style={[estilos.moldura, erro ? estilos.comErro : null]}>
        <Campo
          rotulo={rotulo}
          valor={valor}
          aoMudar={aoMudar}
          dica={dica}
          maxLength={maxLength}
          multilinha
          semMoldura
          textAlignVertical="top"
        />
        <View style={estilos.faixa}>
          {instrucao ? (
            <Texto papel="rotuloCampo" style={estilos.instrucao}>
              {instrucao}
            </Texto>
          ) : null}
          <ScrollView
            horizontal
            showsHorizontalScrollIndicator={false}
            keyboardShouldPersistTaps="always"
            contentContainerStyle={estilos.teclas}
          >
            {variaveis.map((variavel) => (
              <Toque
                key={variavel.valor}
                rotulo={`Inserir ${variavel.label}`}
                onPress={() => aoInserir(variavel.valor)}
                style={estilos.tecla}
              >
                {variavel.icone && <Icone nome={variavel.icone} tamanho={18} cor={cores.destaque} />}
                <Texto papel="subrotulo" cor={cores.marinho}>
                  {variavel.label}
                </Texto>
              </Toque>
            ))}
          </ScrollView>
        </View>
      </View>
      <LinhaAbaixo erro={erro} />
    </View>
  );
}

const estilos = StyleSheet.create({
  moldura: {
    borderWidth: 1,
    borderColor: cores.linhaCampo,
    borderRadius: raios.campo,
    backgroundColor: cores.cartao,
    overflow: 'hidden',
  },
  comErro: { borderWidth: 2, borderColor: cores.erro },
  faixa: { borderTopWidth: 1, borderColor: cores.linha, backgroundColor: '#f8fbfc', paddingVertical: 6 },
  instrucao: { marginBottom: 6, paddingHorizontal: 14 },
  teclas: { gap: 6, paddingHorizontal: 14 },
  tecla: {
    height: 44,
    borderRadius: raios.tecla,
    backgroundColor: cores.proximoPasso,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 12,
  },
});
