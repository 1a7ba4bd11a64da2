import { Campo, type CampoProps } from './Campo';

/** An amount in reais. The typed text goes through as it is. */
export function CampoDinheiro(props: CampoProps) {
  return <Campo keyboardType="decimal-pad" prefixo="R$" {...props} />;
}
