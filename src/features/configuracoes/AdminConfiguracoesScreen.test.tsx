/*
 * Runs the settings screen against a local service and checks what reaches it when sections are
 * read, edited, saved and closed in various orders. Drafts outlive the section they were typed in,
 * and a save may take along changes from another one, so the tests look at the requests sent as
 * much as at the screen. A colleague's changes are made by calling the services directly while the
 * screen is open. Answers are made to fail or held back to reach the moments in between.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import {
  atualizarConfiguracoesEmpresaAdminMobile,
  atualizarRegrasPagamentoEmpresaAdminMobile,
  buscarConfiguracoesEmpresaAdminMobile,
  buscarRegrasPagamentoEmpresaAdminMobile,
} from '@/services/admin/empresa';
import { atualizarLandingTemaAdminMobile, buscarLandingTemaAdminMobile } from '@/services/admin/landing';
import {
  buscarHorariosFuncionamentoAdminMobile,
  salvarHorariosFuncionamentoAdminMobile,
} from '@/services/configuracoesExtras';
import { dentroDe } from '@/lib/dentroDe';
import { abrirTela, tudoLido } from '@/testes/abrirTela';

import { usarServico } from '../../../local-service/paraTestes';

/**
 * The clock is fixed, and the requests recorded here are what `enviados` reads.
 */
const servico = usarServico({ quem: 'admin', agora: '2026-03-18T10:07' });

/**
 * The paths of the PUT requests, cut after `mobile-admin/`, so that a check names
 * `avaliacoes/config` and not the whole path. Writes a test makes directly through the services
 * are counted too.
 */
