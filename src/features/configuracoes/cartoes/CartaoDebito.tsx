import { View } from 'react-native';

import { CampoNumero } from '@/ui/CampoNumero';
import { Cartao } from '@/ui/Cartao';
import { GrupoDobrado } from '@/ui/GrupoDobrado';
import { LinhaInterruptor } from '@/ui/LinhaInterruptor';
import { Segmentos } from '@/ui/Segmentos';
import { Texto } from '@/ui/Texto';

import { noLimite } from '../pecas/noLimite';
import { DIAS_PADRAO, MAXIMO_DIAS, MAXIMO_PERCENTUAL, type Cartoes } from './cartoes';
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
        nome="debito.taxa"
        dica="0"
        ajuda="0% mantém exatamente o valor do negócio."
        valor={debito.taxa}
        aoMudar={(taxa) => aoMudar({ debito: { ...debito, taxa: noLimite(taxa, MAXIMO_PERCENTUAL) } })}
      />
      <TratamentoTaxa nome="debito" taxa={debito} aoMudar={(novo) => aoMudar({ debito: novo })} />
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
              nome="debitoAntecipacao"
              dica="0"
              valor={cartoes.debitoAntecipacao}
              aoMudar={(texto) => aoMudar({ debitoAntecipacao: noLimite(texto, MAXIMO_PERCENTUAL) })}
            />
          )}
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
