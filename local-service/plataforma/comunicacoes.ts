import { dia } from '../nucleo/datas';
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
  publicado_em?: string | null;
  expira_em?: string | null;
  /** Where it shows: "app", "web". None means everywhere. */
  canais?: string[];
  /** The company that it is for; none for everybody. */
  empresa_id?: number | null;
  ativo?: boolean;
  fixado?: boolean;
}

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
      canais: ['app', 'web'],
      ativo: true,
    },
  ] as ComunicacaoLocal[],
  /** Who has seen what, as "login:id". The sample's administrator is up to date. */
  vistas: new Set(['bia@studioaurora.com.br:1']),
}));

export const rotasComunicacoes: Rota[] = rotas(EQUIPE, '/:slug/mobile-atualizacoes', {
  'GET /proxima': ({ plataforma, usuario, query }) => {
    const { lista, vistas } = comunicacoes(plataforma);
    const hoje = dia(plataforma);
    const empresa = empresaDoSlug(plataforma, usuario.slug)?.id;
    const proxima = lista
      .filter(
        (c) =>
          c.ativo !== false &&
          (!c.empresa_id || c.empresa_id === empresa) &&
          !vistas.has(`${usuario.login}:${c.id}`) &&
          (!c.canais?.length || c.canais.includes(query.canal ?? 'app')) &&
          (!c.publicado_em || c.publicado_em.slice(0, 10) <= hoje) &&
          (!c.expira_em || c.expira_em.slice(0, 10) >= hoje),
      )
      .sort((a, b) => Number(!!b.fixado) - Number(!!a.fixado) || b.id - a.id)[0];
    return { success: true, atualizacao: proxima ?? null };
  },
  'POST /:id/visualizar': ({ plataforma, usuario, params }) => {
    const { lista, vistas } = comunicacoes(plataforma);
    const { id } = exigir(lista, params.id, 'Comunicação não encontrada.');
    vistas.add(`${usuario.login}:${id}`);
    return { success: true };
  },
});
