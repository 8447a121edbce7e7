/*
 * Mounts the packing card with canned answers keyed by method and path, then works it as a shop
 * would: tick goods, type a package count, press a button. A test sets the stage with a first
 * warehouse sheet and replaces entries of the shared `answers` object to decide what the next
 * request meets. Results are read from the screen and from the request bodies that `calls` has
 * kept. An answer for a second read has to be in place before the press that triggers that read.
 * Several tests turn on whether ticks survive a new sheet, a remount or a refused save.
 */
import { Button } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import type { Shipment, WarehouseSheet } from '../../records/Warehouse';
import { capabilities } from '../../testing/capabilities';
import { type Answers, openPart, press, refusal, settle } from '../../testing/openScreen';
import { PoWarehouseCard } from './PoWarehouseCard';

const SHEET = 'GET /sales/po1/warehouse';
const PACK = 'POST /sales/po1/shipments';

/**
 * The line id doubles as the product name, so one word such as "Soap" finds the checkbox and also
 * appears as `po_line_id` in the request.
 */
const line = (line_id: string, remaining: number) => ({
  ...{ line_id, remaining, product_name: line_id, photo_url: null },
  ...({ trade_unit: 'BOX', units_per_trade_unit: 10 } as const),
});

/**
 * By default this holds the very goods of the default sheet, 2 Soap and 1 Salt, so it can stand
 * for the result of packing that sheet in 3 packages.
 */
const shipment = (fields: Partial<Shipment> = {}): Shipment => ({
  shipment_id: 's1',
  version: 1,
  status: 'PACKED',
  package_count: 3,
  lines: [
    { po_line_id: 'Soap', quantity: 2 },
    { po_line_id: 'Salt', quantity: 1 },
  ],
  ...fields,
});

/**
 * An open order with 2 + 1 = 3 boxes left to pack. Its version 5 is what a first packing request
 * must send as `expected_po_version`.
 */
const sheet = (fields: Partial<WarehouseSheet> = {}): WarehouseSheet => ({
  version: 5,
  can_ship: true,
  partial_allowed: false,
  lifecycle: 'PAID',
  pick_list: [line('Soap', 2), line('Salt', 1)],
  shipments: [],
  ...fields,
});

/**
 * The sheet after packing: nothing remains on either line and one live shipment exists, which is
 * what makes the card say that the goods are packed.
 */
const PACKED = { pick_list: [line('Soap', 0), line('Salt', 0)], shipments: [shipment()] };

const onContinue = jest.fn();

async function openCard(now: WarehouseSheet, answers: Answers = {}) {
  const me = { merchantId: 'm1', permissions: ['wholesale.orders'], capabilities: capabilities() };
  const all: Answers = { 'GET /me': me, [SHEET]: now, ...answers };
  const card = <PoWarehouseCard orderId="po1" disabled={false} onContinue={onContinue} />;
  const server = await openPart(card, all, { assisted: false });
  await settle();
  // `answers` is the same object that the server was opened with, not a copy, so a test can assign
  // to it later and change the next reply.
  return { ...server, answers: all };
}

const shows = (text: string | RegExp) => screen.queryByText(text) !== null;
const isOff = (name: string) => screen.getByRole('button', { name }).props.accessibilityState?.disabled === true;
const tick = (name: string) => fireEvent.press(screen.getByRole('checkbox', { name: new RegExp(name) }));
const count = (text: string) => fireEvent.changeText(screen.getByLabelText('How many packages in total?'), text);

