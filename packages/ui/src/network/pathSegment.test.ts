import { pathSegment } from './pathSegment';

it('keeps an id within its segment, and refuses one that would lead elsewhere', () => {
  expect([pathSegment('a/../b?c'), pathSegment(7)]).toEqual(['a%2F..%2Fb%3Fc', '7']);
  for (const id of ['', '.', '..']) expect(() => pathSegment(id)).toThrow('This link is not valid.');
});
