/*
 * Checks the functions that sort, filter and describe the team, and the text shown for its public
 * contacts. Three shared records hold the active flag as 1, '1' and 'true' and the access in
 * different spellings, so the expected ids also settle how each stored form is read. Most checks
 * are tables with one case a row, and no test changes the records.
 */
import type { Profissional } from '@/services/admin/equipe';

import {
  filtrarEquipe,
  linhaComissoes,
  linhaServicos,
  ordenarEquipe,
  textoEncontrados,
  textoEquipe,
  type FiltrosEquipe,
} from './equipe';
import { redeParaExibicao, type CampoRede } from './redes';

const ana: Profissional = {
  id: 1,
  nome: 'Ana',
  ordem: 2,
  ativo: 1,
  tipo_acesso: 'Admin',
  telefone: '(11) 97100-2080',
};
const bia: Profissional = {
  id: 2,
  nome: 'Bia',
  ordem: 1,
  ativo: '1',
  servicos_nomes: 'Corte masculino, Barba',
};
const eva: Profissional = {
  id: 3,
  nome: 'Eva',
  ativo: 'true',
  tipo_acesso: 'empresa_admin',
  especialidade: 'Estética',
};

// Ágata and Eva have no order and count as 0, so their names decide, with Á before E as Portuguese
// sorts them. Bia's 1 and Ana's 2 follow.
test("order: the company's own, a missing one first, then by name", () =>
  expect(ordenarEquipe([ana, bia, eva, { id: 4, nome: 'Ágata' }]).map((p) => p.id)).toEqual([4, 3, 2, 1]));

// Case and outer spaces of the search don't matter, accents and punctuation do: 'estetica' misses
// 'Estética', and '1197100' misses '(11) 97100-2080'.
test.each<[Partial<FiltrosEquipe>, number[]]>([
  [{}, [1, 2, 3]],
  [{ status: 'ativos' }, [1, 2]],
  [{ status: 'inativos' }, [3]],
  [{ acesso: 'admin' }, [1]],
  [{ acesso: 'profissional' }, [2]],
  [{ busca: ' CORTE ' }, [2]],
  [{ busca: 'estetica' }, []],
  [{ busca: '97100' }, [1]],
  [{ busca: '1197100' }, []],
])('filter %p', (filtros, ids) =>
  expect(
    filtrarEquipe([ana, bia, eva], { status: 'todos', acesso: 'todos', busca: '', ...filtros }).map(
      (p) => p.id,
    ),
  ).toEqual(ids),
);

test('counts agree with their words', () => {
  expect([0, 1, 2].map(textoEncontrados)).toEqual([
    '0 profissionais encontrados',
    '1 profissional encontrado',
    '2 profissionais encontrados',
  ]);
  expect(textoEquipe(1, 0)).toBe('1 ativo · 0 cadastrados');
});

// A count of null or 0 gives way to the number of names, so 'Corte' with null is one service.
test.each([
  ['Corte, Barba', 2, 'Corte, Barba'],
  ['Corte, Barba, Escova', 5, 'Corte, Barba +3'],
  ['', 3, '3 serviços vinculados'],
  [null, '1', '1 serviço vinculado'],
  ['Corte', null, 'Corte'],
  ['', 0, 'Sem serviços vinculados'],
])('services %p, %p: %s', (servicos_nomes, servicos_count, linha) =>
  expect(linhaServicos({ id: 1, servicos_nomes, servicos_count })).toBe(linha),
);

// '12,50' loses its last zero, the unreadable 'x' becomes 0, and a monthly payment without a day
// shows day 1.
test('commissions, as stored in any form', () => {
  expect(linhaComissoes({ id: 1 })).toBe('Serviços: inativa · Produtos: inativa · Pagamento: individual');
  expect(
    linhaComissoes({
      id: 1,
      comissao_servico_ativa: 1,
      comissao_servico_percentual: '12,50',
      comissao_produto_ativa: true,
      comissao_produto_percentual: 'x',
      comissao_produto_base: 'lucro',
      comissao_pagamento_modo: 'mensal',
    }),
  ).toBe('Serviços: 12,5% · Produtos: 0% sobre Margem de lucro · Pagamento: mensal, dia 1');
});

test.each<[CampoRede, string, string]>([
  ['instagram_url', 'https://www.Instagram.com/ana.lima/', '@ana.lima'],
  ['instagram_url', 'https://www.instagram.com/ana.lima?igsh=x', '@ana.lima'],
  ['instagram_url', 'instagram.com/ana.lima', '@ana.lima'],
  ['instagram_url', 'www.instagram.com/p/ana', 'www.instagram.com/p/ana'],
  ['instagram_url', '@ana.lima', '@ana.lima'],
  ['instagram_url', '@@ana.lima', '@ana.lima'],
  ['instagram_url', ' ', ''],
  ['tiktok_url', 'http://tiktok.com/@ana', '@ana'],
  ['facebook_url', 'https://facebook.com/salao', 'salao'],
  [
    'facebook_url',
    'https://www.facebook.com/profile.php?id=100012',
    'https://www.facebook.com/profile.php?id=100012',
  ],
  ['whatsapp_publico', '+55 (11) 97100-2080', '(11) 97100-2080'],
  ['whatsapp_publico', '(55) 3222-1000', '(55) 3222-1000'],
  ['whatsapp_publico', '12-345', '12345'],
])('%s %s shows as %s, and so again after it was saved', (campo, valor, texto) => {
  expect(redeParaExibicao(campo, valor)).toBe(texto);
  // The form is filled with the shown text and sends it back, so showing it a second time must
  // change nothing.
  expect(redeParaExibicao(campo, texto)).toBe(texto);
});
