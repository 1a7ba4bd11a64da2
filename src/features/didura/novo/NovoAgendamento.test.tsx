import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { salvarSessao } from '@/services/session';
import { abrirTela } from '@/testes/abrirTela';

import { usarServico } from '../../../../local-service/paraTestes';

const servico = usarServico({ agora: '2026-03-18T10:07' });

async function tocar(name: string | RegExp, papel = 'button') {
  await waitFor(() => expect(screen.getByRole(papel, { name })).toBeEnabled(), { timeout: 8000 });
  fireEvent.press(screen.getByRole(papel, { name }));
}

/** A key that has just come to its place rests for a moment: it is tapped until it has led there. */
const seguir = (name: string, ate: string | RegExp) =>
  waitFor(
    () => {
      if (screen.queryByText(ate)) return;
      fireEvent.press(screen.getByRole('button', { name }));
      throw new Error(`Not there yet: ${ate}`);
    },
    { timeout: 8000, interval: 100 },
  );

test('a booking whose reply got lost is not made twice unasked', async () => {
  await salvarSessao(servico.sessao('admin'));
  abrirTela('/didura');
  await tocar('Criar agendamento manual');
  await tocar(/^Cliente não identificado/, 'checkbox');
  await seguir('Continuar', 'Defina o atendimento');
  await tocar(/^Corte feminino,/, 'checkbox');
  await tocar(/^Ana Beatriz/, 'radio');
  await seguir('Continuar', 'Escolha quando será atendido');
  await tocar(/^QUI 19,/);
  await seguir('Continuar', 'Revise e confirme');

  const enviados = () =>
    servico.pedidos.filter(({ metodo, caminho }) => metodo === 'POST' && caminho.endsWith('/agendamentos'));
  servico.ajustar({ caminho: '/agendamentos', metodo: 'POST', status: 0 });
  await seguir('Criar agendamento', /Antes de repetir, confira a agenda\.$/);
  await tocar('Ok, entendi');
  await tocar('Criar agendamento');
  expect(await screen.findByText('Tentar de novo?')).toBeTruthy();
  expect(enviados()).toHaveLength(1);
  await tocar('Repetir');
  expect(await screen.findByText('Diduramento criado')).toBeTruthy();
  expect(enviados()).toHaveLength(2);
});
