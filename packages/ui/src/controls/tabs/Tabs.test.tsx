import { fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { Tabs } from './Tabs';

const tabs = (count: number) =>
  Array.from({ length: count }, (_, index) => ({ key: `k${index}`, label: `Tab ${index}`, count: 998 + index }));

it('lists all sections from the seventh tab on', () => {
  const onChange = jest.fn();
  const { rerender } = render(<Tabs testID="parts" tabs={tabs(6)} active="k2" onChange={onChange} />);
  expect(screen.queryByTestId('parts-all')).toBeNull();
  expect(screen.getByRole('tab', { name: 'Tab 2, 1000', selected: true })).toHaveTextContent('Tab 2999+');
  expect(screen.getByRole('tab', { name: 'Tab 1, 999' })).toHaveTextContent('Tab 1999');

  rerender(<Tabs testID="parts" tabs={tabs(7)} active="k2" onChange={onChange} />);
  fireEvent.press(screen.getByRole('button', { name: 'All sections (7). Current: Tab 2' }));
  expect(screen.getByText('1000')).toBeVisible();
  fireEvent.press(screen.getByRole('button', { name: /^Tab 2/ }));
  expect(onChange.mock.calls).toEqual([['k2']]);
  expect(screen.queryByText('All sections')).toBeNull();
});

it('brings the active tab into view, whichever is laid out first, and then leaves the strip to the user', () => {
  const scrollTo = jest.spyOn(ScrollView.prototype, 'scrollTo').mockImplementation();
  const strip = (active: string) => <Tabs testID="parts" tabs={tabs(3)} active={active} onChange={jest.fn()} />;
  const layOut = (element: ReturnType<typeof screen.getByTestId>, layout: object) =>
    fireEvent(element, 'layout', { nativeEvent: { layout } });
  const { rerender } = render(strip('k2'));
  layOut(screen.getByTestId('parts'), { width: 300 });
  layOut(screen.getByRole('tab', { name: /^Tab 2/ }), { x: 500 });
  expect(scrollTo.mock.calls).toEqual([[{ x: 400, animated: false }]]);
  layOut(screen.getByRole('tab', { name: /^Tab 2/ }), { x: 510 });
  layOut(screen.getByRole('tab', { name: /^Tab 0/ }), { x: 0 });
  expect(scrollTo).toHaveBeenCalledTimes(1);
  rerender(strip('k0'));
  expect(scrollTo).toHaveBeenLastCalledWith({ x: 0, animated: false });
});
