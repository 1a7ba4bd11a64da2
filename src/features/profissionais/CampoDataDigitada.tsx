/*
 * Joins a text field and a calendar button over one value kept by the caller. Typed text goes
 * through limparData to aoMudar, while a picked day goes to aoEscolher, so a caller can react to a
 * complete choice differently from a half-typed one.
 */
import { escolherData } from '@/lib/device/seletorData';
import { useMexer } from '@/ui/base/janelas';
import { Campo } from '@/ui/campos/Campo';
import { Icone } from '@/ui/Icone';
import { cores } from '@/ui/tema';
import { Toque } from '@/ui/teclas/Toque';

import { limparData } from './bloqueios';

interface Props {
  rotulo: string;
  /** As the form's checks call it. */
  nome?: string;
  /**
   * May be half typed; the calendar receives it as it stands.
   */
  valor: string;
  aoMudar: (texto: string) => void;
  /** A day taken from the calendar. */
  aoEscolher: (dia: string) => void;
  /**
   * Limits the calendar only: a typed day isn't held against it here.
   */
  minimo?: string;
}

/** A day that is typed, or taken from the calendar at its right. */
export function CampoDataDigitada({ rotulo, nome, valor, aoMudar, aoEscolher, minimo }: Props) {
  const mexer = useMexer();
  return (
    <Campo
      rotulo={rotulo}
      nome={nome}
      valor={valor}
      aoMudar={(texto) => aoMudar(limparData(texto))}
      dica="AAAA-MM-DD"
      keyboardType="numeric"
      selectTextOnFocus
      style={{ flex: 1, minWidth: 0 }}
      depois={
        <Toque
          rotulo={`Escolher no calendário: ${rotulo}`}
          onPress={async () => {
            const dia = await escolherData({ valor, minimo });
            // Leaving the calendar without a day keeps the typed value and calls neither mexer nor
            // aoEscolher.
            if (!dia) return;
            mexer();
            aoEscolher(dia);
          }}
          style={{
            width: 44,
            height: 44,
            marginLeft: -10,
            marginRight: -12,
            alignItems: 'center',
            justifyContent: 'center',
          }}
        >
          <Icone nome="calendar-outline" tamanho={20} cor={cores.destaque} />
        </Toque>
      }
    />
  );
}
