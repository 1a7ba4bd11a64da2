/** @jest-environment node */
import { usarServico } from '../../local-service/paraTestes';
import {
  buscarHorariosFuncionamentoAdminMobile,
  buscarTopoDiduramentoAdminMobile,
  listarAvaliacoesLandingAdminMobile,
  moderarAvaliacaoLandingAdminMobile,
} from './configuracoesExtras';
import { gerarCodigoPareamentoWhatsappMobile } from './configuracoesPairing';
import { gerarHeroMobileAutomaticoMobile } from './configuracoesUpload';

const SLUG = 'studio-aurora';
const servico = usarServico({ agora: '2025-03-12T10:30' });
const { token } = servico.sessao('admin');

it('moves a review from one status to another', async () => {
  const listar = (status: 'pendente' | 'aprovada') => listarAvaliacoesLandingAdminMobile(SLUG, token, status);
  // Relies on the local service starting with at least one pending review.
  const antes = await listar('pendente');
  await moderarAvaliacaoLandingAdminMobile(SLUG, token, antes.avaliacoes[0]!.id, 'aprovada');
  const depois = await listar('aprovada');
  expect(depois.avaliacoes.map(({ id }) => id)).toContain(antes.avaliacoes[0]!.id);
  // The count of pending reviews comes with the approved list too. It may be a number or a text,
  // hence the conversion.
  expect(depois.contagem.pendente).toBe(Number(antes.contagem.pendente) - 1);
});

it('reads a reply without its records as having none', async () => {
  // Three replies are set, one for each of the calls below; the path is the part they share.
  servico.ajustar({ caminho: '/configuracoes/', status: 200, corpo: { success: true }, vezes: 3 });
  expect(await buscarHorariosFuncionamentoAdminMobile(SLUG, token)).toEqual([]);
  expect(await buscarTopoDiduramentoAdminMobile(SLUG, token)).toEqual({});
  expect(await listarAvaliacoesLandingAdminMobile(SLUG, token, 'pendente')).toEqual({
    avaliacoes: [],
    contagem: {},
  });
});

it('gives the header texts only, whatever came', async () => {
  // One value of each kind: the number becomes text, while true and the object are left out
  // instead of being shown as "true" or "[object Object]".
  const topo = { agendamento_saudacao: 7, agendamento_titulo: true, agendamento_selo_texto: { a: 1 } };
  servico.ajustar({ caminho: '/agendamento-topo', status: 200, corpo: { topo } });
  expect(await buscarTopoDiduramentoAdminMobile(SLUG, token)).toEqual({ agendamento_saudacao: '7' });
});

// A refusal, a body with nothing in it and a page of HTML, as a network's login page would send
// with status 200. Read as empty, they could lead a form to save blank hours over the real ones.
it.each([{ success: false, horarios: [] }, {}, '<html>Entre na rede</html>'])(
  'hours and header that were not read don’t pass for empty ones (%#)',
  async (corpo) => {
    servico.ajustar({ caminho: '/configuracoes/', status: 200, corpo, vezes: 2 });
    await expect(buscarHorariosFuncionamentoAdminMobile(SLUG, token)).rejects.toThrow();
    await expect(buscarTopoDiduramentoAdminMobile(SLUG, token)).rejects.toThrow();
  },
);

it("each module names the missing company in its own words, and fails with the reply's text alone", async () => {
  // A slug of blanks and slashes counts as missing.
  await expect(buscarTopoDiduramentoAdminMobile(' / ', token)).rejects.toThrow(
    'Slug do salão não informado.',
  );
  await expect(gerarCodigoPareamentoWhatsappMobile('', token, '11')).rejects.toThrow(
    'Slug da empresa não informado.',
  );
  // Here the slug is good and the token empty, so the message is about the token.
  await expect(gerarHeroMobileAutomaticoMobile(SLUG, '', 'a.jpg')).rejects.toThrow('Token não informado.');

  servico.ajustar({ caminho: '/pairing-code', status: 409, corpo: { error: 'Aguarde 2m', code: 'X' } });
  const falha = await gerarCodigoPareamentoWhatsappMobile(SLUG, token, '11').catch((erro) => erro);
  // Spreading an error copies its own enumerable fields but not the message, which is therefore
  // added by hand. The exact comparison then shows that neither the status nor the reply's code
  // came along.
  expect({ ...falha, mensagem: falha.message }).toEqual({ name: 'ErroApi', mensagem: 'Aguarde 2m' });

  servico.ajustar({ caminho: '/mobile-auto', status: 200, corpo: {} });
  // A successful status is not enough: without an image in the reply the call still fails.
  await expect(gerarHeroMobileAutomaticoMobile(SLUG, token, 'a.jpg')).rejects.toThrow(
    'O servidor não retornou a imagem do celular.',
  );
});
