/*
 * Answers the admin's requests about automatic messages: rules, automations, preview, sending,
 * history and opt-outs. The handlers read and change the one object `relacionamento` gives for the
 * state, so a saved rule applies to the next preview or run. Who is due and what the text says is
 * worked out in `hoje`; here the input is checked and the answer shaped.
 */
import { somarDias } from '@/lib/datas';
import type { TipoAutomacao } from '@/services/relacionamento';

import { cliente, exigirCliente, pessoaDe } from '../cadastros';
import { dia } from '../nucleo/datas';
import type { Estado } from '../nucleo/estado';
import { ligado, numero } from '../nucleo/registros';
import { ADMIN, exigirTexto, falhar, rotas, type Rota } from '../nucleo/rotas';
import { relacionamento } from './amostra';
import { candidatos, dentroDaJanela, enviadosHoje, preencher, processar, TIPOS } from './hoje';

const porTipo = <T>(fazer: (tipo: TipoAutomacao) => T) =>
  Object.fromEntries(TIPOS.map((tipo) => [tipo, fazer(tipo)])) as Record<TipoAutomacao, T>;

/**
 * Two kinds of body arrive here. One with `ativo` only flips the main switch and ignores the rest;
 * any other must bring the complete set of rules.
 */
function lerConfig(corpo: Record<string, unknown>) {
  if ('ativo' in corpo) return { ativo: ligado(corpo.ativo) };
  const { janela_inicio, janela_fim, limite_diario, intervalo_min_dias, dias_semana } = corpo;
  const hora = /^([01]\d|2[0-3]):[0-5]\d$/;
  const [inicio, fim] = [String(janela_inicio), String(janela_fim)];
  if (!hora.test(inicio) || !hora.test(fim)) return falhar(422, 'Informe os horários no formato 00:00.');
  // Both are HH:MM by now, so text order is time order. A window can't run past midnight: 22:00 to
  // 06:00 is refused.
  if (inicio >= fim) return falhar(422, 'O horário final deve ser depois do inicial.');
  if (!(dias_semana as number[])?.length) return falhar(422, 'Escolha ao menos um dia de envio.');
  return {
    janela_inicio: inicio,
    janela_fim: fim,
    limite_diario: numero(limite_diario),
    intervalo_min_dias: numero(intervalo_min_dias),
    dias_semana: dias_semana as number[],
  };
}

/**
 * Changes nothing: no coupon is created and no message logged.
 */
function previa(estado: Estado) {
  const { automacoes, config } = relacionamento(estado);
  const listas = candidatos(estado);
  return {
    por_tipo: porTipo((tipo) => ({
      ativo: automacoes[tipo].ativo,
      candidatos: listas[tipo].length,
    })),
    enviados_hoje: enviadosHoje(estado),
    limite_diario: config.limite_diario,
    dentro_da_janela: dentroDaJanela(estado),
    exemplos: porTipo((tipo) => {
      const quem = listas[tipo][0];
      // A made-up code for the example, as real ones only come into being when sending.
      const codigo = tipo === 'aniversario' ? 'ANIV-4T8' : 'VOLTA-4T8';
      // Undefined when nobody is due for this kind.
      return quem && { mensagem: preencher(estado, tipo, quem, codigo), cliente: quem.nome };
    }),
  };
}

