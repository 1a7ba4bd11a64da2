/*
 * Keeps one simulated connection in a slice of the platform's state and answers the owner's routes
 * from it. Connecting, asking for a code and disconnecting overwrite that slice, then reply
 * through the same reading function as the status route. No timer runs: an overdue pairing is
 * completed by whichever call next reads the state, including the check made before a message is
 * sent.
 */
import type { WhatsappDono } from '@/services/dono/whatsapp';

import { desenharQr } from '../configuracoes/whatsapp';
import { fatiaDaPlataforma, type Plataforma } from '../nucleo/estado';
import { exigirTexto, falhar, rotas, type Rota } from '../nucleo/rotas';

/** The platform's own WhatsApp number. A pairing that was started is completed some seconds later. */

const PAREAMENTO_MS = 9_000;

const conexao = fatiaDaPlataforma(() => ({
  status_conexao: 'conectado',
  numero: '5511940028922',
  qr_image: null as string | null,
  pairing_code: null as string | null,
  iniciadaEm: 0,
}));

function whatsappDaPlataforma(plataforma: Plataforma): WhatsappDono {
  const c = conexao(plataforma);
  const agora = plataforma.agora().getTime();
  // Covers both waiting states, QR and code, by their shared prefix. A pairing begun at 10:00:00
  // still waits at exactly 10:00:09 and counts as connected from the next millisecond.
  if (c.status_conexao.startsWith('aguardando') && agora - c.iniciadaEm > PAREAMENTO_MS) {
    Object.assign(c, { status_conexao: 'conectado', qr_image: null, pairing_code: null });
  }
  const { status_conexao, qr_image, pairing_code, numero } = c;
  return {
    status_conexao,
    qr_image,
    pairing_code,
    ultimo_erro: null,
    numero_whatsapp: status_conexao === 'conectado' ? numero : null,
  };
}

export const conectado = (plataforma: Plataforma): boolean =>
  whatsappDaPlataforma(plataforma).status_conexao === 'conectado';

export const rotasWhatsappDono: Rota[] = rotas(['dono'], '/api/mobile-dono/whatsapp', {
  'GET /status': ({ plataforma }) => whatsappDaPlataforma(plataforma),
  'POST /connect': ({ plataforma }) => {
    const iniciadaEm = plataforma.agora().getTime();
    const qr_image = desenharQr(iniciadaEm);
    Object.assign(conexao(plataforma), { status_conexao: 'aguardando_qr', qr_image, iniciadaEm });
    return whatsappDaPlataforma(plataforma);
  },
  'POST /pairing-code': ({ plataforma, corpo }) => {
    const numero = exigirTexto(corpo.numero, 'Informe o número com DDD.');
    const iniciadaEm = plataforma.agora().getTime();
    // The code is the clock in base 36. The remainder by 36 ** 8 keeps it to eight characters at
    // most, and shorter results are filled with K on the left.
    Object.assign(conexao(plataforma), {
      status_conexao: 'aguardando_codigo',
      numero,
      qr_image: null,
      iniciadaEm,
      pairing_code: (iniciadaEm % 36 ** 8).toString(36).toUpperCase().padStart(8, 'K'),
    });
    return whatsappDaPlataforma(plataforma);
  },
  'POST /disconnect': ({ plataforma }) => {
    const fora = { status_conexao: 'desconectado', qr_image: null, pairing_code: null };
    Object.assign(conexao(plataforma), fora);
    return whatsappDaPlataforma(plataforma);
  },
  'POST /send': ({ plataforma, corpo }) => {
    exigirTexto(corpo.mensagem, 'Escreva a mensagem.');
    if (!conectado(plataforma)) return falhar(409, 'O WhatsApp da plataforma está desconectado.');
    return { success: true };
  },
});
