/*
 * Plays a seller's decisions on a sale: accepting, rejecting, sending goods and confirming
 * delivery with a PIN. `openSale` builds two versions of an order, the one shown first and the one
 * that a refetch brings, and `Page` swaps them as the real page would. Most checks concern what
 * the seller is told after that swap and what was sent before it. The last tests leave `Page` out,
 * to fix the order in place or to try the decision buttons alone.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import type { WholesalePurchaseOrder } from '../../records/PurchaseOrder';
import { capabilities } from '../../testing/capabilities';
import { type Answers, openPart, press, refusal } from '../../testing/openScreen';
import { purchaseOrder } from '../../testing/purchaseOrder';
import { RapidOrderDecision } from './RapidOrderDecision';
import { SellerActions } from './SellerActions';

const ME = { merchantId: 'm1', permissions: ['wholesale.orders'], capabilities: capabilities() };
/**
 * Delivery by the shop itself, which the tests for sending goods and for the buyer's PIN build on.
 */
const BY_SHOP = { ...purchaseOrder().delivery, fulfilment_party: 'WHOLESALER' } as const;
const NEW = { status: 'AWAITING_REVIEW', lifecycle: 'AWAITING_REVIEW' } as const;
/**
 * Two taps in this order: the first opens the question, the second answers it.
 */
const REJECT = ['Reject order', 'Confirm rejection'];
const CONFIRM_DELIVERY = 'Confirm delivery with the PIN';
const ACCEPTED = { pin_result: { result: 'SUCCESS' } };
const shows = (text: string | RegExp) => screen.queryByText(text) !== null;
const isOff = (name: string) => screen.getByRole('button', { name }).props.accessibilityState?.disabled === true;

/** As the page of an order does, this draws the card anew for each version. */
function Page({ first, next }: { first: WholesalePurchaseOrder; next: WholesalePurchaseOrder }) {
  const [order, setOrder] = useState(first);
  // Puts the next version on screen before it returns the same order to the caller, so the card
  // may already have been replaced when its own action goes on.
  const refetch = async () => {
    setOrder(next);
    return { data: { detail: next } };
  };
  // The key makes React discard the card with its state when the version changes. What must
  // outlast that, such as a refused PIN, cannot live in the card's own state.
  return <SellerActions key={order.version} order={order} query={{ refetch }} disabled={false} />;
}

const openSale = (
  fields: Partial<WholesalePurchaseOrder>,
  change: Partial<WholesalePurchaseOrder>,
  answers: Answers,
) => {
  const first = purchaseOrder(fields);
  // `change` comes last and may override the raised version. By default 3 becomes 4; a test that
  // passes `version: 3` gets an unchanged order and so keeps the same card.
  const next = { ...first, version: first.version + 1, ...change };
  return openPart(<Page first={first} next={next} />, { 'GET /me': ME, ...answers }, { assisted: false });
};

it('asks again when the order has changed, and sends the new version only after another tap', async () => {
  const accept = 'POST /sales/po1/accept';
  const { calls } = await openSale(
    { status: 'AWAITING_REVIEW', lifecycle: 'AWAITING_REVIEW' },
    {},
    { [accept]: refusal(409, 'This order has changed.') },
  );
  await press('Accept order');
  expect(shows('This has changed meanwhile. Check it before you go on.')).toBe(true);
  expect(calls(accept)).toHaveLength(1);
  // This tap just opens the question about the fee; the next one sends the request.
  await press('Accept and pay the delivery fee for the buyer');
  await press('Accept and pay');
  // The refused request carried version 3 and the new one carries 4. Between them nothing was
  // sent, so the change alone does not repeat an acceptance.
  expect(calls(accept).map(({ body }) => body)).toEqual([
    { expected_version: 3, pay_delivery: false, reaccept: false },
    { expected_version: 4, pay_delivery: true, reaccept: false },
  ]);
});

it('takes no delivery fee from a shop before it has seen the sum', async () => {
  const { calls } = await openSale(NEW, {}, { 'POST /sales/po1/accept': {} });
  await press('Accept and pay the delivery fee for the buyer');
  // `getByText` throws if the text is missing, so this line is a check in itself.
  screen.getByText('Pay the delivery fee of UGX 15,000?');
  await press('Go back');
  expect(calls('POST /sales/po1/accept')).toHaveLength(0);
  screen.getByRole('button', { name: 'Accept order' });
});

it.each([
  ['the fee that accepting costs a shop', NEW, true],
  ['no fee to a shop that can only reject', { can_reject_accepted: true }, false],
])('names %s', async (_, fields, isNamed) => {
  // The buyer pays nothing.
  const delivery = { ...purchaseOrder().delivery, fee_payer: 'WHOLESALER', locked_fee: '0.00' };
  // The locked fee is 0.00, yet the shop must read 15,000, so the sum cannot come from that field.
  await openSale({ ...fields, delivery }, {}, {});
  expect(shows('Accepting costs you the delivery fee of UGX 15,000.')).toBe(isNamed);
});

it('speaks of accepting only to a shop that can still accept', async () => {
  await openSale({ can_reject_accepted: true }, {}, {});
  expect(['Reject order', /Accepting reserves the stock/].map(shows)).toEqual([true, false]);
});

