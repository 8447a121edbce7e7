/*
 * Merges what is stated of an offer from three layers, where a later one replaces whole fields of
 * an earlier one: new by default, then the facts of the product, then those of the offer. A key
 * set to undefined counts too, so the used phone loses any warranty its product has; without the
 * key, it would keep it.
 */
import { GOODS_FACTS, type GoodsFacts } from './goodsFacts';

/** By offer: what is special about the product as this shop sells it. */
const OFFER_FACTS: Partial<Record<string, GoodsFacts>> = {
  'kirabo-plus-128-gb--phone-clinic': {
    condition: { value: 'REFURBISHED', label: 'Refurbished', definition: 'Used before, repaired and tested.' },
    refurbished: {
      provider: 'Nile Phone Repairers',
      details: 'New battery and new back cover',
      functional_condition: 'Everything works',
      cosmetic_condition: 'Light scratches on the frame',
    },
    warranty: { months: 6, covers: 'Faults of the phone, not its screen', by: 'Nile Phone Repairers' },
  },
  'kirabo-plus-128-gb--owino': {
    condition: { value: 'USED', label: 'Used', definition: 'Used before, sold as it is.' },
    grade: { label: 'B', notes: 'A crack in one corner, and the battery lasts for half a day' },
    included: ['Phone'],
    warranty: undefined,
  },
};

/**
 * Applies only where neither product nor offer states a condition.
 */
const NEW = { value: 'NEW', label: 'New', definition: 'Never used, in its original packing.' };

/** What a shop states of its offer. */
export const statedOf = ({ productId, offerId }: { productId: string; offerId: string }) => ({
  condition: NEW,
  ...GOODS_FACTS[productId],
  ...OFFER_FACTS[offerId],
});
