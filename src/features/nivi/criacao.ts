import { perguntaDeNovo, textoIncerto, type Conferencia } from '@/components/tela/incerteza';
import { textoFalha } from '@/lib/falhas';
import { iguais } from '@/lib/iguais';
import { fariaDeNovo } from '@/services/nucleo/moduloApi';
import { dialogos } from '@/ui/dialogos/dialogos';

interface Criacao<T> extends Conferencia {
  /** The form as it is sent. */
  rascunho: unknown;
  criar: () => Promise<T>;
  /** Reads the records anew: after a lost answer their user is told to look at them. */
  reler: () => Promise<unknown>;
}

/**
 * Creates one record for one filled-in form, however often its save is tried: a save goes on after the creation while
 * nobody has changed the form. After a creation without an answer its user says whether the record is there.
 */
export function criarUmaVez<T>() {
  let feita: { rascunho: unknown; criado: T } | null = null;
  let incerta = false;
  return {
    /** Gives what was created; "estava" where an earlier try had done it, "voltar" where nothing shall be done. */
    async criar({ rascunho, criar, reler, ...conferencia }: Criacao<T>): Promise<T | 'estava' | 'voltar'> {
      if (feita && iguais(feita.rascunho, rascunho)) return feita.criado;
      if (incerta) {
        const { titulo, mensagem, tipo } = perguntaDeNovo(conferencia);
        const escolha = await dialogos.perguntar<'repetir' | 'estava' | 'voltar'>({
          titulo,
          mensagem,
          tipo,
          aoVoltar: 'voltar',
          opcoes: [
            { valor: 'estava', texto: 'Já está lá, continuar', tom: 'success' },
            { valor: 'repetir', texto: 'Não está, repetir', tom: 'warning' },
            { valor: 'voltar', texto: 'Voltar' },
          ],
        });
        if (escolha === 'voltar') return escolha;
        incerta = false;
        if (escolha === 'estava') return escolha;
      }
      try {
        feita = { rascunho, criado: await criar() };
      } catch (falha) {
        if (!fariaDeNovo(falha)) throw falha;
        incerta = true;
        await reler().catch(() => undefined);
        throw new Error(textoIncerto(textoFalha(falha), conferencia));
      }
      return feita.criado;
    },
    /** The whole save has succeeded: the next form is another record. */
    concluir() {
      feita = null;
    },
  };
}
