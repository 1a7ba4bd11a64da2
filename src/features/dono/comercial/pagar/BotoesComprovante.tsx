/*
 * Shows two buttons for a payment's stored receipt, one to view it and one to download it. Both
 * run through the same single-action hook, and the last action tapped decides which of them shows
 * as busy.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useAcaoUnica } from '@/lib/useAcaoUnica';
import { abrirComprovante } from '@/services/abrirComprovante';
import { linkComprovanteDono } from '@/services/dono/parceiros';
import { TeclaLarga } from '@/ui/teclas/TeclaLarga';

import { useDono } from '../../contexto';

interface Props {
  tipo: 'comissao' | 'solicitacao';
  id: number;
}

type Acao = 'visualizar' | 'baixar';

/** The stored receipt of a payment: to look at, and to keep. */
export function BotoesComprovante({ tipo, id }: Props) {
  const { token } = useDono();
  const [ultima, setUltima] = useState<Acao>();
  const [abrir, abrindo] = useAcaoUnica((acao: Acao) => {
    setUltima(acao);
    return abrirComprovante(() => linkComprovanteDono(token, tipo, id), acao);
  });
  // While 'baixar' runs, its own button is ocupado and 'visualizar' is desabilitado. With nothing
  // running both flags are false on both buttons, whatever ultima still holds from before.
  const tecla = (acao: Acao) => ({
    reparte: true,
    contorno: true,
    ocupado: abrindo && ultima === acao,
    desabilitado: abrindo && ultima !== acao,
    aoTocar: () => void abrir(acao),
  });
  return (
    <View style={estilos.teclas}>
      <TeclaLarga {...tecla('visualizar')} texto="Ver comprovante" icone="attach" style={estilos.larga} />
      <TeclaLarga {...tecla('baixar')} texto="Baixar" icone="download-outline" />
    </View>
  );
}

const estilos = StyleSheet.create({
  teclas: { flexDirection: 'row', gap: 8, marginTop: 8 },
  larga: { flex: 1.5 },
});
