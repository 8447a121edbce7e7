/*
 * Renders the product and restaurant cards and checks them mainly through the spoken label, which
 * gathers name, price and state in one string. The product test changes the offers between
 * renders, and the restaurant test also follows a tap through to the request that reports it.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { FoundOffer } from '../../api/calls/search';
import type { OfferCampaign } from '../../records/goods/merchantOffer';
import type { RestaurantRecord } from '../../records/restaurants/restaurantRecord';
import { RestaurantTile } from './RestaurantTile';
import { ShopProductCard } from './ShopProductCard';

const nothing = () => undefined;

/**
 * An available offer without campaign or sponsor, so each test adds only what it checks.
 */
const offer: FoundOffer = {
  merchant_product_id: 'rice--owino',
  merchant_id: 'owino',
  business_name: 'Owino Traders',
  price: '26000',
  availability_status: 'AVAILABLE',
};

const campaign: OfferCampaign = {
  name: 'Harvest',
  campaign_price: '24000',
  reference_price: '26000',
  savings: '2000',
  min_quantity: 1,
};

/**
 * Called without arguments, it renders a product that no shop offers.
 */
const showProduct = (...merchants: FoundOffer[]) =>
  render(<ShopProductCard product={{ product_id: 'rice', name: 'Rice', merchants }} onPress={nothing} />);

/**
 * screen refers to the latest render, so this reads the newest card even after several calls of
 * showProduct.
 */
const cardName = () => screen.getByRole('link').props.accessibilityLabel;

it('shows the price of one piece, and a campaign only when one piece gets it', () => {
  showProduct({ ...offer, campaign_label: campaign }, offer, offer);
  expect(cardName()).toBe('Rice, UGX 24,000 from Owino Traders');
  screen.getByText('Campaign: Harvest');
  screen.getByText('Owino Traders + 2 more offers');

  // One piece doesn't reach the minimum of 3, so the full price returns and the campaign line
  // goes.
  showProduct({ ...offer, campaign_label: { ...campaign, min_quantity: 3 }, availability_status: 'UNCONFIRMED' });
  expect(cardName()).toBe('Rice, UGX 26,000 from Owino Traders');
  expect(screen.queryByText('Campaign: Harvest')).toBeNull();
  screen.getByText('Stock not confirmed');

  showProduct();
  expect(cardName()).toBe('Rice, Price unavailable');
});

it('reports a tap on a sponsored restaurant, and then opens it', () => {
  // The tap report goes through fetch, which is replaced so that no request is sent and its body
  // can be read below.
  const fetched = jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response('null'));
  const restaurant: RestaurantRecord = {
    merchant_id: 'kitchen',
    name: 'Kitchen',
    open_now: false,
    rating: 4.44,
    review_count: 0,
    food_types: [{ category_id: 'chicken', name: 'Chicken' }],
    sponsored: true,
    ad_campaign_id: 'campaign',
    ad_placement_code: 'SEARCH',
    ad_subject_type: 'MERCHANT',
  };
  const onPress = jest.fn();
  render(<RestaurantTile restaurant={restaurant} onPress={onPress} />);
  // No preparation time is given and the 4.44 has no reviews behind it, so the line of facts falls
  // back to the food type.
  screen.getByText('Chicken');
  fireEvent.press(screen.getByRole('link', { name: 'Kitchen, Closed when checked, Sponsored' }));
  // The report names the restaurant by its merchant_id, and the campaign by the ids that came with
  // the record.
  expect(JSON.parse(String(fetched.mock.calls[0]?.[1]?.body))).toEqual({
    campaignId: 'campaign',
    placementCode: 'SEARCH',
    subjectType: 'MERCHANT',
    subjectId: 'kitchen',
  });
  expect(onPress).toHaveBeenCalled();
  // Many databases write averages as text.
  screen.rerender(
    <RestaurantTile restaurant={{ ...restaurant, rating: '4.4400', review_count: 3 }} onPress={onPress} />,
  );
  // With reviews present, the text rating is converted and rounded, and takes the place of
  // "Chicken".
  screen.getByText('4.4★ (3)');
});
