import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { mesDe, nomeDoMes, outroMes, semanasDoMes } from '@/lib/calendario';
import { formatarData, hojeLocal } from '@/lib/datas';
import { comMaiuscula } from '@/lib/texto';

import { Botao } from '../teclas/Botao';
import { Folha } from '../janelas/Folha';
import type { PropsJanela } from '../janelas/Janela';
import { Tecla } from '../teclas/Tecla';
import { cores, raios } from '../tema';
import { Texto } from '../Texto';
import { Toque } from '../teclas/Toque';

export interface EscolhaDia {
  titulo: string;
  /** 'YYYY-MM-DD'. */
  valor: string;
  aoEscolher: (dia: string) => void;
  /** "Março De 2026" in place of "março de 2026", and the title alike. */
  iniciaisMaiusculas?: boolean;
  /** With a key for today, below the month. */
  usarHoje?: boolean;
}

const INICIAIS = ['D', 'S', 'T', 'Q', 'Q', 'S', 'S'];

const comIniciais = (texto: string) => texto.split(' ').map(comMaiuscula).join(' ');

/** A day out of a month. Any day will do. */
export function CalendarioMes({
  titulo,
  valor,
  aoEscolher,
  iniciaisMaiusculas,
  usarHoje,
  ...janela
}: EscolhaDia & PropsJanela) {
  const hoje = hojeLocal();
  const [mes, setMes] = useState(() => mesDe(valor, hoje));
  const escolher = (dia: string) => {
    aoEscolher(dia);
    janela.aoFechar();
  };
  return (
    <Folha
      {...janela}
      semPerda
      sobretitulo="Calendário"
      titulo={iniciaisMaiusculas ? comIniciais(titulo) : titulo}
    >
      <View style={estilos.barra}>
        <Tecla rotulo="Mês anterior" icone="chevron-back" aoTocar={() => setMes(outroMes(mes, -1))} />
        <Texto papel="nome" centro accessibilityLiveRegion="polite" style={estilos.mes}>
          {iniciaisMaiusculas ? comIniciais(nomeDoMes(mes)) : nomeDoMes(mes)}
        </Texto>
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
      <View style={estilos.semanas}>
        {semanasDoMes(mes).map((semana, i) => (
          <View key={i} style={estilos.semana}>
            {semana.map((dia, j) =>
              dia ? (
                <Toque
                  key={dia}
                  rotulo={`${formatarData(dia)}${dia === hoje ? ', hoje' : ''}`}
                  escolhido={dia === valor}
                  onPress={() => escolher(dia)}
                  style={[
                    estilos.celula,
                    estilos.dia,
                    dia === hoje && estilos.hoje,
                    dia === valor && estilos.escolhido,
                  ]}
                >
                  <Texto papel="campo" peso={dia === valor || dia === hoje ? 700 : 500}>
                    {Number(dia.slice(8))}
                  </Texto>
                </Toque>
              ) : (
                <View key={j} style={estilos.celula} />
              ),
            )}
          </View>
        ))}
      </View>
      {usarHoje && (
        <Botao
          variante="pequeno"
          icone="calendar-outline"
          texto="Usar hoje"
          aoTocar={() => escolher(hoje)}
          style={estilos.usarHoje}
        />
      )}
    </Folha>
  );
}

const estilos = StyleSheet.create({
  barra: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 6 },
  mes: { flex: 1 },
  semana: { flexDirection: 'row' },
  /** Room for six, so that the keys above stay under the finger from month to month. */
  semanas: { minHeight: 6 * 44 },
  celula: { width: `${100 / 7}%` },
  dia: {
    height: 44,
    borderRadius: raios.tecla,
    borderWidth: 2,
    borderColor: 'transparent',
    alignItems: 'center',
    justifyContent: 'center',
  },
  hoje: { borderColor: cores.linhaChip },
  escolhido: { backgroundColor: cores.escolhido, borderColor: cores.linhaEscolhido },
  usarHoje: { marginTop: 8 },
});
