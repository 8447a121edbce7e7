import { fireEvent, render, screen } from '@testing-library/react-native';
import { configureAccountKit } from '../../account/accountKitConfig';
import type { ApplicationFormOptions } from '../../account/onboarding/applicationFormOptions';
import type { FormValues } from '../../account/onboarding/partnerApplication';
import { Text } from '../../controls/text/Text';
import { setMapboxPublicToken } from '../../places/map/mapToken';
import { press, settle, tapMap } from '../../testing';
import { formOptions } from '../testing/partnerRecords';
import { GpsFields } from './GpsFields';
import { LocationFields } from './LocationFields';
import { OptionsGate } from './OptionsGate';
import { useFormOptions } from './useFormOptions';
import { useValues } from './useValues';

let shown: FormValues;

function Form({ initial, multiWard }: { initial: FormValues; multiWard?: boolean }) {
  const { values, set } = useValues(initial);
  shown = values;
  return (
    <>
      <LocationFields options={formOptions()} values={values} set={set} multiWard={multiWard} />
      <GpsFields values={values} set={set} />
    </>
  );
}

const currentLocation = jest.fn();
beforeEach(() =>
  configureAccountKit({
    app: 'MERCHANT',
    request: async () => undefined,
    device: () => ({ label: 'Test', platform: 'android' }),
    currentLocation,
  }),
);

async function choose(field: string, option: string) {
  await press(field);
  fireEvent.press(screen.getByText(option));
}

it('takes the only country by itself, and confirms a pin anew for another area, not for the first', async () => {
  const place = { cityId: 'kasese', wardId: 'nyamwamba', latitude: 0, longitude: 0, locationConfirmed: true };
  render(<Form initial={place} />);
  expect(shown.countryId).toBe('ug');
  screen.getByText('Place confirmed');
  await choose('City or town', 'Kampala');
  expect(shown).toMatchObject({ cityId: 'kampala', wardId: '', locationConfirmed: false });
  await press('Yes, this is the place');
  await choose('Area', 'Ntinda');
  expect(shown).toMatchObject({ wardId: 'ntinda', locationConfirmed: true });
  await choose('Area', 'Bukoto');
  expect(shown).toMatchObject({ wardId: 'bukoto', locationConfirmed: false });
});

it('keeps several areas in the order of their choice', async () => {
  render(<Form initial={{ cityId: 'kampala' }} multiWard />);
  for (const area of ['Ntinda', 'Bukoto', 'Ntinda, selected', 'Ntinda']) await press(area);
  expect(shown.serviceWardIds).toEqual(['bukoto', 'ntinda']);
});

it('stores a found place and asks whether it is the right one', async () => {
  currentLocation.mockResolvedValue({ latitude: 0.34765449, longitude: 32.58251749 });
  render(<Form initial={{ latitude: '', longitude: '' }} />);
  expect(screen.queryByText('Yes, this is the place')).toBeNull();
  await press('I am here');
  expect(shown).toMatchObject({ latitude: 0.347654, longitude: 32.582517, locationConfirmed: false });
  await press('Yes, this is the place');
  screen.getByText('Place confirmed');
});

it('confirms no place while another one is marked on the map', async () => {
  setMapboxPublicToken('pk.test');
  render(<Form initial={{ latitude: 0.3136, longitude: 32.5811 }} />);
  await press('Choose on map');
  tapMap('gps-map');
  expect(screen.getByRole('button', { name: 'Yes, this is the place' })).toBeDisabled();
  await press('Cancel map');
  await press('Yes, this is the place');
  expect(shown).toMatchObject({ latitude: 0.3136, locationConfirmed: true });
});

function Choices({ load }: { load: () => Promise<ApplicationFormOptions> }) {
  return (
    <OptionsGate {...useFormOptions(load)}>
      {({ countries }) => <Text>{countries.map(({ name }) => name).join()}</Text>}
    </OptionsGate>
  );
}

it('loads the choices again after a failure', async () => {
  const load = jest.fn(async () => formOptions()).mockRejectedValueOnce(new TypeError('Network request failed'));
  render(<Choices load={load} />);
  await settle();
  screen.getByText('Could not load the form choices: You seem to be offline. Check your connection and try again.');
  await press('Try again');
  screen.getByText('Uganda');
  expect(load).toHaveBeenCalledTimes(2);
});
