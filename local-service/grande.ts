/*
 * Generates the extra staff, categories, services, products, packages, purchases and coupons of a
 * large sample salon from short text tables. Rows are split into cells, their texts are combined
 * with each other, and prices, times and shifts are worked out from positions, so repeated calls
 * give the same data. Ids are never written down: they follow from the order of the rows, counted
 * on from the end of the small sample's lists. Moving a row in the staff or service table
 * therefore changes who performs what. Packages are derived from the services, and purchases from
 * the packages.
 */
import type { Estado } from './nucleo/estado';

/** What a large salon has besides: each list follows the small sample's, and is written like it. */

/** These too, where the sample company is a large salon. */
export const seGrande = <T>({ plataforma }: Estado, mais: () => T[]): T[] =>
  plataforma.grande ? mais() : [];

/** Every text of a list with every one of the next. */
const combinar = (...listas: string[]): string[] =>
  listas
    .map((lista) => lista.split('; '))
    .reduce((inicios, fins) => inicios.flatMap((inicio) => fins.map((fim) => `${inicio} ${fim}`)));

/**
 * The trim removes the line break after the opening quote, which would otherwise become an empty
 * first row. Cells stay text, so numbers are converted where they are used.
 */
const linhas = (tabela: string) =>
  tabela
    .trim()
    .split('\n')
    .map((linha) => linha.split('|'));

// specialty | the small sample's category that they work in | names, one of them twice
const EQUIPE = linhas(`
Cabeleireira|1|Aline Ferreira; Bárbara Couto; Cíntia Amaral; Denise Serrano; Karina Leal
Cabeleireiro|1|Fábio Quintana; Sandro Vilela
Barbeiro|2|Danilo Antunes; Márcio Prates; Murilo Bastos
Manicure|3|Cleide Fontes; Ivone Siqueira; Marli Dutra; Rosângela Paes; Tainá Borges
Esteticista|4|Aline Ferreira; Bruna Esteves; Regiane Lobo
Depiladora|5|Neide Arruda; Solange Brito
Designer de sobrancelhas|6|Milena Farias; Yara Campos
Maquiadora|7|Giovana Porto; Lorena Pacheco`);

/**
 * One entry for each name under each specialty, so a name listed twice becomes two people.
 * maisEquipe and maisQuemFaz must walk this same order, because the position gives the id: the
 * first is 7 + 0 + 1 = 8.
 */
const equipe = EQUIPE.flatMap(([especialidade = '', categoria, nomes = '']) =>
  nomes.split('; ').map((nome) => ({ nome, especialidade, categoria: Number(categoria) })),
);
/**
 * In each pair the second span lies within the first. As const keeps the pairs at a fixed length,
 * which lets maisEquipe spread them into its typed row.
 */
const TURNOS = [
  ['08:00-19:00', '12:00-13:00'],
  ['09:00-20:00', '13:00-14:00'],
  ['10:00-21:00', '15:00-16:00'],
] as const;

/**
 * Shifts rotate by three and the last number runs from 2 to 6. The eighth person, at position 7,
 * gets the second shift and 2 + 2 = 4.
 */
export const maisEquipe = () =>
  equipe.map(({ nome, especialidade }, i): [string, string, string, string, number[]] => [
    nome,
    especialidade,
    ...TURNOS[i % 3]!,
    [2 + (i % 5)],
  ]);

