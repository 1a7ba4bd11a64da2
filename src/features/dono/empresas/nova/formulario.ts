import { confiraDinheiro, lerDinheiro } from '@/lib/dinheiro';
import type { Falta } from '@/lib/falta';
import { somenteDigitos } from '@/lib/telefone';
import { numeroSeguro } from '@/lib/valores';
import { urlPublica } from '@/services/dono/chamada';
import type { NovaEmpresaDono, RespostaNovaEmpresa } from '@/services/dono/empresas';
import type { Parceiro } from '@/services/dono/parceiros';

import { urlAgendamento, urlPainel } from '../../enderecos';

export const FORMULARIO = {
  nome: '',
  documento: '',
  segmento_id: '',
  responsavel_nome: '',
  responsavel_telefone: '',
  responsavel_email: '',
  admin_nome: '',
  admin_login: 'admin',
  /** Empty: sold by the platform itself. */
  parceiro_id: '',
  valor_cliente_final: '50',
};

export type Formulario = typeof FORMULARIO;

const BASE_PADRAO = 20;

/** What the client pays, and who gets how much of it. NaN for a text that is no amount. */
export function calcularValores(
  { valor_cliente_final, parceiro_id }: Formulario,
  parceiros: readonly Parceiro[],
) {
  const parceiro = parceiros.find(({ id }) => String(id) === parceiro_id);
  const digitado = lerDinheiro(valor_cliente_final) ?? 0;
  const cliente = digitado < 0 ? NaN : digitado;
  // A base of 0 was agreed on.
  const base = numeroSeguro(parceiro?.valor_base_mensal ?? BASE_PADRAO);
  return { cliente, base, comissao: parceiro ? Math.max(0, cliente - base) : null };
}

interface Listas {
  /** Without any, none is asked for. */
  temSegmentos: boolean;
  /** Who sold it isn't known: the partners couldn't be read, and nobody said that it was the platform itself. */
  semVendedor?: boolean;
}

/** What each field still needs, from the top down. */
export function conferir(
  formulario: Formulario,
  { temSegmentos, semVendedor = false }: Listas,
): Falta<keyof Formulario>[] {
  const { responsavel_telefone, responsavel_email } = formulario;
  const vazio = (campo: keyof Formulario) => !formulario[campo].trim();
  const digitos = somenteDigitos(responsavel_telefone).length;
  const falhas: [keyof Formulario, boolean, string][] = [
    ['nome', vazio('nome'), 'Informe o nome da empresa.'],
    ['segmento_id', temSegmentos && vazio('segmento_id'), 'Escolha o segmento.'],
    ['responsavel_nome', vazio('responsavel_nome'), 'Informe o responsável.'],
    ['responsavel_telefone', digitos !== 10 && digitos !== 11, 'WhatsApp com DDD (10 ou 11 dígitos).'],
    ['responsavel_email', !/^\S+@\S+\.\S+$/.test(responsavel_email.trim()), 'E-mail inválido.'],
    ['admin_login', vazio('admin_login'), 'Informe o login do painel.'],
    ['parceiro_id', semVendedor, 'Escolha o parceiro, ou toque em "Venda direta".'],
    [
      'valor_cliente_final',
      Number.isNaN(calcularValores(formulario, []).cliente),
      confiraDinheiro('Valor mensal'),
    ],
  ];
  return falhas.filter(([, falta]) => falta).map(([campo, , mensagem]) => ({ campo, mensagem }));
}

export function montarPayload(formulario: Formulario, parceiros: readonly Parceiro[]): NovaEmpresaDono {
  const { segmento_id, parceiro_id } = formulario;
  const { cliente, base } = calcularValores(formulario, parceiros);
  return {
    nome: formulario.nome.trim(),
    documento: somenteDigitos(formulario.documento),
    segmento_id: segmento_id ? Number(segmento_id) : null,
    responsavel_nome: formulario.responsavel_nome.trim(),
    responsavel_telefone: somenteDigitos(formulario.responsavel_telefone),
    responsavel_email: formulario.responsavel_email.trim().toLowerCase(),
    admin_nome: formulario.admin_nome.trim(),
    admin_login: formulario.admin_login.trim(),
    parceiro_id: parceiro_id ? Number(parceiro_id) : null,
    valor_cliente_final: String(cliente),
    valor_base_plataforma: String(base),
  };
}

export interface DadosAcesso {
  nome: string;
  painel: string;
  pagina: string;
  login: string;
  /** Shown this once; the platform can't tell it again. */
  senha: string;
  telefone: string;
  /** Ready to be handed over. */
  texto: string;
}

export function lerAcesso(
  { empresa, usuario_admin }: RespostaNovaEmpresa,
  { nome, responsavel_nome, responsavel_telefone, admin_login }: Formulario,
): DadosAcesso {
  const painel = urlPublica(empresa?.url_admin) || urlPainel(empresa?.slug);
  const login = usuario_admin?.login || admin_login.trim();
  const senha = usuario_admin?.senha_provisoria || '';
  const primeiroNome = responsavel_nome.trim().split(/\s+/)[0];
  return {
    nome: empresa?.nome || nome.trim(),
    painel,
    pagina: urlAgendamento(empresa?.slug),
    login,
    senha,
    telefone: responsavel_telefone,
    texto: [
      `Olá, ${primeiroNome}! Seu acesso à QAV Duzava está pronto.`,
      '',
      `Painel: ${painel}`,
      `Login: ${login}`,
      `Senha provisória: ${senha}`,
    ].join('\n'),
  };
}
