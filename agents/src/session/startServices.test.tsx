/*
 * Checks that `startServices` alone is enough for chat photos, the map and the way back online,
 * with no other feature opened first.
 */
import { settings } from '@marevo/device';
import { isOnline, MessagePhotos, PlacePicker, setOnline } from '@marevo/ui';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { startServices } from './startServices';

it('loads the photos of chats from the server, before any assisted session', () => {
  startServices();
  render(<MessagePhotos photos={[{ photo_id: 'p1', url: '/files/p1' }]} />);
  fireEvent.press(screen.getByTestId('chat-photo-p1'));
  // The link began with "/", so the rule for file links put the server's address before it.
  expect(screen.getByLabelText('Photo, full size')).toHaveProp('source', { uri: `${settings.apiAddress}/files/p1` });
});

it('lets a place be chosen on the map, before any other feature was opened', () => {
  startServices();
  render(<PlacePicker onChange={jest.fn()} />);
  // `getByRole` throws when the button is missing, so this line is the check.
  screen.getByRole('button', { name: 'Choose on map' });
});

it('finds back online by itself after a lost call', async () => {
  jest.useFakeTimers();
  const fetch = jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response());
  startServices();
  setOnline(false);
  await jest.advanceTimersByTimeAsync(15_000);
  // One probe within 15 s, and its good answer alone brings the app back online.
  expect(fetch.mock.calls.map(([url]) => url)).toEqual([`${settings.apiAddress}/health`]);
  expect(isOnline()).toBe(true);
});
