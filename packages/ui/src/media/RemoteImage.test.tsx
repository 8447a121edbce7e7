import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet, Text } from 'react-native';
import { operationsTheme } from '../theme/themes';
import { imageAddresses, RemoteImage } from './RemoteImage';

it.each([
  ['a server path', { uri: '/a.png', baseUrl: 'https://api.test/' }, ['https://api.test/a.png']],
  ['a path without a base', { uri: '/a.png' }, ['/a.png']],
  ['an address without a scheme', { uri: '//cdn.test/a.png', baseUrl: 'https://api.test' }, ['//cdn.test/a.png']],
  ['a blank first address', { uri: '  ', fallbackUri: ' https://b.test/b.png ' }, ['https://b.test/b.png']],
  [
    'twice the same',
    { uri: '/a.png', fallbackUri: 'https://a.test/a.png', baseUrl: 'https://a.test' },
    ['https://a.test/a.png'],
  ],
])('addresses of %s', (_, source, addresses) => expect(imageAddresses(source)).toEqual(addresses));

const picture = (retryKey?: unknown) => (
  <RemoteImage
    testID="photo"
    uri="https://a.test/1.png"
    fallbackUri="https://a.test/2.png"
    retryKey={retryKey}
    fallback={<Text>No photo</Text>}
  />
);
const shown = () => screen.getByTestId('photo').props.source.uri;

it('fills its place until it has come, unless with a colour of its own', () => {
  const fill = () => StyleSheet.flatten(screen.getByTestId('photo').props.style).backgroundColor;
  const { rerender } = render(picture());
  expect(fill()).toBe(operationsTheme.neutralBg);
  fireEvent(screen.getByTestId('photo'), 'load');
  expect(fill()).toBeUndefined();
  rerender(<RemoteImage testID="photo" uri="https://a.test/2.png" style={{ backgroundColor: 'transparent' }} />);
  expect(fill()).toBe('transparent');
});

it('goes on to the next address, then to the fallback, and starts again with a new retry key', () => {
  render(picture({ at: 1 }));
  const lateReport = screen.getByTestId('photo').props.onError;
  fireEvent(screen.getByTestId('photo'), 'error');
  act(() => lateReport());
  expect(shown()).toBe('https://a.test/2.png');

  fireEvent(screen.getByTestId('photo'), 'error');
  expect(screen.getByText('No photo')).toBeOnTheScreen();

  screen.rerender(picture({ at: 1 }));
  expect(screen.getByText('No photo')).toBeOnTheScreen();
  screen.rerender(picture({ at: 2 }));
  expect(shown()).toBe('https://a.test/1.png');
});
