/*
 * Drives the `useAcoesPainel` hook with hand-made callbacks and checks what it sends, tells, asks
 * and reads again. Most tests call `executar` with an action object or `abrirLido` with a read,
 * and lose or refuse an answer through `semBom`, which sets the local service just before its
 * request goes out. Questions land in the shared `filaDialogos`, where the test takes the pending
 * one and concludes it with yes or no while the action is still awaiting it. Session, dialog
 * queue, open windows and remembered tries all live outside the hook, so they outlast one
 * `montar`; the session and the dialogs are set anew before each test.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { router } from 'expo-router';

import { lerSeguro } from '@/lib/device/armazenamentoSeguro';
import { enviarUmaVez } from '@/services/nucleo/enviarUmaVez';
import { criarModuloApi } from '@/services/nucleo/moduloApi';
import { limparSessao, salvarSessao } from '@/services/session';
import { dialogos, filaDialogos } from '@/ui/dialogos/dialogos';
import { janelas } from '@/ui/base/janelas';

import { usarServico } from '../../../local-service/paraTestes';
import { tentativas } from './incerteza';
import { idNovo, useAcoesPainel } from './useAcoesPainel';

// How long it waits is what is tested here.
jest.unmock('@/lib/dentroDe');
// Only `useIsFocused` is replaced, because the hook is rendered without a navigator around it. The
// rest stays real, so `router` is the same object whose `replace` is spied on further down.
jest.mock('expo-router', () => ({
  ...jest.requireActual<object>('expo-router'),
  useIsFocused: () => true,
}));

const servico = usarServico();

/**
 * With no argument it gives up one timer turn, which lets promise callbacks that are already due
 * run first.
 */
const espera = (ms = 0) => new Promise((pronto) => setTimeout(pronto, ms));

/**
 * `acoes` is a function, not a value: each call gives what the latest render returned, so
 * `ocupado` and `qual` are not read from an old one. `recarregar` resolves to whether the page
 * could be read, here true unless a test hands in its own.
 */
function montar(recarregar = jest.fn(async () => true)) {
  const avisar = jest.fn();
  const limparFalha = jest.fn();
  const { result, unmount } = renderHook(() => useAcoesPainel({ recarregar, avisar, limparFalha }));
  return { acoes: () => result.current, recarregar, avisar, limparFalha, sair: unmount };
}

beforeEach(async () => {
  await salvarSessao({ slug: 'studio-aurora', token: 'a', usuario: { id: 1 } });
  dialogos.limpar();
});

test('taps in one go send one call, and another record is free meanwhile', async () => {
  const { acoes } = montar();
  // Takes 20 ms, so the second tap on record 1 comes while the first call is still under way.
  const chamar = jest.fn(() => espera(20));
  await act(async () => {
    const { executar } = acoes();
    const acao = { chamar, falha: '' };
    // All three start in the same turn, before a render could show record 1 as busy. The lock
    // therefore can't rest on rendered state: the second try gets false at once, and two calls go
    // out, one for each record.
    const feitas = await Promise.all([executar(1, acao), executar(1, acao), executar(2, acao)]);
    expect(feitas).toEqual([true, false, true]);
  });
  expect(chamar).toHaveBeenCalledTimes(2);
  expect(acoes().ocupado(1)).toBe(false);
});

test('"no" sends nothing and frees the record', async () => {
  const { acoes } = montar();
  const chamar = jest.fn();
  await act(async () => {
    const feita = acoes().executar(1, { confirmar: { titulo: 'Excluir?' }, chamar, falha: '' });
    // Read without any wait after `executar`: the question has to be in the queue by the time that
    // call returns its promise.
    const [pedido] = filaDialogos.ler();
    filaDialogos.concluir(pedido!, false);
    expect(await feita).toBe(false);
  });
  expect(chamar).not.toHaveBeenCalled();
  expect(acoes().ocupado(1)).toBe(false);
});

