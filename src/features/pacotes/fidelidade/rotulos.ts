/*
 * Builds the Portuguese texts and status pills that describe loyalty rewards and redemptions. A
 * reward still on offer goes through labelTipoRecompensa, which chooses by its kind and lets
 * helpers name the services or products from the reward's current fields. A redemption goes
 * through labelBeneficio instead, which reads the terms stored with it, so a later edit of the
 * reward does not change its text. The last functions look only at a redemption's status,
 * lower-cased before it is compared. Nothing here keeps state or calls a service.
 */
import { comoLista, ligado } from '@/lib/valores';
import type { BeneficioFidelidade, RecompensaFidelidade } from '@/services/admin/fidelidade';
import type { Tom } from '@/ui/tema';

import { inteiro, minusculo, moeda, numero } from '../conversoes';

/** What a reward and a redeemed one are, in a line. */

/** The list wins over the single id, even when it is empty. */
const escolhidos = (ids: unknown, id: unknown): number =>
  Array.isArray(ids) ? comoLista(ids).length : id ? 1 : 0;

/**
 * The order of the tests is the rule: the "all" flag beats a count, and a count above one beats
 * the name. With three ids it gives "3 serviços"; with one id and the name Corte, "serviço Corte";
 * with no name, just "serviços".
 */
function alvo(todos: unknown, ids: number, nome: unknown, [um, varios]: [string, string]): string {
  if (ligado(todos)) return `todos os ${varios}`;
  if (ids > 1) return `${ids} ${varios}`;
  return nome ? `${um} ${nome}` : varios;
}

/** Where a reward applies: "todos os serviços e 2 produtos". */
export function labelAplicacaoRecompensa(r: RecompensaFidelidade): string {
  const servicos = alvo(r.todos_servicos, escolhidos(r.servicos_ids, r.servico_id), r.servico_nome, [
    'serviço',
    'serviços',
  ]);
  const produtos = alvo(r.todos_produtos, escolhidos(r.produtos_ids, r.produto_id), r.produto_nome, [
    'produto',
    'produtos',
  ]);
  // A side whose flag is off becomes false and is filtered out, so " e " only appears between two
  // real parts. With both flags off the result is an empty string, which labelTipoRecompensa
  // relies on to leave out the separator.
  return [ligado(r.aplica_servicos) && servicos, ligado(r.aplica_produtos) && produtos]
    .filter(Boolean)
    .join(' e ');
}

/**
 * A quantity of 0 or below is raised to 1, so a gift never reads "0x".
 */
const unidades = (valor: unknown) => Math.max(1, inteiro(valor, 1));

/** A gift in words is handed over: neither a sale nor a visit can take it. */
export const brindeDescrito = (r: RecompensaFidelidade): boolean =>
  r.tipo === 'brinde' && !(r.brinde_tipo === 'produto' || r.produto_id || ligado(r.aplica_produtos));

function brinde(r: RecompensaFidelidade): string {
  // The first filled text wins: the gift's own description, then the reward's, then its name. From
  // here on the gift is a product, with a quantity and a product name.
  if (brindeDescrito(r)) return `Brinde · ${r.brinde_descricao || r.descricao || r.nome || ''}`;
  const produtos = escolhidos(r.produtos_ids, r.produto_id);
  const nome = ligado(r.todos_produtos)
    ? 'qualquer produto'
    : produtos > 1
      ? `${produtos} produtos elegíveis`
      : r.produto_nome || 'produto';
  return `Brinde · ${unidades(r.quantidade_beneficio)}x ${nome}`;
}

function servicoGratis(r: RecompensaFidelidade): string {
  const servicos = escolhidos(r.servicos_ids, r.servico_id);
  const quais = ligado(r.todos_servicos)
    ? 'qualquer serviço'
    : servicos > 1
      ? `${servicos} opções`
      : r.servico_nome;
  // Without the flag, several ids or a name there is nothing to add, so the separator goes too.
  return quais ? `Serviço grátis · ${quais}` : 'Serviço grátis';
}

/** A reward's kind and what it gives. */
export function labelTipoRecompensa(r: RecompensaFidelidade): string {
  // Only the two discounts use this: a free service and a gift name their own target.
  const onde = labelAplicacaoRecompensa(r);
  const comOnde = (texto: string) => (onde ? `${texto} · ${onde}` : texto);
  switch (r.tipo) {
    case 'servico_gratis':
      return servicoGratis(r);
    case 'desconto_fixo':
      return comOnde(`${moeda(r.valor_desconto)} de desconto`);
    case 'desconto_percentual':
      return comOnde(`${numero(r.percentual_desconto)}% de desconto`);
    case 'brinde':
      return brinde(r);
    default:
      return 'Benefício';
  }
}

/** What a redeemed reward gives, by its terms at that time. */
export function labelBeneficio(beneficio: BeneficioFidelidade): string {
  // A redemption without stored terms gets an empty object, so each field below reads as undefined
  // and falls to its default text.
  const termos = beneficio.beneficio_snapshot ?? {};
  switch (minusculo(beneficio.recompensa_tipo_snapshot || termos.tipo)) {
    case 'servico_gratis':
      return termos.servico_nome ? `Serviço grátis · ${termos.servico_nome}` : 'Serviço grátis';
    case 'desconto_fixo':
      return `${moeda(termos.valor_desconto)} de desconto`;
    case 'desconto_percentual':
      return `${numero(termos.percentual_desconto)}% de desconto`;
    case 'brinde':
      // The product id alone is enough to make it a product gift, even when brinde_tipo says
      // nothing. Otherwise the text falls back from the gift's description to the reward's stored
      // name, then to "personalizado".
      return termos.brinde_tipo === 'produto' || termos.produto_id
        ? `Brinde · ${unidades(termos.quantidade_beneficio)}x ${termos.produto_nome || 'produto'}`
        : `Brinde · ${termos.brinde_descricao || beneficio.recompensa_nome_snapshot || 'personalizado'}`;
    default:
      return 'Benefício de fidelidade';
  }
}

/**
 * Keys must be lower case, because pilulaResgate lower-cases the status before looking it up.
 */
const ESTADOS: Record<string, { texto: string; tom?: Tom }> = {
  resgatado: { texto: 'DISPONÍVEL', tom: 'verde' },
  reservado: { texto: 'RESERVADO', tom: 'ambar' },
  utilizado: { texto: 'UTILIZADO', tom: 'petroleo' },
  cancelado: { texto: 'ESTORNADO' },
};

/**
 * A status outside the table is still shown, in capitals: "expirado" gives EXPIRADO, and an empty
 * or null one gives RESGATE. Neither has a tom.
 */
export const pilulaResgate = (status: unknown): { texto: string; tom?: Tom } =>
  ESTADOS[minusculo(status)] ?? { texto: String(status || 'resgate').toLocaleUpperCase('pt-BR') };

/**
 * Reserved, used and already cancelled redemptions are all refused; only one still waiting to be
 * used passes.
 */
export const podeEstornar = ({ status }: BeneficioFidelidade): boolean => minusculo(status) === 'resgatado';

/** "Reservado · agendamento #12" */
export const textoReserva = ({ status, contexto_utilizacao, agendamento_id }: BeneficioFidelidade) =>
  minusculo(status) === 'reservado'
    ? ['Reservado', contexto_utilizacao && `· ${contexto_utilizacao}`, agendamento_id && `#${agendamento_id}`]
        .filter(Boolean)
        .join(' ')
    : '';
