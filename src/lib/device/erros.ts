export interface CapturaDeErros {
  aoErro(erro: unknown, fatal: boolean): void;
  aoRejeitar(erro: unknown): void;
}

type Tratador = (erro: unknown, fatal?: boolean) => void;
interface Ambiente {
  ErrorUtils?: { getGlobalHandler?(): Tratador | undefined; setGlobalHandler?(tratador: Tratador): void };
  HermesInternal?: {
    enablePromiseRejectionTracker?(opcoes: {
      allRejections: boolean;
      onUnhandled(id: number, erro: unknown): void;
    }): void;
  };
}

/** Tells of every error and every rejected promise that nobody caught. The handler there before still runs. */
export function instalarCaptura({ aoErro, aoRejeitar }: CapturaDeErros): void {
  const { ErrorUtils, HermesInternal } = globalThis as unknown as Ambiente;
  if (ErrorUtils?.setGlobalHandler) {
    const anterior = ErrorUtils.getGlobalHandler?.();
    ErrorUtils.setGlobalHandler((erro, fatal) => {
      aoErro(erro, fatal === true);
      anterior?.(erro, fatal);
    });
  }
  try {
    HermesInternal?.enablePromiseRejectionTracker?.({
      allRejections: true,
      onUnhandled: (_id, erro) => {
        aoRejeitar(erro);
        // This tracker takes the place of the one that reports to the developer.
        if (__DEV__) console.warn('Promise rejeitada sem tratamento:', erro);
      },
    });
  } catch {
    // An engine without the tracker only loses this part of the log.
  }
}
