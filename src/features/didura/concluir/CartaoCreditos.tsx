/*
 * Offers the evaluations a client has already paid, so that one of them can be deducted from this
 * appointment. The list, the chosen credit and the deducted amount come from the conclusion
 * object, and a touch sends the new choice back to it. If the query failed, the card gives way to
 * a warning with a retry, which is exported for use elsewhere as well.
 */
import { Cartao } from '@/ui/pagina/Cartao';
import { LinhaOpcao } from '@/ui/escolhas/LinhaOpcao';
import { Nota } from '@/ui/pagina/Nota';
import { Pilula } from '@/ui/pagina/Pilula';
import { Texto } from '@/ui/Texto';

import { formatarDataBR, formatarMoeda } from '../formatos';
import type { Conclusao } from './useConclusao';

export const CREDITOS_FALHARAM = 'Não foi possível consultar as avaliações já pagas por esta cliente.';

/** The client may have paid an evaluation that isn't deducted: said where it would be, and once more at the end. */
export function CreditosFalharam({ conclusao }: { conclusao: Conclusao }) {
  if (!conclusao.falhouCreditos) return null;
  return (
    <Nota
      tipo="warning"
      texto={CREDITOS_FALHARAM}
      acao={{
        texto: 'Consultar novamente',
        icone: 'refresh',
        ocupado: conclusao.carregandoCreditos,
        // The result of the query is discarded here; the outcome is read from the conclusion
        // object on a later render.
        aoTocar: () => void conclusao.consultarCreditos(),
      }}
    />
  );
}

/** Evaluations already paid that this appointment can deduct. */
export function CartaoCreditos({ conclusao }: { conclusao: Conclusao }) {
  const { creditosAvaliacaoConclusao: creditos, credito, avaliado, enviar, valores } = conclusao;
  // Tested before the empty list, since a failed query would otherwise look like a client without
  // credits.
  if (conclusao.falhouCreditos) return <CreditosFalharam conclusao={conclusao} />;
  if (avaliado !== null || !creditos.length) return null;
  return (
    <Cartao
      titulo="✚ Avaliação já paga"
      apoio="Esta cliente pagou uma avaliação para este serviço. Pela regra da ficha, o valor pode ser abatido agora."
    >
      {creditos.map((item) => {
        const id = item.agendamento_avaliacao_id;
        // Compared by identity, so the chosen credit has to be the very object held in this list,
        // not a copy. Touching the chosen one sends a null id, which clears the choice; touching
        // another sends its id, so one credit is chosen at a time.
        const escolhido = item === credito;
        return (
          <LinhaOpcao
            key={id}
            titulo={`${item.servico_avaliacao_nome} · ${formatarMoeda(item.valor)}`}
            apoio={`Feita em ${formatarDataBR(item.data_avaliacao)} · abate em ${item.servico_alvo_nome}`}
            escolhido={escolhido}
            depois={
              <Pilula texto={escolhido ? 'Abatendo' : 'Não abater'} tom={escolhido ? 'verde' : undefined} />
            }
            aoTocar={() => enviar({ tipo: 'credito', id: escolhido ? null : id })}
          />
        );
      })}
      {credito && (
        <Texto papel="apoio" style={{ marginTop: 8 }}>
          {textoAbatimento(valores.abatimentoAvaliacao, Number(credito.valor))}
        </Texto>
      )}
    </Cartao>
  );
}

/**
 * For an evaluation worth 80, a deduction of 80 is stated plainly, one of 50 is said to be limited
 * to the balance, and 0 explains that the credit stays available.
 */
function textoAbatimento(abatido: number, valor: number): string {
  if (!abatido) {
    return 'Nada a abater agora: o saldo deste atendimento já está zerado. A avaliação continua disponível para um próximo atendimento.';
  }
  return `Será abatido ${formatarMoeda(abatido)}${abatido < valor ? ' (limitado ao saldo deste atendimento).' : '.'}`;
}
