/*
 * Lays out a picture field from two parts that share one `foto`: the preview, which shows its
 * source and busy state, and the keys, which act on it. With a title or text, these stand beside
 * the preview and the keys go below both. With neither, the keys themselves take the place beside
 * the preview.
 */
import { StyleSheet, View } from 'react-native';

import { Icone, type NomeIcone } from '@/ui/Icone';
import { cores, petala } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { PreviaFoto } from './PreviaFoto';
import { TeclasFoto, type PropsTeclasFoto } from './TeclasFoto';

interface Props extends PropsTeclasFoto {
  /** How things stand, above the keys. */
  titulo?: string;
  texto?: string;
  /** The line below the keys. */
  ajuda?: string;
  /** A circle instead of a petal. */
  redonda?: boolean;
  /** A logo: never cut. */
  inteira?: boolean;
  iconeVazia?: NomeIcone;
}

/**
 * Half of it, 32, is the radius that turns the square frame into a circle.
 */
const LADO = 64;

/** A picture's field: its petal, the camera while there is none, and its keys beside it. */
export function CampoFoto({
  titulo,
  texto,
  ajuda,
  redonda,
  inteira,
  iconeVazia = 'camera-outline',
  ...teclas
}: Props) {
  // Both stay in `teclas` as well, since the keys need them too.
  const { foto, rotulo } = teclas;
  // An empty string counts as absent, so it doesn't switch the layout.
  const explicada = Boolean(titulo || texto);
  const previa = (
    <PreviaFoto
      fonte={foto.fonte}
      rotulo={rotulo}
      ocupado={foto.ocupado}
      inteira={inteira}
      vazia={<Icone nome={iconeVazia} tamanho={26} cor={cores.destaque} />}
      style={[estilos.petala, redonda ? { borderRadius: LADO / 2 } : petala(LADO)]}
      estiloVazia={estilos.vazia}
    />
  );
  // The help line gives way after a failed upload, when `TeclasFoto` shows its own message and the
  // retry key.
  const abaixo = (
    <>
      <TeclasFoto {...teclas} />
      {ajuda && foto.situacao !== 'falhou' ? (
        <Texto papel="rotuloCampo" peso={400}>
          {ajuda}
        </Texto>
      ) : null}
    </>
  );
  if (!explicada) {
    return (
      <View style={estilos.linha}>
        {previa}
        <View style={estilos.resto}>{abaixo}</View>
      </View>
    );
  }
  return (
    <View style={estilos.coluna}>
      <View style={estilos.linha}>
        {previa}
        <View style={estilos.resto}>
          {titulo ? <Texto papel="rotulo">{titulo}</Texto> : null}
          {texto ? <Texto papel="apoio">{texto}</Texto> : null}
        </View>
      </View>
      {abaixo}
    </View>
  );
}

const estilos = StyleSheet.create({
  coluna: { gap: 10 },
  linha: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  resto: { flex: 1, minWidth: 0, gap: 4 },
  petala: { width: LADO, height: LADO },
  vazia: {
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: cores.linhaCampo,
    backgroundColor: cores.fundo,
  },
});
