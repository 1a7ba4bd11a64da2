import { formatarDataHora } from '@/lib/datas';
import type { Falta } from '@/lib/falta';
import { ligado, numeroSeguro } from '@/lib/valores';
import type { DadosDestaque, DestaqueLogin } from '@/services/dono/conteudo';

import { dataDigitadaParaMysql, mysqlParaDigitada } from '../../formatos';

/** The places of the login's own two pictures. */
export const LUGARES_ORIGINAIS = [
  { slot: 'didura', nome: 'Duzava' },
  { slot: 'gestao', nome: 'Gestão' },
] as const;

/** An art as the form holds it. The picture is held by its own field. */
export interface RascunhoDestaque {
  /** Empty for a further campaign. */
  slot_original: string;
  kicker: string;
  titulo: string;
  texto: string;
  ordem: string;
  ativo: boolean;
  inicio_em: string;
  fim_em: string;
}

export const rascunhoDe = (arte: DestaqueLogin | null): RascunhoDestaque => ({
  slot_original: arte?.slot_original ?? '',
  kicker: arte?.kicker ?? '',
  titulo: arte?.titulo ?? '',
  texto: arte?.texto ?? '',
  ordem: String(Math.max(0, Math.trunc(numeroSeguro(arte?.ordem)))),
  ativo: arte ? ligado(arte.ativo) : true,
  inicio_em: mysqlParaDigitada(arte?.inicio_em),
  fim_em: mysqlParaDigitada(arte?.fim_em),
});

/** What is sent, or why it can't be yet. */
export function prepararDestaque(rascunho: RascunhoDestaque, imagem_url: string): DadosDestaque | Falta {
  if (!imagem_url) return { campo: 'imagem', mensagem: 'Escolha a imagem da arte.' };
  const inicio_em = dataDigitadaParaMysql(rascunho.inicio_em, '00:00');
  const fim_em = dataDigitadaParaMysql(rascunho.fim_em, '23:59');
  if (inicio_em === null || fim_em === null) {
    const campo = inicio_em === null ? 'inicio_em' : 'fim_em';
    return { campo, mensagem: 'Data inválida (dd/mm/aaaa hh:mm).' };
  }
  return {
    slot_original: rascunho.slot_original,
    imagem_url,
    kicker: rascunho.kicker.trim(),
    titulo: rascunho.titulo.trim(),
    texto: rascunho.texto.trim(),
    ordem: String(Number(rascunho.ordem)),
    ativo: rascunho.ativo,
    inicio_em,
    fim_em,
  };
}

/** When it shows; empty for always. */
export function periodoDestaque({ inicio_em, fim_em }: DestaqueLogin): string {
  if (!inicio_em && !fim_em) return '';
  const quando = (valor: unknown) => formatarDataHora(valor, { ilegivel: '—' });
  return `${inicio_em ? `De ${quando(inicio_em)}` : 'Já'}${fim_em ? ` até ${quando(fim_em)}` : ''}`;
}
