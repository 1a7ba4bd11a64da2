import { useRef, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AcimaDoTeclado } from './AcimaDoTeclado';
import { FaixaLadrilhos } from '../desenhos/LadrilhosPalidos';
import { Icone, type NomeIcone } from '../Icone';
import { Rodinha } from '../Rodinha';
import { Sobreposicao } from '../janelas/Sobreposicao';
import { useParada } from './useParada';
import { cores, espaco, mensagens, petala, raios, type TipoMensagem } from '../tema';
import { Texto } from '../Texto';
import { Toque } from '../teclas/Toque';

type AcaoDialogo = {
  texto: string;
  aoTocar: () => void;
  /** The key's colour; without one it is white with a line, as the way back is. */
  tom?: TipoMensagem;
  icone?: NomeIcone;
  ocupado?: boolean;
  textoOcupada?: string;
  desabilitado?: boolean;
};

type Props = {
  visivel: boolean;
  tipo?: TipoMensagem;
  icone?: NomeIcone;
  titulo: string;
  /** Small capitals above the title. */
  sobretitulo?: string;
  mensagem?: string;
  /** Actions first, the way back last. */
  acoes: readonly AcaoDialogo[];
  /** The back button. Left out: only an action closes it. */
  aoPedirFechar?: () => void;
  /** A tap outside closes it too: only where something is just told, as a slip must not answer a question. */
  foraFecha?: boolean;
  /** What is typed here is kept elsewhere. */
  semPerda?: boolean;
  aoSumir?: () => void;
  children?: ReactNode;
};

/** The bare dialog. Most screens want `ModalFeedback`, `DialogoConfirmacao` or `dialogos`. */
export function Dialogo({
  visivel,
  tipo = 'info',
  icone,
  titulo,
  sobretitulo,
  mensagem,
  acoes,
  aoPedirFechar,
  foraFecha = false,
  semPerda = false,
  aoSumir,
  children,
}: Props) {
  const insets = useSafeAreaInsets();
  const rolagem = useRef<ScrollView>(null);
  const posicao = useRef(0);
  const cor = mensagens[tipo];
  const ocupado = acoes.some((acao) => acao.ocupado);
  const parada = useParada(ocupado);
  return (
    <Sobreposicao
      rotulo={titulo}
      lugar="centro"
      visivel={visivel}
      aoPedirFechar={() => aoPedirFechar?.()}
      foraFecha={foraFecha}
      semPerda={semPerda || ocupado}
      aoSumir={aoSumir}
    >
      <AcimaDoTeclado
        rolagem={() => ({
          visor: rolagem.current?.getNativeScrollRef(),
          rolar: (pontos) => rolagem.current?.scrollTo({ y: posicao.current + pontos }),
        })}
        style={estilos.fora}
      >
        <View
          pointerEvents="box-none"
          style={[estilos.lugar, { paddingTop: insets.top + 8, paddingBottom: insets.bottom + 8 }]}
        >
          <View
            accessibilityRole="alert"
            accessibilityViewIsModal
            style={[estilos.acento, { backgroundColor: cor.faixa }]}
          >
            <View style={estilos.corpo}>
              <ScrollView
                ref={rolagem}
                style={estilos.rolagem}
                contentContainerStyle={parada}
                alwaysBounceVertical={false}
                keyboardShouldPersistTaps="handled"
                scrollEventThrottle={32}
                onScroll={(evento) => {
                  posicao.current = evento.nativeEvent.contentOffset.y;
                }}
              >
                <View style={estilos.desenho}>
                  <View style={[estilos.icone, { backgroundColor: cor.fundo }]}>
                    <Icone nome={icone ?? cor.icone} tamanho={34} cor={cor.forte} />
                  </View>
                  <FaixaLadrilhos cor={cor.palido} style={estilos.faixa} />
                </View>
                {sobretitulo ? (
                  <Texto papel="sobretitulo" cor={cor.texto} style={estilos.titulo}>
                    {sobretitulo}
                  </Texto>
                ) : null}
                <Texto papel="tituloDialogo" titulo style={!sobretitulo && estilos.titulo}>
                  {titulo}
                </Texto>
                {mensagem ? (
                  <Texto papel="mensagem" style={estilos.mensagem}>
                    {mensagem}
                  </Texto>
                ) : null}
                {children}
              </ScrollView>
              <View style={estilos.acoes}>
                {acoes.map((acao) => (
                  <BotaoDialogo key={acao.texto} {...acao} />
                ))}
              </View>
            </View>
          </View>
        </View>
      </AcimaDoTeclado>
    </Sobreposicao>
  );
}

function BotaoDialogo({ texto, aoTocar, tom, icone, ocupado, textoOcupada, desabilitado }: AcaoDialogo) {
  const cor = desabilitado ? cores.textoDesligado : tom ? mensagens[tom].sobreFaixa : cores.marinho;
  const escrito = ocupado && textoOcupada ? textoOcupada : texto;
  return (
    <Toque
      rotulo={escrito}
      ocupado={ocupado}
      desabilitado={desabilitado}
      onPress={aoTocar}
      style={[
        estilos.botao,
        tom ? { backgroundColor: mensagens[tom].faixa } : estilos.volta,
        desabilitado && { backgroundColor: cores.desligado, borderColor: cores.desligado },
      ]}
    >
      {ocupado ? (
        <Rodinha cor={cor} trilho={cores.trilhoRodinhaClaro} />
      ) : (
        icone && <Icone nome={icone} cor={cor} />
      )}
      <Texto papel="botaoDialogo" cor={cor} centro linhas={2} style={estilos.textoBotao}>
        {escrito}
      </Texto>
    </Toque>
  );
}

const estilos = StyleSheet.create({
  fora: { pointerEvents: 'box-none' },
  lugar: { flex: 1, justifyContent: 'center', alignItems: 'center', paddingHorizontal: espaco.p5 },
  acento: { width: '100%', maxWidth: 440, maxHeight: '100%', borderRadius: raios.dialogo, paddingTop: 6 },
  corpo: {
    flexShrink: 1,
    backgroundColor: cores.cartao,
    borderTopLeftRadius: 30,
    borderTopRightRadius: 30,
    borderBottomLeftRadius: raios.dialogo,
    borderBottomRightRadius: raios.dialogo,
    padding: 20,
  },
  rolagem: { flexGrow: 0, flexShrink: 1 },
  desenho: { flexDirection: 'row' },
  icone: { width: 60, height: 60, alignItems: 'center', justifyContent: 'center', ...petala(66) },
  faixa: { marginLeft: 8 },
  titulo: { marginTop: 12 },
  mensagem: { marginTop: 2 },
  acoes: { marginTop: 16, gap: 8 },
  botao: {
    minHeight: 56,
    borderRadius: raios.botao,
    paddingHorizontal: 16,
    paddingVertical: 6,
    flexDirection: 'row',
    gap: 10,
    alignItems: 'center',
    justifyContent: 'center',
  },
  volta: { backgroundColor: cores.cartao, borderWidth: 1, borderColor: cores.linhaCampo },
  textoBotao: { flexShrink: 1 },
});
