import { fireEvent, screen, waitFor, within } from '@testing-library/react-native';

import {
  atualizarProfissionalAdminMobile,
  criarProfissionalAdminMobile,
  listarProfissionaisAdminMobile,
  type ProfissionalPayload,
} from '@/services/admin/equipe';
import {
  listarJornadasProfissionaisAdminMobile,
  salvarBloqueioProfissionalAdminMobile,
  salvarHorarioProfissionalAdminMobile,
} from '@/services/admin/jornadas';
import { abrirTela, tudoLido } from '@/testes/abrirTela';
import { tecla, tocar, tudoFeito } from '@/testes/tocar';

import { usarServico } from '../../../local-service/paraTestes';
import { novoBloqueio, payloadBloqueio } from './bloqueios';

// The calls are logged on the phone; here they would bury the results.
beforeEach(() => void jest.spyOn(console, 'log').mockImplementation(() => {}));

const servico = usarServico({ agora: '2026-03-18T10:07' });

const escrever = async (campo: string, texto: string) =>
  fireEvent.changeText(await screen.findByLabelText(campo), texto);
const enviados = (metodo: string, caminho: string) =>
  servico.pedidos.filter((p) => p.metodo === metodo && p.caminho.includes(caminho));

/** The wizard's key does something else on each step. */
async function irPara(etapa: number, tecla: string | RegExp) {
  await tocar(tecla);
  await screen.findByText(`Etapa ${etapa}`);
}

async function abrirOpcoes(nome: string, acao: string) {
  abrirTela('/admin-profissionais');
  await tocar(`Opções de ${nome}`);
  await tocar(acao);
}

test('hours that were never read are not sent with a corrected phone, nor told as saved', async () => {
  servico.ajustar({ caminho: '/profissionais-horarios', status: 500, vezes: 2 });
  await abrirOpcoes('Rafael Lima', 'Editar dados');
  await escrever('Telefone', '11 91234-5678');
  await irPara(4, /^Etapa 4/);
  await tocar('Concluir cadastro');
  expect(await screen.findByText('Profissional atualizado')).toBeTruthy();
  expect(screen.getByText(/A jornada não pôde ser lida/)).toBeTruthy();
  expect(enviados('PUT', '/profissionais/2')).toHaveLength(1);
  expect(enviados('POST', 'aplicar-semanal')).toHaveLength(0);
});

test('whoever taps another action while the first is being read gets the last', async () => {
  abrirTela('/admin-profissionais');
  await tocar('Opções de Ana Beatriz');
  const segurar = async (acao: string) => {
    const soltar = servico.segurar({ caminho: 'mobile-admin/profissionais$', metodo: 'GET' });
    await tocar(acao);
    await servico.ajustesUsados();
    return soltar;
  };
  const soltarPrimeira = await segurar('Editar dados');
  const soltarUltima = await segurar('Serviços e comissões');
  soltarPrimeira();
  // Its key tells when the first has been read.
  await waitFor(async () => expect(await tecla('Editar dados')).not.toBeBusy());
  soltarUltima();
  expect(await screen.findByText('Serviços realizados')).toBeTruthy();
});

test('a week saved late leaves the colleague opened meanwhile alone, and says whose it was', async () => {
  await abrirOpcoes('Ana Beatriz', 'Jornada');
  const soltar = servico.segurar({ caminho: 'aplicar-semanal' });
  await tocar('Salvar jornada semanal');
  fireEvent(screen.getByText('Horários e disponibilidade'), 'requestClose');
  await tocar('Opções de Rafael Lima');
  await tocar('Jornada');
  await screen.findByText('Profissional selecionado');
  soltar();
  expect(await screen.findByText('Os horários e intervalos de Ana Beatriz foram atualizados.')).toBeTruthy();
  expect(screen.getByText('Profissional selecionado')).toBeTruthy();
  expect(enviados('POST', 'aplicar-semanal')).toMatchObject([{ corpo: { profissional_id: 1 } }]);
});

