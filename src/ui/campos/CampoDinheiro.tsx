import { Campo, type CampoProps } from './Campo';

/**
 * An amount in reais. The typed text goes through as it is, for `lerDinheiro` to read; `numeroParaValorTexto` writes
 * a stored amount into it. While it is empty, "R$" stands only before a hint that is an amount, not before "Opcional".
 */
export function CampoDinheiro(props: CampoProps) {
  const prefixo = props.valor || /^\d/.test(props.dica ?? '0') ? 'R$' : undefined;
  return <Campo keyboardType="decimal-pad" prefixo={prefixo} {...props} />;
}
