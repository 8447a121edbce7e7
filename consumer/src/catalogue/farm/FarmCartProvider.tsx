import { createContext, type ReactNode, useContext, useMemo, useState } from 'react';

/** A farm product as its preview showed it when it was added. */
export interface FarmCartLine {
  /** What the server is asked about. */
  request: { listingId: string; quantity: number; groupId?: string; cityId?: string };
  name: string;
  merchant: string;
  merchantCity: string | null;
  photo: string | null;
  pack: { quantity: number; unit: 'KG' | 'G' | 'L' | 'ML' | 'UNIT' } | null;
  /** Shillings for one selling unit. */
  price: number;
}

export interface FarmCartState {
  lines: readonly FarmCartLine[];
  /** Grows with every change of the lines. */
  revision: number;
}

interface FarmCart {
  state: FarmCartState;
  /** Changes made in quick succession each get the latest state. */
  update: (change: (state: FarmCartState) => FarmCartState) => void;
}

const emptyFarmCart: FarmCartState = { lines: [], revision: 0 };

const FarmCartContext = createContext<FarmCart | null>(null);

/** Holds the preview cart of farm products for as long as the shop is open. It is never stored. */
export function FarmCartProvider({ children }: { children: ReactNode }) {
  const [state, update] = useState(emptyFarmCart);
  const cart = useMemo(() => ({ state, update }), [state]);
  return <FarmCartContext value={cart}>{children}</FarmCartContext>;
}

export function useFarmCart(): FarmCart {
  const cart = useContext(FarmCartContext);
  if (!cart) throw new Error('Farm cart unavailable');
  return cart;
}
