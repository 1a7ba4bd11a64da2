/*
 * Checks the pure reminder rules without screen or server: conversion to minutes, the way back to
 * amount and unit, and which row a refusal names.
 */
import {
  conferirLembretes,
  lerLembretes,
  montarRegrasLembreteMobile,
  type UnidadeLembrete,
} from './lembretes';

/**
 * The index becomes the id, so a refusal of '1' means the second row.
 */
const linhas = (...lista: [string, UnidadeLembrete][]) =>
  lista.map(([valor, unidade], id) => ({ id: String(id), valor, unidade }));
const minutos = (...lista: [string, UnidadeLembrete][]) =>
  montarRegrasLembreteMobile(linhas(...lista)).map((regra) => regra.antecedencia_minutos);

it('sends each moment once, the earliest first, and none beyond thirty days', () => {
  // Two hours and 120 minutes are the same moment; zero days is dropped.
  expect(minutos(['2', 'horas'], ['120', 'minutos'], ['0', 'dias'])).toEqual([120]);
  expect(minutos(['30', 'minutos'], ['2', 'dias'], ['2', 'horas'])).toEqual([2880, 120, 30]);
  // Thirty days is exactly the limit of 43200 minutes; 721 hours makes 43260 and falls out, as
  // does the empty amount, which counts as 0.
  expect(minutos(['30', 'dias'], ['31', 'dias'], ['721', 'horas'], ['', 'minutos'])).toEqual([43200]);
});

it('shows a rule in the largest unit that fits', () => {
  // Text is accepted as a number, while 0 and null both fall back to 120 minutes.
  const regras = [90, 2880, '180', 0, null].map((antecedencia_minutos) => ({ antecedencia_minutos }));
  const lidas = lerLembretes({ success: true, migration_pendente: false, ativo: true, regras });
  expect(lidas.linhas.map(({ valor, unidade }) => `${valor} ${unidade}`)).toEqual([
    '90 minutos', '2 dias', '3 horas', '2 horas', '2 horas',
  ]); // prettier-ignore
});

it('asks for one valid reminder even while they are off, and while they are on for none beyond thirty days', () => {
  const conferir = (ativos: boolean, ...lista: [string, UnidadeLembrete][]) =>
    conferirLembretes({ ativos, migracaoPendente: false, linhas: linhas(...lista) })?.campo;
  expect(conferir(false, ['', 'horas'])).toBe('lembretes');
  expect(conferir(true, ['1', 'horas'], ['0', 'dias'])).toBeUndefined();
  // 48 days is refused although the first row could be sent; switched off, the same list passes
  // because of that first row.
  expect(conferir(true, ['1', 'horas'], ['48', 'dias'])).toBe('1');
  expect(conferir(false, ['1', 'horas'], ['48', 'dias'])).toBeUndefined();
});
