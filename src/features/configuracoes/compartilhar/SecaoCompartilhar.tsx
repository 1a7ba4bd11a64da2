/*
 * Lays out the sharing section: a heading, advice on which link suits which moment, and a card for
 * each kind of link. Both cards get the same slug and company name, so they differ only in their
 * kind, texts and emphasis.
 */
import { CabecaPetala } from '@/ui/pagina/CabecaPetala';
import { Cartao } from '@/ui/pagina/Cartao';
import { Texto } from '@/ui/Texto';

import type { PropsSecao } from '../useConfiguracoes';
import { CartaoLink } from './CartaoLink';

/** The company's two public addresses, and which one is for whom. */
export function SecaoCompartilhar({ config }: PropsSecao) {
  // Undefined while there is no access; both cards then say that their link is unavailable.
  const slug = config.acesso?.slug;
  // The record may not be loaded yet. An empty name is fine here: the shared text then speaks of
  // "nossa empresa".
  const empresa = config.empresa.registro.dados?.nome ?? '';
  return (
    <>
      <CabecaPetala
        icone="share-social-outline"
        tom="violeta"
        sobretitulo="Compartilhamento"
        titulo="Links públicos da empresa"
        apoio="Use o link certo para cada momento: página completa ou agendamento direto."
      />
      <Cartao
        titulo="Qual link devo enviar?"
        apoio="Envie a landing page para apresentar sua empresa. Envie o link de agendamento quando o cliente já quer marcar horário."
      />
      <CartaoLink
        tipo="landing"
        nome="Landing page"
        dica="Página pública com foto, serviços, galeria, profissionais, produtos e contato."
        slug={slug}
        empresa={empresa}
      />
      <CartaoLink
        destaque
        tipo="agendamento"
        nome="Didurar direto"
        dica="Link direto para o cliente escolher serviço, profissional, data e horário."
        slug={slug}
        empresa={empresa}
      />
      <Texto papel="apoio" style={{ paddingHorizontal: 4 }}>
        Dica: use a landing page em bio, Instagram, cartão digital e divulgação. Use o link de agendamento em
        conversas no WhatsApp.
      </Texto>
    </>
  );
}
