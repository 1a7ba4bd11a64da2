import { formatarData } from '@/lib/datas';
import { formatarMoeda } from '@/lib/dinheiro';
import type { TipoCampanha } from '@/services/admin/campanhas';
import type { Cliente } from '@/services/admin/clientes';
import type { NomeIcone } from '@/ui/Icone';
import type { Tom } from '@/ui/tema';

export type ChaveModelo =
  | 'promocao'
  | 'reativar_clientes'
  | 'aviso_importante'
  | 'agradecimento'
  | 'aniversario'
  | 'data_especial'
  | 'manual';
export type ChaveTom = 'simples' | 'profissional' | 'descontraido';

interface ModeloCampanha {
  titulo: string;
  subtitulo: string;
  nomeCampanha: string;
  tipo: TipoCampanha;
  assuntoPadrao: string;
  tomPadrao: ChaveTom;
  instrucao: string;
  mensagem: string;
  icone: NomeIcone;
  tom: Tom;
}

export const MODELOS_CAMPANHA: Record<ChaveModelo, ModeloCampanha> = {
  promocao: {
    titulo: 'Promoção',
    subtitulo: 'Divulgue uma oferta, condição ou oportunidade.',
    nomeCampanha: 'Promoção',
    tipo: 'promocao',
    assuntoPadrao: 'uma condição especial por tempo limitado',
    tomPadrao: 'simples',
    instrucao: 'Use quando quiser vender mais ou divulgar uma condição especial.',
    mensagem:
      'Olá, {nome}! Temos uma condição especial disponível por tempo limitado. Responda esta mensagem para saber mais.',
    icone: 'pricetag-outline',
    tom: 'ciano',
  },
  reativar_clientes: {
    titulo: 'Reativar clientes',
    subtitulo: 'Chame quem está há algum tempo sem retornar.',
    nomeCampanha: 'Reativação de clientes',
    tipo: 'inativos',
    assuntoPadrao: 'retorno de clientes que estão há algum tempo sem visitar',
    tomPadrao: 'simples',
    instrucao: 'Ideal para clientes que estão sem visita há mais de 30 dias.',
    mensagem:
      'Olá, {nome}! Notamos que faz um tempo desde sua última visita. Será um prazer atender você novamente. Responda esta mensagem para agendar.',
    icone: 'refresh-outline',
    tom: 'ambar',
  },
  aviso_importante: {
    titulo: 'Aviso importante',
    subtitulo: 'Informe horário, feriado, mudança ou comunicado.',
    nomeCampanha: 'Aviso importante',
    tipo: 'aviso',
    assuntoPadrao: 'um aviso importante sobre nosso atendimento',
    tomPadrao: 'profissional',
    instrucao: 'Use para avisos de agenda, horário especial, feriados ou mudanças.',
    mensagem:
      'Olá, {nome}! Passando para avisar sobre uma atualização importante em nosso atendimento. Qualquer dúvida, fale conosco por aqui.',
    icone: 'alert-circle-outline',
    tom: 'petroleo',
  },
  agradecimento: {
    titulo: 'Agradecimento',
    subtitulo: 'Valorize clientes frequentes ou recentes.',
    nomeCampanha: 'Agradecimento aos clientes',
    tipo: 'agradecimento',
    assuntoPadrao: 'agradecimento pela confiança',
    tomPadrao: 'simples',
    instrucao: 'Use para fortalecer relacionamento com clientes frequentes.',
    mensagem:
      'Olá, {nome}! Passando para agradecer pela confiança. É sempre um prazer atender você. Conte conosco sempre que precisar.',
    icone: 'heart-outline',
    tom: 'violeta',
  },
  aniversario: {
    titulo: 'Aniversário',
    subtitulo: 'Parabenize os clientes que fazem aniversário no mês.',
    nomeCampanha: 'Aniversariantes do mês',
    tipo: 'aniversario',
    assuntoPadrao: 'seu aniversário',
    tomPadrao: 'simples',
    instrucao: 'Uma mensagem pessoal de parabéns para fortalecer o relacionamento com o cliente.',
    mensagem:
      'Parabéns, {nome}! 🎉 Desejamos a você um aniversário cheio de coisas boas, saúde, felicidade e muitos motivos para comemorar. É um prazer ter você com a gente. Feliz aniversário! 🥳',
    icone: 'gift-outline',
    tom: 'rosa',
  },
  data_especial: {
    titulo: 'Data especial',
    subtitulo: 'Crie uma mensagem neutra para qualquer ocasião.',
    nomeCampanha: 'Data especial',
    tipo: 'data_especial',
    assuntoPadrao: 'uma data especial',
    tomPadrao: 'simples',
    instrucao: 'Funciona para Natal, Black Friday, feriado local, aniversário da empresa ou qualquer tema.',
    mensagem:
      'Olá, {nome}! Temos uma mensagem especial para esta ocasião. Fale conosco por aqui para saber mais ou reservar seu horário.',
    icone: 'calendar-clear-outline',
    tom: 'laranja',
  },
  manual: {
    titulo: 'Mensagem livre',
    subtitulo: 'Escreva do seu jeito, com ajuda das variáveis.',
    nomeCampanha: 'Mensagem livre',
    tipo: 'manual',
    assuntoPadrao: 'uma mensagem personalizada',
    tomPadrao: 'simples',
    instrucao: 'Use quando quiser escrever uma mensagem totalmente própria.',
    mensagem:
      'Olá, {nome}! Passando para compartilhar uma informação importante com você. Responda esta mensagem para saber mais.',
    icone: 'create-outline',
    tom: 'cinza',
  },
};

