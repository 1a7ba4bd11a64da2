/*
 * Serves the sales partner's area: portfolio, commissions, payout requests, Pix details and
 * receipts. The handlers reach records through a few helpers that filter by the signed-in user's
 * id, which is what keeps one partner's data apart from another's. A payout moves from free
 * commissions to a request, and once that request is marked as paid, the partner confirms the
 * receipt here.
 */
import type { Empresa, SolicitacaoPagamento } from '@/services/parceiro';

import { dataHora } from '../nucleo/datas';
import { somar } from '../nucleo/dinheiro';
import type { Plataforma } from '../nucleo/estado';
import { numero } from '../nucleo/registros';
import { exigir, exigirTexto, falhar, rotas, type Pedido, type Rota } from '../nucleo/rotas';
import { criarEmpresa, empresas } from '../plataforma/empresas';
import { parceiros } from '../plataforma/parceiros';
import {
  comissoes,
  comissoesLivres,
  comoComissao,
  comoSolicitacao,
  solicitacoes,
  solicitar,
  totaisComissoes,
  type ComissaoLocal,
} from '../plataforma/repasses';
import { SUPORTE_PARCEIROS } from '../suporte/amostra';

/** What a sales partner sees and does: the portfolio, what it earns, and how that is paid out. */

const CAMPOS_PIX = ['pix_tipo', 'pix_chave', 'pix_nome_titular', 'pix_documento_titular', 'pix_banco'];

/**
 * The partner's id is the id of the signed-in user. PUT /pix writes into the object returned here.
 */
const oParceiro = ({ plataforma, usuario }: Pedido) =>
  exigir(parceiros(plataforma), usuario.id, 'Parceiro não encontrado.');
const asEmpresas = ({ plataforma, usuario }: Pedido) =>
  empresas(plataforma).filter(({ parceiro_id }) => parceiro_id === usuario.id);
const asComissoes = ({ plataforma, usuario }: Pedido) =>
  comissoes(plataforma).filter(({ parceiro_id }) => parceiro_id === usuario.id);
const asSolicitacoes = ({ plataforma, usuario }: Pedido) =>
  solicitacoes(plataforma).filter(({ parceiro_id }) => parceiro_id === usuario.id);

/**
 * Adds the status of the payout request that holds the commission, or null when no request
 * matches.
 */
const paraParceiro = (plataforma: Plataforma, comissao: ComissaoLocal) => ({
  ...comoComissao(plataforma, comissao),
  solicitacao_status:
    solicitacoes(plataforma).find(({ id }) => id === comissao.solicitacao_id)?.status ?? null,
});

/**
 * The two client figures differ in source: total_empresas counts the portfolio, while
 * total_clientes counts distinct companies that have produced a commission.
 */
function dashboard(pedido: Pedido) {
  const [suas, ganhos] = [asEmpresas(pedido), asComissoes(pedido)];
  return {
    success: true,
    parceiro: oParceiro(pedido),
    indicadores: {
      total_empresas: suas.length,
      assinaturas_ativas: suas.filter((e) => e.assinatura_status === 'ativa').length,
      ...totaisComissoes(ganhos),
      total_clientes: new Set(ganhos.map((c) => c.empresa_id)).size,
    },
    empresas: suas satisfies Empresa[],
    comissoes: ganhos.map((c) => paraParceiro(pedido.plataforma, c)),
  };
}

function historico(pedido: Pedido) {
  // The filter behind asSolicitacoes returns a new array, so reversing it in place leaves the
  // stored order alone.
  const lista = asSolicitacoes(pedido).reverse();
  const pagas = lista.filter(({ status }) => status === 'pago');
  // A subset of the paid ones, so the subtraction below cannot go negative: 5 paid and 3 confirmed
  // leave 2 awaiting confirmation.
  const confirmadas = pagas.filter((s) => s.recebimento_confirmado_em);
  return {
    success: true,
    solicitacoes: lista.map((s): SolicitacaoPagamento => comoSolicitacao(pedido.plataforma, s)),
    resumo: {
      valor_pago: somar(pagas, ({ valor }) => valor),
      aguardando_confirmacao: pagas.length - confirmadas.length,
      confirmados: confirmadas.length,
      em_aberto: lista.filter(({ status }) => ['pendente', 'solicitado', 'aprovado'].includes(status)).length,
    },
  };
}

