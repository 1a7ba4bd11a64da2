import { acharFalta, type Falta } from '@/lib/falta';
import { inteiroNoCampo, ligado } from '@/lib/valores';
import type { Servico } from '@/services/admin/catalogo';
import type {
  PontosServico,
  ProgramaFidelidade,
  ProgramaFidelidadePayload,
} from '@/services/admin/fidelidade';

import { contagem, numero } from '../conversoes';

/** The loyalty programme as the service gives it. */
export interface ProgramaLido {
  /** None while the company has no programme. */
  programa: ProgramaFidelidade | null;
  servicos_pontos: PontosServico[];
}

/** The programme being written. */
export interface RascunhoPrograma {
  nome: string;
  descricao: string;
  ativo: boolean;
  modo: ProgramaFidelidadePayload['modo_pontuacao'];
  /** Of one appointment, as typed. */
  pontos: string;
  /** Of each service; one that is missing earns none. */
  porServico: Record<number, number>;
}

export const rascunhoDoPrograma = ({ programa, servicos_pontos }: ProgramaLido): RascunhoPrograma => ({
  nome: programa?.nome || 'Programa de Fidelidade',
  descricao: programa?.descricao || '',
  ativo: ligado(programa?.ativo),
  modo: programa?.modo_pontuacao === 'por_servico' ? 'por_servico' : 'fixo_atendimento',
  pontos: inteiroNoCampo(numero(programa?.pontos_por_atendimento)) || '1',
  porServico: Object.fromEntries(
    servicos_pontos.map(({ servico_id, pontos }) => [Number(servico_id), contagem(pontos)]),
  ),
});

export const pontosDoServico = ({ porServico }: RascunhoPrograma, id: number): number =>
  contagem(porServico[Number(id)]);

/** The same points for every service, whatever is being searched. */
export const pontosParaTodos = (servicos: readonly Servico[], pontos: number): Record<number, number> =>
  Object.fromEntries(servicos.map(({ id }) => [Number(id), pontos]));

export const problemaDoPrograma = ({ nome }: RascunhoPrograma): Falta | null =>
  acharFalta([[!nome.trim(), 'nome', 'Informe o nome do programa de fidelidade.']]);

export const payloadPrograma = (
  rascunho: RascunhoPrograma,
  servicos: readonly Servico[],
): ProgramaFidelidadePayload => ({
  nome: rascunho.nome.trim(),
  descricao: rascunho.descricao.trim() || null,
  ativo: rascunho.ativo,
  modo_pontuacao: rascunho.modo,
  // An empty field is 1, as its hint says.
  pontos_por_atendimento: Number(rascunho.pontos) || 1,
  servicos_pontos: servicos.map(({ id }) => ({
    servico_id: Number(id),
    pontos: pontosDoServico(rascunho, id),
  })),
});
