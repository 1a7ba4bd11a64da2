import { numeroDecimal } from '@/lib/dinheiro';
import { somenteDigitos } from '@/lib/telefone';
import { urlPublica } from '@/services/dono/chamada';
import type { NovaEmpresaDono, RespostaNovaEmpresa } from '@/services/dono/empresas';
import type { Parceiro } from '@/services/dono/parceiros';

import { urlAgendamento, urlPainel } from '../../enderecos';
import { num } from '../../formatos';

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
export type Erros = Partial<Record<keyof Formulario, string>>;

export type Grupo = 'Empresa' | 'Responsável' | 'Acesso ao painel' | 'Comercial';

/** Under which heading the first field stands that needs something. */
export function grupoDoErro(erros: Erros): Grupo | null {
  const [campo] = Object.keys(erros);
  if (!campo) return null;
  if (campo.startsWith('responsavel')) return 'Responsável';
  if (campo.startsWith('admin')) return 'Acesso ao painel';
  return campo === 'valor_cliente_final' ? 'Comercial' : 'Empresa';
}

const BASE_PADRAO = 20;

/** What the client pays, and who gets how much of it. NaN for a text that is no amount. */
export function calcularValores(
  { valor_cliente_final, parceiro_id }: Formulario,
  parceiros: readonly Parceiro[],
) {
  const parceiro = parceiros.find(({ id }) => String(id) === parceiro_id);
  const digitado = numeroDecimal(valor_cliente_final);
  const cliente = digitado < 0 ? NaN : digitado;
  const base = num(parceiro?.valor_base_mensal) || BASE_PADRAO;
  return { cliente, base, comissao: parceiro ? Math.max(0, cliente - base) : null };
}

/** One message for each field that still needs something. */
export function conferir(formulario: Formulario, temSegmentos: boolean): Erros {
  const { responsavel_telefone, responsavel_email, valor_cliente_final } = formulario;
  const vazio = (campo: keyof Formulario) => !formulario[campo].trim();
  const digitos = somenteDigitos(responsavel_telefone).length;
  const falhas: [keyof Formulario, boolean, string][] = [
    ['nome', vazio('nome'), 'Informe o nome da empresa.'],
    ['segmento_id', temSegmentos && vazio('segmento_id'), 'Escolha o segmento.'],
    ['responsavel_nome', vazio('responsavel_nome'), 'Informe o responsável.'],
    ['responsavel_telefone', digitos !== 10 && digitos !== 11, 'WhatsApp com DDD (10 ou 11 dígitos).'],
    ['responsavel_email', !/^\S+@\S+\.\S+$/.test(responsavel_email.trim()), 'E-mail inválido.'],
    ['admin_login', vazio('admin_login'), 'Informe o login do painel.'],
    ['valor_cliente_final', !(numeroDecimal(valor_cliente_final) >= 0), 'Informe um valor válido.'],
  ];
  return Object.fromEntries(falhas.filter(([, falta]) => falta).map(([campo, , texto]) => [campo, texto]));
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
    ...{ nome: empresa?.nome || nome.trim(), painel, pagina: urlAgendamento(empresa?.slug), login, senha },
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
