import { fireEvent, screen } from '@testing-library/react-native';

import { abrirTela } from '@/testes/abrirTela';

import { usarServico } from '../../../../local-service/paraTestes';

beforeEach(() => void jest.spyOn(console, 'log').mockImplementation(() => {}));

const servico = usarServico({ agora: '2026-03-18T10:07' });

/** What lies on top comes last. */
const tocar = async (nome: string | RegExp, papel: 'button' | 'switch' = 'button') => {
  fireEvent.press((await screen.findAllByRole(papel, { name: nome })).at(-1)!);
};

test('a changed week outlives a save without an answer, though the screen reads the stored one again', async () => {
  abrirTela('/admin-jornadas');
  await tocar('Jornada semanal');
  await tocar('Domingo: Sem expediente', 'switch');
  servico.ajustar({ caminho: 'aplicar-semanal', status: 0 });
  await tocar('Aplicar jornada semanal');
  await tocar('Ok, entendi');
  await tocar('Aplicar jornada semanal');
  expect(await screen.findByText('Jornada semanal aplicada com sucesso.')).toBeTruthy();
  const enviados = servico.pedidos.filter(({ caminho }) => caminho.includes('aplicar-semanal'));
  expect(enviados.at(-1)?.corpo).toMatchObject({
    jornadas: expect.arrayContaining([expect.objectContaining({ dia_semana: 0, ativo: true })]),
  });
});
