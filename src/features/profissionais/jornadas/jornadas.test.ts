/*
 * Checks how a professional's stored hours become the seven editor rows and go back as one day's
 * payload, and how absences are checked, moved and listed. The tests chain the real functions:
 * expedienteDe makes rows from stored entries, comTurnos or a plain spread edits them, and
 * horarioParaPayload or the problem checks take the result. Rows are found by index, which works
 * because Sunday stands at 0. Messages are compared word for word, so a changed text breaks a
 * test.
 */
import { novoBloqueio, type RascunhoBloqueio } from '../bloqueios';
import type { DiaJornadaEditor } from '../semana';
import { comDia, ordenarBloqueios, problemaDaExcecao, tituloDoBloqueio } from './excecoes';
import {
  comAtivo,
  comTurnos,
  expedienteDe,
  extrairMensagemErro,
  horarioParaPayload,
  problemaDoDiaEspecifico,
  problemaDoExpediente,
} from './expediente';

const segunda = {
  profissional_id: 3,
  dia_semana: 1,
  hora_inicio: '09:00:00',
  hora_fim: '18:30:00',
  ativo: '1',
};
const comPausa = { ...segunda, intervalo_inicio: '12:00:00', intervalo_fim: '13:00:00' };

test('a day without an entry is as in a common week; one that is switched on starts afresh', () => {
  // Monday comes twice here and the first entry has to win, 09:00 and not 07:00;
  // montarJornadaEditor, in contrast, keeps the later one.
  const dias = expedienteDe([
    segunda,
    { ...segunda, hora_inicio: '07:00' },
    { ...segunda, dia_semana: 2, ativo: 0 },
  ]);
  // Only Tuesday is off through its entry. Sunday and Saturday are off, and Wednesday to Friday
  // on, without having any.
  expect(dias.map((dia) => dia.ativo)).toEqual([false, true, false, true, true, true, false]);
  expect(dias[1]).toMatchObject({ hora_inicio: '09:00', hora_fim: '18:30' });
  expect(comAtivo(dias[1]!, true)).toMatchObject({ hora_inicio: '08:00', hora_fim: '18:00' });
});

test('the stored break goes along while it fits the shift', () => {
  const dia = expedienteDe([comPausa])[1]!;
  const enviado = (campos: Partial<DiaJornadaEditor>) => horarioParaPayload(3, { ...dia, ...campos });
  const base = { profissional_id: 3, dia_semana: 1, ativo: true };
  const pausa = { intervalo_inicio: '12:00', intervalo_fim: '13:00' };
  expect(enviado({})).toEqual({ ...base, hora_inicio: '09:00', hora_fim: '18:30', ...pausa });
  // A shift ending at 12:30 would cut the break of 12:00 to 13:00, so neither of its ends may be
  // sent.
  expect(enviado({ hora_fim: '12:30' })).toEqual({ ...base, hora_inicio: '09:00', hora_fim: '12:30' });
  // The edited row comes from a week read without a break, the stored one has gained it since: the
  // new start has to win without losing that break.
  const [semPausa, comNova] = [expedienteDe([segunda]), expedienteDe([comPausa])];
  const mudada = comTurnos(comNova, { 1: { ...semPausa[1]!, hora_inicio: '10:00' } })[1]!;
  expect(horarioParaPayload(3, mudada)).toMatchObject({ hora_inicio: '10:00', ...pausa });
  expect(enviado({ ativo: false })).toEqual({ ...base, hora_inicio: null, hora_fim: null, ativo: false });
});

test('the first faulty day is named, days off are not looked at', () => {
  const dias = expedienteDe([
    { ...segunda, hora_fim: '08:00' },
    { ...segunda, dia_semana: 2, hora_fim: '24:00' },
  ]);
  expect(problemaDoExpediente(dias, [])?.mensagem).toBe(
    'Em Segunda, a hora final precisa ser maior que a inicial.',
  );
  // Slicing from 2 makes Tuesday the first row. Its 24:00 is refused because the empty second
  // argument holds no stored row with that end.
  expect(problemaDoExpediente(dias.slice(2), [])?.mensagem).toBe('Revise os horários de Terça.');
  expect(
    problemaDoExpediente(
      dias.map((dia) => ({ ...dia, ativo: false })),
      [],
    ),
  ).toBeNull();
  expect(problemaDoDiaEspecifico(dias[2]!, [])?.mensagem).toBe('Informe hora inicial e final.');
  // Stored so, it stays while the start is changed.
  const outroInicio = { ...dias[2]!, hora_inicio: '10:00' };
  // Here the second argument holds Tuesday stored with 24:00, so the same end passes although the
  // start moved to 10:00.
  expect(problemaDoExpediente([outroInicio], dias)).toBeNull();
  expect(problemaDoDiaEspecifico(outroInicio, dias)).toBeNull();
});

// The rows go down by precedence: a plain text body, then its message, its erro, the error's own
// message, and last the fixed text.
test.each([
  [{ response: { data: 'Dia fechado' }, message: 'x' }, 'Dia fechado'],
  [{ response: { data: { message: 'b', erro: 'c' } }, message: 'x' }, 'b'],
  [{ response: { data: { erro: 'c' } }, message: 'x' }, 'c'],
  [new Error('x'), 'x'],
  [undefined, 'Erro ao salvar horário.'],
])('what a refusal says: %p', (falha, texto) => expect(extrairMensagemErro(falha)).toBe(texto));

const excecao = (campos: Partial<RascunhoBloqueio>) => ({
  ...novoBloqueio(3, '2026-03-18', { hora_inicio: '08:00', hora_fim: '18:00' }),
  ...campos,
});

test.each<[Partial<RascunhoBloqueio>, string, string]>([
  [{}, '', ''],
  [{ data_fim: '' }, 'data_fim', 'Use data no formato AAAA-MM-DD.'],
  [{ data_fim: '2026-03-17' }, 'data_fim', 'A data final deve ser maior ou igual à inicial.'],
  [{ dia_inteiro: false }, '', ''],
  [{ dia_inteiro: false, hora_fim: '24:00' }, '', ''],
  [{ dia_inteiro: false, hora_fim: '10:--' }, 'horas', 'Informe hora inicial e final do bloqueio.'],
  [{ dia_inteiro: false, hora_fim: '08:00' }, 'horas', 'A hora final deve ser maior que a inicial.'],
])('an absence with %p: %p, %p', (campos, campo, mensagem) => {
  // No problem comes back as null; the defaults turn it into two empty strings, which is what the
  // rows with '' expect.
  const { campo: achado = '', mensagem: dita = '' } = problemaDaExcecao(excecao(campos)) ?? {};
  expect([achado, dita]).toEqual([campo, mensagem]);
});

test('the other end of an absence follows a day that passes it', () => {
  expect(comDia(excecao({}), 'data_inicio', '2026-03-20')).toMatchObject({ data_fim: '2026-03-20' });
  expect(comDia(excecao({}), 'data_fim', '2026-03-01')).toMatchObject({ data_inicio: '2026-03-01' });
});

test('absences stand newest first, with both their days', () => {
  const salvo = (data_inicio: string) => ({ profissional_id: 3, data_inicio, data_fim: '' });
  // An absence without a start goes in first and must come out last, its missing days shown as
  // dashes.
  const lista = ordenarBloqueios([salvo(''), salvo('2026-01-01'), salvo('2026-03-01')]);
  expect(lista.map(tituloDoBloqueio)).toEqual(['01/03/2026 até -', '01/01/2026 até -', '- até -']);
});