/** A write of another company's user, answered as told: without a status its answer is lost. */
function semBom(status?: number, metodo: 'POST' | 'PUT' = 'POST') {
  const { chamar } = criarModuloApi();
  return () => {
    // Set when the write is made, not when `semBom` is called. Several writes can thus be prepared
    // in one table, as in the next test, without one overwriting the reply of another.
    servico.ajustar({ caminho: '/recado', status: status ?? 0, corpo: { error: 'Já foi baixado.' } });
    return chamar('studio-aurora', 'a', 'recado', { metodo });
  };
}

test('whatever failed, the records are read again: after a lost answer before it is told', async () => {
  const ordem: string[] = [];
  // Notes the read only when it ends, after 5 ms. `push` gives the new length, so the comparison
  // yields true and the read counts as one that worked.
  const { acoes, avisar } = montar(jest.fn(async () => espera(5).then(() => ordem.push('lido') > 0)));
  avisar.mockImplementation((texto: string) => ordem.push(texto));
  for (const [chamar, esperado] of [
    [semBom(504, 'PUT'), ['lido', 'Já foi baixado.']],
    [semBom(422), ['Já foi baixado.', 'lido']],
  ] as const) {
    // Emptied in place, since both callbacks push to this same array.
    ordem.length = 0;
    await act(async () => {
      await acoes().executar(1, { chamar, falha: '' });
      // Longer than the 5 ms a read takes, so that one which ends after `executar` has settled is
      // noted as well.
      await espera(20);
    });
    expect(ordem).toEqual(esperado);
  }
});

test('what may have been done already is asked about before it is done again', async () => {
  const { acoes, avisar } = montar();
  const perder = semBom();
  // Only the first call loses its answer; the ones after it resolve with 1.
  const chamar = jest.fn(() => Promise.resolve<unknown>(1)).mockImplementationOnce(perder);
  const vender = {
    nome: 'vender',
    chamar,
    falha: '',
    conferirEm: 'as compras do cliente',
    parecidos: () => ['Kit cabelo · 3 créditos'],
  };
  const responder = (resposta: boolean) => {
    const [pedido] = filaDialogos.ler();
    expect(pedido).toMatchObject({
      titulo: 'Tentar de novo?',
      mensagem:
        'Não sabemos se uma tentativa anterior deu certo. Confira as compras do cliente antes de repetir.\n\n' +
        'Já existe: Kit cabelo · 3 créditos',
    });
    filaDialogos.concluir(pedido!, resposta);
  };
  await act(async () => {
    await acoes().executar(1, vender);
    // It doesn't invite to repeat what may be done.
    expect(avisar).toHaveBeenLastCalledWith(
      'Sem conexão com o servidor. Verifique sua internet. Antes de repetir, confira as compras do cliente.',
      'erro',
    );
    // Another record's sale, and what else is done to this one, have nothing to do with it.
    await acoes().executar(2, vender);
    await acoes().executar(1, { ...vender, nome: 'receber' });
    // Same action and same record, but with nothing to check it against, so it goes out without a
    // question. Its success doesn't settle the lost try either: the loop below is still asked.
    await acoes().executar(1, { ...vender, conferirEm: undefined });
    // The lost one, record 2, `receber`, and the one without `conferirEm`: four calls and no
    // question so far.
    expect(chamar).toHaveBeenCalledTimes(4);

    // "No" comes first because it must leave the doubt standing: nothing is sent, and the next tap
    // is asked again. The "yes" then makes the fifth call, whose success ends the doubt, so the
    // last `executar` runs without a question.
    for (const resposta of [false, true]) {
      const feita = acoes().executar(1, vender);
      await espera();
      responder(resposta);
      expect(await feita).toBe(resposta);
    }
    expect(chamar).toHaveBeenCalledTimes(5);
    expect(await acoes().executar(1, vender)).toBe(true);
  });
  expect(filaDialogos.ler()).toEqual([]);
});

