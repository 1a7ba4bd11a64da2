import { Children, cloneElement, isValidElement, type ReactElement, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Gradiente } from '../Gradiente';
import { Icone, type NomeIcone } from '../Icone';
import { cores, espaco, petala, raios, tons, type Tom } from '../tema';
import { Texto } from '../Texto';
import { Toque } from '../teclas/Toque';

type Props = {
  rotulo: string;
  valor: string;
  dica?: string;
  icone?: NomeIcone;
  tom?: Tom;
  /** The lead figure: navy, on the brand's rim. One a screen. */
  principal?: boolean;
  /** In place of the tone's rim: the brand's for what comes next, or grey where nothing does. */
  aro?: 'marca' | 'neutro';
  /** The figure in the tone's colour too. */
  valorColorido?: boolean;
  /** A smaller figure, further down the page. Its rim says that it opens something. */
  discreto?: boolean;
  /** A value in words may take several lines; a figure shrinks to fit one. */
  linhasValor?: number;
  aoTocar?: () => void;
  style?: StyleProp<ViewStyle>;
  /** Between the value and the hint: its comb. */
  children?: ReactNode;
};

export function CartaoIndicador({
  rotulo,
  valor,
  dica,
  icone,
  tom = 'ciano',
  principal,
  aro = principal ? 'marca' : undefined,
  valorColorido,
  discreto,
  linhasValor = 1,
  aoTocar,
  style,
  children,
}: Props) {
  const cor = tons[tom];
  const semCor = aro === 'neutro' || (discreto && !aoTocar);
  const conteudo = (
    <>
      {aro === 'marca' ? (
        <Gradiente tipo="marca" style={estilos.aro} />
      ) : (
        <View style={[estilos.aro, { backgroundColor: semCor ? cores.linha : cor.forte }]} />
      )}
      <View style={[estilos.face, principal && estilos.facePrincipal]}>
        <View style={estilos.cabeca}>
          {icone && (
            <View style={[estilos.petala, { backgroundColor: principal ? cores.vidro : cor.palido }]}>
              <Icone nome={icone} tamanho={17} cor={principal ? cores.branco : cor.forte} />
            </View>
          )}
          <Texto
            papel="pilula"
            cor={principal ? cores.branco : cores.apoioForte}
            linhas={discreto ? undefined : 2}
            palavrasInteiras
            style={estilos.rotulo}
          >
            {rotulo}
          </Texto>
        </View>
        <Texto
          papel={discreto ? 'tituloSecao' : 'numero'}
          encolher={linhasValor === 1}
          palavrasInteiras
          linhas={linhasValor}
          cor={principal ? cores.branco : valorColorido ? cor.texto : undefined}
          style={estilos.valor}
        >
          {valor}
        </Texto>
        {children}
        {dica ? (
          <Texto papel="dica" cor={principal ? cores.sobreMarinho : undefined} palavrasInteiras>
            {dica}
          </Texto>
        ) : null}
      </View>
    </>
  );
  if (!aoTocar) return <View style={[estilos.cartao, style]}>{conteudo}</View>;
  return (
    <Toque
      rotulo={`${rotulo}: ${valor}`}
      accessibilityHint={dica}
      onPress={aoTocar}
      style={[estilos.cartao, style]}
    >
      {conteudo}
    </Toque>
  );
}

/** Cards side by side, two a row, those of a row equally high. */
export function GradeIndicadores({
  colunas = 2,
  recuo = true,
  style,
  children,
}: {
  colunas?: number;
  recuo?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}) {
  const itens = Children.toArray(children);
  const linhas = Array.from({ length: Math.ceil(itens.length / colunas) }, (_, i) =>
    itens.slice(i * colunas, (i + 1) * colunas),
  );
  return (
    <View style={[{ gap: 8, paddingHorizontal: recuo ? espaco.tela : 0 }, style]}>
      {linhas.map((linha, i) => (
        <View key={i} style={{ flexDirection: 'row', gap: 8 }}>
          {Array.from({ length: colunas }, (_, j) => (
            <View key={j} style={{ flex: 1, minWidth: 0 }}>
              {esticado(linha[j])}
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

/** As high as the highest of its row. */
function esticado(item: ReactNode): ReactNode {
  if (!isValidElement(item)) return item;
  const cartao = item as ReactElement<{ style?: StyleProp<ViewStyle> }>;
  return cloneElement(cartao, { style: [{ flexGrow: 1 }, cartao.props.style] });
}

const estilos = StyleSheet.create({
  cartao: { flexGrow: 1, paddingBottom: 3, borderRadius: raios.indicador },
  aro: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 40, borderRadius: raios.indicador },
  face: {
    flexGrow: 1,
    backgroundColor: cores.cartao,
    borderWidth: 1,
    borderBottomWidth: 0,
    borderColor: cores.linha,
    borderRadius: raios.indicador,
    paddingVertical: 8,
    paddingHorizontal: 10,
  },
  facePrincipal: { backgroundColor: cores.marinho, borderColor: cores.marinho },
  cabeca: { minHeight: 28, flexDirection: 'row', alignItems: 'center', gap: 7 },
  petala: { width: 28, height: 28, alignItems: 'center', justifyContent: 'center', ...petala(28) },
  rotulo: { flex: 1, lineHeight: 14 },
  valor: { marginTop: 2 },
});
