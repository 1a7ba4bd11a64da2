/**
 * Lists the codes and labels offered for gender and origin, and finds the label of a stored code.
 * Null, undefined and blanks count as the empty code, so they read "Não informado".
 */
export const GENEROS = [
  { valor: '', texto: 'Não informado' },
  { valor: 'feminino', texto: 'Feminino' },
  { valor: 'masculino', texto: 'Masculino' },
  { valor: 'nao_binario', texto: 'Não binário' },
  { valor: 'outro', texto: 'Outro' },
  { valor: 'prefiro_nao_informar', texto: 'Prefiro não informar' },
];

/**
 * Must keep the same shape as `GENEROS`, whose type `rotuloDe` asks for.
 */
export const ORIGENS = [
  { valor: '', texto: 'Não informado' },
  { valor: 'indicacao', texto: 'Indicação' },
  { valor: 'instagram', texto: 'Instagram' },
  { valor: 'facebook', texto: 'Facebook' },
  { valor: 'google', texto: 'Google' },
  { valor: 'site', texto: 'Site' },
  { valor: 'whatsapp', texto: 'WhatsApp' },
  { valor: 'presencial', texto: 'Presencial' },
  { valor: 'outro', texto: 'Outro' },
];

/** The label of a stored code; undefined for one that isn't offered. */
export const rotuloDe = (opcoes: typeof GENEROS, codigo: unknown): string | undefined =>
  opcoes.find(({ valor }) => valor === String(codigo ?? '').trim())?.texto;
