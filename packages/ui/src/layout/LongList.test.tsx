import { fireEvent, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { Text } from '../controls/text/Text';
import { PageScroll } from '../surroundings/PageScroll';
import { LongList } from './LongList';

const ROWS = Array.from({ length: 200 }, (_, index) => `Order ${index + 1}`);
const shown = () => screen.getAllByText(/^Order/).map(({ props }) => props.children);

it('draws the same rows as before when its screen was covered for a while', () => {
  jest.spyOn(View.prototype, 'measureInWindow').mockImplementation((done) => done(0, 0, 400, 20_000));
  render(<LongList rows={ROWS} keyOf={String} renderRow={(row) => <Text>{row}</Text>} rowHeight={88} />);
  const layOut = (height: number) => {
    for (const row of screen.getAllByText(/^Order/)) fireEvent(row, 'layout', { nativeEvent: { layout: { height } } });
    screen.rerender(
      <LongList rows={[...ROWS]} keyOf={String} renderRow={(row) => <Text>{row}</Text>} rowHeight={88} />,
    );
  };
  layOut(100);
  const before = shown();
  expect(before.length).toBeLessThan(ROWS.length);
  layOut(0);
  expect(shown()).toEqual(before);
});

it.each([
  ['high', 300, 5],
  ['low', 88, 8],
])('begins with no more %s rows than the window holds', (_, rowHeight, count) => {
  jest.spyOn(View.prototype, 'measureInWindow').mockImplementation(() => undefined);
  render(<LongList rows={ROWS} keyOf={String} renderRow={(row) => <Text>{row}</Text>} rowHeight={rowHeight} />);
  expect(shown()).toHaveLength(count);
});

it('draws its rows as soon as what stood above them has gone, without a scroll', () => {
  let top = 5000;
  jest.spyOn(View.prototype, 'measureInWindow').mockImplementation((done) => done(0, top, 400, 20_000));
  render(
    <PageScroll testID="page">
      <LongList rows={ROWS} keyOf={String} renderRow={(row) => <Text>{row}</Text>} rowHeight={88} />
    </PageScroll>,
  );
  expect(screen.queryByText('Order 1')).toBeNull();
  top = 300;
  fireEvent(screen.getByTestId('page'), 'contentSizeChange', 400, 21_000);
  screen.getByText('Order 1');
});
