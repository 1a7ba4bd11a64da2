import type { FotoLanding } from '@/services/admin/landing';
import type { NomeIcone } from '@/ui/Icone';

export const TIPOS_FOTO_GALERIA = [
  { id: 'ambiente', label: 'Ambiente', icone: 'business-outline' },
  { id: 'fachada', label: 'Fachada', icone: 'home-outline' },
  { id: 'servico', label: 'Serviço', icone: 'briefcase-outline' },
  { id: 'resultado', label: 'Resultado', icone: 'sparkles-outline' },
  { id: 'equipe', label: 'Equipe', icone: 'people-outline' },
  { id: 'outro', label: 'Outro', icone: 'image-outline' },
] as const satisfies readonly { id: string; label: string; icone: NomeIcone }[];
export type TipoFotoGaleria = (typeof TIPOS_FOTO_GALERIA)[number]['id'];

const chave = (valor: unknown): string =>
  String(valor ?? '')
    .trim()
    .toLowerCase();

/** Whether the photo was taken in for this purpose. */
export const servePara = (foto: FotoLanding, finalidade: string): boolean =>
  chave(foto.finalidade) === finalidade;

/** The photo that a section shows: the linked one, else the newest of those made for it. */
export function encontrarFotoInternaLanding(
  fotos: readonly FotoLanding[],
  id: unknown,
  finalidade: string,
): FotoLanding | undefined {
  const ligada = Number(id) ? fotos.find((foto) => Number(foto.id) === Number(id)) : undefined;
  if (ligada?.imagem_url) return ligada;
  return fotos
    .filter((foto) => servePara(foto, finalidade) && foto.imagem_url?.trim())
    .sort((a, b) => Number(b.id) - Number(a.id))[0];
}

export const ordemDe = (foto: FotoLanding): number => Number(foto.ordem) || 0;

/** The last place that is taken, whatever the photos are for. */
export const maiorOrdem = (fotos: readonly FotoLanding[]): number => Math.max(0, ...fotos.map(ordemDe));

/** The gallery's photos, hidden ones included, in the order of the page. Older ones have no purpose. */
export const fotosDaGaleria = (fotos: readonly FotoLanding[]): FotoLanding[] =>
  fotos
    .filter(
      (foto) =>
        servePara(foto, 'galeria_publica') ||
        (servePara(foto, '') && TIPOS_FOTO_GALERIA.some(({ id }) => id === chave(foto.tipo))),
    )
    .sort((a, b) => ordemDe(a) - ordemDe(b) || Number(b.id) - Number(a.id));
