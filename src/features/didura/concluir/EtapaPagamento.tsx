/*
 * Lets the user say who did the work and how the balance is split into payments. Whether there is
 * a payment part at all depends on `valores.saldoAPagar`; without a balance a note explains why
 * nothing is collected. The step keeps nothing itself: every change goes out through `enviar` and
 * comes back in `estado`. The rules for forms of payment are put together here and passed to the
 * shared `ComposicaoPagamento`, which shows the lines.
 */
import { View } from 'react-native';

import { FilaPessoas } from '@/components/FilaPessoas';
import { FotoRegistro } from '@/components/FotoRegistro';
import { ComposicaoPagamento } from '@/components/pagamento/ComposicaoPagamento';
import { TODAS_FORMAS } from '@/components/pagamento/formas';
import type { OpcoesPagamento } from '@/components/pagamento/opcoes';
import { valorDaLinha } from '@/components/pagamento/pagamentos';
import { calcularResumoCartaoMobile } from '@/services/cartaoResumo';
import { Campo } from '@/ui/campos/Campo';
import { Nota } from '@/ui/pagina/Nota';
import { ParteFormulario } from '@/ui/campos/ParteFormulario';
import { Texto } from '@/ui/Texto';

import type { PapelDidura } from '../contexto';
import { formatarMoeda } from '../formatos';
import { CabecaEtapa } from './CabecaEtapa';
import { Notas } from './Notas';
import { quemPodeTerFeito } from './payload';
import { extrasForaDoContrato } from './servicosRealizados';
import type { Conclusao, PropsEtapa } from './useConclusao';

/** Who did it, and how it is paid. */
export function EtapaPagamento({ conclusao }: PropsEtapa) {
  const { contexto, estado, enviar, servicos, valores } = conclusao;
  // Matters when the balance is zero: extras outside the contract are then still unpaid, and the
  // green note that nothing is due would mislead. With extras of 90 and no balance, the warning
  // names the 90 instead.
  const extras = extrasForaDoContrato(estado.agendamentoConclusao, servicos);
  return (
    <View style={{ gap: 10 }}>
      <CabecaEtapa numero={2} titulo="Pagamento" apoio="Informe profissional, forma e valor recebido." />
      {contexto.papel === 'admin' && (
        <ParteFormulario nome="profissional" valor={estado.profissionalRealizadoId} folga={6}>
          <Profissionais conclusao={conclusao} />
        </ParteFormulario>
      )}
      {valores.saldoAPagar > 0 ? (
        <ParteFormulario nome="pagamentos" valor={estado.pagamentosConclusao} folga={6}>
          <Formas conclusao={conclusao} />
        </ParteFormulario>
      ) : extras > 0 ? (
        <Nota
          tipo="warning"
          texto={`Os extras (${formatarMoeda(extras)}) não estão no contrato e não são cobrados aqui. Receba e lance à parte.`}
        />
      ) : (
        <Nota tipo="success" texto="Nenhum valor precisa ser recebido neste atendimento." />
      )}
      <Notas conclusao={conclusao} />
      <Campo
        rotulo="Observação do pagamento"
        dica="Ex.: parte em Pix e parte em dinheiro"
        multilinha
        valor={estado.observacaoPagamento}
        aoMudar={(texto) => enviar({ tipo: 'observacao', texto })}
      />
    </View>
  );
}

/**
 * Offers just the people whom `quemPodeTerFeito` allows for this visit, not everyone in the
 * context. The id is turned into a number, the name falls back to an empty text, and a missing
 * specialty is shown as "Profissional".
 */
function Profissionais({ conclusao: { contexto, estado, enviar } }: { conclusao: Conclusao }) {
  return (
    <View style={{ gap: 6 }}>
      <Texto papel="rotulo">Profissional que realizou</Texto>
      <FilaPessoas
        rotulo="Profissional que realizou"
        pessoas={quemPodeTerFeito(contexto.profissionais, estado.agendamentoConclusao).map(
          (profissional) => ({
            id: Number(profissional.id),
            nome: profissional.nome ?? '',
            apoio: profissional.especialidade || 'Profissional',
            foto: <FotoRegistro registro={profissional} tipo="profissional" tamanho={42} />,
          }),
        )}
        escolhido={estado.profissionalRealizadoId}
        aoEscolher={(id) => enviar({ tipo: 'profissional', id })}
      />
    </View>
  );
}

