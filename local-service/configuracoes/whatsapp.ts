/*
 * Simulates the pairing of a phone and answers the routes that read, start and end it. No timer
 * runs: situacao compares the clock with iniciadaEm whenever it is called, and only then moves a
 * pending pairing on to connected or failed. Pairing by picture and pairing by code write into the
 * same record, so starting one replaces the other. Replies take their status from situacao, after
 * any change to that record.
 */
import type { EstadoWhatsapp } from '@/services/configuracoes';

import { dataHora } from '../nucleo/datas';
import { fatia, type Estado } from '../nucleo/estado';
import { ADMIN, falhar, rotas, type Rota } from '../nucleo/rotas';

/**
 * The company's own WhatsApp connection. A pairing that was started is completed a few seconds later. Two endings
 * of the phone number show what else can happen: 0000 is refused by WhatsApp, and 9999 was removed on the phone a
 * moment ago, so that it has to wait.
 */

const PAREAMENTO_MS = 8000;
/**
 * Ten minutes in milliseconds.
 */
const ESPERA_MS = 600_000;

/**
 * Both times are epoch milliseconds. An esperaAte of 0 means that no wait has been set yet, which
 * the pairing by code tests for.
 */
const conexao = fatia(() => ({
  status: 'desconectado',
  numero: '5511987654321',
  ultima: null as string | null,
  qr: null as string | null,
  iniciadaEm: 0,
  erro: null as string | null,
  esperaAte: 0,
}));

/** A picture that looks like a QR code; what it holds changes with each pairing. */
export function desenharQr(semente: number): string {
  // 25 cells a side; the viewBox of 29 adds a margin of two cells around them.
  const lado = 25;
  const olho = (x: number, y: number) =>
    [[0, 0], [lado - 7, 0], [0, lado - 7]].some(([a = 0, b = 0]) => x >= a && x < a + 7 && y >= b && y < b + 7); // prettier-ignore
  let estado = semente >>> 0 || 1;
  let pontos = '';
  for (let i = 0; i < lado * lado; i++) {
    const [x, y] = [i % lado, Math.floor(i / lado)];
    // Math.imul keeps the low 32 bits and >>> 0 makes them unsigned, so the state stays a whole
    // number below 2 ** 32 and the same seed draws the same picture.
    estado = (Math.imul(estado, 1664525) + 1013904223) >>> 0;
    // Half the number range counts as dark. Cells under the three corner squares are skipped, or
    // the even-odd fill would punch holes in them.
    if (!olho(x, y) && estado > 2 ** 31) pontos += `M${x} ${y}h1v1h-1z`;
  }
  // Each corner is three nested squares of 7, 5 and 3 cells; with the even-odd fill the middle one
  // becomes a white ring.
  const olhos = [[0, 0], [lado - 7, 0], [0, lado - 7]] // prettier-ignore
    .map(([x = 0, y = 0]) => `M${x} ${y}h7v7h-7zm1 1v5h5v-5zm1 1h3v3h-3z`)
    .join('');
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="-2 -2 29 29"><path fill="#fff" d="M-2-2h29v29H-2z"/><path fill-rule="evenodd" d="${olhos}${pontos}"/></svg>`;
  return `data:image/svg+xml;base64,${Buffer.from(svg).toString('base64')}`;
}

function situacao(estado: Estado) {
  const c = conexao(estado);
  if (
    ['qr_gerado', 'aguardando_codigo'].includes(c.status) &&
    estado.agora().getTime() - c.iniciadaEm > PAREAMENTO_MS
  ) {
    // The picture goes in both outcomes, so a later call to gerarQr draws a new one.
    Object.assign(
      c,
      { qr: null },
      c.numero.endsWith('0000')
        ? { status: 'erro', erro: 'Connection Failure' }
        : { status: 'conectado', ultima: dataHora(estado) },
    );
  }
  const conectado = c.status === 'conectado';
  return {
    status_conexao: c.status,
    numero_whatsapp: conectado ? c.numero : null,
    ultima_conexao_em: c.ultima,
    ultimo_erro: c.erro,
    cooldown_pareamento_ate:
      c.esperaAte > estado.agora().getTime() ? new Date(c.esperaAte).toISOString() : null,
    qr_image: c.qr,
  } satisfies EstadoWhatsapp & Record<string, unknown>;
}

function gerarQr(estado: Estado) {
  const c = conexao(estado);
  // This call also settles a pairing whose time is up, which has to happen before c.qr is tested
  // below. A picture still pending is kept, so asking again doesn't restart the eight seconds.
  if (situacao(estado).status_conexao !== 'conectado') {
    const agora = estado.agora().getTime();
    if (!c.qr) Object.assign(c, { status: 'qr_gerado', qr: desenharQr(agora), iniciadaEm: agora });
  }
  const status = situacao(estado);
  return { success: true, qr_image: status.qr_image, status };
}

export const rotasWhatsapp: Rota[] = [
  ...rotas(ADMIN, '/:slug/mobile-whatsapp', {
    'GET /status': ({ estado }) => situacao(estado),
    'POST /connect': ({ estado }) => gerarQr(estado),
    'GET /qrcode': ({ estado }) => gerarQr(estado),
    'POST /disconnect': ({ estado }) => {
      Object.assign(conexao(estado), { status: 'desconectado', qr: null });
      return { success: true };
    },
  }),
  ...rotas(ADMIN, '/:slug/mobile-admin/whatsapp', {
    'POST /pairing-code': ({ estado, corpo }) => {
      const numero = String(corpo.numero ?? '').replace(/\D/g, '');
      if (numero.length < 10) return falhar(422, 'Informe o número com DDD.');
      if (situacao(estado).status_conexao === 'conectado')
        return { ja_conectado: true, status: situacao(estado) };
      const agora = estado.agora().getTime();
      const c = conexao(estado);
      // The wait is set once: after it has run out esperaAte is still not 0, and the same number
      // goes through. While it runs, it holds back other numbers too.
      if (numero.endsWith('9999') && !c.esperaAte) c.esperaAte = agora + ESPERA_MS;
      if (c.esperaAte > agora) {
        // Both roundings go up: 90,500 ms left give 91 seconds and the text says 2m.
        const retry_after_seconds = Math.ceil((c.esperaAte - agora) / 1000);
        return falhar(409, `Aguarde ${Math.ceil(retry_after_seconds / 60)}m para reconectar.`, {
          retry_after_seconds,
        });
      }
      Object.assign(c, { status: 'aguardando_codigo', qr: null, numero, iniciadaEm: agora, erro: null });
      // The remainder fits in eight base-36 digits; a shorter result is filled with K on the left.
      const pairing_code = (agora % 36 ** 8).toString(36).toUpperCase().padStart(8, 'K');
      return { success: true, pairing_code, status_conexao: 'aguardando_codigo', status: situacao(estado) };
    },
  }),
];
