import { act, screen, waitFor } from '@testing-library/react-native';
import { router } from 'expo-router';

import { api } from '@/services/api';
import { abrirTela } from '@/testes/abrirTela';

import { usarServico } from '../../../local-service/paraTestes';

const servico = usarServico({ agora: '2026-03-18T10:07' });
const leituras = () => servico.pedidos.filter(({ caminho }) => caminho.includes('/dashboard')).length;
const sair = async () => {
  act(() => router.navigate('/admin-suporte'));
  await screen.findByText('Encontre o assunto certo');
};

test('whoever comes back to the home finds what was done meanwhile, a slow save too; for nothing, nothing is read', async () => {
  abrirTela('/admin');
  await screen.findByLabelText('Novos clientes: 1');
  await sair();
  act(() => router.back());
  await screen.findByText('Painel de Gestão');
  await sair();
  expect(leituras()).toBe(1);

  servico.ajustar({ caminho: '/clientes', metodo: 'POST', atraso: 600 });
  const headers = { Authorization: `Bearer ${servico.sessao('admin').token}` };
  const salvo = api.post('/studio-aurora/mobile-admin/clientes', { nome: 'Paula Reis' }, { headers });
  await waitFor(() => expect(servico.pedidos.at(-1)).toMatchObject({ metodo: 'POST' }));
  act(() => router.back());
  await salvo;
  await screen.findByLabelText('Novos clientes: 2');
  expect(leituras()).toBe(2);
});
