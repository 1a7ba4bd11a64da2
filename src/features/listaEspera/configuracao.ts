/*
 * Holds the tables from which the settings form is drawn: the numeric rules, the message texts and
 * the variables a message may contain. The order of each array is the order on the screen.
 */
import type { MensagemListaEspera } from '@/services/listaEspera';

/**
 * Limits the rules to settings that hold a number, since the form runs each input through Number()
 * before it stores it.
 */
type CampoNumerico =
  | 'tempo_reserva_minutos'
  | 'antecedencia_minima_minutos'
  | 'dias_maximos'
  | 'max_pedidos_por_cliente'
  | 'max_ofertas_sem_resposta';

/**
 * campo is both the key under which the value is read and written and the React key of the row, so
 * it must not appear twice.
 */
export const REGRAS: readonly { campo: CampoNumerico; rotulo: string; unidade: string; ajuda: string }[] = [
  {
    campo: 'tempo_reserva_minutos',
    rotulo: 'Tempo de reserva da vaga',
    unidade: 'min',
    ajuda: 'Prazo para o cliente confirmar. Sem resposta, passa para o próximo.',
  },
  {
    campo: 'antecedencia_minima_minutos',
    rotulo: 'Antecedência mínima da vaga',
    unidade: 'min',
    ajuda: 'Não oferece horários que começam antes disso.',
  },
  {
    campo: 'dias_maximos',
    rotulo: 'Até quantos dias à frente',
    unidade: 'dias',
    ajuda: 'Limite de datas que o cliente pode pedir.',
  },
  {
    campo: 'max_pedidos_por_cliente',
    rotulo: 'Pedidos ativos por cliente',
    unidade: 'pedidos',
    ajuda: 'Vale para pedidos feitos pelo site.',
  },
  {
    campo: 'max_ofertas_sem_resposta',
    rotulo: 'Ofertas sem resposta',
    unidade: 'vezes',
    ajuda: 'Depois disso, o cliente sai da fila.',
  },
];

/**
 * campo also finds the default text in padroes when a message is restored, so it must be named
 * alike in both.
 */
export const MENSAGENS: readonly { campo: MensagemListaEspera; rotulo: string }[] = [
  { campo: 'mensagem_entrada', rotulo: 'Ao entrar na fila' },
  { campo: 'mensagem_oferta', rotulo: 'Vaga oferecida' },
  { campo: 'mensagem_expirada', rotulo: 'Prazo terminou' },
];

/** The variables as the server knows them. */
export const VARIAVEIS =
  '{primeiro_nome} {empresa} {servico} {profissional} {data} {hora} {minutos} {prazo} {posicao} {quando} {link}';
