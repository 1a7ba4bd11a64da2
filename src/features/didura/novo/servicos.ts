import { dataParaISO } from '@/lib/datas';
import { arredondarCentavos } from '@/lib/dinheiro';
import { semAcentos } from '@/lib/texto';
import { comoLista } from '@/lib/valores';
import type { ConfiguracaoPersonalizacao, Servico } from '@/services/admin/catalogo';
import type { Profissional } from '@/services/admin/equipe';
import type { AjusteAvaliacao, ItemElegibilidadeFicha } from '@/services/fichas';
import {
  duracaoServico,
  ehPersonalizavel,
  precoConfiguracao,
  precoFinalServicoMobile,
} from '@/services/precoServico';

import { estimativasDasFichas, type AvaliacaoPara } from './avaliacao';

export const TODAS_CATEGORIAS = 'todos';

export const categoriaServico = (servico: Servico): string =>
  String(servico.categoria_nome || servico.categoria || '').trim() || 'Sem categoria';

export const categoriasDosServicos = (servicos: readonly Servico[]): string[] => [
  ...new Set(servicos.map(categoriaServico)),
];

const textos = new WeakMap<Servico, string>();
function textoBuscavel(servico: Servico): string {
  let texto = textos.get(servico);
  if (texto === undefined) {
    texto = semAcentos([servico.nome, categoriaServico(servico), servico.descricao].join(' '));
    textos.set(servico, texto);
  }
  return texto;
}

export function filtrarServicos(servicos: readonly Servico[], categoria: string, busca: string): Servico[] {
  const palavras = semAcentos(busca).split(/\s+/).filter(Boolean);
  return servicos.filter(
    (servico) =>
      (categoria === TODAS_CATEGORIAS || categoriaServico(servico) === categoria) &&
      palavras.every((palavra) => textoBuscavel(servico).includes(palavra)),
  );
}

/** Those who perform every one of the services; one without services of her own performs them all. */
export function profissionaisDosServicos(
  profissionais: readonly Profissional[],
  servicos: readonly number[],
): Profissional[] {
  return profissionais.filter((profissional) => {
    const ids = [
      ...comoLista(profissional.servicos_ids),
      ...comoLista(profissional.servicos).map((item) => item.id || item.servico_id),
    ]
      .map(Number)
      .filter(Boolean);
    return !ids.length || servicos.every((id) => ids.includes(id));
  });
}

/** The reserved minutes that were typed; null for none, and for what is no time to reserve. */
export function lerTempoReservado(texto: string | null): number | null {
  const minutos = Number(texto);
  return minutos >= 5 && minutos <= 1440 ? minutos : null;
}

interface Selecao {
  servicos: readonly Servico[];
  configuracao: ConfiguracaoPersonalizacao | null;
  avaliacaoPara: AvaliacaoPara | null;
  itens: readonly ItemElegibilidadeFicha[];
  hoje: string;
  agora: Date;
}

/**
 * How long the services take by default, and what they cost; `ajustes` is what earlier evaluations have in that.
 * Until its options are chosen, a customisable one counts with its lowest price and takes no time.
 */
export function somarServicos({ servicos, configuracao, avaliacaoPara, itens, hoje, agora }: Selecao) {
  const estimativas = estimativasDasFichas(itens);
  const hojeReal = dataParaISO(agora);
  let duracao = 0;
  let valor = 0;
  let ajustes = 0;
  for (const servico of servicos) {
    const id = Number(servico.id);
    if (avaliacaoPara?.alvoId === id) {
      duracao += avaliacaoPara.duracao;
      valor += avaliacaoPara.valor;
      continue;
    }
    const personalizavel = ehPersonalizavel(servico);
    const opcoes = personalizavel ? configuracao : null;
    const estimativa = personalizavel ? undefined : estimativas.get(id);
    duracao += Number(opcoes?.duracao_minutos) || estimativa?.duracao || duracaoServico(servico);

    const preco = opcoes
      ? precoConfiguracao(opcoes, hoje)
      : estimativa?.valor || precoFinalServicoMobile(servico, hojeReal);
    const item = avaliacaoPara ? undefined : itens.find(({ servico_id }) => Number(servico_id) === id);
    const ajuste = ajusteNoPreco(preco, item?.ajuste_avaliacao);
    ajustes += ajuste;
    valor += arredondarCentavos(preco + ajuste);
  }
  return { duracao, valor, ajustes };
}

/** What an earlier evaluation adds to a service's price, whichever kind of service it is, or takes off it. */
function ajusteNoPreco(preco: number, ajuste: AjusteAvaliacao | null | undefined): number {
  const valor = Number(ajuste?.valor) || 0;
  if (ajuste?.tipo === 'abatimento') return -Math.min(preco, valor);
  return ajuste?.tipo === 'acrescimo' ? valor : 0;
}
