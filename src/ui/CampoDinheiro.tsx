import { Campo, type CampoProps } from './Campo';

/**
 * An amount in reais. The typed text goes through as it is, for `lerDinheiro` to read; `numeroParaValorTexto` writes
 * a stored amount into it.
 */
export function CampoDinheiro(props: CampoProps) {
  return <Campo keyboardType="decimal-pad" prefixo="R$" {...props} />;
}
