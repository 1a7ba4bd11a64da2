const ESPERA_MS = 1200;

const esperar = (ms: number) => new Promise<void>((resolver) => setTimeout(resolver, ms));

/** A failure without an answer from the server. Uploads report a message alone, so each of theirs counts. */
function erroPareceFalhaDeRede(falha: unknown): boolean {
  const { response, message, code } = (falha ?? {}) as {
    response?: { status?: number };
    message?: unknown;
    code?: unknown;
  };
  return (
    !response?.status ||
    /network request failed|network error|timeout|aborted/i.test(String(message ?? '')) ||
    /econn|timeout/i.test(String(code ?? ''))
  );
}

/** Runs an upload up to `tentativas` times, waiting longer after each failure. The last failure is the one reported. */
export async function executarUploadFotoComRetry<T>(operacao: () => Promise<T>, tentativas = 3): Promise<T> {
  for (let tentativa = 1; ; tentativa++) {
    try {
      return await operacao();
    } catch (falha) {
      if (tentativa >= tentativas || !erroPareceFalhaDeRede(falha)) throw falha;
      await esperar(ESPERA_MS * tentativa);
    }
  }
}
