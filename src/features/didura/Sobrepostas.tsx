/*
 * Gathers the windows that open above the agenda and links what happens in one to the others. Each
 * Janela follows an Abertura owned by the parent and hands its content the opened value and the
 * window's controls; the evaluation form follows ficha instead. Rescheduling or concluding an
 * appointment also closes its detail. Concluding an evaluation can go on to a question, and from
 * there to a new booking.
 */
import { FichaAvaliacaoModal } from '@/components/FichaAvaliacaoModal';
import type { Lido } from '@/components/tela/useAcoesPainel';
import { comoLista } from '@/lib/valores';
import type { Diduramento } from '@/services/admin/agenda';
import type { Ficha } from '@/services/fichas';
import { dialogos } from '@/ui/dialogos/dialogos';
import { Janela } from '@/ui/janelas/Janela';
import type { Abertura } from '@/ui/janelas/useAbertura';

import { DetalheAgendamento } from './DetalheAgendamento';
import { PersonalizacaoContratada } from './PersonalizacaoContratada';
import type { AcoesAgendamento, TeclaQueAbre } from './TeclasAgendamento';
import { valorBaseDiduramento } from './agendamento';
import { ConcluirAtendimento } from './concluir/ConcluirAtendimento';
import type { ContextoDidura, FichaPedida, InicioNovo } from './contexto';
import { textoDataDiduramento } from './datasAgenda';
import { ehAvaliacao, inicioAposAvaliacao, nomeServicoAvaliado, ofertaAposAvaliacao } from './fichas';
import { NovoAgendamento } from './novo/NovoAgendamento';
import { Reagendar } from './reagendar/Reagendar';

interface Props {
  contexto: ContextoDidura;
  faixaDias: ReadonlyMap<string, string>;
  acoes: AcoesAgendamento;
  /**
   * Asked for the appointment in the detail: true while a change is being sent, or the name of the
   * key whose window is on its way.
   */
  ocupado: (id: Diduramento['id']) => boolean | TeclaQueAbre;
  novo: Abertura<InicioNovo | null>;
  atualizarClientes: () => Promise<void>;
  conclusao: Abertura<Lido<Diduramento>>;
  reagendamento: Abertura<Lido<Diduramento>>;
  agendamentoDetalhe: Abertura<Diduramento>;
  agendamentoPersonalizacao: Abertura<Diduramento>;
  /**
   * Null hides the evaluation form, which stays mounted, unlike a value that opens it with its
   * abertura.
   */
  ficha: FichaPedida | null;
  aoFecharFicha: (mudou: boolean) => void;
}

/** Everything that opens above the agenda. What was opened last lies on top. */
export function Sobrepostas(props: Props) {
  const { contexto, faixaDias, acoes, ocupado, ficha, aoFecharFicha } = props;
  const { novo, atualizarClientes, conclusao, reagendamento } = props;
  const { agendamentoDetalhe, agendamentoPersonalizacao } = props;

  // Follows the conclusion of an evaluation: it works out the service's name, builds the offer's
  // wording from it, asks, and on a yes opens the booking with a start drawn from this
  // appointment. The professional's id is passed on to that start and may be null.
  async function oferecerServicoAposAvaliacao(
    agendamento: Diduramento,
    finalizada: Ficha | null,
    profissionalId: number | null,
  ) {
    const { exigenciasFicha } = contexto;
    const nome = nomeServicoAvaliado(agendamento, comoLista(contexto.servicosCatalogo), exigenciasFicha);
    const { titulo, mensagem, acao } = ofertaAposAvaliacao(agendamento, finalizada, nome, exigenciasFicha);
    // A new client's record came with the evaluation: the booking finds it as soon as it has been read.
    void atualizarClientes();
    // Going back counts as "Agora não": aoVoltar gives the same false, so only the first option
    // leads to a booking.
    const agendar = await dialogos.perguntar({
      tipo: 'success',
      titulo,
      mensagem,
      opcoes: [
        { valor: true, texto: acao, tom: 'info' },
        { valor: false, texto: 'Agora não' },
      ],
      aoVoltar: false,
    });
    if (agendar) novo.abrir(inicioAposAvaliacao(agendamento, profissionalId));
  }

  return (
    <>
      <Janela de={agendamentoDetalhe}>
        {(agendamento, janela) => (
          <DetalheAgendamento
            {...janela}
            agendamento={agendamento}
            data={textoDataDiduramento(agendamento, { ...contexto, faixaDias })}
            valor={valorBaseDiduramento(agendamento, comoLista(contexto.servicos))}
            mostraProfissional={contexto.papel === 'admin'}
            acoes={acoes}
            ocupado={ocupado(agendamento.id)}
          />
        )}
      </Janela>
      <Janela de={agendamentoPersonalizacao}>
        {(agendamento, janela) => <PersonalizacaoContratada {...janela} agendamento={agendamento} />}
      </Janela>
      <Janela de={reagendamento}>
        {(agendamento, janela) => (
          <Reagendar
            {...janela}
            contexto={contexto}
            agendamento={agendamento}
            aoReagendar={() => {
              // Closes the rescheduling window itself; the detail beneath is a separate Abertura
              // and needs its own call.
              janela.aoFechar();
              // The detail was opened with the appointment as it stood before the move. The id
              // test spares a detail of another one: after moving 12, a detail showing 15 stays
              // open.
              agendamentoDetalhe.fecharSe(({ id }) => id === agendamento.id);
            }}
          />
        )}
      </Janela>
      <Janela de={conclusao}>
        {(agendamento, janela) => (
          <ConcluirAtendimento
            contexto={contexto}
            agendamento={agendamento}
            aoFechar={janela.aoSumir}
            aoConcluir={(finalizada, profissionalId) => {
              // Only the detail is closed here. The conclusion window closes through its own
              // aoFechar, which is wired to janela.aoSumir.
              agendamentoDetalhe.fecharSe(({ id }) => id === agendamento.id);
              // The offer is made only after an evaluation, and not to the 'generico' role; any
              // other conclusion ends with the detail closed.
              if (ehAvaliacao(agendamento) && contexto.papel !== 'generico') {
                // Not awaited, so aoConcluir returns at once and the conclusion doesn't hang on
                // the answer to the question.
                void oferecerServicoAposAvaliacao(agendamento, finalizada, profissionalId);
              }
            }}
          />
        )}
      </Janela>
      <Janela de={novo}>
        {(inicial, janela) => (
          <NovoAgendamento contexto={contexto} inicial={inicial} aoFechar={janela.aoSumir} />
        )}
      </Janela>
      <FichaAvaliacaoModal
        visible={ficha !== null}
        sessao={contexto.sessaoFichas}
        abertura={ficha?.abertura ?? null}
        profissionais={contexto.profissionais.map(({ id, nome, foto_url }) => ({
          id: Number(id),
          nome: nome ?? '',
          foto_url: foto_url || null,
        }))}
        profissionalLogadoId={contexto.profissionalId || null}
        equipeDe={['didura', 'dia']}
        servicosCatalogo={comoLista(contexto.servicosCatalogo)}
        onClose={aoFecharFicha}
      />
    </>
  );
}
