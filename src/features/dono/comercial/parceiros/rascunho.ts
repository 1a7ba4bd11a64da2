import { confiraDinheiro, lerDinheiro, numeroParaValorTexto } from '@/lib/dinheiro';
import { comTextosGuardados, intocados } from '@/lib/edicoes';
import { acharFalta, type Falta } from '@/lib/falta';
import { mascararTelefone, somenteDigitos } from '@/lib/telefone';
import { algumContem } from '@/lib/texto';
import { numeroSeguro } from '@/lib/valores';
import type { AcessoParceiro, DadosParceiro, Parceiro } from '@/services/dono/parceiros';

/** A partner as the form holds it: every field as it is typed. */
export type RascunhoParceiro = Required<DadosParceiro>;

const PRECOS = {
  valor_base_mensal: { rotulo: 'Base da plataforma (R$/mês)', padrao: '20' },
  preco_minimo_venda: { rotulo: 'Preço mínimo', padrao: '40' },
  preco_sugerido: { rotulo: 'Preço sugerido', padrao: '40' },
} as const;
type CampoPreco = keyof typeof PRECOS;
export const CAMPOS_PRECO = Object.keys(PRECOS) as CampoPreco[];
export const rotuloPreco = (campo: CampoPreco) => PRECOS[campo].rotulo;

/** Without the country code: the field takes the eleven digits of a Brazilian number. */
const telefoneNoCampo = (telefone: unknown) => mascararTelefone(somenteDigitos(telefone));

export function rascunhoDe(parceiro: Parceiro | null): RascunhoParceiro {
  // A price of 0 was agreed on.
  const preco = (campo: CampoPreco) => {
    const guardado = parceiro?.[campo];
    return guardado == null ? PRECOS[campo].padrao : numeroParaValorTexto(numeroSeguro(guardado));
  };
  return {
    nome: parceiro?.nome ?? '',
    email: parceiro?.email ?? '',
    telefone: telefoneNoCampo(parceiro?.telefone),
    codigo_indicacao: parceiro?.codigo_indicacao ?? '',
    status: parceiro?.status || 'ativo',
    valor_base_mensal: preco('valor_base_mensal'),
    preco_minimo_venda: preco('preco_minimo_venda'),
    preco_sugerido: preco('preco_sugerido'),
    senha: '',
  };
}

/** Free where nothing was typed. */
const precoDigitado = (texto: string) => lerDinheiro(texto) ?? 0;

/** Why a password can't be used; none at all is made by the server. */
export const conferirSenha = (senha: string) =>
  acharFalta([[senha !== '' && senha.length < 6, 'senha', 'A senha precisa ter pelo menos 6 caracteres.']]);

const emailValido = (email: string) => /^\S+@\S+\.\S+$/.test(email.trim());

/** A stored one that isn't valid stops no correction of another field; a missing one does, as nobody signs in without. */
const emailFica = (rascunho: RascunhoParceiro, parceiro: Parceiro | null) =>
  rascunho.email.trim() !== '' && intocados(rascunho, parceiro && rascunhoDe(parceiro), 'email');

/** Why the form can't be sent yet. */
export const conferirParceiro = (
  rascunho: RascunhoParceiro,
  parceiro: Parceiro | null,
): Falta<keyof RascunhoParceiro> | null =>
  acharFalta([
    [!rascunho.nome.trim(), 'nome', 'Informe o nome do parceiro.'],
    [!emailValido(rascunho.email) && !emailFica(rascunho, parceiro), 'email', 'Informe um e-mail válido.'],
    ...CAMPOS_PRECO.map(
      (campo) =>
        [!(precoDigitado(rascunho[campo]) >= 0), campo, confiraDinheiro(rotuloPreco(campo))] as const,
    ),
  ]) ?? conferirSenha(rascunho.senha);

function montar(rascunho: RascunhoParceiro): Omit<DadosParceiro, 'senha'> {
  const { nome, email, telefone, codigo_indicacao, status } = rascunho;
  const valor = (campo: CampoPreco) => String(precoDigitado(rascunho[campo]));
  return {
    nome: nome.trim(),
    email: email.trim().toLowerCase(),
    telefone: somenteDigitos(telefone),
    codigo_indicacao: codigo_indicacao.trim().toUpperCase(),
    status,
    valor_base_mensal: valor('valor_base_mensal'),
    preco_minimo_venda: valor('preco_minimo_venda'),
    preco_sugerido: valor('preco_sugerido'),
  };
}

/** What is sent: of a partner who exists, what nobody touched goes back as it is stored. */
export const dadosDe = (rascunho: RascunhoParceiro, parceiro: Parceiro | null): DadosParceiro =>
  parceiro
    ? comTextosGuardados(montar(rascunho), montar(rascunhoDe(parceiro)), parceiro)
    : { ...montar(rascunho), senha: rascunho.senha };

/** The partner's way in, ready to be handed over. */
export function textoAcesso({ url_painel, email, senha }: AcessoParceiro, nome: string): string {
  return [
    `Olá, ${nome.trim().split(/\s/)[0]}! Seu acesso de parceiro da QAV Duzava:`,
    '',
    `Painel: ${url_painel ?? ''}`,
    `E-mail: ${email ?? ''}`,
    `Senha: ${senha ?? ''}`,
    '',
    'No primeiro acesso, troque a senha em "Alterar senha".',
  ].join('\n');
}

export const procurarParceiros = (lista: readonly Parceiro[], busca: string) =>
  lista.filter(({ nome, email, telefone, codigo_indicacao }) =>
    algumContem([nome, email, telefone, codigo_indicacao], busca),
  );
