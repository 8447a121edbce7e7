import { BrowseOfferCard } from '@marevo/consumer/parts';
import type { ComponentProps } from 'react';
import { drawnPicture } from '../../frame/drawnPicture';
import { Sample } from '../../frame/Sample';

const nothing = () => undefined;
const photo = drawnPicture({ width: 300, height: 400, color: '#0F766E' });

type Offer = ComponentProps<typeof BrowseOfferCard>['item'];

const OFFERS: Offer[] = [
  {
    id: 'rice',
    kind: 'GOODS',
    productId: 'rice',
    merchantProductId: 'rice--owino',
    title: 'Super Rice 5 kg',
    meta: 'Owino Traders',
    photo,
    price: 24_000,
    regularPrice: 26_000,
    rating: 4.4,
    sponsored: true,
  },
  {
    id: 'oil',
    kind: 'GOODS',
    productId: 'oil',
    merchantProductId: 'oil--owino',
    title: 'Sunflower cooking oil, refined twice, with vitamins A and D, in a can of twenty litres',
    meta: 'Kampala Wholesale and Retail Traders Association, Nakasero branch',
    price: 168_500,
    fromPrice: true,
  },
  { id: 'plot', kind: 'ASSET', listingId: 'plot', title: 'Plot near Mukono', price: 45_000_000 },
  { id: 'car', kind: 'ASSET', listingId: 'car', title: 'Saloon car' },
];

export function Page() {
  return (
    <>
      <Sample name="Two to a row" row>
        {OFFERS.map((item) => (
          <BrowseOfferCard key={item.id} item={item} mode="grid" width={184} vertical="SHOP" onOpen={nothing} />
        ))}
      </Sample>
      <Sample name="Small" row>
        {OFFERS.map((item) => (
          <BrowseOfferCard key={item.id} item={item} mode="grid" width={118} vertical="SHOP" onOpen={nothing} compact />
        ))}
      </Sample>
      <Sample name="As a list">
        {OFFERS.map((item) => (
          <BrowseOfferCard key={item.id} item={item} mode="list" width={380} vertical="SHOP" onOpen={nothing} />
        ))}
      </Sample>
    </>
  );
}
