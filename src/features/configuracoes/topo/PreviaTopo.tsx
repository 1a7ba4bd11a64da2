/*
 * Draws a small model of the booking page's header from its props alone, so it follows the fields
 * at each render. The cover lies at the back and the veil over it; the texts and badges come after
 * them, because later siblings are drawn on top. The three main texts are trimmed first, and one
 * that is then empty takes up no line.
 */
import { StyleSheet, View } from 'react-native';

import { Imagem } from '@/ui/Imagem';
import { cores, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import type { Topo } from './topo';

interface Props {
  topo: Topo;
  /**
   * Empty where there is no cover: the frame's own background is then what lies behind the veil.
   */
  capa: string;
  endereco: string;
}

/** The header as the booking page will show it. */
export function PreviaTopo({ topo, capa, endereco }: Props) {
  const saudacao = topo.agendamento_saudacao.trim();
  const titulo = topo.agendamento_titulo.trim();
  const subtitulo = topo.agendamento_subtitulo.trim();
  // A badge that is off, or has no text, becomes '' and is filtered out, so no blank pill is
  // drawn. The others keep this order. "Aberto agora" is a fixed sample that doesn't look at the
  // opening hours.
  const selos = [
    topo.agendamento_mostrar_status ? '● Aberto agora' : '',
    topo.agendamento_mostrar_endereco ? `📍 ${endereco || 'Seu endereço'}` : '',
    topo.agendamento_selo_texto.trim(),
  ].filter(Boolean);
  return (
    <View style={estilos.quadro}>
      {capa ? <Imagem source={capa} contentFit="cover" style={StyleSheet.absoluteFill} /> : null}
      <View style={[StyleSheet.absoluteFill, estilos.veu]} />
      {saudacao ? (
        <Texto papel="subrotulo" cor={cores.branco}>
          {saudacao}
        </Texto>
      ) : null}
      {titulo ? (
        <Texto papel="tituloSecao" cor={cores.branco}>
          {titulo}
        </Texto>
      ) : null}
      {subtitulo ? (
        <Texto papel="apoio" cor={cores.branco} linhas={3}>
          {subtitulo}
        </Texto>
      ) : null}
      <View style={estilos.selos}>
        {selos.map((selo) => (
          <View key={selo} style={estilos.selo}>
            <Texto papel="tecla" cor={cores.branco} linhas={2}>
              {selo}
            </Texto>
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * `overflow: 'hidden'` cuts the cover and the veil, which fill the whole frame, to its rounded
 * corners.
 */
const estilos = StyleSheet.create({
  quadro: {
    minHeight: 140,
    justifyContent: 'flex-end',
    gap: 4,
    padding: 14,
    borderRadius: raios.chip,
    overflow: 'hidden',
    backgroundColor: cores.marinho,
  },
  veu: { backgroundColor: cores.veu },
  selos: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginTop: 6 },
  selo: {
    maxWidth: '100%',
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: raios.pilula,
    backgroundColor: cores.vidro,
  },
});
