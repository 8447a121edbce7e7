import { type ComponentType, createContext, useContext } from 'react';

/** What a merchant's own app shows between the buying screens. An agent sees none of it. */
export interface MerchantTools {
  SellSection?: ComponentType<{ initialTab?: string; focused?: { offerId: string } }>;
  FarmProcurement?: ComponentType<{ openPurchases: () => void }>;
  PriceRequests?: ComponentType<{ side: 'BUYER' | 'SELLER' }>;
  ApprovalsCard?: ComponentType;
  ReceivingQueueCard?: ComponentType;
  CounterAuthorizationCard?: ComponentType;
}

export const MerchantToolsContext = createContext<MerchantTools>({});

export const useMerchantTools = () => useContext(MerchantToolsContext);
