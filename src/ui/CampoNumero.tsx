import { Campo, type CampoProps } from './Campo';

/** A number. The typed text goes through as it is. */
export function CampoNumero({ decimal, ...props }: CampoProps & { decimal?: boolean }) {
  return <Campo keyboardType={decimal ? 'decimal-pad' : 'number-pad'} {...props} />;
}
