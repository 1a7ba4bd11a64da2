/*
 * Checks the ways in and out of the app: signing in, being remembered, abandoning a sign-in,
 * starting while the service is away, logging out and recovering a password. Replies are held or
 * spoiled before the action that needs them, so the awkward moment comes up on each run. Some
 * steps also read or change the browser's storage directly, to set up a state that would take
 * longer to reach by hand.
 */
import { entendi, entrar, expect, LOGINS, pausa, servico, test } from './apoio';

const entrada = '/mobile-auth/login';

test('a first sign-in, remembered, with a hasty finger and a slow service', async ({ page }) => {
  // Held from the start, so that the sign-in is still waiting when the second click comes and
  // 'Entrando...' can be seen.
  const soltar = servico.segurar({ caminho: entrada });
  await servico.ajustar({
    caminho: '/destaques-login',
    status: 200,
    corpo: {
      destaques: [{ id: 5, imagem_url: 'https://exemplo.invalid/a.jpg', titulo: 'Novidade da semana' }],
    },
  });
  await page.goto('/');
  const botao = page.getByRole('button', { name: 'Entrar', exact: true });
  // With both fields empty the form answers by itself. The single login request counted below
  // shows that this click sent none.
  await botao.click();
  await expect(page.getByText('Preencha login e senha para acessar o painel.')).toBeVisible();
  await entendi(page);

  // The spaces around the login are dropped: further down the remembered value is compared with
  // the plain one.
  await page.getByLabel('E-mail ou telefone').fill(` ${LOGINS.admin.login} `);
  await page.getByLabel('Senha', { exact: true }).fill(LOGINS.admin.senha);
  await botao.dblclick();
  await expect(page.getByText('Entrando...')).toBeVisible();
  soltar();

  // The published highlight plays first, then the two that ship with the app.
  await expect(page.getByText('Novidade da semana')).toBeVisible();
  await expect(page.getByText('Sua agenda trabalhando por você')).toBeVisible();
  await expect(page.getByText('Seu negócio na palma da mão')).toBeVisible();
  await expect(page).toHaveURL(/\/admin$/);
  expect(await servico.pedidos(entrada)).toHaveLength(1);

  // The login is remembered, and can be forgotten.
  await page.evaluate(() => localStorage.removeItem('duzava-seguro:@didura_profissional_mobile_jwt'));
  await page.goto('/');
  await expect(page.getByLabel('E-mail ou telefone')).toHaveValue(LOGINS.admin.login);
  await page.getByText('Limpar acesso salvo').click();
  await entendi(page);
  // The reload shows that the login was cleared from storage too, and not just from the field.
  await page.reload();
  await expect(page.getByLabel('E-mail ou telefone')).toHaveValue('');
});

test('a change of mind during a sign-in frees the form, and a refusal is told', async ({ page }) => {
  // The hold catches the first sign-in only; the second one, with the wrong password, is answered
  // while the first still waits.
  const soltar = servico.segurar({ caminho: entrada });
  await page.goto('/login');
  await page.getByLabel('E-mail ou telefone').fill(LOGINS.profissional.login);
  await page.getByLabel('Senha', { exact: true }).fill(LOGINS.profissional.senha);
  await page.getByRole('button', { name: 'Entrar', exact: true }).click();
  // Leaving for the recovery page gives up the waiting sign-in. On return the form must be usable
  // at once, though the reply is still out.
  await page.getByText('Esqueci minha senha?').click();
  await expect(page.getByText('Somente para o administrador da empresa.')).toBeVisible();
  await page.getByText('Voltar para o login').click();

  await page.getByLabel('Senha', { exact: true }).fill('errada');
  await page.getByRole('button', { name: 'Entrar', exact: true }).click();
  const recusa = page.getByText('Login ou senha inválidos. | HTTP 401');
  await expect(recusa).toBeVisible();
  // The first reply comes late, and signs nobody in.
  soltar();
  // Something that must not happen can't be waited for, so the late reply gets half a second to do
  // harm. The refusal still standing means that it didn't open the panel.
  await page.waitForTimeout(500);
  await expect(recusa).toBeVisible();
});

