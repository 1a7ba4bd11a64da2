import {
  useContext,
  useEffect,
  useId,
  useImperativeHandle,
  useRef,
  useState,
  type ReactNode,
  type Ref,
} from 'react';
import {
  Pressable,
  StyleSheet,
  TextInput,
  View,
  type StyleProp,
  type TextInputProps,
  type ViewStyle,
} from 'react-native';
import { tecladoVisivel } from '@/lib/device/teclado';
import { comoDigitado } from '@/lib/texto';
import { Icone, type NomeIcone } from '../Icone';
import { useMexer } from '../base/janelas';
import { JanelaPronta } from '../base/janelaPronta';
import { cresceComTexto, navegador, semContorno } from '../base/plataforma';
import { cores, papeis, raios } from '../tema';
import { Texto } from '../Texto';
import { Toque } from '../teclas/Toque';
import { useFalta } from './useFaltas';

/** What `refCampo` holds: `focus()` and `blur()`. */
export type EntradaTexto = TextInput;

export type CampoProps = Omit<
  TextInputProps,
  'value' | 'onChangeText' | 'placeholder' | 'style' | 'multiline' | 'secureTextEntry' | 'editable' | 'ref'
> & {
  rotulo: string;
  /** A word in the label's line that isn't part of the field's name: "Opcional". */
  marca?: string;
  /** As the form's checks call it: what they find missing shows here. */
  nome?: string;
  valor: string;
  aoMudar: (texto: string) => void;
  /** Shown while the field is empty. */
  dica?: string;
  /** The red line and the text below. */
  erro?: string | null;
  ajuda?: string;
  /** At the left. With `semRotulo` the icon and the hint stand for the label, as on the login. */
  icone?: NomeIcone;
  semRotulo?: boolean;
  prefixo?: string;
  sufixo?: string;
  multilinha?: boolean;
  /** A password, with the eye that shows it. */
  secreto?: boolean;
  /** Whether the password shows, when the screen decides: for fields that one eye uncovers together. */
  aVista?: boolean;
  /** The eye's tap, with `aVista`. Without it this field has no eye. */
  aoMudarVista?: (aVista: boolean) => void;
  desabilitado?: boolean;
  /** 44 high, without the label inside: in a row that says what it is. */
  compacto?: boolean;
  /** Within a frame that holds more than the field. */
  semMoldura?: boolean;
  /** At the right. */
  depois?: ReactNode;
  refCampo?: Ref<TextInput>;
  style?: StyleProp<ViewStyle>;
};

