import { useEffect, useRef, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { LinhaAbaixo } from './Campo';
import { Icone, type NomeIcone } from '../Icone';
import { useMexer } from '../base/janelas';
import { cores, raios } from '../tema';
import { Texto } from '../Texto';
import { Toque } from '../teclas/Toque';
import { useFalta } from './useFaltas';

export type CampoEscolhaProps = {
  rotulo: string;
  /** As the form's checks call it: what they find missing shows here. */
  nome?: string;
  /** What is chosen, as it is to be read; empty shows the hint. */
  texto: string;
  dica?: string;
  /** Left out: it only shows what is chosen elsewhere. */
  aoTocar?: () => void;
  /** Shows a key that clears the choice. */
  aoLimpar?: () => void;
  /** What that key is called, when "Limpar" and the label don't say it well. */
  rotuloLimpar?: string;
  erro?: string | null;
  ajuda?: string;
  /** At the right; with `iconeAntes`, at the left. */
  icone?: NomeIcone;
  iconeAntes?: boolean;
  /** At the left: the photo of who or what is chosen. */
  antes?: ReactNode;
  desabilitado?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Looks like a field, and opens a choice: a sheet, a calendar, a clock. */
export function CampoEscolha({
  rotulo,
  nome,
  texto,
  dica = 'Selecionar',
  aoTocar,
  aoLimpar,
  rotuloLimpar = `Limpar ${rotulo}`,
  erro: erroProprio,
  ajuda,
  icone = 'chevron-down',
  iconeAntes,
  antes,
  desabilitado,
  style,
}: CampoEscolhaProps) {
  const { mensagem, peca } = useFalta(nome, texto);
  const mexer = useMexer();
  // What is chosen comes after the tap; what the app fills in by itself is nobody's loss.
  const tocado = useRef(false);
  const mostrado = useRef(texto);
  useEffect(() => {
    if (tocado.current && mostrado.current !== texto) mexer();
    mostrado.current = texto;
  });
  const erro = erroProprio || mensagem;
  const desenho = <Icone nome={icone} tamanho={iconeAntes ? 22 : 20} cor={cores.destaque} />;
  return (
    <View ref={peca} collapsable={!nome} style={style}>
      <View>
        <Toque
          rotulo={`${rotulo}: ${texto || dica}`}
          accessibilityHint={erro ?? undefined}
          papel={aoTocar ? 'button' : 'text'}
          desabilitado={desabilitado || !aoTocar}
          onPress={
            aoTocar &&
            (() => {
              tocado.current = true;
              aoTocar();
            })
          }
          style={[
            estilos.caixa,
            iconeAntes && estilos.baixa,
            erro ? estilos.comErro : null,
            desabilitado && { backgroundColor: cores.desligado, borderColor: cores.linha },
          ]}
        >
          {antes}
          {iconeAntes && desenho}
          <View style={estilos.meio}>
            <Texto
              papel="rotuloCampo"
              cor={erro ? cores.textoErro : undefined}
              linhas={2}
              style={iconeAntes && { fontSize: 12 }}
            >
              {rotulo}
            </Texto>
            <Texto
              papel={iconeAntes ? 'tituloCartao' : 'campo'}
              peso={texto ? (iconeAntes ? 700 : 500) : 400}
              cor={
                desabilitado
                  ? cores.textoDesligado
                  : texto
                    ? iconeAntes
                      ? cores.marinho
                      : undefined
                    : cores.sutil
              }
              // A date has nowhere to break.
              {...(/\s/.test(texto || dica) ? { linhas: 2 } : { encolher: true })}
            >
              {texto || dica}
            </Texto>
          </View>
          {aoLimpar && texto ? <View style={estilos.lugarLimpar} /> : !iconeAntes && aoTocar && desenho}
        </Toque>
        {aoLimpar && texto && !desabilitado ? (
          <Toque
            rotulo={rotuloLimpar}
            onPress={() => {
              mexer();
              aoLimpar();
            }}
            style={estilos.limpar}
          >
            <Icone nome="close-circle" tamanho={20} cor={cores.sutil} />
          </Toque>
        ) : null}
      </View>
      <LinhaAbaixo erro={erro} ajuda={ajuda} />
    </View>
  );
}

const estilos = StyleSheet.create({
  caixa: {
    minHeight: 60,
    borderRadius: raios.campo,
    borderWidth: 1,
    borderColor: cores.linhaCampo,
    backgroundColor: cores.cartao,
    paddingHorizontal: 14,
    paddingVertical: 5,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
  },
  baixa: { minHeight: 56, borderRadius: 18, gap: 10 },
  comErro: { borderWidth: 2, borderColor: cores.erro, paddingHorizontal: 13 },
  meio: { flex: 1, minWidth: 0 },
  lugarLimpar: { width: 24 },
  limpar: {
    position: 'absolute',
    right: 2,
    top: 8,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
