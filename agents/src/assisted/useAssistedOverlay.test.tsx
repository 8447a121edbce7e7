/*
 * Checks what useAssistedOverlay puts right when an assisted session stops, either by unmounting
 * the workspace or by exit. A session is started through the hook, then the tests look at the
 * agent's storage and file links, at the DELETE call for the tab, or at the callback for an end
 * that did not reach the server. Server answers are set per test, where a test needs them.
 */
import { keyValueStore, settings } from '@marevo/device';
import { configureFileLinks, configureOfflineStorage, MessagePhotos, readCache, writeCache } from '@marevo/ui';
import { type Answers, answerCalls, noAnswer, settle } from '@marevo/ui/testing';
import { QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { setBaseUrl } from '../session/apiAddress';
import { setBearerToken } from '../session/bearerToken';
import { queryCache } from '../session/queryCache';
import { startAgentStorage } from '../session/startAgentStorage';
import { useAssistedOverlay } from './useAssistedOverlay';

const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={queryCache}>{children}</QueryClientProvider>
);

const context = { id: 'c1', membership_id: 'm1', customer_id: 'k1', expires_at: '2030-01-01T00:00:00Z' };
/**
 * "as const" keeps the mode as the literal 'consumer'; widened to string, it would not fit the
 * overlay's type.
 */
const shop = { context, name: 'Amina', tab: 't1', mode: 'consumer', onTimeOver: jest.fn() } as const;

it("sets the agent's own services and storage again when the workspace closes above an open shop", async () => {
  setBearerToken('t1', 'grace');
  startAgentStorage();
  await writeCache('note', 'Bring bread');
  const { result, unmount } = renderHook(useAssistedOverlay, { wrapper });
  act(() => result.current.start(shop));
  // These two calls stand for an open shop, which puts its own link builder and storage in place
  // of the agent's. Both are settings shared by the whole app, so closing has to set them back.
  configureFileLinks((link) => `https://shop.test${link}`);
  configureOfflineStorage({ storage: keyValueStore, app: 'shop', scope: () => 'k1' });
  unmount();
  // The note was written before the storage was switched to the shop and k1, so finding it shows
  // that the agent's storage is in use again.
  expect((await readCache('note'))?.data).toBe('Bring bread');
  render(<MessagePhotos photos={[{ photo_id: 'p1', url: '/files/p1' }]} />);
  fireEvent.press(screen.getByTestId('chat-photo-p1'));
  // The address starts with the agent's own server and not with shop.test, so the link builder was
  // set back too.
  expect(screen.getByLabelText('Photo, full size')).toHaveProp('source', { uri: `${settings.apiAddress}/files/p1` });
});

it('ends the right to act for a customer when the workspace closes above an open shop', async () => {
  setBaseUrl('https://api.test');
  const { calls } = answerCalls({ 'DELETE /agents/assistance/t1': null });
  const { result, unmount } = renderHook(useAssistedOverlay, { wrapper });
  act(() => result.current.start(shop));
  // The hook is unmounted without exit, so the clean-up on unmounting has to send the DELETE by
  // itself.
  unmount();
  await settle();
  expect(calls('DELETE /agents/assistance/t1')).toHaveLength(1);
});

// The number is how often onNotEnded must be called: 0 when the DELETE is answered with null, 1
// when it gets no answer.
it.each<[string, Answers[string], number]>([
  ['nothing where the server has ended the right to act', null, 0],
  ['that the right to act lives on where the server was not told', noAnswer, 1],
])('tells %s', async (_, answer, times) => {
  setBaseUrl('https://api.test');
  answerCalls({ 'DELETE /agents/assistance/t1': answer });
  const onNotEnded = jest.fn();
  const { result } = renderHook(useAssistedOverlay, { wrapper });
  act(() => result.current.start({ ...shop, onNotEnded }));
  act(() => result.current.exit());
  // The outcome of the DELETE arrives after exit has returned, so the count is read only once the
  // pending work has settled.
  await settle();
  expect(onNotEnded).toHaveBeenCalledTimes(times);
});