export const rotasRelacionamento: Rota[] = rotas(ADMIN, '/:slug/mobile-admin/relacionamento', {
  'GET /': ({ estado }) => {
    const { config, automacoes } = relacionamento(estado);
    return { success: true, config, automacoes };
  },
  'PUT /config': ({ estado, corpo }) => {
    // `lerConfig` runs before the assignment, so a refused body leaves the rules as they were.
    Object.assign(relacionamento(estado).config, lerConfig(corpo));
    if (!('ativo' in corpo)) return { success: true, message: 'Regras salvas.' };
    return {
      success: true,
      message: ligado(corpo.ativo) ? 'Mensagens automáticas ligadas.' : 'Mensagens automáticas desligadas.',
    };
  },
  'PUT /automacoes/:tipo': ({ estado, params, corpo }) => {
    const automacao = relacionamento(estado).automacoes[params.tipo as TipoAutomacao];
    if (!automacao) return falhar(404, 'Automação não encontrada.');
    const { ativo, mensagem, parametros, cupom } = corpo;
    automacao.ativo = ligado(ativo);
    // Without a message the request was only the on/off switch, and the remaining fields stay
    // untouched.
    if (mensagem === undefined) {
      return { success: true, message: automacao.ativo ? 'Automação ligada.' : 'Automação desligada.' };
    }
    // Written as a negated range so that a missing or non-numeric value is refused too. A fixed
    // amount has no such bounds.
    if (cupom.gerar && cupom.tipo === 'percentual' && !(cupom.valor > 0 && cupom.valor <= 100)) {
      return falhar(422, 'O desconto deve ficar entre 1% e 100%.');
    }
    // Merges over what is there: sending only `dias: 60` keeps `max_dias` at 120. The merge is one
    // level deep, so a new `servicos` replaces the whole map.
    Object.assign(automacao, {
      mensagem: exigirTexto(mensagem, 'Escreva a mensagem.'),
      parametros: { ...automacao.parametros, ...parametros },
      cupom: { ...automacao.cupom, ...cupom },
    });
    return { success: true, message: 'Automação salva.' };
  },
  'GET /previa': ({ estado }) => previa(estado),
  'POST /processar': ({ estado }) => {
    // The main switch is checked here and not in `processar`, which looks only at each
    // automation's own switch.
    if (!relacionamento(estado).config.ativo) return falhar(409, 'Ligue as mensagens automáticas primeiro.');
    const quantas = processar(estado);
    return {
      success: true,
      message: quantas
        ? `${quantas} mensagem(ns) na fila do WhatsApp.`
        : 'Nenhuma mensagem para enviar agora.',
    };
  },
  'GET /envios': ({ estado, query }) => {
    const { envios } = relacionamento(estado);
    const desde = somarDias(dia(estado), -30);
    // Without a limit, or with 0, the latest 60 are shown. The client's id gives way to the name,
    // and `voltou` is left to the summary.
    return {
      envios: envios.slice(0, numero(query.limite) || 60).map(({ cliente_id, voltou: _, ...envio }) => ({
        ...envio,
        cliente_nome: cliente(estado, cliente_id)?.nome ?? null,
      })),
      resumo_30d: porTipo((tipo) => {
        // Counts over the whole log, not just the rows shown. The first day is included: on 18
        // March 2026 it is 16 February.
        const doMes = envios.filter((e) => e.tipo === tipo && e.criado_em.slice(0, 10) >= desde);
        return { enviados: doMes.length, voltaram: doMes.filter((e) => e.voltou).length };
      }),
    };
  },
  'GET /optout': ({ estado }) => ({
    clientes: relacionamento(estado).optout.map((id) => {
      // A client who can't be found keeps a row with the id alone, so the opt-out can still be
      // removed.
      const { nome, telefone } = cliente(estado, id) ?? {};
      return { cliente_id: id, nome, telefone };
    }),
  }),
  'POST /optout': ({ estado, corpo }) => {
    const id = pessoaDe(estado, exigirCliente(estado, corpo.cliente_id).id);
    const { optout } = relacionamento(estado);
    // Keeps each id in the list once, which is why removing a single entry is enough to undo it.
    if (!optout.includes(id)) optout.push(id);
    return { success: true, message: 'Cliente não receberá mensagens automáticas.' };
  },
  'DELETE /optout/:id': ({ estado, params }) => {
    const { optout } = relacionamento(estado);
    const i = optout.indexOf(numero(params.id));
    // For an id that isn't there `indexOf` gives -1, and `splice(-1, 1)` would take out the last
    // client instead.
    if (i >= 0) optout.splice(i, 1);
    return { success: true, message: 'Cliente voltou a receber.' };
  },
});
