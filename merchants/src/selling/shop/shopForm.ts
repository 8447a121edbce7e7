import { amountToType } from '@marevo/ui';
import { holds, type ShownIn } from '@marevo/ui/writes';
import type { ProfileSection } from '../../api/calls/sellerShop';
import type { FreeDelivery, WholesaleSellerProfile } from '../../records/SellerProfile';
import { priceDigits, priceInCents } from '../../shared/priceInCents';

/** The settings of a shop while they are edited, as typed. */
export interface ShopForm {
  desc: string;
  /** Other selling rules. */
  terms: string;
  /** The smallest order amount. */
  min: string;
  /** Whether the shop brings goods itself, for nothing; the next fields say from which amount on, where and to whom. */
  fd: 'yes' | 'no';
  fdmin: string;
  fdcities: string[];
  fdstations: string[];
  /** Only buyers whom the shop chose. */
  fdrel: 'yes' | 'no';
  fdterms: string;
  /** The shop pays the platform's delivery. */
  payfd: 'yes' | 'no';
}

export type ShopSection = ProfileSection['section'];

const choice = (isSet: boolean) => (isSet ? 'yes' : 'no');

export const shopForm = (profile: WholesaleSellerProfile): ShopForm => {
  const { free_delivery: free } = profile;
  return {
    desc: profile.business_description ?? '',
    terms: profile.selling_terms ?? '',
    min: amountToType(profile.min_order_value),
    fd: choice(free.offered),
    fdmin: amountToType(free.min_order_value),
    fdcities: free.city_ids,
    fdstations: free.pudo_station_ids,
    fdrel: choice(free.relationship_only),
    fdterms: free.terms ?? '',
    payfd: choice(profile.pays_marevo_delivery),
  };
};

const isAmount = (text: string) => text.trim() === '' || priceInCents(text) !== undefined;

export function isValidSection(section: ShopSection, { min, fd, fdmin, fdcities, fdstations }: ShopForm): boolean {
  if (section === 'shop') return true;
  if (section === 'orders') return isAmount(min);
  return fd === 'no' || (isAmount(fdmin) && fdcities.length + fdstations.length > 0);
}

/** What is saved of one section. An amount that was typed wrongly and then hidden stays as it was saved before. */
export function sectionBody(section: ShopSection, form: ShopForm, saved: WholesaleSellerProfile): ProfileSection {
  if (section === 'shop') return { section, business_description: form.desc };
  if (section === 'orders')
    return { section, selling_terms: form.terms, min_order_value: priceDigits(form.min) || null };
  const { fdmin } = form;
  return {
    section,
    free_delivery: {
      offered: form.fd === 'yes',
      min_order_value: isAmount(fdmin) ? priceDigits(fdmin) || null : saved.free_delivery.min_order_value,
      city_ids: form.fdcities,
      pudo_station_ids: form.fdstations,
      relationship_only: form.fdrel === 'yes',
      terms: form.fdterms,
    },
    pays_marevo_delivery: form.payfd === 'yes',
  };
}

type Section<Name extends ShopSection> = Extract<ProfileSection, { section: Name }>;

/** The smallest order amount. An amount of 0 counts as none. */
const leastOf = ({ min_order_value }: Pick<FreeDelivery, 'min_order_value'>) => Number(min_order_value) || null;

const SHOP: ShownIn<WholesaleSellerProfile, Section<'shop'>> = {
  section: null,
  business_description: (now) => now.business_description,
};

const ORDERS: ShownIn<WholesaleSellerProfile, Section<'orders'>> = {
  section: null,
  selling_terms: (now) => now.selling_terms,
  min_order_value: leastOf,
};

const DELIVERY: ShownIn<WholesaleSellerProfile, Section<'delivery'>> = {
  section: null,
  pays_marevo_delivery: (now) => now.pays_marevo_delivery,
  // Compared field by field, with `FREE_DELIVERY`.
  free_delivery: null,
};

const FREE_DELIVERY: ShownIn<FreeDelivery, FreeDelivery> = {
  offered: ({ offered }) => offered,
  min_order_value: leastOf,
  city_ids: ({ city_ids }) => city_ids,
  pudo_station_ids: ({ pudo_station_ids }) => pudo_station_ids,
  relationship_only: ({ relationship_only }) => relationship_only,
  terms: ({ terms }) => terms,
};

/** Whether the shop has the settings that were sent, however the server writes its amounts and texts. */
export function holdsSection(profile: WholesaleSellerProfile, sent: ProfileSection): boolean {
  if (sent.section === 'shop') return holds(profile, sent, SHOP);
  if (sent.section === 'orders') return holds(profile, sent, ORDERS);
  const { free_delivery: free } = sent;
  if (!holds(profile, sent, DELIVERY)) return false;
  // Without free delivery the server may drop its conditions.
  return free.offered ? holds(profile.free_delivery, free, FREE_DELIVERY) : !profile.free_delivery.offered;
}