export function Campo({
  rotulo,
  marca,
  nome,
  valor,
  aoMudar,
  dica,
  erro: erroProprio,
  ajuda,
  icone,
  semRotulo,
  prefixo,
  sufixo,
  multilinha,
  secreto,
  aVista: aVistaPedida,
  aoMudarVista,
  desabilitado,
  compacto,
  semMoldura,
  depois,
  refCampo,
  style,
  autoFocus = false,
  selectTextOnFocus,
  onFocus,
  onBlur,
  ...entrada
}: CampoProps) {
  const [emFoco, setEmFoco] = useState(false);
  const [aVistaPropria, setAVistaPropria] = useState(false);
  const aVista = aVistaPedida ?? aVistaPropria;
  const temOlho = secreto && (aVistaPedida === undefined || aoMudarVista);
  const propria = useRef<TextInput | null>(null);
  const limpar = (texto: string) => (secreto || multilinha ? texto : comoDigitado(texto));
  const mostraRotulo = !semRotulo && !compacto;
  const emPontos = secreto && !aVista && valor !== '';
  // What stands in a row, a hint and a password's dots have no more room where texts are larger.
  const crescer = compacto ? 1 : 1.25;
  // Android's screen reader says what a field holds, or its hint, in place of a name: the label is read with it.
  const idRotulo = useId();
  const rotuladoPor = mostraRotulo && !navegador ? idRotulo : undefined;
  // It names a hidden password by itself.
  const nomeAlem = mostraRotulo || (secreto && !aVista) ? undefined : nomeDepois(rotulo, valor, dica);
  useImperativeHandle(refCampo, () => propria.current as TextInput);
  const mexer = useMexer();
  const { mensagem, chamada, peca } = useFalta(nome, valor);
  const erro = erroProprio || mensagem;
  useEffect(() => {
    // The keyboard is open for another field, which scrolls away: what is typed now belongs here.
    if (chamada && tecladoVisivel()) propria.current?.focus();
  }, [chamada]);
  const janelaPronta = useContext(JanelaPronta);
  const [espera] = useState(autoFocus && !janelaPronta);
  useEffect(() => {
    if (espera && janelaPronta) propria.current?.focus();
  }, [espera, janelaPronta]);
  return (
    <View ref={peca} collapsable={!nome} style={style}>
      <Pressable
        accessible={false}
        tabIndex={-1}
        onPress={() => propria.current?.focus()}
        disabled={desabilitado}
        style={[
          estilos.caixa,
          semRotulo && estilos.larga,
          compacto && estilos.compacta,
          multilinha && estilos.multilinha,
          emFoco && estilos.foco,
          erro ? estilos.comErro : null,
          semRotulo && (emFoco || erro) && estilos.largaForte,
          desabilitado && estilos.desligada,
          semMoldura && estilos.semMoldura,
        ]}
      >
        {icone && <Icone nome={icone} tamanho={22} cor={emFoco ? cores.foco : cores.destaque} />}
        <View style={estilos.meio}>
          {mostraRotulo && (
            <View style={estilos.linhaRotulo}>
              <Texto
                papel="rotuloCampo"
                nativeID={rotuladoPor}
                aria-hidden={!rotuladoPor}
                cor={erro ? cores.textoErro : emFoco ? cores.rotuloFoco : undefined}
                style={estilos.rotulo}
              >
                {rotulo}
              </Texto>
              {marca ? <Texto papel="dica">{marca}</Texto> : null}
            </View>
          )}
          <View style={estilos.linhaValor}>
            {prefixo ? (
              <Texto papel="apoio" peso={600} maxFontSizeMultiplier={crescer}>
                {prefixo}
              </Texto>
            ) : null}
            <TextInput
              accessibilityLabel={rotuladoPor ? undefined : rotulo}
              accessibilityLabelledBy={rotuladoPor}
              accessibilityHint={[nomeAlem, erro].filter(Boolean).join(' ') || undefined}
              aria-invalid={Boolean(erro)}
              autoCapitalize={secreto ? 'none' : undefined}
              autoCorrect={secreto ? false : undefined}
              maxFontSizeMultiplier={emPontos || (valor === '' && !multilinha) ? 1 : crescer}
              {...entrada}
              ref={propria}
              autoFocus={autoFocus && !espera}
              // Android selects once more when the field, in focus, takes another size: the next key would replace it all.
              selectTextOnFocus={selectTextOnFocus && !emFoco}
              // A stored text, too: cleaned at its first key only, it would take the caret to its end.
              value={limpar(valor)}
              onChangeText={(texto) => {
                mexer();
                aoMudar(limpar(texto));
              }}
              placeholder={dica}
              // Paler than what is typed, but where it stands for the label.
              placeholderTextColor={semRotulo && icone ? cores.apoio : cores.sutil}
              editable={!desabilitado}
              multiline={multilinha}
              secureTextEntry={secreto && !aVista}
              onFocus={(evento) => {
                setEmFoco(true);
                onFocus?.(evento);
              }}
              onBlur={(evento) => {
                setEmFoco(false);
                onBlur?.(evento);
              }}
              style={[
                papeis.campo,
                // The browser knows it from the style alone.
                entrada.textAlign && { textAlign: entrada.textAlign },
                valor === '' && [estilos.vazia, dica && !multilinha && { fontSize: tamanhoDaDica(dica) }],
                estilos.entrada,
                compacto && valor !== '' && estilos.entradaCompacta,
                emPontos && estilos.pontos,
                multilinha && estilos.entradaMultilinha,
                desabilitado && { color: cores.textoDesligado },
              ]}
            />
            {sufixo ? (
              <Texto papel="apoio" peso={600} maxFontSizeMultiplier={crescer}>
                {sufixo}
              </Texto>
            ) : null}
          </View>
        </View>
        {temOlho && (
          <Toque
            rotulo={aVista ? 'Ocultar senha' : 'Mostrar senha'}
            onPress={() => (aoMudarVista ?? setAVistaPropria)(!aVista)}
            style={[estilos.olho, semRotulo && estilos.olhoNaBorda]}
          >
            <Icone nome={aVista ? 'eye-off-outline' : 'eye-outline'} tamanho={22} cor={cores.apoio} />
          </Toque>
        )}
        {depois}
        {erro && !secreto && !depois ? <Icone nome="alert-circle" tamanho={22} cor={cores.erro} /> : null}
      </Pressable>
      <LinhaAbaixo erro={erro} ajuda={ajuda} />
    </View>
  );
}

