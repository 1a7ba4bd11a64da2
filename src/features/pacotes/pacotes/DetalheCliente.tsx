/*
 * Shows the packages one client holds now and starts what can be done with them: selling,
 * receiving, renewing, sending an offer and opening the history. The purchases come from a query
 * under the client's id and are narrowed step by step, first sorted, then cut to the current
 * contracts, with one renewable purchase picked for when none is current. An unknown result stays
 * undefined through all these steps, which is how the page tells "not read yet" from "has none".
 * The query's freshness also decides whether the keys can be used.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { FaltaReler } from '@/components/tela/FaltaReler';
import { useTentarDeNovo } from '@/components/tela/useTentarDeNovo';
import { textoFalha } from '@/lib/falhas';
import { useHoje } from '@/lib/useHoje';
import type { Cliente } from '@/services/admin/clientes';
import type { PacoteCliente } from '@/services/admin/pacotes';
import { EsqueletoLista } from '@/ui/pagina/Esqueleto';
import { EstadoFalha } from '@/ui/pagina/EstadoFalha';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import { Pilha } from '@/ui/pagina/Pilha';

import { COMPRAS, useComprasDoCliente } from '../consultas';
import { FaixaCliente } from '../FaixaCliente';
import { PaginaCliente } from '../Pagina';
import { CartaoContrato } from './CartaoContrato';
import {
  candidatoARenovar,
  compraRenovavel,
  contratosAtuais,
  ehMaisNovoDoPacote,
  maisRecentes,
} from './contratos';
import { ResumoCliente } from './ResumoCliente';
import type { PropsSegmento } from './segmento';

/**
 * The parent mounts this under the client's id as key, so another client starts with fresh state
 * and not with the scroll mark of the one before.
 */
interface Props extends PropsSegmento {
  cliente: Cliente;
  aoVoltar: () => void;
}

/** Scrolled this far, the client's own card is out of sight. */
const CARTAO_PASSOU = 290;

/** One client's packages. Everything here is read under that client's key, and acts on that client. */
export function DetalheCliente({ cliente, aoVoltar, ...partes }: Props) {
  const { acesso, tela, dados, acoes, abrir } = partes;
  // Holds which side of the mark the page is on, not the offset: at 290 it is still false, at 291
  // true. Scroll events on the same side set the same value again, which changes nothing on
  // screen.
  const [passou, setPassou] = useState(false);
  const hoje = useHoje();
  const tentarDeNovo = useTentarDeNovo();
  const consulta = useComprasDoCliente(acesso, cliente.id);
  // No purchases, from before a write or a failed reading: the first one may just have been sold.
  const semSaber = (consulta.isStale || consulta.isError) && !consulta.data?.length;
  // An empty answer that is stale or failed counts as unknown, so the page does not claim that the
  // client has no packages. A stale answer with two purchases is kept and shown, with the keys at
  // rest.
  const compras = semSaber ? undefined : consulta.data;
  const recentes = compras && maisRecentes(compras);
  const contratos = recentes && contratosAtuais(recentes);
  // Picked from all purchases and not from contratos, because it is offered exactly when contratos
  // is empty.
  const renovavel = recentes && compraRenovavel(recentes);
  // After a write, what is shown may be from before it: the keys rest until it has been read again.
  const emDia = !consulta.isStale && !consulta.isFetching;
  // Both renewal keys end here, so the renewal opens for this page's client whichever of them was
  // touched.
  const renovar = (contrato: PacoteCliente) => partes.abrirRenovacaoPacote(cliente, contrato);

  // The order of the cases matters: the unknown one comes first, so the later ones can read the
  // lengths. A failure shows only once no reading is running; during a retry the skeleton takes
  // its place. For receiving, the contract is copied with this client's id, and with the client's
  // name if it has none of its own. The offer key needs a phone number, and the renewal mark needs
  // the newest contract of its package.
  return (
    <PaginaCliente
      tela={tela}
      dados={dados}
      reler={consulta.refetch}
      onScroll={({ nativeEvent }) => setPassou(nativeEvent.contentOffset.y > CARTAO_PASSOU)}
      fixo={<FaixaCliente cliente={cliente} comNome={passou} aoVoltar={aoVoltar} />}
    >
      <Pilha>
        <ResumoCliente
          cliente={cliente}
          compras={compras}
          aoVender={() => partes.abrirVendaPacote(cliente)}
          aoVerHistorico={() => abrir({ tipo: 'historico', cliente })}
        />
        {recentes && consulta.isError && (
          <FaltaReler
            texto={textoFalha(consulta.error, 'Erro ao carregar pacotes do cliente.')}
            de={COMPRAS}
          />
        )}
        {!recentes || !contratos ? (
          consulta.isError && !consulta.isFetching ? (
            <EstadoFalha
              texto={textoFalha(consulta.error, 'Erro ao carregar pacotes do cliente.')}
              aoTentar={() => void tentarDeNovo(consulta)}
            />
          ) : (
            <View accessibilityLabel="Carregando pacotes do cliente">
              <EsqueletoLista />
            </View>
          )
        ) : !recentes.length ? (
          <EstadoVazio
            icone="layers-outline"
            titulo="Cliente sem pacotes"
            texto="Toque em + para realizar a primeira venda."
          />
        ) : !contratos.length ? (
          <EstadoVazio
            icone="time-outline"
            titulo="Nenhum pacote ativo"
            texto="As compras anteriores continuam disponíveis no histórico."
            acao={
              renovavel && {
                texto: 'Renovar',
                icone: 'refresh',
                ocupado: !emDia || acoes.ocupado(`compra-${renovavel.id}`),
                aoTocar: () => renovar(renovavel),
              }
            }
          />
        ) : (
          contratos.map((contrato) => (
            <CartaoContrato
              key={contrato.id}
              contrato={contrato}
              renovacao={ehMaisNovoDoPacote(contrato, contratos) && candidatoARenovar(contrato, hoje)}
              parado={!emDia || acoes.ocupado(`compra-${contrato.id}`)}
              ofertando={acoes.ocupado(`oferta-${cliente.id}`)}
              aoReceber={() =>
                partes.abrirRecebimentoPacote({
                  ...contrato,
                  cliente_id: cliente.id,
                  cliente_nome: contrato.cliente_nome || cliente.nome,
                })
              }
              aoRenovar={() => renovar(contrato)}
              aoOfertar={
                cliente.telefone ? () => acoes.enviarOfertaRenovacao(cliente.id, contrato.id) : undefined
              }
            />
          ))
        )}
      </Pilha>
    </PaginaCliente>
  );
}
