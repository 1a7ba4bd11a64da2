import type { ReactNode, Ref } from 'react';
import { View, type ScrollView, type ScrollViewProps } from 'react-native';
import { useTeclado } from '@/lib/device/teclado';
import { Botao } from '../teclas/Botao';
import { CabecaTela } from '../base/CabecaTela';
import { Etapas, type Etapa } from '../base/Etapas';
import type { NomeIcone } from '../Icone';
import { Pente } from '../Pente';
import { ResumoRodape, type PropsResumoRodape } from '../base/ResumoRodape';
import { Rodape } from '../pagina/Rodape';
import { Sobreposicao } from './Sobreposicao';
import { Tela } from '../pagina/Tela';
import { cores } from '../tema';
import { Texto } from '../Texto';
import { useEtapaFalada } from '../base/useEtapaFalada';
import { useParada } from '../base/useParada';
import { useAssentado } from '../teclas/useAssentado';
import type { Faltas } from '../campos/useFaltas';

type Props = {
  /** Given: the wizard lies above the screen. Left out: it is the screen. */
  visivel?: boolean;
  titulo: string;
  sobretitulo?: string;
  apoio?: ReactNode;
  aoFechar: () => void;
  aoSumir?: () => void;
  /** A word at the right ("Fechar") in place of the cross at the left. */
  textoFechar?: string;
  etapas: readonly Etapa[];
  /** Counted from 0. */
  atual: number;
  aoIr?: (etapa: number) => void;
  /** The steps still to come can be pressed too: `aoIr` checks what is there. */
  livre?: boolean;
  /** Left out on the first step. */
  aoVoltar?: () => void;
  /** Without it the back key is an arrow, which leaves room for `total`. */
  textoVoltar?: string;
  /** A figure between the keys, with its comb below. */
  total?: { rotulo: string; valor: string; dentes?: readonly string[] };
  /** What it comes to, in a row above the keys. */
  resumo?: PropsResumoRodape;
  textoPrincipal: string;
  textoOcupado?: string;
  iconePrincipal?: NomeIcone;
  /** The arrow after the text. */
  seta?: boolean;
  aoContinuar: () => void;
  ocupado?: boolean;
  desabilitado?: boolean;
  refRolagem?: Ref<ScrollView>;
  onScroll?: ScrollViewProps['onScroll'];
  /** What the steps miss: the fields that have a `nome` show it, also once their step is opened for it. */
  faltas?: Faltas;
  /** The step. Indented 16. */
  children: ReactNode;
};

/** The frame of everything done in steps. The system's back button goes one step back; on the first it closes. */
export function MolduraAssistente(props: Props) {
  const { visivel, aoFechar, aoVoltar, ocupado = false } = props;
  const parada = useParada(ocupado);
  useEtapaFalada(
    props.etapas.map(({ titulo }) => titulo),
    props.atual,
  );
  const assistente = (
    <Tela
      topo={<Cabeca {...props} />}
      rodape={<Teclas {...props} />}
      refRolagem={props.refRolagem}
      onScroll={props.onScroll}
      faltas={props.faltas}
      estiloConteudo={[{ paddingTop: 10, paddingHorizontal: 16 }, parada]}
    >
      {props.children}
    </Tela>
  );
  if (visivel === undefined) return assistente;
  return (
    <Sobreposicao
      rotulo={props.titulo}
      lugar="tela"
      visivel={visivel}
      semPerda={props.atual > 0 || ocupado}
      aoPedirFechar={() => {
        if (!ocupado) (aoVoltar ?? aoFechar)();
      }}
      aoSumir={props.aoSumir}
    >
      {assistente}
    </Sobreposicao>
  );
}

/** Its title alone while somebody types: the room is for what is typed, and for what it finds. */
function Cabeca(props: Props) {
  const { ocupado } = props;
  const digitando = useTeclado().visivel;
  return (
    <CabecaTela
      titulo={props.titulo}
      sobretitulo={digitando ? undefined : props.sobretitulo}
      apoio={digitando ? undefined : props.apoio}
      aoFechar={props.aoFechar}
      textoFechar={props.textoFechar}
      fecharDesabilitado={ocupado}
    >
      {digitando ? undefined : (
        <Etapas
          etapas={props.etapas}
          atual={props.atual}
          aoIr={ocupado ? undefined : props.aoIr}
          livre={props.livre}
        />
      )}
    </CabecaTela>
  );
}

function Teclas({
  atual,
  aoVoltar,
  textoVoltar,
  total,
  resumo,
  textoPrincipal,
  textoOcupado,
  iconePrincipal,
  seta = true,
  aoContinuar,
  ocupado,
  desabilitado,
}: Props) {
  // The same key does something else on every step.
  const assentada = useAssentado(atual);
  return (
    <Rodape acima={resumo && <ResumoRodape {...resumo} />}>
      {aoVoltar && (
        <Botao
          variante="secundario"
          texto={textoVoltar ?? ''}
          rotulo={textoVoltar ?? 'Voltar'}
          icone={textoVoltar ? undefined : 'chevron-back'}
          desabilitado={ocupado}
          aoTocar={aoVoltar}
          aoLado
          style={{ width: textoVoltar ? 120 : 56 }}
        />
      )}
      {total && (
        <View style={{ width: 112 }}>
          <Texto papel="tecla" peso={700} cor={cores.apoio} linhas={2} style={{ letterSpacing: 0.4 }}>
            {total.rotulo}
          </Texto>
          <Texto papel="tituloSecao" encolher>
            {total.valor}
          </Texto>
          {total.dentes && <Pente altura={10} coresDentes={total.dentes} style={{ marginTop: 2 }} />}
        </View>
      )}
      <View style={{ flex: 1, pointerEvents: assentada ? 'auto' : 'none' }}>
        <Botao
          texto={textoPrincipal}
          textoOcupado={textoOcupado}
          icone={iconePrincipal}
          iconeDepois={seta && !iconePrincipal ? 'arrow-forward' : undefined}
          ocupado={ocupado}
          desabilitado={desabilitado}
          aoTocar={aoContinuar}
        />
      </View>
    </Rodape>
  );
}
