/** The areas that are still to come, by their route. */
export const AREAS_EM_CONSTRUCAO: Record<string, string> = {};

/** Where the start screen itself leads. */
export const ehInicioDePerfil = (area: string): boolean => area === 'parceiro' || area === 'dono';
