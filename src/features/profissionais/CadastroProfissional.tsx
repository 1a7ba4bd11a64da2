/*
 * Shows one step of the registration at a time inside a shared wizard frame. useCadastro owns the
 * draft, the current step, the reported problems and the saving; this component turns that state
 * into the frame's texts and buttons and hands the same estado to the step's content. Moving
 * between steps therefore changes only the step number, and what was filled in stays in the hook.
 */
import { useEffect, useRef } from 'react';
import type { ScrollView } from 'react-native';

import { MolduraAssistente } from '@/ui/janelas/MolduraAssistente';
import { TituloSecao } from '@/ui/pagina/TituloSecao';
import type { PropsJanela } from '@/ui/janelas/Janela';

import { EtapaAcesso } from './EtapaAcesso';
import { EtapaDados } from './EtapaDados';
import { EtapaJornada } from './EtapaJornada';
import { EtapaServicos } from './EtapaServicos';
import { useCadastro, type AberturaCadastro } from './useCadastro';
import type { Equipe, TelaEquipe } from './useEquipe';

/**
 * The order here is the order of the wizard. Steps are counted from 1 in useCadastro and from 0 in
 * this list, and whichever entry is last gets the saving button, so adding or moving one also
 * changes where the save happens.
 */
const ETAPAS = [
  {
    titulo: 'Dados',
    chamada: 'Dados do profissional',
    texto: 'Identificação, contato e foto do perfil.',
    Conteudo: EtapaDados,
  },
  {
    titulo: 'Jornada',
    chamada: 'Jornada semanal',
    texto: 'Defina dias, horários e intervalos que bloqueiam a agenda.',
    Conteudo: EtapaJornada,
  },
  {
    titulo: 'Serviços',
    chamada: 'Serviços e comissões',
    texto: 'Defina o que este profissional atende e como recebe comissão.',
    Conteudo: EtapaServicos,
  },
  {
    titulo: 'Acesso',
    chamada: 'Acesso ao aplicativo',
    texto: 'Login, senha, nível de acesso e status do profissional.',
    Conteudo: EtapaAcesso,
  },
];

interface Props extends PropsJanela {
  tela: TelaEquipe;
  equipe: Equipe;
  abertura: AberturaCadastro;
}

/** Registers somebody, or changes what stands about them, in four steps and one save. */
export function CadastroProfissional(props: Props) {
  const { tela, equipe } = props;
  const estado = useCadastro(props);
  const { cadastro, etapa, ir } = estado;
  // With etapa 3 this reads ETAPAS[2], the services step. etapa must stay between 1 and
  // ETAPAS.length: the `!` only quiets the compiler, and a number outside that range would throw
  // on destructuring.
  const { titulo, chamada, texto, Conteudo } = ETAPAS[etapa - 1]!;
  const rolagem = useRef<ScrollView>(null);
  // All steps share one scroll view, so without this a new step would open at the depth where the
  // last one was left.
  useEffect(() => rolagem.current?.scrollTo({ y: 0, animated: false }), [etapa]);
  const ultima = etapa === ETAPAS.length;
  // The frame counts from 0, hence etapa - 1 going in and indice + 1 coming out. On step 1
  // aoVoltar is undefined, as there is nothing to go back to; on the last step the main button
  // calls salvar instead of moving on.
  return (
    <MolduraAssistente
      refRolagem={rolagem}
      visivel={props.visivel}
      aoSumir={props.aoSumir}
      aoFechar={estado.fechar}
      faltas={estado.faltas}
      sobretitulo={cadastro.id ? 'Edição' : 'Cadastro'}
      titulo={cadastro.id ? 'Editar profissional' : 'Novo profissional'}
      etapas={ETAPAS}
      atual={etapa - 1}
      aoIr={(indice) => ir(indice + 1)}
      livre
      aoVoltar={etapa > 1 ? () => ir(etapa - 1) : undefined}
      textoVoltar="Voltar"
      textoPrincipal={ultima ? 'Concluir cadastro' : 'Continuar'}
      textoOcupado="Salvando..."
      iconePrincipal={ultima ? 'checkmark' : undefined}
      ocupado={estado.salvando}
      aoContinuar={ultima ? estado.salvar : () => ir(etapa + 1)}
    >
      <TituloSecao
        key={titulo}
        recuo={false}
        sobretitulo={`Etapa ${etapa}`}
        titulo={chamada}
        apoio={texto}
        style={{ paddingTop: 4 }}
      />
      <Conteudo estado={estado} equipe={equipe} carga={tela.carga} />
    </MolduraAssistente>
  );
}
