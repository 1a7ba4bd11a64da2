/*
 * Lets the user pick one day from a month grid laid over the screen. The month on view is the only
 * state here; the chosen day belongs to the parent, which receives it through `aoEscolher` just
 * before the window is told to close. Days travel as text such as 2026-03-08, and are compared and
 * cut as strings.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { formatarData } from '@/lib/datas';
import { Botao } from '@/ui/Botao';
import type { PropsJanela } from '@/ui/Janela';
import { Sobreposicao } from '@/ui/Sobreposicao';
import { Tecla } from '@/ui/Tecla';
import { cores, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/Toque';

import { mesDe, nomeDoMes, outroMes, semanasDoMes } from './calendario';

interface Props extends PropsJanela {
  titulo: string;
  valor: string;
  hoje: string;
  aoEscolher: (dia: string) => void;
}

/**
 * Sunday comes first, so the weeks from `semanasDoMes` have to start on Sunday too. Q and S
 * repeat, which is why the index is the key and not the letter.
 */
const INICIAIS = ['D', 'S', 'T', 'Q', 'Q', 'S', 'S'];

/** A day out of a month. Any day will do. */
export function CalendarioMes({ titulo, valor, hoje, aoEscolher, visivel, aoFechar, aoSumir }: Props) {
  // Worked out from the value on the first render only. The arrows then move the month freely, and
  // a later change of `valor` does not pull it back.
  const [mes, setMes] = useState(() => mesDe(valor, hoje));
  // The days of the grid and the button for today both end here. Today can be chosen whatever
  // month is on view.
  const escolher = (dia: string) => {
    aoEscolher(dia);
    aoFechar();
  };
  return (
    <Sobreposicao rotulo={titulo} lugar="centro" visivel={visivel} aoPedirFechar={aoFechar} aoSumir={aoSumir}>
      <View style={estilos.lugar}>
        <View style={estilos.cartao} accessibilityViewIsModal>
          <View style={estilos.cabeca}>
            <Tecla rotulo="Mês anterior" icone="chevron-back" aoTocar={() => setMes(outroMes(mes, -1))} />
            <View style={estilos.titulo} accessibilityLiveRegion="polite">
              <Texto papel="sobretitulo" centro>
                {titulo}
              </Texto>
              <Texto papel="nome" centro encolher>
                {nomeDoMes(mes)}
              </Texto>
            </View>
            <Tecla
              rotulo="Próximo mês"
              icone="chevron-forward"
              canto="baixoEsquerda"
              aoTocar={() => setMes(outroMes(mes, 1))}
            />
          </View>
          <View style={estilos.semana} aria-hidden>
            {INICIAIS.map((inicial, i) => (
              <Texto key={i} papel="pilula" cor={cores.apoio} centro style={estilos.celula}>
                {inicial}
              </Texto>
            ))}
          </View>
          {semanasDoMes(mes).map((semana, i) => (
            <View key={i} style={estilos.semana}>
              {semana.map((dia, j) =>
                dia ? (
                  <Dia
                    key={dia}
                    dia={dia}
                    escolhido={dia === valor}
                    ehHoje={dia === hoje}
                    aoTocar={() => escolher(dia)}
                  />
                ) : (
                  <View key={j} style={estilos.celula} />
                ),
              )}
            </View>
          ))}
          <Botao
            variante="pequeno"
            icone="calendar-outline"
            texto="Usar hoje"
            aoTocar={() => escolher(hoje)}
            style={estilos.usarHoje}
          />
        </View>
      </View>
    </Sobreposicao>
  );
}

interface PropsDia {
  dia: string;
  escolhido: boolean;
  ehHoje: boolean;
  aoTocar: () => void;
}

/**
 * One day's cell. Its spoken label is the whole date, with ", hoje" added for today, since the
 * bare number says neither the month nor that.
 */
function Dia({ dia, escolhido, ehHoje, aoTocar }: PropsDia) {
  // Later styles win, so a chosen day that is also today takes the navy border. The border is
  // there on every day, transparent when unused, so choosing one shifts nothing. For the number,
  // 2026-03-08 is cut to "08" and becomes 8.
  return (
    <Toque
      rotulo={`${formatarData(dia)}${ehHoje ? ', hoje' : ''}`}
      escolhido={escolhido}
      onPress={aoTocar}
      style={[
        estilos.celula,
        estilos.dia,
        ehHoje && estilos.hoje,
        escolhido && { backgroundColor: cores.marinho, borderColor: cores.marinho },
      ]}
    >
      <Texto papel="campo" peso={escolhido || ehHoje ? 700 : 500} cor={escolhido ? cores.branco : undefined}>
        {Number(dia.slice(8))}
      </Texto>
    </Toque>
  );
}

/**
 * Each cell, blank or not, is a seventh of the row, about 14.29%, which keeps the days under their
 * initials. With `box-none` the centring layer takes no touches itself, so those around the card
 * reach what lies behind.
 */
const estilos = StyleSheet.create({
  lugar: { flex: 1, justifyContent: 'center', alignItems: 'center', padding: 16, pointerEvents: 'box-none' },
  cartao: {
    width: '100%',
    maxWidth: 400,
    borderRadius: raios.dialogo,
    backgroundColor: cores.cartao,
    padding: 12,
  },
  cabeca: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 8 },
  titulo: { flex: 1, minWidth: 0 },
  semana: { flexDirection: 'row' },
  celula: { width: `${100 / 7}%` },
  dia: {
    height: 44,
    borderRadius: raios.tecla,
    borderWidth: 2,
    borderColor: 'transparent',
    alignItems: 'center',
    justifyContent: 'center',
  },
  hoje: { borderColor: cores.linhaEscolhido },
  usarHoje: { marginTop: 8 },
});
