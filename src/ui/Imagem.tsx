import { Image, type ImageProps } from 'expo-image';
import { useEffect, useState } from 'react';

/** In seconds: how long after each failure a picture is asked for again, the last one from then on. */
const ESPERAS = [5, 20, 60, 300] as const;

/** What tells one source from the next, also where each drawing makes it anew. */
const endereco = (fonte: ImageProps['source']) =>
  fonte && typeof fonte === 'object' && 'uri' in fonte ? fonte.uri : fonte;

/**
 * A picture. Without an `accessibilityLabel` it only decorates, and screen readers pass over it. One that didn't load, as
 * while the line was down, draws nothing and is asked for again: what stands in its place goes by `onError` and `onLoad`.
 */
export function Imagem({ onError, ...props }: ImageProps) {
  const fonte = endereco(props.source);
  const [tentativa, setTentativa] = useState(0);
  const [falha, setFalha] = useState({ fonte, vezes: 0 });
  const vezes = falha.fonte === fonte ? falha.vezes : 0;
  useEffect(() => {
    if (!vezes) return;
    const segundos = ESPERAS[vezes - 1] ?? ESPERAS[3];
    const espera = setTimeout(() => setTentativa((antes) => antes + 1), segundos * 1000);
    return () => clearTimeout(espera);
  }, [vezes]);
  return (
    <Image
      key={tentativa}
      {...props}
      accessibilityLabel={props.accessibilityLabel ?? ''}
      onError={(evento) => {
        setFalha({ fonte, vezes: vezes + 1 });
        onError?.(evento);
      }}
    />
  );
}
