/** @jest-environment node */
import { resolve } from 'node:path';
import { pathToFileURL } from 'node:url';

import { usarServico } from '../../local-service/paraTestes';
import {
  buscarFicha,
  consultarElegibilidadeFicha,
  dataBRFicha,
  enviarFotoFicha,
  finalizarFicha,
  iniciarFicha,
  listarAbatimentosFicha,
  listarFichas,
  listarModelosFicha,
  salvarRascunhoFicha,
  textoAjusteAvaliacao,
  textoSituacaoFicha,
  type Ficha,
  type SessaoFichas,
} from './fichas';
import { semResposta } from './nucleo/moduloApi';

const servico = usarServico();
/**
 * The slug has slashes around it and the token has spaces, so each test that uses these sessions
 * also depends on both being trimmed.
 */
const entrar = (perfil: 'admin' | 'profissional'): SessaoFichas => ({
  slug: '/studio-aurora/',
  token: ` ${servico.sessao(perfil).token} `,
  perfil,
});
const [admin, profissional] = [entrar('admin'), entrar('profissional')];

/**
 * Read after the call has been awaited, or it would still show the request before.
 */
const ultimo = () => servico.pedidos.at(-1);

test('each profile takes its own path, with the slug and the token trimmed', async () => {
  expect((await listarModelosFicha(admin)).every((modelo) => modelo.ativo)).toBe(true);
  // The administrator's path. Inactive models are left out by an explicit "0", not by omitting the
  // parameter.
  expect(ultimo()).toMatchObject({
    caminho: '/studio-aurora/mobile-fichas-avaliacao/modelos',
    query: { incluir_inativos: '0' },
  });
  // The professional goes through another path for the same kind of data. The number 1 arrives as
  // the text "1", as query values do.
  await listarFichas(profissional, { cliente_id: 1 });
  expect(ultimo()).toMatchObject({
    caminho: '/studio-aurora/mobile-didura/manual/fichas-avaliacao',
    query: { cliente_id: '1' },
  });
});

test('missing input fails before any request, the slug first', async () => {
  // Slug and token are both missing here, and the error names the slug, which fixes the order of
  // the checks. " / " counts as empty once trimmed.
  await expect(listarFichas({ slug: ' / ', token: '', perfil: '' })).rejects.toThrow(
    'Slug da empresa não informado.',
  );
  await expect(listarFichas({ slug: 'x', token: ' ', perfil: '' })).rejects.toThrow('Token não informado.');
  // None of these is a usable id, so the answer is an empty list even though the session is empty
  // too: the ids are looked at before the slug and the token.
  const semServicos = { servicoIds: ['x', 0, -2] };
  expect(await consultarElegibilidadeFicha({ slug: '', token: '', perfil: '' }, semServicos)).toEqual([]);
  expect(servico.pedidos).toEqual([]);
});

test('service ids are numbers above 0, without repeats only for the eligibility', async () => {
  // "x", 0 and -2 drop out and the text "3" becomes a number, leaving 3, 3, 7; without the repeat
  // that is "3,7".
  await consultarElegibilidadeFicha(admin, { servicoIds: ['3', 3, 0, -2, 'x', 7] });
  expect(ultimo()?.query).toEqual({ servico_ids: '3,7' });
  // Here the repeat has to survive: 5 given twice is sent as "5,5".
  await listarAbatimentosFicha(admin, 9, [5, 5]);
  expect(ultimo()?.query).toEqual({ agendamento_id: '9', servico_ids: '5,5' });
});

