import { iniciais, type RegraIniciais } from '@/lib/texto';
import { Foto } from '@/ui/Foto';
import { cores } from '@/ui/tema';

/** What stands for each kind without a name; things wear cool colours, the warm ones belong to people. */
const TIPOS = {
  cliente: { vazio: 'CL' },
  profissional: { vazio: 'PF' },
  servico: { vazio: 'SV' },
  produto: { vazio: 'PD', cor: cores.destaque, fundo: cores.proximoPasso },
  empresa: { vazio: '?', cor: cores.marinho, fundo: cores.proximoPasso },
} as const;

interface Props {
  registro: { nome?: string | null; foto_url?: string | null };
  tipo: keyof typeof TIPOS;
  /** Within a chosen row, whose tint would swallow the petal. */
  ativo?: boolean;
  tamanho?: number;
  /** Where its initials follow another rule than the first letters of two words. */
  iniciais?: RegraIniciais;
}

/** The picture of a person, a service, a product or a company beside its name, or its initials. */
export function FotoRegistro({ registro, tipo, ativo, tamanho = 44, iniciais: regra }: Props) {
  const { vazio, ...frio }: { vazio: string; cor?: string; fundo?: string } = TIPOS[tipo];
  return (
    <Foto
      fonte={registro.foto_url?.trim() || null}
      iniciais={iniciais(registro.nome, { vazio, ...regra })}
      corIniciais={frio.cor}
      fundo={ativo ? cores.cartao : frio.fundo}
      tamanho={tamanho}
    />
  );
}
