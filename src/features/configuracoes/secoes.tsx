import type { ComponentType } from 'react';

import type { Tentavel } from '@/components/tela/useTentarDeNovo';

import { SecaoAvaliacoes } from './avaliacao/SecaoAvaliacoes';
import { SecaoCartoes } from './cartoes/SecaoCartoes';
import { SecaoCompartilhar } from './compartilhar/SecaoCompartilhar';
import { SecaoComodidades } from './empresa/SecaoComodidades';
import { SecaoEmpresa } from './empresa/SecaoEmpresa';
import { SecaoRedes } from './empresa/SecaoRedes';
import { SecaoGaleria } from './landing/SecaoGaleria';
import { SecaoLanding } from './landing/SecaoLanding';
import { FaixaMarca } from './marca/FaixaMarca';
import { SecaoMarca } from './marca/SecaoMarca';
import type { ChaveSecao } from './secao';
import type { Configuracoes, PropsSecao } from './useConfiguracoes';
import { RodapeWhatsapp, SecaoWhatsapp } from './whatsapp/SecaoWhatsapp';

/** What a section can't do without. */
interface Leitura {
  dados: object | null;
  erro: string | null;
  carregando: boolean;
  recarregar: () => Promise<unknown>;
  consulta: Tentavel;
}

interface Secao {
  titulo: string;
  /** `Cartao`s, one a group. */
  Corpo: ComponentType<PropsSecao>;
  /** The record that it edits. Until that is loaded, its place says so and offers it again. */
  precisa?: (config: Configuracoes) => Leitura;
  /** Stays below the head once the top of the section is out of sight. */
  Faixa?: ComponentType<PropsSecao>;
  /** In place of "Salvar alterações" and "Cancelar". */
  Rodape?: ComponentType<PropsSecao>;
}

const daEmpresa = ({ empresa }: Configuracoes): Leitura => empresa.registro;

/** The screen's sections. */
export const SECOES: Record<ChaveSecao, Secao> = {
  identidade: { titulo: 'Empresa', Corpo: SecaoEmpresa, precisa: daEmpresa },
  whatsapp: { titulo: 'WhatsApp', Corpo: SecaoWhatsapp, Rodape: RodapeWhatsapp },
  marca: { titulo: 'Diduramento', Corpo: SecaoMarca, Faixa: FaixaMarca, precisa: daEmpresa },
  cartoes: { titulo: 'Cartões e recebimentos', Corpo: SecaoCartoes, precisa: ({ cartoes }) => cartoes },
  avaliacoes: { titulo: 'Avaliações', Corpo: SecaoAvaliacoes, precisa: ({ avaliacao }) => avaliacao },
  landing: { titulo: 'Landing page', Corpo: SecaoLanding, precisa: ({ landing }) => landing.tema },
  galeria: { titulo: 'Galeria da landing', Corpo: SecaoGaleria, precisa: ({ landing }) => landing.fotos },
  comodidades: { titulo: 'Comodidades', Corpo: SecaoComodidades, precisa: daEmpresa },
  redes: { titulo: 'Redes sociais', Corpo: SecaoRedes, precisa: daEmpresa },
  compartilhamento: { titulo: 'Compartilhar', Corpo: SecaoCompartilhar },
};
