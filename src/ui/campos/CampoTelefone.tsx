import { Campo, type CampoProps } from './Campo';

/** A phone. The typed text goes through as it is: the screen masks it by its own rule. */
export function CampoTelefone(props: CampoProps) {
  return <Campo keyboardType="phone-pad" autoComplete="tel" textContentType="telephoneNumber" {...props} />;
}
