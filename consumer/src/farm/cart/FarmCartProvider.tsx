import { createContext, type ReactNode, useContext, useMemo, useState } from 'react';
import { emptyFarmCart, type FarmCartState } from './farmCartState';

interface FarmCart {
  state: FarmCartState;
  /** Changes made in quick succession each get the latest state. */
  update: (change: (state: FarmCartState) => FarmCartState) => void;
}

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
