import { createContext } from 'react';

/**
 * Whether the window around a field is there already. Android opens the keyboard only for such a one, so that the
 * first field of something that opens waits for it.
 */
export const JanelaPronta = createContext(true);