const enviados = () =>
  servico.pedidos
    .filter(({ metodo }) => metodo === 'PUT')
    .map(({ caminho }) => caminho.replace(/.*mobile-admin\//, ''));

/** Told by a number: printing what is still there would take seconds. */
const sumir = (texto: string) => waitFor(() => expect(screen.queryAllByText(texto).length).toBe(0));

/**
 * Opens a section by its label and gives back its save button, ready to be pressed. Waiting for
 * the button alone isn't enough: the other records may still be loading, and a save made then
 * would leave them out.
 */
async function abrirSecao(nome: RegExp) {
  fireEvent.press(await screen.findByLabelText(nome));
  await waitFor(() => expect(screen.getByLabelText('Salvar alterações')).toBeEnabled());
  // A save takes along only what has been read.
  await tudoLido();
  return screen.getByLabelText('Salvar alterações');
}

it('a record that could not be read is never sent, and everything else is', async () => {
  // An answer with status 200 can still be a failed read: here `success: false` has to count as
  // one, just like the 500 of the theme below.
  servico.ajustar({
    caminho: '/mobile-admin/configuracoes$',
    metodo: 'GET',
    status: 200,
    corpo: { success: false, error: 'Fora do ar' },
  });
  servico.ajustar({ caminho: '/landing-tema', status: 500 });
  abrirTela('/admin-configuracoes');
  // The section saved is one that was read, so its own request goes out while the two unread
  // records are held back. Sending them would overwrite stored values with blanks.
  fireEvent.press(await abrirSecao(/^Avaliações: /));
  expect(await screen.findByText('Configurações salvas')).toBeOnTheScreen();
  expect(enviados()).toContain('avaliacoes/config');
  expect(enviados()).not.toContain('configuracoes');
  expect(enviados()).not.toContain('landing-tema');
});

it('a tap on what could not be read tries again', async () => {
  servico.ajustar({ caminho: '/landing-tema', status: 500 });
  abrirTela('/admin-configuracoes');
  // The label itself says that the read failed. The tap starts the second read, and the section
  // can open because the failure was set for one answer only.
  await abrirSecao(/^Landing page: .* Toque para tentar de novo\.$/);
});

it('whatever section is saved, the company goes whole, and what is typed meanwhile stays', async () => {
  const acesso = ['studio-aurora', servico.sessao('admin').token] as const;
  const { cor_primaria } = await buscarConfiguracoesEmpresaAdminMobile(...acesso);
  const tema = () => buscarLandingTemaAdminMobile(...acesso);
  // Takes the public page's own colour away, so that it shows the company's. The company's colour
  // is changed further down, and the page must not change with it.
  await atualizarLandingTemaAdminMobile(...acesso, { ...(await tema()), cor_primaria: null });
  // Photos that were never read keep nothing from being saved.
  for (let vez = 0; vez < 3; vez++) servico.ajustar({ caminho: '/landing-fotos', status: 500 });
  abrirTela('/admin-configuracoes');
  await abrirSecao(/^Empresa: /);
  // Closing the section doesn't drop the name: it is expected in the request that another
  // section's save sends.
  fireEvent.changeText(screen.getByLabelText('Nome da empresa'), 'Aurora Novo');
  fireEvent.press(screen.getByLabelText('Cancelar'));
  await abrirSecao(/^Diduramento: /);
  fireEvent.press(await screen.findByLabelText('Tema Beauty'));
  fireEvent.press(screen.getByLabelText('Cancelar'));
  const salvar = await abrirSecao(/^Redes sociais, /);
  // Holds the company's request back, which gives the test time to type while the save is under
  // way.
  const soltar = servico.segurar({ caminho: '/mobile-admin/configuracoes$', metodo: 'PUT' });
  fireEvent.press(salvar);
  await waitFor(() => expect(salvar).toBeDisabled());
  expect(screen.getByLabelText('Cancelar')).toBeEnabled();
  // Typed after the request was built, so the body must still carry an empty `tiktok_url`, while
  // the field keeps the new text.
  fireEvent.changeText(screen.getByLabelText('TikTok'), 'https://www.tiktok.com/@aurora/video/1');
  await waitFor(() => expect(enviados()).toContain('configuracoes'));
  // On a slow line it is told before everything was read again, and the next save can begin.
  jest.mocked(dentroDe).mockResolvedValueOnce(undefined);
  // The theme's next read is held too, so the success notice can't have waited for it.
  const lido = servico.segurar({ caminho: '/landing-tema', metodo: 'GET' });
  soltar();
  expect(await screen.findByText('Configurações salvas')).toBeOnTheScreen();
  expect(salvar).toBeEnabled();
  lido();
  expect(enviados()).toContain('landing-config');
  // The company's own request; `enviados` can't be used here because the body is needed.
  const [pedido] = servico.pedidos.filter((p) => p.metodo === 'PUT' && p.caminho.endsWith('/configuracoes'));
  // A public page without a colour of its own goes on looking as it did.
  expect(await tema()).toMatchObject({ cor_primaria });
  // The request carries the new theme's colour, not the earlier one, which by now is written into
  // the public page instead.
  expect(pedido?.corpo).not.toMatchObject({ cor_primaria });
  expect(pedido?.corpo).toMatchObject({
    nome: 'Aurora Novo',
    bairro: 'Vila Mariana',
    logo_url: expect.stringContaining('/'),
    tiktok_url: '',
    instagram_url: 'https://www.instagram.com/studioaurora',
  });
  // The pasted link is reduced to its handle, and the save that finished meanwhile hasn't reset
  // the field.
  expect(screen.getByLabelText('TikTok')).toHaveDisplayValue('@aurora');
});

// Opening hours have a save button of their own. The section's save leaves them out and says so,
// and from then on closing the section would lose them, hence the question.
it('the section’s save names the hours that it leaves out, and closing asks first', async () => {
  abrirTela('/admin-configuracoes');
  const salvar = await abrirSecao(/^Empresa: /);
  // The label tells the present state, so pressing it opens Sunday.
  fireEvent.press(await screen.findByLabelText('Domingo: fechado'));
  fireEvent.press(salvar);
  expect(await screen.findByText(/^O horário de funcionamento ainda não foi salvo/)).toBeOnTheScreen();
  expect(enviados()).not.toContain('configuracoes/horarios-funcionamento');
  fireEvent.press(screen.getByLabelText('Ok, entendi'));
  // Waits for the notice to go, so that the next press lands on the section and not beneath a
  // dialog.
  await sumir('Configurações salvas');
  fireEvent.press(screen.getByLabelText('Cancelar'));
  expect(await screen.findByText('Sair sem salvar?')).toBeOnTheScreen();
  fireEvent.press(screen.getByLabelText('Sair sem salvar'));
  await sumir('Horário de funcionamento');

  await abrirSecao(/^Empresa: /);
  fireEvent.press(await screen.findByLabelText('Domingo: fechado'));
  // Never released: the hours are still on their way when the section is closed, and this time no
  // question may come, since they have been handed over.
  servico.segurar({ caminho: '/horarios-funcionamento', metodo: 'PUT' });
  fireEvent.press(screen.getByLabelText('Salvar horários'));
  await waitFor(() => expect(enviados()).toContain('configuracoes/horarios-funcionamento'));
  fireEvent.press(screen.getByLabelText('Cancelar'));
  await sumir('Horário de funcionamento');
});

// Each round has the same shape: the screen reads, a colleague writes, the screen saves. Only the
// fields changed on the screen may win over the colleague's.
it('what was changed elsewhere since it was read stays; a Pix key keeps its holder', async () => {
  const acesso = ['studio-aurora', servico.sessao('admin').token] as const;
  const empresa = () => buscarConfiguracoesEmpresaAdminMobile(...acesso);
  // The fees in the order of the rules, as numbers, so that they can be compared by position.
  const taxas = async () =>
    (await buscarRegrasPagamentoEmpresaAdminMobile(...acesso)).regras.map((regra) =>
      Number(regra.taxa_operadora_percentual),
    );
  abrirTela('/admin-configuracoes');
  // What was typed back is no change.
  await abrirSecao(/^Diduramento: /);
  const chave = await screen.findByLabelText('Chave PIX');
  // The second text is the one the field began with. Had the first been remembered as a change,
  // the save below would overwrite the colleague's new key.
  for (const texto of ['outra@aurora.com.br', chave.props.value]) fireEvent.changeText(chave, texto);
  fireEvent.press(screen.getByLabelText('Cancelar'));
  const salvar = await abrirSecao(/^Comodidades/);
  // Written after the screen has read the company, so what it holds is out of date from here on.
  await atualizarConfiguracoesEmpresaAdminMobile(...acesso, {
    ...(await empresa()),
    whatsapp: '11977776666',
    pix_chave: 'nova@aurora.com.br',
    pix_favorecido: 'Aurora Nova',
  });
  fireEvent.press(screen.getByLabelText('Frigobar'));

  // Makes one of the reads that come before the writes fail. The save has to stop there and not go
  // on with half of the records.
  servico.ajustar({ caminho: '/landing-config', metodo: 'GET', status: 503, corpo: { error: 'Fora do ar' } });
  fireEvent.press(salvar);
  expect(await screen.findByText(/Fora do ar.* Nada foi salvo/)).toBeOnTheScreen();
  // The one request is the colleague's, made directly above; the screen has sent none.
  expect(enviados()).toHaveLength(1);
  fireEvent.press(screen.getByLabelText('Ok, entendi'));

  // The failure is used up, and pressing again with the same draft goes through. The amenity
  // chosen here and the colleague's three values are all expected.
  fireEvent.press(salvar);
  expect(await screen.findByText('Configurações salvas')).toBeOnTheScreen();
  expect(await empresa()).toMatchObject({
    tem_frigobar: true,
    whatsapp: '11977776666',
    pix_chave: 'nova@aurora.com.br',
  });
  fireEvent.press(screen.getByLabelText('Ok, entendi'));
  fireEvent.press(screen.getByLabelText('Cancelar'));

  await abrirSecao(/^Diduramento: /);
  // The colleague changes the holder alone, and then the key is typed here.
  await atualizarConfiguracoesEmpresaAdminMobile(...acesso, {
    ...(await empresa()),
    pix_favorecido: 'Outra Pessoa',
    texto_boas_vindas: 'De lá',
  });
  fireEvent.changeText(await screen.findByLabelText('Chave PIX'), 'daqui@aurora.com.br');
  fireEvent.press(screen.getByLabelText('Salvar alterações'));
  expect(await screen.findByText('Configurações salvas')).toBeOnTheScreen();
  // Key and holder go as a pair: a new key with the colleague's holder would name the wrong
  // person, so the holder the screen had read is sent with it. The welcome text doesn't belong to
  // that pair and stays the colleague's.
  expect(await empresa()).toMatchObject({
    pix_chave: 'daqui@aurora.com.br',
    pix_favorecido: 'Aurora Nova',
    texto_boas_vindas: 'De lá',
  });
  fireEvent.press(screen.getByLabelText('Ok, entendi'));
  fireEvent.press(screen.getByLabelText('Cancelar'));

  await abrirSecao(/^Cartões e recebimentos: /);
  const { regras } = await buscarRegrasPagamentoEmpresaAdminMobile(...acesso);
  // Taken before the colleague's change, so the expected list can be built from it.
  const antes = await taxas();
  await atualizarRegrasPagamentoEmpresaAdminMobile(
    ...acesso,
    regras.map((regra, i) => (i === 3 ? { ...regra, taxa_operadora_percentual: 9.99 } : regra)),
  );
  // The decimal comma is read: 5,25 is stored as 5.25.
  fireEvent.changeText(screen.getByLabelText('Taxa da máquina em 2x'), '5,25');
  fireEvent.press(screen.getByLabelText('Salvar alterações'));
  expect(await screen.findByText('Regras salvas')).toBeOnTheScreen();
  // `with` copies the list, replacing position 2, typed here, and position 3, set by the
  // colleague. The other fees must be as they were, so neither save has undone the other.
  expect(await taxas()).toEqual(antes.with(2, 5.25).with(3, 9.99));
});

it('a fee that cannot be read is shown, also where it was folded away and the other model chosen', async () => {
  abrirTela('/admin-configuracoes');
  const salvar = await abrirSecao(/^Cartões e recebimentos: /);
  // Takes the last element with that label, since the same label can occur more than once on the
  // screen.
  const tocar = (nome: string) => fireEvent.press(screen.getAllByLabelText(nome).at(-1)!);
  tocar('Configurações avançadas');
  tocar('Antecipado');
  // The second comma makes it no number. The field is then hidden twice over: by choosing the
  // other model and by folding the part away.
  fireEvent.changeText(screen.getByLabelText('Taxa de antecipação (%)'), '2,5,');
  tocar('Por parcelas');
  tocar('Configurações avançadas');
  fireEvent.press(salvar);
  fireEvent.press(await screen.findByLabelText('Ok, entendi'));
  // The test doesn't unfold anything itself: finding the field again shows that the refused save
  // has brought it back into view.
  fireEvent.changeText(await screen.findByLabelText('Taxa de antecipação (%)'), '2,5');
  expect(enviados()).toEqual([]);
  fireEvent.press(salvar);
  expect(await screen.findByText('Regras salvas')).toBeOnTheScreen();
  // The first PUT is the only one of interest, as nothing had been sent up to the corrected fee.
  const [pedido] = servico.pedidos.filter(({ metodo }) => metodo === 'PUT');
  expect(pedido?.corpo).toMatchObject({
    regras: expect.arrayContaining([
      expect.objectContaining({ forma_pagamento: 'cartao_credito', taxa_antecipacao_percentual: 2.5 }),
    ]),
  });
});

// Typing a fee counts as wanting that form of payment only where its switch was off on the screen.
// Where it was on, the typing says nothing about the switch, and a colleague's change to it
// stands.
it('what is filled in below a switch that is off switches it on, but not one that a colleague has switched off', async () => {
  const acesso = ['studio-aurora', servico.sessao('admin').token] as const;
  const regras = async () => (await buscarRegrasPagamentoEmpresaAdminMobile(...acesso)).regras;
  const ligadas = async () => (await regras()).map(({ ativo }) => Number(ativo));
  // Switches off the rules whose position `qual` picks and sends the others back as they were just
  // read.
  const desligar = async (qual: (i: number) => boolean) =>
    atualizarRegrasPagamentoEmpresaAdminMobile(
      ...acesso,
      (await regras()).map((regra, i) => (qual(i) ? { ...regra, ativo: 0 } : regra)),
    );
  // The screen is to read the first rule as on and the rest as off.
  await desligar((i) => i > 0);
  abrirTela('/admin-configuracoes');
  const salvar = await abrirSecao(/^Cartões e recebimentos: /);
  // Now the first is switched off as well, which the open screen doesn't know.
  await desligar(() => true);
  fireEvent.changeText(screen.getByLabelText('Taxa da máquina (%)'), '1,5');
  fireEvent.changeText(screen.getByLabelText('Taxa da máquina em 2x'), '5,25');
  expect(screen.getByLabelText('Crédito')).toBeChecked();
  fireEvent.press(salvar);
  await screen.findByText('Regras salvas');
  // The first rule stays off, though its fee was typed. The rest are all on: the set collapses
  // them to the single value 1.
  const [debito, ...credito] = await ligadas();
  expect(debito).toBe(0);
  expect(new Set(credito)).toEqual(new Set([1]));
});

it('what was typed stays while another section stops its save, and until it is saved', async () => {
  abrirTela('/admin-configuracoes');
  // Looked up anew each time, because the field goes and comes back with its section.
  const chave = async () => screen.findByLabelText('Chave PIX');
  const fecharAviso = async (titulo: string) => {
    await screen.findByText(titulo);
    fireEvent.press(screen.getByLabelText('Ok, entendi'));
    await sumir(titulo);
  };
  await abrirSecao(/^Diduramento: /);
  // An emptied key leaves the Pix details incomplete, and closing the section keeps them so.
  fireEvent.changeText(await chave(), '');
  fireEvent.press(screen.getByLabelText('Cancelar'));
  // Pressed in another section, but the save covers the Pix details too and is stopped by them.
  // The text typed right after the press must survive that.
  fireEvent.press(await abrirSecao(/^Avaliações: /));
  fireEvent.changeText(screen.getByDisplayValue(/^Sua opinião/), 'Conte como foi');
  await fecharAviso('Dados do PIX incompletos');
  expect(screen.getByDisplayValue('Conte como foi')).toBeOnTheScreen();
  expect(enviados()).toEqual([]);

  fireEvent.press(screen.getByLabelText('Cancelar'));
  const salvar = await abrirSecao(/^Diduramento: /);
  // Opened again, the field at fault is marked, although the save that found the fault was started
  // elsewhere.
  expect(await chave()).toHaveProp('aria-invalid', true);
  fireEvent.changeText(await chave(), 'pix@aurora.com.br');
  fireEvent.press(salvar);
  // Reviews have a request of their own, which this section's save doesn't send. The notice says
  // that something is still waiting there.
  await screen.findByText(/^O que você mudou em lembretes, cartões ou avaliações ainda não foi salvo/);
  await fecharAviso('Configurações salvas');
  fireEvent.press(screen.getByLabelText('Cancelar'));

  fireEvent.press(await abrirSecao(/^Avaliações: /));
  await fecharAviso('Configurações salvas');
  const [pedido] = servico.pedidos.filter(
    (p) => p.metodo === 'PUT' && p.caminho.endsWith('avaliacoes/config'),
  );
  // The text typed during the stopped save is what finally arrives.
  expect(pedido?.corpo).toMatchObject({ mensagem_avaliacao: 'Conte como foi' });
});

it('leaving the page with a change that was never saved asks first', async () => {
  abrirTela('/admin-configuracoes');
  await abrirSecao(/^Empresa: /);
  fireEvent.changeText(screen.getByLabelText('Nome da empresa'), 'Aurora Novo');
  // Closing the section asks nothing, since the draft is kept for as long as the page is open.
  // Leaving the page would lose it.
  fireEvent.press(screen.getByLabelText('Cancelar'));
  await sumir('Horário de funcionamento');
  fireEvent.press(screen.getByLabelText('Voltar para o painel'));
  await screen.findByText('Sair sem salvar?');
});

// The save is stopped while the section also holds unsaved hours. They must remain in place, with
// their own button still working.
it('a save that another section stops leaves no hours behind', async () => {
  abrirTela('/admin-configuracoes');
  await abrirSecao(/^Diduramento: /);
  fireEvent.changeText(await screen.findByLabelText('Chave PIX'), '');
  fireEvent.press(screen.getByLabelText('Cancelar'));
  const salvar = await abrirSecao(/^Empresa: /);
  fireEvent.press(await screen.findByLabelText('Domingo: fechado'));
  fireEvent.press(salvar);
  fireEvent.press(await screen.findByLabelText('Ok, entendi'));
  await sumir('Dados do PIX incompletos');
  // The Pix key is still empty, and that doesn't matter to the hours.
  fireEvent.press(screen.getByLabelText('Salvar horários'));
  expect(await screen.findByText('Horários salvos.')).toBeOnTheScreen();
});

it('hours that the service refuses after their section was closed hold no other section back, and stay', async () => {
  abrirTela('/admin-configuracoes');
  await abrirSecao(/^Empresa: /);
  fireEvent.press(await screen.findByLabelText('Domingo: fechado'));
  // The refusal is prepared but held back, so the section can be closed before the answer comes.
  const recusar = servico.segurar({
    caminho: '/horarios-funcionamento',
    metodo: 'PUT',
    status: 500,
    corpo: { error: 'Não deu' },
  });
  fireEvent.press(screen.getByLabelText('Salvar horários'));
  // Waits until the request has reached the service. Closing any earlier would be closing with
  // hours not yet handed over, which asks a question.
  await servico.ajustesUsados();
  fireEvent.press(screen.getByLabelText('Cancelar'));
  await sumir('Horário de funcionamento');
  recusar();
  await screen.findByText(/Não deu/);
  fireEvent.press(screen.getByLabelText('Ok, entendi'));
  // The refused hours are unsaved again, but they belong to another section, so this one has to
  // open and close without a question.
  await abrirSecao(/^Avaliações: /);
  fireEvent.press(screen.getByLabelText('Cancelar'));
  await sumir('Salvar alterações');
  expect(screen.queryByText('Sair sem salvar?')).toBeNull();
  // They are still there for another try, and go with the page only after a question.
  fireEvent.press(screen.getByLabelText('Voltar para o painel'));
  await screen.findByText('Sair sem salvar?');
  // Answers the question by staying on the page, and so keeps the hours.
  fireEvent.press(screen.getByLabelText('Voltar'));
  await sumir('Sair sem salvar?');
  await abrirSecao(/^Empresa: /);
  // Sunday still reads as open, as it was set before the refusal.
  await screen.findByLabelText('Domingo: aberto');
});

// The hours of all days are saved as one list, so sending the list as it was first read would undo
// the colleague's day.
it('opening hours that a colleague has changed meanwhile stay', async () => {
  const acesso = ['studio-aurora', servico.sessao('admin').token] as const;
  const horarios = () => buscarHorariosFuncionamentoAdminMobile(...acesso);
  abrirTela('/admin-configuracoes');
  await abrirSecao(/^Empresa: /);
  const domingo = await screen.findByLabelText('Domingo: fechado');
  const dela = { dia_semana: 2, hora_inicio: '07:15', hora_fim: '11:45' };
  // Replaces whatever day 2 had with a single interval that the screen has never read.
  const outros = (await horarios()).filter(({ dia_semana }) => dia_semana !== 2);
  await salvarHorariosFuncionamentoAdminMobile(...acesso, [...outros, dela]);
  fireEvent.press(domingo);
  fireEvent.press(screen.getByLabelText('Salvar horários'));
  await screen.findByText('Horários salvos.');
  const salvos = await horarios();
  // Day 2 holds the colleague's interval and no other, while day 0, the Sunday opened here, has
  // gained its one interval.
  expect(salvos.filter(({ dia_semana }) => dia_semana === 2)).toMatchObject([dela]);
  expect(salvos.filter(({ dia_semana }) => dia_semana === 0)).toHaveLength(1);
});

it('the deposit’s Pix and one reminder of several are sent as they were filled in', async () => {
  abrirTela('/admin-configuracoes');
  const salvar = await abrirSecao(/^Diduramento: /);
  const escrever = async (campo: string, texto: string) =>
    fireEvent.changeText(await screen.findByLabelText(campo), texto);
  // The kind of key is chosen before the key is typed. The key looks like a phone number, and the
  // choice must still be sent as made.
  fireEvent.press(await screen.findByLabelText('Aleatória'));
  await escrever('Chave PIX', '11977776666');
  await escrever('Favorecido', 'Bia Aurora');
  await escrever('Banco / instituição', 'Banco do Bairro');
  await escrever('Instruções ao cliente', 'Mande o comprovante');
  await escrever('Antecedência do lembrete 2', '5');
  fireEvent.press(salvar);
  await screen.findByText('Configurações salvas');
  const corpo = (fim: string) =>
    servico.pedidos.find(({ metodo, caminho }) => metodo === 'PUT' && caminho.endsWith(fim))?.corpo;
  expect(corpo('/configuracoes')).toMatchObject({
    pix_tipo_chave: 'aleatoria',
    pix_chave: '11977776666',
    pix_favorecido: 'Bia Aurora',
    pix_banco: 'Banco do Bairro',
    pix_instrucoes: 'Mande o comprovante',
  });
  // Compared exactly, so no further reminder may slip in. The 5 typed for the second becomes 5 ×
  // 60 = 300 minutes; the first wasn't touched and goes along with its 1440.
  expect(corpo('/lembrete-regras')).toEqual({
    ativo: 1,
    regras: [{ antecedencia_minutos: 1440 }, { antecedencia_minutos: 300 }],
  });
});
