/*
 * Turns the company's record from the service into what the screen edits, checks it, and turns it
 * back for saving. `lerEmpresa` settles the alternative keys and defaults once, so the rest works
 * with plain texts and booleans. Before a save, `conferirEmpresa` looks for the first thing
 * missing, and `montarEmpresa` then spreads the values over the several names the service takes.
 * Both find the line of business through `segmentoDa`, so what passes the check is also what is
 * sent.
 */
import { paraBoolean } from '@/lib/valores';
import type { ConfiguracoesEmpresa } from '@/services/admin/empresa';
import type { SegmentoEmpresa } from '@/services/configuracoes';

import { sanitizarCorHex } from '../cores';
import type { Recusa } from '../salvar';
import { COMODIDADES, COR_PRIMARIA_PADRAO, COR_SECUNDARIA_PADRAO, type ChaveComodidade } from '../tabelas';
import { linkDaRede, NOMES_REDES, normalizarHandleRedeSocial, type Rede } from './redes';

/**
 * Texts that are read from a key of the same name. A new one here is read, but it is sent only if
 * `montarEmpresa` names it too.
 */
const TEXTOS = [
  'email', 'endereco', 'cidade', 'estado', 'logo_url', 'capa_url', 'texto_boas_vindas',
  'pix_tipo_chave', 'pix_chave', 'pix_favorecido', 'pix_banco', 'pix_instrucoes',
  'instagram_url', 'facebook_url', 'youtube_url', 'tiktok_url',
] as const; // prettier-ignore

/** The company's record as the screen edits it: texts as typed, flags as flags. */
export type Empresa = Record<(typeof TEXTOS)[number] | Rede, string> &
  Record<ChaveComodidade, boolean> & {
    nome: string;
    /** The line of business as stored, or as chosen; its number is 0 where it isn't known. */
    segmento: string;
    segmento_id: number;
    segmento_nome: string;
    telefone: string;
    whatsapp: string;
    numero: string;
    bairro: string;
    cor_primaria: string;
    cor_secundaria: string;
    /** Both as they were read: what the public page has until it gets its own. Edits and saves leave them alone. */
    cores_lidas: Record<'cor_primaria' | 'cor_secundaria', string>;
    mostrar_preco_cliente: boolean;
    mostrar_profissional_cliente: boolean;
    marketplace_ativo: boolean;
    recebimento_sinal_ativo: boolean;
    /**
     * Text, so that it can be edited freely; the floor of 5 applies only on saving.
     */
    intervalo_minutos: string;
  };

const objeto = <C extends string, V>(chaves: readonly C[], valor: (chave: C) => V) =>
  Object.fromEntries(chaves.map((chave) => [chave, valor(chave)])) as Record<C, V>;
const CHAVES_COMODIDADES = COMODIDADES.map(({ key }) => key);
const aparar = (valor: unknown) => String(valor ?? '').trim();
/**
 * The first value that is neither null, undefined nor "": `texto(null, 12)` gives "12", and 0
 * counts as a value. Blanks around it stay, unlike with `aparar`.
 */
const texto = (...valores: unknown[]) => String(valores.find((v) => v != null && v !== '') ?? '');

