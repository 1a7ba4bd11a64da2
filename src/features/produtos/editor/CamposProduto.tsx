/*
 * Renders the typed part of the product form: a card with the texts, then the gallery passed in as
 * a node, then a card with prices and stock. It holds no state of its own. Each field shows one
 * value of `rascunho` and sends back an object with just its own key, so the owner can tell which
 * fields were edited. The category can be typed or picked from chips, and both ways write the same
 * value.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Campo } from '@/ui/campos/Campo';
import { CampoDinheiro } from '@/ui/campos/CampoDinheiro';
import { CampoNumero } from '@/ui/campos/CampoNumero';
import { Cartao } from '@/ui/pagina/Cartao';
import { Chips } from '@/ui/escolhas/Chips';
import { LadoALado } from '@/ui/pagina/LadoALado';
import { Texto } from '@/ui/Texto';

import { mesmaCategoria } from '../listas';
import type { RascunhoProduto } from './rascunho';

interface Props {
  rascunho: RascunhoProduto;
  /**
   * Gets just the keys that changed. A whole draft here would mark untouched fields as edited, and
   * `produtoAlterado` would then send their old values instead of what the server holds now.
   */
  aoMudar: (campos: Partial<RascunhoProduto>) => void;
  /** Those in use. */
  categorias: readonly string[];
  /**
   * False shows the note that sends restocks to their own action, since editing the stock here is
   * only a correction of the balance.
   */
  novo: boolean;
  /** Between the texts and the prices. */
  galeria: ReactNode;
}

/**
 * Equal shares of the row. `minWidth: 0` lets a field get narrower than its content, so a long
 * value doesn't push its neighbour out.
 */
const AO_LADO = { flex: 1, minWidth: 0 } as const;
/**
 * Only this many categories get a chip; the others can still be typed.
 */
const SUGESTOES = 10;

/**
 * `nome`, `custo` and `preco` are the same strings that `validarProduto` puts in the `campo` of
 * its warnings, so renaming one means changing both places. Chips are matched by `mesmaCategoria`
 * rather than by plain equality.
 */
export function CamposProduto({ rascunho, aoMudar, categorias, novo, galeria }: Props) {
  return (
    <>
      <Cartao style={{ gap: 8 }}>
        <Campo
          nome="nome"
          rotulo="Nome do produto"
          dica="Ex.: Pomada modeladora"
          valor={rascunho.nome}
          aoMudar={(nome) => aoMudar({ nome })}
        />
        <LadoALado>
          <Campo
            rotulo="Categoria"
            dica="Finalizadores"
            valor={rascunho.categoria}
            aoMudar={(categoria) => aoMudar({ categoria })}
            style={AO_LADO}
          />
          <Campo
            rotulo="SKU"
            dica="Opcional"
            valor={rascunho.sku}
            aoMudar={(sku) => aoMudar({ sku })}
            style={AO_LADO}
          />
        </LadoALado>
        {categorias.length > 0 && (
          <View style={{ gap: 6 }}>
            <Texto papel="rotuloCampo">Categorias usadas</Texto>
            <Chips
              margem={14}
              opcoes={categorias.slice(0, SUGESTOES).map((nome) => ({ valor: nome, texto: nome }))}
              escolhido={categorias.filter((nome) => mesmaCategoria(nome, rascunho.categoria))}
              aoEscolher={(categoria) => aoMudar({ categoria })}
              style={{ marginHorizontal: -14 }}
            />
          </View>
        )}
        <Campo
          rotulo="Descrição"
          dica="Marca, tamanho, fragrância..."
          multilinha
          valor={rascunho.descricao}
          aoMudar={(descricao) => aoMudar({ descricao })}
        />
      </Cartao>
      {galeria}
      <Cartao style={{ gap: 8 }}>
        <LadoALado>
          <CampoDinheiro
            nome="custo"
            rotulo="Preço de custo"
            dica="0,00"
            valor={rascunho.custo}
            aoMudar={(custo) => aoMudar({ custo })}
            style={AO_LADO}
          />
          <CampoDinheiro
            nome="preco"
            rotulo="Preço de venda"
            dica="0,00"
            valor={rascunho.preco}
            aoMudar={(preco) => aoMudar({ preco })}
            style={AO_LADO}
          />
        </LadoALado>
        <LadoALado>
          <CampoNumero
            rotulo="Estoque atual"
            selectTextOnFocus
            valor={rascunho.estoque}
            aoMudar={(estoque) => aoMudar({ estoque })}
            style={AO_LADO}
          />
          <CampoNumero
            rotulo="Estoque mínimo"
            selectTextOnFocus
            valor={rascunho.minimo}
            aoMudar={(minimo) => aoMudar({ minimo })}
            style={AO_LADO}
          />
        </LadoALado>
        {!novo && (
          <Texto papel="apoio">
            Use este campo apenas para ajuste manual de saldo. Para uma nova compra, use “+ Estoque” para
            manter histórico, custo médio e Financeiro.
          </Texto>
        )}
      </Cartao>
    </>
  );
}