test.each([
  {
    onde: 'the weekly hours',
    abrir: () => abrirOpcoes('Ana Beatriz', 'Jornada'),
    domingo: 'Domingo: Folga',
    salvar: ['Salvar jornada semanal'],
    salvo: 'Jornada salva',
  },
  {
    onde: 'the registration',
    abrir: async () => {
      await abrirOpcoes('Ana Beatriz', 'Editar dados');
      await irPara(2, 'Continuar');
    },
    domingo: 'Domingo: Folga',
    salvar: [/^Etapa 4/, 'Concluir cadastro'],
    salvo: 'Profissional atualizado',
  },
  {
    onde: 'the page of hours alone',
    abrir: async () => {
      abrirTela('/admin-jornadas');
      await tocar('Jornada semanal');
    },
    domingo: 'Domingo: Sem expediente',
    salvar: ['Aplicar jornada semanal'],
    salvo: 'Jornada semanal aplicada com sucesso.',
  },
])('$onde: a save leaves alone the weekdays that only a colleague has changed', async (caso) => {
  const { slug, token } = servico.sessao('admin');
  const colega = (dia_semana: number, hora_fim: string) => {
    const dia = { profissional_id: 1, dia_semana, hora_inicio: '10:00', hora_fim, ativo: true };
    return salvarHorarioProfissionalAdminMobile(slug!, token!, dia);
  };
  await colega(5, '24:00');
  await caso.abrir();
  await tocar(caso.domingo, 'switch');
  // Changed back: it is saved as it stands here.
  for (let vez = 0; vez < 2; vez++) await tocar(/^Segunda: /, 'switch');
  await colega(1, '12:00');
  await colega(4, '15:00');
  // Then the page reads them again.
  servico.ajustar({ caminho: 'aplicar-semanal', status: 422, corpo: { error: 'Agenda fechada.' } });
  for (const tecla of caso.salvar) await tocar(tecla);
  await screen.findByText(/Agenda fechada\.$/);
  await tocar('Ok, entendi');
  await tudoLido();
  for (const tecla of caso.salvar) await tocar(tecla);
  await screen.findByText(caso.salvo);
  const semana = await listarJornadasProfissionaisAdminMobile(slug!, token!, 1);
  const guardado = (dia: number) => semana.find(({ dia_semana }) => dia_semana === dia);
  expect([0, 1].map((dia) => guardado(dia)?.ativo)).toEqual([true, false]);
  expect([4, 5].map((dia) => guardado(dia)?.hora_fim)).toEqual(['15:00', '24:00']);
});

test('when only the hours are refused, the next save goes on with the same person', async () => {
  abrirTela('/admin-profissionais');
  await tocar('Novo');
  await escrever('Nome e sobrenome', 'Lia Prado');
  for (const etapa of [2, 3, 4]) await irPara(etapa, 'Continuar');
  await escrever('Senha inicial', 'segredo');
  await tocar(/^Administrador/, 'radio');
  servico.ajustar({ caminho: 'aplicar-semanal', status: 422, corpo: { error: 'Agenda fechada.' } });
  await tocar('Concluir cadastro');
  expect(await screen.findByText(/a jornada ainda precisa ser concluída: Agenda fechada\./)).toBeTruthy();
  await tocar('Ok, entendi');
  expect(screen.getByText('Editar profissional')).toBeTruthy();
  await irPara(4, /^Etapa 4/);
  await tocar('Concluir cadastro');
  expect(await screen.findByText('Profissional atualizado')).toBeTruthy();
  expect(enviados('POST', 'mobile-admin/profissionais').map((p) => p.caminho.split('/').at(-1))).toEqual([
    'profissionais',
    'aplicar-semanal',
    'aplicar-semanal',
  ]);
  expect(enviados('POST', 'mobile-admin/profissionais')[0]!.corpo).toMatchObject({ tipo_acesso: 'admin' });
});

