/*
 * Shows a time as text in a choice field and opens the device's picker on a tap, handing the
 * chosen time to the caller, who keeps the value.
 */
import { escolherHora, type OpcoesHora } from '@/lib/device/seletorDataHora';
import { CampoEscolha, type CampoEscolhaProps } from './CampoEscolha';

type Props = Omit<CampoEscolhaProps, 'texto' | 'aoTocar' | 'aoLimpar'> & {
  /** 'HH:MM', or empty. */
  valor: string | null | undefined;
  aoMudar: (hora: string) => void;
  intervaloMinutos?: OpcoesHora['intervaloMinutos'];
  limpavel?: boolean;
};

export function CampoHora({ valor, aoMudar, intervaloMinutos, limpavel, ...resto }: Props) {
  return (
    <CampoEscolha
      icone="time-outline"
      {...resto}
      texto={valor ?? ''}
      aoTocar={async () => {
        const hora = await escolherHora({ valor: valor ?? undefined, intervaloMinutos });
        // Without a time from the picker, the old value stays.
        if (hora) aoMudar(hora);
      }}
      aoLimpar={limpavel ? () => aoMudar('') : undefined}
    />
  );
}
