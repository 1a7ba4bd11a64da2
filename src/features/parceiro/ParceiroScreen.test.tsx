import { fireEvent, screen } from '@testing-library/react-native';

import { abrirTela } from '@/testes/abrirTela';

import { usarServico } from '../../../local-service/paraTestes';

const servico = usarServico({ quem: 'parceiro', agora: '2026-03-18T10:07' });

test.each([
  ['/parceiro', 'Saldo disponível'],
  ['/parceiro-empresas', 'Saúde da carteira'],
  ['/parceiro-historico', 'Tudo em um só lugar'],
  ['/parceiro-suporte', 'Como podemos ajudar?'],
])('%s opens on the phone', async (rota, texto) => {
  abrirTela(rota);
  expect(await screen.findByText(texto)).toBeTruthy();
});

test('a damaged amount adds nothing; a failed load shows no figures and leaves the way out', async () => {
  const comissoes = [
    { id: 1, status: 'liberada', valor_comissao: 'R$ ?' },
    { id: 2, status: 'liberada', valor_comissao: '12.50' },
  ];
  servico.ajustar({ caminho: '/dashboard', status: 500, corpo: { error: 'Fora do ar.' } });
  servico.ajustar({ caminho: '/dashboard', status: 200, corpo: { comissoes } });
  abrirTela('/parceiro');
  expect(await screen.findByText('Fora do ar. | HTTP 500')).toBeTruthy();
  expect(screen.queryByText(/R\$/)).toBeNull();
  expect(screen.getByRole('button', { name: 'Sair' })).toBeEnabled();
  fireEvent.press(screen.getByRole('button', { name: 'Tentar novamente' }));
  expect(await screen.findByText('2 comissões liberadas')).toBeTruthy();
  expect(screen.getAllByText('R$\u00a012,50').length).toBeGreaterThan(0);
});
