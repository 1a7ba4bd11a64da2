const { setTimeout: original } = globalThis;

afterEach(() => {
  globalThis.setTimeout = original;
});

/** From now until the test's end an upload is tried again at once; what it would have waited is kept. */
export function semEsperas(): number[] {
  const esperas: number[] = [];
  // Put in its place, not mocked: the testing library takes a mocked one for a fake clock, and gives up early.
  globalThis.setTimeout = ((funcao: () => void, ms = 0) => {
    const repeticao = ms === 1200 || ms === 2400;
    if (repeticao) esperas.push(ms);
    return original(funcao, repeticao ? 0 : ms);
  }) as typeof setTimeout;
  return esperas;
}
