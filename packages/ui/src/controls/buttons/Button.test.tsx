import { fireEvent, render, screen } from '@testing-library/react-native';
import { Fragment } from 'react';
import { View } from 'react-native';
import { Row } from '../../layout/Row';
import { NO_SCROLLING, PageScrollContext } from '../../surroundings/PageScrollContext';
import { Text } from '../text/Text';
import { Button } from './Button';
import { isTextOnly } from './isTextOnly';

const hidden = { includeHiddenElements: true };

it.each([
  ['ready', {}, 1, 1],
  ['loading', { loading: true }, 0, 1],
  ['disabled', { disabled: true }, 0, 0.45],
  ['disabled and loading', { disabled: true, loading: true }, 0, 0.45],
])('takes taps and says its state: %s', (_, state, taps, opacity) => {
  const onPress = jest.fn();
  render(
    <Button onPress={onPress} {...state}>
      Pay
    </Button>,
  );
  const button = screen.getByRole('button', { name: 'Pay', disabled: taps === 0, busy: 'loading' in state });
  fireEvent.press(button);
  expect(onPress).toHaveBeenCalledTimes(taps);
  expect(button).toHaveStyle(opacity === 1 ? {} : { opacity });
  expect(screen.getByText('Pay')).toBeVisible();
});

it.each([
  ['alone', Fragment],
  ['in a row', Row],
])('says what it waits for, and stays the same button once that is done: %s', (_, Around) => {
  const onPress = jest.fn();
  const form = (waitsFor: string | false) => (
    <Around>
      <Button onPress={onPress} waitsFor={waitsFor}>
        Save place
      </Button>
    </Around>
  );
  const { rerender } = render(form('Choose the place on the map.'));
  const button = screen.getByRole('button', { name: 'Save place', disabled: true });
  expect(screen.getAllByText(/./).map(({ props }) => props.children)).toEqual([
    'Choose the place on the map.',
    'Save place',
  ]);
  expect(button).toHaveProp('accessibilityHint', 'Choose the place on the map.');
  fireEvent.press(button);
  expect(onPress).not.toHaveBeenCalled();

  rerender(form(false));
  expect(screen.queryByText('Choose the place on the map.')).toBeNull();
  expect(screen.getByRole('button', { disabled: false })).toBe(button);
  fireEvent.press(button);
  expect(onPress).toHaveBeenCalledTimes(1);
});

it('warns before a dangerous action, and waits in the place of the warning', () => {
  render(<Button variant="danger">Delete</Button>);
  expect(screen.getByTestId('warning-icon', hidden)).toBeTruthy();
  screen.rerender(
    <Button variant="danger" loading>
      Delete
    </Button>,
  );
  expect(screen.queryByTestId('warning-icon', hidden)).toBeNull();
});

it('draws texts and numbers as one label, and leaves other content alone', () => {
  render(
    <Button size="lg">
      Pay {3} {null}
    </Button>,
  );
  expect(screen.getByText('Pay 3 ')).toHaveStyle({ fontSize: 16, fontWeight: '600' });
  expect(isTextOnly(['a', [1, [false, null]]])).toBe(true);
  expect(isTextOnly(undefined)).toBe(true);
  expect(isTextOnly(['a', <View key="b" />])).toBe(false);

  // Without a label, Android goes on saying "busy" in place of the text.
  expect(screen.getByRole('button')).toHaveProp('accessibilityLabel', 'Pay 3 ');

  render(
    <Button>
      <Text>Wallet</Text>
    </Button>,
  );
  expect(screen.getByText('Wallet')).not.toHaveStyle({ fontWeight: '600' });
});

it('comes into view with what its tap unfolds, not with what something else does', () => {
  const show = jest.fn(() => () => undefined);
  const button = (expanded: boolean) => (
    <PageScrollContext value={{ ...NO_SCROLLING, show }}>
      <Button expanded={expanded} onPress={() => undefined}>
        Past orders
      </Button>
    </PageScrollContext>
  );
  const { rerender } = render(button(false));
  rerender(button(true));
  fireEvent.press(screen.getByRole('button'));
  rerender(button(false));
  expect(show).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('button'));
  rerender(button(true));
  expect(show).toHaveBeenCalledTimes(1);
});
