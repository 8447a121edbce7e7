/*
 * Shows the details section of an offer in five states, and the variant picker by itself. Each
 * state gets an offer id made from its position, and the query client holds images and variants
 * for the first id only. The picker uses that same id and so draws on the same cached variants as
 * the first sample.
 */
import { NavigationContainer, OfferDetailsSection, VariantPicker } from '@marevo/consumer/parts';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { type ComponentProps, useState } from 'react';
import { drawnPicture } from '../../frame/drawnPicture';
import { Sample } from '../../frame/Sample';

type Details = ComponentProps<typeof OfferDetailsSection>['details'];

const IN_STOCK = { state: 'IN_STOCK', label: 'In stock', orderable: true };
const SOLD_OUT = { state: 'OUT_OF_STOCK', label: 'Sold out', orderable: false, restock_note: 'Expected next week' };
const NEW = { value: 'NEW', label: 'New', definition: 'Never used, in its original packing.' };
const USED = { value: 'USED_GOOD', label: 'Used, in good order', definition: 'Works, with signs of use.' };

/**
 * Order matters: the first entry becomes offer-0, the id under which images and variants are
 * seeded. An entry put before it would take them over. The third element may be left out, and
 * parts is then undefined.
 */
const STATES: [name: string, details: Details, parts?: boolean][] = [
  [
    'With variants and photos',
    {
      facts: { condition: NEW, return_policy: { disclosure: 'The shop takes it back within 7 days if it is unused.' } },
      availability: IN_STOCK,
      merchant_verified: true,
    },
  ],
  ['Sold out', { facts: { condition: USED }, availability: SOLD_OUT }],
  ['Sold out, and the customer will hear of it', { availability: SOLD_OUT, stock_alert: true }],
  ['A spare part', { facts: { condition: NEW }, availability: IN_STOCK, merchant_verified: true }, true],
  ['Food', { facts: { prepared_food: true, description: 'Beans, rice and greens.' }, availability: IN_STOCK }],
];

/**
 * Both ids are built from colour and size, so Blue and M give Blue-M, and each pair may occur only
 * once. The extra fields are spread last and typed as a plain object, so the compiler does not
 * report a misspelt name.
 */
const variant = (colour: string, size: string, fields: object = {}) => ({
  product_id: `${colour}-${size}`,
  merchant_product_id: `${colour}-${size}`,
  options: { colour, size },
  selected: false,
  orderable: true,
  availability_label: 'In stock',
  label: `Shirt, ${colour}, ${size}`,
  price: '35000.00',
  sku: `SH-${size}`,
  ...fields,
});
/**
 * Only four of the 3 × 3 = 9 combinations exist. From the selected Blue M, a change of colour
 * alone reaches White M, but the green shirt exists only in L and needs a change of size too.
 */
const VARIANTS = {
  dimensions: [
    { key: 'colour', label: 'Colour', values: ['Blue', 'White', 'Green with yellow stripes and a white collar'] },
    { key: 'size', label: 'Size', values: ['S', 'M', 'L'] },
  ],
  variants: [
    variant('Blue', 'M', { selected: true }),
    variant('Blue', 'S', { orderable: false, availability_label: 'Sold out' }),
    variant('White', 'M'),
    variant('Green with yellow stripes and a white collar', 'L'),
  ],
};

function sampleQueries(): QueryClient {
  // Disabled by default, queries do not fetch on mount, so offer-1 to offer-4 stay without images
  // and variants instead of asking a server. A query that sets enabled itself overrides this
  // default.
  const queries = new QueryClient({
    defaultOptions: { queries: { enabled: false, staleTime: Number.POSITIVE_INFINITY } },
  });
  // The colour doubles as image id, so the colours must differ.
  const images = ['#0F766E', '#B45309', '#1D4ED8', '#9D174D'].map((color) => ({
    image_id: color,
    url: drawnPicture({ width: 240, height: 240, color }),
  }));
  queries.setQueryData(['listing-images', 'offer-0'], { images });
  queries.setQueryData(['listing-variants', 'offer-0'], { variants: VARIANTS });
  return queries;
}

export function Page() {
  const [queries] = useState(sampleQueries);
  return (
    <QueryClientProvider client={queries}>
      <NavigationContainer>
        {STATES.map(([name, details, parts], index) => (
          <Sample key={name} name={name}>
            <OfferDetailsSection
              productId="product"
              merchantProductId={`offer-${index}`}
              merchantId="shop"
              details={details}
              parts={parts}
            />
          </Sample>
        ))}
        <Sample name="One change at a time">
          <VariantPicker merchantProductId="offer-0" exactOnly />
        </Sample>
      </NavigationContainer>
    </QueryClientProvider>
  );
}
