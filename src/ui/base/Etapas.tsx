import { StyleSheet, View } from 'react-native';
import { Icone, type NomeIcone } from '../Icone';
import { cores, petala } from '../tema';
import { Texto } from '../Texto';
import { Toque } from '../teclas/Toque';

export type Etapa = { titulo: string; apoio?: string; icone?: NomeIcone };

type Props = {
  etapas: readonly Etapa[];
  /** Counted from 0. */
  atual: number;
  /** Lets the steps already done be pressed. */
  aoIr?: (etapa: number) => void;
  /** Lets the steps still to come be pressed too. */
  livre?: boolean;
};

/** The steps of a wizard: done ones tinted, the current one navy. */
export function Etapas({ etapas, atual, aoIr, livre }: Props) {
  return (
    <View style={estilos.faixa}>
      {etapas.map((etapa, i) => {
        const feita = i < atual;
        const corrente = i === atual;
        const cor = corrente ? cores.branco : feita ? cores.iconeEscolhido : cores.apoio;
        const tocavel = Boolean(aoIr) && (feita || (livre === true && !corrente));
        const estado = feita ? 'concluída' : corrente ? 'atual' : 'a seguir';
        return (
          <View key={etapa.titulo} style={estilos.etapa}>
            {i < etapas.length - 1 && (
              <View style={[estilos.trilho, feita && { backgroundColor: cores.marca }]} />
            )}
            <Toque
              papel={tocavel ? 'button' : 'text'}
              rotulo={`Etapa ${i + 1}: ${etapa.titulo}, ${estado}`}
              desabilitado={!tocavel}
              onPress={() => aoIr?.(i)}
              style={estilos.toque}
            >
              <View
                style={[
                  estilos.petala,
                  feita && { backgroundColor: cores.escolhido },
                  corrente && { backgroundColor: cores.marinho },
                ]}
              >
                {feita || etapa.icone ? (
                  <Icone
                    nome={feita || !etapa.icone ? 'checkmark' : etapa.icone}
                    tamanho={feita ? 18 : 17}
                    cor={cor}
                  />
                ) : (
                  <Texto papel="chip" peso={700} cor={cor} maxFontSizeMultiplier={1}>
                    {i + 1}
                  </Texto>
                )}
              </View>
              <Texto
                papel="pilula"
                peso={corrente ? 700 : 600}
                cor={corrente ? cores.marinho : cores.apoio}
                centro
                linhas={1}
                maxFontSizeMultiplier={1.05}
                style={estilos.titulo}
              >
                {etapa.titulo}
              </Texto>
              {etapa.apoio ? (
                <Texto papel="dica" centro maxFontSizeMultiplier={1.05} style={estilos.apoio}>
                  {etapa.apoio}
                </Texto>
              ) : null}
            </Toque>
          </View>
        );
      })}
    </View>
  );
}

const estilos = StyleSheet.create({
  faixa: { flexDirection: 'row', paddingTop: 8, paddingHorizontal: 8, paddingBottom: 9 },
  etapa: { flex: 1, minWidth: 0 },
  toque: { alignItems: 'center' },
  trilho: {
    position: 'absolute',
    top: 14,
    left: '50%',
    right: '-50%',
    height: 4,
    borderRadius: 2,
    backgroundColor: cores.trilho,
    marginHorizontal: 22,
  },
  petala: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: cores.quieto,
    ...petala(32),
  },
  titulo: { marginTop: 4 },
  apoio: { lineHeight: 13, maxWidth: 80 },
});
