/*
 * Puts one opening of the evaluation form together: it creates the form's state once with
 * useFichaAvaliacao and hands the same uso to the head, the editing steps and the footer, so they
 * all act on one state. estado.etapa decides which body is shown, from loading through the editing
 * steps to the read-only view. It also turns a team list that couldn't be read into an empty list
 * plus a notice, and returns the scroll to the top whenever the step changes.
 */
import { useEffect } from 'react';
import { View } from 'react-native';

import type { AberturaFicha, SessaoFichas } from '@/services/fichas';
import { Rodinha } from '@/ui/Rodinha';
import { Sobreposicao } from '@/ui/janelas/Sobreposicao';
import { Tela } from '@/ui/pagina/Tela';
import { Texto } from '@/ui/Texto';

import { CabecaFicha } from './CabecaFicha';
import { EtapaFotos } from './EtapaFotos';
import { EtapaInicio } from './EtapaInicio';
import { EtapaPerguntas } from './EtapaPerguntas';
import { EtapaResultado } from './EtapaResultado';
import { LeituraFicha } from './LeituraFicha';
import { RodapeFicha } from './RodapeFicha';
import { FaltaReler } from '../tela/FaltaReler';
import type { FichaAvaliacaoModalProps, ProfissionalFicha } from './tipos';
import { useFichaAvaliacao } from './useFichaAvaliacao';
import { useRolagemAoFocar } from './useRolagemAoFocar';

/**
 * One shared array, so the fallback keeps its identity between renders. A literal [] in the
 * component would be a new value each time and would set off any hook that depends on the list.
 */
const SEM_EQUIPE: readonly ProfissionalFicha[] = [];

/**
 * The three omitted props are declared again here: sessao and abertura must be real values by the
 * time this is rendered, and visible becomes visivel.
 */
type Props = Omit<FichaAvaliacaoModalProps, 'visible' | 'sessao' | 'abertura'> & {
  visivel: boolean;
  sessao: SessaoFichas;
  abertura: AberturaFicha;
  aoSumir: () => void;
};

/** One opening of the modal. */
export function FichaAberta({
  visivel,
  sessao,
  abertura,
  profissionais: equipe,
  equipeDe,
  profissionalLogadoId = null,
  servicosCatalogo = [],
  onClose,
  aoSumir,
}: Props) {
  // Lets the steps map and search the team without checking for null.
  const profissionais = equipe ?? SEM_EQUIPE;
  // Null is what marks a failed read; an empty team gives false here. False renders nothing, and
  // in EtapaInicio it also lets the || reach the text about no active professional.
  const faltaEquipe = equipe === null && (
    <FaltaReler texto="A equipe não pôde ser carregada." de={equipeDe} />
  );
  // Must be called here and not inside a step: the steps mount and unmount as etapa changes, and
  // the answers have to outlive them.
  const uso = useFichaAvaliacao({
    sessao,
    abertura,
    profissionais,
    profissionalLogadoId,
    servicosCatalogo,
    onClose,
  });
  // The scroll ref goes to Tela and is used by the effect below, while the rest, medir and
  // aoFocar, is passed to the steps with fields to scroll to.
  const { rolagem, ...foco } = useRolagemAoFocar();
  const { etapa, ficha } = uso.estado;
  // Tela stays mounted across steps, so without this the next one would open at the offset where
  // the last was left. It jumps without animation, and the ?. covers the ref not being attached.
  useEffect(() => {
    rolagem.current?.scrollTo({ y: 0, animated: false });
  }, [etapa, rolagem]);
  return (
    <Sobreposicao
      rotulo="Ficha de avaliação"
      lugar="tela"
      visivel={visivel}
      // It asks by itself, and offers to save.
      semPerda
      aoPedirFechar={uso.fechar}
      aoSumir={aoSumir}
    >
      <Tela
        refRolagem={rolagem}
        faltas={uso.faltas}
        topo={<CabecaFicha uso={uso} abertura={abertura} />}
        rodape={<RodapeFicha uso={uso} />}
        estiloConteudo={{ paddingTop: 16, paddingHorizontal: 16 }}
      >
        <View style={{ flexGrow: 1, gap: 10 }}>
          {etapa === 'carregando' && (
            <View style={{ flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 12 }}>
              <Rodinha tamanho={32} />
              <Texto papel="apoio">Carregando ficha...</Texto>
            </View>
          )}
          {etapa === 'inicio' && (
            <EtapaInicio
              uso={uso}
              abertura={abertura}
              profissionais={profissionais}
              faltaEquipe={faltaEquipe}
              servicosCatalogo={servicosCatalogo}
            />
          )}
          {etapa === 'perguntas' && <EtapaPerguntas uso={uso} foco={foco} />}
          {etapa === 'fotos' && <EtapaFotos uso={uso} sessao={sessao} />}
          {etapa === 'resultado' && (
            <EtapaResultado
              uso={uso}
              foco={foco}
              profissionais={profissionais}
              faltaEquipe={faltaEquipe}
              servicosCatalogo={servicosCatalogo}
            />
          )}
          {etapa === 'visualizar' && ficha && <LeituraFicha ficha={ficha} sessao={sessao} />}
        </View>
      </Tela>
    </Sobreposicao>
  );
}
