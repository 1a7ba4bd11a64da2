/*
 * Draws a numbered ranking inside a Painel: the first rows of the caller's list, each with a name,
 * an amount, a bar and a line of detail. It neither sorts nor sums, so the order of `linhas` is
 * the order on screen and the place number is just the index plus one. The bars are scaled against
 * the largest amount among the rows shown, which ties the cut, the maximum and the widths
 * together. With no rows, SemNada shows the caller's `vazio` text instead.
 */
import { StyleSheet, View } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import type { NomeIcone } from '@/ui/Icone';
import { useTextoGrande } from '@/ui/larguras';
import { cores, petala, tons, type Tom } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { Painel } from '../Painel';
import { SemNada } from '../SemNada';

/**
 * `valor` is both the amount printed and the length of the bar. `detalhe` arrives as finished
 * text, so the unit is the caller's business.
 */
export interface LinhaBloco {
  nome: string;
  valor: number;
  detalhe: string;
}

interface Props {
  icone: NomeIcone;
  tom: Tom;
  titulo: string;
  apoio: string;
  linhas: readonly LinhaBloco[];
  vazio: string;
}

const LINHAS_MOSTRADAS = 8;

/** Who or what counts most. The bars all begin at zero, and the first one is full. */
export function BlocoRanking({ icone, tom, titulo, apoio, linhas, vazio }: Props) {
  const cor = tons[tom];
  const grande = useTextoGrande();
  // Cut before the maximum is taken: a larger amount in the ninth row or later would otherwise
  // shorten the bars for a row nobody sees.
  const mostradas = linhas.slice(0, LINHAS_MOSTRADAS);
  // The leading 0 keeps an empty list from giving -Infinity and negative amounts from becoming the
  // scale. With 200 and 50 the scale is 200 and the bars are 100% and 25% wide; a negative amount
  // gets 0%, and when the scale is 0 the division is skipped.
  const maior = Math.max(0, ...mostradas.map(({ valor }) => valor));
  return (
    <Painel icone={icone} tom={tom} titulo={titulo} apoio={apoio}>
      <View style={mostradas.length > 0 && estilos.linhas}>
        {mostradas.map(({ nome, valor, detalhe }, i) => (
          <View key={i} style={estilos.linha}>
            <View style={[estilos.posicao, { backgroundColor: cor.palido }]}>
              <Texto papel="status" cor={cor.texto}>
                {i + 1}
              </Texto>
            </View>
            <View style={estilos.cresce}>
              <View style={estilos.par}>
                <Texto papel="rotulo" linhas={2} palavrasInteiras style={estilos.nome}>
                  {nome || 'Não informado'}
                </Texto>
                <Texto papel="rotulo" peso={700} cor={cor.texto} style={estilos.valor}>
                  {formatarMoeda(valor)}
                </Texto>
              </View>
              <View style={grande ? estilos.empilhado : estilos.par}>
                <View style={[estilos.trilho, !grande && estilos.cresce]}>
                  <View
                    style={[
                      estilos.barra,
                      {
                        width: `${maior > 0 ? Math.max(0, (valor / maior) * 100) : 0}%`,
                        backgroundColor: cor.forte,
                      },
                    ]}
                  />
                </View>
                <Texto papel="dica" linhas={2} style={!grande && estilos.detalhe}>
                  {detalhe}
                </Texto>
              </View>
            </View>
          </View>
        ))}
      </View>
      {!mostradas.length && <SemNada icone={icone} texto={vazio} />}
    </Painel>
  );
}

const estilos = StyleSheet.create({
  linhas: { marginTop: 14, gap: 12 },
  linha: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  posicao: { width: 28, height: 28, alignItems: 'center', justifyContent: 'center', ...petala(28) },
  cresce: { flex: 1, minWidth: 0, gap: 2 },
  par: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  empilhado: { gap: 4, marginTop: 2 },
  nome: { flex: 1, lineHeight: 18 },
  valor: { lineHeight: 18 },
  trilho: { height: 8, borderRadius: 4, backgroundColor: cores.quieto, overflow: 'hidden' },
  barra: { height: 8, borderRadius: 4 },
  detalhe: { width: 160, textAlign: 'right' },
});
