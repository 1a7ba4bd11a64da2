/*
 * Keeps a company's gift cards, their movements and the settings for selling them on the site, and
 * fills all three when the state asks for samples. Each sample card goes through `criarVale`,
 * which stores it, logs its first movement and, if the card is active, books the sale in the cash
 * register. Some cards are then spent on visits taken from the company's own appointments, so the
 * clients and appointments have to be available while this slice is built.
 */
import { somarDias } from '@/lib/datas';
import type { ConfiguracaoVendaSite, MovimentoVale, ValeVendaPayload } from '@/services/valePresente';

import { agendamentos, clientes } from '../cadastros';
import { caixa, receber } from '../financeiro/caixa';
import { dia } from '../nucleo/datas';
import { centavos } from '../nucleo/dinheiro';
import { fatia, type Estado } from '../nucleo/estado';
import { incluir } from '../nucleo/registros';

/** Gift cards: how one is sold and booked, and the company's own. */

export interface ValeLocal extends Omit<ValeVendaPayload, 'valor'> {
  id: number;
  codigo: string;
  valor_inicial: number;
  saldo: number;
  estado: 'aguardando' | 'ativo' | 'cancelado';
  origem: 'painel' | 'site';
  servico_nome: string | null;
  vendido_em: string;
}

type MovimentoLocal = MovimentoVale & { vale_id: number };

export const vales = fatia((estado) => {
  const dados = {
    lista: [] as ValeLocal[],
    movimentos: [] as MovimentoLocal[],
    config: null as ConfiguracaoVendaSite | null,
  };
  // Without samples the company starts with empty lists and no sale settings.
  if (!estado.amostra) return dados;
  dados.config = {
    site_ativo: true,
    titulo: 'Presenteie quem você ama',
    subtitulo: 'Um momento de cuidado no Studio Aurora.',
    valores: [50, 100, 150, 200],
    permitir_valor_livre: true,
    valor_minimo: 30,
    valor_maximo: 1000,
    permitir_servicos: true,
    servicos_ids: [],
    validade_meses: 12,
  };
  const pessoas = clientes(estado);
  const vale = (
    codigo: string,
    valor: number,
    dias: number,
    de: number,
    para: number,
    extras: Partial<ValeLocal> = {},
  ) => {
    // The remainder wraps the index round a short list. With no clients it is NaN, both come out
    // undefined and the fallbacks below apply.
    const [comprador, presenteado] = [pessoas[de % pessoas.length], pessoas[para % pessoas.length]];
    return criarVale(estado, dados, `${somarDias(dia(estado), dias)} 10:00:00`, {
      codigo,
      valor_inicial: valor,
      forma_pagamento: 'pix',
      comprador_cliente_id: comprador?.id ?? null,
      comprador_nome: comprador?.nome ?? 'Cliente',
      comprador_telefone: String(comprador?.telefone ?? ''),
      presenteado_cliente_id: presenteado?.id ?? null,
      presenteado_nome: presenteado?.nome ?? '',
      presenteado_telefone: String(presenteado?.telefone ?? ''),
      mensagem: '',
      validade: somarDias(dia(estado), dias + 365),
      observacao: '',
      ...extras,
    });
  };
  /** On the first visit after the card was sold. */
  const gastar = (v: ValeLocal, valor: number, status = 'concluido') => {
    // Dates compare as text, and a visit on the day of the sale does not count. `filter` makes a
    // copy, so sorting leaves the appointments in their order.
    const visita = agendamentos(estado)
      .filter((a) => a.status === status && a.data_agendamento > v.vendido_em)
      .sort((a, b) => a.data_agendamento.localeCompare(b.data_agendamento))[0];
    if (!visita) return;
    const [data, hora] = [visita.data_agendamento, visita.hora_agendamento];
    v.saldo = centavos(v.saldo - valor);
    mover(dados.movimentos, v, 'uso', valor, `${data} ${hora}`, visita.id);
    // Any other status gives the value back: with 40 used, a balance of 90 falls to 50 and returns
    // to 90, leaving two movements.
    if (status === 'concluido') return;
    v.saldo = centavos(v.saldo + valor);
    mover(dados.movimentos, v, 'estorno', valor, `${data} ${hora}`, visita.id, 'Atendimento cancelado');
  };
  vale('VPAURORA2025', 200, -9, 0, 1, { mensagem: 'Feliz aniversário! Aproveite cada minuto.' });
  const presente = vale('VP7K3DQ9XM', 150, -25, 2, 0);
  gastar(presente, 60);
  gastar(presente, 40, 'cancelado');
  gastar(vale('VPM4T8H2LC', 100, -40, 1, 2), 100);
  // Sold 400 days ago for 365, so it ran out 35 days ago, still active with its 80 unspent.
  vale('VPR6W1N5ZB', 80, -400, 3, 4);
  vale('VPC9Y7F3KP', 120, -1, 4, 5, { origem: 'site', estado: 'aguardando', mensagem: 'Você merece!' });
  vale('VPT5X8B2QN', 130, -6, 6, 7, { origem: 'site', servico_nome: 'Massagem relaxante' });
  vale('VPJ2V6D8SG', 60, -15, 5, 3, { estado: 'cancelado' });
  return dados;
});

