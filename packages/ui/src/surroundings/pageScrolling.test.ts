import type { View } from 'react-native';
import type { Scroller } from './heldPlace';
import { pageScrolling } from './pageScrolling';

const ROOM = 600;

/** A page that scrolls, with a part at this height of its content. */
function openPage(partAt: number) {
  let at = 0;
  const content = { height: 3000, drawn: 3000 };
  const part = { at: partAt };
  const measured = (top: () => number, height: () => number, children: View[] = []) =>
    ({
      children,
      isConnected: true,
      getBoundingClientRect: () => ({ top: top(), height: height(), bottom: top() + height() }),
      measureInWindow: (answer: (x: number, y: number, width: number, height: number) => void) =>
        answer(0, top(), 360, height()),
    }) as unknown as View;
  const partView = measured(
    () => part.at - at,
    () => 80,
  );
  const page = measured(
    () => 0,
    () => ROOM,
  );
  const inner = measured(
    () => -at,
    () => content.height,
    [partView],
  );
  const scroller = {
    getNativeScrollRef: () => page,
    getInnerViewRef: () => inner,
    scrollTo: ({ y }: { y: number }) => {
      at = Math.min(y, content.drawn - ROOM);
      scrolling.onMove(at);
    },
  } as unknown as Scroller;
  const scrolling = pageScrolling({ current: scroller }, 0);
  return {
    ...scrolling,
    part: partView,
    now: () => at,
    /** So much appears above the part; Android draws it a little later. */
    grow: (by: number) => {
      part.at += by;
      content.height += by;
      scrolling.onResize();
      setTimeout(() => Object.assign(content, { drawn: content.height }), 20);
    },
  };
}

beforeEach(() => jest.useFakeTimers({ now: 10_000 }));
afterEach(() => jest.useRealTimers());

it('goes back to where its user left it, or to what has appeared meanwhile', () => {
  const { page, part, now } = openPage(2000);
  page.show(part);
  const shownAt = now();
  expect(shownAt).toBeGreaterThan(1400);
  // That was before the page was covered.
  page.goTo(300, 11_000);
  expect(now()).toBe(300);

  jest.setSystemTime(12_000);
  page.show(part);
  page.goTo(300, 11_000);
  expect(now()).toBe(shownAt);
});

it.each([
  ['half-way', 1000, 1100],
  ['at its end, which is drawn later', 2400, 2500],
  ['at the top, where people see what is new', 0, 0],
])('holds what is in view %s', (_, from, to) => {
  const { page, now, grow } = openPage(from + 40);
  page.goTo(from);
  jest.advanceTimersByTime(300);
  grow(100);
  jest.advanceTimersByTime(300);
  expect(now()).toBe(to);
});

it('leaves a page alone that moves, and holds what its user has gone to', () => {
  const { page, now, grow, onDrag } = openPage(1040);
  page.goTo(1000);
  jest.advanceTimersByTime(300);
  onDrag();
  grow(100);
  expect(now()).toBe(1000);
  jest.advanceTimersByTime(300);
  grow(100);
  expect(now()).toBe(1100);
});
