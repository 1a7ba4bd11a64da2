/*
 * Shows a day as formatted text in a field and opens the month calendar on a tap. Only the
 * calendar's opening is held here: the day is the parent's, and a choice goes straight to
 * `aoMudar`.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { formatarData } from '@/lib/datas';
import { CampoEscolha } from '@/ui/CampoEscolha';
import { Janela } from '@/ui/Janela';
import { useAbertura } from '@/ui/useAbertura';

import { CalendarioMes } from './CalendarioMes';

interface Props {
  rotulo: string;
  /** Above the month, where the label is too short for it. */
  titulo?: string;
  valor: string;
  hoje: string;
  ajuda?: string;
  aoMudar: (dia: string) => void;
  style?: StyleProp<ViewStyle>;
}

/** A day, chosen from the area's own calendar. */
export function CampoDia({ rotulo, titulo = rotulo, valor, hoje, ajuda, aoMudar, style }: Props) {
  // Opened with a bare `true`, which the window's child ignores; the day comes from the props.
  const calendario = useAbertura();
  return (
    <>
      <CampoEscolha
        rotulo={rotulo}
        texto={formatarData(valor, { vazio: 'Não informado' })}
        icone="calendar-outline"
        ajuda={ajuda}
        aoTocar={() => calendario.abrir(true)}
        style={style}
      />
      <Janela de={calendario}>
        {(_, janela) => (
          <CalendarioMes {...janela} titulo={titulo} valor={valor} hoje={hoje} aoEscolher={aoMudar} />
        )}
      </Janela>
    </>
  );
}
