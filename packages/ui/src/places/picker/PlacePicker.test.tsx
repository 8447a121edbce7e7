import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { tapMap } from '../../testing';
import type { PlacePoint } from '../placePoint';
import { PlacePicker } from './PlacePicker';

const HERE = { latitude: 0.31, longitude: 32.58 };
const onChange = jest.fn();

beforeEach(() => {
  jest.useFakeTimers();
  onChange.mockClear();
});
afterEach(() => jest.useRealTimers());

/** A phone that answers when the test says so. */
function slowPhone() {
  let answer: (point: PlacePoint) => void = () => undefined;
  const locate = () => new Promise<PlacePoint>((resolve) => (answer = resolve));
  return { locate, answer: (point = HERE) => act(async () => answer(point)) };
}
const draw = (props: Partial<ComponentProps<typeof PlacePicker>>) => {
  const picker = (more = {}) => <PlacePicker token="pk.test" onChange={onChange} {...props} {...more} />;
  render(picker());
  return (more: object) => screen.rerender(picker(more));
};
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const WARNING = 'Could not find you. Try again or choose on map.';

it('takes the phone’s position', async () => {
  const { locate, answer } = slowPhone();
  draw({ locate });
  press('Use my location');
  await answer();
  expect(onChange).toHaveBeenCalledWith(HERE, 'GPS');
});

it('gives up after 20 seconds, and ignores what comes later', async () => {
  const { locate, answer } = slowPhone();
  draw({ locate, token: 'sk.not-public' });
  screen.getByText('Map not available. Use your location instead.');
  press('Use my location');
  await act(async () => jest.advanceTimersByTime(20_000));
  screen.getByText('Could not find you. Turn on location and try again.');
  await answer();
  expect(onChange).not.toHaveBeenCalled();
});

it.each([
  ['the map is opened', () => press('Choose on map')],
  ['the form is busy', (change: (props: object) => void) => change({ disabled: true })],
])('drops the position when %s meanwhile', async (_, interrupt) => {
  const { locate, answer } = slowPhone();
  const change = draw({ locate });
  press('Use my location');
  interrupt(change);
  expect(screen.getByRole('button', { name: 'Use my location' })).not.toBeBusy();
  await answer();
  expect(onChange).not.toHaveBeenCalled();
  expect(screen.queryByText(WARNING)).toBeNull();
});

it.each([
  ['it is taken', async () => press('Use this place')],
  ['the map is closed', async () => press('Cancel map')],
  ['the phone is found', async () => press('Use my location')],
])('tells of a mark that is not the chosen place, until %s', async (_, end) => {
  const onLooseMark = jest.fn();
  draw({ value: HERE, locate: async () => HERE, onLooseMark });
  press('Choose on map');
  expect(onLooseMark).not.toHaveBeenCalled();
  tapMap('place-picker-map');
  expect(onLooseMark).toHaveBeenLastCalledWith(true);
  await act(end);
  expect(onLooseMark).toHaveBeenLastCalledWith(false);
});

it.each([
  ['refuses', () => Promise.reject(new Error('Location permission was denied.'))],
  ['is nowhere on the globe', () => Promise.resolve({ latitude: 91, longitude: 0 })],
])('says what to do when the phone %s', async (_, locate) => {
  draw({ locate });
  press('Use my location');
  await act(async () => undefined);
  screen.getByText(WARNING);
  expect(onChange).not.toHaveBeenCalled();
});
