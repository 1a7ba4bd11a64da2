/*
 * Shows the package's picture in a frame with the keys to choose, change or drop it. It keeps no
 * state of its own: the photo object from the editor holds the picture and does the work. One
 * test, whether the logo is standing in, decides the label, the badge, the fit of the picture and
 * the state of the logo key.
 */
import { StyleSheet, View } from 'react-native';

import { PreviaFoto } from '@/components/foto/PreviaFoto';
import { TeclasFoto } from '@/components/foto/TeclasFoto';
import type { Foto } from '@/components/foto/useFoto';
import { Botao } from '@/ui/teclas/Botao';
import { Cartao } from '@/ui/pagina/Cartao';
import { Icone } from '@/ui/Icone';
import { useEstreita } from '@/ui/larguras';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

interface Props {
  foto: Foto;
  logo: string;
  /** The package is being saved. */
  parada: boolean;
}

/** The picture that the package is sold with: its own, else the company's logo. */
export function FotoPacote({ foto, logo, parada }: Props) {
  const estreita = useEstreita();
  // True only with no photo and a logo at hand. With both, the photo wins; with neither, this is
  // false too, the badge is left out and the frame has its empty content to show.
  const usaLogo = !foto.fonte && Boolean(logo);
  // The logo key rests in three cases: during a save, while the photo is busy, and when the logo
  // is already in use.
  return (
    <Cartao style={{ gap: 10 }}>
      <View style={estilos.moldura}>
        <PreviaFoto
          fonte={foto.fonte || logo}
          rotulo={usaLogo ? 'Logo da empresa' : 'Foto do pacote'}
          ocupado={foto.ocupado}
          inteira={usaLogo}
          vazia={
            <>
              <Icone nome="image-outline" tamanho={30} cor={cores.destaque} />
              <Texto papel="rotulo">Imagem do pacote</Texto>
              <Texto papel="apoio">Sem foto e sem logo cadastrada.</Texto>
            </>
          }
          style={estilos.quadro}
        />
        {(foto.fonte || usaLogo) && (
          <View style={estilos.selo}>
            <Texto papel="tecla">{usaLogo ? 'LOGO DA EMPRESA' : 'FOTO DO PACOTE'}</Texto>
          </View>
        )}
      </View>
      <TeclasFoto
        foto={foto}
        rotulo="foto do pacote"
        textoEscolher="Escolher foto"
        textoTrocar="Trocar foto"
        icone={estreita ? null : undefined}
        desabilitado={parada}
      >
        <Botao
          variante="pequeno"
          texto={usaLogo ? 'Usando logo' : 'Usar logo'}
          desabilitado={parada || foto.ocupado || usaLogo}
          aoTocar={() => foto.usar('')}
          style={{ flex: 1 }}
        />
      </TeclasFoto>
      <Texto papel="apoio">
        Se não houver foto própria, o aplicativo usa automaticamente a logo da empresa.
      </Texto>
    </Cartao>
  );
}

/**
 * At its full width of 498 the 16:9 frame is about 280 high. The badge is placed absolutely, so it
 * lies over the picture's corner and takes no room from it.
 */
const estilos = StyleSheet.create({
  // On a tablet held wide it would fill the screen, with no field in sight.
  moldura: { width: '100%', maxWidth: 498, alignSelf: 'center' },
  quadro: { width: '100%', aspectRatio: 16 / 9, borderRadius: 16, gap: 4, backgroundColor: cores.quieto },
  selo: {
    position: 'absolute',
    left: 8,
    top: 8,
    paddingHorizontal: 8,
    paddingVertical: 5,
    borderRadius: 9,
    backgroundColor: cores.cartao,
  },
});
