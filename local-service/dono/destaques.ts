/*
 * Keeps the login's pictures in one list of the platform, which the owner edits and the login
 * reads without signing in. Pictures of the service's own are stored by path, and the public route
 * puts the request's origin in front, so they don't depend on the address the service is reached
 * by.
 */
import type { DestaqueLogin } from '@/services/dono/conteudo';

import { dataHora } from '../nucleo/datas';
import { fatiaDaPlataforma } from '../nucleo/estado';
import { incluir, ligado, numero } from '../nucleo/registros';
import { exigir, exigirTexto, rotas, type Pedido, type Rota } from '../nucleo/rotas';
import { caminhoDaImagem } from './conteudo';

/** The pictures that the login shows, beside its own two. */

const destaques = fatiaDaPlataforma((): DestaqueLogin[] => []);

/**
 * The image is required; order and switch are brought to a number and a boolean, which the public
 * route sorts and filters by.
 */
const lerDestaque = ({ corpo }: Pedido): Omit<DestaqueLogin, 'id'> => ({
  ...corpo,
  imagem_url: caminhoDaImagem(exigirTexto(corpo.imagem_url, 'Escolha a imagem da arte.')),
  ordem: numero(corpo.ordem),
  ativo: ligado(corpo.ativo),
});

const oDestaque = ({ plataforma, params }: Pedido) =>
  exigir(destaques(plataforma), params.id, 'Destaque não encontrado.');

export const rotasDestaques: Rota[] = [
  ...rotas(null, '/api/plataforma', {
    'GET /destaques-login': ({ plataforma, origem }) => {
      // Start and end are compared with this as text, so they need the format that dataHora gives.
      // Both limits are inclusive, and an empty one leaves that side open.
      const agora = dataHora(plataforma);
      return {
        destaques: destaques(plataforma)
          .filter(
            (d) => d.ativo && (!d.inicio_em || d.inicio_em <= agora) && (!d.fim_em || d.fim_em >= agora),
          )
          .sort((a, b) => numero(a.ordem) - numero(b.ordem))
          .map((d) => ({ ...d, imagem_url: `${origem}${d.imagem_url}` })),
      };
    },
  }),
  ...rotas(['dono'], '/api/mobile-dono/destaques-login', {
    'GET /gerenciar': ({ plataforma }) => ({ success: true, destaques: destaques(plataforma) }),
    'POST ': (pedido) => {
      incluir<DestaqueLogin>(destaques(pedido.plataforma), lerDestaque(pedido));
      return { success: true };
    },
    'PUT /:id': (pedido) => {
      Object.assign(oDestaque(pedido), lerDestaque(pedido));
      return { success: true };
    },
    'PATCH /:id/status': (pedido) => {
      oDestaque(pedido).ativo = ligado(pedido.corpo.ativo);
      return { success: true };
    },
    'DELETE /:id': (pedido) => {
      const lista = destaques(pedido.plataforma);
      // Removes in place, because the slice is the array itself.
      lista.splice(lista.indexOf(oDestaque(pedido)), 1);
      return { success: true };
    },
  }),
];