it('takes the goods as packed once each is ticked and the packages are counted', async () => {
  const { calls, answers } = await openCard(sheet());
  tick('Soap');
  count('12');
  // The count is valid here, so the missing tick for Salt is what keeps the button off.
  expect(isOff('Goods packed')).toBe(true);
  expect(shows('Pack "Salt" and touch it in the list.')).toBe(true);
  tick('Salt');
  for (const [typed, isWrong] of [
    ['', true],
    ['0', true],
    ['1000001', true],
    ['2.5', true],
    ['3 bags', false],
  ] as const) {
    // The last entry leaves "3 bags" in the field. It is read as 3, which is the `package_count`
    // expected in the request further down.
    count(typed);
    expect(isOff('Goods packed')).toBe(isWrong);
  }
  // The packing is stored before the refusal goes out: the sheet already holds the new shipment
  // when the 504 arrives. The card has to learn from reading the list again that its request did
  // succeed.
  answers[PACK] = () => {
    answers[SHEET] = sheet({ ...PACKED, version: 6 });
    return refusal(504, 'Too late.');
  };
  await press('Goods packed');
  expect(calls(PACK).map(({ body }) => body)).toEqual([
    {
      ...{ package_count: 3, expected_po_version: 5, packed: true },
      lines: [
        { po_line_id: 'Soap', quantity: 2 },
        { po_line_id: 'Salt', quantity: 1 },
      ],
    },
  ]);
  // Shipment s1 was not in the first sheet and has the lines and the count that were sent, so it
  // counts as proof of success and no alert may remain.
  expect([shows('Packed · 3 packages'), screen.queryByRole('alert')]).toEqual([true, null]);
  await press('Continue to mark ready');
  expect(onContinue).toHaveBeenCalled();
});

it('doubts more packages than there are boxes to pack, and takes them all the same', async () => {
  await openCard(sheet());
  tick('Soap');
  tick('Salt');
  // The goods add up to 2 + 1 = 3 boxes. A count of 3 raises no doubt and 30 does, but the button
  // stays on in both cases because the note is just a warning.
  const notes = ['3', '30'].map((typed) => {
    count(typed);
    return [shows('The list above adds up to 3. Check the number of packages.'), isOff('Goods packed')];
  });
  expect(notes).toEqual([
    [false, false],
    [true, false],
  ]);
});

it('keeps the ticks when only the order around the goods has changed, and drops them for other goods', async () => {
  const { answers, calls } = await openCard(sheet(), { [PACK]: () => refusal(409, 'This order has changed.') });
  tick('Soap');
  tick('Salt');
  count('2');
  // Only the order version moves, from 5 to 6. The goods and the shipments are equal, so the
  // checklist keeps its identity and its ticks.
  answers[SHEET] = sheet({ version: 6 });
  await press('Goods packed');
  expect([shows('Changed meanwhile. Check and save again.'), shows('2 of 2 products packed')]).toEqual([true, true]);
  // Soap now has 1 left instead of 2, so these are other goods and the old ticks no longer vouch
  // for them.
  answers[SHEET] = sheet({ version: 7, pick_list: [line('Soap', 1), line('Salt', 1)] });
  await press('Goods packed');
  // The second press sends 6, the version read after the first refusal. Sending 5 again would
  // repeat the conflict.
  expect(calls(PACK).map(({ body }) => body.expected_po_version)).toEqual([5, 6]);
  expect(shows('0 of 2 products packed')).toBe(true);
});

/**
 * Takes the card out of the tree and puts it back. Ticks that lived only in the card's own
 * component state would be lost on the way.
 */
function OrderPage() {
  const [isOpen, setIsOpen] = useState(true);
  return (
    <>
      <Button onPress={() => setIsOpen(!isOpen)}>Leave or return</Button>
      {isOpen && <PoWarehouseCard orderId="po1" disabled={false} onContinue={onContinue} />}
    </>
  );
}

it('keeps the ticks while the page is left, until the goods are packed', async () => {
  const me = { merchantId: 'm1', permissions: ['wholesale.orders'], capabilities: capabilities() };
  const answers: Answers = { 'GET /me': me, [SHEET]: sheet(), [PACK]: {} };
  await openPart(<OrderPage />, answers, { assisted: false });
  await settle();
  tick('Soap');
  tick('Salt');
  count('3');
  // The first press unmounts the card and the second mounts it again.
  await press('Leave or return');
  await press('Leave or return');
  expect([shows('2 of 2 products packed'), isOff('Goods packed')]).toEqual([true, false]);

  answers[SHEET] = sheet(PACKED);
  await press('Goods packed');
  // The same goods come back on purpose. With an equal list, ticks could return from the earlier
  // visit, so a count of 0 shows that the successful packing cleared them.
  answers[SHEET] = sheet();
  await press('Leave or return');
  await press('Leave or return');
  await settle();
  expect(shows('0 of 2 products packed')).toBe(true);
});