/**
 * Copies the card's balance into `saldo_apos`, so change `vale.saldo` before calling this.
 */
export function mover(
  lista: MovimentoLocal[],
  vale: ValeLocal,
  tipo: string,
  valor: number,
  criado_em: string,
  agendamento_id: number | null = null,
  descricao: string | null = null,
) {
  incluir(lista, {
    vale_id: vale.id,
    tipo,
    valor,
    saldo_apos: vale.saldo,
    criado_em,
    agendamento_id,
    descricao,
  });
}

type DadosVales = { lista: ValeLocal[]; movimentos: MovimentoLocal[] };
type NovoVale = Omit<ValeLocal, 'id' | 'saldo' | 'estado' | 'origem' | 'servico_nome' | 'vendido_em'> &
  Partial<ValeLocal>;

/**
 * Takes `dados` instead of reading the slice, because the samples call it while the slice is still
 * being built. `quando` must begin with a ten-character date, which becomes the default day of
 * sale.
 */
export function criarVale(estado: Estado, dados: DadosVales, quando: string, novo: NovoVale): ValeLocal {
  const data = quando.slice(0, 10);
  // `novo` overrides the defaults, but `saldo` comes after it and is worked out here, whatever the
  // caller gave.
  const vale = incluir<ValeLocal>(dados.lista, {
    estado: 'ativo',
    origem: 'painel',
    servico_nome: null,
    vendido_em: data,
    ...novo,
    saldo: novo.estado === 'cancelado' ? 0 : novo.valor_inicial,
  });
  mover(
    dados.movimentos,
    vale,
    vale.estado === 'aguardando' ? 'pedido' : 'venda',
    vale.valor_inicial,
    quando,
  );
  if (vale.estado === 'cancelado') mover(dados.movimentos, vale, 'cancelamento', vale.valor_inicial, quando);
  // A waiting card is logged as an order and brings in no money here; a cancelled one is not
  // booked either.
  if (vale.estado === 'ativo') lancarVenda(estado, vale, data);
  return vale;
}

/**
 * Books the initial value, not the balance, since using the card does not change what was paid for
 * it.
 */
export function lancarVenda(estado: Estado, vale: ValeLocal, data: string) {
  const valor = vale.valor_inicial;
  receber(caixa(estado), estado, {
    origem: 'vale_presente',
    referencia_tipo: 'vale_presente',
    referencia_id: vale.id,
    descricao: 'Vale-presente',
    categoria: 'Vale-presente',
    cliente_nome: vale.comprador_nome,
    telefone: vale.comprador_telefone,
    data,
    valor,
    pagamentos: [{ forma_pagamento: vale.forma_pagamento, valor, parcelas: 1 }],
  });
}
