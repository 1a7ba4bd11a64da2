/*
 * Checks that unsaved edits to a service's requirement survive a reload without undoing newer
 * saved values.
 */
import { edicoesFeitas } from '@/lib/edicoes';
import type { ConfiguracaoFichaServico } from '@/services/fichas';

import { valorServico } from './listas';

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
  // Model 1 is what the screen already showed, so it is no edit and the newer 4 stays; only
  // "recomendada" is laid over.
  const edicao = { avaliacao_exigencia: 'recomendada', ficha_modelo_id: 1 } as const;
  expect(valorServico(agora, edicoesFeitas(naTela, edicao))).toEqual({
    avaliacao_exigencia: 'recomendada',
    ficha_modelo_id: 4,
    servico_avaliacao_id: 3,
  });
});
