/*
 * Draws a card for each day of a week and turns every edit into a complete replacement day handed
 * to the caller. It holds no state of its own: the days and the open weekday arrive as props, and
 * changes leave through aoMudar and aoAbrir, so a tap shows once the caller renders again with new
 * props. Hours, the working switch and the break switch all pass through one small merge built per
 * day.
 */
import { StyleSheet, View } from 'react-native';

import { AVista } from '@/ui/pagina/AVista';
import { FormaInterruptor } from '@/ui/campos/Interruptor';
import { ParteFormulario } from '@/ui/campos/ParteFormulario';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { CartaoDia } from './CartaoDia';
import { CampoHoraDigitada, ParDeHoras } from './ParDeHoras';
import { campoDoDia, escalaDaSemana, HORAS_PADRAO, type CampoHoraDia, type DiaJornadaEditor } from './semana';

interface Props {
  dias: DiaJornadaEditor[];
  aoMudar: (dia: DiaJornadaEditor) => void;
  /** The weekday being edited. */
  aberto: number | null;
  aoAbrir: (dia: number | null) => void;
}

/** The seven days of a week with their shifts and breaks. */
export function EditorSemana({ dias, aoMudar, aberto, aoAbrir }: Props) {
  // Worked out once from the whole week and given to every card, so the cards are drawn against
  // the same scale.
  const escala = escalaDaSemana(dias);
  return (
    <View style={estilos.dias}>
      {dias.map((dia) => {
        // Spreads the changed fields over the day of this render, so the caller receives a whole
        // day. Two calls in one handler would both start from the same dia, and the second would
        // lack the first's change; put fields that change together in one call.
        const mudar = (campos: Partial<DiaJornadaEditor>) => aoMudar({ ...dia, ...campos });
        // A plain function that returns an element, not a component, so the fields aren't
        // remounted when it is created anew on each render. hora('Fim', 'hora_fim', true) shows
        // dia.hora_fim and sends back the day with only that field replaced; without the third
        // argument the field gets no hint.
        const hora = (rotulo: string, campo: CampoHoraDia, comDica = false) => (
          <CampoHoraDigitada
            rotulo={rotulo}
            valor={dia[campo]}
            aoMudar={(valor) => mudar({ [campo]: valor })}
            dica={comDica ? HORAS_PADRAO[campo] : undefined}
          />
        );
        // The quando value is false for a closed day and otherwise a text that depends on the
        // break, so it changes when the card opens and again when the break hours appear or go.
        // The day is serialised for valor, so a change in any of its fields gives a different
        // string.
        return (
          <ParteFormulario key={dia.dia_semana} nome={campoDoDia(dia)} valor={JSON.stringify(dia)}>
            <AVista quando={aberto === dia.dia_semana && (dia.intervalo_ativo ? 'com pausa' : 'sem pausa')}>
              <CartaoDia
                dia={dia}
                escala={escala}
                situacao={dia.ativo ? 'Trabalha' : 'Folga'}
                aberto={aberto === dia.dia_semana}
                aoAbrir={(abrir) => aoAbrir(abrir ? dia.dia_semana : null)}
                aoMudarAtivo={(ativo) => {
                  // Turning a day on also opens its card, to bring up its hours; turning it off
                  // leaves the open weekday alone and keeps the hours in the day.
                  mudar({ ativo });
                  if (ativo) aoAbrir(dia.dia_semana);
                }}
              >
                <View style={estilos.turno}>
                  <ParDeHoras seta>
                    {hora('Início', 'hora_inicio', true)}
                    {hora('Fim', 'hora_fim', true)}
                  </ParDeHoras>
                </View>
                <View style={estilos.pausa}>
                  <ChavePausa
                    ligada={dia.intervalo_ativo}
                    aoMudar={(intervalo_ativo) => mudar({ intervalo_ativo })}
                  />
                  {dia.intervalo_ativo && (
                    <View style={estilos.horasPausa}>
                      <ParDeHoras>
                        {hora('Saída', 'intervalo_inicio')}
                        {hora('Volta', 'intervalo_fim')}
                      </ParDeHoras>
                    </View>
                  )}
                </View>
              </CartaoDia>
            </AVista>
          </ParteFormulario>
        );
      })}
    </View>
  );
}

const TEXTO_PAUSA = 'Pausa que não poderá receber agendamentos.';

/**
 * The whole row is the switch: Toque takes the tap and asks for the opposite of ligada, while
 * FormaInterruptor gets no handler and only draws the state.
 */
function ChavePausa({ ligada, aoMudar }: { ligada: boolean; aoMudar: (ligada: boolean) => void }) {
  const titulo = ligada ? 'Intervalo ativo' : 'Sem intervalo';
  return (
    <Toque
      papel="switch"
      rotulo={titulo}
      accessibilityHint={TEXTO_PAUSA}
      marcado={ligada}
      onPress={() => aoMudar(!ligada)}
      style={estilos.linhaPausa}
    >
      <View style={estilos.textosPausa}>
        <Texto papel="rotulo">{titulo}</Texto>
        <Texto papel="rotuloCampo" peso={400}>
          {TEXTO_PAUSA}
        </Texto>
      </View>
      <FormaInterruptor ligado={ligada} />
    </Toque>
  );
}

const estilos = StyleSheet.create({
  dias: { gap: 8 },
  turno: { marginTop: 10 },
  pausa: {
    marginTop: 10,
    borderRadius: 18,
    paddingTop: 8,
    paddingBottom: 10,
    paddingHorizontal: 10,
    backgroundColor: cores.fundo,
  },
  linhaPausa: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 2 },
  textosPausa: { flex: 1, minWidth: 0 },
  horasPausa: { marginTop: 8 },
});
