import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { abrirTela } from '@/testes/abrirTela';

import { usarServico } from '../../../local-service/paraTestes';

const servico = usarServico({ quem: 'admin', agora: '2026-03-18T10:07' });

const enviados = () =>
  servico.pedidos
    .filter(({ metodo }) => metodo === 'PUT')
    .map(({ caminho }) => caminho.replace(/.*mobile-admin\//, ''));

async function abrirSecao(nome: RegExp) {
  fireEvent.press(await screen.findByRole('button', { name: nome }));
  await waitFor(() => expect(screen.getByRole('button', { name: 'Salvar alterações' })).toBeEnabled());
  return screen.getByRole('button', { name: 'Salvar alterações' });
}

it('a record that could not be read is never sent, and everything else is', async () => {
  servico.ajustar({
    caminho: '/mobile-admin/configuracoes',
    metodo: 'GET',
    status: 200,
    corpo: { success: false, error: 'Fora do ar' },
  });
  servico.ajustar({ caminho: '/landing-tema', status: 500 });
  abrirTela('/admin-configuracoes');
  fireEvent.press(await abrirSecao(/^Avaliações: /));
  expect(await screen.findByText('Configurações salvas')).toBeOnTheScreen();
  expect(enviados()).toContain('avaliacoes/config');
  expect(enviados()).not.toContain('configuracoes');
  expect(enviados()).not.toContain('landing-tema');
});

it('whatever section is saved, the company goes whole, and what is typed meanwhile stays', async () => {
  abrirTela('/admin-configuracoes');
  await abrirSecao(/^Empresa: /);
  fireEvent.changeText(screen.getByLabelText('Nome da empresa'), 'Aurora Novo');
  fireEvent.press(screen.getByRole('button', { name: 'Cancelar' }));
  const salvar = await abrirSecao(/^Redes sociais, /);
  servico.ajustar({ caminho: '/mobile-admin/configuracoes', metodo: 'PUT', atraso: 50 });
  fireEvent.press(salvar);
  fireEvent.changeText(screen.getByLabelText('TikTok'), 'https://www.tiktok.com/@aurora/video/1');
  expect(await screen.findByText('Configurações salvas')).toBeOnTheScreen();
  const [pedido] = servico.pedidos.filter((p) => p.metodo === 'PUT' && p.caminho.endsWith('/configuracoes'));
  expect(pedido?.corpo).toMatchObject({
    nome: 'Aurora Novo',
    bairro: 'Vila Mariana',
    logo_url: expect.stringContaining('/'),
    tiktok_url: '',
    instagram_url: 'https://www.instagram.com/studioaurora',
  });
  expect(screen.getByLabelText('TikTok')).toHaveDisplayValue('@aurora');
});

it('the section’s save names the hours that it leaves out, and closing asks first', async () => {
  abrirTela('/admin-configuracoes');
  const salvar = await abrirSecao(/^Empresa: /);
  fireEvent.press(await screen.findByRole('switch', { name: 'Domingo: fechado' }));
  fireEvent.press(salvar);
  expect(await screen.findByText(/^O horário de funcionamento ainda não foi salvo/)).toBeOnTheScreen();
  expect(enviados()).not.toContain('configuracoes/horarios-funcionamento');
  fireEvent.press(screen.getByRole('button', { name: 'Ok, entendi' }));
  await waitFor(() => expect(screen.queryByText('Configurações salvas')).toBeNull());
  fireEvent.press(screen.getByRole('button', { name: 'Cancelar' }));
  expect(await screen.findByText('Sair sem salvar?')).toBeOnTheScreen();
  fireEvent.press(screen.getByRole('button', { name: 'Sair sem salvar' }));
  await waitFor(() => expect(screen.queryByText('Horário de funcionamento')).toBeNull());
  await abrirSecao(/^Empresa: /);
  expect(await screen.findByRole('switch', { name: 'Domingo: fechado' })).toBeOnTheScreen();
});
