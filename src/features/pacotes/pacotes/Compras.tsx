/*
 * Lists the company's purchases of packages, with search, filter and the amount still to be
 * received, and starts the receiving of a payment. The purchases may be missing altogether, and
 * that case is kept apart from an empty list all through the page. The pending ones are worked out
 * once from the full list and feed the headline, the balance and the count on the chip, while the
 * list below gets its own filtered selection.
 */
import { useDeferredValue, useState } from 'react';

import { FaltaReler } from '@/components/tela/FaltaReler';
import { formatarMoeda } from '@/lib/dinheiro';
import { Busca } from '@/ui/campos/Busca';
import { Chips, type OpcaoChip } from '@/ui/escolhas/Chips';
import { EstadoFalha } from '@/ui/pagina/EstadoFalha';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import { Figura } from '@/ui/pagina/Figura';
import { Pilha } from '@/ui/pagina/Pilha';
import { cores } from '@/ui/tema';
import { TituloSecao } from '@/ui/pagina/TituloSecao';

import { PaginaLista } from '../Pagina';
import { CartaoCompra } from './CartaoCompra';
import {
  comprasPendentes,
  filtrarCompras,
  somarSaldos,
  textoAguardando,
  type FiltroCompras,
} from './contratos';
import type { PropsSegmento } from './segmento';

/**
 * A function and not a constant, because the count on the first chip changes with the purchases.
 * The other two carry no count.
 */
const filtros = (pendentes: number): OpcaoChip<FiltroCompras>[] => [
  { valor: 'pendentes', texto: 'Pendentes', contagem: pendentes },
  { valor: 'pagas', texto: 'Pagas' },
  { valor: 'todas', texto: 'Todas' },
];

/** Every purchase of the company, those still to be paid first in sight. */
export function Compras({ tela, dados, acoes, abrirRecebimentoPacote }: PropsSegmento) {
  const [busca, setBusca] = useState('');
  // The page opens on what is still to be paid, so a purchase that has been settled is found under
  // "Pagas" or "Todas".
  const [filtro, setFiltro] = useState<FiltroCompras>('pendentes');
  // Only the filtering waits for this copy; the search field itself follows the typing at once.
  const procurada = useDeferredValue(busca);
  const { compras, logo } = dados;
  // Taken before search and filter, so the headline and the balance cover all pending purchases
  // even when the list shows only one of them.
  const pendentes = comprasPendentes(compras);

  // Missing purchases become an empty array for the list alone. An empty array still counts as
  // read, so it keeps the header and says that nothing was found; a missing one hides the header
  // and offers to load again. A card rests under the key "compra-" plus its id: purchase 12 waits
  // on "compra-12", the same form of key that the client's page asks for.
  return (
    <PaginaLista
      tela={tela}
      dados={dados}
      data={filtrarCompras(compras ?? [], filtro, procurada)}
      keyExtractor={({ id }) => String(id)}
      cabecalho={
        compras && (
          <>
            <Pilha espacamento={12}>
              {dados.comprasVelhas && (
                <FaltaReler
                  texto="Esta lista pode não mostrar as últimas compras."
                  de={['pacotes', 'tela']}
                />
              )}
              <Figura
                grande
                rotulo="RECEBIMENTOS"
                valor={textoAguardando(pendentes.length)}
                dica={`Saldo pendente: ${formatarMoeda(somarSaldos(pendentes))}`}
                style={{ backgroundColor: cores.proximoPasso }}
              />
              <TituloSecao
                recuo={false}
                sobretitulo="COMPRAS"
                titulo="Compras de pacotes"
                apoio="Confirme recebimentos pendentes e acompanhe o que já foi pago."
                style={{ paddingTop: 0, paddingBottom: 0 }}
              />
              <Busca valor={busca} aoMudar={setBusca} dica="Cliente, pacote ou número da compra" />
            </Pilha>
            <Chips opcoes={filtros(pendentes.length)} escolhido={filtro} aoEscolher={setFiltro} />
          </>
        )
      }
      ListEmptyComponent={
        <Pilha>
          {compras ? (
            <EstadoVazio
              icone="receipt-outline"
              titulo="Nenhuma compra encontrada"
              texto="As compras de pacotes aparecerão aqui para acompanhamento financeiro."
            />
          ) : (
            <EstadoFalha
              texto="As compras de pacotes não puderam ser carregadas."
              tentando={tela.carga.carregando}
              aoTentar={() => void tela.carga.atualizar()}
            />
          )}
        </Pilha>
      }
      renderItem={({ item }) => (
        <CartaoCompra
          compra={item}
          logo={logo}
          parada={acoes.ocupado(`compra-${item.id}`)}
          aoReceber={() => abrirRecebimentoPacote(item)}
        />
      )}
    />
  );
}
