import { lerDaLista } from '@/components/tela/naLista';
import type { Lido } from '@/components/tela/useAcoesPainel';
import { dialogos } from '@/ui/dialogos/dialogos';
import { useAbertura } from '@/ui/janelas/useAbertura';

import { useDono } from '../../contexto';
import { useAcoesToast } from '../../useAcoesToast';
import type { useCargaDono } from '../../useCargaDono';
import { encerrado } from './relato';

const TEXTOS = {
  falha: 'Não foi possível abrir o pagamento. Tente de novo.',
  sumiu: encerrado(false),
};

interface Opcoes<T> {
  carga: ReturnType<typeof useCargaDono<T[]>>;
  listar: (token: string) => Promise<T[]>;
  /** Why a record isn't to be paid here any more; nothing while it is. */
  foraDaqui: (registro: T) => string | undefined;
}

/** A list's payments: the money goes to the key of now, and not a second time. */
export function usePagamentos<T extends { id: number }>({ carga, listar, foraDaqui }: Opcoes<T>) {
  const { token } = useDono();
  const folha = useAbertura<Lido<T>>();
  const { executar, ocupado, abrirLido } = useAcoesToast(carga);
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
  return { folha, abrir, ler, executar, ocupado };
}
