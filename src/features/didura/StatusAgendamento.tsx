/*
 * Turns an appointment's status into a label, an icon and colours, and draws them as one small
 * line. The lookup is exported apart from the component, so other views can use the same
 * appearance without the line.
 */
import { StyleSheet, View } from 'react-native';

import { Icone, type NomeIcone } from '@/ui/Icone';
import { Texto } from '@/ui/Texto';
import { tons, type CoresTom } from '@/ui/tema';

import { normalizarStatus } from './formatos';

interface Aparencia {
  rotulo: string;
  icone: NomeIcone;
  cores: CoresTom;
}

/**
 * One object for both spellings below, with and without the accent, so the two can't come to look
 * different.
 */
const CONCLUIDO: Aparencia = { rotulo: 'Concluído', icone: 'checkmark-done', cores: tons.azul };
const APARENCIAS: Record<string, Aparencia> = {
  confirmado: { rotulo: 'Confirmado', icone: 'checkmark-circle', cores: tons.verde },
  cancelado: { rotulo: 'Cancelado', icone: 'close-circle', cores: tons.vermelho },
  concluido: CONCLUIDO,
  concluído: CONCLUIDO,
};
const DIDURADO: Aparencia = { rotulo: 'Didurado', icone: 'time', cores: tons.ambar };

/** How a status looks: every open one that isn't confirmed shows as "Didurado". */
export function aparenciaStatus(status: string | null | undefined): Aparencia {
  const chave = normalizarStatus(status);
  // Looks at own keys only: a status such as "constructor" would otherwise find an inherited
  // property instead of falling back to DIDURADO.
  return Object.hasOwn(APARENCIAS, chave) ? APARENCIAS[chave]! : DIDURADO;
}

export function StatusAgendamento({ status }: { status: string | null | undefined }) {
  const { rotulo, icone, cores } = aparenciaStatus(status);
  return (
    <View style={estilos.linha}>
      <Icone nome={icone} tamanho={13} cor={cores.texto} />
      <Texto papel="status" cor={cores.texto}>
        {rotulo}
      </Texto>
    </View>
  );
}

const estilos = StyleSheet.create({
  linha: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
