/*
 * Turns stored client and visit fields into the lines the detail shows. Most lines go through
 * `juntar`, which leaves out missing parts along with their separators, and `com`, which adds a
 * prefix only where there is a value. Statuses are looked up in a table that also gives their
 * tone.
 */
import { somenteDigitos } from '@/lib/telefone';
import { semAcentos, semQuebra } from '@/lib/texto';
import type { AtendimentoCliente, Cliente } from '@/services/clientes';
import type { Tom } from '@/ui/tema';

import { GENEROS, ORIGENS, rotuloDe } from '../escolhas';
import {
  formatarData,
  formatarHora,
  formatarTelefoneVisual,
  mascararCep,
  mascararCpf,
  NAO_INFORMADO,
} from '../formatos';

/**
 * Drops blanks and the exact text of `NAO_INFORMADO`. A part that merely contains that text, such
 * as one with a prefix, would stay.
 */
const juntar = (partes: unknown[], entre: string) =>
  partes
    .map((parte) => String(parte ?? '').trim())
    .filter((parte) => parte && parte !== NAO_INFORMADO)
    .join(entre);
const com = (antes: string, valor: unknown) => (valor ? `${antes}${String(valor)}` : '');

/** Only a whole one has its points. */
export function textoCpf(valor: unknown): string {
  // Ten digits stay as plain digits, eleven become "123.456.789-01", and none gives "Não
  // informado".
  const digitos = somenteDigitos(valor).slice(0, 11);
  return (digitos.length === 11 ? mascararCpf(digitos) : digitos) || NAO_INFORMADO;
}

export const textoGenero = (valor: unknown) => rotuloDe(GENEROS, valor) ?? NAO_INFORMADO;
/**
 * An unknown origin is shown as stored, unlike an unknown gender. Null never reaches `String`, as
 * `rotuloDe` matches it to the empty option.
 */
export const textoOrigem = (valor: unknown) => rotuloDe(ORIGENS, valor) ?? String(valor).trim();

/**
 * A full address reads "Rua A, nº 12 — Centro · Recife - PE · CEP 50000-000"; without a street,
 * the dash goes too.
 */
export function textoEndereco(cliente: Cliente): string {
  const rua = juntar([cliente.logradouro, com('nº ', cliente.endereco_numero), cliente.complemento], ', ');
  const lugar = juntar(
    [cliente.bairro, juntar([cliente.cidade, cliente.uf], ' - '), com('CEP ', mascararCep(cliente.cep))],
    ' · ',
  );
  return juntar([rua, lugar], ' — ') || NAO_INFORMADO;
}

/**
 * Compared before `semQuebra`, while the text is still exactly the one being looked for.
 */
const telefoneNaLinha = (valor: unknown) => {
  const telefone = formatarTelefoneVisual(valor);
  return telefone === NAO_INFORMADO ? '' : semQuebra(telefone);
};

/**
 * The CPF is tested first, since an empty one would otherwise read "CPF Não informado" and get
 * past `juntar`.
 */
export const textoResponsavel = (cliente: Cliente): string =>
  juntar(
    [
      cliente.responsavel_nome,
      cliente.responsavel_cpf && com('CPF ', textoCpf(cliente.responsavel_cpf)),
      telefoneNaLinha(cliente.responsavel_telefone),
    ],
    ' · ',
  );

export const textoEmergencia = (cliente: Cliente): string =>
  juntar(
    [cliente.emergencia_nome, cliente.emergencia_parentesco, telefoneNaLinha(cliente.emergencia_telefone)],
    ' · ',
  );

/** "17/12/2025 às 10:30". */
export function textoProximoHorario(cliente: Cliente): string {
  if (!cliente.proximo_agendamento_data) return 'Nenhum horário';
  // "10:30:00" becomes "10:30"; without a time only the date is shown.
  const hora = formatarHora(cliente.proximo_agendamento_hora);
  return formatarData(cliente.proximo_agendamento_data) + com(' às ', hora);
}

export const textoQuando = ({ data_agendamento, hora_inicio }: AtendimentoCliente): string =>
  formatarData(data_agendamento) + com(' · ', formatarHora(hora_inicio));

interface StatusHistorico {
  texto: string;
  tom: Tom;
  /** Nothing was earned: its value steps back. */
  perdido?: boolean;
}

const CONCLUIDO: StatusHistorico = { texto: 'Concluído', tom: 'esmeralda' };
/**
 * Keys must be written as `semAcentos` returns them, or the lookup falls back to "Didurado".
 */
const STATUS = new Map<string, StatusHistorico>([
  ['concluido', CONCLUIDO],
  ['finalizado', CONCLUIDO],
  ['confirmado', { texto: 'Confirmado', tom: 'ciano' }],
  ['cancelado', { texto: 'Cancelado', tom: 'vermelho', perdido: true }],
  ['no_show', { texto: 'Não compareceu', tom: 'vermelho', perdido: true }],
]);

export const statusHistorico = (status: unknown): StatusHistorico =>
  STATUS.get(semAcentos(status)) ?? { texto: 'Didurado', tom: 'ambar' };
