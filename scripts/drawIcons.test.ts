import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import sharp from 'sharp';

const PICTURES = join(__dirname, '../packages/ui/assets/icons');

/**
 * Whether a picture has one colour throughout, and is seen in some places but not in others, so that a tint turns it
 * into an icon.
 */
async function isTintableShape(file: string) {
  const picture = sharp(join(PICTURES, file));
  const [{ width, height }, { channels }] = await Promise.all([picture.metadata(), picture.stats()]);
  const alpha = channels.pop();
  const isShape = alpha?.min === 0 && alpha.max === 255;
  return width === 96 && height === 96 && isShape && channels.every(({ min, max }) => min === max);
}

it('drew every icon as a shape in one colour, 96 pixels wide and high', async () => {
  const files = readdirSync(PICTURES).filter((file) => file !== 'LICENSE');
  const shapes = await Promise.all(files.map(isTintableShape));
  expect(files).toHaveLength(148);
  expect(files.filter((_, index) => !shapes[index])).toEqual([]);
});
