import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { FotoRegistro } from '@/components/FotoRegistro';
import type { VendaProduto } from '@/services/admin/produtos';
import { useTextoGrande } from '@/ui/larguras';
import { Texto } from '@/ui/Texto';

import { fotoDoProduto } from './produto';

interface Props {
  venda: VendaProduto;
  sobretitulo?: string;
  apoio: string;
  /** At the right: its state. */
  aoLado?: ReactNode;
}

/** The product of a sale or an order, and whose it is. */
export function CabecaVenda({ venda, sobretitulo, apoio, aoLado }: Props) {
  const nome = venda.produto_nome || 'Produto';
  const grande = useTextoGrande();
  return (
    <View style={estilos.cabeca}>
      <FotoRegistro registro={{ nome, foto_url: fotoDoProduto(venda) }} tipo="produto" tamanho={58} />
      <View style={estilos.textos}>
        {sobretitulo ? <Texto papel="sobretitulo">{sobretitulo}</Texto> : null}
        <Texto papel="nome">{nome}</Texto>
        <Texto papel="apoio">{apoio}</Texto>
        {grande && <View style={{ flexDirection: 'row', marginTop: 4 }}>{aoLado}</View>}
      </View>
      {!grande && aoLado && <View style={estilos.aoLado}>{aoLado}</View>}
    </View>
  );
}

const estilos = StyleSheet.create({
  // Beside a large amount the name would get a letter or two a line: then the amount goes below.
  cabeca: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', columnGap: 12, rowGap: 4 },
  textos: { flexGrow: 1, flexBasis: 100, minWidth: 0 },
  aoLado: { marginLeft: 'auto' },
});
