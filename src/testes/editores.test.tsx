/*
 * Opens the app's editors on the local service, works them through their labels and keys as a user
 * does, and compares what is sent or stored. Four tables drive it: editors filled in field by
 * field, records that must keep their id when edited, changes taken back after a lost answer, and
 * odd stored values that nobody touched. The requests are read from `servico.pedidos`, and
 * expected ids and values from the service's state through `daEmpresa`. Writes and reads have to
 * settle before either is looked at.
 */
import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { ligado } from '@/lib/valores';
import { salvarSessao } from '@/services/session';
import { dialogos, filaDialogos } from '@/ui/dialogos/dialogos';

import { catalogo } from '../../local-service/catalogo/amostra';
import { clientes } from '../../local-service/clientes/amostra';
import { listarClientes } from '../../local-service/clientes/rotas';
import { configuracoes } from '../../local-service/configuracoes/amostra';
import { pagina } from '../../local-service/configuracoes/pagina';
import { equipe } from '../../local-service/equipe/amostra';
import { fichas } from '../../local-service/fichas/amostra';
import { fidelidade } from '../../local-service/fidelidade/amostra';
import { listaEspera } from '../../local-service/listaEspera/amostra';
import { pacotes } from '../../local-service/pacotes/amostra';
import { usarServico } from '../../local-service/paraTestes';
import { proximoId } from '../../local-service/nucleo/registros';
import { estadoDaEmpresa } from '../../local-service/plataforma/empresas';
import { parceiros } from '../../local-service/plataforma/parceiros';
import type { Quem } from '../../local-service/plataforma/usuarios';
import { produtos } from '../../local-service/produtos/amostra';
import { relacionamento } from '../../local-service/relacionamento/amostra';
import { abrirTela, tudoLido } from './abrirTela';
import { tecla, tocar, tudoFeito } from './tocar';

/**
 * A Wednesday in March. Expected values lean on it: the absence keeps 18/03 as its untouched date,
 * and the campaign goes to the birthdays of March.
 */
const servico = usarServico({ agora: '2026-03-18T10:07' });

beforeEach(() => {
  // Each opening of the phone's calendar gives another day, from 20/03.
  let dia = 20;
  // The picker answers within `open` itself. Month 2 is March, and `dia++` gives 20/03 to the
  // first opening and 21/03 to the second. A start and an end that changed places would therefore
  // show, as in the coupon's `validade_inicio` and `validade_fim`.
  jest
    .mocked(DateTimePickerAndroid.open)
    .mockImplementation(({ onValueChange }) => onValueChange?.({} as never, new Date(2026, 2, dia++)));
});

/**
 * Asked anew at each use, so that ids and values come from the state as it is at that moment.
 */
const daEmpresa = () => estadoDaEmpresa(servico.plataforma, 'studio-aurora');
/**
 * The audience that the campaign must reach, worked out from the service's own clients. The birth
 * date is written year first, so `slice(5, 7)` is the month: "1991-03-12" gives "03". The month is
 * fixed here and has to change together with `agora`.
 */
const aniversariantesDeMarco = () =>
  listarClientes(daEmpresa()).filter(
    ({ telefone, data_nascimento }) => telefone && data_nascimento?.slice(5, 7) === '03',
  );

/**
 * One editor with the way to it, what is entered and what must be sent. The steps of `preenche`
 * run in the order given, so one may rely on what an earlier one opened or chose: in the waiting
 * list the professional is picked first, and then another service that he performs.
 */
interface Editor {
  rota: string;
  /** The keys that lead to it. */
  abre: (string | RegExp)[];
  /** Typed texts, and other choices by their key. It can't be saved without the first typed one. */
  preenche: ([campo: string, texto: string] | string | RegExp)[];
  salva: string | RegExp;
  /** Empty it is saved too. */
  livre?: true;
  /** Its answer, where saving asks first. */
  confirma?: string;
  /** The one request that it sends, but for what it sends `depois`. */
  pedido: string;
  /**
   * Compared with `toEqual`, so a field too many fails just as a missing one does, unless the
   * entry loosens it with `objectContaining`. Numbers and texts differ too: the form model sends
   * its validity as '45', the package as 35.
   */
  corpo: object;
  /**
   * At most one more write, which has to come after `pedido`, because the list of writes is
   * compared in order.
   */
  depois?: [pedido: string, corpo: object];
}

/**
 * Values within an entry are chosen to differ, so that swapped fields show: a product's cost of
 * '12,34' and price of '56,78' must arrive as 12.34 and 56.78. A switch is named without a text
 * and pressed once, which turns it over: 'Produto ativo' ends as false, 'Produto em destaque' as
 * true. The ids in the bodies are those of the sample data, such as 2 for 'Escova' and 14 for
 * 'Barboterapia', and change with it.
 */
