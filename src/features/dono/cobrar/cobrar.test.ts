/*
 * Pins down the logic behind the charging tab without drawing a screen: filling in the collection
 * text, filtering and ticking companies, changing a composition, building what is sent, wording
 * the question before it, and reading a send's progress. The tables spread a few changed fields
 * over a base object, so a row names only what matters to its case.
 */
import type { EmpresaInadimplente } from '@/services/dono/mensagens';

import {
  ABERTURA_CAMPANHA,
  cobrarEmpresas,
  envioDe,
  INICIAL,
  perguntaEnvio,
  textoDe,
  trocarTipo,
  type Composicao,
} from './enviar/composicao';
import { detalheDestino, progresso } from './historico/envios';
import { alternarTodas, comWhatsapp, filtrar, filtrosDe, renderizarLocal } from './inadimplentes';

/**
 * The name contains `$&`, which `String.replace` would expand in a replacement string, so it shows
 * whether names are inserted literally. With an open total of 0, `{valor}` falls back to the
 * monthly fee, given as text: '289.9' becomes R$ 289,90.
 */
const EMPRESA: EmpresaInadimplente = {
  empresa_id: 3,
  nome: 'Espaço $& Rosa',
  responsavel_nome: 'Rosana Pires',
  em_aberto_total: 0,
  valor_mensal: '289.9',
  vencimento_mais_antigo: '2025-12-08',
  dias_atraso: 9,
  url_painel: 'https://x/rosa',
};

// A repeated placeholder is filled each time, and a missing name or date gets a wording that still
// reads well. Blank lines at the ends go, and longer runs shrink to one. In the last row
// `{Empresa}` and `{outro}` stay, as case matters and unknown names are left alone, while a
// `{link}` brought in by the company's name is itself filled.
test.each<[string, Partial<EmpresaInadimplente>, string]>([
  ['{responsavel}, {empresa}: {valor}', {}, 'Rosana, Espaço $& Rosa: R$\u00a0289,90'],
  ['{valor} {valor}', { em_aberto_total: 50 }, 'R$\u00a050,00 R$\u00a050,00'],
  ['Oi {responsavel}!', { responsavel_nome: null }, 'Oi tudo bem!'],
  ['{vencimento} ({dias_atraso})', {}, '08/12/2025 (9)'],
  [
    '{vencimento} ({dias_atraso})',
    { vencimento_mais_antigo: null, dias_atraso: null },
    'a data combinada (0)',
  ],
  ['\n\nA\n\n\n\n{pix}\n', { pix_copia_cola: '0002' }, 'A\n\nPix copia e cola:\n0002'],
  ['{pix}', {}, 'Para pagar, acesse o painel da sua empresa, menu Assinatura, e gere o Pix: https://x/rosa'],
  ['{Empresa} {outro} {empresa}', { nome: '{link}' }, '{Empresa} {outro} https://x/rosa'],
])('the collection text %j for %j', (texto, dados, esperado) => {
  expect(renderizarLocal(texto, { ...EMPRESA, ...dados })).toBe(esperado);
});

test('companies are chosen by filter, and those beyond reach never', () => {
  const lista: EmpresaInadimplente[] = [
    { empresa_id: 1, assinatura_status: 'vencida', whatsapp_valido: 1 },
    { empresa_id: 2, assinatura_status: '', whatsapp_valido: true },
    { empresa_id: 3, assinatura_status: 'vencida', whatsapp_valido: 0 },
  ];
  // Counts cover companies out of reach too: 'Vencida' has 2, though only company 1 can be ticked
  // below. An empty status is grouped under 'Sem assinatura'.
  expect(filtrosDe(lista).map(({ texto, contagem }) => `${texto} ${contagem}`)).toEqual([
    'Todas 3',
    'Vencida 2',
    'Sem assinatura 1',
  ]);
  const vencidas = comWhatsapp(filtrar(lista, 'vencida'));
  expect(vencidas).toEqual([1]);
  // Company 2 lies outside the filter and keeps its tick throughout. The first call adds the
  // missing 1; the second finds all eligible ones ticked and removes just those; with nobody
  // eligible the selection stays.
  expect(alternarTodas([2], vencidas)).toEqual([2, 1]);
  expect(alternarTodas([2, 1], vencidas)).toEqual([2]);
  expect(alternarTodas([2], [])).toEqual([2]);
});

const COBRANCA = 'Olá, {responsavel}! Venceu.';

