import { formasDoTelefone, formasProcuradas } from '@/lib/telefone';
import { semAcentos } from '@/lib/texto';
import type { EmpresaDono } from '@/services/dono/empresas';
import type { Parceiro } from '@/services/dono/parceiros';

import { SITUACOES, statusAssinatura } from '../statusAssinatura';

export interface Filtros {
  busca: string;
  /** "todas", or a subscription's state. */
  status: string;
  /** "todos", "direta", or a partner's id. */
  parceiro: string;
}

export const SEM_FILTROS: Filtros = { busca: '', status: 'todas', parceiro: 'todos' };

const situacaoDe = ({ assinatura_status }: EmpresaDono) => String(assinatura_status ?? '').toLowerCase();

/** Each state that some company is in, with how many there are, whatever else is filtered. */
export function opcoesStatus(empresas: readonly EmpresaDono[]) {
  const quantas = new Map<string, number>();
  for (const empresa of empresas) {
    const situacao = situacaoDe(empresa);
    quantas.set(situacao, (quantas.get(situacao) ?? 0) + 1);
  }
  return [
    { valor: 'todas', texto: 'Todas', contagem: String(empresas.length) },
    ...SITUACOES.filter((situacao) => quantas.has(situacao)).map((situacao) => ({
      valor: situacao,
      texto: statusAssinatura(situacao).rotulo,
      contagem: String(quantas.get(situacao)),
    })),
  ];
}

export const opcoesParceiro = (parceiros: readonly Parceiro[]) =>
  parceiros.length === 0
    ? []
    : [
        { valor: 'todos', texto: 'Todos os parceiros' },
        { valor: 'direta', texto: 'Venda direta' },
        ...parceiros.map(({ id, nome }) => ({ valor: String(id), texto: nome || 'Parceiro' })),
      ];

/** What can be searched for, ready to be compared: made once for a list, not at every letter typed. */
export const indexar = (empresas: readonly EmpresaDono[]) =>
  empresas.map((empresa) => ({
    empresa,
    texto: [
      empresa.nome,
      empresa.slug,
      empresa.responsavel_nome,
      empresa.responsavel_email,
      ...formasDoTelefone(empresa.responsavel_telefone),
      empresa.parceiro_nome,
    ]
      .map(semAcentos)
      .join('\n'),
  }));

export function filtrar(indice: ReturnType<typeof indexar>, { busca, status, parceiro }: Filtros) {
  const formas = formasProcuradas(semAcentos(busca));
  return indice
    .filter(
      ({ empresa, texto }) =>
        (status === 'todas' || situacaoDe(empresa) === status.toLowerCase()) &&
        (parceiro === 'todos' ||
          (parceiro === 'direta' ? !empresa.parceiro_id : String(empresa.parceiro_id) === parceiro)) &&
        formas.some((forma) => texto.includes(forma)),
    )
    .map(({ empresa }) => empresa);
}
