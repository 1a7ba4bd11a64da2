import { StyleSheet, View } from 'react-native';

import { copiar } from '@/components/copiar';
import { tipoPix } from '@/lib/pix';
import { Icone } from '@/ui/Icone';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

interface Props {
  pix: {
    pix_tipo?: string | null;
    pix_chave?: string | null;
    pix_nome_titular?: string | null;
    pix_banco?: string | null;
  };
  /** Said where there is no key. */
  falta: string;
}

/** Where a partner is paid; a tap copies the key. */
export function LinhaPix({ pix: { pix_tipo, pix_chave, pix_nome_titular, pix_banco }, falta }: Props) {
  if (!pix_chave) {
    return (
      <View style={estilos.linha}>
        <Icone nome="wallet-outline" tamanho={20} cor={cores.sutil} />
        <Texto papel="apoio" style={estilos.textos}>
          {falta}
        </Texto>
      </View>
    );
  }
  const titular = [pix_nome_titular || 'Titular não informado', pix_banco].filter(Boolean).join(' · ');
  return (
    <Toque
      rotulo={`Copiar chave Pix, ${tipoPix(pix_tipo)}: ${pix_chave}`}
      onPress={() => void copiar(pix_chave, 'Chave Pix copiada.')}
      style={estilos.linha}
    >
      <Icone nome="wallet-outline" tamanho={20} cor={tons.verde.forte} />
      <View style={estilos.textos}>
        <Texto papel="rotulo" linhas={2}>{`${tipoPix(pix_tipo)}: ${pix_chave}`}</Texto>
        <Texto papel="apoio">{`${titular} · toque para copiar`}</Texto>
      </View>
    </Toque>
  );
}

const estilos = StyleSheet.create({
  linha: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 10, marginTop: 6 },
  textos: { flex: 1, minWidth: 0 },
});
