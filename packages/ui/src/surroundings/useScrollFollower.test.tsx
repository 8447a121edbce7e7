import { act, render, renderHook, screen } from '@testing-library/react-native';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { PageScroll } from './PageScroll';
import { useScrollFollower } from './useScrollFollower';

// The real scroll view, since it decides who gets a tap.
jest.mock('react-native/Libraries/Components/ScrollView/ScrollView', () =>
  jest.requireActual('react-native/Libraries/Components/ScrollView/ScrollView'),
);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('tells where a swipe has ended, and of few places on the way', async () => {
  const told: number[] = [];
  const { result } = await renderHook(() => useScrollFollower(({ contentOffset }) => told.push(contentOffset.y)));
  for (let y = 10; y <= 100; y += 10) {
    result.current.onScroll({ nativeEvent: { contentOffset: { x: 0, y } } } as NativeSyntheticEvent<NativeScrollEvent>);
    jest.advanceTimersByTime(16);
  }
  jest.advanceTimersByTime(64);
  expect(told).toEqual([10, 40, 80, 100]);
});

it('leaves taps to the page after a swipe on it, while it glided, was the way back', () => {
  render(<PageScroll testID="page" />);
  const page = screen.getByTestId('page');
  const later = () => act(() => jest.advanceTimersByTime(10_000));
  later();
  // If it is asked to, Android tells that the page glides, but not that it has stopped, if the phone takes that swipe.
  if (page.props.sendMomentumEvents) act(() => page.props.onMomentumScrollBegin({ nativeEvent: {} }));
  later();
  expect(page.props.onStartShouldSetResponderCapture({ target: {} })).toBe(false);
});
