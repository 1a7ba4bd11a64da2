import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { buscarStatusOnboarding } from '@/services/onboarding';
import { abrirTela } from '@/testes/abrirTela';

import { usarServico } from '../../../local-service/paraTestes';

const servico = usarServico({ agora: '2026-03-18T10:07' });

test('the company’s hours never replace those that a colleague has entered meanwhile', async () => {
  const { slug, token } = servico.sessao('admin');
  const status = await buscarStatusOnboarding(slug ?? '', token);
  const [ana, ...outros] = status.dados.profissionais;
  const profissionais = [{ ...ana!, tem_horario: false }, ...outros];
  const corpo = { ...status, dados: { ...status.dados, profissionais } };
  servico.ajustar({ caminho: 'onboarding/status', status: 200, corpo });
  abrirTela('/admin-nivi');
  fireEvent.press(await screen.findByText('Primeiro profissional'));
  fireEvent.press(await screen.findByLabelText(`Usar horário da empresa para ${ana!.nome}`));
  await waitFor(() => expect(screen.queryByText('Sem horário de trabalho')).not.toBeOnTheScreen());
  expect(screen.queryByText('Horário aplicado! ✅')).toBeNull();
  expect(servico.pedidos.filter(({ metodo }) => metodo === 'POST')).toEqual([]);
});
