import { BORDER, ISLANDS, LAKES, RIVERS, ROADS } from './mapLines';
import { CITIES, KAMPALA_PARTS, type Point, TOWNS } from './mapPlaces';
import { areaPath, inSquare, linePath, SIZE, type Spot, type Square, smooth, spotOf } from './mapSquare';
import { streets } from './mapStreets';
import { WARD_PLACES } from './wardPoints';

const ring = (points: Point[]) => smooth(points.map(spotOf), true);
const line = (points: Point[]) => smooth(points.map(spotOf));

const [UGANDA, WATER, LAND] = [ring(BORDER), LAKES.map(ring), ISLANDS.map(ring)];
const [FLOWING, MAIN_ROADS] = [RIVERS.map(line), ROADS.map(line)];

/** All names, and from which zoom on they may stand on the map. */
const PLACES = [
  { from: 0, kind: 'town', places: CITIES },
  { from: 7, kind: 'town', places: TOWNS },
  { from: 11, kind: 'part', places: { ...WARD_PLACES, ...KAMPALA_PARTS } },
].flatMap(({ places, ...shown }) =>
  Object.entries(places).map(([name, point]) => ({ ...shown, name, spot: spotOf(point) })),
);

/** How far a town reaches from its middle, as a part of the world's width: some three kilometres. */
const TOWN = 0.00007;

const isTown = ([x, y]: Spot) => PLACES.some(({ spot }) => (x - spot[0]) ** 2 + (y - spot[1]) ** 2 < TOWN ** 2);

/**
 * The places whose names have room at this zoom. All squares must show the same ones, since names reach into the next
 * square.
 */
function namedPlaces(zoom: number) {
  const named: { name: string; kind: string; spot: Spot; half: number }[] = [];
  const world = SIZE * 2 ** zoom;
  for (const { from, ...place } of PLACES) {
    const half = 4 + place.name.length * 4;
    const isFree = ({ spot, half: other }: (typeof named)[number]) =>
      Math.abs(spot[0] - place.spot[0]) * world > half + other || Math.abs(spot[1] - place.spot[1]) * world > 18;
    if (zoom >= from && named.every(isFree)) named.push({ ...place, half });
  }
  return named;
}

/** A name with its middle on a spot, turned towards another one. Empty if none of it is in the square. */
function text(kind: string, name: string, [x, y]: Spot, [toX, toY]: Spot = [x + 1, y]): string {
  if (Math.max(Math.abs(x - SIZE / 2), Math.abs(y - SIZE / 2)) > SIZE) return '';
  const angle = (Math.atan2(toY - y, toX - x) * 180) / Math.PI;
  const place = `translate(${x.toFixed(1)} ${y.toFixed(1)}) rotate(${angle.toFixed(1)})`;
  return `<text class="${kind}" transform="${place}" y="4">${name}</text>`;
}

const STYLE = `
  path { fill: none; stroke-linecap: round }
  text { font: 11px Arial, sans-serif; text-anchor: middle; fill: #333; stroke: #fff; stroke-width: 3; paint-order: stroke }
  .town { font-size: 13px; font-weight: bold }
  .street { font-size: 10px; fill: #666 }`;

/** One square of a map of Uganda, as an SVG picture. */
export function mapDrawing(square: Square): string {
  const { zoom } = square;
  const toSquare = inSquare(square);
  const areas = (rings: Spot[][], color: string) =>
    `<path d="${rings.map((one) => areaPath(one.map(toSquare))).join('')}" style="fill:${color}"/>`;
  const strokes = (path: string, color: string, width: number) =>
    `<path d="${path}" stroke="${color}" stroke-width="${width}"/>`;
  const lines = (all: Spot[][]) => all.map((one) => linePath(one.map(toSquare))).join('');

  const { narrow, wide, names } = zoom < 13 ? { narrow: '', wide: '', names: [] } : streets(square, isTown);
  return [
    `<svg xmlns="http://www.w3.org/2000/svg" width="${SIZE}" height="${SIZE}"><style>${STYLE}</style>`,
    '<rect width="100%" height="100%" fill="#e3e8dc"/>',
    areas([UGANDA], '#f4f1ea'),
    strokes(narrow, '#fff', zoom < 15 ? 2 : 4),
    strokes(wide, '#fff', 9),
    strokes(lines(FLOWING), '#a8d3ea', zoom < 10 ? 1.5 : 5),
    strokes(lines(MAIN_ROADS), '#f2c14e', zoom < 8 ? 1.5 : zoom < 13 ? 3 : zoom < 15 ? 5 : 9),
    ...names.map(({ name, from, to }) => text('street', name, from, to)),
    areas(WATER, '#a8d3ea'),
    areas(LAND, '#f4f1ea'),
    strokes(lines([UGANDA]), '#b3a3c4', 2),
    ...namedPlaces(zoom).map(({ kind, name, spot }) => text(kind, name, toSquare(spot))),
    '</svg>',
  ].join('\n');
}
