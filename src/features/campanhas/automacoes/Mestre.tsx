/*
 * Shows the main switch for automatic messages, today's numbers from the preview and the key that
 * sends now. The switch follows ativo, while the figures for each type come from previa. Turning
 * the switch and pressing the key only call aoAlternar and aoEnviar; the result comes back as new
 * props.
 */
import { StyleSheet, View } from 'react-native';

import { AUTOMACOES_INFO, type PreviaRelacionamento } from '@/services/relacionamento';
import { Cartao } from '@/ui/pagina/Cartao';
import { Icone } from '@/ui/Icone';
import { Interruptor } from '@/ui/campos/Interruptor';
import { Pente } from '@/ui/Pente';
import { TeclaLarga } from '@/ui/teclas/TeclaLarga';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

/**
 * enviando marks the send key as busy and salvando disables it, so a send can't start from this
 * key while a save is still under way.
 */
interface Props {
  ativo: boolean;
  previa: PreviaRelacionamento;
  enviando: boolean;
  /** What is sent now could still be the old text. */
  salvando: boolean;
  aoAlternar: (ativo: boolean) => void;
  aoEnviar: () => void;
}

/** Everything on or off, what today brings, and the way to send it now. */
export function Mestre({ ativo, previa, enviando, salvando, aoAlternar, aoEnviar }: Props) {
  // A missing or unreadable count becomes 0, so the text shows “0/0” at worst and never NaN.
  const enviadas = Number(previa.enviados_hoje) || 0;
  // Also guards the bar below: 12 sent of 40 fills 0.3 of it, while a limit of 0 gives 0 instead
  // of dividing by zero.
  const limite = Number(previa.limite_diario) || 0;
  return (
    <Cartao
      titulo="Mensagens automáticas"
      apoio="O sistema envia sozinho pelo WhatsApp dentro das regras abaixo."
      aoLado={<Interruptor rotulo="Mensagens automáticas" ligado={ativo} aoMudar={aoAlternar} />}
    >
      <View style={estilos.hoje}>
        <View style={estilos.coluna}>
          <Texto papel="sobretitulo">Hoje</Texto>
          {AUTOMACOES_INFO.map(({ tipo, titulo }) => {
            // A type that is off, or absent from the preview, is dimmed and shows a dash. An
            // active one with no candidates shows “0”, so “nobody today” and “not running” stay
            // distinct.
            const doTipo = previa.por_tipo?.[tipo];
            return (
              <Texto key={tipo} papel="apoio" style={!doTipo?.ativo && estilos.apagada}>
                {`${titulo}: `}
                <Texto papel="apoio" peso={700} cor={cores.marinho}>
                  {doTipo?.ativo ? String(Number(doTipo.candidatos) || 0) : '—'}
                </Texto>
              </Texto>
            );
          })}
        </View>
        <View style={estilos.cresce}>
          <Texto papel="apoio">
            {'Enviadas hoje: '}
            <Texto papel="apoio" peso={700} cor={cores.marinho}>{`${enviadas}/${limite}`}</Texto>
          </Texto>
          <Pente altura={10} valor={limite ? enviadas / limite : 0} />
          <TeclaLarga
            texto="Enviar agora"
            icone="paper-plane-outline"
            corIcone={cores.destaque}
            ocupado={enviando}
            desabilitado={salvando}
            aoTocar={aoEnviar}
            style={estilos.enviar}
          />
        </View>
      </View>
      {ativo && previa.dentro_da_janela === false && (
        <View style={estilos.aviso}>
          <Icone nome="time-outline" tamanho={18} cor={tons.ambar.forte} />
          <Texto papel="apoio" peso={600} cor={tons.ambar.texto} style={estilos.cresce}>
            Fora do horário/dia de envio agora
          </Texto>
        </View>
      )}
    </Cartao>
  );
}

/**
 * With flexWrap on hoje, the minWidth of cresce decides when the right column drops below the
 * counts on a narrow screen. The notice about sending hours reuses cresce for its text; that
 * notice appears only when dentro_da_janela is exactly false, not when it is missing.
 */
const estilos = StyleSheet.create({
  hoje: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 16,
    borderRadius: 18,
    backgroundColor: cores.fundo,
    paddingVertical: 8,
    paddingLeft: 12,
    paddingRight: 10,
  },
  coluna: { gap: 1 },
  cresce: { flex: 1, minWidth: 130, gap: 4 },
  apagada: { opacity: 0.5 },
  enviar: { marginTop: 4 },
  aviso: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 8 },
});
