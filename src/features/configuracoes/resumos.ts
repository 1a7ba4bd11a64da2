import { paraBoolean } from '@/lib/valores';

/** "1 foto", "2 fotos", "0 fotos". */
export const contar = (quantos: number, palavra: string): string =>
  `${quantos} ${palavra}${quantos === 1 ? '' : 's'}`;

/** A summary that breaks only between its parts: the blanks inside each hold it together. */
export const quebrarNasPartes = (resumo: string): string =>
  resumo.includes(' · ')
    ? resumo
        .split(' · ')
        .map((parte) => parte.replaceAll(' ', '\u00a0'))
        .join(' · ')
    : resumo;

export const resumoLanding = (ativa: unknown, temaBase: unknown): string =>
  [
    `Vitrine ${paraBoolean(ativa, true) ? 'ativa' : 'pausada'}`,
    `Tema ${String(temaBase || 'auto').replace('_', ' ')}`,
  ].join(' · ');
