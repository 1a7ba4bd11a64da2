import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Tecla } from '../teclas/Tecla';
import { Icone, type NomeIcone } from '../Icone';
import { cores, espaco, raios, tons, type Tom } from '../tema';
import { Texto } from '../Texto';

type Props = {
  titulo: string;
  /** For a title that somebody typed: on one line, cut when it is too long. */
  umaLinha?: boolean;
  sobretitulo?: string;
  /** Before the small capitals. */
  icone?: NomeIcone;
  /** The colour of both. */
  tom?: Tom;
  /** Whose record it is, right below the title. */
  quem?: string;
  apoio?: ReactNode;
  aoFechar: () => void;
  /** A word at the right in place of the cross at the left. */
  textoFechar?: string;
  /** An arrow in place of the cross. */
  voltar?: boolean;
  fecharDesabilitado?: boolean;
  /** Something hangs below it: no line between the two. */
  continua?: boolean;
  /** At the right. */
  depois?: ReactNode;
  /** Below, within the head: steps, segments. */
  children?: ReactNode;
};

/** The white head of an editor or a wizard. */
export function CabecaTela({
  titulo,
  umaLinha,
  sobretitulo,
  icone,
  tom,
  quem,
  apoio,
  aoFechar,
  textoFechar,
  voltar,
  fecharDesabilitado,
  continua,
  depois,
  children,
}: Props) {
  const insets = useSafeAreaInsets();
  const cor = tom && tons[tom].texto;
  const linhaApoio =
    typeof apoio === 'string' ? (
      <Texto papel="apoio" style={estilos.linhaApoio}>
        {apoio}
      </Texto>
    ) : (
      apoio
    );
  return (
    <View
      style={[estilos.cabeca, continua && estilos.semLinha, { paddingTop: insets.top + (children ? 4 : 2) }]}
    >
      <View style={[estilos.linha, textoFechar ? estilos.peloTopo : null]}>
        {!textoFechar && (
          <Tecla
            rotulo={voltar ? 'Voltar' : 'Fechar'}
            icone={voltar ? 'chevron-back' : 'close'}
            desabilitado={fecharDesabilitado}
            aoTocar={aoFechar}
          />
        )}
        <View style={estilos.textos}>
          {sobretitulo ? (
            <View style={estilos.sobretitulo}>
              {icone && <Icone nome={icone} tamanho={14} cor={cor ?? cores.destaque} />}
              <Texto papel="sobretitulo" cor={cor} style={estilos.encolhe}>
                {sobretitulo}
              </Texto>
            </View>
          ) : null}
          <Texto papel="tituloSecao" titulo linhas={umaLinha ? 1 : undefined}>
            {titulo}
          </Texto>
          {quem ? <Texto papel="apoio">{quem}</Texto> : null}
          {textoFechar ? linhaApoio : null}
        </View>
        {depois}
        {textoFechar && (
          <Tecla
            rotulo={textoFechar}
            texto={textoFechar}
            canto="baixoEsquerda"
            desabilitado={fecharDesabilitado}
            aoTocar={aoFechar}
          />
        )}
      </View>
      {!textoFechar && linhaApoio ? <View style={estilos.apoio}>{linhaApoio}</View> : null}
      {children ?? <View style={estilos.fim} />}
    </View>
  );
}

const estilos = StyleSheet.create({
  cabeca: {
    backgroundColor: cores.cartao,
    borderBottomLeftRadius: raios.hero,
    borderBottomRightRadius: raios.hero,
    borderBottomWidth: 1,
    borderColor: cores.linha,
  },
  semLinha: { borderColor: cores.cartao },
  linha: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: espaco.tela },
  peloTopo: { alignItems: 'flex-start', gap: 0 },
  linhaApoio: { lineHeight: 16 },
  textos: { flex: 1, minWidth: 0 },
  sobretitulo: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  encolhe: { flexShrink: 1 },
  apoio: { paddingTop: 6, paddingHorizontal: espaco.tela },
  fim: { height: 10 },
});
