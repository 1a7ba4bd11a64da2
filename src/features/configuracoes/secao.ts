/** The screen's sections, by the name under which one is open. */
export type ChaveSecao =
  | 'identidade'
  | 'whatsapp'
  | 'marca'
  | 'cartoes'
  | 'avaliacoes'
  | 'landing'
  | 'galeria'
  | 'comodidades'
  | 'redes'
  | 'compartilhamento';
