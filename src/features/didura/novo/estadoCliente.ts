import { ehNomeDela } from '@/components/clientes/escolhida';
import { diaDoCadastro } from '@/lib/dataDoCadastro';
import { digitosTelefone, somenteDigitos } from '@/lib/telefone';
import { semAcentos } from '@/lib/texto';

import { formatarTelefoneDiduraMobile } from './clientes';
import {
  obterClienteIdsRelacionadosMobile,
  obterQuantidadeCadastrosRelacionadosMobile,
  SEM_NOME,
  type IdentidadeCliente,
} from './identidades';
import type { EstadoNovo, Evento } from './tipos';

export const DICA_INICIAL = 'Busque pelo nome ou WhatsApp para localizar o cliente.';

const VARIAS =
  'Encontramos mais de uma identidade compatível com esse telefone. Selecione o cliente pela busca acima.';

/** What leaves together with a client. */
export const SEM_CLIENTE = {
  cliente: null,
  entregue: null,
  nomeConfirmado: false,
  coberturas: {},
  creditosVistos: false,
  autodeclarada: false,
  nascimento: '',
} as const;

/**
 * The ids of whom the booking is for, the one that is booked first. Whoever the wizard opened with is herself, also while
 * her record is still on its way.
 */
export const clienteIdsDe = ({ cliente, entregue }: EstadoNovo): number[] =>
  cliente ? obterClienteIdsRelacionadosMobile(cliente) : entregue?.clienteId ? [entregue.clienteId] : [];

export const clienteIdDe = (estado: EstadoNovo): number | null => clienteIdsDe(estado)[0] ?? null;

/** She leaves, with all that came with her. What was typed stays: mother and daughter may share a phone. */
export function semEla(estado: EstadoNovo): EstadoNovo {
  const { nome, nomePreenchido, telefone, telefonePreenchido } = estado;
  const doNome = nome === nomePreenchido;
  const dela = digitosTelefone(telefone) === digitosTelefone(telefonePreenchido);
  return {
    ...estado,
    ...SEM_CLIENTE,
    nome: doNome ? '' : nome,
    nomePreenchido: '',
    telefone: dela ? '' : telefone,
    telefonePreenchido: '',
    dispensada: !dela,
    dica: DICA_INICIAL,
  };
}

function comRelacionados(texto: string, cliente: IdentidadeCliente): string {
  const cadastros = obterQuantidadeCadastrosRelacionadosMobile(cliente);
  return `${texto}: ${cliente.nome}${cadastros > 1 ? ` · ${cadastros} cadastros relacionados` : ''}`;
}

