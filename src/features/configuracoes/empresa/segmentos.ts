import { semAcentos } from '@/lib/texto';
import type { SegmentoEmpresa } from '@/services/configuracoes';

const ordem = ({ ordem }: SegmentoEmpresa) =>
  ordem === null || ordem === undefined || !Number.isFinite(Number(ordem)) ? 9999 : Number(ordem);

/** The lines of business that a search leaves, in their own order. */
export function segmentosFiltrados(segmentos: readonly SegmentoEmpresa[], busca: string): SegmentoEmpresa[] {
  const procurado = semAcentos(busca);
  return segmentos
    .filter(({ nome, slug }) => semAcentos(`${nome} ${slug}`).includes(procurado))
    .sort((a, b) => ordem(a) - ordem(b) || a.nome.localeCompare(b.nome, 'pt-BR'));
}
