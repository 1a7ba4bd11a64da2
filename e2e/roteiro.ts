/*
 * Describes the app's screens as plain data: who signs in, which route to open, and named lists of
 * taps that lead further in. Nothing here performs a step; a walker such as respostas.danos.ts
 * reads `TELAS`, opens a screen and hands the steps of one way to `dar` in turn. Order matters
 * within a way, since each step acts on what the one before left open. Runs of steps that several
 * ways need are kept apart and spliced in, so a change to one of them reaches every way that uses
 * it.
 */
import type { LOGINS } from './apoio';

/**
 * One step of a walk: a tap on the button, option, switch, tab or text of that name; a text to fill in under
 * a label; or a name for what is open now, which is then looked at like the end of the walk.
 */
export type Passo = string | RegExp | readonly [rotulo: string | RegExp, texto: string] | { foto: string };

/**
 * A screen with its starting point and its ways. The damage run uses `nome` as a test title, so it
 * must be unique, and picks screens by a part of it. That run also puts an empty way ahead of the
 * listed ones, so a screen without `caminhos` is still opened. It takes them in rotation: "painel"
 * has two, which makes three with the empty one, so opening 0 taps nothing, 1 walks `mes`, 2 walks
 * `mais`, and 3 taps nothing again.
 */
export interface Tela {
  /** Names its pictures too. */
  nome: string;
  /** Who is signed in, or nobody. */
  quem: keyof typeof LOGINS | null;
  /**
   * A path without a host. It needn't be unique: three entries open "/didura" and differ in
   * `quem`, which decides what can be tapped there. With somebody in `quem` the damage run passes
   * the path to `entrar`; with null it goes there directly.
   */
  rota: string;
  /** A text that tells that the screen is there. */
  espera: string | RegExp;
  /** The ways to its dialogs, sheets, editors and steps, each from the screen opened anew. */
  caminhos?: Record<string, Passo[]>;
}

/**
 * The start of a booking for a known client, up to the step where a service is chosen. It isn't a
 * whole way: `agendar` and `agendar-opcoes` spread it and go on with their own service, so it must
 * end on "Continuar" with the client step done. The search text is only the beginning of a name,
 * and the next step picks the result by its label. Numbering of the pictures carries on in the
 * caller, where "2-atendimento" follows "1-cliente".
 */
const AGENDAR: Passo[] = [
  'Criar agendamento manual',
  ['Buscar cliente', 'mariana al'],
  /^Selecionar Mariana/,
  { foto: '1-cliente' },
  'Continuar',
];
/**
 * Builds a whole way that books a repeating appointment for an unidentified client. `quem` holds
 * the steps between choosing the service and "Continuar", and may be empty. The admin's agenda
 * passes /^Rafael/, so the walk goes "Barba", "Rafael", "Continuar"; the professional's own agenda
 * passes nothing and goes from "Barba" straight to "Continuar". The recurrence is validated before
 * the walk chooses to create only the available times, and the last tap creates the series. Each
 * call gives a new array, so the two ways share no list.
 */
const serie = (...quem: Passo[]): Passo[] => [
  'Criar agendamento manual',
  /^Cliente não identificado/,
  'Continuar',
  /^Barba,/,
  ...quem,
  'Continuar',
  'Este horário se repete?',
  { foto: '3-quando' },
  'Continuar',
  'Validar recorrência',
  { foto: '4-validada' },
  'Criar somente horários disponíveis',
  'Criar agendamento recorrente',
];
/**
 * A whole way from an appointment in the agenda to its completion. Each picture stands before the
 * tap that leaves its step, so "2-pagamento" is what "Continuar" opened and "Revisar" closes. The
 * admin's and the professional's agenda hold this same array, not copies, so changing it in place
 * for one would change the other. `concluir-extra` spells out its own steps because it adds a
 * service between "Concluir" and "Continuar".
 */
const CONCLUIR: Passo[] = [
  'Concluir',
  { foto: '1-servicos' },
  'Continuar',
  { foto: '2-pagamento' },
  'Revisar',
  { foto: '3-revisao' },
  'Concluir atendimento',
];

