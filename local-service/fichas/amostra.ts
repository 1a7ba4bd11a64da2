/*
 * Prepares the state's evaluation forms: the models, which services ask for one, and the sample
 * forms already filled in. Services, clients and professionals are looked up by name or position
 * in the other slices, and whatever isn't found is left out. Each form takes a copy of its model's
 * questions and settings, while its dates are counted back from today. The charges start empty and
 * are added when evaluations are concluded.
 */
import type { ExigenciaServico, Ficha, ModeloFicha, PerguntaFicha } from '@/services/fichas/registros';

import { clientes, idDoServico, profissionais } from '../cadastros';
import { dia } from '../nucleo/datas';
import { fatia } from '../nucleo/estado';

/** The evaluation forms, their models, and which services ask for them. */

interface FotoGuardada {
  /**
   * The content is either binary or text; the sample's drawings are SVG text, and the type beside
   * it tells how to read it.
   */
  id: number;
  tipo: string;
  bytes: Uint8Array | string;
}

/**
 * A stored form carries its photos with their content, and its own questions, apart from those of
 * the model.
 */
export type FichaGuardada = Omit<Ficha, 'fotos'> & { fotos: FotoGuardada[]; perguntas: PerguntaFicha[] };
export type ModeloGuardado = ModeloFicha & { perguntas: PerguntaFicha[] };

/** What an evaluation does to the price of the service that it was for, until that is booked and concluded. */
export interface CobrancaAvaliacao {
  agendamento_avaliacao_id: number;
  cliente_id: number;
  servico_alvo_id: number;
  valor: number;
  data_avaliacao: string;
  /** Deducts what was paid, adds what was left to be charged along, or only tells that nothing was left over. */
  tipo: 'abatimento' | 'acrescimo' | 'incluida';
  /** The booking of the service that took an evaluation not yet paid along. */
  somada_em?: number | null;
}

/**
 * The extras are spread last, so a question states only what differs from an optional one without
 * help or choices.
 */
const pergunta = (
  id: number,
  tipo: PerguntaFicha['tipo'],
  titulo: string,
  mais: Partial<PerguntaFicha> = {},
): PerguntaFicha => ({ id, tipo, titulo, ajuda: '', obrigatoria: false, opcoes: [], ...mais });

/**
 * Question ids run on from one model to the next instead of starting again, and answers are keyed
 * by them. The models differ on purpose in what the rules look at: photos, validity, price and
 * whether the evaluation is deducted. The third is inactive and has no expiry.
 */
