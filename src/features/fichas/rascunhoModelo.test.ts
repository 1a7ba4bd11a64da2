/*
 * Tests the model editor's draft as pure functions: reading a saved model, finding the first
 * fault, handling price against deduction, and editing the question list. Nearly all cases start
 * from one shared draft and lay a few fields over it or run edits through the reducer, which
 * returns new drafts and leaves the shared one as it was.
 */
import type { ModeloFicha } from '@/services/fichas';

import {
  criarRascunho,
  editarRascunho,
  explicacaoAvaliacao,
  novaPergunta,
  payloadModelo,
  problemaDoRascunho,
  type RascunhoModelo,
} from './rascunhoModelo';

/**
 * The values are uneven on purpose of the checks: a padded name, a validity in decimal text and an
 * inactive flag. Question ids 7 and 8 become the uids "e7" and "e8" used further down.
 */
const modelo: ModeloFicha = {
  id: 4,
  nome: ' Mechas ',
  descricao: 'Antes de descolorir',
  validade_dias: '90.00',
  fotos_modo: 'obrigatoria',
  fotos_minimo: 3,
  observacoes_gerais: 'À luz natural',
  ativo: false,
  avaliacao_duracao_minutos: 30,
  avaliacao_valor: 12.5,
  avaliacao_abater: true,
  perguntas: [
    { id: 7, titulo: 'Alergia?', ajuda: '', tipo: 'sim_nao', obrigatoria: true, opcoes: [] },
    {
      id: 8,
      titulo: 'Cabelo',
      ajuda: '',
      tipo: 'selecao_multipla',
      obrigatoria: false,
      opcoes: ['Liso', 'Crespo'],
    },
  ],
};
const rascunho = criarRascunho(modelo);
/**
 * Overrides fields directly, without the reducer, so the rule that a zero price clears the
 * deduction doesn't run here.
 */
const com = (campos: Partial<RascunhoModelo>) => ({ ...rascunho, ...campos });

test('a model comes back as it was read', () => {
  expect(rascunho).toMatchObject({ validade: '90', fotosMinimo: '3', avValor: '12,50' });
  expect(payloadModelo(rascunho)).toEqual({
    nome: ' Mechas ',
    descricao: 'Antes de descolorir',
    validade_dias: '90',
    fotos_modo: 'obrigatoria',
    fotos_minimo: '3',
    observacoes_gerais: 'À luz natural',
    ativo: false,
    avaliacao_duracao_minutos: 30,
    avaliacao_valor: 12.5,
    avaliacao_abater: true,
    perguntas: modelo.perguntas,
  });
  // The cast lets numbers and undefined through the type. A 0 means inactive, while an undefined
  // flag falls back to active.
  const ativo = (valor: unknown) => criarRascunho({ ...modelo, ativo: valor as boolean }).ativo;
  expect([0, 1, undefined].map(ativo)).toEqual([false, true, true]);
});

test('the first fault is told', () => {
  // A single-choice question starts with two blank options, which don't count as options once
  // trimmed.
  const pergunta = { ...novaPergunta('selecao_unica'), titulo: 'Tipo' };
  // Each row pairs changed fields with the expected message; an empty text means the draft may be
  // saved. The second row has two faults and expects the name's, which fixes the order. The limits
  // 20 and 600 pass, while 21, 4 and 601 don't.
  const casos: [Partial<RascunhoModelo>, string][] = [
    [{}, ''],
    [{ nome: '  ', perguntas: [] }, 'Informe o nome da ficha.'],
    [{ perguntas: [] }, 'Adicione pelo menos uma pergunta.'],
    [{ perguntas: [pergunta, novaPergunta('data')] }, 'A pergunta 2 está sem enunciado.'],
    [
      { perguntas: [{ ...pergunta, opcoes: ['Liso', ' ', ''] }] },
      'A pergunta 1 precisa de pelo menos 2 opções.',
    ],
    [{ fotosMinimo: '20' }, ''],
    [{ fotosMinimo: '21' }, 'Cada ficha guarda até 20 fotos: o mínimo não pode passar disso.'],
    [{ fotosMinimo: '21', fotosModo: 'opcional' }, ''],
    [{ avDuracao: '4' }, 'O tempo da avaliação deve ficar entre 5 e 600 minutos.'],
    [{ avDuracao: '601' }, 'O tempo da avaliação deve ficar entre 5 e 600 minutos.'],
    [{ avDuracao: '600', avValor: '1.234,56' }, ''],
    [{ avValor: '12,5,0' }, 'Informe um valor de avaliação válido.'],
    [{ avValor: '1.200' }, 'Informe um valor de avaliação válido.'],
    [{ avValor: '-20' }, 'Informe um valor de avaliação válido.'],
  ];
  for (const [campos, texto] of casos) expect(problemaDoRascunho(com(campos))?.mensagem ?? '').toBe(texto);
});

