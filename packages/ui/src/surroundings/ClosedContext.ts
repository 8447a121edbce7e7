import { createContext } from 'react';

/** True inside a part of a page that takes no taps for now, whether from fingers, keys, switches or screen readers. */
export const ClosedContext = createContext(false);