const EDITORES: Record<string, Editor> = {
  'a product': {
    rota: '/admin-produtos',
    abre: ['Novo produto'],
    preenche: [
      ['Nome do produto', 'Óleo de argan'],
      ['Categoria', 'Finalização'],
      ['SKU', 'OLEO-9'],
      ['Descrição', 'Sem enxágue'],
      ['Preço de custo', '12,34'],
      ['Preço de venda', '56,78'],
      ['Estoque atual', '21'],
      ['Estoque mínimo', '4'],
      'Produto ativo',
      'Produto em destaque',
      'Mostrar no agendamento',
      'Registrar compra no Financeiro',
      ['Fornecedor', 'Casa do Óleo'],
      ['Data da compra', '2026-03-12'],
      'Pix',
      ['Observação da compra', 'Nota 12'],
    ],
    salva: 'Salvar produto',
    pedido: 'POST /mobile-admin/produtos',
    corpo: {
      nome: 'Óleo de argan',
      categoria: 'Finalização',
      sku: 'OLEO-9',
      descricao: 'Sem enxágue',
      foto_url: null,
      fotos: [],
      preco_custo: 12.34,
      preco_venda: 56.78,
      estoque_atual: 21,
      estoque_minimo: 4,
      ativo: false,
      destaque: true,
      exibir_no_agendamento: false,
      registrar_compra_financeiro: true,
      compra_fornecedor: 'Casa do Óleo',
      compra_data: '2026-03-12',
      compra_forma_pagamento: 'pix',
      compra_observacao: 'Nota 12',
    },
  },
  'a restock': {
    rota: '/admin-produtos',
    abre: ['+ Estoque'],
    preenche: [
      ['Quantidade comprada', '7'],
      ['Custo por unidade', '3,21'],
      ['Fornecedor', 'Distribuidora Sol'],
      ['Data da compra', '2026-03-11'],
      ['Observação', 'Nota 88'],
      'Registrar esta compra no Financeiro',
      'Pix',
    ],
    salva: 'Atualizar estoque',
    // A getter, read when the test takes its entry apart and not when the table is built, so the
    // id comes from the service's state at that time.
    get pedido() {
      // Several products may offer '+ Estoque'; the one that gets pressed belongs to the last
      // product of the stored catalogue.
      return `POST /mobile-admin/produtos/${produtos(daEmpresa()).catalogo.at(-1)!.id}/reposicao`;
    },
    corpo: {
      quantidade: 7,
      custo_unitario: 3.21,
      fornecedor: 'Distribuidora Sol',
      data_compra: '2026-03-11',
      forma_pagamento: 'pix',
      registrar_financeiro: true,
      observacao: 'Nota 88',
    },
  },
  'a coupon': {
    rota: '/admin-cupons',
    abre: ['Novo cupom'],
    preenche: [
      ['Código', 'OUTONO'],
      ['Descrição (interna, opcional)', 'Folheto'],
      'Valor fixo (R$)',
      ['Desconto (R$)', '15'],
      ['Valor mínimo', '80'],
      'Quantidade limitada',
      ['Cupons disponíveis', '40'],
      ['Usos por cliente', '2'],
      /^Válido a partir de:/,
      /^Válido até:/,
      'Só site',
      /^Escova,/,
      'Somente na primeira visita',
      'Cupom ativo',
    ],
    salva: 'Salvar cupom',
    pedido: 'POST /mobile-admin/cupons',
    corpo: {
      codigo: 'OUTONO',
      descricao: 'Folheto',
      tipo: 'valor',
      valor: 15,
      valor_minimo: 80,
      validade_inicio: '2026-03-20',
      validade_fim: '2026-03-21',
      limite_total: 40,
      limite_por_cliente: 2,
      canal: 'site',
      servicos_ids: [2],
      somente_primeira_visita: true,
      ativo: false,
    },
  },
  'a form model': {
    rota: '/admin-fichas',
    abre: ['Novo modelo de ficha'],
    preenche: [
      ['Nome da ficha', 'Couro cabeludo'],
      ['Descrição (opcional)', 'Antes da química'],
      ['Validade (dias)', '45'],
      'Obrigatórias',
      ['Mínimo de fotos', '3'],
      ['Observações gerais (aparecem no preenchimento)', 'Com luz do dia'],
      'Modelo ativo',
      ['Duração (min)', '25'],
      ['Valor (R$)', '30'],
      'Abater no serviço',
      ['Enunciado da pergunta', 'Sente coceira?'],
      /^Tipo da pergunta 1/,
      /^Escolha única,/,
      ['Opção 1', 'Sempre'],
      ['Opção 2', 'Nunca'],
      ['Texto de ajuda (opcional)', 'Na última semana'],
      'Obrigatória',
    ],
    salva: 'Salvar modelo',
    pedido: 'POST /mobile-fichas-avaliacao/modelos',
    corpo: {
      nome: 'Couro cabeludo',
      descricao: 'Antes da química',
      validade_dias: '45',
      fotos_modo: 'obrigatoria',
      fotos_minimo: '3',
      observacoes_gerais: 'Com luz do dia',
      ativo: false,
      avaliacao_duracao_minutos: 25,
      avaliacao_valor: 30,
      avaliacao_abater: true,
      perguntas: [
        {
          id: null,
          titulo: 'Sente coceira?',
          ajuda: 'Na última semana',
          tipo: 'selecao_unica',
          obrigatoria: true,
          opcoes: ['Sempre', 'Nunca'],
        },
      ],
    },
  },
  'a campaign': {
    rota: '/admin-campanhas',
    abre: ['Criar campanha'],
    preenche: [/^Aniversário, Parabenize/, ['Mensagem', 'Oi, {nome}!'], ['Nome da campanha', 'Outono']],
    salva: /^Adicionar à fila/,
    confirma: 'Adicionar à fila',
    pedido: 'POST /mobile-admin/campanhas/enviar',
    corpo: {
      nome: 'Outono',
      tipo: 'aniversario',
      mensagem: 'Oi, {nome}!',
      // Worked out only when the bodies are compared, so another March birthday in the sample
      // needs no change here. The order counts as well: the ids must come as `listarClientes`
      // gives them.
      get cliente_ids() {
        return aniversariantesDeMarco().map(({ id }) => id);
      },
    },
  },
  'a package': {
    rota: '/admin-pacotes',
    abre: ['Novo pacote'],
    preenche: [
      ['Nome *', 'Quatro escovas'],
      ['Descrição', 'Uma por semana'],
      ['Valor *', '240'],
      ['Validade (dias)', '35'],
      'Pacote ativo',
      /^Selecionar serviços/,
      /^Escova,/,
      'Fechar',
      /^Aumentar: créditos de Escova/,
      'Qualquer profissional',
      'Rafael Lima',
    ],
    salva: 'Salvar pacote',
    pedido: 'POST /mobile-admin/pacotes',
    corpo: {
      nome: 'Quatro escovas',
      descricao: 'Uma por semana',
      foto_url: null,
      valor: 240,
      validade_dias: 35,
      permitir_qualquer_profissional: false,
      profissionais_ids: [2],
      ativo: false,
      servicos: [{ servico_id: 2, quantidade: 2, ordem_exibicao: 0 }],
    },
  },
  'a security question': {
    rota: '/admin-seguranca',
    abre: [],
    preenche: [
      /^Pergunta de segurança:/,
      /^Qual o nome da sua primeira escola/,
      ['Resposta', 'Aurora'],
      ['Senha atual do painel', 'secreta1'],
    ],
    salva: 'Trocar pergunta',
    pedido: 'PUT /mobile-admin/seguranca-conta',
    corpo: { pergunta_id: 4, resposta: 'Aurora', senha_atual: 'secreta1' },
  },
  'a service': {
    rota: '/admin-servicos',
    abre: ['Novo serviço'],
    preenche: [
      ['Nome do serviço', 'Banho de brilho'],
      'Unhas',
      ['Descrição', 'Com secagem'],
      ['Preço', '95'],
      ['Duração (min)', '50'],
      ['Preço promocional', '85'],
      /^Promoção até:/,
      'R$ fixo',
      ['Valor do sinal (R$)', '20'],
      ['Ordem de exibição', '6'],
      'Serviço em destaque',
      'Rafael Lima',
      'Serviço ativo',
    ],
    salva: 'Salvar serviço',
    pedido: 'POST /mobile-admin/servicos',
    corpo: {
      categoria_id: 3,
      foto_url: '',
      nome: 'Banho de brilho',
      descricao: 'Com secagem',
      tipo_servico: 'simples',
      preco: 95,
      preco_promocional: 85,
      promocao_ativa_ate: '2026-03-20',
      duracao_minutos: 50,
      sinal_tipo: 'fixo',
      sinal_valor: 20,
      ordem_exibicao: 6,
      destaque: true,
      profissionais_ids: [2],
      ativo: false,
      personalizacao: null,
    },
  },
  'a client': {
    rota: '/admin-clientes',
    abre: ['Cadastrar cliente', 'Dados complementares, Cadastro completo'],
    preenche: [
      ['Nome', 'Zuleica Prado'],
      ['WhatsApp / telefone', '92998887766'],
      ['E-mail', 'zu@exemplo.com'],
      ['Data de nascimento', '12/05/1991'],
      ['Observações', 'Prefere à tarde'],
      ['CPF', '52998224725'],
      ['RG', '1234567'],
      'Feminino',
      ['Profissão', 'Professora'],
      ['CEP', '69000111'],
      ['Número', '77'],
      ['Logradouro', 'Rua das Flores'],
      ['Complemento', 'Casa 2'],
      ['Bairro', 'Centro'],
      ['Cidade', 'Manaus'],
      ['UF', 'AM'],
      'Instagram',
      ['Nome do responsável', 'Rui Prado'],
      ['CPF do responsável', '11144477735'],
      ['Telefone do responsável', '92988880001'],
      ['Nome do contato', 'Iara Prado'],
      ['Telefone', '92988880002'],
      ['Parentesco', 'irmã'],
    ],
    salva: 'Cadastrar cliente',
    pedido: 'POST /mobile-admin/clientes',
    corpo: {
      nome: 'Zuleica Prado',
      telefone: '92998887766',
      email: 'zu@exemplo.com',
      data_nascimento: '1991-05-12',
      observacoes: 'Prefere à tarde',
      cpf: '52998224725',
      rg: '1234567',
      genero: 'feminino',
      profissao: 'Professora',
      cep: '69000111',
      logradouro: 'Rua das Flores',
      endereco_numero: '77',
      complemento: 'Casa 2',
      bairro: 'Centro',
      cidade: 'Manaus',
      uf: 'AM',
      origem_cliente: 'instagram',
      responsavel_nome: 'Rui Prado',
      responsavel_cpf: '11144477735',
      responsavel_telefone: '92988880001',
      emergencia_nome: 'Iara Prado',
      emergencia_telefone: '92988880002',
      emergencia_parentesco: 'irmã',
      dados_complementares_presente: true,
    },
  },
  'a request for the waiting list': {
    rota: '/admin-lista-espera',
    abre: ['Incluir cliente na fila'],
    preenche: [
      ['Nome', 'Zuleica Prado'],
      ['WhatsApp', '92998887766'],
      /^Serviço:/,
      /^Barba,/,
      /^Profissional:/,
      /^Rafael Lima/,
      // He performs that one too.
      /^Serviço:/,
      /^Barboterapia,/,
      /^A partir de:/,
      /^Até:/,
      'Tarde',
      ['Observação (opcional)', 'Depois das 17h'],
      'Avisar pelo WhatsApp',
    ],
    salva: 'Incluir na fila',
    pedido: 'POST /mobile-admin/lista-espera',
    corpo: {
      cliente_id: null,
      nome: 'Zuleica Prado',
      telefone: '92998887766',
      servico_id: 14,
      servico_configuracao_id: null,
      profissional_id: 2,
      data_inicio: '2026-03-20',
      data_fim: '2026-03-21',
      periodo: 'tarde',
      observacao: 'Depois das 17h',
      notificar: false,
    },
  },
  'a gift card': {
    rota: '/admin-cupons',
    abre: [/^Vale-presente/, 'Vender vale-presente'],
    preenche: [
      ['Valor do vale', '130'],
      'Transferência',
      ['Nome', 'Rui Prado'],
      ['Nome (opcional)', 'Iara Prado'],
      ['WhatsApp (opcional)', '92988880002'],
      ['Mensagem no cartão (opcional)', 'Aproveite!'],
      'Escolher data',
      ['Observação interna (opcional)', 'Embrulhar'],
    ],
    salva: 'Registrar venda',
    pedido: 'POST /mobile-admin/vales-presente',
    corpo: {
      valor: 130,
      forma_pagamento: 'transferencia',
      comprador_cliente_id: null,
      comprador_nome: 'Rui Prado',
      comprador_telefone: '',
      presenteado_cliente_id: null,
      presenteado_nome: 'Iara Prado',
      presenteado_telefone: '92988880002',
      mensagem: 'Aproveite!',
      validade: '2026-03-20',
      observacao: 'Embrulhar',
    },
  },
  'a recurring bill': {
    rota: '/admin-financeiro',
    abre: ['Novo lançamento', /^A pagar, /],
    preenche: [
      ['Descrição', 'Aluguel da sala'],
      ['Pessoa / fornecedor / cliente', 'Imobiliária Sol'],
      ['Categoria', 'Aluguel'],
      ['Valor', '900'],
      ['Valor já pago', '150'],
      /^Vencimento:/,
      '25/03/2026',
      'Lançamento recorrente',
      'Semanal',
      ['Quantidade de lançamentos', '4'],
      'Boleto',
      ['Observação', 'Sala 3'],
    ],
    salva: 'Salvar lançamento',
    pedido: 'POST /mobile-admin/financeiro/contas-pagar',
    corpo: {
      descricao: 'Aluguel da sala',
      categoria: 'Aluguel',
      pessoa: 'Imobiliária Sol',
      fornecedor: 'Imobiliária Sol',
      cliente_nome: 'Imobiliária Sol',
      valor: 900,
      valor_total: 900,
      valor_pago: 150,
      valor_recebido: 150,
      data_movimento: '2026-03-25',
      data_vencimento: '2026-03-25',
      forma_pagamento: 'boleto',
      status: 'parcial',
      observacao: 'Sala 3',
      recorrente: true,
      recorrencia: 'semanal',
      quantidade_recorrencias: 4,
      escopo: 'este',
    },
  },
  'an automatic message': {
    rota: '/admin-automacoes',
    abre: [/^Sentimos sua falta,/],
    preenche: [
      ['Dias sem visita', '47'],
      ['Até quantos dias', '123'],
      ['Mensagem', 'Oi, {nome}!'],
    ],
    livre: true,
    salva: /^Salvar/,
    pedido: 'PUT /mobile-admin/relacionamento/automacoes/sumido',
    corpo: {
      ativo: true,
      mensagem: 'Oi, {nome}!',
      parametros: { dias: 47, max_dias: 123 },
      cupom: { gerar: true, tipo: 'valor', valor: 15, validade_dias: 15 },
    },
  },
  'an absence': {
    rota: '/admin-profissionais',
    abre: ['Opções de Rafael Lima', 'Bloqueio'],
    preenche: [
      'Dia inteiro',
      ['Hora início', '1315'],
      ['Hora fim', '1445'],
      ['Motivo / observação', 'Dentista'],
      'Bloqueio ativo',
    ],
    salva: 'Salvar bloqueio',
    pedido: 'POST /mobile-admin/profissionais-bloqueios',
    corpo: {
      profissional_id: 2,
      data_inicio: '2026-03-18',
      data_fim: '2026-03-18',
      dia_inteiro: false,
      hora_inicio: '13:15',
      hora_fim: '14:45',
      motivo: 'Dentista',
      ativo: false,
    },
  },
  'one weekday’s hours': {
    rota: '/admin-jornadas',
    abre: [/^Dia específico/, 'Qui', /^Início/, 'Hora 10', 'Minuto 15', /^Aplicar|^Confirmar|^Usar/],
    preenche: [],
    livre: true,
    salva: 'Salvar dia personalizado',
    pedido: 'POST /mobile-admin/profissionais-horarios',
    corpo: {
      profissional_id: 1,
      dia_semana: 4,
      hora_inicio: '10:15',
      hora_fim: '20:00',
      intervalo_inicio: '12:30',
      intervalo_fim: '13:30',
      ativo: true,
    },
  },
  'a first service': {
    rota: '/admin-nivi',
    abre: [/^Etapa 5/],
    preenche: [
      'Cabelo',
      ['Nome do serviço', 'Corte de verão'],
      ['Preço (R$)', '8550'],
      'Outra',
      ['Minutos', '37'],
    ],
    salva: /^Salvar$/,
    pedido: 'POST /mobile-admin/onboarding/servicos',
    corpo: { nome: 'Corte de verão', preco: '85,50', duracao_minutos: 37, categoria_id: 1 },
  },
  'the first hours': {
    rota: '/admin-nivi',
    abre: [/^Etapa 4/],
    preenche: [['Terça abre', '0915'], ['Terça fecha', '1845'], 'Segunda'],
    salva: /^Salvar e continuar/,
    pedido: 'PUT /mobile-admin/onboarding/horarios-funcionamento',
    corpo: {
      horarios: [
        [2, '09:15', '12:30'],
        [2, '13:30', '18:45'],
        [3, '08:00', '12:30'],
        [3, '13:30', '20:00'],
        [4, '08:00', '12:30'],
        [4, '13:30', '20:00'],
        [5, '08:00', '12:30'],
        [5, '13:30', '20:00'],
        [6, '08:00', '17:30'],
      ].map(([dia_semana, hora_inicio, hora_fim]) => ({ dia_semana, hora_inicio, hora_fim })),
    },
  },
  'a category': {
    rota: '/admin-servicos',
    abre: ['Nova categoria'],
    preenche: [
      ['Nome', 'Tranças'],
      ['Descrição', 'Nagô e box'],
      ['Ordem de exibição', '8'],
      'Categoria ativa',
    ],
    salva: 'Salvar categoria',
    pedido: 'POST /mobile-admin/categorias-servicos',
    corpo: { nome: 'Tranças', descricao: 'Nagô e box', ordem_exibicao: 8, ativo: false },
    // Read at the start of the test, before the category exists: `proximoId` then gives the id
    // that the POST is about to hand out. Read after the POST, it would already point to the next
    // one.
    get depois(): Editor['depois'] {
      const nova = proximoId(catalogo(daEmpresa()).categorias);
      // No picture is chosen in the steps above, and the second request still goes out, with null.
      return [`PUT /mobile-admin/categorias-servicos/${nova}/visual`, { visual_id: null }];
    },
  },
  'the loyalty programme': {
    rota: '/admin-pacotes',
    abre: ['Fidelidade'],
    preenche: [
      ['Nome do programa', 'Clube da Lua'],
      ['Descrição', 'A cada visita'],
      /^Fixo por atendimento/,
      ['Pontos por atendimento concluído', '7'],
      'Programa de fidelidade',
    ],
    salva: 'Salvar programa',
    pedido: 'PUT /mobile-admin/pacotes/fidelidade/programa',
    corpo: expect.objectContaining({
      nome: 'Clube da Lua',
      descricao: 'A cada visita',
      ativo: false,
      modo_pontuacao: 'fixo_atendimento',
      pontos_por_atendimento: 7,
    }),
  },
  'an edited reward': {
    rota: '/admin-pacotes',
    abre: ['Fidelidade', 'Recompensas', 'Editar'],
    preenche: [
      ['Nome *', 'Mimo'],
      ['Pontos necessários *', '70'],
      /^Esmalte nude,/,
      ['Quantidade entregue *', '3'],
      ['Observação do brinde', 'Na recepção'],
      'Recompensa ativa',
    ],
    salva: 'Salvar recompensa',
    get pedido() {
      // 'Editar' reaches the last reward of the stored list. Its body mixes what is entered here
      // with what the reward already held, which is why a single press on a product ends in two
      // `produtos_ids`.
      return `PUT /mobile-admin/pacotes/fidelidade/recompensas/${fidelidade(daEmpresa()).recompensas.at(-1)!.id}`;
    },
    corpo: {
      nome: 'Mimo',
      pontos_necessarios: 70,
      tipo: 'brinde',
      servicos_ids: [],
      servico_id: null,
      todos_servicos: false,
      produtos_ids: [3, 6],
      produto_id: null,
      todos_produtos: false,
      valor_desconto: null,
      percentual_desconto: null,
      aplica_servicos: false,
      aplica_produtos: true,
      brinde_tipo: 'produto',
      brinde_descricao: 'Na recepção',
      quantidade_beneficio: 3,
      descricao: 'Na recepção',
      ativo: false,
    },
  },
};

