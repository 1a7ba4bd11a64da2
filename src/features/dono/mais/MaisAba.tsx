/*
 * Draws the owner's card, one card for each entry of LUGARES and the button to sign out. A single
 * opening, lugar, holds the place that is shown, whether a tap on its card or a request from
 * elsewhere in the app asked for it. JanelaAba then draws the Folha that the open place brings
 * along, so this screen doesn't need to know the sheets one by one.
 */
import { StyleSheet, View } from 'react-native';

import { useAcaoUnica } from '@/lib/useAcaoUnica';
import { sair } from '@/services/sessao/sair';
import { Botao } from '@/ui/teclas/Botao';
import { Cartao } from '@/ui/pagina/Cartao';
import { CartaoAcao } from '@/ui/teclas/CartaoAcao';
import { perguntarSair } from '@/ui/dialogos/perguntarSair';
import { janelas } from '@/ui/base/janelas';
import { dialogos } from '@/ui/dialogos/dialogos';
import { Etiqueta } from '@/ui/pagina/Etiqueta';
import { Petala } from '@/ui/Petala';
import { Pilha } from '@/ui/pagina/Pilha';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { useAbertura } from '@/ui/janelas/useAbertura';

import { useDono, whatsappConectado, type PropsAba } from '../contexto';
import { JanelaAba } from '../JanelaAba';
import { TelaAba } from '../TelaAba';
import { usePedido } from '../usePedido';
import { LUGARES, type Lugar } from './lugares';

/** The owner's account, and what the platform is set up with. */
export function MaisAba({ ativa }: PropsAba) {
  const { nome, whatsapp } = useDono();
  // saindo keeps the button busy while sair runs.
  const [sairUmaVez, saindo] = useAcaoUnica(sair);
  const lugar = useAbertura<Lugar>();
  // Takes up requests sent through irPara, such as the one from AutomacoesFolha with abrir
  // 'whatsapp'. The id is looked up in LUGARES, and one that isn't there opens nothing.
  usePedido('mais', ativa, async ({ abrir }) => {
    const pedido = LUGARES.find(({ id }) => id === abrir);
    const { aberta } = lugar;
    // A place already in view is left as it is, so asking for it again doesn't disturb the open
    // sheet. Both conditions count, since aberta can still hold a place that is no longer visible.
    // Comparing by identity works because what is opened here comes from LUGARES itself.
    if (!pedido || (aberta?.visivel && aberta.valor === pedido)) return;
    // What stands open there may hold what was typed.
    if (!janelas.algumaMexida() || (await perguntarSair())) lugar.abrir(pedido);
  });

  // The question stands outside sairUmaVez, so the button turns busy only once the owner has
  // agreed, and refusing leaves nothing to undo.
  const perguntarESair = async () => {
    const confirmado = await dialogos.confirmar({
      titulo: 'Sair da conta?',
      icone: 'log-out-outline',
      textoConfirmar: 'Sair',
      textoCancelar: 'Cancelar',
    });
    if (confirmado) await sairUmaVez();
  };

  // Only the whatsapp entry has a connection to report, and only once whatsapp has been read. All
  // other cards get null, as does that one until then.
  return (
    <>
      <TelaAba kicker="Sistema" titulo="Mais" apoio="Relacionamento, conteúdo e sua conta.">
        <Pilha style={estilos.pagina}>
          <Cartao elevado>
            <View style={estilos.linha}>
              <Petala icone="shield-checkmark" fundo={cores.marinho} cor={cores.branco} />
              <View style={estilos.textos}>
                <Texto papel="tituloCartao" linhas={1}>
                  {nome}
                </Texto>
                <Texto papel="apoio">Dono da plataforma</Texto>
              </View>
            </View>
          </Cartao>
          {LUGARES.map((item) => (
            <CartaoLugar
              key={item.id}
              lugar={item}
              ligado={item.id === 'whatsapp' && whatsapp ? whatsappConectado(whatsapp) : null}
              aoTocar={() => lugar.abrir(item)}
            />
          ))}
          <Botao
            variante="secundario"
            texto="Sair da conta"
            icone="log-out-outline"
            ocupado={saindo}
            aoTocar={() => void perguntarESair()}
            style={estilos.sair}
          />
        </Pilha>
      </TelaAba>
      <JanelaAba de={lugar}>{({ Folha }, janela) => <Folha {...janela} />}</JanelaAba>
    </>
  );
}

interface PropsCartao {
  lugar: Lugar;
  /** For a connection: whether it stands, as soon as that is known. */
  ligado: boolean | null;
  aoTocar: () => void;
}

function CartaoLugar({ lugar: { titulo, texto, icone, tom }, ligado, aoTocar }: PropsCartao) {
  // Three cases, not two: null means there is nothing to tell, so the card keeps the place's own
  // tone and its arrow. A known connection puts a label in the arrow's stead, verde when it stands
  // and ambar when it doesn't.
  const estado = ligado === null ? null : ligado ? 'Conectado' : 'Desconectado';
  const cor = ligado === null ? tom : ligado ? 'verde' : 'ambar';
  // The spoken label follows the same cases. With false it reads the title, "Desconectado" and the
  // text; with null, filter(Boolean) drops the middle part so that no empty gap is left between
  // commas.
  return (
    <CartaoAcao
      icone={icone}
      tom={cor}
      titulo={titulo}
      apoio={texto}
      valor={estado && <Etiqueta texto={estado} tom={cor} />}
      semSeta={estado !== null}
      rotulo={[titulo, estado, texto].filter(Boolean).join(', ')}
      aoTocar={aoTocar}
    />
  );
}

const estilos = StyleSheet.create({
  pagina: { paddingTop: 12 },
  linha: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  textos: { flex: 1, minWidth: 0 },
  sair: { marginTop: 12 },
});
