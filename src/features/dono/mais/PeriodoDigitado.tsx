/*
 * Draws two date fields side by side while their values stay with the caller. Each edit reports
 * both ends, the typed one masked and the other as it stands. Whether the dates are valid or in
 * order is not checked here.
 */
import { StyleSheet } from 'react-native';

import { mascararData } from '@/lib/datas';
import { Campo } from '@/ui/campos/Campo';
import { LadoALado } from '@/ui/pagina/LadoALado';

/**
 * Spread whole into Campo, so these names have to match its props.
 */
interface Ponta {
  nome: string;
  rotulo: string;
  /** What an empty field stands for. */
  dica: string;
  valor: string;
}

interface Props {
  inicio: Ponta;
  fim: Ponta;
  aoMudar: (inicio: string, fim: string) => void;
}

/** From when and until when something shows, typed side by side. */
export function PeriodoDigitado({ inicio, fim, aoMudar }: Props) {
  return (
    <LadoALado>
      <Campo
        {...inicio}
        keyboardType="number-pad"
        aoMudar={(texto) => aoMudar(mascararData(texto, true), fim.valor)}
        style={estilos.campo}
      />
      <Campo
        {...fim}
        keyboardType="number-pad"
        aoMudar={(texto) => aoMudar(inicio.valor, mascararData(texto, true))}
        style={estilos.campo}
      />
    </LadoALado>
  );
}

const estilos = StyleSheet.create({ campo: { flex: 1 } });
