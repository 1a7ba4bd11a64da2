/*
 * Edits the deposit that a booking asks for: none, a percentage or a fixed amount. The kind and
 * the value live in the parent's draft; just a counter of choices is kept here, to tell AVista
 * when to bring the field into view. Both kinds write the same sinalValor text, and one field at
 * most is on screen.
 */
import { useState, type Dispatch } from 'react';
import { View } from 'react-native';

import { CampoDinheiro } from '@/ui/campos/CampoDinheiro';
import { CampoNumero } from '@/ui/campos/CampoNumero';
import { AVista } from '@/ui/pagina/AVista';
import { Cartao } from '@/ui/pagina/Cartao';
import { Segmentos } from '@/ui/escolhas/Segmentos';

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
  const mudar = (sinalValor: string) => editar({ tipo: 'campos', campos: { sinalValor } });
  /** Counts the choices: each shows its field, and the opening of a stored service scrolls nowhere. */
  const [escolhas, setEscolhas] = useState(0);
  return (
    <Cartao titulo="Sinal de reserva" apoio="Opcional. Defina se o cliente precisa pagar um sinal.">
      <View style={{ gap: 8 }}>
        <Segmentos
          opcoes={TIPOS}
          escolhido={tipo}
          aoEscolher={(novo) => {
            // A new kind goes out as its own 'sinal' edit, while typing sends a 'campos' edit.
            editar({ tipo: 'sinal', valor: novo });
            // Going from "%" to "R$ fixo" leaves AVista mounted, so the changed number is what
            // signals the new choice.
            setEscolhas(escolhas + 1);
          }}
        />
        {tipo !== 'nenhum' && (
          <AVista quando={escolhas}>
            {tipo === 'percentual' && (
              <CampoNumero
                decimal
                nome="sinal"
                rotulo="Percentual do sinal (%)"
                dica="10"
                valor={valor}
                aoMudar={mudar}
              />
            )}
            {tipo === 'fixo' && (
              <CampoDinheiro
                nome="sinal"
                rotulo="Valor do sinal (R$)"
                prefixo=""
                dica="50,00"
                valor={valor}
                aoMudar={mudar}
              />
            )}
          </AVista>
        )}
      </View>
    </Cartao>
  );
}
