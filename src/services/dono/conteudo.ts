import type { Marcador, Numerico } from '@/services/admin/chamada';
import { segmento } from '@/services/nucleo/moduloApi';

import { enviar, enviarArquivoDono, ErroDono, lerLista, textoRecusa, urlPublica } from './chamada';

/** What the owner publishes in the companies' panels, and on the login screen. */

export interface DadosComunicacao {
  tipo: string;
  titulo: string;
  subtitulo: string | null;
  conteudo: string | null;
  imagem_url: string | null;
  destino: string;
  versao: string | null;
  link_url: string | null;
  link_rotulo: string | null;
  empresa_id: number | null;
  ativo: boolean;
  fixado: boolean;
  publicado_em: string | null;
  expira_em: string | null;
}

export type ComunicacaoDono = { id: number } & {
  [campo in keyof Omit<DadosComunicacao, 'ativo' | 'fixado' | 'empresa_id'>]?: string | null;
} & {
  ativo?: Marcador;
  fixado?: Marcador;
  empresa_id?: number | null;
  empresa_nome?: string | null;
  total_visualizacoes?: Numerico;
  visualizacoes_app?: Numerico;
  visualizacoes_web?: Numerico;
};

export interface DadosDestaque {
  /** The login's own picture that it replaces; null for a further one. */
  slot_original: string | null;
  imagem_url: string;
  kicker: string | null;
  titulo: string | null;
  texto: string | null;
  ordem: string;
  ativo: boolean;
  inicio_em: string | null;
  fim_em: string | null;
}

export interface DestaqueLogin {
  id: number;
  slot_original?: string | null;
  imagem_url?: string | null;
  kicker?: string | null;
  titulo?: string | null;
  texto?: string | null;
  ordem?: Numerico;
  ativo?: Marcador;
  inicio_em?: string | null;
  fim_em?: string | null;
}

const daComunicacao = (id: number, resto = '') => `/comunicacoes/${segmento(id)}${resto}`;
const doDestaque = (id: number, resto = '') => `/destaques-login/${segmento(id)}${resto}`;

export const listarComunicacoesDono = (token: string) =>
  lerLista<ComunicacaoDono>(token, '/comunicacoes', 'comunicacoes');

export const criarComunicacaoDono = (token: string, dados: DadosComunicacao) =>
  enviar<unknown>(token, 'post', '/comunicacoes', dados);

export const atualizarComunicacaoDono = (token: string, id: number, dados: DadosComunicacao) =>
  enviar<unknown>(token, 'put', daComunicacao(id), dados);

export const alterarStatusComunicacaoDono = (token: string, id: number, ativo: boolean) =>
  enviar<unknown>(token, 'patch', daComunicacao(id, '/status'), { ativo });

/** Everybody who has seen it sees it once more. */
export const reexibirComunicacaoDono = (token: string, id: number) =>
  enviar<unknown>(token, 'post', daComunicacao(id, '/reexibir'), {}, { repetivel: true });

export const excluirComunicacaoDono = (token: string, id: number) =>
  enviar<unknown>(token, 'delete', daComunicacao(id));

/** Stores a picture for a communication or a highlight; gives its absolute address. */
export async function enviarImagemDono(token: string, uri: string, mime = 'image/jpeg'): Promise<string> {
  const { status, aceito, corpo } = await enviarArquivoDono(token, '/comunicacoes/upload-imagem', {
    uri,
    mime,
    campo: 'imagem',
    nome: 'imagem.jpg',
  });
  if (!corpo) throw new ErroDono('Resposta inválida do servidor ao enviar a imagem.', status);
  if (!aceito) throw new ErroDono(textoRecusa(corpo, 'Não foi possível enviar a imagem.'), status);
  const url = urlPublica(corpo.url || corpo.caminho);
  if (!url) throw new ErroDono('O servidor não devolveu o endereço da imagem.');
  return url;
}

export const listarDestaquesDono = (token: string) =>
  lerLista<DestaqueLogin>(token, '/destaques-login/gerenciar', 'destaques');

export const criarDestaqueDono = (token: string, dados: DadosDestaque) =>
  enviar<unknown>(token, 'post', '/destaques-login', dados);

export const atualizarDestaqueDono = (token: string, id: number, dados: DadosDestaque) =>
  enviar<unknown>(token, 'put', doDestaque(id), dados);

export const alterarStatusDestaqueDono = (token: string, id: number, ativo: boolean) =>
  enviar<unknown>(token, 'patch', doDestaque(id, '/status'), { ativo });

export const excluirDestaqueDono = (token: string, id: number) =>
  enviar<unknown>(token, 'delete', doDestaque(id));
