import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import {
  listarConfigServicosFicha,
  salvarConfigServicoFicha,
  type ConfiguracaoFichaServico,
} from '@/services/fichas';
import { abrirTela } from '@/testes/abrirTela';
import { tocar } from '@/testes/tocar';

import { usarServico } from '../../../local-service/paraTestes';

import { mudancasDoServico, valorServico } from './listas';

const servico = usarServico({ agora: '2026-03-18T10:07' });

test('what was changed of a requirement goes over the one of now; a field set back is no change', () => {
  const naTela: ConfiguracaoFichaServico = {
    servico_id: 9,
    servico_nome: 'Mechas',
    ativo: true,
    avaliacao_exigencia: 'obrigatoria',
    ficha_modelo_id: 1,
    servico_avaliacao_id: null,
  };
  const agora = { ...naTela, ficha_modelo_id: 4, servico_avaliacao_id: 3 };
  const edicao = { avaliacao_exigencia: 'recomendada', ficha_modelo_id: 1 } as const;
  expect(valorServico(agora, mudancasDoServico(naTela, edicao))).toEqual({
    avaliacao_exigencia: 'recomendada',
    ficha_modelo_id: 4,
    servico_avaliacao_id: 3,
  });
});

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
