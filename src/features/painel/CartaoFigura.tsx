import { useRouter, type Href } from 'expo-router';
import { StyleSheet } from 'react-native';

import { CartaoIndicador } from '@/ui/pagina/CartaoIndicador';
import type { NomeIcone } from '@/ui/Icone';
import { Pente } from '@/ui/Pente';
import type { Tom } from '@/ui/tema';

export interface Figura {
  label: string;
  value: string;
  hint: string;
  icone?: NomeIcone;
  tom?: Tom;
  /** The screen that tells more. */
  rota?: Href;
  /** A text rather than a figure: it may take two lines. */
  texto?: boolean;
  /** A percentage, shown as a comb too. */
  percentual?: number;
}

/** A figure of the lower sections: what it is, and where it comes from. */
export function CartaoFigura({ label, value, hint, icone, tom, rota, texto, percentual }: Figura) {
  const router = useRouter();
  return (
    <CartaoIndicador
      discreto
      rotulo={label}
      valor={value}
      dica={hint}
      icone={icone}
      tom={tom}
      linhasValor={texto ? 2 : 1}
      aoTocar={rota ? () => router.navigate(rota) : undefined}
    >
      {percentual === undefined ? null : <Pente valor={percentual / 100} altura={8} style={estilos.pente} />}
    </CartaoIndicador>
  );
}

const estilos = StyleSheet.create({ pente: { marginTop: 4, marginBottom: 6 } });
