import { Campo, type CampoProps } from './Campo';

/** An e-mail address. Where it is the user's own: `autoComplete="email"`. */
export function CampoEmail(props: CampoProps) {
  return <Campo keyboardType="email-address" autoCapitalize="none" autoCorrect={false} {...props} />;
}
