/*
 * Lays out the full-screen form for a service and leaves the state to useEditorServico: the draft,
 * its dispatcher, the marks for missing fields, the photo and the save all come from that one
 * call. The cards read the same draft, or parts of it, and send changes back through the same
 * editar. The draft's tipo picks the middle of the form: a single price card, or the option groups
 * followed by the price list once there are combinations. Whether servico is given changes the
 * wording, the cancel key and the novo flag.
 */
import { useRef } from 'react';

import { Botao } from '@/ui/teclas/Botao';
import type { EntradaTexto } from '@/ui/campos/Campo';
import { EditorTelaCheia } from '@/ui/janelas/EditorTelaCheia';
import { ParteFormulario } from '@/ui/campos/ParteFormulario';
import { Rodape } from '@/ui/pagina/Rodape';

import { CartaoExibicao } from './CartaoExibicao';
import { CartaoPreco } from './CartaoPreco';
import { CartaoSinal } from './CartaoSinal';
import { DadosPrincipais } from './DadosPrincipais';
import { ListaConfiguracoes } from './ListaConfiguracoes';
import { Personalizacoes } from './Personalizacoes';
import { useEditorServico, type PropsEditorServico } from './useEditorServico';

/** Registers a service, or changes one. */
export function EditorServico(props: PropsEditorServico) {
  const { servico, dados, visivel, aoFechar, aoSumir } = props;
  const editor = useEditorServico(props);
  // Handed to CartaoPreco, which is mounted only when the service isn't "personalizavel"; the
  // focus call uses ?. because the ref can be null. DadosPrincipais gets that call only in the
  // same case, so there is no jump to a price field that isn't drawn.
  const preco = useRef<EntradaTexto>(null);
  const { rascunho, editar, salvando } = editor;
  // Also weighs the two main keys against each other: with no configurations yet, the save key
  // drops to "secundario" while the generate key in Personalizacoes is "primario". Once
  // configurations exist, the two swap.
  const personalizavel = rascunho.tipo === 'personalizavel';
  // Without prices the next step is to make them, and that key has the rim.
  const faltaGerar = personalizavel && !rascunho.configuracoes.length;
  // Shared by the window and the footer key, which also share the same save handler, so both read
  // and act alike.
  const textoSalvar = servico ? 'Atualizar serviço' : 'Salvar serviço';
  return (
    <EditorTelaCheia
      visivel={visivel}
      aoFechar={aoFechar}
      aoSumir={aoSumir}
      faltas={editor.faltas}
      sobretitulo={servico ? 'Edição' : 'Cadastro'}
      titulo={servico ? 'Editar serviço' : 'Novo serviço'}
      textoSalvar={textoSalvar}
      salvando={salvando}
      aoSalvar={editor.salvarServico}
      rodape={
        <Rodape folha>
          {servico && (
            <Botao
              variante="link"
              aoLado
              texto="Cancelar edição"
              desabilitado={salvando}
              aoTocar={aoFechar}
              style={{ maxWidth: 124 }}
            />
          )}
          <Botao
            variante={faltaGerar ? 'secundario' : 'primario'}
            texto={textoSalvar}
            textoOcupado="Salvando..."
            icone="checkmark"
            ocupado={salvando}
            aoTocar={editor.salvarServico}
            style={{ flex: 1, minHeight: 60 }}
          />
        </Rodape>
      }
    >
      <DadosPrincipais
        rascunho={rascunho}
        editar={editar}
        categorias={dados.categorias}
        novo={!servico}
        aoTerminarNome={personalizavel ? undefined : () => preco.current?.focus()}
      />
      {personalizavel ? (
        <>
          <ParteFormulario
            nome="personalizacoes"
            valor={rascunho.configuracoes.length ? rascunho.configuracoes : rascunho.grupos}
          >
            <Personalizacoes rascunho={rascunho} editar={editar} faltas={editor.faltas} />
          </ParteFormulario>
          {rascunho.configuracoes.length > 0 && (
            <ParteFormulario nome="configuracoes" valor={rascunho.configuracoes}>
              <ListaConfiguracoes
                configuracoes={rascunho.configuracoes}
                grupos={rascunho.grupos}
                aberta={rascunho.configuracaoAberta}
                editar={editar}
              />
            </ParteFormulario>
          )}
        </>
      ) : (
        <CartaoPreco rascunho={rascunho} editar={editar} refPreco={preco} />
      )}
      <CartaoSinal tipo={rascunho.sinalTipo} valor={rascunho.sinalValor} editar={editar} />
      <CartaoExibicao
        rascunho={rascunho}
        editar={editar}
        profissionais={dados.profissionais}
        foto={editor.foto}
        salvando={salvando}
      />
    </EditorTelaCheia>
  );
}
