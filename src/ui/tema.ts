import { StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

export const cores = {
  fundo: '#f3f8fa',
  cartao: '#ffffff',
  /** The card of what is switched off. */
  cartaoInativo: '#f3f6f8',
  linha: '#dae5ec',
  /** Line of a chip or slot that isn't chosen. */
  linhaChip: '#dce7ed',
  /** Line of fields and of the secondary button. */
  linhaCampo: '#7b91a3',
  /** Titles, and everything that is there to be pressed. */
  marinho: '#071d46',
  marinhoOcupado: '#2b3d61',
  texto: '#0f172a',
  /** Support lines. */
  apoio: '#475569',
  apoioForte: '#334155',
  sutil: '#64748b',
  /** Kickers, links, a switch that is on. */
  destaque: '#0e7490',
  destaqueHero: '#0b5c70',
  apoioHero: '#1e3a4c',
  escolhido: '#d3f3ee',
  linhaEscolhido: '#0f9f90',
  iconeEscolhido: '#0f766e',
  /** Quiet keys, pills, the track of segments. */
  quieto: '#eef5f8',
  /** The tinted key: next step of a later card, the booking key. */
  proximoPasso: '#e4f0f6',
  /** A sort option that is on. */
  ordem: '#cffafe',
  branco: '#ffffff',
  sobreMarinho: '#c9d8ea',
  /** Kickers and links on navy. */
  destaqueSobreMarinho: '#8fe0d6',
  /** A figure on navy that should be none. */
  perigoSobreMarinho: '#fca5a5',
  vidroSobreMarinho: 'rgba(255, 255, 255, 0.12)',
  linhaSobreMarinho: 'rgba(255, 255, 255, 0.14)',
  /** A connection, as a dot on navy. */
  ligadoSobreMarinho: '#4ade80',
  faltaSobreMarinho: '#fbbf24',
  /** A comb on navy. */
  marcaSobreMarinho: '#2dd4bf',
  denteSobreMarinho: 'rgba(255, 255, 255, 0.18)',
  desligado: '#e6edf2',
  textoDesligado: '#526173',
  interruptorDesligado: '#8296a8',
  /** A card that asks for something: a stock that runs out, a package to renew. */
  atencao: '#fffdf6',
  linhaAtencao: '#f3cf7a',
  figuraAtencao: '#fdf5e0',
  foco: '#0284c7',
  rotuloFoco: '#0369a1',
  erro: '#dc2626',
  textoErro: '#b91c1c',
  marca: '#14b8a6',
  whatsapp: '#15803d',
  /** An amber that carries white text. */
  ambarCheio: '#b45309',
  /** What stands out by choice. */
  ouro: '#854d0e',
  dente: '#dbe6ec',
  denteEscolhido: '#a9dfd7',
  trilho: '#e3ecf1',
  /** Behind the busy mark, on white and on dark keys. */
  trilhoRodinha: '#d5e5ec',
  trilhoRodinhaClaro: 'rgba(255, 255, 255, 0.28)',
  esqueleto: '#e6eef3',
  ladrilhoFalha: '#f6f0f2',
  /** Behind the messages of a chat. */
  conversa: '#e3f1ea',
  alca: '#cbd8e1',
  ponto: '#b9cad5',
  iniciais: '#8a3412',
  fundoIniciais: '#ffdcc2',
  vidro: 'rgba(255, 255, 255, 0.16)',
  vidroEscuro: 'rgba(7, 29, 70, 0.06)',
  veu: 'rgba(7, 29, 70, 0.66)',
  fundoTransparente: 'rgba(243, 248, 250, 0)',
  brancoTransparente: 'rgba(255, 255, 255, 0)',
} as const;

/** The brand, left to right. Never under white text. */
export const gradienteMarca = ['#22c55e', '#14b8a6', '#0ea5e9'] as const;
/** The brand's green and blue, dark enough for white text. */
export const gradienteCheio = ['#166534', '#075985'] as const;
export const gradienteHero = ['#d5f7e2', '#cdf3ee', '#cfeafb'] as const;
/** The heads of those who look after several companies. */
export const gradienteNoite = ['#071d46', '#0b3a5e'] as const;
/** The gift card, from its upper left: one that can be spent, and any other. */
export const gradientesVale = {
  ativo: ['#6d28d9', '#a21caf', '#e11d74'],
  inativo: ['#334155', '#64748b'],
} as const;
/** Lighter steps of the brand, within the drawings. */
export const coresDesenho = {
  verdeMedio: '#8fe3b0',
  verdeClaro: '#e3f9eb',
  verdePonto: '#a7e8c0',
  brilho: '#cdf3ee',
} as const;
/** Grounds of people's pictures. */
export const coresPessoas = ['#ffdcc2', '#ffe2a3', '#fbcfdb', '#e3d8fb'] as const;

/** One tone in its strengths: ground, line, text on the ground, icon or accent, and the palest for drawings. */
export type CoresTom = { fundo: string; linha: string; texto: string; forte: string; palido: string };

export const tons = {
  verde: { fundo: '#dcfce7', linha: '#bbf7d0', texto: '#166534', forte: '#16a34a', palido: '#ecfdf1' },
  vermelho: { fundo: '#fee2e2', linha: '#fecaca', texto: '#991b1b', forte: '#dc2626', palido: '#fef1f1' },
  ambar: { fundo: '#fef3c7', linha: '#fde68a', texto: '#92400e', forte: '#d97706', palido: '#fffbeb' },
  laranja: { fundo: '#ffedd5', linha: '#fed7aa', texto: '#9a3412', forte: '#c2410c', palido: '#fff7ed' },
  azul: { fundo: '#dbeafe', linha: '#bfdbfe', texto: '#1d4ed8', forte: '#2563eb', palido: '#eef5ff' },
  petroleo: { fundo: '#ccfbf1', linha: '#99f6e4', texto: '#0f766e', forte: '#0f766e', palido: '#eaf6f5' },
  ciano: { fundo: '#ecfeff', linha: '#a5f3fc', texto: '#0e7490', forte: '#0891b2', palido: '#ecfeff' },
  esmeralda: { fundo: '#ecfdf5', linha: '#bbf7d0', texto: '#047857', forte: '#059669', palido: '#ecfdf5' },
  violeta: { fundo: '#f3e8ff', linha: '#ddd6fe', texto: '#6d28d9', forte: '#7c3aed', palido: '#f8f4ff' },
  celeste: { fundo: '#e0f2fe', linha: '#bae6fd', texto: '#0369a1', forte: '#0ea5e9', palido: '#f0f9ff' },
  rosa: { fundo: '#fce7f3', linha: '#fbcfe8', texto: '#be185d', forte: '#db2777', palido: '#fdf2f8' },
  cinza: { fundo: '#f8fafc', linha: '#e2e8f0', texto: '#475569', forte: '#64748b', palido: '#f8fafc' },
  marinho: { fundo: '#e6edf5', linha: '#c9d8ea', texto: '#071d46', forte: '#071d46', palido: '#f3f6fa' },
} as const satisfies Record<string, CoresTom>;
export type Tom = keyof typeof tons;

/** Where a figure's colour says that there is something to see to: a nought has none. */
export const corDaFigura = (valor: string | number, cor: string): string =>
  /\d/.test(String(valor)) && !/[1-9]/.test(String(valor)) ? tons.cinza.texto : cor;

/** What a message is about, in feedback dialogs and strips. */
export type TipoMensagem = 'success' | 'error' | 'warning' | 'info';
export const mensagens = {
  success: { ...tons.verde, faixa: '#22c55e', sobreFaixa: cores.marinho, icone: 'checkmark-circle' },
  error: { ...tons.vermelho, faixa: '#dc2626', sobreFaixa: cores.branco, icone: 'alert-circle' },
  warning: {
    ...tons.ambar,
    palido: '#fff8e1',
    faixa: '#f59e0b',
    sobreFaixa: cores.marinho,
    icone: 'warning',
  },
  info: {
    ...tons.azul,
    texto: '#1e40af',
    faixa: '#2563eb',
    sobreFaixa: cores.branco,
    icone: 'information-circle',
  },
} as const satisfies Record<TipoMensagem, CoresTom & { faixa: string; sobreFaixa: string; icone: string }>;

export const espaco = { p1: 4, p2: 8, p3: 12, p4: 16, p5: 20, p6: 24, tela: 16, entreCartoes: 8 } as const;

export const raios = {
  hero: 28,
  dialogo: 32,
  cartao: 24,
  indicador: 20,
  campo: 20,
  botao: 20,
  chip: 16,
  tecla: 14,
  pilula: 10,
} as const;

export type CantoPetala = 'baixoDireita' | 'baixoEsquerda' | 'cimaDireita' | 'cimaEsquerda';

/** Three round corners and one tight one, which faces the text that the petal belongs to. */
export function petala(lado: number, canto: CantoPetala = 'baixoDireita'): ViewStyle {
  const redondo = Math.round(lado * 0.36);
  const justo = Math.round(lado * 0.14);
  return {
    borderTopLeftRadius: canto === 'cimaEsquerda' ? justo : redondo,
    borderTopRightRadius: canto === 'cimaDireita' ? justo : redondo,
    borderBottomLeftRadius: canto === 'baixoEsquerda' ? justo : redondo,
    borderBottomRightRadius: canto === 'baixoDireita' ? justo : redondo,
  };
}

export const sombras = {
  cartao: { boxShadow: '0px 2px 6px rgba(7, 29, 70, 0.06)' },
  barra: { boxShadow: '0px -4px 16px rgba(7, 29, 70, 0.08)' },
  segmento: { boxShadow: '0px 1px 4px rgba(7, 29, 70, 0.14)' },
  inicio: { boxShadow: '0px 8px 24px rgba(7, 29, 70, 0.08)' },
  /** A message over the page, or over whatever is open. */
  sobrePagina: { boxShadow: '0px 8px 24px rgba(7, 29, 70, 0.22)' },
  vale: { boxShadow: '0px 8px 24px rgba(109, 40, 217, 0.2)' },
} as const satisfies Record<string, ViewStyle>;

export const fontes = {
  400: 'Gabarito_400Regular',
  500: 'Gabarito_500Medium',
  600: 'Gabarito_600SemiBold',
  700: 'Gabarito_700Bold',
} as const;
export type Peso = keyof typeof fontes;

const papel = (
  tamanho: number,
  lineHeight: number,
  peso: Peso,
  color: string,
  mais?: TextStyle,
): TextStyle => ({ fontSize: tamanho, lineHeight, fontFamily: fontes[peso], color, ...mais });

/** The roles that a text can play. */
export const papeis = StyleSheet.create({
  boasVindas: papel(32, 36, 700, cores.marinho),
  horaCartao: papel(32, 32, 700, cores.marinho, { letterSpacing: -0.4 }),
  quantiaVale: papel(44, 48, 700, cores.branco, { letterSpacing: -0.5 }),
  quantiaValeEstreita: papel(38, 42, 700, cores.branco, { letterSpacing: -0.5 }),
  codigoVale: papel(19, 24, 700, cores.branco, { letterSpacing: 1 }),
  tituloTela: papel(28, 28, 700, cores.marinho),
  tituloTelaFino: papel(24, 26, 700, cores.marinho),
  numero: papel(24, 28, 700, cores.marinho),
  tituloDialogo: papel(24, 28, 700, cores.marinho),
  tituloSecao: papel(20, 24, 700, cores.marinho),
  nome: papel(17, 22, 700, cores.marinho),
  tituloCartao: papel(17, 20, 700, cores.marinho),
  botao: papel(17, 20, 600, cores.marinho),
  botaoDialogo: papel(19, 24, 700, cores.marinho),
  campo: papel(17, 22, 500, cores.texto),
  mensagem: papel(17, 24, 400, cores.apoio),
  corpo: papel(15, 20, 500, cores.texto),
  chip: papel(15, 20, 600, cores.apoio),
  rotulo: papel(15, 20, 600, cores.marinho),
  subrotulo: papel(14, 18, 600, cores.apoioForte),
  apoio: papel(14, 18, 400, cores.apoio),
  status: papel(13, 18, 700, cores.apoioForte),
  pilula: papel(13, 16, 600, cores.apoioForte),
  rotuloCampo: papel(13, 16, 500, cores.apoio),
  dica: papel(12, 14, 400, cores.apoio),
  tecla: papel(12, 14, 600, cores.apoioForte),
  sobretitulo: papel(12, 16, 700, cores.destaque, { letterSpacing: 0.8, textTransform: 'uppercase' }),
});
export type Papel = keyof typeof papeis;

/** Below this width a few pieces tuck in. */
export const LARGURA_ESTREITA = 380;
