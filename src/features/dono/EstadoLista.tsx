import { EsperaCarga } from '@/components/tela/EsperaCarga';
import { mensagemDaPagina } from '@/components/tela/mensagemDaPagina';
import { EsqueletoLista } from '@/ui/pagina/Esqueleto';
import { Pilha } from '@/ui/pagina/Pilha';

import type { CargaDono } from './useCargaDono';

/**
 * In place of a list that hasn't come yet: its shapes, and after a failure the way to try again. Once there are rows
 * they stay: that a reload failed is said by the page (`mensagemDaLista`).
 */
export function EstadoLista({ carga, linhas = 4 }: { carga: CargaDono; linhas?: number }) {
  if (carga.dados) return null;
  return (
    <Pilha>
      <EsperaCarga carga={carga} esqueleto={<EsqueletoLista itens={linhas} />} />
    </Pilha>
  );
}

/** For the page's `mensagem`: without a list the failure stands in its place. */
export const mensagemDaLista = (carga: CargaDono) => (carga.dados ? mensagemDaPagina(carga) : null);
