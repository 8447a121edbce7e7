/*
 * Shows StoreProductCard in a grid, one sample for each entry of STATES. An entry lists only the
 * fields that differ, and listing adds the rest.
 */
import { StoreProductCard } from '@marevo/consumer/parts';
import { Grid } from '@marevo/ui';
import { drawnPicture } from '../../frame/drawnPicture';
import { Sample } from '../../frame/Sample';

/**
 * The given fields are spread last, so photo_url: null really removes the default picture.
 */
const listing = (fields: object) => ({
  merchant_product_id: 'rice',
  product_id: 'rice',
  name: 'Super Rice',
  price: '24500.00',
  photo_url: drawnPicture({ width: 300, height: 300, color: '#0E7C66' }),
  availability_status: 'AVAILABLE',
  ...fields,
});

/**
 * 24500 − 22000 saves 2500, which is 10.2 percent and is given as 10. The reference price must
 * stay equal to the default price above.
 */
const campaign_label = {
  name: 'Harvest week',
  campaign_price: '22000.00',
  reference_price: '24500.00',
  savings: '2500.00',
  discount_percent: 10,
  min_quantity: 1,
};

const STATES: [name: string, fields: object][] = [
  ['On the shelf', {}],
  ['In a campaign', { campaign_label }],
  ['Sold out, without a photo', { availability_status: 'UNAVAILABLE', photo_url: null }],
  ['A very long name', { name: 'Phone with Radio, Torch and a Battery for a Whole Week of Calls and Messages' }],
];

const nothing = () => undefined;

export const Page = () => (
  <Grid minColumnWidth={160}>
    {STATES.map(([name, fields]) => (
      <Sample key={name} name={name}>
        <StoreProductCard listing={listing(fields)} onOpen={nothing} />
      </Sample>
    ))}
  </Grid>
);
