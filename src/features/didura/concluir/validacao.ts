import {
  acharValorIlegivel,
  campoDaLinha,
  MEIO_CENTAVO,
  somarPagamentos,
  valorDaLinha,
} from '@/components/pagamento/pagamentos';
import { confiraDinheiro, lerDinheiro } from '@/lib/dinheiro';
import type { Falta } from '@/lib/falta';
import type { Ficha } from '@/services/fichas';
import { ehCartao } from '@/services/cartaoResumo';

import type { PapelDidura } from '../contexto';
import { ehAvaliacao } from '../fichas';
import { formatarMoeda, obterSinalPagoDiduramentoMobile } from '../formatos';
import type { EstadoConclusao } from './estado';
import { pagamentoUnico } from './servicosRealizados';
import type { ValoresConclusao } from './valores';

/** Why the user can't go on yet, and what shows it. */
export interface Aviso extends Falta {
  titulo: string;
  /** The step that has to be done again. */
  etapa?: 1;
}

export interface Conferencia {
  estado: EstadoConclusao;
  valores: ValoresConclusao;
  papel: PapelDidura;
  /** The form of an evaluation appointment. */
  ficha: Ficha | null;
  /** It couldn't be read: nobody is told to fill in another. */
  fichaFalhou?: boolean;
}

export const FICHA_FALHOU = 'Não foi possível consultar a ficha.';

const semFicha = ({ estado, ficha, fichaFalhou }: Conferencia): Aviso | null =>
  ehAvaliacao(estado.agendamentoConclusao) && ficha?.status !== 'concluida'
    ? {
        campo: 'ficha',
        titulo: 'Ficha de avaliação',
        mensagem: fichaFalhou
          ? FICHA_FALHOU
          : 'Preencha e finalize a ficha de avaliação antes de concluir este atendimento.',
      }
    : null;

const confira = (falta: Falta): Aviso => ({ titulo: 'Confira o valor', ...falta });

const semProfissional = ({ papel, estado }: Conferencia) =>
  papel === 'admin' && !estado.profissionalRealizadoId;

const fiadoSemVencimento = ({ estado }: Conferencia) =>
  estado.pagamentosConclusao.find((linha) => linha.forma_pagamento === 'fiado' && !linha.data_vencimento);

/** An amount of the first step that has to be typed again. */
function valorIlegivel({ estado, valores }: Conferencia): Aviso | null {
  const digitados = [
    ['valor', 'Valor do atendimento', estado.valorConclusaoTexto],
    ['vale', 'Usar do vale', valores.valorValeUsado ? estado.valeConclusao.valorDesejado : ''],
  ] as const;
  const ilegivel = digitados.find(([, , texto]) => !((lerDinheiro(texto) ?? 0) >= 0));
  return ilegivel ? confira({ campo: ilegivel[0], mensagem: confiraDinheiro(ilegivel[1]) }) : null;
}

/** A code that is only typed takes nothing off, and the card could be spent again. */
function valeSemAplicar({ estado }: Conferencia): Aviso | null {
  const { codigo, vale, carregando } = estado.valeConclusao;
  if (!codigo.trim() || vale || carregando) return null;
  return {
    campo: 'vale',
    titulo: 'Vale-presente',
    mensagem: 'O vale ainda não foi aplicado. Toque em "Aplicar" ou apague o código.',
  };
}

export const conferirServicos = (conferencia: Conferencia): Aviso | null =>
  semFicha(conferencia) ?? valorIlegivel(conferencia) ?? valeSemAplicar(conferencia);

export function conferirPagamento(conferencia: Conferencia): Aviso | null {
  const { estado, valores } = conferencia;
  const { diferencaPagamentos, situacao } = somarPagamentos(estado.pagamentosConclusao, valores.saldoAPagar);
  const diferenca = formatarMoeda(Math.abs(diferencaPagamentos));
  if (semProfissional(conferencia)) {
    return {
      campo: 'profissional',
      titulo: 'Profissional obrigatório',
      mensagem: 'Selecione quem realizou o atendimento para continuar.',
    };
  }
  if (valores.saldoAPagar > 0 && !estado.pagamentosConclusao.length) {
    return {
      campo: 'pagamentos',
      titulo: 'Pagamento obrigatório',
      mensagem: 'Informe como o saldo será pago ou lançado como fiado.',
    };
  }
  const ilegivel = acharValorIlegivel(estado.pagamentosConclusao);
  if (ilegivel) return confira(ilegivel);
  if (situacao === 'falta') {
    return {
      campo: 'pagamentos',
      titulo: 'Pagamento incompleto',
      mensagem: `Ainda falta distribuir ${diferenca}.`,
    };
  }
  if (situacao === 'excede') {
    return {
      campo: 'pagamentos',
      titulo: 'Valor excedente',
      mensagem: `O valor informado excede o saldo do atendimento em ${diferenca}. Ajuste a distribuição antes de continuar.`,
    };
  }
  const semVencimento = fiadoSemVencimento(conferencia);
  if (semVencimento) {
    return {
      campo: campoDaLinha(semVencimento),
      titulo: 'Vencimento obrigatório',
      mensagem: 'Informe a data prevista de pagamento da parte fiada.',
    };
  }
  return null;
}

