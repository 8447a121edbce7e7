import type { ProfileSection } from '../../api/calls/sellerShop';
import type { WholesaleSellerProfile } from '../../records/SellerProfile';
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
    min: profile.min_order_value ?? '',
    fd: choice(free.offered),
    fdmin: free.min_order_value ?? '',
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

/** Whether the shop has the settings that were sent, however the server writes its amounts and texts. */
export const holdsSection = (profile: WholesaleSellerProfile, sent: ProfileSection): boolean =>
  comparable(sectionBody(sent.section, shopForm(profile), profile)) === comparable(sent);

function comparable(body: ProfileSection): string {
  if (body.section === 'shop') return body.business_description.trim();
  const cents = (amount: string | null) => priceInCents(amount ?? '');
  if (body.section === 'orders') return JSON.stringify([body.selling_terms.trim(), cents(body.min_order_value)]);
  const { offered, min_order_value, city_ids, pudo_station_ids, relationship_only, terms } = body.free_delivery;
  // Without free delivery the server may drop its conditions.
  const conditions = offered && [
    cents(min_order_value),
    [...city_ids, ...pudo_station_ids].sort(),
    relationship_only,
    terms?.trim(),
  ];
  return JSON.stringify([body.pays_marevo_delivery, conditions]);
}
