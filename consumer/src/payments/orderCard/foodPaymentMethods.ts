import { type CardBrand, isMobileNetwork } from '@marevo/ui';
import type { OrderPaymentSummary } from '../../records/payments/orderPaymentSummary';

/** The ways to pay an order: the mobile-money networks in the server's order, then the card brands. */
export const foodPaymentMethods = (
  summary: Pick<OrderPaymentSummary, 'providers'> | null | undefined,
  cardBrands: readonly CardBrand[],
): string[] => [...new Set([...(summary?.providers ?? []).filter(isMobileNetwork), ...cardBrands])];
