/** The company's social profiles: shown and typed as handles, stored as links. */
export const REDES = {
  instagram: { rotulo: 'Instagram', endereco: 'https://www.instagram.com/' },
  facebook: { rotulo: 'Facebook', endereco: 'https://www.facebook.com/' },
  youtube: { rotulo: 'YouTube', endereco: 'https://www.youtube.com/@' },
  tiktok: { rotulo: 'TikTok', endereco: 'https://www.tiktok.com/@' },
} as const;
export type Rede = keyof typeof REDES;
export const NOMES_REDES = Object.keys(REDES) as Rede[];

const PERFIL =
  /^(?:[a-z0-9-]+\.)*(?:instagram\.com|facebook\.com|fb\.com|youtube\.com|youtu\.be|tiktok\.com)\/(.+)$/i;
/** Profiles and pages that have no handle, or whose handle isn't in the link that the apps share. */
const SO_PELO_LINK = new RegExp(
  [
    '(?:[a-z0-9-]+\\.)*(?:facebook|fb)\\.com/(?:profile\\.php\\?(?:[^#]*&)?id=\\d+|(?:people|p|share|pages|groups)/[^?#]+)',
    '(?:[a-z0-9-]+\\.)*youtube\\.com/channel/[^/?#]+',
    'v[mt]\\.tiktok\\.com/[^/?#]+',
  ]
    .map((endereco) => `^${endereco}`)
    .join('|'),
  'i',
);
const LIMITE = 80;

/**
 * The handle ("@name") in whatever was typed, pasted or stored; empty where there is none. Where only the link leads
 * to the profile, the link.
 */
export function normalizarHandleRedeSocial(valor: unknown): string {
  const semProtocolo = String(valor ?? '')
    .replace(/\s+/g, '')
    .replace(/^https?:\/\//i, '');
  const [link] = SO_PELO_LINK.exec(semProtocolo) ?? [];
  if (link) return `https://${link}`;
  const endereco = semProtocolo
    .replace(/^www\./i, '')
    .replace(/[?#].*$/, '')
    .replace(/\/+$/, '');
  const [primeiro = '', segundo] = (PERFIL.exec(endereco)?.[1] ?? endereco).split('/').filter(Boolean);
  const pedaco = segundo && /^(c|channel|user)$/i.test(primeiro) ? segundo : primeiro;
  const nome = pedaco.replace(/[^a-z0-9._-]/gi, '').slice(0, LIMITE);
  return nome && `@${nome}`;
}

export function montarUrlRedeSocial(rede: Rede, valor: unknown): string {
  const perfil = normalizarHandleRedeSocial(valor);
  return perfil.startsWith('@') ? REDES[rede].endereco + perfil.slice(1) : perfil;
}

/** What is stored for a handle. A link that has it already stays as it is, whatever its form. */
export const linkDaRede = (rede: Rede, handle: string, guardado: string): string =>
  /^\s*https?:\/\//i.test(guardado) && normalizarHandleRedeSocial(guardado) === handle
    ? guardado.trim()
    : montarUrlRedeSocial(rede, handle);
