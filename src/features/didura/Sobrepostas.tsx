import { FichaAvaliacaoModal } from '@/components/FichaAvaliacaoModal';
import type { Diduramento } from '@/services/admin/agenda';
import type { Ficha } from '@/services/fichas';
import { useDialogos } from '@/ui/dialogos';

import { DetalheAgendamento } from './DetalheAgendamento';
import { PersonalizacaoContratada } from './PersonalizacaoContratada';
import type { AcoesAgendamento } from './TeclasAgendamento';
import { valorBaseDiduramento } from './agendamento';
import { ConcluirAtendimento } from './concluir/ConcluirAtendimento';
import type { ContextoDidura, FichaPedida, InicioNovo } from './contexto';
import { textoDataDiduramento } from './datasAgenda';
import { ehAvaliacao, inicioAposAvaliacao, nomeServicoAvaliado, ofertaAposAvaliacao } from './fichas';
import { NovoAgendamento } from './novo/NovoAgendamento';
import { Reagendar } from './reagendar/Reagendar';
import type { useAberto } from './useAberto';

type Aberto<T> = ReturnType<typeof useAberto<T>>;

interface Props {
  contexto: ContextoDidura;
  faixaDias: ReadonlyMap<string, string>;
  acoes: AcoesAgendamento;
  ocupados: readonly Diduramento['id'][];
  novo: Aberto<InicioNovo | null>;
  conclusao: Aberto<Diduramento>;
  reagendamento: Aberto<Diduramento>;
  agendamentoDetalhe: Aberto<Diduramento>;
  agendamentoPersonalizacao: Aberto<Diduramento>;
  ficha: FichaPedida | null;
  aoFecharFicha: (mudou: boolean) => void;
}

/** Everything that opens above the agenda. What was opened last lies on top. */
export function Sobrepostas(props: Props) {
  const { contexto, faixaDias, acoes, ocupados, ficha, aoFecharFicha } = props;
  const { novo, conclusao, reagendamento, agendamentoDetalhe, agendamentoPersonalizacao } = props;
  const dialogos = useDialogos();

  async function oferecerServicoAposAvaliacao(agendamento: Diduramento, finalizada: Ficha | null) {
    const nome = nomeServicoAvaliado(agendamento, contexto.servicosCatalogo, contexto.exigenciasFicha);
    const { titulo, mensagem, acao } = ofertaAposAvaliacao(agendamento, finalizada, nome);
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
    if (agendar) novo.abrir(inicioAposAvaliacao(agendamento));
  }

  return (
    <>
      {agendamentoDetalhe.aberto && (
        <DetalheAgendamento
          key={`detalhe-${agendamentoDetalhe.aberto.numero}`}
          agendamento={agendamentoDetalhe.aberto.valor}
          visivel={agendamentoDetalhe.aberto.visivel}
          data={textoDataDiduramento(agendamentoDetalhe.aberto.valor, { ...contexto, faixaDias })}
          valor={valorBaseDiduramento(agendamentoDetalhe.aberto.valor, contexto.servicos)}
          mostraProfissional={contexto.papel === 'admin'}
          acoes={acoes}
          ocupado={ocupados.includes(agendamentoDetalhe.aberto.valor.id)}
          aoFechar={agendamentoDetalhe.fechar}
          aoSumir={agendamentoDetalhe.limpar}
        />
      )}
      {agendamentoPersonalizacao.aberto && (
        <PersonalizacaoContratada
          key={`personalizacao-${agendamentoPersonalizacao.aberto.numero}`}
          agendamento={agendamentoPersonalizacao.aberto.valor}
          visivel={agendamentoPersonalizacao.aberto.visivel}
          aoFechar={agendamentoPersonalizacao.fechar}
          aoSumir={agendamentoPersonalizacao.limpar}
        />
      )}
      {reagendamento.aberto && (
        <Reagendar
          key={`reagendar-${reagendamento.aberto.numero}`}
          contexto={contexto}
          agendamento={reagendamento.aberto.valor}
          visivel={reagendamento.aberto.visivel}
          aoFechar={reagendamento.fechar}
          aoReagendar={() => {
            reagendamento.fechar();
            agendamentoDetalhe.fechar();
          }}
          aoSumir={reagendamento.limpar}
        />
      )}
      {conclusao.aberto && (
        <ConcluirAtendimento
          key={`conclusao-${conclusao.aberto.numero}`}
          contexto={contexto}
          agendamento={conclusao.aberto.valor}
          aoFechar={conclusao.limpar}
          aoConcluir={(finalizada) => {
            const agendamento = conclusao.aberto!.valor;
            agendamentoDetalhe.fechar();
            if (ehAvaliacao(agendamento) && contexto.papel !== 'generico') {
              void oferecerServicoAposAvaliacao(agendamento, finalizada);
            }
          }}
        />
      )}
      {novo.aberto && (
        <NovoAgendamento
          key={`novo-${novo.aberto.numero}`}
          contexto={contexto}
          inicial={novo.aberto.valor}
          aoFechar={novo.limpar}
        />
      )}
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
        servicosCatalogo={contexto.servicosCatalogo}
        onClose={aoFecharFicha}
      />
    </>
  );
}
