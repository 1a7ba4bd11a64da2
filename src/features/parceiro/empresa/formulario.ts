/*
 * Turns typed text into the request for a new company, and the reply into credentials with a
 * message to send. The functions keep no state. conferir and montarPayload both tidy the form
 * through aparar and price it through valorVenda, so the values checked are the values sent.
 * montarPayload checks nothing itself and expects a form for which conferir gave null.
 */
import { confiraDinheiro, lerDinheiro, numeroParaValorTexto } from '@/lib/dinheiro';
import { acharFalta, type Falta } from '@/lib/falta';
import { somenteDigitos } from '@/lib/telefone';
import { semAcentos } from '@/lib/texto';
import { numeroSeguro } from '@/lib/valores';
import type { SegmentoEmpresa } from '@/services/cadastro';
import type { NovaEmpresa, Parceiro, RespostaNovaEmpresa } from '@/services/parceiro';

import { linkPublico } from '../empresa';

/** A company that the partner registers for a client: the form, its checks, what is sent and what comes back. */

export interface Formulario {
  nome: string;
  responsavel_nome: string;
  responsavel_email: string;
  responsavel_telefone: string;
  documento: string;
  /**
   * Null until one is chosen.
   */
  segmento: SegmentoEmpresa | null;
  /**
   * Text in the Brazilian form, such as 1.234,56, which valorVenda turns into a number.
   */
  valor_cliente_final: string;
}

const PRECO_INICIAL = '40';

/**
 * A suggested price of 0 counts as none: || null drops it, and the field then starts at
 * PRECO_INICIAL. A price of 69.90 starts it at 69,90.
 */
export function formularioNovo({ preco_sugerido }: Parceiro): Formulario {
  return {
    nome: '',
    responsavel_nome: '',
    responsavel_email: '',
    responsavel_telefone: '',
    documento: '',
    segmento: null,
    valor_cliente_final: numeroParaValorTexto(numeroSeguro(preco_sugerido) || null) || PRECO_INICIAL,
  };
}

/** The address that the company will have: letters and digits alone. */
export const slugPrevia = (nome: string): string => semAcentos(nome).replace(/[^a-z0-9]/g, '');

/** What the client pays a month: the suggested price for an empty field, NaN for what is no amount. */
export function valorVenda(digitado: string, { preco_sugerido }: Parceiro): number {
  // ?? and not ||, so a typed 0 remains a price and doesn't turn into the suggested one.
  const valor = lerDinheiro(digitado) ?? numeroSeguro(preco_sugerido);
  // Negative amounts and NaN both fail the comparison and come out as NaN, which leaves conferir a
  // single case to test.
  return valor >= 0 ? valor : NaN;
}

/**
 * A NaN sale counts as 0, and a sale below the base gives 0, not a negative gain. With a base of
 * 20, 49.9 earns 29.9 and 10 earns 0.
 */
export const ganhoMensal = (venda: number, { valor_base_mensal }: Parceiro): number =>
  Math.max(0, (venda || 0) - numeroSeguro(valor_base_mensal));

/**
 * "0 (55) 99123-4567" becomes 55991234567. Segment and price are left out of the result, so
 * callers take them from the form.
 */
const aparar = ({ nome, responsavel_nome, responsavel_email, ...form }: Formulario) => ({
  nome: nome.trim(),
  responsavel_nome: responsavel_nome.trim(),
  responsavel_email: responsavel_email.trim().toLowerCase(),
  // The nought before the area code is dialled, and no part of the number.
  responsavel_telefone: somenteDigitos(form.responsavel_telefone).replace(/^0+/, ''),
  documento: somenteDigitos(form.documento),
});

