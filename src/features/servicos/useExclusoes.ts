/*
 * Deletes a service or a category after the user has confirmed it. Both ways run through one
 * helper, which puts together the question, the request and the texts for success and failure, and
 * hands them to the screen's actions under a key of their own. The request goes out through
 * enviarUmaVez, together with a check that reads the matching list again and looks for the id.
 * Reloading the screen's data is not done here.
 */
import {
  excluirCategoriaAdminMobile,
  excluirServicoAdminMobile,
  listarCategoriasAdminMobile,
  listarServicosAdminMobile,
  type CategoriaServico,
  type Servico,
} from '@/services/admin/catalogo';
import { conferirNaLista, enviarUmaVez } from '@/services/nucleo/enviarUmaVez';

import type { Acesso, TelaServicos } from './useTelaServicos';

/** Services and categories can have the same number. */
export const chaveServico = (id: number): string => `servico-${id}`;
export const chaveCategoria = (id: number): string => `categoria-${id}`;

export function useExclusoes({ carga: { acesso }, acoes }: TelaServicos) {
  const excluir = (
    chave: string,
    {
      nome,
      titulo,
      falha,
      sucesso,
    }: Record<'nome' | 'titulo' | 'falha', string> & { sucesso: [string, string] },
    chamar: (acesso: Acesso) => Promise<unknown>,
  ) => {
    // Without access there is no slug or token to send, so nothing is even asked.
    if (!acesso) return;
    // The promise is left alone because the outcome reaches the user through the texts given here.
    void acoes.executar(chave, {
      nome: 'excluir',
      confirmar: {
        titulo,
        mensagem: `Deseja realmente excluir "${nome}"? Essa ação não poderá ser desfeita.`,
        exclui: true,
      },
      // Uses the access held when the deletion was started, which the check above has proved to be
      // there.
      chamar: () => chamar(acesso),
      sucesso: { titulo: sucesso[0], mensagem: sucesso[1] },
      falha: { titulo: falha, mensagem: 'Tente novamente em instantes.' },
    });
  };

  return {
    // A service without a name is asked about with empty quotes. The check has to read the list of
    // services, since the id means nothing among the categories.
    excluirServico: ({ id, nome }: Servico) =>
      excluir(
        chaveServico(id),
        {
          nome: nome ?? '',
          titulo: 'Excluir serviço',
          falha: 'Erro ao excluir serviço',
          sucesso: ['Serviço excluído', 'O serviço foi removido com sucesso.'],
        },
        ({ slug, token }) =>
          enviarUmaVez(
            () => excluirServicoAdminMobile(slug, token, id),
            conferirNaLista(id, () => listarServicosAdminMobile(slug, token)),
          ),
      ),
    // Same path as for a service, but request, key and check all belong to the categories; mixing
    // them would look for the id in the wrong list.
    excluirCategoria: ({ id, nome }: CategoriaServico) =>
      excluir(
        chaveCategoria(id),
        {
          nome: nome ?? '',
          titulo: 'Excluir categoria',
          falha: 'Erro ao excluir categoria',
          sucesso: ['Categoria excluída', 'A categoria foi removida com sucesso.'],
        },
        ({ slug, token }) =>
          enviarUmaVez(
            () => excluirCategoriaAdminMobile(slug, token, id),
            conferirNaLista(id, () => listarCategoriasAdminMobile(slug, token)),
          ),
      ),
  };
}
