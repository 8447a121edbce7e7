/*
 * Holds the people whom the asset samples share, so that listings, offers, visits and deals can
 * point to the same ids.
 */
import type { AssetSeller } from '../records/assetListing';

/**
 * Starts from a private person who sells what they own; the given fields are spread last and
 * replace that.
 */
const seller = (id: string, name: string, fields: Partial<AssetSeller> = {}): AssetSeller => ({
  id,
  name,
  channel: 'C2C',
  relationship: 'OWNER',
  sellerType: 'PRIVATE_OWNER',
  ...fields,
});

/** One of each kind of seller. */
export const IVAN = seller('ivan-mukasa', 'Ivan Mukasa');
export const PROSSY = seller('prossy-namukasa', 'Prossy Namukasa', {
  relationship: 'AUTHORISED_REPRESENTATIVE',
  sellerType: 'AUTHORISED_REPRESENTATIVE',
});
/**
 * The relationship is not replaced, so this dealer counts as OWNER of the goods.
 */
export const NILE_MOTORS = seller('nile-motors', 'Nile Motors', { channel: 'B2C', sellerType: 'DEALER' });
export const LAKESIDE = seller('lakeside-brokers', 'Lakeside Brokers', {
  channel: 'B2C',
  relationship: 'AUTHORISED_REPRESENTATIVE',
  sellerType: 'BROKER',
});

/** Buyers who ask an agent's customer about the customer's listings. */
export const RONALD = { customerId: 'ronald-kizza', name: 'Ronald Kizza' };
export const SARAH = { customerId: 'sarah-akello', name: 'Sarah Akello' };
export const MOSES = { customerId: 'moses-wafula', name: 'Moses Wafula' };
