/** The company's social profiles: shown and typed as handles, stored as links. */
export const REDES = {
  instagram: { rotulo: 'Instagram', endereco: 'https://www.instagram.com/' },
  facebook: { rotulo: 'Facebook', endereco: 'https://www.facebook.com/' },
  youtube: { rotulo: 'YouTube', endereco: 'https://www.youtube.com/@' },
  tiktok: { rotulo: 'TikTok', endereco: 'https://www.tiktok.com/@' },
} as const;
export type Rede = keyof typeof REDES;
export const NOMES_REDES = Object.keys(REDES) as Rede[];

const PERFIL = /^(?:instagram\.com|facebook\.com|fb\.com|youtube\.com|youtu\.be|tiktok\.com)\/(.+)$/i;
const LIMITE = 80;

/** The handle ("@name") in whatever was typed, pasted or stored; empty where there is none. */
export function normalizarHandleRedeSocial(valor: unknown): string {
  const endereco = String(valor ?? '')
    .replace(/\s+/g, '')
    .replace(/^https?:\/\//i, '')
    .replace(/^www\./i, '')
    .replace(/[?#].*$/, '')
    .replace(/\/+$/, '');
  const [primeiro = '', segundo] = (PERFIL.exec(endereco)?.[1] ?? endereco).split('/').filter(Boolean);
  const pedaco = segundo && /^(c|channel|user)$/i.test(primeiro) ? segundo : primeiro;
  const nome = pedaco.replace(/[^a-z0-9._-]/gi, '').slice(0, LIMITE);
  return nome && `@${nome}`;
}

export function montarUrlRedeSocial(rede: Rede, valor: unknown): string {
  const nome = normalizarHandleRedeSocial(valor).slice(1);
  return nome && REDES[rede].endereco + nome;
}

/** What is stored for a handle. A link that has it already stays as it is, whatever its form. */
export const linkDaRede = (rede: Rede, handle: string, guardado: string): string =>
  normalizarHandleRedeSocial(guardado) === handle ? guardado.trim() : montarUrlRedeSocial(rede, handle);
