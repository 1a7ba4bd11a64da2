/*
 * Draws the section's heading and, below it, the upper part of a phone with the top of the booking
 * page in it. useMarca turns the company's record into ready values, with defaults for a missing
 * name, trade or text, and they go straight into the preview; nothing is edited here. Unlike the
 * cards that SecaoMarca wraps in deCampos, it isn't held back by a list of fields, so it is drawn
 * again along with the section.
 */
import { StyleSheet, View } from 'react-native';

import { Gradiente } from '@/ui/Gradiente';
import { Imagem } from '@/ui/Imagem';
import { Petala } from '@/ui/Petala';
import { cores, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { sobreCor } from '../pecas/contraste';
import type { PropsSecao } from '../useConfiguracoes';
import { LogoPrevia } from './LogoPrevia';
import { useMarca } from './marca';

/** What the section is about, and the top of the client's phone as it will look. */
export function Palco({ config }: PropsSecao) {
  // A colour that is only half typed leaves the last readable one in fundo and destaque, so the
  // preview doesn't jump while someone types.
  const marca = useMarca(config);
  // The text colour follows the background the company chose; the name, the trade and the welcome
  // text share it.
  const cor = sobreCor(marca.fundo);
  return (
    <Gradiente tipo="hero" style={estilos.palco}>
      <View style={estilos.cabeca}>
        <Petala icone="phone-portrait-outline" fundo={cores.cartao} />
        <View style={estilos.textos}>
          <Texto papel="sobretitulo" cor={cores.destaqueHero}>
            Tela do cliente
          </Texto>
          <Texto papel="tituloCartao" titulo>
            Diduramento
          </Texto>
        </View>
      </View>
      <Texto papel="apoio" cor={cores.apoioHero} style={estilos.apoio}>
        Personalize a experiência do cliente ao marcar horário: logo, capa, cores, mensagem e preferências.
      </Texto>
      <View style={estilos.telefone}>
        <View style={[estilos.visor, { backgroundColor: marca.fundo }]}>
          <View style={estilos.capa}>
            {marca.capa ? (
              <Imagem source={marca.capa} contentFit="cover" style={StyleSheet.absoluteFill} />
            ) : null}
          </View>
          <View style={estilos.nome}>
            <LogoPrevia
              tamanho={72}
              borda={4}
              logo={marca.logo}
              iniciais={marca.iniciais}
              cor={marca.destaque}
            />
            <View style={[estilos.textos, estilos.abaixoDaCapa]}>
              <Texto papel="tituloSecao" cor={cor} linhas={2} style={estilos.titulo}>
                {marca.nome}
              </Texto>
              <Texto papel="apoio" cor={cor} linhas={1}>
                {marca.segmento}
              </Texto>
            </View>
          </View>
          <Texto papel="apoio" cor={cor} linhas={2} style={estilos.texto}>
            {marca.texto}
          </Texto>
        </View>
      </View>
    </Gradiente>
  );
}

/**
 * Numbers that hang together: the screen's radius is the frame's less its border, 32 - 6 = 26. The
 * name row moves up 26 into the cover, so 26 of the logo's 72 lie on it, and the 30 above the name
 * put its text 4 below the cover's edge. With no bottom border on the frame and no bottom padding
 * in palco, the phone seems to run on below.
 */
const estilos = StyleSheet.create({
  palco: { borderRadius: raios.cartao, paddingTop: 14, paddingHorizontal: 14, overflow: 'hidden' },
  cabeca: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  textos: { flex: 1, minWidth: 0 },
  apoio: { marginTop: 8 },
  telefone: {
    width: '100%',
    maxWidth: 300,
    marginTop: 14,
    alignSelf: 'center',
    borderWidth: 6,
    borderBottomWidth: 0,
    borderColor: cores.marinho,
    borderTopLeftRadius: 32,
    borderTopRightRadius: 32,
    backgroundColor: cores.marinho,
  },
  visor: { borderTopLeftRadius: 26, borderTopRightRadius: 26, overflow: 'hidden', paddingBottom: 14 },
  capa: { aspectRatio: 5 / 2 },
  nome: { flexDirection: 'row', gap: 10, paddingHorizontal: 14, marginTop: -26 },
  /** The logo reaches into the cover, the name doesn't: it couldn't be read there. */
  abaixoDaCapa: { paddingTop: 30 },
  titulo: { lineHeight: 22 },
  texto: { paddingTop: 8, paddingHorizontal: 14 },
});
