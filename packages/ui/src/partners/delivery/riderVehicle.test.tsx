import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import type { FormValues } from '../../account/onboarding/partnerApplication';
import { useValues } from '../fields/useValues';
import { formOptions } from '../testing/partnerRecords';
import { RiderVehicleFields } from './RiderVehicleFields';

const options = formOptions({
  vehicleTypes: ['VAN', 'TRUCK'].map((value) => ({ value, label: value.toLowerCase() })),
  serviceScopes: [{ value: 'INTRACITY', label: 'In one city' }],
});
let shown: FormValues;

function Form(props: Partial<ComponentProps<typeof RiderVehicleFields>>) {
  const { values, set } = useValues({ vehicleType: 'VAN', makeModel: 'OTHER', makeModelOther: 'Dongfeng' });
  shown = values;
  return <RiderVehicleFields guided options={options} values={values} set={set} {...props} />;
}

it('forgets the make with another vehicle, and only then', () => {
  render(<Form />);
  fireEvent.press(screen.getByRole('radio', { name: 'van' }));
  expect(shown.makeModelOther).toBe('Dongfeng');
  fireEvent.press(screen.getByRole('radio', { name: 'truck' }));
  expect(shown).toEqual({ vehicleType: 'TRUCK', makeModel: '', makeModelOther: '' });
  expect(screen.getByRole('radio', { name: 'Within a city' })).toBeChecked();
});

it.each<[string, ComponentProps<typeof Form>, boolean, boolean]>([
  ['an own application', {}, true, true],
  ['an account with a phone', { accountPhone: '+256701234567' }, true, false],
  ['an approved profile', { profileEdit: true }, true, false],
  ["a company's vehicle", { testID: 'vehicle' }, false, false],
])('asks for name and phone as it must: %s', (_, props, asksName, asksPhone) => {
  render(<Form {...props} />);
  expect(screen.queryAllByLabelText('Your full legal name')).toHaveLength(asksName ? 1 : 0);
  expect(screen.queryAllByLabelText('Contact phone number')).toHaveLength(asksPhone ? 1 : 0);
});
