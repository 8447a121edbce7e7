import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { Content } from '../server/answer';
import type { Family } from '../server/Family';
import { sandboxFolder } from '../server/loadFolder';
import { Refusal } from '../server/Refusal';

/** The pictures of categories, which are those that the app carries; goods show the picture of their category. */
export const family: Family = {
  base: '/category-images/nodes',
  open: {
    'GET /:file': ({ params }) => {
      const slug = /^([a-z0-9-]+)\.webp$/.exec(params.file ?? '')?.[1];
      const folder = join(sandboxFolder(), '..', 'packages', 'ui', 'assets', 'catalogue-thumbnails');
      try {
        return new Content('image/jpeg', readFileSync(join(folder, `${slug}.jpg`)));
      } catch {
        throw new Refusal(404, 'This category has no picture.');
      }
    },
  },
};
