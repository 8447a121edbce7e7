import { existsSync, readFileSync } from 'node:fs';
import { categoryPicture, goodsPicture } from '../samples/categoryPicture';
import { Content } from '../server/answer';
import type { Family } from '../server/Family';
import { Refusal } from '../server/Refusal';

/** The pictures of categories, which are those that the app carries, and of goods. */
export const family: Family = {
  base: '/category-images/nodes',
  open: {
    'GET /:file': ({ params }) => {
      const slug = /^([a-z0-9-]+)\.webp$/.exec(params.file ?? '')?.[1] ?? '';
      try {
        const own = goodsPicture(slug);
        return new Content('image/jpeg', readFileSync(existsSync(own) ? own : categoryPicture(slug)));
      } catch {
        throw new Refusal(404, 'This category has no picture.');
      }
    },
  },
};
