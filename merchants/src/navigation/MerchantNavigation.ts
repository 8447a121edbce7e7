import { createContext, useContext } from 'react';
import type { MerchantCapabilities } from '../records/MerchantMe';

/** The menus of a merchant's own app, in which these screens are some of many. */
export interface MerchantNavigation {
  /** Where the way back of a screen leads. */
  parentOf: (route: string, capabilities: MerchantCapabilities | null) => { route: string; label: string } | null;
  routeAllowed: (route: string, capabilities: MerchantCapabilities | null) => boolean;
  open: (route: string, params?: object) => void;
}

/** Without those menus nothing but the wholesale screens can be opened. */
const NO_MENUS: MerchantNavigation = {
  parentOf: () => null,
  routeAllowed: () => false,
  open: () => undefined,
};

export const MerchantNavigationContext = createContext(NO_MENUS);

export const useMerchantNavigation = () => useContext(MerchantNavigationContext);