test('a second try that was refused, and what is found while its question stands, leave it to be asked about', async () => {
  const { acoes } = montar();
  const achados = ['10:00'];
  const marcar = { falha: '', conferirEm: 'a agenda', parecidos: () => achados };
  /** Answers with yes as often as it is asked; gives what it was told then. */
  const repetir = async (chamar: () => Promise<unknown>, enquanto = () => {}) => {
    const ditas: (string | undefined)[] = [];
    await act(async () => {
      let fim = false;
      // Not awaited, because the action can't end until the loop below has answered its questions.
      void acoes()
        .executar(1, { ...marcar, chamar })
        .finally(() => (fim = true));
      while (!fim) {
        await espera(5);
        const [pedido] = filaDialogos.ler();
        if (!pedido) continue;
        // The part after the blank line lists what was found; it is undefined where the question
        // lists nothing.
        ditas.push(pedido.mensagem?.split('\n\n')[1]);
        // Runs while the question still stands, so what it changes is newer than what the user was
        // shown.
        enquanto();
        filaDialogos.concluir(pedido, true);
      }
    });
    return ditas;
  };
  expect(await repetir(semBom())).toEqual([]);
  // The 409 refuses this second try but tells nothing about the first, whose answer was lost. So
  // the next call is asked about it again.
  expect(await repetir(semBom(409))).toEqual(['Já existe: 10:00']);
  // Sets a fixed place instead of pushing, since it runs at each question. At the first one the
  // list grows from one entry to two, so the "yes" is not enough and a second question shows both.
  // At the second one nothing changes any more, and its "yes" sends.
  const outro = () => void (achados[1] = '11:00');
  expect(await repetir(async () => 1, outro)).toEqual(['Já existe: 10:00', 'Já existem:\n10:00\n11:00']);
  expect(await repetir(async () => 1)).toEqual([]);
});

test('a window asks about its last try, whatever its record is called by then', async () => {
  const { acoes } = montar();
  /** Gives what was asked, with yes for an answer. */
  const salvar = async (registro: string, chamar: () => Promise<unknown> = async () => 1, janela = 1) => {
    const ditas: string[] = [];
    await act(async () => {
      const acao = { chamar, falha: '', registro, conferirEm: 'a lista' };
      const feita = acoes().executar(idNovo('produto', janela), acao);
      await espera(5);
      for (const pedido of filaDialogos.ler()) {
        // Takes the name between the curly quotes of the question, or 'sem nome' where it quotes
        // none.
        ditas.push(/“(.*)”/.exec(pedido.mensagem!)?.[1] ?? 'sem nome');
        filaDialogos.concluir(pedido, true);
      }
      await feita;
    });
    return ditas;
  };
  expect(await salvar('Óleo', semBom())).toEqual([]);
  // Another window with another name has nothing to do with the lost 'Óleo'.
  expect(await salvar('Pente', undefined, 2)).toEqual([]);
  // Refused under its corrected name, it is still not known.
  expect(await salvar('Óleo de argan', semBom(422))).toEqual(['Óleo']);
  expect(await salvar('Óleo de argan', semBom())).toEqual(['Óleo']);
  expect(await salvar('Óleo')).toEqual(['Óleo']);
  // Window 1 has just succeeded as 'Óleo', so under a new name it has no open try left. The try
  // lost as 'Óleo de argan' is still remembered by its name, and the next line is asked about it.
  expect(await salvar('Sérum')).toEqual([]);
  expect(await salvar('Óleo de argan')).toEqual(['Óleo de argan']);

  // What was tried without a name may be what another window names: one of those is asked about it.
  expect(await salvar('', semBom(), 3)).toEqual([]);
  expect(await salvar('Lia', semBom(422), 4)).toEqual(['sem nome']);
  // The 422 just before left the nameless try open, so another window is asked about it too. This
  // one succeeds, and after it 'Bia' is asked nothing.
  expect(await salvar('Lia', undefined, 5)).toEqual(['sem nome']);
  expect(await salvar('Bia', semBom(), 6)).toEqual([]);
  // That she was sold hers tells nothing of the one without a name, until that was done itself.
  expect(await salvar('', semBom(), 7)).toEqual(['sem nome']);
  expect(await salvar('Bia', undefined, 8)).toEqual(['Bia']);
  expect(await salvar('Eva', undefined, 11)).toEqual(['sem nome']);
  // 'Eva' was done a line above, yet a nameless try is still asked. Once this one has succeeded
  // itself, neither the next nameless one nor 'Lia' is asked any more.
  expect(await salvar('', undefined, 9)).toEqual(['sem nome']);
  expect(await salvar('', undefined, 12)).toEqual([]);
  expect(await salvar('Lia', undefined, 10)).toEqual([]);
});

