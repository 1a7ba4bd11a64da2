/*
 * Edits the rules on when automatic messages may go out and how many, inside a group that folds.
 * Closed, it sums itself up in one line: the chosen days, or a note that edits are unsaved. Values
 * come from config, and each change leaves through aoMudar with just the field that changed.
 * Whether the group is open is held by the parent too.
 */
import { StyleSheet, View } from 'react-native';

import { mascararHora } from '@/lib/datas';
import { alternar } from '@/lib/valores';
import type { ConfiguracaoRelacionamento } from '@/services/relacionamento';
import { Campo } from '@/ui/campos/Campo';
import { CampoNumero } from '@/ui/campos/CampoNumero';
import { GrupoDobrado } from '@/ui/pagina/GrupoDobrado';
import { LadoALado } from '@/ui/pagina/LadoALado';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

/**
 * The position is the day's number, Sunday 0 to Saturday 6, the same count as Date.getDay.
 * dias_semana stores these numbers, so reordering the names would change the meaning of saved
 * rules.
 */
const DIAS = ['Dom', 'Seg', 'Ter', 'Qua', 'Qui', 'Sex', 'Sáb'] as const;

interface Props {
  config: ConfiguracaoRelacionamento;
  /** They hold edits that haven't been saved: those aren't in force. */
  editadas: boolean;
  aberto: boolean;
  aoAbrir: (aberto: boolean) => void;
  /**
   * ativo is left out of the type, so the main switch can't be changed by way of the rules.
   */
  aoMudar: (campos: Partial<Omit<ConfiguracaoRelacionamento, 'ativo'>>) => void;
}

/** When messages may go out, and how many. */
export function Regras({ config, editadas, aberto, aoAbrir, aoMudar }: Props) {
  const { janela_inicio, janela_fim, limite_diario, intervalo_min_dias, dias_semana } = config;
  // Sorting keeps the days in week order whatever the order of the taps: adding 2 to [1, 3, 5]
  // gives [1, 2, 3, 5], and tapping 3 in that list takes it out again.
  const alternarDia = (dia: number) =>
    aoMudar({
      dias_semana: alternar(dias_semana, dia).sort((a, b) => a - b),
    });
  // The closed summary walks DIAS and keeps the chosen positions, so [1, 2] reads “Seg, Ter” and
  // an empty list “Nenhum dia escolhido”. Both hours pass through mascararHora at each keystroke,
  // so config holds the masked text. The number fields send Number of their text, which makes an
  // empty one 0.
  return (
    <GrupoDobrado
      icone="options-outline"
      titulo="Regras de envio"
      {...(editadas && !aberto
        ? { resumo: 'Alterações não salvas', corResumo: tons.ambar.texto }
        : {
            resumo: DIAS.filter((_, dia) => dias_semana.includes(dia)).join(', ') || 'Nenhum dia escolhido',
          })}
      aberto={aberto}
      aoMudar={aoAbrir}
    >
      <View style={estilos.campos}>
        <LadoALado>
          <Campo
            keyboardType="number-pad"
            rotulo="Enviar a partir de"
            valor={janela_inicio}
            aoMudar={(texto) => aoMudar({ janela_inicio: mascararHora(texto) })}
            style={estilos.metade}
          />
          <Campo
            keyboardType="number-pad"
            rotulo="Até"
            valor={janela_fim}
            aoMudar={(texto) => aoMudar({ janela_fim: mascararHora(texto) })}
            style={estilos.metade}
          />
        </LadoALado>
        <CampoNumero
          rotulo="Máximo por dia"
          valor={String(limite_diario)}
          aoMudar={(texto) => aoMudar({ limite_diario: Number(texto) })}
        />
        <CampoNumero
          rotulo="Intervalo por cliente (dias)"
          valor={String(intervalo_min_dias)}
          aoMudar={(texto) => aoMudar({ intervalo_min_dias: Number(texto) })}
        />
        <Texto papel="subrotulo">Dias de envio</Texto>
        <View style={estilos.dias}>
          {DIAS.map((nome, dia) => {
            // Drives the checkbox state, the fill and the text colour together, so what is seen
            // and what is read aloud match.
            const escolhido = dias_semana.includes(dia);
            return (
              <Toque
                key={nome}
                papel="checkbox"
                rotulo={nome}
                marcado={escolhido}
                onPress={() => alternarDia(dia)}
                style={[estilos.dia, escolhido && estilos.escolhido]}
              >
                <Texto
                  papel="pilula"
                  cor={escolhido ? cores.branco : cores.apoio}
                  maxFontSizeMultiplier={1.1}
                >
                  {nome}
                </Texto>
              </Toque>
            );
          })}
        </View>
      </View>
    </GrupoDobrado>
  );
}

/**
 * Seven boxes with flex 1 share one row in equal widths, which is why the day names cap their font
 * scaling at 1.1. escolhido must follow dia in the style array to override its colours.
 */
const estilos = StyleSheet.create({
  campos: { gap: 10 },
  metade: { flex: 1 },
  dias: { flexDirection: 'row', gap: 4 },
  dia: {
    flex: 1,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    borderWidth: 2,
    borderColor: cores.linhaChip,
    backgroundColor: cores.cartao,
  },
  escolhido: { backgroundColor: cores.marinho, borderColor: cores.marinho },
});
