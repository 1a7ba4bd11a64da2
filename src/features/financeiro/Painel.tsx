import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Cartao } from '@/ui/Cartao';
import type { NomeIcone } from '@/ui/Icone';
import { Petala } from '@/ui/Petala';
import { tons, type Tom } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

interface Props {
  icone: NomeIcone;
  tom?: Tom;
  sobretitulo?: string;
  titulo: string;
  apoio?: string;
  children?: ReactNode;
}

/** A white card headed by a petal, its title and what it is about. */
export function Painel({ icone, tom = 'ciano', sobretitulo, titulo, apoio, children }: Props) {
  return (
    <Cartao>
      <View style={{ flexDirection: 'row', gap: 12 }}>
        <Petala icone={icone} fundo={tons[tom].palido} cor={tons[tom].forte} />
        <View style={{ flex: 1, minWidth: 0 }}>
          {sobretitulo ? (
            <Texto papel="sobretitulo" cor={tons[tom].texto}>
              {sobretitulo}
            </Texto>
          ) : null}
          <Texto papel="nome" titulo>
            {titulo}
          </Texto>
          {apoio ? <Texto papel="apoio">{apoio}</Texto> : null}
        </View>
      </View>
      {children}
    </Cartao>
  );
}