test('a try without an answer is asked about from another opening and after a restart, and of nobody else', async () => {
  const cadastrar = { falha: 'Erro ao salvar.', registro: 'Barba', conferirEm: 'a lista' };
  const entrar = (id: number) => salvarSessao({ slug: 'studio-aurora', token: 'b', usuario: { id } });
  // Answers "no" to whatever is asked, so a call that wasn't made means that there was a question.
  // Without one, `chamar` runs and the result is false.
  const perguntado = async (acao = cadastrar) => {
    const { acoes } = montar();
    const chamar = jest.fn(async () => 1);
    await act(async () => {
      // A random window number matches no earlier opening, so a question can only come from the
      // name, the action and the user.
      const feita = acoes().executar(idNovo('servico', Math.random()), { ...acao, chamar });
      await espera(5);
      for (const pedido of filaDialogos.ler()) filaDialogos.concluir(pedido, false);
      await feita;
    });
    return !chamar.mock.calls.length;
  };
  await entrar(2);
  const { acoes, sair } = montar();
  // The app is closed while it is under way.
  await act(async () => {
    // The promise never settles, so neither success nor failure is ever reported. The try must
    // have been noted before its answer, or the next opening would know nothing of it.
    void acoes().executar(idNovo('servico', 1), { ...cadastrar, chamar: () => new Promise(() => undefined) });
    await espera(5);
  });
  sair();
  expect(await perguntado()).toBe(true);
  // These actions have no `nome`; a different `falha` text is enough to count as a different
  // action.
  expect(await perguntado({ ...cadastrar, falha: 'Erro ao salvar o serviço.' })).toBe(false);
  // One with another name can't be the one that got no answer.
  expect(await perguntado({ ...cadastrar, registro: 'Corte' })).toBe(false);
  // What is kept on the device holds the name in lower case, but not the session's token, which is
  // "b" here.
  const guardado = JSON.stringify(await lerSeguro('@duzava_tentativas'));
  expect(guardado).toContain('barba');
  expect(guardado).not.toMatch(/"b"|token/);
  await entrar(3);
  expect(await perguntado()).toBe(false);
  await entrar(2);
  // The argument still gets the real time, as a spy calls through until it is given a value. From
  // then on the clock stands 25 hours ahead, and a try that old is no longer asked about.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 25 * 60 * 60 * 1000);
  expect(await perguntado()).toBe(false);
  jest.restoreAllMocks();
});

