import { diaDoCadastro } from '@/lib/dataDoCadastro';
import { digitosTelefone, somenteDigitos } from '@/lib/telefone';

import { formatarTelefoneDiduraMobile } from './clientes';
import {
  obterClienteIdOperacionalMobile,
  obterQuantidadeCadastrosRelacionadosMobile,
  type IdentidadeCliente,
} from './identidades';
import type { EstadoNovo, Evento } from './tipos';

export const DICA_INICIAL = 'Busque pelo nome ou WhatsApp para localizar o cliente.';

/** What leaves together with a client. */
export const SEM_CLIENTE = {
  cliente: null,
  entregue: null,
  coberturas: {},
  autodeclarada: false,
  nascimento: '',
} as const;

/** Who is booked. Whoever the wizard opened with is herself, also while her record is still on its way. */
export const clienteIdDe = ({ cliente, entregue }: EstadoNovo): number | null =>
  obterClienteIdOperacionalMobile(cliente) ?? (entregue?.clienteId || null);

function comRelacionados(texto: string, cliente: IdentidadeCliente): string {
  const cadastros = obterQuantidadeCadastrosRelacionadosMobile(cliente);
  return `${texto}: ${cliente.nome}${cadastros > 1 ? ` · ${cadastros} cadastros relacionados` : ''}`;
}

function escolherCliente(estado: EstadoNovo, cliente: IdentidadeCliente, dica: string): EstadoNovo {
  return {
    ...estado,
    ...SEM_CLIENTE,
    cliente,
    buscaCliente: cliente.nome,
    nome: cliente.nome,
    nomePreenchido: cliente.nome,
    nascimento: diaDoCadastro(cliente.data_nascimento),
    dica: comRelacionados(dica, cliente),
  };
}

export const selecionarClienteBuscaNovo = (estado: EstadoNovo, cliente: IdentidadeCliente): EstadoNovo => ({
  ...escolherCliente(estado, cliente, 'Cliente selecionado'),
  telefone: formatarTelefoneDiduraMobile(cliente.telefone),
});

/** The record of whom the wizard opened with: what was typed meanwhile stays. */
export function receberCadastro(estado: EstadoNovo, cliente: IdentidadeCliente): EstadoNovo {
  const { entregue, nome, telefone } = estado;
  if (!entregue) return estado;
  const dela = selecionarClienteBuscaNovo(estado, cliente);
  return {
    ...dela,
    nome: nome === entregue.clienteNome ? dela.nome : nome,
    telefone:
      digitosTelefone(telefone) === digitosTelefone(entregue.clienteTelefone) ? dela.telefone : telefone,
  };
}

/** Digits that a phone has at least. */
export const MENOR_TELEFONE = 8;

/** A registered client whose record holds no phone: the one that is typed is hers, and makes nobody else of her. */
export const faltaTelefone = (cliente: IdentidadeCliente | null): boolean =>
  cliente !== null && somenteDigitos(cliente.telefone).length < MENOR_TELEFONE;

export function digitarTelefone(
  estado: EstadoNovo,
  telefone: string,
  achados: readonly IdentidadeCliente[],
): EstadoNovo {
  if (faltaTelefone(estado.cliente)) return { ...estado, telefone };
  const mudou = digitosTelefone(telefone) !== digitosTelefone(estado.telefone);
  const doAnterior = mudou && estado.nome === estado.nomePreenchido;
  const sem: EstadoNovo = {
    ...estado,
    ...SEM_CLIENTE,
    // Whoever came without a phone gets hers here.
    entregue: estado.entregue?.clienteTelefone ? null : estado.entregue,
    nome: doAnterior ? '' : estado.nome,
    nomePreenchido: doAnterior ? '' : estado.nomePreenchido,
    telefone,
  };
  if (digitosTelefone(telefone).length < 10) {
    return { ...sem, dica: 'Digite o telefone completo para buscar no cadastro de clientes.' };
  }
  const [unico, outro] = achados;
  if (outro) {
    return {
      ...sem,
      dica: 'Encontramos mais de uma identidade compatível com esse telefone. Selecione o cliente pela busca acima.',
    };
  }
  if (unico) return escolherCliente(sem, unico, 'Cliente encontrado');
  return { ...sem, dica: 'Buscando também no histórico de agendamentos...' };
}

/** The reply counts only while its phone is still the one in the field, and nobody was chosen meanwhile. */
export function receberHistorico(
  estado: EstadoNovo,
  { telefone, achado }: Extract<Evento, { tipo: 'historico' }>,
) {
  if (estado.cliente || estado.naoIdentificado || digitosTelefone(estado.telefone) !== telefone)
    return estado;
  if (achado === 'falha') return { ...estado, dica: 'Cliente novo. Preencha os dados para continuar.' };
  if (!achado) {
    return {
      ...estado,
      dica: 'Cliente novo. Não encontrei esse telefone no cadastro nem no histórico carregado.',
    };
  }
  const semNome = !estado.nome.trim();
  return {
    ...estado,
    nome: semNome ? achado.nome : estado.nome,
    nomePreenchido: semNome ? achado.nome : estado.nomePreenchido,
    nascimento: achado.nascimento || estado.nascimento,
    dica: `Encontrado no histórico: ${achado.nome || 'cliente'}. Confirme os dados antes de salvar.`,
  };
}
