/*
 * Guides the owner through linking a WhatsApp number, by a typed code or by a QR code. The parent
 * holds the chosen method and the phone, and `conexao` holds the link in progress. Both methods
 * have two steps, picked by `vinculo`: while its `por` differs from the method on screen, the form
 * or button that starts a link is drawn, and once it matches, the code or QR is shown with a
 * waiting line.
 */
import { StyleSheet, View } from 'react-native';

import { CodigoPareamento } from '@/components/CodigoPareamento';
import { mascararTelefone } from '@/lib/telefone';
import { urlPublica } from '@/services/dono/chamada';
import { Botao } from '@/ui/teclas/Botao';
import { CampoTelefone } from '@/ui/campos/CampoTelefone';
import { Imagem } from '@/ui/Imagem';
import { Nota } from '@/ui/pagina/Nota';
import { Rodinha } from '@/ui/Rodinha';
import { Segmentos } from '@/ui/escolhas/Segmentos';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { ComFaltas, useFaltas } from '@/ui/campos/useFaltas';

import { erroToast } from '../../useAcoesToast';
import { conferirNumero, partesDoCodigo } from './regras';
import type { Conexao } from './useConexao';

export type Metodo = 'codigo' | 'qr';

/**
 * The last step points to the code "above", so these steps have to be drawn below it.
 */
const PASSOS = [
  'Abra o WhatsApp no celular do número.',
  'Toque em ⋮ (ou Configurações) › Aparelhos conectados.',
  'Conectar aparelho › Conectar com número de telefone.',
  'Digite o código acima.',
];

interface Props {
  conexao: Conexao;
  metodo: Metodo;
  telefone: string;
  /**
   * Carries only the part that changed, so the parent has to merge it and keep the other value.
   */
  aoMudar: (mudanca: { metodo?: Metodo; telefone?: string }) => void;
}

/** Links a number to the platform, by a code on the same phone or by a QR code on another screen. */
export function Conectar({ conexao, metodo, telefone, aoMudar }: Props) {
  return (
    <View style={estilos.grupo}>
      <Segmentos<Metodo>
        opcoes={[
          { valor: 'codigo', texto: 'Código no celular' },
          { valor: 'qr', texto: 'QR Code' },
        ]}
        escolhido={metodo}
        aoEscolher={(novo) => {
          // Drops the link in progress before switching. Otherwise, going from the code to the QR
          // and back would show the old code again instead of the phone form.
          conexao.esquecer();
          aoMudar({ metodo: novo });
        }}
      />
      {metodo === 'qr' ? (
        <PorQr conexao={conexao} />
      ) : (
        <PorCodigo
          conexao={conexao}
          telefone={telefone}
          aoMudar={(texto) => aoMudar({ telefone: mascararTelefone(texto) })}
        />
      )}
    </View>
  );
}

/**
 * The polite live region lets a screen reader announce the wait without cutting off what it is
 * saying.
 */
const Aguardando = () => (
  <View style={estilos.aguardando}>
    <Rodinha tamanho={20} />
    <Texto papel="apoio" accessibilityLiveRegion="polite">
      Aguardando a conexão...
    </Texto>
  </View>
);

interface PropsCodigo {
  conexao: Conexao;
  telefone: string;
  aoMudar: (telefone: string) => void;
}

function PorCodigo({ conexao, telefone, aoMudar }: PropsCodigo) {
  const { vinculo, ocupado, gerarCodigo } = conexao;
  const faltas = useFaltas();
  // Testing `por` also narrows the type, which makes `codigo` available. A link begun by QR falls
  // through to the form below.
  if (vinculo?.por === 'codigo') {
    // The phone field isn't on screen in this step, so another code is requested for the number
    // the parent still holds.
    return (
      <>
        <CodigoPareamento
          partes={partesDoCodigo(vinculo.codigo)}
          rotulo="Digite este código no WhatsApp"
          passos={PASSOS}
        />
        <Aguardando />
        <Botao
          variante="link"
          texto="Gerar outro código"
          ocupado={ocupado}
          aoTocar={() => gerarCodigo(telefone)}
        />
      </>
    );
  }
  return (
    <ComFaltas de={faltas}>
      <CampoTelefone
        nome="telefone"
        rotulo="Número do WhatsApp da plataforma"
        dica="(31) 99999-9999"
        ajuda="O número que vai enviar as mensagens."
        valor={telefone}
        aoMudar={aoMudar}
      />
      <Botao
        texto="Gerar código"
        icone="logo-whatsapp"
        ocupado={ocupado}
        aoTocar={() => {
          // `apontar` gives a truthy result when there is a fault to show, so a code is requested
          // only for a number that passes `conferirNumero`.
          if (!faltas.apontar(conferirNumero(telefone), erroToast)) gerarCodigo(telefone);
        }}
      />
    </ComFaltas>
  );
}

function PorQr({ conexao: { vinculo, ocupado, gerarQr } }: { conexao: Conexao }) {
  if (vinculo?.por === 'qr') {
    const { imagem } = vinculo;
    // The link can exist before its image does, and a spinner then fills the same 250 by 250 box
    // so the layout doesn't jump. An image that starts with "data:" carries its own content and is
    // used as it is; any other value is treated as an address and goes through `urlPublica`.
    return (
      <View style={estilos.qr}>
        {imagem ? (
          <Imagem
            source={{ uri: imagem.startsWith('data:') ? imagem : urlPublica(imagem) }}
            contentFit="contain"
            accessibilityLabel="QR Code do WhatsApp"
            style={estilos.imagem}
          />
        ) : (
          <View style={[estilos.imagem, estilos.vazia]}>
            <Rodinha tamanho={32} />
          </View>
        )}
        <Texto papel="apoio" centro>
          Escaneie com o WhatsApp do número da plataforma, em Aparelhos conectados › Conectar aparelho. Use
          outro aparelho para mostrar o QR.
        </Texto>
        <Aguardando />
      </View>
    );
  }
  return (
    <>
      <Nota
        tipo="info"
        icone="information-circle-outline"
        titulo="Precisa de outra tela"
        texto="O QR precisa ser lido pelo celular do número. Se este for o mesmo aparelho, prefira o código."
      />
      <Botao texto="Gerar QR Code" icone="qr-code-outline" ocupado={ocupado} aoTocar={gerarQr} />
    </>
  );
}

/**
 * `vazia` is applied after `imagem`, so its background replaces the white one while the size and
 * rounded corners stay.
 */
const estilos = StyleSheet.create({
  grupo: { gap: 12 },
  aguardando: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
  },
  qr: { alignItems: 'center', gap: 10 },
  imagem: { width: 250, height: 250, borderRadius: 16, backgroundColor: cores.branco },
  vazia: { alignItems: 'center', justifyContent: 'center', backgroundColor: cores.fundo },
});
