import type { View } from 'react-native';
import { pageScrolling, type Scroller } from './pageScrolling';

const PAGE = { height: 600, content: 3000 };

/** A page that scrolls, with a part at this height of its content. */
function openPage(partAt: number) {
  let at = 0;
  const measured = (top: () => number, height: number) => ({
    measureInWindow: (answer: (x: number, y: number, width: number, height: number) => void) =>
      answer(0, top(), 360, height),
  });
  const scroller = {
    getNativeScrollRef: () => measured(() => 0, PAGE.height),
    getInnerViewRef: () => measured(() => -at, PAGE.content),
    scrollTo: ({ y }: { y: number }) => {
      at = y;
    },
  } as unknown as Scroller;
  const part = measured(() => partAt - at, 80) as unknown as View;
  return { ...pageScrolling({ current: scroller }, 0), part, now: () => at };
}

it('goes back to where its user left it, or to what has appeared meanwhile', () => {
  jest.useFakeTimers({ now: 10_000 });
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
  jest.useRealTimers();
});
