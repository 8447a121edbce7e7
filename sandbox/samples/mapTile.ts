import { crc32, deflateSync } from 'node:zlib';

/** Ground, street, main road, park, water. */
const COLORS = Buffer.from('f2efe9ffffffffe3a8d8ebcfc3dfee', 'hex');
const [GROUND, STREET, MAIN_ROAD, PARK, WATER] = [0, 1, 2, 3, 4];

/** One square of a map of nowhere: quiet blocks between streets, which go on in the next square. */
export function mapTile({ zoom, column, row }: { zoom: number; column: number; row: number }, size: number): Buffer {
  const block = size / 4;
  const pixels = Buffer.alloc((size + 1) * size);
  for (let y = 0; y < size; y++) {
    // In a PNG file, a byte before each line says how it is encoded. It stays 0: not at all.
    const line = y * (size + 1) + 1;
    for (let x = 0; x < size; x++) {
      const [across, down] = [Math.floor(x / block), Math.floor(y / block)];
      const isMainRoad = x < size / 40 || y < size / 40;
      const isStreet = x % block < size / 64 || y % block < size / 64;
      const use = ((column * 4 + across) * 31 + (row * 4 + down) * 17 + zoom) % 23;
      pixels[line + x] = isMainRoad ? MAIN_ROAD : isStreet ? STREET : use === 3 ? WATER : use % 9 === 0 ? PARK : GROUND;
    }
  }
  const header = Buffer.from([0, 0, 0, 0, 0, 0, 0, 0, 8, 3, 0, 0, 0]);
  header.writeUInt32BE(size, 0);
  header.writeUInt32BE(size, 4);
  const parts = [part('IHDR', header), part('PLTE', COLORS), part('IDAT', deflateSync(pixels)), part('IEND')];
  return Buffer.concat([Buffer.from('89504e470d0a1a0a', 'hex'), ...parts]);
}

/** A part of a PNG file: its length, its name, the data, and a sum over both. */
function part(name: string, data = Buffer.alloc(0)): Buffer {
  const [length, sum] = [Buffer.alloc(4), Buffer.alloc(4)];
  const named = Buffer.concat([Buffer.from(name), data]);
  length.writeUInt32BE(data.length);
  sum.writeUInt32BE(crc32(named));
  return Buffer.concat([length, named, sum]);
}
