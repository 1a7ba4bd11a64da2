import { dataParaISO } from '@/lib/datas';
import { arredondarCentavos } from '@/lib/dinheiro';
import { semAcentos } from '@/lib/texto';
import type { ConfiguracaoPersonalizacao, Servico } from '@/services/admin/catalogo';
import type { Profissional } from '@/services/admin/equipe';
import type { ItemElegibilidadeFicha } from '@/services/fichas';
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
      ...(profissional.servicos_ids ?? []),
      ...(profissional.servicos ?? []).map((item) => item.id || item.servico_id),
    ]
      .map(Number)
      .filter(Boolean);
    return !ids.length || servicos.every((id) => ids.includes(id));
  });
}

const MINIMO = 5;
const MAXIMO = 1440;

/** The reserved minutes that were typed, or null when they don't count. */
export function lerTempoReservado(texto: string | null): number | null {
  const minutos = /^\d+$/.test(texto ?? '') ? Number(texto) : NaN;
  return minutos >= MINIMO && minutos <= MAXIMO ? minutos : null;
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
 * How long the services take by default, and what they cost. Until its options are chosen, a customisable one
 * counts with its lowest price and takes no time.
 */
export function somarServicos({ servicos, configuracao, avaliacaoPara, itens, hoje, agora }: Selecao) {
  const estimativas = estimativasDasFichas(itens);
  const hojeReal = dataParaISO(agora);
  let duracao = 0;
  let valor = 0;
  for (const servico of servicos) {
    const id = Number(servico.id);
    const propria = duracaoServico(servico);
    if (avaliacaoPara?.alvoId === id) {
      duracao += avaliacaoPara.duracao;
      valor += avaliacaoPara.valor;
      continue;
    }
    const personalizavel = ehPersonalizavel(servico);
    if (personalizavel && configuracao) {
      duracao += Number(configuracao.duracao_minutos) || propria;
      valor += precoConfiguracao(configuracao, hoje);
      continue;
    }
    const estimativa = personalizavel ? undefined : estimativas.get(id);
    duracao += estimativa?.duracao || propria;

    const base = estimativa?.valor || precoFinalServicoMobile(servico, hojeReal);
    const ajuste = avaliacaoPara
      ? null
      : itens.find((item) => Number(item.servico_id) === id)?.ajuste_avaliacao;
    const diferenca = Number(ajuste?.valor) || 0;
    const ajustado =
      ajuste?.tipo === 'abatimento'
        ? Math.max(0, base - diferenca)
        : ajuste?.tipo === 'acrescimo'
          ? base + diferenca
          : base;
    valor += arredondarCentavos(ajustado);
  }
  return { duracao, valor };
}
