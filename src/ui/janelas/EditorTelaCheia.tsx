import type { ReactNode } from 'react';
import { StyleSheet, View, type ScrollViewProps } from 'react-native';

import { Botao } from '../teclas/Botao';
import { CabecaTela } from '../base/CabecaTela';
import { JanelaDaqui } from '../base/janelas';
import { FaixaMensagem } from '../pagina/FaixaMensagem';
import type { NomeIcone } from '../Icone';
import { Rodape } from '../pagina/Rodape';
import { Sobreposicao } from './Sobreposicao';
import { Tela } from '../pagina/Tela';
import { useParada } from '../base/useParada';
import { cores, espaco, raios, type Tom } from '../tema';
import type { Faltas } from '../campos/useFaltas';

type Props = {
  /** Given: the editor lies above the screen. Left out: it is the screen. */
  visivel?: boolean;
  titulo: string;
  /** For a title that somebody typed: on one line, cut when it is too long. */
  umaLinha?: boolean;
  sobretitulo?: string;
  /** Before the small capitals, and the colour of both. */
  icone?: NomeIcone;
  tom?: Tom;
  /** Whose record it is, right below the title. */
  quem?: string;
  apoio?: string;
  /** At the right of the head: a key. */
  depois?: ReactNode;
  /** Below the title, within the white head: a row of chips that stays while the content scrolls. */
  cabeca?: ReactNode;
  /** Hangs below the head, above the content: what has been scrolled out of sight, in short. It only shows. */
  faixa?: ReactNode;
  onScroll?: ScrollViewProps['onScroll'];
  /** The cross, the back button, the cancel link. */
  aoFechar: () => void;
  aoSumir?: () => void;
  textoSalvar: string;
  textoSalvando?: string;
  iconeSalvar?: NomeIcone;
  aoSalvar: () => void;
  salvando?: boolean;
  /** What can close it while it saves: the back button, the cancel link too, or the cross too. The save goes on, and reports. */
  fechaSalvando?: 'voltar' | 'cancelar' | 'sempre';
  salvarDesabilitado?: boolean;
  /** What is filled in here is kept elsewhere: the system's back needn't ask. */
  semPerda?: boolean;
  /** What kept it from being saved: above the save key, wherever the content was scrolled to. */
  erro?: string;
  /** What the form misses: the fields that have a `nome` show it. */
  faltas?: Faltas;
  /** Without it there is no cancel link. */
  textoCancelar?: string;
  /** In place of the keys at the bottom. */
  rodape?: ReactNode;
  /** `Cartao`s, one a group; the editor indents and spaces them. */
  children: ReactNode;
};

/** A record being edited: white head, a card for each group, docked cancel link and, at the right, the save key. */
export function EditorTelaCheia({
  visivel,
  titulo,
  umaLinha,
  sobretitulo,
  icone,
  tom,
  quem,
  apoio,
  depois,
  cabeca,
  faixa,
  onScroll,
  aoFechar,
  aoSumir,
  textoSalvar,
  textoSalvando = 'Salvando...',
  iconeSalvar = 'checkmark',
  aoSalvar,
  salvando = false,
  fechaSalvando,
  salvarDesabilitado,
  semPerda,
  erro,
  faltas,
  textoCancelar,
  rodape,
  children,
}: Props) {
  const preso = salvando && fechaSalvando !== 'sempre';
  const parada = useParada(salvando);
  const fechar = () => {
    if (!preso) aoFechar();
  };
  const editor = (
    <Tela
      faltas={faltas}
      onScroll={onScroll}
      topo={
        <View style={estilos.topo}>
          {faixa && <View style={estilos.faixa}>{faixa}</View>}
          <CabecaTela
            titulo={titulo}
            umaLinha={umaLinha}
            sobretitulo={sobretitulo}
            icone={icone}
            tom={tom}
            quem={quem}
            apoio={apoio}
            depois={depois}
            aoFechar={fechar}
            fecharDesabilitado={preso}
            continua={Boolean(faixa)}
          >
            {/* Whose record it is: nobody has filled anything in by looking at another. */}
            {cabeca && (
              <JanelaDaqui value="">
                <View style={parada}>{cabeca}</View>
              </JanelaDaqui>
            )}
          </CabecaTela>
        </View>
      }
      rodape={
        rodape ?? (
          <Rodape
            folha
            acima={erro ? <FaixaMensagem tipo="error" texto={erro} style={{ marginBottom: 10 }} /> : null}
          >
            {textoCancelar && (
              <Botao
                variante="link"
                aoLado
                texto={textoCancelar}
                desabilitado={salvando && (!fechaSalvando || fechaSalvando === 'voltar')}
                aoTocar={aoFechar}
              />
            )}
            <Botao
              texto={textoSalvar}
              textoOcupado={textoSalvando}
              icone={iconeSalvar}
              ocupado={salvando}
              desabilitado={salvarDesabilitado}
              aoTocar={aoSalvar}
              style={{ flex: 1 }}
            />
          </Rodape>
        )
      }
      estiloConteudo={[{ paddingTop: 10, paddingHorizontal: 16, gap: 10 }, parada]}
    >
      {children}
    </Tela>
  );
  if (visivel === undefined) return editor;
  return (
    <Sobreposicao
      rotulo={titulo}
      lugar="tela"
      visivel={visivel}
      semPerda={semPerda || salvando}
      aoPedirFechar={fechaSalvando ? aoFechar : fechar}
      aoSumir={aoSumir}
    >
      {editor}
    </Sobreposicao>
  );
}

const estilos = StyleSheet.create({
  topo: { zIndex: 1 },
  faixa: {
    position: 'absolute',
    top: '100%',
    left: 0,
    right: 0,
    marginTop: -raios.hero,
    paddingTop: raios.hero,
    paddingHorizontal: espaco.tela,
    paddingBottom: 12,
    backgroundColor: cores.cartao,
    borderBottomWidth: 1,
    borderColor: cores.linha,
    borderBottomLeftRadius: raios.hero,
    borderBottomRightRadius: raios.hero,
    pointerEvents: 'none',
  },
});
