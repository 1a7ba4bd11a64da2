import { StyleSheet, View } from 'react-native';

import { CampoNumero } from '@/ui/CampoNumero';
import { Cartao } from '@/ui/Cartao';
import { Chips } from '@/ui/Chips';
import { Etiqueta } from '@/ui/Etiqueta';
import { GrupoDobrado } from '@/ui/GrupoDobrado';
import { LinhaInterruptor } from '@/ui/LinhaInterruptor';
import { Segmentos } from '@/ui/Segmentos';
import { cores, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { LadoALado, lados } from '../pecas/LadoALado';
import { desdeUm, noLimite } from '../pecas/noLimite';
import type { PropsCartao } from './CartaoDebito';
import {
  DIAS_PADRAO,
  MAX_PARCELAS,
  MAXIMO_DIAS,
  MAXIMO_PERCENTUAL,
  parcelasAte,
  TAXA_PADRAO,
} from './cartoes';
import { ParcelaCredito } from './ParcelaCredito';

const PARCELAS = parcelasAte(MAX_PARCELAS).map((n) => ({ valor: n, texto: `${n}x` }));
const MARGEM = 14;

/** Each number of instalments has a fee of its own. */
export function CartaoCredito({ cartoes, aoMudar }: PropsCartao) {
  const { creditoRecebimento } = cartoes;
  return (
    <Cartao style={{ gap: 8 }}>
      <LinhaInterruptor
        sobretitulo="Cartão"
        titulo="Crédito"
        apoio="Cada número de parcelas pode ter sua própria taxa."
        ligado={cartoes.creditoAtivo}
        aoMudar={(creditoAtivo) => aoMudar({ creditoAtivo })}
      />
      <Texto papel="subrotulo">Máximo de parcelas</Texto>
      <Chips
        opcoes={PARCELAS}
        escolhido={cartoes.maxParcelas}
        aoEscolher={(maxParcelas) => aoMudar({ maxParcelas })}
        margem={MARGEM}
        style={estilos.fila}
      />
      <View style={estilos.cabeca}>
        <Texto papel="subrotulo">Taxa da máquina (%)</Texto>
        <Etiqueta texto="Regra independente" />
      </View>
      <View style={estilos.parcelas}>
        {parcelasAte(cartoes.maxParcelas).map((n) => (
          <ParcelaCredito
            key={n}
            parcelas={n}
            taxa={cartoes[`credito${n}`] ?? TAXA_PADRAO}
            aoMudar={(taxa) => aoMudar({ [`credito${n}`]: taxa })}
          />
        ))}
      </View>
      <GrupoDobrado semCartao titulo="Configurações avançadas">
        <View style={{ gap: 8 }}>
          <Texto papel="subrotulo">Modelo de recebimento</Texto>
          <Segmentos
            opcoes={[
              { valor: 'conforme_parcelas', texto: 'Por parcelas' },
              { valor: 'antecipado', texto: 'Antecipado' },
            ]}
            escolhido={creditoRecebimento}
            aoEscolher={(valor) => aoMudar({ creditoRecebimento: valor })}
          />
          {creditoRecebimento === 'antecipado' && (
            <CampoNumero
              decimal
              rotulo="Taxa de antecipação (%)"
              nome="creditoAntecipacao"
              dica="0"
              valor={cartoes.creditoAntecipacao}
              aoMudar={(texto) => aoMudar({ creditoAntecipacao: noLimite(texto, MAXIMO_PERCENTUAL) })}
            />
          )}
          <LadoALado>
            <CampoNumero
              rotulo="Primeiro repasse"
              dica={DIAS_PADRAO.creditoDias}
              valor={cartoes.creditoDias}
              aoMudar={(texto) => aoMudar({ creditoDias: noLimite(texto, MAXIMO_DIAS) })}
              style={lados.largo}
            />
            <CampoNumero
              rotulo="Intervalo (dias)"
              dica={DIAS_PADRAO.creditoIntervalo}
              valor={cartoes.creditoIntervalo}
              aoMudar={(texto) => aoMudar({ creditoIntervalo: desdeUm(texto, MAXIMO_DIAS) })}
              style={lados.largo}
            />
          </LadoALado>
        </View>
      </GrupoDobrado>
    </Cartao>
  );
}

const estilos = StyleSheet.create({
  fila: { marginHorizontal: -MARGEM },
  parcelas: {
    borderRadius: raios.campo,
    borderWidth: 1,
    borderColor: cores.linha,
    backgroundColor: cores.fundo,
  },
  cabeca: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
});
