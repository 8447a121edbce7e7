import { existsSync } from 'node:fs';
import { join } from 'node:path';
import sharp from 'sharp';
import { LIGHT, RECOLOURED, SHAPES } from '../goodsShapes.mjs';
import { ROOT } from './root.mjs';

const DRAWINGS = join(ROOT, 'node_modules/@lobehub/fluent-emoji-3d/assets');

const GROUNDS = {
  sky: '#cfe5f7',
  lilac: '#e2d9f5',
  rose: '#f9d8df',
  cream: '#fae6c1',
  mint: '#cdecd8',
  stone: '#dadfe7',
};

const ENCODERS = {
  jpg: (picture) => picture.jpeg({ quality: 80, mozjpeg: true }),
  webp: (picture) => picture.webp({ quality: 80, effort: 6 }),
  png: (picture) => picture.png({ palette: true, colours: 128, effort: 10 }),
};

/** The picture by its number of drawings: one alone, a second in its corner, or four in a row, as a shop's banner. */
const LAYOUTS = {
  1: { width: 256, height: 256, places: [{ size: 176, left: 40, top: 36 }] },
  2: {
    width: 256,
    height: 256,
    places: [
      { size: 168, left: 20, top: 22 },
      { size: 104, left: 142, top: 138 },
    ],
  },
  // Narrow phones cut off both ends of a banner.
  4: { width: 512, height: 128, places: [56, 160, 264, 368].map((left) => ({ size: 88, left, top: 18 })) },
};

/**
 * Draws one or two emoji or shapes, such as "🚗" or "tyre 🚗", in 256 × 256, or four in 512 × 128, as a file of this
 * type. The ground "none" leaves the drawings as they are. A scale of 2 makes all of it twice as large.
 */
export async function drawPicture(names, { ground, type, scale = 1 }) {
  const drawings = names.split(' ');
  const layout = LAYOUTS[drawings.length];
  const [width, height] = [layout.width * scale, layout.height * scale];
  const places = layout.places.map(({ size, left, top }) => ({
    size: size * scale,
    left: left * scale,
    top: top * scale,
  }));
  const layers = drawings.map(async (name, index) => {
    const { size, left, top } = places[index];
    return { input: await drawOne(name, size), left, top };
  });
  const empty = { create: { width, height, channels: 4, background: '#0000' } };
  const picture = sharp(ground === 'none' ? empty : paintGround(GROUNDS[ground], { width, height, places })).composite(
    await Promise.all(layers),
  );
  return ENCODERS[type](picture).toBuffer();
}

/** Draws the inside of an SVG in few colours, for a picture of a few kilobytes. */
export function drawSvg(drawing, { width, height }) {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${drawing}</svg>`;
  return sharp(Buffer.from(svg)).png({ palette: true, colours: 32, effort: 10 }).toBuffer();
}

async function drawOne(name, size) {
  if (Object.hasOwn(SHAPES, name)) return drawShape(SHAPES[name], size);
  if (Object.hasOwn(RECOLOURED, name)) return recolour(...RECOLOURED[name], size);
  return sharp(drawingFile(name)).resize(size, size).toBuffer();
}

/** Draws a shape with the narrow empty edge that emoji have. */
function drawShape(shape, size) {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}" viewBox="-5 -5 110 110">${LIGHT}${shape}</svg>`;
  return sharp(Buffer.from(svg)).png().toBuffer();
}

const PARTS = { red: [0], green: [1], blue: [2], yellow: [0, 1] };

/** The more clearly a pixel has the old colour, the more it takes the new one: windows, wheels and shadows stay. */
async function recolour(emoji, from, to, size) {
  const drawing = sharp(drawingFile(emoji)).resize(size, size).ensureAlpha();
  const { data, info } = await drawing.raw().toBuffer({ resolveWithObject: true });
  const isOld = (_, part) => PARTS[from].includes(part);
  for (let start = 0; start < data.length; start += 4) {
    const parts = [...data.subarray(start, start + 3)];
    const [least, most] = [Math.min(...parts), Math.max(...parts)];
    const clear = Math.min(...parts.filter(isOld)) - Math.max(...parts.filter((part, index) => !isOld(part, index)));
    const share = Math.min(1, Math.max(0, (2 * clear) / (most - least || 1)));
    for (const [index, part] of parts.entries()) {
      const wanted = Math.min(255, least + (most - least) * to[index]);
      data[start + index] = Math.round(part + (wanted - part) * share);
    }
  }
  return sharp(data, { raw: info }).png().toBuffer();
}

function drawingFile(emoji) {
  const points = [...emoji].map((character) => character.codePointAt(0).toString(16).padStart(4, '0')).join('-');
  const file = [points, points.replace('-fe0f', '')]
    .map((name) => join(DRAWINGS, `${name}.webp`))
    .find((path) => existsSync(path));
  if (!file) throw new Error(`There is no drawing of ${emoji} (${points}).`);
  return file;
}

/** Light in the middle, with a faint shadow where each drawing stands. */
function paintGround(color, { width, height, places }) {
  const shadows = places.map(({ size, left, top }) => {
    const [x, y] = [left + size / 2, top + size * 0.95];
    return `<ellipse cx="${x}" cy="${y}" rx="${size * 0.42}" ry="${size * 0.08}" fill="url(#shadow)"/>`;
  });
  return Buffer.from(`<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">
    <radialGradient id="ground" r="0.72"><stop stop-color="#fff"/><stop offset="1" stop-color="${color}"/></radialGradient>
    <radialGradient id="shadow">
      <stop stop-color="#1b2a41" stop-opacity="0.28"/><stop offset="1" stop-color="#1b2a41" stop-opacity="0"/>
    </radialGradient>
    <rect width="100%" height="100%" fill="url(#ground)"/>${shadows.join('')}
  </svg>`);
}
