import { StyleSheet, View } from 'react-native';

import { FotoCliente as FotoDoCliente } from '@/components/clientes/FotoCliente';
import type { Cliente } from '@/services/clientes';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { temGoogle } from './pessoa';

interface Props {
  cliente: Cliente;
  tamanho?: number;
  /** With the mark of a linked Google account in its corner. */
  comGoogle?: boolean;
}

export function FotoCliente({ cliente, tamanho, comGoogle }: Props) {
  const foto = <FotoDoCliente cliente={cliente} tamanho={tamanho} />;
  if (!comGoogle || !temGoogle(cliente)) return foto;
  return (
    <View>
      {foto}
      <SeloGoogle tamanho={24} />
    </View>
  );
}

/** The "G" of a client who has signed in with Google; the larger one sits on the corner of a photo. */
export function SeloGoogle({ tamanho = 20 }: { tamanho?: 20 | 24 }) {
  const naFoto = tamanho === 24;
  return (
    <View style={[estilos.selo, { width: tamanho, height: tamanho }, naFoto && estilos.naFoto]}>
      <Texto papel="tecla" peso={700} cor={cores.destaqueHero} maxFontSizeMultiplier={1}>
        G
      </Texto>
    </View>
  );
}

const estilos = StyleSheet.create({
  selo: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: cores.ordem,
    borderRadius: 7,
    borderBottomRightRadius: 3,
  },
  naFoto: {
    position: 'absolute',
    right: -4,
    bottom: -4,
    borderWidth: 2,
    borderColor: cores.cartao,
    borderRadius: 9,
    borderBottomRightRadius: 4,
  },
});
