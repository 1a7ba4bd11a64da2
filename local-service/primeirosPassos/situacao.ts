/*
 * Works out how far a company has come with its setup, in a fixed set of essential steps followed
 * by one for each feature it chose. Little is stored: the welcome, the dismissal, the interests
 * and the skipped and done marks, while the rest is read from the catalogue, team and settings at
 * each call. A step therefore reopens by itself when the data behind it goes away. The routes
 * change the marks through mudarPassos and then answer with situacao, which joins both groups into
 * the totals and adds the data that the assistant's screens start from.
 */
import { catalogo } from '../catalogo/amostra';
import { configuracoes } from '../configuracoes/amostra';
import { pagina } from '../configuracoes/pagina';
import { desenharQr } from '../configuracoes/whatsapp';
import { equipe } from '../equipe/amostra';
import { fatia, type Estado } from '../nucleo/estado';
import { ligado } from '../nucleo/registros';
import type { Pedido } from '../nucleo/rotas';
import { RECURSOS } from './recursos';

/** How far a company has come with its first steps. */

const SITE = 'https://agenda.exemplo.com.br';

/** The sample company has been at work for a year; one that has just registered knows nothing yet. */
export const passos = fatia(({ amostra }) => ({
  boas_vindas_vista: amostra,
  dispensado: amostra,
  empresaSalva: amostra,
  interesses: amostra ? ['agenda', 'fidelidade', 'espera'] : ([] as string[]),
  pulados: new Set<string>(),
  feitos: new Set(amostra ? ['agenda'] : []),
}));

/** One change of the assistant's. */
export function mudarPassos(estado: Estado, corpo: Pedido['corpo']) {
  // The fields are independent, and one that is left out changes nothing, so a request may carry
  // just one of them.
  const dados = passos(estado);
  // Goes one way only: once seen, the welcome can't be unseen. dispensado below can be set and
  // cleared, hence its test for a boolean.
  if (corpo.boas_vindas_vista) dados.boas_vindas_vista = true;
  if (typeof corpo.dispensado === 'boolean') dados.dispensado = corpo.dispensado;
  // Replaces the earlier choice as a whole instead of adding to it.
  if (Array.isArray(corpo.interesses)) dados.interesses = corpo.interesses.map(String);
  if (corpo.pular) dados.pulados.add(String(corpo.pular));
  // Runs after pular, so an id sent in both ends up not skipped.
  if (corpo.despular) dados.pulados.delete(String(corpo.despular));
  if (corpo.feito) dados.feitos.add(String(corpo.feito));
}

const temHorario = (estado: Estado, id: number) =>
  equipe(estado).jornadas.some((j) => j.profissional_id === id && ligado(j.ativo));

function essenciais(estado: Estado) {
  const { empresaSalva, pulados } = passos(estado);
  // A professional counts as ready only when active and with at least one active working day; a
  // name without hours doesn't complete the step.
  const prontos = equipe(estado).profissionais.filter((p) => ligado(p.ativo) && temHorario(estado, p.id));
  // Being done wins over being skipped: a step skipped earlier and finished later shows only as
  // done, though its mark stays in the set.
  const item = (id: string, titulo: string, descricao: string, feito: boolean, obrigatorio = false) => ({
    id,
    titulo,
    descricao,
    obrigatorio,
    feito,
    pulado: !feito && pulados.has(id),
  });
  return [
    item('empresa', 'Dados da empresa', 'Nome, WhatsApp e logo', empresaSalva),
    item(
      'horario',
      'Horário de funcionamento',
      'Dias e horas em que você atende',
      pagina(estado).horarios.length > 0,
    ),
    item(
      'servico',
      'Primeiro serviço',
      'O que você oferece, com preço e duração',
      catalogo(estado).servicos.some((s) => ligado(s.ativo)),
      true,
    ),
    item(
      'profissional',
      'Primeiro profissional',
      'Quem atende, com horário de trabalho',
      prontos.length > 0,
      true,
    ),
  ];
}

/**
 * Turns the chosen features into steps. They come in the order of RECURSOS, not of choice, and an
 * interest that matches no feature is dropped.
 */
function proximos(estado: Estado) {
  const { interesses, feitos, pulados } = passos(estado);
  return RECURSOS.filter((r) => interesses.includes(r.id)).map(({ id, passo, feito }) => {
    // Where feito exists its answer stands, even a false one, because ?? falls through only on
    // null or undefined. Ticking such a step by hand therefore has no effect; automatico tells the
    // app so.
    const pronto = feito?.(estado) ?? feitos.has(id);
    return {
      id,
      titulo: passo.titulo,
      texto: passo.texto,
      feito: pronto,
      pulado: !pronto && pulados.has(id),
      automatico: Boolean(feito),
      destino: { app: passo.rota ? { rota: passo.rota } : {} },
    };
  });
}

export function situacao(estado: Estado) {
  const { boas_vindas_vista, dispensado, interesses } = passos(estado);
  const basico = essenciais(estado);
  const depois = proximos(estado);
  const todos = [...basico, ...depois];
  // Skipped steps aren't counted as done, so the card can disappear while the percentage is still
  // under 100.
  const feitos = todos.filter((item) => item.feito).length;
  // Only the compulsory steps hold this back: an active service and a professional with hours.
  // Company details and opening hours may stay open.
  const pronto = basico.every((item) => item.feito || !item.obrigatorio);
  const { nome, whatsapp, logo_url } = configuracoes(estado).empresa;
  const { categorias, servicos } = catalogo(estado);
  // The card stays until it is dismissed, or until the welcome has been seen and each step is done
  // or skipped. The percentage can't divide by zero, as the essentials are always in the total: 5
  // of 7 steps give 71. Prices leave as text with two decimals, so 40 is sent as "40.00".
  return {
    mostrar_cartao: !dispensado && (!boas_vindas_vista || todos.some((item) => !item.feito && !item.pulado)),
    abrir_automaticamente: !boas_vindas_vista && !dispensado,
    pronto,
    estado: { boas_vindas_vista, dispensado },
    essenciais: basico,
    proximos: depois,
    progresso: { feitos, total: todos.length, percentual: Math.round((100 * feitos) / todos.length) },
    interesses,
    recursos: RECURSOS.map(({ id, icone, titulo, texto }) => ({ id, icone, titulo, texto })),
    empresa: { nome: nome ?? '', whatsapp: whatsapp ?? '', logo_url: logo_url ?? '' },
    dados: {
      horarios_funcionamento: pagina(estado).horarios,
      categorias: categorias.map(({ id, nome }) => ({ id, nome })),
      servicos: servicos.map(({ id, nome, preco, duracao_minutos }) => ({
        id,
        nome,
        duracao_minutos,
        preco: preco.toFixed(2),
      })),
      profissionais: equipe(estado).profissionais.map(({ id, nome }) => ({
        id,
        nome,
        tem_horario: temHorario(estado, id),
      })),
    },
    links: {
      agendamento: `${SITE}/${estado.slug}/agendar`,
      pagina: `${SITE}/${estado.slug}`,
      qr_agendamento: desenharQr(estado.slug.length * 7919),
    },
  };
}