test('nobody decides by what was there before the last action: it is read first, and asked about where it can’t be', async () => {
  // One result for each read, in order; once the list is empty, reads succeed. The first tap pays
  // and its read fails. The second reads first, which works, and only says so. The third pays and
  // its read fails again. The fourth reads first, fails, and has to ask.
  let lidas = [false, true, false, false];
  const recarregar = jest.fn(async () => lidas.shift() ?? true);
  const { acoes } = montar(recarregar);
  const chamar = jest.fn(async () => 1);
  const tocar = async (resposta?: boolean) => {
    let feita;
    await act(async () => {
      const acao = acoes().executar(1, { confirmar: { titulo: 'Pagar?' }, chamar, falha: '' });
      await espera(5);
      const titulos = filaDialogos.ler().map(({ titulo }) => titulo);
      expect(titulos).toHaveLength(1);
      filaDialogos.concluir(filaDialogos.ler()[0]!, resposta);
      await espera(5);
      // After a yes to 'Continuar sem atualizar?' the action's own 'Pagar?' still follows; it is
      // answered here. In the other cases the queue is already empty.
      for (const pedido of filaDialogos.ler()) filaDialogos.concluir(pedido, true);
      feita = [titulos[0], await acao];
    });
    return feita;
  };
  expect(await tocar(true)).toEqual(['Pagar?', true]);
  // Nothing is sent even though the read worked: the tap was decided on the old page, so the user
  // has to tap again.
  expect(await tocar()).toEqual(['Tela atualizada', false]);
  expect(await tocar(true)).toEqual(['Pagar?', true]);
  expect(await tocar(false)).toEqual(['Continuar sem atualizar?', false]);
  expect(chamar).toHaveBeenCalledTimes(2);
  lidas = [false];
  expect(await tocar(true)).toEqual(['Continuar sem atualizar?', true]);
});

test('what worked is told as done, also when the page could not be read again', async () => {
  const { acoes, avisar } = montar(jest.fn(async () => false));
  await act(async () => {
    expect(await acoes().executar(1, { chamar: async () => 1, sucesso: 'Feito', falha: '' })).toBe(true);
  });
  // The failed read changes only the wording: the type stays 'ok' and `executar` gives true, since
  // the write itself was done.
  expect(avisar).toHaveBeenCalledWith('Feito. A tela não pôde ser atualizada agora.', 'ok');
});

test('on a slow line what was done is said before the page shows it, and only its own record waits for that', async () => {
  let ler = () => {};
  // Each read hangs until `ler` is called, and `ler` belongs to the latest one. The success must
  // therefore be told while the read is still open, without the addition for a failed one.
  const { acoes, avisar } = montar(jest.fn(() => new Promise<boolean>((lida) => (ler = () => lida(true)))));
  await act(async () => {
    expect(await acoes().executar(1, { chamar: async () => 1, sucesso: 'Feito', falha: '' })).toBe(true);
  });
  expect(avisar).toHaveBeenCalledWith('Feito', 'ok');
  expect([acoes().ocupado(1), acoes().ocupado(2)]).toEqual([true, false]);
  await act(async () => ler());
  expect(acoes().ocupado(1)).toBe(false);
  // One that doesn't go by what the page shows needn't wait for it.
  await act(async () => {
    void acoes().executar(2, { chamar: async () => 1, falha: '', livre: true });
    await espera(5);
  });
  expect(acoes().ocupado(2)).toBe(false);
});

