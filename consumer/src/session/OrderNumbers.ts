import { createContext, useContext, useEffect } from 'react';

/** What the agent's own pages call the customer's orders, by id: "MRV-104231". The customer's list knows only the ids. */
export const OrderNumbers = createContext<Readonly<Record<string, string>>>({});

/** Has the agent's own pages read the numbers again. */
export const ReadOrderNumbers = createContext<(() => unknown) | undefined>(undefined);

export const useOrderNumbers = () => useContext(OrderNumbers);

/**
 * The number of the order on screen. That may have been placed since the numbers were read, which are then read again.
 */
export function useOrderNumber(orderId: string): string | undefined {
  const { [orderId]: number } = useOrderNumbers();
  const read = useContext(ReadOrderNumbers);
  const isMissing = number === undefined;
  useEffect(() => {
    if (isMissing) void read?.();
  }, [isMissing, read]);
  return number;
}

/** A line about an order, which begins with its number if that is known. */
export const numbered = (number: string | undefined, text: string) => (number ? `${number} · ${text}` : text);
