/*
 * Drives the whole receiving card through its buttons and inputs against faked server answers. The
 * tests change those answers between presses, to play what the server would say next, and then
 * look at the texts shown and the requests sent. They cover the way from count to stock to finish,
 * a save whose answer was lost, a refused save, a lost connection, and what is shown to those who
 * may not count. The connection state is shared by all tests and is set back after each.
 */
import { Button, setOnline } from '@marevo/ui';
import { noAnswer } from '@marevo/ui/testing';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import type { ReceivingLine, ReceivingSheet } from '../records/GoodsReceiving';
import { type Answers, openPart, press, refusal, settle } from '../testing/openScreen';
import { PoReceivingCard } from './PoReceivingCard';

/**
 * Ten sacks, none counted yet; a test names just the fields it cares about.
 */
const line = (fields: Partial<ReceivingLine> = {}): ReceivingLine => ({
  line_id: 'rice',
  product_name: 'Super Rice 25 kg',
  photo_url: null,
  trade_unit: 'SACK',
  units_per_trade_unit: 1,
  outstanding: 10,
  accepted: 0,
  damaged: 0,
  rejected: 0,
  missing: 0,
  base_units_posted: 0,
  ...fields,
});

/**
 * The goods can be counted by default, as can_receive is true even though the status is
 * AWAITING_RECEIPT.
 */
const sheet = (fields: Partial<ReceivingSheet> = {}): ReceivingSheet => ({
  can_receive: true,
  receipt_status: 'AWAITING_RECEIPT',
  lines: [line()],
  receipts: [],
  ...fields,
});

const goods = { receipt_line_id: 'r1-1', po_line_id: 'rice', accepted: 10, base_units: 10, posted_at: null };
/**
 * Its line has 10 accepted and no posted_at, so it counts as goods waiting for stock unless a test
 * overrides that.
 */
const receipt = (fields = {}) => ({
  receipt_id: 'r1',
  receipt_number: 'GR-1',
  at: '2026-09-05T09:00:00Z',
  lines: [{ ...goods, posting_note: null, ...fields }],
});

const SHEET = 'GET /purchase-orders/po1/receiving';
const SAVE = 'POST /purchase-orders/po1/receipts';
const ME = { merchantId: 'm1', permissions: ['purchasing.receive'], capabilities: { merchantId: 'm1', features: [] } };

/**
 * Returns the very object the server was given, so a test can assign to answers later and change
 * the next reply. The passed answers are spread last and win over the defaults.
 */
const openCard = async (answers: Answers, options = { assisted: false }) => {
  const all: Answers = { 'GET /me': ME, [SHEET]: sheet(), ...answers };
  const server = await openPart(<PoReceivingCard orderId="po1" />, all, options);
  await settle();
  return { answers: all, ...server };
};

const shows = (text: string | RegExp) => screen.queryByText(text) !== null;
/**
 * getByRole throws if there is no such button, so false means that it is there and enabled.
 */
const isOff = (name: string) => screen.getByRole('button', { name }).props.accessibilityState?.disabled === true;

const save = async () => {
  await press('Save checked goods');
  await press('Yes, save checked goods');
};

// Without this, a test that ends offline would leave the next one offline too.
afterEach(() => act(() => setOnline(true)));

it('saves a count once, and goes on with the goods for the stock', async () => {
  const { answers, calls } = await openCard({ [SAVE]: { receipt_number: 'GR-1' } });
  await press('Count differently / problem');
  // Opening the fields is not a count yet: with all of them empty there is nothing to save.
  expect(isOff('Save checked goods')).toBe(true);
  fireEvent.changeText(screen.getByLabelText('Good goods'), '8');
  fireEvent.changeText(screen.getByLabelText('Damaged'), '2');
  await press('Save checked goods');
  expect(shows('Super Rice 25 kg: 8 good, 2 damaged, 0 wrong, 0 missing, 0 extra')).toBe(true);
  // Set before the save is confirmed, so that the read after it finds nothing outstanding and a
  // receipt to post.
  answers[SHEET] = sheet({
    receipt_status: 'RECEIVED',
    lines: [line({ outstanding: 0, stock_listing_choices: [{ id: 'my-rice', label: 'Rice' }] })],
    receipts: [receipt()],
  });
  answers['POST /receipts/r1-1/post'] = {};
  // The button is looked up once and pressed twice with no wait between, so the second press comes
  // while the first save is under way. Just one request may go out.
  const yes = screen.getByRole('button', { name: 'Yes, save checked goods' });
  fireEvent.press(yes);
  fireEvent.press(yes);
  await settle();
  expect(calls(SAVE)).toHaveLength(1);
  expect(shows('Goods recorded. Check stock below.')).toBe(true);
  // Nothing is outstanding any more, but the receipt still has goods for the stock, and that keeps
  // the finish button away.
  expect(shows('Finish checking')).toBe(false);

  // With no receipt left to post, the next read clears the way for finishing.
  answers[SHEET] = sheet({ receipt_status: 'RECEIVED', lines: [line({ outstanding: 0 })], receipts: [] });
  await press('Add 10 items to my stock');
  // Nobody picked a product here: the line has one choice, which is taken by itself.
  expect(calls('POST /receipts/r1-1/post')[0]?.body).toEqual({ buyer_merchant_product_id: 'my-rice' });
  answers['POST /purchase-orders/po1/receipts/close'] = {};
  await press('Finish checking');
  answers[SHEET] = sheet({ can_receive: false, receipt_status: 'CLOSED', lines: [line({ outstanding: 0 })] });
  await press('Yes, finish');
  expect(shows('Goods check finished')).toBe(true);
});

