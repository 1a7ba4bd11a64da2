/*
 * Draws a payout request's progress as a row of dots joined by strokes. Which steps exist and
 * which are done is decided by etapas; this component turns that list into colours, check marks
 * and accessibility labels.
 */
import { StyleSheet, View } from 'react-native';

import type { SolicitacaoPagamento } from '@/services/parceiro';
import { Icone } from '@/ui/Icone';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { etapas } from './solicitacoes';

/** From the request to the money on the account, in four steps. */
export function LinhaDoTempo({ solicitacao }: { solicitacao: SolicitacaoPagamento }) {
  const passos = etapas(solicitacao);
  return (
    <View style={estilos.linha}>
      {passos.map(({ texto, data, feita }, i) => {
        // Undefined on the last step, which therefore gets no stroke. A stroke is coloured when
        // both its ends are done: for a paid but unconfirmed request the first two are, and the
        // one from Pago to Recebido stays plain.
        const seguinte = passos[i + 1];
        return (
          <View
            key={texto}
            accessible
            accessibilityLabel={`${texto}: ${feita ? data : 'pendente'}`}
            style={estilos.passo}
          >
            {seguinte && <View style={[estilos.traco, feita && seguinte.feita && estilos.tracoFeito]} />}
            <View style={[estilos.ponto, feita && estilos.pontoFeito]}>
              {feita && <Icone nome="checkmark" tamanho={14} cor={cores.branco} />}
            </View>
            <Texto papel="tecla" cor={feita ? cores.iconeEscolhido : cores.apoio} centro>
              {texto}
            </Texto>
            <Texto papel="dica" centro encolher maxFontSizeMultiplier={1}>
              {data}
            </Texto>
          </View>
        );
      })}
    </View>
  );
}

/**
 * The steps share the width equally, so a stroke that starts at 50% and is 100% wide ends at the
 * middle of the next step. Its top of 10 and height of 2 centre it on the 22-high dot.
 */
const estilos = StyleSheet.create({
  linha: { flexDirection: 'row' },
  passo: { flex: 1, minWidth: 0, alignItems: 'center', gap: 2 },
  ponto: {
    width: 22,
    height: 22,
    borderRadius: 11,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: cores.dente,
  },
  pontoFeito: { backgroundColor: cores.destaque },
  traco: {
    position: 'absolute',
    top: 10,
    left: '50%',
    width: '100%',
    height: 2,
    backgroundColor: cores.dente,
  },
  tracoFeito: { backgroundColor: cores.marcaSobreMarinho },
});
