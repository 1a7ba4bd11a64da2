import { perguntaDeNovo, textoIncerto, type Conferencia } from '@/components/tela/incerteza';
import { dentroDe } from '@/lib/dentroDe';
import { textoFalha } from '@/lib/falhas';
import { iguais } from '@/lib/iguais';
import { ESPERA_FALHA } from '@/services/nucleo/enviarUmaVez';
import { fariaDeNovo } from '@/services/nucleo/moduloApi';
import type { Confirmacao } from '@/ui/dialogos/DialogoConfirmacao';
import { dialogos } from '@/ui/dialogos/dialogos';

interface Criacao<T> extends Conferencia {
  /** The record's name: an answer that got lost was about no other. */
  registro: string;
  /** The form as it is sent. */
  rascunho: unknown;
  /** "estava" where the answer doesn't tell which record was made. */
  criar: () => Promise<T | 'estava'>;
  /** Reads the records anew: after a lost answer their user is told to look at them. */
  reler: () => Promise<unknown>;
}

type Escolha = 'repetir' | 'estava' | 'voltar';

const perguntar = (
  { titulo, mensagem }: Pick<Confirmacao, 'titulo' | 'mensagem'>,
  estava: string,
  repetir: string,
): Promise<Escolha> =>
  dialogos.perguntar<Escolha>({
    titulo,
    mensagem,
    tipo: 'warning',
    aoVoltar: 'voltar',
    opcoes: [
      { valor: 'estava', texto: estava, tom: 'success' },
      { valor: 'repetir', texto: repetir, tom: 'warning' },
      { valor: 'voltar', texto: 'Voltar' },
    ],
  });

/**
 * Creates one record for one filled-in form, however often its save is tried: a save goes on after the creation. Where
 * the form was changed since, or the creation had no answer, its user says whether there shall be another.
 */
export function criarUmaVez<T>() {
  let feita: { nome: string; rascunho: unknown; criado: T } | null = null;
  /** The names of a record that is there, and of one that may be. */
  let esta: string | null = null;
  let incerta: string | null = null;
  return {
    /** Gives what was created; "estava" where an earlier try had done it, "voltar" where nothing shall be done. */
    async criar({ rascunho, criar, reler, ...conferencia }: Criacao<T>): Promise<T | 'estava' | 'voltar'> {
      const registro = conferencia.registro.toLowerCase();
      if (esta === registro) return 'estava';
      if (feita && iguais(feita.rascunho, rascunho)) return feita.criado;
      if (feita) {
        const mensagem = `“${feita.nome}” já foi cadastrado, mas sem a sua última mudança.`;
        const pergunta = { titulo: 'Cadastrar outro?', mensagem };
        const escolha = await perguntar(pergunta, 'Continuar sem a mudança', 'Cadastrar outro');
        if (escolha === 'voltar') return escolha;
        if (escolha === 'estava') {
          feita.rascunho = rascunho;
          return feita.criado;
        }
        feita = null;
      }
      if (incerta === registro) {
        const pergunta = perguntaDeNovo(conferencia);
        const escolha = await perguntar(pergunta, 'Já está lá, continuar', 'Não está, repetir');
        if (escolha === 'voltar') return escolha;
        incerta = null;
        if (escolha === 'estava') {
          esta = registro;
          return escolha;
        }
      }
      try {
        const criado = await criar();
        if (criado === 'estava') esta = registro;
        else feita = { nome: conferencia.registro, rascunho, criado };
        return criado;
      } catch (falha) {
        if (!fariaDeNovo(falha)) throw falha;
        incerta = registro;
        await dentroDe(
          ESPERA_FALHA,
          reler().catch(() => undefined),
        );
        throw new Error(textoIncerto(textoFalha(falha), conferencia));
      }
    },
    /**
     * The whole save has succeeded, or it isn't there after all: the next form is another record. Gives the name that
     * this one was created with.
     */
    concluir(): string | undefined {
      const nome = feita?.nome;
      feita = null;
      esta = null;
      return nome;
    },
  };
}
