import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';

import { carregarSessao } from '@/services/session';
import { abrirTela } from '@/testes/abrirTela';
import { seguir } from '@/testes/tocar';

import { usarServico } from '../../../local-service/paraTestes';

const servico = usarServico({ quem: null, agora: '2026-03-18T10:07' });

const escrever = (rotulo: string, texto: string) =>
  fireEvent.changeText(screen.getByPlaceholderText(rotulo), texto);
const tocar = (nome: string | RegExp) => fireEvent.press(screen.getByRole('button', { name: nome }));
/** Presses once the key has settled: just after a step it still belongs to the tap before. */
const continuarPara = (passo: number) =>
  waitFor(() => {
    if (!screen.queryByText(`Passo ${passo} de 3`)) tocar('Continuar');
    screen.getByText(`Passo ${passo} de 3`);
  });
const voltarDoSistema = () => DeviceEventEmitter.emit('hardwareBackPress');

test("the system's back goes one step back, and never closes the card with the new password", async () => {
  servico.ajustar({
    caminho: '/mobile-auth/login',
    status: 200,
    corpo: { token: 't', usuario: {}, success: false },
  });
  const { caminho } = abrirTela('/cadastrar-empresa');
  await screen.findByText('10 segmentos encontrados');
  escrever('Ex: Barbearia Modelo', 'Studio Flor');
  // The list has just come in: its chips rest for a moment.
  await waitFor(() => {
    tocar('Barbearia');
    screen.getByText('Selecionado: Barbearia');
  });
  await continuarPara(2);
  escrever('Nome de quem vai administrar', 'Flora');
  voltarDoSistema();
  await screen.findByText('Passo 1 de 3');
  expect(screen.getByDisplayValue('Studio Flor')).toBeTruthy();
  await continuarPara(2);
  expect(screen.getByDisplayValue('Flora')).toBeTruthy();
  escrever('voce@suaempresa.com.br', 'flora@exemplo.com.br');
  escrever('DDD + número', '11988887777');
  await continuarPara(3);
  tocar('Escolher pergunta de segurança');
  fireEvent.press(await screen.findByText('Qual foi o seu primeiro emprego?'));
  escrever('Sua resposta', 'Padaria');
  await waitFor(() => {
    tocar('Criar e entrar');
    expect(screen.getByRole('button', { name: 'Criar e entrar' })).toBeBusy();
  });
  // The submission runs: nothing is left.
  voltarDoSistema();

  expect(
    await screen.findByText('Cadastro criado, mas não foi possível entrar automaticamente.'),
  ).toBeTruthy();
  tocar('Ok, entendi');
  const senha = await screen.findByText(/^Qav-/);
  voltarDoSistema();
  await waitFor(() => expect(senha).toBeOnTheScreen());
  expect(caminho()).toBe('/cadastrar-empresa');
  expect(await carregarSessao()).toBeNull();
  tocar('Ir para login');
  await waitFor(() => expect(caminho()).toBe('/login'));
});

test('a sign-up that went unanswered may have made the account: the refusal after it tells the way in', async () => {
  abrirTela('/cadastrar-parceiro');
  fireEvent.changeText(await screen.findByLabelText('Seu nome'), 'Gil Prado');
  await continuarPara(2);
  fireEvent.changeText(screen.getByLabelText('E-mail'), 'gil@exemplo.com.br');
  fireEvent.changeText(screen.getByLabelText('WhatsApp'), '11988887777');
  await continuarPara(3);
  servico.ajustar({ caminho: '/auto-cadastro', status: 504, feito: true });
  for (const texto of [/HTTP 504$/, /^Este e-mail já tem cadastro[^]*falar com o suporte\.$/]) {
    await seguir('Criar cadastro', texto);
    tocar('Ok, entendi');
    await waitFor(() => expect(screen.queryByText(texto)).not.toBeOnTheScreen());
  }
});