test('a free evaluation deducts nothing, also after its price changed again', () => {
  // Typing "0,00" clears the flag in the draft itself, which is why a later price of 10 doesn't
  // bring the deduction back.
  const gratis = editarRascunho(rascunho, { tipo: 'campos', campos: { avValor: '0,00' } });
  expect(payloadModelo(gratis)).toMatchObject({ avaliacao_valor: 0, avaliacao_abater: false });
  expect(explicacaoAvaliacao(gratis)).toBe('A avaliação dura 30 min e é gratuita.');
  expect(editarRascunho(gratis, { tipo: 'campos', campos: { avValor: '10' } }).avAbater).toBe(false);
  // An empty price reads as null, not 0, so the deduction stays on and the sentence speaks of the
  // service's price.
  const semPreco = com({ avValor: '', avDuracao: '' });
  expect(payloadModelo(semPreco)).toMatchObject({ avaliacao_valor: null, avaliacao_abater: true });
  expect(explicacaoAvaliacao(semPreco)).toBe(
    'A avaliação usa o tempo do serviço de avaliação e custa o preço do serviço de avaliação. Se a cliente fizer o serviço depois, o valor pago na avaliação é abatido no encerramento do atendimento, na Duzava.',
  );
});

test('questions are moved, copied, retyped and removed by their key', () => {
  // The question at index 1 goes to 0. Repeating the move would target -1, so the list stays as it
  // is.
  const trocada = editarRascunho(rascunho, { tipo: 'mover', uid: 'e8', passo: -1 });
  expect(trocada.perguntas.map((p) => p.id)).toEqual([8, 7]);
  expect(editarRascunho(trocada, { tipo: 'mover', uid: 'e8', passo: -1 }).perguntas).toEqual(
    trocada.perguntas,
  );
  const copiada = editarRascunho(rascunho, { tipo: 'duplicar', uid: 'e7' });
  // The copy sits right after its source and has a null id, as it isn't saved yet.
  expect(copiada.perguntas.map((p) => p.id)).toEqual([7, null, 8]);
  expect(new Set(copiada.perguntas.map((p) => p.uid)).size).toBe(3);

  const texto = editarRascunho(rascunho, { tipo: 'tipo', uid: 'e8', novo: 'texto_curto' });
  // Options leave the payload when the type has none, yet stay in the draft; switching back below
  // finds them again.
  expect(payloadModelo(texto).perguntas[1]).toMatchObject({ tipo: 'texto_curto', opcoes: [] });
  const devolta = editarRascunho(texto, { tipo: 'tipo', uid: 'e8', novo: 'selecao_unica' });
  expect(devolta.perguntas[1]?.opcoes).toEqual(['Liso', 'Crespo']);
  const nova = editarRascunho(rascunho, { tipo: 'tipo', uid: 'e7', novo: 'selecao_unica' });
  // A yes/no question had no options, so the switch fills in two blanks to type in.
  expect(nova.perguntas[0]?.opcoes).toEqual(['', '']);
  expect(editarRascunho(rascunho, { tipo: 'remover', uid: 'e7' }).perguntas.map((p) => p.id)).toEqual([8]);
});