/** Every screen, with the taps that open what it holds. Pictures, accessibility and damaged replies walk it. */
export const TELAS: Tela[] = [
  {
    nome: 'login',
    quem: null,
    rota: '/login',
    espera: 'Bem-vindo de volta',
    caminhos: {
      vazio: ['Entrar'],
      entrar: [['E-mail ou telefone', 'bia@studioaurora.com.br'], ['Senha', 'Aurora#2025'], 'Entrar'],
    },
  },
  {
    nome: 'recuperar-senha',
    quem: null,
    rota: '/recuperar-senha',
    espera: 'Somente para o administrador da empresa.',
    caminhos: {
      senha: [
        ['E-mail de login', 'bia@studioaurora.com.br'],
        'Escolher pergunta de segurança',
        { foto: 'perguntas' },
        /primeiro animal/,
        ['Resposta', 'pipoca'],
        'Confirmar',
        { foto: 'nova' },
        ['Nova senha', 'Aurora#2025'],
        ['Repita a nova senha', 'Aurora#2025'],
        'Salvar nova senha',
      ],
    },
  },
  {
    nome: 'painel',
    quem: 'admin',
    rota: '/admin',
    espera: 'Painel de Gestão',
    caminhos: { mes: ['Mês passado'], mais: [/^Mais/] },
  },
  {
    nome: 'agenda',
    quem: 'admin',
    rota: '/didura',
    espera: 'Próximos horários',
    caminhos: {
      detalhe: ['Ver detalhes do agendamento'],
      reagendar: ['Reagendar', { foto: '1-quando' }, /^(QUI|SEX|SÁB) \d+,/, 'Confirmar reagendamento'],
      confirmar: ['Confirmar', { foto: '1-pergunta' }, 'Confirmar'],
      cancelar: ['Cancelar', { foto: '1-pergunta' }, 'Liberar horário'],
      filtros: ['Abrir filtros'],
      todos: ['Todos'],
      amanha: ['Amanhã'],
      avaliar: ['Ficha de avaliação', { foto: '1-inicio' }, 'Começar avaliação'],
      agendar: [
        ...AGENDAR,
        /^Corte feminino,/,
        /^Ana Beatriz/,
        { foto: '2-atendimento' },
        'Continuar',
        /^QUI 19,/,
        { foto: '3-quando' },
        'Continuar',
        { foto: '4-confirmar' },
        'Criar agendamento',
      ],
      'agendar-opcoes': [...AGENDAR, /^Mechas,/, 'Tradicional', /^Médio/, /^Ana Beatriz/, 'Continuar'],
      'agendar-serie': serie(/^Rafael/),
      concluir: CONCLUIR,
      'concluir-extra': ['Concluir', 'Adicionar serviço extra', /^Hidratação/, 'Continuar'],
    },
  },
  {
    nome: 'agenda-profissional',
    quem: 'profissional',
    rota: '/didura',
    espera: 'Próximos horários',
    caminhos: {
      detalhe: ['Ver detalhes do agendamento'],
      reagendar: ['Reagendar', /^QUI 19,/],
      'agendar-serie': serie(),
      concluir: CONCLUIR,
      sair: ['Sair'],
    },
  },
  {
    nome: 'agenda-manicure',
    quem: 'manicure',
    rota: '/didura',
    espera: 'Próximos horários',
    caminhos: {
      avaliar: [
        'Ficha de avaliação',
        'Começar avaliação',
        'Não',
        'Continuar',
        { foto: '2-fotos' },
        'Continuar',
      ],
    },
  },
  {
    nome: 'fichas',
    quem: 'admin',
    rota: '/admin-fichas',
    espera: 'Novo modelo de ficha',
    caminhos: {
      modelo: [/^Editar/, { foto: '1-aberto' }, 'Salvar modelo'],
      'modelo-novo': ['Novo modelo de ficha'],
      duplicar: ['Duplicar'],
      servicos: ['Serviços'],
      rascunho: ['Fichas', { foto: '1-lista' }, /^Abrir a ficha de Clara/, 'Não', 'Continuar', 'Continuar'],
      concluida: ['Fichas', /^Abrir a ficha de Renata/],
    },
  },
  {
    nome: 'seguranca',
    quem: 'admin',
    rota: '/admin-seguranca',
    espera: /segurança/i,
    caminhos: {
      trocar: [
        /^(Escolher p|P)ergunta de segurança/,
        { foto: '1-perguntas' },
        /animal|cidade/i,
        ['Resposta', 'pipoca'],
        ['Senha atual do painel', 'Aurora#2025'],
        /^(Trocar|Salvar) pergunta/,
      ],
    },
  },
  {
    nome: 'clientes',
    quem: 'admin',
    rota: '/admin-clientes',
    espera: 'Clientes e Relacionamento',
    caminhos: {
      novo: [
        'Cadastrar cliente',
        ['Nome', 'Ana Prado'],
        /^Dados complementares/,
        { foto: '1-completo' },
        'Cadastrar cliente',
      ],
      detalhe: [
        ['Buscar nome, telefone, serviço, CPF, endereço ou observação...', 'mariana alves'],
        'Histórico',
        { foto: '1-aberto' },
        /^IDENTIDADE/,
        /^CADASTRO COMPLETO/,
        { foto: '2-desdobrado' },
        'WhatsApp',
        { foto: '3-mensagem' },
        'Cancelar',
        'Editar',
      ],
      excluir: ['Histórico', 'Excluir', { foto: '1-pergunta' }, 'Excluir'],
      lista: [/^Sem telefone:/, { foto: '1-filtrada' }, 'Campanha'],
      vazia: [['Buscar nome, telefone, serviço, CPF, endereço ou observação...', 'zzz']],
    },
  },
  {
    nome: 'lista-espera',
    quem: 'admin',
    rota: '/admin-lista-espera',
    espera: 'Incluir cliente na fila',
    caminhos: {
      incluir: [
        'Incluir cliente na fila',
        ['Buscar cliente cadastrado (opcional)', 'mariana al'],
        /^Selecionar Mariana/,
        /^Serviço:/,
        { foto: 'servicos' },
        /^Mechas/,
        { foto: '1-pedido' },
        'Incluir na fila',
      ],
      editar: ['Editar'],
      remover: ['Remover', { foto: 'pergunta' }, 'Remover'],
      historico: ['Histórico'],
      configurar: ['Configurar', ['Tempo de reserva da vaga', '15'], 'Salvar configurações'],
      procurar: ['Procurar vagas'],
    },
  },
  {
    nome: 'cupons',
    quem: 'admin',
    rota: '/admin-cupons',
    espera: 'Novo cupom',
    caminhos: {
      novo: ['Novo cupom', 'Gerar código', ['Desconto (%)', '10'], { foto: '1-preenchido' }, 'Salvar cupom'],
      editar: ['Editar'],
      usos: ['Usos'],
      excluir: ['Excluir', { foto: 'pergunta' }, 'Excluir'],
      vales: [
        /^Vale-presente/,
        { foto: 'lista' },
        /^Ver extrato do vale-presente VP-7K3D/,
        { foto: 'extrato' },
      ],
      vender: [
        /^Vale-presente/,
        'Vender vale-presente',
        'R$ 100',
        { foto: '1-valor' },
        ['Nome', 'Ana'],
        'Registrar venda',
      ],
      confirmar: [/^Vale-presente/, 'Confirmar pagamento', { foto: 'pergunta' }, 'Confirmar'],
      site: [/^Vale-presente/, /^Venda pelo site/, { foto: '1-aberto' }, 'Salvar'],
    },
  },
  {
    nome: 'produtos',
    quem: 'admin',
    rota: '/admin-produtos',
    espera: 'Produtos cadastrados',
    caminhos: {
      desdobrado: [/^total:/, 'Abrir categorias'],
      novo: [
        'Novo produto',
        ['Nome do produto', 'Pente de madeira'],
        ['Preço de custo', '12,50'],
        ['Preço de venda', '30'],
        ['Estoque atual', '4'],
        'Registrar compra no Financeiro',
        { foto: '1-preenchido' },
        'Salvar produto',
      ],
      editar: ['Editar', { foto: '1-editor' }, 'Editar galeria de fotos', { foto: '2-galeria' }],
      excluir: ['Excluir', { foto: '1-pergunta' }, 'Excluir'],
      repor: ['+ Estoque', ['Quantidade comprada', '10'], { foto: '1-preenchido' }, 'Atualizar estoque'],
      vender: [
        'Vender',
        { foto: '1-produtos' },
        'Continuar',
        [/^Localizar cliente/, 'beatriz nog'],
        /^Selecionar Beatriz/,
        /^15% em produtos/,
        { foto: '2-vendedor' },
        'Continuar',
        'Pix',
        { foto: '3-pagamento' },
        'Continuar',
        { foto: '4-revisao' },
        'Confirmar venda',
      ],
      pedidos: [
        /^Pedidos/,
        { foto: '0-lista' },
        /^Confirmar pedido/,
        { foto: '1-pedido' },
        'Continuar',
        'Continuar',
        'Dinheiro',
        'Continuar',
        { foto: '4-revisao' },
        'Confirmar pedido',
      ],
      historico: ['Histórico'],
    },
  },
  {
    nome: 'servicos',
    quem: 'admin',
    rota: '/admin-servicos',
    espera: 'Serviços cadastrados',
    caminhos: {
      detalhe: [/^Ver detalhes de/],
      editar: ['Editar'],
      novo: ['Novo serviço', ['Nome do serviço', 'Corte'], 'R$ fixo', { foto: '1-sinal' }, 'Salvar serviço'],
      opcoes: [
        /^Ver detalhes de Mechas/,
        'Editar',
        'Editar Personalização 2',
        { foto: 'grupo' },
        'Gerar combinações',
      ],
      precos: [/^Ver detalhes de Mechas/, 'Editar', /^Tradicional \+ Médio/],
      categoria: ['Nova categoria', ['Nome', 'Barba'], { foto: '1-nova' }, 'Salvar categoria'],
      filtros: ['Inativos', 'Mostrar dica', 'Buscar serviços'],
      excluir: ['Excluir'],
    },
  },
];
