/*
 * Fills the place of the rows when a tab has none to show: a failure with a retry, or an empty
 * message worded for the tab and for whether rows exist outside the search.
 */
import { EstadoFalha } from '@/ui/pagina/EstadoFalha';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import { Pilha } from '@/ui/pagina/Pilha';

import type { Aba } from './useCupons';

interface Props {
  aba: Aba;
  /** How many there are without the search; null when that was never read. */
  quantos: number | null;
  carga: { carregando: boolean; atualizar: () => Promise<unknown> };
}

export function ListaVazia({ aba, quantos, carga }: Props) {
  // Null is tested first because it is falsy like 0 and would otherwise read as none created. With
  // 0 the title says that none exist yet; with 3 it says that none was found.
  return (
    <Pilha>
      {quantos === null ? (
        <EstadoFalha aoTentar={() => void carga.atualizar()} tentando={carga.carregando} />
      ) : aba === 'cupons' ? (
        <EstadoVazio
          icone="pricetags-outline"
          titulo={quantos ? 'Nenhum cupom encontrado.' : 'Nenhum cupom criado ainda.'}
          texto="Crie um cupom e divulgue o código nas redes, no WhatsApp ou na recepção."
        />
      ) : (
        <EstadoVazio
          icone="gift-outline"
          titulo={quantos ? 'Nenhum vale encontrado.' : 'Nenhum vale-presente vendido ainda.'}
          texto="Venda um vale-presente para quem quer presentear alguém."
        />
      )}
    </Pilha>
  );
}
