/*
 * Pins the rules of the portfolio with five companies and a fixed day: order, status, search,
 * filters, counts and the WhatsApp link. It also runs the home screen's own counters on the same
 * companies, to hold their results next to those of the portfolio.
 */
import type { ComissaoParceiro, Empresa } from '@/services/parceiro';

import { contarAcompanhamento, resumirCarteira } from '../inicio/indicadores';
import { filtrarLinhas, linkConversa, montarLinhas, resumirLinhas, situacaoLinha } from './carteira';

/**
 * Passed in wherever days are counted, so the results don't depend on the day the tests run.
 */
const HOJE = '2026-03-18';
const comissao = (dados: Partial<ComissaoParceiro>): ComissaoParceiro => ({ valor_comissao: 10, ...dados });

describe('portfolio', () => {
  const empresa = (nome: string, assinatura_status: string | null, proxima_cobranca_em: string | null) => ({
    nome,
    assinatura_status,
    proxima_cobranca_em,
    slug: nome.toLowerCase(),
    responsavel_telefone: '(11) 98888-7777',
  });
  // Counted from HOJE the days are null, 0, -2, 3 and 4, which covers both edges of the 3-day
  // window. The last phone has no digits and so counts as none.
  const EMPRESAS: Empresa[] = [
    empresa('Zilá', null, null),
    empresa('Água', 'ativo', '2026-03-18 23:50:00'),
    empresa('Bela', 'Ativa', '2026-03-16'),
    empresa('Caio', 'trial', '2026-03-21'),
    { ...empresa('São João', 'inadimplente', '2026-03-22'), responsavel_telefone: '—' },
  ];
  const linhas = montarLinhas(EMPRESAS, HOJE);
  const nomes = (busca: string, filtro: Parameters<typeof filtrarLinhas>[2]) =>
    filtrarLinhas(linhas, busca, filtro).map(({ empresa: { nome } }) => nome);

  test('the most overdue come first, those without a bill last', () => {
    expect(nomes('', 'todos')).toEqual(['Bela', 'Água', 'Caio', 'São João', 'Zilá']);
    expect(linhas.map((linha) => situacaoLinha(linha).texto)).toEqual([
      'Vencida',
      'Ativa',
      'Trial',
      'inadimplente',
      'Sem status',
    ]);
  });

  test('search and filters', () => {
    expect(nomes('SAO JOAO', 'todos')).toEqual(['São João']);
    // The stored phone has no country code, yet the search with +55 finds it. Caio has the same
    // number and drops out by the filter.
    expect(nomes('+55 11 98888-7777', 'ativas')).toEqual(['Bela', 'Água']);
    expect(nomes('98888-7777', 'proximos-3')).toEqual(['Água', 'Caio']);
    expect(nomes('', 'ativas')).toEqual(['Bela', 'Água']);
    expect(nomes('', 'vencidas')).toEqual(['Bela']);
    expect(nomes('', 'sem-status')).toEqual(['Zilá']);
  });

  test('each count by its own rule', () => {
    const pedida = comissao({ status: 'liberada', solicitacao_status: 'solicitado' });
    const comissoes = [comissao({ status: 'Liberada' }), pedida, comissao({ status: 'paga' })];
    // Only "Ativa" contains "ativa", so ativas is 1 and conversao 1 of 5, or 20. Of the three
    // commissions of 10, one is requested and one paid, which leaves 10 released.
    expect(resumirLinhas(linhas, comissoes)).toEqual({
      total: 5,
      ativas: 1,
      vencidas: 1,
      proximas3: 2,
      conversao: 20,
      valorLiberado: 10,
      semWhatsapp: 1,
    });
    expect(resumirLinhas([], []).conversao).toBe(0);
    expect(resumirCarteira(EMPRESAS, [], HOJE)).toMatchObject({ ativas: 2, vencidas: 1, vencem3Dias: 2 });
    expect(contarAcompanhamento(EMPRESAS, HOJE)).toMatchObject({ emTrial: 1, precisamAtencao: 4 });
  });

  test('a number of area code 55 gets the country code too', () => {
    const link = linkConversa({ ...EMPRESAS[2], responsavel_telefone: '(55) 99123-4567' });
    // 55 for the country, 55 for the area, then the nine digits: a leading 55 must not be taken
    // for a country code already there.
    expect(link).toMatch(/^whatsapp:\/\/send\?phone=5555991234567&text=Ol/);
    expect(decodeURIComponent(link)).toContain('Status: Ativa\nPróxima cobrança: 16/03/2026');
    expect(linkConversa(EMPRESAS[4]!)).toBe('');
  });
});
