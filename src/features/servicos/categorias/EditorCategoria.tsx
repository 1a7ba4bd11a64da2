/*
 * Edits a draft of a category and sends it to the service, either as a new record or as a change
 * to an existing one. Fields write to the draft through `mudar`; saving first checks the name,
 * then turns the draft into the data to send and runs the call through `acoes`. A null `categoria`
 * means registering, and that one test picks the texts, the key and the call.
 */
import { useState } from 'react';

import { comSalvo } from '@/components/tela/naLista';
import { useIdNovo, type Lido } from '@/components/tela/useAcoesPainel';
import { comEsseNome } from '@/lib/texto';
import {
  atualizarCategoriaAdminMobile,
  criarCategoriaAdminMobile,
  type CategoriaServico,
} from '@/services/admin/catalogo';
import { Campo } from '@/ui/campos/Campo';
import { CampoNumero } from '@/ui/campos/CampoNumero';
import { Cartao } from '@/ui/pagina/Cartao';
import { EditorTelaCheia } from '@/ui/janelas/EditorTelaCheia';
import { LinhaInterruptor } from '@/ui/campos/LinhaInterruptor';
import { useFaltas } from '@/ui/campos/useFaltas';

import { chaveCategoria } from '../useExclusoes';
import { mostrarFeedback, type PropsJanelaServicos } from '../useTelaServicos';
import { EscolhaVisual } from './EscolhaVisual';
import { montarCategoria, rascunhoDaCategoria, type RascunhoCategoria } from './rascunhoCategoria';

/** Registers a category, or changes one. */
export function EditorCategoria({
  categoria,
  dados,
  acesso: { slug, token },
  acoes,
  carga,
  ...janela
}: PropsJanelaServicos & { categoria: Lido<CategoriaServico> | null }) {
  // The draft is built once, when the editor mounts. A later change of `categoria` does not
  // rebuild it, so another category needs a fresh mount.
  const [rascunho, setRascunho] = useState(() => rascunhoDaCategoria(categoria));
  // Merges into the latest draft rather than the one from this render, so two changes made in a
  // row do not overwrite each other.
  const mudar = (campos: Partial<RascunhoCategoria>) => setRascunho((antes) => ({ ...antes, ...campos }));
  const faltas = useFaltas();
  // Called even when editing, because hooks must run in the same order on each render.
  const nova = useIdNovo('categoria');
  // The same key starts the action and is asked about in `salvando`; if the two differed, the
  // editor would not show that it is saving.
  const chave = categoria ? chaveCategoria(categoria.id) : nova;
  const titulo = categoria ? 'Editar categoria' : 'Nova categoria';

  // Validates, then takes one of two separate paths. Neither is awaited: the outcome is handled by
  // the options given to `executar`.
  function salvarCategoria() {
    // `campo` has to equal the `nome` prop of the field below, which ties the message to that
    // input.
    const falta = { campo: 'nome', mensagem: 'Digite o nome da categoria para continuar.' };
    if (
      faltas.apontar(rascunho.nome.trim() ? null : falta, ({ mensagem }) =>
        mostrarFeedback('warning', 'Informe o nome', mensagem),
      )
    ) {
      // A name made of blanks counts as missing, and nothing is sent.
      return;
    }
    const falha = { titulo: 'Erro ao salvar categoria', mensagem: 'Tente novamente em instantes.' };
    if (categoria) {
      // Built once and used twice, so the list on screen receives the same values that were sent
      // to the service.
      const envio = montarCategoria(rascunho, categoria);
      void acoes.executar(chave, {
        chamar: () => atualizarCategoriaAdminMobile(slug, token, categoria.id, envio),
        aoConcluir: () => {
          janela.aoFechar();
          // Puts the change into the loaded list by id, leaving the rest of the loaded data as it
          // was.
          carga.trocar((antes) => ({
            ...antes,
            categorias: comSalvo(antes.categorias, categoria.id, envio),
          }));
        },
        sucesso: { titulo: 'Categoria atualizada', mensagem: 'As alterações foram salvas com sucesso.' },
        falha,
      });
      return;
    }
    void acoes.executar(chave, {
      // No existing category is passed here, which sets the creation apart from the update when
      // the data is assembled.
      chamar: () => criarCategoriaAdminMobile(slug, token, montarCategoria(rascunho)),
      aoConcluir: janela.aoFechar,
      // A function, because the text depends on the reply: a `visual_warning` takes the place of
      // the usual message, and an empty one falls back to it.
      sucesso: (resposta) => ({
        titulo: 'Categoria cadastrada',
        mensagem: resposta.visual_warning || 'A nova categoria foi cadastrada com sucesso.',
      }),
      falha,
      registro: rascunho.nome,
      conferirEm: 'a lista de categorias',
      // Looks for the typed name among the categories already loaded, and only when it is called.
      parecidos: () => comEsseNome(dados.categorias, rascunho.nome),
    });
  }

  return (
    <EditorTelaCheia
      {...janela}
      sobretitulo={categoria ? 'Edição' : 'Cadastro'}
      titulo={titulo}
      textoSalvar={categoria ? 'Atualizar categoria' : 'Salvar categoria'}
      textoCancelar={categoria ? 'Cancelar edição' : undefined}
      salvando={acoes.ocupado(chave)}
      aoSalvar={salvarCategoria}
      faltas={faltas}
    >
      <Cartao
        sobretitulo="Cadastro"
        titulo={titulo}
        apoio="Organize seus serviços por grupos para facilitar a navegação."
      >
        <Campo
          nome="nome"
          rotulo="Nome"
          valor={rascunho.nome}
          aoMudar={(nome) => mudar({ nome })}
          dica="Ex.: Cabelo, Barba, Unhas"
          autoCapitalize="sentences"
          autoFocus={!categoria}
          returnKeyType="done"
        />
      </Cartao>
      <EscolhaVisual
        catalogo={dados.visuais}
        nome={rascunho.nome}
        escolhido={rascunho.visual ?? null}
        aoEscolher={(visual) => mudar({ visual })}
      />
      <Cartao style={{ gap: 8 }}>
        <Campo
          multilinha
          rotulo="Descrição"
          valor={rascunho.descricao}
          aoMudar={(descricao) => mudar({ descricao })}
          dica="Descrição opcional"
        />
        <CampoNumero
          rotulo="Ordem de exibição"
          valor={rascunho.ordem}
          aoMudar={(ordem) => mudar({ ordem })}
          dica="0"
          selectTextOnFocus
        />
        <LinhaInterruptor
          titulo="Categoria ativa"
          apoio="Categorias ativas aparecem no cadastro dos serviços."
          ligado={rascunho.ativa}
          aoMudar={(ativa) => mudar({ ativa })}
        />
      </Cartao>
    </EditorTelaCheia>
  );
}
