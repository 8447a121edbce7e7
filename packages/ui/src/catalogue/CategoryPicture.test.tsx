import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { StyleSheet, Text } from 'react-native';
import { CategoryPicture } from './CategoryPicture';
import { CategoryPicturesProvider } from './CategoryPicturesProvider';

const PACKAGED = 7;
const DEFAULT = '/category-images/nodes/rice.webp';

const picture = (props: Partial<ComponentProps<typeof CategoryPicture>> = {}) => (
  <CategoryPicturesProvider
    lookup={(id) => (id === 'rice' ? { source: PACKAGED, defaultPath: DEFAULT } : undefined)}
    baseUrl={() => 'https://api.test/'}
  >
    <CategoryPicture node={{ id: 'rice' }} fallback={<Text>No picture</Text>} {...props} />
  </CategoryPicturesProvider>
);
const images = () => screen.UNSAFE_queryAllByType('Image' as never);
const shown = () => images().map(({ props: { source } }) => source.uri ?? source);
const fail = (index: number) => fireEvent(images()[index] ?? screen.root, 'error');

it.each([
  ['the default picture at the server again', DEFAULT, [PACKAGED]],
  ['the same with its full address', `https://api.test${DEFAULT}`, [PACKAGED]],
  ['none', ' ', [PACKAGED]],
  ['another picture', '/rice.png', [PACKAGED, 'https://api.test/rice.png']],
  ['one without a scheme', '//cdn.test/rice.png', [PACKAGED, '//cdn.test/rice.png']],
])('the server names %s', (_, image_url, expected) => {
  render(picture({ node: { id: 'rice', image_url } }));
  expect(shown()).toEqual(expected);
});

it('keeps the packaged picture when the server one fails, and goes on to the server when the packaged one does', () => {
  const node = { id: 'rice', image_url: '/rice.png', image_fallback_url: '/grain.png' };
  render(picture({ node }));
  fail(1);
  expect(shown()).toEqual([PACKAGED]);

  fail(0);
  expect(shown()).toEqual(['https://api.test/rice.png']);
  fail(0);
  expect(shown()).toEqual(['https://api.test/grain.png']);
  fail(0);
  expect(screen.getByText('No picture')).toBeOnTheScreen();

  screen.rerender(picture({ node, retryKey: 1 }));
  expect(shown()).toEqual([PACKAGED, 'https://api.test/rice.png']);
});

it('shows the fallback at once for a node without any picture', () => {
  render(picture({ node: { id: 'unknown', image_url: ' ', image_fallback_url: null } }));
  expect(screen.getByText('No picture')).toBeOnTheScreen();
});

it('hides the packaged picture under a loaded one, and shows it again when the next one does not load', () => {
  const isHidden = () => StyleSheet.flatten(images()[0]?.props.style).opacity === 0;
  render(picture({ node: { id: 'rice', image_url: '/rice.png' } }));
  expect(isHidden()).toBe(false);
  fireEvent(images()[1] ?? screen.root, 'load');
  expect(isHidden()).toBe(true);

  screen.rerender(picture({ node: { id: 'rice', image_url: '/gone.png' } }));
  expect(isHidden()).toBe(false);
});
