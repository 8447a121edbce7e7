import { act, render, screen } from '@testing-library/react-native';
import { makeScrollWatch, ScrollWatchContext } from '../../surroundings/ScrollWatchContext';
import { TapShield } from './TapShield';

it('lies over what has opened until the page has come to rest', () => {
  jest.useFakeTimers();
  const { watch, scrolled } = makeScrollWatch();
  render(
    <ScrollWatchContext value={watch}>
      <TapShield />
    </ScrollWatchContext>,
  );
  const after = (ms: number) => act(() => jest.advanceTimersByTime(ms));
  for (let moves = 0; moves < 5; moves++) {
    after(200);
    scrolled();
  }
  after(200);
  expect(screen.toJSON()).not.toBeNull();
  after(200);
  expect(screen.toJSON()).toBeNull();
  jest.useRealTimers();
});
