/*
 * Reads and changes a company's settings, and joins the routes of the page and of WhatsApp to its
 * own. Handlers take a section from configuracoes(estado) and change the stored object, so the
 * next read shows it. Company data, review settings and theme are merged field by field, while
 * reminder rules, payment rules and the page's setup are replaced whole.
 */
import type { FotoLanding } from '@/services/admin/landing';

import { proximoId, numero } from '../nucleo/registros';
import { ADMIN, falhar, rotas, type Pedido, type Rota, exigir, exigirTexto } from '../nucleo/rotas';
import { empresaDoSlug } from '../plataforma/empresas';
import { configuracoes } from './amostra';
import { rotasPagina } from './pagina';
import { rotasWhatsapp } from './whatsapp';

/** Lays the given fields over a record. */
const mesclar = (registro: object, corpo: Pedido['corpo']) => {
  // Only the top level is merged: a list or an object in corpo replaces the old one, and a field
  // that is absent stays.
  Object.assign(registro, corpo);
  return { success: true };
};

/**
 * Returns the stored object itself: the update writes to it and the delete finds it by identity.
 */
const exigirFoto = ({ estado, params }: Pedido): FotoLanding =>
  exigir(configuracoes(estado).fotos, params.id, 'Foto não encontrada.');

export const rotasConfiguracoes: Rota[] = [
  ...rotasPagina,
  ...rotasWhatsapp,
  ...rotas(ADMIN, '/:slug/mobile-admin', {
    'GET /configuracoes': ({ estado }) => ({ success: true, configuracoes: configuracoes(estado).empresa }),
    'PUT /configuracoes': ({ estado, plataforma, corpo }) => {
      const nome = exigirTexto(corpo.nome, 'Informe o nome da empresa.');
      // The registration has its own copy of the name, so both are written. The company must be
      // registered, as Object.assign throws on undefined.
      Object.assign(empresaDoSlug(plataforma, estado.slug)!, { nome });
      // Without this, the three keys would be stored as fields among the settings. The rest goes
      // on, the name included.
      const { empresa: _empresa, configuracao: _copia, configuracoes: _outra, ...campos } = corpo;
      return mesclar(configuracoes(estado).empresa, campos);
    },
    'GET /avaliacoes/config': ({ estado }) => ({
      success: true,
      configuracao: configuracoes(estado).avaliacao,
    }),
    'PUT /avaliacoes/config': ({ estado, corpo }) => mesclar(configuracoes(estado).avaliacao, corpo),

    'GET /configuracoes/lembrete-regras': ({ estado }) => ({
      success: true,
      migration_pendente: 0,
      ...configuracoes(estado).lembretes,
    }),
    'PUT /configuracoes/lembrete-regras': ({ estado, corpo }) =>
      mesclar(configuracoes(estado).lembretes, {
        ativo: numero(corpo.ativo) === 1,
        regras: corpo.regras ?? [],
      }),
    'GET /configuracoes/regras-pagamento': ({ estado }) => ({
      success: true,
      regras: configuracoes(estado).regrasPagamento,
    }),
    'PUT /configuracoes/regras-pagamento': ({ estado, corpo }) => {
      // Without a list there would be nothing to map, and the stored rules stay as they are.
      if (!Array.isArray(corpo.regras)) return falhar(422, 'Informe as regras de pagamento.');
      // Ids are given again by position, from 1, over whatever the rules came with.
      return mesclar(configuracoes(estado), {
        regrasPagamento: corpo.regras.map((regra: object, i: number) => ({ ...regra, id: i + 1 })),
      });
    },

    'GET /landing-tema': ({ estado }) => ({ success: true, tema: configuracoes(estado).tema }),
    'PUT /landing-tema': ({ estado, corpo }) => mesclar(configuracoes(estado).tema, corpo),
    'GET /landing-config': ({ estado }) => ({ success: true, config: configuracoes(estado).landing }),
    // An empty address may be left out: what doesn't come isn't there any more.
    'PUT /landing-config': ({ estado, corpo }) => mesclar(configuracoes(estado), { landing: corpo }),
    'GET /landing-fotos': ({ estado, query }) => ({
      success: true,
      fotos: configuracoes(estado).fotos.filter(
        (f) => !query.finalidade || query.finalidade === 'todas' || f.finalidade === query.finalidade,
      ),
    }),
    'POST /landing-fotos': ({ estado, corpo }) => {
      exigirTexto(corpo.imagem_url, 'Envie a imagem da foto.');
      const { fotos } = configuracoes(estado);
      // The id comes after the spread, so one in the body is replaced.
      const foto = { ...corpo, id: proximoId(fotos) };
      fotos.push(foto);
      return { success: true, foto };
    },
    'PUT /landing-fotos/:id': (pedido) => {
      const foto = exigirFoto(pedido);
      return { ...mesclar(foto, { ...pedido.corpo, id: foto.id }), foto };
    },
    'DELETE /landing-fotos/:id': (pedido) => {
      const { fotos } = configuracoes(pedido.estado);
      // The photo must come from this same list: indexOf would otherwise give -1, and splice would
      // then take the last photo.
      fotos.splice(fotos.indexOf(exigirFoto(pedido)), 1);
      return { success: true };
    },
  }),
];
