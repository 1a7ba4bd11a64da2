/*
 * Checks price, duration and their text together for plain, promoted and customisable services.
 * Each row gives some fields of a service, the price expected on `HOJE` and the text shown for it.
 */
import type { Servico } from './admin/catalogo';
import { duracaoServico, precoFinalServicoMobile, textoPrecoDuracao } from './precoServico';

/**
 * Passed in explicitly, so the results don't depend on the day the tests run.
 */
const HOJE = '2026-03-18';

test.each<[string, Partial<Servico>, number, string]>([
  ['a plain price', { preco: '90.00', duracao_minutos: 45 }, 90, 'R$ 90,00 · 45 min'],
  [
    'a promotion on its last day, even a dearer one',
    { preco: 100, preco_promocional: 130, promocao_ativa_ate: `${HOJE} 00:00:00`, duracao_minutos: 30 },
    130,
    'R$ 130,00 · 30 min',
  ],
  [
    'a promotion that has ended',
    { preco: 100, preco_promocional: 60, promocao_ativa_ate: '2026-03-17', duracao_minutos: 30 },
    100,
    'R$ 100,00 · 30 min',
  ],
  [
    'a promotion whose end was typed our way',
    { preco: 100, preco_promocional: 60, promocao_ativa_ate: '31/12/2025', duracao_minutos: 30 },
    100,
    'R$ 100,00 · 30 min',
  ],
  [
    'a customisable service by its lowest price, never by its own price and minute',
    { tipo_servico: 'personalizavel', preco: 0, duracao_minutos: 1, preco_a_partir_de: '80.00' },
    80,
    'A partir de R$ 80,00',
  ],
  [
    'a customisable service without configurations',
    { tipo_servico: 'personalizavel', preco: 5, duracao_minutos: 1, preco_a_partir_de: null },
    0,
    'Personalizável',
  ],
])('%s', (_caso, campos, preco, texto) => {
  const servico: Servico = { id: 1, ...campos };
  expect(precoFinalServicoMobile(servico, HOJE)).toBe(preco);
  // Turns the no-break space before "min", and any in the money text, into ordinary blanks so that
  // the rows can be typed plainly.
  expect(textoPrecoDuracao(servico, HOJE).replace(/\s/g, ' ')).toBe(texto);
  // The customisable rows carry a duration of 1, which must not be reported.
  if (campos.tipo_servico) expect(duracaoServico(servico)).toBe(0);
});
