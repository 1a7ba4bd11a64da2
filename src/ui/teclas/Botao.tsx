import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Gradiente } from '../Gradiente';
import { Icone, type NomeIcone } from '../Icone';
import { useEstreita } from '../larguras';
import { Rodinha } from '../Rodinha';
import { cores, gradienteMarca, gradientesVale, raios } from '../tema';
import { Texto } from '../Texto';
import { Toque } from './Toque';

/**
 * primario: the next step, on its rim; one a screen. secundario: beside or below it. pequeno: inside cards.
 * marinho: as small, but filled, for the one thing to do with a card. link: text only. perigo: red text, for
 * removing. perigoCheio: red ground, for the last word on a loss. sucesso: green ground, for closing a piece of
 * work for good. vale: in the gift card's colour, for selling one.
 */
type VarianteBotao =
  'primario' | 'secundario' | 'pequeno' | 'marinho' | 'link' | 'perigo' | 'perigoCheio' | 'sucesso' | 'vale';

type Props = {
  texto: string;
  aoTocar?: () => void;
  variante?: VarianteBotao;
  icone?: NomeIcone;
  /** An icon after the text: the arrow of "Continuar". */
  iconeDepois?: NomeIcone;
  ocupado?: boolean;
  /** What it says meanwhile; an empty text leaves the wheel alone. */
  textoOcupado?: string;
  desabilitado?: boolean;
  /** In a row with the primary one: as high as its face. */
  aoLado?: boolean;
  /** One of three in a row: less room around its text. */
  compacto?: boolean;
  /** What the screen reader says, when the text alone doesn't tell. */
  rotulo?: string;
  style?: StyleProp<ViewStyle>;
};

export function Botao(props: Props) {
  const { texto, aoTocar, variante = 'primario', ocupado = false, desabilitado = false } = props;
  const escrito = ocupado ? (props.textoOcupado ?? texto) : texto;
  const parado = ocupado || desabilitado;
  return (
    <Toque
      rotulo={(ocupado && props.textoOcupado) || (props.rotulo ?? texto)}
      desabilitado={desabilitado}
      ocupado={ocupado}
      onPress={aoTocar}
      style={({ pressionado }) => [
        estilos[`area_${variante}`],
        props.aoLado && estilos.aoLado,
        pressionado && variante !== 'primario' && estilos.apertado,
        props.style,
      ]}
    >
      {({ pressionado }) => (
        <>
          {variante === 'primario' && !parado && <Gradiente tipo="marca" style={estilos.aro} />}
          <View
            style={[
              estilos.face,
              estilos[`face_${variante}`],
              props.compacto && estilos.compacta,
              variante === 'primario' && pressionado && estilos.apertada,
              variante === 'primario' && parado && estilos.afundada,
              ocupado && variante === 'primario' && { backgroundColor: cores.marinhoOcupado },
              desabilitado && !ocupado && estilos[`desligada_${variante}`],
            ]}
          >
            <Conteudo {...props} escrito={escrito} />
          </View>
        </>
      )}
    </Toque>
  );
}

function Conteudo({
  variante = 'primario',
  ocupado,
  desabilitado,
  compacto,
  icone,
  iconeDepois,
  escrito,
}: Props & { escrito: string }) {
  const miudo = useEstreita() && compacto;
  const claro = ['primario', 'perigoCheio', 'marinho', 'vale'].includes(variante);
  const cor = desabilitado && !ocupado ? cores.textoDesligado : coresTexto[variante];
  const grande = !['pequeno', 'marinho', 'link', 'perigo'].includes(variante);
  return (
    <>
      {ocupado ? (
        <Rodinha tamanho={grande ? 22 : 18} cor={cor} trilho={claro ? cores.trilhoRodinhaClaro : undefined} />
      ) : (
        icone && <Icone nome={icone} tamanho={miudo ? 18 : grande ? 22 : 20} cor={cor} />
      )}
      {escrito !== '' && (
        <Texto
          // Once the wheel has gone, a text that made room for it takes its size again.
          key={String(ocupado)}
          papel={grande && !miudo ? 'botao' : 'chip'}
          cor={cor}
          centro
          linhas={3}
          palavrasInteiras
          style={estilos.texto}
        >
          {escrito}
        </Texto>
      )}
      {iconeDepois && !ocupado && <Icone nome={iconeDepois} tamanho={grande ? 22 : 20} cor={cor} />}
    </>
  );
}

const coresTexto: Record<VarianteBotao, string> = {
  primario: cores.branco,
  secundario: cores.marinho,
  pequeno: cores.marinho,
  marinho: cores.branco,
  link: cores.destaque,
  perigo: cores.textoErro,
  perigoCheio: cores.branco,
  sucesso: cores.marinho,
  vale: cores.branco,
};

const linha = { backgroundColor: cores.cartao, borderWidth: 1, borderColor: cores.linhaCampo };
const desligada = { backgroundColor: cores.desligado, borderColor: cores.desligado };

const estilos = StyleSheet.create({
  area_primario: { minHeight: 60, paddingBottom: 4 },
  area_secundario: { minHeight: 52 },
  area_pequeno: { minHeight: 48 },
  area_marinho: { minHeight: 48 },
  area_link: { minHeight: 44 },
  area_perigo: { minHeight: 48 },
  area_perigoCheio: { minHeight: 56 },
  area_sucesso: { minHeight: 56 },
  area_vale: { minHeight: 60 },
  aoLado: { minHeight: 56, alignSelf: 'flex-start' },
  apertado: { opacity: 0.65 },
  aro: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 40, borderRadius: raios.botao },
  face: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderRadius: raios.botao,
  },
  compacta: { gap: 6, paddingHorizontal: 4 },
  face_primario: { backgroundColor: cores.marinho },
  face_secundario: linha,
  face_pequeno: { ...linha, borderRadius: 16, gap: 8, paddingHorizontal: 14 },
  face_marinho: { backgroundColor: cores.marinho, borderRadius: 16, gap: 8, paddingHorizontal: 14 },
  face_link: { gap: 6, paddingHorizontal: 6 },
  face_perigo: { gap: 8, paddingHorizontal: 8 },
  face_perigoCheio: { backgroundColor: cores.erro },
  face_sucesso: { backgroundColor: gradienteMarca[0] },
  face_vale: { backgroundColor: gradientesVale.ativo[0] },
  apertada: { transform: [{ translateY: 3 }] },
  afundada: { transform: [{ translateY: 4 }] },
  desligada_primario: desligada,
  desligada_secundario: desligada,
  desligada_pequeno: desligada,
  desligada_marinho: desligada,
  desligada_link: {},
  desligada_perigo: {},
  desligada_perigoCheio: desligada,
  desligada_sucesso: desligada,
  desligada_vale: desligada,
  texto: { flexShrink: 1 },
});