/** The phone stays as it was typed. */
export function escolherCliente(estado: EstadoNovo, cliente: IdentidadeCliente, dica: string): EstadoNovo {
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

export function selecionarClienteBuscaNovo(estado: EstadoNovo, cliente: IdentidadeCliente): EstadoNovo {
  const telefone = formatarTelefoneDiduraMobile(cliente.telefone);
  const escolhida = escolherCliente(estado, cliente, 'Cliente selecionado');
  return { ...escolhida, telefone, telefonePreenchido: telefone, dispensada: false };
}

/** The record of whom the wizard opened with: what was typed or chosen for her meanwhile stays. */
export function receberCadastro(estado: EstadoNovo, cliente: IdentidadeCliente): EstadoNovo {
  const { entregue, nome, telefone, nomeConfirmado, coberturas, creditosVistos, autodeclarada } = estado;
  if (!entregue) return estado;
  const dela = selecionarClienteBuscaNovo(estado, cliente);
  const mesmoTelefone = digitosTelefone(telefone) === digitosTelefone(entregue.clienteTelefone);
  return {
    ...dela,
    nome: nome === entregue.clienteNome ? dela.nome : nome,
    ...(mesmoTelefone ? {} : { telefone, telefonePreenchido: telefone }),
    nomeConfirmado,
    coberturas,
    creditosVistos,
    autodeclarada,
  };
}

/** Digits that a phone has at least. */
export const MENOR_TELEFONE = 8;

/** The phone that is typed is for somebody known already, whose record holds none: it makes nobody else of her. */
export const telefoneEhDela = ({ cliente, entregue }: EstadoNovo): boolean =>
  cliente
    ? somenteDigitos(cliente.telefone).length < MENOR_TELEFONE
    : Boolean(entregue?.clienteId && !entregue.clienteTelefone);

export function digitarTelefone(
  estado: EstadoNovo,
  telefone: string,
  achados: readonly IdentidadeCliente[],
): EstadoNovo {
  if (telefoneEhDela(estado)) return { ...estado, telefone, telefonePreenchido: telefone };
  const mudou = digitosTelefone(telefone) !== digitosTelefone(estado.telefone);
  // A name that came without a phone isn't this phone's.
  const doAnterior = mudou && Boolean(estado.telefone) && estado.nome === estado.nomePreenchido;
  const sem: EstadoNovo = {
    ...estado,
    ...SEM_CLIENTE,
    nome: doAnterior ? '' : estado.nome,
    nomePreenchido: mudou ? '' : estado.nomePreenchido,
    telefone,
    telefonePreenchido: '',
    dispensada: estado.dispensada && !mudou,
  };
  if (digitosTelefone(telefone).length < 10) {
    return { ...sem, dica: 'Digite o telefone completo para buscar no cadastro de clientes.' };
  }
  const [unico, outro] = achados;
  if (outro) {
    return { ...sem, dica: VARIAS };
  }
  if (unico) {
    const achada = escolherCliente(sem, unico, 'Cliente encontrado');
    // Another's name that was typed stays: whose booking it is will be asked.
    const { nome, nomePreenchido } = sem;
    const deOutra = nome.trim() && nome !== nomePreenchido && !ehNomeDela(nome, unico);
    return deOutra ? { ...achada, nome } : achada;
  }
  return { ...sem, dica: 'Buscando também no histórico de agendamentos...' };
}

/** How whoever's record the booking goes to is called there. */
const nomeNoCadastro = ({ cliente, entregue }: EstadoNovo): string =>
  cliente?.nome ?? (entregue?.clienteId ? entregue.clienteNome : '');

/** Whose record is chosen while somebody else's name stands in the field; empty when it is hers, or she is meant. */
export function cadastroDeOutra(estado: EstadoNovo): string {
  const nome = nomeNoCadastro(estado);
  return estado.nomeConfirmado || nome === SEM_NOME || ehNomeDela(estado.nome, { nome }) ? '' : nome;
}

const comNome = (achados: readonly IdentidadeCliente[], nome: string) =>
  achados.find((cliente) => semAcentos(cliente.nome) === semAcentos(nome));

/** Of all who have the phone, the one with exactly the typed name, unless the chosen one has it too. */
export const clienteDigitado = (
  estado: EstadoNovo,
  achados: readonly IdentidadeCliente[],
): IdentidadeCliente | undefined =>
  estado.nomeConfirmado || semAcentos(estado.nome) === semAcentos(nomeNoCadastro(estado))
    ? undefined
    : comNome(achados, estado.nome);

const palavras = (texto: string) =>
  semAcentos(texto)
    .split(/[\W\d]+/)
    .filter(Boolean);

/** Whether a typed name is hers as far as it goes, her first name to begin with. A phone that is searched names nobody. */
function chamaAssim(nome: string, cliente: IdentidadeCliente): boolean {
  const [primeiro, ...outros] = palavras(nome);
  const [dela, ...sobrenomes] = palavras(cliente.nome);
  return (
    !primeiro ||
    (primeiro === dela && outros.every((parte) => sobrenomes.some((outro) => outro.startsWith(parte))))
  );
}

/**
 * A new list of clients may know who has the phone in the field. It takes the place of nothing that was decided
 * meanwhile: neither of a name typed beside that phone, nor of whoever is being searched or was taken back.
 */
export function receberClientes(estado: EstadoNovo, achados: readonly IdentidadeCliente[]): EstadoNovo {
  const { cliente, entregue, naoIdentificado, dispensada, nome, nomePreenchido, buscaCliente } = estado;
  const exato = comNome(achados, nome);
  const [unico, outro] = exato ? [exato] : achados;
  if (!unico || cliente || entregue || naoIdentificado || dispensada) return estado;
  const digitado = nome === nomePreenchido ? '' : nome;
  if (outro) return { ...estado, dica: VARIAS };
  if (!chamaAssim(digitado, unico) || !chamaAssim(buscaCliente, unico)) {
    const dica = `Este telefone está no cadastro de ${unico.nome}. Se for a mesma pessoa, selecione pela busca acima.`;
    return { ...estado, dica };
  }
  const { autodeclarada } = estado;
  return { ...escolherCliente(estado, unico, 'Cliente encontrado'), autodeclarada };
}

/** The reply counts only while its phone is still the one in the field, and nobody was chosen meanwhile. */
export function receberHistorico(
  estado: EstadoNovo,
  { telefone, achado }: Extract<Evento, { tipo: 'historico' }>,
) {
  if (estado.cliente || estado.naoIdentificado || digitosTelefone(estado.telefone) !== telefone)
    return estado;
  if (typeof achado === 'string') {
    return { ...estado, dica: `Não consegui consultar ${achado}. Preencha os dados para continuar.` };
  }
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
