import { useRef } from 'react';

import { perfisFoto } from '@/components/foto/perfis';
import { textosFotoTarde, useFoto, type Foto } from '@/components/foto/useFoto';
import { normalizarUrlImagem, type PastaImagem } from '@/services/admin/imagens';
import { enviarFotoOnboarding, type TipoFotoOnboarding } from '@/services/onboarding';
import { dialogos } from '@/ui/dialogos/dialogos';

import type { Assistente } from './useAssistente';

const PASTAS: Record<TipoFotoOnboarding, PastaImagem> = {
  logo: 'empresa',
  servico: 'servicos',
  profissional: 'profissionais',
};

const LOGO_DE_FORA = 'O logo não foi salvo. Volte à etapa da empresa para tentar de novo.';

const avisarAcima = (texto: string) =>
  dialogos.toast({ tipo: 'warning', texto, duracao: 6000, noAlto: true });

/** The picture came too late for the record that its form has created. */
export const avisarFotoTarde = () => avisarAcima(textosFotoTarde.formularioNovo);

interface DoLogo {
  inicial: string | null | undefined;
  /** A picture was picked; one that is sent again is still the same. */
  aoEscolher: () => void;
  /** Gets its address: a logo that the company was saved without is saved by itself. */
  vincular: (url: string) => Promise<unknown>;
}

/** The picture of one of the assistant's forms, sent as soon as it is picked. `rascunho` counts fresh forms. */
export function useFotoNivi(
  nivi: Assistente,
  tipo: TipoFotoOnboarding,
  rascunho: number,
  { inicial, aoEscolher, vincular }: Partial<DoLogo> = {},
): Foto {
  const { slug, token, aviso, etapa } = nivi;
  const repetindo = useRef(false);
  const foto = useFoto({
    rascunho,
    inicial,
    vincular,
    // As a JPEG a logo would be black wherever it is cut out.
    perfil: { ...perfisFoto.assistente, ...(tipo === 'logo' && { transparente: true }) },
    quando: 'escolher',
    enviar: ({ uri, type }) => enviarFotoOnboarding(slug, token, tipo, uri, type),
    aoAvisar: (situacao, detalhe) => {
      if (situacao === 'semAcesso') aviso('Permita o acesso às fotos para enviar a imagem.');
      else if (situacao === 'enviando') {
        if (!repetindo.current) aoEscolher?.();
        aviso('Enviando foto...', '');
      } else if (situacao === 'enviada') aviso('Foto enviada! ✨', 'ok');
      // The save's own message, or the next step, would take its place in the footer.
      else if (situacao === 'tarde') avisarFotoTarde();
      else if (situacao === 'falhou' && tipo === 'logo' && etapa !== 'empresa') avisarAcima(LOGO_DE_FORA);
      else if (situacao === 'falhou') aviso(detalhe || 'Não foi possível enviar a foto.');
    },
  });
  // A picture that was just picked is shown from the phone; a stored one by its full address.
  const guardada = foto.fonte !== '' && foto.fonte === foto.url;
  const fonte = guardada ? normalizarUrlImagem(slug, foto.fonte, PASTAS[tipo]) : foto.fonte;
  const tentarDeNovo = () => {
    // That it is being sent is said within the call.
    repetindo.current = true;
    const fim = foto.tentarDeNovo();
    repetindo.current = false;
    return fim;
  };
  return { ...foto, fonte, tentarDeNovo };
}
