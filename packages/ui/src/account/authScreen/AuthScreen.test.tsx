import { act, render, screen } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import { configureAccountKit } from '../accountKitConfig';
import type { AppKey } from '../appKey';
import { AuthLogo } from './AuthLogo';
import { AuthScreen } from './AuthScreen';

const size = Dimensions.get('window');
afterEach(() => act(() => Dimensions.set({ window: size })));

it.each<[AppKey, number, string | undefined]>([
  ['MAREVO_AGENT', 1280, 'Marevo Agents'],
  ['PARTNER_ORG_USER', 1280, 'DUVO Rodidaru'],
  ['CUSTOMER', 1280, undefined],
  ['MAREVO_AGENT', 412, undefined],
])('shows the logo once, and the name of %s at a width of %s', (app, width, title) => {
  configureAccountKit({ app, request: jest.fn(), device: () => ({ label: 'Test', platform: 'android' }) });
  Dimensions.set({ window: { ...size, width } });
  render(
    <AuthScreen>
      <AuthLogo />
    </AuthScreen>,
  );
  expect(screen.getAllByTestId('marevo-logo')).toHaveLength(1);
  for (const name of ['Marevo Agents', 'DUVO Rodidaru', 'the Marevo app']) {
    expect(screen.queryByText(name) !== null).toBe(name === title);
  }
});
