import { View } from 'react-native';

import { iniciais } from '@/lib/texto';
import { normalizarSlug } from '@/services/admin/chamada';
import { normalizarUrlImagem } from '@/services/admin/imagens';
import type { Cliente } from '@/services/clientes';
import { useSessao } from '@/services/useSessao';
import { Foto } from '@/ui/Foto';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { temGoogle } from './pessoa';

/** Where a photo may be, the best first. */
const FOTOS = [
  'foto_url',
  'foto_perfil',
  'avatar_url',
  'imagem_url',
  'google_picture',
  'picture',
  'foto_google',
  'foto',
  'photo_url',
  'photoURL',
  'image',
  'imageUrl',
  'imagem',
  'google_photo_url',
] as const satisfies (keyof Cliente)[];

interface Props {
  cliente: Cliente;
  tamanho?: number;
  /** With the mark of a linked Google account in its corner. */
  comGoogle?: boolean;
}

export function FotoCliente({ cliente, tamanho = 44, comGoogle }: Props) {
  const slug = useSessao()?.slug;
  const campo = FOTOS.find((nome) => cliente[nome]?.trim());
  const foto = (
    <Foto
      fonte={campo && slug ? normalizarUrlImagem(normalizarSlug(slug), cliente[campo], 'clientes') : null}
      iniciais={iniciais(cliente.nome, { vazio: 'C' })}
      tamanho={tamanho}
    />
  );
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
    <View
      style={{
        width: tamanho,
        height: tamanho,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: cores.ordem,
        borderRadius: naFoto ? 9 : 7,
        borderBottomRightRadius: naFoto ? 4 : 3,
        ...(naFoto && {
          position: 'absolute',
          right: -4,
          bottom: -4,
          borderWidth: 2,
          borderColor: cores.cartao,
        }),
      }}
    >
      <Texto papel="tecla" peso={700} cor={cores.destaqueHero} maxFontSizeMultiplier={1}>
        G
      </Texto>
    </View>
  );
}
