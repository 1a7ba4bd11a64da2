import { gravarSeguro, lerSeguro } from '@/lib/device/armazenamentoSeguro';
import { comPonto } from '@/lib/texto';
import { sessaoAtual } from '@/services/session';
import type { Confirmacao } from '@/ui/dialogos/DialogoConfirmacao';

/** Where its user can see whether a write without an answer was done, and what there is that may be it. */
export interface Conferencia {
  /** The name of the record: one with another name is asked about in the same window only. What has none always is. */
  registro?: string;
  /** "as compras do cliente" */
  conferirEm?: string;
  parecidos?: () => readonly string[];
}

const ONDE = 'se já foi feito';

/** Why a write failed, when it may have been done all the same: nobody is invited to simply repeat it. */
export function textoIncerto(falha: string, { conferirEm = ONDE }: Conferencia): string {
  const semConvite = falha
    .replace(/(^|[.!]| e)\s*tente (?:novamente|de novo)[^.!]*[.!]?/gi, (_, antes: string) =>
      antes === ' e' ? '.' : antes,
    )
    .trim();
  return `${comPonto(semConvite) || 'Não sabemos se deu certo.'} Antes de repetir, confira ${conferirEm}.`;
}

/** What is asked before such a write is tried again. */
export function perguntaDeNovo({ registro, conferirEm = ONDE, parecidos }: Conferencia): Confirmacao {
  const achados = parecidos?.() ?? [];
  const qual = registro ? ` (“${registro}”)` : '';
  const mensagem = `Não sabemos se uma tentativa anterior${qual} deu certo. Confira ${conferirEm} antes de repetir.`;
  const jaExiste = (achados.length > 1 ? 'Já existem:\n' : 'Já existe: ') + achados.join('\n');
  return {
    tipo: 'warning',
    titulo: 'Tentar de novo?',
    mensagem: achados.length ? `${mensagem}\n\n${jaExiste}` : mensagem,
    textoConfirmar: 'Repetir',
    textoCancelar: 'Voltar',
  };
}

const CHAVE = '@duzava_tentativas';
const UM_DIA = 24 * 60 * 60 * 1000;

/** When each was tried, by what it is known by. */
type Tentativas = Record<string, number>;
let lidas: Promise<Tentativas> | undefined;

async function ler(): Promise<Tentativas> {
  try {
    const guardadas: unknown = JSON.parse((await lerSeguro(CHAVE)) || '{}');
    return guardadas && typeof guardadas === 'object' ? (guardadas as Tentativas) : {};
  } catch {
    return {};
  }
}

/** Storage that fails forgets them with the app, and stops nobody. */
const guardar = (tentativas: Tentativas) =>
  gravarSeguro(CHAVE, JSON.stringify(tentativas)).catch(() => undefined);

const recente = (em: number | undefined) => em !== undefined && Date.now() - em < UM_DIA;

/**
 * The tries whose answer hasn't come, kept on the phone for a day: whoever closes the form, the page or the app and does
 * the same again is asked first. In the secure store, as names of clients may be among them.
 */
export const tentativas = {
  /** What one is known by; never by the token. */
  chave(oQue: readonly unknown[]): string {
    const { slug, usuario } = sessaoAtual() ?? {};
    return JSON.stringify([slug ?? null, usuario?.tipo_acesso ?? null, usuario?.id ?? null, ...oQue]);
  },
  /** With `dispensa`: tried since that was noted. */
  async aberta(chave: string, dispensa = ''): Promise<boolean> {
    const { [chave]: em, [dispensa]: desde = 0 } = await (lidas ??= ler());
    return recente(em) && em! > desde;
  },
  async anotar(chave: string): Promise<void> {
    const atuais = await (lidas ??= ler());
    for (const antiga in atuais) if (!recente(atuais[antiga])) delete atuais[antiga];
    atuais[chave] = Date.now();
    await guardar(atuais);
  },
  async riscar(chave: string): Promise<void> {
    const atuais = await (lidas ??= ler());
    if (!(chave in atuais)) return;
    delete atuais[chave];
    await guardar(atuais);
  },
};