test('after a lost answer a colleague of the same name is named, and never overwritten', async () => {
  abrirTela('/admin-profissionais');
  await tocar('Novo');
  await escrever('Nome e sobrenome', 'Lia Prado');
  for (const etapa of [2, 3, 4]) await irPara(etapa, 'Continuar');
  await escrever('Senha inicial', 'segredo');
  const { slug, token } = servico.sessao('admin');
  // Somebody else enters her from another phone.
  const colega = { nome: 'Lia Prado', login: 'lia.outra', senha: 'dela-mesma', especialidade: 'Unhas' };
  await criarProfissionalAdminMobile(slug!, token!, colega as ProfissionalPayload);
  servico.ajustar({ caminho: '/profissionais', metodo: 'POST', status: 504 });
  await tocar('Concluir cadastro');
  expect(await screen.findByText(/Antes de repetir, confira a equipe\./)).toBeTruthy();
  await tocar('Ok, entendi');
  await tocar('Concluir cadastro');
  expect(await screen.findByText(/Já existe: Lia Prado · Unhas/)).toBeTruthy();
  await tocar('Voltar');
  expect([enviados('PUT', '/profissionais'), enviados('POST', 'aplicar-semanal')]).toEqual([[], []]);
  expect(enviados('POST', '/profissionais')).toHaveLength(2);
});

test('an absence removed while it is being changed leaves a form for a new one', async () => {
  await abrirOpcoes('Juliana Prado', 'Bloqueio');
  await tocar('Editar bloqueio');
  expect(await screen.findByText('Atualizar bloqueio')).toBeTruthy();
  await tocar('Excluir bloqueio');
  await tocar('Excluir');
  expect(await screen.findByText('Bloqueio excluído')).toBeTruthy();
  await tocar('Ok, entendi');
  await tocar('Salvar bloqueio');
  expect(await screen.findByText('Bloqueio criado')).toBeTruthy();
  expect(enviados('POST', '/profissionais-bloqueios')).toMatchObject([{ corpo: { profissional_id: 3 } }]);
});

test('what ends late in the list of absences leaves alone what the form shows by then', async () => {
  const { slug, token } = servico.sessao('admin');
  const folga = { ...novoBloqueio(3, '2026-04-10'), motivo: 'Consulta' };
  await salvarBloqueioProfissionalAdminMobile(slug!, token!, payloadBloqueio(folga), null);
  await abrirOpcoes('Juliana Prado', 'Bloqueio');
  await tocar('Editar bloqueio');
  await screen.findByText('Atualizar bloqueio');
  const excluir = servico.segurar({ caminho: '/profissionais-bloqueios/', metodo: 'DELETE' });
  await tocar('Excluir bloqueio');
  await tocar('Excluir');
  const motivo = async () => (await screen.findByLabelText('Motivo / observação')).props.value as string;
  const antes = await motivo();
  fireEvent.press(screen.getAllByRole('button', { name: 'Editar bloqueio' })[0]!);
  await waitFor(async () => expect(await motivo()).not.toBe(antes));
  const depois = await motivo();
  excluir();
  expect(await screen.findByText('Bloqueio excluído')).toBeTruthy();
  await tocar('Ok, entendi');
  expect(await motivo()).toBe(depois);

  // One that is still being read doesn't take the place of what is typed meanwhile.
  const ler = servico.segurar({ caminho: '/profissionais-bloqueios$', metodo: 'GET' });
  await tocar('Editar bloqueio');
  await escrever('Motivo / observação', 'Feriado');
  ler();
  await tudoFeito();
  expect(await motivo()).toBe('Feriado');
});

test('a taken login brings its suggestions, and the one tapped is saved', async () => {
  await abrirOpcoes('Camila Torres', 'Editar dados');
  await irPara(4, /^Etapa 4/);
  await escrever('Login', 'diego.sales');
  await tocar('Concluir cadastro');
  expect(await screen.findByText('Este login já está em uso.')).toBeTruthy();
  await tocar('Ok, entendi');
  const [sugestao] = await screen.findAllByRole('button', { name: /^Usar o login/ });
  const login = within(sugestao!).getByText(/diego/).props.children;
  fireEvent.press(sugestao!);
  await tocar('Concluir cadastro');
  await screen.findByText('Profissional atualizado');
  await waitFor(() => expect(enviados('PUT', '/profissionais/4').at(-1)?.corpo).toMatchObject({ login }));
});

