import { createContext } from 'react';

/** Whether the order of this page can't be paid yet. Why stands above the ways to pay. */
export const HeldPaymentContext = createContext(false);