test('the service is away at the start: the session stays, and ends with the logout', async ({ page }) => {
  // Set before signing in, because the session is checked at the start. A 503 says nothing about
  // the session itself, so it must be kept, and trying again leads in without a password.
  await servico.ajustar({ caminho: '/me', status: 503 });
  await entrar(page, 'admin');
  await expect(page.getByText('QAV-SERVIDOR-503')).toBeVisible();
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(page).toHaveURL(/\/admin$/);

  await page.getByRole('button', { name: /^Mais/ }).click();
  await page.getByRole('button', { name: /^Sair/ }).click();
  await expect(page.getByText('Bem-vindo de volta')).toBeVisible();
  // Neither the browser's history nor a fresh start may lead back into the panel after the logout.
  await page.goBack();
  await page.goto('/');
  await expect(page).toHaveURL(/\/login$/);
});

test('an administrator recovers the password with the security question', async ({ page }) => {
  const { login, senha } = LOGINS.admin;
  await page.goto('/login');
  // Storage belongs to the site's origin, so the page has to be open before it is written. The app
  // reads the saved login on the reload that follows.
  await page.evaluate(
    (salvas) => localStorage.setItem('duzava-seguro:didura_mobile_credenciais_login', salvas),
    JSON.stringify({ slug: '', login: login.toUpperCase(), senha, lembrar: true }),
  );
  await page.reload();
  await expect(page.getByLabel('Senha', { exact: true })).toHaveValue(senha);
  await page.getByText('Esqueci minha senha?').click();
  await page.getByLabel('E-mail de login').fill(LOGINS.admin.login);
  await page.getByLabel('Escolher pergunta de segurança').click();
  await page.getByRole('radio', { name: /primeiro animal de estimação/ }).click();
  // Capitals and the accent don't count in the answer: this spelling and the 'pipoca' typed later
  // are both accepted.
  await page.getByLabel('Resposta', { exact: true }).fill('PIPÓCA');
  await page.getByRole('button', { name: 'Confirmar' }).click();

  await page.getByLabel('Nova senha', { exact: true }).fill('Nova#2026');
  // Passwords are compared as typed. The trailing space makes the two differ, and isn't trimmed as
  // it is around a login.
  await page.getByLabel('Repita a nova senha').fill('Nova#2026 ');
  await page.getByRole('button', { name: 'Salvar nova senha' }).click();
  await expect(page.getByText('As duas senhas não são iguais.').first()).toBeVisible();
  await page.getByLabel('Repita a nova senha').fill('Nova#2026');

  // The password changes, but the answer gets lost: the next try is too late, and the question comes again.
  await servico.ajustar({ caminho: '/redefinir', feito: true, status: 0 });
  await page.getByRole('button', { name: 'Salvar nova senha' }).click();
  await expect(page.getByText(/^Sem conexão/)).toBeVisible();
  await page.getByRole('button', { name: 'Salvar nova senha' }).click();
  await expect(page.getByText(/prazo .* acabou.* é só entrar com a nova\.$/)).toBeVisible();
  await page.getByLabel('Resposta', { exact: true }).fill('pipoca');
  await page.getByRole('button', { name: 'Confirmar' }).click();
  // The new password isn't typed again, so the form must have kept it through the repeated
  // question.
  await page.getByRole('button', { name: 'Salvar nova senha' }).click();

  await pausa(page);
  await page.getByRole('button', { name: 'Entrar', exact: true }).click();
  await page.getByLabel('E-mail ou telefone').fill(LOGINS.admin.login);
  // Signing in with the new password proves that the change reached the service.
  await page.getByLabel('Senha', { exact: true }).fill('Nova#2026');
  await page.getByRole('button', { name: 'Entrar', exact: true }).click();
  await page.getByRole('button', { name: 'Pular' }).click();
  await expect(page).toHaveURL(/\/admin$/);
});
