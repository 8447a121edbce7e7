import { BORDER, LAKES } from '../samples/mapLines';
import type { Point } from '../samples/mapPlaces';
import { WARD_PLACES } from '../samples/wardPoints';
import { ALL_PICKUP_POINTS } from '../services/shopping/pickupPoints';
import { testSandbox } from '../testWorld';

let sandbox: Awaited<ReturnType<typeof testSandbox>>;
beforeAll(async () => {
  sandbox = await testSandbox();
});
afterAll(() => sandbox.close());

const TILES = '/map/styles/v1/mapbox/streets-v12/tiles/256';

/** The square as a browser gets it, and where each name stands in it. */
async function square(zoom: number, column: number, row: number) {
  const { url } = await sandbox.open('agent');
  const accept = 'image/avif,image/svg+xml,image/*,*/*;q=0.8';
  const answer = await fetch(`${url}${TILES}/${zoom}/${column}/${row}?access_token=pk.local`, { headers: { accept } });
  const drawing = await answer.text();
  const names = [...drawing.matchAll(/translate\(([-\d.]+) ([-\d.]+)\).*>(.+)<\/text>/g)].map(([, x, y, name]) => ({
    name,
    x: Math.round(Number(x)),
    y: Math.round(Number(y)),
  }));
  return { type: answer.headers.get('content-type'), names };
}

test('browsers get a drawn map, and phones squares that they can show', async () => {
  expect(await square(6, 37, 31)).toMatchObject({
    type: 'image/svg+xml',
    names: expect.arrayContaining([expect.objectContaining({ name: 'Kampala' })]),
  });
  const { url } = await sandbox.open('agent');
  const plain = await fetch(`${url}${TILES}/6/37/31@2x?access_token=pk.local`, { headers: { accept: 'image/*' } });
  expect(plain.headers.get('content-type')).toBe('image/png');
});

test.each([
  [13, 4837, 4088],
  [16, 38696, 32706],
])('a name that reaches over an edge goes on in the next square at zoom %i', async (zoom, column, row) => {
  const [left, right] = [await square(zoom, column, row), await square(zoom, column + 1, row)];
  const crossing = left.names.filter(({ x }) => Math.abs(x - 256) < 50);
  expect(crossing).not.toEqual([]);
  for (const { name, x, y } of crossing) expect(right.names).toContainEqual({ name, x: x - 256, y });
});

/** Whether a point lies in a ring: a line from there to the east crosses the ring an odd number of times. */
const isIn = ([latitude, longitude]: Point, ring: Point[]) =>
  ring.filter(([north, east], index) => {
    const [south, west] = ring.at(index - 1) ?? [north, east];
    const share = (latitude - south) / (north - south);
    return north > latitude !== south > latitude && longitude < west + share * (east - west);
  }).length %
    2 ===
  1;

test('wards and pickup points lie in Uganda, and in no lake', () => {
  const points = ALL_PICKUP_POINTS.map(({ latitude, longitude }): Point => [latitude, longitude]);
  const lost = [...points, ...Object.values(WARD_PLACES)].filter(
    (point) => !isIn(point, BORDER) || LAKES.some((lake) => isIn(point, lake)),
  );
  expect(lost).toEqual([]);
});
