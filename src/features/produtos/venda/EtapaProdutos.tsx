import { View } from 'react-native';

import type { Produto } from '@/services/admin/produtos';
import { useMexer } from '@/ui/base/janelas';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import { ParteFormulario } from '@/ui/campos/ParteFormulario';

import { produtoAtivo } from '../produto';
import { CartaoItem } from './CartaoItem';
import { campoDoItem, type EventoVenda, type ItemVenda } from './estado';
import { CabecaEtapa } from './Moldura';
import { SeletorProdutos } from './SeletorProdutos';

interface Props {
  itens: readonly ItemVenda[];
  produtos: readonly Produto[];
  enviar: (evento: EventoVenda) => void;
}

/** What is being sold. */
export function EtapaProdutos({ itens, produtos, enviar: mudar }: Props) {
  const mexer = useMexer();
  const aVenda = produtos.filter(produtoAtivo);
  const enviar = (evento: EventoVenda) => {
    mexer();
    mudar(evento);
  };
  return (
    <View style={{ gap: 10 }}>
      <CabecaEtapa
        numero={1}
        titulo="O que está sendo vendido?"
        apoio="Selecione os produtos e ajuste quantidade e valor."
        pilula={`${itens.length} item(ns)`}
      />
      <SeletorProdutos
        produtos={aVenda}
        escolhidos={itens.map(({ produtoId }) => produtoId)}
        aoTocar={(produto) => enviar({ tipo: 'produto', produto })}
      />
      <ParteFormulario nome="itens" valor={itens.length} style={{ marginTop: 4 }}>
        <View style={{ gap: 8 }}>
          {itens.map((item) => {
            const { produtoId } = item;
            const produto = produtos.find(({ id }) => Number(id) === produtoId);
            return (
              produto && (
                <ParteFormulario key={produtoId} nome={campoDoItem(item)} valor={item}>
                  <CartaoItem
                    item={item}
                    produto={produto}
                    enviar={enviar}
                    aoRemover={() => enviar({ tipo: 'remover', produtoId })}
                  />
                </ParteFormulario>
              )
            );
          })}
          {!itens.length && (
            <EstadoVazio
              icone="bag-handle-outline"
              titulo="Nenhum produto selecionado"
              texto={
                aVenda.length ? 'Escolha um ou mais produtos acima.' : 'Cadastre um produto para vender.'
              }
            />
          )}
        </View>
      </ParteFormulario>
    </View>
  );
}
