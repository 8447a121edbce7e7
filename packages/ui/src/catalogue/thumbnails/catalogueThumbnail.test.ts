/*
 * Checks the category picture lookup from both sides: a slug in the table gives a source with its
 * matching path, and a slug outside it gives undefined.
 */
import { catalogueThumbnail } from './catalogueThumbnail';

it('has a picture for a known category only', () => {
  // The source is whatever the asset `require` yields in the test setup, so `expect.anything()`
  // asks only that it is neither null nor undefined. The path is compared in full because it is
  // built from the slug itself, with a `.webp` ending although the bundled file is a `.jpg`.
  expect(catalogueThumbnail('animal-feeds--fish-feeds')).toEqual({
    source: expect.anything(),
    defaultPath: '/category-images/nodes/animal-feeds--fish-feeds.webp',
  });
  // `toString` is a name that plain objects inherit from `Object.prototype`. Indexing the table
  // without the `Object.hasOwn` check would find that inherited function, call it and return an
  // entry for a category that does not exist.
  expect([catalogueThumbnail('toString'), catalogueThumbnail('')]).toEqual([undefined, undefined]);
});
