/*
 * Builds the catalogue that the rest of the service reads: visuals, categories and services,
 * parsed from text tables whose row positions become ids. Visuals exist in any case, while
 * categories and services are filled just for sample data. Each service row becomes a plain record
 * first, and a step by name then lays deposits, promotions or customisation over it. The price for
 * a given day is worked out on reading, so an expired promotion needs no clean-up.
 */
import type {
  CategoriaServico,
  ConfiguracaoPersonalizacao,
  GrupoPersonalizacao,
  Servico,
  VisualCatalogo,
} from '@/services/admin/catalogo';

import { maisCategorias, maisQuemFaz, maisServicos, seGrande } from '../grande';
import { dia } from '../nucleo/datas';
import { fatia, type Estado } from '../nucleo/estado';
import { comoSlug } from '../nucleo/textos';
import { AURORA } from '../plataforma/usuarios';

/** The company's services, their categories and the visuals that a category can wear. */

export interface ServicoLocal extends Servico {
  nome: string;
  preco: number;
  duracao_minutos: number;
  profissionais_ids: number[];
  grupos: GrupoPersonalizacao[];
  configuracoes: ConfiguracaoPersonalizacao[];
}

/**
 * Row order matters: the position becomes the id that CATEGORIAS refers to, and the last row
 * becomes the global fallback. Insert a row in the middle and the categories after it point at the
 * wrong visual.
 */
const VISUAIS = `
cut-outline|cabelo|Cabelo|Salão|cabelo,corte,penteado,salao
man-outline|barba|Barba|Barbearia|barba,bigode,barbear
hand-left-outline|unhas|Unhas|Salão|unha,manicure,pedicure,esmalte
sparkles-outline|estetica|Estética|Clínica|estetica,pele,facial,limpeza
leaf-outline|depilacao|Depilação|Clínica|depilacao,cera,laser
eye-outline|sobrancelha|Sobrancelha e cílios|Salão|sobrancelha,cilios,olhar
color-palette-outline|maquiagem|Maquiagem|Salão|maquiagem,make,noiva
body-outline|massagem|Massagem|Bem-estar|massagem,relaxante,drenagem
water-outline|spa|Spa|Bem-estar|spa,banho,hidratacao
color-fill-outline|coloracao|Coloração|Salão|cor,tintura,mechas,luzes
flower-outline|noivas|Noivas|Eventos|noiva,casamento,festa
happy-outline|infantil|Infantil|Família|crianca,infantil,kids
fitness-outline|corporal|Corporal|Clínica|corpo,corporal,modelador
medkit-outline|saude|Saúde|Clínica|saude,podologia,consulta
brush-outline|tatuagem|Tatuagem|Estúdio|tatuagem,micropigmentacao,henna
paw-outline|pet|Pet|Pet shop|pet,banho,tosa
apps-outline|geral|Geral|Geral|geral,outros`;

const visuais = (): VisualCatalogo[] =>
  VISUAIS.trim()
    .split('\n')
    .map((linha, i, todas) => {
      // Columns are icon, key, name, group and search words. The web icon is the app icon without
      // its "-outline" ending.
      const [icone_app = '', chave = '', nome = '', grupo = '', palavras_chave = ''] = linha.split('|');
      // These two keys are shown as pictures, so they alone get image addresses; the others have
      // null there.
      const imagem = chave === 'noivas' || chave === 'spa';
      return {
        id: i + 1,
        tipo: imagem ? 'imagem' : 'icone',
        chave,
        nome,
        grupo,
        palavras_chave,
        icone_app,
        icone_web: icone_app.replace('-outline', ''),
        imagem_url: imagem ? `/assets/uploads/visuais/${chave}.svg` : null,
        imagem_thumb_url: imagem ? `/assets/uploads/visuais/${chave}-mini.svg` : null,
        ordem: i,
        fallback_global: i === todas.length - 1 ? 1 : 0,
      };
    });

/**
 * The number is a visual's id, which is its row in VISUAIS counted from 1: 11 is "noivas". With
 * null no visual is chosen. The position in this list is in turn the category id that the service
 * rows use.
 */
const CATEGORIAS: [nome: string, descricao: string, visual: number | null][] = [
  ['Cabelo', 'Cortes, cor e tratamentos', 1],
  ['Barbearia', 'Corte masculino e barba', 2],
  ['Unhas', 'Mãos e pés', 3],
  ['Estética', 'Pele e corpo', 4],
  ['Depilação', 'Cera quente e morna', null],
  ['Sobrancelhas e cílios', '', 6],
  ['Maquiagem', 'Festas e ensaios', 7],
  ['Noivas', 'Dia da noiva, sob consulta', 11],
];

