/*
 * Prepares what leaves the clients screens: ready-made WhatsApp messages, the audience and
 * parameters for a campaign, the parameters for a booking and the text to share. A campaign takes
 * two steps: filtroCampanhaCliente or filtroCampanhaDetalhe picks the audience for a client, then
 * parametrosCampanha looks that audience up in CAMPANHA_POR_FILTRO. These functions only build
 * values; sending and opening screens is up to the caller.
 */
import type { NomeIcone } from '@/ui/Icone';
import type { Tom } from '@/ui/tema';

import type { FiltroClientes } from './filtros';
import { formatarTelefoneVisual } from './formatos';
import {
  aniversarioNoMes,
  clienteParadoHa,
  clienteRecorrente,
  clienteTemProximoDiduramento,
  clienteTemTelefone,
  clienteTop,
  type Hoje,
  type Pessoa,
} from './pessoa';

/**
 * An id added here also needs an entry in MENSAGENS_RAPIDAS, which the compiler doesn't check.
 */
export type IdMensagem = 'cumprimento' | 'agendar' | 'retorno' | 'confirmar' | 'aniversario' | 'promocao';

interface MensagemRapida {
  id: IdMensagem;
  titulo: string;
  descricao: string;
  icone: NomeIcone;
  tom: Tom;
  /**
   * Gets a name that is already trimmed and never empty when called through textoMensagem.
   */
  texto: (nome: string) => string;
}

/**
 * Has one entry for each IdMensagem; textoMensagem relies on that.
 */
export const MENSAGENS_RAPIDAS: MensagemRapida[] = [
  {
    id: 'cumprimento',
    titulo: 'Cumprimento',
    descricao: 'Mensagem neutra para iniciar conversa.',
    icone: 'chatbubble-outline',
    tom: 'marinho',
    texto: (nome) => `Olá ${nome}, tudo bem?`,
  },
  {
    id: 'agendar',
    titulo: 'Didurar horário',
    descricao: 'Convida o cliente para marcar um atendimento.',
    icone: 'calendar-outline',
    tom: 'petroleo',
    texto: (nome) => `Olá ${nome}, tudo bem? Passando para saber se deseja agendar um horário conosco.`,
  },
  {
    id: 'retorno',
    titulo: 'Retorno',
    descricao: 'Boa opção para clientes inativos.',
    icone: 'refresh-outline',
    tom: 'ciano',
    texto: (nome) => `Olá ${nome}, sentimos sua falta por aqui. Será um prazer atender você novamente.`,
  },
  {
    id: 'confirmar',
    titulo: 'Confirmar atendimento',
    descricao: 'Mensagem simples para confirmar presença.',
    icone: 'checkmark-circle-outline',
    tom: 'verde',
    texto: (nome) => `Olá ${nome}, passando para confirmar seu atendimento.`,
  },
  {
    id: 'aniversario',
    titulo: 'Aniversário',
    descricao: 'Mensagem especial para aniversariantes do mês.',
    icone: 'gift-outline',
    tom: 'rosa',
    texto: (nome) =>
      `Olá ${nome}! Feliz aniversário! 🎉 Temos uma condição especial para você comemorar se cuidando.`,
  },
  {
    id: 'promocao',
    titulo: 'Promoção',
    descricao: 'Envie uma condição especial para o cliente.',
    icone: 'pricetag-outline',
    tom: 'ambar',
    texto: (nome) =>
      `Olá ${nome}, tudo bem? Estou passando para te avisar de uma condição especial nos nossos atendimentos.`,
  },
];

export function textoMensagem({ cliente }: Pessoa, id: IdMensagem): string {
  // The exclamation mark holds as long as the list covers each id. For one without an entry, find
  // gives undefined and the next line throws.
  const mensagem = MENSAGENS_RAPIDAS.find((modelo) => modelo.id === id)!;
  // The || also catches what is empty after trimming: a name of ' ' gives 'Olá cliente, tudo
  // bem?', where ?? would leave a gap in the greeting.
  return mensagem.texto(cliente.nome?.trim() || 'cliente');
}

interface CampanhaDoFiltro {
  /**
   * The template that the campaign starts from; several audiences share one, such as the three
   * 'parados' and 'inativos'.
   */
  modelo: 'manual' | 'agradecimento' | 'promocao' | 'reativar_clientes' | 'aniversario';
  /** Without one, the template keeps its own text. */
  assunto: string;
  /**
   * False for 'sem_telefone' alone, whose clients have no number to write to; parametrosCampanha
   * then returns null.
   */
  podeCriarCampanha: boolean;
}

