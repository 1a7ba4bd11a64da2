/*
 * Turns the stored records of the team into what is listed: sorted, filtered and summed up in
 * short lines of text. Flags, numbers and access may be stored in several forms, so they go
 * through ligado, Number or a lower-case comparison before anything is decided. The functions keep
 * no state and return new arrays instead of changing those they get. After a save, comProfissional
 * merges the sent payload into the list and rebuilds the service summary that linhaServicos reads.
 */
import { numeroComVirgula } from '@/lib/dinheiro';
import { algumContem, contar, plural, resumirNomes } from '@/lib/texto';
import { ligado } from '@/lib/valores';
import type { Servico } from '@/services/admin/catalogo';
import type { Profissional, ProfissionalPayload } from '@/services/admin/equipe';

import { redesDoPerfil } from './redes';

/** What the screen tells about the team. */

const ordemDe = ({ ordem }: Profissional) => Number(ordem) || 0;

/** As the company has ordered them; names decide between equals. */
export const ordenarEquipe = (profissionais: readonly Profissional[]): Profissional[] =>
  [...profissionais].sort(
    (a, b) => ordemDe(a) - ordemDe(b) || (a.nome ?? '').localeCompare(b.nome ?? '', 'pt-BR'),
  );

/** Whom an editor opens on when nobody was chosen. */
export const primeiroDaEquipe = (profissionais: readonly Profissional[]): Profissional | undefined =>
  profissionais.find((p) => ligado(p.ativo)) ?? profissionais[0];

/**
 * Only 'admin' counts, in upper or lower case; 'empresa_admin' gives false here. The registration
 * form picks its access type by this, while entraNoPainel asks ehAdministrador instead.
 */
export const ehAdmin = ({ tipo_acesso }: Profissional): boolean =>
  String(tipo_acesso ?? '').toLowerCase() === 'admin';

export const nomeDoAcesso = (profissional: Profissional): string =>
  ehAdmin(profissional) ? 'Administrador' : 'Profissional';

export type FiltroStatus = 'todos' | 'ativos' | 'inativos';
export type FiltroAcesso = 'todos' | 'profissional' | 'admin';

export interface FiltrosEquipe {
  status: FiltroStatus;
  acesso: FiltroAcesso;
  busca: string;
}

/**
 * The fields that the search looks through. A phone number is compared as it is stored, brackets
 * and hyphen included.
 */
const CAMPOS_BUSCA = [
  'nome',
  'especialidade',
  'telefone',
  'email',
  'login',
  'biografia',
  'servicos_nomes',
] as const;

export function filtrarEquipe(
  profissionais: readonly Profissional[],
  { status, acesso, busca }: FiltrosEquipe,
): Profissional[] {
  return profissionais.filter(
    (p) =>
      (status === 'todos' || ligado(p.ativo) === (status === 'ativos')) &&
      (acesso === 'todos' || (p.tipo_acesso || 'profissional').toLowerCase() === acesso) &&
      algumContem(
        CAMPOS_BUSCA.map((campo) => p[campo]),
        busca,
      ),
  );
}

export const textoEquipe = (ativos: number, total: number): string =>
  `${contar(ativos, 'ativo')} · ${contar(total, 'cadastrado')}`;

/**
 * Noun and participle are inflected separately from the same total; 0 takes the plural, as in '0
 * profissionais encontrados'.
 */
export const textoEncontrados = (total: number): string =>
  `${contar(total, 'profissional', 'profissionais')} ${plural(total, 'encontrado')}`;

export function linhaServicos({ servicos_nomes, servicos_count }: Profissional): string {
  const nomes = String(servicos_nomes ?? '')
    .split(',')
    .map((nome) => nome.trim())
    .filter(Boolean);
  // The stored count wins, because the names may be fewer than the services. Where it is 0,
  // missing or not a number, the names are counted: 'Corte' with null gives 1.
  const total = Number(Number(servicos_count) ? servicos_count : nomes.length);
  if (!total) return 'Sem serviços vinculados';
  if (total <= 2 && nomes.length) return nomes.join(', ');
  // Five services with three names give 'Corte, Barba +3'. A single name with a total above 2
  // falls through to the bare count, as does a total without names.
  if (nomes.length >= 2) return resumirNomes(nomes, total);
  return `${contar(total, 'serviço')} ${plural(total, 'vinculado')}`;
}

/** A stored percentage as it is read and typed: "12,5". */
export const percentualTexto = (valor: unknown): string =>
  String(numeroComVirgula(valor) || 0).replace('.', ',');

export function linhaComissoes(p: Profissional): string {
  const parte = (ativa: unknown, percentual: unknown) =>
    ligado(ativa) ? `${percentualTexto(percentual)}%` : 'inativa';
  // Any stored base other than 'lucro' reads as the sale's value, the same default as in the form.
  // The base is shown only while the product commission is active.
  const base = p.comissao_produto_base === 'lucro' ? 'Margem de lucro' : 'Valor da venda';
  const produtos = parte(p.comissao_produto_ativa, p.comissao_produto_percentual);
  const pagamento =
    p.comissao_pagamento_modo === 'mensal'
      ? `mensal, dia ${Number(p.comissao_pagamento_dia) || 1}`
      : 'individual';
  return [
    `Serviços: ${parte(p.comissao_servico_ativa, p.comissao_servico_percentual)}`,
    `Produtos: ${ligado(p.comissao_produto_ativa) ? `${produtos} sobre ${base}` : produtos}`,
    `Pagamento: ${pagamento}`,
  ].join(' · ');
}

export const linhaRedes = (profissional: Profissional): string => redesDoPerfil(profissional).join(' · ');

/** The team with what was just saved, so that a reload that fails doesn't bring the old record back. */
export function comProfissional(
  { profissionais, servicos }: { profissionais: Profissional[]; servicos: readonly Servico[] },
  id: number,
  { senha: _senha, ...salvo }: ProfissionalPayload,
): Profissional[] {
  // Ids are compared as numbers, since a service's id may be stored as text. A service missing
  // from the list leaves no name but still counts in servicos_count. The password was split off in
  // the parameters, so it doesn't end up in the list.
  const nomes = servicos.filter((s) => salvo.servicos_ids?.includes(Number(s.id))).map((s) => s.nome);
  const resumo = { servicos_nomes: nomes.join(', '), servicos_count: salvo.servicos_ids?.length ?? 0 };
  // The order of the spreads matters: the payload overrides the old record, the rebuilt summary
  // overrides the old service names, and fields that the payload lacks, such as ordem, stay. An
  // unknown id is appended as a new record.
  return profissionais.some((p) => Number(p.id) === id)
    ? profissionais.map((p) => (Number(p.id) === id ? { ...p, ...salvo, ...resumo } : p))
    : [...profissionais, { id, ...salvo, ...resumo }];
}
