/*
 * Lays out the top part shared by the client, professional and service cards: a name with a
 * supporting line on the left, the main amount on the right, and optionally a wrapping row of
 * smaller figures below. The main amount is turned into a number here, while the smaller figures
 * arrive already formatted.
 */
import { View } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import { numeroSeguro } from '@/lib/valores';
import { Figura } from '@/ui/pagina/Figura';
import { corDaFigura, cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

interface Props {
  nome: string;
  apoio: string;
  /**
   * Taken as unknown so that cards can hand over the server's field as it is; numeroSeguro runs
   * before both the colour and the format.
   */
  valor: unknown;
}

/** Whose figures these are, and the one that counts. */
export function CabecaCartao({ nome, apoio, valor }: Props) {
  return (
    <View style={{ flexDirection: 'row', alignItems: 'flex-start', gap: 12 }}>
      <View style={{ flex: 1, minWidth: 0 }}>
        <Texto papel="nome">{nome}</Texto>
        <Texto papel="apoio">{apoio}</Texto>
      </View>
      <Texto papel="nome" cor={corDaFigura(numeroSeguro(valor), tons.verde.texto)}>
        {formatarMoeda(numeroSeguro(valor))}
      </Texto>
    </View>
  );
}

/** The smaller figures below it, side by side. What was lost is red. */
export function FigurasCartao({
  figuras,
}: {
  /**
   * `rotulo` doubles as the React key, so labels within one card must differ.
   */
  figuras: readonly { rotulo: string; valor: string; perdido?: boolean }[];
}) {
  // Four figures ask for 40% each, so a third does not fit and they wrap two by two. Other counts
  // ask for 30%, which lets three share a row.
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginTop: 10 }}>
      {figuras.map(({ rotulo, valor, perdido }) => (
        <Figura
          key={rotulo}
          rotulo={rotulo}
          valor={valor}
          corValor={perdido ? cores.textoErro : undefined}
          style={{ flexBasis: figuras.length === 4 ? '40%' : '30%' }}
        />
      ))}
    </View>
  );
}
