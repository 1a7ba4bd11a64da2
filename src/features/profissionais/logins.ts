import { semAcentos } from '@/lib/texto';
import type { Profissional } from '@/services/admin/equipe';

/** Access logins: one normal form, made of the first and the last name, each once within the company. */

export const normalizarLogin = (valor: unknown): string =>
  semAcentos(valor)
    .replace(/\s+/g, '.')
    .replace(/[^a-z0-9._-]/g, '')
    .replace(/[._-]{2,}/g, '.')
    .replace(/^[._-]+|[._-]+$/g, '');

export function montarLoginNomeUltimoNome(nome: unknown): string {
  const palavras = semAcentos(nome)
    .replace(/[^a-z0-9\s]/g, '')
    .split(/\s+/)
    .filter(Boolean);
  const [primeira = ''] = palavras;
  const ultima = palavras.at(-1) ?? '';
  return normalizarLogin(ultima === primeira ? primeira : `${primeira}.${ultima}`);
}

/** The name's login, numbered when a colleague has it; empty for a name that gives none. */
export function montarLoginUnico(
  nome: unknown,
  profissionais: readonly Profissional[],
  editandoId?: number | null,
  agora = Date.now(),
): string {
  const base = montarLoginNomeUltimoNome(nome);
  if (!base) return '';
  const usados = new Set(
    profissionais
      .filter((p) => !editandoId || Number(p.id) !== editandoId)
      .map((p) => normalizarLogin(p.login)),
  );
  if (!usados.has(base)) return base;
  for (let n = 1; n <= 999; n++) if (!usados.has(`${base}${n}`)) return `${base}${n}`;
  return `${base}${agora}`;
}

export function gerarSugestoesLoginLocais(login: unknown, nome: unknown): string[] {
  const base = montarLoginNomeUltimoNome(nome) || normalizarLogin(login) || 'usuario';
  const candidatos = [base, base.replaceAll('.', '_'), `${base}_1`, `${base}_2`, `${base}.app`];
  return [...new Set(candidatos.map(normalizarLogin).filter(Boolean))].slice(0, 3);
}

interface Recusa {
  error?: unknown;
  message?: unknown;
  sugestoes?: unknown;
}

/** What there is to offer when the server says that a login is taken; null when the failure is another. */
export function sugestoesDoConflito(falha: unknown, login: string, nome: string): string[] | null {
  const { data, message } = (falha ?? {}) as { data?: unknown; message?: unknown };
  const corpo = (data && typeof data === 'object' ? data : { message }) as Recusa;
  const chave = String(corpo.error || corpo.message || message || '');
  if (chave !== 'LOGIN_JA_EXISTE' && !/(login|usu[aá]rio).*uso/i.test(chave)) return null;
  return Array.isArray(corpo.sugestoes) && corpo.sugestoes.length
    ? corpo.sugestoes.map(normalizarLogin).filter(Boolean)
    : gerarSugestoesLoginLocais(login, nome);
}
