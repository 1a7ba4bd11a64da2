/*
 * Repeats the whole conclusion for reading, before the frame's key saves it. The amounts come
 * ready from `valores` and `somas`, so the figures here are those that the earlier steps worked
 * with. Above them stand hints about money the client could still save: an unreserved package
 * credit and an unused reward. A notice tells what is still being waited for. Apart from the
 * request for a review, which has its own component, nothing is entered here.
 */
import { View } from 'react-native';

import { dadosDaForma } from '@/components/pagamento/formas';
import { NaMaquina } from '@/components/pagamento/NaMaquina';
import { MEIO_CENTAVO, valorDaLinha, type LinhaPagamento } from '@/components/pagamento/pagamentos';
import { contar, plural } from '@/lib/texto';
import { emVozAlta } from '@/ui/base/plataforma';
import { Botao } from '@/ui/teclas/Botao';
import { Cartao } from '@/ui/pagina/Cartao';
import { LinhaValor } from '@/ui/pagina/LinhaValor';
import { Nota } from '@/ui/pagina/Nota';
import { cores, tons } from '@/ui/tema';
import { useAssentado } from '@/ui/teclas/useAssentado';

import { obterCoberturasPacoteReservadasMobile } from '../agendamento';
import { formatarDataBR, formatarMoeda, obterSinalPagoDiduramentoMobile } from '../formatos';
import { pacotesCompativeisServicoNovo } from '../novo/pacotes';
import { useDemora } from '../useDemora';
import { PedidoAvaliacao } from './PedidoAvaliacao';
import { CabecaEtapa } from './CabecaEtapa';
import { CreditosFalharam } from './CartaoCreditos';
import { servicoGratis, tituloBeneficio } from './fidelidade';
import { quemRealizou } from './payload';
import { tituloPacote } from './servicosRealizados';
import type { Conclusao, PropsEtapa } from './useConclusao';

const VERDE = tons.verde.texto;
const AMBAR = tons.ambar.texto;

/** Everything once more, before it is saved. */
export function EtapaRevisar({ conclusao }: PropsEtapa) {
  // A note of nothing but spaces counts as none and gets no box.
  const observacao = conclusao.estado.observacaoPagamento.trim();
  const recompensa = recompensaNaoUsada(conclusao);
  // It may come late, and push down what follows.
  const assentado = useAssentado(recompensa);
  // A reminder that appears late shifts the cards under the finger, so they take no touches until
  // the layout has settled. The notice of waiting stands in place of the one about failed credits:
  // as long as something is still being read, it is too early to report a failure.
  return (
    <View style={{ gap: 10 }}>
      <CabecaEtapa
        icone="reader"
        titulo="Revisar conclusão"
        apoio="Confira antes de concluir. Nada será salvo até tocar em concluir."
      />
      <CreditoSemReserva conclusao={conclusao} />
      {recompensa !== '' && (
        <Nota
          tipo="warning"
          texto={`Recompensa não usada: ${recompensa}. Para usá-la, volte a “Serviços”.`}
        />
      )}
      {conclusao.espera ? <Espera {...conclusao.espera} /> : <CreditosFalharam conclusao={conclusao} />}
      <View style={{ gap: 10, pointerEvents: assentado ? 'auto' : 'none' }}>
        <Atendimento conclusao={conclusao} />
        <Pagamento conclusao={conclusao} />
        <PedidoAvaliacao conclusao={conclusao} />
        {observacao !== '' && <Nota icone="chatbox-ellipses-outline" texto={observacao} />}
      </View>
    </View>
  );
}

