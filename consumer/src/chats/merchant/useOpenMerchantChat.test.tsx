/*
 * Checks that two taps at the same moment lead to one request and one navigation, with navigation
 * and `fetch` mocked.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { useOpenMerchantChat } from './useOpenMerchantChat';

/**
 * Jest moves `jest.mock` above the imports and lets its factory use outer variables only when
 * their names begin with `mock`.
 */
const mockNavigate = jest.fn();
jest.mock('@react-navigation/native', () => ({
  useNavigation: () => ({ navigate: mockNavigate }),
  useFocusEffect: jest.requireActual<typeof import('react')>('react').useEffect,
}));

it('starts one chat for two quick taps', async () => {
  const server = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('{"thread_id":"t1"}'));
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={new QueryClient()}>{children}</QueryClientProvider>
  );
  const { result } = renderHook(useOpenMerchantChat, { wrapper });
  const tap = () => result.current.openChat({ merchantId: 'kato', parts: false });
  // Both taps start before the first answer can arrive, so the second one meets an action that is
  // still running.
  await act(() => Promise.all([tap(), tap()]));
  expect(server).toHaveBeenCalledTimes(1);
  expect(mockNavigate.mock.calls).toEqual([['MerchantChat', { threadId: 't1', merchantId: 'kato' }]]);
  server.mockRestore();
});