test('nobody shuts an administrator out unasked', async () => {
  await abrirOpcoes('Ana Beatriz', 'Excluir');
  await screen.findByText(/Ana Beatriz não vai mais entrar no painel da empresa\./);
  await tocar('Voltar');
  await tocar('Opções de Ana Beatriz');
  await tocar('Editar dados');
  await irPara(4, /^Etapa 4/);
  await tocar(/^Profissional, Acessa/, 'radio');
  await tocar('Concluir cadastro');
  await screen.findByText(/^Ana Beatriz não vai mais entrar no painel da empresa\./);
  expect(enviados('PUT', '/profissionais/1')).toEqual([]);
  await tocar('Tirar o acesso');
  await screen.findByText('Profissional atualizado');
  expect(enviados('PUT', '/profissionais/1')).toMatchObject([{ corpo: { tipo_acesso: 'profissional' } }]);
});

test('hours and commissions are sent as they were filled in, each in its own place', async () => {
  abrirTela('/admin-profissionais');
  await tocar('Novo');
  await escrever('Nome e sobrenome', 'Bela Rios');
  await irPara(2, 'Continuar');
  await tocar(/^Terça/);
  await escrever('Início', '07:10');
  await escrever('Fim', '16:20');
  if (screen.queryByRole('switch', { name: 'Sem intervalo' })) await tocar('Sem intervalo', 'switch');
  await escrever('Saída', '11:30');
  await escrever('Volta', '12:40');
  await irPara(3, 'Continuar');
  // What is typed switches its commission on.
  await escrever('Comissão de serviços', '35');
  await escrever('Comissão de produtos', '7,5');
  await tocar('Margem de lucro', 'radio');
  await tocar('Agrupado mensal', 'radio');
  await escrever('Dia do pagamento', '5');
  await irPara(4, 'Continuar');
  await escrever('Senha inicial', 'segredo');
  await tocar('Concluir cadastro');
  await screen.findByText('Profissional cadastrado');
  expect(enviados('POST', 'mobile-admin/profissionais')[0]?.corpo).toMatchObject({
    comissao_servico_ativa: true,
    comissao_servico_percentual: 35,
    comissao_produto_ativa: true,
    comissao_produto_percentual: 7.5,
    comissao_produto_base: 'lucro',
    comissao_pagamento_modo: 'mensal',
    comissao_pagamento_dia: 5,
  });
  const terca = {
    hora_inicio: '07:10',
    hora_fim: '16:20',
    intervalo_inicio: '11:30',
    intervalo_fim: '12:40',
  };
  expect(enviados('POST', 'aplicar-semanal')[0]?.corpo).toMatchObject({
    jornadas: expect.arrayContaining([expect.objectContaining({ dia_semana: 2, ativo: true, ...terca })]),
  });
});

test('a new password leaves alone what a colleague has changed meanwhile', async () => {
  await abrirOpcoes('Rafael Lima', 'Mudar senha');
  await escrever('Nova senha', 'segredo2');
  await escrever('Confirmar nova senha', 'segredo2');
  const { slug, token } = servico.sessao('admin');
  const rafael = async () =>
    (await listarProfissionaisAdminMobile(slug!, token!)).find(({ id }) => Number(id) === 2)!;
  const dele = { telefone: '11955554444', comissao_servico_percentual: 33, ativo: false };
  await atualizarProfissionalAdminMobile(slug!, token!, 2, {
    ...(await rafael()),
    ...dele,
  } as ProfissionalPayload);
  await tocar('Salvar nova senha');
  await screen.findByText('Senha atualizada');
  expect(
    screen.getByText(/só pode ser usado pelo profissional quando o cadastro estiver ativo/),
  ).toBeTruthy();
  expect(enviados('PUT', '/profissionais/2').at(-1)?.corpo).toMatchObject({ ...dele, senha: 'segredo2' });
});