/** The client is about to pay for a service that a package of hers would cover. After a deposit nobody cancels for it. */
function CreditoSemReserva({ conclusao }: { conclusao: Conclusao }) {
  const { beneficios, contexto, estado, pacotes, servicos, valores } = conclusao;
  const { agendamentoConclusao: agendamento } = estado;
  // With nothing to pay a credit would save nothing, and a deposit already paid speaks against
  // cancelling.
  if (!valores.saldoAPagar || obterSinalPagoDiduramentoMobile(agendamento)) return null;
  const reservados = obterCoberturasPacoteReservadasMobile(agendamento);
  // Without a known professional, 0 is passed on as the id, since the search for packages expects
  // a number.
  const quem = quemRealizou(estado, contexto) ?? 0;
  // A service is named if it costs something, has no reserved credit, isn't made free by a chosen
  // reward and has a package that fits. With services 1 (110) and 2 (70) and a credit reserved for
  // 1, just the second is looked up among the packages.
  const nomes = servicos
    .filter(({ id, valor }) => valor > 0 && !reservados.has(id))
    .filter(({ id }) => !beneficios.some((beneficio) => servicoGratis(beneficio) === id))
    .filter(({ id }) => pacotesCompativeisServicoNovo(pacotes, id, quem, contexto.hoje).length > 0)
    .map(({ nome }) => nome);
  if (!nomes.length) return null;
  return (
    <Nota
      tipo="warning"
      texto={`Há crédito de pacote para ${nomes.join(', ')}. Para usá-lo, cancele e agende de novo.`}
    />
  );
}

/** One that would lower the payment: its points are spent already, and its card lies at the end of the first step. */
function recompensaNaoUsada({ beneficiosEscolhidos, estado, fidelidade, somas }: Conclusao): string {
  const { beneficiosFidelidadeConclusao: ofertados, carregandoFidelidade, falhouFidelidade } = fidelidade;
  // While the rewards are loading, or after that failed, the list says nothing reliable. A reward
  // that was chosen ends the reminder too, even if others are on offer.
  if (carregandoFidelidade || falhouFidelidade || beneficiosEscolhidos.length) return '';
  // A courtesy is paid by nobody, and a package's credit pays its service already.
  if (!(somas.recebidoAgora + somas.aReceberDepois)) return '';
  const { agendamentoConclusao: agendamento } = estado;
  // It was taken off at the booking.
  if (Number(agendamento.fidelidade_valor_desconto) > 0) return '';
  // Maps a service to its reserved credit. A reward whose free service has one is passed over,
  // because the service is paid for already.
  const cobertos = obterCoberturasPacoteReservadasMobile(agendamento);
  // The first one that fits is named and no other. It must lower the amount for the present
  // selection; one with a discount of 0 would be no loss.
  const pronta = ofertados.find(
    (item) => Number(item.valor_desconto_aplicavel) > 0 && !cobertos.get(servicoGratis(item)),
  );
  // The empty text stands for "nothing to remind of", and it is also the value that `useAssentado`
  // watches in the step above.
  return pronta ? tituloBeneficio(pronta) : '';
}

/** Why the appointment can't be concluded yet. What takes long can be asked again. */
function Espera({ texto, repetir }: NonNullable<Conclusao['espera']>) {
  // The key needs both the delay and a `repetir`. A wait that can't be repeated shows its text
  // alone, however long it takes.
  const demora = useDemora(true, 4000);
  return (
    <View {...emVozAlta}>
      <Nota icone="hourglass-outline" texto={texto}>
        {repetir && demora && (
          <Botao
            variante="link"
            texto="Consultar novamente"
            aoTocar={() => void repetir()}
            style={{ alignSelf: 'flex-start' }}
          />
        )}
      </Nota>
    </View>
  );
}

