import { fireEvent, render, screen } from '@testing-library/react-native';
import { ThemedText } from '../controls/text/ThemedText';
import { NO_SCROLLING, PageScrollContext } from '../surroundings/PageScrollContext';
import { FoundInView } from './FoundInView';

it('leaves an open card of choices in view until it is closed', () => {
  const show = jest.fn(() => () => undefined);
  const found = (isChoosing: boolean) => (
    <PageScrollContext value={{ ...NO_SCROLLING, show }}>
      <FoundInView search="phones" isFound isChoosing={isChoosing}>
        <ThemedText>Rice</ThemedText>
      </FoundInView>
    </PageScrollContext>
  );
  const { rerender } = render(found(true));
  expect(show).not.toHaveBeenCalled();
  rerender(found(false));
  expect(show).toHaveBeenCalledTimes(1);
  rerender(found(true));
  rerender(found(false));
  expect(show).toHaveBeenCalledTimes(1);
});

it.each([undefined, '', 0])('brings goods into view once for a search, and none without one: %p', (none) => {
  const show = jest.fn(() => () => undefined);
  const found = (search: string | number | undefined, isFound: boolean) => (
    <PageScrollContext value={{ ...NO_SCROLLING, show }}>
      <FoundInView search={search} isFound={isFound}>
        <ThemedText>Rice</ThemedText>
      </FoundInView>
    </PageScrollContext>
  );
  const { rerender } = render(found(none, false));
  const read = (search?: string | number) => {
    for (const isFound of [false, true]) rerender(found(search, isFound));
    fireEvent(screen.getByText('Rice'), 'layout', { nativeEvent: { layout: { width: 320 } } });
  };
  read(none);
  read(none);
  expect(show).not.toHaveBeenCalled();
  read('rice');
  read('rice');
  expect(show).toHaveBeenCalledTimes(1);
  // The user goes one category up, where nothing is listed.
  rerender(found(none, false));
  read('rice');
  expect(show).toHaveBeenCalledTimes(2);
});
