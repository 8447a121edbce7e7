/*
 * Shows the seller's terms for wholesale offers as they look folded, focused on quantity prices,
 * read-only, hidden or without an offer. Each sample pairs a product with props that are laid over
 * common defaults, inside the session of a business member. Refreshing resolves at once and loads
 * nothing.
 */
import { SellerOfferTerms } from '@marevo/merchants/parts';
import { Stack } from '@marevo/ui';
import type { ComponentProps } from 'react';
import { BusinessSession } from '../../frame/BusinessBuying';
import { Sample } from '../../frame/Sample';

type Props = Partial<ComponentProps<typeof SellerOfferTerms>>;

const OFFER: Props['offer'] = {
  wholesale_offer_id: 'o1',
  unit_price: '21500.00',
  min_order_quantity: 5,
  order_multiple: 4,
  trade_unit: 'BOX',
  units_per_trade_unit: 10,
  tiers: [{ min_quantity: 12, unit_price: '20500.00' }],
  visibility: 'RELATIONSHIP_ONLY',
  enabled: true,
  version: 1,
  hidden_by_operations: null,
};

/**
 * Each entry holds the sample's name, the product part of the id and the props. 'steam-iron'
 * becomes 'steam-iron--phone-centre'. The props are spread last, so canEdit false beats the
 * default of true. Leaving out the offer shows goods that are not sold wholesale.
 */
const SAMPLES: [string, string, Props][] = [
  ['Folded', 'fast-charger-with-cable', { offer: OFFER, simple: true, onCancel: () => undefined }],
  ['Prices for bigger orders alone', 'phone-with-radio-and-torch', { offer: OFFER, focusQuantity: true }],
  ['A farm product that is not sold wholesale yet', 'android-phone-128-gb', { farm: true }],
  ['To read only', 'steam-iron', { offer: OFFER, canEdit: false }],
  ['Hidden', 'steam-iron', { offer: { ...OFFER, hidden_by_operations: { reason: null } } }],
  ['Not offered', 'steam-iron', { canEdit: false }],
];

/** The goods are those of the shop in the local platform API. */
export const Page = () => (
  <BusinessSession assisted={false}>
    <Stack gap={5}>
      {SAMPLES.map(([name, product, props]) => (
        <Sample key={name} name={name}>
          <SellerOfferTerms canEdit id={`${product}--phone-centre`} refresh={() => Promise.resolve()} {...props} />
        </Sample>
      ))}
    </Stack>
  </BusinessSession>
);
