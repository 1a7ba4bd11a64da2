import { Image, type ImageProps } from 'expo-image';

/** A picture. Without an `accessibilityLabel` it only decorates, and screen readers pass over it. */
export function Imagem(props: ImageProps) {
  return <Image {...props} accessibilityLabel={props.accessibilityLabel ?? ''} />;
}