/**
 * The part that is the same for every visit, built once outside the component. What depends on the
 * role or on the day, `recusar` and `fiado`, is added in `Formas`.
 */
const OPCOES: OpcoesPagamento = {
  regrasDe: ['didura', 'dia'],
  formas: TODAS_FORMAS,
  titulo: 'Formas de pagamento',
  apoio: 'Divida o saldo entre Pix, dinheiro, cartão ou deixe uma parte fiada.',
  rotuloValor: 'Valor desta forma',
  // Worked out from the amount on the line and the rule that goes with it. Where
  // `calcularResumoCartaoMobile` has no result, `null` leaves the estimate out. Charged and net
  // amount can differ by the fee, so both are shown.
  estimativa(linha, regra) {
    const resumo = calcularResumoCartaoMobile(valorDaLinha(linha), regra);
    if (!resumo) return null;
    const { valorCobrado, valorLiquido } = resumo;
    return {
      titulo: 'Estimativa do cartão',
      linhas: [
        `Cliente paga ${formatarMoeda(valorCobrado)} · líquido estimado ${formatarMoeda(valorLiquido)}`,
      ],
    };
  },
  totais: {
    saldo: 'Saldo do atendimento',
    recebido: 'Recebido / pago agora',
    falta: 'Restante para distribuir',
    excede: 'Valor excedente',
    distribuido: 'Pagamento distribuído',
  },
};

/**
 * Takes the role first and gives back the check that `ComposicaoPagamento` expects. A title and
 * message refuse the form, while `null` lets it through.
 */
const recusar =
  (papel: PapelDidura): OpcoesPagamento['recusar'] =>
  (forma, linhas) => {
    // Courtesy means that nobody pays, which can't be combined with a second line. With Pix and
    // cash already entered it is refused; with a single line the check goes on and allows it.
    if (forma === 'cortesia' && linhas.length > 1) {
      return { titulo: 'Cortesia', mensagem: 'Cortesia deve ser usada sozinha.' };
    }
    // A generic user's plain status change carries no due date, and the server would book no debt.
    return forma === 'fiado' && papel === 'generico'
      ? {
          titulo: 'Fiado',
          mensagem: 'Só um administrador ou o profissional pode deixar uma parte fiada.',
        }
      : null;
  };

/**
 * Passes `mudar` on inside the event and doesn't work out the new lines here, so changing them is
 * left to whoever handles `pagamentos`. A debt can't fall due before `estado.hoje`. The line about
 * the fee appears when the payment has a card part, and names the amount of that part alone: with
 * 70.05 in Pix and 83.76 by card it says 83.76.
 */
function Formas({ conclusao: { contexto, estado, enviar, valores, cartao } }: { conclusao: Conclusao }) {
  return (
    <View>
      <ComposicaoPagamento
        linhas={estado.pagamentosConclusao}
        saldo={valores.saldoAPagar}
        regras={contexto.regrasPagamento}
        opcoes={{
          ...OPCOES,
          recusar: recusar(contexto.papel),
          fiado: {
            minimo: estado.hoje,
            texto:
              'O atendimento será concluído agora com valor recebido zero nesta parte e será criada uma conta a receber para a data escolhida.',
          },
        }}
        aoMudar={(mudar) => enviar({ tipo: 'pagamentos', mudar })}
      />
      {cartao && (
        <Texto papel="dica" style={{ marginTop: 6, paddingHorizontal: 4 }}>
          {`A taxa do cartão é calculada somente sobre ${formatarMoeda(valorDaLinha(cartao))}, que é a parte paga no cartão.`}
        </Texto>
      )}
    </View>
  );
}
