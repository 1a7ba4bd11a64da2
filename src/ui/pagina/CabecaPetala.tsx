import { StyleSheet, View } from 'react-native';

import type { NomeIcone } from '../Icone';
import { Petala } from '../Petala';
import { tons, type Tom } from '../tema';
import { Texto } from '../Texto';

interface Props {
  icone: NomeIcone;
  tom?: Tom;
  /** A paler petal, among figures in strong colours. */
  palida?: boolean;
  sobretitulo?: string;
  titulo: string;
  apoio?: string;
}

/** What a card or a page of fields begins with: its petal, its title, and what it is about. */
export function CabecaPetala({ icone, tom = 'petroleo', palida, sobretitulo, titulo, apoio }: Props) {
  const cor = tons[tom];
  return (
    <View style={estilos.cabeca}>
      <Petala icone={icone} fundo={palida ? cor.palido : cor.fundo} cor={cor.forte} />
      <View style={estilos.textos}>
        {sobretitulo ? (
          <Texto papel="sobretitulo" cor={cor.texto}>
            {sobretitulo}
          </Texto>
        ) : null}
        <Texto papel="tituloCartao" titulo>
          {titulo}
        </Texto>
        {apoio ? <Texto papel="apoio">{apoio}</Texto> : null}
      </View>
    </View>
  );
}

const estilos = StyleSheet.create({
  cabeca: { flexDirection: 'row', gap: 12 },
  textos: { flex: 1, minWidth: 0 },
});