// category | the small sample's one with the same team | price | minutes | minutes more a kind | services | kinds
const SERVICOS = linhas(`
Mechas e coloração|1|130|60|30|Retoque de raiz; Tonalização; Luzes no papel; Mechas californianas; Correção de cor com descoloração e reconstrução dos fios|para cabelo curto; para cabelo médio; para cabelo longo
Tratamentos capilares|1|90|30|15|Nutrição com óleos vegetais; Cauterização; Reconstrução com queratina; Detox do couro cabeludo|para cabelo curto; para cabelo médio; para cabelo longo
Alisamentos|1|190|90|30|Escova definitiva; Selagem térmica; Realinhamento dos fios; Alisamento orgânico|para cabelo curto; para cabelo médio; para cabelo longo
Cachos e crespos|1|95|45|15|Corte a seco; Definição com fitagem; Umectação noturna; Texturização; Transição capilar com corte e plano de cuidados|para cachos abertos; para cachos fechados; para crespos
Tranças e coques|1|80|45|30|Trança nagô; Trança boxeadora; Rabo de cavalo; Coque baixo|sem apliques; com apliques; para festas
Mega hair|1|320|90|30|Mega hair com fita adesiva; Mega hair com microlink; Manutenção do mega hair; Troca do mega hair|de 40 cm; de 50 cm; de 60 cm
Cuidados masculinos|2|50|30|15|Corte degradê; Corte na tesoura; Barba desenhada; Cabelo e barba; Camuflagem de fios brancos|com lavagem; com toalha quente; com massagem no couro cabeludo
Alongamentos|3|140|90|15|Fibra de vidro; Gel moldado; Banho de gel; Blindagem|com cor lisa; com francesinha; com decoração feita à mão
Unhas decoradas|3|45|30|15|Esmaltação degradê; Esmaltação marmorizada; Pedrarias; Adesivos artesanais|nas mãos; nos pés; nas mãos e nos pés
Podologia|3|85|30|15|Tratamento de unha encravada; Remoção de calos; Hidratação de rachaduras; Reflexologia|em um pé; nos dois pés; nos dois pés, com retorno em 15 dias
Tratamentos faciais|4|120|45|15|Limpeza de pele profunda; Peeling de diamante; Microagulhamento; Revitalização com vitamina C; Máscara de LED|no rosto; no rosto e no pescoço; no rosto, no pescoço e no colo
Tratamentos corporais|4|135|45|15|Radiofrequência; Endermologia; Drenagem pós-operatória; Esfoliação com argila|no abdômen; nas pernas; no corpo inteiro
Massagens|4|75|30|30|Massagem com pedras quentes; Massagem desportiva; Shiatsu; Ventosaterapia|de 30 minutos; de 60 minutos; de 90 minutos
Depilação a laser|5|70|15|15|Laser nas axilas; Laser na virilha; Laser nas pernas; Laser nas costas|em sessão de manutenção; em sessão avulsa; em primeira sessão, com avaliação da pele
Cílios|6|110|60|30|Volume brasileiro; Volume russo; Volume egípcio; Efeito gatinho|em manutenção de 15 dias; em manutenção de 21 dias; em aplicação completa
Micropigmentação|6|290|60|30|Sobrancelhas fio a fio; Sobrancelhas sombreadas; Contorno dos lábios; Delineado dos olhos|em retoque; em renovação anual; em primeira aplicação
Festas e casamentos|7|140|45|15|Prova de maquiagem; Maquiagem; Penteado; Maquiagem e penteado; Dia no salão com maquiagem, penteado e almoço|para madrinhas; para debutantes; para noivas`);

// Where the small sample's lists end.
const [PROFISSIONAIS, CATEGORIAS] = [7, 8];

/**
 * Keeps the order of the service table, on which the category numbers in maisServicos and
 * maisQuemFaz depend.
 */
export const maisCategorias = () => SERVICOS.map(([nome = '']): [string, string, null] => [nome, '', null]);

/**
 * Returns text lines of name, category, price and minutes; maisPacotes splits them again by
 * position. For each service the kinds vary first, so its three variants stand next to each other.
 */
export const maisServicos = () =>
  SERVICOS.flatMap(([, , preco, minutos, mais, nomes = '', tipos = ''], categoria) =>
    combinar(nomes, tipos).map((nome, i) => {
      // This yields the kind only because every row of the table lists exactly three; a row with
      // two or four would get wrong surcharges.
      const tipo = i % 3;
      // Each position adds 5% and each kind 35% of the base, rounded to the nearest 5. From 130,
      // the first three come to 130, 180 (from 182) and 235 (from 234).
      const valor = Math.round((Number(preco) * (1 + i * 0.05 + tipo * 0.35)) / 5) * 5;
      // The first row becomes category 8 + 0 + 1 = 9, and its three kinds take 60, 90 and 120
      // minutes.
      return [nome, CATEGORIAS + categoria + 1, valor, Number(minutos) + Number(mais) * tipo].join('|');
    }),
  );

/** Who performs a category's services: for each of them three of four colleagues. */
export function maisQuemFaz(categoria: number, vez: number): number[] {
  // Translates an added category into the small sample's one with the same team: 16 is the eighth
  // row, which names 3. A category of the small sample finds no row and stands for itself.
  const area = Number(SERVICOS[categoria - CATEGORIAS - 1]?.[1] ?? categoria);
  // Leaves out whoever's position plus vez is divisible by four. For category 3 the positions are
  // 10 to 14, so with vez 0 position 12 drops out and the ids are 18, 19, 21 and 22. Colleagues of
  // one area stand together and are at least two, so somebody remains.
  return equipe.flatMap((quem, i) =>
    quem.categoria === area && (i + vez) % 4 ? [PROFISSIONAIS + i + 1] : [],
  );
}

