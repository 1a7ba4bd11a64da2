/*
 * Draws the full-screen editor that restocks a product and sends the purchase. The typed values
 * live in `reposicao`, and the total, new stock and average cost are worked out from it and the
 * product on each render. Saving goes in a fixed order: check the fields, build the data to send,
 * call the service through `acoes.executar`, then close the window and show the saved product. The
 * switch for the finance record also decides whether the ways to pay are offered.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { FotoRegistro } from '@/components/FotoRegistro';
import { formatarMoeda } from '@/lib/dinheiro';
import { reporEstoqueProdutoAdminMobile, type Produto } from '@/services/admin/produtos';
import { CampoDinheiro } from '@/ui/campos/CampoDinheiro';
import { CampoNumero } from '@/ui/campos/CampoNumero';
import { Cartao } from '@/ui/pagina/Cartao';
import { EditorTelaCheia } from '@/ui/janelas/EditorTelaCheia';
import { Figura } from '@/ui/pagina/Figura';
import { LadoALado } from '@/ui/pagina/LadoALado';
import { LinhaInterruptor } from '@/ui/campos/LinhaInterruptor';
import { Texto } from '@/ui/Texto';
import { useFaltas } from '@/ui/campos/useFaltas';

import { CamposCompra } from './CamposCompra';
import type { ComSalvo, PropsJanelaProdutos } from './janelas';
import { fotoDoProduto, inteiro } from './produto';
import {
  criarReposicao,
  montarReposicao,
  preverReposicao,
  relatoReposicao,
  validarReposicao,
  type Reposicao,
} from './reposicao';
import { chaveProduto } from './useAcoesProdutos';
import { avisarFalta } from './useTelaProdutos';

/** Buys more of a product: units, cost, and whether the money leaves the cash. */
export function ReporEstoque({
  produto: daAbertura,
  dados,
  acesso: { slug, token },
  acoes,
  mostrarSalvo,
  ...janela
}: PropsJanelaProdutos & ComSalvo & { produto: Produto }) {
  // Looks the product up again in the current list, so the stock shown follows a reload while the
  // window is open. If it is no longer in the list, the copy from the opening is used.
  const produto = dados.produtos.find(({ id }) => id === daAbertura.id) ?? daAbertura;
  // The function runs only on the first render, so a newer product from the list doesn't wipe what
  // was typed.
  const [reposicao, setReposicao] = useState(() => criarReposicao(daAbertura));
  const faltas = useFaltas();
  // Merges into the latest state, so two quick edits don't undo each other. It merges the top
  // level only: passing `compra` here would replace the whole purchase, which is why the purchase
  // fields have their own update further down.
  const mudar = (campos: Partial<Reposicao>) => setReposicao((antes) => ({ ...antes, ...campos }));
  const { total, novoEstoque, custoMedio } = preverReposicao(produto, reposicao);
  // The product is part of the key, so the save key shows as busy for this product's restock and
  // not for another's.
  const chave = `estoque-${chaveProduto(produto.id)}`;
  const estoque = inteiro(produto.estoque_atual);

  function confirmarReposicaoEstoque() {
    // A truthy answer means that a field was pointed out, and then nothing is sent.
    if (faltas.apontar(validarReposicao(reposicao), avisarFalta)) return;
    // Built once before the call, so the data sent and the success message share one quantity,
    // even if the form changes while the answer is on its way.
    const envio = montarReposicao(reposicao);
    void acoes.executar(chave, {
      chamar: () => reporEstoqueProdutoAdminMobile(slug, token, produto.id, envio),
      aoConcluir: (resposta) => {
        janela.aoFechar();
        // When the answer brings no product, the forecast stands in. `novoEstoque` is the value
        // from the render in which save was tapped: if the window promised 14 units, 14 is what
        // gets shown.
        mostrarSalvo(produto.id, resposta.produto ?? { estoque_atual: novoEstoque });
      },
      sucesso: (resposta) => relatoReposicao(envio.quantidade, resposta),
      falha: { titulo: 'Erro ao repor estoque', mensagem: 'Erro ao atualizar estoque.' },
      conferirEm: 'o estoque do produto',
      livre: true,
    });
  }

  // Turning the switch off puts a sentence in place of the ways to pay, but the way already chosen
  // stays in `reposicao.compra` and is there again when it is turned back on. The purchase fields
  // send one key at a time, so the update spreads the old `compra` under it; otherwise typing a
  // supplier would drop the date.
  return (
    <EditorTelaCheia
      {...janela}
      fechaSalvando="sempre"
      sobretitulo="Estoque"
      titulo="Repor produto"
      textoSalvar="Atualizar estoque"
      salvando={acoes.ocupado(chave)}
      aoSalvar={confirmarReposicaoEstoque}
      faltas={faltas}
    >
      <Cartao>
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
          <FotoRegistro
            registro={{ nome: produto.nome || 'Produto', foto_url: fotoDoProduto(produto) }}
            tipo="produto"
            tamanho={60}
          />
          <View style={{ flex: 1, minWidth: 0 }}>
            <Texto papel="sobretitulo">{produto.categoria || 'Produto'}</Texto>
            <Texto papel="nome">{produto.nome}</Texto>
            <Texto papel="apoio">{`Estoque atual: ${estoque} un.`}</Texto>
          </View>
        </View>
        <LadoALado style={{ marginTop: 12 }}>
          <CampoNumero
            nome="quantidade"
            rotulo="Quantidade comprada"
            dica="Ex.: 10"
            autoFocus
            valor={reposicao.quantidade}
            aoMudar={(quantidade) => mudar({ quantidade })}
            style={{ flex: 1, minWidth: 0 }}
          />
          <CampoDinheiro
            nome="custo"
            rotulo="Custo por unidade"
            dica="0,00"
            selectTextOnFocus
            valor={reposicao.custo}
            aoMudar={(custo) => mudar({ custo })}
            style={{ flex: 1, minWidth: 0 }}
          />
        </LadoALado>
        <Figura
          grande
          rotulo="Compra de estoque"
          valor={formatarMoeda(total)}
          dica={`Novo estoque: ${novoEstoque} un. · custo médio ${formatarMoeda(custoMedio)}.`}
          style={{ marginTop: 8 }}
        />
      </Cartao>
      <Cartao>
        <LinhaInterruptor
          titulo="Registrar esta compra no Financeiro"
          apoio="Cria uma conta já paga em Produtos/Estoque e desconta o valor do caixa."
          ligado={reposicao.registrar}
          aoMudar={(registrar) => mudar({ registrar })}
          style={{ marginBottom: 8 }}
        />
        <CamposCompra
          compra={reposicao.compra}
          aoMudar={(campos) =>
            setReposicao((antes) => ({ ...antes, compra: { ...antes.compra, ...campos } }))
          }
          total={total}
          rotuloTotal="Total"
          rotuloObservacao="Observação"
          dicaObservacao="Nota, lote ou outra informação..."
          semPagamento={
            reposicao.registrar
              ? undefined
              : 'A entrada ficará no histórico de estoque, mas não movimentará o caixa.'
          }
        />
      </Cartao>
    </EditorTelaCheia>
  );
}
