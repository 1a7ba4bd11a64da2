/*
 * Pins the rules for reading, checking and building the review settings: the limits and default of
 * the interval, the defaults of the switches, and when a link is required.
 */
import { conferirAvaliacao, lerAvaliacao, montarAvaliacao } from './avaliacao';

it('an interval is from one day to ten years, sixty where none is given', () => {
  const dias = (dias_entre_solicitacoes: string) =>
    montarAvaliacao({ ...lerAvaliacao({}), dias_entre_solicitacoes }).dias_entre_solicitacoes;
  // A blank is replaced before the clamp, so '' gives 60 and not 1, while a typed '0' is raised to
  // 1.
  expect(['', '0', '45', '9999'].map(dias)).toEqual([60, 1, 45, 3650]);
  // Reading differs from sending: a stored 0 counts as no value and becomes 60.
  expect(lerAvaliacao({ dias_entre_solicitacoes: 0 }).dias_entre_solicitacoes).toBe('60');
});

it('what was never switched on stays off', () => {
  expect(lerAvaliacao({ avaliacao_qav_ativa: 1 })).toMatchObject({
    avaliacao_qav_ativa: true,
    avaliacao_google_ativa: false,
    solicitar_apos_conclusao: false,
  });
});

it('a link is kept while it is switched off, and asked for while it is on', () => {
  const lida = lerAvaliacao({ link_avaliacao_google: ' https://g.page/x ' });
  expect(lida.exibir_avaliacoes_landing).toBe(true);
  expect(montarAvaliacao(lida)).toMatchObject({ link_avaliacao_google: 'https://g.page/x' });
  expect(montarAvaliacao(lida)).not.toHaveProperty('migration_pendente');
  const ligada = { ...lida, avaliacao_google_ativa: true };
  expect(conferirAvaliacao(ligada)).toBeNull();
  expect(conferirAvaliacao({ ...ligada, link_avaliacao_google: ' ' })?.titulo).toBe(
    'Link do Google obrigatório',
  );
  // The link is valid here, so the refusal comes from the pending migration alone.
  expect(conferirAvaliacao({ ...ligada, migration_pendente: true })?.titulo).toBe(
    'Atualização do banco pendente',
  );
});