test('a change of kind brings its own text and audience, and keeps what the owner made', () => {
  // An untouched composition follows its kind, so going to a campaign and back ends exactly where
  // it began.
  const campanha = trocarTipo(INICIAL, 'campanha', COBRANCA);
  expect(textoDe(campanha, COBRANCA)).toBe(ABERTURA_CAMPANHA);
  expect(campanha.publico).toBe('todas');
  expect(trocarTipo(campanha, 'cobranca', COBRANCA)).toEqual(INICIAL);

  // Text and audience chosen by the owner survive the change, but a message of only spaces counts
  // as unwritten.
  const escrita: Composicao = { ...INICIAL, mensagem: 'Oi!', publico: 'status' };
  expect(trocarTipo(escrita, 'campanha', COBRANCA)).toMatchObject({ mensagem: 'Oi!', publico: 'status' });
  expect(textoDe(trocarTipo({ ...INICIAL, mensagem: ' ' }, 'campanha', COBRANCA), COBRANCA)).toBe(
    ABERTURA_CAMPANHA,
  );

  // Charging from the list turns a campaign into a collection and replaces the earlier ids instead
  // of merging them: `[4, 7]` becomes `[9, 4]`, in the order given. The final `false` gives up the
  // written text.
  const antiga: Composicao = { ...campanha, mensagem: 'Promoção', ids: [4, 7] };
  const escolhidas = cobrarEmpresas(antiga, [9, 4], false);
  expect(textoDe(escolhidas, COBRANCA)).toBe(COBRANCA);
  expect(envioDe(escolhidas, '')).toMatchObject({ tipo: 'cobranca', filtro: { empresa_ids: [9, 4] } });
});

// The partner is held as text and sent as a number or null. For hand-picked companies it is
// dropped, so '7' doesn't narrow them.
test.each<[Partial<Composicao>, object]>([
  [{ parceiro: '7' }, { publico: 'inadimplentes', parceiro_id: 7 }],
  [
    { publico: 'status', status: [] },
    { publico: 'status', status: [], parceiro_id: null },
  ],
  [
    { publico: 'selecionadas', ids: [4, 9], parceiro: '7' },
    { publico: 'selecionadas', parceiro_id: null, empresa_ids: [4, 9] },
  ],
])('what is sent for %j', (dados, filtro) => {
  // The title is trimmed, but the message goes out with its spaces and line break untouched.
  const envio = envioDe({ ...INICIAL, ...dados, titulo: ' Outubro ' }, ' Oi\n');
  expect(envio).toEqual({ tipo: 'cobranca', titulo: 'Outubro', mensagem: ' Oi\n', filtro });
});

// One message has no pace to mention, and nobody out of reach drops the second sentence. Five
// messages at 40 seconds each come to about 3 minutes.
test.each([
  [1, 0, '1 empresa recebe pelo WhatsApp da plataforma.'],
  [2, 1, '2 empresas recebem pelo WhatsApp da plataforma, uma a cada 40 segundos (cerca de 1 min). 1 fica de fora por não ter WhatsApp.'], // prettier-ignore
  [5, 2, '5 empresas recebem pelo WhatsApp da plataforma, uma a cada 40 segundos (cerca de 3 min). 2 ficam de fora por não ter WhatsApp.'], // prettier-ignore
])('the question before %i messages, with %i out of reach', (validos, fora, mensagem) => {
  expect(perguntaEnvio({ ...INICIAL, tipo: 'campanha', publico: 'todas' }, validos, fora)).toEqual({
    titulo: 'Enviar campanha?',
    mensagem,
  });
});

// The extra sentence depends on the audience in force: a status list with 'ativa' brings it, one
// with just 'vencida' doesn't.
test.each<[Partial<Composicao>, boolean]>([
  [{ publico: 'todas' }, true],
  [{ publico: 'status', status: ['vencida', 'ativa'] }, true],
  [{ publico: 'status', status: ['vencida'] }, false],
  // What is ticked for another audience doesn't count.
  [{ publico: 'inadimplentes', status: ['trial'] }, false],
  [{ publico: 'selecionadas' }, false],
])('a collection to %j reaches companies without a debt: %s', (composicao, avisa) => {
  const { mensagem } = perguntaEnvio({ ...INICIAL, ...composicao }, 3, 1);
  expect(mensagem.endsWith(' WhatsApp. Quem não deve nada também recebe.')).toBe(avisa);
});

test('how far a send has come, and when a message leaves', () => {
  expect(progresso({ id: 1 })).toMatchObject({ fracao: 0, processados: '0/0', enviando: false });
  // Processed adds the failure to the sent ones, 3 + 1 = 4 of 8, while the fraction counts only
  // the 3 sent. The error count arrives as text and still adds up as a number.
  const meio = progresso({ id: 1, total: 8, enviados: 3, pendentes: 4, erros: '1' });
  expect(meio).toMatchObject({ fracao: 3 / 8, processados: '4/8', enviando: true });
  expect(meio.contagens.map(({ palavra }) => palavra)).toEqual(['enviadas', 'na fila', 'falhou']);

  // The planned time shows only while the message is pending; once it is being sent, the phone
  // number stands alone.
  const destino = { id: 1, telefone: '5511977004400', agendado_para: '2026-03-18 10:12:00' };
  expect(detalheDestino({ ...destino, status: 'pendente' })).toBe('(11) 97700-4400 · previsto 10:12');
  expect(detalheDestino({ ...destino, status: 'enviando' })).toBe('(11) 97700-4400');
});
