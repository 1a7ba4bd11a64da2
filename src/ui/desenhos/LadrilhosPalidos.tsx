/*
 * Draws single tiles on a 60-unit square scaled to `tamanho`, and a strip that fills a row with
 * them. The strip measures itself at layout, works out how many tiles fit and takes that many from
 * a fixed order; until then it shows none.
 */
import { useState } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { cores } from '../tema';

type NomePalido = 'pente' | 'petala' | 'listras' | 'espelho';
type Props = { nome: NomePalido; tamanho: number; cor: string; dentes?: number };

/** A tile in a single pale colour, on white. */
export function LadrilhoPalido({ nome, tamanho, cor, dentes = 6 }: Props) {
  return (
    <View
      aria-hidden
      style={{
        width: tamanho,
        height: tamanho,
        overflow: 'hidden',
        borderRadius: nome === 'listras' ? tamanho * 0.3 : 0,
      }}
    >
      <Svg width={tamanho} height={tamanho} viewBox="0 0 60 60">
        {nome === 'pente' && <Path d={pente(dentes)} fill={cor} />}
        {nome === 'petala' && (
          <Path d="M30 0A30 30 0 0 1 30 60H6A6 6 0 0 1 0 54V30A30 30 0 0 1 30 0Z" fill={cor} />
        )}
        {nome === 'listras' && (
          <Path
            d="M-2 0L62 -31.2V-18.6L-2 12.6ZM-2 25.2L62 -6V6.6L-2 37.8ZM-2 50.4L62 19.2V31.8L-2 63ZM-2 75.6L62 44.4V57L-2 88.2Z"
            fill={cor}
          />
        )}
        {nome === 'espelho' && <Circle cx={30} cy={30} r={30} fill={cor} />}
        {nome === 'espelho' && <Circle cx={30} cy={30} r={17.4} fill={cores.branco} />}
      </Svg>
    </View>
  );
}

function pente(dentes: number): string {
  const largura = dentes > 5 ? 5.5 : 7.68;
  // Needs at least 2 `dentes`, since the step divides by one less. With 6: width 5.5, step 54.5 /
  // 5 = 10.9, so the last tooth runs from 54.5 to 60, flush with the edge.
  const passo = (60 - largura) / (dentes - 1);
  const raio = largura / 2;
  const dente = (x: number) =>
    `M${x} 12H${x + largura}V${60 - raio}A${raio} ${raio} 0 0 1 ${x} ${60 - raio}Z`;
  // Reaches down to 13.2 while the teeth start at 12: the overlap leaves no seam between them.
  const costas = 'M8.4 0H51.6A8.4 8.4 0 0 1 60 8.4V13.2H0V8.4A8.4 8.4 0 0 1 8.4 0Z';
  return costas + Array.from({ length: dentes }, (_, i) => dente(i * passo)).join('');
}

const LADO_FAIXA = 60;
const ordem: NomePalido[] = ['pente', 'petala', 'listras', 'espelho'];

/** The tiles that follow an icon petal to the end of its row: only as many as fit whole. */
export function FaixaLadrilhos({ cor, style }: { cor: string; style?: StyleProp<ViewStyle> }) {
  const [largura, setLargura] = useState(0);
  // n tiles take 68n - 8, as the last has no gap after it; hence the + 8. A width of 200 gives 208
  // / 68, so 3 tiles in 196; 195 gives 2. The 8 is the row's `gap`: change both together.
  const cabem = Math.floor((largura + 8) / (LADO_FAIXA + 8));
  return (
    <View
      aria-hidden
      onLayout={(evento) => setLargura(evento.nativeEvent.layout.width)}
      style={[{ flex: 1, height: LADO_FAIXA, flexDirection: 'row', gap: 8, overflow: 'hidden' }, style]}
    >
      {ordem.slice(0, Math.max(0, cabem)).map((nome) => (
        <LadrilhoPalido key={nome} nome={nome} tamanho={LADO_FAIXA} cor={cor} />
      ))}
    </View>
  );
}
