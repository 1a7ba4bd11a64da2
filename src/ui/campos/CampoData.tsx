/*
 * Shows a day as text and opens a date picker on a tap, all within CampoEscolha's frame. The
 * parent holds the day: it comes in as valor and goes back out through aoMudar.
 */
import { formatarData } from '@/lib/datas';
import { escolherData } from '@/lib/device/seletorData';
import { CampoEscolha, type CampoEscolhaProps } from './CampoEscolha';

type Props = Omit<CampoEscolhaProps, 'texto' | 'aoTocar' | 'aoLimpar'> & {
  /** 'YYYY-MM-DD', or empty. */
  valor: string | null | undefined;
  aoMudar: (dia: string) => void;
  minimo?: string;
  maximo?: string;
  /** Lets the day be taken away: `aoMudar('')`. */
  limpavel?: boolean;
};

export function CampoData({ valor, aoMudar, minimo, maximo, limpavel, ...resto }: Props) {
  return (
    <CampoEscolha
      icone="calendar-outline"
      {...resto}
      texto={valor ? formatarData(valor) : ''}
      aoTocar={async () => {
        // A picker that gives back nothing changes nothing: '' reaches aoMudar only from the clear
        // key.
        const dia = await escolherData({ valor: valor ?? undefined, minimo, maximo });
        if (dia) aoMudar(dia);
      }}
      aoLimpar={limpavel ? () => aoMudar('') : undefined}
    />
  );
}