// name | category | price | minutes | professionals | description
const SERVICOS = `
Corte feminino|1|110|60|1,5|Lavagem, corte e finalização
Escova|1|70|45|1,5|Escova lisa ou modelada
Corte|2|55|40|2,5|Corte masculino na tesoura ou na máquina
Barba|2|40|30|2|Toalha quente e navalha
Manicure|3|40|45|3|Cutilagem e esmaltação
Pedicure|3|45|45|3|Cutilagem, esfoliação e esmaltação
Hidratação|1|90|30|1,5|Reposição de água e brilho
Coloração|1|240|120|1,5|Cor inteira, com teste de mecha
Mechas|1|0|1|1|Escolha a técnica e o comprimento
Progressiva|1|280|150|1,5|Alinhamento sem formol
Botox capilar|1|180|90|1,5|Redução de volume
Penteado|1|150|60|1,6|Preso, semipreso ou ondas
Corte infantil|1|45|30|1,2,5|Até 10 anos
Barboterapia|2|65|45|2|Barba com massagem e hidratação
Pigmentação de barba|2|50|30|2|Preenche falhas por até 15 dias
Esmaltação em gel|3|75|60|3|Dura até 20 dias
Alongamento de unhas|3|0|1|3|Escolha o material e o tamanho
Spa dos pés|3|80|60|3|Escalda-pés, esfoliação e massagem
Limpeza de pele|4|140|75|4|Extração, máscara e proteção
Peeling químico|4|220|60|4|Renovação da pele, com avaliação
Massagem relaxante|4|130|60|4|Corpo inteiro
Drenagem linfática|4|150|60|4|Método manual
Depilação de buço|5|20|15|4,6|Cera
Depilação de axilas|5|25|15|4,6|Cera
Depilação de meia perna|5|45|30|4|Cera
Design de sobrancelhas|6|45|30|6|Medição e pinça
Henna|6|60|45|6|Design e coloração
Extensão de cílios|6|190|120|6|Fio a fio
Lash lifting|6|140|60|6|Curvatura e tintura
Maquiagem social|7|160|60|6|Festas e formaturas
Luzes com touca|1|160|120|1|Fora do catálogo desde a troca de linha`;

/**
 * An option's price and minutes are its share of a combination, not a price of its own: the
 * options of the first group carry the base and those of the second add to it.
 */
type Escolhas = [
  grupo: string,
  referencia: string,
  opcoes: [nome: string, preco: number, minutos: number][],
][];

const MECHAS: Escolhas = [
  ['Técnica', '', [['Tradicional', 300, 105], ['Morena iluminada', 350, 120], ['Loiro platinado', 460, 180]]], // prettier-ignore
  ['Comprimento', 'Medido do topo da cabeça', [['Curto', 0, 0], ['Médio', 50, 15], ['Longo', 110, 45]]], // prettier-ignore
];
const ALONGAMENTO: Escolhas = [
  ['Material', '', [['Gel', 150, 120], ['Fibra de vidro', 190, 150]]], // prettier-ignore
  ['Tamanho', '', [['Curto', 0, 0], ['Longo', 30, 15]]], // prettier-ignore
];

/** One configuration for every pair of choices, with the sum of their prices and minutes. */
function personalizar(servicoId: number, escolhas: Escolhas) {
  // Ids and uids are derived from the service id, so they are the same on every start. Mechas is
  // service 9: its groups are 90 and 91, its options 900 to 902 and 910 to 912. The uids count
  // from 1 instead, and the configurations below must build them in the same way to find their
  // options.
  const grupos: GrupoPersonalizacao[] = escolhas.map(([nome, referencia, opcoes], g) => ({
    id: servicoId * 10 + g,
    uid: `grupo-${servicoId}-${g + 1}`,
    nome,
    descricao: '',
    obrigatorio: 1,
    selecao_multipla: 0,
    ativo: 1,
    ordem_exibicao: g,
    opcoes: opcoes.map(([opcao], o) => ({
      id: servicoId * 100 + g * 10 + o,
      uid: `opcao-${servicoId}-${g + 1}-${o + 1}`,
      nome: opcao,
      descricao: '',
      referencia,
      ativo: 1,
      ordem_exibicao: o,
    })),
  }));
  // Just the first two groups are combined; a third would be listed as a group but have no part in
  // any configuration.
  const [primeiro, segundo] = escolhas;
  // The first group varies slowest. The factor 3 leaves room for three options in the second
  // group; with a fourth, ids and display order would collide. "Morena iluminada + Médio" has i =
  // 1 and j = 1, so for service 9 it gets id 95, price 350 + 50 = 400 and 120 + 15 = 135 minutes.
  const configuracoes = (primeiro?.[2] ?? []).flatMap(([a, precoA, minutosA], i) =>
    (segundo?.[2] ?? []).map(([b, precoB, minutosB], j) => ({
      id: servicoId * 10 + i * 3 + j + 1,
      nome: `${a} + ${b}`,
      opcoes_uids: [`opcao-${servicoId}-1-${i + 1}`, `opcao-${servicoId}-2-${j + 1}`],
      preco_final: precoA + precoB,
      preco_promocional: null,
      promocao_ativa_ate: null,
      duracao_minutos: minutosA + minutosB,
      ativo: 1,
      ordem_exibicao: i * 3 + j,
    })),
  );
  return { tipo_servico: 'personalizavel', grupos, configuracoes };
}

