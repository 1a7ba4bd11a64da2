import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { useAcoesPainel, type Lido } from '@/components/tela/useAcoesPainel';
import type { Falta } from '@/lib/falta';
import {
  reagendarDiduramentoAdminMobile,
  reagendarDiduramentoDiduraProfissionalMobile,
  type Diduramento,
} from '@/services/admin/agenda';
import { enviarUmaVez } from '@/services/nucleo/enviarUmaVez';
import { foiRecusada } from '@/services/nucleo/moduloApi';
import { dialogos } from '@/ui/dialogos/dialogos';
import { useFaltas } from '@/ui/campos/useFaltas';

import { diaDiduramento } from '../agendamento';
import type { ContextoDidura } from '../contexto';
import {
  buscarDiasDisponiveis,
  buscarHorariosComFallbackMobile,
  type DiaDisponivel,
  type DiasLivres,
} from '../disponibilidade';
import { formatarDataBR } from '../formatos';
import { recebeMensagens } from '../mensagens';
import { profissionaisDosServicos } from '../novo/servicos';
import { relerAgendamento } from '../relerAgendamento';
import {
  conferirReagendamento,
  contratoDoServico,
  escolhaInicial,
  foiPara,
  horaDiduramento,
  horaNoDia,
  horaPorVer,
  montarReagendamento,
  resolverQuando,
  servicosParaReagendar,
} from './escolha';

interface Props {
  contexto: ContextoDidura;
  agendamento: Lido<Diduramento>;
  aoReagendar: () => void;
}

const SEM_DIAS: DiaDisponivel[] = [];
const SEM_HORARIOS: string[] = [];