/**
 * The name of a field without a label to see, where the screen reader says what it holds, or its hint, in its place. It
 * passes over a hint that is the label letter by letter: hence the full stop.
 */
export const nomeDepois = (rotulo: string, valor: string, dica = ''): string | undefined =>
  (valor || dica || rotulo) === rotulo ? undefined : `${rotulo}.`;

/** A long hint is written smaller rather than cut. */
export const tamanhoDaDica = (dica: string): number => Math.min(17, Math.max(13, (17 * 31) / dica.length));

/** What a field says below itself. What it misses is said by whoever checks the form, and read with the field. */
export function LinhaAbaixo({ erro, ajuda }: { erro?: string | null; ajuda?: string }) {
  if (erro) {
    return (
      <Texto papel="apoio" peso={500} cor={cores.textoErro} style={estilos.erro}>
        {erro}
      </Texto>
    );
  }
  return ajuda ? (
    <Texto papel="rotuloCampo" peso={400} style={estilos.ajuda}>
      {ajuda}
    </Texto>
  ) : null;
}

const estilos = StyleSheet.create({
  caixa: {
    minHeight: 60,
    borderRadius: raios.campo,
    borderWidth: 1,
    borderColor: cores.linhaCampo,
    backgroundColor: cores.cartao,
    paddingHorizontal: 14,
    paddingVertical: 6,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
  },
  larga: { paddingLeft: 16, paddingRight: 8, gap: 12 },
  largaForte: { paddingLeft: 15, paddingRight: 7 },
  compacta: { minHeight: 44, borderRadius: 14, paddingHorizontal: 12, paddingVertical: 0 },
  multilinha: { minHeight: 84, alignItems: 'flex-start', paddingTop: 9, paddingBottom: 0 },
  foco: { borderWidth: 2, borderColor: cores.foco, paddingHorizontal: 13 },
  semMoldura: { borderWidth: 0, borderRadius: 0, paddingHorizontal: 14 },
  comErro: { borderWidth: 2, borderColor: cores.erro, paddingHorizontal: 13 },
  desligada: { backgroundColor: cores.desligado, borderColor: cores.linha },
  meio: { flex: 1, minWidth: 0 },
  linhaRotulo: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  rotulo: { flexShrink: 1 },
  linhaValor: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  entrada: {
    flex: 1,
    minWidth: 0,
    minHeight: 22,
    padding: 0,
    lineHeight: undefined,
    includeFontPadding: false,
    fontVariant: ['tabular-nums'],
    ...semContorno,
  },
  vazia: { fontFamily: papeis.mensagem.fontFamily },
  pontos: { fontSize: 24, letterSpacing: 4.6 },
  entradaCompacta: { fontFamily: papeis.nome.fontFamily, color: cores.marinho },
  entradaMultilinha: {
    minHeight: 44,
    textAlignVertical: 'top',
    lineHeight: 22,
    marginBottom: 9,
    ...cresceComTexto,
  },
  olho: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', marginRight: -6 },
  olhoNaBorda: { marginRight: 0 },
  erro: { marginTop: 5, marginLeft: 16 },
  ajuda: { marginTop: 6 },
});
