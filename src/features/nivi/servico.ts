import type { Falta } from '@/lib/falta';
import {
  moedaBR,
  type NovoServico,
  type ServicoOnboarding,
  type StatusOnboarding,
} from '@/services/onboarding';

export const CATEGORIAS_SUGERIDAS = [
  'Cabelo',
  'Unhas',
  'Estética',
  'Barba',
  'Sobrancelhas',
  'Maquiagem',
  'Massagem',
  'Depilação',
] as const;

/** In minutes. */
export const DURACOES_SERVICO = [15, 30, 45, 60, 90, 120] as const;

export interface RascunhoServico {
  categoriaId: number | 'nova' | null;
  categoriaNova: string;
  nome: string;
  /** As the money field shows it. */
  preco: string;
  duracao: number;
  duracaoOutra: string;
  outraAtiva: boolean;
}

/** An empty form, in the given category or in the only one that there is. */
export function novoServico({ dados }: StatusOnboarding, categoria: number | null = null): RascunhoServico {
  const unica = dados.categorias.length === 1 ? (dados.categorias[0]?.id ?? null) : null;
  return {
    categoriaId: categoria ?? unica,
    categoriaNova: '',
    nome: '',
    preco: '',
    duracao: 60,
    duracaoOutra: '',
    outraAtiva: false,
  };
}

/** "45 min", "1h", "1,5h". */
export const rotuloDuracao = (minutos: number): string =>
  minutos < 60 ? `${minutos} min` : `${String(minutos / 60).replace('.', ',')}h`;

/**
 * "Corte · R$ 45,00 · 30 min". One that each client puts together is stored with a single minute, and its price says as
 * little.
 */
export function resumoServico({ nome = '', preco, duracao_minutos }: ServicoOnboarding): string {
  const minutos = Number(duracao_minutos) || 0;
  return minutos === 1
    ? nome
    : [nome, moedaBR(preco), minutos > 0 && `${minutos} min`].filter(Boolean).join(' · ');
}

/** A category that exists already, or the name of one to create. */
export type CategoriaEscolhida = { id: number } | { nome: string };

type Conferido =
  { falta: Falta } | { categoria: CategoriaEscolhida; dados: Omit<NovoServico, 'categoria_id' | 'foto_url'> };

export function conferirServico(rascunho: RascunhoServico, { dados }: StatusOnboarding): Conferido {
  const falta = (campo: string, mensagem: string) => ({ falta: { campo, mensagem } });
  const nome = rascunho.nome.trim();
  if (!nome) return falta('nome', 'Informe o nome do serviço.');
  if (!rascunho.preco) return falta('preco', 'Informe o preço do serviço (pode ser 0,00).');
  const duracao_minutos = rascunho.outraAtiva ? Number(rascunho.duracaoOutra) : rascunho.duracao;
  if (!(duracao_minutos >= 5)) return falta('minutos', 'Informe a duração do serviço em minutos.');

  const pronto = { nome, preco: rascunho.preco, duracao_minutos };
  if (typeof rascunho.categoriaId === 'number') {
    return { categoria: { id: rascunho.categoriaId }, dados: pronto };
  }
  const digitada = rascunho.categoriaNova.trim();
  if (!digitada) {
    return falta(
      'categoria',
      dados.categorias.length ? 'Escolha a categoria do serviço.' : 'Escolha ou digite uma categoria.',
    );
  }
  const minuscula = digitada.toLowerCase();
  const igual = dados.categorias.find((c) => c.nome?.toLowerCase() === minuscula);
  return { categoria: igual ? { id: igual.id } : { nome: digitada }, dados: pronto };
}
