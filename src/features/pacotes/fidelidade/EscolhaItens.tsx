/*
 * Lets the user choose services or products for a reward, either one by one or all at once. Both
 * choices write to the shared draft through aplicar and keep one rule: taking all empties the id
 * list, and a change in the list turns "all" off. The rows come from one inner list, for which
 * each choice prepares the detail line. Products also have a search, services don't.
 */
import { useDeferredValue, useState } from 'react';
import { View } from 'react-native';

import { FotoRegistro } from '@/components/FotoRegistro';
import { Rolantes } from '@/components/Rolantes';
import { alternar } from '@/lib/valores';
import { ehPersonalizavel, textoPrecoServico } from '@/services/precoServico';
import { Busca } from '@/ui/campos/Busca';
import { Chip } from '@/ui/escolhas/Chips';
import { LinhaSelecao } from '@/ui/escolhas/LinhaSelecao';
import { ParteFormulario } from '@/ui/campos/ParteFormulario';
import { Texto } from '@/ui/Texto';

import { INICIAIS, inteiro, moeda } from '../conversoes';
import { produtosParaEscolher, type PropsBeneficio } from './rascunhoRecompensa';

interface Item {
  id: number;
  nome?: string | null;
  foto_url?: string | null;
  /**
   * The line below the name, made ready by the caller because prices and stock are worded
   * differently for services and products.
   */
  detalhe: string;
}

interface PropsItens {
  tipo: 'servico' | 'produto';
  itens: readonly Item[];
  busca?: string;
  escolhidos: readonly number[];
  /**
   * Receives the whole new selection, not just the id that was touched.
   */
  aoMudar: (escolhidos: number[]) => void;
}

/**
 * The selection is owned by the caller, and a touch passes it through alternar with the row's id.
 * The list has a fixed height of 252.
 */
const Itens = ({ tipo, itens, busca, escolhidos, aoMudar }: PropsItens) => (
  <Rolantes itens={itens} busca={busca} escolhidos={escolhidos} altura={252}>
    {(item, id) => {
      const escolhido = escolhidos.includes(id);
      return (
        <LinhaSelecao
          varias
          titulo={item.nome ?? ''}
          apoio={item.detalhe}
          antes={
            <FotoRegistro registro={item} tipo={tipo} tamanho={38} ativo={escolhido} iniciais={INICIAIS} />
          }
          escolhido={escolhido}
          marca="caixa"
          aoTocar={() => aoMudar(alternar(escolhidos, id))}
        />
      );
    }}
  </Rolantes>
);

interface PropsEscolha extends PropsBeneficio {
  /** Said by the key that takes all of them, while it is off. */
  textoTodos: string;
  /** What taking all of them means. */
  nota?: string;
}

/** Some services, or all of them. */
export function EscolhaServicos({ dados, rascunho, aplicar, textoTodos, nota }: PropsEscolha) {
  const { todosServicos, servicosIds } = rascunho;
  return (
    <ParteFormulario nome="servicosIds" valor={servicosIds} folga={6}>
      <View style={{ gap: 8 }}>
        <Chip
          texto={todosServicos ? '✓ Todos os serviços' : textoTodos}
          escolhido={todosServicos}
          aoTocar={() =>
            aplicar((r) => ({
              ...r,
              todosServicos: !r.todosServicos,
              todosPeloDesconto: false,
              servicosIds: r.todosServicos ? r.servicosIds : [],
            }))
          }
        />
        {todosServicos ? (
          nota && <Texto papel="apoio">{nota}</Texto>
        ) : (
          <Itens
            tipo="servico"
            itens={dados.servicos.map((servico) => ({
              ...servico,
              detalhe: ehPersonalizavel(servico) ? textoPrecoServico(servico) : moeda(servico.preco),
            }))}
            escolhidos={servicosIds}
            aoMudar={(ids) => aplicar((r) => ({ ...r, servicosIds: ids, todosServicos: false }))}
          />
        )}
      </View>
    </ParteFormulario>
  );
}

interface PropsProdutos extends PropsEscolha {
  /**
   * The hint inside the search field, since this choice is used for both gifts and discounts.
   */
  dicaBusca: string;
}

/** Some products, or all of them. */
export function EscolhaProdutos({ dados, rascunho, aplicar, textoTodos, nota, dicaBusca }: PropsProdutos) {
  const [busca, setBusca] = useState('');
  // The field shows busca at once, while the list is filtered by this deferred copy. React can
  // then keep typing quick and let the rows follow.
  const procurada = useDeferredValue(busca);
  const { todosProdutos, produtosIds } = rascunho;
  // Products that couldn't be loaded count as an empty list here, but the text below the list
  // looks at dados.produtos again to tell "not loaded" from "nothing found". The chosen ids go in
  // along with the search text.
  const achados = produtosParaEscolher(dados.produtos ?? [], produtosIds, procurada);
  return (
    <ParteFormulario nome="produtosIds" valor={produtosIds} folga={6}>
      <View style={{ gap: 8 }}>
        <Chip
          texto={todosProdutos ? '✓ Todos os produtos' : textoTodos}
          escolhido={todosProdutos}
          aoTocar={() =>
            aplicar((r) => ({
              ...r,
              todosProdutos: !r.todosProdutos,
              produtosIds: r.todosProdutos ? r.produtosIds : [],
            }))
          }
        />
        {todosProdutos ? (
          nota && <Texto papel="apoio">{nota}</Texto>
        ) : (
          <>
            <Busca valor={busca} aoMudar={setBusca} dica={dicaBusca} />
            <Itens
              tipo="produto"
              busca={procurada}
              itens={achados.map((produto) => ({
                ...produto,
                detalhe: `${moeda(produto.preco_venda)} · estoque ${inteiro(produto.estoque_atual)}`,
              }))}
              escolhidos={produtosIds}
              aoMudar={(ids) => aplicar((r) => ({ ...r, produtosIds: ids, todosProdutos: false }))}
            />
            {!achados.length && (
              <Texto papel="apoio">
                {dados.produtos
                  ? 'Nenhum produto ativo encontrado.'
                  : 'Os produtos não puderam ser carregados. Atualize a tela e tente de novo.'}
              </Texto>
            )}
          </>
        )}
      </View>
    </ParteFormulario>
  );
}
