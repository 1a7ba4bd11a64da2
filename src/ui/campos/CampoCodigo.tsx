import { Campo, type CampoProps } from './Campo';

/**
 * A code, a handle, a login: what the app writes its own way at each key. Many phone keyboards write the whole word anew
 * with each letter, and it would come out doubled; this one doesn't.
 */
export function CampoCodigo(props: CampoProps) {
  return (
    <Campo
      keyboardType="visible-password"
      // It is no password to keep.
      autoComplete="off"
      // With another, phones lose keys.
      autoCapitalize="none"
      autoCorrect={false}
      {...props}
    />
  );
}
