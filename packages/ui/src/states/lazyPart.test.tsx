import { fireEvent, render, screen } from '@testing-library/react-native';
import { ThemedText } from '../controls/text/ThemedText';
import { lazyPart } from './lazyPart';

const OfOwner = ({ owner }: { owner: string }) => <ThemedText>{owner}</ThemedText>;

it('loads again after a failure, and only once after a success', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation();
  const load = jest.fn(async () => ({ Money: OfOwner }));
  load.mockRejectedValueOnce(new Error('Loading module /money.js failed'));
  const Money = lazyPart('Money', load);

  const { unmount } = render(<Money owner="Grace" />);
  await screen.findByText(/Check your connection/);
  fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
  await screen.findByText('Grace');
  unmount();
  render(<Money owner="Moses" />);
  screen.getByText('Moses');
  expect(load).toHaveBeenCalledTimes(2);
  log.mockRestore();
});
