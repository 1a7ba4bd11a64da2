/*
 * Shows a notice with the number of contracts awaiting payment and their summed balance. Purchases
 * that were never read give a message about the failed load instead, so a missing reading is not
 * taken for a clear account.
 */
import { FaltaReler } from '@/components/tela/FaltaReler';
import { formatarMoeda } from '@/lib/dinheiro';
import type { PacoteCliente } from '@/services/admin/pacotes';
import { CartaoAviso } from '@/ui/pagina/CartaoAviso';

import { comprasPendentes, somarSaldos, textoAguardando } from './contratos';

interface Props {
  /** Null: never read. */
  compras: readonly PacoteCliente[] | null;
  /**
   * Runs on a tap on the notice; the retry message does not use it.
   */
  aoTocar: () => void;
}

/** Money that clients still owe for packages, and the way to it. */
export function AlertaPendentes({ compras, aoTocar }: Props) {
  if (!compras) {
    return (
      <FaltaReler texto="Os recebimentos pendentes não puderam ser carregados." de={['pacotes', 'tela']} />
    );
  }
  const pendentes = comprasPendentes(compras);
  // Read, but nothing owed: no notice at all, unlike the null case above.
  if (!pendentes.length) return null;
  // Formatted once, because both the visible text and the label quote it.
  const total = formatarMoeda(somarSaldos(pendentes));
  return (
    <CartaoAviso
      icone="wallet-outline"
      sobretitulo="RECEBIMENTOS PENDENTES"
      titulo={textoAguardando(pendentes.length)}
      texto={`${total} ${pendentes.length === 1 ? 'pendente' : 'pendentes'} · Toque para conferir`}
      rotulo={`${pendentes.length} contratos aguardando recebimento. Saldo pendente ${total}.`}
      aoTocar={aoTocar}
    />
  );
}
