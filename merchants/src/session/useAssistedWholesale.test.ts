/*
 * Plays an assisted session on fake timers past its end, with one write already sent and another
 * still waiting. The hook has to report `isEnding`, refuse new calls, and call `onExit` only after
 * both writes are answered.
 */
import { waitingWrites } from '@marevo/ui/client';
import { QueryClient } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import { apiFetch } from '../api/apiFetch';
import { useAssistedWholesale } from './useAssistedWholesale';

it('lets what was sent or still waits come to its end when the time is over', async () => {
  jest.useFakeTimers();
  const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => {
    await new Promise((resolve) => setTimeout(resolve, 10_000));
    return new Response('{"shopping_list_id":"l1"}');
  });
  const expires_at = new Date(Date.now() + 20_000).toISOString();
  const session = {
    context: { id: 'a1', membership_id: 'm1', customer_id: 'c1', expires_at },
    agentToken: 't1',
    apiBase: 'https://api.test',
    onExit: jest.fn(),
  };
  const queries = new QueryClient();
  const { result } = renderHook(() => useAssistedWholesale(session, queries));

  // Answers take 10 s and the session ends at 20 s. The first write leaves at 15 s and is answered
  // at 25 s; the waiting one leaves at about 20 s and is answered at about 30 s. So both are open
  // at 21 s, and neither at 31 s.
  await pass(15_000);
  const send = () => apiFetch('/merchants/wholesale/shopping-lists', { method: 'POST' });
  const sent = send();
  const late = jest.fn(() => {
    waitingWrites.delete(late);
    void send();
  });
  waitingWrites.add(late);
  await pass(6_000);
  expect(result.current).toMatchObject({ isEnding: true });
  expect(session.onExit).not.toHaveBeenCalled();
  expect(fetch).toHaveBeenCalledTimes(2);
  await expect(apiFetch('/merchants/me')).rejects.toThrow('The time to shop for this business is over.');
  await pass(10_000);
  expect(await sent).toMatchObject({ shopping_list_id: 'l1' });
  expect(session.onExit).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