export const rotasParceiro: Rota[] = rotas(['parceiro'], '/api/mobile-parceiro', {
  'GET /dashboard': dashboard,
  'GET /comissoes-disponiveis': (pedido) => ({
    success: true,
    comissoes: comissoesLivres(pedido.plataforma, pedido.usuario.id).map((c) =>
      paraParceiro(pedido.plataforma, c),
    ),
  }),
  'POST /solicitar-pagamento': (pedido) => {
    const { plataforma, usuario, corpo } = pedido;
    // A key made of spaces counts as missing. This check comes first, so no request is created
    // without a key to pay to.
    if (!oParceiro(pedido).pix_chave.trim())
      return falhar(422, 'Cadastre seus dados Pix antes de solicitar.');
    const ids: number[] = (corpo.comissao_ids ?? []).map(numero);
    // Looks just among this partner's free commissions, so an id that is taken, unknown or someone
    // else's finds nothing.
    const pedidas = comissoesLivres(plataforma, usuario.id).filter(({ id }) => ids.includes(id));
    // Refuses the whole request rather than paying part of it: 3 ids with 1 already taken find 2,
    // and 2 < 3 gives 409. A repeated id has the same effect, since [5, 5] finds one commission.
    if (pedidas.length < ids.length) return falhar(409, 'Algumas comissões já estão em outra solicitação.');
    solicitar(plataforma, solicitacoes(plataforma), usuario.id, pedidas, corpo.observacao_parceiro);
    return { success: true };
  },
  'GET /historico-pagamentos': historico,
  'POST /solicitacoes-pagamento/:id/confirmar-recebimento': (pedido) => {
    // Searching the partner's own requests makes another partner's id end as not found.
    const solicitacao = exigir(asSolicitacoes(pedido), pedido.params.id, 'Solicitação não encontrada.');
    if (solicitacao.status !== 'pago') return falhar(409, 'Este repasse ainda não foi pago.');
    if (solicitacao.recebimento_confirmado_em) return falhar(409, 'Este recebimento já foi confirmado.');
    // Setting this date is the confirmation itself. It is also what blocks a second one and moves
    // the request to the confirmed count in the history.
    solicitacao.recebimento_confirmado_em = dataHora(pedido.plataforma);
    return { success: true };
  },
  'POST /empresas': (pedido) => {
    const { plataforma, corpo } = pedido;
    const { id, valor_base_mensal } = oParceiro(pedido);
    // The owner and the base price come from the partner's record and are passed apart from the
    // request body; the final client price is taken from the body.
    const { empresa, usuario: admin } = criarEmpresa(plataforma, corpo, {
      parceiro_id: id,
      valor_cliente_final: numero(corpo.valor_cliente_final),
      valor_base_plataforma: valor_base_mensal,
    });
    return {
      success: true,
      empresa,
      usuario_admin: { login: admin.login, email: empresa.responsavel_email, senha_provisoria: admin.senha },
    };
  },
  'GET /suporte': (pedido) => ({ success: true, parceiro: oParceiro(pedido), suporte: SUPORTE_PARCEIROS }),
  'GET /pix': (pedido) => ({ success: true, parceiro: oParceiro(pedido) }),
  'PUT /pix': (pedido) => {
    exigirTexto(pedido.corpo.pix_chave, 'Informe a chave Pix.');
    // Copies the listed fields and no other key of the body. A field left out becomes an empty
    // string, so a caller must send all five or lose the stored values.
    const novos = CAMPOS_PIX.map((campo) => [campo, String(pedido.corpo[campo] ?? '')]);
    Object.assign(oParceiro(pedido), Object.fromEntries(novos));
    return { success: true };
  },
  'POST /comprovantes/link': (pedido) => {
    const { plataforma, corpo, origem } = pedido;
    // Any type other than 'comissao' is looked up as a payout request. Both branches search the
    // partner's own records before a link is built.
    const { comprovante_url } =
      corpo.tipo === 'comissao'
        ? comoComissao(plataforma, exigir(asComissoes(pedido), corpo.id, 'Comissão não encontrada.'))
        : comoSolicitacao(
            plataforma,
            exigir(asSolicitacoes(pedido), corpo.id, 'Solicitação não encontrada.'),
          );
    if (!comprovante_url) return falhar(404, 'Comprovante não encontrado.');
    // The stored value is joined to the origin of the request to form a full address; the download
    // variant differs just by its query.
    const endereco = `${origem}${comprovante_url}`;
    return { visualizar: endereco, baixar: `${endereco}?baixar=1` };
  },
});
