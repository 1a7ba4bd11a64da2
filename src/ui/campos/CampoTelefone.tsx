import { Campo, type CampoProps } from './Campo';

/**
 * Somebody's phone: the user's own isn't offered for it, unless `autoComplete="tel"` asks for that. The typed text goes
 * through as it is: the screen masks it by its own rule.
 */
export function CampoTelefone(props: CampoProps) {
  return <Campo keyboardType="phone-pad" autoComplete="off" {...props} />;
}
