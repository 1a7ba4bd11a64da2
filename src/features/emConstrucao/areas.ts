/** The areas that are still to come, by their route. */
export const AREAS_EM_CONSTRUCAO: Record<string, string> = {
  parceiro: 'Área do parceiro',
  'parceiro-empresas': 'Empresas do parceiro',
  'parceiro-historico': 'Histórico de pagamentos',
  'parceiro-suporte': 'Suporte ao parceiro',
};

/** Where the start screen itself leads. */
export const ehInicioDePerfil = (area: string): boolean => area === 'parceiro' || area === 'dono';
