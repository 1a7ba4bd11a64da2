import { iniciais } from '@/lib/texto';
import { Foto } from '@/ui/Foto';
import { cores } from '@/ui/tema';

interface Props {
  /** A service or a professional. */
  registro: { nome?: string | null; foto_url?: string | null };
  tipo: 'servico' | 'profissional';
  ativo?: boolean;
  tamanho?: number;
}

/** The picture of a service or a professional beside its name, or its initials. */
export function FotoPequena({ registro, tipo, ativo, tamanho = 44 }: Props) {
  return (
    <Foto
      fonte={registro.foto_url?.trim() || null}
      iniciais={iniciais(registro.nome, { vazio: tipo === 'servico' ? 'SV' : 'PF' })}
      fundo={ativo ? cores.cartao : undefined}
      tamanho={tamanho}
    />
  );
}