it('opens a sale whose drop-off has no status yet', async () => {
  const delivery = { ...BY_SHOP, destination_type: 'PUDO_STATION', pudo_drop_off: {} } as const;
  await openSale({ lifecycle: 'READY_FOR_DISPATCH', delivery }, {}, {});
  expect(shows(/^Drop-off at the PUDO: not started\./)).toBe(true);
});

it('takes no order for accepted again that others have changed, where its payment is still too late', async () => {
  const late = { lifecycle: 'PAYMENT_EXPIRED', can_reaccept: true } as const;
  // The next order has a new version but is still PAYMENT_EXPIRED. A higher version alone must not
  // be taken as a sign that the acceptance went through.
  await openSale(late, {}, { 'POST /sales/po1/accept': refusal(503, 'Busy.') });
  await press('Accept order');
  expect([shows('Saved.'), shows('This has changed meanwhile. Check it before you go on.')]).toEqual([false, true]);
});

it('still says that a PIN was refused when the try has changed the order', async () => {
  // The refused try raises the version to 4, so the card is drawn anew and the message has to
  // survive that.
  const { calls } = await openSale(
    { lifecycle: 'DISPATCHED', delivery: BY_SHOP },
    {},
    { 'POST /sales/po1/deliver': { pin_result: { result: 'LOCKED' } } },
  );
  const typed = (text: string) => fireEvent.changeText(screen.getByLabelText("Buyer's delivery PIN"), text);
  typed('12a');
  expect(isOff(CONFIRM_DELIVERY)).toBe(true);
  // Letters and spaces are dropped and the rest is cut to four digits: "12a3 45" becomes "1234".
  // The earlier "12a" leaves two digits, too few for the button.
  typed('12a3 45');
  await press(CONFIRM_DELIVERY);
  expect(calls('POST /sales/po1/deliver')[0]?.body).toEqual({ pin: '1234' });
  expect(shows('The PIN was not accepted.')).toBe(true);
});

it.each([
  ['by its answer', { pin_result: { result: 'WRONG_PIN' } }],
  ['by its status', refusal(422, 'The PIN was not accepted.')],
])('sends a wrong PIN once, however often its button is tapped: refused %s', async (_, answer) => {
  const deliver = 'POST /sales/po1/deliver';
  const { calls } = await openSale(
    { lifecycle: 'DISPATCHED', delivery: BY_SHOP },
    { version: 3 },
    { [deliver]: answer },
  );
  fireEvent.changeText(screen.getByLabelText("Buyer's delivery PIN"), '1234');
  await press(CONFIRM_DELIVERY);
  await press(CONFIRM_DELIVERY);
  expect(calls(deliver)).toHaveLength(1);
  expect(shows('The PIN was not accepted.')).toBe(true);
});

// Each row gives a name, the fields of the order, the last part of the route, its answer and the
// taps that lead there.
it.each<[string, Partial<WholesalePurchaseOrder>, string, object | null, string[]]>([
  ['an accepted order', { lifecycle: 'AWAITING_REVIEW' }, 'accept', null, ['Accept order']],
  ['a rejected one', { status: 'AWAITING_REVIEW', lifecycle: 'AWAITING_REVIEW' }, 'reject', null, REJECT],
  ['goods sent', { lifecycle: 'READY_FOR_DISPATCH', delivery: BY_SHOP }, 'dispatch', null, ['Goods sent']],
  ['an accepted PIN', { lifecycle: 'DISPATCHED', delivery: BY_SHOP }, 'deliver', ACCEPTED, [CONFIRM_DELIVERY]],
])('never calls %s unanswered, though the order can not be read', async (_, fields, call, answer, taps) => {
  const order = purchaseOrder(fields);
  // Resolves with an error and no order, as a failed read does. The answer to the request itself
  // then has to be enough to know that it was saved.
  const refetch = async () => ({ error: new Error('Busy.') });
  await openPart(
    <SellerActions order={order} query={{ refetch }} disabled={false} />,
    { 'GET /me': ME, [`POST /sales/po1/${call}`]: answer },
    { assisted: false },
  );
  // Three of the four cases have no PIN field. `queryAllByLabelText` gives them an empty list,
  // where `getByLabelText` would throw.
  for (const field of screen.queryAllByLabelText("Buyer's delivery PIN")) fireEvent.changeText(field, '1234');
  for (const tap of taps) await press(tap);
  expect(screen.queryByRole('alert')).toBeNull();
});

it('lets an order be rejected only while that is possible, and once', async () => {
  // The check reads this variable at each call, so changing it later changes the next answer.
  let eligible = false;
  const reject = jest.fn(async () => true);
  await openPart(
    <RapidOrderDecision reject={reject} checkReject={async () => ({ eligible })} forgetFailure={jest.fn()} />,
    {},
  );
  await press('Reject order');
  expect([shows('This order can no longer be rejected.'), isOff('Confirm rejection')]).toEqual([true, true]);
  // Leaving the question drops the refusal. The next tap on "Reject order" checks again and now
  // finds the order eligible.
  await press('Go back');
  eligible = true;
  await press('Reject order');
  await press('Confirm rejection');
  expect(reject).toHaveBeenCalledTimes(1);
  // No button is left after the answer was saved, so it cannot be given twice.
  expect([shows('Saved.'), screen.queryAllByRole('button')]).toEqual([true, []]);
});
