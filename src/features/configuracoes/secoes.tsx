import type { ComponentType } from 'react';

import type { ChaveSecao, PropsSecao } from './secao';
import type { Configuracoes } from './useConfiguracoes';
import { RodapeWhatsapp, SecaoWhatsapp } from './whatsapp/SecaoWhatsapp';

/** What a section can't do without. */
interface Leitura {
  dados: object | null;
  erro: string | null;
  carregando: boolean;
  recarregar: () => Promise<unknown>;
}

interface Secao {
  titulo: string;
  /** `Cartao`s, one a group. */
  Corpo?: ComponentType<PropsSecao>;
  /** The record that it edits. Until that is loaded, its place says so and offers it again. */
  precisa?: (config: Configuracoes) => Leitura;
  /** In place of "Salvar alterações" and "Cancelar". */
  Rodape?: ComponentType<PropsSecao>;
}

const daEmpresa = ({ empresa }: Configuracoes): Leitura => empresa.registro;

/** The screen's sections. */
export const SECOES: Record<ChaveSecao, Secao> = {
  identidade: { titulo: 'Empresa', precisa: daEmpresa },
  whatsapp: { titulo: 'WhatsApp', Corpo: SecaoWhatsapp, Rodape: RodapeWhatsapp },
  marca: { titulo: 'Diduramento', precisa: daEmpresa },
  cartoes: { titulo: 'Cartões e recebimentos' },
  avaliacoes: { titulo: 'Avaliações' },
  landing: { titulo: 'Landing page', precisa: ({ landing }) => landing.tema },
  galeria: { titulo: 'Galeria da landing', precisa: ({ landing }) => landing.fotos },
  comodidades: { titulo: 'Comodidades', precisa: daEmpresa },
  redes: { titulo: 'Redes sociais', precisa: daEmpresa },
  compartilhamento: { titulo: 'Compartilhar', precisa: daEmpresa },
};
