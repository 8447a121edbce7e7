/*
 * Draws a lazily loaded screen inside an error boundary, with a loader that fails once, to check
 * which results are kept.
 */
import { ErrorBoundary, ThemedText } from '@marevo/ui';
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ConsumerScreenProps } from './ConsumerScreen';
import { LazyScreen } from './LazyScreen';

it('loads again after a failure, and only once after a success', async () => {
  // React reports the caught error to the console, which would clutter the test output.
  const log = jest.spyOn(console, 'error').mockImplementation();
  const load = jest.fn(async () => ({ route }: ConsumerScreenProps) => <ThemedText>{route.name}</ThemedText>);
  load.mockRejectedValueOnce(new Error('No connection'));
  const props = { route: { key: 'orders', name: 'Orders' }, navigation: {} } as ConsumerScreenProps;
  const open = () =>
    render(
      <ErrorBoundary>
        <LazyScreen {...props} load={load} />
      </ErrorBoundary>,
    );

  open();
  fireEvent.press(await screen.findByText('Try again'));
  await screen.findByText('Orders');
  open();
  // `getByText` doesn't wait, so the kept screen must be there at once.
  screen.getByText('Orders');
  // One failed and one successful load; the second `open` added none.
  expect(load).toHaveBeenCalledTimes(2);
  log.mockRestore();
});
