import { lerPercentual } from '@/lib/dinheiro';
import { comTextosGuardados } from '@/lib/edicoes';
import { ligado, normalizarIdsNumericos } from '@/lib/valores';
import type { Profissional, ProfissionalPayload } from '@/services/admin/equipe';
import { ehAdministrador } from '@/services/sessao/perfil';

import type { Problema } from './bloqueios';
import { ehAdmin, percentualTexto } from './equipe';
import { montarLoginUnico, normalizarLogin } from './logins';
import { redeParaExibicao } from './redes';
import { jornadaEditorPadrao, validarJornadaEditor, type DiasMudados } from './semana';

/** The registration form. Its texts are as they stand in their fields. */
export interface Cadastro {
  /** Null while the person is new. */
  id: number | null;
  /** The record that the form was opened on: what nobody touches goes back as it stands there. Null for somebody new. */
  guardado: Profissional | null;
  nome: string;
  especialidade: string;
  telefone: string;
  email: string;
  biografia: string;
  instagram_url: string;
  tiktok_url: string;
  facebook_url: string;
  whatsapp_publico: string;
  login: string;
  /** Typed or stored, not made from the name: then the name leaves it alone. */
  loginManual: boolean;
  conflito: string;
  sugestoes: string[];
  senha: string;
  tipoAcesso: 'profissional' | 'admin';
  ativo: boolean;
  servicosIds: number[];
  comissaoServico: boolean;
  percentualServico: string;
  comissaoProduto: boolean;
  percentualProduto: string;
  baseProduto: 'venda' | 'lucro';
  pagamento: 'individual' | 'mensal';
  diaPagamento: string;
  /** Shows the payment's fields also without a commission: its day stopped the save. */
  pagamentoAVista: boolean;
  /** Of somebody new, all of the week. */
  dias: DiasMudados;
}

export const novoCadastro = (): Cadastro => ({
  id: null,
  guardado: null,
  nome: '',
  especialidade: '',
  telefone: '',
  email: '',
  biografia: '',
  instagram_url: '',
  tiktok_url: '',
  facebook_url: '',
  whatsapp_publico: '',
  login: '',
  loginManual: false,
  conflito: '',
  sugestoes: [],
  senha: '',
  tipoAcesso: 'profissional',
  ativo: true,
  servicosIds: [],
  comissaoServico: false,
  percentualServico: '',
  comissaoProduto: false,
  percentualProduto: '',
  baseProduto: 'venda',
  pagamento: 'individual',
  diaPagamento: '10',
  pagamentoAVista: false,
  dias: { ...jornadaEditorPadrao() },
});

/** Names every field: the save replaces the whole record, and would empty one that began as in a new form. */
export const cadastroDe = (p: Profissional): Cadastro => ({
  id: Number(p.id),
  guardado: p,
  nome: p.nome ?? '',
  especialidade: p.especialidade ?? '',
  telefone: p.telefone ?? '',
  email: p.email ?? '',
  biografia: p.biografia ?? '',
  instagram_url: redeParaExibicao('instagram_url', p.instagram_url),
  tiktok_url: redeParaExibicao('tiktok_url', p.tiktok_url),
  facebook_url: redeParaExibicao('facebook_url', p.facebook_url),
  whatsapp_publico: redeParaExibicao('whatsapp_publico', p.whatsapp_publico),
  login: p.login ?? '',
  loginManual: true,
  conflito: '',
  sugestoes: [],
  senha: '',
  tipoAcesso: ehAdmin(p) ? 'admin' : 'profissional',
  ativo: ligado(p.ativo),
  servicosIds: normalizarIdsNumericos(p.servicos_ids),
  comissaoServico: ligado(p.comissao_servico_ativa),
  percentualServico: percentualTexto(p.comissao_servico_percentual),
  comissaoProduto: ligado(p.comissao_produto_ativa),
  percentualProduto: percentualTexto(p.comissao_produto_percentual),
  baseProduto: p.comissao_produto_base === 'lucro' ? 'lucro' : 'venda',
  pagamento: p.comissao_pagamento_modo === 'mensal' ? 'mensal' : 'individual',
  diaPagamento: String(diaDePagamento(p.comissao_pagamento_dia)),
  pagamentoAVista: false,
  dias: {},
});

const semConflito = { conflito: '', sugestoes: [] };

export const comNome = (c: Cadastro, nome: string, equipe: readonly Profissional[]): Cadastro => ({
  ...c,
  ...semConflito,
  nome,
  login: c.loginManual ? c.login : montarLoginUnico(nome, equipe, c.id),
});

/**
 * A separator at the end stands until the letter behind it comes. A letter that is typed and taken back leaves the stored
 * login, though it may be of a kind that can't be typed here.
 */
export function comLogin(c: Cadastro, texto: string): Cadastro {
  const digitado = normalizarLogin(texto);
  const guardado = c.guardado?.login ?? '';
  const login = digitado === normalizarLogin(guardado) ? guardado : digitado;
  const [separador = ''] = /[\s._-]$/.exec(texto) ?? [];
  const comSeparador = login && !/[._-]$/.test(login) ? login + separador.replace(/\s/, '.') : login;
  return { ...c, ...semConflito, login: comSeparador, loginManual: true };
}

/** The login once its field is left. */
export const semSeparadorNoFim = (c: Cadastro): Cadastro =>
  c.login === c.guardado?.login ? c : { ...c, login: c.login.replace(/[._-]$/, '') };

export const comSugestao = (c: Cadastro, login: string): Cadastro => ({ ...c, ...semConflito, login });

