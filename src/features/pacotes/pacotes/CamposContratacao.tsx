/*
 * Draws the price and initial payment fields of a contract and turns what was typed into a
 * Contratacao. The parent owns the draft: each change hands back a whole new one, and
 * lerContratacao reads it when a value is needed.
 */
import { View } from 'react-native';

import { lerDinheiro } from '@/lib/dinheiro';
import { CampoDinheiro } from '@/ui/campos/CampoDinheiro';
import { Cartao } from '@/ui/pagina/Cartao';
import { Segmentos } from '@/ui/escolhas/Segmentos';
import { Texto } from '@/ui/Texto';

import type { Contratacao } from './useAcoesPacotes';

/** What a sale and a renewal ask for, as typed. */
export interface RascunhoContratacao {
  /**
   * Kept as typed, so half-written amounts survive until they are read.
   */
  valor: string;
  pagamento: Contratacao['pagamento'];
}

/** Null where the field is empty, no amount, or less than nothing. */
export function lerContratacao({ valor, pagamento }: RascunhoContratacao): Contratacao | null {
  // An unreadable amount becomes NaN, and NaN >= 0 is false, so one test refuses it along with
  // negatives. Zero passes: a free contract is valid.
  const lido = lerDinheiro(valor) ?? NaN;
  return lido >= 0 ? { valor: lido, pagamento } : null;
}

/**
 * The as const keeps the literals, so the chosen value fits the type of pagamento.
 */
const PAGAMENTO = [
  { valor: 'pendente', texto: 'Pendente' },
  { valor: 'pago', texto: 'Pago' },
] as const;

interface Props {
  rotulo: string;
  rascunho: RascunhoContratacao;
  aoMudar: (rascunho: RascunhoContratacao) => void;
}

export function CamposContratacao({ rotulo, rascunho, aoMudar }: Props) {
  return (
    <Cartao style={{ gap: 14 }}>
      <CampoDinheiro
        nome="valor"
        rotulo={rotulo}
        valor={rascunho.valor}
        aoMudar={(valor) => aoMudar({ ...rascunho, valor })}
        dica="150,00"
      />
      <View style={{ gap: 6 }}>
        <Texto papel="subrotulo">Pagamento inicial</Texto>
        <Segmentos
          opcoes={PAGAMENTO}
          escolhido={rascunho.pagamento}
          aoEscolher={(pagamento) => aoMudar({ ...rascunho, pagamento })}
        />
        <Texto papel="apoio">
          {rascunho.pagamento === 'pago'
            ? 'O valor inteiro entra como recebido agora.'
            : 'Os créditos só podem ser usados depois que o valor inteiro for recebido.'}
        </Texto>
      </View>
    </Cartao>
  );
}
