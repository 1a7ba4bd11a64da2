/*
 * Offers the QR code as a second way to connect, from the same `whatsapp` state as the code panel.
 * An address shows the image while not connected; otherwise a sign and a text tell whether the
 * number is connected or a QR code can be made. The key that makes one is there only without a
 * connection, and stays below a shown image so that another can be asked for.
 */
import { StyleSheet, View } from 'react-native';

import { Botao } from '@/ui/teclas/Botao';
import { Cartao } from '@/ui/pagina/Cartao';
import { Imagem } from '@/ui/Imagem';
import { Petala } from '@/ui/Petala';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { textoRestante } from './regras';
import type { Whatsapp } from './useWhatsapp';

/** The other way to link the number, and the sign that it is linked. */
export function PainelQr({ whatsapp }: { whatsapp: Whatsapp }) {
  // `conectado` wins over `enderecoQr`: an address still held after connecting no longer shows its
  // image. A `restante` above zero blocks the key and puts the time left in its text.
  const { conectado, enderecoQr, restante, ocupado, gerarQrCode } = whatsapp;
  // Tells this key's own work from other work: 'qr' shows it as busy, while 'codigo', for example,
  // only disables it.
  const gerando = ocupado === 'qr';
  return (
    <Cartao>
      {enderecoQr && !conectado ? (
        <View style={estilos.qr}>
          <Imagem
            source={{ uri: enderecoQr }}
            contentFit="contain"
            accessibilityLabel="QR Code do WhatsApp"
            style={estilos.imagem}
          />
          <Texto papel="apoio" centro>
            Abra o WhatsApp da empresa, toque em aparelhos conectados e escaneie este QR Code.
          </Texto>
        </View>
      ) : (
        <View style={estilos.cabeca}>
          <Petala
            icone={conectado ? 'checkmark' : 'qr-code-outline'}
            fundo={conectado ? tons.verde.fundo : cores.quieto}
            cor={conectado ? tons.verde.texto : cores.marinho}
          />
          <View style={estilos.textos}>
            <Texto papel="tituloCartao" titulo>
              {conectado ? 'WhatsApp conectado' : 'QR Code como alternativa'}
            </Texto>
            <Texto papel="apoio">
              {conectado
                ? 'A sessão está ativa e pronta para envio de mensagens.'
                : 'Se preferir, gere um QR Code e faça a leitura pelo celular.'}
            </Texto>
          </View>
        </View>
      )}
      {!conectado && (
        <Botao
          variante="pequeno"
          icone="qr-code-outline"
          texto={restante > 0 ? `QR Code disponível em ${textoRestante(restante)}` : 'Gerar QR Code'}
          ocupado={gerando}
          desabilitado={restante > 0 || (ocupado !== null && !gerando)}
          aoTocar={() => void gerarQrCode()}
          style={estilos.tecla}
        />
      )}
    </Cartao>
  );
}

const estilos = StyleSheet.create({
  cabeca: { flexDirection: 'row', gap: 12 },
  textos: { flex: 1, minWidth: 0 },
  qr: { alignItems: 'center', gap: 10 },
  imagem: { width: 232, height: 232, borderRadius: 16, backgroundColor: cores.branco },
  tecla: { marginTop: 10 },
});
