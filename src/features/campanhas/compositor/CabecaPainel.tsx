import { StyleSheet, View } from 'react-native';

import type { NomeIcone } from '@/ui/Icone';
import { Petala } from '@/ui/Petala';
import { tons, type Tom } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

interface Props {
  icone: NomeIcone;
  tom: Tom;
  sobretitulo: string;
  titulo: string;
  apoio: string;
}

/** What a panel of the composer is for. */
export function CabecaPainel({ icone, tom, sobretitulo, titulo, apoio }: Props) {
  const cor = tons[tom];
  return (
    <View>
      <View style={estilos.linha}>
        <Petala icone={icone} fundo={cor.fundo} cor={cor.forte} />
        <View style={estilos.textos}>
          <Texto papel="sobretitulo" cor={cor.texto}>
            {sobretitulo}
          </Texto>
          <Texto papel="tituloSecao" titulo>
            {titulo}
          </Texto>
        </View>
      </View>
      <Texto papel="apoio" style={estilos.apoio}>
        {apoio}
      </Texto>
    </View>
  );
}

const estilos = StyleSheet.create({
  linha: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  textos: { flex: 1, minWidth: 0 },
  apoio: { marginTop: 6 },
});