test('a lost answer is told in time; what its record tells later closes the window as done', async () => {
  const { acoes, avisar, limparFalha, recarregar } = montar();
  const perder = semBom();
  let contar = (_feito: boolean) => {};
  // `contar` is replaced each time the check starts, so it answers the latest try. Until it is
  // called, whether the write was done stays unknown.
  const jaFeito = () => new Promise<boolean>((conferido) => (contar = conferido));
  const aoConcluir = jest.fn();
  const receber = {
    nome: 'receber',
    chamar: () => enviarUmaVez(perder, jaFeito),
    aoConcluir,
    sucesso: 'Recebido',
    falha: '',
  };
  // Resolves to false while the check is still open: the user isn't kept waiting for it, and the
  // record is free again.
  await act(async () => expect(await acoes().executar(1, receber)).toBe(false));
  expect(avisar).toHaveBeenLastCalledWith(expect.stringContaining('Antes de repetir'), 'erro');
  expect(acoes().ocupado(1)).toBe(false);
  limparFalha.mockClear();
  let ler = (_lida: boolean) => {};
  // Holds the next read open, to look at the record between the late news and the page that shows
  // it.
  recarregar.mockReturnValueOnce(new Promise((lida) => (ler = lida)));
  await act(async () => {
    contar(true);
    await espera(5);
  });
  expect(aoConcluir).toHaveBeenCalledTimes(1);
  // The page still shows it as it was: its keys rest.
  expect(acoes().ocupado(1)).toBe(true);
  await act(async () => {
    ler(true);
    await espera(5);
  });
  expect(acoes().ocupado(1)).toBe(false);
  // That it may not have been done is no longer so.
  expect(limparFalha).toHaveBeenCalledTimes(1);
  expect(avisar).toHaveBeenLastCalledWith('Recebido', 'ok');

  // What was done since then is the newer truth.
  await act(async () => {
    await acoes().executar(1, receber);
    // A later action on the same record succeeds before the check of the earlier one answers. That
    // answer is then dropped: no second `aoConcluir`, and no 'Recebido' over 'Desfeito'.
    await acoes().executar(1, { chamar: async () => 1, sucesso: 'Desfeito', falha: '' });
    contar(true);
    await espera(5);
  });
  expect(aoConcluir).toHaveBeenCalledTimes(1);
  expect(avisar).toHaveBeenLastCalledWith('Desfeito', 'ok');

  // Whether to do it again is no question any more: it goes, and a "yes" on its way out sends nothing.
  const perguntada = { ...receber, conferirEm: 'a conta' };
  // Without `confirmar` the doubt has a question of its own; with it, the action's own title is
  // the one that shows. Both have to give way to the late answer.
  for (const [titulo, confirmar] of [['Tentar de novo?'], ['Receber?', { titulo: 'Receber?' }]] as const) {
    aoConcluir.mockClear();
    await act(async () => {
      await acoes().executar(3, perguntada);
      const deNovo = acoes().executar(3, { ...perguntada, confirmar });
      await espera(5);
      const [pedido] = filaDialogos.ler();
      expect(pedido).toMatchObject({ titulo });
      // Marked as on show, the dialog isn't dropped from the queue at once. It stays with `cedeu`
      // set until it is concluded, which leaves a moment for a tap; the dialogs at the end of this
      // test aren't marked and go at once.
      filaDialogos.mostrou(pedido!);
      contar(true);
      await espera(5);
      expect(filaDialogos.ler()).toMatchObject([{ titulo, cedeu: true }]);
      filaDialogos.concluir(pedido!, true);
      expect(await deNovo).toBe(false);
      await espera(5);
    });
    expect(filaDialogos.ler()).toEqual([]);
    expect(aoConcluir).toHaveBeenCalledTimes(1);
  }
  // Nor is it sent where that is learnt after the "yes", while the new try is being noted.
  await act(async () => {
    await acoes().executar(3, perguntada);
    const enviados = servico.pedidos.length;
    const { anotar } = tentativas;
    jest.spyOn(tentativas, 'anotar').mockImplementationOnce(async (chave) => {
      contar(true);
      await espera(5);
      await anotar(chave);
    });
    const deNovo = acoes().executar(3, perguntada);
    await espera(5);
    filaDialogos.concluir(filaDialogos.ler()[0]!, true);
    expect(await deNovo).toBe(false);
    // No request was added: whether the earlier try was done is looked at once more after the
    // noting, right before the send.
    expect(servico.pedidos).toHaveLength(enviados);
    await espera(5);
  });

  // A dialog that still says that it failed goes by itself, also one that the action has opened.
  const titulo = 'Erro ao receber';
  const aoFalhar = () => dialogos.avisar({ tipo: 'error', titulo });
  // The two ways a failure gets its dialog: `falha` given as title and message, or an `aoFalhar`
  // that opens one itself.
  for (const dito of [{ falha: { titulo, mensagem: '' } }, { aoFalhar }]) {
    await act(async () => {
      await acoes().executar(2, { ...receber, ...dito });
      expect(filaDialogos.ler()).toMatchObject([{ titulo }]);
      contar(true);
      await espera(5);
    });
    expect(filaDialogos.ler()).toEqual([]);
  }
});

