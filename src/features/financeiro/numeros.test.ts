/** @jest-environment node */
import {
  buscarFinanceiroAdminMobile,
  excluirContaPagarFinanceiraAdminMobile,
} from '@/services/admin/financeiro';

import { usarServico } from '../../../local-service/paraTestes';
import { linhasDasSecoes, secoesDaAba } from './lista/secoes';
import { acharAlvo, acharDeNovo } from './modelo/acoes';
import { montarCSV } from './modelo/csv';
import { filtrosIniciais } from './modelo/filtros';
import { obterTituloFinanceiroItem, type ItemFinanceiro } from './modelo/item';
import { editarLancamento } from './modelo/lancamento';
import { marcarFontes } from './modelo/leitura';
import { montarListas } from './modelo/listas';
import { ABAS_FINANCEIRAS } from './modelo/tabelas';
import { somarTotais } from './modelo/totais';
import { salvarLancamentoFinanceiro } from './lancamento/salvar';

const HOJE = '2026-03-18';
const SLUG = 'studio-aurora';
const servico = usarServico({ agora: `${HOJE}T10:07` });

/** Every row of every list, as the screen shows them. */
async function lerLinhas() {
  const { token } = servico.sessao('admin');
  const relatorio = marcarFontes(await buscarFinanceiroAdminMobile(SLUG, token));
  const filtros = filtrosIniciais(HOJE);
  const listas = montarListas(relatorio, filtros, HOJE);
  const totais = somarTotais(relatorio, filtros, listas, HOJE);
  const financas = { relatorio, listas, totais, filtros, hoje: HOJE, regrasPagamento: [] };
  const linhas = ABAS_FINANCEIRAS.flatMap(({ valor: aba }) =>
    linhasDasSecoes(secoesDaAba(aba, financas)).flatMap(({ item }) =>
      item ? [{ aba, item, alvo: acharAlvo(item, aba, relatorio) }] : [],
    ),
  );
  return { token, relatorio, listas, totais, linhas };
}

const achar = (linhas: { item: ItemFinanceiro }[], titulo: string) =>
  linhas.find(({ item }) => obterTituloFinanceiroItem(item) === titulo)!;

test('tables share their numbers, and each row changes its own record', async () => {
  const { token, linhas } = await lerLinhas();
  const alvos = linhas.flatMap(({ aba, item, alvo }) => (alvo ? [{ aba, item, alvo }] : []));
  const tabelas = (id: number) =>
    new Set(alvos.filter(({ alvo }) => alvo.id === id).map((a) => a.alvo.tabela));
  expect(Math.max(...alvos.map(({ alvo }) => tabelas(alvo.id).size))).toBeGreaterThan(1);

  // Saved as it was opened, every record still says the same.
  const ler = (lista: typeof linhas) =>
    lista
      .map(
        ({ aba, item }) => `${aba} ${obterTituloFinanceiroItem(item)} ${item.valor_total} ${item.valor_pago}`,
      )
      .sort();
  for (const { aba, item, alvo } of alvos) {
    const rascunho = editarLancamento(alvo, aba, HOJE);
    // Deleted meanwhile: it stays so, paid or not.
    const cancelado = { ...alvo, item: { ...alvo.item, status_pagamento: 'cancelado' } };
    await expect(salvarLancamentoFinanceiro(SLUG, token, rascunho, async () => cancelado)).rejects.toThrow(
      /^Este lançamento foi alterado/,
    );
    await salvarLancamentoFinanceiro(SLUG, token, rascunho, async () =>
      acharDeNovo(alvo, item, aba, marcarFontes(await buscarFinanceiroAdminMobile(SLUG, token))),
    );
  }
  expect(ler((await lerLinhas()).linhas)).toEqual(ler(linhas));
});

test('a deleted bill takes nothing else with it', async () => {
  const { token, linhas, totais } = await lerLinhas();
  const { alvo } = achar(linhas, 'Toalhas novas') as (typeof linhas)[number];
  expect(alvo).toMatchObject({ tabela: 'conta_pagar' });
  await excluirContaPagarFinanceiraAdminMobile(SLUG, token, alvo!.id);
  const depois = await lerLinhas();
  expect(depois.linhas).toHaveLength(linhas.length - 1);
  expect(depois.totais.totalAPagar).toBeCloseTo(totais.totalAPagar - 286.5, 2);
});

test('the figures agree with the server and with one another', async () => {
  const { relatorio, totais } = await lerLinhas();
  const { resumo } = relatorio;
  expect(totais.totalRecebido).toBeCloseTo(Number(resumo?.recebido_periodo), 2);
  expect(totais.totalAReceberRealizado).toBeCloseTo(Number(resumo?.a_receber_em_aberto), 2);
  expect(totais.totalPrevistoDidura).toBeCloseTo(Number(resumo?.a_receber_previsto_didura), 2);
  expect(totais.totalRecebido - totais.totalSaidas).toBeCloseTo(Number(resumo?.caixa_liquido), 2);
});

test('the file owes and is owed what the page shows', async () => {
  const { listas, totais } = await lerLinhas();
  const [titulos, ...linhas] = (await montarCSV(listas, HOJE))
    .split('\n')
    .map((linha) => linha.slice(linha.indexOf('"') + 1, -1).split('";"'));
  const [tipo, pendente] = [titulos!.indexOf('Tipo'), titulos!.indexOf('Valor pendente')];
  const somar = (daqui: string) =>
    linhas.reduce((soma, linha) => soma + (linha[tipo] === daqui ? Number(linha[pendente]) : 0), 0);
  expect(somar('despesa')).toBeCloseTo(totais.totalAPagar, 2);
  expect(somar('receita')).toBeCloseTo(totais.totalAReceber, 2);
});
