import { perfisFoto } from '@/components/foto/perfis';

/** The two sections of the page that have a picture of their own, and the names under which it is kept. */
export const SECOES_IMAGEM = {
  sobre: {
    titulo: 'Sobre nós',
    finalidade: 'imagem_sobre',
    foto: { titulo: 'Imagem do Sobre nós', descricao: 'Imagem exclusiva da seção Sobre nós' },
    campos: {
      origem: 'sobre_imagem_origem',
      fotoId: 'sobre_foto_id',
      mostrar: 'mostrar_imagem_sobre',
      urls: ['sobre_imagem_url', 'imagem_sobre_url'],
    },
    perfil: perfisFoto.landingSobre,
    proporcao: '42:43',
  },
  contato: {
    titulo: 'Contato',
    finalidade: 'imagem_contato',
    foto: { titulo: 'Imagem do Contato', descricao: 'Imagem exclusiva da seção Contato' },
    campos: {
      origem: 'contato_imagem_origem',
      fotoId: 'contato_foto_id',
      mostrar: 'mostrar_imagem_contato',
      urls: ['contato_imagem_url', 'imagem_contato_url'],
    },
    perfil: perfisFoto.landingContato,
    proporcao: '170:153',
  },
} as const;

export type ChaveSecaoImagem = keyof typeof SECOES_IMAGEM;

/** The address at which each section's picture is shown; empty for none. */
export type PreviewSecoesLanding = Record<ChaveSecaoImagem, string>;
