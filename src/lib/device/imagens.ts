import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import * as ImagePicker from 'expo-image-picker';

export interface ImagemEscolhida {
  uri: string;
  /** 0 when the phone doesn't tell. */
  largura: number;
  altura: number;
  nome?: string;
  tipo?: string;
  tamanho?: number;
}

export interface Retangulo {
  x: number;
  y: number;
  largura: number;
  altura: number;
}

/** The phone refused access to its pictures. */
export class ErroAcessoFotos extends Error {
  constructor(causa?: unknown) {
    super('O acesso às fotos não foi permitido.', { cause: causa });
    this.name = 'ErroAcessoFotos';
  }
}

/**
 * Opens the phone's own picture picker for one picture, null when the user gives up. `recorte` offers the
 * picker's crop, in that proportion or free. The system picker hands over only what the user chose, so
 * nobody is asked for access to the whole gallery; a phone that refuses all the same gives ErroAcessoFotos.
 */
export async function escolherImagem({
  recorte,
  qualidade = 1,
}: { recorte?: [number, number] | 'livre'; qualidade?: number } = {}): Promise<ImagemEscolhida | null> {
  const imagens = await abrirGaleria({
    allowsEditing: recorte !== undefined,
    aspect: Array.isArray(recorte) ? recorte : undefined,
    quality: qualidade,
  });
  return imagens[0] ?? null;
}

/** Several pictures at once, at most `limite`, in the order given by the picker; empty when the user gives up. */
export async function escolherImagens({
  limite,
  qualidade = 1,
}: {
  limite: number;
  qualidade?: number;
}): Promise<ImagemEscolhida[]> {
  if (limite < 1) return [];
  const imagens = await abrirGaleria({
    allowsMultipleSelection: true,
    selectionLimit: limite,
    orderedSelection: true,
    quality: qualidade,
  });
  return imagens.slice(0, limite);
}

/** Crops, then resizes (a side left out follows in proportion) and saves a new file, a JPEG unless told otherwise. */
export async function prepararImagem(
  uri: string,
  {
    largura,
    altura,
    recorte,
    qualidade,
    png = false,
  }: { largura?: number; altura?: number; recorte?: Retangulo; qualidade: number; png?: boolean },
): Promise<{ uri: string; largura: number; altura: number }> {
  const contexto = ImageManipulator.manipulate(uri);
  if (recorte) {
    contexto.crop({ originX: recorte.x, originY: recorte.y, width: recorte.largura, height: recorte.altura });
  }
  // A side left out must be absent: the browser's version takes null for zero.
  const tamanho = {
    ...(largura && { width: Math.round(largura) }),
    ...(altura && { height: Math.round(altura) }),
  };
  if (largura || altura) contexto.resize(tamanho);
  const imagem = await contexto.renderAsync();
  const salva = await imagem.saveAsync({
    format: png ? SaveFormat.PNG : SaveFormat.JPEG,
    compress: qualidade,
  });
  // A decoded photo takes tens of megabytes: don't wait for the garbage collector.
  imagem.release?.();
  contexto.release?.();
  return { uri: salva.uri, largura: salva.width, altura: salva.height };
}

async function abrirGaleria(opcoes: ImagePicker.ImagePickerOptions): Promise<ImagemEscolhida[]> {
  let resposta: ImagePicker.ImagePickerResult;
  try {
    resposta = await ImagePicker.launchImageLibraryAsync({ mediaTypes: ['images'], exif: false, ...opcoes });
  } catch (erro) {
    throw /permission/i.test(String((erro as Error)?.message)) ? new ErroAcessoFotos(erro) : erro;
  }
  return (resposta.assets ?? []).map((item) => ({
    uri: item.uri,
    largura: item.width || 0,
    altura: item.height || 0,
    nome: item.fileName ?? undefined,
    tipo: item.mimeType,
    tamanho: item.fileSize,
  }));
}