it('drops the ticks of a half-packed shipment whose goods have changed', async () => {
  // Nothing remains on the pick list, yet its line is still needed: the rows of a half-packed
  // shipment take the product and its unit from there and the quantity from the shipment.
  const picking = (version: number, quantity: number) =>
    sheet({
      shipments: [shipment({ version, status: 'PICKING', lines: [{ po_line_id: 'Soap', quantity }] })],
      pick_list: [line('Soap', 0)],
    });
  const { answers, queries } = await openCard(picking(1, 2));
  tick('Soap');
  expect(shows('1 of 1 products packed')).toBe(true);
  answers[SHEET] = picking(2, 5);
  // Reads the list again while the card stays mounted, so the ticks can be lost only through the
  // new content, here version 2 with 5 boxes instead of 2.
  await act(() => queries.refetchQueries());
  await settle();
  expect([shows('0 of 1 products packed'), shows(/5 × box/)]).toEqual([true, true]);
});

it('shows packed goods as ticked until the list has been read again', async () => {
  const { answers } = await openCard(sheet(), { [PACK]: {} });
  tick('Soap');
  tick('Salt');
  count('3');
  // This promise never settles. It holds the card in the moment after the save and before the new
  // list, when the old sheet is still the one on screen.
  answers[SHEET] = () => new Promise(() => undefined);
  await press('Goods packed');
  expect([shows('2 of 2 products packed'), screen.queryByDisplayValue('3') !== null]).toEqual([true, true]);
});

it('takes a packing record back after a question', async () => {
  const CHANGE = 'POST /sales/po1/shipments/s1';
  const { calls, answers } = await openCard(sheet(PACKED), { [CHANGE]: {} });
  // Set after the first read and before the press, so the card opens with the packed shipment and
  // finds it cancelled on the next read. The default pick list has all 3 boxes open again.
  answers[SHEET] = sheet({ shipments: [shipment({ status: 'CANCELLED', version: 2 })] });
  await press('Undo packing');
  await press('Yes, undo packing');
  // The version is that of the shipment, 1, and not the order's 5. No package count goes with a
  // cancellation.
  expect(calls(CHANGE).map(({ body }) => body)).toEqual([{ action: 'CANCEL', version: 1 }]);
  expect([shows('0 of 2 products packed'), shows(/^Packed/)]).toEqual([true, false]);
});

/**
 * With `can_ship` false and the order dispatched, the card reports it as neither closed nor
 * packed. Going in parts also needs more than one live shipment, so the single one here gets no
 * button for it.
 */
const SENT = { ...PACKED, lifecycle: 'DISPATCHED', can_ship: false, partial_allowed: true };

// Each row gives a name, a sheet, the texts that must show and the texts that must not.
it.each([
  ['a closed order', sheet({ can_ship: false }), ['This order is not available for packing.'], ['Goods packed']],
  ['an order with nothing to pack', sheet({ pick_list: [] }), [/^Could not confirm the packing list/], []],
  ['one that waits for its handover', sheet({ ...PACKED, lifecycle: 'READY_FOR_DISPATCH' }), ['Go to handover'], []],
  ['one part of an order that left', sheet(SENT), ['Packed · 3 packages'], ['Record this part sent', 'Undo packing']],
  [
    'two parts of it',
    sheet({
      ...SENT,
      shipments: [shipment({ status: 'DISPATCHED' }), shipment({ shipment_id: 's2', status: 'STAGED' })],
    }),
    ['Goods sent (recorded) · 3 packages', 'Ready for collection · 3 packages', 'Record this part sent'],
    [],
  ],
])('shows %s', async (_, now, shown, hidden) => {
  await openCard(now);
  expect([shown.map(shows), hidden.map(shows)]).toEqual([shown.map(() => true), hidden.map(() => false)]);
});

it('does not let a shipment be packed whose goods are not all on the list', async () => {
  // The pick list has no line "gone", so 1 row is found for 2 shipment lines. The shipment is not
  // whole, and its one checkbox has to be off.
  const lines = [
    { po_line_id: 'Soap', quantity: 2 },
    { po_line_id: 'gone', quantity: 1 },
  ];
  await openCard(sheet({ shipments: [shipment({ status: 'PICKING', lines })] }));
  expect(shows('0 of 1 products packed')).toBe(true);
  expect(screen.getByRole('checkbox').props.accessibilityState).toMatchObject({ disabled: true });
});