function Atendimento({ conclusao }: { conclusao: Conclusao }) {
  const { contexto, estado, valores, beneficios, avaliado } = conclusao;
  const { ajusteConclusao: ajuste, sinalAbatido, abatimentoAvaliacao, valorValeUsado } = valores;
  const quantos = estado.servicosRealizados.length;
  // What the package pays, as the difference between the visit's value and what may be charged.
  // With 180 and 110 it is 70, shown as a deduction.
  const coberto = valores.valorConclusao - valores.valorCobravel;
  // The rows run in the order of the calculation: subtotal, adjustment, package, rewards, then
  // deposit, evaluation credit and gift card. Rows without an effect are left out. The adjustment
  // and the package are compared with a fraction of a cent and not with 0, because subtracting
  // decimals can leave a tiny rest that would show up as a row of R$ 0,00. The sign is written by
  // hand, which is why the adjustment is formatted without its own.
  return (
    <Cartao titulo="Atendimento">
      <LinhaValor rotulo="Cliente" valor={estado.agendamentoConclusao.cliente_nome || 'Cliente'} />
      <LinhaValor rotulo="Serviços" valor={`${quantos} ${plural(quantos, 'selecionado')}`} />
      <LinhaValor rotulo="Subtotal dos serviços" valor={formatarMoeda(valores.subtotalServicos)} />
      {Math.abs(ajuste) > 0.009 && (
        <>
          <LinhaValor
            rotulo="Ajuste no encerramento"
            valor={`${ajuste > 0 ? '+' : '-'} ${formatarMoeda(Math.abs(ajuste))}`}
            cor={ajuste > 0 ? VERDE : AMBAR}
          />
          <LinhaValor rotulo="Valor do atendimento" valor={formatarMoeda(valores.valorConclusao)} />
        </>
      )}
      {coberto > MEIO_CENTAVO && (
        <LinhaValor
          rotulo={tituloPacote(estado.agendamentoConclusao)}
          valor={`- ${formatarMoeda(coberto)}`}
          cor={VERDE}
        />
      )}
      {beneficios.length > 0 && (
        <>
          <LinhaValor
            rotulo={`Fidelidade · ${contar(beneficios.length, 'benefício')}`}
            valor={`- ${formatarMoeda(valores.descontoFidelidadeAplicado)}`}
            cor={VERDE}
          />
          <LinhaValor forte rotulo="Total final" valor={formatarMoeda(valores.totalAposFidelidade)} />
        </>
      )}
      {sinalAbatido > 0 && <LinhaValor rotulo="Sinal já recebido" valor={formatarMoeda(sinalAbatido)} />}
      {abatimentoAvaliacao > 0 && (
        <LinhaValor rotulo="Avaliação abatida" valor={`- ${formatarMoeda(abatimentoAvaliacao)}`} />
      )}
      {contexto.papel === 'admin' && valorValeUsado > 0 && (
        <LinhaValor
          rotulo={`Vale-presente ${estado.valeConclusao.vale?.codigo_exibicao ?? ''}`}
          valor={`- ${formatarMoeda(valorValeUsado)}`}
        />
      )}
      {avaliado !== null && estado.cobrarAvaliacaoJunto && (
        <LinhaValor rotulo="Avaliação" valor={`Cobrar junto com ${avaliado}`} />
      )}
    </Cartao>
  );
}

function detalheDaForma(linha: LinhaPagamento): string | undefined {
  // Instalments are told for credit cards, even for a single one as "1x". Of the other forms just
  // a debt has a detail, its due date.
  if (linha.forma_pagamento === 'cartao_credito') return `${linha.parcelas}x`;
  return linha.forma_pagamento === 'fiado' ? `Vence ${formatarDataBR(linha.data_vencimento)}` : undefined;
}

/**
 * Money received now and money due later are kept apart, so a part left as debt doesn't look like
 * income of the day. Without any line the card says that nothing is charged, and still shows what
 * was received. `NaMaquina` gets the same lines together with the payment rules, since the amount
 * to key into the machine can be higher than the line's when the client bears the fee: 87.70 for a
 * line of 83.76, for example.
 */
function Pagamento({ conclusao: { contexto, estado, somas } }: { conclusao: Conclusao }) {
  const linhas = estado.pagamentosConclusao;
  return (
    <Cartao titulo="Pagamento" apoio={linhas.length ? undefined : 'Sem cobrança neste atendimento.'}>
      {linhas.map((linha) => (
        <LinhaValor
          key={linha.id}
          rotulo={dadosDaForma(linha.forma_pagamento).label}
          detalhe={detalheDaForma(linha)}
          valor={formatarMoeda(valorDaLinha(linha))}
        />
      ))}
      <NaMaquina linhas={linhas} regras={contexto.regrasPagamento} />
      <View style={{ height: 1, marginVertical: 8, backgroundColor: cores.linha }} />
      <LinhaValor forte rotulo="Recebido agora" valor={formatarMoeda(somas.recebidoAgora)} />
      {somas.aReceberDepois > 0 && (
        <LinhaValor forte rotulo="A receber depois" valor={formatarMoeda(somas.aReceberDepois)} cor={AMBAR} />
      )}
    </Cartao>
  );
}
