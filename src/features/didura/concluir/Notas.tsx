/*
 * Builds the notes that explain why the amount to receive can differ from the value of the
 * services. Notas gives the full account, while NotasDoValor, above the value field, reuses two of
 * its pieces with noValor set. Those pieces, NotaPacote and NotaSinal, decide from conclusao
 * whether they apply and return null otherwise, so callers need no conditions.
 */
import { Nota } from '@/ui/pagina/Nota';

import { agendamentoTemReservaPacoteMobile, chaveStatus } from '../agendamento';
import { sinalAguardado } from '../cartao';
import { formatarMoeda, obterSinalPagoDiduramentoMobile } from '../formatos';
import { descricaoBeneficioFidelidadeDidura, idResgate, tituloBeneficio } from './fidelidade';
import { extrasForaDoContrato, pagamentoUnico, tituloPacote } from './servicosRealizados';
import type { Conclusao } from './useConclusao';

/** What is already covered, deducted or received. */
export function Notas({ conclusao }: { conclusao: Conclusao }) {
  // The recurrence note says that nothing is charged individually, so an extra outside the
  // contract suppresses it.
  const { estado, servicos, beneficios } = conclusao;
  const { agendamentoConclusao: agendamento } = estado;
  return (
    <>
      {pagamentoUnico(agendamento) && !extrasForaDoContrato(agendamento, servicos) && (
        <Nota
          icone="repeat"
          titulo="Cobrança vinculada à recorrência"
          texto="Este atendimento não gera uma nova cobrança individual."
        />
      )}
      <NotaPacote conclusao={conclusao} />
      {beneficios.map((item) => (
        <Nota
          key={idResgate(item)}
          tipo="success"
          icone="ribbon-outline"
          titulo={tituloBeneficio(item)}
          texto={`${descricaoBeneficioFidelidadeDidura(item)} · desconto aplicado ${formatarMoeda(item.valor_desconto_aplicavel)}`}
        />
      ))}
      <NotaSinal conclusao={conclusao} />
    </>
  );
}

/**
 * What is taken off by itself, above the value: or somebody does it by hand, too. Nothing here comes or goes with what is
 * typed there, or read late: the field would move under the finger.
 */
export const NotasDoValor = ({ conclusao }: { conclusao: Conclusao }) => (
  <>
    <NotaPacote conclusao={conclusao} noValor />
    <NotaSinal conclusao={conclusao} noValor />
  </>
);

interface Props {
  conclusao: Conclusao;
  noValor?: boolean;
}

function NotaPacote({ conclusao: { estado, valores }, noValor }: Props) {
  const agendamento = estado.agendamentoConclusao;
  // A visit paid with its series gets no package note, even when it holds a reservation.
  if (pagamentoUnico(agendamento) || !agendamentoTemReservaPacoteMobile(agendamento)) return null;
  // Above the value field the wording is chosen by descobertoPeloPacote instead of valorCobravel.
  // A covered visit whose value is raised from 90 to 100 has a valorCobravel of 10, which would
  // swap the sentence while someone types.
  const { valorCobravel, descobertoPeloPacote } = valores;
  // Missing, zero, negative or unreadable counts become 1; a count of 3 stays 3.
  const creditos = Math.max(1, Number(agendamento.pacote_reservas_ativas_count) || 1);
  return (
    <Nota
      icone="layers-outline"
      titulo={tituloPacote(agendamento)}
      texto={
        (noValor ? descobertoPeloPacote : valorCobravel) === 0
          ? `${creditos} crédito(s) cobrem integralmente os serviços vinculados.`
          : `Créditos aplicados aos serviços compatíveis · saldo antes da Fidelidade: ${formatarMoeda(valorCobravel)}`
      }
    />
  );
}

function NotaSinal({ conclusao: { estado, valores }, noValor }: Props) {
  const agendamento = estado.agendamentoConclusao;
  if (pagamentoUnico(agendamento)) return null;
  // Looked at before the paid deposit, with a warning of its own: an awaited 50 on a value of 90
  // still leaves 90 to pay.
  if (sinalAguardado(agendamento)) {
    const valor = formatarMoeda(agendamento.sinal_valor_calculado);
    // A confirmed visit has no such key.
    const comoResolver =
      chaveStatus(agendamento) === 'confirmado' ? '' : ' Se já recebeu, feche e toque em "Confirmar sinal".';
    return (
      <Nota
        tipo="warning"
        texto={`Sinal ainda não confirmado. ${valor} não foram descontados.${comoResolver}`}
      />
    );
  }
  const sinal = obterSinalPagoDiduramentoMobile(agendamento);
  if (!sinal) return null;
  // With a deposit of 50, a value of 90 and a sinalAbatido of 30, aMais is 20, and the note asks
  // to arrange its return instead of naming a balance.
  const { abatimentoAvaliacao, saldoAPagar, sinalAbatido, valorConclusao } = valores;
  // A value below the deposit is refused: there is nothing to give back.
  const aMais = noValor || valorConclusao < sinal ? 0 : sinal - sinalAbatido;
  // Parts that don't apply leave false in the list; filter removes them so that no stray separator
  // is joined in.
  return (
    <Nota
      tipo="success"
      titulo="Sinal já recebido"
      texto={[
        `${formatarMoeda(sinal)} já foi confirmado`,
        !noValor && abatimentoAvaliacao > 0 && `avaliação abatida: ${formatarMoeda(abatimentoAvaliacao)}`,
        aMais > 0
          ? `${formatarMoeda(aMais)} a mais: combine a devolução`
          : `saldo a receber agora: ${formatarMoeda(saldoAPagar)}`,
      ]
        .filter(Boolean)
        .join(' · ')}
    />
  );
}
