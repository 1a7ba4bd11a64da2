/** @jest-environment node */
import { usarServico } from '../../local-service/paraTestes';
import { buscarSegmentosEmpresaMobile, cadastrarEmpresaMobile, cadastrarParceiroMobile } from './cadastro';

const servico = usarServico({ quem: null });
const publico = '/api/publico/';

test('what is empty is not sent, and no token either', async () => {
  // Blanks at the ends go, while the double blank inside the name stays. The null segment id and
  // the blank document must be missing from the body altogether.
  await cadastrarEmpresaMobile({
    nome: ' Studio  Flor ',
    segmento: 'outro',
    segmento_id: null,
    documento: '  ',
    responsavel_nome: 'Flora',
    responsavel_email: 'f@b.c',
    responsavel_telefone: '(11) 9',
    pergunta_seguranca_id: 2,
    resposta_seguranca: 'Rua São João',
  });
  expect(servico.pedidos).toMatchObject([
    { caminho: `${publico}empresas/auto-cadastro`, autenticado: false },
  ]);
  expect(servico.pedidos[0]?.corpo).toEqual({
    nome: 'Studio  Flor',
    segmento: 'outro',
    responsavel_nome: 'Flora',
    responsavel_email: 'f@b.c',
    responsavel_telefone: '(11) 9',
    pergunta_seguranca_id: 2,
    resposta_seguranca: 'Rua São João',
  });
});

// The text may come as `mensagem`, `message` or `error`. Where the last two are both there,
// `error` wins, even when it stands second.
test.each([
  [{ mensagem: 'Revise o e-mail.' }, 'Revise o e-mail. | HTTP 422'],
  [{ message: 'b', error: 'a' }, 'a | HTTP 422'],
])('a refusal with %j', async (corpo, texto) => {
  servico.ajustar({ caminho: 'parceiros', status: 422, corpo });
  // Turns the rejection into a value. Had the call succeeded, the comparison of the message would
  // fail.
  const falha = await cadastrarParceiroMobile({ nome: 'G', email: 'g@b.c', telefone: '1' }).catch((e) => e);
  expect(falha).toMatchObject({ message: texto });
  // Nothing of the request, which holds what was typed, leaves with it.
  expect(Object.keys(falha as object).filter((campo) => campo !== 'name')).toEqual([]);
});

// A bare list has no `segmentos`, and a text there is no list. Both replies give an empty list
// instead of an error.
test.each([[[{ id: 1 }]], [{ segmentos: 'x' }]])('segments in another form are none: %j', async (corpo) => {
  servico.ajustar({ caminho: 'segmentos', status: 200, corpo });
  expect(await buscarSegmentosEmpresaMobile()).toEqual([]);
});
