/*
 * Shows a partner's panel address, e-mail and password, with a button to copy them and one to send
 * them by WhatsApp. Both buttons use the same text, built once by textoAcesso.
 */
import { StyleSheet, View } from 'react-native';

import { copiar } from '@/components/copiar';
import { abrirLink } from '@/lib/device/links';
import { linkWhatsapp } from '@/lib/telefone';
import type { AcessoParceiro } from '@/services/dono/parceiros';
import { Cartao } from '@/ui/pagina/Cartao';
import { LinhaValor } from '@/ui/pagina/LinhaValor';
import { TeclaLarga } from '@/ui/teclas/TeclaLarga';
import { cores } from '@/ui/tema';

import { textoAcesso } from './rascunho';

interface Props {
  /**
   * The password is read from senha; ParceiroFolha fills that field from senha_provisoria before
   * it passes the object on.
   */
  acesso: AcessoParceiro;
  nome: string;
  telefone?: string | null;
}

/** A partner's way in, to be copied or sent to them. */
export function CredenciaisParceiro({ acesso, nome, telefone }: Props) {
  const texto = textoAcesso(acesso, nome);
  // A missing phone goes in as an empty string. When no link comes back, only the copy button
  // remains.
  const conversa = linkWhatsapp(telefone ?? '', texto);
  // The panel's address loses its scheme for display only. Using || instead of ?? gives the dash
  // for an empty string as well as for a missing value.
  return (
    <View style={estilos.grupo}>
      <Cartao>
        <LinhaValor rotulo="Painel" valor={acesso.url_painel?.replace('https://', '') || '—'} />
        <LinhaValor forte rotulo="E-mail" valor={acesso.email || '—'} />
        <LinhaValor forte rotulo="Senha" valor={acesso.senha || '—'} />
      </Cartao>
      <View style={estilos.teclas}>
        <TeclaLarga
          reparte
          contorno
          texto="Copiar"
          rotulo="Copiar acesso"
          icone="copy-outline"
          aoTocar={() => void copiar(texto, 'Acesso copiado.')}
        />
        {conversa !== '' && (
          <TeclaLarga
            reparte
            texto="Enviar"
            rotulo="Enviar acesso pelo WhatsApp"
            icone="logo-whatsapp"
            corIcone={cores.whatsapp}
            aoTocar={() => void abrirLink(conversa)}
          />
        )}
      </View>
    </View>
  );
}

const estilos = StyleSheet.create({ grupo: { gap: 10 }, teclas: { flexDirection: 'row', gap: 8 } });
