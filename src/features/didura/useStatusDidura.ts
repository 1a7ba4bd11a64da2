import { useRef, useState } from 'react';

import {
  atualizarStatusDiduramentoAdminMobile,
  atualizarStatusDiduramentoDiduraProfissionalMobile,
  type Diduramento,
} from '@/services/admin/agenda';
import { atualizarStatusDiduramentoMobile } from '@/services/auth';
import { useDialogos } from '@/ui/dialogos';

import type { PapelDidura } from './contexto';
import { perguntaCancelar, perguntaConfirmar, textoStatusAlterado } from './mensagens';

type Id = Diduramento['id'];

interface Props {
  slug: string;
  token: string;
  papel: PapelDidura;
  recarregar: () => Promise<void>;
  /** The server has taken the change. */
  aoAlterar: (id: Id) => void;
}

const ENVIAR = {
  admin: atualizarStatusDiduramentoAdminMobile,
  profissional: atualizarStatusDiduramentoDiduraProfissionalMobile,
  generico: atualizarStatusDiduramentoMobile,
};

/** Confirming and cancelling, each asked first and sent once. */
export function useStatusDidura({ slug, token, papel, recarregar, aoAlterar }: Props) {
  const dialogos = useDialogos();
  const [ocupados, setOcupados] = useState<readonly Id[]>([]);
  const emCurso = useRef(new Set<Id>());
  const perguntando = useRef(false);

  function marcar(id: Id, ocupado: boolean) {
    if (ocupado) emCurso.current.add(id);
    else emCurso.current.delete(id);
    setOcupados([...emCurso.current]);
  }

  async function executarAtualizacaoStatus(
    agendamento: Diduramento,
    status: string,
    extras: object = {},
  ): Promise<boolean> {
    if (!slug || !token) {
      void dialogos.avisar({ tipo: 'warning', titulo: 'Sessão inválida', mensagem: 'Faça login novamente.' });
      return false;
    }
    marcar(agendamento.id, true);
    try {
      if (status === 'concluido' && papel !== 'generico') {
        throw new Error('Use a tela de conclusão para registrar pagamento e serviços realizados.');
      }
      await ENVIAR[papel](slug, token, agendamento.id, status, { ...extras });
    } catch (falha) {
      marcar(agendamento.id, false);
      void dialogos.avisar({
        tipo: 'error',
        titulo: 'Erro ao atualizar',
        mensagem: (falha instanceof Error && falha.message) || 'Erro ao atualizar status.',
      });
      return false;
    }
    aoAlterar(agendamento.id);
    await recarregar();
    marcar(agendamento.id, false);
    void dialogos.avisar({
      tipo: 'success',
      titulo: 'Tudo certo',
      mensagem: textoStatusAlterado(status, agendamento),
    });
    return true;
  }

  /** One question at a time, and none about an appointment whose change is on its way. */
  async function perguntar({ id }: Diduramento, pergunta: () => Promise<void>) {
    if (perguntando.current || emCurso.current.has(id)) return;
    perguntando.current = true;
    try {
      await pergunta();
    } finally {
      perguntando.current = false;
    }
  }

  const confirmar = (agendamento: Diduramento) =>
    perguntar(agendamento, async () => {
      const { titulo, mensagem, confirmarTexto } = perguntaConfirmar(agendamento);
      const sim = await dialogos.confirmar({
        tipo: 'success',
        titulo,
        mensagem,
        textoConfirmar: confirmarTexto,
      });
      if (sim) void executarAtualizacaoStatus(agendamento, 'confirmado');
    });

  const cancelar = (agendamento: Diduramento) =>
    perguntar(agendamento, async () => {
      const escolha = await dialogos.perguntar<'liberar' | 'bloquear' | null>({
        tipo: 'warning',
        ...perguntaCancelar(agendamento),
        opcoes: [
          { valor: 'liberar', texto: 'Liberar horário', tom: 'success' },
          { valor: 'bloquear', texto: 'Bloquear horário', tom: 'error' },
          { valor: null, texto: 'Voltar' },
        ],
        aoVoltar: null,
      });
      if (escolha)
        void executarAtualizacaoStatus(agendamento, 'cancelado', {
          bloqueia_horario: escolha === 'bloquear',
        });
    });

  return {
    ocupados,
    executarAtualizacaoStatus,
    confirmar,
    cancelar,
    /** For the conclusion, which sends its own call. */
    marcarOcupado: marcar,
  };
}
