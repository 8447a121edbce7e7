import { fireEvent, render, screen } from '@testing-library/react-native';
import { merchantsTheme } from '../theme/themes';
import { StoreCategoryGrid, storeCategoryColumns } from './StoreCategoryGrid';

it.each([
  [390, 1, 3],
  [390, 1.5, 2],
  [600, 1, 5],
  [1024, 1.3, 6],
  [1440, 1, 8],
  [1440, 1.31, 4],
])('fits a window of %d with letters of %d in %d columns', (width, scale, columns) =>
  expect(storeCategoryColumns(width, scale)).toBe(columns),
);

it('turns its pages, and begins anew with other tiles', () => {
  // The window and the letters of the tests make 3 columns.
  const tiles = Array.from({ length: 30 }, (_, place) => ({ id: `c${place}`, name: `Goods ${place}`, count: place }));
  const grid = (shown: typeof tiles) => (
    <StoreCategoryGrid
      tiles={shown}
      colors={merchantsTheme}
      disabled={false}
      resolveImage={(reference) => reference}
      onOpen={onOpen}
      testID="grid"
      tileTestIDPrefix="tile-"
    />
  );
  const onOpen = jest.fn();
  const { rerender } = render(grid(tiles));
  expect(screen.getByText('1–24 of 30 categories')).toBeTruthy();
  fireEvent.press(screen.getByText('More categories'));
  expect(screen.getByText('25–30 of 30 categories')).toBeTruthy();
  expect(screen.getAllByTestId(/^grid-row-/)).toHaveLength(2);
  fireEvent.press(screen.getByRole('button', { name: 'Goods 29 (29)' }));
  expect(onOpen).toHaveBeenCalledWith('c29');
  rerender(grid([...tiles].reverse()));
  expect(screen.getByText('1–24 of 30 categories')).toBeTruthy();
  rerender(grid(tiles.slice(0, 24)));
  expect(screen.queryByText(/categories/)).toBeNull();
});
