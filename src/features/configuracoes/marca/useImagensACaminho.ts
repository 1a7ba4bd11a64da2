import { useState } from 'react';

import { dentroDe } from '@/lib/dentroDe';

import type { Empresa } from '../empresa/empresa';

const NOMES = { logo_url: 'Logo', capa_url: 'Capa' } as const;
export type CampoImagem = keyof typeof NOMES;
type Imagens = Partial<Pick<Empresa, CampoImagem>>;

/** An upload that hangs must not hold back everything else for ever. */
const ESPERA_MAXIMA_MS = 30_000;

function criar() {
  const envios = new Map<CampoImagem, Promise<void>>();
  const falharam = new Set<CampoImagem>();
  let aguardadas = false;
  /** Since the last save began to wait. */
  let chegadas: Imagens = {};
  const esquecer = (campo: CampoImagem) => {
    envios.delete(campo);
    falharam.delete(campo);
  };
  const chegarem = async () => {
    while (envios.size > 0) await Promise.all(envios.values());
  };
  return {
    aCaminho: (campo: CampoImagem) => envios.has(campo),
    /** A save is waiting for them: it records them by itself. */
    aguardadas: () => aguardadas,
    /** Hands the address over when it arrives, unless the picture was replaced or removed by then. */
    acompanhar(campo: CampoImagem, envio: Promise<string>, receber: (imagens: Imagens) => void) {
      esquecer(campo);
      const valer = () => envios.get(campo) === fim && envios.delete(campo);
      const fim: Promise<void> = envio.then(
        (url) => {
          if (!valer()) return;
          chegadas = { ...chegadas, [campo]: url };
          receber({ [campo]: url });
        },
        () => {
          if (valer()) falharam.add(campo);
        },
      );
      envios.set(campo, fim);
    },
    esquecer,
    /** For a save: the pictures that were on their way when it began. */
    async aguardar(): Promise<Imagens> {
      chegadas = {};
      aguardadas = true;
      await dentroDe(ESPERA_MAXIMA_MS, chegarem());
      aguardadas = false;
      return chegadas;
    },
    /** Which ones a save had to leave out; a failure is named once. */
    deFora(): string[] {
      const textos = [
        ...[...falharam].map(
          (campo) =>
            `A imagem “${NOMES[campo]}” não foi enviada e ficou de fora: envie de novo e salve outra vez.`,
        ),
        ...[...envios.keys()].map(
          (campo) => `A imagem “${NOMES[campo]}” ainda está sendo enviada: quando terminar, salve outra vez.`,
        ),
      ];
      falharam.clear();
      return textos;
    },
  };
}

/** The company's logo and cover while they are being sent, whether or not their section is still open. */
export const useImagensACaminho = () => useState(criar)[0];
