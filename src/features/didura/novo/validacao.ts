import { confiraDinheiro, lerDinheiro } from '@/lib/dinheiro';
import { somenteDigitos } from '@/lib/telefone';

import type { EstadoNovo, Etapa } from './estado';
import { origensDasReservas, type PacoteDoCliente } from './pacotes';
import { ocorrenciasCompletas } from './recorrencia';
import type { ResumoNovo } from './resumo';

type Regra = [falha: boolean, mensagem: string];

export const SO_UM_SERVICO = 'Nesta versão, recorrência aceita somente um serviço por atendimento.';
const SEM_SERVICO = 'Selecione pelo menos um serviço.';
const SEM_OPCOES = 'Escolha as opções obrigatórias do serviço personalizável.';
const SEM_HORA = 'Selecione um horário disponível.';
const PACOTE_SEM_CLIENTE = 'Para usar pacote, selecione um cliente já cadastrado.';

const primeiraFalha = (regras: readonly Regra[]): string => regras.find(([falha]) => falha)?.[1] ?? '';

const regrasDaSerie = (
  { recorrencia }: EstadoNovo,
  { servicosSelecionadosNovo: servicos }: ResumoNovo,
): Regra[] => [
  [recorrencia.ativa && servicos.length > 1, SO_UM_SERVICO],
  [
    recorrencia.ativa &&
      recorrencia.frequencia === 'personalizada' &&
      !ocorrenciasCompletas(recorrencia.personalizadas),
    'Adicione ao menos uma data e horário personalizados.',
  ],
];

export const SEM_PROFISSIONAL = 'Selecione o profissional responsável pelo atendimento.';

/** What keeps the user on a step, or an empty text. Only this step is checked. */
export function validarEtapa(etapa: Etapa, estado: EstadoNovo, resumo: ResumoNovo): string {
  const identificado = !estado.naoIdentificado;
  const porEtapa: Record<Etapa, Regra[]> = {
    1: [
      [
        identificado && somenteDigitos(estado.telefone).length < 8,
        'Informe o WhatsApp / telefone do cliente.',
      ],
      [identificado && !estado.nome.trim(), 'Informe o nome do cliente.'],
    ],
    2: [
      [!resumo.servicosSelecionadosNovo.length, SEM_SERVICO],
      [!resumo.novoConfiguracaoValida, SEM_OPCOES],
      [!resumo.profissional, SEM_PROFISSIONAL],
      [resumo.reservasPacoteNovo.length > 0 && !resumo.clienteId, PACOTE_SEM_CLIENTE],
    ],
    3: [
      [!estado.data, 'Selecione a data do atendimento.'],
      [!estado.hora, SEM_HORA],
      ...regrasDaSerie(estado, resumo),
    ],
    4: [],
  };
  return primeiraFalha(porEtapa[etapa]);
}

/** The check before saving or previewing a series. An empty text when the booking may be sent. */
export function validarFormularioNovo(
  estado: EstadoNovo,
  resumo: ResumoNovo,
  { slug, token, pacotes }: { slug: string; token: string; pacotes: readonly PacoteDoCliente[] },
): string {
  const { recorrencia } = estado;
  const identificado = !estado.naoIdentificado;
  const combinado = recorrencia.ativa && recorrencia.modelo_valor === 'personalizado';
  const total = lerDinheiro(recorrencia.totalContratado) ?? 0;
  return primeiraFalha([
    [!slug || !token, 'Faça login novamente.'],
    [identificado && !estado.nome.trim(), 'Informe o nome do cliente.'],
    [identificado && !somenteDigitos(estado.telefone), 'Informe o telefone do cliente.'],
    [!resumo.servicosSelecionadosNovo.length, SEM_SERVICO],
    [!resumo.novoConfiguracaoValida, SEM_OPCOES],
    [!resumo.profissional, 'Selecione o profissional.'],
    [!estado.data, 'Selecione a data.'],
    [!estado.hora, SEM_HORA],
    [
      recorrencia.ativa && Boolean(estado.cupom),
      'Cupom de desconto não vale para agendamento recorrente. Remova o cupom ou crie um agendamento avulso.',
    ],
    [resumo.reservasPacoteNovo.length > 0 && !resumo.clienteId, PACOTE_SEM_CLIENTE],
    [
      origensDasReservas(resumo.reservasPacoteNovo, pacotes).length > 1,
      'Os créditos selecionados pertencem a cadastros relacionados diferentes. Use créditos do mesmo cadastro neste atendimento.',
    ],
    ...regrasDaSerie(estado, resumo),
    [combinado && Number.isNaN(total), confiraDinheiro('Valor total contratado')],
    [combinado && !(total > 0), 'Informe o valor total contratado da recorrência.'],
  ]);
}
