import { useEffect, useState } from 'react';

import type { FontePrivada } from './imagemPrivada';

export type { FontePrivada } from './imagemPrivada';

/** An image element sends no header: the picture is fetched, and kept in memory while it is shown. */
export function useImagemPrivada({ uri, headers }: FontePrivada): FontePrivada | { uri: string } | null {
  const [pronta, setPronta] = useState<{ de: string; uri: string } | null>(null);
  const { Authorization = '' } = headers;
  useEffect(() => {
    const pedido = new AbortController();
    let endereco = '';
    fetch(uri, { headers: { Authorization }, cache: 'no-store', signal: pedido.signal })
      .then(async (resposta) => {
        if (!resposta.ok) return;
        const imagem = await resposta.blob();
        if (pedido.signal.aborted) return;
        endereco = URL.createObjectURL(imagem);
        setPronta({ de: uri, uri: endereco });
      })
      .catch(() => undefined);
    return () => {
      pedido.abort();
      if (endereco) URL.revokeObjectURL(endereco);
    };
  }, [uri, Authorization]);
  return pronta?.de === uri ? { uri: pronta.uri } : null;
}
