import { cores } from '@/ui/tema';

/** What can be read on a colour that somebody has chosen: dark on a light one, white on any other. */
export function sobreCor(cor: string): string {
  const [r = 0, g = 0, b = 0] = [1, 3, 5].map((inicio) => {
    const canal = parseInt(cor.slice(inicio, inicio + 2), 16) / 255;
    return canal <= 0.03928 ? canal / 12.92 : ((canal + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * r + 0.7152 * g + 0.0722 * b > 0.3 ? cores.texto : cores.branco;
}
