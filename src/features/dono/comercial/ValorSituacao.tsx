import { StyleSheet, View } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import { numeroSeguro } from '@/lib/valores';
import { Pilula } from '@/ui/pagina/Pilula';
import { tons, type Tom } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

interface Props {
  valor: unknown;
  /** Still to be paid. */
  aberto: boolean;
  situacao: { rotulo: string; tom: Tom };
}

/** At the right of a card: what it comes to, and how it stands. */
export const ValorSituacao = ({ valor, aberto, situacao: { rotulo, tom } }: Props) => (
  <View style={estilos.coluna}>
    <Texto papel="tituloCartao" cor={aberto ? tons.violeta.texto : undefined}>
      {formatarMoeda(numeroSeguro(valor))}
    </Texto>
    <Pilula texto={rotulo} tom={tom === 'cinza' ? undefined : tom} />
  </View>
);

const estilos = StyleSheet.create({ coluna: { alignItems: 'flex-end', gap: 4 } });
