/*
 * Turns the fees that companies paid into commissions, and groups those into payout requests. A
 * commission waits as "pendente", becomes "liberada", and can then enter one request, whose id it
 * carries from then on. Commissions are built from companies and fees, and the sample's requests
 * from the commissions, which they also mark. So whoever needs to know what is free has to have
 * the requests built first. The last functions shape both records for the owner's screens and keep
 * the receipts.
 */
import { somarDias } from '@/lib/datas';
import type { ComissaoDono, SolicitacaoDono } from '@/services/dono/parceiros';

import { dataHora, dia } from '../nucleo/datas';
import { centavos, somar } from '../nucleo/dinheiro';
import { fatiaDaPlataforma, type Plataforma } from '../nucleo/estado';
import { incluir, numero } from '../nucleo/registros';
import { falhar, type Arquivo, type Pedido } from '../nucleo/rotas';
import { empresas } from './empresas';
import { mensalidadesDe } from './mensalidades';
import { parceiros, type ParceiroLocal } from './parceiros';

/** What the partners earn on their companies' fees, and how it is paid out to them. */

export interface ComissaoLocal {
  id: number;
  parceiro_id: number;
  empresa_id: number;
  pagamento_id: number;
  status: 'pendente' | 'liberada' | 'paga' | 'cancelada';
  valor_comissao: number;
  /**
   * The whole fee that the company paid; the commission is what is left of it above the platform's
   * base.
   */
  valor_pagamento: number;
  valor_base_plataforma: number;
  criado_em: string;
  pago_em: string | null;
  observacao: string | null;
  /** The payout request that it is part of. */
  solicitacao_id: number | null;
}

/** Where it is paid to stays as it was when it was asked for. */
type PixDoPedido = Pick<ParceiroLocal, 'pix_tipo' | 'pix_chave' | 'pix_nome_titular' | 'pix_banco'>;

/**
 * The Pix fields are optional because a partner may not be found when the request is made.
 */
interface SolicitacaoLocal extends Partial<PixDoPedido> {
  id: number;
  parceiro_id: number;
  status: string;
  valor: number;
  /**
   * How many commissions are in it, not what they come to; that is "valor".
   */
  total_comissoes: number;
  solicitado_em: string;
  aprovado_em?: string | null;
  pago_em: string | null;
  /** The partner has seen the money. */
  recebimento_confirmado_em?: string | null;
  observacao_parceiro: string | null;
  observacao_admin: string | null;
}

type Recibo = Pick<Arquivo, 'nome' | 'tipo' | 'bytes'>;
const RECIBO: Recibo = {
  nome: 'pix.svg',
  tipo: 'image/svg+xml',
  bytes: Buffer.from(
    '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 300 160"><rect width="300" height="160" fill="#f3f8fa"/><text x="20" y="50" font-family="sans-serif" font-size="20">Comprovante de Pix</text></svg>',
  ),
};
/** By "comissao:3" or "solicitacao:1". */
export const recibos = fatiaDaPlataforma(() => new Map<string, Recibo>([['solicitacao:2', RECIBO]]));

/** A payment frees its commission after this many days. */
const LIBERA_EM = 15;
/**
 * In the sample, a commission whose fee was paid more than this many days ago counts as already
 * paid out.
 */
const PAGA_EM = 60;

