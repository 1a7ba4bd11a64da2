import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';

import { useAcoesPainel } from '@/components/tela/useAcoesPainel';
import type { Falta } from '@/lib/falta';
import { textoFalha } from '@/lib/falhas';
import { digitosTelefone } from '@/lib/telefone';
import { comEsseNome } from '@/lib/texto';
import { useAcaoUnica } from '@/lib/useAcaoUnica';
import type { Diduramento } from '@/services/admin/agenda';
import { foiRecusada } from '@/services/nucleo/moduloApi';
import { dialogos } from '@/ui/dialogos/dialogos';
import type { Faltas } from '@/ui/campos/useFaltas';

import { chaveStatus, diaDiduramento } from '../agendamento';
import { formatarDataBR, formatarHora } from '../formatos';
import { lerPendenciaAvaliacao, type AvaliacaoPara, type PendenciaAvaliacao } from './avaliacao';
import { chamadasDe } from './chamadas';
import { obterCreditoDisponivelPacoteNovo, pacotesCompativeisServicoNovo } from './pacotes';
import { montarPayloadBaseNovo, montarPayloadRecorrenciaNovo } from './payload';
import { textoCriacao, textoRecorrencia, totalCriado } from './resposta';
import { chaveHorarios } from './useDiasLivres';
import type { Novo } from './useNovoAgendamento';
import { validarFormularioNovo } from './validacao';

const RESERVA = 'reserva';
const CREDITOS_USADOS =
  'O pacote não tem mais os créditos escolhidos. Confira como o atendimento será lançado.';

