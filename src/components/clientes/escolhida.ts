import { semAcentos } from '@/lib/texto';

/** A chosen client with the phone that is hers: it came with her, or was typed for her, as her record holds none. */
export interface Escolhida {
  nome: string;
  telefone: string;
  semTelefone: boolean;
}

export const escolher = ({ nome, telefone }: Pick<Escolhida, 'nome' | 'telefone'>): Escolhida => ({
  nome,
  telefone,
  semTelefone: !telefone,
});

const palavras = (nome: string) => semAcentos(nome).split(/[\s,./]+/);
/** Her first name is there, however the rest of it was corrected. "Filha da Mariana" is somebody else. */
export function ehNomeDela(nome: string, escolhida: Pick<Escolhida, 'nome'>): boolean {
  const [primeiroNome] = palavras(escolhida.nome);
  return (
    !primeiroNome ||
    palavras(nome).some(
      (palavra, i, todas) => palavra === primeiroNome && !/^d[aeo]$/.test(todas[i - 1] ?? ''),
    )
  );
}

/**
 * Whose the phone is once another was typed, beside this name: it stays with whichever comes, as mother and daughter may
 * share one.
 */
export const comOutroTelefone = (
  escolhida: Escolhida | null,
  telefone: string,
  nome: string,
): Escolhida | null =>
  escolhida?.semTelefone && ehNomeDela(nome, escolhida) ? { ...escolhida, telefone } : null;

/**
 * The phone beside another name, which may be another person's, and messages go to that phone: a chosen client's is there
 * only while her first name is.
 */
export function telefoneDoNome(nome: string, telefone: string, escolhida: Escolhida | null): string {
  if (!escolhida) return telefone;
  return ehNomeDela(nome, escolhida) ? escolhida.telefone : '';
}
