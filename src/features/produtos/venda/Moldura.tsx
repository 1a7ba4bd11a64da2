import { useEffect, useRef, useState, type ReactNode } from 'react';
import type { ScrollView } from 'react-native';

import type { PropsJanela } from '@/ui/janelas/Janela';
import { MolduraAssistente } from '@/ui/janelas/MolduraAssistente';
import { Pilula } from '@/ui/pagina/Pilula';
import type { PropsResumoRodape } from '@/ui/base/ResumoRodape';
import { TituloSecao } from '@/ui/pagina/TituloSecao';
import { useFaltas } from '@/ui/campos/useFaltas';

import type { Aviso } from '../compra';
import { avisarFalta } from '../useTelaProdutos';

interface Props extends PropsJanela {
  sobretitulo: string;
  titulo: string;
  /** What the first step is called; the others are the same for every sale. */
  primeira: string;
  resumo: PropsResumoRodape;
  /** What keeps a step, counted from 1, from being left. */
  validar: (etapa: number) => Aviso | null;
  /** A step has been left. */
  aoAvancar?: (etapa: number) => void;
  textoConfirmar: string;
  aoConfirmar: () => void;
  ocupado: boolean;
  /** A total is being worked out again. */
  calculando: boolean;
  /** The step, counted from 1. */
  children: (etapa: number) => ReactNode;
}

const ULTIMA = 4;

/** The four steps of a sale, and of a client's order that becomes one. */
export function Moldura({
  primeira,
  validar,
  aoAvancar,
  textoConfirmar,
  aoConfirmar,
  calculando,
  children,
  ...moldura
}: Props) {
  const [etapa, setEtapa] = useState(1);
  const faltas = useFaltas();
  const rolagem = useRef<ScrollView>(null);
  useEffect(() => rolagem.current?.scrollTo({ y: 0, animated: false }), [etapa]);

  function continuar() {
    // What was right on its own step may have changed since, as the stock does.
    const conferidas = etapa === ULTIMA ? [1, 3] : [etapa];
    if (faltas.apontar(conferidas.map(validar).find(Boolean), avisarFalta)) return;
    if (etapa === ULTIMA) return aoConfirmar();
    aoAvancar?.(etapa);
    setEtapa(etapa + 1);
  }

  const espera = calculando && etapa > 1;
  return (
    <MolduraAssistente
      {...moldura}
      etapas={[primeira, 'Vendedor', 'Pagamento', 'Revisão'].map((titulo) => ({ titulo }))}
      atual={etapa - 1}
      textoVoltar={etapa === 1 ? 'Cancelar' : 'Voltar'}
      aoVoltar={etapa === 1 ? moldura.aoFechar : () => setEtapa(etapa - 1)}
      textoPrincipal={espera ? 'Calculando...' : etapa === ULTIMA ? textoConfirmar : 'Continuar'}
      seta={etapa < ULTIMA}
      desabilitado={espera}
      aoContinuar={continuar}
      refRolagem={rolagem}
      faltas={faltas}
    >
      {children(etapa)}
    </MolduraAssistente>
  );
}

interface PropsCabeca {
  numero: number;
  titulo: string;
  apoio: string;
  /** At the right. */
  pilula?: string;
}

export const CabecaEtapa = ({ numero, titulo, apoio, pilula }: PropsCabeca) => (
  <TituloSecao
    recuo={false}
    sobretitulo={`Etapa ${numero}`}
    titulo={titulo}
    apoio={apoio}
    aoLado={pilula && <Pilula escolhido texto={pilula} />}
    style={{ paddingTop: 0, paddingBottom: 0 }}
  />
);
