import { createContext, useContext } from 'react';

/** Goods go into the cart, second-hand things into a basket. */
export type BrowseCartKind = 'cart' | 'used';

/** Room that lists leave at their end while the shortcut shows. */
export const BROWSE_CART_CLEARANCE = 72;

export const BrowseCartShortcutContext = createContext<(kind: BrowseCartKind) => void>(() => undefined);

/** Tells the frame that something was added while browsing. */
export const useBrowseCartAdded = () => useContext(BrowseCartShortcutContext);

/** Whether the shortcut shows. */
export const BrowseCartVisibleContext = createContext(false);
