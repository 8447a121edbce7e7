/*
 * Sample data about goods, shops and deliveries: each entry joins a consumer path with a `where`
 * pattern and the fields meant for the record that fits it. The search entry for rice is exported
 * apart from the list, so the list can be used without it. Entries find their record by ids
 * written as text, so an id that changes elsewhere has to change here too.
 */
import type { FurtherFields } from '../server/furtherFields';
import { pictureAddress } from './categoryPicture';

/**
 * Serves both as a key under `offer_details` and as the id looked for in the cart. The part before
 * `--` is the product id that the first entry of the list looks for, so the two must change
 * together.
 */
const PHONE = 'kirabo-plus-128-gb--phone-centre';
/**
 * Looked for under two names: `merchant_product_id` in the search, `merchantProductId` when
 * browsing.
 */
const RICE = 'super-rice-5-kg--owino';
/**
 * One picture for three uses: a shop's logo and both pictures of a restaurant. The card picture
 * below spells out the same path itself, so a change here does not reach it.
 */
const SHELVES = '/category-images/nodes/grains-flour-cereals--rice.webp';

/** What a search says of the rice of one shop. It is true only for a customer who lives near that shop. */
export const NEAREST_RICE: FurtherFields = {
  path: '/consumer/search',
  where: { merchant_product_id: RICE },
  fields: {
    proximity_basis: 'ROAD',
    road_distance_km: 2.4,
    delivered_total: 29_000,
    stock_freshness: 'STALE',
    rating: { average: 4.5, count: 31 },
    highlights: ['LOWEST_DELIVERED_TOTAL', 'NEAREST'],
  },
};

/** Fields of some goods that no service of the sandbox knows. */
export const TOLD_OF_GOODS: FurtherFields[] = [
  {
    path: '/consumer/products/*',
    where: { product: { product_id: 'kirabo-plus-128-gb' } },
    fields: {
      offer_details: {
        [PHONE]: {
          facts: {
            measurements: [{ label: 'Height and width', value: '16 × 7.5 cm' }],
            excluded_items: [{ name: 'SIM card', description: 'ask the shop for one' }],
            authenticity: {
              merchant_declaration_label: 'The shop says that this product is genuine.',
              marevo_verification: 'VERIFIED_AUTHENTIC',
              marevo_verification_label: 'Marevo has compared it with the products of its maker.',
            },
            manufacturing_country: { name: 'China' },
            warranty: { exclusions: 'Water and broken glass', claim_instructions: 'Bring the phone and your receipt.' },
          },
        },
      },
    },
  },
  {
    path: '/consumer/cart',
    where: { merchant_product_id: PHONE },
    fields: { returnPolicy: { disclosure: 'The shop takes it back within 14 days if its box is closed.' } },
  },
  {
    path: '/consumer/merchants/*',
    where: { merchant_id: 'owino' },
    fields: {
      banner_url: pictureAddress('owino-banner'),
      logo_url: SHELVES,
      return_policy: 'Bring it back within a week with its receipt.',
    },
  },
  {
    path: '/consumer/merchants/kasozi/trust',
    where: { verification: { verified: true } },
    fields: { completed_orders: 1_240, fulfilment: { orders_fulfilled_percent: 97 } },
  },
  {
    path: '/consumer/restaurants*',
    where: { merchant_id: 'wandegeya-kitchen' },
    fields: { banner_url: SHELVES, logo_url: SHELVES },
  },
  { path: '/consumer/browse/*', where: { merchantProductId: RICE }, fields: { regularPrice: 27_000 } },
  {
    path: '/consumer/listings/*/images',
    where: { image_id: 'grains-flour-cereals--rice' },
    fields: { derivatives: { card: { url: '/category-images/nodes/grains-flour-cereals--rice.webp' } } },
  },
  {
    path: '/consumer/delivery-quote',
    where: { mode: 'DOOR' },
    fields: { estimate_note: 'Rain may delay it by an hour.' },
  },
];
