/*
 * Edits the price, duration, promotional price and last day of the promotion in a service draft.
 * The values come from rascunho, and a change goes out through editar as a 'campos' edit, so
 * nothing typed is held here. The keyboard path runs through two refs: the parent's refPreco
 * brings the focus into the price, and the local one takes it on to the duration, where the path
 * ends.
 */
import { useRef, type Dispatch, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import type { EntradaTexto } from '@/ui/campos/Campo';
import { CampoData } from '@/ui/campos/CampoData';
import { CampoDinheiro } from '@/ui/campos/CampoDinheiro';
import { CampoNumero } from '@/ui/campos/CampoNumero';
import { Cartao } from '@/ui/pagina/Cartao';
import { LadoALado } from '@/ui/pagina/LadoALado';

import type { EdicaoServico, RascunhoServico } from './rascunho';

interface Props {
  rascunho: RascunhoServico;
  editar: Dispatch<EdicaoServico>;
  /** Where the keyboard goes on after the name. */
  refPreco: Ref<EntradaTexto>;
}

export function CartaoPreco({ rascunho, editar, refPreco }: Props) {
  // The ref of the duration field, not its value; the minutes are in rascunho.duracao.
  const duracao = useRef<EntradaTexto>(null);
  // The type narrows the edits to the four fields of this card, so a slip that would write another
  // part of the draft fails to compile.
  const mudar = (
    campos: Partial<Pick<RascunhoServico, 'preco' | 'duracao' | 'precoPromocional' | 'promocaoAte'>>,
  ) => editar({ tipo: 'campos', campos });
  return (
    <Cartao titulo="Preço e duração" apoio="Defina valor, promoção e tempo reservado na agenda.">
      <View style={{ gap: 8 }}>
        <LadoALado>
          <CampoDinheiro
            nome="preco"
            refCampo={refPreco}
            rotulo="Preço"
            valor={rascunho.preco}
            aoMudar={(preco) => mudar({ preco })}
            dica="0,00"
            selectTextOnFocus
            returnKeyType="next"
            submitBehavior="submit"
            onSubmitEditing={() => duracao.current?.focus()}
            style={estilos.metade}
          />
          <CampoNumero
            nome="duracao"
            refCampo={duracao}
            rotulo="Duração (min)"
            valor={rascunho.duracao}
            aoMudar={(minutos) => mudar({ duracao: minutos })}
            dica="30"
            selectTextOnFocus
            returnKeyType="done"
            style={estilos.metade}
          />
        </LadoALado>
        <LadoALado>
          <CampoDinheiro
            nome="promocao"
            rotulo="Preço promocional"
            valor={rascunho.precoPromocional}
            aoMudar={(precoPromocional) => mudar({ precoPromocional })}
            dica="Opcional"
            style={estilos.metade}
          />
          <CampoData
            nome="promocaoAte"
            rotulo="Promoção até"
            valor={rascunho.promocaoAte}
            aoMudar={(promocaoAte) => mudar({ promocaoAte })}
            style={estilos.metade}
          />
        </LadoALado>
      </View>
    </Cartao>
  );
}

/**
 * In a row, flex 1 gives both fields the same share, and minWidth 0 lets them shrink below the
 * width of their content.
 */
const estilos = StyleSheet.create({
  metade: { flex: 1, minWidth: 0 },
});
