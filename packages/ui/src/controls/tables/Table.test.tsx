import { fireEvent, render, screen } from '@testing-library/react-native';
import { Table } from './Table';
import type { TableColumn } from './tableColumn';

interface Fruit {
  name: string;
  price: number;
}

const FRUITS: Fruit[] = [
  { name: 'Mango', price: 10 },
  { name: 'Apple', price: 9 },
  { name: 'Banana', price: 10 },
];
const COLUMNS: TableColumn<Fruit>[] = [
  { key: 'name', header: 'Name', render: ({ name }) => name, sortValue: ({ name }) => name },
  { key: 'price', header: 'Price', render: ({ price }) => price, sortValue: ({ price }) => price, align: 'right' },
];

const names = () => screen.getAllByTestId(/^table-row-/).map((row) => row.props.testID.slice('table-row-'.length));
const layOut = (width: number) =>
  fireEvent(screen.getByTestId('fruits'), 'layout', { nativeEvent: { layout: { width } } });
const table = (cardBelow?: number) => (
  <Table testID="fruits" columns={COLUMNS} rows={FRUITS} rowKey={({ name }) => name} cardBelow={cardBelow} />
);

it('sorts by the header that was tapped, and keeps equal rows in their order', () => {
  render(table());
  const steps: [string, string, string[]][] = [
    ['Price', 'Price ↑', ['Apple', 'Mango', 'Banana']],
    ['Price ↑', 'Price ↓', ['Mango', 'Banana', 'Apple']],
    ['Price ↓', 'Price ↑', ['Apple', 'Mango', 'Banana']],
    ['Name', 'Name ↑', ['Apple', 'Banana', 'Mango']],
  ];
  for (const [tapped, header, order] of steps) {
    fireEvent.press(screen.getByRole('button', { name: tapped }));
    expect(screen.getByRole('button', { name: header })).toBeVisible();
    expect(names()).toEqual(order);
  }
  expect(screen.getByText('Price')).toBeVisible();
  layOut(300);
  expect(names()).toEqual(['Apple', 'Banana', 'Mango']);
});

it.each([
  [639.9, undefined, 'cards'],
  [640, undefined, 'columns'],
  [100, 0, 'columns'],
  [5000, 751, 'cards'], // the test window is 750 wide
])('%d px wide with cards below %s shows %s', (width, cardBelow, form) => {
  render(table(cardBelow));
  layOut(width);
  expect(screen.queryAllByRole('button')).toHaveLength(form === 'cards' ? 0 : 2);
});