export function lerEmpresa(lido: ConfiguracoesEmpresa): Empresa {
  const cores = {
    cor_primaria: sanitizarCorHex(lido.cor_primaria, COR_PRIMARIA_PADRAO),
    cor_secundaria: sanitizarCorHex(lido.cor_secundaria, COR_SECUNDARIA_PADRAO),
  };
  // Later entries win over earlier ones: `email` is first read with the other texts and then
  // replaced by its own rule, so it must stay below them. Phone and e-mail use `??`, which keeps
  // an emptied "", where `texto` would move on to the next value. An interval that is absent, 0 or
  // no number becomes "30".
  return {
    ...objeto(TEXTOS, (campo) => texto(lido[campo])),
    ...objeto(CHAVES_COMODIDADES, (chave) => paraBoolean(lido[chave], false)),
    ...objeto(NOMES_REDES, (rede) => normalizarHandleRedeSocial(lido[`${rede}_url`])),
    nome: texto(lido.nome_exibicao, lido.nome, lido.nome_empresa),
    segmento: aparar(lido.segmento) || aparar(lido.tipo_negocio),
    segmento_id: Number(lido.segmento_id) || 0,
    segmento_nome: aparar(lido.segmento_nome),
    // The owner's own stand in only where the company has never had any: an emptied one isn't published again.
    telefone: lido.telefone ?? texto(lido.responsavel_telefone),
    whatsapp: texto(lido.whatsapp, lido.numero_whatsapp),
    email: lido.email ?? texto(lido.responsavel_email),
    numero: texto(lido.numero, lido.numero_local, lido.endereco_numero),
    bairro: texto(lido.bairro, lido.endereco_bairro),
    ...cores,
    cores_lidas: cores,
    mostrar_preco_cliente: paraBoolean(lido.mostrar_preco_cliente, true),
    mostrar_profissional_cliente: paraBoolean(lido.mostrar_profissional_cliente, true),
    marketplace_ativo: paraBoolean(lido.marketplace_ativo, true),
    recebimento_sinal_ativo: paraBoolean(lido.recebimento_sinal_ativo, false),
    intervalo_minutos: String(Number(lido.intervalo_minutos) || 30),
  };
}

/** The company's line of business: the registered one, else what the record itself tells of it. */
export function segmentoDa(
  { segmento, segmento_id, segmento_nome }: Pick<Empresa, 'segmento' | 'segmento_id' | 'segmento_nome'>,
  cadastrados: readonly SegmentoEmpresa[],
): { id: number; nome: string; slug: string } | null {
  // The number wins over the slug, so a slug that has been renamed since still finds its line. 0
  // and "" skip their lookup, and ids are converted because they may come as text.
  const cadastrado =
    (segmento_id && cadastrados.find(({ id }) => Number(id) === segmento_id)) ||
    (segmento && cadastrados.find(({ slug }) => slug === segmento));
  if (cadastrado) return cadastrado;
  // Name and slug stand in for each other: "barbearia" without a name gives that word for both,
  // with whatever number is stored. Null is left for a record with neither text.
  return segmento || segmento_nome
    ? { id: segmento_id, nome: segmento_nome || segmento, slug: segmento || segmento_nome }
    : null;
}

/**
 * Gives one refusal at a time, in the order name, line of business, PIX, with the field it
 * concerns; null lets the save go on.
 */
export function conferirEmpresa(empresa: Empresa, cadastrados: readonly SegmentoEmpresa[]): Recusa | null {
  if (!empresa.nome.trim()) {
    return {
      campo: 'nome',
      titulo: 'Nome obrigatório',
      mensagem: 'Informe o nome da empresa antes de salvar.',
    };
  }
  if (!segmentoDa(empresa, cadastrados)) {
    return {
      campo: 'segmento',
      titulo: 'Tipo de negócio obrigatório',
      mensagem: 'Selecione o tipo de negócio da empresa antes de salvar.',
    };
  }
  // The first blank one in this order, so the refusal points to a field that really is empty. It
  // counts only while deposits are switched on; bank and instructions may stay blank.
  const faltaNoPix = (['pix_tipo_chave', 'pix_chave', 'pix_favorecido'] as const).find(
    (campo) => !empresa[campo].trim(),
  );
  if (empresa.recebimento_sinal_ativo && faltaNoPix) {
    return {
      campo: faltaNoPix,
      titulo: 'Dados do PIX incompletos',
      mensagem: 'Para habilitar o recebimento de sinal, informe o tipo da chave, a chave PIX e o favorecido.',
    };
  }
  return null;
}

