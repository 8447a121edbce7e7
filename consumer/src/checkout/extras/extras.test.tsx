import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { CartAvailabilityNotice } from '../../cart/CartAvailabilityNotice';
import type { CartPricing } from '../../records/checkout/cartPricing';
import { type Answers, openPart, press, type SentCall } from '../../testing/openScreen';
import { useCartPricing } from '../pricing/useCartPricing';
import { GiftFields } from './GiftFields';
import { EMPTY_GIFT, type GiftForm, giftBody } from './giftForm';
import { PointsBox } from './PointsBox';

function Points() {
  const { data } = useCartPricing('rice', { enabled: true });
  return <PointsBox pricing={data} cartKey="rice" />;
}

function Gift({ hold }: { hold: (gift: GiftForm) => void }) {
  const [gift, setGift] = useState(EMPTY_GIFT);
  const change = (form: GiftForm) => {
    setGift(form);
    hold(form);
  };
  return <GiftFields gift={gift} onChange={change} recipientName=" " recipientPhone="0772 1" />;
}

describe('points', () => {
  const rewards = {
    program_active: true,
    balance: 0,
    max_points: 200,
    applied_points: 150,
    discount_amount: '1500',
    points_name: 'Marevo Points',
    message: '',
  };

  /** `lateByMs`: how long the server's reads lag behind its writes. */
  const openPoints = (fields: Partial<NonNullable<CartPricing['rewards']>> = {}, lateByMs = 0) => {
    const held = { ...rewards, ...fields };
    return openPart(<Points />, {
      'GET /consumer/cart/pricing': () => ({ rewards: { ...held } }),
      'PUT /consumer/cart/points': ({ body }: SentCall) => {
        const use = () => Object.assign(held, { applied_points: Math.min(body.points, held.max_points) });
        if (lateByMs > 0) setTimeout(use, lateByMs);
        else use();
      },
    });
  };

  it('sends whole points above zero, and reads the price again', async () => {
    const { calls } = await openPoints();
    expect(screen.getByText('150 points used: -UGX 1,500')).toBeVisible();
    for (const typed of ['12.9', '1,200', '150 points', '-4', 'all', '']) {
      fireEvent.changeText(screen.getByLabelText('Points to use'), typed);
      await press('Use points');
    }
    await press('Use the most');
    await press('Do not use points');
    expect(calls('PUT /consumer/cart/points').map(({ body }) => body.points)).toEqual([12, 1200, 150, 200, 0]);
    expect(calls('GET /consumer/cart/pricing')).toHaveLength(6);
  });

  it('shows what was used or taken back, also where the price is read a moment behind', async () => {
    jest.useFakeTimers({ advanceTimers: true });
    await openPoints({ balance: 500, applied_points: 0 }, 2000);
    for (const [button, offered] of [
      ['Use the most', true],
      ['Do not use points', false],
    ] as const) {
      await press(button);
      await act(() => jest.advanceTimersByTimeAsync(3000));
      expect(screen.queryByText(/^200 points used/) !== null).toBe(offered);
    }
    jest.useRealTimers();
  });

  it.each([{ program_active: false }, { applied_points: 0 }])('offers none with %j', async (fields) => {
    await openPoints(fields);
    expect(screen.queryByText('Marevo Points')).toBeNull();
  });
});

it('keeps what was typed of a gift that is switched off, but sends it only when it is on', async () => {
  let gift = EMPTY_GIFT;
  const hold = (form: GiftForm) => {
    gift = form;
  };
  await openPart(<Gift hold={hold} />, {});
  await press('Send as a gift');
  expect(screen.getByText('Delivering to: the recipient above (0772 1). Paid by: the customer.')).toBeVisible();
  expect(giftBody(gift)).toEqual({});
  fireEvent.changeText(screen.getByLabelText('From (optional)'), ' Amina ');
  expect(giftBody(gift)).toEqual({ senderName: 'Amina' });
  await press('Sending as a gift');
  expect(giftBody(gift)).toBeUndefined();
  await press('Send as a gift');
  expect(screen.getByLabelText('From (optional)')).toHaveProp('value', ' Amina ');
});

describe('availability', () => {
  const item = { key: 'a', product_name: 'Rice', blocks_checkout: false, other_merchants_available: true };
  const openNotice = (answer: object) =>
    openPart(<CartAvailabilityNotice cartKey="rice" />, { 'GET /consumer/cart/availability': answer } as Answers);

  it('tells what can not be bought as it is, and what else there is', async () => {
    await openNotice({
      needs_review: true,
      summary: { unavailable: 1 },
      items: [
        { ...item, blocks_checkout: true, variant: '5 kg', merchant_name: 'Kasozi', available_quantity: 2 },
        { ...item, key: 'b', product_name: 'Sugar', price_change: { message: 'Now UGX 5,000.' } },
        { ...item, key: 'c', product_name: 'Salt' },
      ],
    });
    for (const text of [
      'Some items need your attention',
      'Rice (5 kg), Kasozi',
      'This item is currently unavailable from this store.',
      'Only 2 available. Lower the quantity in your cart to continue.',
      'Now UGX 5,000.',
    ])
      expect(screen.getByText(text)).toBeVisible();
    expect(screen.getAllByText(/^Other stores/)).toHaveLength(1);
    expect(screen.queryByText('Salt')).toBeNull();
  });

  it('says nothing while all is well', async () => {
    await openNotice({ needs_review: false, summary: { unavailable: 0 }, items: [{ ...item, blocks_checkout: true }] });
    expect(screen.queryByText(/^Some /)).toBeNull();
  });
});
