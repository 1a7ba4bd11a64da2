/*
 * Checks the plain rules behind the "Mais" windows, without drawing a component or calling the
 * server. Several tests follow a form's whole path: a stored record becomes a draft, some fields
 * are changed as if typed, and the draft is prepared for sending, which covers both conversions at
 * once. Rules that depend on the time take `AGORA` as an argument, so the results don't change
 * with the day they run.
 */
import type { ComunicacaoDono } from '@/services/dono/conteudo';

import { lerAutomacoes, rotuloAtraso } from './automacoes/regras';
import {
  filtrarComunicacoes,
  prepararComunicacao,
  rascunhoDe,
  situacaoComunicacao,
  TODOS,
} from './comunicacoes/regras';
import { periodoDestaque, prepararDestaque, rascunhoDe as rascunhoDestaque } from './destaques/regras';
import { codigoDe, numeroConectado, partesDoCodigo, tituloConexao } from './whatsapp/regras';

const AGORA = new Date('2026-03-18T10:07:00');
/**
 * The two dates are written differently on purpose of coverage: one with a space, one with a "T"
 * and seconds. They lie about 26 hours before and 22 hours after `AGORA`.
 */
const ONTEM = '2026-03-17 08:00';
const AMANHA = '2026-03-19T08:00:00';

// The first rows match two states each and fix which one wins: inactive beats expired, and expired
// beats scheduled. The last row shows that an unreadable publishing date and an empty expiry don't
// hold an active one back.
test.each<[string, Partial<ComunicacaoDono>]>([
  ['inativos', { ativo: 0, expira_em: ONTEM }],
  ['expirados', { ativo: '1', publicado_em: AMANHA, expira_em: ONTEM }],
  ['agendados', { ativo: 1, publicado_em: AMANHA }],
  ['ativos', { ativo: true, publicado_em: ONTEM, expira_em: AMANHA }],
  ['ativos', { ativo: true, publicado_em: 'logo', expira_em: '' }],
])('a communication is among the "%s": %j', (situacao, dados) => {
  expect(situacaoComunicacao({ id: 1, ...dados }, AGORA)).toBe(situacao);
});

test('a communication is sent whole, its dates with their hours', () => {
  const guardada: ComunicacaoDono = {
    id: 3,
    tipo: 'anuncio',
    titulo: ' Oi ',
    subtitulo: 'Sub',
    conteudo: 'Texto',
    destino: 'app',
    versao: '4.2',
    link_url: 'https://x',
    link_rotulo: 'Ver',
    ativo: 0,
    fixado: '1',
    empresa_id: 4,
    publicado_em: '2026-03-18 08:00:00',
  };
  // The end is typed without an hour and comes out as 23:59, the last minute of that day. The
  // stored publishing date keeps its 08:00 and loses only the seconds.
  const rascunho = { ...rascunhoDe(guardada), expira_em: '20/03/2026' };
  expect(prepararComunicacao(rascunho, '/a.png')).toEqual({
    tipo: 'anuncio',
    titulo: 'Oi',
    subtitulo: 'Sub',
    conteudo: 'Texto',
    imagem_url: '/a.png',
    destino: 'app',
    versao: '4.2',
    link_url: 'https://x',
    link_rotulo: 'Ver',
    empresa_id: 4,
    ativo: false,
    fixado: true,
    publicado_em: '2026-03-18 08:00',
    expira_em: '2026-03-20 23:59',
  });
  const novo = rascunhoDe(null);
  expect(prepararComunicacao(novo, '')).toEqual({
    campo: 'titulo',
    mensagem: 'Informe o título da atualização.',
  });
  // The draft still has no title, so getting a date fault proves that dates are checked before it,
  // with the publishing date first.
  expect(prepararComunicacao({ ...novo, publicado_em: '1', expira_em: '1' }, '')).toMatchObject({
    campo: 'publicado_em',
  });
  expect(prepararComunicacao({ ...novo, expira_em: '20/13/2026' }, '')).toMatchObject({ campo: 'expira_em' });
});