export const comissoes = fatiaDaPlataforma((plataforma) => {
  const lista: ComissaoLocal[] = [];
  const [liberaAte, pagaAte] = [dia(plataforma, -LIBERA_EM), dia(plataforma, -PAGA_EM)];
  for (const empresa of empresas(plataforma)) {
    const { parceiro_id, valor_base_plataforma } = empresa;
    for (const pagamento of mensalidadesDe(plataforma, empresa)) {
      const quando = pagamento.pago_em;
      const valor = numero(pagamento.valor);
      // No commission without a partner, for a fee not yet paid, or where the price doesn't go
      // above the platform's base.
      if (!parceiro_id || !quando || valor <= valor_base_plataforma) continue;
      // Compared as text, a day with a time against a day alone. "2025-01-01 09:12:00" sorts after
      // "2025-01-01", so a fee from exactly 60 days ago is not paid out yet, and one from exactly
      // 15 is still "pendente".
      const paga = quando < pagaAte;
      // A fee of 89.9 over a base of 20 earns 69.9. The payout date set here, thirty days later,
      // is replaced once the commission enters one of the sample's paid requests.
      incluir<ComissaoLocal>(lista, {
        parceiro_id,
        empresa_id: empresa.id,
        pagamento_id: pagamento.id,
        valor_pagamento: valor,
        valor_base_plataforma,
        valor_comissao: centavos(valor - valor_base_plataforma),
        status: paga ? 'paga' : quando < liberaAte ? 'liberada' : 'pendente',
        criado_em: quando,
        pago_em: paga ? `${somarDias(quando, 30)} 14:05:00` : null,
        observacao: null,
        solicitacao_id: null,
      });
    }
  }
  // Newest first. The sample's requests cut this list by position, so they depend on the order.
  return lista.sort((a, b) => b.criado_em.localeCompare(a.criado_em));
});

/**
 * Doesn't build the requests itself, because they are built with its help: calling them from here
 * would go round in a circle. Other callers should use comissoesLivres.
 */
const liberadas = (plataforma: Plataforma, parceiro_id: number) =>
  comissoes(plataforma).filter(
    (c) => c.parceiro_id === parceiro_id && c.status === 'liberada' && !c.solicitacao_id,
  );

/** What a partner can ask for: released, and in no request yet. */
export function comissoesLivres(plataforma: Plataforma, parceiro_id: number): ComissaoLocal[] {
  // The sample's requests hold some: they have to be there.
  solicitacoes(plataforma);
  return liberadas(plataforma, parceiro_id);
}

/** What these commissions come to: still owed, and paid out. */
export function totaisComissoes(lista: readonly ComissaoLocal[]) {
  // Cancelled commissions enter neither sum.
  const com = (...quais: ComissaoLocal['status'][]) =>
    somar(
      lista.filter(({ status }) => quais.includes(status)),
      (c) => c.valor_comissao,
    );
  return { comissoes_abertas: com('pendente', 'liberada'), comissoes_pagas: com('paga') };
}

/** A partner's wish to be paid some of what is free. */
export function solicitar(
  plataforma: Plataforma,
  lista: SolicitacaoLocal[],
  parceiro_id: number,
  livres: ComissaoLocal[],
  observacao_parceiro: string | null = null,
): SolicitacaoLocal {
  // Refused before anything is added, so there is never a request with no commissions.
  if (!livres.length) return falhar(422, 'Não há comissões liberadas para pedir.');
  // Copied into the request now, so that it still shows the account as it was if the partner
  // changes it later.
  const { pix_tipo, pix_chave, pix_nome_titular, pix_banco } = parceiro(plataforma, parceiro_id) ?? {};
  // The list comes as a parameter because the sample calls this while the slice of requests is
  // still being built, and couldn't be asked for it.
  const solicitacao = incluir<SolicitacaoLocal>(lista, {
    parceiro_id,
    pix_tipo,
    pix_chave,
    pix_nome_titular,
    pix_banco,
    observacao_parceiro,
    status: 'solicitado',
    total_comissoes: livres.length,
    valor: somar(livres, (c) => c.valor_comissao),
    solicitado_em: dataHora(plataforma),
    pago_em: null,
    observacao_admin: null,
  });
  // Needs the id that incluir has just given. From here on these commissions are no longer free,
  // which keeps them out of a second request.
  for (const comissao of livres) comissao.solicitacao_id = solicitacao.id;
  return solicitacao;
}

