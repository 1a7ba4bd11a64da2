/*
 * Shows one review with its stars, date and comment, above a button for each action it is given.
 * The card keeps no state: the parent says which actions apply and whether the review is busy, and
 * receives the review with the new status on a tap.
 */
import { StyleSheet, View } from 'react-native';

import type { AvaliacaoLanding, StatusAvaliacao } from '@/services/configuracoesExtras';
import { Rodinha } from '@/ui/Rodinha';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { estrelas, notaDe, quando } from './status';

interface Props {
  avaliacao: AvaliacaoLanding;
  /**
   * Comes from the chosen status, so every card in a list offers the same actions.
   */
  acoes: readonly { status: StatusAvaliacao; texto: string }[];
  /**
   * Applies to the whole card: while true, each button is busy and shows a spinner, not just the
   * one tapped.
   */
  ocupada: boolean;
  aoModerar: (avaliacao: AvaliacaoLanding, status: StatusAvaliacao) => void;
}

/** One visitor's review, and what can be done with it. */
export function CartaoAvaliacao({ avaliacao, acoes, ocupada, aoModerar }: Props) {
  // Read once for both the stars and the spoken label, so the two can't disagree.
  const nota = notaDe(avaliacao.nota);
  // An empty string means there is no date to show, and the line is left out.
  const data = quando(avaliacao.criado_em);
  // A comment of only spaces trims to '' and gets the same italic placeholder as a missing one.
  const comentario = avaliacao.comentario?.trim();
  return (
    <View style={estilos.cartao}>
      <View style={estilos.linha}>
        <Texto papel="rotulo" peso={700} linhas={1} style={estilos.cresce}>
          {avaliacao.nome}
        </Texto>
        <Texto papel="rotulo" cor={tons.ambar.forte} accessibilityLabel={`${nota} de 5`}>
          {estrelas(nota)}
        </Texto>
      </View>
      {data !== '' && <Texto papel="dica">{data}</Texto>}
      <Texto papel="corpo" cor={comentario ? undefined : cores.apoio} style={!comentario && estilos.italico}>
        {comentario || 'Sem comentário, apenas nota.'}
      </Texto>
      <View style={estilos.teclas}>
        {acoes.map(({ status, texto }) => {
          // Only 'aprovada' gets the publishing colours; any other status, including one added
          // later, is drawn in the red of a removal.
          const publica = status === 'aprovada';
          const cor = publica ? cores.branco : cores.textoErro;
          return (
            <Toque
              key={status}
              rotulo={`${texto}: ${avaliacao.nome ?? ''}`}
              ocupado={ocupada}
              onPress={() => aoModerar(avaliacao, status)}
              style={[estilos.tecla, publica ? estilos.publicar : estilos.tirar]}
            >
              {ocupada && (
                <Rodinha tamanho={18} cor={cor} trilho={publica ? cores.trilhoRodinhaClaro : undefined} />
              )}
              <Texto papel="chip" cor={cor} centro style={estilos.texto}>
                {texto}
              </Texto>
            </Toque>
          );
        })}
      </View>
    </View>
  );
}

/**
 * Buttons grow to share a row and wrap when they don't fit, and flexShrink lets a long label give
 * way to the spinner beside it.
 */
const estilos = StyleSheet.create({
  cartao: { borderRadius: 16, padding: 12, gap: 4, backgroundColor: cores.fundo },
  linha: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  cresce: { flex: 1 },
  italico: { fontStyle: 'italic' },
  teclas: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 6 },
  tecla: {
    flexGrow: 1,
    minHeight: 44,
    borderRadius: 14,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
  },
  publicar: { backgroundColor: cores.whatsapp },
  tirar: { backgroundColor: tons.vermelho.fundo },
  texto: { flexShrink: 1 },
});
