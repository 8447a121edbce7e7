/*
 * Tests the card for vehicle parts and the text functions behind it, together with the reading of
 * quantities, packs and health facts. The card is rendered with records built by `stated` and
 * worked through its buttons and text field, while the other functions are called directly with
 * tables of odd input. A wrong statement costs the buyer money, so many cases check that doubtful
 * input gives nothing at all.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { beginAssistedCommerce } from '../../api/clientSession';
import type { PackUnit } from '../../records/goods/packSize';
import { buildContents, buildPurchase, parseBuildQuantity } from '../../texts/buildContents';
import { compareMarking, partDetail, partText } from '../../texts/partDetail';
import { healthPackFacts } from './healthPackFacts';
import { PartsFitCard } from './PartsFitCard';

/**
 * Builds a record that `partDetail` accepts. `more` is spread last, so a test can replace one
 * top-level field and leave the rest valid.
 */
const stated = (facts: object, more: object = {}) => ({
  evidence: 'SELLER_DECLARED',
  fit_verified: false,
  profile: { mode: 'VEHICLE', primary_fields: ['part_number', 'model', 'part_source'] },
  facts: { ...facts },
  ...more,
});

it('shows what matters first, and leaves out what says nothing', () => {
  // The facts are given in another order than the rows expected below, and 'universal' is dropped
  // because it names no part.
  const { rows, missing } = partDetail(
    stated({ model: 'Corolla', vehicle_make: 'Toyota', year: '2008', part_number: 'universal' }),
  );
  expect(rows.map(({ label, value }) => `${label} ${value}`)).toEqual([
    'Vehicle model Corolla',
    'Vehicle brand Toyota',
    'Year made 2008',
  ]);
  // Of the three primary fields in `stated`, the model alone yields a row: the part number was
  // dropped and the part source was not given.
  expect(missing).toBe(true);
  expect(partDetail(stated({ year: '2008 model' })).rows).toEqual([]);
  // Besides words without content, these are markup, a control character, a text of 81 characters
  // and a number in place of a string.
  for (const empty of ['N/A', 'Fits All', '--', '?', '<b>', 'a\u0007', ' ', 'x'.repeat(81), 5]) {
    expect(partText(empty)).toBeUndefined();
  }
});

// Each case spoils one field of an otherwise valid record, which is enough to lose even the good
// model.
it.each([{ fit_verified: true }, { evidence: 'PLATFORM' }, { profile: { mode: 'OTHER' } }])(
  'takes nothing from a record with %j',
  (claim) => expect(partDetail(stated({ model: 'Corolla' }, claim))).toMatchObject({ rows: [], mode: 'UNKNOWN' }),
);

it('lets the buyer hold the old part against the seller’s marking', () => {
  render(<PartsFitCard compatibility={stated({ model: 'Premio', part_number: 'ABC 123' })} />);
  const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
  press('Check my old part');
  press('Part number');
  const type = (text: string) => fireEvent.changeText(screen.getByLabelText('What is written on your old part?'), text);
  // Case and extra spaces do not count in the comparison, but the hyphen typed next does.
  type(' abc   123 ');
  screen.getByText('Same marking. This does not prove the part fits.');
  type('ABC-123');
  screen.getByText('Different marking. Ask the seller before buying.');
  // Closing and opening again must forget the chosen row, so the seller's value is gone until a
  // button is pressed.
  press('Close check');
  press('Check my old part');
  expect(screen.queryByText('Seller: ABC 123')).toBeNull();
  expect(compareMarking('ABC', 'unknown')).toBe('CHECK');
});

it('sends no agent to a seller whom only the customer can ask', () => {
  // The session must begin before the card shows its message, since the wording is chosen at that
  // moment. The returned function ends the session again.
  const end = beginAssistedCommerce('agent-token', { assistanceId: 'a1', account: 'agent:m1:c1' });
  render(<PartsFitCard compatibility={stated({ part_number: 'ABC 123' })} />);
  for (const name of ['Check my old part', 'Part number']) fireEvent.press(screen.getByRole('button', { name }));
  fireEvent.changeText(screen.getByLabelText('What is written on your old part?'), 'ABC 124');
  screen.getByText('Different marking. Before buying, the customer can ask the seller in their own Marevo app.');
  end();
});

// The product is rounded, so 0.3333 kg three times, 0.9999, reads as 1 kg. A count of 1000 gives
// null, and a unit outside the known type is written out in lower case.
it.each([
  [50, 'KG', 25, '1,250 kg'],
  [0.3333, 'KG', 3, '1 kg'],
  [0.25, 'L', 3, '0.75 L'],
  [0.5, 'UNIT', 2, '1 piece'],
  [1, 'UNIT', 2, '2 pieces'],
  [1, 'KG', 1000, null],
  [2, 'SQUARE_METRE' as PackUnit, 5, '10 square metre'],
] as const)('adds packs of %s %s, %s of them', (quantity, unit, count, text) =>
  expect(buildContents({ quantity, unit }, count)).toBe(text),
);

it('reads typed numbers, packs and the facts of health products strictly', () => {
  // This `parseBuildQuantity` comes from `texts/buildContents` and accepts the space in '3 '. The
  // last six inputs all give null.
  expect(['1', '007', '999', '3 ', '0', '000', '1000', '2.5', '5k', ''].map(parseBuildQuantity)).toEqual([
    1,
    7,
    999,
    3,
    ...Array(6).fill(null),
  ]);
  expect(buildPurchase({ pack_unit: 'KG', pack_quantity: '2.5' })).toEqual({ pack: { quantity: 2.5, unit: 'KG' } });
  // A unit in lower case, a missing quantity and a negative one each lose the pack, but the result
  // is still an object.
  const odd = [{ pack_unit: 'kg', pack_quantity: 1 }, { pack_unit: 'KG' }, { pack_unit: 'KG', pack_quantity: '-1' }];
  for (const fields of odd) expect(buildPurchase(fields)).toEqual({ pack: null });
  const facts = [
    { key: 'form', label: 'Form', value: 'Tablet' },
    { key: 'strength', label: 'S', value: '500 mg' },
    { key: 'strength', label: 'S', value: ' ' },
  ];
  // The label comes from the question, not from the shop's 'S'. The form was not asked for and the
  // blank strength is dropped.
  expect(healthPackFacts({ preferred_questions: [{ key: 'strength', label: 'Strength' }] }, facts)).toEqual([
    { key: 'strength', label: 'Strength', value: '500 mg' },
  ]);
});