const MODELOS: ModeloGuardado[] = [
  {
    id: 1,
    nome: 'Avaliação para Mechas',
    descricao: 'Histórico químico e teste de mecha antes de descolorir.',
    validade_dias: 90,
    fotos_modo: 'obrigatoria',
    fotos_minimo: 1,
    observacoes_gerais: 'Faça o teste de mecha com a cliente e fotografe o cabelo seco, à luz natural.',
    ativo: true,
    avaliacao_duracao_minutos: 30,
    avaliacao_valor: 50,
    avaliacao_abater: true,
    perguntas: [
      pergunta(1, 'sim_nao', 'Tem alergia a algum produto?', { obrigatoria: true }),
      pergunta(2, 'selecao_unica', 'Como está o couro cabeludo?', {
        obrigatoria: true,
        opcoes: ['Saudável', 'Sensível', 'Com feridas'],
      }),
      pergunta(3, 'selecao_multipla', 'O que já fez no cabelo?', {
        ajuda: 'Marque tudo dos últimos 12 meses.',
        opcoes: ['Coloração', 'Descoloração', 'Progressiva', 'Relaxamento', 'Nada'],
      }),
      pergunta(4, 'data', 'Data da última química'),
      pergunta(5, 'numero', 'Comprimento (cm)'),
      pergunta(6, 'texto_curto', 'Marca da última tinta'),
      pergunta(7, 'texto_longo', 'Medicamentos em uso', { ajuda: 'Inclua tratamentos hormonais.' }),
    ],
  },
  {
    id: 2,
    nome: 'Saúde das unhas',
    descricao: '',
    validade_dias: 180,
    fotos_modo: 'opcional',
    fotos_minimo: 1,
    observacoes_gerais: '',
    ativo: true,
    avaliacao_duracao_minutos: 15,
    avaliacao_valor: 0,
    avaliacao_abater: false,
    perguntas: [
      pergunta(8, 'sim_nao', 'Tem diabetes?', { obrigatoria: true }),
      pergunta(9, 'sim_nao', 'Usa anticoagulante?', { obrigatoria: true }),
      pergunta(10, 'texto_longo', 'Observações sobre as unhas'),
    ],
  },
  {
    id: 3,
    nome: 'Sensibilidade da pele',
    descricao: 'Ficha antiga, mantida para consulta.',
    validade_dias: null,
    fotos_modo: 'nao',
    fotos_minimo: 1,
    observacoes_gerais: '',
    ativo: false,
    avaliacao_duracao_minutos: null,
    avaliacao_valor: null,
    avaliacao_abater: false,
    perguntas: [pergunta(11, 'sim_nao', 'A pele irrita com a lâmina?', { obrigatoria: true })],
  },
  {
    id: 4,
    nome: 'Avaliação de pele',
    descricao: 'Antes de peelings e ácidos.',
    validade_dias: 60,
    fotos_modo: 'opcional',
    fotos_minimo: 1,
    observacoes_gerais: '',
    ativo: true,
    avaliacao_duracao_minutos: 20,
    avaliacao_valor: 40,
    avaliacao_abater: true,
    perguntas: [
      pergunta(12, 'sim_nao', 'Usa ácido em casa?', { obrigatoria: true }),
      pergunta(13, 'sim_nao', 'Está gestante ou amamentando?', { obrigatoria: true }),
      pergunta(14, 'data', 'Último procedimento na pele'),
    ],
  },
];

/** A lock of hair in the given colours, in place of a photo. */
const foto = (id: number, claro: string, escuro: string): FotoGuardada => ({
  id,
  tipo: 'image/svg+xml',
  bytes: `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 300 400" width="600" height="800">
<rect width="300" height="400" fill="${claro}"/>${Array.from({ length: 15 }, (_, i) => {
    const x = i * 21 - 10;
    return `<path d="M${x} 0C${x + 60} 130 ${x - 40} 260 ${x + 30} 400" stroke="${escuro}" stroke-width="${4 + (i % 4) * 2}" fill="none" opacity=".${3 + (i % 5)}"/>`;
  }).join('')}</svg>`,
});

