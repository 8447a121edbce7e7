import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { type PropsWithChildren, useContext, useEffect } from 'react';
import { Dimensions, StyleSheet } from 'react-native';
import { Text } from '../controls/text/Text';
import { useBreakpoint, useIsWide } from '../surroundings/breakpoints';
import { GridCellContext } from '../surroundings/GridCellContext';
import { NO_SCROLLING, PageScrollContext } from '../surroundings/PageScrollContext';
import { Covered } from './Covered';
import { Grid } from './Grid';
import { ScreenContainer } from './ScreenContainer';
import { Section } from './Section';
import { type LeftPlace, useLeftPlace } from './useLeftPlace';

const setWindow = (width: number) =>
  act(() => Dimensions.set({ window: { width, height: 800, scale: 2, fontScale: 1 } }));

const Widths = () => <Text>{[useBreakpoint(), useIsWide('wide'), useIsWide()].join(' ')}</Text>;

const Cell = () => <Text>{useContext(GridCellContext) ? 'in a cell' : 'outside'}</Text>;

function Form({ onClose }: { onClose: () => void }) {
  useEffect(() => onClose, [onClose]);
  return <Text>Typed words</Text>;
}

const Broken = () => {
  throw new Error('No price');
};

it('follows the width of the window', () => {
  render(<Widths />);
  for (const [width, text] of [
    [639, 'compact false false'],
    [640, 'medium false false'],
    [700, 'medium true false'],
    [1024, 'expanded true true'],
    [1600, 'xlarge true true'],
  ] as const) {
    setWindow(width);
    expect(screen.getByText(text)).toBeOnTheScreen();
  }
});

it('folds a section away and back', () => {
  render(
    <Section title="Earlier versions" description="Kept for a year" collapsible defaultOpen={false}>
      <Text>Version 1</Text>
    </Section>,
  );
  expect(screen.queryByText('Version 1')).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'Earlier versions, expand', expanded: false }));
  expect(screen.getByText('Version 1')).toBeOnTheScreen();
  expect(screen.getByText('Kept for a year')).toBeOnTheScreen();
  fireEvent.press(screen.getByRole('button', { name: 'Earlier versions, collapse', expanded: true }));
  expect(screen.queryByText('Version 1')).toBeNull();
});

it('is opened from outside without a move of the page, and takes nothing from who is inside', () => {
  const show = jest.fn();
  const close = jest.fn();
  const section = (collapsible: boolean) => (
    <PageScrollContext value={{ ...NO_SCROLLING, show }}>
      <Section title="Parcels" collapsible={collapsible} defaultOpen={false}>
        <Form onClose={close} />
      </Section>
    </PageScrollContext>
  );
  const { rerender } = render(section(true));
  rerender(section(false));
  fireEvent(screen.getByText('Typed words'), 'layout', { nativeEvent: { layout: { width: 300 } } });
  expect(show).not.toHaveBeenCalled();
  rerender(section(true));
  fireEvent.press(screen.getByRole('button', { name: 'Parcels, expand' }));
  close.mockClear();
  rerender(section(false));
  expect(close).not.toHaveBeenCalled();
});

it('comes back to the place where it was covered, once it is as high as before', () => {
  const page = { ...NO_SCROLLING, now: () => 900, goTo: jest.fn() };
  const covered = (isCovered: boolean) => (
    <PageScrollContext value={page}>
      <Covered isCovered={isCovered}>
        <Text>Typed words</Text>
      </Covered>
    </PageScrollContext>
  );
  const drawn = (height: number) =>
    fireEvent(screen.getByText('Typed words', { includeHiddenElements: true }), 'layout', {
      nativeEvent: { layout: { height } },
    });
  const { rerender } = render(covered(false));
  drawn(2000);
  rerender(covered(true));
  expect(screen.queryByText('Typed words')).toBeNull();
  drawn(0);
  rerender(covered(false));
  expect(page.goTo).not.toHaveBeenCalled();
  drawn(2000);
  drawn(2100);
  expect(page.goTo.mock.calls).toEqual([[900, expect.any(Number)]]);
});

it('goes on where a part was left an hour ago at most', () => {
  jest.useFakeTimers();
  const page = { ...NO_SCROLLING, now: () => 900, goTo: jest.fn() };
  const place: LeftPlace = {};
  const wrapper = ({ children }: PropsWithChildren) => <PageScrollContext value={page}>{children}</PageScrollContext>;
  for (const minutes of [0, 59, 60]) {
    jest.advanceTimersByTime(minutes * 60_000);
    renderHook(() => useLeftPlace(place, { isThere: true }), { wrapper }).unmount();
  }
  expect(page.goTo.mock.calls).toEqual([[900, Date.now() - 119 * 60_000]]);
  jest.useRealTimers();
});

it('gives each child of a grid a cell, and none to a child that is not there', () => {
  render(
    <Grid testID="grid">
      {null}
      <Cell />
      {false}
      {[0, '', <Cell key="second" />]}
    </Grid>,
  );
  fireEvent(screen.getByTestId('grid'), 'layout', { nativeEvent: { layout: { width: 700.6 } } });
  const cells = screen.getByTestId('grid').children;
  expect(cells).toHaveLength(2);
  expect(StyleSheet.flatten(cells[1].props.style).width).toBe(344);
  expect(screen.getAllByText('in a cell')).toHaveLength(2);
});

it('pads a screen by the width of the window and keeps its header when it fails', () => {
  const log = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const padding = () => StyleSheet.flatten(screen.getByTestId('screen').props.contentContainerStyle);
  setWindow(400);
  render(
    <ScreenContainer testID="screen" bottomInset={88} header={<Text>Cart</Text>}>
      <Broken />
    </ScreenContainer>,
  );
  expect(padding()).toMatchObject({ padding: 16, paddingBottom: 16 + 24 + 88 });
  expect(screen.getByText('Cart')).toBeOnTheScreen();
  expect(screen.getByText('This screen stopped working')).toBeOnTheScreen();
  setWindow(1024);
  expect(padding()).toMatchObject({ padding: 32 });
  log.mockRestore();
});
