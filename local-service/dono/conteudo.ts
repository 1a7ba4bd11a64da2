/*
 * Lets the owner write, change, pin, switch and delete messages to the companies, and count how
 * often they were seen. lerComunicacao turns a request into the stored form, and comoComunicacao
 * turns a stored message into a reply with company name and views. Messages and views are shared
 * with the comunicacoes module, so the handlers change that list and that set in place.
 */
import type { ComunicacaoDono } from '@/services/dono/conteudo';

import { guardarImagem } from '../imagens/rotas';
import type { Plataforma } from '../nucleo/estado';
import { incluir, ligado, numero } from '../nucleo/registros';
import { exigir, exigirTexto, rotas, type Pedido, type Rota } from '../nucleo/rotas';
import { comunicacoes, type ComunicacaoLocal } from '../plataforma/comunicacoes';
import { empresas } from '../plataforma/empresas';

/** What the platform's owner tells the companies, in their panels. */

/** A picture of the service's own is kept by its path. */
export const caminhoDaImagem = (endereco: unknown): string =>
  String(endereco ?? '').replace(/^https?:\/\/[^/]+(?=\/assets\/)/, '');

/**
 * Used for both creating and changing. The body is spread first so that the cleaned fields win.
 * Any type other than anuncio becomes atualizacao, the only one that must have a title.
 */
function lerComunicacao({ corpo }: Pedido): Omit<ComunicacaoLocal, 'id'> {
  const tipo = corpo.tipo === 'anuncio' ? 'anuncio' : 'atualizacao';
  return {
    ...corpo,
    tipo,
    titulo: tipo === 'anuncio' ? corpo.titulo : exigirTexto(corpo.titulo, 'Informe o título da atualização.'),
    destino: corpo.destino || 'ambos',
    imagem_url: corpo.imagem_url && caminhoDaImagem(corpo.imagem_url),
    empresa_id: numero(corpo.empresa_id) || null,
    ativo: ligado(corpo.ativo),
    fixado: ligado(corpo.fixado),
  };
}

function comoComunicacao(plataforma: Plataforma, comunicacao: ComunicacaoLocal): ComunicacaoDono {
  // An entry in vistas ends with a colon and the message's id. The colon matters: without it,
  // message 2 would also count the views of message 12.
  const vistas = [...comunicacoes(plataforma).vistas].filter((v) => v.endsWith(`:${comunicacao.id}`)).length;
  return {
    ...comunicacao,
    empresa_nome: empresas(plataforma).find(({ id }) => id === comunicacao.empresa_id)?.nome ?? null,
    total_visualizacoes: vistas,
    visualizacoes_app: vistas,
    visualizacoes_web: 0,
  };
}

const aComunicacao = ({ plataforma, params }: Pedido) =>
  exigir(comunicacoes(plataforma).lista, params.id, 'Comunicação não encontrada.');

/**
 * The list puts pinned messages first and, within each group, the highest id first.
 */
export const rotasConteudo: Rota[] = rotas(['dono'], '/api/mobile-dono/comunicacoes', {
  'GET ': ({ plataforma }) => ({
    success: true,
    comunicacoes: comunicacoes(plataforma)
      .lista.map((c) => comoComunicacao(plataforma, c))
      .sort((a, b) => Number(!!b.fixado) - Number(!!a.fixado) || b.id - a.id),
  }),
  'POST ': (pedido) => {
    incluir<ComunicacaoLocal>(comunicacoes(pedido.plataforma).lista, lerComunicacao(pedido));
    return { success: true };
  },
  'POST /upload-imagem': ({ plataforma, arquivos }) => ({
    caminho: guardarImagem(plataforma, null, 'plataforma', arquivos[0]),
  }),
  'PUT /:id': (pedido) => {
    // The message is looked up first, so an unknown id is refused before the body is read.
    Object.assign(aComunicacao(pedido), lerComunicacao(pedido));
    return { success: true };
  },
  'PATCH /:id/status': (pedido) => {
    aComunicacao(pedido).ativo = ligado(pedido.corpo.ativo);
    return { success: true };
  },
  'POST /:id/reexibir': (pedido) => {
    const { id } = aComunicacao(pedido);
    const { vistas } = comunicacoes(pedido.plataforma);
    // Forgetting the views also takes the totals in the owner's list back to zero.
    for (const vista of [...vistas]) if (vista.endsWith(`:${id}`)) vistas.delete(vista);
    return { success: true };
  },
  'DELETE /:id': (pedido) => {
    const { lista } = comunicacoes(pedido.plataforma);
    // aComunicacao refuses an unknown id, so indexOf finds the message; a -1 here would make
    // splice remove the last one.
    lista.splice(lista.indexOf(aComunicacao(pedido)), 1);
    return { success: true };
  },
});
