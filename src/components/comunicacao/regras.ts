import { formatarData } from '@/lib/datas';
import type { ComunicacaoSistema } from '@/services/admin/painel';

export const PROPORCAO_PADRAO = 0.8;

const aparar = (texto: unknown) => String(texto ?? '').trim();

/** What a communication has to show; each part as written, or empty. */
export function lerComunicacao(comunicacao: ComunicacaoSistema) {
  const escrito = (texto: unknown) => (aparar(texto) ? String(texto) : '');
  const imagem = aparar(comunicacao.imagem_url);
  const titulo = escrito(comunicacao.titulo);
  const subtitulo = escrito(comunicacao.subtitulo);
  const conteudo = escrito(comunicacao.conteudo);
  const itens = Array.isArray(comunicacao.itens) ? comunicacao.itens.map(aparar).filter(Boolean) : [];
  return {
    titulo,
    subtitulo,
    conteudo,
    itens,
    imagem,
    link: aparar(comunicacao.link_url),
    rotuloLink: aparar(comunicacao.link_rotulo),
    versao: aparar(comunicacao.versao),
    publicadoEm: dataPublicacao(comunicacao.publicado_em),
    soImagem: comunicacao.tipo === 'anuncio' && !!imagem && !titulo && !subtitulo && !conteudo,
  };
}

export type ComunicacaoLida = ReturnType<typeof lerComunicacao>;

/** The day as it is written: a time just after midnight never moves it. */
function dataPublicacao(valor: unknown): string {
  const texto = aparar(valor);
  if (/^\d{4}-\d{2}-\d{2}/.test(texto)) return formatarData(texto);
  const data = new Date(texto);
  return texto && !Number.isNaN(data.getTime()) ? data.toLocaleDateString('pt-BR') : '';
}

export const larguraCartao = (janela: number) => Math.min(520, Math.max(0, janela - 28));

/** The box of a picture that is shown alone and whole. */
export const alturaImagem = (largura: number, proporcao: number, alturaJanela: number, temLink: boolean) =>
  Math.min(largura / proporcao, alturaJanela * (temLink ? 0.67 : 0.72));
