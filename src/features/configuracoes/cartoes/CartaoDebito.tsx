/*
 * Draws the debit card's rules: one fee with its treatment and, in the folded part, the receiving
 * model, the advance fee and the days until the money comes. No state is kept here; each edit goes
 * to `aoMudar` as a patch. There is no field for instalments or interval, because the rule sent
 * for debit has them fixed at 1 and 30 days.
 */
import { View } from 'react-native';

import { CampoNumero } from '@/ui/campos/CampoNumero';
import { Cartao } from '@/ui/pagina/Cartao';
import { GrupoDobrado } from '@/ui/pagina/GrupoDobrado';
import { LinhaInterruptor } from '@/ui/campos/LinhaInterruptor';
import { Segmentos } from '@/ui/escolhas/Segmentos';
import { Texto } from '@/ui/Texto';

import { noLimite } from '../pecas/noLimite';
import { DIAS_PADRAO, MAXIMO_DIAS, MAXIMO_PERCENTUAL } from './cartoes';
import { TaxaAntecipacao } from './TaxaAntecipacao';
import { TratamentoTaxa } from './TratamentoTaxa';
import type { PropsCartao } from './useCartoes';

export function CartaoDebito({ cartoes, aoMudar, avancadas: [aberta, abrir] }: PropsCartao) {
  // `debito` is one nested value, so an edit of the percentage spreads the old one: a new `debito`
  // with only `taxa` would lack the treatment and the surcharge. `TratamentoTaxa` hands back the
  // whole object by itself.
  const { debito, debitoRecebimento } = cartoes;
  // The names given to the fields must stay those that `conferirCartoes` returns as `campo`:
  // `debito.taxa`, `debito.acrescimo` and `debitoAntecipacao`.
  return (
    <Cartao style={{ gap: 8 }}>
      <LinhaInterruptor
        sobretitulo="Cartão"
        titulo="Débito"
        apoio="Uma regra simples para pagamentos no débito."
        ligado={cartoes.debitoAtivo}
        aoMudar={(debitoAtivo) => aoMudar({ debitoAtivo })}
      />
      <CampoNumero
        decimal
        rotulo="Taxa da máquina (%)"
        nome="debito.taxa"
        dica="0"
        ajuda="0% mantém exatamente o valor do negócio."
        valor={debito.taxa}
        aoMudar={(taxa) => aoMudar({ debito: { ...debito, taxa: noLimite(taxa, MAXIMO_PERCENTUAL) } })}
      />
      <TratamentoTaxa nome="debito" taxa={debito} aoMudar={(novo) => aoMudar({ debito: novo })} />
      <GrupoDobrado semCartao titulo="Configurações avançadas" aberto={aberta} aoMudar={abrir}>
        <View style={{ gap: 8 }}>
          <Texto papel="subrotulo">Recebimento</Texto>
          <Segmentos
            opcoes={[
              { valor: 'conforme_parcelas', texto: 'Normal' },
              { valor: 'antecipado', texto: 'Antecipado' },
            ]}
            escolhido={debitoRecebimento}
            aoEscolher={(valor) => aoMudar({ debitoRecebimento: valor })}
          />
          <TaxaAntecipacao
            key={debitoRecebimento}
            nome="debitoAntecipacao"
            recebimento={debitoRecebimento}
            valor={cartoes.debitoAntecipacao}
            aoMudar={(debitoAntecipacao) => aoMudar({ debitoAntecipacao })}
          />
          <CampoNumero
            rotulo="Primeiro recebimento (dias)"
            dica={DIAS_PADRAO.debitoDias}
            valor={cartoes.debitoDias}
            aoMudar={(texto) => aoMudar({ debitoDias: noLimite(texto, MAXIMO_DIAS) })}
          />
        </View>
      </GrupoDobrado>
    </Cartao>
  );
}
