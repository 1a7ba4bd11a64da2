/*
 * Checks the connection's poll, countdown and messages against a mocked service and a fake clock.
 * Each test gets a fresh connection with one listener, queues status replies and moves time
 * forward in steps of the poll's three seconds. The number of status calls then shows when polling
 * stopped, and the state shows what the user would read.
 */
import { buscarQrCodeWhatsappMobile, buscarStatusWhatsappMobile } from '@/services/configuracoes';

import { gerarQrCodeWhatsapp } from './acoes';
import { criarConexao } from './conexao';
import type { StatusConexaoWhatsapp } from './regras';

jest.mock('@/services/configuracoes');

const status = jest.mocked(buscarStatusWhatsappMobile);
const responder = (resposta: StatusConexaoWhatsapp) => status.mockResolvedValue(resposta);
/**
 * One tick is the poll's 3000 ms. The async form lets the promises of each read settle between
 * timers; otherwise a tick would find the previous read unfinished and skip.
 */
const tiques = (quantos: number) => jest.advanceTimersByTimeAsync(quantos * 3000);

let conexao: ReturnType<typeof criarConexao>;
beforeEach(() => {
  // A fixed start keeps the countdown exact, since it is worked out from Date.now().
  jest.useFakeTimers({ now: new Date('2026-03-18T10:07') });
  status.mockReset();
  jest.mocked(buscarQrCodeWhatsappMobile).mockResolvedValue({ qr_image: 'novo' });
  conexao = criarConexao('studio', 'token');
  // Without a listener the poll doesn't start and the countdown gets no timer, so even an idle one
  // is needed.
  conexao.ouvir(() => undefined);
});
afterEach(() => {
  // Clears the connection's intervals while the fake timers that made them are still in place.
  conexao.encerrar();
  jest.useRealTimers();
});

describe('a connection that was begun is followed', () => {
  it('until it is made; the code that made it goes', async () => {
    responder({ status_conexao: 'aguardando_codigo' });
    conexao.mudar({ codigo: 'ABCD1234' });
    conexao.acompanharConexaoWhatsapp();
    await tiques(2);
    expect(conexao.ler().codigo).toBe('ABCD1234');
    responder({ status_conexao: 'Conectado' });
    await tiques(3);
    expect(conexao.ler()).toMatchObject({ codigo: '', mensagem: 'WhatsApp conectado com sucesso.' });
    // Two reads while waiting and a third that finds 'Conectado'; the last two ticks read nothing.
    expect(status).toHaveBeenCalledTimes(3);
  });

  it('for six minutes while a code waits, and as long as it takes while a QR code shows', async () => {
    responder({ status_conexao: 'aguardando_codigo' });
    conexao.acompanharConexaoWhatsapp();
    await tiques(130);
    // The limit is 120 ticks of 3 seconds, so the last 10 of the 130 find the poll stopped.
    expect(status).toHaveBeenCalledTimes(120);
    expect(conexao.ler().mensagem).toMatch(/^Não foi possível confirmar a conexão/);
    responder({ status_conexao: 'qr_gerado' });
    conexao.acompanharConexaoWhatsapp();
    await tiques(130);
    // 120 from before plus all 130 now: the tick limit isn't applied while a QR code is waiting to
    // be scanned.
    expect(status).toHaveBeenCalledTimes(250);
    expect(conexao.ler()).toMatchObject({ qr: 'novo', mensagem: expect.stringMatching(/^Escaneie/) });
  });

  it('through a few failures, and not beyond', async () => {
    status.mockRejectedValue(new Error('Fora do ar'));
    conexao.acompanharConexaoWhatsapp();
    await tiques(20);
    expect(status).toHaveBeenCalledTimes(8);
    expect(conexao.ler().mensagem).toBe('Fora do ar');
  });

  it('not while WhatsApp makes it wait: the time runs down, and nothing old shows', async () => {
    status.mockRejectedValue(new Error('Aguarde 1m 10s para reconectar'));
    conexao.mudar({ codigo: 'ABCD1234', qr: 'velho', mensagem: 'Preparando' });
    conexao.acompanharConexaoWhatsapp();
    await tiques(1);
    // 1m 10s is 70 seconds, counted from the moment of the failure.
    expect(conexao.ler()).toMatchObject({ restante: 70, codigo: '', qr: '', mensagem: '' });
    await tiques(10);
    expect(conexao.ler().restante).toBe(40);
    expect(status).toHaveBeenCalledTimes(1);
    // 14 more ticks make 72 seconds in all, past the 70, so the wait is over.
    await tiques(14);
    expect(conexao.ler()).toMatchObject({ restante: 0, cooldownAte: null });
  });
});

it('what a reading said leaves with the next one; what an action said stays', async () => {
  const ler = async (resposta: StatusConexaoWhatsapp | Error) => {
    if (resposta instanceof Error) status.mockRejectedValueOnce(resposta);
    else status.mockResolvedValueOnce(resposta);
    await conexao.carregarStatusWhatsapp();
    return conexao.ler().mensagem;
  };
  const desconectado = { status_conexao: 'desconectado' };
  // Begins with a success on purpose: a failure of the very first read goes to the console and not
  // into the message.
  expect(await ler({ status_conexao: 'conectado' })).toBe('WhatsApp conectado com sucesso.');
  expect(await ler(desconectado)).toBe('');
  expect(await ler(new Error('Sem conexão'))).toBe('Sem conexão');
  expect(await ler(desconectado)).toBe('');
  // Set by an action, so it differs from what the last reading said and the next reading leaves it
  // alone.
  conexao.mudar({ mensagem: 'Código gerado.' });
  expect(await ler({ status_conexao: 'aguardando_codigo' })).toBe('Código gerado.');
});

it('a QR code that WhatsApp makes it wait for is no longer said to be fetched', async () => {
  // No image and a wait of 60 seconds: the fallback to starting a connection ends before it calls
  // the service.
  jest.mocked(buscarQrCodeWhatsappMobile).mockResolvedValue({ cooldown_pareamento_segundos: 60 });
  await gerarQrCodeWhatsapp(conexao);
  expect(conexao.ler()).toMatchObject({ restante: 60, mensagem: '', ocupado: null });
});

it('keeps the newer of two states, whichever reply comes last', async () => {
  let soltar = (_resposta: StatusConexaoWhatsapp) => {};
  // Holds back the reply to read 1. Read 2 is answered first, so when the first reply is let go
  // its number is below the one received and it is dropped.
  status.mockReturnValueOnce(new Promise((resolver) => (soltar = resolver)));
  const antiga = conexao.carregarStatusWhatsapp();
  responder({ status_conexao: 'desconectado' });
  await conexao.carregarStatusWhatsapp();
  soltar({ status_conexao: 'conectado' });
  await antiga;
  expect(conexao.ler().status?.status_conexao).toBe('desconectado');
});
