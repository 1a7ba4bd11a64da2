import type { ReactNode } from 'react';

import { Botao } from '@/ui/Botao';
import { FaixaMensagem } from '@/ui/FaixaMensagem';
import { Rodape } from '@/ui/Rodape';

interface Props {
  /** Why the last try failed; empty for nothing to say. */
  mensagem: string;
  texto: string;
  ocupado: boolean;
  desabilitado?: boolean;
  aoTocar: () => void;
  /** Adds the cancel link. */
  aoCancelar?: () => void;
  /** In place of a message: what is still missing. */
  dica?: ReactNode;
}

/** A dialog's key, with what went wrong right above it. */
export function RodapeDialogo({ mensagem, texto, ocupado, desabilitado, aoTocar, aoCancelar, dica }: Props) {
  return (
    <Rodape
      folha
      acima={mensagem ? <FaixaMensagem tipo="error" texto={mensagem} style={{ marginBottom: 10 }} /> : dica}
    >
      <Botao
        texto={texto}
        textoOcupado=""
        rotulo={texto}
        icone="checkmark"
        ocupado={ocupado}
        desabilitado={desabilitado}
        aoTocar={aoTocar}
        style={{ flex: 1 }}
      />
      {aoCancelar && (
        <Botao
          variante="link"
          texto="Cancelar"
          desabilitado={ocupado}
          aoTocar={aoCancelar}
          style={{ minHeight: 56, alignSelf: 'flex-start' }}
        />
      )}
    </Rodape>
  );
}
