/*
 * Shows a start and an end time as two fields that share one time picker. Tapping a field opens
 * the picker with that field's time and a callback already bound to its key, so the picker never
 * needs to know which of the two it is changing.
 */
import { CampoEscolha } from '@/ui/campos/CampoEscolha';
import { Janela } from '@/ui/janelas/Janela';
import { useAbertura } from '@/ui/janelas/useAbertura';

import { ParDeHoras } from '../ParDeHoras';
import { SeletorHora, type EscolhaHora } from './SeletorHora';

interface PropsHoras {
  rotulos: readonly [inicio: string, fim: string];
  inicio: string;
  fim: string;
  /**
   * Carries just the time that was picked, so the caller has to merge it into what it holds;
   * replacing both would lose the other one.
   */
  aoMudar: (horas: { hora_inicio?: string; hora_fim?: string }) => void;
}

/** A start and an end, each taken from the list of times. */
export function HorasEscolhidas({ rotulos, inicio, fim, aoMudar }: PropsHoras) {
  const seletor = useAbertura<EscolhaHora>();
  return (
    <>
      <ParDeHoras seta>
        <CampoEscolha
          rotulo={rotulos[0]}
          texto={inicio}
          aoTocar={() =>
            seletor.abrir({ valor: inicio, aoEscolher: (hora_inicio) => aoMudar({ hora_inicio }) })
          }
          icone="time-outline"
          style={{ flex: 1, minWidth: 0 }}
        />
        <CampoEscolha
          rotulo={rotulos[1]}
          texto={fim}
          aoTocar={() => seletor.abrir({ valor: fim, aoEscolher: (hora_fim) => aoMudar({ hora_fim }) })}
          icone="time-outline"
          style={{ flex: 1, minWidth: 0 }}
        />
      </ParDeHoras>
      <Janela de={seletor}>{(escolha, janela) => <SeletorHora {...janela} {...escolha} />}</Janela>
    </>
  );
}
