import { EsperaCarga } from '@/components/tela/EsperaCarga';
import { EsqueletoLista } from '@/ui/Esqueleto';
import { Pilha } from '@/ui/Pilha';

import type { CargaDono } from './useCargaDono';

/**
 * In place of a list that hasn't come yet: its shapes, and after a failure the way to try again. Once there are rows
 * they stay: that a reload failed is said by the page (`mensagemDaPagina`).
 */
export function EstadoLista({ carga, linhas = 4 }: { carga: CargaDono; linhas?: number }) {
  if (carga.dados) return null;
  return (
    <Pilha>
      <EsperaCarga carga={carga} esqueleto={<EsqueletoLista itens={linhas} />} />
    </Pilha>
  );
}
