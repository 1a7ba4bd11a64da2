/** The browser's back button belongs to the browser. */
export function useTeclaVoltar(_aoVoltar: (() => void) | null) {}
