import { act, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { NO_SCROLLING, PageScrollContext } from '../../surroundings/PageScrollContext';
import { TapShield } from './TapShield';

it.each([
  ['what has opened', {}, 300, false],
  ['a button that pays, and has come under the finger, for longer, and pale', { forPayment: true }, 800, true],
])('lies over %s until the page has come to rest', (_, props, ms, isPale) => {
  jest.useFakeTimers();
  const watchers = new Set<() => void>();
  let at = 0;
  const watch = (onScroll: () => void) => {
    watchers.add(onScroll);
    return () => void watchers.delete(onScroll);
  };
  render(
    <PageScrollContext value={{ ...NO_SCROLLING, watch, now: () => at }}>
      <TapShield {...props} />
    </PageScrollContext>,
  );
  const after = (time: number) => act(() => jest.advanceTimersByTime(time));
  for (let moves = 0; moves < 5; moves++) {
    after(200);
    at += 20;
    act(() => {
      for (const onScroll of watchers) onScroll();
    });
  }
  after(ms - 100);
  expect('backgroundColor' in StyleSheet.flatten(screen.root.props.style)).toBe(isPale);
  after(200);
  expect(screen.toJSON()).toBeNull();
  expect(watchers.size).toBe(0);
  jest.useRealTimers();
});
