import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { listarConfigServicosFicha, salvarConfigServicoFicha } from '@/services/fichas';
import { abrirTela } from '@/testes/abrirTela';
import { tocar } from '@/testes/tocar';

import { usarServico } from '../../../local-service/paraTestes';

const servico = usarServico({ agora: '2026-03-18T10:07' });

test('a service’s requirement is saved over what a colleague has made of it meanwhile', async () => {
  const { slug, token, perfil } = servico.sessao('admin');
  const sessao = { slug: slug!, token, perfil: perfil! };
  const mechas = async () =>
    (await listarConfigServicosFicha(sessao)).find(({ servico_nome }) => servico_nome === 'Mechas')!;
  abrirTela('/admin-fichas');
  await tocar('Serviços', 'radio');
  fireEvent.changeText(await screen.findByPlaceholderText('Buscar serviço ou categoria...'), 'Mechas');
  await waitFor(() => expect(screen.getAllByRole('radio', { name: 'Recomendada' })).toHaveLength(1));
  await tocar('Recomendada', 'radio');
  const dela = { ficha_modelo_id: 4, servico_avaliacao_id: 3 };
  await salvarConfigServicoFicha(sessao, 9, { avaliacao_exigencia: 'obrigatoria', ...dela });
  await tocar('Salvar');
  await screen.findByText(/^Ficha do serviço "Mechas" salva/);
  expect(await mechas()).toMatchObject({ avaliacao_exigencia: 'recomendada', ...dela });
});
