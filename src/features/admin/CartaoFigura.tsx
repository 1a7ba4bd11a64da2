/*
 * Lays out one figure as a card: label on top, value under it, hint last. With a `rota` the whole
 * card takes the touch and pushes that screen, and the chevron shows; without one neither is
 * there. `texto` turns `encolher` off and allows two lines instead.
 */
import type { Href } from 'expo-router';
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { Cartao } from '@/ui/Cartao';
import { Icone } from '@/ui/Icone';
import { cores, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

export interface Figura {
  label: string;
  /**
   * Comes already formatted: it is printed as it stands, and joined to the label for `rotulo`, as
   * in "Dia mais procurado: -".
   */
  value: string;
  hint: string;
  /** The screen that tells more. */
  rota?: Href;
  /** A text rather than a figure: it may take two lines. */
  texto?: boolean;
}

/** A figure, what it is and where it comes from. */
export function CartaoFigura({ label, value, hint, rota, texto }: Figura) {
  const router = useRouter();
  return (
    <Cartao
      style={estilos.cartao}
      rotulo={`${label}: ${value}`}
      aoTocar={rota ? () => router.push(rota) : undefined}
    >
      <View style={estilos.cabeca}>
        <Texto papel="pilula" style={estilos.rotulo}>
          {label}
        </Texto>
        {rota ? <Icone nome="chevron-forward" tamanho={14} cor={cores.sutil} /> : null}
      </View>
      <Texto papel="tituloSecao" encolher={!texto} linhas={texto ? 2 : undefined} style={estilos.valor}>
        {value}
      </Texto>
      <Texto papel="dica">{hint}</Texto>
    </Cartao>
  );
}

const estilos = StyleSheet.create({
  cartao: { flexGrow: 1, borderRadius: raios.indicador, padding: 11 },
  cabeca: { flexDirection: 'row', gap: 4 },
  rotulo: { flex: 1 },
  valor: { marginTop: 4, marginBottom: 2 },
});
