/** @jest-environment node */
import { usarServico } from '../../local-service/paraTestes';
import * as auth from './auth';
import { perguntarQuemE, verificarAcessoPainel } from './sessao/guardaPainel';
import { carregarSessao, salvarSessao } from './session';

const servico = usarServico({ quem: null });

/**
 * Signs in and gives the bare token. A reply without one becomes an empty text, which `toBeTruthy`
 * then refuses.
 */
const entrar = async (login = 'bia@studioaurora.com.br', senha = 'Aurora#2025') => {
  const resposta = await auth.loginMobile(login, senha);
  return resposta.token ?? '';
};

test('sign-in trims the login, never the password, and words a refusal with its status', async () => {
  expect(await entrar('  bia@studioaurora.com.br ')).toBeTruthy();
  // The blank in front of the password goes out as typed, so the service sees another password and
  // refuses. The `catch` turns the rejection into a value whose fields can be compared.
  const recusa = await entrar('bia@studioaurora.com.br', ' Aurora#2025').catch((erro) => erro);
  expect(recusa).toMatchObject({ message: 'Login ou senha inválidos. | HTTP 401', status: 401 });
  // The spread copies the error's own enumerable fields, so a request body kept in one of them
  // would show up in this text.
  expect(JSON.stringify({ ...recusa })).not.toContain('Aurora#2025');
});

test('nothing is sent without a company or a token', async () => {
  // Blanks and a slash count as no slug at all. The error is marked as a network error and has no
  // status, since no reply ever existed.
  const semSlug = await auth.buscarUsuarioMobile(' / ', 'x').catch((erro) => erro);
  expect(semSlug).toMatchObject({ message: 'Slug do salão não informado.', isNetworkError: true });
  expect(semSlug.status).toBeUndefined();
  await expect(auth.buscarUsuarioMobile('studio-aurora', '  ')).rejects.toThrow('Token não informado.');
  expect(servico.pedidos).toEqual([]);
});

// 404 is among the statuses after which `enviarAoDispositivo` tries the global path, 500 is not.
// Both paths end in `/push-token`, so the first row relies on the adjusted reply serving one
// request and the second request getting the service's own answer.
test.each([
  [404, ['/studio-aurora/mobile-auth/push-token', '/mobile-auth/push-token'], true],
  [500, ['/studio-aurora/mobile-auth/push-token'], false],
])('push registration after HTTP %d of the company path', async (status, caminhos, aceito) => {
  const token = await entrar();
  // Forgets the sign-in request that `entrar` has just made, so that the list compared below holds
  // the registration attempts alone.
  servico.pedidos = [];
  servico.ajustar({ caminho: '/push-token', status, corpo: {} });
  const fim = auth.salvarPushTokenMobile('/studio-aurora/', token, 'push-1', 'android');
  await (aceito
    ? expect(fim).resolves.toEqual({ success: true })
    : expect(fim).rejects.toThrow('| HTTP 500'));
  expect(servico.pedidos.map((p) => p.caminho)).toEqual(caminhos);
  // Both token fields hold the push token. The session's token is no part of the body.
  expect(servico.pedidos.at(-1)?.corpo).toEqual({
    expo_push_token: 'push-1',
    token: 'push-1',
    platform: 'android',
    plataforma: 'android',
  });
});

test('a status change carries only the fields that belong to it', async () => {
  // Makes one status change and gives back the body that the service received, which shows what
  // `montarCorpoStatus` let through.
  const enviado = async (status: string, extras: object) => {
    servico.ajustar({ caminho: '/mobile-didura/', status: 200, corpo: { success: true } });
    await auth.atualizarStatusDiduramentoMobile('studio-aurora', 't', 7, status, extras);
    return servico.pedidos.at(-1)?.corpo;
  };
  expect(await enviado('confirmado', { valor_pago: 10 })).toEqual({ status: 'confirmado' });
  // The text 'true' is no boolean, so the field is dropped rather than converted.
  expect(await enviado('cancelado', { bloqueia_horario: 'true' })).toEqual({ status: 'cancelado' });
  // A paid amount of 0 stays because its type is tested, not its truth. The null remark is no
  // text, and `x` is no known field, so both are left out.
  expect(
    await enviado('concluido', {
      valor_pago: 0,
      observacao_pagamento: null,
      servicos_realizados_ids: [1],
      x: 1,
    }),
  ).toEqual({ status: 'concluido', valor_pago: 0, servicos_realizados_ids: [1] });
});

