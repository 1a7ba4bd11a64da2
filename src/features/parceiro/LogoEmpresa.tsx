import { iniciais } from '@/lib/texto';
import type { Empresa } from '@/services/parceiro';
import { Foto } from '@/ui/Foto';
import { cores } from '@/ui/tema';

import { enderecoLogo } from './empresa';

interface Props {
  empresa: Empresa;
  tamanho?: number;
  /** The letter for a company without a name. */
  vazio: string;
}

/** A company's picture, or its first letter. */
export const LogoEmpresa = ({ empresa, tamanho = 44, vazio }: Props) => (
  <Foto
    fonte={enderecoLogo(empresa)}
    iniciais={iniciais(empresa.nome, { palavras: 'uma', vazio })}
    corIniciais={cores.marinho}
    fundo={cores.proximoPasso}
    tamanho={tamanho}
  />
);
