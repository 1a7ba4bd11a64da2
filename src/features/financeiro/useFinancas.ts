import { useMemo, useState } from 'react';

import { useCargaPainel } from '@/components/tela/useCargaPainel';
import { useRelerAoVoltar } from '@/components/tela/useRelerAoVoltar';
import { useRelerNaFrente } from '@/components/tela/useRelerNaFrente';
import { useHoje } from '@/lib/useHoje';
import { comoLista } from '@/lib/valores';
import { verificarAcessoPainel } from '@/services/sessao/guardaPainel';

import { carregarFinanceiro, type Financas } from './carregar';
import { filtrosIniciais, intervaloPeriodo, type Opcoes } from './modelo/filtros';
import { montarListas } from './modelo/listas';
import { somarTotais } from './modelo/totais';

const SEM_OPCOES: Opcoes = { profissionais: [], servicos: [] };

/** The chosen period with its report, and every list and figure that comes out of it. */
export function useFinancas() {
  const hoje = useHoje();
  const [escolhidos, setFiltros] = useState(() => filtrosIniciais(hoje));
  // "Este mês" is another month from midnight on; days that were chosen one by one stay.
  const filtros = useMemo(() => {
    if (escolhidos.periodo === 'personalizado') return escolhidos;
    const { inicio, fim } = intervaloPeriodo(escolhidos.periodo, hoje);
    return { ...escolhidos, dataInicio: inicio, dataFim: fim };
  }, [escolhidos, hoje]);
  const { dataInicio, dataFim, profissionalId, servicoId, statusFiltro } = filtros;
  const carga = useCargaPainel({
    chave: ['financeiro', dataInicio, dataFim, profissionalId, servicoId, statusFiltro],
    guarda: () => verificarAcessoPainel({ papel: 'admin' }),
    carregar: (acesso, antes: Financas | undefined) => carregarFinanceiro(acesso, filtros, hoje, antes),
    falha: 'Erro ao carregar financeiro.',
    mantemAnterior: true,
  });
  useRelerAoVoltar(carga);
  useRelerNaFrente(carga);

  // Another period's report still names the people and the services to choose from, and nothing else.
  const oferecidas = carga.dados?.relatorio.opcoes;
  const [opcoes, setOpcoes] = useState<{ de: unknown; listas: Opcoes }>({ de: null, listas: SEM_OPCOES });
  if (oferecidas && oferecidas !== opcoes.de) {
    const { profissionais, servicos } = oferecidas;
    setOpcoes({
      de: oferecidas,
      listas: { profissionais: comoLista(profissionais), servicos: comoLista(servicos) },
    });
  }

  const dados = carga.deAntes ? null : carga.dados;
  const financas = useMemo(() => {
    if (!dados) return null;
    const listas = montarListas(dados.relatorio, filtros, hoje);
    return { ...dados, listas, totais: somarTotais(dados.relatorio, filtros, listas, hoje), filtros, hoje };
  }, [dados, filtros, hoje]);

  return {
    carga,
    financas,
    hoje,
    filtros,
    setFiltros,
    opcoes: opcoes.listas,
    /** No report has named them yet. */
    semOpcoes: opcoes.de === null,
  };
}

export type TelaFinancas = ReturnType<typeof useFinancas>;
/** One period's figures: all from the same report, under the same filters, on the same day. */
export type FinancasDoPeriodo = NonNullable<TelaFinancas['financas']>;
