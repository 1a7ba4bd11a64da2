import { View } from 'react-native';

import { CampoNumero } from '@/ui/CampoNumero';
import { Cartao } from '@/ui/Cartao';
import { GrupoDobrado } from '@/ui/GrupoDobrado';
import { LinhaInterruptor } from '@/ui/LinhaInterruptor';
import { Segmentos } from '@/ui/Segmentos';
import { Texto } from '@/ui/Texto';

import type { Cartoes } from './cartoes';
import { TratamentoTaxa } from './TratamentoTaxa';

export interface PropsCartao {
  cartoes: Cartoes;
  aoMudar: (campos: Partial<Cartoes> | ((cartoes: Cartoes) => Partial<Cartoes>)) => void;
}

export function CartaoDebito({ cartoes, aoMudar }: PropsCartao) {
  const { debito, debitoRecebimento } = cartoes;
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
        dica="0"
        ajuda="0% mantém exatamente o valor do negócio."
        valor={debito.taxa}
        aoMudar={(taxa) => aoMudar({ debito: { ...debito, taxa } })}
      />
      <TratamentoTaxa taxa={debito} aoMudar={(novo) => aoMudar({ debito: novo })} />
      <GrupoDobrado semCartao titulo="Configurações avançadas">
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
          {debitoRecebimento === 'antecipado' && (
            <CampoNumero
              decimal
              rotulo="Taxa de antecipação (%)"
              dica="0"
              valor={cartoes.debitoAntecipacao}
              aoMudar={(debitoAntecipacao) => aoMudar({ debitoAntecipacao })}
            />
          )}
          <CampoNumero
            rotulo="Primeiro recebimento (dias)"
            dica="1"
            valor={cartoes.debitoDias}
            aoMudar={(debitoDias) => aoMudar({ debitoDias })}
          />
        </View>
      </GrupoDobrado>
    </Cartao>
  );
}
