import { useState } from 'react';

import type { Empresa } from '../empresa/empresa';

const NOMES = { logo_url: 'Logo', capa_url: 'Capa' } as const;
export type CampoImagem = keyof typeof NOMES;
type Imagens = Partial<Pick<Empresa, CampoImagem>>;

/** An upload that hangs must not hold back everything else for ever. */
const ESPERA_MAXIMA_MS = 30_000;

function criar() {
  const envios = new Map<CampoImagem, Promise<Imagens>>();
  const falharam = new Set<CampoImagem>();
  let aguardadas = false;
  const esquecer = (campo: CampoImagem) => {
    envios.delete(campo);
    falharam.delete(campo);
  };
  return {
    aCaminho: (campo: CampoImagem) => envios.has(campo),
    /** A save is waiting for them: it records them by itself. */
    aguardadas: () => aguardadas,
    /** Hands the address over when it arrives, unless the picture was replaced or removed by then. */
    acompanhar(campo: CampoImagem, envio: Promise<string>, receber: (imagens: Imagens) => void) {
      esquecer(campo);
      const valer = () => envios.get(campo) === fim && envios.delete(campo);
      const fim: Promise<Imagens> = envio.then(
        (url) => {
          if (!valer()) return {};
          const imagens = { [campo]: url };
          receber(imagens);
          return imagens;
        },
        () => {
          if (valer()) falharam.add(campo);
          return {};
        },
      );
      envios.set(campo, fim);
    },
    esquecer,
    /** For a save: the pictures that were on their way when it began. */
    async aguardar(): Promise<Imagens> {
      const chegadas: Imagens = {};
      let passou = false;
      let relogio: ReturnType<typeof setTimeout> | undefined;
      const limite = new Promise<Imagens[]>((desistir) => {
        relogio = setTimeout(() => {
          passou = true;
          desistir([]);
        }, ESPERA_MAXIMA_MS);
      });
      aguardadas = true;
      while (envios.size > 0 && !passou) {
        Object.assign(chegadas, ...(await Promise.race([Promise.all(envios.values()), limite])));
      }
      aguardadas = false;
      clearTimeout(relogio);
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
          (campo) =>
            `A imagem “${NOMES[campo]}” ainda está sendo enviada: salve outra vez quando ela chegar.`,
        ),
      ];
      falharam.clear();
      return textos;
    },
  };
}

/** The company's logo and cover while they are being sent, whether or not their section is still open. */
export const useImagensACaminho = () => useState(criar)[0];
