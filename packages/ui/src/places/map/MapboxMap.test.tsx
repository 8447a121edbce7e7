import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { MapboxMap } from './MapboxMap';

const onChange = jest.fn();
const onReadyChange = jest.fn();
const draw = (props: ComponentProps<typeof MapboxMap>) =>
  render(<MapboxMap token="pk.test" onChange={onChange} onReadyChange={onReadyChange} {...props} />);

const hidden = { includeHiddenElements: true };
const tiles = () => screen.getAllByTestId(/^tile-/, hidden);
const arrive = (event: 'load' | 'error') => {
  for (const { props } of tiles()) fireEvent(screen.getByTestId(props.testID, hidden), event);
};

/** Touches the middle of the map, which is 320 wide. The finger may have come from elsewhere. */
function touch({ from = [160, 120], to = [160, 120] } = {}) {
  const event = ([pageX, pageY]: number[]) => ({ nativeEvent: { pageX, pageY, locationX: pageX, locationY: pageY } });
  fireEvent(screen.getByTestId('mapbox-map'), 'responderGrant', event(from));
  fireEvent(screen.getByTestId('mapbox-map'), 'responderRelease', event(to));
}

beforeEach(() => jest.clearAllMocks());

it('zooms in by three taps before the fourth marks a place', () => {
  draw({ selectionMode: true });
  const zooms = [];
  for (let tap = 0; tap < 3; tap++) {
    touch();
    zooms.push(tiles()[0]?.props.testID.split(':')[1]);
  }
  expect(zooms).toEqual(['9', '12', '15']);
  expect(onChange).not.toHaveBeenCalled();
  touch();
  expect(onChange).toHaveBeenCalledWith({
    latitude: expect.closeTo(1.37, 6),
    longitude: expect.closeTo(32.29, 6),
  });
});

it('takes no taps until every picture has arrived, and asks for failed ones again', () => {
  draw({ requireMapImages: true });
  touch();
  screen.getByText('Loading map…');
  arrive('error');
  screen.getByText('Could not load the map. Check your internet.');
  const before = tiles()[0]?.props.testID;
  fireEvent.press(screen.getByRole('button', { name: 'Reload map' }));
  expect(tiles()[0]?.props.testID).not.toBe(before);
  expect(onChange).not.toHaveBeenCalled();
  expect(onReadyChange).toHaveBeenLastCalledWith(false);
  arrive('load');
  expect(onReadyChange).toHaveBeenLastCalledWith(true);
  touch();
  expect(onChange).toHaveBeenCalledTimes(1);
});

it('leads back to a mark that was dragged out of sight', () => {
  draw({ selectionMode: true, value: { latitude: 0.3, longitude: 32.5 } });
  expect(onReadyChange).toHaveBeenLastCalledWith(true);
  touch({ to: [0, 500] });
  expect(onReadyChange).toHaveBeenLastCalledWith(false);
  expect(onChange).not.toHaveBeenCalled();
  // It comes and goes, so it stands below the buttons that are tapped again and again.
  expect(screen.getAllByRole('button').at(-1)).toHaveTextContent('Show the marked place');
  fireEvent.press(screen.getByRole('button', { name: 'Show the marked place' }));
  expect(onReadyChange).toHaveBeenLastCalledWith(true);
});

it('marks its middle for keys, switches and screen readers, which have no place to tap', () => {
  draw({ value: { latitude: 0.3, longitude: 32.5 } });
  fireEvent(screen.getByTestId('mapbox-map'), 'click');
  expect(onChange).toHaveBeenCalledWith({ latitude: expect.closeTo(0.3, 3), longitude: expect.closeTo(32.5, 3) });
});

it('says that there is no map without a token', () => {
  draw({ token: '' });
  screen.getByText('Map not available. Try another way.');
  expect(screen.queryAllByTestId(/^tile-/, hidden)).toEqual([]);
});
