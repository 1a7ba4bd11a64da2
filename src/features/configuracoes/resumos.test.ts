/*
 * Checks the one-line summaries on records that the sections' own readers have built, so what a
 * reader makes of missing values counts too.
 */
import { lerCartoes } from './cartoes/cartoes';
import { lerEmpresa } from './empresa/empresa';
import { lerLembretes } from './lembretes/lembretes';
import { resumoCartoes, resumoDiduramento, resumoLanding } from './resumos';

/**
 * The rows are one object repeated: the summary only needs to know how many there are.
 */
const lembretes = (ativo: boolean, quantos: number) =>
  lerLembretes({
    success: true,
    migration_pendente: false,
    ativo,
    regras: Array(quantos).fill({ antecedencia_minutos: 60 }),
  });

it('the booking page in a line', () => {
  // The interval is emptied after reading, so the 30 min expected below come from the summary
  // itself.
  const empresa = { ...lerEmpresa({ nome: 'x', recebimento_sinal_ativo: 1 }), intervalo_minutos: '' };
  expect(resumoDiduramento(empresa, lembretes(true, 1))).toBe(
    'Preços visíveis · 30 min · 1 lembrete · sinal PIX ativo',
  );
  expect(resumoDiduramento(empresa, lembretes(true, 2))).toContain('2 lembretes');
  expect(resumoDiduramento(empresa, lembretes(false, 2))).toContain('lembretes off');
  // "lembrete" is also part of "lembretes off" and "2 lembretes", so this one check rules out
  // every form.
  expect(resumoDiduramento(empresa, null)).not.toContain('lembrete');
});

it('the public page and the cards in a line', () => {
  expect(resumoLanding(undefined, 'beleza_luxo')).toBe('Vitrine ativa · Tema beleza luxo');
  expect(resumoLanding('0', '')).toBe('Vitrine pausada · Tema auto');
  const credito = { forma_pagamento: 'cartao_credito', parcelas: 6, ativo: 1 };
  expect(resumoCartoes(lerCartoes({ success: true, migration_pendente: false, regras: [credito] }))).toBe(
    'Débito sem regra · Crédito até 6x',
  );
});
