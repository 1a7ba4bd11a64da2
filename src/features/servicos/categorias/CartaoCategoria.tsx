/*
 * Draws the cards of the category strip: one per category and one for the whole catalogue. Both
 * hand their texts and visual to `Moldura`, which owns the frame, the selected look and the main
 * tap, and differ in what they place below it. Selection and actions under way arrive as props,
 * and taps go out through callbacks.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { contar } from '@/lib/texto';
import { ligado } from '@/lib/valores';
import type { CategoriaServico } from '@/services/admin/catalogo';
import { Petala } from '@/ui/Petala';
import { Pilula } from '@/ui/pagina/Pilula';
import { TeclaCartao } from '@/ui/teclas/TeclaCartao';
import { cores, raios, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { visualCategoriaParaRender } from './visuais';
import { Visual } from './Visual';

/**
 * 'filtrar' comes from a tap on the card itself and the other three from its keys. 'editar' and
 * 'excluir' are also the values that `emCurso` is compared with.
 */
export type AcaoCategoria = 'filtrar' | 'servico' | 'editar' | 'excluir';

interface Props {
  categoria: CategoriaServico;
  /**
   * A count, not a list: it feeds both the visible text and the spoken label.
   */
  servicos: number;
  largura: number;
  escolhida: boolean;
  /** The action under way on it. */
  emCurso: string | undefined;
  /**
   * The category goes along with the action, so one function can serve all the cards.
   */
  aoAgir: (acao: AcaoCategoria, categoria: CategoriaServico) => void;
}

/** A category: a tap on it filters the services, its keys work on it. */
export function CartaoCategoria({ categoria, servicos, largura, escolhida, emCurso, aoAgir }: Props) {
  const ativa = ligado(categoria.ativo);
  // Builds the tap handler as an object, so the keys can spread it as props, while the frame reads
  // its `aoTocar` for the filter.
  const tecla = (acao: AcaoCategoria) => ({ aoTocar: () => aoAgir(acao, categoria) });
  // The spoken label says "inativa" because the status is otherwise shown only by the colour of a
  // dot. It also falls back to "Categoria" for an empty name, whereas the visible title stays
  // empty. An action under way disables editing and deleting; adding a service to the category
  // remains possible.
  return (
    <Moldura
      largura={largura}
      escolhida={escolhida}
      rotulo={`${categoria.nome || 'Categoria'}${ativa ? '' : ', inativa'}, ${contar(servicos, 'serviço')}`}
      aoTocar={tecla('filtrar').aoTocar}
      visual={<Visual visual={visualCategoriaParaRender(categoria)} tamanho={18} />}
      titulo={categoria.nome ?? ''}
      aoLado={<View style={[estilos.ponto, !ativa && estilos.pontoInativo]} />}
      texto={`${contar(servicos, 'serviço')} · ${categoria.descricao?.trim() || 'Sem descrição'}`}
    >
      <View style={estilos.teclas}>
        <TeclaCartao texto="Serviço" icone="add" {...tecla('servico')} />
        <TeclaCartao
          texto="Editar"
          icone="create-outline"
          ocupado={emCurso === 'editar'}
          desabilitado={emCurso !== undefined}
          {...tecla('editar')}
        />
        <TeclaCartao
          soIcone
          texto="Excluir"
          icone="trash-outline"
          cor={cores.textoErro}
          ocupado={emCurso === 'excluir'}
          desabilitado={emCurso !== undefined}
          {...tecla('excluir')}
          style={{ width: 52 }}
        />
      </View>
    </Moldura>
  );
}

/**
 * Has no `emCurso`, since this card offers no action beyond its tap. All but the count is spread
 * straight on `Moldura`, so these names must match the frame's own.
 */
interface PropsTodos {
  servicos: number;
  largura: number;
  escolhida: boolean;
  aoTocar: () => void;
}

/** The strip's first card: the whole catalogue. */
export const CartaoTodos = ({ servicos, ...resto }: PropsTodos) => (
  <Moldura
    {...resto}
    rotulo={`Todos os serviços, ${contar(servicos, 'serviço')}`}
    visual={<Visual visual={undefined} tamanho={18} />}
    titulo="Todos os serviços"
    texto={`${contar(servicos, 'serviço')} no catálogo`}
  >
    <Pilula texto="Ver todos" style={estilos.verTodos} />
  </Moldura>
);

interface PropsMoldura {
  largura: number;
  escolhida: boolean;
  rotulo: string;
  aoTocar: () => void;
  visual: ReactNode;
  titulo: string;
  /**
   * Placed right after the title, which shrinks to leave it room; the card for the whole catalogue
   * passes none.
   */
  aoLado?: ReactNode;
  texto: string;
  /**
   * Drawn below the main touch area and not inside it.
   */
  children: ReactNode;
}

function Moldura({
  largura,
  escolhida,
  rotulo,
  aoTocar,
  visual,
  titulo,
  aoLado,
  texto,
  children,
}: PropsMoldura) {
  // Keeping `children` out of the `Toque` separates the keys from the filter: tapping "Editar"
  // does not also select the category. The petal changes its background with the selection, since
  // the card takes on another colour behind it.
  return (
    <View style={[estilos.cartao, { width: largura }, escolhida && estilos.escolhido]}>
      <Toque rotulo={rotulo} escolhido={escolhida} onPress={aoTocar} style={estilos.corpo}>
        <Petala fundo={escolhida ? cores.cartao : cores.quieto}>{visual}</Petala>
        <View style={estilos.textos}>
          <View style={estilos.titulo}>
            <Texto papel="tituloCartao" linhas={1} style={{ flexShrink: 1 }}>
              {titulo}
            </Texto>
            {aoLado}
          </View>
          <Texto papel="apoio" linhas={2}>
            {texto}
          </Texto>
        </View>
      </Toque>
      {children}
    </View>
  );
}

/**
 * The border is 2 wide whether selected or not, so choosing a card changes colours without
 * shifting its content. `corpo` grows to fill the height left over, which pushes the keys to the
 * bottom edge when cards are stretched to equal heights.
 */
const estilos = StyleSheet.create({
  cartao: {
    borderRadius: raios.cartao,
    borderWidth: 2,
    borderColor: cores.linhaChip,
    backgroundColor: cores.cartao,
    paddingTop: 9,
    paddingHorizontal: 11,
    paddingBottom: 5,
  },
  escolhido: { backgroundColor: cores.escolhido, borderColor: cores.linhaEscolhido },
  corpo: { flexGrow: 1, flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
  textos: { flex: 1, minWidth: 0, minHeight: 56 },
  titulo: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  ponto: { width: 8, height: 8, borderRadius: 4, backgroundColor: tons.verde.forte },
  pontoInativo: { backgroundColor: cores.interruptorDesligado },
  teclas: { flexDirection: 'row', gap: 6, marginTop: 2 },
  verTodos: { alignSelf: 'flex-start', marginTop: 8, marginBottom: 6 },
});
