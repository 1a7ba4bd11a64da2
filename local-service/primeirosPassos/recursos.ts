/*
 * Holds the features that the tour offers, each with the follow-up step it turns into once a
 * company picks it. The list itself is constant; what differs between companies comes from
 * situacao.ts, which filters it by the chosen ids and calls feito with that company's state. The
 * order here is also the order in which both the tour and the next steps come out.
 */
import { cupons } from '../cupons/amostra';
import { fidelidade } from '../fidelidade/amostra';
import type { Estado } from '../nucleo/estado';
import { pacotes } from '../pacotes/amostra';
import { produtos } from '../produtos/amostra';

/** What the tour presents, and the next step that each of them becomes once it is chosen. */
interface Recurso {
  /**
   * Stored per company among its interests and its skipped and done marks, so renaming one orphans
   * what was saved under the old id.
   */
  id: string;
  icone: string;
  titulo: string;
  texto: string;
  /**
   * Without a rota the step is advice only, and its destino.app goes out as an empty object.
   */
  passo: { titulo: string; texto: string; rota?: string };
  /** Tells from the company's own data whether the step is done; left out where only the user can say so. */
  feito?: (estado: Estado) => boolean;
}

export const RECURSOS: readonly Recurso[] = [
  {
    id: 'agenda',
    icone: 'calendar',
    titulo: 'Agenda online',
    texto: 'Seus clientes marcam sozinhos, a qualquer hora do dia.',
    passo: {
      titulo: 'Divulgue seu link',
      texto: 'Coloque o link de agendamento no Instagram e no status do WhatsApp.',
    },
  },
  {
    id: 'lembretes',
    icone: 'whatsapp',
    titulo: 'Lembretes no WhatsApp',
    texto: 'Menos faltas: o cliente recebe um aviso antes do horário.',
    passo: {
      titulo: 'Ligue os lembretes',
      texto: 'Conecte o WhatsApp da empresa e escolha quando avisar.',
      rota: '/admin-configuracoes',
    },
  },
  {
    id: 'financeiro',
    icone: 'money',
    titulo: 'Financeiro',
    texto: 'O que entrou, o que saiu e a comissão de cada profissional.',
    passo: {
      titulo: 'Lance suas despesas fixas',
      texto: 'Aluguel, luz e produtos: assim o lucro do mês aparece certo.',
      rota: '/admin-financeiro',
    },
  },
  {
    id: 'fidelidade',
    icone: 'heart',
    titulo: 'Fidelidade e pacotes',
    texto: 'Pontos e pacotes que fazem o cliente voltar.',
    passo: {
      titulo: 'Crie seu primeiro benefício',
      texto: 'Monte um pacote ou um prêmio de fidelidade.',
      rota: '/admin-pacotes',
    },
    // Either half is enough: one package or one reward. The answer is worked out at each call and
    // stored nowhere, so removing the last of both opens the step again.
    feito: (estado) => pacotes(estado).catalogo.length > 0 || fidelidade(estado).recompensas.length > 0,
  },
  {
    id: 'espera',
    icone: 'hourglass',
    titulo: 'Lista de espera',
    texto: 'Vagou um horário? Quem estava esperando fica sabendo.',
    passo: {
      titulo: 'Conheça a lista de espera',
      texto: 'Veja como chamar o próximo cliente quando alguém desmarca.',
      rota: '/admin-lista-espera',
    },
  },
  {
    id: 'presentes',
    icone: 'gift',
    titulo: 'Cupons e vale-presente',
    texto: 'Promoções com prazo e presentes que viram agendamento.',
    passo: {
      titulo: 'Crie um cupom de boas-vindas',
      texto: 'Um desconto na primeira visita ajuda a encher a agenda.',
      rota: '/admin-cupons',
    },
    // One coupon in the list is enough, whatever its terms.
    feito: (estado) => cupons(estado).lista.length > 0,
  },
  {
    id: 'produtos',
    icone: 'bag',
    titulo: 'Venda de produtos',
    texto: 'Estoque, venda no balcão e lucro por produto.',
    passo: {
      titulo: 'Cadastre seus produtos',
      texto: 'Comece pelos três que você mais vende.',
      rota: '/admin-produtos',
    },
    // Inactive products count as well, since they stay in the catalogue.
    feito: (estado) => produtos(estado).catalogo.length > 0,
  },
  {
    id: 'equipe',
    icone: 'phone',
    titulo: 'App para a equipe',
    texto: 'Cada profissional vê a própria agenda no celular.',
    passo: {
      titulo: 'Convide sua equipe',
      texto: 'Passe o login e a senha para cada profissional entrar no app.',
    },
  },
];
