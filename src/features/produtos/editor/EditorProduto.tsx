/*
 * Runs the product form from opening to save, for a new product as well as an existing one. The
 * draft is what was opened plus the edits on top, and the gallery is kept apart in its own hook. A
 * save validates first, then lets the gallery deliver its photo list, and then sends the product.
 * For an existing product the current record is read again just before, so that untouched fields
 * carry the server's values and not those from the opening.
 */
import { useState } from 'react';

import { useIdNovo } from '@/components/tela/useAcoesPainel';
import { edicoesFeitas } from '@/lib/edicoes';
import { comEsseNome } from '@/lib/texto';
import { listarProdutosAdminMobile, salvarProdutoAdminMobile, type Produto } from '@/services/admin/produtos';
import { Cartao } from '@/ui/pagina/Cartao';
import { EditorTelaCheia } from '@/ui/janelas/EditorTelaCheia';
import { Janela } from '@/ui/janelas/Janela';
import { LinhaInterruptor } from '@/ui/campos/LinhaInterruptor';
import { useAbertura } from '@/ui/janelas/useAbertura';
import { useFaltas } from '@/ui/campos/useFaltas';

import type { ComSalvo, PropsJanelaProdutos } from '../janelas';
import { categoriasDe } from '../listas';
import { chaveProduto } from '../useAcoesProdutos';
import { avisarFalta } from '../useTelaProdutos';
import { CamposProduto } from './CamposProduto';
import { CartaoGaleria } from './CartaoGaleria';
import { CompraInicial } from './CompraInicial';
import { EditorGaleria } from './EditorGaleria';
import {
  criarRascunho,
  produtoAlterado,
  produtoNovo,
  relatoProduto,
  validarProduto,
  type RascunhoProduto,
} from './rascunho';
import { useGaleriaProduto } from './useGaleriaProduto';

