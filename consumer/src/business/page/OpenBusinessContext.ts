import { createContext, useContext } from 'react';
import type { BusinessAccount } from '../../records/business/BusinessAccount';
import type { BusinessPermission } from '../../records/business/BusinessPermission';

/** The business that a page works for. */
interface OpenBusiness {
  businessId: string;
  /** The business as it was when the user last came back to it. */
  account: BusinessAccount;
  permissions: readonly BusinessPermission[];
  /** False while the page waits behind a cover: offline, or with another app in front. It keeps what was typed. */
  isOpen: boolean;
}

export const OpenBusinessContext = createContext<OpenBusiness | null>(null);

export function useOpenBusiness(): OpenBusiness {
  const business = useContext(OpenBusinessContext);
  if (!business) throw new Error('This page stands outside of a business workspace.');
  return business;
}
