/*
 * Defines the records of packages, purchases and credits, and writes a purchase into its list and
 * into the accounts. comprar creates the record; lancarCompra then books one payment and renews
 * the bill from what saldoAberto says is still owed. It is called at the sale and again for each
 * later payment, after valor_pago has been raised.
 */
import { somarDias } from '@/lib/datas';

import { cliente } from '../cadastros';
import { caixa, receber } from '../financeiro/caixa';
import { deCartao, emAberto } from '../financeiro/lancamentos';
import { dia } from '../nucleo/datas';
import { centavos } from '../nucleo/dinheiro';
import type { Estado } from '../nucleo/estado';
import { incluir } from '../nucleo/registros';

export interface PacoteLocal {
  id: number;
  nome: string;
  descricao: string | null;
  foto_url: string | null;
  valor: number;
  validade_dias: number | null;
  ativo: number;
  permitir_qualquer_profissional: number;
  profissionais: { profissional_id: number }[];
  servicos: { servico_id: number; quantidade: number; ordem_exibicao: number }[];
}

/**
 * contratado stays fixed after the sale; a credit adds to reservado while an appointment holds it
 * and to consumido once it is used.
 */
export interface SaldoServico {
  servico_id: number;
  contratado: number;
  reservado: number;
  consumido: number;
}

export interface CompraLocal {
  id: number;
  cliente_id: number;
  pacote: PacoteLocal;
  cancelada: boolean;
  /**
   * The price agreed at the sale, which may differ from the package's.
   */
  valor_contratado: number;
  valor_pago: number;
  data_compra: string;
  data_inicio: string;
  data_validade: string | null;
  saldos: SaldoServico[];
  renovado_de_cliente_pacote_id: number | null;
}

export interface CreditoUsado {
  id: number;
  compra: CompraLocal;
  servico_id: number;
  /**
   * Null for sample credits, which belong to no appointment.
   */
  agendamento_id: number | null;
  estado: 'reserva' | 'consumo' | 'liberacao';
  valor: number;
  criado_em: string;
}

export function comprar(
  lista: CompraLocal[],
  clienteId: number,
  pacote: PacoteLocal,
  data: string,
  {
    valor_contratado = pacote.valor,
    valor_pago = 0,
    cancelada = false,
    renovado_de_cliente_pacote_id = null,
  }: Partial<CompraLocal>,
): CompraLocal {
  // The package is cloned deeply, so editing the catalogue later does not reach what was sold.
  return incluir(lista, {
    cliente_id: clienteId,
    pacote: structuredClone(pacote),
    cancelada,
    valor_contratado,
    valor_pago,
    data_compra: data,
    data_inicio: data,
    data_validade: pacote.validade_dias ? somarDias(data, pacote.validade_dias) : null,
    saldos: pacote.servicos.map(({ servico_id, quantidade }) => ({
      servico_id,
      contratado: quantidade,
      reservado: 0,
      consumido: 0,
    })),
    renovado_de_cliente_pacote_id,
  });
}

/** Books a purchase: what was paid enters the cash, and the rest waits as one bill to receive. */
export function lancarCompra(estado: Estado, compra: CompraLocal, pago: number, forma: string, parcelas = 1) {
  const c = caixa(estado);
  const item = {
    origem: 'pacote',
    referencia_id: compra.id,
    cliente_pacote_id: compra.id,
    pacote_nome: compra.pacote.nome,
    descricao: compra.pacote.nome,
    descricao_exibicao: `Pacote · ${compra.pacote.nome}`,
    categoria: 'Pacotes',
    cliente_nome: cliente(estado, compra.cliente_id)?.nome,
  };
  // Without an open bill the payment belongs to the sale and takes its date; with one it came
  // later and takes today's. The filter below would remove that sign, so the order matters.
  const data = c.contasReceber.some((conta) => conta.cliente_pacote_id === compra.id)
    ? dia(estado)
    : compra.data_compra;
  if (pago > 0) {
    const pagamentos = [{ forma_pagamento: forma, valor: pago, parcelas }];
    receber(c, estado, { ...item, referencia_tipo: 'cliente_pacote', data, valor: pago, pagamentos });
  }
  // Card bills stay, as they are not the client's open debt; the purchase's other bill is rebuilt
  // below.
  c.contasReceber = c.contasReceber.filter(
    (conta) => conta.cliente_pacote_id !== compra.id || deCartao(conta),
  );
  const saldo = saldoAberto(compra);
  // A cancelled or fully paid purchase gets no new bill, because saldoAberto gives 0 for both.
  if (saldo > 0) {
    incluir(c.contasReceber, {
      ...item,
      referencia_tipo: 'cliente_pacote',
      data_vencimento: somarDias(compra.data_compra, 7),
      ...emAberto(saldo),
    });
  }
}

/** What a purchase still owes; nothing once it is cancelled. */
export const saldoAberto = (c: CompraLocal): number =>
  c.cancelada ? 0 : Math.max(0, centavos(c.valor_contratado - c.valor_pago));
