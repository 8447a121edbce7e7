import { createContext, useContext } from 'react';

/** What the agent's own pages call the customer's orders, by id: "MRV-104231". The customer's list knows only the ids. */
export const OrderNumbers = createContext<Readonly<Record<string, string>>>({});

export const useOrderNumbers = () => useContext(OrderNumbers);

/** A line about an order, which begins with its number where that is known. */
export const numbered = (number: string | undefined, text: string) => (number ? `${number} · ${text}` : text);
