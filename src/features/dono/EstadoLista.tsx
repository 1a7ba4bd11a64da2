import { EsperaCarga } from '@/components/tela/EsperaCarga';
import { MensagemTela } from '@/components/tela/MensagemTela';
import { EsqueletoLista } from '@/ui/Esqueleto';
import { Pilha } from '@/ui/Pilha';

import type { CargaDono } from './useCargaDono';

/**
 * Above a list: what is known of its load. Before the first answer its shapes, after a failure the way to try again;
 * a reload that failed leaves the rows, and says so.
 */
export function EstadoLista({ carga, linhas = 4 }: { carga: CargaDono; linhas?: number }) {
  if (carga.dados) {
    return carga.mensagem ? (
      <Pilha>
        <MensagemTela carga={carga} />
      </Pilha>
    ) : null;
  }
  return (
    <Pilha>
      <EsperaCarga carga={carga} esqueleto={<EsqueletoLista itens={linhas} />} />
    </Pilha>
  );
}
