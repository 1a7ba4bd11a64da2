/*
 * Works out a company's fees from its next due date, without storing them. Steps of thirty days
 * lead forward through what is overdue and back through what was paid. The commissions are built
 * on this list, so a change here changes what partners earn.
 */
import { diasEntre, somarDias } from '@/lib/datas';
import type { MensalidadeDono } from '@/services/dono/empresas';

import { dia } from '../nucleo/datas';
import type { Plataforma } from '../nucleo/estado';
import type { EmpresaLocal } from './empresas';

const PERIODO = 30;
const ANTECEDENCIA = 10;
const MAIS_ANTIGAS = 6;

/** How long a company's oldest unpaid fee has been due. */
export function diasEmAtraso(plataforma: Plataforma, empresa: EmpresaLocal): number {
  const { proxima_cobranca_em: vencimento, assinatura_status: situacao } = empresa;
  if (!vencimento || ['trial', 'cancelada'].includes(situacao)) return 0;
  // Due today is not late yet; due twelve days ago gives 12.
  return Math.max(0, diasEntre(vencimento, dia(plataforma)));
}

/** What a company has been charged month by month, the newest first. A free trial costs nothing. */
export function mensalidadesDe(plataforma: Plataforma, empresa: EmpresaLocal): MensalidadeDono[] {
  const { assinatura_status, proxima_cobranca_em: proxima, criado_em, valor_cliente_final } = empresa;
  if (assinatura_status === 'trial' || !proxima) return [];
  const lista: MensalidadeDono[] = [];
  // The id joins the company and the place in the list: the first fee of company 3 is 301. The
  // order of the calls below therefore decides the ids.
  const incluir = (vencimento: string, status: string) =>
    lista.push({
      id: empresa.id * 100 + lista.length + 1,
      status,
      valor: valor_cliente_final,
      vencimento,
      pago_em: status === 'pago' ? `${vencimento} 09:12:00` : null,
      forma_pagamento: status === 'pago' ? 'pix' : null,
    });

  const atraso = diasEmAtraso(plataforma, empresa);
  if (atraso) {
    // One fee for each period begun since the due date. At 48 days late, i goes 1, 0: first the
    // fee due 18 days ago, then the one due 48 days ago.
    for (let i = Math.floor(atraso / PERIODO); i >= 0; i--)
      incluir(somarDias(proxima, i * PERIODO), 'vencido');
  } else if (assinatura_status === 'cancelada') {
    incluir(proxima, 'cancelado');
  } else if (proxima <= dia(plataforma, ANTECEDENCIA)) {
    incluir(proxima, 'pendente');
  }
  // Up to six earlier fees, leaving out those due on or before the day the company came. One that
  // came 33 days ago and pays in 27 has a single paid fee, due 3 days ago; the next step lands on
  // its first day.
  for (let i = 1; i <= MAIS_ANTIGAS; i++) {
    const vencimento = somarDias(proxima, -i * PERIODO);
    if (vencimento > criado_em) incluir(vencimento, 'pago');
  }
  return lista;
}
