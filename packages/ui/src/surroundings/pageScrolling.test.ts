import type { View } from 'react-native';
import type { Scroller } from './heldPlace';
import { pageScrolling } from './pageScrolling';

const ROOM = 600;

/** A page that scrolls, with a part at this height of its content. As on Android, each step is done a little later. */
function openPage(partAt: number) {
  let at = 0;
  const content = { height: 3000, drawn: 3000 };
  const part = { at: partAt };
  const room = { height: ROOM };
  const measured = (top: () => number, height: () => number, children: View[] = []) =>
    ({
      children,
      isConnected: true,
      getBoundingClientRect: () => ({ top: top(), height: height(), bottom: top() + height() }),
      measureInWindow: (answer: (x: number, y: number, width: number, height: number) => void) =>
        answer(0, top(), 360, height()),
    }) as unknown as View;
  const partBelow = (top: () => number) =>
    measured(
      () => top() - at,
      () => 80,
    );
  const partView = partBelow(() => part.at);
  const parts = [partView];
  const page = measured(
    () => 0,
    () => room.height,
  );
  const inner = measured(
    () => -at,
    () => content.height,
    parts,
  );
  const scroller = {
    getNativeScrollRef: () => page,
    getInnerViewRef: () => inner,
    scrollTo: ({ y }: { y: number }) =>
      setTimeout(() => {
        const before = at;
        at = Math.min(y, content.drawn - ROOM);
        if (at !== before) scrolling.onMove(at);
      }, 10),
  } as unknown as Scroller;
  const scrolling = pageScrolling({ current: scroller }, 0);
  return {
    ...scrolling,
    part: partView,
    parts,
    partAt: (top: number) => partBelow(() => top),
    /** Where the page has come to rest. */
    now: () => {
      jest.advanceTimersByTime(400);
      return at;
    },
    /** The phone itself scrolls, and tells of it later. */
    shift: (by: number) => {
      at += by;
    },
    /** Gives the window another height. */
    turn: (height: number) => {
      room.height = height;
      scrolling.onTurn();
    },
    /** Adds so much height above the part, or elsewhere. Android draws it a little later. */
    grow: (by: number, isAbove = true) => {
      if (isAbove) part.at += by;
      content.height += by;
      scrolling.onResize();
      setTimeout(() => {
        content.drawn = content.height;
        // A page that gets shorter goes back to its end by itself.
        if (at <= content.drawn - ROOM) return;
        at = content.drawn - ROOM;
        scrolling.onMove(at);
      }, 20);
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
  // The part was shown before the user left the page.
  page.goTo(300, 11_000);
  expect(now()).toBe(300);

  jest.setSystemTime(12_000);
  page.show(part);
  page.goTo(300, 11_000);
  expect(now()).toBe(shownAt);
});

it.each([
  ['has been covered', 550, 46],
  ['was out of sight already', 700, 0],
])('goes down a little for a part that %s', (_, partAt, to) => {
  const { page, part, now } = openPage(partAt);
  page.show(part, { comesLate: true, atMost: 100 });
  expect(now()).toBe(to);
});

it('goes back to a place that is drawn later', () => {
  const { page, now, grow } = openPage(100);
  grow(1000, false);
  page.goTo(3300);
  expect(now()).toBe(3300);
});

it.each([
  ['half-way', 1000, 1100],
  ['at its end, which is drawn later', 2400, 2500],
  ['at the top, where people see what is new', 0, 0],
  ['below a photo that fills the upper half', 1000, 1100, 400],
])('holds what is in view %s', (_, from, to, below = 40) => {
  const { page, now, grow } = openPage(from + below);
  page.goTo(from);
  expect(now()).toBe(from);
  grow(100);
  expect(now()).toBe(to);
});

it('does not follow what remains at the lower edge while the page above it is another one', () => {
  const { page, now, grow, parts, partAt } = openPage(1400);
  const replaced = partAt(1040);
  parts.unshift(replaced);
  page.goTo(1000);
  expect(now()).toBe(1000);
  Object.assign(replaced, { isConnected: false });
  grow(900);
  expect(now()).toBe(1000);
});

it('leaves a page alone that moves, and holds what its user has gone to', () => {
  const { page, now, grow, onDrag } = openPage(1040);
  page.goTo(1000);
  expect(now()).toBe(1000);
  onDrag();
  grow(100);
  expect(now()).toBe(1000);
  grow(100);
  expect(now()).toBe(1100);
});

it.each(['before', 'after'])('lets the phone show the end of a field, %s it tells that the field grows', (when) => {
  const { page, now, grow, shift, onMove } = openPage(1040);
  page.goTo(1000);
  expect(now()).toBe(1000);
  if (when === 'before') shift(24);
  grow(24, false);
  if (when === 'after') shift(24);
  onMove(1024);
  expect(now()).toBe(1024);
});

it('shows what a tap opens above all that is in view', () => {
  const { page, now, grow, partAt } = openPage(1040);
  page.goTo(1000);
  expect(now()).toBe(1000);
  grow(80);
  page.show(partAt(1030));
  expect(now()).toBeLessThan(1030);
});

it.each([
  ['down to what comes late', 1700, 1196],
  ['not up to it', 900, 1000],
])('takes its user %s', (_, top, to) => {
  const { page, now, partAt } = openPage(1040);
  page.goTo(1000);
  expect(now()).toBe(1000);
  page.show(partAt(top), { comesLate: true });
  expect(now()).toBe(to);
});

it.each([
  ['nothing', 300, 280, 1000],
  ['what a tap has unfolded at the lower edge', 500, 280, 1196],
  ['what has opened above all that is in view, to its end', -100, 550, 866],
])('brings %s into view below a part', (_, top, reach, to) => {
  const { page, now, partAt } = openPage(1040);
  page.goTo(1000);
  expect(now()).toBe(1000);
  page.show(partAt(1000 + top), { reach });
  expect(now()).toBe(to);
});

it('does not take its user back down to what came late above them', () => {
  const { page, now, shift, onMove, grow, partAt } = openPage(40);
  page.goTo(1000);
  expect(now()).toBe(1000);
  page.show(partAt(900), { comesLate: true });
  shift(-1000);
  onMove(0);
  grow(24, false);
  expect(now()).toBe(0);
});

it('shows what a tap opens right after all in view was replaced, and the page was short for a moment', () => {
  const { page, now, grow, parts, partAt } = openPage(1540);
  page.goTo(1500);
  expect(now()).toBe(1500);
  Object.assign(parts[0] as View, { isConnected: false });
  grow(-2400);
  jest.advanceTimersByTime(50);
  grow(400, false);
  jest.advanceTimersByTime(50);
  page.show(partAt(900));
  expect(now()).toBe(396);
});

it.each([
  ['keeps what was shown last in view', 0, 996],
  ['stays where its user has scrolled to', 40, 740],
])('%s when the window gets lower', (_, scrolled, to) => {
  const { page, now, turn, shift, onMove, partAt } = openPage(740);
  page.goTo(700);
  expect(now()).toBe(700);
  page.show(partAt(1200));
  expect(now()).toBe(700);
  jest.advanceTimersByTime(60_000);
  shift(scrolled);
  onMove(700 + scrolled);
  turn(300);
  expect(now()).toBe(to);
});

it('tells only lists when the page changes its size, since a shield waits until it rests', () => {
  const { page, grow, onMove } = openPage(40);
  const [list, shield] = [jest.fn(), jest.fn()];
  page.watch(list, true);
  page.watch(shield);
  grow(100, false);
  expect([list, shield].map(({ mock }) => mock.calls.length)).toEqual([1, 0]);
  onMove(10);
  expect([list, shield].map(({ mock }) => mock.calls.length)).toEqual([2, 1]);
});
