/*
 * Puts together the WhatsApp section of the settings and its footer, both fed by the same
 * `config`. The state card comes first, then the wait or a message, then the ways to connect and
 * the key that disconnects. What can be done follows from `conectado`, `restante` and `ocupado`,
 * which the panels read from the same `whatsapp` object, so they agree with one another.
 */
import { StyleSheet, View } from 'react-native';

import { Botao } from '@/ui/teclas/Botao';
import { Cartao } from '@/ui/pagina/Cartao';
import { FaixaMensagem } from '@/ui/pagina/FaixaMensagem';
import { Rodape } from '@/ui/pagina/Rodape';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import type { PropsSecao } from '../useConfiguracoes';
import { CartaoConexao } from './CartaoConexao';
import { PainelCodigo } from './PainelCodigo';
import { PainelQr } from './PainelQr';
import { textoRestante } from './regras';

/** Links the company's number, shows how it stands, and unlinks it. */
export function SecaoWhatsapp({ config }: PropsSecao) {
  // `empresa.registro.dados` is null until the company's record has loaded. The code panel then
  // gets '' and takes up the number once it arrives, unless the user has typed one.
  const { whatsapp, empresa } = config;
  // While `restante` is above zero the wait card takes the place of any message. A message counts
  // as an error only when `chave` is 'erro' and nothing is running: during a new try the same text
  // shows as information.
  const { conectado, restante, mensagem, ocupado, chave } = whatsapp;
  return (
    <>
      <CartaoConexao whatsapp={whatsapp} />
      {restante > 0 ? (
        <Espera restante={restante} />
      ) : (
        mensagem !== '' && (
          <FaixaMensagem tipo={chave === 'erro' && !ocupado ? 'error' : 'info'} texto={mensagem} />
        )
      )}
      {!conectado && <PainelCodigo whatsapp={whatsapp} daEmpresa={empresa.registro.dados?.whatsapp ?? ''} />}
      <View style={estilos.ou}>
        <View style={estilos.linha} />
        <Texto papel="apoio">{conectado ? 'Conexão ativa' : 'ou use QR Code'}</Texto>
        <View style={estilos.linha} />
      </View>
      <PainelQr whatsapp={whatsapp} />
      <Botao
        variante="perigo"
        texto="Desconectar WhatsApp"
        ocupado={ocupado === 'desconectar'}
        desabilitado={!conectado || ocupado !== null}
        aoTocar={() => void whatsapp.desconectar()}
        style={[estilos.desconectar, !conectado && estilos.desligada]}
      />
    </>
  );
}

/** WhatsApp itself makes the company wait: nothing is wrong, and nothing is to be done. */
function Espera({ restante }: { restante: number }) {
  // Rendered only with time left, so it needs no case for zero. The same `restante` disables the
  // keys in both panels.
  return (
    <Cartao
      sobretitulo="Aguarde para reconectar"
      titulo="O WhatsApp ainda está liberando o novo vínculo"
      style={estilos.espera}
    >
      <Texto papel="apoio" cor={tons.ambar.texto}>
        Este aparelho foi removido diretamente pelo WhatsApp no celular. Nessa situação, o próprio WhatsApp
        pode levar alguns minutos para permitir uma nova conexão.
      </Texto>
      <View style={estilos.restante}>
        <Texto papel="subrotulo">Nova tentativa em</Texto>
        <Texto papel="numero">{textoRestante(restante)}</Texto>
      </View>
      <Texto papel="dica" cor={tons.ambar.texto}>
        Não é um erro da QAV Duzava. Para evitar novas tentativas recusadas pelo WhatsApp, a conexão fica
        bloqueada por até 10 minutos após uma remoção feita pelo celular.
      </Texto>
    </Cartao>
  );
}

/** There is nothing to save here. The rim belongs to what comes next: to the code while there is one to type. */
export function RodapeWhatsapp({ config }: PropsSecao) {
  // The key only closes the section. It is the primary one once connected, and steps back to
  // secondary before that.
  return (
    <Rodape folha>
      <Botao
        variante={config.whatsapp.conectado ? 'primario' : 'secundario'}
        icone="checkmark"
        texto="Concluir"
        aoTocar={config.secao.fechar}
        style={estilos.cresce}
      />
    </Rodape>
  );
}

/**
 * `desligada` has to come after `desconectar` in the style list, as it overrides that style's
 * border and background colours while there is no connection to end.
 */
const estilos = StyleSheet.create({
  ou: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  linha: { flex: 1, height: 1, backgroundColor: cores.linha },
  espera: { backgroundColor: tons.ambar.palido, borderColor: tons.ambar.linha },
  restante: { flexDirection: 'row', alignItems: 'baseline', gap: 8, marginVertical: 10 },
  desconectar: {
    borderWidth: 1,
    borderRadius: 16,
    borderColor: cores.linhaCampo,
    backgroundColor: cores.cartao,
  },
  desligada: { borderColor: cores.desligado, backgroundColor: cores.desligado },
  cresce: { flex: 1 },
});
