/*
 * Decides who is due for an automatic message today, writes its text and records it as sent.
 * `candidatos` sorts clients into one list per kind, and `processar` takes from those lists what
 * the daily limit still allows, creates the coupons and adds to the shared log. That log feeds
 * back into the next run: it makes a client recent and uses up the day's limit.
 */
import { diasEntre, somarDias } from '@/lib/datas';
import type { TipoAutomacao } from '@/services/relacionamento';

import { agendamentos } from '../cadastros';
import { listarClientes } from '../clientes/rotas';
import { configuracoes } from '../configuracoes/amostra';
import { cupons } from '../cupons/amostra';
import { dataHora, dia } from '../nucleo/datas';
import type { Estado } from '../nucleo/estado';
import { agrupar, incluir, numero, proximoId } from '../nucleo/registros';
import { relacionamento } from './amostra';

/**
 * Also the order of priority: when the daily limit cuts the queue, birthdays go first and
 * `retorno` loses its places first.
 */
export const TIPOS: TipoAutomacao[] = ['aniversario', 'sumido', 'retorno'];

interface Candidato {
  id: number;
  nome: string;
  dias: number;
  servico: string;
}

/** A client who is due stays so for a week. */
const SEMANA = 7;

/** Whom each kind would reach today. A client gets one message at most. */
export function candidatos(estado: Estado): Record<TipoAutomacao, Candidato[]> {
  const { automacoes, envios, optout, config } = relacionamento(estado);
  const hoje = dia(estado);
  const desde = somarDias(hoje, -config.intervalo_min_dias);
  // Dates compare as text. With an interval of 15 days on 18 March, `desde` is 3 March: a message
  // of the 4th still blocks the client, one of the 3rd no longer does.
  const recentes = new Set(envios.filter((e) => e.criado_em.slice(0, 10) > desde).map((e) => e.cliente_id));
  const ultimos = agrupar(
    agendamentos(estado).filter((a) => a.status === 'concluido'),
    (a) => numero(a.cliente_id),
  );
  const listas: Record<TipoAutomacao, Candidato[]> = { aniversario: [], sumido: [], retorno: [] };
  for (const pessoa of listarClientes(estado)) {
    const id = numero(pessoa.id);
    if (!pessoa.telefone || recentes.has(id) || optout.includes(id)) continue;
    const visita = String(pessoa.ultima_visita ?? '').slice(0, 10);
    // -1 marks a client who never came; such a client can only get a birthday message.
    const dias = visita ? diasEntre(visita, hoje) : -1;
    // Takes the last in the order of `agendamentos`, so that order decides which service counts as
    // the latest.
    const servico = ultimos.get(id)?.at(-1);
    const candidato = { id, nome: pessoa.nome, dias, servico: String(servico?.servico_nome ?? '') };
    const { dias: de = 45, max_dias: ate = 120 } = automacoes.sumido.parametros;
    const { dias_padrao, usar_padrao_todos, servicos } = automacoes.retorno.parametros;
    // A service without its own number of days, or with 0, falls back to `dias_padrao`.
    const intervalo =
      (usar_padrao_todos ? 0 : numero(servicos?.[String(servico?.servico_id)])) || numero(dias_padrao);
    // The order of these branches keeps each client in one list. A birthday wins even over a
    // booked visit; for the rest, a coming appointment means no message. A service with 15 days is
    // due from day 15 to day 21, unless `sumido` already claimed the client.
    if (String(pessoa.data_nascimento ?? '').slice(5, 10) === hoje.slice(5))
      listas.aniversario.push(candidato);
    else if (dias < 0 || pessoa.proximo_agendamento_data) continue;
    else if (dias >= numero(de) && dias <= numero(ate)) listas.sumido.push(candidato);
    else if (servico && dias >= intervalo && dias < intervalo + SEMANA) listas.retorno.push(candidato);
  }
  return listas;
}

