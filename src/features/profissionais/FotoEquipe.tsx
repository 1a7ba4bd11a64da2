import { StyleSheet, View, type ViewStyle } from 'react-native';

import { iniciais } from '@/lib/texto';
import type { Profissional } from '@/services/admin/equipe';
import { Foto } from '@/ui/Foto';
import { Imagem } from '@/ui/Imagem';
import { cores, petala } from '@/ui/tema';

interface Props {
  profissional?: Pick<Profissional, 'nome' | 'foto_url'>;
  /** The company's, in place of a photo. */
  logo: string;
  tamanho?: number;
  /** In place of the petal's corners. */
  cantos?: ViewStyle;
}

/** Somebody of the team: their photo, else the company's logo whole on white, else their initials. */
export function FotoEquipe({ profissional, logo, tamanho = 52, cantos = petala(tamanho) }: Props) {
  const foto = profissional?.foto_url?.trim();
  if (logo && (!foto || foto === logo)) {
    return (
      <View style={[estilos.moldura, { width: tamanho, height: tamanho }, cantos]}>
        <Imagem source={logo} contentFit="contain" style={estilos.logo} />
      </View>
    );
  }
  return (
    <Foto
      fonte={foto}
      iniciais={profissional ? iniciais(profissional.nome, { vazio: 'SV' }) : ''}
      tamanho={tamanho}
      style={cantos}
    />
  );
}

const estilos = StyleSheet.create({
  moldura: {
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: cores.linha,
    backgroundColor: cores.cartao,
  },
  logo: { width: '78%', height: '78%' },
});
