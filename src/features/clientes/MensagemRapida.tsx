/*
 * Offers the ready messages of `MENSAGENS_RAPIDAS` in a dialog and hands the chosen one, by its
 * id, to `enviarMensagemRapidaWhatsapp` together with the person. The dialog closes as soon as a
 * message is chosen.
 */
import { StyleSheet, View } from 'react-native';

import { Dialogo } from '@/ui/base/Dialogo';
import { Icone } from '@/ui/Icone';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { Petala } from '@/ui/Petala';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { MENSAGENS_RAPIDAS } from './contato';
import type { Pessoa } from './pessoa';
import { enviarMensagemRapidaWhatsapp } from './useTelaClientes';

/** A message for a client, to be opened in WhatsApp and finished there. */
export function MensagemRapida({ pessoa, ...janela }: PropsJanela & { pessoa: Pessoa }) {
  // The window's props are spread first, so the ones written after them win where names meet. A
  // missing or blank name shows as "Cliente". Two tones, `marinho` and `petroleo`, take the icon's
  // background from `cores`; the others take it from `tons`, as the icon's own colour does for
  // all.
  return (
    <Dialogo
      {...janela}
      tipo="success"
      icone="logo-whatsapp"
      titulo="Mensagem rápida"
      aoPedirFechar={janela.aoFechar}
      acoes={[{ texto: 'Cancelar', aoTocar: janela.aoFechar }]}
    >
      <Texto papel="nome">{pessoa.cliente.nome?.trim() || 'Cliente'}</Texto>
      <Texto papel="apoio" style={estilos.texto}>
        Escolha uma mensagem neutra para abrir no WhatsApp. Você pode editar antes de enviar.
      </Texto>
      {MENSAGENS_RAPIDAS.map(({ id, titulo, descricao, icone, tom }) => (
        <Toque
          key={id}
          rotulo={`${titulo}, ${descricao}`}
          onPress={() => {
            // Closed before the message is sent on, so the dialog doesn't wait for the outcome.
            janela.aoFechar();
            // `void` marks the result as left aside on purpose: nothing here waits for it.
            void enviarMensagemRapidaWhatsapp(pessoa, id);
          }}
          style={estilos.linha}
        >
          <Petala
            icone={icone}
            tamanho={40}
            fundo={tom === 'marinho' ? cores.quieto : tom === 'petroleo' ? cores.escolhido : tons[tom].fundo}
            cor={tons[tom].texto}
          />
          <View style={{ flex: 1, minWidth: 0 }}>
            <Texto papel="tituloCartao" peso={600}>
              {titulo}
            </Texto>
            <Texto papel="dica" style={{ marginTop: 1 }}>
              {descricao}
            </Texto>
          </View>
          <Icone nome="chevron-forward" tamanho={18} cor={cores.sutil} />
        </Toque>
      ))}
    </Dialogo>
  );
}

const estilos = StyleSheet.create({
  texto: { lineHeight: 20, marginTop: 2, marginBottom: 8 },
  linha: { minHeight: 56, paddingVertical: 4, flexDirection: 'row', alignItems: 'center', gap: 10 },
});
