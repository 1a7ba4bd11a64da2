/*
 * Records what has been paid to partners, one commission at a time or a whole payout request, and
 * hands out the receipts. Paying a request also pays the commissions tied to it by solicitacao_id,
 * so a commission inside an active request can't be paid alone. Receipts are found by a key of
 * type and id, which the link route and the one serving the bytes build in the same way.
 */
import { dataHora } from '../nucleo/datas';
import { exigir, falhar, RespostaBruta, rotas, type Pedido, type Rota } from '../nucleo/rotas';
import {
  comissoes,
  comoComissao,
  comoSolicitacao,
  guardarRecibo,
  recibos,
  solicitacoes,
  temRecibo,
} from '../plataforma/repasses';

/** Paying the partners. */

const quandoPagou = ({ plataforma, corpo }: Pedido): string => corpo.pago_em || dataHora(plataforma);

export const rotasRepasses: Rota[] = [
  ...rotas(['dono'], '/api/mobile-dono', {
    'GET /comissoes': ({ plataforma }) => ({
      success: true,
      comissoes: comissoes(plataforma).map((c) => comoComissao(plataforma, c)),
    }),
    'POST /comissoes/:id/marcar-paga': (pedido) => {
      const { plataforma, params, corpo } = pedido;
      const comissao = exigir(comissoes(plataforma), params.id, 'Comissão não encontrada.');
      if (comissao.status === 'paga') return falhar(409, 'Esta comissão já foi paga.');
      if (comissao.status === 'cancelada') return falhar(409, 'Esta comissão foi cancelada.');
      // Paying it here as well would cover the same commission twice, since the request includes
      // it.
      if (comoComissao(plataforma, comissao).em_solicitacao_ativa) {
        return falhar(409, 'Esta comissão está em uma solicitação de repasse. Pague a solicitação.');
      }
      // Done after the refusals above, so a refused payment stores no receipt. Commission 5 gets
      // the key comissao:5.
      guardarRecibo(pedido, `comissao:${comissao.id}`);
      const observacao = corpo.observacao || null;
      Object.assign(comissao, { status: 'paga', pago_em: quandoPagou(pedido), observacao });
      return { success: true };
    },
    'GET /solicitacoes-pagamento': ({ plataforma }) => ({
      success: true,
      solicitacoes: [...solicitacoes(plataforma)].reverse().map((s) => comoSolicitacao(plataforma, s)),
    }),
    'POST /solicitacoes-pagamento/:id/marcar-paga': (pedido) => {
      const { plataforma, params, corpo } = pedido;
      const solicitacao = exigir(solicitacoes(plataforma), params.id, 'Solicitação não encontrada.');
      if (solicitacao.status === 'pago') return falhar(409, 'Este repasse já foi pago.');
      guardarRecibo(pedido, `solicitacao:${solicitacao.id}`);
      // Taken once, so the request and its commissions carry the same moment.
      const pago_em = quandoPagou(pedido);
      Object.assign(solicitacao, {
        status: 'pago',
        pago_em,
        observacao_admin: corpo.observacao_admin || null,
      });
      // Marking the request alone would leave its commissions with their old status.
      for (const comissao of comissoes(plataforma)) {
        if (comissao.solicitacao_id === solicitacao.id) Object.assign(comissao, { status: 'paga', pago_em });
      }
      return { success: true };
    },
    'POST /comprovantes/link': ({ plataforma, corpo, origem }) => {
      // temRecibo gives the receipt's path, not just yes or no; joined to origem it makes the full
      // address.
      const caminho = temRecibo(plataforma, `${corpo.tipo}:${corpo.id}`);
      if (!caminho) return falhar(404, 'Comprovante não encontrado.');
      const endereco = `${origem}${caminho}`;
      return { visualizar: endereco, baixar: `${endereco}?baixar=1` };
    },
  }),
  ...rotas(null, '/comprovantes', {
    'GET /:tipo/:id': ({ plataforma, params }) => {
      const recibo = recibos(plataforma).get(`${params.tipo}:${params.id}`);
      // Answers with raw bytes under the receipt's own type, not with an object as the other
      // routes do.
      return recibo
        ? new RespostaBruta(recibo.tipo, recibo.bytes)
        : falhar(404, 'Comprovante não encontrado.');
    },
  }),
];
