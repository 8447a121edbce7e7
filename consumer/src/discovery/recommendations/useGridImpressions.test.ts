/*
 * Moves two fake cards about under fake timers and checks when the hook reports them. Each card
 * answers a measurement from `top`, so changing a number there stands for scrolling.
 */
import { act, renderHook } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import { reportHomeRecommendationEvent } from '../../api/calls/recommendations';
import type { DiscoveryOffer } from '../../records/discovery/DiscoveryOffer';
import { useGridImpressions } from './useGridImpressions';

jest.mock('../../api/calls/recommendations');

const reported = () => jest.mocked(reportHomeRecommendationEvent).mock.calls.map(([{ id }]) => id);
const offers = ['near', 'cut'].map((id): DiscoveryOffer => ({ id, kind: 'USED', title: id, analyticsToken: id }));
const HEIGHT = Dimensions.get('window').height;

it('counts a card as seen when half of it stays on the screen for half a second', () => {
  jest.useFakeTimers();
  // Cards are 100 high, so `cut` begins with 40 in view, less than half. At `HEIGHT - 60` it has
  // enough.
  const top = { near: 0, cut: HEIGHT - 40 };
  const { result, rerender, unmount } = renderHook(
    ({ shown }: { shown: DiscoveryOffer[] }) => useGridImpressions(true, shown),
    { initialProps: { shown: [] } },
  );
  for (const id of ['near', 'cut'] as const) {
    result.current(id)({ measureInWindow: (answer) => answer(0, top[id], 100, 100) });
  }
  const wait = (ms: number) => act(() => void jest.advanceTimersByTime(ms));
  rerender({ shown: offers });
  wait(400);
  top.near = HEIGHT; // scrolled away before the time is over
  wait(200);
  top.near = -40;
  // The check at 500 ms found `near` gone and forgot it. The one at 1000 ms sees 60 of its 100 and
  // starts the count anew, so the report comes at 1500 ms.
  wait(500);
  expect(reported()).toEqual([]);
  wait(500);
  expect(reported()).toEqual(['near']);
  wait(5000);
  expect(reported()).toEqual(['near']);
  top.cut = HEIGHT - 60;
  wait(1000);
  expect(reported()).toEqual(['near', 'cut']);
  unmount();
  jest.useRealTimers();
});
