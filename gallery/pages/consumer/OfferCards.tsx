/*
 * Shows the same offers as grid cards in two widths and as a list. A query client is filled with a
 * cart and a basket before the first render, so whatever reads those keys below finds data at
 * once. The three samples share that client, and a change to its cache therefore reaches all of
 * them.
 */
import { BrowseOfferCard, NavigationContainer } from '@marevo/consumer/parts';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { type ComponentProps, useState } from 'react';
import { drawnPicture } from '../../frame/drawnPicture';
import { Sample } from '../../frame/Sample';

const nothing = () => undefined;
const photo = drawnPicture({ width: 300, height: 400, color: '#0F766E' });

type Offer = ComponentProps<typeof BrowseOfferCard>['item'];

/**
 * Goods carry a product id and a merchant product id, the other kinds a listing id. The ids of the
 * soap and the sofa are repeated in the seeded cache, so rename them in both places. The car has
 * no price, to show a card without one.
 */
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
  { id: 'soap', kind: 'GOODS', productId: 'soap', merchantProductId: 'soap--owino', title: 'Bar soap', price: 4500 },
  { id: 'sofa', kind: 'USED', listingId: 'sofa', title: 'Sofa for three, brown', price: 380_000 },
  { id: 'plot', kind: 'ASSET', listingId: 'plot', title: 'Plot near Mukono', price: 45_000_000 },
  { id: 'car', kind: 'ASSET', listingId: 'car', title: 'Saloon car' },
];

function sampleQueries(): QueryClient {
  // With an infinite stale time the seeded entries do not go stale with age, so mounting a reader
  // does not fetch them again. Keys that are not seeded are not held back by this.
  const queries = new QueryClient({ defaultOptions: { queries: { staleTime: Number.POSITIVE_INFINITY } } });
  // Puts two of the soap into the cart; the basket below holds the sofa. The other four offers are
  // in neither.
  queries.setQueryData(['cart'], {
    items: [{ merchant_product_id: 'soap--owino', cart_item_id: 'line', quantity: 2, customization: null }],
  });
  queries.setQueryData(['c2c-basket'], { items: [{ listing_id: 'sofa' }] });
  return queries;
}

export function Page() {
  // The function is passed, not called, so React runs it only to initialise the state. A new
  // client on each render would throw away the cache.
  const [queries] = useState(sampleQueries);
  return (
    <QueryClientProvider client={queries}>
      <NavigationContainer documentTitle={{ enabled: false }}>
        <Sample name="Two to a row" row>
          {OFFERS.map((item) => (
            <BrowseOfferCard key={item.id} item={item} mode="grid" width={184} vertical="SHOP" onOpen={nothing} />
          ))}
        </Sample>
        <Sample name="Small" row>
          {OFFERS.map((item) => (
            <BrowseOfferCard
              key={item.id}
              item={item}
              mode="grid"
              width={118}
              vertical="SHOP"
              onOpen={nothing}
              compact
            />
          ))}
        </Sample>
        <Sample name="As a list">
          {OFFERS.map((item) => (
            <BrowseOfferCard key={item.id} item={item} mode="list" width={380} vertical="SHOP" onOpen={nothing} />
          ))}
        </Sample>
      </NavigationContainer>
    </QueryClientProvider>
  );
}
