/*
 * Turns a tap on a model's card into the matching service call. The hook takes the session, the
 * loader and the action runner from the screen's hook and returns one function, which picks the
 * call, its confirmation and its messages by action. Deleting and switching on or off also carry a
 * check that reads the list of models again.
 */
import { ligado } from '@/lib/valores';
import { conferirNaLista, enviarUmaVez } from '@/services/nucleo/enviarUmaVez';
import {
  alterarStatusModeloFicha,
  buscarModeloFicha,
  duplicarModeloFicha,
  excluirModeloFicha,
  listarModelosFicha,
  type ModeloFicha,
} from '@/services/fichas';

import { textoExcluirModelo, textoModeloUsado } from './listas';
import type { TelaFichas } from './useTelaFichas';

export type AcaoModelo = 'editar' | 'duplicar' | 'ativar' | 'desativar' | 'excluir';

const FALHA = 'Não foi possível concluir a operação.';

/** What a model's card can do. */
export function useAcoesModelo(
  { sessao, carga, acoes }: TelaFichas,
  abrirEditor: (modelo: ModeloFicha) => void,
) {
  return function agir(acao: AcaoModelo, modelo: ModeloFicha) {
    if (!sessao) return;
    const { id } = modelo;
    const executar = acoes.executar;
    // Inactive models are asked for too, because a model that has just been deactivated must still
    // be found when its new state is checked.
    const lerModelos = () => listarModelosFicha(sessao, { incluirInativos: true });
    switch (acao) {
      case 'editar':
        return void acoes.abrirLido(id, () => buscarModeloFicha(sessao, id), abrirEditor, { falha: FALHA });
      case 'duplicar':
        return void executar(id, {
          nome: acao,
          chamar: () => duplicarModeloFicha(sessao, id),
          sucesso: 'Modelo duplicado (a cópia fica inativa até você revisar).',
          falha: FALHA,
          conferirEm: 'a lista de modelos',
        });
      case 'excluir':
        // A missing count is taken as 0 and goes on to the confirmation. From 1 record on, the
        // user gets the explanation and no request is sent.
        if ((modelo.total_fichas ?? 0) > 0) return carga.avisar(textoModeloUsado(modelo), 'erro');
        return void executar(id, {
          nome: acao,
          confirmar: {
            titulo: 'Excluir modelo',
            mensagem: textoExcluirModelo(modelo),
            exclui: true,
          },
          chamar: () => enviarUmaVez(() => excluirModeloFicha(sessao, id), conferirNaLista(id, lerModelos)),
          sucesso: 'Modelo excluído.',
          falha: 'Não foi possível excluir o modelo.',
        });
      // Serves both `ativar` and `desativar`. An action added to the type needs a case of its own
      // above, or it would be sent as a deactivation.
      default:
        return void executar(id, {
          nome: acao,
          chamar: () =>
            enviarUmaVez(
              () => alterarStatusModeloFicha(sessao, id, acao === 'ativar'),
              conferirNaLista(id, lerModelos, (m) => ligado(m.ativo) === (acao === 'ativar')),
            ),
          falha: FALHA,
        });
    }
  };
}
