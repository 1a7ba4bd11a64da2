import {
  resultadoContrario,
  type ConfiguracaoFichaServico,
  type ItemElegibilidadeFicha,
} from '@/services/fichas';
import { ErroApi } from '@/services/nucleo/moduloApi';

/** The booking is the evaluation appointment of a service, in place of the service itself. */
export interface AvaliacaoPara {
  alvoId: number;
  alvoNome: string;
  /** Minutes. */
  duracao: number;
  valor: number;
  /** What the client pays for it is deducted from the service later. */
  abater: boolean;
}

type ItemAvaliavel = Pick<ItemElegibilidadeFicha, 'servico_id'> &
  Partial<
    Pick<
      ItemElegibilidadeFicha,
      'servico_nome' | 'avaliacao_duracao_efetiva' | 'avaliacao_valor_efetivo' | 'avaliacao_abater'
    >
  >;

export function avaliacaoDoServico(item: ItemAvaliavel): AvaliacaoPara {
  const valor = Number(item.avaliacao_valor_efetivo || 0);
  return {
    alvoId: Number(item.servico_id),
    alvoNome: item.servico_nome || 'o serviço',
    duracao: Number(item.avaliacao_duracao_efetiva) || 30,
    valor,
    abater: Boolean(item.avaliacao_abater) && valor > 0,
  };
}

/** The services whose forms are checked: those with a requirement, less the one that is being evaluated. */
export function servicosAVerificar(
  servicos: readonly number[],
  exigencias: readonly ConfiguracaoFichaServico[],
  avaliacaoPara: AvaliacaoPara | null,
): number[] {
  return servicos.filter(
    (id) =>
      id !== avaliacaoPara?.alvoId &&
      exigencias.some(
        (regra) => Number(regra.servico_id) === id && (regra.avaliacao_exigencia || 'nenhuma') !== 'nenhuma',
      ),
  );
}

export const obrigatoriaPendente = (item: ItemElegibilidadeFicha) =>
  item.avaliacao_exigencia === 'obrigatoria' && item.situacao !== 'validada';

/** What a validated form estimated for this client: her own price and duration of the service. */
export function estimativasDasFichas(itens: readonly ItemElegibilidadeFicha[]) {
  const estimativas = new Map<number, { valor: number; duracao: number }>();
  for (const { servico_id: id, situacao, ficha } of itens) {
    if (situacao !== 'validada' || !ficha) continue;
    const valor = Math.max(0, Number(ficha.valor_estimado) || 0);
    const duracao = Math.max(0, Number(ficha.duracao_estimada_minutos) || 0);
    if (valor || duracao) estimativas.set(Number(id), { valor, duracao });
  }
  return estimativas;
}

/** The notices' items. The options of a customisable service decide its price and time, whatever its form estimated. */
export const itensDosAvisos = (
  itens: readonly ItemElegibilidadeFicha[],
  personalizavel: number | null,
): ItemElegibilidadeFicha[] =>
  itens.map((item) =>
    item.ficha && Number(item.servico_id) === personalizavel
      ? { ...item, ficha: { ...item.ficha, valor_estimado: null, duracao_estimada_minutos: null } }
      : item,
  );

/** The summary's "Avaliação" row; null when no service asks for one. */
export function situacaoAvaliacao(
  itens: readonly ItemElegibilidadeFicha[],
  autodeclarada: boolean,
): string | null {
  if (itens.every((item) => (item.avaliacao_exigencia || 'nenhuma') === 'nenhuma')) return null;
  if (itens.every((item) => item.situacao === 'validada')) return 'Ficha válida';
  if (autodeclarada) return 'Autodeclarada pela cliente';
  return itens.some(obrigatoriaPendente) ? 'Obrigatória pendente' : 'Recomendada pendente';
}

interface ServicoPendente extends Pick<ItemElegibilidadeFicha, 'ultima_ficha'> {
  servico_id?: number;
  servico_nome?: string;
  avaliacao_duracao_efetiva?: number | null;
  servico_avaliacao_duracao?: number | null;
  avaliacao_valor_efetivo?: number | null;
  avaliacao_valor?: number | null;
  avaliacao_abater?: boolean;
}

export interface PendenciaAvaliacao {
  titulo: string;
  mensagem: string;
  /** The evaluation that can be booked instead, when exactly one service is pending. */
  avaliacao: AvaliacaoPara | null;
}

/**
 * Reads the refusal of a booking for want of a mandatory evaluation; null for every other failure. What her last form
 * says stands above the question, so that no declaration passes over it: the refusal or the step's notices know it.
 */
export function lerPendenciaAvaliacao(
  erro: unknown,
  avisos: readonly ItemElegibilidadeFicha[],
): PendenciaAvaliacao | null {
  if (!(erro instanceof ErroApi) || erro.code !== 'AVALIACAO_OBRIGATORIA_PENDENTE') return null;
  const { avaliacao } = (erro.data ?? {}) as { avaliacao?: { itens?: ServicoPendente[] } };
  const itens = Array.isArray(avaliacao?.itens) ? avaliacao.itens : [];
  const nomes = itens.map((item) => item.servico_nome).filter(Boolean);
  const [unico] = itens;
  const contrario = [...itens, ...avisos.filter(obrigatoriaPendente)].map(resultadoContrario).find(Boolean);
  return {
    titulo: contrario ? `Última ficha: ${contrario}` : 'Avaliação obrigatória pendente',
    mensagem: [
      erro.message || 'Este serviço exige uma ficha de avaliação válida.',
      ...(nomes.length ? [`Serviço: ${nomes.join(', ')}.`] : []),
      'Se a cliente já fez a avaliação aqui, registre como autodeclarada. Ou agende primeiro a própria avaliação.',
    ].join('\n\n'),
    avaliacao:
      itens.length === 1 && unico?.servico_id
        ? avaliacaoDoServico({
            servico_id: unico.servico_id,
            servico_nome: unico.servico_nome,
            avaliacao_duracao_efetiva: unico.avaliacao_duracao_efetiva || unico.servico_avaliacao_duracao,
            avaliacao_valor_efetivo: unico.avaliacao_valor_efetivo ?? unico.avaliacao_valor,
            avaliacao_abater: unico.avaliacao_abater,
          })
        : null,
  };
}
