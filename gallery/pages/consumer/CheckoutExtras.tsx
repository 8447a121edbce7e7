/*
 * Shows the additions to a checkout: promo codes, price rows, points, gift details and a notice
 * about items that changed. Most samples read the one fixed pricing object below, so their amounts
 * agree. Each sits in its own order frame, and the availability notice is the only one that is
 * given answers.
 */
import {
  CartAvailabilityNotice,
  type CartPricing,
  EMPTY_GIFT,
  GiftFields,
  PointsBox,
  PricingRows,
  PromoCodeBox,
} from '@marevo/consumer/parts';
import { useState } from 'react';
import { OrderPaymentSample } from '../../frame/OrderPaymentSample';

/**
 * The sums hold together: 90000 less 9000 for the code and 2000 for the points is 79000. The tax
 * is already inside that: 79000 × 18 / 118 is about 12051, so it is not added again. The points
 * are worth 10 each, 200 for 2000, and `max_points` is lower than the balance.
 */
const PRICING: CartPricing = {
  currency: 'UGX',
  items_subtotal: '90000',
  discount_total: '9000',
  goods_total: '79000',
  payable_before_delivery: '79000',
  tax_added_total: '0',
  tax_included_total: '12051',
  promotions: [
    { code: 'KARIBU', name: 'Welcome to Marevo', validity: 'Valid for this order', discount_amount: '9000' },
  ],
  removed_promotions: [{ code: 'EASTER', message: 'This code ended on 6 April.' }],
  taxes: [{ tax_type: 'VAT', rate_percent: 18, included_in_price: true, tax_amount: '12051' }],
  tax_note: 'Prices include taxes.',
  rewards: {
    program_active: true,
    points_name: 'Marevo Points',
    balance: 345,
    max_points: 300,
    applied_points: 200,
    discount_amount: '2000',
    message: '',
  },
};

/**
 * Only the rice stops the checkout; the sugar merely has a new price. That is why `unavailable` is
 * 1 with two items listed.
 */
const AVAILABILITY = {
  needs_review: true,
  summary: { unavailable: 1 },
  items: [
    {
      key: 'a',
      product_name: 'Super Rice',
      variant: '5 kg',
      merchant_name: 'Kasozi General Store',
      blocks_checkout: true,
      available_quantity: 2,
      other_variants: [{ label: '2 kg' }, { label: '10 kg' }],
      other_merchants_available: true,
    },
    {
      key: 'b',
      product_name: 'Sugar',
      blocks_checkout: false,
      price_change: { message: 'The price is now UGX 5,200.' },
    },
  ],
};

function Gift() {
  // A copy with the gift switched on, so the shared EMPTY_GIFT stays as it is.
  const [gift, setGift] = useState({ ...EMPTY_GIFT, on: true });
  return <GiftFields gift={gift} onChange={setGift} recipientName="Charles Okot" recipientPhone="0701 556 201" />;
}

export function Page() {
  return (
    <>
      <OrderPaymentSample name="Without a promo code" orderId="cart" summary={null}>
        <PromoCodeBox cartKey="cart" />
      </OrderPaymentSample>
      <OrderPaymentSample name="With one, and one that is over" orderId="cart" summary={null}>
        <PromoCodeBox pricing={PRICING} cartKey="cart" />
        <PricingRows pricing={PRICING} />
      </OrderPaymentSample>
      <OrderPaymentSample name="Points" orderId="cart" summary={null}>
        <PointsBox pricing={PRICING} cartKey="cart" />
      </OrderPaymentSample>
      <OrderPaymentSample name="A gift" orderId="cart" summary={null}>
        <Gift />
      </OrderPaymentSample>
      <OrderPaymentSample
        name="Items that changed"
        orderId="cart"
        summary={null}
        answers={{ 'cart-availability cart': AVAILABILITY }}
      >
        <CartAvailabilityNotice cartKey="cart" />
      </OrderPaymentSample>
    </>
  );
}
