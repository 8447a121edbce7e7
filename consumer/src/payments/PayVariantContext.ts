import { createContext } from 'react';

/** How the buttons that pay look: "secondary" where the text above them advises against it, since people go by colour. */
export const PayVariantContext = createContext<'primary' | 'secondary'>('primary');
