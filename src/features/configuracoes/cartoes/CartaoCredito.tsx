/*
 * Draws the credit card's rules as a controlled form: values come from `cartoes`, and each change
 * goes up through `aoMudar` as a patch of just the fields it touches. The maximum of instalments
 * decides how many fee blocks are drawn, from 1x up. The receiving model, the advance fee and the
 * days hold for all of credit and sit in the folded part.
 */
import { StyleSheet, View } from 'react-native';

import { CampoNumero } from '@/ui/campos/CampoNumero';
import { Cartao } from '@/ui/pagina/Cartao';
import { Chips } from '@/ui/escolhas/Chips';
import { GrupoDobrado } from '@/ui/pagina/GrupoDobrado';
import { LinhaInterruptor } from '@/ui/campos/LinhaInterruptor';
import { Segmentos } from '@/ui/escolhas/Segmentos';
import { Texto } from '@/ui/Texto';

import { LadoALado, lados } from '../pecas/LadoALado';
import { noLimite } from '../pecas/noLimite';
import { DIAS_PADRAO, MAX_PARCELAS, MAXIMO_DIAS, parcelasAte, TAXA_PADRAO } from './cartoes';
import { ParcelaCredito } from './ParcelaCredito';
import { TaxaAntecipacao } from './TaxaAntecipacao';
import type { PropsCartao } from './useCartoes';

/**
 * Built once, as the choices don't change: 1x to 12x, with the plain number as the value that
 * becomes `maxParcelas`.
 */
const PARCELAS = parcelasAte(MAX_PARCELAS).map((n) => ({ valor: n, texto: `${n}x` }));
/**
 * One number for two places: `Chips` gets it as `margem`, and the row's style takes the same
 * amount off on both sides. They have to change together.
 */
const MARGEM = 14;

/** Each number of instalments has a fee of its own. */
export function CartaoCredito({ cartoes, aoMudar, avancadas: [aberta, abrir] }: PropsCartao) {
  // The model is also the `key` of `TaxaAntecipacao`. That field decides on mount whether its fee
  // is unreadable, so a new key makes it decide again. Without it, an unreadable fee typed under
  // `antecipado` would vanish on a switch to `conforme_parcelas`, though it still stops the save.
  const { creditoRecebimento } = cartoes;
  // An instalment without a fee of its own is drawn with `TAXA_PADRAO` and gets a field only when
  // it is edited: going from 3x to 5x shows 4x and 5x at 0%, while only `maxParcelas` has changed.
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
      {parcelasAte(cartoes.maxParcelas).map((n) => (
        <ParcelaCredito
          key={n}
          parcelas={n}
          taxa={cartoes[`credito${n}`] ?? TAXA_PADRAO}
          aoMudar={(taxa) => aoMudar({ [`credito${n}`]: taxa })}
        />
      ))}
      <GrupoDobrado semCartao titulo="Configurações avançadas" aberto={aberta} aoMudar={abrir}>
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
          <TaxaAntecipacao
            key={creditoRecebimento}
            nome="creditoAntecipacao"
            recebimento={creditoRecebimento}
            valor={cartoes.creditoAntecipacao}
            aoMudar={(creditoAntecipacao) => aoMudar({ creditoAntecipacao })}
          />
          <LadoALado>
            <CampoNumero
              rotulo="Primeiro repasse"
              dica={DIAS_PADRAO.creditoDias}
              valor={cartoes.creditoDias}
              aoMudar={(texto) => aoMudar({ creditoDias: noLimite(texto, MAXIMO_DIAS) })}
              style={lados.largo}
            />
            <CampoNumero
              zero="1"
              rotulo="Intervalo (dias)"
              dica={DIAS_PADRAO.creditoIntervalo}
              valor={cartoes.creditoIntervalo}
              aoMudar={(texto) => aoMudar({ creditoIntervalo: noLimite(texto, MAXIMO_DIAS) })}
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
});
