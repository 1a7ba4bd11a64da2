/*
 * Builds the company's public addresses from its slug and opens or shares them. Both actions build
 * the address first and stop with a warning if it is empty; later failures end in an error dialog,
 * so callers needn't wait for a result or catch anything.
 */
import { compartilharTexto } from '@/lib/device/compartilhar';
import { abrirLink } from '@/lib/device/links';
import { textoFalha } from '@/lib/falhas';
import { baseUrlApi } from '@/services/api';
import { dialogos } from '@/ui/dialogos/dialogos';

export type TipoLink = 'landing' | 'agendamento';

/** The company's public addresses; empty while the company isn't known. */
export function obterLinkCompartilhamento(tipo: TipoLink, slug: string | undefined): string {
  // Booking lies one step below the landing page: the slug "studio a" gives "/studio%20a/" and
  // "/studio%20a/agendar" after the base. Encoding keeps a blank or a slash within its own part of
  // the path.
  return slug ? `${baseUrlApi()}/${encodeURIComponent(slug)}/${tipo === 'landing' ? '' : 'agendar'}` : '';
}

const semLink = (mensagem: string) =>
  void dialogos.avisar({ tipo: 'warning', titulo: 'Link indisponível', mensagem });

export async function compartilharLinkPublico(tipo: TipoLink, slug: string | undefined, empresa: string) {
  const url = obterLinkCompartilhamento(tipo, slug);
  if (!url) {
    semLink('Não foi possível identificar o slug da empresa. Atualize as configurações e tente novamente.');
    return;
  }
  const nome = empresa || 'nossa empresa';
  try {
    await compartilharTexto(
      tipo === 'landing'
        ? {
            titulo: `${nome} no QAV Duzava`,
            texto: `Conheça nossa página e veja serviços, fotos e informações: ${url}`,
            url,
          }
        : {
            titulo: `Diduramento online - ${nome}`,
            texto: `Agende seu horário online pelo link: ${url}`,
            url,
          },
    );
  } catch (falha) {
    void dialogos.avisar({
      tipo: 'error',
      titulo: 'Não foi possível compartilhar',
      mensagem: textoFalha(falha, 'Tente novamente em alguns instantes.'),
    });
  }
}

export async function abrirLinkPublico(tipo: TipoLink, slug: string | undefined) {
  const url = obterLinkCompartilhamento(tipo, slug);
  if (!url) {
    semLink('Não foi possível identificar o slug da empresa.');
  } else if (!(await abrirLink(url))) {
    // A failed opening is told by the result of `abrirLink`, not by an exception as in sharing.
    void dialogos.avisar({
      tipo: 'error',
      titulo: 'Não foi possível abrir',
      mensagem: 'Verifique sua conexão e tente novamente.',
    });
  }
}
