/*
 * Sets the category of the entry being drafted, by chip, by free text or by creating a new one in
 * a dialog. The draft belongs to the parent and changes through `aoMudar`; only the new category's
 * name and the dialog's state are held here. Creating goes through `acoes.executar`, and the
 * callback given to it selects the new category and closes the dialog.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { useIdNovo } from '@/components/tela/useAcoesPainel';
import { criarCategoriaFinanceiraAdminMobile, type RelatorioFinanceiro } from '@/services/admin/financeiro';
import { Botao } from '@/ui/teclas/Botao';
import { Campo } from '@/ui/campos/Campo';
import { Cartao } from '@/ui/pagina/Cartao';
import { Chips } from '@/ui/escolhas/Chips';
import { iconeOu } from '@/ui/Icone';
import { useMexer } from '@/ui/base/janelas';
import { Janela } from '@/ui/janelas/Janela';
import { useAbertura } from '@/ui/janelas/useAbertura';
import { useFaltas } from '@/ui/campos/useFaltas';

import { avisarFalta } from '../alertas';
import {
  categoriasDoTipo,
  direcaoDoTipo,
  mesmaCategoria,
  type RascunhoLancamento,
} from '../modelo/lancamento';
import { textosTipoLancamento } from '../modelo/textos';
import type { AcoesFinanceiras } from '../useAcoesFinanceiras';
import { DialogoCategoria } from './DialogoCategoria';

interface Props {
  rascunho: RascunhoLancamento;
  aoMudar: (mudancas: Partial<RascunhoLancamento>) => void;
  relatorio: RelatorioFinanceiro | null;
  acoes: AcoesFinanceiras;
}

/** What the money was for: one of the company's categories, a new one, or any text. */
export function CartaoCategoria({ rascunho, aoMudar, relatorio, acoes }: Props) {
  const { tipoLancamento, categoria } = rascunho;
  const categorias = categoriasDoTipo(relatorio, tipoLancamento);
  const nova = useAbertura();
  // Held by the card, not the dialog, so a name typed before cancelling or before a failed request
  // is still there on reopening. Only success clears it.
  const [nomeNovaCategoria, setNomeNovaCategoria] = useState('');
  const mexer = useMexer();
  const faltas = useFaltas();
  // The same id goes to `executar` and to `ocupado`; if they differed, the dialog would not show
  // its own request as being saved.
  const chave = useIdNovo('categoria');

  function salvarNovaCategoria() {
    // Trimmed before the check, so a name of blanks alone counts as missing. " Aluguel " is sent,
    // and later selected, as "Aluguel".
    const nome = nomeNovaCategoria.trim();
    const falta = nome ? null : { campo: 'nome', mensagem: 'Informe o nome da categoria.' };
    if (faltas.apontar(falta, avisarFalta)) return;
    // Not awaited: the outcome is told by the texts passed in, and what follows success sits in
    // the callback.
    void acoes.executar(
      (slug, token) =>
        criarCategoriaFinanceiraAdminMobile(slug, token, { nome, tipo: direcaoDoTipo(tipoLancamento) }),
      {
        sucesso: {
          titulo: 'Categoria criada',
          mensagem: 'A categoria já está disponível para novos lançamentos.',
        },
        falha: 'Erro ao criar categoria.',
        id: chave,
        registro: nome,
        conferirEm: 'as categorias',
        livre: true,
      },
      () => {
        // Chosen for the entry, as by a tap on its chip.
        mexer();
        aoMudar({ categoria: nome });
        setNomeNovaCategoria('');
        nova.fechar();
      },
    );
  }

  // Chips and text field write to the same `categoria`. The chosen chip is found through
  // `mesmaCategoria`, so typing a known name can light its chip, while text that matches none
  // leaves them all unchosen and is still kept.
  return (
    <Cartao
      titulo="Categoria"
      aoLado={
        <Botao
          variante="link"
          icone="add"
          texto="Nova"
          rotulo="Nova categoria"
          aoTocar={() => nova.abrir(true)}
          style={estilos.nova}
        />
      }
    >
      <Chips
        opcoes={categorias.map(({ nome, icone }) => ({
          valor: nome,
          texto: nome,
          icone: iconeOu(icone, 'pricetag-outline'),
        }))}
        escolhido={categorias.find(({ nome }) => mesmaCategoria(nome, categoria))?.nome}
        aoEscolher={(nome) => aoMudar({ categoria: nome })}
        cheio
        margem={14}
        style={estilos.chips}
      />
      <Campo
        rotulo="Categoria"
        dica={textosTipoLancamento[tipoLancamento].categoria}
        valor={categoria}
        aoMudar={(texto) => aoMudar({ categoria: texto })}
      />
      <Janela de={nova}>
        {(_, janela) => (
          <DialogoCategoria
            {...janela}
            direcao={direcaoDoTipo(tipoLancamento)}
            nome={nomeNovaCategoria}
            faltas={faltas}
            aoMudar={setNomeNovaCategoria}
            aoSalvar={salvarNovaCategoria}
            salvando={acoes.ocupado(chave)}
          />
        )}
      </Janela>
    </Cartao>
  );
}

/**
 * The chips' -14 undoes the 14 passed as `margem`, so the two go together.
 */
const estilos = StyleSheet.create({
  nova: { marginVertical: -10 },
  chips: { marginHorizontal: -14, marginBottom: 10 },
});
