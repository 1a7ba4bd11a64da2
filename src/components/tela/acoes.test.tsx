import { act, renderHook } from '@testing-library/react-native';

import { ErroApi } from '@/services/moduloApi';
import { limparSessao, salvarSessao } from '@/services/session';
import { dialogos, filaDialogos } from '@/ui/dialogos';

import { useAcoesPainel } from './useAcoesPainel';

const espera = (ms = 0) => new Promise((pronto) => setTimeout(pronto, ms));

function montar(recarregar = jest.fn(async () => true)) {
  const avisar = jest.fn();
  const { result } = renderHook(() => useAcoesPainel({ recarregar, avisar }));
  return { acoes: () => result.current, recarregar, avisar };
}

beforeEach(async () => {
  await salvarSessao({ slug: 'studio-aurora', token: 'a', usuario: { id: 1 } });
  dialogos.limpar();
});

test('taps in one go send one call, and another record is free meanwhile', async () => {
  const { acoes } = montar();
  const chamar = jest.fn(() => espera(20));
  await act(async () => {
    const { executar } = acoes();
    const acao = { chamar, falha: '' };
    const feitas = await Promise.all([executar(1, acao), executar(1, acao), executar(2, acao)]);
    expect(feitas).toEqual([true, false, true]);
  });
  expect(chamar).toHaveBeenCalledTimes(2);
  expect(acoes().ocupado(1)).toBe(false);
});

test('"no" sends nothing and frees the record', async () => {
  const { acoes } = montar();
  const chamar = jest.fn();
  await act(async () => {
    const feita = acoes().executar(1, { confirmar: { titulo: 'Excluir?' }, chamar, falha: '' });
    const [pedido] = filaDialogos.ler();
    filaDialogos.concluir(pedido!, false);
    expect(await feita).toBe(false);
  });
  expect(chamar).not.toHaveBeenCalled();
  expect(acoes().ocupado(1)).toBe(false);
});

test('a call without an answer may have been done: the records are read again first', async () => {
  const ordem: string[] = [];
  const { acoes, avisar } = montar(jest.fn(async () => ordem.push('lido') > 0));
  const cair = (status?: number) => async () => {
    throw Object.assign(new ErroApi('Sem conexão'), { status });
  };
  await act(async () => {
    await acoes().executar(1, { chamar: cair(), falha: '' });
    expect(ordem).toEqual(['lido']);
    await acoes().executar(1, { chamar: cair(422), falha: '' });
    expect(ordem).toEqual(['lido']);
    await acoes().executar(1, { chamar: cair(504), falha: '' });
    expect(ordem).toEqual(['lido', 'lido']);
  });
  expect(avisar).toHaveBeenCalledWith('Sem conexão', 'erro');
});

test('what may have been done already is asked about before it is done again', async () => {
  const { acoes, avisar } = montar();
  const perdida = new ErroApi('Sem conexão.');
  const chamar = jest.fn().mockRejectedValueOnce(perdida).mockResolvedValue(1);
  const vender = { nome: 'vender', chamar, falha: '', conferirEm: 'as compras do cliente' };
  const responder = (resposta: boolean) => {
    const [pedido] = filaDialogos.ler();
    expect(pedido).toMatchObject({ titulo: 'Tentar de novo?' });
    filaDialogos.concluir(pedido!, resposta);
  };
  await act(async () => {
    await acoes().executar(1, vender);
    expect(avisar).toHaveBeenLastCalledWith(
      'Sem conexão. Antes de repetir, confira as compras do cliente.',
      'erro',
    );
    // Another record's sale, and what else is done to this one, have nothing to do with it.
    await acoes().executar(2, vender);
    await acoes().executar(1, { ...vender, nome: 'receber' });
    expect(chamar).toHaveBeenCalledTimes(3);

    for (const resposta of [false, true]) {
      const feita = acoes().executar(1, vender);
      await espera();
      responder(resposta);
      expect(await feita).toBe(resposta);
    }
    expect(chamar).toHaveBeenCalledTimes(4);
    expect(await acoes().executar(1, vender)).toBe(true);
  });
  expect(filaDialogos.ler()).toEqual([]);
});

test('what worked is told as done, also when the page could not be read again', async () => {
  const { acoes, avisar } = montar(jest.fn(async () => false));
  await act(async () => {
    expect(await acoes().executar(1, { chamar: async () => 1, sucesso: 'Feito.', falha: '' })).toBe(true);
  });
  expect(avisar).toHaveBeenCalledWith('Feito. A tela não pôde ser atualizada agora.', 'ok');
});

test('nothing of a session reaches whoever signs in after it', async () => {
  const { acoes, avisar, recarregar } = montar();
  await act(async () => {
    const falha = { titulo: 'Ana Lima', mensagem: 'Não foi possível.' };
    const chamar = () => espera(20).then(() => Promise.reject(new Error('caiu')));
    const feita = acoes().executar(1, { chamar, falha });
    await limparSessao();
    await salvarSessao({ slug: 'outra', token: 'b', usuario: { id: 2 } });
    expect(await feita).toBe(false);
  });
  expect([avisar, recarregar].map((fn) => fn.mock.calls.length)).toEqual([0, 0]);
  expect(filaDialogos.ler()).toEqual([]);
});
