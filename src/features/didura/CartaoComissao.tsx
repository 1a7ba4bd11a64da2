import { StyleSheet, View } from 'react-native';

import { Cartao } from '@/ui/Cartao';
import { Gradiente } from '@/ui/Gradiente';
import { Petala } from '@/ui/Petala';
import { Rodinha } from '@/ui/Rodinha';
import { Texto } from '@/ui/Texto';
import { cores, espaco } from '@/ui/tema';

import type { FigurasComissao } from './comissao';
import { formatarMoeda } from './formatos';

interface Props {
  comissao: FigurasComissao;
  carregando: boolean;
}

/** What the professional has earned this month. */
export function CartaoComissao({ comissao, carregando }: Props) {
  return (
    <Cartao style={estilos.cartao}>
      <View style={estilos.cabeca}>
        <Petala icone={carregando ? undefined : 'wallet-outline'} tamanho={36}>
          <Rodinha tamanho={18} cor={cores.iconeEscolhido} />
        </Petala>
        <Texto papel="tituloCartao" titulo>
          Comissões
        </Texto>
      </View>
      <View style={estilos.figuras}>
        <View style={estilos.figura}>
          <Texto papel="dica">A receber</Texto>
          <Texto papel="tituloCartao" encolher>
            {formatarMoeda(comissao.aReceber)}
          </Texto>
        </View>
        <View style={estilos.figura}>
          <Gradiente tipo="hero" style={StyleSheet.absoluteFill} />
          <Texto papel="dica" cor={cores.apoioHero}>
            Recebido
          </Texto>
          <Texto papel="tituloCartao" encolher>
            {formatarMoeda(comissao.recebido)}
          </Texto>
        </View>
      </View>
    </Cartao>
  );
}

const estilos = StyleSheet.create({
  cartao: { marginTop: 8, marginHorizontal: espaco.tela, padding: 11, borderRadius: 20 },
  cabeca: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  figuras: { flexDirection: 'row', gap: 8, marginTop: 8 },
  figura: {
    flex: 1,
    minWidth: 0,
    overflow: 'hidden',
    borderRadius: 14,
    paddingVertical: 6,
    paddingHorizontal: 10,
    backgroundColor: cores.fundo,
  },
});