/**
 * The order is a preference: `escolher` takes the first role under which the name is found, so a
 * name borne by both a button and a switch is pressed as the button.
 */
const papeis = ['button', 'switch', 'radio', 'checkbox', 'tab'] as const;

/**
 * Presses a key by its name alone, so the tables need not say what kind of key it is.
 */
async function escolher(nome: string | RegExp) {
  const papel = await waitFor(() => {
    const achado = papeis.find((p) => screen.queryAllByRole(p, { name: nome }).length);
    // Throwing is what makes `waitFor` try again while a page or dialog is still opening. When its
    // time runs out, this message tells which key was missing.
    if (!achado) throw new Error(`No key: ${nome}`);
    return achado;
  });
  await tocar(nome, papel);
}

/** What was written, once nothing is under way: a late message would land in the next test. */
async function enviados() {
  // The first steps keep by themselves where their user is.
  const escritas = () =>
    servico.pedidos.filter(
      ({ metodo, caminho }) => metodo !== 'GET' && !caminho.endsWith('/onboarding/estado'),
    );
  // Has to come first: before the request has even started nothing is under way either, and the
  // two waits below could end too early.
  await waitFor(() => expect(escritas()).not.toHaveLength(0));
  await tudoFeito();
  // After the writes, because a finished one may set off new reads of the page.
  await tudoLido();
  // The company's segment is cut out so that the tables can do without it. An address that has
  // none, such as the owner's `/api/mobile-dono/parceiros/9`, stays as it is.
  return escritas().map((e) => [`${e.metodo} ${e.caminho.replace('/studio-aurora', '')}`, e.corpo]);
}

