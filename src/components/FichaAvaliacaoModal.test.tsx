/*
 * Drives the evaluation form's modal against a local service whose replies can be altered, held
 * back or lost. Each test opens the modal through `abrir` and works it by what is on screen, then
 * looks at what the service holds or was sent, at the dialogs in `filaDialogos`, or at what
 * `onClose` was told. The dialog queue outlives a single render, so the tests that fill it also
 * clear it.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { launchImageLibraryAsync } from 'expo-image-picker';
import { pathToFileURL } from 'node:url';

import { criarDiduramentoAdminMobile, type NovoDiduramento } from '@/services/admin/agenda';
import {
  buscarFicha,
  descartarFicha,
  iniciarFicha,
  listarFichas,
  listarModelosFicha,
  type AberturaFicha,
} from '@/services/fichas';
import { limparSessao, salvarSessao } from '@/services/session';
import { tocar } from '@/testes/tocar';
import { dialogos, filaDialogos } from '@/ui/dialogos/dialogos';

import { usarServico } from '../../local-service/paraTestes';
import { FichaAvaliacaoModal } from './FichaAvaliacaoModal';

const servico = usarServico({ agora: '2026-03-18T10:07:00-03:00' });
const sessao = { slug: 'studio-aurora', token: servico.sessao('admin').token, perfil: 'admin' } as const;
const profissionais = [{ id: 1, nome: 'Ana Beatriz', foto_url: null }];

const abrir = (abertura: AberturaFicha, onClose: (alterou: boolean) => void = () => {}) =>
  render(
    <FichaAvaliacaoModal
      visible
      sessao={sessao}
      abertura={abertura}
      equipeDe={[]}
      profissionais={profissionais}
      profissionalLogadoId={null}
      servicosCatalogo={[]}
      onClose={onClose}
    />,
  );
const comecar = () => tocar('Começar avaliação');

test('the evaluation of an unidentified client starts', async () => {
  const { agendamento } = await criarDiduramentoAdminMobile(sessao.slug, sessao.token, {
    cliente_nao_identificado: true,
    servico_id: 1,
    servicos_ids: [1],
    profissional_id: 1,
    data_agendamento: '2026-05-20',
    hora_agendamento: '07:00',
    permitir_horario_retroativo: true,
  } as NovoDiduramento);
  const agendamentoId = Number(agendamento?.id);
  // With no known client the modal is opened with id 0 and an empty name. The form kept for it
  // must hold null, not 0.
  abrir({ tipo: 'nova', clienteId: 0, clienteNome: '', agendamentoId, profissionalId: 1 });
  await comecar();
  expect(await screen.findByRole('button', { name: 'Continuar' })).toBeTruthy();
  const [ficha] = await listarFichas(sessao, { agendamento_id: agendamentoId });
  expect(await buscarFicha(sessao, ficha!.id)).toMatchObject({ cliente_id: null });
});

test.each([
  ['at once', 0],
  ['at the next try, where the connection was gone for longer', 1],
  ['at the third, where it was gone for longer still', 2],
])('a start whose reply was lost finds the form that it made %s', async (_caso, leiturasPerdidas) => {
  const [modelo] = await listarModelosFicha(sessao);
  const dados = { servico_id: null, profissional_id: 1, cliente_id: 3 };
  const antes = (await listarFichas(sessao, { cliente_id: 3 })).length;
  // The others follow another form: they are somebody else's work.
  const ids: unknown[] = [];
  // The middle form plays the one that the lost start made: it alone follows no earlier form. Its
  // neighbours differ from it in nothing but `ficha_anterior_id`, so simply taking the oldest or
  // the newest form of the three would pick a wrong one.
  for (const ficha_anterior_id of [5, null, 5]) {
    const inicio = { ...dados, modelo_id: modelo!.id, agendamento_id: null, ficha_anterior_id };
    ids.push((await iniciarFicha(sessao, inicio))?.id);
  }
  // The `$` limits the rules to the list's own path. Reading a single form, whose path goes on
  // with its id, still gets through.
  const caminho = '/mobile-fichas-avaliacao$';
  servico.ajustar({ caminho, metodo: 'POST', status: 0 });
  // Every lost read costs one more press of the start key: with 1 the second press finds the form,
  // with 2 the third does.
  if (leiturasPerdidas) servico.ajustar({ caminho, metodo: 'GET', status: 0, vezes: leiturasPerdidas });
  abrir({ tipo: 'nova', clienteId: 3, clienteNome: 'João', profissionalId: 1 });
  await comecar();
  for (let i = 0; i < leiturasPerdidas; i += 1) {
    await screen.findByText(/conexão|internet|servidor/i);
    await comecar();
  }
  expect(await screen.findByRole('button', { name: 'Continuar' })).toBeTruthy();
  // The three forms made above and no more: the failed POST adds none here, and a later press that
  // started another form instead of finding the first would raise the count.
  expect(await listarFichas(sessao, { cliente_id: 3 })).toHaveLength(antes + ids.length);
  // Keeps the ids of the single forms that were asked for; a path that doesn't match adds nothing,
  // because `flatMap` flattens the empty array away. The last one must be the middle form.
  const lidas = servico.pedidos.flatMap(({ caminho }) => /-avaliacao\/(\d+)$/.exec(caminho)?.[1] ?? []);
  expect(lidas.at(-1)).toBe(String(ids[1]));
});

test('a number that can’t be read keeps its step, and is no answer that the form has', async () => {
  const perguntas = [
    { id: 7, titulo: 'Peso', ajuda: '', tipo: 'numero', obrigatoria: false, opcoes: [] },
    { id: 8, titulo: 'Altura', ajuda: '', tipo: 'numero', obrigatoria: false, opcoes: [] },
  ];
  const ficha = { id: 5, status: 'rascunho', fotos_modo: 'nao', perguntas, respostas: { 8: 'uns 170' } };
  // The pattern holds two endings, both for form 5, so either path gets the same draft back.
  const resposta = { caminho: '/fichas-avaliacao/5$|-avaliacao/5$', status: 200, corpo: { ficha } };
  servico.ajustar({ ...resposta, vezes: 9 });
  abrir({ tipo: 'abrir', fichaId: 5 });
  // What the service itself holds is in nobody's way.
  await tocar('Continuar');
  await tocar('Voltar');
  // In Brazilian writing '1.500' is fifteen hundred, elsewhere it is one and a half. The form
  // refuses it here, while the plain '1500' typed further down goes through.
  fireEvent.changeText(await screen.findByLabelText('Peso'), '1.500');
  await tocar('Continuar');
  expect((await screen.findAllByText(/^Confira o número digitado em “Peso”/)).length).toBeGreaterThan(0);
  await tocar('Salvar rascunho');
  await screen.findByText(/^O restante foi salvo/);
  // The refused number is still only on screen, so closing has to ask first. The dialog is then
  // cleared without an answer, which leaves the form open for the correction.
  await tocar('Fechar');
  await waitFor(() => expect(filaDialogos.ler()).toMatchObject([{ titulo: 'Respostas não salvas' }]));
  dialogos.limpar();
  fireEvent.changeText(screen.getByLabelText('Peso'), '1500');
  await tocar('Continuar');
  await screen.findByText('Finalizar avaliação');
  // The last request carries both answers: the corrected one as text, and 'uns 170' just as the
  // service had sent it, although it is no number either.
  expect(servico.pedidos.at(-1)?.corpo).toMatchObject({ respostas: { 7: '1500', 8: 'uns 170' } });
});

test.each([
  ['tells whoever left the form', false, 1],
  ['tells nothing to whoever signs in next', true, 0],
])('photos that fail after the form was closed: %s', async (_caso, sai, avisos) => {
  // Stored as well as passed to the modal, so that the second case has a session to clear.
  await salvarSessao(servico.sessao('admin'));
  const [rascunho] = (await listarFichas(sessao, {})).filter(({ status }) => status === 'rascunho');
  const { unmount } = abrir({ tipo: 'abrir', fichaId: rascunho!.id });
  await tocar(/^Etapa 2/);
  jest.mocked(launchImageLibraryAsync).mockResolvedValueOnce({
    canceled: false,
    assets: [{ uri: pathToFileURL('assets/icon.png').href, width: 100, height: 100 }],
  });
  // The upload's reply is held until `falhar` is called. That leaves time to unmount the form, and
  // in the second case to sign out, while the photo is still under way.
  const falhar = servico.segurar({ caminho: '/fotos', metodo: 'POST', status: 503, corpo: {} });
  await tocar('Adicionar fotos');
  await screen.findByText(/^Enviando foto 1/);
  unmount();
  if (sai) await limparSessao();
  falhar();
  // By then it would have come, however slow the machine.
  for (let vez = 0; vez < 9 && !avisos; vez++) await listarFichas(sessao, {});
  // Where one dialog is expected, `waitFor` gives it time to come. Where none is, it would pass at
  // the first look, which is why the loop before it lets nine requests go by.
  await waitFor(() => expect(filaDialogos.ler()).toHaveLength(avisos));
  dialogos.limpar();
});

test('a form that a colleague has discarded meanwhile: whoever lists it is told to read again', async () => {
  const [modelo] = await listarModelosFicha(sessao);
  const inicio = { modelo_id: modelo!.id, profissional_id: 1, cliente_id: 3, servico_id: null };
  const ficha = await iniciarFicha(sessao, { ...inicio, agendamento_id: null, ficha_anterior_id: null });
  const onClose = jest.fn();
  abrir({ tipo: 'abrir', fichaId: ficha!.id }, onClose);
  // The form has to be loaded before it is discarded; otherwise the modal would open one that is
  // already gone, and the save would not be what finds out.
  await screen.findByText(/obrigatórias respondidas/);
  await descartarFicha(sessao, ficha!.id);
  await tocar('Salvar rascunho');
  await screen.findByText('Esta ficha não pode mais ser alterada.');
  await tocar('Fechar');
  // `true` means that the list is out of date, even though nothing was saved from here.
  expect(onClose).toHaveBeenCalledWith(true);
});