// category | what one costs | products | kinds | sizes
const PRODUTOS = linhas(`
Cabelo|14|Shampoo; Condicionador; Máscara; Creme de pentear; Óleo finalizador; Spray|hidratante; de argan; com queratina; para cachos; para loiros; antiqueda; pós-química|250 ml; 1 litro
Barbearia|11|Shampoo; Balm; Óleo; Pomada; Loção pós-barba|de cedro; de menta; de café; sem perfume|60 ml; 150 ml
Unhas|4|Esmalte; Esmalte em gel; Esmalte hipoalergênico|rosa antigo; vermelho paixão; vinho; café; coral; lilás; azul-marinho; verde-oliva; cinza; branco|cremoso; cintilante
Pele|21|Sabonete facial; Sérum; Hidratante; Tônico; Protetor solar|com vitamina C; com ácido hialurônico; para pele oleosa; para pele seca; para pele sensível|30 ml; 60 ml
Maquiagem|16|Base; Corretivo; Pó compacto; Contorno; Iluminador|para pele clara; para pele média; para pele morena; para pele negra|com acabamento mate; com brilho
Acessórios|7|Escova; Pente; Necessaire|de bambu; de viagem; para cachos|tamanho P; tamanho M`);

/**
 * All columns after the cost are combined, whatever their number. The position starts again at 0
 * with each category.
 */
export const maisProdutos = () =>
  PRODUTOS.flatMap(([categoria = '', custo, ...nomes]) =>
    combinar(...nomes).map((nome, i): [string, string, number, number, number, number] => {
      // The cost climbs in steps of 1.5 and starts over after nine products: from 14 up to 26,
      // then 14 again.
      const valor = Number(custo) + (i % 9) * 1.5;
      // The price is 2.6 times the cost, rounded and less 0.1, so a cost of 14 gives 35.9. As 7
      // and 40 share no factor, the next number takes 40 different values before it repeats.
      return [nome, categoria, valor, Math.round(valor * 2.6) - 0.1, (i * 7) % 40, 4];
    }),
  );

/**
 * Every third line is the first kind of a service, so a service appears in one package at most.
 */
export const maisPacotes = () =>
  maisServicos()
    .filter((_, i) => i % 3 === 0)
    .slice(0, 56)
    .map((linha, i): [string, number, number, Record<string, number>] => {
      // The name also becomes the key of the package's contents, so it must stay exactly as
      // maisServicos wrote it.
      const [nome = '', , preco] = linha.split('|');
      // For the first package, 4 times a service of 130 less 15% makes 442, and 30 for each time
      // makes 120.
      const vezes = [4, 6, 10][i % 3]!;
      return [
        `${nome}, ${vezes} vezes`,
        Math.round(Number(preco) * vezes * 0.85),
        30 * vezes,
        { [nome]: vezes },
      ];
    });

/** One of each package; some aren't paid yet. */
export const maisCompras = () =>
  maisPacotes().map(([, valor], i): [number, number, number, number, number] => {
    // Runs from 0 to 3, below the smallest package of 4, so no purchase is used up. Every fourth
    // one, with 0 used, has 0 as its amount.
    const usados = i % 4;
    // At position 6, with 2 used, the row is 482, 11, -46, the package's price and 2.
    return [200 + i * 47, i + 5, -usados * 20 - (i % 10), usados ? valor : 0, usados];
  });

/**
 * Code and description; maisCupons appends the discount to the code, as in NATAL10, so codes must
 * differ from each other. The row's position also sets the end date of the three higher discounts:
 * 48 days back for the first row, then 12 days later with each row.
 */
const CUPONS = linhas(`
ANIVERSARIO|Mês do aniversário
CARNAVAL|Carnaval
PASCOA|Páscoa
MAES|Dia das Mães
NAMORADOS|Dia dos Namorados
INVERNO|Cuidados de inverno
PAIS|Dia dos Pais
PRIMAVERA|Primavera
CRIANCAS|Dia das Crianças
NATAL|Natal
AMIGA|Para quem traz uma amiga
VIZINHOS|Para quem mora no bairro`);

/** A dozen occasions, with six discounts each. */
export const maisCupons = (em: (dias: number) => string) =>
  CUPONS.flatMap(([codigo = '', descricao = ''], i) =>
    [5, 10, 15, 20, 25, 30].map((valor, j) => ({
      codigo: `${codigo}${valor}`,
      descricao,
      tipo: j % 2 ? ('percentual' as const) : ('valor' as const),
      valor,
      validade_fim: j > 2 ? em((i - 4) * 12) : null,
      ativo: j !== 2,
    })),
  );