export const ORDEM_MODELOS_CAMPANHA = Object.keys(MODELOS_CAMPANHA) as ChaveModelo[];

export const TONS_MENSAGEM: Record<ChaveTom, { label: string; icone: NomeIcone }> = {
  simples: { label: 'Simples', icone: 'chatbubble-ellipses-outline' },
  profissional: { label: 'Profissional', icone: 'briefcase-outline' },
  descontraido: { label: 'Descontraído', icone: 'happy-outline' },
};

export const VARIAVEIS_CAMPANHA: { label: string; valor: string; icone: NomeIcone }[] = [
  { label: 'Nome', valor: '{nome}', icone: 'person-outline' },
  { label: 'Telefone', valor: '{telefone}', icone: 'call-outline' },
  { label: 'Visitas', valor: '{total_agendamentos}', icone: 'calendar-outline' },
  { label: 'Valor gasto', valor: '{total_gasto}', icone: 'cash-outline' },
  { label: 'Última visita', valor: '{ultima_visita}', icone: 'time-outline' },
];

const { reativar_clientes, agradecimento, aniversario } = MODELOS_CAMPANHA;

/** `{assunto}` is the subject; some texts do without it. */
const TEXTOS: Record<ChaveModelo, Record<ChaveTom, string>> = {
  promocao: {
    simples:
      'Olá, {nome}! Temos {assunto} disponível por tempo limitado. Responda esta mensagem para saber mais.',
    profissional:
      'Olá, {nome}. Estamos entrando em contato para informar que temos {assunto}. Caso tenha interesse, responda esta mensagem para receber mais informações.',
    descontraido:
      'Oi, {nome}! Passando para avisar que temos {assunto}. Se quiser saber mais, é só responder por aqui.',
  },
  reativar_clientes: {
    simples: reativar_clientes.mensagem,
    profissional:
      'Olá, {nome}. Identificamos que sua última visita foi em {ultima_visita}. Estamos à disposição para atender você novamente.',
    descontraido:
      'Oi, {nome}! Faz um tempinho que não vemos você por aqui. Que tal retornar? Responda esta mensagem para combinar.',
  },
  aviso_importante: {
    simples: 'Olá, {nome}! Passando para avisar sobre {assunto}. Qualquer dúvida, fale conosco por aqui.',
    profissional:
      'Olá, {nome}. Informamos que temos uma atualização importante sobre {assunto}. Para mais detalhes, responda esta mensagem.',
    descontraido:
      'Oi, {nome}! Temos um aviso rápido sobre {assunto}. Qualquer dúvida, chama a gente por aqui.',
  },
  agradecimento: {
    simples: agradecimento.mensagem,
    profissional:
      'Olá, {nome}. Agradecemos pela confiança em nosso atendimento. Permanecemos à disposição sempre que precisar.',
    descontraido: 'Oi, {nome}! Obrigado pela confiança. É muito bom ter você com a gente.',
  },
  aniversario: {
    simples: aniversario.mensagem,
    profissional:
      'Parabéns pelo seu dia, {nome}! 🎉 Desejamos muita saúde, felicidade e sucesso neste novo ciclo. Agradecemos pela confiança e ficamos felizes em fazer parte da sua jornada. Feliz aniversário!',
    descontraido:
      'Parabéns, {nome}! 🥳 Hoje o dia é todo seu! Que não faltem motivos para sorrir, comemorar e aproveitar muito. Um feliz aniversário de toda a nossa equipe! 🎉',
  },
  data_especial: {
    simples:
      'Olá, {nome}! Em razão de {assunto}, preparamos uma mensagem especial para você. Responda por aqui para saber mais.',
    profissional:
      'Olá, {nome}. Nesta ocasião de {assunto}, gostaríamos de compartilhar uma condição especial. Responda esta mensagem para mais informações.',
    descontraido:
      'Oi, {nome}! {assunto} está chegando e temos uma mensagem especial para você. Chama a gente por aqui para saber mais.',
  },
  manual: {
    simples: 'Olá, {nome}! Passando para compartilhar {assunto}. Responda esta mensagem para saber mais.',
    profissional:
      'Olá, {nome}. Entramos em contato para informar sobre {assunto}. Ficamos à disposição para mais informações.',
    descontraido:
      'Oi, {nome}! Passando rapidinho para falar sobre {assunto}. Me chama por aqui para saber mais.',
  },
};

export const gerarMensagemPorConfiguracao = (modelo: ChaveModelo, tom: ChaveTom, assunto: string): string =>
  TEXTOS[modelo][tom].replace('{assunto}', () => assunto.trim() || MODELOS_CAMPANHA[modelo].assuntoPadrao);

/** The message as one client would read it. The server fills in what is really sent. */
export function preencherVariaveisCampanha(mensagem: string, cliente: Cliente | null): string {
  if (!cliente) return mensagem;
  const valores: [variavel: string, valor: string][] = [
    ['{nome}', cliente.nome || 'Cliente'],
    ['{telefone}', String(cliente.telefone ?? '')],
    ['{total_agendamentos}', String(cliente.total_agendamentos || 0)],
    ['{total_gasto}', formatarMoeda(cliente.total_gasto)],
    ['{ultima_visita}', dataCampanha(cliente.ultima_visita)],
  ];
  return valores.reduce((texto, [variavel, valor]) => texto.replaceAll(variavel, () => valor), mensagem);
}

export const dataCampanha = (valor: unknown): string =>
  formatarData(valor, { vazio: 'Não informado', ilegivel: String(valor ?? '').slice(0, 10) });
