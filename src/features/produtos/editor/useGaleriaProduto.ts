/*
 * Wraps the shared photo gallery for the product editor. It starts from the product's own photos,
 * reports how each pick ended, and hands the save either the whole list of addresses or null. The
 * addresses at the first render, joined into one text, are the reference for both mudou and
 * gravar.
 */
import { useRef, useState } from 'react';

import { perfisFoto } from '@/components/foto/perfis';
import { useGaleriaFotos } from '@/components/foto/useGaleriaFotos';
import { uploadFotoProdutoAdminMobile } from '@/services/admin/imagens';
import { limparImagensOrfasProdutoAdminMobile, type Produto } from '@/services/admin/produtos';

import { mostrarFeedback } from '../useTelaProdutos';
import { fotosDoProduto, LIMITE_FOTOS } from './rascunho';

interface Opcoes {
  acesso: { slug: string; token: string };
  produto: Produto | null;
  /** New photos have come. */
  aoEscolher: () => void;
}

/** The photos of the product being edited. They are sent by its save. */
export function useGaleriaProduto({ acesso: { slug, token }, produto, aoEscolher }: Opcoes) {
  const galeria = useGaleriaFotos({
    rascunho: produto?.id ?? 'novo',
    iniciais: fotosDoProduto(produto),
    limite: LIMITE_FOTOS,
    perfil: perfisFoto.produto,
    enviar: (foto) => uploadFotoProdutoAdminMobile(slug, token, foto),
    descartar: (urls) => limparImagensOrfasProdutoAdminMobile(slug, token, urls),
    textoSemEndereco: 'O servidor não retornou a URL de uma das fotos selecionadas.',
  });
  const enderecos = galeria.fotos.map(({ url }) => url).join('\n');
  // useState keeps the value of the first render, so this stays as it was at the opening while
  // enderecos follows the gallery. Since the addresses are joined in order, the same photos in
  // another order count as a change.
  const [abertos] = useState(enderecos);
  /** Other photos were sent: the product may have them, whatever became of the answer. */
  const enviadas = useRef(false);

  async function selecionarFotosProduto() {
    const escolha = await galeria.escolher();
    switch (escolha.resultado) {
      case 'semAcesso':
        return mostrarFeedback(
          'warning',
          'Permissão necessária',
          'Permita acesso à galeria para escolher fotos do produto.',
        );
      case 'cheia':
        return mostrarFeedback('info', 'Galeria completa', 'O produto já possui o limite de 8 imagens.');
      case 'falhou':
        return mostrarFeedback(
          'error',
          'Erro ao selecionar fotos',
          'Não foi possível abrir a galeria do aparelho.',
        );
      case 'escolhidas':
        aoEscolher();
        return mostrarFeedback(
          'info',
          escolha.quantas > 1 ? 'Fotos adicionadas à galeria' : 'Foto adicionada à galeria',
          'As imagens serão enviadas ao servidor somente quando você salvar o produto.',
        );
    }
  }

  return {
    ...galeria,
    selecionarFotosProduto,
    mudou: enderecos !== abertos,
    /** Gives null for the photos that nobody has touched. */
    gravar: <T>(acao: (fotos: string[] | null) => Promise<T>) =>
      galeria.gravar((urls) => {
        // Stays true once it is set. If a save with changed photos fails and the old ones are then
        // put back, the list equals abertos again, but null would claim that nobody had touched
        // them; the list itself must go out to restore them.
        enviadas.current ||= urls.join('\n') !== abertos;
        return acao(enviadas.current ? urls : null);
      }),
  };
}

export type GaleriaProduto = ReturnType<typeof useGaleriaProduto>;