/** The whole record, whichever section is saved: a part of it would empty the rest. */
export function montarEmpresa(
  empresa: Empresa,
  cadastrados: readonly SegmentoEmpresa[],
): ConfiguracoesEmpresa {
  const escolhido = segmentoDa(empresa, cadastrados);
  const nome = empresa.nome.trim();
  const segmento = aparar(escolhido?.slug);
  // The number 0 means unknown and becomes undefined, which JSON leaves out, so it isn't sent as
  // an id.
  const doSegmento = {
    segmento_id: Number(escolhido?.id) || undefined,
    segmento_nome: aparar(escolhido?.nome),
  };
  // A blank picture is left out in the same way, whereas blank contact texts go out as "" and
  // blank PIX texts as null. These three forms aren't interchangeable.
  const imagens = {
    logo_url: empresa.logo_url.trim() || undefined,
    capa_url: empresa.capa_url.trim() || undefined,
  };
  // Cleaned again because the colours may have been edited since reading: a half-typed "#12" gives
  // the default.
  const cor_primaria = sanitizarCorHex(empresa.cor_primaria, COR_PRIMARIA_PADRAO);
  const cor_secundaria = sanitizarCorHex(empresa.cor_secundaria, COR_SECUNDARIA_PADRAO);
  const redes = Object.fromEntries(
    NOMES_REDES.map((rede) => [`${rede}_url`, linkDaRede(rede, empresa[rede], empresa[`${rede}_url`])]),
  );
  // An emptied phone or e-mail goes out as "". Null would read as never given, and `lerEmpresa`
  // would then put the owner's in its place.
  const contato = objeto(
    [
      'telefone',
      'whatsapp',
      'email',
      'endereco',
      'numero',
      'bairro',
      'cidade',
      'estado',
      'texto_boas_vindas',
    ],
    (campo) => empresa[campo].trim(),
  );
  // One object goes out under both `configuracao` and `configuracoes`, so it must not be changed
  // for just one of them.
  const copia = { tipo_negocio: segmento, ...doSegmento, ...contato, cor_secundaria };
  // The same value appears under several keys and again in the nested objects, so a change to a
  // field has to reach each of its places. The deposit flag goes out as 1 or 0, the other flags as
  // booleans. An interval of "" gives 30 and "3" gives 5. `cores_lidas` stays behind, as it serves
  // the screen only.
  return {
    nome,
    nome_exibicao: nome,
    nome_empresa: nome,
    empresa_nome: nome,
    segmento,
    tipo_negocio: segmento,
    ...doSegmento,
    ...contato,
    ...imagens,
    ...redes,
    cor_primaria,
    cor_secundaria,
    mostrar_preco_cliente: empresa.mostrar_preco_cliente,
    mostrar_profissional_cliente: empresa.mostrar_profissional_cliente,
    intervalo_minutos: Math.max(5, Number(empresa.intervalo_minutos) || 30),
    marketplace_ativo: empresa.marketplace_ativo,
    recebimento_sinal_ativo: empresa.recebimento_sinal_ativo ? 1 : 0,
    ...objeto(
      ['pix_tipo_chave', 'pix_chave', 'pix_favorecido', 'pix_banco', 'pix_instrucoes'],
      (campo) => empresa[campo].trim() || null,
    ),
    ...objeto(CHAVES_COMODIDADES, (chave) => empresa[chave]),
    empresa: { nome, segmento, ...doSegmento, ...imagens, cor_primaria, ...redes },
    configuracao: copia,
    configuracoes: copia,
  };
}

/** The address on one line. */
export function enderecoResumo(empresa: Empresa): string {
  // Blank parts are dropped before joining, so no separator is left without a neighbour.
  const juntar = (partes: string[], entre: string) =>
    partes
      .map((parte) => parte.trim())
      .filter(Boolean)
      .join(entre);
  // Street and number are joined first, as one part of the line: "Rua A" and "12" with "Centro"
  // give "Rua A, 12 · Centro", and without a street "12 · Centro".
  const rua = juntar([empresa.endereco, empresa.numero], ', ');
  return juntar([rua, empresa.bairro, empresa.cidade, empresa.estado], ' · ') || 'Endereço não informado';
}