// Saves twice unless the entry is `livre`: first with the required text empty, which must send
// nothing, then with the text in place. The writes are compared only at the end, so a first save
// that got through would show there as one entry too many.
test.each(Object.entries(EDITORES))(
  '%s is sent as it was filled in, and not before',
  async (_, { rota, abre, preenche, livre, salva, confirma, pedido, corpo, depois }) => {
    abrirTela(rota);
    // One at a time, as a key may exist only after the one before it has been pressed.
    for (const nome of abre) await escolher(nome);
    // A plain label must match as a whole, so 'Nome' doesn't hit 'Nome do contato'. Where the same
    // label stands on the screen more than once, the last one is meant.
    const digitar = async ([campo, texto]: readonly string[]) =>
      fireEvent.changeText((await screen.findAllByLabelText(campo!)).at(-1)!, texto!);

    // Presses are skipped, so this is the first entry with a text. It is undefined for the
    // weekday's hours, where nothing is typed.
    const exigido = preenche.find((passo) => Array.isArray(passo)) as [string, string] | undefined;
    for (const passo of preenche) {
      // The comparison is with the entry itself, not with its label, so just this one is left
      // empty. All the others are filled in, and a refusal can then only be due to the empty
      // field.
      await (Array.isArray(passo)
        ? digitar(passo === exigido && !livre ? [passo[0], ''] : passo)
        : escolher(passo));
    }
    if (!livre) {
      await tocar(salva);
      // A refusal is told. It asks nothing: a yes would send it after all.
      expect(filaDialogos.ler().filter(({ opcoes }) => opcoes.length > 1)).toEqual([]);
      // The message of the refusal has to be gone before the second save; `act` lets the screen
      // redraw without it.
      act(() => dialogos.limpar());
    }
    // Puts in the text that was held back. In a `livre` editor it was typed already and is merely
    // typed again.
    if (exigido) await digitar(exigido);
    await tocar(salva);
    if (confirma) await tocar(confirma);
    expect(await enviados()).toEqual([[pedido, corpo], ...(depois ? [depois] : [])]);
  },
);

