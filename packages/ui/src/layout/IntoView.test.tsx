import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from '../controls/text/Text';
import { NO_SCROLLING, PageScrollContext } from '../surroundings/PageScrollContext';
import { DrawnAnew, IntoView } from './IntoView';

it('comes into view whenever what it stands for changes, and keeps nothing of the one before', () => {
  const show = jest.fn(() => () => undefined);
  const point = (turn: number) => (
    <PageScrollContext value={{ ...NO_SCROLLING, show }}>
      <DrawnAnew>
        <IntoView on={turn}>
          <Text key={turn}>{`Pickup point ${turn}`}</Text>
        </IntoView>
      </DrawnAnew>
    </PageScrollContext>
  );
  const { rerender } = render(point(0));
  expect(show).not.toHaveBeenCalled();
  for (const turn of [1, 2, 3]) {
    rerender(point(turn));
    expect(show).toHaveBeenCalledTimes(turn);
    // A part that React has lost sight of can only be found in the drawn tree.
    expect(JSON.stringify(screen.toJSON()).match(/Pickup point \d/g)).toEqual([`Pickup point ${turn}`]);
  }
});

it('leaves the page to what stands in front until it is drawn itself', () => {
  const show = jest.fn(() => () => undefined);
  render(
    <PageScrollContext value={{ ...NO_SCROLLING, show }}>
      <IntoView>
        <Text>Not saved.</Text>
      </IntoView>
    </PageScrollContext>,
  );
  const drawn = (width: number) =>
    fireEvent(screen.getByText('Not saved.'), 'layout', { nativeEvent: { layout: { width } } });
  drawn(0);
  expect(show).not.toHaveBeenCalled();
  drawn(320);
  drawn(360);
  expect(show).toHaveBeenCalledTimes(1);
});
