import { act, render, screen } from '@testing-library/react-native';
import { NO_SCROLLING, PageScrollContext } from '../../surroundings/PageScrollContext';
import { TapShield } from './TapShield';

it('lies over what has opened until the page has come to rest', () => {
  jest.useFakeTimers();
  const watchers = new Set<() => void>();
  const watch = (onScroll: () => void) => {
    watchers.add(onScroll);
    return () => void watchers.delete(onScroll);
  };
  render(
    <PageScrollContext value={{ ...NO_SCROLLING, watch }}>
      <TapShield />
    </PageScrollContext>,
  );
  const after = (ms: number) => act(() => jest.advanceTimersByTime(ms));
  for (let moves = 0; moves < 5; moves++) {
    after(200);
    for (const onScroll of watchers) onScroll();
  }
  after(200);
  expect(screen.toJSON()).not.toBeNull();
  after(200);
  expect(screen.toJSON()).toBeNull();
  jest.useRealTimers();
});
