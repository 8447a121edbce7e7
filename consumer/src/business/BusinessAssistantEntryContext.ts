import { createContext } from 'react';

/** Tells the floating button how to open the assistant of a business, until the returned function is called. */
export type RegisterBusinessAssistant = (open: () => void) => () => void;

/** Null outside the layout: there is no button to register for. */
export const BusinessAssistantEntryContext = createContext<RegisterBusinessAssistant | null>(null);