/** The first thing that is missing. */
export function conferir(form: Formulario, parceiro: Parceiro): Falta<keyof Formulario> | null {
  const { nome, responsavel_nome, responsavel_email, responsavel_telefone, documento } = aparar(form);
  // Both slug and id are sent, so both are required. An id of 0 or one that isn't a number counts
  // as no segment.
  const semSegmento = !form.segmento?.slug?.trim() || !Number(form.segmento.id);
  const semValor = Number.isNaN(valorVenda(form.valor_cliente_final, parceiro));
  // The order decides which message is seen. Emptiness comes before form: an empty name has an
  // empty slug too, and would otherwise be told about the link.
  return acharFalta([
    [!nome, 'nome', 'Informe o nome da empresa.'],
    [!slugPrevia(nome), 'nome', 'Informe um nome válido para gerar o link da empresa.'],
    [semSegmento, 'segmento', 'Selecione um segmento cadastrado para continuar.'],
    [!responsavel_nome, 'responsavel_nome', 'Informe o nome e sobrenome do responsável.'],
    [!/\s/.test(responsavel_nome), 'responsavel_nome', 'Informe pelo menos nome e sobrenome do responsável.'],
    [
      !/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(responsavel_email),
      'responsavel_email',
      'Informe um e-mail de acesso válido.',
    ],
    [
      !/^\d{10,11}$/.test(responsavel_telefone),
      'responsavel_telefone',
      'Informe um WhatsApp válido com DDD + número.',
    ],
    [!/^(\d{11}|\d{14})$/.test(documento), 'documento', 'Informe um CPF ou CNPJ válido.'],
    [semValor, 'valor_cliente_final', confiraDinheiro('Valor vendido')],
  ]);
}

/**
 * The responsible person's name and e-mail go out twice, the second time as the administrator's.
 * Without a segment its id would be NaN, hence the check beforehand.
 */
export function montarPayload(form: Formulario, parceiro: Parceiro): NovaEmpresa {
  const dados = aparar(form);
  return {
    ...dados,
    segmento: form.segmento?.slug?.trim() ?? '',
    segmento_id: Number(form.segmento?.id),
    valor_cliente_final: valorVenda(form.valor_cliente_final, parceiro),
    admin_nome: dados.responsavel_nome,
    admin_login: dados.responsavel_email,
  };
}

/** What the client needs to begin. */
export interface Credenciais {
  nome: string;
  slug: string;
  /**
   * Digits alone, taken from what was sent and not from the reply.
   */
  telefone: string;
  login: string;
  senha: string;
}

/** In place of a password that the reply didn't bring. */
export const SEM_SENHA = '-';

/**
 * || and not ??, so an empty text in the reply gives way to the value sent, just as a missing one
 * does.
 */
export function lerCredenciais(resposta: RespostaNovaEmpresa, enviada: NovaEmpresa): Credenciais {
  // One source is taken whole: when usuario_admin is there, acesso isn't consulted, even for a
  // value that usuario_admin lacks.
  const acesso = resposta.usuario_admin ?? resposta.acesso;
  return {
    nome: resposta.empresa?.nome || enviada.nome,
    slug: resposta.empresa?.slug || slugPrevia(enviada.nome),
    telefone: enviada.responsavel_telefone,
    login: acesso?.login || acesso?.email || enviada.responsavel_email,
    senha: acesso?.senha_provisoria || SEM_SENHA,
  };
}

/**
 * One text for both the clipboard and WhatsApp. The empty strings become blank lines, and without
 * a name the "para" part drops out of the greeting.
 */
export function montarTextoCredenciais({ nome, slug, login, senha }: Credenciais): string {
  const site = linkPublico(slug);
  return [
    'Olá! 👋',
    `Seu acesso à QAV Duzava${nome ? ` para ${nome}` : ''} foi criado com sucesso.`,
    '',
    '📅 Link para seus clientes agendarem:',
    site,
    '',
    '⚙️ Painel administrativo:',
    `${site}/admin`,
    '',
    '👤 Usuário:',
    login || '-',
    '',
    '🔐 Senha provisória:',
    senha || SEM_SENHA,
    '',
    'Por segurança, recomendamos alterar sua senha após o primeiro acesso.',
    '',
    'QAV Duzava',
  ].join('\n');
}
