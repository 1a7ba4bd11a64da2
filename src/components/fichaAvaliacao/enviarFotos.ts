import { apagarCopia } from '@/lib/device/envio';
import { prepararImagem, type ImagemEscolhida } from '@/lib/device/imagens';
import { buscarFicha, enviarFotoFicha, type Ficha, type SessaoFichas } from '@/services/fichas';

import { lotesDeFotos } from './gravacoes';
import { exigirFicha } from './regras';

const LARGURA_FOTO = 1600;

interface Andamento {
  /** The photo with this number, counted from 1, is being sent. */
  aoComecar: (numero: number) => void;
  aoChegar: (ficha: Ficha) => void;
}

/** Shrinks and sends photos to a form, one after another, up to the first that fails. */
export const enviarFotos = (
  sessao: SessaoFichas,
  fichaId: number,
  imagens: readonly ImagemEscolhida[],
  { aoComecar, aoChegar }: Andamento,
) =>
  lotesDeFotos.naVez(fichaId, async () => {
    // The copies made on the way don't stay on the phone, those of photos not sent included.
    const copias = imagens.map(({ uri }) => uri);
    try {
      for (const [i, imagem] of imagens.entries()) {
        aoComecar(i + 1);
        const largura = imagem.largura > LARGURA_FOTO ? LARGURA_FOTO : undefined;
        const { uri } = await prepararImagem(imagem.uri, { largura, qualidade: 0.8 });
        copias.push(uri);
        const comFoto = await enviarFotoFicha(sessao, fichaId, uri, 'image/jpeg');
        aoChegar(exigirFicha(comFoto ?? (await buscarFicha(sessao, fichaId))));
      }
    } finally {
      copias.forEach(apagarCopia);
    }
  });
