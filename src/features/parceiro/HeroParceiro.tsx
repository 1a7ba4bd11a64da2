/*
 * Draws the dark head shared by the partner's screens: a first row with a label, then the title,
 * then a status line with its icon. Whether `teclas` is given decides the whole layout. Without it
 * there is a back key and the label sits in a light pill; with it the label is plain coloured text
 * and the given keys close the row. It keeps no state.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { voltarOu } from '@/lib/navegacao';
import { HeroNoite } from '@/ui/pagina/HeroNoite';
import { Icone, type NomeIcone } from '@/ui/Icone';
import { Tecla } from '@/ui/teclas/Tecla';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

interface Props {
  selo: string;
  iconeSelo: NomeIcone;
  titulo: string;
  status: string;
  iconeStatus: NomeIcone;
  /**
   * Colours the status icon alone; the text beside it keeps its own colour.
   */
  corStatus?: string;
  /** At the right of the first row, in place of the back key at its left. */
  teclas?: ReactNode;
  /**
   * Without effect when `teclas` is given, since the back key isn't drawn then.
   */
  rotuloVoltar?: string;
}

/** The head of the partner's screens. */
export function HeroParceiro({
  selo,
  iconeSelo,
  titulo,
  status,
  iconeStatus,
  corStatus = cores.marcaSobreMarinho,
  teclas,
  rotuloVoltar = 'Voltar',
}: Props) {
  // `teclas` is tested for truth, so null or false also brings the back key.
  return (
    <HeroNoite desenho={teclas ? 'noiteTitulo' : 'noite'}>
      <View style={estilos.linha}>
        {!teclas && (
          <Tecla
            rotulo={rotuloVoltar}
            icone="chevron-back"
            fundo={cores.cartao}
            aoTocar={() => voltarOu('/parceiro')}
          />
        )}
        <View style={teclas ? estilos.sobretitulo : estilos.selo}>
          <Icone
            nome={iconeSelo}
            tamanho={14}
            cor={teclas ? cores.destaqueSobreMarinho : cores.iconeEscolhido}
          />
          <Texto
            papel="sobretitulo"
            cor={teclas ? cores.destaqueSobreMarinho : cores.marinho}
            linhas={teclas ? 2 : 1}
            style={estilos.encolhe}
          >
            {selo}
          </Texto>
        </View>
        {teclas}
      </View>
      <View style={teclas ? estilos.antesDoPente : estilos.antesDosLadrilhos}>
        <Texto
          papel="tituloTela"
          titulo
          encolher
          cor={cores.branco}
          maxFontSizeMultiplier={1.1}
          style={estilos.titulo}
        >
          {titulo}
        </Texto>
      </View>
      <View style={[estilos.status, teclas ? null : estilos.antesDosLadrilhos]}>
        <Icone nome={iconeStatus} tamanho={16} cor={corStatus} />
        <Texto papel="apoio" peso={500} cor={cores.sobreMarinho} style={estilos.textoStatus}>
          {status}
        </Texto>
      </View>
    </HeroNoite>
  );
}

/**
 * The pill's radius of 14 is half its height of 28, which rounds its ends fully. The title's
 * bottom margin of -4 takes back its lower padding of 4, so the room for descenders adds no gap
 * below. `flexShrink` lets a long label or status give way instead of pushing its neighbours out
 * of the row.
 */
const estilos = StyleSheet.create({
  linha: { flexDirection: 'row', alignItems: 'center', minHeight: 44, gap: 10 },
  encolhe: { flexShrink: 1 },
  sobretitulo: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 6 },
  selo: {
    flexShrink: 1,
    height: 28,
    paddingLeft: 8,
    paddingRight: 12,
    borderRadius: 14,
    backgroundColor: cores.cartao,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
  },
  // Room for accents and descenders, which would be cut off.
  titulo: { paddingVertical: 4, marginBottom: -4 },
  antesDoPente: { marginRight: 52 },
  antesDosLadrilhos: { marginRight: 100 },
  status: { flexDirection: 'row', alignItems: 'center', gap: 6, marginBottom: -6 },
  textoStatus: { lineHeight: 16, flexShrink: 1 },
});
