/*
 * Draws the balance in large figures and, when there is a next reward, a bar of progress and a
 * sentence with the points still missing. Everything follows from the two props, and both the bar
 * and the sentence take the missing points from faltamPontos, so they agree.
 */
import { StyleSheet, View } from 'react-native';

import { plural } from '@/lib/texto';
import type { ProximaRecompensa } from '@/services/admin/fidelidade';
import { Gradiente } from '@/ui/Gradiente';
import { Icone } from '@/ui/Icone';
import { Pente } from '@/ui/Pente';
import { cores, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { contagem, pontos } from '../conversoes';
import { faltamPontos } from './pontos';

interface Props {
  saldo: number;
  /**
   * Null and undefined look the same here: just the balance is shown.
   */
  proxima: ProximaRecompensa | null | undefined;
}

/** The balance, and how far the next reward is. */
export function CartaoSaldo({ saldo, proxima }: Props) {
  // The bar needs this above zero, which also keeps the division below from dividing by zero. For
  // a reward of 50 points with 20 missing, it has min(50, 20) = 20 teeth and a value of (50 - 20)
  // / 50 = 0.6. A reward of 8 points gets 8 teeth.
  const precisa = contagem(proxima?.pontos_necessarios);
  return (
    <Gradiente tipo="marca" style={estilos.aro}>
      <View style={estilos.face}>
        <Texto papel="sobretitulo" cor={cores.sobreMarinho}>
          SALDO ATUAL
        </Texto>
        <View style={estilos.saldo}>
          <Texto papel="numero" cor={cores.branco} style={estilos.figura}>
            {pontos(saldo)}
          </Texto>
          <Texto papel="botao" cor={cores.branco} style={estilos.unidade}>
            {plural(saldo, 'ponto')}
          </Texto>
        </View>
        {proxima && precisa > 0 && (
          <View style={estilos.caminho}>
            <Pente
              dentes={Math.min(precisa, 20)}
              valor={(precisa - faltamPontos(proxima)) / precisa}
              cor={cores.marcaSobreMarinho}
              corVazio={cores.denteSobreMarinho}
              style={{ flex: 1 }}
            />
            <Icone nome="gift" tamanho={22} cor={cores.branco} />
          </View>
        )}
        {proxima && (
          <Texto papel="corpo" peso={400} cor={cores.sobreMarinho} style={estilos.falta}>
            {'Faltam '}
            <Texto papel="rotulo" cor={cores.branco}>
              {pontos(faltamPontos(proxima))}
            </Texto>
            {' para '}
            <Texto papel="rotulo" cor={cores.branco}>
              {proxima.nome}
            </Texto>
          </Texto>
        )}
      </View>
    </Gradiente>
  );
}

/**
 * The face covers the gradient except for the 4 points of bottom padding in aro, which leave a
 * coloured edge below.
 */
const estilos = StyleSheet.create({
  aro: { borderRadius: raios.cartao, paddingBottom: 4 },
  face: {
    paddingVertical: 14,
    paddingHorizontal: 16,
    borderRadius: raios.cartao,
    backgroundColor: cores.marinho,
  },
  saldo: { flexDirection: 'row', alignItems: 'flex-end', gap: 6 },
  figura: { fontSize: 40, lineHeight: 40 },
  unidade: { lineHeight: 30 },
  caminho: { flexDirection: 'row', alignItems: 'center', gap: 10, marginTop: 8 },
  falta: { marginTop: 8 },
});
