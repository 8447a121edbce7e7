import { inSquare, linePath, SIZE, type Spot, type Square } from './mapSquare';

/** Invented names, more than a view has streets, so that none of them stands there twice. */
const EASTWARD = [
  ...['Mango Street', 'Crane Road', 'Heron Street', 'Papaya Road', 'Teak Lane', 'Drum Street', 'Basket Road'],
  ...['Kingfisher Lane', 'Ginger Street', 'Cedar Road', 'Firefly Lane', 'Pottery Street', 'Moonrise Road'],
];
const SOUTHWARD = [
  ...['Jackfruit Road', 'Weaver Street', 'Avocado Lane', 'Ibis Road', 'Tamarind Street', 'Lantern Lane', 'Guava Road'],
  ...['Sunbird Street', 'Cotton Lane', 'Vanilla Road', 'Pelican Street', 'Bamboo Lane', 'Harvest Road'],
];

/** From this zoom on, every other street is a wide one and has a name. The closer, the more streets there are. */
const NAMED = 15;
const CLOSEST = 19;
/** Pixels between two names on one street: more than a view is wide. */
const APART = 768;

/** The scale of the bends in streets, as a part of the world's width: some 500 metres. */
const WAVE = 0.000012;

/** Bends the grid of streets a little, since real ones are no ruled lines. */
const bend = ([x, y]: Spot): Spot => [
  x + 0.12 * WAVE * (Math.sin(y / WAVE) + Math.sin(x / WAVE)),
  y + 0.12 * WAVE * (Math.sin(x / WAVE) + Math.cos(y / WAVE)),
];

function unbend([x, y]: Spot): Spot {
  let flat: Spot = [x, y];
  for (let step = 0; step < 12; step++) {
    const [bentX, bentY] = bend(flat);
    flat = [flat[0] + x - bentX, flat[1] + y - bentY];
  }
  return flat;
}

const around = (middle: number, reach: number) =>
  Array.from({ length: 2 * reach + 1 }, (_, index) => Math.round(middle) - reach + index);

/** The streets that cross a square, where people live. */
export function streets(square: Square, isTown: (spot: Spot) => boolean) {
  const { zoom, column, row } = square;
  const block = zoom < NAMED ? SIZE / 8 : SIZE / 4;
  const step = block / SIZE / 2 ** zoom;
  const [across, down] = unbend([(column + 0.5) / 2 ** zoom, (row + 0.5) / 2 ** zoom]);
  const reach = SIZE / 2 / block + 3;
  const toSquare = inSquare(square);
  const crossing = (x: number, y: number) => toSquare(bend([x * step, y * step]));
  const isWide = (line: number) => zoom >= NAMED && line % 2 === 0;
  const nameOf = (names: string[], line: number) => names[((line / 2) * 2 ** (CLOSEST - zoom)) % names.length] ?? '';

  const [narrow, wide]: [string[], string[]] = [[], []];
  const names: { name: string; from: Spot; to: Spot }[] = [];
  for (const y of around(down / step, reach)) {
    for (const x of around(across / step, reach)) {
      if (!isTown([x * step, y * step])) continue;
      const [here, east, south] = [crossing(x, y), crossing(x + 1, y), crossing(x, y + 1)];
      (isWide(y) ? wide : narrow).push(linePath([here, east]));
      (isWide(x) ? wide : narrow).push(linePath([here, south]));
      // Names stand in the middle between two wide streets.
      const period = APART / block;
      if (isWide(y) && (x + 2 * y) % period === 1) names.push({ name: nameOf(EASTWARD, y), from: here, to: east });
      if (isWide(x) && (y + 2 * x) % period === 1) names.push({ name: nameOf(SOUTHWARD, x), from: here, to: south });
    }
  }
  return { narrow: narrow.join(''), wide: wide.join(''), names };
}