/** Registers a product, or changes one. */
export function EditorProduto({
  produto,
  dados,
  acesso,
  acoes,
  mostrarSalvo,
  ...janela
}: PropsJanelaProdutos & ComSalvo & { produto: Produto | null }) {
  const novo = !produto;
  // Taken once. If the list is refreshed behind the editor, the base for comparing edits stays the
  // same.
  const [aberto] = useState(() => criarRascunho(produto));
  // Only the fields that were edited: `produtoAlterado` reads a missing key as untouched.
  const [edicoes, setEdicoes] = useState<Partial<RascunhoProduto>>({});
  const rascunho = { ...aberto, ...edicoes };
  /** Whatever became of the answer, what was sent may be stored: what is typed back then goes with the next save. */
  const [enviou, setEnviou] = useState(false);
  // Works from the previous edits, so two changes in a row don't overwrite each other.
  const mudar = (campos: Partial<RascunhoProduto>) =>
    setEdicoes((antes) => {
      const novas = { ...antes, ...campos };
      // Say the price went from 10 to 12, was sent, and the answer got lost. Typing 10 again must
      // still count as an edit, or the next save would take the 12 that the server may hold.
      return enviou ? novas : edicoesFeitas(aberto, novas);
    });
  const faltas = useFaltas();
  const janelaGaleria = useAbertura();
  // Used by the card and also handed to the gallery hook as `aoEscolher`. The value `true` only
  // marks the window as open; its content ignores it.
  const abrirGaleria = () => janelaGaleria.abrirSeLivre(true);
  const galeria = useGaleriaProduto({ acesso, produto, aoEscolher: abrirGaleria });
  const daAbertura = useIdNovo('produto');
  // `executar` and `ocupado` must get the same key, or the button wouldn't show the save in
  // progress. A new product has no id yet, so it uses one made for this editor.
  const chave = produto ? chaveProduto(produto.id) : daAbertura;
  const { slug, token } = acesso;

  async function alterar(id: number, fotos: string[] | null) {
    // Read at the time of the save, since sales or restocks may have changed the stock while the
    // editor was open.
    const atual = (await listarProdutosAdminMobile(slug, token)).find((outro) => outro.id === id);
    if (!atual) throw new Error('Este produto não está mais no catálogo.');
    const envio = produtoAlterado(edicoes, atual, fotos);
    // Set before the request and not after it: a request that fails may still have been stored. A
    // failure in the read above leaves it false, as nothing was sent.
    setEnviou(true);
    await salvarProdutoAdminMobile(slug, token, envio, id);
    // The pictures come with their addresses when the page is read again.
    const { foto_url: _, fotos: __, ...salvo } = envio;
    // Goes to `aoConcluir`, which shows these values on the product.
    return salvo;
  }

  function salvarProduto() {
    // Nothing is sent while something is missing or wrong.
    if (faltas.apontar(validarProduto(rascunho, novo), avisarFalta)) return;
    // For a new product a null photo list becomes an empty one, and the result is null because
    // there is no earlier entry to update.
    void acoes.executar(chave, {
      chamar: () =>
        galeria.gravar((fotos) =>
          produto
            ? alterar(produto.id, fotos)
            : salvarProdutoAdminMobile(slug, token, produtoNovo(rascunho, fotos ?? [])).then(() => null),
        ),
      aoConcluir: (salvo) => {
        janela.aoFechar();
        // Only a change gets here with a value; creating a product resolves to null.
        if (produto && salvo) mostrarSalvo(produto.id, salvo);
      },
      sucesso: relatoProduto(rascunho, novo),
      falha: { titulo: 'Erro ao salvar produto', mensagem: 'Erro ao salvar produto.' },
      registro: rascunho.nome,
      conferirEm: novo ? 'a lista de produtos' : undefined,
      // Looked up by the typed name among the products already loaded, with the category to tell
      // them apart.
      parecidos: () => comEsseNome(dados.produtos, rascunho.nome, ({ categoria }) => categoria),
    });
  }

  return (
    <>
      <EditorTelaCheia
        {...janela}
        sobretitulo="Cadastro"
        titulo={novo ? 'Novo produto' : 'Editar produto'}
        textoSalvar={novo ? 'Salvar produto' : 'Salvar alterações'}
        textoSalvando={galeria.enviando ? 'Enviando fotos...' : undefined}
        salvando={acoes.ocupado(chave)}
        aoSalvar={salvarProduto}
        faltas={faltas}
      >
        <CamposProduto
          rascunho={rascunho}
          aoMudar={mudar}
          categorias={categoriasDe(dados.produtos)}
          novo={novo}
          galeria={
            <Cartao
              titulo="Galeria do produto"
              apoio="Organize a capa e a ordem das imagens em uma tela própria."
            >
              <CartaoGaleria galeria={galeria} aoAbrir={abrirGaleria} />
            </Cartao>
          }
        />
        {novo && <CompraInicial rascunho={rascunho} aoMudar={mudar} />}
        <Cartao style={{ gap: 8 }}>
          <LinhaInterruptor
            titulo="Produto ativo"
            apoio="Disponível para venda no catálogo."
            ligado={rascunho.ativo}
            aoMudar={(ativo) => mudar({ ativo })}
          />
          <LinhaInterruptor
            titulo="Produto em destaque"
            apoio="Prioriza este item no catálogo e na vitrine."
            ligado={rascunho.destaque}
            aoMudar={(destaque) => mudar({ destaque })}
          />
          <LinhaInterruptor
            titulo="Mostrar no agendamento"
            apoio="Cliente pode reservar durante o agendamento."
            ligado={rascunho.exibir}
            aoMudar={(exibir) => mudar({ exibir })}
          />
        </Cartao>
      </EditorTelaCheia>
      <Janela de={janelaGaleria}>
        {(_aberta, daGaleria) => <EditorGaleria {...daGaleria} galeria={galeria} nome={rascunho.nome} />}
      </Janela>
    </>
  );
}
