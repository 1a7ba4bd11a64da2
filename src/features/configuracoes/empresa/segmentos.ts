import type { SegmentoEmpresa } from '@/services/configuracoes';

const ordem = ({ ordem }: SegmentoEmpresa) =>
  ordem === null || ordem === undefined || !Number.isFinite(Number(ordem)) ? 9999 : Number(ordem);

/** The lines of business as the platform lists them. */
export const segmentosEmOrdem = (segmentos: readonly SegmentoEmpresa[]): SegmentoEmpresa[] =>
  [...segmentos].sort((a, b) => ordem(a) - ordem(b) || a.nome.localeCompare(b.nome, 'pt-BR'));