function conferirLinhas(conferencia: Conferencia): Aviso | null {
  const { estado, valores } = conferencia;
  const linhas = estado.pagamentosConclusao;
  const { somaPagamentos } = somarPagamentos(linhas, valores.saldoAPagar);
  if (!linhas.length) {
    return {
      campo: 'pagamentos',
      titulo: 'Pagamento obrigatório',
      mensagem: 'Informe como o saldo do atendimento será pago ou lançado como fiado.',
    };
  }
  const ilegivel = acharValorIlegivel(linhas);
  if (ilegivel) return confira(ilegivel);
  const semValor = linhas.find((linha) => valorDaLinha(linha) <= 0);
  if (semValor) {
    return {
      campo: campoDaLinha(semValor),
      titulo: 'Valor inválido',
      mensagem: 'Cada forma de pagamento precisa possuir um valor maior que zero.',
    };
  }
  // A cent apart is held as a little more or less than 0.01.
  if (Math.abs(somaPagamentos - valores.saldoAPagar) > 0.01 + 1e-6) {
    return {
      campo: 'pagamentos',
      titulo: 'Pagamento incompleto',
      mensagem: `Distribua exatamente ${formatarMoeda(valores.saldoAPagar)} entre as formas de pagamento.`,
    };
  }
  const semVencimento = fiadoSemVencimento(conferencia);
  if (semVencimento) {
    return {
      campo: campoDaLinha(semVencimento),
      titulo: 'Vencimento obrigatório',
      mensagem: 'Informe a data em que o cliente deverá pagar o valor fiado.',
    };
  }
  if (linhas.filter((linha) => ehCartao(linha.forma_pagamento)).length > 1) {
    return {
      campo: 'pagamentos',
      titulo: 'Cartão duplicado',
      mensagem:
        'Use no máximo uma forma de cartão por atendimento. Você pode combiná-la com Pix, dinheiro, transferência ou fiado.',
    };
  }
  if (linhas.length > 1 && linhas.some((linha) => linha.forma_pagamento === 'cortesia')) {
    return {
      campo: 'pagamentos',
      titulo: 'Cortesia',
      mensagem: 'Cortesia deve ser usada sozinha. Para desconto parcial, ajuste o valor do atendimento.',
    };
  }
  return null;
}

/** Everything once more, just before it is sent. */
export function conferirConclusao(conferencia: Conferencia): Aviso | null {
  const { estado, valores } = conferencia;
  const agendamento = estado.agendamentoConclusao;
  if (!estado.servicosRealizados.length) {
    return {
      campo: 'servicos',
      titulo: 'Selecione o serviço',
      mensagem: 'Informe pelo menos o serviço realizado.',
    };
  }
  // What the server tells meanwhile can bring an amount of the first step into use, or find no gift card.
  const pendente = conferirServicos(conferencia);
  if (pendente) return { ...pendente, etapa: 1 };

  // What package credits cover belongs to the appointment's value: it is no reason to refuse.
  const sinal = pagamentoUnico(agendamento) ? 0 : obterSinalPagoDiduramentoMobile(agendamento);
  if (sinal > 0 && valores.valorConclusao + MEIO_CENTAVO < sinal) {
    return {
      campo: 'valor',
      titulo: 'Valor menor que o sinal',
      mensagem: `O valor final do atendimento não pode ser menor que o sinal já pago (${formatarMoeda(sinal)}).`,
    };
  }
  const aviso = valores.saldoAPagar > 0 ? conferirLinhas(conferencia) : null;
  if (aviso) return aviso;
  if (semProfissional(conferencia)) {
    return {
      campo: 'profissional',
      titulo: 'Profissional obrigatório',
      mensagem: 'Selecione quem realizou o atendimento.',
    };
  }
  return null;
}
