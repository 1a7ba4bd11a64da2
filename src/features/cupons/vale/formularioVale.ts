/*
 * Holds the form for selling a gift card or editing one, and turns it into the matching request.
 * formularioDoVale fills it, problemaDoVale checks it, and then payloadVenda or payloadEdicao
 * converts it. A null id marks a sale, and only then are the amount and the buyer required.
 */
import { lerDinheiro } from '@/lib/dinheiro';
import { acharFalta, type Falta } from '@/lib/falta';
import type { Cliente } from '@/services/admin/clientes';
import type { ValeEdicaoPayload, ValePresente, ValeVendaPayload } from '@/services/valePresente';

import { isoMaisMeses, telefoneExibicao } from './regras';

export interface Pessoa {
  id: number | null;
  nome: string;
  telefone: string;
}

/**
 * Besides 'data' and 'sem', each valor is a number of months as text: validadeEscolhida passes it
 * through Number.
 */
export const MODOS_VALIDADE = [
  { valor: '6', texto: '6 meses' },
  { valor: '12', texto: '1 ano' },
  { valor: 'data', texto: 'Escolher data' },
  { valor: 'sem', texto: 'Sem validade' },
] as const;

export interface FormularioVale {
  /** Null for a sale. */
  id: number | null;
  valor: string;
  forma: string;
  comprador: Pessoa;
  presenteado: Pessoa;
  mensagem: string;
  observacao: string;
  modoValidade: (typeof MODOS_VALIDADE)[number]['valor'];
  /** YYYY-MM-DD, or as the service keeps it. */
  validade: string;
}

/**
 * One shared object, which a new sale uses for both buyer and recipient: replace it in the form,
 * never change its fields.
 */
export const NINGUEM: Pessoa = { id: null, nome: '', telefone: '' };

/**
 * The date is filled in even when the mode is 'sem' or '12', so switching to 'data' starts from a
 * usable day. A sale opened on 2024-02-29 proposes 2025-03-01, as 2025 has no such day.
 */
export const formularioDoVale = (vale: ValePresente | null, hoje = new Date()): FormularioVale => ({
  id: vale?.id ?? null,
  valor: '',
  forma: 'pix',
  comprador: NINGUEM,
  presenteado: vale
    ? {
        id: vale.presenteado_cliente_id ?? null,
        nome: vale.presenteado_nome ?? '',
        telefone: telefoneExibicao(vale.presenteado_telefone),
      }
    : NINGUEM,
  mensagem: vale?.mensagem ?? '',
  observacao: vale?.observacao ?? '',
  modoValidade: vale ? (vale.validade ? 'data' : 'sem') : '12',
  validade: vale?.validade || isoMaisMeses(12, hoje),
});

/**
 * A record that points to a main client is stored under that client's id, not its own.
 */
export const pessoaDoCliente = ({ id, cliente_id_principal, nome, ...telefones }: Cliente): Pessoa => ({
  id: Number(cliente_id_principal || id),
  nome: nome ?? '',
  telefone: telefoneExibicao(telefones.telefone_principal || telefones.telefone),
});

/** A quick value is the chosen one whichever way the same amount was written. */
export const mesmoValor = (texto: string, valor: number): boolean => lerDinheiro(texto) === valor;

function validadeEscolhida({ modoValidade, validade }: FormularioVale, hoje: Date): string | null {
  if (modoValidade === 'sem') return null;
  // Months count from the day of sending, not from when the form was opened: '6' on 2025-08-31
  // runs past the end of February to 2026-03-03.
  return modoValidade === 'data' ? validade || null : isoMaisMeses(Number(modoValidade), hoje);
}

/** The first thing that keeps the card from being saved; null when nothing does. */
export function problemaDoVale(formulario: FormularioVale): Falta | null {
  const { id, modoValidade, validade, valor, comprador } = formulario;
  return acharFalta<keyof FormularioVale>([
    [modoValidade === 'data' && !validade, 'validade', 'Escolha a data de validade.'],
    [!id && !(Number(lerDinheiro(valor)) > 0), 'valor', 'Informe o valor do vale-presente.'],
    [!id && !comprador.nome.trim(), 'comprador', 'Informe quem está comprando.'],
  ]);
}

/**
 * The amount, payment method and buyer are left out, so an edit can't alter them.
 */
export const payloadEdicao = (formulario: FormularioVale, hoje = new Date()): ValeEdicaoPayload => ({
  presenteado_cliente_id: formulario.presenteado.id,
  presenteado_nome: formulario.presenteado.nome,
  presenteado_telefone: formulario.presenteado.telefone,
  mensagem: formulario.mensagem,
  validade: validadeEscolhida(formulario, hoje),
  observacao: formulario.observacao,
});

/**
 * An amount read as null would go out as 0 here; problemaDoVale is what stops it beforehand.
 */
export const payloadVenda = (formulario: FormularioVale, hoje = new Date()): ValeVendaPayload => ({
  ...payloadEdicao(formulario, hoje),
  valor: Number(lerDinheiro(formulario.valor)),
  forma_pagamento: formulario.forma,
  comprador_cliente_id: formulario.comprador.id,
  comprador_nome: formulario.comprador.nome,
  comprador_telefone: formulario.comprador.telefone,
});
