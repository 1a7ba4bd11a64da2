/*
 * Starts and checks the form for a new professional; the first failed check is returned as falta,
 * with its field and message.
 */
import type { Falta } from '@/lib/falta';
import type { NovoProfissional, StatusOnboarding } from '@/services/onboarding';

export interface RascunhoProfissional {
  nome: string;
  senha: string;
  /**
   * Ids of the marked services.
   */
  servicos: number[];
}

/** An empty form with every service marked. */
export const novoProf = ({ dados }: StatusOnboarding): RascunhoProfissional => ({
  nome: '',
  senha: '',
  servicos: dados.servicos.map((servico) => servico.id),
});

type Conferido = { falta: Falta } | { dados: Omit<NovoProfissional, 'foto_url'> };

export function conferirProfissional(rascunho: RascunhoProfissional, { dados }: StatusOnboarding): Conferido {
  const falta = (campo: string, mensagem: string) => ({ falta: { campo, mensagem } });
  const nome = rascunho.nome.trim().replace(/\s+/g, ' ');
  // Runs after trimming and collapsing, so a space left here separates two words: " Ana " fails,
  // "Ana   Lima" passes.
  if (!nome.includes(' ')) return falta('nome', 'Informe nome e sobrenome do profissional.');
  // Trimmed before it is measured: " 12345 " counts five characters and is refused.
  const senha = rascunho.senha.trim();
  if (senha.length < 6) return falta('senha', 'A senha precisa ter pelo menos 6 caracteres.');
  // One may have been deleted on another screen meanwhile.
  const servicos_ids = rascunho.servicos.filter((id) => dados.servicos.some((s) => s.id === id));
  if (!servicos_ids.length) return falta('servicos', 'Marque pelo menos um serviço que ele faz.');
  return { dados: { nome, senha, servicos_ids } };
}
