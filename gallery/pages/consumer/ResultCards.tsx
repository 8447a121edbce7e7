/*
 * Shows the cards of search results side by side: goods, second-hand things, vehicles, property
 * and restaurants. The data at the top covers full, sparse and unavailable entries, and several
 * entries are copies of another with a few fields replaced. The pictures are drawn locally and a
 * press does nothing, so the page depends only on this data.
 */
import {
  AssetListingTile,
  CardRow,
  MarketListingCard,
  PropertyListingTile,
  RestaurantTile,
  ShopProductCard,
} from '@marevo/consumer/parts';
import type { ComponentProps } from 'react';
import { drawnPicture } from '../../frame/drawnPicture';
import { Sample } from '../../frame/Sample';

const nothing = () => undefined;
const photo = drawnPicture({ width: 400, height: 300, color: '#0F766E' });

/**
 * These types are read from the props of the cards, so data that no longer fits a card fails the
 * type check here.
 */
type Product = ComponentProps<typeof ShopProductCard>['product'];
type Listing = ComponentProps<typeof AssetListingTile>['listing'];
type Restaurant = ComponentProps<typeof RestaurantTile>['restaurant'];

/**
 * The base offer that each product with a merchant copies. Its availability and price are replaced
 * where a case needs it.
 */
const offer: Product['merchants'][number] = {
  merchant_product_id: 'rice',
  merchant_id: 'owino',
  business_name: 'Owino Traders',
  price: '26000',
  availability_status: 'AVAILABLE',
};
/**
 * The savings are 26000 − 24000 = 2000, and 2000 / 26000 is 7.7 percent, rounded to 8. The
 * reference price equals the price of the offer above. All of these are fixed values, so change
 * them together.
 */
const campaign_label = {
  name: 'Back to school',
  campaign_price: '24000',
  reference_price: '26000',
  savings: '2000',
  discount_percent: 8,
  min_quantity: 1,
};
/**
 * In order: an offer in a campaign beside the same offer without it, a sponsored one over budget
 * with a very long name, a sold-out one with an unknown budget status, and a product that nobody
 * sells. The last has an empty merchants list, so the card can't count on a first offer. Only the
 * first product has a photo.
 */
const PRODUCTS: Product[] = [
  { product_id: 'rice', name: 'Super Rice 5 kg', photo_url: photo, merchants: [{ ...offer, campaign_label }, offer] },
  {
    product_id: 'long',
    name: 'Sunflower cooking oil, refined twice, with vitamins A and D, in a can of twenty litres with a handle',
    merchants: [{ ...offer, sponsored: true, budget_status: 'OVER', availability_status: 'UNCONFIRMED' }],
  },
  {
    product_id: 'soap',
    name: 'Bar soap',
    merchants: [{ ...offer, price: '4500', budget_status: 'UNKNOWN', availability_status: 'UNAVAILABLE' }],
  },
  { product_id: 'none', name: 'Nobody sells this', merchants: [] },
];

/**
 * The price is a string here and a number in the house below; the listing type accepts both. The
 * vehicle part is replaced by null in a later sample, which leaves the card with the general
 * fields only.
 */
const car: Listing = {
  listingId: 'car',
  vertical: 'MOTORS',
  title: 'Saloon car, 2012',
  kind: 'CAR',
  state: 'UNDER_OFFER',
  askingPrice: '24500000',
  media: [{ url: photo }],
  town: 'Kampala',
  district: 'Wakiso',
  seller: { channel: 'C2C' },
  vehicle: {
    make: 'Toyota',
    model: 'Premio',
    model_year: 2012,
    mileage: 118_000,
    mileage_unit: 'KM',
    transmission: 'AUTOMATIC',
    fuel_type: 'PETROL',
    import_status: 'FOREIGN_USED',
  },
};
/**
 * The area is given twice: a decimal is a hundredth of an acre, about 40.47 square metres, so 12.5
 * decimals make about 506. The empty media list shows the tile without a picture.
 */
const house: Listing = {
  listingId: 'house',
  vertical: 'PROPERTY',
  title: 'House with three bedrooms in Ntinda',
  kind: 'HOUSE',
  state: 'LIVE',
  askingPrice: 310_000_000,
  negotiable: true,
  media: [],
  town: 'Ntinda',
  district: 'Kampala',
  seller: { channel: 'B2C' },
  sponsored: true,
  property: { area: 12.5, area_unit: 'DECIMAL', area_sqm: 506, bedrooms: 3, bathrooms: 2, tenure: 'MAILO' },
};
/**
 * Copies the house, so it is also sponsored, negotiable and in Ntinda. Price and property details
 * are null, which shows the tile without either.
 */
const plot: Listing = { ...house, listingId: 'plot', kind: 'LAND', title: 'Plot', askingPrice: null, property: null };

/**
 * The open restaurant with a rating and a dish. The closed one further down copies it, clears the
 * rating, the preparation time and the dishes, and gives a food type instead.
 */
const restaurant: Restaurant = {
  merchant_id: 'kitchen',
  name: 'Wandegeya Kitchen',
  open_now: true,
  rating: 4.4,
  review_count: 31,
  prep_minutes_estimate: 25,
  food_preview: [{ merchant_product_id: 'pilau', name: 'Beef pilau', usual_price: 12_000, from_price: true }],
};

/**
 * Across the asset tiles compareSelected is left out, true and false, so the tile shows all three
 * cases. The last property tile also has no town or district.
 */
export function Page() {
  return (
    <>
      <Sample name="Goods: in a campaign, sponsored, sold out, without an offer">
        <CardRow>
          {PRODUCTS.map((product) => (
            <ShopProductCard key={product.product_id} product={product} onPress={nothing} />
          ))}
        </CardRow>
      </Sample>
      <Sample name="Second hand">
        <CardRow>
          <MarketListingCard
            listing={{ listing_id: 'phone', title: 'Android phone', price: 240_000, photo, condition: 'NEW' }}
            onPress={nothing}
          />
          <MarketListingCard
            listing={{
              listing_id: 'sofa',
              title: 'Sofa for three, brown',
              price: '380000',
              condition: 'OPEN_BOX',
              sponsored: true,
              seller: { name: 'Prossy Namukasa' },
            }}
            onPress={nothing}
          />
        </CardRow>
      </Sample>
      <Sample name="Vehicles and property">
        <CardRow>
          <AssetListingTile listing={car} onPress={nothing} />
          <AssetListingTile listing={house} onPress={nothing} />
          <AssetListingTile listing={{ ...car, listingId: 'bare', vehicle: null }} compareSelected onPress={nothing} />
          <AssetListingTile listing={plot} compareSelected={false} onPress={nothing} />
        </CardRow>
      </Sample>
      <Sample name="Property market">
        <PropertyListingTile listing={house} onPress={nothing} />
        <PropertyListingTile
          listing={{ ...plot, state: 'UNDER_OFFER', town: null, district: null }}
          compareSelected
          onPress={nothing}
        />
      </Sample>
      <Sample name="Restaurants">
        <CardRow>
          <RestaurantTile restaurant={restaurant} onPress={nothing} />
          <RestaurantTile
            restaurant={{
              ...restaurant,
              merchant_id: 'grill',
              name: 'Ntinda Grill',
              open_now: false,
              sponsored: true,
              rating: null,
              prep_minutes_estimate: null,
              food_preview: [],
              food_types: [{ category_id: 'chicken', name: 'Chicken' }],
            }}
            onPress={nothing}
          />
        </CardRow>
      </Sample>
    </>
  );
}
