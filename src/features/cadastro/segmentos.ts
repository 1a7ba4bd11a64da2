import { semAcentos } from '@/lib/texto';
import type { SegmentoEmpresa } from '@/services/cadastro';

/** While the server's own aren't there. Without an id none is sent. */
export const SEGMENTOS_PADRAO: readonly SegmentoEmpresa[] = [
  { id: 0, nome: 'Barbearia', slug: 'barbearia', icone: 'cut-outline' },
  { id: 0, nome: 'Salão de beleza', slug: 'salao_beleza', icone: 'sparkles-outline' },
  { id: 0, nome: 'Estética', slug: 'estetica', icone: 'rose-outline' },
  { id: 0, nome: 'Clínica', slug: 'clinica_medica', icone: 'medical-outline' },
  { id: 0, nome: 'Pet shop', slug: 'pet_shop', icone: 'paw-outline' },
  { id: 0, nome: 'Oficina', slug: 'oficina_mecanica', icone: 'construct-outline' },
  { id: 0, nome: 'Consultoria', slug: 'consultoria', icone: 'briefcase-outline' },
  { id: 0, nome: 'Outro', slug: 'outro', icone: 'apps-outline' },
];

/** The rows that a search leaves; the chosen one is always among them, in front where the search would drop it. */
export function filtrarSegmentos(
  segmentos: readonly SegmentoEmpresa[],
  busca: string,
  escolhido: string,
): SegmentoEmpresa[] {
  const procurado = semAcentos(busca);
  const achados = segmentos.filter(({ nome = '', slug = '' }) =>
    semAcentos(`${nome} ${slug}`).includes(procurado),
  );
  const atual = segmentos.find((segmento) => escolhido !== '' && segmento.slug === escolhido);
  return atual && !achados.includes(atual) ? [atual, ...achados] : achados;
}

export const textoEncontrados = (total: number): string =>
  total === 1 ? '1 segmento encontrado' : `${total} segmentos encontrados`;
