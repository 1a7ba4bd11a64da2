/*
 * Shows one appointment status as a single panel row, with its label, count and total. The
 * normalised status picks the icon and colour, while the label is made from the status as it came.
 */
import { formatarMoeda } from '@/lib/dinheiro';
import { numeroSeguro } from '@/lib/valores';
import type { LinhaStatus } from '@/services/admin/financeiro';
import { Cartao } from '@/ui/pagina/Cartao';

import { LinhaPainel } from '../LinhaPainel';
import { normalizarChaveFinanceira } from '../modelo/item';
import { rotuloStatus } from '../modelo/linha';

/**
 * `as const` keeps the icon and tone as literal types, which LinhaPainel's props can then check.
 */
const APARENCIA = {
  cancelado: { icone: 'close-circle', tom: 'vermelho' },
  concluido: { icone: 'checkmark-circle', tom: 'verde' },
  outro: { icone: 'calendar', tom: 'ciano' },
} as const;

export function CartaoStatus({ linha }: { linha: LinhaStatus }) {
  // Normalised before comparing, so the two exact matches below work on one spelling. Other
  // statuses, a missing match included, take the calendar look of 'outro' rather than indexing
  // APARENCIA with an unknown key.
  const chave = normalizarChaveFinanceira(linha.status);
  return (
    <Cartao style={{ paddingVertical: 2 }}>
      <LinhaPainel
        {...APARENCIA[chave === 'cancelado' || chave === 'concluido' ? chave : 'outro']}
        titulo={rotuloStatus(linha.status)}
        apoio={`${numeroSeguro(linha.quantidade)} atendimento(s)`}
        valor={formatarMoeda(numeroSeguro(linha.total))}
        primeira
      />
    </Cartao>
  );
}
