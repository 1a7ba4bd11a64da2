/*
 * Checks the way of a professional's record through the form: `cadastroDe` reads it, `comNome` and
 * `comLogin` edit it, `problemaDaEtapa` may stop it, and `payloadCadastro` builds what is sent,
 * with the login settled beforehand by `loginDoCadastro`. A rule runs through the cases: a text
 * nobody touched goes back as stored, even in a form that would be refused or cleaned if typed.
 */
import type { Profissional } from '@/services/admin/equipe';

import {
  cadastroDe,
  comLogin,
  comNome,
  loginDoCadastro,
  mostraPagamento,
  novoCadastro,
  payloadCadastro,
  problemaDaEtapa,
  semSeparadorNoFim,
  tiraDoPainel,
  type Cadastro,
} from './cadastro';
import { payloadNovaSenha } from './senha';
import { jornadaEditorPadrao } from './semana';

/**
 * Holds values in uneven forms: a blank after the name, capitals and an @ in the login, ids as
 * text, repeated and zero, a decimal comma, and a payment day above 31. Many tests spread it, so a
 * change here moves several expectations.
 */
const ana: Profissional = {
  id: 7,
  nome: 'Ana Lima ',
  especialidade: 'Cabelo',
  telefone: '11 90000-0000',
  email: 'ana@exemplo.com',
  foto_url: 'ana.jpg',
  biografia: 'Desde 2010',
  login: 'Ana@Salao.com',
  tipo_acesso: 'empresa_admin',
  ativo: 1,
  instagram_url: 'https://instagram.com/ana',
  tiktok_url: 'https://www.tiktok.com/@ana.cabelo',
  facebook_url: 'https://facebook.com/ana.lima',
  whatsapp_publico: '5511955554444',
  servicos_ids: ['3', 3, 0, 5],
  comissao_servico_ativa: 1,
  comissao_servico_percentual: '12,5',
  comissao_pagamento_modo: 'mensal',
  comissao_pagamento_dia: '44',
};

test('a phone is corrected and nothing else changes', () => {
  const cadastro = { ...cadastroDe(ana), telefone: '11 91234-5678' };
  // The login is settled apart and passed in. The list includes Ana herself, and her own login
  // still comes back whole.
  const corpo = payloadCadastro(cadastro, loginDoCadastro(cadastro, [ana]), 'foto.jpg');
  // The service ids ['3', 3, 0, 5] become [3, 5]: text turns into a number, the repeated one
  // merges and zero is dropped. The product commission, absent from the record, is sent as false.
  expect(corpo).toMatchObject({
    nome: 'Ana Lima ',
    especialidade: 'Cabelo',
    telefone: '11 91234-5678',
    email: 'ana@exemplo.com',
    biografia: 'Desde 2010',
    instagram_url: 'https://instagram.com/ana',
    tiktok_url: 'https://www.tiktok.com/@ana.cabelo',
    facebook_url: 'https://facebook.com/ana.lima',
    whatsapp_publico: '5511955554444',
    login: 'Ana@Salao.com',
    senha: '',
    tipo_acesso: 'empresa_admin',
    ativo: true,
    servicos_ids: [3, 5],
    comissao_servico_percentual: 12.5,
    comissao_produto_ativa: false,
  });

  // A commission that is switched off keeps its percentage, here 40, and 7.5 survives the trip
  // through the form's text field.
  const comissoes = {
    telefone: '11 90000-0000',
    comissao_servico_ativa: false,
    comissao_servico_percentual: 40,
    comissao_produto_ativa: true,
    comissao_produto_percentual: 7.5,
    comissao_produto_base: 'lucro',
    comissao_pagamento_modo: 'mensal',
    comissao_pagamento_dia: 5,
  };
  expect(payloadCadastro(cadastroDe({ ...ana, ...comissoes }), '', '')).toMatchObject(comissoes);
});

test('a new password sends the whole record back, its texts as stored', () => {
  // The password keeps its outer blanks. An empty login is made from the name, and the stored day
  // '44' is brought down to 31.
  expect(payloadNovaSenha({ ...ana, login: '' }, ' senha ')).toMatchObject({
    nome: 'Ana Lima ',
    login: 'ana.lima',
    senha: ' senha ',
    foto_url: 'ana.jpg',
    tipo_acesso: 'empresa_admin',
    instagram_url: 'https://instagram.com/ana',
    comissao_servico_percentual: 12.5,
    comissao_pagamento_dia: 31,
  });
  expect(payloadNovaSenha({ id: 1 }, 'x').tipo_acesso).toBe('profissional');
});

