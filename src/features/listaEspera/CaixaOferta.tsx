/*
 * Shows the offer that is running for a queued request: a countdown, a comb that empties with it,
 * the professional and the time held. A clock ticks once a second in here, so only this box has to
 * render again for it and not the card around it. The box changes nothing itself; cancelling goes
 * to the caller through aoCancelar.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { FotoRegistro } from '@/components/FotoRegistro';
import { dataCurtaBR, type OfertaListaEspera } from '@/services/listaEspera';
import { Gradiente } from '@/ui/Gradiente';
import { Icone } from '@/ui/Icone';
import { Pente } from '@/ui/Pente';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { relogio, segundosDaOferta } from './fila';

interface Props {
  oferta: OfertaListaEspera;
  fotoProfissional: string;
  /**
   * When the data was read, in milliseconds on the same clock as Date.now(), since the two are
   * subtracted.
   */
  lidoEm: number;
  /** How long an offer holds; without it there is no comb. */
  reservaMinutos: number;
  /**
   * Blocks and fades the cancel key while an action on the request is running.
   */
  ocupada: boolean;
  aoCancelar: () => void;
}

/**
 * In seconds, like restam: 300. Below it the comb turns amber.
 */
const POUCO = 5 * 60;

/** The time that is held for somebody, and how long it still is. */
export function CaixaOferta({
  oferta,
  fotoProfissional,
  lidoEm,
  reservaMinutos,
  ocupada,
  aoCancelar,
}: Props) {
  // Passes on the milliseconds gone by since the reading, so the count goes on between two
  // readings. With a hold of 10 minutes and 150 seconds left, the comb gets 150 / 600 = 0.25 and
  // is amber, as 150 is under 300. The division is guarded by reservaMinutos > 0, so it can't
  // divide by zero.
  const restam = segundosDaOferta(oferta, useRelogio() - lidoEm);
  return (
    <View style={estilos.caixa}>
      <Gradiente tipo="hero" style={StyleSheet.absoluteFill} />
      <View style={estilos.cabeca}>
        <Icone nome="paper-plane" tamanho={14} cor={cores.destaqueHero} />
        <Texto papel="sobretitulo" cor={cores.destaqueHero} style={estilos.cresce}>
          OFERTA ENVIADA
        </Texto>
        <Toque
          rotulo="Cancelar oferta"
          altura={24}
          desabilitado={ocupada}
          onPress={aoCancelar}
          style={ocupada && estilos.parada}
        >
          <Texto papel="chip" cor={cores.destaqueHero}>
            Cancelar oferta
          </Texto>
        </Toque>
      </View>
      <View style={estilos.tempo}>
        <Texto papel="apoio" peso={500} cor={cores.apoioHero}>
          reservado por{' '}
        </Texto>
        <Texto papel="horaCartao" maxFontSizeMultiplier={1.1}>
          {relogio(restam)}
        </Texto>
      </View>
      {reservaMinutos > 0 && (
        <Pente
          valor={restam / (reservaMinutos * 60)}
          altura={10}
          cor={restam < POUCO ? tons.ambar.forte : tons.petroleo.forte}
          corVazio={cores.denteEscolhido}
          style={estilos.pente}
        />
      )}
      <View style={estilos.vaga}>
        <FotoRegistro
          registro={{ nome: oferta.profissional_nome, foto_url: fotoProfissional }}
          tipo="profissional"
          tamanho={28}
        />
        <Texto papel="rotulo" cor={cores.marinho} style={estilos.cresce}>
          {`${oferta.profissional_nome ?? ''} · ${dataCurtaBR(oferta.data_agendamento)} às ${oferta.hora_agendamento ?? ''}`}
        </Texto>
      </View>
    </View>
  );
}

/** The time of now, once a second. */
function useRelogio(): number {
  // The function form reads the clock at mount only, not on each render.
  const [agora, setAgora] = useState(() => Date.now());
  useEffect(() => {
    // Reads the clock anew instead of adding 1000, so late or skipped ticks don't add up to an
    // error. Inside this effect the name relogio is the timer and hides the imported formatter.
    const relogio = setInterval(() => setAgora(Date.now()), 1000);
    // Without this the timer would go on setting state after the box has left the screen.
    return () => clearInterval(relogio);
  }, []);
  return agora;
}

const estilos = StyleSheet.create({
  caixa: { marginTop: 10, borderRadius: 18, overflow: 'hidden', paddingHorizontal: 12, paddingVertical: 10 },
  cabeca: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  cresce: { flex: 1, minWidth: 0 },
  parada: { opacity: 0.4 },
  tempo: { flexDirection: 'row', alignItems: 'baseline', gap: 6, marginTop: 2 },
  pente: { marginTop: 4 },
  vaga: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 8 },
});
