/*
 * Runs WorkspaceView against a fake `fetch` and checks when the workspace is open, judged by its
 * Customers tab. Four reads follow one another on the same mounted view: success, refusal, network
 * failure, success. The order matters, because the third step shows that a refusal outlasts a
 * failure which says nothing about access.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { act, render, screen } from '@testing-library/react-native';
import { setBaseUrl } from '../session/apiAddress';
import { setBearerToken } from '../session/bearerToken';
import { queryCache } from '../session/queryCache';
import { agentsMeQuery } from '../standing/agentsMeQuery';
import { WorkspaceView } from './WorkspaceView';

const me = { applications: [], commerce: { id: 'm1' }, master: [] };

it('keeps a refused workspace closed until a read succeeds', async () => {
  jest.useFakeTimers();
  setBaseUrl('');
  setBearerToken('t1');
  // The fake `fetch` looks this variable up on each call, so assigning it changes the next answer.
  // It is a function because a Response body can be read only once.
  let meAnswers = async () => new Response(JSON.stringify(me));
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation((url) =>
      String(url).endsWith('/agents/me') ? meAnswers() : Promise.resolve(new Response('[]')),
    );
  render(
    <QueryClientProvider client={queryCache}>
      <WorkspaceView onSignOut={() => undefined} />
    </QueryClientProvider>,
  );
  // Without an argument the current answer stays in use. The 20 seconds are fake time, in which
  // timers due by then can run before the tab is looked for.
  const isOpenAfter = async (answer = meAnswers) => {
    meAnswers = answer;
    await act(async () => {
      void queryCache.refetchQueries({ queryKey: agentsMeQuery.queryKey });
      await jest.advanceTimersByTimeAsync(20_000);
    });
    return screen.queryByRole('tab', { name: 'Customers' }) !== null;
  };
  const works = meAnswers;
  expect(await isOpenAfter()).toBe(true);
  expect(await isOpenAfter(async () => new Response('{}', { status: 403 }))).toBe(false);
  // The failed read leaves `dataUpdatedAt` as it was at the refusal, so the view stays closed; the
  // success after it moves that time on and opens the view.
  expect(await isOpenAfter(() => Promise.reject(new TypeError('Network request failed')))).toBe(false);
  expect(await isOpenAfter(works)).toBe(true);
});