test('a login follows the name until somebody types one; an untouched one stays as it is stored', () => {
  let novo = comNome(novoCadastro(), 'Bia Reis', [ana]);
  expect(novo.login).toBe('bia.reis');
  // Typing a login ends its link with the name, so the later 'Bianca Reis' leaves 'bia.r' alone.
  // Once the login is emptied, the save derives it from the current name.
  novo = comNome(comLogin(novo, 'Bia R'), 'Bianca Reis', [ana]);
  expect(novo.login).toBe('bia.r');
  expect(loginDoCadastro({ ...novo, login: '' }, [ana])).toBe('bianca.reis');
  expect(loginDoCadastro(comLogin(cadastroDe(ana), 'outra@salao'), [])).toBe('outrasalao');
  const comTelefone = { ...ana, login: '(11) 98765-4321' };
  expect(loginDoCadastro(cadastroDe(comTelefone), [])).toBe('(11) 98765-4321');
  // The first change cleans the whole login: the brackets go and the blank becomes a dot. Taking
  // the x away again leaves just the cleaned form of the stored login, and the stored one is put
  // back.
  const mudado = comLogin(cadastroDe(comTelefone), '(11) 98765-4321x');
  expect([mudado.login, comLogin(mudado, '11.98765-4321').login]).toEqual([
    '11.98765-4321x',
    '(11) 98765-4321',
  ]);
});

test('a login is typed with its separators, letter by letter; what is saved ends with none', () => {
  // Feeds one letter at a time to the result of the previous one, as a keyboard does. A text set
  // in one go would not show whether a separator survives until the next letter arrives.
  const digitar = (inicial: Cadastro, texto: string) =>
    [...texto].reduce((c, letra) => comLogin(c, c.login + letra), inicial);
  const salvo = (c: Cadastro) => loginDoCadastro(c, []);
  const novo = { ...novoCadastro(), nome: 'Ana Souza' };
  const casos = ['ana.souza', 'Ana Souza', 'ana._-souza', '.ana', 'ana.', 'ana_', '.'].map((texto) => {
    const c = digitar(novo, texto);
    return [c.login, semSeparadorNoFim(c).login, salvo(c)];
  });
  // Each row holds the login as typed, after `semSeparadorNoFim`, and as saved. Of several
  // separators in a row the last one stays, a leading one is dropped, and a lone '.' leaves
  // nothing, so the save falls back on the name.
  expect(casos).toEqual([
    ['ana.souza', 'ana.souza', 'ana.souza'],
    ['ana.souza', 'ana.souza', 'ana.souza'],
    ['ana-souza', 'ana-souza', 'ana-souza'],
    ['ana', 'ana', 'ana'],
    ['ana.', 'ana', 'ana'],
    ['ana_', 'ana', 'ana'],
    ['', '', 'ana.souza'],
  ]);

  // A stray blank behind an e-mail changes nothing, whether the field was left or not.
  const comEspaco = digitar(cadastroDe(ana), ' ');
  expect([salvo(comEspaco), semSeparadorNoFim(comEspaco).login]).toEqual(['Ana@Salao.com', 'Ana@Salao.com']);
  // Once letters follow the blank the login has really changed: capitals and the @ go, and the
  // blank turns into a dot.
  expect(salvo(digitar(cadastroDe(ana), ' br'))).toBe('anasalao.com.br');
  // A separator that was already stored at the end stays; only a typed one is removed.
  const comPonto = cadastroDe({ ...ana, login: 'ana.' });
  expect([semSeparadorNoFim(comPonto).login, salvo(comPonto)]).toEqual(['ana.', 'ana.']);
});

test('a role changes only when another is chosen', () => {
  // Gives the role that would be sent; without `escolhido` the form keeps what it read, so
  // 'Gerente' must return in its stored spelling.
  const papel = (tipo_acesso: string, escolhido?: Cadastro['tipoAcesso']) => {
    const inicial = cadastroDe({ ...ana, tipo_acesso });
    return payloadCadastro({ ...inicial, tipoAcesso: escolhido ?? inicial.tipoAcesso }, '', '').tipo_acesso;
  };
  expect([papel('empresa_admin'), papel('Gerente'), papel('ADMIN')]).toEqual([
    'empresa_admin',
    'Gerente',
    'ADMIN',
  ]);
  expect([papel('Gerente', 'admin'), papel('ADMIN', 'profissional')]).toEqual(['admin', 'profissional']);
});

