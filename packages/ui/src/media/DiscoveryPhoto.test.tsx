import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { setOnline } from '../network/networkMonitor';
import { DiscoveryPhoto } from './DiscoveryPhoto';

it('tries a failed photo again each time the connection returns, and not before', () => {
  render(<DiscoveryPhoto testID="photo" uri="https://a.test/1.png" fallback={<Text>No photo</Text>} />);
  const fail = () => fireEvent(screen.getByTestId('photo'), 'error');
  const goOnline = (online: boolean) => act(() => setOnline(online));

  fail();
  expect(screen.getByText('No photo')).toBeOnTheScreen();
  for (const _ of ['first', 'second']) {
    goOnline(false);
    expect(screen.getByText('No photo')).toBeOnTheScreen();
    goOnline(true);
    fail();
  }
  expect(screen.getByText('No photo')).toBeOnTheScreen();
});
