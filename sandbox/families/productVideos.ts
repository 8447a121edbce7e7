import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { Content } from '../server/answer';
import type { Family } from '../server/Family';
import { sandboxFolder } from '../server/loadFolder';
import { Refusal } from '../server/Refusal';

/** The films that shops made of their goods. */
export const family: Family = {
  base: '/product-videos',
  open: {
    'GET /:file': ({ params }) => {
      const name = /^([a-z0-9-]+)\.mp4$/.exec(params.file ?? '')?.[1];
      try {
        return new Content('video/mp4', readFileSync(join(sandboxFolder(), 'pictures', `${name}.mp4`)));
      } catch {
        throw new Refusal(404, 'This video does not exist.');
      }
    },
  },
};
