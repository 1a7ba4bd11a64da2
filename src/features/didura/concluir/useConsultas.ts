import { keepPreviousData, useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { useTentarDeNovo } from '@/components/tela/useTentarDeNovo';
import { pausar } from '@/lib/consultas';
import { textoFalha } from '@/lib/falhas';
import {
  buscarBeneficiosFidelidadeConclusaoAdminMobile,
  buscarBeneficiosFidelidadeConclusaoDiduraProfissionalMobile,
  type RespostaBeneficios,
} from '@/services/admin/agenda';
import type { BeneficioFidelidade } from '@/services/admin/fidelidade';
import { listarAbatimentosFicha, listarFichas, type CreditoAvaliacao } from '@/services/fichas';
import { naoOferecida } from '@/services/nucleo/moduloApi';

import type { ContextoDidura } from '../contexto';
import { ehAvaliacao } from '../fichas';
import { chamadasDe } from '../novo/chamadas';
import { juntarPacotes } from '../novo/pacotes';
import type { EstadoConclusao } from './estado';

/** Services and value change in quick succession: one query per pause. */
const PAUSA_FIDELIDADE = 180;
const PAUSA_CREDITOS = 200;

const SEM_BENEFICIOS: readonly BeneficioFidelidade[] = [];
const SEM_CREDITOS: readonly CreditoAvaliacao[] = [];

/** The loyalty benefits that this client can use on these services at this value. */
export function useBeneficios(
  { slug, token, papel }: ContextoDidura,
  { abertura, agendamentoConclusao: { id }, servicosRealizados }: EstadoConclusao,
  valorConclusao: number,
) {
  const ids = servicosRealizados.map(Number).filter(Boolean);
  type Resposta = RespostaBeneficios & { falha?: unknown };
  const tentarDeNovo = useTentarDeNovo();
  // Any other role concludes by a plain status change, which has no room for benefits: they would not be booked.
  const ativa = Boolean(slug && token && ids.length) && papel !== 'generico';
  const consulta = useQuery({
    queryKey: ['conclusao', abertura, 'beneficios', { slug, token, papel, id, ids, valorConclusao }],
    queryFn: async ({ signal }): Promise<Resposta> => {
      const buscar =
        papel === 'profissional'
          ? buscarBeneficiosFidelidadeConclusaoDiduraProfissionalMobile
          : buscarBeneficiosFidelidadeConclusaoAdminMobile;
      if (!(await pausar(PAUSA_FIDELIDADE, signal))) return {};
      try {
        return await buscar(slug, token, id, ids, valorConclusao);
      } catch (falha) {
        // An answer too: it stands until the next one is there.
        return { falha };
      }
    },
    enabled: ativa,
    // What was offered stays, and its discounts count, until the new answer is there.
    placeholderData: keepPreviousData,
  });

  const resposta = ativa ? consulta.data : undefined;
  const falha = resposta?.falha;
  // Where that can't be read, what was offered last still stands, and what was chosen of it counts: the service judges. For
  // nothing it offers none: a value that was emptied to be typed anew has its offer again before the answer is there.
  const [lida, setLida] = useState(resposta);
  const comValor = valorConclusao > 0;
  if (comValor && resposta && falha === undefined && !consulta.isPlaceholderData && resposta !== lida)
    setLida(resposta);
  const beneficios = (comValor && resposta ? lida : resposta)?.beneficios;
  return {
    beneficiosFidelidadeConclusao: Array.isArray(beneficios) ? beneficios : SEM_BENEFICIOS,
    bloqueioFidelidade: (falha ? textoFalha(falha, '') : resposta?.bloqueio?.mensagem) || null,
    /** Nobody can say whether the client has a reward to use. */
    falhouFidelidade: falha !== undefined,
    consultarFidelidade: () =>
      void tentarDeNovo({
        error: falha,
        refetch: async () => ({ error: (await consulta.refetch()).data?.falha }),
      }),
    carregandoFidelidade: ativa && consulta.isFetching,
    /** Nothing is known yet of this client. */
    primeiraConsulta: ativa && consulta.isPending,
  };
}

/** Evaluations that the client has paid for these services, to be deducted now. */
export function useCreditosAvaliacao(
  { sessaoFichas: sessao }: ContextoDidura,
  { abertura, agendamentoConclusao: agendamento, servicosRealizados }: EstadoConclusao,
) {
  const { id } = agendamento;
  const ids = servicosRealizados.map(Number);
  const ativa = sessao !== null && !ehAvaliacao(agendamento) && ids.length > 0;
  const consultas = useQueryClient();
  const tentarDeNovo = useTentarDeNovo();
  const queryKey = ['conclusao', abertura, 'creditos', { sessao, id, ids }];
  const consulta = useQuery({
    queryKey,
    queryFn: async ({ signal }): Promise<readonly CreditoAvaliacao[]> => {
      if (!(await pausar(PAUSA_CREDITOS, signal))) return SEM_CREDITOS;
      try {
        return await listarAbatimentosFicha(sessao!, id, ids);
      } catch (falha) {
        if (naoOferecida(falha)) return SEM_CREDITOS;
        throw falha;
      }
    },
    enabled: ativa,
    placeholderData: keepPreviousData,
  });
  /** Nobody can say whether there are any: the client may be charged again. It stays while they are asked for again. */
  const falhouCreditos =
    ativa && consulta.errorUpdatedAt > 0 && (consulta.data === undefined || consulta.isPlaceholderData);
  return {
    // Those of the services chosen before would stand there again during the next try, and the payment follow them.
    creditos: falhouCreditos ? SEM_CREDITOS : (consulta.data ?? SEM_CREDITOS),
    carregandoCreditos: ativa && consulta.isFetching,
    falhouCreditos,
    /** Gives up the look-up under way and starts another. */
    consultarCreditos: async () => {
      await consultas.cancelQueries({ queryKey });
      void tentarDeNovo(consulta);
    },
  };
}

/** The client's packages: bought since the booking, they may hold a credit that it hasn't reserved. */
export function usePacotesCliente(
  { slug, token, papel }: ContextoDidura,
  { abertura, agendamentoConclusao: agendamento }: EstadoConclusao,
) {
  const clienteId = Number(agendamento.cliente_id);
  const { data } = useQuery({
    queryKey: ['conclusao', abertura, 'pacotes', { slug, token, papel, clienteId }],
    queryFn: async () => [
      { clienteId, pacotes: await chamadasDe(papel).listarPacotes(slug, token, clienteId, false) },
    ],
    enabled: papel !== 'generico' && clienteId > 0 && !ehAvaliacao(agendamento),
  });
  return juntarPacotes(data ?? []);
}

/** The form of an evaluation appointment: the finalised one, else the one in progress. */
export function useFichaConclusao(
  { sessaoFichas: sessao }: ContextoDidura,
  { abertura, agendamentoConclusao: agendamento }: EstadoConclusao,
) {
  const { id } = agendamento;
  const ativa = sessao !== null && ehAvaliacao(agendamento);
  const tentarDeNovo = useTentarDeNovo();
  const consulta = useQuery({
    queryKey: ['conclusao', abertura, 'ficha', { sessao, id }],
    queryFn: async () => {
      try {
        const fichas = await listarFichas(sessao!, { agendamento_id: id });
        return (
          fichas.find(({ status }) => status === 'concluida') ??
          fichas.find(({ status }) => status === 'rascunho') ??
          null
        );
      } catch (falha) {
        console.warn('[FICHAS] Não foi possível carregar a ficha do atendimento:', textoFalha(falha));
        throw falha;
      }
    },
    enabled: ativa,
  });
  const carregando = !ativa || consulta.isFetching;
  const ficha = carregando ? null : (consulta.data ?? null);
  return {
    /** `falhou`: it may be finalised by now. */
    fichaConclusao: {
      carregando,
      ficha,
      falhou: !carregando && consulta.isError && ficha?.status !== 'concluida',
    },
    carregarFichaConclusao: () => void tentarDeNovo(consulta),
  };
}
