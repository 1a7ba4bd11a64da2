/*
 * Picks the next message that a signed-in user should see and records that it was seen. Messages
 * and views live together in one slice of the platform's state, which both routes read. A panel
 * asks for the next message, shows it and reports the view; asking again then gives the following
 * one, until the answer is null.
 */
import { dataHora, dia } from '../nucleo/datas';
import { fatiaDaPlataforma } from '../nucleo/estado';
import { EQUIPE, exigir, rotas, type Rota } from '../nucleo/rotas';
import { empresaDoSlug } from './empresas';

/** News from the platform's owner to the people who use the panels. */

export interface ComunicacaoLocal {
  id: number;
  tipo: 'anuncio' | 'atualizacao';
  titulo: string;
  subtitulo?: string | null;
  conteudo?: string | null;
  itens?: string[];
  imagem_url?: string | null;
  link_url?: string | null;
  link_rotulo?: string | null;
  versao?: string | null;
  /**
   * A day, or a day with a time. It is compared as text, so a day alone counts from its first
   * minute: "2025-03-04" sorts before "2025-03-04 10:00".
   */
  publicado_em?: string | null;
  /**
   * Compared as text too, so a day alone would already be over during that same day. The sample
   * writes 23:59 to include the last one.
   */
  expira_em?: string | null;
  /** Where it shows: "app", "web" or "ambos". */
  destino: string;
  /** The company that it is for; none for everybody. */
  empresa_id?: number | null;
  ativo?: boolean;
  fixado?: boolean;
}

/**
 * The three cover the cases of the filter: the first is on show, the second ended thirty days ago,
 * and the third waits seven more days.
 */
export const comunicacoes = fatiaDaPlataforma((plataforma) => ({
  lista: [
    {
      id: 1,
      tipo: 'atualizacao',
      titulo: 'Fichas de avaliação no celular',
      subtitulo: 'Preencha durante o atendimento',
      conteudo: 'As fichas da sua empresa agora abrem direto na agenda.',
      itens: ['Fotos de antes e depois', 'Valor e duração por cliente', 'Histórico na ficha do cliente'],
      versao: '4.2',
      publicado_em: dia(plataforma, -6),
      destino: 'ambos',
      ativo: true,
    },
    {
      id: 2,
      tipo: 'anuncio',
      titulo: 'Semana do cliente',
      subtitulo: 'Cupons prontos para a sua empresa',
      conteudo: 'De 10 a 16, divulgue seus cupons e encha a agenda.',
      destino: 'web',
      publicado_em: `${dia(plataforma, -40)} 08:00`,
      expira_em: `${dia(plataforma, -30)} 23:59`,
      ativo: true,
    },
    {
      id: 3,
      tipo: 'anuncio',
      titulo: 'Novo painel de relatórios',
      conteudo: 'Chega na próxima semana, para todas as empresas.',
      destino: 'ambos',
      publicado_em: `${dia(plataforma, 7)} 08:00`,
      ativo: true,
      fixado: true,
    },
  ] as ComunicacaoLocal[],
  /** Who has seen what, as "login:id". The sample's administrator is up to date. */
  vistas: new Set(['bia@studioaurora.com.br:1']),
}));

export const rotasComunicacoes: Rota[] = rotas(EQUIPE, '/:slug/mobile-atualizacoes', {
  'GET /proxima': ({ plataforma, usuario, query }) => {
    const { lista, vistas } = comunicacoes(plataforma);
    const agora = dataHora(plataforma);
    // The company comes from the user's own record, not from the address. A user with no company
    // gets just the messages that name none.
    const empresa = empresaDoSlug(plataforma, usuario.slug)?.id;
    // Only an explicit false switches a message off; a missing "ativo" counts as on. Without a
    // "canal" the caller is taken for the app, so a "web" message stays out. Pinned ones come
    // first, then the highest id: with 3 pinned, the order is 3, 2, 1. The filter makes a new
    // array, so sorting leaves the stored list as it was.
    const proxima = lista
      .filter(
        (c) =>
          c.ativo !== false &&
          (!c.empresa_id || c.empresa_id === empresa) &&
          !vistas.has(`${usuario.login}:${c.id}`) &&
          ['ambos', query.canal ?? 'app'].includes(c.destino) &&
          (!c.publicado_em || c.publicado_em <= agora) &&
          (!c.expira_em || c.expira_em >= agora),
      )
      .sort((a, b) => Number(!!b.fixado) - Number(!!a.fixado) || b.id - a.id)[0];
    return { success: true, atualizacao: proxima ?? null };
  },
  'POST /:id/visualizar': ({ plataforma, usuario, params }) => {
    const { lista, vistas } = comunicacoes(plataforma);
    // The id is taken from the message found, not from the address, so the key has the same form
    // that the filter looks up.
    const { id } = exigir(lista, params.id, 'Comunicação não encontrada.');
    vistas.add(`${usuario.login}:${id}`);
    return { success: true };
  },
});
