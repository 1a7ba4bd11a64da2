import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { buscarStatusOnboarding } from '@/services/onboarding';
import { abrirTela } from '@/testes/abrirTela';

import { usarServico } from '../../../local-service/paraTestes';

const servico = usarServico({ agora: '2026-03-18T10:07' });

/** Steps that were put away are taken up again as the page opens, and that reply would replace the test's own. */
const ABERTOS = { boas_vindas_vista: true, dispensado: false };

test('the company’s hours never replace those that a colleague has entered meanwhile', async () => {
  const { slug, token } = servico.sessao('admin');
  const status = await buscarStatusOnboarding(slug ?? '', token);
  const [ana, ...outros] = status.dados.profissionais;
  const profissionais = [{ ...ana!, tem_horario: false }, ...outros];
  const corpo = { ...status, estado: ABERTOS, dados: { ...status.dados, profissionais } };
  servico.ajustar({ caminho: 'onboarding/status', status: 200, corpo });
  abrirTela('/admin-nivi');
  fireEvent.press(await screen.findByText('Primeiro profissional'));
  fireEvent.press(await screen.findByLabelText(`Usar horário da empresa para ${ana!.nome}`));
  await waitFor(() => expect(screen.queryByText('Sem horário de trabalho')).not.toBeOnTheScreen());
  // Only then has all been sent that is going to be.
  await waitFor(() => expect(screen.getByRole('button', { name: /^Salvar/ })).toBeEnabled());
  expect(screen.queryByText('Horário aplicado! ✅')).toBeNull();
  expect(servico.pedidos.filter(({ metodo }) => metodo === 'POST')).toEqual([]);
});

test('whoever goes to another step while one is saved stays there, and reads which one failed', async () => {
  abrirTela('/admin-nivi');
  fireEvent.press(await screen.findByLabelText(/^Etapa 3/));
  fireEvent.changeText(await screen.findByLabelText('Nome da empresa'), 'Salão da Praça');
  const salvas = () => servico.pedidos.filter(({ caminho }) => caminho.endsWith('/empresa')).length;
  for (const [vez, falha] of [{ status: 503, corpo: { error: 'Volte já.' } }, {}].entries()) {
    const soltar = servico.segurar({ caminho: 'onboarding/empresa', ...falha });
    await waitFor(() => {
      // The keys rest for a moment on a step that has just opened.
      fireEvent.press(screen.getByLabelText('Salvar e continuar'));
      expect(salvas()).toBe(vez + 1);
    });
    fireEvent.press(screen.getByLabelText(/^Etapa 5/));
    await screen.findByText('Seus serviços');
    soltar();
    if (vez === 0) await screen.findByText('Sua empresa: Volte já.');
    // Only then was the save answered.
    await waitFor(() => expect(screen.getByRole('button', { name: /^Salvar/ })).toBeEnabled());
    expect(screen.getByText('Seus serviços')).toBeOnTheScreen();
    fireEvent.press(screen.getByLabelText(/^Etapa 3/));
    await screen.findByDisplayValue('Salão da Praça');
  }
});

test('a saved step is left at once, and what comes after it knows', async () => {
  const { slug, token } = servico.sessao('admin');
  const status = await buscarStatusOnboarding(slug ?? '', token);
  const essenciais = status.essenciais.map((item) => ({ ...item, feito: item.id !== 'horario' }));
  servico.ajustar({ caminho: 'onboarding/status', status: 200, corpo: { ...status, essenciais }, vezes: 2 });
  abrirTela('/admin-nivi');
  fireEvent.press(await screen.findByText('Salvar e continuar'));
  await waitFor(() => expect(servico.ajustes).toHaveLength(0));
  const soltar = servico.segurar({ caminho: 'onboarding/status' });
  await screen.findByText('Seus serviços');
  fireEvent.press(screen.getByLabelText(/^Etapa 6/));
  await screen.findByText(/^🕘 O horário de trabalho será igual ao horário de funcionamento da empresa/);
  soltar();
});

test('a resource known by a number shows that it was chosen', async () => {
  const { slug, token } = servico.sessao('admin');
  const status = await buscarStatusOnboarding(slug ?? '', token);
  const recursos = [{ id: 3, titulo: 'Fidelidade' }];
  const corpo = { ...status, estado: ABERTOS, recursos, interesses: [3] };
  servico.ajustar({ caminho: 'onboarding/status', status: 200, corpo });
  abrirTela('/admin-nivi');
  fireEvent.press(await screen.findByLabelText(/^Etapa 2/));
  await waitFor(() => expect(screen.getByRole('checkbox', { name: 'Fidelidade' })).toBeChecked());
});