/**
 * Allows the campaign unless told otherwise, so just the exception has to say so in the table
 * below. That table is a Record over FiltroClientes, so a new filter doesn't compile until it has
 * its row.
 */
const campanha = (
  modelo: CampanhaDoFiltro['modelo'],
  assunto: string,
  podeCriarCampanha = true,
): CampanhaDoFiltro => ({ modelo, assunto, podeCriarCampanha });

/** What the campaigns screen begins with for each audience. */
export const CAMPANHA_POR_FILTRO: Record<FiltroClientes, CampanhaDoFiltro> = {
  todos: campanha('manual', ''),
  com_whatsapp: campanha('manual', 'uma mensagem personalizada'),
  recorrentes: campanha('agradecimento', 'agradecimento pela confiança'),
  com_historico: campanha('agradecimento', 'agradecimento pela confiança'),
  sem_historico: campanha('promocao', 'primeiro atendimento'),
  sem_visita: campanha('promocao', 'primeiro atendimento'),
  inativos: campanha('reativar_clientes', 'retorno de clientes inativos'),
  parados_30: campanha('reativar_clientes', 'retorno de clientes'),
  parados_60: campanha('reativar_clientes', 'retorno de clientes'),
  parados_90: campanha('reativar_clientes', 'retorno de clientes'),
  com_proximo_agendamento: campanha('manual', 'próximo atendimento'),
  aniversariantes: campanha('aniversario', ''),
  sem_telefone: campanha('manual', 'corrigir cadastro', false),
  top_clientes: campanha('agradecimento', 'agradecimento pela confiança'),
};

/** The audience that a client's card stands for. */
export function filtroCampanhaCliente(pessoa: Pessoa, hoje: Hoje): FiltroClientes {
  // The first match wins, so the order of these checks is a ranking. No phone comes first, since
  // nothing else matters if the client can't be written to.
  if (!clienteTemTelefone(pessoa)) return 'sem_telefone';
  // A client who already has a next booking is passed over here, even after 30 days, and may still
  // match a birthday or 'recorrentes' below.
  if (clienteParadoHa(pessoa, 30, hoje) && !clienteTemProximoDiduramento(pessoa)) return 'parados_30';
  // Reached by an idle client only if she has a next booking: last seen 30 days ago, booked for
  // tomorrow and born this month, she gets 'aniversariantes'.
  if (aniversarioNoMes(pessoa, hoje)) return 'aniversariantes';
  return clienteRecorrente(pessoa) ? 'recorrentes' : 'todos';
}

/**
 * Needs no day, unlike filtroCampanhaCliente, as neither idleness nor the birthday plays a part.
 * The same client can therefore get another audience here than on the card.
 */
export const filtroCampanhaDetalhe = (pessoa: Pessoa): FiltroClientes =>
  clienteTop(pessoa) ? 'top_clientes' : 'todos';

/** What the campaigns screen is opened with; null for an audience that can't be written to. */
export function parametrosCampanha(filtro: FiltroClientes, clienteId?: number) {
  const { modelo, assunto, podeCriarCampanha } = CAMPANHA_POR_FILTRO[filtro];
  // Callers have to handle the null before they open the campaigns screen.
  if (!podeCriarCampanha) return null;
  // The values are all text, the client's id included: 9 becomes '9'. Without an id, the spread
  // adds no cliente_id at all, and the campaign is for the whole audience.
  return {
    origem: 'clientes',
    filtro,
    modelo,
    assunto,
    abrir: '1',
    ...(clienteId && { cliente_id: String(clienteId) }),
  };
}

/** What the agenda's booking wizard is opened with. */
export const parametrosAgendamento = ({ id, cliente }: Pessoa) => ({
  novo: '1',
  clienteId: String(id),
  clienteNome: cliente.nome ?? '',
  clienteTelefone: String(cliente.telefone ?? ''),
  clienteDataNascimento: cliente.data_nascimento ?? '',
});

/** What the share sheet gets. */
export const textoContato = ({ cliente: { nome, telefone, email } }: Pessoa) => ({
  titulo: `Contato de ${nome || 'cliente'}`,
  texto: [nome, formatarTelefoneVisual(telefone), email].filter(Boolean).join(' · '),
});