it('sends a save without an answer again as it was', async () => {
  const { answers, calls } = await openCard({ [SAVE]: noAnswer });
  await press('All 10 good');
  await save();
  expect(shows('We may have received your last save. Retry the same check, not a new one.')).toBe(true);
  // The count is locked while the save is in doubt, so it cannot drift from what was sent.
  expect(isOff('✓ All 10 good')).toBe(true);
  // Offline, nothing is sent, so the first try stays in doubt.
  answers[SHEET] = noAnswer;
  act(() => setOnline(false));
  await press('Check / retry same save');
  expect(calls(SAVE)).toHaveLength(1);
  answers[SHEET] = sheet();
  // The order can be read again, but the save loses its answer a second time.
  answers[SAVE] = noAnswer;
  act(() => setOnline(true));
  await settle();
  await press('Check / retry same save');
  // After one lost answer, the user can try again at once.
  answers[SAVE] = { receipt_number: 'GR-1' };
  await press('Check / retry same save');
  // Three requests: the first save, the retry that was lost, and the one that got through. The
  // offline press added none. Their bodies must be equal, key included, so that the repeats can be
  // known as the same save.
  const [first, second, third] = calls(SAVE).map(({ body }) => body);
  expect([second, third]).toEqual([first, first]);
  expect(first.idempotency_key).toMatch(/^r-[0-9a-z]+-[0-9a-z]{6}$/);
  expect(shows('Goods recorded. Check stock below.')).toBe(true);
});

/** A page that can be left. */
function Order() {
  // The button sits outside the card, so pressing it twice unmounts the card and mounts a new one.
  const [isOpen, setIsOpen] = useState(true);
  return (
    <>
      <Button onPress={() => setIsOpen(!isOpen)}>Leave or return</Button>
      {isOpen && <PoReceivingCard orderId="po1" />}
    </>
  );
}

// State kept inside the card would be gone after the return, so both the held save and the count
// have to outlive it.
it('still holds a save without an answer when the order is opened again', async () => {
  await openPart(<Order />, { 'GET /me': ME, [SHEET]: sheet(), [SAVE]: noAnswer }, { assisted: false });
  await settle();
  await press('All 10 good');
  await save();
  await press('Leave or return');
  await press('Leave or return');
  expect(shows('We may have received your last save. Retry the same check, not a new one.')).toBe(true);
  expect(shows('✓ All 10 good')).toBe(true);
});

it('keeps the count when the server refuses it, and says when somebody else has counted', async () => {
  const { answers } = await openCard({ [SAVE]: refusal(409, 'Count the goods again.') });
  await press('All 10 good');
  // Somebody else has counted 3 of the 10 by the time the save is refused.
  answers[SHEET] = sheet({ lines: [line({ outstanding: 7 })] });
  await save();
  // The user's own count of 10 stays in view, but saving is off, as it no longer fits the 7
  // outstanding. Starting again drops it and offers the 7.
  expect(['Count the goods again.', '✓ All 10 good'].map(shows)).toEqual([true, true]);
  expect(isOff('Save checked goods')).toBe(true);
  await press('Start checking again');
  expect(shows('All 7 good')).toBe(true);
});

it('keeps what was typed while there is no connection', async () => {
  await openCard({});
  await press('Count differently / problem');
  fireEvent.changeText(screen.getByLabelText('Good goods'), '8');
  act(() => setOnline(false));
  expect(shows('Connect to check received goods.')).toBe(true);
  fireEvent.changeText(screen.getByLabelText('Damaged'), '1');
  expect(isOff('Save checked goods')).toBe(true);
  act(() => setOnline(true));
  // Going online is not enough at once; saving comes back after the order has been read again.
  await settle();
  expect(screen.getByLabelText('Good goods').props.value).toBe('8');
  expect(isOff('Save checked goods')).toBe(false);
});

// The hint needs both goods outstanding and an order that takes counts; the second and third rows
// each take one of these away.
it.each([
  [{ can_receive: true }, 4, true],
  [{ can_receive: true }, 0, false],
  [{ can_receive: false }, 4, false],
])('leaves to members only what can still be counted: %j, %s', async (fields, outstanding, isLeft) => {
  const lines = [line({ outstanding })];
  await openCard({ [SHEET]: sheet({ receipt_status: 'RECEIVED', lines, ...fields }) }, { assisted: true });
  expect(shows('A member of the business must count and record these goods.')).toBe(isLeft);
});

it('says when goods can be counted that wait for their handover', async () => {
  await openCard({ [SHEET]: sheet({ can_receive: false }) });
  expect(shows(/^You can count the goods here after the handover/)).toBe(true);
});

it('only shows an agent what was counted', async () => {
  await openCard({ [SHEET]: sheet({ receipt_status: 'RECEIVED', receipts: [receipt()] }) }, { assisted: true });
  expect(shows('10 sack still to check')).toBe(true);
  // One button is left, the one for the records. There is none for counting, although 10 are
  // outstanding, and none for the stock, although the receipt has 10 to post. Mapping to labels
  // keeps a failure message short.
  expect(screen.getAllByRole('button').map((button) => button.props.accessibilityLabel)).toHaveLength(1);
  expect(shows('See goods and money records')).toBe(true);
});
