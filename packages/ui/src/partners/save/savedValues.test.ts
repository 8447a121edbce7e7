import { withStored } from './savedValues';

const bike = (plate: string, key?: string) => ({ ...(key && { key }), plate });
const [a, b] = [bike('UMA', 'a'), bike('UMB', 'b')];

it.each([
  ['both have added one', { mine: [a, bike('mine')], now: [a, bike('theirs', 'c')] }, ['UMA', 'mine', 'theirs']],
  [
    'both have added the first one',
    { before: [], mine: [bike('mine')], now: [bike('theirs', 'c')] },
    ['mine', 'theirs'],
  ],
  ['somebody else has removed one', { before: [a, b], mine: [a, b, bike('mine')], now: [b] }, ['UMB', 'mine']],
  [
    'it was removed there and edited here',
    { before: [a, b], mine: [a, bike('edited', 'b')], now: [a] },
    ['UMA', 'edited'],
  ],
  ['it was removed here', { before: [a, b], mine: [a], now: [a, b, bike('theirs', 'c')] }, ['UMA', 'theirs']],
  [
    'its save got no answer',
    { mine: [a, bike('mine')], tried: [a, bike('mine')], now: [bike('UMA2', 'a'), bike('mine', 'c')] },
    ['UMA2', 'mine'],
  ],
  [
    'it was edited after a save without an answer',
    { tried: [a, bike('mine')], mine: [a, bike('edited')], now: [a, bike('mine', 'c')] },
    ['UMA', 'edited'],
  ],
])(
  'keeps each vehicle of a company once where %s',
  (_, {
    before = [a],
    mine,
    now,
    tried,
  }: { before?: object[]; mine: object[]; now: object[]; tried?: object[] }, plates) => {
    expect(withStored(mine, { sent: before, stored: now, tried: [tried] })).toMatchObject(
      plates.map((plate) => ({ plate })),
    );
  },
);
