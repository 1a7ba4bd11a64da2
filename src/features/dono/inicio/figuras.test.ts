/*
 * Checks the rules of figuras at their edges: the cutoff and order of new companies, the hours
 * where the greeting changes, the tones of a trial's deadline and the fallbacks for absent
 * figures. Time is always passed in, so no result depends on the day of the run.
 */
import { indicadores, novasEmpresas, prazoTrial, saudacao, textoRepasses } from './figuras';

const AGORA = new Date('2026-03-18T10:07:00');
/**
 * Finds a figure by its label and turns the non-breaking space of the currency format into a plain
 * one, so that expectations can be typed normally.
 */
const valorDe = (rotulo: string, dashboard: Parameters<typeof indicadores>[0]) =>
  indicadores(dashboard)
    .find((i) => i.rotulo === rotulo)
    ?.valor.replace('\u00a0', ' ');

test('the new companies are those of the last seven days, newest first, five at most', () => {
  // Ids follow position. Six pass the cutoff of March 11, 10:07 (1, 3, 5, 7, 8, 9), and id 1, the
  // oldest, falls to the limit of five. The second expectation therefore tries it beside id 2
  // alone, which is one minute too old.
  const empresas = [
    '2026-03-11 11:07:00',
    '2026-03-11 10:06:00',
    '2026-03-17 09:00:00',
    null,
    '2026-03-18',
    'ontem',
    '2026-03-16 08:00:00',
    '2026-03-15 08:00:00',
    '2026-03-14 08:00:00',
  ].map((criado_em, i) => ({ id: i + 1, criado_em }));
  expect(novasEmpresas(empresas, AGORA).map(({ id }) => id)).toEqual([5, 3, 7, 8, 9]);
  expect(novasEmpresas(empresas.slice(0, 2), AGORA).map(({ id }) => id)).toEqual([1]);
});

test.each([
  ['Helena Duarte', 11, 'Bom dia, Helena'],
  ['Helena', 12, 'Boa tarde, Helena'],
  [' Helena', 18, 'Boa noite, Administrador'],
])('%p at %d is greeted "%s"', (nome, hora, texto) => {
  expect(saudacao(nome, new Date(2026, 2, 18, hora))).toBe(texto);
});

test.each([
  [-2, 'Venceu há 2 dia(s)', 'vermelho'],
  ['0', 'Vence hoje', 'vermelho'],
  [1, 'Faltam 1 dia(s)', 'ambar'],
  [3, 'Faltam 3 dia(s)', 'ambar'],
  [4, 'Faltam 4 dia(s)', 'ciano'],
])('a trial with %p days left: %s', (dias, texto, tom) => {
  expect(prazoTrial(dias)).toEqual({ texto, tom });
});

test('figures fall back where the server leaves them out, and a count is never shown as money', () => {
  expect(valorDe('Trial ativo', { trials: { trial_total: 0 }, assinaturas: { trial: 4 } })).toBe('0');
  expect(valorDe('Trial ativo', { assinaturas: { trial: 4 } })).toBe('4');
  const comissoes = { solicitacoes_pagas_mes: 0, comissoes_pagas_mes: '150', solicitacoes_abertas: 2 };
  expect(valorDe('Repasses do mês', { comissoes })).toBe('R$ 150,00');
  expect(textoRepasses({ comissoes })).toBe('2 pedidos abertos pelos parceiros.');
});