/** What the save sends: whoever signs in with another kind of login goes on doing so until somebody types one. */
export function loginDoCadastro(c: Cadastro, equipe: readonly Profissional[]): string {
  const { login } = semSeparadorNoFim(c);
  return login && login === c.guardado?.login
    ? login
    : normalizarLogin(login) || montarLoginUnico(c.nome.trim(), equipe, c.id);
}

export const diaInvalido = ({ pagamento, diaPagamento }: Cadastro) => {
  const dia = parseInt(diaPagamento, 10);
  return pagamento === 'mensal' && !(dia >= 1 && dia <= 31);
};

/** A day of the month; 10 where there is none. */
const diaDePagamento = (dia: unknown) => Math.min(31, Math.max(1, parseInt(String(dia), 10) || 10));

export const mostraPagamento = (c: Cadastro): boolean =>
  c.comissaoServico || c.comissaoProduto || c.pagamentoAVista;

/** Whoever signs in to the company's panel. */
export const entraNoPainel = ({ tipo_acesso, ativo }: Pick<Profissional, 'tipo_acesso' | 'ativo'>): boolean =>
  ligado(ativo) && ehAdministrador(String(tipo_acesso ?? '').toLowerCase());

/** Asked before anything that takes it away. */
export const semPainel = (nome: Profissional['nome']): string =>
  `${nome} não vai mais entrar no painel da empresa. Se este é o seu acesso, só outro administrador ou o suporte pode devolvê-lo.`;

/** What somebody typed as the whole name of a new colleague. */
export const NOME_EXEMPLO = 'Marina Costa';
export const LOGIN_EXEMPLO = 'marina.costa';

/** Why a step can't be left forward, or the whole not be saved; `dias` are those of the week that were changed. */
export function problemaDaEtapa(
  etapa: number,
  c: Cadastro,
  { equipe, dias }: { equipe: readonly Profissional[]; dias: DiasMudados },
): Problema | null {
  const nome = c.nome.trim();
  const senha = c.senha.trim();
  switch (etapa) {
    case 1:
      if (!nome)
        return {
          campo: 'nome',
          titulo: 'Informe o nome',
          mensagem: 'O nome do profissional é obrigatório.',
        };
      // One that is stored so keeps nobody from correcting the rest.
      if (nome.split(/\s+/).length < 2 && nome !== c.guardado?.nome?.trim())
        return {
          campo: 'nome',
          titulo: 'Nome incompleto',
          mensagem: `Use primeiro e último nome. Ex.: ${NOME_EXEMPLO}.`,
        };
      return null;
    case 2:
      return validarJornadaEditor(dias);
    case 3:
      for (const [campo, de] of [
        ['percentualServico', 'serviços'],
        ['percentualProduto', 'produtos'],
      ] as const) {
        if (!((lerPercentual(c[campo]) ?? 0) >= 0))
          return {
            campo,
            titulo: 'Comissão inválida',
            mensagem: `Confira o percentual de ${de}. Ex.: 12,5`,
          };
      }
      return diaInvalido(c)
        ? {
            campo: 'diaPagamento',
            titulo: 'Dia de pagamento inválido',
            mensagem: 'Informe um dia entre 1 e 31 para o pagamento mensal das comissões.',
          }
        : null;
    default:
      if (!loginDoCadastro(c, equipe))
        return {
          campo: 'login',
          titulo: 'Login inválido',
          mensagem: 'Confira o nome e o login do profissional.',
        };
      if (c.id ? c.senha && senha.length < 6 : senha.length < 6)
        return {
          campo: 'senha',
          titulo: 'Senha muito curta',
          mensagem: c.id
            ? 'Use pelo menos 6 caracteres.'
            : 'A senha inicial precisa ter pelo menos 6 caracteres.',
        };
      return null;
  }
}

const percentual = (texto: string) => lerPercentual(texto) || 0;

const payload = (c: Cadastro, login: string, foto_url: string): ProfissionalPayload => ({
  nome: c.nome.trim(),
  especialidade: c.especialidade.trim(),
  telefone: c.telefone.trim(),
  email: c.email.trim(),
  foto_url,
  biografia: c.biografia.trim(),
  instagram_url: c.instagram_url.trim(),
  tiktok_url: c.tiktok_url.trim(),
  facebook_url: c.facebook_url.trim(),
  whatsapp_publico: c.whatsapp_publico.trim(),
  login,
  senha: c.senha.trim(),
  tipo_acesso: c.tipoAcesso,
  ativo: c.ativo,
  servicos_ids: c.servicosIds,
  comissao_servico_ativa: c.comissaoServico,
  comissao_servico_percentual: percentual(c.percentualServico),
  comissao_produto_ativa: c.comissaoProduto,
  comissao_produto_percentual: percentual(c.percentualProduto),
  comissao_produto_base: c.baseProduto,
  comissao_pagamento_modo: c.pagamento,
  comissao_pagamento_dia: c.pagamento === 'mensal' ? diaDePagamento(c.diaPagamento) : null,
});

export function payloadCadastro(c: Cadastro, login: string, foto_url: string): ProfissionalPayload {
  const enviado = payload(c, login, foto_url);
  const { guardado } = c;
  if (!guardado) return enviado;
  const intocado = payload(cadastroDe(guardado), '', guardado.foto_url ?? '');
  return comTextosGuardados(enviado, intocado, guardado);
}

/** Whether the save shuts an administrator out, maybe the one who makes it. */
export const tiraDoPainel = (c: Cadastro): boolean =>
  c.guardado !== null && entraNoPainel(c.guardado) && !entraNoPainel(payloadCadastro(c, '', ''));