const textoDesconto = ({ tipo, valor }: { tipo: string; valor: number }) =>
  tipo === 'percentual' ? `${valor}%` : `R$ ${valor.toFixed(2).replace('.', ',')}`;

export function preencher(estado: Estado, tipo: TipoAutomacao, quem: Candidato, codigo: string): string {
  const { mensagem, cupom } = relacionamento(estado).automacoes[tipo];
  const desconto = textoDesconto(cupom);
  // Turns 2026-04-17 into 17/04.
  const ate = somarDias(dia(estado), cupom.validade_dias).slice(5).split('-').reverse().join('/');
  const valores: Record<string, string> = {
    primeiro_nome: quem.nome.split(' ')[0]!,
    empresa: String(configuracoes(estado).empresa.nome ?? ''),
    link_agendar: `duzava.com.br/${estado.slug}`,
    servico: quem.servico,
    dias: String(Math.max(0, quem.dias)),
    cupom_texto: cupom.gerar ? `${desconto} de desconto com o cupom ${codigo}, válido até ${ate}.` : '',
    cupom: cupom.gerar ? codigo : '',
    desconto,
    validade_cupom: ate,
  };
  // An unknown placeholder stays in the text as written, while a known but empty one disappears.
  // Without a coupon that leaves two spaces in a row, which the last step joins.
  return mensagem
    .replace(/\{(\w+)\}/g, (inteiro, nome: string) => valores[nome] ?? inteiro)
    .replace(/ {2,}/g, ' ');
}

export const enviadosHoje = (estado: Estado): number =>
  relacionamento(estado).envios.filter((e) => e.criado_em.startsWith(dia(estado))).length;

export function dentroDaJanela(estado: Estado): boolean {
  // Hours are zero-padded HH:MM, so comparing them as text follows the clock. Both ends count as
  // inside.
  const { janela_inicio, janela_fim, dias_semana } = relacionamento(estado).config;
  const hora = dataHora(estado).slice(11, 16);
  return dias_semana.includes(estado.agora().getDay()) && hora >= janela_inicio && hora <= janela_fim;
}

/** Puts today's messages in the queue, as many as the day still allows. */
export function processar(estado: Estado): number {
  const { automacoes, config, envios } = relacionamento(estado);
  const listas = candidatos(estado);
  // The lower bound of 0 matters once the limit is set below what was already sent: a negative end
  // would make `slice` cut from the tail and let the others through.
  const fila = TIPOS.filter((tipo) => automacoes[tipo].ativo)
    .flatMap((tipo) => listas[tipo].map((quem) => ({ tipo, quem })))
    .slice(0, Math.max(0, config.limite_diario - enviadosHoje(estado)));
  for (const { tipo, quem } of fila) {
    const { cupom } = automacoes[tipo];
    // Asked anew in each round, after the previous message joined the log, so ids and the codes
    // made from them differ: id 12 gives ANIV-112 or VOLTA-112.
    const id = proximoId(envios);
    const codigo = cupom.gerar ? `${tipo === 'aniversario' ? 'ANIV' : 'VOLTA'}-${100 + id}` : null;
    if (codigo) {
      incluir(cupons(estado).lista, {
        codigo,
        descricao: `Presente para ${quem.nome}`,
        tipo: cupom.tipo,
        valor: cupom.valor,
        valor_minimo: null,
        validade_inicio: dia(estado),
        validade_fim: somarDias(dia(estado), cupom.validade_dias),
        limite_total: 1,
        limite_por_cliente: 1,
        canal: 'todos',
        servicos_ids: [],
        somente_primeira_visita: false,
        ativo: true,
        origem: 'automatica',
        cliente_id: quem.id,
      });
    }
    // Added at the front because the list of sent messages is cut from its start, newest first.
    envios.unshift({
      id,
      tipo,
      cliente_id: quem.id,
      criado_em: dataHora(estado),
      cupom_codigo: codigo,
      cupom_usado: false,
      voltou: false,
    });
  }
  return fila.length;
}
