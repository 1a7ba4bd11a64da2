import { formatarTelefone } from '@/lib/telefone';
import type { Profissional } from '@/services/admin/equipe';

/** The professional's public profile: stored as an address, a handle or a number, shown as people write it. */

export type CampoRede = 'instagram_url' | 'tiktok_url' | 'facebook_url' | 'whatsapp_publico';

/** The name in a profile's address. What only its whole address leads to stays whole. */
function semEndereco(valor: string, dominio: string): string {
  const endereco = new RegExp(
    `^(?:https?://)?(?:(?:www|m)\\.)?${dominio}\\.com/([^/?#]+)/?(?:[?#].*)?$`,
    'i',
  );
  const nome = endereco.exec(valor)?.[1];
  return nome && nome !== 'profile.php' ? nome : valor;
}

export function redeParaExibicao(campo: CampoRede, valor: unknown): string {
  const texto = String(valor ?? '').trim();
  switch (campo) {
    case 'instagram_url': {
      // What was typed as a handle may have been stored with its sign.
      const perfil = semEndereco(texto, 'instagram').replace(/^@+/, '');
      return perfil && !perfil.includes('/') ? `@${perfil}` : perfil;
    }
    case 'tiktok_url':
      return semEndereco(texto, 'tiktok');
    case 'facebook_url':
      return semEndereco(texto, 'facebook');
    case 'whatsapp_publico':
      return formatarTelefone(texto, { outros: 'digitos' });
  }
}

const REDES: [nome: string, campo: CampoRede][] = [
  ['Instagram', 'instagram_url'],
  ['TikTok', 'tiktok_url'],
  ['Facebook', 'facebook_url'],
  ['WhatsApp', 'whatsapp_publico'],
];

export const redesDoPerfil = (profissional: Profissional): string[] =>
  REDES.flatMap(([nome, campo]) => {
    const texto = redeParaExibicao(campo, profissional[campo]);
    return texto ? [`${nome} ${texto}`] : [];
  });
