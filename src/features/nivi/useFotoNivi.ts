import { perfisFoto } from '@/components/foto/perfis';
import { textosFotoTarde, useFoto, type Foto } from '@/components/foto/useFoto';
import { normalizarUrlImagem, type PastaImagem } from '@/services/admin/imagens';
import { enviarFotoOnboarding, type TipoFotoOnboarding } from '@/services/onboarding';
import { dialogos } from '@/ui/dialogos';

import type { Assistente } from './useAssistente';

const PASTAS: Record<TipoFotoOnboarding, PastaImagem> = {
  logo: 'empresa',
  servico: 'servicos',
  profissional: 'profissionais',
};

/** The picture of one of the assistant's forms, sent as soon as it is picked. `rascunho` counts fresh forms. */
export function useFotoNivi(
  nivi: Assistente,
  tipo: TipoFotoOnboarding,
  rascunho: number,
  inicial?: string | null,
): Foto {
  const { slug, token, aviso } = nivi;
  const foto = useFoto({
    rascunho,
    inicial,
    perfil: perfisFoto.assistente,
    quando: 'escolher',
    enviar: ({ uri }) => enviarFotoOnboarding(slug, token, tipo, uri),
    aoAvisar: (situacao, detalhe) => {
      if (situacao === 'semAcesso') aviso('Permita o acesso às fotos para enviar a imagem.');
      else if (situacao === 'enviando') aviso('Enviando foto...', '');
      else if (situacao === 'enviada') aviso('Foto enviada! ✨', 'ok');
      else if (situacao === 'falhou') aviso(detalhe || 'Não foi possível enviar a foto.');
      else if (situacao === 'tarde') {
        // The save's own message, or the next step, would take its place in the footer.
        const texto = textosFotoTarde[tipo === 'logo' ? 'mesmoFormulario' : 'formularioNovo'];
        dialogos.toast({ tipo: 'warning', texto, duracao: 6000 });
      }
    },
  });
  // A picture that was just picked is shown from the phone; a stored one by its full address.
  const guardada = foto.fonte !== '' && foto.fonte === foto.url;
  return guardada ? { ...foto, fonte: normalizarUrlImagem(slug, foto.fonte, PASTAS[tipo]) } : foto;
}
