/*
 * Edits what identifies a service: its type, category, name and description. The values come from
 * the draft and go back through editar, the type as its own 'tipo' edit and the rest as 'campos'
 * edits. Categories become chips by way of opcaoDaCategoria, which draws on the same visual
 * helpers as the category screens; without categories a hint takes the place of the chips.
 */
import type { Dispatch } from 'react';
import { View } from 'react-native';

import type { CategoriaServico } from '@/services/admin/catalogo';
import { Campo } from '@/ui/campos/Campo';
import { Cartao } from '@/ui/pagina/Cartao';
import { Chips } from '@/ui/escolhas/Chips';
import { ParteFormulario } from '@/ui/campos/ParteFormulario';
import { Segmentos } from '@/ui/escolhas/Segmentos';
import { Texto } from '@/ui/Texto';

import { iconeDoVisual, imagemDoVisual, Visual } from '../categorias/Visual';
import { visualCategoriaParaRender } from '../categorias/visuais';
import type { EdicaoServico, RascunhoServico } from './rascunho';

/**
 * as const keeps the values as the literals 'simples' and 'personalizavel', so a choice has the
 * draft's type without a cast.
 */
const TIPOS = [
  { valor: 'simples', texto: 'Simples' },
  { valor: 'personalizavel', texto: 'Personalizável' },
] as const;

/**
 * The keys must match the values of TIPOS, because the hint is looked up by the draft's type.
 */
const DICAS = {
  simples: 'Use para serviços com preço e duração definidos.',
  personalizavel: 'Use quando preço ou duração mudam conforme as escolhas do cliente.',
};

interface Props {
  rascunho: RascunhoServico;
  editar: Dispatch<EdicaoServico>;
  categorias: readonly CategoriaServico[];
  /** A new service starts with the cursor in its name. */
  novo: boolean;
  /** Where the keyboard goes on. */
  aoTerminarNome?: () => void;
}

/**
 * aoTerminarNome also decides how the name field ends: with it the key reads "next" and the
 * keyboard stays up for the next field; without it the key reads "done" and the field loses the
 * focus.
 */
export function DadosPrincipais({ rascunho, editar, categorias, novo, aoTerminarNome }: Props) {
  return (
    <Cartao titulo="Dados principais" apoio="Nome, categoria, tipo e descrição do serviço.">
      <View style={{ gap: 8 }}>
        <Texto papel="subrotulo">Tipo do serviço</Texto>
        <Segmentos
          opcoes={TIPOS}
          escolhido={rascunho.tipo}
          aoEscolher={(valor) => editar({ tipo: 'tipo', valor })}
        />
        <Texto papel="apoio">{DICAS[rascunho.tipo]}</Texto>
        <Texto papel="subrotulo">Categoria</Texto>
        {categorias.length ? (
          <ParteFormulario
            nome="categoria"
            valor={rascunho.categoria}
            folga={4}
            style={{ marginHorizontal: -14 }}
          >
            <Chips
              margem={14}
              opcoes={categorias.map(opcaoDaCategoria)}
              escolhido={rascunho.categoria}
              aoEscolher={(categoria) => editar({ tipo: 'campos', campos: { categoria } })}
            />
          </ParteFormulario>
        ) : (
          <Texto papel="apoio">Cadastre uma categoria antes de criar serviços.</Texto>
        )}
        <Campo
          nome="nome"
          rotulo="Nome do serviço"
          valor={rascunho.nome}
          aoMudar={(nome) => editar({ tipo: 'campos', campos: { nome } })}
          dica="Ex.: Corte masculino"
          autoCapitalize="sentences"
          autoFocus={novo}
          returnKeyType={aoTerminarNome ? 'next' : 'done'}
          submitBehavior={aoTerminarNome ? 'submit' : 'blurAndSubmit'}
          onSubmitEditing={aoTerminarNome}
        />
        <Campo
          multilinha
          rotulo="Descrição"
          valor={rascunho.descricao}
          aoMudar={(descricao) => editar({ tipo: 'campos', campos: { descricao } })}
          dica="Descrição opcional"
        />
      </View>
    </Cartao>
  );
}

/**
 * Gives a chip either a picture or an icon, not both. The id becomes a number, as the draft's
 * category is compared with it.
 */
function opcaoDaCategoria(categoria: CategoriaServico) {
  const visual = visualCategoriaParaRender(categoria);
  // Tests for a usable address, not just for the kind: a category marked 'imagem' with no picture
  // address yields an empty text and falls back to its icon, or to 'apps-outline' if it has none
  // that the icon set knows.
  const comImagem = Boolean(imagemDoVisual(visual));
  return {
    valor: Number(categoria.id),
    texto: categoria.nome ?? '',
    antes: comImagem ? <Visual visual={visual} tamanho={30} /> : undefined,
    icone: comImagem ? undefined : iconeDoVisual(visual),
  };
}
