import { fireEvent, render, screen } from '@testing-library/react-native';
import { NO_SCROLLING, PageScrollContext } from '../surroundings/PageScrollContext';
import { CategorySearch } from './CategorySearch';

const PHONES = {
  id: 'phones',
  name: 'Phones & Tablets',
  children: [
    { id: 'smart', name: 'Smartphones', children: [{ id: 'foldable', name: 'Foldable phones' }] },
    { id: 'tablets', name: 'Tablets' },
  ],
};
const MANY = Array.from({ length: 61 }, (_, index) => ({ id: `${index}`, name: `Soap ${index + 1}` }));

const field = () => screen.getByLabelText('Search categories');
const type = (text: string) => fireEvent.changeText(field(), text);
const tap = (name: string) => fireEvent.press(screen.getByText(name));

it('lists the categories of any depth whose name holds the text, each with the way to it', () => {
  const onSelect = jest.fn();
  render(<CategorySearch roots={[PHONES]} onSelect={onSelect} elsewhere="Look in the other markets." />);
  type(' p ');
  expect(screen.queryByText('Smartphones')).toBeNull();

  type(' PHone');
  const texts = screen.getAllByText(/phone|^Category$/i).map(({ props }) => props.children);
  expect(texts).toEqual([
    'Phones & Tablets',
    'Category',
    'Smartphones',
    'Phones & Tablets',
    'Foldable phones',
    'Phones & Tablets › Smartphones',
  ]);
  type('rice');
  expect(screen.getByText('No matching categories')).toBeOnTheScreen();
  screen.getByText('Look in the other markets.');

  type('fold');
  tap('Foldable phones');
  expect(onSelect).toHaveBeenCalledWith(expect.objectContaining({ id: 'foldable' }), [PHONES, PHONES.children[0]]);
  expect(field().props.value).toBe('');
});

it('shows 30 at a time, and a new search from its first page', () => {
  render(<CategorySearch roots={MANY} onSelect={jest.fn()} />);
  const shown = () => screen.queryAllByText(/^Soap/).map(({ props }) => props.children);
  type('soap');
  expect([shown().length, screen.queryByText('Previous categories')]).toEqual([30, null]);
  tap('More categories');
  tap('More categories');
  expect([shown(), screen.queryByText('More categories')]).toEqual([['Soap 61'], null]);

  screen.rerender(<CategorySearch roots={MANY.slice(0, 40)} onSelect={jest.fn()} />);
  expect(shown()).toHaveLength(10);
  tap('Soap 40');
  type('soap');
  expect(shown()[0]).toBe('Soap 1');
});

it('brings what it finds into view, above the keyboard', () => {
  const show = jest.fn(() => () => undefined);
  render(
    <PageScrollContext value={{ ...NO_SCROLLING, show }}>
      <CategorySearch roots={MANY} onSelect={jest.fn()} />
    </PageScrollContext>,
  );
  type('soap 61');
  fireEvent(screen.getByText('Soap 61'), 'layout', { nativeEvent: { layout: { width: 320 } } });
  expect(show).toHaveBeenCalledTimes(1);
});
