import { confiraDinheiro, lerDinheiro } from '@/lib/dinheiro';
import { acharFalta, type Falta } from '@/lib/falta';
import { somenteDigitos } from '@/lib/telefone';

import type { EstadoNovo, Etapa } from './estado';
import { origensDasReservas, type PacoteDoCliente } from './pacotes';
import { ocorrenciasCompletas } from './recorrencia';
import type { ResumoNovo } from './resumo';

type Regra = [falha: boolean, mensagem: string];
/** What a step misses, with the field that shows it. */
type RegraDaEtapa = [falha: boolean, campo: string, mensagem: string];

export const SO_UM_SERVICO = 'Nesta versão, recorrência aceita somente um serviço por atendimento.';
const SEM_SERVICO = 'Selecione pelo menos um serviço.';
const SEM_OPCOES = 'Escolha as opções obrigatórias do serviço personalizável.';
const SEM_HORA = 'Selecione um horário disponível.';
const PACOTE_SEM_CLIENTE = 'Para usar pacote, selecione um cliente já cadastrado.';

const primeiraFalha = (regras: readonly Regra[]): string => regras.find(([falha]) => falha)?.[1] ?? '';

const SEM_DATAS = 'Adicione ao menos uma data e horário personalizados.';

const regrasDaSerie = (
  { recorrencia }: EstadoNovo,
  { servicosSelecionadosNovo: servicos }: ResumoNovo,
): RegraDaEtapa[] => [
  [recorrencia.ativa && servicos.length > 1, 'recorrencia', SO_UM_SERVICO],
  [
    recorrencia.ativa &&
      recorrencia.frequencia === 'personalizada' &&
      !ocorrenciasCompletas(recorrencia.personalizadas),
    'datas',
    SEM_DATAS,
  ],
];

/** What keeps the user on a step, or null. Only this step is checked. */
export function validarEtapa(etapa: Etapa, estado: EstadoNovo, resumo: ResumoNovo): Falta | null {
  const identificado = !estado.naoIdentificado;
  const porEtapa: Record<Etapa, RegraDaEtapa[]> = {
    1: [
      [
        identificado && somenteDigitos(estado.telefone).length < 8,
        'telefone',
        'Informe o WhatsApp / telefone do cliente.',
      ],
      [identificado && !estado.nome.trim(), 'nome', 'Informe o nome do cliente.'],
    ],
    2: [
      [!resumo.servicosSelecionadosNovo.length, 'servicos', SEM_SERVICO],
      [!resumo.novoConfiguracaoValida, 'opcoes', SEM_OPCOES],
      [!resumo.profissional, 'profissional', 'Selecione o profissional responsável pelo atendimento.'],
      [resumo.reservasPacoteNovo.length > 0 && !resumo.clienteId, 'pacote', PACOTE_SEM_CLIENTE],
    ],
    3: [
      [!estado.data, 'data', 'Selecione a data do atendimento.'],
      [!estado.hora, 'hora', SEM_HORA],
      ...regrasDaSerie(estado, resumo),
    ],
    4: [],
  };
  return acharFalta(porEtapa[etapa]);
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
    ...regrasDaSerie(estado, resumo).map(([falha, , mensagem]): Regra => [falha, mensagem]),
    [combinado && Number.isNaN(total), confiraDinheiro('Valor total contratado')],
    [combinado && !(total > 0), 'Informe o valor total contratado da recorrência.'],
  ]);
}