describe('access to the panel screens', () => {
  // Stores a session with an empty user, so a role that the guard reports can't have been read
  // from the stored user.
  const guardar = async (login?: string, senha?: string) =>
    salvarSessao({ slug: 'studio-aurora', token: await entrar(login, senha), usuario: {} });

  test('admits by role, and keeps the session of a wrong one', async () => {
    await guardar();
    expect(await verificarAcessoPainel({ papel: 'admin' })).toMatchObject({ liberado: true, papel: 'admin' });
    await guardar('rafael@studioaurora.com.br', 'Barba#2025');
    expect(await verificarAcessoPainel()).toMatchObject({ liberado: true, papel: 'profissional' });
    // The wrong role leads to another screen instead of a sign-out, which is why the session must
    // still be there afterwards.
    expect(await verificarAcessoPainel({ papel: 'admin' })).toMatchObject({ destino: '/didura' });
    expect(await carregarSessao()).not.toBeNull();
  });

  test('remembers whom it admitted for as long as the session lasts, and for the screens of that role', async () => {
    await guardar();
    const primeira = verificarAcessoPainel({ papel: 'admin' });
    // `lembrado` is read from the returned promise itself, before it settles. While the first
    // check is still unanswered it is null, for a second caller too.
    expect(primeira.lembrado).toBeNull();
    expect(verificarAcessoPainel({ papel: 'admin' }).lembrado).toBeNull();
    const visto = await primeira;
    expect(verificarAcessoPainel({ papel: 'admin' }).lembrado).toEqual(visto);

    // Another session replaces the admitted one, and what was remembered for the administrator
    // must not carry over to it.
    await guardar('rafael@studioaurora.com.br', 'Barba#2025');
    expect(verificarAcessoPainel().lembrado).toBeNull();
    // This check refuses the professional for an administrator's screen. The answer is still
    // remembered, but shows only where no administrator is asked for.
    await verificarAcessoPainel({ papel: 'admin' });
    expect(verificarAcessoPainel({ papel: 'admin' }).lembrado).toBeNull();
    expect(verificarAcessoPainel().lembrado).toMatchObject({ papel: 'profissional' });

    // An answer that comes after its session.
    const tarde = perguntarQuemE((await carregarSessao())!);
    // Saves a new session before the answer about the former one is awaited. That answer must not
    // count for the new session.
    await guardar();
    await tarde;
    expect(verificarAcessoPainel().lembrado).toBeNull();
  });

  test('a session that the server no longer knows ends; a failing server does not end it', async () => {
    await guardar();
    // A 401 makes the check reject and leaves the session stored, unlike a 200 that doesn't say
    // who is signed in.
    servico.ajustar({ caminho: '/me', status: 401, corpo: { error: 'Sessão expirada.' } });
    await expect(verificarAcessoPainel()).rejects.toThrow('Sessão expirada. | HTTP 401');
    expect(await carregarSessao()).not.toBeNull();
    for (const corpo of [{ autenticado: false }, {}]) {
      // The former round removed the session, so each round needs a new one.
      await guardar();
      servico.ajustar({ caminho: '/me', status: 200, corpo });
      expect(await verificarAcessoPainel()).toMatchObject({ destino: '/login', motivo: 'expirada' });
      expect(await carregarSessao()).toBeNull();
    }
  });

  test('a late refusal ends its own session, not that of whoever signed in meanwhile', async () => {
    await guardar();
    const recusar = servico.segurar({ caminho: '/me', status: 200, corpo: { autenticado: false } });
    const guarda = verificarAcessoPainel();
    // The question about the first session has to be on its way before the session is replaced.
    // Otherwise the guard might read the new session itself, and the test would show nothing about
    // a late answer.
    await servico.ajustesUsados();
    await salvarSessao({ slug: 'studio-aurora', token: 'novo', usuario: {} });
    recusar();
    await guarda;
    expect((await carregarSessao())?.token).toBe('novo');
  });
});
