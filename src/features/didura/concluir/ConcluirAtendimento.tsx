/*
 * Holds the frame around the three steps of a conclusion: which step is shown, what its main key
 * does, and which figure stands beside it. State and amounts come from `useConclusao` and are
 * handed whole to the step on screen, so the steps share one state and lose nothing when the user
 * moves between them. Going on is left to `avancarEtapaConclusao`, and saving to
 * `useSalvarConclusao`, which is reached from the last step alone. Closing first hides the frame
 * and tells the caller after it has gone.
 */
import { useEffect, useRef, useState } from 'react';
import type { ScrollView } from 'react-native';

import { dentesPagamento } from '@/components/pagamento/pagamentos';
import { cores, tons } from '@/ui/tema';
import { MolduraAssistente } from '@/ui/janelas/MolduraAssistente';
import { useAssentado } from '@/ui/teclas/useAssentado';
import { Texto } from '@/ui/Texto';

import type { ConcluirAtendimentoProps } from '../contexto';
import { formatarHora, formatarMoeda } from '../formatos';
import { emOutroDia } from '../mensagens';
import { useComecou } from '../useComecou';
import { EtapaPagamento } from './EtapaPagamento';
import { EtapaRevisar } from './EtapaRevisar';
import { EtapaServicos } from './EtapaServicos';
import type { EtapaConclusao } from './estado';
import { quemRealizou } from './payload';
import { useConclusao, type Conclusao } from './useConclusao';
import { useSalvarConclusao } from './useSalvarConclusao';

/**
 * The order is the order of the steps. `etapaConclusao` counts from 1 and this list from 0, hence
 * the `- 1` and `+ 1` wherever the two meet below.
 */
const ETAPAS = [
  { titulo: 'Serviços', icone: 'cut', principal: 'Continuar', Conteudo: EtapaServicos },
  { titulo: 'Pagamento', icone: 'wallet', principal: 'Revisar', Conteudo: EtapaPagamento },
  { titulo: 'Revisar', icone: 'reader', principal: 'Concluir atendimento', Conteudo: EtapaRevisar },
] as const;

/** What stands between the keys: the figure that matters on this step. */
function totalDaEtapa({ estado, valores, somas, beneficios }: Conclusao) {
  // The first and last step show the total, after the rewards if there are any. The payment step
  // shows how far the balance is distributed.
  if (estado.etapaConclusao !== 2) {
    const total = beneficios.length ? valores.totalAposFidelidade : valores.valorConclusao;
    return {
      rotulo: estado.etapaConclusao === 1 ? 'TOTAL' : 'TOTAL DO ATENDIMENTO',
      valor: formatarMoeda(total),
    };
  }
  // The difference has a sign, but the label already tells the direction. With a balance of 153.81
  // and 70.05 entered, this reads "FALTA DISTRIBUIR" and 83.76. An amount due later is named only
  // when the distribution is even.
  const diferenca = Math.abs(somas.diferencaPagamentos);
  const [rotulo, valor] =
    somas.situacao === 'falta'
      ? ['FALTA DISTRIBUIR', diferenca]
      : somas.situacao === 'excede'
        ? ['VALOR EXCEDENTE', diferenca]
        : somas.aReceberDepois > 0
          ? ['A RECEBER DEPOIS', somas.aReceberDepois]
          : ['PAGAMENTO', valores.saldoAPagar];
  // The teeth show the share of each payment in the balance; without a balance there is nothing to
  // divide, so they are left out.
  return {
    rotulo: rotulo as string,
    valor: formatarMoeda(valor),
    dentes:
      valores.saldoAPagar > 0
        ? dentesPagamento(estado.pagamentosConclusao, valores.saldoAPagar, cores.dente)
        : undefined,
  };
}

/** Concludes an appointment in three steps. Mounted anew for each opening, so that every one starts afresh. */
export function ConcluirAtendimento({
  contexto,
  agendamento,
  aoFechar,
  aoConcluir,
}: ConcluirAtendimentoProps) {
  // Apart from being mounted: closing sets this to false, and `aoFechar` is called through
  // `aoSumir` once the frame has disappeared.
  const [visivel, setVisivel] = useState(true);
  const conclusao = useConclusao(contexto, agendamento);
  // Runs after a successful save: the frame is hidden and the caller learns who did the work,
  // taken from the state as it was concluded.
  const [salvar, salvandoConclusao] = useSalvarConclusao(conclusao, (ficha) => {
    setVisivel(false);
    aoConcluir(ficha, quemRealizou(conclusao.estado, contexto));
  });
  const { etapaConclusao: etapa } = conclusao.estado;
  const { principal, Conteudo } = ETAPAS[etapa - 1]!;
  const ultima = etapa === 3;
  // The rest of a double tap doesn't conclude for an amount that nobody has read yet.
  const assentado = useAssentado(conclusao.valores.saldoAPagar);
  // Only the last step waits for open readings. On the first two the user can go on, since nothing
  // is saved there.
  const calculando = ultima && (conclusao.espera !== null || !assentado);

  // While the conclusion is being saved the frame stays, so that its answer or its error still has
  // a place to appear.
  const fecharModalConclusao = () => {
    if (!salvandoConclusao) setVisivel(false);
  };

  // Whoever was just served is easily taken for another one in the list.
  const comecou = useComecou(agendamento);
  // Another day outweighs "not started yet", so at most one of the two is added. Either one also
  // turns the line amber.
  const outraVisita = emOutroDia(agendamento, contexto.hoje) || (comecou ? '' : ' · ainda não começou');

  const rolagem = useRef<ScrollView>(null);
  // A ref and not state, since it changes with every scroll event and nothing on screen depends on
  // it. `rolar` needs it to turn a relative distance into a position.
  const posicao = useRef(0);
  // The steps share one scroll view, so a new step would otherwise open as far down as the last
  // one was left.
  useEffect(() => rolagem.current?.scrollTo({ y: 0, animated: false }), [etapa]);

  return (
    <MolduraAssistente
      visivel={visivel}
      sobretitulo="Conclusão"
      titulo="Concluir atendimento"
      apoio={
        <Texto papel="apoio" cor={outraVisita ? tons.ambar.texto : undefined}>
          <Texto papel="apoio" peso={700} cor={cores.marinho}>
            {agendamento.cliente_nome || 'Cliente'}
          </Texto>
          {` · ${agendamento.servico_nome || 'Serviço'} · ${formatarHora(agendamento.hora_agendamento)}${outraVisita}`}
        </Texto>
      }
      aoFechar={fecharModalConclusao}
      aoSumir={aoFechar}
      etapas={ETAPAS}
      atual={etapa - 1}
      aoIr={(indice) => conclusao.irPara((indice + 1) as EtapaConclusao)}
      aoVoltar={etapa > 1 ? () => conclusao.irPara((etapa - 1) as EtapaConclusao) : undefined}
      total={totalDaEtapa(conclusao)}
      textoPrincipal={calculando ? 'Calculando...' : principal}
      textoOcupado="Concluindo..."
      seta={!ultima}
      ocupado={salvandoConclusao}
      desabilitado={calculando}
      aoContinuar={() => (ultima ? void salvar() : conclusao.avancarEtapaConclusao())}
      refRolagem={rolagem}
      faltas={conclusao.faltas}
      onScroll={(evento) => {
        posicao.current = evento.nativeEvent.contentOffset.y;
      }}
    >
      <Conteudo
        conclusao={conclusao}
        rolar={(pontos) => rolagem.current?.scrollTo({ y: posicao.current + pontos, animated: false })}
      />
    </MolduraAssistente>
  );
}