// A 401 is told like any other refusal, for a write as for an opening, but doesn't bring the read
// that the 422 brought above.
test('after the end of the login nothing is read again: the form stays', async () => {
  const { acoes, recarregar, avisar } = montar();
  await act(async () => void (await acoes().executar(1, { chamar: semBom(401), falha: '' })));
  await act(async () => void (await acoes().abrirLido(1, semBom(401), jest.fn())));
  expect(avisar.mock.calls).toEqual(Array(2).fill(['Já foi baixado.', 'erro']));
  expect(recarregar).not.toHaveBeenCalled();
});

test('a failure that comes when its screen has gone says what failed', async () => {
  const { acoes, sair } = montar();
  const chamar = () => Promise.reject(new Error('Fora do ar.'));
  // Taken while the screen still stands, as by an action already held when it closes. With no page
  // left for the message, it goes to a dialog, titled with the `falha` text less its full stop.
  const { executar } = acoes();
  sair();
  await act(async () => void (await executar(1, { chamar, falha: 'Erro ao salvar horários.' })));
  expect(filaDialogos.ler()).toMatchObject([{ titulo: 'Erro ao salvar horários', mensagem: 'Fora do ar.' }]);
});

test('nothing of a session reaches whoever signs in after it', async () => {
  const { acoes, avisar, recarregar } = montar();
  await act(async () => {
    const falha = { titulo: 'Ana Lima', mensagem: 'Não foi possível.' };
    const chamar = () => espera(20).then(() => Promise.reject(new Error('caiu')));
    const feita = acoes().executar(1, { chamar, falha });
    // The session changes within the 20 ms of the call. Its failure then counts as false only: no
    // message, no read and no dialog, whose title might name a customer of the company before.
    await limparSessao();
    await salvarSessao({ slug: 'outra', token: 'b', usuario: { id: 2 } });
    expect(await feita).toBe(false);
  });
  expect([avisar, recarregar].map((fn) => fn.mock.calls.length)).toEqual([0, 0]);
  expect(filaDialogos.ler()).toEqual([]);
});

/** Opens record 1 for editing while `enquanto` happens; gives how often it was read, and what the editor got. */
async function abrir(
  { acoes }: Pick<ReturnType<typeof montar>, 'acoes'>,
  ler: () => Promise<{ preco: number } | undefined>,
  enquanto?: () => unknown,
) {
  let soltar = () => {};
  // Both taps start at once, but a read can't end before `soltar`. That gap is where `enquanto`
  // happens.
  const ate = new Promise<void>((pronto) => (soltar = pronto));
  const lido = jest.fn(() => ate.then(ler));
  const editor = jest.fn();
  await act(async () => {
    const { abrirLido } = acoes();
    void abrirLido(1, lido, editor);
    void abrirLido(1, lido, editor);
  });
  // In an `act` of its own, so the busy state set by the taps has been rendered when `enquanto`
  // looks at it.
  await act(async () => void enquanto?.());
  soltar();
  await act(async () => {
    // Some callers let the read fail, so this waits for either outcome; the pause after it lets
    // the hook open the editor or tell the failure.
    await Promise.allSettled(lido.mock.results.map(({ value }) => value));
    await espera(5);
  });
  return { leituras: lido.mock.calls.length, abertos: editor.mock.calls.flat() };
}

test('an editor opens on what was just read, once for a double tap, and its key is busy until then', async () => {
  const tela = montar();
  let ocupada;
  const feito = await abrir(
    tela,
    async () => ({ preco: 150 }),
    () => (ocupada = tela.acoes().qual(1)),
  );
  expect(feito).toEqual({ leituras: 1, abertos: [{ preco: 150 }] });
  expect([ocupada, tela.acoes().qual(1)]).toEqual(['editar', undefined]);
});

