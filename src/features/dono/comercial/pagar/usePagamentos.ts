import { comSalvo, lerDaLista } from '@/components/tela/naLista';
import type { Lido } from '@/components/tela/useAcoesPainel';
import type { ArquivoComprovante } from '@/services/dono/parceiros';
import { conferirNaLista, enviarUmaVez } from '@/services/nucleo/enviarUmaVez';
import { dialogos } from '@/ui/dialogos/dialogos';
import { useAbertura } from '@/ui/janelas/useAbertura';

import { useDono } from '../../contexto';
import { useAcoesToast } from '../../useAcoesToast';
import type { useCargaDono } from '../../useCargaDono';
import { encerrado, type relatoPagamento } from './relato';

const TEXTOS = {
  falha: 'Não foi possível abrir o pagamento. Tente de novo.',
  sumiu: encerrado(false),
};

/** What is paid. */
export interface APagar {
  id: number;
  pix_chave?: string | null;
}

interface Pagamento {
  /** "2026-03-18 10:07"; empty for none. */
  pagoEm: string;
  observacao: string;
  arquivo: ArquivoComprovante | null;
}

interface Opcoes<T> {
  carga: ReturnType<typeof useCargaDono<T[]>>;
  listar: (token: string) => Promise<T[]>;
  /** The amount, and whom it is for. */
  oQue: (registro: T) => string;
  /** Why a record isn't to be paid here any more; nothing while it is. */
  foraDaqui: (registro: T) => string | undefined;
  estaPago: (registro: T) => boolean;
  marcarPago: (token: string, id: number, pagamento: Pagamento) => Promise<unknown>;
  /** What the record then holds. */
  comoPago: (pagamento: Pagamento) => Partial<T>;
}

type Envio = ReturnType<typeof relatoPagamento> & {
  /** Fails unless the record still is what its sheet shows. */
  conferir: () => Promise<void>;
  aoConcluir: () => void;
};

/** A list's payments: the money goes to the key of now, and not a second time. */
export function usePagamentos<T extends APagar>(opcoes: Opcoes<T>) {
  const { carga, listar, oQue, foraDaqui, estaPago, marcarPago, comoPago } = opcoes;
  const { token, recarregarResumo } = useDono();
  const folha = useAbertura<Lido<T>>();
  const { executar, ocupado, abrirLido } = useAcoesToast(carga);
  /** The record as it is now; nothing where it is gone. */
  const ler = (id: number) =>
    lerDaLista(
      id,
      () => listar(token),
      (lista) => carga.trocar(() => lista),
    );
  const abrir = ({ id }: T) =>
    void abrirLido(
      id,
      () => ler(id),
      (lido) => {
        const motivo = foraDaqui(lido);
        if (motivo) dialogos.toast({ tipo: 'info', texto: motivo });
        else folha.abrir(lido);
      },
      TEXTOS,
    );

  /** Tells whether the payment stands. */
  const pagar = (
    id: number,
    pagamento: Pagamento,
    { conferir, aoConcluir, ...relato }: Envio,
  ): Promise<boolean> =>
    executar(id, {
      ...relato,
      chamar: async () => {
        await conferir();
        return enviarUmaVez(
          () => marcarPago(token, id, pagamento),
          conferirNaLista(id, () => listar(token), estaPago),
        );
      },
      aoConcluir: () => {
        // A reload that fails doesn't leave it there to be paid again.
        carga.trocar((lista) => comSalvo(lista, id, comoPago(pagamento)));
        aoConcluir();
        void recarregarResumo();
      },
    });
  return { folha, abrir, ler, oQue, foraDaqui, pagar, ocupado };
}

export type Pagamentos<T extends APagar> = ReturnType<typeof usePagamentos<T>>;
