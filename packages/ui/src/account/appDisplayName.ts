import { BRAND_NAMES } from '../brand/brandNames';
import type { AppKey } from './appKey';

const NAMES = new Map<string, string>([
  ['CUSTOMER', 'the Marevo app'],
  ['MERCHANT', 'Merchants'],
  ['RIDER', 'Delivery Partners'],
  ['OPERATOR', 'Operations'],
  ['PARTNER_ORG_USER', `the ${BRAND_NAMES.pickupPartnersApp} app`],
  ['MAREVO_AGENT', 'Marevo Agents'],
] satisfies [AppKey, string][]);

/** The app's name inside a sentence; undefined for an app that is not of the family. */
export const appDisplayName = (app: string) => NAMES.get(app);
