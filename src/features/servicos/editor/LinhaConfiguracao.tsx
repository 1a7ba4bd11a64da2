/*
 * Draws one row of the price list in one of two shapes: a summary to tap, or the same row opened
 * with its fields. The row doesn't hold that choice itself: a tap sends configuracaoAberta to the
 * draft, and the row comes back with aberta changed. The draft has one such value for the whole
 * list, so opening a row closes the one before. The keyboard's next key leads from price to
 * duration, and from there to the price of the following row.
 */
import { memo, useRef, type Dispatch } from 'react';
import { StyleSheet, View } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import { Campo, type EntradaTexto } from '@/ui/campos/Campo';
import { CampoDinheiro } from '@/ui/campos/CampoDinheiro';
import { CampoNumero } from '@/ui/campos/CampoNumero';
import { Icone } from '@/ui/Icone';
import { LadoALado } from '@/ui/pagina/LadoALado';
import { LinhaInterruptor } from '@/ui/campos/LinhaInterruptor';
import { cores, raios, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { valores, type ConfiguracaoRascunho } from './configuracoes';
import { Numero } from './Numero';
import type { EdicaoServico } from './rascunho';

/**
 * memo compares these props shallowly, so a row skips a render only while configuracao and editar
 * keep their identity. Wrapping editar in an inline function in the list would make every row
 * render on each keystroke.
 */
interface Props {
  configuracao: ConfiguracaoRascunho;
  nome: string;
  /**
   * Index in the draft's list. It is the row's address for both opening and editing, so the rows
   * must be drawn in the draft's order, unfiltered.
   */
  posicao: number;
  aberta: boolean;
  /**
   * The list sets it for the first row, the open one and the one just below: with index 2 open,
   * those are 0, 2 and 3. The open shape has a border of its own and doesn't read it.
   */
  semLinha: boolean;
  /**
   * Ends the keyboard chain. In a list of three, index 2 shows "done" and blurs; without this
   * check it would open index 3, which no row has, and the list would simply close.
   */
  ultima: boolean;
  editar: Dispatch<EdicaoServico>;
}

/** One combination with its price. A tap opens its fields in place. */
export const LinhaConfiguracao = memo(function LinhaConfiguracao(props: Props) {
  const { configuracao, nome, posicao, aberta, semLinha, editar } = props;
  // Null closes the open row; a number opens that row in its place.
  const abrir = (qual: number | null) => editar({ tipo: 'campos', campos: { configuracaoAberta: qual } });
  // Aberta is a different component from the closed row, so it mounts anew at each opening, and
  // that is what makes autoFocus on the price work.
  if (aberta) return <Aberta {...props} abrir={abrir} />;
  const { preco, duracao } = valores(configuracao);
  // Zero passes this test and is formatted as money, yet it still gets the amber colour, which
  // goes away only above 0. A negative price fails the test and shows as it was typed.
  const valor = preco >= 0 ? formatarMoeda(preco) : configuracao.preco;
  return (
    <Toque
      rotulo={`${nome}, ${valor}, ${duracao || 0} min${configuracao.ativo ? '' : ', inativa'}`}
      accessibilityState={{ expanded: false }}
      onPress={() => abrir(posicao)}
      style={[estilos.linha, !semLinha && estilos.comLinha, !configuracao.ativo && { opacity: 0.55 }]}
    >
      <Numero valor={posicao + 1} />
      <Texto papel="rotulo" style={estilos.nome}>
        {nome}
      </Texto>
      <View style={estilos.preco}>
        <Texto papel="rotulo" peso={700} cor={preco > 0 ? undefined : tons.ambar.texto} style={estilos.valor}>
          {valor}
        </Texto>
        <Texto papel="rotuloCampo" peso={400}>{`${duracao || 0} min`}</Texto>
      </View>
      <Icone nome="chevron-down" tamanho={18} cor={cores.sutil} />
    </Toque>
  );
});

/**
 * The fields hold the draft's text, not parsed numbers, so half-typed input isn't rewritten by
 * this component. The date error waits for ten characters: "2030-05" has seven and shows nothing,
 * while ten that valores can't read give "Data inválida".
 */
function Aberta({
  configuracao,
  nome,
  posicao,
  ultima,
  editar,
  abrir,
}: Props & { abrir: (qual: number | null) => void }) {
  // Target of the price field's next key. That field submits without blurring, so the keyboard
  // stays up as the focus moves.
  const duracao = useRef<EntradaTexto>(null);
  // Sends just the changed fields with the row's position, not a whole configuration.
  const mudar = (campos: Partial<ConfiguracaoRascunho>) => editar({ tipo: 'configuracao', posicao, campos });
  return (
    <View style={estilos.poco}>
      <Toque
        rotulo={`Fechar ${nome}`}
        accessibilityState={{ expanded: true }}
        onPress={() => abrir(null)}
        style={estilos.cabeca}
      >
        <Numero valor={posicao + 1} claro />
        <View style={estilos.nome}>
          <Texto papel="sobretitulo">{`CONFIGURAÇÃO ${posicao + 1}`}</Texto>
          <Texto papel="rotulo" peso={700}>
            {nome}
          </Texto>
        </View>
        <Icone nome="chevron-up" tamanho={18} cor={cores.destaque} />
      </Toque>
      <LadoALado>
        <CampoDinheiro
          nome="precoFinal"
          autoFocus
          selectTextOnFocus
          rotulo="Preço final"
          valor={configuracao.preco}
          aoMudar={(preco) => mudar({ preco })}
          dica="0,00"
          returnKeyType="next"
          submitBehavior="submit"
          onSubmitEditing={() => duracao.current?.focus()}
          style={estilos.metade}
        />
        <CampoNumero
          selectTextOnFocus
          nome="duracaoFinal"
          refCampo={duracao}
          rotulo="Duração"
          valor={configuracao.duracao}
          aoMudar={(minutos) => mudar({ duracao: minutos })}
          dica="30"
          returnKeyType={ultima ? 'done' : 'next'}
          submitBehavior={ultima ? 'blurAndSubmit' : 'submit'}
          onSubmitEditing={() => !ultima && abrir(posicao + 1)}
          style={estilos.metade}
        />
      </LadoALado>
      <LadoALado>
        <CampoDinheiro
          nome="promocaoFinal"
          rotulo="Promoção"
          valor={configuracao.promocao}
          aoMudar={(promocao) => mudar({ promocao })}
          dica="Opcional"
          style={estilos.metade}
        />
        <Campo
          // The telephone's keys have the digits, the hyphen and the slash.
          keyboardType="phone-pad"
          autoCapitalize="none"
          nome="fimPromocao"
          rotulo="Promoção até"
          valor={configuracao.promocaoAte}
          aoMudar={(promocaoAte) => mudar({ promocaoAte })}
          dica="AAAA-MM-DD"
          erro={
            valores(configuracao).promocaoAte === null && configuracao.promocaoAte.length >= 10
              ? 'Data inválida'
              : null
          }
          style={estilos.metade}
        />
      </LadoALado>
      <LinhaInterruptor
        titulo={configuracao.ativo ? 'Configuração ativa' : 'Configuração inativa'}
        ligado={configuracao.ativo}
        aoMudar={(ativo) => mudar({ ativo })}
        style={{ minHeight: 44 }}
      />
    </View>
  );
}

/**
 * The open box reaches 6 points past the list on each side. On the left, its border of 1 and
 * padding of 6 bring the content back to within a point of the closed rows.
 */
const estilos = StyleSheet.create({
  linha: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 4 },
  comLinha: { borderTopWidth: 1, borderColor: cores.linha },
  nome: { flex: 1, minWidth: 0 },
  preco: { alignItems: 'flex-end' },
  valor: { lineHeight: 18 },
  poco: {
    gap: 8,
    marginHorizontal: -6,
    paddingTop: 6,
    paddingBottom: 6,
    paddingLeft: 6,
    paddingRight: 10,
    borderWidth: 1,
    borderColor: cores.linha,
    borderRadius: raios.campo,
    backgroundColor: cores.fundo,
  },
  cabeca: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 10 },
  metade: { flex: 1, minWidth: 0 },
});