/** Whose name stands in the editor that is open. */
const aberto = <T extends { nome: string }>(amostra: readonly T[]) =>
  amostra.find(({ nome }) => screen.queryByDisplayValue(nome))!;

// An edit must go to the record that was opened. Where the page decides which one 'Editar'
// reaches, the address is a function: some look up the name that stands in the open editor, others
// take the last record of the stored list, or the last active one. The fixed addresses belong to
// sample records with the id 1.
test.each<[string, Editor['rota'], Editor['abre'], string, string | (() => string)]>([
  [
    'product',
    '/admin-produtos',
    ['Editar'],
    'Salvar alterações',
    () => `/mobile-admin/produtos/${aberto(produtos(daEmpresa()).catalogo).id}`,
  ],
  ['coupon', '/admin-cupons', ['Editar'], 'Salvar cupom', '/mobile-admin/cupons/1'],
  [
    'gift card',
    '/admin-cupons',
    [/^Vale-presente/, /^Ver extrato/, 'Editar'],
    'Salvar alterações',
    '/mobile-admin/vales-presente/1',
  ],
  [
    'form model',
    '/admin-fichas',
    ['Editar'],
    'Salvar modelo',
    () => `/mobile-fichas-avaliacao/modelos/${fichas(daEmpresa()).modelos.at(-1)!.id}`,
  ],
  [
    'package',
    '/admin-pacotes',
    ['Editar'],
    'Salvar pacote',
    () => `/mobile-admin/pacotes/${pacotes(daEmpresa()).catalogo.findLast((p) => p.ativo)!.id}`,
  ],
  [
    'service',
    '/admin-servicos',
    ['Editar'],
    'Atualizar serviço',
    () => `/mobile-admin/servicos/${aberto(catalogo(daEmpresa()).servicos).id}`,
  ],
  [
    'client',
    '/admin-clientes',
    ['Histórico', 'Editar'],
    'Salvar alterações',
    () => `/mobile-admin/clientes/${aberto(listarClientes(daEmpresa())).cliente_id_principal}`,
  ],
  [
    'request',
    '/admin-lista-espera',
    ['Editar'],
    'Salvar alterações',
    () => `/mobile-admin/lista-espera/${listaEspera(daEmpresa()).pedidos.at(-1)!.id}`,
  ],
])('a %s that is edited stays the one that it was', async (_, rota, abre, salva, caminho) => {
  abrirTela(rota);
  for (const nome of abre) await escolher(nome);
  // The editor has to stand before `caminho()` runs, because `aberto` finds its record by the name
  // in the field.
  await tecla(salva);
  // Worked out before the save, which may close the editor and take that name off the screen.
  const pedido = `PUT ${typeof caminho === 'string' ? caminho : caminho()}`;
  await tocar(salva);
  // Nothing was changed, so only method and address are compared. A POST that makes a copy, or a
  // second write, fails here.
  expect((await enviados()).map(([enviado]) => enviado)).toEqual([pedido]);
});