/** What sets single services apart: deposits, promotions, features. */
function particularidades(estado: Estado, id: number, nome: string): Partial<ServicoLocal> {
  // Services are matched by their exact name, so renaming a row in SERVICOS without changing it
  // here drops its extras. For a customisable service that would leave the table's price 0 and 1
  // minute as the only figures.
  if (nome === 'Mechas') {
    const mechas = personalizar(id, MECHAS);
    // "Morena iluminada + Médio".
    Object.assign(mechas.configuracoes[4]!, {
      preco_promocional: 369.9,
      promocao_ativa_ate: dia(estado, 12),
    });
    return { ...mechas, sinal_tipo: 'fixo', sinal_valor: '80.00', destaque: 1 };
  }
  if (nome === 'Alongamento de unhas') return personalizar(id, ALONGAMENTO);
  if (nome === 'Maquiagem social') return { sinal_tipo: 'percentual', sinal_valor: '30.00' };
  if (nome === 'Progressiva')
    return { preco_promocional: 239.9, promocao_ativa_ate: dia(estado, 12), destaque: 1 };
  // No end date is given, so this promotion applies on any day.
  if (nome === 'Spa dos pés') return { preco_promocional: 69.9 };
  if (nome === 'Corte feminino') return { destaque: 1 };
  if (nome === 'Luzes com touca') return { ativo: 0 };
  return {};
}

/** The stored address of a sample picture. */
export const fotoDeAmostra = (pasta: string, nome: string) =>
  `/${AURORA}/assets/uploads/${pasta}/${comoSlug(nome)}.svg`;

interface Catalogo {
  visuais: VisualCatalogo[];
  categorias: CategoriaServico[];
  servicos: ServicoLocal[];
  /** The highest id of a group, an option or a configuration so far. */
  ultimoId: number;
}

export const catalogo = fatia((estado): Catalogo => {
  // Ids for groups, options and configurations created later are counted up from here. The ones
  // derived for the table's two customisable services stay well below, the highest being 1711, so
  // the two ranges don't meet.
  const vazio = { visuais: visuais(), categorias: [], servicos: [], ultimoId: 10_000 };
  // The sample is spread last, so that its categories and services replace the empty lists.
  return estado.amostra ? { ...vazio, ...amostra(estado) } : vazio;
});

/**
 * concat returns a new array, so the constant stays as it is for the next state that is built.
 */
const categorias = (estado: Estado) => CATEGORIAS.concat(seGrande(estado, maisCategorias));

const amostra = (estado: Estado) => ({
  categorias: categorias(estado).map(([nome, descricao, visual_id], i): CategoriaServico => ({
    id: i + 1,
    nome,
    descricao,
    ordem_exibicao: i,
    ativo: nome === 'Noivas' ? 0 : 1,
    visual_id,
  })),
  servicos: SERVICOS.trim()
    .split('\n')
    .concat(seGrande(estado, maisServicos))
    .map((linha, i): ServicoLocal => {
      // The columns follow the order given above SERVICOS. Number then converts those that hold a
      // figure, so a price needs a point, not a comma, for its decimals.
      const [nome = '', categoria, preco, minutos, profissionais = '', descricao = ''] = linha.split('|');
      // The category column counts from 1, hence the minus 1 for its name. Every fourth service
      // has no picture, starting with "Barba" at i = 3. Empty professional entries are filtered
      // out before Number, which would turn them into id 0. The particularities come last because
      // they override defaults such as ativo and tipo_servico.
      return {
        id: i + 1,
        categoria_id: Number(categoria),
        categoria_nome: categorias(estado)[Number(categoria) - 1]?.[0],
        foto_url: i % 4 === 3 ? null : fotoDeAmostra('servicos', nome),
        nome,
        descricao,
        tipo_servico: 'simples',
        preco: Number(preco),
        preco_promocional: null,
        promocao_ativa_ate: null,
        duracao_minutos: Number(minutos),
        sinal_tipo: 'nenhum',
        sinal_valor: null,
        ordem_exibicao: i,
        destaque: 0,
        profissionais_ids: [
          ...profissionais.split(',').filter(Boolean).map(Number),
          ...seGrande(estado, () => maisQuemFaz(Number(categoria), i)),
        ],
        ativo: 1,
        grupos: [],
        configuracoes: [],
        ...particularidades(estado, i + 1, nome),
      };
    }),
});

/** What a service costs on a day: its promotion counts through its last day. */
export function precoNoDia(
  item: Pick<Servico, 'preco' | 'preco_promocional' | 'promocao_ativa_ate'> | ConfiguracaoPersonalizacao,
  data: string,
): number {
  // A configuration carries preco_final and a service preco. A missing or zero preco_final falls
  // through to preco, and without either the price is 0.
  const cheio = Number(('preco_final' in item && item.preco_final) || item.preco || 0);
  const promocao = Number(item.preco_promocional || 0);
  // Days are compared as text, which works because year, month and day stand in that order; the
  // cut to 10 characters drops a time of day. "Progressiva" thus costs 239.9 up to and including
  // day 12 after the sample's today, and 280 from day 13.
  const vale =
    promocao > 0 && (!item.promocao_ativa_ate || String(item.promocao_ativa_ate).slice(0, 10) >= data);
  return vale ? promocao : cheio;
}