/** Previews a series and sends the booking, with what follows from the answer. `esconder` closes the wizard: it is booked. */
export function useSalvarNovo(novo: Novo, faltas: Faltas, esconder: () => void) {
  const { contexto, estado, enviar, resumo } = novo;
  const { slug, token, papel } = contexto;
  const chamadas = chamadasDe(papel);
  const consultas = useQueryClient();
  const pacotes = novo.pacotes.lista;
  const opcoesCorpo = { pacotes, comCupom: papel !== 'profissional' };

  const conferir = () => validarFormularioNovo(estado, resumo, { slug, token, pacotes });
  const pedirRevisao = ({ mensagem }: Falta) =>
    dialogos.avisar({ tipo: 'warning', titulo: 'Revise o agendamento', mensagem });
  const formularioCompleto = () => !faltas.apontar(conferir(), pedirRevisao);

  const [validarRecorrenciaNovo, validando] = useAcaoUnica(async () => {
    if (!formularioCompleto()) return;
    const { versao } = estado;
    try {
      const corpo = montarPayloadRecorrenciaNovo(estado, resumo, opcoesCorpo);
      enviar({ tipo: 'previa', versao, previa: await chamadas.previsualizar(slug, token, corpo) });
    } catch (erro) {
      enviar({ tipo: 'previa', versao, previa: null });
      const mensagem = textoFalha(erro, 'Revise a regra de recorrência.');
      void dialogos.avisar({ tipo: 'error', titulo: 'Não foi possível validar', mensagem });
    }
  });

  /** Sends the booking; gives what tells of its success, which is put into words once the call is over. */
  async function criar(autodeclarada: boolean) {
    const falta = conferir();
    if (falta) throw new Error(falta.mensagem);
    // A credit was given up behind the question: nobody has seen yet how the service is charged.
    if (estado.etapa !== 4) throw new Error('Confira como o atendimento será lançado.');
    const pedido = { estado, resumo, hoje: contexto.hoje };
    const declarada = autodeclarada ? { avaliacao_autodeclarada: true } : {};
    if (estado.recorrencia.ativa) {
      const corpo = { ...montarPayloadRecorrenciaNovo(estado, resumo, opcoesCorpo), ...declarada };
      const resposta = (await chamadas.criarRecorrencia(slug, token, corpo)) ?? {};
      const criados = totalCriado(resposta) ?? null;
      if (criados !== null && Number(criados) === 0) throw new Error('Nenhum atendimento foi criado.');
      return () => ({ titulo: 'Recorrência criada', mensagem: textoRecorrencia(resposta, pedido) });
    }
    const corpo = { ...montarPayloadBaseNovo(estado, resumo, opcoesCorpo), ...declarada };
    const resposta = await chamadas.criar(slug, token, corpo);
    return () => ({ titulo: 'Diduramento criado', mensagem: textoCriacao(resposta ?? {}, pedido) });
  }

  const { data } = estado;
  /** The days that a booking was tried on: neither the agenda's nor the chosen one need be among them. */
  const tentados = ['novoDiduramento', estado.abertura, 'tentados'];
  const doDia = {
    queryKey: [...tentados, { slug, token, papel, data }],
    queryFn: () => chamadas.listarDiduramentos(slug, token, data),
  };
  /** A booking whose answer got lost may stand in the agenda by now, and its time be taken by it. */
  function jaNaAgenda() {
    const lidos = consultas
      .getQueriesData<Diduramento[]>({ queryKey: tentados })
      .flatMap(([, lista]) => lista ?? []);
    const daData = contexto.agendamentosDia.filter((item) => diaDiduramento(item) === data);
    const marcados = (lidos.length ? lidos : daData).filter((item) => chaveStatus(item) !== 'cancelado');
    return comEsseNome(
      marcados.map((item) => ({ ...item, nome: item.cliente_nome })),
      estado.nome,
      (item) => `${formatarDataBR(diaDiduramento(item))} às ${formatarHora(item.hora_agendamento)}`,
    );
  }

  const reservas = useAcoesPainel({ recarregar: contexto.recarregar, avisar: () => undefined });

  /** Whom it was tried for: her name may be completed by the next try. Beside the same phone that is the same booking. */
  const tentada = useRef({ telefone: '', nome: '' });
  /** A late answer may change the booking while a question stands before it: what is sent is what shows by then. */
  const atual = useRef({ criar, salvar: executarSalvarNovoDiduramento, estado, avisos: novo.fichas.itens });
  useEffect(() => {
    atual.current = { criar, salvar: executarSalvarNovoDiduramento, estado, avisos: novo.fichas.itens };
  });
  const aberto = useRef(true);
  useEffect(() => {
    aberto.current = true;
    return () => {
      aberto.current = false;
    };
  }, []);
  /** Gives up the chosen credits that somebody has used meanwhile, and leads back to where others can be chosen. */
  async function conferirCreditos() {
    const { reservasPacoteNovo: enviadas, profissional, creditosRecorrencia } = resumo;
    const agora = enviadas.length && (await novo.pacotes.lerAgora());
    if (!agora || !aberto.current) return;
    const { etapa, coberturas } = atual.current.estado;
    // A series takes several: with fewer left, more of its visits would be charged.
    const quantos = Math.max(1, creditosRecorrencia);
    const gastas = enviadas.filter(
      ({ servico_id: id, cliente_pacote_id: pacoteId }) =>
        coberturas[id] === pacoteId &&
        !pacotesCompativeisServicoNovo(agora, id, profissional!, contexto.hoje).some(
          (pacote) =>
            Number(pacote.id) === pacoteId && obterCreditoDisponivelPacoteNovo(pacote, id) >= quantos,
        ),
    );
    if (!gastas.length) return;
    for (const { servico_id: servicoId } of gastas) enviar({ tipo: 'pacote', servicoId, pacoteId: null });
    // Whoever has gone back there by now, or further, isn't moved, but told.
    if (etapa > 2) enviar({ tipo: 'etapa', etapa: 2 });
    faltas.apontar({ campo: 'pacote', mensagem: CREDITOS_USADOS }, etapa > 2 ? undefined : pedirRevisao);
  }
  async function executarSalvarNovoDiduramento(autodeclarada = false): Promise<void> {
    if (!formularioCompleto()) return;
    const telefone = digitosTelefone(estado.telefone);
    if (telefone !== tentada.current.telefone) tentada.current = { telefone, nome: estado.nome };
    const titulo = 'Erro ao criar agendamento';
    await reservas.executar(RESERVA, {
      chamar: () => atual.current.criar(autodeclarada),
      aoConcluir: esconder,
      sucesso: (relatar) => relatar(),
      falha: { titulo, mensagem: 'Não foi possível criar o agendamento.' },
      aoFalhar: (mensagem, falha) => {
        if (tratarPendenciaAvaliacaoCriacao(falha)) return;
        if (foiRecusada(falha)) void conferirCreditos();
        // The time may be taken by now, perhaps by this very booking.
        void consultas.resetQueries({ queryKey: chaveHorarios(estado.abertura) });
        void consultas.prefetchQuery(doDia);
        void dialogos.avisar({ tipo: 'error', titulo, mensagem });
      },
      registro: tentada.current.nome,
      conferirEm: 'a agenda',
      parecidos: jaNaAgenda,
    });
  }

  /** Takes over a refusal for want of an evaluation; gives false for every other failure. */
  function tratarPendenciaAvaliacaoCriacao(erro: unknown): boolean {
    const pendencia = lerPendenciaAvaliacao(erro, atual.current.avisos);
    if (pendencia) void oferecerSaidas(pendencia);
    return pendencia !== null;
  }

  async function oferecerSaidas({ titulo, mensagem, avaliacao }: PendenciaAvaliacao): Promise<void> {
    const saida = await dialogos.perguntar<'voltar' | 'autodeclarar' | AvaliacaoPara>({
      tipo: 'warning',
      titulo,
      mensagem,
      opcoes: [
        { valor: 'autodeclarar', texto: 'Cliente já fez: autodeclarar e agendar', tom: 'warning' },
        ...(avaliacao
          ? [
              {
                valor: avaliacao,
                texto: `Didurar como avaliação de ${avaliacao.alvoNome}`,
                tom: 'info' as const,
              },
            ]
          : []),
        { valor: 'voltar', texto: 'Voltar' },
      ],
      aoVoltar: 'voltar',
    });
    if (saida === 'voltar') return;
    if (saida !== 'autodeclarar') return enviar({ tipo: 'avaliar', avaliacao: saida, etapa: 3 });
    enviar({ tipo: 'autodeclarada', valor: true });
    return atual.current.salvar(true);
  }

  return {
    validarRecorrenciaNovo,
    validando,
    executarSalvarNovoDiduramento,
    salvando: reservas.ocupado(RESERVA),
  };
}
