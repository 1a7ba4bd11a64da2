/*
 * Drives the review moderation screen through its route against a local service, then checks the
 * small formatting helpers. The screen tests hold back an answer with `segurar`, choose or act
 * meanwhile, and let it go with the function they got, so that the test and not chance decides
 * which answer comes last.
 */
import { screen, waitFor } from '@testing-library/react-native';

import { abrirTela } from '@/testes/abrirTela';
import { tocar } from '@/testes/tocar';

import { usarServico } from '../../../../local-service/paraTestes';
import { estrelas, notaDe, quando } from './status';

const servico = usarServico({ agora: '2026-03-18T10:07' });

async function abrir() {
  abrirTela('/admin-configuracoes');
  await tocar(/^Landing page/);
  await tocar(/Avaliações enviadas pela página/);
}

it('shows reviews only under the choice that they were read for', async () => {
  const soltar = servico.segurar({ caminho: '/avaliacoes-landing' });
  await abrir();
  await servico.ajustesUsados();
  // Set after the wait above, so that the failure meets the approved list and not the pending one
  // still held back.
  servico.ajustar({ caminho: '/avaliacoes-landing', status: 500, corpo: { error: 'Fora do ar' } });
  await tocar(/^Aprovadas/);
  await screen.findByText('Fora do ar');
  soltar();
  // The late pending answer brings the counts, which serve all choices, but neither its rows nor
  // the approved list's empty text may show under the failed choice.
  await waitFor(() => expect(screen.getByRole('button', { name: 'Pendentes, 2' })).toBeTruthy());
  expect(screen.queryByText('Íris Moraes')).toBeNull();
  expect(screen.queryByText('Nenhuma avaliação aprovada ainda.')).toBeNull();
  await tocar('Tentar novamente');
  await screen.findByRole('button', { name: 'Despublicar: Luana Castro' });
});

it('after an action reads the choice of now', async () => {
  await abrir();
  const soltar = servico.segurar({ caminho: '/avaliacoes-landing/', metodo: 'PUT' });
  await tocar('Rejeitar: Íris Moraes');
  await tocar(/^Rejeitadas/);
  await screen.findByText('Anônimo');
  // The choice has moved on to the rejected ones by now, so the read after the action must be of
  // that list, where the review has just arrived.
  soltar();
  await screen.findByRole('button', { name: 'Aprovar e publicar: Íris Moraes' });
  expect(screen.getByText('Avaliação removida da página.')).toBeTruthy();
});

it('never shows a list from before a decision as the one after it', async () => {
  await abrir();
  await tocar(/^Aprovadas/);
  await screen.findByRole('button', { name: 'Despublicar: Luana Castro' });
  await tocar(/^Pendentes/);
  await tocar('Aprovar e publicar: Íris Moraes');
  await screen.findByText('Avaliação publicada na página.');
  // The approved list was already read once above. Holding the new read proves that the old one
  // was dropped: the loading text shows instead of a list without Íris.
  const soltar = servico.segurar({ caminho: '/avaliacoes-landing', metodo: 'GET' });
  await tocar(/^Aprovadas/);
  await screen.findByText('Carregando avaliações...');
  soltar();
  await screen.findByRole('button', { name: 'Despublicar: Íris Moraes' });
});

test.each([
  [7, '★★★★★'],
  ['3', '★★★☆☆'],
  [null, '☆☆☆☆☆'],
  [-2, '☆☆☆☆☆'],
])('a note of %s', (nota, esperadas) => {
  expect(estrelas(notaDe(nota))).toBe(esperadas);
});

test('a date that is none shows nothing', () => {
  expect([quando('ontem'), quando('2026-03-05 19:12:00')]).toEqual(['', '05 de mar. de 2026']);
});
