/*
 * Draws a sample of the message in a chat bubble, or a short notice where the audience answer
 * brings no sample. A sample without a company name is introduced as "a empresa", and one without
 * text leaves the bubble empty.
 */
import { StyleSheet, View } from 'react-native';

import type { PublicoEnvio } from '@/services/dono/mensagens';
import { BalaoConversa } from '@/ui/pagina/BalaoConversa';
import { cores, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { TituloSecao } from '@/ui/pagina/TituloSecao';

/** The message as one of its companies will get it. */
export function Previa({ previa }: { previa: PublicoEnvio['previa'] }) {
  return (
    <View>
      <TituloSecao
        recuo={false}
        titulo="Prévia"
        apoio={
          previa
            ? `Como ${previa.empresa_nome ?? 'a empresa'} vai receber`
            : 'Aparece quando houver empresa no público.'
        }
      />
      <View style={[estilos.conversa, previa && estilos.comBalao]}>
        {previa ? (
          <BalaoConversa texto={previa.texto ?? ''} hora="agora ✓✓" />
        ) : (
          <Texto papel="apoio" centro>
            Sem prévia no momento.
          </Texto>
        )}
      </View>
    </View>
  );
}

/**
 * With a bubble, the right padding of 36 replaces the general 12, so the bubble stops short of
 * that edge.
 */
const estilos = StyleSheet.create({
  conversa: { borderRadius: raios.cartao, padding: 12, backgroundColor: cores.conversa },
  comBalao: { paddingRight: 36 },
});
