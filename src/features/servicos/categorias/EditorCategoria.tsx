import { useId, useState } from 'react';

import { comSalvo } from '@/components/tela/naLista';
import {
  atualizarCategoriaAdminMobile,
  criarCategoriaAdminMobile,
  listarCategoriasAdminMobile,
  type CategoriaServico,
  type RespostaCategoria,
} from '@/services/admin/catalogo';
import { acharNovo, useEnvioUnico } from '@/services/enviarUmaVez';
import { Campo } from '@/ui/Campo';
import { CampoNumero } from '@/ui/CampoNumero';
import { Cartao } from '@/ui/Cartao';
import { EditorTelaCheia } from '@/ui/EditorTelaCheia';
import { LinhaInterruptor } from '@/ui/LinhaInterruptor';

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
}: PropsJanelaServicos & { categoria: CategoriaServico | null }) {
  const [rascunho, setRascunho] = useState(() => rascunhoDaCategoria(categoria));
  const mudar = (campos: Partial<RascunhoCategoria>) => setRascunho((antes) => ({ ...antes, ...campos }));
  const nova = useId();
  const chave = categoria ? chaveCategoria(categoria.id) : nova;
  const titulo = categoria ? 'Editar categoria' : 'Nova categoria';

  const enviarUmaVez = useEnvioUnico();
  async function criar(): Promise<RespostaCategoria | undefined> {
    const envio = montarCategoria(rascunho);
    return enviarUmaVez(
      () => criarCategoriaAdminMobile(slug, token, envio),
      async () =>
        acharNovo(
          dados.categorias,
          await listarCategoriasAdminMobile(slug, token),
          ({ nome }) => nome === envio.nome,
        ),
      async ({ id }) => void (await atualizarCategoriaAdminMobile(slug, token, id, envio)),
    );
  }

  function salvarCategoria() {
    if (!rascunho.nome.trim()) {
      return void mostrarFeedback('warning', 'Informe o nome', 'Digite o nome da categoria para continuar.');
    }
    const falha = { titulo: 'Erro ao salvar categoria', mensagem: 'Tente novamente em instantes.' };
    if (categoria) {
      const envio = montarCategoria(rascunho);
      void acoes.executar(chave, {
        chamar: () => atualizarCategoriaAdminMobile(slug, token, categoria.id, envio),
        aoConcluir: () => {
          janela.aoFechar();
          carga.trocar((antes) => ({
            ...antes,
            categorias: comSalvo(antes.categorias, categoria.id, envio),
          }));
        },
        sucesso: { titulo: 'Categoria atualizada', mensagem: 'As alterações foram salvas com sucesso.' },
        falha,
        // Its own fields are saved first: they may have changed although its visual wasn't saved.
        aoFalhar: (texto) => {
          void carga.recarregar();
          void mostrarFeedback('error', falha.titulo, texto);
        },
      });
      return;
    }
    void acoes.executar(chave, {
      chamar: criar,
      aoConcluir: janela.aoFechar,
      sucesso: (resposta) => ({
        titulo: 'Categoria cadastrada',
        mensagem: resposta?.visual_warning || 'A nova categoria foi cadastrada com sucesso.',
      }),
      falha,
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
    >
      <Cartao
        sobretitulo="Cadastro"
        titulo={titulo}
        apoio="Organize seus serviços por grupos para facilitar a navegação."
      >
        <Campo
          rotulo="Nome"
          valor={rascunho.nome}
          aoMudar={(nome) => mudar({ nome })}
          dica="Ex.: Cabelo, Barba, Unhas"
          autoCapitalize="sentences"
          autoFocus={!categoria}
          returnKeyType="done"
          onSubmitEditing={categoria ? undefined : salvarCategoria}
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
