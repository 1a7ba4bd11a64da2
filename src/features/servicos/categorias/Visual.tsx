import Ionicons from '@expo/vector-icons/Ionicons';

import { Icone, type NomeIcone } from '@/ui/Icone';
import { Imagem } from '@/ui/Imagem';
import { cores } from '@/ui/tema';

import type { VisualDesenhavel } from './visuais';

/** The icon that the service names, or the general one where this app doesn't know it. */
export const iconeDoVisual = (visual: VisualDesenhavel | undefined): NomeIcone =>
  visual?.icone_app && visual.icone_app in Ionicons.glyphMap
    ? (visual.icone_app as NomeIcone)
    : 'apps-outline';

/** The picture of an image visual; empty for an icon. */
export const imagemDoVisual = (visual: VisualDesenhavel | undefined): string =>
  visual?.tipo === 'imagem' ? (visual.imagem_thumb_url || visual.imagem_url || '').trim() : '';

interface Props {
  visual: VisualDesenhavel | undefined;
  tamanho: number;
}

/** A category's picture or icon. */
export function Visual({ visual, tamanho }: Props) {
  const imagem = imagemDoVisual(visual);
  if (!imagem) return <Icone nome={iconeDoVisual(visual)} tamanho={tamanho} cor={cores.destaque} />;
  return (
    <Imagem
      source={imagem}
      contentFit="cover"
      style={{
        width: tamanho,
        height: tamanho,
        borderRadius: Math.max(8, Math.round(tamanho * 0.28)),
      }}
    />
  );
}
