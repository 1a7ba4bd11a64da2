import { useEffect, useRef, useState } from 'react';

import { apagarCopia } from '@/lib/device/envio';
import type { ArquivoComprovante } from '@/services/dono/parceiros';

/**
 * The receipt that a payment goes with. It names the partner, the bank and the key: the app's copy of it goes as soon as
 * nothing needs it any more.
 */
export function useComprovante() {
  const [arquivo, setArquivo] = useState<ArquivoComprovante | null>(null);
  const aberta = useRef(true);
  /** The copy that the sheet holds, and the one that is on its way. */
  const guardada = useRef<string>(undefined);
  const enviada = useRef<string>(undefined);

  const largar = () => {
    const { current: uri } = guardada;
    guardada.current = undefined;
    if (uri && uri !== enviada.current) apagarCopia(uri);
  };
  useEffect(() => {
    aberta.current = true;
    return () => {
      aberta.current = false;
      largar();
    };
  }, []);

  return {
    arquivo,
    anexar: (escolhido: ArquivoComprovante) => {
      // It came after the sheet had closed.
      if (!aberta.current) return apagarCopia(escolhido.uri);
      guardada.current = escolhido.uri;
      setArquivo(escolhido);
    },
    remover: () => {
      largar();
      setArquivo(null);
    },
    /** Sends it along; after a failure the open sheet still has it. */
    comEle: async (pagar: () => Promise<boolean>) => {
      // The rest of a double tap: the first one still needs the file.
      if (enviada.current) return;
      const uri = arquivo?.uri;
      enviada.current = uri;
      const pago = await pagar();
      enviada.current = undefined;
      if (uri && (pago || guardada.current !== uri)) apagarCopia(uri);
    },
  };
}
