import { Image } from 'expo-image';
import { useEffect, useMemo, useState } from 'react';

import { registrarPasso } from '@/services/debugLogin';

import { buscarDestaquesRemotos, mesclarDestaques, type SlideDestaque } from './destaques';

/** The slides of the show; the published ones load while the user signs in. */
export function useDestaques(): SlideDestaque[] {
  const [remotos, setRemotos] = useState<SlideDestaque[]>([]);

  useEffect(() => {
    let aberta = true;
    buscarDestaquesRemotos()
      .then((lista) => {
        if (!lista) return;
        if (aberta && lista.length) {
          setRemotos(lista);
          void Image.prefetch(lista.map((slide) => String(slide.imagem))).catch(() => undefined);
        }
        registrarPasso('login: destaques remotos', { total: lista.length });
      })
      .catch((erro: unknown) =>
        console.log('Destaques dinâmicos indisponíveis; usando artes originais:', String(erro)),
      );
    return () => {
      aberta = false;
    };
  }, []);

  return useMemo(() => mesclarDestaques(remotos), [remotos]);
}
