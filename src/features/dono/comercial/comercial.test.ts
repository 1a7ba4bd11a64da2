import { tipoPix } from '@/lib/pix';
import type { ComissaoDono, Parceiro } from '@/services/dono/parceiros';

import { filtrarComissoes } from './comissoes/comissoes';
import { conferirParceiro, dadosDe, procurarParceiros, rascunhoDe, textoAcesso } from './parceiros/rascunho';
import { statusComissao, statusSolicitacao } from './situacoes';

const NOVO = { ...rascunhoDe(null), nome: ' Ana ', email: ' Ana@Exemplo.com ' };

test('a new partner is sent as typed, tidied up', () => {
  const rascunho = {
    ...NOVO,
    telefone: '(31) 99999-9999',
    codigo_indicacao: ' ana10 ',
    preco_sugerido: '49,90',
  };
  expect(conferirParceiro(rascunho, null)).toBeNull();
  expect(dadosDe(rascunho, null)).toEqual({
    nome: 'Ana',
    email: 'ana@exemplo.com',
    telefone: '31999999999',
    codigo_indicacao: 'ANA10',
    status: 'ativo',
    valor_base_mensal: '20',
    preco_minimo_venda: '40',
    preco_sugerido: '49.9',
    senha: '',
  });
});

test.each<[string, Partial<typeof NOVO>]>([
  ['Informe o nome do parceiro.', { nome: ' ', email: 'x' }],
  ['Informe um e-mail válido.', { email: 'ana@exemplo' }],
  ['A senha precisa ter pelo menos 6 caracteres.', { senha: '12345' }],
  ['Preço mínimo: confira o valor', { preco_minimo_venda: '1.200' }],
  ['Preço sugerido: confira o valor', { preco_sugerido: 'abc' }],
  ['', { preco_minimo_venda: '1.234,56', preco_sugerido: '' }],
])('%s', (falta, dados) => {
  expect(conferirParceiro({ ...NOVO, ...dados }, null)?.mensagem ?? '').toMatch(falta || /^$/);
});

test('amounts in thousands are read, and an untouched phone goes back whole', () => {
  const guardado = {
    nome: 'Caio Ferraz',
    email: 'caio@exemplo.com',
    telefone: '5531999998888',
    codigo_indicacao: 'CAIO7',
    status: 'inativo',
    valor_base_mensal: '25',
    preco_minimo_venda: '45',
    preco_sugerido: '49.9',
  };
  const parceiro: Parceiro = { id: 7, ...guardado };
  const rascunho = rascunhoDe(parceiro);
  expect(rascunho).toMatchObject({ telefone: '(31) 99999-8888', preco_sugerido: '49,90' });
  // What nobody touched goes back as it came.
  expect(dadosDe(rascunho, parceiro)).toEqual(guardado);
  expect(dadosDe({ ...rascunho, preco_minimo_venda: '1.234,56' }, parceiro)).toMatchObject({
    telefone: '5531999998888',
    preco_minimo_venda: '1234.56',
    status: 'inativo',
  });
  expect(dadosDe({ ...rascunho, telefone: '(31) 99999-7777' }, parceiro).telefone).toBe('31999997777');
  expect(dadosDe(rascunho, parceiro)).not.toHaveProperty('senha');
  const semEmail = { ...parceiro, email: 'caio@' };
  const falta = (email: string) => conferirParceiro({ ...rascunhoDe(semEmail), email }, semEmail)?.campo;
  expect(['caio@', 'caio@exemplo'].map(falta)).toEqual([undefined, 'email']);
  expect(procurarParceiros([parceiro], ' 9999 ')).toEqual([parceiro]);
  expect(procurarParceiros([parceiro], '(31)')).toEqual([]);
});

test('the access text greets by the first name and leaves the data as they are', () => {
  const texto = textoAcesso({ url_painel: 'https://x/p', email: 'a@b.c', senha: ' Q1 ' }, 'Ana Paula');
  expect(texto.split('\n')).toEqual([
    'Olá, Ana! Seu acesso de parceiro da QAV Duzava:',
    '',
    'Painel: https://x/p',
    'E-mail: a@b.c',
    'Senha:  Q1 ',
    '',
    'No primeiro acesso, troque a senha em "Alterar senha".',
  ]);
});

test('commissions are summed for the chosen partner, whatever state is shown', () => {
  const lista: ComissaoDono[] = [
    { id: 1, parceiro_id: 7, status: 'PENDENTE', valor_comissao: '10.5' },
    { id: 2, parceiro_id: 7, status: 'paga', valor_comissao: 20 },
    { id: 3, parceiro_id: 7, status: 'cancelada', valor_comissao: 40 },
    { id: 4, parceiro_id: 8, status: 'liberada', valor_comissao: 80 },
  ];
  const ver = (parceiro: string, filtro: 'abertas' | 'pagas' | 'todas') => {
    const { lista: vistas, ...somas } = filtrarComissoes(lista, { parceiro, filtro });
    return { ids: vistas.map(({ id }) => id), ...somas };
  };
  expect(ver('7', 'abertas')).toEqual({ ids: [1], aPagar: 10.5, jaPagas: 20 });
  expect(ver('7', 'todas')).toEqual({ ids: [1, 2, 3], aPagar: 10.5, jaPagas: 20 });
  expect(ver('', 'pagas')).toEqual({ ids: [2], aPagar: 90.5, jaPagas: 20 });
});

test('states and key types that the app doesn’t know', () => {
  expect(statusSolicitacao('Solicitado').rotulo).toBe('Aguardando');
  expect(statusComissao('em análise')).toEqual({ rotulo: 'Em análise', tom: 'cinza' });
  expect(statusComissao(null).rotulo).toBe('—');
  expect([tipoPix('cpf'), tipoPix('CPF'), tipoPix(undefined), tipoPix('constructor')]).toEqual(['CPF', 'Pix', 'Pix', 'Pix']); // prettier-ignore
});
