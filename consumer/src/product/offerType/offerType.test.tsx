/*
 * Tests the options of an offer at three levels: the rule that fills in forced choices, the
 * component that holds back the purchase, and the lines for a service. The component tests go
 * through `Offer`, which keeps the chosen values in state and prints what the purchase controls
 * would receive.
 */
import type { CustomizationValue } from '@marevo/ui';
import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { openPart, press, refusal } from '../../testing/openScreen';
import { effectiveChoices } from './effectiveChoices';
import { OfferType0161 } from './OfferType0161';
import { serviceLines } from './serviceLines';

/**
 * Meets every condition for being filled in. Each later row of the table breaks just one of them.
 */
const SIZE = { key: 'size', label: 'Size', type: 'CHOICE', required: true, values: ['Standard'] };

it.each([
  ['the only value', SIZE, 'Standard'],
  ['not one that costs more', { ...SIZE, prices: [500] }, undefined],
  ['not one of two', { ...SIZE, values: ['S', 'M'] }, undefined],
  ['not an optional one', { ...SIZE, required: false }, undefined],
])('fills in what leaves no choice: %s', (_, option, filled) => {
  expect(effectiveChoices([option], {})).toEqual(filled ? { size: filled } : {});
});

/**
 * `OfferType0161` keeps no choices itself, so something has to hold `value` and feed changes back.
 * The problem is printed if there is one, otherwise the choices as JSON, so both can be found as
 * text.
 */
function Offer() {
  const [value, setValue] = useState<CustomizationValue>({});
  return (
    <OfferType0161
      merchantProductId="o1"
      price="65000"
      value={value}
      onChange={setValue}
      renderPurchase={(choices, problem) => <Text>{problem ?? JSON.stringify(choices)}</Text>}
    />
  );
}

it('holds back the purchase until the offer is known, then hands over choices and what is missing', async () => {
  const answers: Record<string, unknown> = { 'GET /consumer/listings/o1/offer': refusal(500, 'Busy') };
  await openPart(<Offer />, answers);
  expect(screen.getByText('Could not load item choices.')).toBeTruthy();

  // At least two extras are needed, so "Lid" alone still leaves a problem and "Bag" clears it.
  const extras = { key: 'extras', label: 'Extras', type: 'MULTI', values: ['Lid', 'Bag', 'Box'], min_select: 2 };
  // Must be in place before "Try again" is pressed, as that press sends the new read.
  answers['GET /consumer/listings/o1/offer'] = { product_type: 'PHYSICAL', customization: { options: [SIZE, extras] } };
  await press('Try again');
  await press('Lid');
  expect(screen.getByText('Extras: choose at least 2')).toBeTruthy();
  await press('Bag');
  // Nobody tapped "Standard": it was filled in as the only value of a required option.
  expect(screen.getByText('{"size":"Standard","extras":["Lid","Bag"]}')).toBeTruthy();
});

it('names the price with the chosen options, and says when no more words fit', async () => {
  // Prices match values by position: "For 8" adds 0 and "For 30" adds 70,000.
  const size = { key: 'size', label: 'Size', type: 'CHOICE', values: ['For 8', 'For 30'], prices: [0, 70_000] };
  const words = { key: 'words', label: 'Words on the cake', type: 'TEXT', max_length: 10 };
  await openPart(<Offer />, {
    'GET /consumer/listings/o1/offer': { product_type: 'PHYSICAL', customization: { options: [size, words] } },
  });
  await press('For 8');
  // With nothing extra to pay, the price line is left out. The pattern is tied to the start so
  // that it skips the "(+UGX 70,000)" in an option's label.
  expect(screen.queryByText(/^UGX/)).toBeNull();
  await press('For 30 (+UGX 70,000)');
  // 65,000 for the piece plus 70,000 for the option.
  screen.getByText('UGX 135,000 each with these options');

  // Nine characters with the space, one below the limit. The exclamation mark below makes ten, and
  // the message appears on reaching the limit, not on passing it.
  fireEvent.changeText(screen.getByLabelText('Words on the cake'), 'Well done');
  expect(screen.queryByText(/^No more fits/)).toBeNull();
  fireEvent.changeText(screen.getByLabelText('Words on the cake'), 'Well done!');
  screen.getByText('No more fits: 10 letters at most.');
});

it('always says on what terms a service can be cancelled', () => {
  // Availability, included items and preparation are left out on purpose: they must add no lines.
  const service = { duration_minutes: 45, cancellation_terms: 'Free until the day before.', excludes: ['Paint'] };
  expect(serviceLines({ service, service_model_label: 'At your place' })).toEqual([
    'At your place · about 45 min',
    'Not included: Paint',
    'Cancellation: Free until the day before.',
  ]);
});
