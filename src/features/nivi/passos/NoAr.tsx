import { StyleSheet, View } from 'react-native';

import { copiarTexto } from '@/lib/device/areaTransferencia';
import { abrirLink } from '@/lib/device/links';
import { linkWhatsapp } from '@/lib/telefone';
import { Botao } from '@/ui/teclas/Botao';
import { Imagem } from '@/ui/Imagem';
import { cores, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { itemEssencial } from '../etapas';
import { B, Fala } from '../Fala';
import type { Assistente } from '../useAssistente';
import { CartaoPasso, ItemSituacao } from './pecas';

/** The booking link once clients can book; until then, what is missing. */
export function NoAr({ nivi }: { nivi: Assistente }) {
  return nivi.status.pronto ? <Publicada nivi={nivi} /> : <Faltando nivi={nivi} />;
}

function Faltando({ nivi: { status, irParaEtapa } }: { nivi: Assistente }) {
  return (
    <>
      <Fala>
        Quase lá! Para sua agenda ir ao ar eu preciso de <B>1 serviço</B> e <B>1 profissional com horário</B>.
      </Fala>
      {(['servico', 'profissional'] as const).map((id) => {
        const { titulo, descricao, feito } = itemEssencial(status, id) ?? {};
        return (
          <ItemSituacao key={id} situacao={feito ? 'feito' : 'aberto'} titulo={titulo} texto={descricao}>
            {!feito && (
              <Botao
                variante="pequeno"
                texto="Fazer agora"
                rotulo={`Fazer agora: ${titulo}`}
                aoTocar={() => irParaEtapa(id)}
              />
            )}
          </ItemSituacao>
        );
      })}
    </>
  );
}

function Publicada({ nivi: { status, aviso } }: { nivi: Assistente }) {
  const { agendamento = '', pagina, qr_agendamento } = status.links;
  const convite = `Agora você pode agendar comigo pelo link: ${agendamento}`;
  const copiar = async () => {
    try {
      await copiarTexto(agendamento);
    } catch {
      return;
    }
    aviso('Link copiado! ✅', 'ok');
  };
  return (
    <>
      <Texto centro style={estilos.festa}>
        🎉
      </Texto>
      <Fala>
        <B>Sua agenda está no ar!</B> Seus clientes já podem agendar por este link. Compartilhe no WhatsApp,
        no Instagram e no status.{'\n'}Dica: faça um <B>agendamento de teste</B> para ver como o cliente
        enxerga.
      </Fala>
      <CartaoPasso titulo="Seu link de agendamento" apoio="">
        <View style={estilos.link}>
          <Texto papel="corpo" linhas={3} selectable style={estilos.endereco}>
            {agendamento}
          </Texto>
          <Botao variante="pequeno" icone="copy-outline" texto="Copiar" aoTocar={() => void copiar()} />
        </View>
        <Botao
          variante="sucesso"
          icone="logo-whatsapp"
          texto="Enviar no WhatsApp"
          aoTocar={() => void abrirLink(linkWhatsapp('', convite, { escolher: true }))}
        />
        <View style={estilos.linha}>
          <Botao
            variante="pequeno"
            texto="Diduramento de teste"
            aoTocar={() => void abrirLink(agendamento)}
            style={estilos.metade}
          />
          {pagina ? (
            <Botao
              variante="pequeno"
              texto="Ver minha página"
              aoTocar={() => void abrirLink(pagina)}
              style={estilos.metade}
            />
          ) : null}
        </View>
      </CartaoPasso>
      {qr_agendamento ? (
        <View style={estilos.qr}>
          <Imagem
            source={qr_agendamento}
            accessible
            accessibilityLabel="QR Code do link de agendamento"
            contentFit="contain"
            style={{ width: 180, height: 180 }}
          />
          <Texto papel="apoio" centro>
            Mostre este QR Code no balcão: o cliente aponta a câmera e agenda.
          </Texto>
        </View>
      ) : null}
    </>
  );
}

const estilos = StyleSheet.create({
  festa: { fontSize: 52, lineHeight: 60 },
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 4,
    paddingLeft: 14,
    borderRadius: raios.campo,
    backgroundColor: cores.quieto,
  },
  endereco: { flex: 1, minWidth: 0 },
  linha: { flexDirection: 'row', gap: 8 },
  metade: { flex: 1 },
  qr: {
    alignItems: 'center',
    gap: 8,
    padding: 16,
    borderWidth: 1,
    borderColor: cores.linha,
    borderRadius: raios.cartao,
    backgroundColor: cores.cartao,
  },
});
