import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { View } from 'react-native';
import { Button } from './buttons/Button';
import { useTappedAgain } from './sameTap';
import { Text } from './text/Text';

/** A tap at a place and time; without them it comes from a key or a screen reader. */
const tap = (label: string, touch: { at?: number; y?: number } = {}) => {
  const { at, y = 100 } = touch;
  const nativeEvent = at === undefined ? {} : { pageX: 200, pageY: y, timestamp: at };
  fireEvent.press(screen.getByRole('button', { name: label }), { nativeEvent });
};

const Answer = () => <Text>{`Not saved. Tapped again: ${useTappedAgain()}`}</Text>;

function Extra() {
  const [isChosen, choose] = useState(false);
  return (
    <Button selected={isChosen} onPress={() => choose(!isChosen)}>
      Egg
    </Button>
  );
}

it('ignores the second tap of a double tap that hits another control', () => {
  const taps: string[] = [];
  const button = (label: string) => <Button onPress={() => taps.push(label)}>{label}</Button>;
  const { rerender } = render(button('Show PIN'));
  const shows = (label: string) => rerender(button(label));

  tap('Show PIN', { at: 10_000 });
  tap('Show PIN', { at: 10_100 });
  expect(taps.splice(0)).toEqual(['Show PIN', 'Show PIN']);

  shows('Hide PIN');
  tap('Hide PIN', { at: 10_400 });
  tap('Hide PIN', { at: 10_700 });
  expect(taps).toEqual([]);
  tap('Hide PIN', { at: 11_200 });
  expect(taps.splice(0)).toEqual(['Hide PIN']);

  shows('Pay');
  tap('Pay', { at: 11_300, y: 160 });
  shows('Close');
  tap('Close');
  expect(taps).toEqual(['Pay', 'Close']);
});

it('turns nothing off by the second tap of a double tap', () => {
  render(<Extra />);
  tap('Egg', { at: 20_000 });
  tap('Egg', { at: 20_200 });
  expect(screen.getByRole('button')).toBeSelected();
  tap('Egg', { at: 20_700 });
  expect(screen.getByRole('button')).not.toBeSelected();
});

it('is the same control after it has told of its work', () => {
  const page = (busy: boolean, isAnswered = true) => (
    <View>
      <Button loading={busy} onPress={() => undefined}>
        {busy ? 'Saving…' : 'Save'}
      </Button>
      {isAnswered && <Answer />}
    </View>
  );
  const { rerender } = render(page(false, false));
  tap('Save');
  rerender(page(true, false));
  rerender(page(false));
  for (const times of [1, 2]) {
    tap('Save');
    rerender(page(true));
    rerender(page(false));
    expect(screen.getByText(/^Not saved/)).toHaveTextContent(`Not saved. Tapped again: ${times}`);
  }
});