test('a form is started, filled in, refused while something is missing, and finalised', async () => {
  const [modelo] = await listarModelosFicha(profissional);
  // The `!` after the call is for the type alone, as `iniciarFicha` may also give nothing; the
  // steps below need the id.
  const ficha = (await iniciarFicha(profissional, {
    modelo_id: modelo!.id,
    servico_id: null,
    profissional_id: 2,
    cliente_id: 1,
    agendamento_id: null,
    ficha_anterior_id: null,
  }))!;
  // The draft is accepted with the very answers that the next step refuses, so a form can be saved
  // while it is incomplete.
  await salvarRascunhoFicha(profissional, ficha.id, { respostas: { '1': 'nao' } });
  // Kept as a promise without `await`, so that the next line can check how it rejects.
  const falta = finalizarFicha(profissional, ficha.id, { respostas: { '1': 'nao' }, resultado: 'aprovado' });
  await expect(falta).rejects.toMatchObject({
    name: 'ErroFichas',
    status: 422,
    code: 'FICHA_PERGUNTAS_PENDENTES',
  });
  // Read by the administrator although the professional started it. It is still a draft, so the
  // refused attempt didn't finalise it.
  expect(await buscarFicha(admin, ficha.id)).toMatchObject({ status: 'rascunho', cliente_id: 1 });
});

test('a failure takes "mensagem" before "message"', async () => {
  // Both names are filled, and the anchored pattern accepts nothing but "a" as the whole message.
  servico.ajustar({ caminho: '/modelos', status: 500, corpo: { message: 'b', mensagem: 'a' } });
  await expect(listarModelosFicha(admin)).rejects.toThrow(/^a$/);
});

// The last column says whether the photo may have been stored in spite of the failure. Only the
// 504 leaves that open; 413 and a 200 with `success: false` are clear refusals.
test.each([
  ['that a gateway gave up may have arrived', 504, {}, true],
  ['that was refused has not', 413, {}, false],
  ['that was refused with a good status has not', 200, { success: false }, false],
])('a photo %s', async (_caso, status, corpo, talvez) => {
  servico.ajustar({ caminho: '/fotos', status, corpo });
  // The path starts at the working directory, so the test has to run from the folder that holds
  // `assets`.
  const foto = pathToFileURL(resolve('assets', 'icon.png')).href;
  expect(semResposta(await enviarFotoFicha(admin, 1, foto).catch((falha: unknown) => falha))).toBe(talvez);
});

test('dates and sentences for people', () => {
  // All four mean 9 March. The last is a moment: 01:30 UTC on the 10th is 22:30 on the 9th at
  // three hours behind UTC. The second, midnight UTC, would slip to the 8th by the same shift, so
  // it has to be read as a bare date.
  const nove = ['2025-03-09', '2025-03-09T00:00:00.000Z', '2025-03-09 23:30:00', '2025-03-10T01:30:00.000Z'];
  expect(nove.map(dataBRFicha)).toEqual(nove.map(() => '09/03/2025'));
  // A text that isn't a date comes back as it is, and null becomes a dash.
  expect(['ontem', null].map(dataBRFicha)).toEqual(['ontem', '—']);
  // The amount is held together by non-breaking spaces, written as escapes because an ordinary
  // space looks the same but wouldn't match.
  expect(textoAjusteAvaliacao({ tipo: 'abatimento', valor: 50, data_avaliacao: '2025-03-09' })).toBe(
    'Avaliação de 09/03/2025 já paga: -\u00a0R$\u00a050,00 abatidos do valor deste serviço.',
  );
  // The given fields are spread last, so they replace the default status "concluida".
  const selo = (ficha: Partial<Ficha>) => textoSituacaoFicha({ id: 1, status: 'concluida', ...ficha }).texto;
  // A draft stays "Em preenchimento" even with a date long past: the status is decided before the
  // validity.
  expect(selo({ status: 'rascunho', valida_ate: '2020-01-01' })).toBe('Em preenchimento');
  // Without `valida_ate` there is no day to name, so "vencida" alone reads as having no expiry.
  expect(selo({ situacao: 'vencida' })).toBe('Sem vencimento');
  expect(selo({ situacao: 'vencida', valida_ate: '2025-01-31' })).toBe('Vencida em 31/01/2025');
});
