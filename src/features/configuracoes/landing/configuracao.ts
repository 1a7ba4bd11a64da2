/*
 * Turns the stored picture settings into a complete form for editing, and back into what is sent.
 * Reading fills each gap with a default; the previews are then worked out from that form, the
 * photos and the remembered addresses; the payload takes form and previews together. Linking or
 * removing a picture yields just the fields to lay over the form.
 */
import { paraBoolean } from '@/lib/valores';
import type { ConfiguracaoLanding, FotoLanding } from '@/services/admin/landing';
import { resolverUrlArquivo } from '@/services/configuracoes';

import { encontrarFotoInternaLanding } from './fotos';
import { SECOES_IMAGEM, type ChaveSecaoImagem, type PreviewSecoesLanding } from './secoesImagem';

/**
 * Each section's address exists under two names, and both are kept filled.
 */
type CampoUrl = 'sobre_imagem_url' | 'imagem_sobre_url' | 'contato_imagem_url' | 'imagem_contato_url';

/** Which pictures the page shows, and whether it is published. Only the pictures' own actions change it. */
export type ConfiguracaoEditada = Record<CampoUrl | 'hero_png_url' | 'hero_mobile_url', string> &
  Record<'hero_visual_modo' | 'sobre_imagem_origem' | 'contato_imagem_origem', string> &
  Record<'ativa' | 'mostrar_imagem_sobre' | 'mostrar_imagem_contato', boolean> &
  Record<'sobre_foto_id' | 'contato_foto_id', number | null>;

export function lerConfiguracaoLanding(config: ConfiguracaoLanding): ConfiguracaoEditada {
  // Whichever name has an address fills the other: with only imagem_sobre_url set to 'config.jpg',
  // both fields read 'config.jpg'. If both are set, each keeps its own.
  const sobre = config.sobre_imagem_url || config.imagem_sobre_url || '';
  const contato = config.contato_imagem_url || config.imagem_contato_url || '';
  return {
    ativa: paraBoolean(config.ativa, true),
    hero_visual_modo: config.hero_visual_modo || 'capa',
    hero_png_url: config.hero_png_url ?? '',
    hero_mobile_url: config.hero_mobile_url ?? '',
    mostrar_imagem_sobre: paraBoolean(config.mostrar_imagem_sobre, true),
    mostrar_imagem_contato: paraBoolean(config.mostrar_imagem_contato, true),
    sobre_imagem_origem: config.sobre_imagem_origem || 'auto',
    contato_imagem_origem: config.contato_imagem_origem || 'auto',
    sobre_foto_id: Number(config.sobre_foto_id) || null,
    contato_foto_id: Number(config.contato_foto_id) || null,
    sobre_imagem_url: config.sobre_imagem_url || sobre,
    imagem_sobre_url: config.imagem_sobre_url || sobre,
    contato_imagem_url: config.contato_imagem_url || contato,
    imagem_contato_url: config.imagem_contato_url || contato,
  };
}

/**
 * What each section shows: its photo, the settings' own address, what this phone remembers. Nothing for a section
 * whose picture was taken away: it would come back with the next save.
 */
export function previasDasSecoes(
  config: ConfiguracaoEditada,
  fotos: readonly FotoLanding[],
  lembradas: PreviewSecoesLanding,
): PreviewSecoesLanding {
  // Depends on the photos as well as on the form, so it has to be worked out again when either
  // changes.
  const previa = (secao: ChaveSecaoImagem) => {
    const { campos, finalidade } = SECOES_IMAGEM[secao];
    // Has to come before the search: a removed picture has no linked id, and the search would fall
    // back to the newest photo made for the section.
    if (config[campos.origem] === 'nenhuma') return '';
    const foto = encontrarFotoInternaLanding(fotos, config[campos.fotoId], finalidade);
    return resolverUrlArquivo(
      foto?.imagem_url || config[campos.urls[0]] || config[campos.urls[1]] || lembradas[secao],
    );
  };
  return { sobre: previa('sobre'), contato: previa('contato') };
}

/** An empty address is left out, but for the hero's own. */
export function montarLandingConfigPayload(
  config: ConfiguracaoEditada,
  previas: PreviewSecoesLanding,
): ConfiguracaoLanding {
  // The preview wins over the form, so it must belong to the same settings; one from before a
  // removal would bring the address back. `undefined` makes JSON leave the field out.
  const sobre = previas.sobre || config.sobre_imagem_url || config.imagem_sobre_url || undefined;
  const contato = previas.contato || config.contato_imagem_url || config.imagem_contato_url || undefined;
  return {
    ...config,
    hero_mobile_url: config.hero_mobile_url || undefined,
    sobre_imagem_url: sobre,
    imagem_sobre_url: sobre,
    contato_imagem_url: contato,
    imagem_contato_url: contato,
  };
}

/** A section's picture linked to a photo, or taken away. */
export function ligarImagem(
  secao: ChaveSecaoImagem,
  foto: { id: number; url: string } | null,
): Partial<ConfiguracaoEditada> {
  // Both sections run through the same code; the table supplies the names of their fields.
  const { origem, fotoId, mostrar, urls } = SECOES_IMAGEM[secao].campos;
  // All five fields change together. With null the origin becomes 'nenhuma', the id null, the
  // switch false and both addresses empty, which is what previasDasSecoes relies on to show
  // nothing.
  return {
    [origem]: foto ? 'selecionada' : 'nenhuma',
    [fotoId]: foto?.id ?? null,
    [mostrar]: foto !== null,
    [urls[0]]: foto?.url ?? '',
    [urls[1]]: foto?.url ?? '',
  };
}
