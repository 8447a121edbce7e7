/*
 * Renders the filter card with twenty brands, one of them already chosen, and checks which chips
 * show before and after the list is opened.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { FilterCard } from './FilterCard';

it('begins a long list with a few brands and the chosen one, and shows all when asked', async () => {
  const options = Array.from({ length: 20 }, (_, index) => ({ value: `b${index}`, label: `Brand ${index}` }));
  const filters = [{ key: 'brand', label: 'Brand', type: 'OPTIONS' as const, param: 'brand', options }];
  const choices = { values: { brand: 'b15' }, sort: 'RELEVANCE' };
  const nothing = () => undefined;
  await render(
    <FilterCard
      offered={{ filters, sorts: [] }}
      applied={choices}
      pending={choices}
      onChange={nothing}
      onApply={nothing}
    />,
  );
  const shown = () => screen.getAllByText(/^Brand \d+$/).map(({ props }) => props.children);
  // Places 0 to 5 are the first six, and Brand 15 shows because it is chosen; the other 13 wait
  // behind the button.
  expect(shown()).toEqual([0, 1, 2, 3, 4, 5, 15].map((index) => `Brand ${index}`));
  await fireEvent.press(screen.getByText('See all 20'));
  expect(shown()).toHaveLength(20);
});