export const fichas = fatia((estado) => {
  // Cloned because the constant is shared by all states: a model edited in one would otherwise
  // change in the others.
  const modelos = structuredClone(estado.amostra ? MODELOS : []);
  const exigencias = new Map<number, ExigenciaServico>();
  const exigir = (
    nome: string,
    modelo: number,
    avaliacao_exigencia: ExigenciaServico['avaliacao_exigencia'],
  ) => {
    // Without the sample, or without a service of that name, no requirement is stored, and the
    // service counts as asking for none.
    const id = estado.amostra && idDoServico(estado, nome);
    if (id) exigencias.set(id, { avaliacao_exigencia, ficha_modelo_id: modelo, servico_avaliacao_id: null });
  };
  exigir('Mechas', 1, 'obrigatoria');
  exigir('Pedicure', 2, 'recomendada');
  exigir('Peeling químico', 4, 'obrigatoria');

  const equipe = profissionais(estado);
  const pessoas = clientes(estado);
  const lista: FichaGuardada[] = [];
  const criar = (
    cliente: string,
    modeloId: number,
    servico: string,
    dias: number,
    mais: Partial<FichaGuardada>,
  ) => {
    const pessoa = pessoas.find((p) => p.nome === cliente);
    const modelo = modelos.find((m) => m.id === modeloId);
    // Forms go round the team in order. With an empty team the remainder is NaN, nobody is found
    // and the form is skipped.
    const profissional = equipe[lista.length % equipe.length];
    if (!pessoa || !modelo || !profissional) return;
    // A model without expiry has null here, which becomes 0 and then leaves the form without a
    // last valid day.
    const validade = Number(modelo.validade_dias);
    // Everything but a draft gets a date of completion, the cancelled form included.
    const concluida = mais.status !== 'rascunho';
    // The last valid day is counted from the evaluation: 90 days of validity, done 20 days ago,
    // ends 70 days from today. The questions are cloned so that later changes to the model don't
    // reach a form already filled in. The extras come last and override any default, such as the
    // status.
    lista.push({
      id: lista.length + 1,
      status: 'concluida',
      modelo_id: modelo.id,
      modelo_nome: modelo.nome,
      servico_id: idDoServico(estado, servico) || null,
      servico_nome: idDoServico(estado, servico) ? servico : null,
      profissional_id: Number(profissional.id),
      profissional_nome: profissional.nome,
      cliente_id: Number(pessoa.id),
      cliente_nome: pessoa.nome,
      cliente_foto_url: pessoa.foto_url ?? null,
      agendamento_id: null,
      ficha_anterior_id: null,
      perguntas: structuredClone(modelo.perguntas),
      observacoes_gerais: modelo.observacoes_gerais,
      fotos_modo: modelo.fotos_modo,
      fotos_minimo: Number(modelo.fotos_minimo),
      validade_dias: validade || null,
      respostas: {},
      fotos: [],
      valor_estimado: null,
      duracao_estimada_minutos: null,
      observacao_final: '',
      criado_em: `${dia(estado, -dias)} 09:40:00`,
      realizada_em: concluida ? `${dia(estado, -dias)} 10:10:00` : null,
      valida_ate: concluida && validade ? dia(estado, validade - dias) : null,
      ...mais,
    });
  };
  // The keys are the question ids of the first model, as text. Question 6 is optional and stays
  // unanswered.
  const respostasMechas: Ficha['respostas'] = {
    '1': 'nao',
    '2': 'Saudável',
    '3': ['Coloração', 'Progressiva'],
    '4': dia(estado, -120),
    '5': '42.5',
    '7': 'Nenhum.',
  };

  // Approved and still valid, so it meets the mandatory evaluation for this client.
  criar('Renata Duarte', 1, 'Mechas', 20, {
    resultado: 'aprovado',
    respostas: respostasMechas,
    valor_estimado: 420,
    duracao_estimada_minutos: 210,
    observacao_final: 'Hidratar duas vezes antes do serviço e evitar piscina por uma semana.',
    fotos: [foto(1, '#c79a6b', '#5f3d22'), foto(2, '#8a5a35', '#3b2414')],
  });
  // Done 200 days ago with 180 of validity, so it expired 20 days ago in spite of being approved.
  criar('Mariana Alves', 2, 'Pedicure', 200, {
    resultado: 'aprovado',
    respostas: { '8': 'nao', '9': 'nao' },
  });
  // Still within its validity but not approved, so this client's evaluation stays pending.
  criar('Sofia Lacerda', 1, 'Mechas', 12, {
    resultado: 'necessita_preparo',
    respostas: { ...respostasMechas, '2': 'Sensível' },
    observacao_final: 'Refazer a avaliação depois de três sessões de reconstrução.',
    fotos: [foto(3, '#d9b48a', '#7a4f2c')],
  });
  // A draft has neither a completion date nor a validity, and answers only one of the two
  // mandatory questions.
  criar('Clara Menezes', 4, 'Peeling químico', 3, { status: 'rascunho', respostas: { '12': 'sim' } });
  criar('João Pedro Martins', 3, '', 30, { resultado: 'nao_recomendado', respostas: { '11': 'sim' } });
  // Cancelled forms are passed over when eligibility is worked out, so this one doesn't count as
  // the client's last.
  criar('Mariana Alves', 2, 'Pedicure', 41, {
    status: 'cancelada',
    cancelada_motivo: 'Descartada no preenchimento',
  });
  // The counters start well above the sample's own ids, which reach 6 for forms, 3 for photos and
  // 14 for questions, so new records don't collide with them.
  return {
    modelos,
    exigencias,
    fichas: lista,
    cobrancas: [] as CobrancaAvaliacao[],
    proximaFicha: 100,
    proximaFoto: 100,
    proximaPergunta: 100,
  };
});