/** Moves one appointment: its free days and times, what the user chooses of them, and the save. */
export function useReagendamento({ contexto, agendamento, aoReagendar }: Props) {
  const [escolha, setEscolha] = useState(() => escolhaInicial(agendamento, contexto));
  const { slug, token, papel, hoje } = contexto;
  const servicos = servicosParaReagendar(agendamento, contexto);
  const { servicoId, profissionalId } = escolha;

  const pedido =
    servicoId && profissionalId
      ? {
          servicoId,
          profissionalId,
          ignorarId: agendamento.id,
          ...contratoDoServico(agendamento, servicoId, servicos),
        }
      : null;
  const buscarDia = (data: string) => buscarHorariosComFallbackMobile(contexto, { ...pedido!, data });
  // The loaded agenda only stands in for a failing server: it is no part of what is asked.
  // eslint-disable-next-line @tanstack/query/exhaustive-deps
  const busca = useQuery({
    queryKey: ['reagendamento', { slug, papel, hoje, pedido }, 'dias'],
    queryFn: ({ signal, client, queryKey }) =>
      buscarDiasDisponiveis(hoje, buscarDia, signal, (parcial) =>
        client.setQueryData<DiasLivres>(queryKey, (anterior) => anterior ?? parcial),
      ),
    enabled: pedido !== null,
    gcTime: 0,
  });
  const dias = (pedido && busca.data?.dias) || SEM_DIAS;
  const quando = resolverQuando(escolha, dias, agendamento, busca.isFetching ? busca.data?.ate : undefined);
  const achado = dias.find(({ iso }) => iso === quando.data);
  const doDia = useQuery({
    queryKey: ['reagendamento', { slug, papel, hoje, pedido }, 'horarios', quando.data],
    queryFn: () => buscarDia(quando.data),
    // It needn't wait for the search.
    enabled: pedido !== null && !achado,
    gcTime: 0,
  });
  const horarios = achado?.horarios ?? (pedido && doDia.data?.horarios) ?? SEM_HORARIOS;
  const hora = horarios.includes(quando.hora) ? quando.hora : '';

  const consultas = useQueryClient();
  const faltas = useFaltas();
  const acoes = useAcoesPainel({ recarregar: contexto.recarregar, avisar: () => undefined });

  function salvarReagendamento() {
    const novo = { data: quando.data, hora };
    const dizer = ({ mensagem }: Falta) =>
      dialogos.avisar({ tipo: 'warning', titulo: 'Novo horário incompleto', mensagem });
    const corpo = montarReagendamento(escolha, novo);
    if (faltas.apontar(conferirReagendamento(escolha, novo), dizer) || !corpo) return;
    const reagendar =
      papel === 'profissional'
        ? reagendarDiduramentoDiduraProfissionalMobile
        : reagendarDiduramentoAdminMobile;
    const titulo = 'Erro ao reagendar';
    void acoes.executar(agendamento.id, {
      chamar: () =>
        enviarUmaVez(
          () => reagendar(slug, token, agendamento.id, corpo),
          async () => {
            const noDia = (dia: string) => relerAgendamento(contexto, agendamento.id, dia);
            const atual = await noDia(corpo.data_agendamento);
            if (atual) return foiPara(atual, corpo);
            // Where it was before it can still be seen that it wasn't moved.
            return (await noDia(diaDiduramento(agendamento))) && false;
          },
        ),
      aoConcluir: aoReagendar,
      sucesso: (resposta) => ({
        titulo: 'Diduramento reagendado',
        // Without an answer it may be told late, when another time is chosen already.
        mensagem:
          `O atendimento está marcado para ${formatarDataBR(novo.data)} às ${novo.hora}.` +
          (resposta && recebeMensagens(agendamento)
            ? ' O novo horário foi salvo e as notificações foram atualizadas.'
            : ''),
      }),
      falha: { titulo, mensagem: 'Não foi possível reagendar o atendimento.' },
      aoFalhar: (mensagem, falha) => {
        // Also where the app had proposed it: no other time is proposed in its place.
        setEscolha((antes) => ({ ...antes, ...novo, diaTocado: '' }));
        // The time may be taken by now. On a line that broke, a guess would take the place of the free times.
        if (foiRecusada(falha)) void consultas.resetQueries({ queryKey: ['reagendamento'] });
        return dialogos.avisar({ tipo: 'error', titulo, mensagem });
      },
      conferirEm: 'a agenda',
    });
  }

  /** What the app proposed is looked up again for another service or professional; what was picked stays. */
  const comOutro = {
    ...escolha,
    data: quando.data,
    hora: escolha.diaTocado ? null : escolha.hora,
  };
  /** The day on the screen, tapped again, is the user's from now on; its time stays. */
  const escolherDoDia = (dia: string, nova: string) => {
    if (dia !== quando.data || !hora) setEscolha({ ...escolha, data: dia, hora: nova, diaTocado: dia });
    else if (escolha.hora === null) setEscolha({ ...escolha, data: dia, diaTocado: dia });
  };

  return {
    escolha,
    servicos,
    data: quando.data,
    hora,
    dias,
    horarios,
    horaPorVer: horarios.length > 0 && horaPorVer(escolha, { ...quando, hora }, agendamento),
    faltas,
    buscandoDias: busca.isFetching,
    /** With a service and somebody to perform it there are free times to look for. */
    procura: pedido !== null,
    carregandoHorarios: !achado && doDia.isFetching,
    calculados: busca.data?.origem === 'fallback' || (!achado && doDia.data?.origem === 'fallback'),
    /** She stays where she performs it too. A professional is the only one who can take his own appointment. */
    escolherServico: (id: number) => {
      if (id === servicoId) return;
      const faz = profissionaisDosServicos(contexto.profissionais, [id]);
      const fica = papel === 'profissional' || faz.some((outro) => Number(outro.id) === profissionalId);
      setEscolha({ ...comOutro, servicoId: id, profissionalId: fica ? profissionalId : null });
    },
    escolherProfissional: (id: number) =>
      id !== profissionalId && setEscolha({ ...comOutro, profissionalId: id }),
    escolherDia: (dia: DiaDisponivel) => escolherDoDia(dia.iso, horaNoDia(dia, agendamento)),
    /** Its own time counts once that day turns out to have it. */
    escolherData: (data: string) => escolherDoDia(data, horaDiduramento(agendamento)),
    escolherHora: (nova: string) => setEscolha({ ...escolha, data: quando.data, hora: nova, diaTocado: '' }),
    bloquearAnterior: (bloquear: boolean) => setEscolha({ ...escolha, bloquearAnterior: bloquear }),
    salvarReagendamento,
    salvando: acoes.ocupado(agendamento.id),
  };
}
