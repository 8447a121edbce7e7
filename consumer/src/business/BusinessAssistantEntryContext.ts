import { createContext } from 'react';

/** Takes what opens the assistant of a business, for the floating button, until the returned function is called. */
export type RegisterBusinessAssistant = (open: () => void) => () => void;

/** Null outside the layout: there is no button to register for. */
export const BusinessAssistantEntryContext = createContext<RegisterBusinessAssistant | null>(null);
