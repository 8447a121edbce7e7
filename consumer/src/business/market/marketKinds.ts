/*
 * Turns a kind of marketplace into its label, with "Marketplace" for a text the table doesn't
 * know; the `Record` type demands an entry for each known kind.
 */
import { lookUp } from '@marevo/ui';
import type { BusinessMarketKind } from '../../records/business/marketplace';

const MARKET_KINDS: Record<BusinessMarketKind, string> = {
  SHOP: 'Shop',
  MARKET: 'Second Hand',
  EATS: 'Restaurant',
  MOTORS: 'Vehicles',
  MOTOR_GOODS: 'New vehicle parts',
  MOTOR_USED: 'Second-hand vehicle parts',
  PROPERTY: 'Property',
  BUILD: 'Build',
  HEALTH: 'Health',
  FARM: 'Farm',
  WHOLESALE: 'Wholesale',
};

/** Where a business looks for things, in words. */
export const marketKindLabel = (kind: string): string => lookUp(MARKET_KINDS, kind) ?? 'Marketplace';