export const solicitacoes = fatiaDaPlataforma((plataforma) => {
  const lista: SolicitacaoLocal[] = [];
  const antes = (dias: number, hora: string) => `${dia(plataforma, -dias)} ${hora}`;
  const paga = (quais: ComissaoLocal[], pago_em: string, extras: Partial<SolicitacaoLocal>) => {
    // Goes through the same path as a real request and then overwrites the status and dates, since
    // solicitar writes today's.
    Object.assign(solicitar(plataforma, lista, 7, quais), { status: 'pago', pago_em, ...extras });
    // The commissions take the date of the request that paid them, so that the two agree.
    for (const comissao of quais) comissao.pago_em = pago_em;
  };
  // All that the partner was paid so far, in two requests.
  const pagas = comissoes(plataforma).filter((c) => c.parceiro_id === 7 && c.status === 'paga');
  // The list is newest first, so slice(4) takes all but the four newest. It runs first and gets
  // request 1; the four newest become request 2, the one that the sample's receipt belongs to.
  paga(pagas.slice(4), antes(70, '16:10:00'), {
    solicitado_em: antes(72, '09:05:00'),
    aprovado_em: antes(71, '11:40:00'),
    recebimento_confirmado_em: antes(70, '18:22:00'),
  });
  paga(pagas.slice(0, 4), antes(40, '15:32:00'), {
    solicitado_em: antes(41, '10:20:00'),
    observacao_admin: 'Pago via Pix.',
  });
  // The older half is asked for; the rest is still to be.
  const antigas = liberadas(plataforma, 7).slice(-3);
  solicitar(plataforma, lista, 7, antigas, 'Pode ser na chave de sempre.');
  return lista;
});

const parceiro = (plataforma: Plataforma, id: number) => parceiros(plataforma).find((p) => p.id === id);

/** Where a receipt is served; null where none was sent. */
export const temRecibo = (plataforma: Plataforma, chave: string) =>
  recibos(plataforma).has(chave) ? `/comprovantes/${chave.replace(':', '/')}` : null;

/**
 * Adds names, logo and receipt address for the screen. The Pix key here is the partner's present
 * one, not the one copied into a request. em_solicitacao_ativa is 1 while the request is still
 * "solicitado" and the commission unpaid; a commission in no request finds none and gets 0.
 */
export function comoComissao(plataforma: Plataforma, comissao: ComissaoLocal): ComissaoDono {
  const pedido = solicitacoes(plataforma).find(({ id }) => id === comissao.solicitacao_id);
  const dono = parceiro(plataforma, comissao.parceiro_id);
  const empresa = empresas(plataforma).find(({ id }) => id === comissao.empresa_id);
  return {
    ...comissao,
    parceiro_nome: dono?.nome ?? null,
    pix_chave: dono?.pix_chave ?? null,
    empresa_nome: empresa?.nome ?? null,
    logo_url: empresa?.logo_url ?? null,
    comprovante_url: temRecibo(plataforma, `comissao:${comissao.id}`),
    em_solicitacao_ativa: pedido?.status === 'solicitado' && comissao.status !== 'paga' ? 1 : 0,
  };
}

/**
 * Here the Pix fields are the request's own, as copied when it was made; only the name is looked
 * up afresh.
 */
export function comoSolicitacao(plataforma: Plataforma, solicitacao: SolicitacaoLocal): SolicitacaoDono {
  return {
    ...solicitacao,
    parceiro_nome: parceiro(plataforma, solicitacao.parceiro_id)?.nome ?? null,
    comprovante_url: temRecibo(plataforma, `solicitacao:${solicitacao.id}`),
  };
}

export function guardarRecibo({ plataforma, arquivos }: Pedido, chave: string) {
  const [arquivo] = arquivos;
  // A receipt is optional: with no file, nothing changes and an earlier one stays.
  if (!arquivo) return;
  // The whole type has to match, so "image/svg+xml" is refused for uploads, though the sample's
  // own receipt is one. falhar throws, which keeps a refused file from reaching the line that
  // stores it.
  if (!/^image\/(jpeg|png|webp)$|^application\/pdf$/.test(arquivo.tipo)) {
    falhar(415, 'Envie o comprovante em JPG, PNG, WEBP ou PDF.');
  }
  // One receipt for each key: a new one takes the place of the last.
  recibos(plataforma).set(chave, arquivo);
}
