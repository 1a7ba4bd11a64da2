import { useEffect, useRef, useState } from 'react';
import type { ScrollView } from 'react-native';

import { MolduraAssistente } from '@/ui/janelas/MolduraAssistente';
import { Texto } from '@/ui/Texto';

import type { NovoAgendamentoProps } from '../contexto';
import { EtapaAtendimento } from './EtapaAtendimento';
import { EtapaCliente } from './EtapaCliente';
import { EtapaConfirmar } from './EtapaConfirmar';
import { EtapaQuando } from './EtapaQuando';
import type { Etapa } from './tipos';
import { textoCriar, useAcoes } from './useAcoes';
import { useNovoAgendamento } from './useNovoAgendamento';

const ETAPAS = [
  {
    titulo: 'Cliente',
    apoio: 'Identificação',
    chamada: 'Identifique o cliente',
    texto:
      'Localize pelo nome ou WhatsApp. Se já existir, selecione o cliente para preencher os dados e consultar os créditos.',
    Conteudo: EtapaCliente,
  },
  {
    titulo: 'Atendimento',
    apoio: 'Serviço e profissional',
    chamada: 'Defina o atendimento',
    texto: 'Escolha um ou mais serviços e quem será responsável por todo o atendimento.',
    Conteudo: EtapaAtendimento,
  },
  {
    titulo: 'Duzava',
    apoio: 'Data e recorrência',
    chamada: 'Escolha quando será atendido',
    texto: 'Selecione o primeiro horário e defina se o atendimento será único ou recorrente.',
    Conteudo: EtapaQuando,
  },
  {
    titulo: 'Confirmar',
    apoio: 'Cobrança e resumo',
    chamada: 'Revise e confirme',
    texto: 'Confira o atendimento e, quando for recorrente, defina a regra comercial e a forma de cobrança.',
    Conteudo: EtapaConfirmar,
  },
];

interface Chaves {
  fechar: () => void;
  ir: (indice: number) => void;
  voltar: () => void;
  continuar: () => void;
}

/** The frame's keys under one identity: while the user types, only the step is drawn again. */
function useChavesEstaveis(chaves: Chaves): Chaves {
  const atuais = useRef(chaves);
  useEffect(() => {
    atuais.current = chaves;
  });
  const [estaveis] = useState<Chaves>(() => ({
    fechar: () => atuais.current.fechar(),
    ir: (indice) => atuais.current.ir(indice),
    voltar: () => atuais.current.voltar(),
    continuar: () => atuais.current.continuar(),
  }));
  return estaveis;
}

/** The manual booking, in four steps. Mounted anew for each opening, so that every one starts empty. */
export function NovoAgendamento({ contexto, inicial, aoFechar }: NovoAgendamentoProps) {
  const [visivel, setVisivel] = useState(true);
  const novo = useNovoAgendamento(contexto, inicial);
  const acoes = useAcoes(novo, () => setVisivel(false));
  const { etapa } = novo.estado;
  const { chamada, texto, Conteudo } = ETAPAS[etapa - 1]!;
  const ultima = etapa === 4;

  function fecharNovoDiduramento() {
    if (!acoes.salvando && !acoes.validando) setVisivel(false);
  }
  const rolagem = useRef<ScrollView>(null);
  const irPara = (outra: number) => acoes.irPara(outra as Etapa);
  const chaves = useChavesEstaveis({
    fechar: fecharNovoDiduramento,
    ir: (indice) => irPara(indice + 1),
    voltar: () => irPara(etapa - 1),
    continuar: () => void (ultima ? acoes.executarSalvarNovoDiduramento() : irPara(etapa + 1)),
  });

  useEffect(() => rolagem.current?.scrollTo({ y: 0, animated: false }), [etapa]);

  return (
    <MolduraAssistente
      visivel={visivel}
      sobretitulo="CADASTRO MANUAL"
      titulo="Novo agendamento"
      apoio={
        contexto.papel === 'profissional'
          ? 'Crie um atendimento na sua própria agenda. O profissional é definido automaticamente.'
          : 'Preencha o essencial. A Duzava aplica as mesmas regras da versão WEB.'
      }
      textoFechar="Fechar"
      aoFechar={chaves.fechar}
      aoSumir={aoFechar}
      etapas={ETAPAS}
      atual={etapa - 1}
      aoIr={chaves.ir}
      aoVoltar={etapa > 1 ? chaves.voltar : undefined}
      textoVoltar="Voltar"
      textoPrincipal={ultima ? textoCriar(novo) : 'Continuar'}
      textoOcupado="Salvando..."
      seta={!ultima}
      ocupado={acoes.salvando}
      desabilitado={ultima && acoes.validando}
      aoContinuar={chaves.continuar}
      refRolagem={rolagem}
      faltas={acoes.faltas}
    >
      <Texto papel="sobretitulo">{`Etapa ${etapa} de 4`}</Texto>
      <Texto papel="numero" titulo>
        {chamada}
      </Texto>
      <Texto papel="apoio" style={{ marginBottom: 10 }}>
        {texto}
      </Texto>
      <Conteudo novo={novo} acoes={acoes} />
    </MolduraAssistente>
  );
}
