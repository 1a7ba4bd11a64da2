import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { compartilharTexto } from '@/lib/device/compartilhar';
import { abrirLink } from '@/lib/device/links';
import { abrirTela } from '@/testes/abrirTela';

import { usarServico } from '../../../local-service/paraTestes';

jest.mock('@/lib/device/compartilhar');
jest.mock('@/lib/device/links');

const servico = usarServico({ quem: 'admin', agora: '2026-03-18T10:07' });

const BUSCA = 'Buscar nome, telefone, serviço, CPF, endereço ou observação...';

test('a message goes to WhatsApp, and a phone without it is told so', async () => {
  const abrir = jest.mocked(abrirLink).mockResolvedValue(true);
  abrirTela('/admin-clientes');
  fireEvent.changeText(await screen.findByPlaceholderText(BUSCA), 'mariana alves');
  await screen.findByText('1 cliente encontrado');

  // The first is a filter.
  fireEvent.press(screen.getAllByRole('button', { name: 'WhatsApp' }).at(-1)!);
  fireEvent.press(await screen.findByText('Retorno'));
  await waitFor(() => expect(abrir).toHaveBeenCalledTimes(1));
  expect(abrir.mock.calls[0]![0]).toBe(
    `whatsapp://send?phone=5511987654321&text=${encodeURIComponent('Olá Mariana Alves, sentimos sua falta por aqui. Será um prazer atender você novamente.')}`,
  );

  fireEvent.press(screen.getByText('Histórico'));
  abrir.mockResolvedValue(false);
  fireEvent.press(await screen.findByText('Convidar para voltar'));
  await screen.findByText('WhatsApp não abriu');
});

test('a corrected phone is written to, and a deleted client isn’t, though the list can’t be read again', async () => {
  const abrir = jest.mocked(abrirLink).mockResolvedValue(true);
  abrir.mockClear();
  abrirTela('/admin-clientes');
  fireEvent.changeText(await screen.findByPlaceholderText(BUSCA), 'mariana alves');
  await screen.findByText('1 cliente encontrado');
  fireEvent.press(screen.getByText('Histórico'));
  fireEvent.press(await screen.findByRole('button', { name: 'Editar' }));
  fireEvent.changeText(await screen.findByDisplayValue('(11) 98765-4321'), '(11) 95555-4444');
  const cair = () =>
    servico.ajustar({
      caminho: 'mobile-admin/clientes$',
      metodo: 'GET',
      status: 503,
      corpo: { error: 'Caiu.' },
    });
  cair();
  fireEvent.press(screen.getByText('Salvar alterações'));
  fireEvent.press(await screen.findByText('Ok, entendi'));
  fireEvent.press(screen.getAllByRole('button', { name: 'WhatsApp' }).at(-1)!);
  fireEvent.press(await screen.findByText('Retorno'));
  await waitFor(() => expect(abrir).toHaveBeenCalledTimes(1));
  expect(abrir.mock.calls[0]![0]).toContain('phone=5511955554444&');

  fireEvent.press(screen.getByText('Histórico'));
  fireEvent.press(await screen.findByRole('button', { name: 'Excluir' }));
  await screen.findByText('Excluir cliente');
  cair();
  fireEvent.press(screen.getAllByRole('button', { name: 'Excluir' }).at(-1)!);
  await screen.findByText('Cliente excluído');
  await screen.findByText('Nenhum cliente para este filtro.');
});

test('the page shows what still narrows it after a look at the whole list', async () => {
  abrirTela('/admin-clientes');
  fireEvent.press(await screen.findByRole('button', { name: /^Clientes inativos: / }));
  const naLista = await screen.findByPlaceholderText('Buscar por nome ou telefone');
  await screen.findByText('Clientes deste filtro');
  fireEvent.changeText(naLista, 'ninguém assim');
  fireEvent.press(screen.getAllByRole('button', { name: 'Buscar' }).at(-1)!);
  await screen.findByText('Filtro aplicado: ninguém assim');
  fireEvent.changeText(naLista, '');
  fireEvent.press(screen.getByRole('button', { name: 'Fechar' }));
  await waitFor(() => expect(naLista).not.toBeOnTheScreen());

  expect(screen.getByRole('button', { name: 'Inativos' })).toBeSelected();
  const naPagina = screen.getByDisplayValue('ninguém assim');
  fireEvent.press(screen.getByRole('button', { name: 'Buscar' }));
  await screen.findByText('0 clientes encontrados');
  fireEvent.changeText(naPagina, '');
  fireEvent.press(screen.getByRole('button', { name: 'Todos' }));
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Inativos' })).not.toBeOnTheScreen());
  expect(screen.queryByText('0 clientes encontrados')).toBeNull();
});

test('the contact goes to the share sheet, and a failing one is told', async () => {
  const compartilhar = jest.mocked(compartilharTexto).mockRejectedValue(new Error('x'));
  abrirTela('/admin-clientes');
  fireEvent.changeText(await screen.findByPlaceholderText(BUSCA), 'mariana alves');
  await screen.findByText('1 cliente encontrado');
  fireEvent.press(screen.getByText('Contato'));
  await screen.findByText('Não foi possível copiar');
  expect(compartilhar.mock.calls[0]![0]).toMatchObject({ titulo: 'Contato de Mariana Alves' });
});

test('a field that is wrong and folded away opens with what it needs; a phone without area code is told', async () => {
  abrirTela('/admin-clientes');
  fireEvent.press(await screen.findByText('Cadastrar cliente'));
  fireEvent.changeText(await screen.findByPlaceholderText('Nome completo'), 'Ana');
  fireEvent.press(screen.getByText('Cadastro completo'));
  fireEvent.changeText(screen.getAllByPlaceholderText('000.000.000-00')[0]!, '123');
  fireEvent.press(screen.getByText('Ocultar cadastro completo'));
  fireEvent.press(screen.getAllByText('Cadastrar cliente').at(-1)!);
  fireEvent.press(await screen.findByText('Ok, entendi'));
  await screen.findByDisplayValue('123');
  await screen.findByText(/^O CPF do cliente deve conter 11 dígitos\. Se não souber/);
  fireEvent.changeText(screen.getByDisplayValue('123'), '');
  fireEvent.changeText(screen.getByLabelText('WhatsApp / telefone'), '98765-4321');
  fireEvent.press(screen.getAllByText('Cadastrar cliente').at(-1)!);
  await screen.findByText('Cliente cadastrado');
  await screen.findByText('O telefone está sem DDD: as mensagens podem não chegar.');
});
