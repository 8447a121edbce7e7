import { fitMapView } from './fitMapView';
import { mapboxTileUrl } from './mapboxTileUrl';
import { thinnedPath } from './mapPath';
import { currentMapboxToken, publicMapboxToken, setMapboxPublicToken } from './mapToken';
import { firstView, moveBy, startMapsAround } from './mapView';
import { mapWindow } from './mapWindow';
import { projectPoint, unprojectPoint } from './projection';

const at = (latitude: number, longitude: number) => ({ latitude, longitude });

it('finds a place again, and draws the poles where the map ends', () => {
  const { x, y } = projectPoint(0.3476, 32.5825, 16);
  const { latitude, longitude } = unprojectPoint(x, y, 16);
  expect([latitude, longitude]).toEqual([expect.closeTo(0.3476, 9), expect.closeTo(32.5825, 9)]);
  expect(projectPoint(89, 0, 4)).toEqual(projectPoint(85, 0, 4));
});

it.each([
  ['one point', [at(0.3, 32.5)], { zoom: 17, center: [0.3, 32.5] }],
  ['two towns', [at(0, 32), at(0, 33)], { zoom: 8, center: [0, 32.5] }],
  ['half the world, which does not fit', [at(0, 0), at(0, 100)], { zoom: 3, center: [0, 50] }],
])('fits %s', (_, points, { zoom, center: [latitude = 0, longitude = 0] }) => {
  const center = { latitude: expect.closeTo(latitude, 9), longitude: expect.closeTo(longitude, 9) };
  expect(fitMapView(points, 320, 240)).toEqual({ zoom, center });
  expect(fitMapView([], 320, 240)).toBeUndefined();
});

it('begins around where the phone was only as long as it may still be there', () => {
  startMapsAround(at(0.3, 32.6));
  const found = Date.now();
  const clock = jest.spyOn(Date, 'now');
  const zooms = [59, 61].map((minutes) => {
    clock.mockReturnValue(found + minutes * 60_000);
    return firstView(undefined, true).zoom;
  });
  clock.mockRestore();
  expect(zooms).toEqual([13, 6]);
});

it('moves round the globe, but not beyond its edge', () => {
  const moved = moveBy({ center: at(0, -170), zoom: 3 }, -0.35 * 320, 0);
  expect(moved.center.longitude).toBeCloseTo(170.3125, 9);
  expect(moveBy(moved, 0, -1e6)).toEqual(moveBy(moved, 0, -2e6));
});

it('asks for the tiles on screen, and only for those that exist', () => {
  const tiles = mapWindow({ center: at(2.2499, 32.8998), zoom: 16 }, 320, 240).tiles();
  expect(tiles).toContainEqual(expect.objectContaining({ column: 38757, row: 32358 }));
  expect(tiles.length).toBeLessThanOrEqual(9);
  const rows = mapWindow({ center: at(85, 0), zoom: 3 }, 320, 240)
    .tiles()
    .map(({ row }) => row);
  expect(Math.min(...rows)).toBe(0);
  const address = 'https://map.marevo.test/styles/v1/mapbox/streets-v12/tiles/256/2/3/1';
  expect(mapboxTileUrl('pk.a b', 2, -1, 1)).toBe(`${address}@2x?access_token=pk.a%20b`);
  expect(mapboxTileUrl('pk.a', 2, 7, 1, true)).toBe(`${address}?access_token=pk.a`);
});

it('holds only a token that may be public', () => {
  setMapboxPublicToken(' pk.abc ');
  expect(currentMapboxToken()).toBe('pk.abc');
  setMapboxPublicToken('sk.secret');
  expect(currentMapboxToken()).toBe('');
  expect(publicMapboxToken(undefined)).toBe('');
});

it.each([
  [319, 160],
  [320, 161],
])('thins a path of %i points to %i, with its end', (length, kept) => {
  const path = Array.from({ length }, (_, index) => index);
  expect(thinnedPath(path)).toHaveLength(kept);
  expect(thinnedPath(path).at(-1)).toBe(length - 1);
});
