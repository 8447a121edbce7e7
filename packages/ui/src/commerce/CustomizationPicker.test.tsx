import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { CustomizationPicker } from './CustomizationPicker';
import type { CustomizationOption, CustomizationValue } from './customization';

const OPTIONS: CustomizationOption[] = [
  { key: 'size', label: 'Size', type: 'CHOICE', required: true, values: ['Small', 'Large'], prices: [0, 2000] },
  { key: 'extras', label: 'Extras', type: 'MULTI', max_select: 2, values: ['Egg', 'Avocado', 'Cheese'] },
  { key: 'name', label: 'Name', type: 'TEXT', required: true, max_length: 12 },
];

const changed = jest.fn();

function Picker({ largeChoices }: { largeChoices?: boolean }) {
  const [value, setValue] = useState<CustomizationValue>({ kept: 'as it is' });
  const onChange = (next: CustomizationValue) => {
    changed(next);
    setValue(next);
  };
  return <CustomizationPicker options={OPTIONS} value={value} onChange={onChange} largeChoices={largeChoices} />;
}

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

it('hands on every choice', () => {
  render(<Picker />);
  expect(screen.getByText('Extras (up to 2)')).toBeTruthy();
  press('Large (+UGX 2,000)');
  expect(screen.getByRole('button', { name: 'Large (+UGX 2,000)' })).toBeSelected();
  for (const extra of ['Egg', 'Avocado', 'Cheese']) press(extra);
  fireEvent.changeText(screen.getByLabelText('Name (required)'), 'Akello');
  const extras = ['Egg', 'Avocado', 'Cheese'];
  expect(changed).toHaveBeenLastCalledWith({ kept: 'as it is', size: 'Large', extras, name: 'Akello' });
});

it('stops large choices at the maximum until one is taken back', () => {
  render(<Picker largeChoices />);
  press('Egg');
  press('Avocado');
  press('Cheese');
  expect(changed).toHaveBeenLastCalledWith({ kept: 'as it is', extras: ['Egg', 'Avocado'] });
  expect(screen.getByTestId('option-extras-Cheese')).toBeDisabled();
  press('Egg');
  press('Cheese');
  expect(changed).toHaveBeenLastCalledWith({ kept: 'as it is', extras: ['Avocado', 'Cheese'] });
});
