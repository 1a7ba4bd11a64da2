/*
 * Decides which editor lies above the hours' page and what it starts from. Every opening passes
 * through abrir, which refuses while nobody is selected. The week and the single day first have
 * the hours read anew, and a stored absence is read again before its draft is made, so editing
 * starts from what the server holds by then. Deleting opens nothing: it asks first and then runs
 * as an action of the page.
 */
import { useState } from 'react';

import { lerDaLista } from '@/components/tela/naLista';
import { hojeLocal } from '@/lib/datas';
import {
  excluirBloqueioProfissionalAdminMobile,
  listarBloqueiosProfissionaisAdminMobile,
  type BloqueioProfissional,
} from '@/services/admin/jornadas';
import { conferirNaLista, enviarUmaVez } from '@/services/nucleo/enviarUmaVez';
import { useAbertura } from '@/ui/janelas/useAbertura';

import { novoBloqueio, rascunhoDe, type RascunhoBloqueio } from '../bloqueios';
import { atencao, type TelaJornadas } from './useJornadas';

/**
 * The hours' editors carry in de whom they were opened for; an absence carries its whole draft
 * instead.
 */
type Editor = { tipo: 'semana' | 'dia'; de: number } | { tipo: 'bloqueio'; inicial: RascunhoBloqueio };

const HORAS = { hora_inicio: '08:00', hora_fim: '18:00' };

/** What opens above the hours' page, all of it for the professional on screen. */
export function useEditoresJornada(tela: TelaJornadas) {
  const { id, carga, acoes } = tela;
  const editor = useAbertura<Editor>();
  const [diaSemana, setDiaSemana] = useState(1);
  const abrir = (aberto: Editor) => {
    if (!id) return atencao('Selecione um profissional antes de continuar.');
    editor.abrir(aberto);
  };

  // Whoever they were for was switched off meanwhile: they aren't the next one's.
  const aberto = editor.aberta?.visivel && editor.aberta.valor;
  // This runs while rendering, so hours opened for one person don't stay above another's. An
  // absence is left open, as its draft doesn't follow the selection.
  if (aberto && aberto.tipo !== 'bloqueio' && aberto.de !== id) editor.fechar();

  const abrirHoras = (tipo: 'semana' | 'dia') => {
    // The id is fixed before the reading starts. If 3 is replaced by 5 meanwhile, the editor opens
    // with de 3 and the check above closes it.
    const horas = { tipo, de: id };
    if (!id) return abrir(horas);
    void acoes.abrirLido(`abrir-${tipo}`, tela.lerHoras, () => abrir(horas), {
      falha: 'Não foi possível carregar a jornada.',
    });
  };

  function excluir(bloqueio: BloqueioProfissional) {
    // Taken once, so that the deletion and the list read to check it use the same access, however
    // long the question stays open.
    const { acesso } = carga;
    if (!acesso) return;
    void acoes.executar(`bloqueio-${bloqueio.id}`, {
      nome: 'excluir',
      confirmar: {
        titulo: 'Excluir bloqueio',
        mensagem: 'Deseja realmente excluir este bloqueio? Essa ação não poderá ser desfeita.',
        textoCancelar: 'Cancelar',
        tipo: 'warning',
        perigo: true,
        textoConfirmar: 'Excluir',
      },
      chamar: () =>
        enviarUmaVez(
          () => excluirBloqueioProfissionalAdminMobile(acesso.slug, acesso.token, Number(bloqueio.id)),
          conferirNaLista(bloqueio.id, () =>
            listarBloqueiosProfissionaisAdminMobile(acesso.slug, acesso.token),
          ),
        ),
      sucesso: { titulo: 'Bloqueio excluído', mensagem: 'O bloqueio foi removido com sucesso.' },
      falha: { titulo: 'Erro', mensagem: 'Erro ao excluir bloqueio.' },
    });
  }

  return {
    editor,
    diaSemana,
    setDiaSemana,
    // What wasn't applied yet lies over the hours of now.
    abrirJornadaSemanal: () => abrirHoras('semana'),
    abrirHorarioPersonalizado: () => {
      if (id) console.log('[JORNADAS] Abrindo dia específico:', id, diaSemana);
      abrirHoras('dia');
    },
    abrirNovoBloqueio: () => abrir({ tipo: 'bloqueio', inicial: novoBloqueio(id, hojeLocal(), HORAS) }),
    // The key has to match the one abrirHoras builds, or the button won't show that its reading is
    // under way.
    abrindo: (tipo: 'semana' | 'dia') => acoes.ocupado(`abrir-${tipo}`),
    editar: (bloqueio: BloqueioProfissional) =>
      void acoes.abrirLido(
        `bloqueio-${bloqueio.id}`,
        () =>
          lerDaLista(
            bloqueio.id,
            () => listarBloqueiosProfissionaisAdminMobile(carga.acesso!.slug, carga.acesso!.token),
            (bloqueios) => carga.trocar((antes) => ({ ...antes, bloqueios })),
          ),
        (lido) => abrir({ tipo: 'bloqueio', inicial: rascunhoDe(lido, { estrito: true }) }),
      ),
    excluir,
  };
}