test('a record that can’t be read, or is gone, is told and opens nothing', async () => {
  const tela = montar();
  expect((await abrir(tela, () => Promise.reject(new Error('Fora do ar.')))).abertos).toEqual([]);
  expect(tela.avisar).toHaveBeenLastCalledWith('Fora do ar.', 'erro');
  // A read that resolves to undefined means that the record is gone. It is told, but reads nothing
  // again; of the three cases only the 404 does.
  expect((await abrir(tela, async () => undefined)).abertos).toEqual([]);
  expect(tela.avisar).toHaveBeenLastCalledWith(expect.stringContaining('não existe mais'), 'erro');
  // Only a refusal says that the list is old.
  expect(tela.recarregar).not.toHaveBeenCalled();
  await abrir(tela, () => semBom(404)().then(() => undefined));
  await waitFor(() => expect(tela.recarregar).toHaveBeenCalledTimes(1));
});

test('a login that is refused again by the same key is left to the start screen', async () => {
  const trocarRota = jest.spyOn(router, 'replace').mockImplementation();
  const { acoes } = montar();
  let fechar = () => {};
  const recusar = semBom(401);
  // Opens another window just as the refusal arrives, so the user is elsewhere by the time the
  // hook handles it.
  const recusarTarde = () => recusar().finally(() => (fechar = janelas.entrar('outra janela')));
  // The count is a running total. Between the first two refusals of record 1 lie one of record 2
  // and a read that worked, so the second counts as a first. The one after it would lead out, but
  // for the other window. Only the last does.
  for (const [id, ler, saidas] of [
    [1, recusar, 0],
    [2, recusar, 0],
    [3, async () => ({}), 0],
    [1, recusar, 0],
    // Its user has gone on to something else.
    [1, recusarTarde, 0],
    [1, recusar, 1],
  ] as const) {
    await act(() => acoes().abrirLido<unknown>(id, ler, jest.fn()));
    fechar();
    expect(trocarRota).toHaveBeenCalledTimes(saidas);
  }
  expect(trocarRota).toHaveBeenCalledWith('/');
});

test('a message about something else only delays an editor', async () => {
  const { acoes } = montar();
  const editor = jest.fn();
  await act(async () => {
    void acoes().abrirLido(1, async () => ({ preco: 150 }), editor);
    void dialogos.avisar({ tipo: 'success', titulo: 'Serviço atualizado' });
    await espera(5);
    // The record has been read by now; the editor waits for the message to be closed instead of
    // being given up.
    expect(editor).not.toHaveBeenCalled();
    filaDialogos.concluir(filaDialogos.ler()[0]!, undefined);
    await espera(5);
  });
  expect(editor).toHaveBeenCalledWith({ preco: 150 });
});

test('whoever has left, signed out or opened something else meanwhile gets no editor', async () => {
  const ler = async () => ({ preco: 150 });
  let fechar = () => {};
  // Each of these happens while record 1 is being read: the screen closes, the session ends, a
  // window opens, or another record is opened. The editor stays shut, and nothing is told either.
  const acontecimentos: ((tela: ReturnType<typeof montar>) => unknown)[] = [
    ({ sair }) => sair(),
    limparSessao,
    () => (fechar = janelas.entrar('outra janela')),
    ({ acoes }) => acoes().abrirLido(2, async () => ({}), jest.fn()),
  ];
  for (const acontece of acontecimentos) {
    // Signs in again each time, as the second case ends the session.
    await salvarSessao({ slug: 'studio-aurora', token: 'a', usuario: { id: 1 } });
    const tela = montar();
    expect((await abrir(tela, ler, () => acontece(tela))).abertos).toEqual([]);
    fechar();
    expect(tela.avisar).not.toHaveBeenCalled();
  }
});
