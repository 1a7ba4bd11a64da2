import type { Page } from '@playwright/test';

import { entendi, entrar, expect, servico, test } from './apoio';

const lido = async (page: Page) => (await page.locator('body').innerText()).replace(/\s+/g, ' ');
/** What the page says, in the order in which it is read. */
const mostra = (page: Page, texto: string) => expect.poll(() => lido(page)).toContain(texto);
const quantia = (texto: string) => /R\$ [\d.]+,\d\d/.exec(texto.replace(/\s+/g, ' '))![0];

test('what the partner asks for is what the owner pays, and what the partner then confirms', async ({
  page: parceiro,
  outroTelefone: dono,
}) => {
  const tecla = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
  await entrar(parceiro, 'parceiro', '/parceiro');
  await tecla(parceiro, 'Escolher comissões para pagamento').click();
  const pedir = tecla(parceiro, /^Solicitar R/);
  const valor = quantia(await pedir.innerText());
  await mostra(parceiro, `Selecionado ${valor}`);
  await pedir.click();
  await parceiro.getByRole('alert').getByRole('button', { name: 'Solicitar', exact: true }).click();
  await entendi(parceiro);

  // All that was asked for is told alike on both sides; the newest request is paid, though the answer gets lost.
  await entrar(dono, 'dono', '/dono');
  const repasses = tecla(dono, /^Repasses aguardando pagamento/);
  await mostra(parceiro, `Solicitado ${quantia(await repasses.innerText())} aguardando repasse`);
  await repasses.click();
  await tecla(dono, 'Marcar como pago, Caio Ferraz').first().click();
  await mostra(dono, `Confirmar repasse ${valor} para Caio Ferraz`);
  await servico.ajustar({ caminho: '/marcar-paga', status: 504, feito: true });
  await tecla(dono, 'Confirmar').dblclick();
  await mostra(dono, 'Pagamento registrado.');
  expect(await servico.pedidos('/marcar-paga', 'POST')).toHaveLength(1);

  await tecla(parceiro, /^Histórico de solicitações/).click();
  await tecla(parceiro, 'Confirmar PIX recebido').first().click();
  await mostra(parceiro, `Valor do repasse ${valor}`);
  await parceiro.getByRole('alert').getByRole('button', { name: 'Confirmar recebimento' }).click();
  await entendi(parceiro);
  const [, pago = ''] = /(R\$ \S+) total marcado como pago/.exec(await lido(parceiro)) ?? [];

  // Back at home nobody has to ask for the new figures, and the owner reads the same ones.
  await tecla(parceiro, 'Voltar').click();
  await mostra(parceiro, `Pago ${pago} histórico`);
  const [, aberto] = /Aberto (R\$ \S+)/.exec(await lido(parceiro)) ?? [];
  await dono.getByRole('radio', { name: 'Parceiros' }).click();
  await mostra(dono, `A pagar ${aberto} Pagas ${pago}`);
  await dono.getByRole('tab', { name: 'Início' }).click();
  await mostra(parceiro, `Solicitado ${quantia(await repasses.innerText())} aguardando repasse`);
});
