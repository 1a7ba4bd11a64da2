/*
 * Checks the pure rules for WhatsApp replies: how long to wait, how to show that time and the
 * pairing code, how to word an error and which state a reply reports. Waits are measured from one
 * fixed moment, so the tables can state them in plain seconds.
 */
import {
  cooldownDaFalha,
  estadoDe,
  obterCooldownWhatsappAte,
  partesDoCodigo,
  textoRestante,
  traduzirErroWhatsApp,
} from './regras';

const AGORA = Date.parse('2026-03-18T10:07:00-03:00');
/**
 * Null passes through unchanged, so "no wait" stays distinct from a number of seconds.
 */
const segundos = (ate: number | null) => ate && (ate - AGORA) / 1000;

// Seconds win over a date even at 0, which is why the third case gives null. The nested record
// overrides the outer reply: 40, not 5.
test.each([
  ['a date ahead', { cooldown_pareamento_ate: '2026-03-18T10:12:00-03:00' }, 300],
  ['seconds, whatever the date', { cooldown_ate: '2026-03-18 11:08:30', retry_after_seconds: 90 }, 90],
  ['seconds that are over', { cooldown_ate: '2026-03-18 11:07:00', retry_after_seconds: 0 }, null],
  ['the record within the reply', { retryAfterSeconds: 5, status: { retryAfterSeconds: '40' } }, 40],
  ['a date that is none', { cooldown_ate: 'logo' }, null],
  ['nothing', { status: 'ok', cooldown_pareamento_segundos: 0 }, null],
])('the wait from %s', (_caso, resposta, esperado) => {
  expect(segundos(obterCooldownWhatsappAte(resposta, AGORA))).toBe(esperado);
});

// Minutes and seconds add up, 2 × 60 + 30 = 150; the two removal texts name no time and count as
// 600.
test.each([
  ['Aguarde 2m 30s para reconectar | HTTP 409', 150],
  ['Por favor, aguarde 45s.', 45],
  ['aguarde 10 minutos', 600],
  ['aguarde 0s', null],
  ['Aguarde um pouco', null],
  ['WHATSAPP_REMOTE_REVOKE_COOLDOWN', 600],
  ['Finalizando a remoção do aparelho anterior', 600],
])('the wait that "%s" tells', (mensagem, esperado) => {
  expect(segundos(cooldownDaFalha(mensagem, AGORA))).toBe(esperado);
});

// Fractions round up before the split: 269.2 becomes 270, which is 4m30s.
test.each([
  [61, '1m1s'],
  [60, '1m'],
  [59, '59s'],
  [269.2, '4m30s'],
  [0, '0s'],
])('%d seconds read %s', (total, esperado) => {
  expect(textoRestante(total)).toBe(esperado);
});

// Separators go before the cut to eight, so the trailing 56 is what gets lost.
test.each([
  ['abcd1234', ['ABCD', '1234']],
  ['ab-12', ['AB12']],
  ['abcd-1234-56', ['ABCD', '1234']],
  ['', []],
])('the code %s', (codigo, esperadas) => {
  expect(partesDoCodigo(codigo)).toEqual(esperadas);
});

test("the last error in the user's words", () => {
  expect(traduzirErroWhatsApp('STREAM ERRORED (conflict)')).toBe('Finalizando conexão do WhatsApp...');
  expect(traduzirErroWhatsApp(' ')).toBe('Falha na conexão do WhatsApp.');
  expect(traduzirErroWhatsApp('Número banido')).toBe('Número banido');
});

test("a reply's own state comes before that of its record", () => {
  expect(estadoDe({ status_conexao: 'Conectado', status: { status_conexao: 'erro' } })).toBe('conectado');
  expect(estadoDe({ status: { status_conexao: 'QR_GERADO' } })).toBe('qr_gerado');
  expect(estadoDe({ status: 'ok' })).toBe('desconhecido');
});
