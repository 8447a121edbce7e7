import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { AuthContext, type ConsumerAuthContext } from '../../session/ConsumerAuthContext';
import { useOpenMerchantChat } from './useOpenMerchantChat';

const mockNavigate = jest.fn();
jest.mock('@react-navigation/native', () => ({
  useNavigation: () => ({ navigate: mockNavigate }),
  useFocusEffect: jest.requireActual<typeof import('react')>('react').useEffect,
}));

it.each([
  ['starts one chat for two quick taps', false, 1, 't1'],
  ['starts none while an agent shops, as its screen is closed then', true, 0, ''],
])('%s', async (_, assisted, calls, threadId) => {
  mockNavigate.mockReset();
  const server = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('{"thread_id":"t1"}'));
  const wrapper = ({ children }: { children: ReactNode }) => (
    <AuthContext value={{ assisted } as ConsumerAuthContext}>
      <QueryClientProvider client={new QueryClient()}>{children}</QueryClientProvider>
    </AuthContext>
  );
  const { result } = renderHook(useOpenMerchantChat, { wrapper });
  const tap = () => result.current.openChat({ merchantId: 'kato', parts: false });
  await act(() => Promise.all([tap(), tap()]));
  expect(server).toHaveBeenCalledTimes(calls);
  expect(mockNavigate.mock.calls).toEqual([['MerchantChat', { threadId, merchantId: 'kato' }]]);
  server.mockRestore();
});
