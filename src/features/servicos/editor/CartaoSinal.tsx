import type { Dispatch } from 'react';
import { View } from 'react-native';

import { CampoDinheiro } from '@/ui/CampoDinheiro';
import { CampoNumero } from '@/ui/CampoNumero';
import { Cartao } from '@/ui/Cartao';
import { Segmentos } from '@/ui/Segmentos';

import type { EdicaoServico, SinalTipo } from './rascunho';

const TIPOS: readonly { valor: SinalTipo; texto: string }[] = [
  { valor: 'nenhum', texto: 'Nenhum' },
  { valor: 'percentual', texto: '%' },
  { valor: 'fixo', texto: 'R$ fixo' },
];

interface Props {
  tipo: SinalTipo;
  valor: string;
  editar: Dispatch<EdicaoServico>;
}

export function CartaoSinal({ tipo, valor, editar }: Props) {
  const CampoSinal = tipo === 'percentual' ? CampoNumero : CampoDinheiro;
  return (
    <Cartao titulo="Sinal de reserva" apoio="Opcional. Defina se o cliente precisa pagar um sinal.">
      <View style={{ gap: 8 }}>
        <Segmentos
          opcoes={TIPOS}
          escolhido={tipo}
          aoEscolher={(novo) => editar({ tipo: 'sinal', valor: novo })}
        />
        {tipo !== 'nenhum' && (
          <CampoSinal
            nome="sinal"
            valor={valor}
            aoMudar={(sinalValor) => editar({ tipo: 'campos', campos: { sinalValor } })}
            {...(tipo === 'percentual'
              ? { decimal: true, rotulo: 'Percentual do sinal (%)', dica: '10' }
              : { prefixo: '', rotulo: 'Valor do sinal (R$)', dica: '50,00' })}
          />
        )}
      </View>
    </Cartao>
  );
}
