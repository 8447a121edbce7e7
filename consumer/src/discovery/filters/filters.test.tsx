/*
 * Covers the filter drawer from its words to its draft. The first table checks how labels are
 * reworded for a category, the second which values are refused and with what message. The last
 * test drives the whole drawer through Owner, which holds the draft as a real screen would, and
 * follows one draft from the first tap to the confirmed values.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import type { BrowseSelection } from '../../api/calls/browse';
import type { FilterDefinition, FilterValues } from '../../records/discovery/filterDefinition';
import { BrowseFilterDrawer } from './BrowseFilterDrawer';
import { categoryFilterWording } from './categoryFilterWording';
import { filterError } from './filterError';

const goods = (category: string, title = 'Rice', more: Partial<BrowseSelection> = {}): BrowseSelection => ({
  vertical: 'SHOP',
  domain: 'GOODS',
  category,
  title,
  ...more,
});
const phones = goods('mobile-phones-accessories--smartphones', 'Smartphones');
const motorcycles = goods('MOTORCYCLE', 'Motorcycles', { vertical: 'MOTORS', domain: 'ASSET' });
const shirts = goods('mens-clothing--shirts', 'Shirts');

/**
 * Key, label and param all come from the label, so text('Model') is sent as "attr.Model". What is
 * passed in `more` wins, as with the param "make".
 */
const text = (label: string, more: Partial<FilterDefinition> = {}): FilterDefinition => ({
  key: label,
  label,
  type: 'TEXT',
  param: `attr.${label}`,
  ...more,
});
const price: FilterDefinition = { key: 'price', label: 'Price', type: 'RANGE', param_min: 'from', param_max: 'to' };

// The edge cases here are a unit other than UGX, which leaves "(UGX)" out, spaces around a label,
// which are trimmed, and a blank title, for which the category key "rice" stands in.
it.each([
  [phones, price, 'Smartphone price range (UGX)'],
  [goods('rice'), { ...price, unit: 'USD' }, 'Rice price range'],
  [phones, text('Storage'), 'Smartphone storage'],
  [phones, text('Color'), 'Smartphone colour'],
  [phones, text('RAM'), 'Smartphone RAM'],
  [goods('cement-sand--cement'), text('Weight'), 'Cement weight'],
  [goods('rice'), text(' Size '), 'Size · Rice'],
  [goods('rice', ' '), text('Brand'), 'Brand · rice'],
  [goods('shoes', 'Shoes'), text('Material'), 'Shoe material'],
  [shirts, text('Material'), 'Shirt fabric / material'],
  [motorcycles, text('Maker', { param: 'make' }), 'Motorcycle make'],
  [phones, text(' Warranty '), 'Warranty'],
])('in %j, the filter %j reads "%s"', (selection, filter, label) => {
  // Comparing the whole definition shows that nothing but the label has changed.
  expect(categoryFilterWording(selection, [filter])).toEqual([{ ...filter, label }]);
});

// The refused prices are a wrongly grouped one, a negative one, one with three decimals and one of
// 16 digits, where 15 are allowed. Equal bounds pass, and so does a text of a single space,
// because texts are checked for length alone.
it.each<[FilterDefinition, FilterValues, string | undefined]>([
  ...['1,00', '-5', '12.345', '1'.repeat(16)].map((from): [FilterDefinition, FilterValues, string] => [
    price,
    { from },
    'Enter a valid number for Price.',
  ]),
  [price, { from: '1000.5', to: '1000.5' }, undefined],
  [price, { from: '500', to: '100' }, 'Price: minimum must not exceed maximum.'],
  [text('Model'), { 'attr.Model': 'a'.repeat(501) }, 'Enter a shorter value for Model.'],
  [text('Model'), { 'attr.Model': ' ' }, undefined],
])('checks %j with %j', (filter, values, problem) => {
  expect(filterError([filter], values)).toBe(problem);
});

interface OwnerProps {
  defs: FilterDefinition[];
  onApply: () => void;
  onDraft: (draft: FilterValues) => void;
}

function Owner({ defs, onApply, onDraft }: OwnerProps) {
  // The drawer gets its draft from outside, so without this state a tap would change nothing on
  // the screen.
  const [draft, setDraft] = useState<FilterValues>({});
  const calls = { onClose: jest.fn(), onRetry: jest.fn(), onReset: () => setDraft({}), onApply };
  // Changes are reported before they are stored. A reset goes straight to setDraft and so isn't
  // recorded.
  const change = (next: FilterValues) => {
    onDraft(next);
    setDraft(next);
  };
  return (
    <BrowseFilterDrawer
      open
      ready
      failed={false}
      scope={phones}
      defs={defs}
      draft={draft}
      setDraft={change}
      {...calls}
    />
  );
}

it('edits a draft, names its problem, and applies only a sound one', () => {
  const onApply = jest.fn();
  const drafts: FilterValues[] = [];
  const options = ['a', 'b'].map((value) => ({ value, label: value.toUpperCase() }));
  // The warranty value "1,5" holds a comma and would fall into two choices if a single choice were
  // split. The rating has an option "4", so it appears as a switch and not as a row.
  const defs: FilterDefinition[] = [
    price,
    { key: 'brand', label: 'Brand', type: 'OPTIONS', param: 'attr.brand', options },
    {
      key: 'warranty',
      label: 'Warranty',
      type: 'OPTIONS_SINGLE',
      param: 'w',
      options: [{ value: '1,5', label: '1.5 years' }],
    },
    {
      key: 'rating',
      label: 'Rating',
      type: 'OPTIONS_SINGLE',
      param: 'ratingMin',
      options: [{ value: '4', label: '4' }],
    },
  ];
  render(<Owner defs={defs} onApply={onApply} onDraft={(draft) => drafts.push(draft)} />);
  // The cast only satisfies the type of getByRole; the role that is passed in is the one looked
  // for.
  const press = (name: string, role = 'button') => fireEvent.press(screen.getByRole(role as 'button', { name }));

  press('Filter by Smartphone brand');
  press('A', 'checkbox');
  press('B', 'checkbox');
  // Options are kept in the order of the taps, joined by a comma.
  expect(drafts.at(-1)).toEqual({ 'attr.brand': 'a,b' });
  press('A', 'checkbox');
  press('Done');
  // The text runs together from the label "Smartphone brand", the summary "B" and the arrow.
  expect(screen.getByRole('button', { name: 'Filter by Smartphone brand' })).toHaveTextContent('Smartphone brandB›');

  press('Filter by Warranty');
  press('1.5 years', 'radio');
  expect(screen.getByRole('radio', { name: '1.5 years' })).toBeChecked();
  // Choosing "All" must remove the key "w", which is why the final draft has none.
  press('All', 'radio');
  press('Back to filters');

  press('Four stars and above', 'switch');
  fireEvent.changeText(screen.getByLabelText('Smartphone price range (UGX) minimum'), '1,00');
  // getByText throws when nothing matches, so this line is a check in itself.
  screen.getByText('Enter a valid number for Smartphone price range (UGX).');
  press('Confirm');
  expect(onApply).not.toHaveBeenCalled();
  fireEvent.changeText(screen.getByLabelText('Smartphone price range (UGX) minimum'), '1,000');
  press('Confirm');
  expect(onApply).toHaveBeenCalledTimes(1);
  // The draft keeps the price as typed, "1,000"; digits are made only for the check.
  expect(drafts.at(-1)).toEqual({ 'attr.brand': 'b', ratingMin: '4', from: '1,000' });
});
