import { iniciais } from '@/lib/texto';
import { urlPublica } from '@/services/dono/chamada';
import { Foto } from '@/ui/Foto';
import { cores } from '@/ui/tema';

interface Props {
  nome: string | null | undefined;
  url: string | null | undefined;
  tamanho?: number;
}

/** A company's picture, or its initials on a cool ground: the warm ones belong to people. */
export function LogoEmpresa({ nome, url, tamanho = 44 }: Props) {
  return (
    <Foto
      fonte={urlPublica(url) || null}
      iniciais={iniciais(nome, { palavras: 'extremos', deUmaPalavra: 2, vazio: 'QV' })}
      corIniciais={cores.marinho}
      fundo={cores.proximoPasso}
      tamanho={tamanho}
    />
  );
}
