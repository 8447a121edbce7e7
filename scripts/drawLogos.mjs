// Draws the five logo marks and writes them as data addresses, so that a logo shows without file or network, each in a
// module of its own, since an app shows one of them; and the icons of the agents app for the phone's start screen and its notifications.
// Run again, it changes nothing: npm run logos
import { writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { colorMix } from '@marevo/ui/colorMath';
import { PALETTE, WARM_STONE } from '@marevo/ui/palette';
import sharp from 'sharp';
import { ROOT } from './lib/root.mjs';

const SIZE = 168;
const { teal, navy, coral, paper, ink } = PALETTE;
const deepTeal = colorMix(teal, 80, '#000000');
const peach = colorMix(coral, 40, '#ffffff');
const stone = colorMix(WARM_STONE, 90, '#000000');

/** One letter on five grounds; each stands out from the header and from the page of its own app. */
const MARKS = {
  consumer: { uri: 'LOGO_IMAGE_URI', ground: ink, letter: paper, spark: coral },
  merchants: { uri: 'MERCHANTS_LOGO_URI', ground: deepTeal, letter: paper, spark: peach },
  'delivery-partners': { uri: 'DELIVERY_PARTNERS_LOGO_URI', ground: coral, letter: ink, spark: paper },
  'pudo-partners': { uri: 'PUDO_PARTNERS_LOGO_URI', ground: teal, letter: ink, spark: paper },
  operations: { uri: 'OPERATIONS_LOGO_URI', ground: stone, letter: navy, spark: coral },
};

/** An M that is also a person with raised arms: the agent between customer and market. `inset` leaves room around it. */
const drawing = ({ ground, letter, spark }, { size = SIZE, inset = 0 } = {}) => `
  <svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}"
    viewBox="${-inset} ${-inset} ${168 + 2 * inset} ${168 + 2 * inset}">
    <rect x="${-inset}" y="${-inset}" width="100%" height="100%" fill="${ground}"/>
    <path d="M42 122V62L84 104L126 62V122" fill="none" stroke="${letter}" stroke-width="20"
      stroke-linecap="round" stroke-linejoin="round"/>
    <circle cx="84" cy="56" r="14" fill="${spark}"/>
  </svg>`;

for (const [brand, { uri, ...colors }] of Object.entries(MARKS)) {
  // Three colours and their soft edges.
  const picture = await sharp(Buffer.from(drawing(colors)))
    .png({ palette: true, colours: 16, compressionLevel: 9 })
    .toBuffer();
  await writeFile(
    join(ROOT, 'packages/ui/src/brand/logoPictures', `${brand}.ts`),
    `// Written by scripts/drawLogos.mjs: change the drawing there.
export const ${uri} =\n  'data:image/png;base64,${picture.toString('base64')}';\n`,
  );
}

const APP = MARKS['pudo-partners'];
const ICONS = {
  'icon.png': drawing(APP, { size: 1024 }),
  // Android cuts its own shape out of this one, and moves it over the colour of app.json.
  'adaptive-icon.png': drawing({ ...APP, ground: 'none' }, { size: 1024, inset: 30 }),
  // Only the shape counts: Android colours it.
  'notification-icon.png': drawing({ ground: 'none', letter: 'white', spark: 'white' }, { size: 96 }),
};
for (const [name, svg] of Object.entries(ICONS)) {
  const picture = await sharp(Buffer.from(svg)).png({ compressionLevel: 9 }).toBuffer();
  await writeFile(join(ROOT, 'agents/assets', name), picture);
}