/**
 * Whether professional 1 works on Sundays, day 0. A stored line that is switched off counts as
 * none, so it makes no difference whether a day is deleted or turned off.
 */
const domingoDaAna = () =>
  equipe(daEmpresa()).jornadas.some((j) => j.profissional_id === 1 && j.dia_semana === 0 && ligado(j.ativo));

/** A switch, another choice with what leads back to it, or a typed text; and where it is stored. */
test.each<{
  rota: string;
  abre: (string | RegExp)[];
  muda: string | RegExp | [campo: string, texto: string];
  /**
   * Needed where a second press on the same key would not undo the first: after 'Recomendada' only
   * 'Obrigatória' leads back. A switch goes without it.
   */
  volta?: string;
  salva: (string | RegExp)[];
  /**
   * The method, then a pattern that is searched for in the path. The `$` of 'PUT /configuracoes$'
   * keeps longer addresses from counting.
   */
  grava: string;
  /**
   * Must give a value of its own and not the live record, or `antes` would change along with the
   * state and the comparisons would prove nothing.
   */
  guardado: () => unknown;
}>([
  {
    rota: '/admin-produtos',
    abre: ['Editar'],
    muda: ['Preço de venda', '9,90'],
    salva: ['Salvar alterações'],
    grava: 'PUT /produtos/',
    // The prices of all products: it doesn't matter which one was opened, and a change to any
    // other would show too. `Number` makes '9.90' and 9.9 the same.
    guardado: () => produtos(daEmpresa()).catalogo.map(({ preco_venda }) => Number(preco_venda)),
  },
  {
    rota: '/admin-configuracoes',
    abre: [/^Diduramento: /],
    muda: ['Chave PIX', 'outra@aurora.com.br'],
    salva: ['Salvar alterações'],
    grava: 'PUT /configuracoes$',
    guardado: () => configuracoes(daEmpresa()).empresa.pix_chave,
  },
  {
    rota: '/admin-configuracoes',
    abre: [/^Cartões e recebimentos: /],
    muda: ['Taxa da máquina em 2x', '9,99'],
    salva: ['Salvar alterações'],
    grava: 'PUT /regras-pagamento',
    guardado: () =>
      configuracoes(daEmpresa()).regrasPagamento.map((regra) => Number(regra.taxa_operadora_percentual)),
  },
  {
    rota: '/admin-configuracoes',
    abre: [/^Empresa: /],
    muda: /^Domingo: /,
    salva: ['Salvar horários'],
    grava: 'PUT /horarios-funcionamento',
    // A switch has no text to compare, so the presence of any Sunday hours stands for it.
    guardado: () => pagina(daEmpresa()).horarios.some(({ dia_semana }) => dia_semana === 0),
  },
  {
    rota: '/admin-profissionais',
    abre: ['Opções de Ana Beatriz', 'Jornada'],
    muda: /^Domingo: /,
    salva: ['Salvar jornada semanal'],
    grava: 'POST /aplicar-semanal',
    guardado: domingoDaAna,
  },
  {
    rota: '/admin-jornadas',
    abre: [/^Jornada semanal/],
    muda: /^Domingo: /,
    salva: ['Aplicar jornada semanal'],
    grava: 'POST /aplicar-semanal',
    guardado: domingoDaAna,
  },
  {
    rota: '/admin-nivi',
    abre: [/^Etapa 4/],
    muda: ['Terça abre', '0915'],
    salva: [/^Salvar e continuar/],
    grava: 'PUT /horarios-funcionamento',
    // The first period found for Tuesday, day 2. Cut to five characters, '09:15:00' and '09:15'
    // count as the same time.
    guardado: () =>
      pagina(daEmpresa())
        .horarios.find(({ dia_semana }) => dia_semana === 2)
        ?.hora_inicio.slice(0, 5),
  },
  {
    rota: '/admin-fichas',
    abre: [/^Serviços/, 'Só com ficha'],
    muda: 'Recomendada',
    volta: 'Obrigatória',
    salva: ['Salvar'],
    grava: 'PUT /config',
    guardado: () => [...fichas(daEmpresa()).exigencias.values()].map((item) => item.avaliacao_exigencia),
  },
  {
    rota: '/admin-lista-espera',
    abre: [/^Configurar/],
    muda: ['Tempo de reserva da vaga', '77'],
    salva: [/^Salvar/],
    grava: 'PUT /config',
    guardado: () => listaEspera(daEmpresa()).config.tempo_reserva_minutos,
  },
  {
    rota: '/admin-automacoes',
    abre: [/^Sentimos sua falta,/],
    muda: ['Dias sem visita', '47'],
    salva: [/^Salvar/],
    grava: 'PUT /automacoes/',
    guardado: () => relacionamento(daEmpresa()).automacoes.sumido.parametros.dias,
  },
  {
    rota: '/admin-automacoes',
    abre: [/^Regras de envio/],
    muda: ['Máximo por dia', '7'],
    salva: ['Salvar regras'],
    grava: 'PUT /relacionamento/config',
    guardado: () => relacionamento(daEmpresa()).config.limite_diario,
  },
])('what is changed back after a lost answer is saved: $grava of $rota', async (caso) => {
  // The service stores the change but its answer gets lost, so the page may still take the old
  // value for the saved one. If the user then goes back to that value, an editor that only
  // compares with what it loaded would find nothing to save, and the unwanted change would stay on
  // the server. The second save must therefore really be sent.
  const { rota, abre, muda, volta, salva, grava, guardado } = caso;
  const antes = guardado();
  abrirTela(rota);
  for (const nome of abre) await escolher(nome);
  const campo = async (nome: string) => (await screen.findAllByLabelText(nome)).at(-1)!;
  const mudar = async (para: typeof muda) =>
    Array.isArray(para) ? fireEvent.changeText(await campo(para[0]), para[1]) : escolher(para);
  // Taken before the first change. For a text it is what the field shows, so the same characters
  // are typed back; for a switch it is the same key once more.
  const deAntes = Array.isArray(muda)
    ? ([muda[0], (await campo(muda[0])).props.value] as [string, string])
    : (volta ?? muda);
  const [metodo, caminho = ''] = grava.split(' ');
  // Counts instead of looking for one request, because the same address is written to twice in a
  // test.
  const gravados = () =>
    servico.pedidos.filter((p) => p.metodo === metodo && RegExp(caminho).test(p.caminho)).length;
  // The count is taken before the keys are pressed. A save that sends nothing never reaches one
  // more, and fails here.
  const salvar = async () => {
    const vezes = gravados();
    for (const nome of salva) await tocar(nome);
    await waitFor(() => expect(gravados()).toBe(vezes + 1));
  };
  await mudar(muda);
  // With `feito` the request is carried out and just its answer is held back, as the check of
  // `guardado()` further down confirms.
  const perder = servico.segurar({ metodo, caminho, feito: true });
  await salvar();
  // With the answer the line is gone: the page can't read what became of it.
  servico.ajustar({ metodo: 'GET', caminho: '/', status: 503, vezes: Infinity });
  // The failing reads have to be set up before this: otherwise the page could load the new value
  // as soon as the save ends, and the case would be lost.
  perder();
  await tudoFeito();
  await tudoLido();
  // Clears what the app has said about the failure, so that the editor can be used again.
  act(() => dialogos.limpar());
  // Proves the premise that the change was stored. Without it the test could pass although nothing
  // had ever been written.
  expect(guardado()).not.toEqual(antes);
  // Lifts the 503 from the reads, so the second attempt meets a working service.
  servico.ajustes = [];
  await mudar(deAntes);
  // The point of the test: an editor that believes itself unchanged sends no second write, and the
  // wait in `salvar` fails.
  await salvar();
  await tudoFeito();
  await tudoLido();
  expect(guardado()).toEqual(antes);
});

