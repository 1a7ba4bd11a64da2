const TIPOS_CHAVE: Record<string, string> = {
  cpf: 'CPF',
  cnpj: 'CNPJ',
  email: 'E-mail',
  telefone: 'Telefone',
  aleatoria: 'Chave aleatória',
};

/** How a Pix key's kind is called; one that isn't known is "Pix", or what `reserva` says. */
export const tipoPix = (tipo: unknown, reserva = 'Pix'): string =>
  Object.hasOwn(TIPOS_CHAVE, String(tipo)) ? TIPOS_CHAVE[String(tipo)]! : reserva;
