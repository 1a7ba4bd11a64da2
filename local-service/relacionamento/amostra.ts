/*
 * Builds the starting state of the automatic messages: sending rules, one automation per kind, the
 * log of what was sent and the clients who opted out. With `amostra` on, the automations are
 * active and example records are filled in; otherwise the shape is the same, but switched off and
 * with empty lists. The routes and the daily run change these objects in place, so repeated calls
 * for one state must give the same object.
 */
import type { Automacoes, ConfiguracaoRelacionamento, TipoAutomacao } from '@/services/relacionamento';

import { clientes, idDoServico } from '../cadastros';
import { dia } from '../nucleo/datas';
import { fatia } from '../nucleo/estado';

/** The messages that go out by themselves: their rules, what was sent, and who doesn't want them. */

interface EnvioLocal {
  id: number;
  tipo: TipoAutomacao;
  cliente_id: number;
  criado_em: string;
  cupom_codigo: string | null;
  cupom_usado: boolean;
  voltou: boolean;
}

const TEXTOS: Record<TipoAutomacao, string> = {
  aniversario:
    'Parabéns, {primeiro_nome}! 🎉 Seu presente do {empresa}: {cupom_texto} Agende aqui: {link_agendar}',
  sumido:
    'Oi, {primeiro_nome}! Faz {dias} dias que não vemos você no {empresa}. {cupom_texto} Seu horário espera aqui: {link_agendar}',
  retorno:
    'Oi, {primeiro_nome}! Já faz {dias} dias do seu último atendimento de {servico}. Que tal marcar o próximo? {link_agendar}',
};

/**
 * Each state gets a shallow copy, so `dias_semana` is one array shared by all of them: replace it,
 * never change it in place. Days count as in `getDay`, so 1 to 6 is Monday to Saturday.
 */
const CONFIG: ConfiguracaoRelacionamento = {
  ativo: false,
  janela_inicio: '09:00',
  janela_fim: '19:00',
  limite_diario: 40,
  intervalo_min_dias: 15,
  dias_semana: [1, 2, 3, 4, 5, 6],
};

// kind | days ago | coupon's code | used | came back
const ENVIOS: [TipoAutomacao, number, string | null, boolean, boolean][] = [
  ['sumido', 0, 'VOLTA-9K2', false, false],
  ['retorno', 0, null, false, false],
  ['aniversario', 1, 'ANIV-7QD', false, false],
  ['retorno', 2, null, false, true],
  ['sumido', 3, 'VOLTA-3XM', true, true],
  ['retorno', 5, null, false, false],
  ['aniversario', 8, 'ANIV-2RW', true, true],
  ['sumido', 12, 'VOLTA-8TB', false, false],
  ['retorno', 15, null, false, true],
  ['sumido', 21, 'VOLTA-5HN', true, true],
  ['aniversario', 26, 'ANIV-6PL', false, false],
];

export const relacionamento = fatia((estado) => {
  const { amostra } = estado;
  // `mensagem` and `mensagem_padrao` begin equal. Saving an automation replaces only the first,
  // which keeps the default text at hand.
  const automacoes: Automacoes = {
    aniversario: {
      ativo: amostra,
      mensagem: TEXTOS.aniversario,
      mensagem_padrao: TEXTOS.aniversario,
      parametros: {},
      cupom: { gerar: amostra, tipo: 'percentual', valor: 10, validade_dias: 30 },
    },
    sumido: {
      ativo: amostra,
      mensagem: TEXTOS.sumido,
      mensagem_padrao: TEXTOS.sumido,
      parametros: { dias: 45, max_dias: 120 },
      cupom: { gerar: amostra, tipo: 'valor', valor: 15, validade_dias: 15 },
    },
    retorno: {
      ativo: amostra,
      mensagem: TEXTOS.retorno,
      mensagem_padrao: TEXTOS.retorno,
      parametros: {
        dias_padrao: 30,
        usar_padrao_todos: false,
        servicos: amostra
          ? { [idDoServico(estado, 'Barba')]: 15, [idDoServico(estado, 'Manicure')]: 15 }
          : {},
      },
      cupom: { gerar: false, tipo: 'percentual', valor: 10, validade_dias: 15 },
    },
  };
  // Places 5 and 40 in `optout` need at least 41 sample clients with a phone.
  const quem = clientes(estado).filter(({ telefone }) => telefone);
  // Row 0 gets id 11 and 09:10, row 1 gets id 10 and 09:13: the newest has the highest id, as when
  // real messages are added. Without the sample nothing is mapped, so an empty `quem` does no
  // harm.
  const envios = (amostra ? ENVIOS : []).map(
    ([tipo, dias, cupom_codigo, cupom_usado, voltou], i): EnvioLocal => ({
      id: ENVIOS.length - i,
      tipo,
      cliente_id: quem[(i * 13 + 7) % quem.length]!.id,
      criado_em: `${dia(estado, -dias)} 09:${String(10 + i * 3).padStart(2, '0')}:00`,
      cupom_codigo,
      cupom_usado,
      voltou,
    }),
  );
  return {
    config: { ...CONFIG, ativo: amostra },
    automacoes,
    /** The newest first. */
    envios,
    optout: amostra ? [quem[5]!.id, quem[40]!.id] : ([] as number[]),
  };
});
