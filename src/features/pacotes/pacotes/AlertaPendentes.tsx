import { StyleSheet, View } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import type { PacoteCliente } from '@/services/admin/pacotes';
import { Icone } from '@/ui/Icone';
import { Petala } from '@/ui/Petala';
import { raios, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/Toque';

import { comprasPendentes, somarSaldos, textoAguardando } from './contratos';

interface Props {
  compras: readonly PacoteCliente[] | null;
  aoTocar: () => void;
}

/** Money that clients still owe for packages, and the way to it. */
export function AlertaPendentes({ compras, aoTocar }: Props) {
  const pendentes = comprasPendentes(compras);
  if (!pendentes.length) return null;
  const total = formatarMoeda(somarSaldos(pendentes));
  return (
    <Toque
      rotulo={`${pendentes.length} contratos aguardando recebimento. Saldo pendente ${total}.`}
      onPress={aoTocar}
      style={estilos.alerta}
    >
      <Petala icone="wallet-outline" fundo={tons.ambar.fundo} cor={tons.ambar.texto} />
      <View style={estilos.textos}>
        <Texto papel="sobretitulo" cor={tons.ambar.texto}>
          RECEBIMENTOS PENDENTES
        </Texto>
        <Texto papel="tituloCartao">{textoAguardando(pendentes.length)}</Texto>
        <Texto papel="apoio">
          {`${total} ${pendentes.length === 1 ? 'pendente' : 'pendentes'} · Toque para conferir`}
        </Texto>
      </View>
      <Icone nome="chevron-forward" tamanho={20} cor={tons.ambar.texto} />
    </Toque>
  );
}

const estilos = StyleSheet.create({
  alerta: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: raios.cartao,
    borderWidth: 1,
    borderColor: tons.ambar.linha,
    backgroundColor: tons.ambar.palido,
  },
  textos: { flex: 1, minWidth: 0 },
});
