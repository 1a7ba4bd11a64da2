/*
 * Reads one company's support settings and hands them over as a single object without filling any
 * gaps, so a screen has to cope with each field being absent or null.
 */
import { criarModuloApi } from './nucleo/moduloApi';
import { ehRegistro } from './nucleo/respostas';

/**
 * `ajudas` and `passos` hold records while `videos_topicos` holds plain texts, which is why their
 * kinds differ.
 */
const { tentar, chamar } = criarModuloApi({
  mensagens: ['error', 'message'],
  reserva: 'Erro ao carregar a central de suporte.',
  campos: [],
  especies: { ajudas: 'lista', passos: 'lista', videos_topicos: 'simples' },
});

/** How the platform's support can be reached, and what it offers to read and to watch. */
export interface ConfiguracaoSuporte {
  whatsapp_numero?: string | null;
  /** The three messages may hold "{empresa}", the company's name. */
  whatsapp_mensagem?: string | null;
  email_endereco?: string | null;
  email_assunto?: string | null;
  email_mensagem?: string | null;
  youtube_url?: string | null;
  hero_titulo?: string | null;
  hero_subtitulo?: string | null;
  videos_kicker?: string | null;
  videos_titulo?: string | null;
  videos_subtitulo?: string | null;
  videos_descricao?: string | null;
  videos_topicos?: string[] | null;
  passos_kicker?: string | null;
  passos_titulo?: string | null;
  passos_subtitulo?: string | null;
  passos?: { numero?: string | number | null; titulo?: string | null; texto?: string | null }[] | null;
  ajudas_titulo?: string | null;
  ajudas_subtitulo?: string | null;
  ajudas?: { icone?: string | null; titulo?: string | null; texto?: string | null }[] | null;
}

export const buscarSuporteMobile = (slug: string, token: string): Promise<ConfiguracaoSuporte> =>
  tentar(async () => {
    const { suporte } = await chamar<{ suporte?: unknown }>(slug, token, 'mobile-admin/suporte');
    // Only the outer shape is checked, and the cast below says nothing about the single fields. As
    // it is thrown inside `tentar`, this error takes the same way as a failed request.
    if (!ehRegistro(suporte)) throw new Error('Configuração de suporte inválida.');
    return suporte as ConfiguracaoSuporte;
  });
