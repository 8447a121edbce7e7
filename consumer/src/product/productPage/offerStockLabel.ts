import { lookUp } from '@marevo/ui';

const OFFER_STOCK_LABEL: Record<string, string> = {
  AVAILABLE: 'In stock',
  UNAVAILABLE: 'Out of stock',
  UNCONFIRMED: 'Stock not confirmed',
};

/** A word that this app does not know is shown as it came. */
export const offerStockLabel = (status: string): string => lookUp(OFFER_STOCK_LABEL, status) ?? status;
