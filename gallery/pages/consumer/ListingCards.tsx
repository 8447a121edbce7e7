/*
 * Shows a row of selectable chips and a set of listing cards. The card rows are constants made by
 * a small factory, while the chips share one piece of state, the chosen label. The two samples are
 * independent: choosing a budget moves the selection and filters no cards.
 */
import { Chip, ListingCards } from '@marevo/consumer/parts';
import { Row } from '@marevo/ui';
import { type ComponentProps, useState } from 'react';
import { drawnPicture } from '../../frame/drawnPicture';
import { Sample } from '../../frame/Sample';

type Listing = ComponentProps<typeof ListingCards>['rows'][number];

/**
 * The overrides are spread last, so they can replace a default even with null, as the row without
 * a photo does.
 */
const listing = (id: string, more: Partial<Listing> = {}): Listing => ({
  merchant_product_id: id,
  product_id: id,
  name: 'Super rice 5 kg',
  price: '24500',
  merchant_name: 'Owino Traders',
  merchant_city: 'Kampala',
  photo_url: drawnPicture({ width: 300, height: 200, color: '#0E7C66' }),
  availability: 'IN_STOCK',
  ...more,
});

/**
 * Keep the figures in step by hand: 27000 - 24500 = 2500, which is 9 % of 27000 after rounding.
 * The campaign price equals the default price of a listing.
 */
const campaign = {
  name: 'Harvest prices',
  campaign_price: '24500',
  reference_price: '27000',
  savings: '2500',
  discount_percent: 9,
  min_quantity: 1,
};

const LISTINGS = [
  listing('in stock'),
  listing('no photo', { photo_url: null, availability: 'OUT_OF_STOCK', restock_note: 'Back on Friday' }),
  listing('campaign', { on_offer: true, campaign }),
  listing('reduced', { on_offer: true, regular_price: '27000', availability: 'LOW_STOCK' }),
  listing('long', {
    name: 'Superior long-grain aromatic rice from Doho, washed, sorted and packed by hand, 25 kg',
    price: '125750000',
    merchant_name: 'Nakasero Wholesale and Retail Traders Association',
    merchant_verified: true,
    condition_label: 'Opened packaging',
    rating: { average: 4.5, count: 1280 },
  }),
];

const BUDGETS = ['Any price', 'UGX 5,000 or less', 'UGX 50,000 or less'];

export function Page() {
  // Holds the label itself, so the labels must differ or two chips would be selected at once.
  const [budget, setBudget] = useState(BUDGETS[0]);
  return (
    <>
      <Sample name="Chips">
        <Row wrap gap={2}>
          {BUDGETS.map((label) => (
            <Chip key={label} label={label} selected={label === budget} onPress={() => setBudget(label)} />
          ))}
        </Row>
      </Sample>
      <Sample name="Offers of shops">
        <ListingCards rows={LISTINGS} onOpen={() => undefined} />
      </Sample>
    </>
  );
}
