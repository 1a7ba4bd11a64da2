const TIPOS_CHAVE: Record<string, string> = {
  cpf: 'CPF',
  cnpj: 'CNPJ',
  email: 'E-mail',
  telefone: 'Telefone',
  aleatoria: 'Chave aleatória',
};

/** How a Pix key's kind is called; one that isn't known is "Pix". */
export const tipoPix = (tipo: unknown): string =>
  Object.hasOwn(TIPOS_CHAVE, String(tipo)) ? TIPOS_CHAVE[String(tipo)]! : 'Pix';
