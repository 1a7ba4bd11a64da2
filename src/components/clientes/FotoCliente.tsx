import { iniciais } from '@/lib/texto';
import { normalizarSlug } from '@/services/admin/chamada';
import type { Cliente } from '@/services/admin/clientes';
import { normalizarUrlImagem } from '@/services/admin/imagens';
import { useSessao } from '@/services/sessao/useSessao';
import { Foto } from '@/ui/Foto';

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
  /** Behind the initials, within a chosen row. */
  fundo?: string;
}

/** A client's picture, wherever the service keeps it, or the initials. */
export function FotoCliente({ cliente, tamanho = 44, fundo }: Props) {
  const slug = useSessao()?.slug;
  const campo = FOTOS.find((nome) => cliente[nome]?.trim());
  return (
    <Foto
      fonte={campo && slug ? normalizarUrlImagem(normalizarSlug(slug), cliente[campo], 'clientes') : null}
      iniciais={iniciais(cliente.nome, { vazio: 'C', palavras: 'uma' })}
      fundo={fundo}
      tamanho={tamanho}
    />
  );
}
