import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { CataloguePhoto } from './CataloguePhoto';
import { CategoryPicturesProvider } from './CategoryPicturesProvider';

const PACKAGED = { rice: 7, grain: 8 };
const defaultOf = (id: string) => `/category-images/nodes/${id}.webp`;
const AT = 'https://api.test';

const photo = (node: ComponentProps<typeof CataloguePhoto>['node']) => (
  <CategoryPicturesProvider
    lookup={(id) => (id in PACKAGED ? { source: PACKAGED[id as 'rice'], defaultPath: defaultOf(id) } : undefined)}
    baseUrl={() => `${AT}/`}
  >
    <CataloguePhoto node={node} />
  </CategoryPicturesProvider>
);
const images = () => screen.UNSAFE_queryAllByType('Image' as never);
const shown = () => images().map(({ props: { source } }) => source.uri ?? source);
const fail = (index = 0) => fireEvent(images()[index] ?? screen.root, 'error');

it.each([
  ['its own', { id: 'rice' }, [7]],
  ['that of the category that stands for it', { id: 'rice', imageCategoryId: 'grain' }, [8]],
  ["the same in a node of the server's trees", { id: 'group', image_category_id: 'grain' }, [8]],
  ['its own where the other has none', { id: 'rice', imageCategoryId: 'unknown' }, [7]],
  ['its own, which the server only repeats', { id: 'rice', image_url: defaultOf('rice') }, [7]],
  ['the same with the full address', { id: 'rice', image_url: AT + defaultOf('rice') }, [7]],
  ["the server's over its own", { id: 'rice', image_url: '/rice.png' }, [7, `${AT}/rice.png`]],
])('shows %s', (_, node, expected) => {
  render(photo(node));
  expect(shown()).toEqual(expected);
});

it('goes from one picture to the next until it has to say that there is none', () => {
  const node = { id: 'rice', image_url: '/rice.png', image_fallback_url: '/rice.png' };
  render(photo(node));
  fail(1);
  expect(shown()).toEqual([7]);
  fail();
  expect(shown()).toEqual([`${AT}/rice.png`]);
  fail();
  expect(shown()).toEqual([AT + defaultOf('rice')]);
  fail();
  expect(screen.getByText('Picture unavailable')).toBeOnTheScreen();

  screen.rerender(photo({ ...node, image_url: '/new.png' }));
  expect(shown()).toEqual([7, `${AT}/new.png`]);
  screen.rerender(photo({ id: 'unknown', image_url: ' ' }));
  expect(screen.getByText('Picture unavailable')).toBeOnTheScreen();
});
