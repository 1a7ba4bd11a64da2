/*
 * Turns what is known of one row into at most three keys, and hands the one tapped to `aoAgir` as
 * 'baixar', 'editar' or 'excluir'; nothing is settled or removed here. The parent owns
 * `processando`, which disables all the keys while it is true. The only state kept here is whether
 * this row's "Editar" was the key tapped, so that it alone shows as busy.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icone } from '@/ui/Icone';
import { TeclaCartao } from '@/ui/teclas/TeclaCartao';
import { cores, raios, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import type { LinhaFinanceira } from '../modelo/linha';
import type { AcaoLinha } from '../useAcoesFinanceiras';

interface Props {
  linha: LinhaFinanceira;
  urgente: boolean;
  processando: boolean;
  aoAgir: (acao: AcaoLinha) => void;
}

/** To settle an item, and to change or remove it where it is a record of its own. */
export function TeclasFinanceiras({ linha, urgente, processando, aoAgir }: Props) {
  const { baixa, textoBaixa, editavel } = linha;
  // Every row rests while one is worked on; only its own key turns.
  const [abrindo, setAbrindo] = useState(false);
  // Setting state while rendering makes React render again at once, so the busy mark is gone
  // before anything is painted. The condition turns false after the first pass, which keeps this
  // from looping.
  if (abrindo && !processando) setAbrindo(false);
  // Has to stay below `useState`: a return above it would change the number of hooks between
  // renders.
  if (!baixa && !editavel) return null;
  const recebe = baixa === 'receber' || baixa === 'produto' || baixa === 'pacote';
  // `urgente` is asked first, here and in the background below, because white text belongs on the
  // solid green.
  const cor = urgente ? cores.branco : recebe ? tons.verde.texto : cores.marinho;
  // A text of 22 characters still gets 'subrotulo'; one of 23 gets 'pilula'.
  const longo = textoBaixa.length > 22;
  return (
    <View style={[estilos.teclas, !baixa && estilos.soltas]}>
      {baixa && (
        <Toque
          rotulo={textoBaixa}
          desabilitado={processando}
          onPress={() => aoAgir('baixar')}
          style={[
            estilos.baixa,
            { backgroundColor: urgente ? tons.verde.texto : recebe ? tons.verde.palido : cores.proximoPasso },
            processando && estilos.parada,
          ]}
        >
          <Icone nome={recebe ? 'cash-outline' : 'checkmark'} tamanho={18} cor={cor} />
          <Texto papel={longo ? 'pilula' : 'subrotulo'} cor={cor} centro linhas={2} style={estilos.texto}>
            {textoBaixa}
          </Texto>
        </Toque>
      )}
      {editavel && (
        <>
          <TeclaCartao
            texto="Editar"
            icone="create-outline"
            ocupado={abrindo}
            desabilitado={processando}
            aoTocar={() => {
              // Lasts only if `aoAgir` raises `processando` in the same batch of updates;
              // otherwise the next render clears it.
              setAbrindo(true);
              aoAgir('editar');
            }}
            style={estilos.editar}
          />
          <TeclaCartao
            texto="Excluir"
            icone="trash-outline"
            soIcone
            cor={cores.textoErro}
            desabilitado={processando}
            aoTocar={() => aoAgir('excluir')}
          />
        </>
      )}
    </View>
  );
}

const estilos = StyleSheet.create({
  teclas: { flexDirection: 'row', gap: 4, marginTop: 10 },
  soltas: { marginTop: 4, justifyContent: 'flex-end' },
  baixa: {
    flex: 1,
    minWidth: 0,
    minHeight: 44,
    borderRadius: raios.tecla,
    paddingVertical: 4,
    paddingHorizontal: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
  },
  parada: { opacity: 0.4 },
  texto: { flexShrink: 1 },
  editar: { flex: 0, flexBasis: 52 },
});
