/*
 * Lets the user pick the visual of a category or leave the choice to its name. A preview shows the
 * visual in effect, one rail offers those suggested by the name and another the catalogue narrowed
 * by a search. The choice belongs to the owner as an id, where null means automatic; only the
 * search text is kept here. Both rails report a tap through the same `aoEscolher`, so they mark
 * the same item.
 */
import { useDeferredValue, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { VisualCatalogo } from '@/services/admin/catalogo';
import { useMexer } from '@/ui/base/janelas';
import { Botao } from '@/ui/teclas/Botao';
import { Busca } from '@/ui/campos/Busca';
import { Cartao } from '@/ui/pagina/Cartao';
import { Etiqueta } from '@/ui/pagina/Etiqueta';
import { useTextoGrande } from '@/ui/larguras';
import { Petala } from '@/ui/Petala';
import { cores, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { Visual } from './Visual';
import { filtrarVisuaisCatalogo, sugerirVisuaisCategoria, visualEfetivo } from './visuais';

interface Props {
  catalogo: readonly VisualCatalogo[];
  nome: string;
  /**
   * Null is a choice in itself: the visual then follows the name as it is typed.
   */
  escolhido: number | null;
  aoEscolher: (id: number | null) => void;
}

/** What the category wears: what its name suggests, or a visual that was picked. */
export function EscolhaVisual({ catalogo, nome: digitado, escolhido, aoEscolher }: Props) {
  const mexer = useMexer();
  const [busca, setBusca] = useState('');
  // Deferred so that typing stays fluid while the catalogue is filtered. The box shows `busca` at
  // once, and the results may follow a moment later.
  const procurado = useDeferredValue(busca.trim());
  // Suggestions work on the deferred name, while the preview's title uses `digitado` directly and
  // keeps up with each key.
  const nome = useDeferredValue(digitado.trim());
  // A blank name yields no suggestions, and the recommended group is then left out.
  const sugeridos = nome ? sugerirVisuaisCategoria(catalogo, nome) : [];
  // Worked out from both the chosen id and the name, since the visual in effect may come from
  // either.
  const efetivo = visualEfetivo(catalogo, escolhido, nome);
  const grande = useTextoGrande();
  // Having an id is not enough: it must also be the visual in effect. If 7 is chosen but the
  // result has another id, the text says automatic suggestion; the "Automático" key still shows,
  // because it depends only on `escolhido` not being null. A true value also proves that `efetivo`
  // exists, which lets its name be read without a check.
  const fixado = escolhido !== null && efetivo?.id === escolhido;
  // An empty catalogue replaces the second rail with a text, while a search without results leaves
  // the rail empty. The number beside the title is the size of the whole catalogue, not of the
  // results.
  return (
    <Cartao
      sobretitulo="IDENTIDADE VISUAL"
      titulo="Ícone ou imagem da categoria"
      apoio="O sistema sugere automaticamente pelo nome. Você também pode escolher outro visual."
    >
      <View style={{ gap: 10 }}>
        <View style={estilos.previa}>
          <Petala tamanho={60} fundo={cores.cartao}>
            <Visual visual={efetivo} tamanho={30} />
          </Petala>
          <View style={[estilos.textos, grande && estilos.largos]}>
            <Texto papel="nome" linhas={2}>
              {digitado.trim() || 'Sua categoria'}
            </Texto>
            <Texto papel="apoio">
              {fixado
                ? `Visual selecionado · ${efetivo.nome}`
                : `Sugestão automática · ${efetivo?.nome ?? 'Geral'}`}
            </Texto>
          </View>
          {escolhido === null ? (
            <Etiqueta texto="AUTO" tom="petroleo" />
          ) : (
            <Botao
              variante="link"
              texto="Automático"
              aoTocar={() => {
                mexer();
                // Clears the id instead of storing the current suggestion, so later changes to the
                // name can still change the visual.
                aoEscolher(null);
              }}
            />
          )}
        </View>
        {sugeridos.length > 0 && (
          <View style={estilos.grupo}>
            <Titulo texto={`Recomendados para “${nome}”`} dica="Toque para fixar uma opção" />
            <Trilho visuais={sugeridos} escolhido={escolhido} aoEscolher={aoEscolher} />
          </View>
        )}
        <Busca valor={busca} aoMudar={setBusca} dica="Buscar ícone, tema ou categoria..." />
        <View style={estilos.grupo}>
          <Titulo
            texto={busca.trim() ? 'Resultados' : 'Visuais disponíveis'}
            dica={catalogo.length ? `${catalogo.length} no catálogo` : 'Fallback padrão disponível'}
          />
          {catalogo.length ? (
            <Trilho
              comTipo
              visuais={filtrarVisuaisCatalogo(catalogo, procurado)}
              escolhido={escolhido}
              aoEscolher={aoEscolher}
            />
          ) : (
            <Texto papel="apoio">
              O catálogo visual ainda não foi carregado. A categoria continuará usando o ícone padrão.
            </Texto>
          )}
        </View>
      </View>
    </Cartao>
  );
}

const Titulo = ({ texto, dica }: { texto: string; dica: string }) => (
  <View style={estilos.titulo}>
    <Texto papel="rotulo" style={{ flexShrink: 1 }}>
      {texto}
    </Texto>
    <Texto papel="dica" style={{ flexShrink: 1 }}>
      {dica}
    </Texto>
  </View>
);

/**
 * Borrows the two choice props from `Props`, so their types cannot drift apart from the
 * component's.
 */
interface PropsTrilho extends Pick<Props, 'escolhido' | 'aoEscolher'> {
  visuais: readonly VisualCatalogo[];
  /**
   * Adds the line that tells an image from an icon; only the catalogue rail asks for it.
   */
  comTipo?: boolean;
}

/**
 * With taps set to 'handled', an item can be chosen while the keyboard is open; by default the
 * first tap would only dismiss it.
 */
const Trilho = ({ visuais, escolhido, aoEscolher, comTipo }: PropsTrilho) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    keyboardShouldPersistTaps="handled"
    style={estilos.trilho}
    contentContainerStyle={estilos.itens}
  >
    {visuais.map((visual) => {
      // Compares with the chosen id, not the visual in effect, so in automatic mode no item is
      // marked. A visual present in both rails is marked in both.
      const marcado = visual.id === escolhido;
      return (
        <Toque
          key={visual.id}
          rotulo={visual.nome}
          escolhido={marcado}
          onPress={() => aoEscolher(visual.id)}
          style={[estilos.item, marcado && estilos.marcado]}
        >
          <Visual visual={visual} tamanho={24} />
          <Texto papel="tecla" centro palavrasInteiras linhas={2} cor={marcado ? cores.marinho : undefined}>
            {visual.nome}
          </Texto>
          {comTipo && <Texto papel="dica">{visual.tipo === 'imagem' ? 'Imagem' : 'Ícone'}</Texto>}
        </Toque>
      );
    })}
  </ScrollView>
);

/**
 * The rail's margin of -14 and the content's padding of 14 cancel out: the first item lines up
 * with the rest of the card, yet items scroll past that inset. `flexGrow: 0` stops the scroll view
 * from taking spare height. With large text, `largos` asks for 150 of width, so the preview wraps
 * rather than squeezing the name.
 */
const estilos = StyleSheet.create({
  previa: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 12,
    padding: 10,
    borderRadius: raios.campo,
    backgroundColor: cores.fundo,
  },
  textos: { flex: 1, minWidth: 0 },
  largos: { minWidth: 150 },
  grupo: { gap: 6 },
  titulo: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: 8 },
  trilho: { marginHorizontal: -14, flexGrow: 0 },
  itens: { gap: 8, paddingHorizontal: 14 },
  item: {
    width: 88,
    minHeight: 76,
    paddingVertical: 8,
    paddingHorizontal: 4,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderRadius: raios.chip,
    borderWidth: 2,
    borderColor: cores.linhaChip,
    backgroundColor: cores.cartao,
  },
  marcado: { backgroundColor: cores.escolhido, borderColor: cores.linhaEscolhido },
});
