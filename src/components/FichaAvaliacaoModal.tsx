import { useState } from 'react';

import type { AberturaFicha, SessaoFichas } from '@/services/fichas';

import { FichaAberta } from './fichaAvaliacao/FichaAberta';
import type { FichaAvaliacaoModalProps } from './fichaAvaliacao/tipos';

export type { FichaAvaliacaoModalProps, ProfissionalFicha } from './fichaAvaliacao/tipos';

/**
 * Starts, fills in and shows a client's evaluation form. Every opening is mounted anew: whatever an earlier one
 * still waits for can't reach the form now on screen.
 */
export function FichaAvaliacaoModal(props: FichaAvaliacaoModalProps) {
  const { visible, sessao, abertura, ...resto } = props;
  const logado = sessao?.perfil === 'profissional' ? resto.profissionalLogadoId : null;
  const chave = visible && sessao && abertura ? JSON.stringify([sessao, abertura, logado]) : '';
  const [ultima, setUltima] = useState({ chave: '', numero: 0 });
  const [mostrada, setMostrada] = useState<{ sessao: SessaoFichas; abertura: AberturaFicha } | null>(null);

  if (chave !== ultima.chave) {
    setUltima({ chave, numero: chave ? ultima.numero + 1 : ultima.numero });
    if (chave && sessao && abertura) setMostrada({ sessao, abertura });
  }
  return mostrada ? (
    <FichaAberta
      key={ultima.numero}
      {...resto}
      {...mostrada}
      visivel={chave !== ''}
      aoSumir={() => setMostrada(null)}
    />
  ) : null;
}
