import { StyleSheet, View } from 'react-native';

import { abrirComprovante } from '@/services/abrirComprovante';
import { linkComprovanteDono } from '@/services/dono/parceiros';
import { TeclaLarga } from '@/ui/teclas/TeclaLarga';

import { useDono } from '../../contexto';

interface Props {
  tipo: 'comissao' | 'solicitacao';
  id: number;
}

/** The stored receipt of a payment: to look at, and to keep. */
export function BotoesComprovante({ tipo, id }: Props) {
  const { token } = useDono();
  const links = () => linkComprovanteDono(token, tipo, id);
  return (
    <View style={estilos.teclas}>
      <TeclaLarga
        reparte
        contorno
        texto="Ver comprovante"
        icone="attach"
        aoTocar={() => void abrirComprovante(links, 'visualizar')}
        style={estilos.larga}
      />
      <TeclaLarga
        reparte
        contorno
        texto="Baixar"
        icone="download-outline"
        aoTocar={() => void abrirComprovante(links, 'baixar')}
      />
    </View>
  );
}

const estilos = StyleSheet.create({
  teclas: { flexDirection: 'row', gap: 8, marginTop: 8 },
  larga: { flex: 1.5 },
});
