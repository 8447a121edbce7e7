import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import { KeyValueList } from './KeyValueList';
import { ListGroup } from './ListGroup';
import { ListRow } from './ListRow';

it('draws lines only between the rows that are there', () => {
  render(
    <ListGroup>
      {0}
      <ListRow title="First" />
      {false}
      <ListRow title="Second" />
    </ListGroup>,
  );
  const rowLineRow = Array(3).fill(expect.anything());
  expect(screen.toJSON()).toMatchObject({ children: [{ children: rowLineRow }] });
});

it('lets only active rows be pressed', () => {
  const onPress = jest.fn();
  render(
    <ListGroup>
      <ListRow title="Orders" subtitle="" meta={0} onPress={onPress} />
      <ListRow title="Payouts" onPress={onPress} disabled />
      <ListRow title="Delivery" selected />
    </ListGroup>,
  );
  const rows = screen.getAllByRole('link');
  expect(rows).toHaveLength(2);
  for (const row of rows) fireEvent.press(row);
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(screen.getByText('0')).toBeOnTheScreen();
});

it.each([
  [639, undefined, '100%'],
  [640, undefined, undefined],
  [1280, 1, '100%'],
  [320, 2, undefined],
] as const)('in a window of %i px with columns %p gives a fact the width %p', (width, columns, expected) => {
  act(() => Dimensions.set({ window: { width, height: 800, scale: 2, fontScale: 1 } }));
  const items = [
    { label: 'Returns', value: 0, testID: 'fact' },
    { label: 'Phone', value: '' },
  ];
  render(<KeyValueList items={items} columns={columns} />);
  expect(screen.getByTestId('fact')).toHaveStyle({ width: expected });
  expect(screen.getByText('0')).toBeOnTheScreen();
  expect(screen.getByText('—')).toBeOnTheScreen();
});
