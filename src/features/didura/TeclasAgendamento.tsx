import { StyleSheet, View } from 'react-native';

import type { Diduramento } from '@/services/admin/agenda';
import { Icone, type NomeIcone } from '@/ui/Icone';
import { useEstreita } from '@/ui/larguras';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';
import { cores, tons } from '@/ui/tema';

import { agendamentoFechado, chaveStatus } from './agendamento';
import { sinalAguardado } from './cartao';
import { useComecou } from './useComecou';

/** What can be done with an appointment, from its card and from its detail. */
export interface AcoesAgendamento {
  verDetalhe: (agendamento: Diduramento) => void;
  verPersonalizacao: (agendamento: Diduramento) => void;
  abrirWhatsapp: (agendamento: Diduramento) => void;
  abrirFicha: (agendamento: Diduramento) => void;
  confirmar: (agendamento: Diduramento) => void;
  cancelar: (agendamento: Diduramento) => void;
  concluir: (agendamento: Diduramento) => void;
  /** Absent for a role that can't move appointments. */
  reagendar?: (agendamento: Diduramento) => void;
}

/** They read the appointment again before they open anything. */
export type TeclaQueAbre = 'Concluir' | 'Reagendar';

interface Props {
  agendamento: Diduramento;
  acoes: AcoesAgendamento;
  /** The next appointment: filled keys, and its next step in navy. */
  destaque?: boolean;
  /**
   * A status change or a conclusion of this appointment is being sent; or the key whose window is on its way. "parado":
   * they rest, and nothing is on its way.
   */
  ocupado: boolean | TeclaQueAbre | 'parado';
}

export function TeclasAgendamento({ agendamento, acoes, destaque = false, ocupado }: Props) {
  // Four labels side by side: on a narrow phone there is no room for them to grow.
  const crescer = useEstreita() ? 1.05 : 1.25;
  const comecou = useComecou(agendamento);
  if (agendamentoFechado(agendamento)) return null;
  const confirmado = chaveStatus(agendamento) === 'confirmado';
  const comSinal = sinalAguardado(agendamento);
  const tecla = (
    texto: string,
    icone: NomeIcone,
    acao: (alvo: Diduramento) => void,
    aparencia: Aparencia = 'comum',
  ) => (
    <Tecla
      texto={texto}
      icone={icone}
      aparencia={aparencia}
      cheia={destaque}
      crescer={crescer}
      espera={typeof ocupado === 'string' ? texto === ocupado : ocupado && acao !== acoes.reagendar}
      desabilitada={ocupado !== false}
      aoTocar={() => acao(agendamento)}
    />
  );
  return (
    <View style={estilos.teclas}>
      {confirmado ? (
        <View style={estilos.tecla}>
          <Icone nome="checkmark" tamanho={18} cor={tons.verde.texto} />
          <Texto papel="tecla" cor={tons.verde.texto} linhas={1} maxFontSizeMultiplier={crescer}>
            Confirmado
          </Texto>
        </View>
      ) : comSinal ? (
        tecla('Confirmar sinal', 'cash-outline', acoes.confirmar, comecou ? 'sinalQuieto' : 'sinal')
      ) : (
        tecla('Confirmar', 'checkmark', acoes.confirmar, comecou ? 'comum' : 'proxima')
      )}
      {acoes.reagendar && tecla('Reagendar', 'calendar-outline', acoes.reagendar)}
      {/* Not before its hour: the one dark key in view would conclude the next client for the one just served. */}
      {tecla('Concluir', 'checkmark-done', acoes.concluir, comecou ? 'proxima' : 'comum')}
      {tecla('Cancelar', 'close-circle', acoes.cancelar, 'perigo')}
    </View>
  );
}

type Aparencia = 'comum' | 'proxima' | 'sinal' | 'sinalQuieto' | 'perigo';

interface TeclaProps {
  texto: string;
  icone: NomeIcone;
  aparencia: Aparencia;
  cheia: boolean;
  crescer: number;
  espera: boolean;
  desabilitada: boolean;
  aoTocar: () => void;
}

function Tecla({ texto, icone, aparencia, cheia, crescer, espera, desabilitada, aoTocar }: TeclaProps) {
  const sinal = aparencia === 'sinal' || aparencia === 'sinalQuieto';
  const marinho = cheia && (aparencia === 'proxima' || aparencia === 'sinal');
  const cor = marinho
    ? cores.branco
    : sinal
      ? tons.ambar.texto
      : cheia || aparencia === 'proxima'
        ? cores.marinho
        : cores.apoioForte;
  return (
    <Toque
      rotulo={texto}
      desabilitado={desabilitada}
      ocupado={espera}
      onPress={aoTocar}
      style={[
        estilos.tecla,
        cheia && { backgroundColor: cores.quieto },
        aparencia === 'proxima' && { backgroundColor: cores.proximoPasso },
        sinal && { flex: 1.5 },
        aparencia === 'sinal' && { backgroundColor: tons.ambar.fundo },
        marinho && { backgroundColor: cores.marinho },
        desabilitada && { opacity: 0.55 },
      ]}
    >
      <Icone
        nome={espera ? 'hourglass-outline' : icone}
        tamanho={18}
        cor={aparencia === 'perigo' ? tons.vermelho.texto : cor}
      />
      <Texto papel="tecla" cor={cor} linhas={1} maxFontSizeMultiplier={crescer}>
        {espera ? '...' : texto}
      </Texto>
    </Toque>
  );
}

const estilos = StyleSheet.create({
  teclas: { flexDirection: 'row', gap: 6, marginTop: 8 },
  tecla: { flex: 1, height: 44, borderRadius: 14, alignItems: 'center', justifyContent: 'center', gap: 1 },
});
