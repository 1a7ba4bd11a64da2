/*
 * Pins down how a service is shown and found: when a promotion runs, what a card's texts say and
 * which services the filters keep. The cases hand in plain records and a fixed day, so no result
 * depends on the clock or the network. The records mix numbers, numeric text, nulls and blanks,
 * since the functions under test take them all.
 */
import type { Servico } from '@/services/admin/catalogo';
import type { Profissional } from '@/services/admin/equipe';

import { filtrarServicos, SEM_FILTROS, type FiltrosServicos } from './lista';
import { linhaProfissionais, precoMostrado, servicoTemPromocaoAtiva, subtitulo, textoSinal } from './servico';

const HOJE = '2026-03-18';

// A price that isn't above 0 settles the answer before the end is looked at. An end that can't be
// read leaves the promotion running.
test.each<[string, unknown, unknown, boolean]>([
  ['no price', 0, null, false],
  ['an empty price', '', HOJE, false],
  ['no end', '69.90', null, true],
  ['its last day', 69.9, HOJE, true],
  ['its last day, with a time and a zone behind it', 69.9, '2026-03-18T01:00:00Z', true],
  ['the day after', 69.9, '2026-03-17 23:59:00', false],
  ['an end written our way', 69.9, '05/12/2025', false],
  ['an end that is no date', 69.9, 'natal', true],
])('a promotion with %s', (_caso, preco, fim, vale) => {
  const servico = { preco_promocional: preco, promocao_ativa_ate: fim } as Servico;
  expect(servicoTemPromocaoAtiva(servico, HOJE)).toBe(vale);
});

test('a card tells price, length, deposit and who performs it', () => {
  const simples: Servico = { id: 1, categoria_nome: 'Cabelo', preco: '280.00', preco_promocional: 239.9, duracao_minutos: 150 }; // prettier-ignore
  const mechas: Servico = { id: 2, tipo_servico: 'personalizavel', preco: 50, preco_a_partir_de: 0, configuracoes_count: 9, sinal_tipo: 'percentual', sinal_valor: '12.50' }; // prettier-ignore
  expect(precoMostrado(simples, HOJE)).toEqual({
    texto: 'R$\u00a0239,90',
    aPartirDe: false,
    antes: 'R$\u00a0280,00',
  });
  // The 0 in preco_a_partir_de is a price like any other, so it wins over the 50 in preco.
  expect(precoMostrado(mechas, HOJE)).toEqual({ texto: 'R$\u00a00,00', aPartirDe: true, antes: null });
  expect([simples, mechas].map(subtitulo)).toEqual(['Cabelo · 150 min', 'Sem categoria · 9 config.']);
  expect([simples, mechas].map(textoSinal)).toEqual(['Não exige', '12.5%']);

  const equipe = ['Ana', 'Diego', 'Juliana', 'Rafael'].map(
    (nome, i) => ({ id: i + 1, nome }) as Profissional,
  );
  const linha = (profissionais_ids: unknown, profissionais_nomes = '') =>
    linhaProfissionais({ id: 1, profissionais_ids, profissionais_nomes } as Servico, equipe);
  // Names come in the team's order, not in that of the ids.
  expect(linha([4, 3, 2, 1])).toBe('Ana, Diego +2');
  // 9 and '9' count once, 0 and -1 not at all. Nobody in the team has the id 9, so only the number
  // of choices can be told.
  expect(linha([9, '9', 0, -1])).toBe('1 selecionado(s)');
  // Text isn't taken for a list of ids, so it counts as no choice.
  expect(linha('1,2')).toBe('Todos os profissionais');
  expect(linha([1], 'Ana Beatriz')).toBe('Ana Beatriz');
});

/**
 * Service 1 has its category as text and a blank photo, 3 has no name but a matching description,
 * and 4 has 'true' in ativo, which counts as inactive.
 */
const CATALOGO: Servico[] = [
  { id: 1, nome: 'Corte', preco: 45, duracao_minutos: 30, ativo: 1, categoria_id: '7', foto_url: ' ' },
  { id: 2, nome: 'Limpeza', categoria_nome: 'Estética', preco: '140.00', duracao_minutos: 45, ativo: false },
  { id: 3, nome: null, descricao: 'CORTE infantil', ativo: '1', destaque: 1, foto_url: 'x.jpg', preco: 0 },
  { id: 4, nome: 'Mechas', tipo_servico: 'personalizavel', preco_promocional: 10, ativo: 'true' },
];

// '45' finds 1 by its price and 2 by its minutes. Accents matter: 'estetica' misses what
// 'ESTÉTICA' finds.
test.each<[Partial<FiltrosServicos>, number[]]>([
  [{}, [1, 2, 3, 4]],
  [{ busca: '   ' }, [1, 2, 3, 4]],
  [{ busca: 'corte' }, [1, 3]],
  [{ busca: '45' }, [1, 2]],
  [{ busca: 'estetica' }, []],
  [{ busca: 'ESTÉTICA' }, [2]],
  [{ status: 'ativos' }, [1, 3]],
  [{ status: 'inativos' }, [2, 4]],
  [{ status: 'sem-foto' }, [1, 2, 4]],
  [{ status: 'com-foto' }, [3]],
  [{ status: 'destaque' }, [3]],
  [{ status: 'promocao' }, [4]],
  [{ categoria: 7 }, [1]],
  [{ categoria: 7, busca: 'limpeza' }, []],
])('the filter %j finds services in their order', (filtros, ids) => {
  expect(filtrarServicos(CATALOGO, { ...SEM_FILTROS, ...filtros }, HOJE).map(({ id }) => id)).toEqual(ids);
});