test.each<{
  quem: Quem;
  rota: string;
  abre: (string | RegExp)[];
  telefone: string;
  salva: string;
  pedido: string;
  /**
   * Here it must be the stored record itself and not a copy, because the odd values are written
   * into it.
   */
  guardado: () => object;
  /**
   * Values in a form that an editor might tidy up or refuse: a phone number as login, an e-mail
   * with capitals and a blank at its end, part of a CPF, a state's name written out.
   */
  estranhos: object;
}>([
  {
    quem: 'admin',
    rota: '/admin-profissionais',
    abre: ['Opções de Rafael Lima', 'Editar dados'],
    telefone: 'Telefone',
    salva: 'Concluir cadastro',
    pedido: 'PUT /mobile-admin/profissionais/2',
    guardado: () => equipe(daEmpresa()).profissionais.find(({ id }) => id === 2)!,
    estranhos: {
      login: '(11) 98765-4321',
      tipo_acesso: 'Gerente',
      email: 'Rafael@Exemplo.com ',
      whatsapp_publico: '5511987654321',
      instagram_url: 'https://instagram.com/rafa',
      especialidade: '',
    },
  },
  {
    quem: 'admin',
    rota: '/admin-clientes',
    abre: ['Histórico', 'Editar'],
    telefone: 'WhatsApp / telefone',
    salva: 'Salvar alterações',
    pedido: 'PUT /mobile-admin/clientes/9',
    // Taken from `clientes`, the stored entries, while the tests above that only read use
    // `listarClientes`.
    guardado: () => clientes(daEmpresa()).find(({ id }) => id === 9)!,
    estranhos: { cpf: '123.456', responsavel_cpf: '12.345.678/0001-95', uf: 'Paraná' },
  },
  {
    quem: 'dono',
    rota: '/dono',
    abre: [/^Comercial/, 'Parceiros', /^Editar /],
    telefone: 'WhatsApp',
    salva: 'Salvar',
    pedido: 'PUT /api/mobile-dono/parceiros/9',
    // Partners belong to the platform and not to one company, so this goes without `daEmpresa`.
    guardado: () => parceiros(servico.plataforma).find(({ id }) => id === 9)!,
    estranhos: {
      email: 'Parceira@Exemplo',
      codigo_indicacao: 'lua10',
      valor_base_mensal: '0',
      preco_sugerido: '0.00',
    },
  },
])('what nobody touched goes back as it is stored: $rota', async (caso) => {
  // Before the page is opened, since the partners' page is the owner's and the others are the
  // admin's.
  await salvarSessao(servico.sessao(caso.quem));
  // Planted before the page loads, so that the editor receives them as ordinary stored data.
  Object.assign(caso.guardado(), caso.estranhos);
  abrirTela(caso.rota);
  for (const nome of caso.abre) await escolher(nome);
  // One real change, so that there is something to save; the fields of `estranhos` are left alone.
  fireEvent.changeText((await screen.findAllByLabelText(caso.telefone)).at(-1)!, '(92) 98888-0001');
  // This editor goes in steps, and its closing key is looked for on the fourth.
  if (caso.rota === '/admin-profissionais') await escolher(/^Etapa 4/);
  await tocar(caso.salva);
  // The odd values must return to the letter, while fields not named here are free. For the phone
  // the last digits are enough, so it may be sent as '(92) 98888-0001' or as '92988880001'.
  expect(await enviados()).toEqual([
    [caso.pedido, expect.objectContaining({ ...caso.estranhos, telefone: expect.stringContaining('0001') })],
  ]);
});