// True needs both a loss and something to lose: the person was active with a role that opens the
// panel, and the save changes the role or switches her off. The one who was already off loses
// nothing.
test.each<[string, Partial<Profissional>, Partial<Cadastro>, boolean]>([
  ['an administrator becomes a professional', { tipo_acesso: 'Admin' }, { tipoAcesso: 'profissional' }, true],
  ['one in another word is switched off', { tipo_acesso: 'empresa_admin' }, { ativo: false }, true],
  ['a corrected phone', { tipo_acesso: 'admin' }, { telefone: '11 91234-5678' }, false],
  ['one who was off already', { tipo_acesso: 'admin', ativo: 0 }, { tipoAcesso: 'profissional' }, false],
  ['a professional is switched off', { tipo_acesso: 'profissional' }, { ativo: false }, false],
])('whose access to the panel a save takes away: %s', (_caso, guardado, mudanca, tira) => {
  expect(tiraDoPainel({ ...cadastroDe({ ...ana, ...guardado }), ...mudanca })).toBe(tira);
});

// An empty percentage passes, while a '%' sign or a minus does not. The payment day is checked for
// 'mensal' and ignored for 'individual'. For somebody who already has an id the password may be
// left empty, but six blanks are still refused.
test.each<[number, Partial<Cadastro>, string | undefined]>([
  [1, { nome: ' ' }, 'Informe o nome'],
  [1, { nome: 'Ana ' }, 'Nome incompleto'],
  [1, { nome: 'Ana Lima' }, undefined],
  [3, { percentualServico: '12,5' }, undefined],
  [3, { percentualServico: '12,5%' }, 'Comissão inválida'],
  [3, { percentualProduto: '-5' }, 'Comissão inválida'],
  [3, { percentualProduto: '' }, undefined],
  [3, { pagamento: 'mensal', diaPagamento: '' }, 'Dia de pagamento inválido'],
  [3, { pagamento: 'mensal', diaPagamento: '32' }, 'Dia de pagamento inválido'],
  [3, { pagamento: 'individual', diaPagamento: '32' }, undefined],
  [4, { nome: '**', senha: 'segredo' }, 'Login inválido'],
  [4, { nome: 'Ana Lima', senha: '      ' }, 'Senha muito curta'],
  [4, { nome: 'Ana Lima', id: 7, senha: '      ' }, 'Senha muito curta'],
  [4, { nome: 'Ana Lima', id: 7 }, undefined],
])('step %d with %p: %p', (etapa, campos, titulo) => {
  const cadastro = { ...novoCadastro(), ...campos };
  expect(problemaDaEtapa(etapa, cadastro, { equipe: [], dias: {} })?.titulo).toBe(titulo);
});

test('what is stored in another form stops no correction until it is changed itself', () => {
  // Both the single name and the day 44 would be refused if typed, yet all four steps let them
  // through while only the phone changes. Typing '44' counts as a change and is refused, although
  // the record says the same.
  const inicial = cadastroDe({ ...ana, nome: 'Ana ' });
  const problema = (etapa: number, campos: Partial<Cadastro>) =>
    problemaDaEtapa(etapa, { ...inicial, ...campos }, { equipe: [], dias: {} })?.titulo;
  expect([1, 2, 3, 4].map((etapa) => problema(etapa, { telefone: '11 91234-5678' }))).toEqual(
    Array(4).fill(undefined),
  );
  expect([problema(1, { nome: 'Bia' }), problema(3, { diaPagamento: '44' })]).toEqual([
    'Nome incompleto',
    'Dia de pagamento inválido',
  ]);
});

test('a week that nobody has changed stops nothing, a wrong one does', () => {
  // Every day here lacks its end time. The empty object in the next call stands for a week nobody
  // has touched, which passes.
  const dias = jornadaEditorPadrao().map((dia) => ({ ...dia, hora_fim: '' }));
  expect(problemaDaEtapa(2, novoCadastro(), { equipe: [], dias: {} })).toBeNull();
  expect(problemaDaEtapa(2, novoCadastro(), { equipe: [], dias })?.titulo).toBe('Revise a jornada');
});

test('without a commission the payment shows only once it has stopped a save', () => {
  expect(mostraPagamento(novoCadastro())).toBe(false);
  // With no commission active, this flag alone brings the payment fields into view, so that the
  // one to correct can be reached.
  expect(mostraPagamento({ ...novoCadastro(), pagamentoAVista: true })).toBe(true);
});
