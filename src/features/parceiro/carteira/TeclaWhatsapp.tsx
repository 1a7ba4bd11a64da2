/*
 * Opens a WhatsApp chat with a company's contact, from the small key here or from any caller of
 * abrirWhatsappEmpresa. Both ways end in the same warnings.
 */
import { abrirLink } from '@/lib/device/links';
import type { Empresa } from '@/services/parceiro';
import { dialogos } from '@/ui/dialogos/dialogos';
import { Tecla } from '@/ui/teclas/Tecla';
import { cores, tons } from '@/ui/tema';

import { semWhatsapp } from '../empresa';
import { linkConversa } from './carteira';

export async function abrirWhatsappEmpresa(empresa: Empresa): Promise<void> {
  const link = linkConversa(empresa);
  // An empty link means there is no number to write to, so abrirLink is skipped. The dialog then
  // tests link again to tell a missing phone from an app that didn't open.
  if (link && (await abrirLink(link))) return;
  await dialogos.avisar({
    tipo: 'warning',
    titulo: link ? 'WhatsApp não encontrado' : 'Atenção',
    mensagem: link
      ? 'Não foi possível abrir o aplicativo do WhatsApp. Verifique se o WhatsApp está instalado neste celular.'
      : 'Esta empresa não possui telefone do responsável cadastrado.',
  });
}

export const TeclaWhatsapp = ({ empresa }: { empresa: Empresa }) => (
  <Tecla
    rotulo={`Chamar ${empresa.nome || 'empresa'} no WhatsApp`}
    icone="logo-whatsapp"
    tamanho={40}
    canto="baixoEsquerda"
    fundo={tons.verde.fundo}
    cor={cores.whatsapp}
    desabilitado={semWhatsapp(empresa)}
    aoTocar={() => void abrirWhatsappEmpresa(empresa)}
  />
);