test('communications are searched as they are written', () => {
  const lista: ComunicacaoDono[] = [
    { id: 1, tipo: 'anuncio', titulo: 'Festa', ativo: 1 },
    { id: 2, tipo: 'atualizacao', empresa_nome: 'Salão da Lu', ativo: 0 },
  ];
  const ver = (filtros: object) =>
    filtrarComunicacoes(lista, { busca: '', tipo: TODOS, situacao: TODOS, ...filtros }, AGORA).map(
      (c) => c.id,
    );
  expect(ver({})).toEqual([1, 2]);
  expect(ver({ busca: ' SALÃO ' })).toEqual([2]);
  // Case and outer spaces are ignored, but accents count: "salao" doesn't find "Salão".
  expect(ver({ busca: 'salao' })).toEqual([]);
  // Filters add up. Record 1 has the type but is active, and record 2 is inactive but of another
  // type.
  expect(ver({ tipo: 'anuncio', situacao: 'inativos' })).toEqual([]);
});

test('a login art needs its picture first, and keeps its order', () => {
  const escrita = { kicker: 'Novo', titulo: 'Agenda', texto: 'Veja' };
  const arte = rascunhoDestaque({ id: 1, slot_original: 'didura', ordem: 3, ativo: 0, ...escrita });
  // The end date is wrong here too, which shows that the picture is checked before the dates.
  expect(prepararDestaque({ ...arte, fim_em: '99' }, '')).toMatchObject({ campo: 'imagem' });
  expect(prepararDestaque({ ...arte, fim_em: '99' }, 'x')).toMatchObject({ campo: 'fim_em' });
  expect(prepararDestaque({ ...arte, inicio_em: '18/03/2026' }, 'x')).toMatchObject({
    slot_original: 'didura',
    ordem: '3',
    ativo: false,
    ...escrita,
    inicio_em: '2026-03-18 00:00',
    fim_em: '',
  });
  // A stored order is cleaned when the draft is made: negatives rise to 0, fractions are cut
  // rather than rounded, and null counts as 0.
  for (const [guardada, ordem] of [
    ['-2', '0'],
    ['2.9', '2'],
    [null, '0'],
  ] as const) {
    expect(prepararDestaque(rascunhoDestaque({ id: 1, ordem: guardada }), 'x')).toMatchObject({ ordem });
  }
  expect(prepararDestaque({ ...arte, ordem: '' }, 'x')).toMatchObject({ ordem: '0' });
  expect(periodoDestaque({ id: 1, fim_em: ONTEM })).toBe('Já até 17/03/2026 às 08:00');
});

test('the connection is read from either of its records', () => {
  expect(tituloConexao({ status_conexao: 'CONNECTED' })).toBe('Conectado e pronto');
  expect(tituloConexao({ status_conexao: 'aguardando_qr' })).toBe('Aguardando o QR Code');
  expect(tituloConexao({})).toBe('Desconectado');
  expect(numeroConectado({ status: { numero_whatsapp: '5511' } })).toBe('5511');
  // An empty code is passed over in favour of the other field.
  expect(codigoDe({ pairing_code: '', codigo_pareamento: 'ABCD1234' })).toBe('ABCD1234');
  // Eight characters split into two groups of four, while six stay whole.
  expect([partesDoCodigo('ABCD1234'), partesDoCodigo('ABC123')]).toEqual([['ABCD', '1234'], ['ABC123']]);
});

test('automations offer what the server offers', () => {
  // A reply without `config` is refused, but an empty `config` is accepted and filled with
  // defaults.
  expect(() => lerAutomacoes({ padrao_boas_vindas: 'Olá!' })).toThrow();
  const { config, atrasos } = lerAutomacoes({ config: {}, padrao_boas_vindas: 'Olá!' });
  expect(config).toMatchObject({
    notificar_cadastro: true,
    boas_vindas_auto: false,
    boas_vindas_modelo: 'Olá!',
  });
  expect(atrasos.map(rotuloAtraso)).toEqual(['Na hora', '2 min', '10 min', '30 min', '1 hora']);
});
