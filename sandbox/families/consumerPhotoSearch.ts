import type { Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { customerRoutes } from '../services/shopping/customerRoutes';

/** Names what a photo shows. Here, every photo shows the same. */
export const family: Family = {
  base: '/consumer/assistant/visual-search',
  signedIn: customerRoutes({
    'POST /': ({ body }) => {
      if (!text(body.image_base64)) throw new Refusal(422, 'This photo is empty.');
      const description = { query: 'red bucket' };
      const find = (label: string, query: string) => ({ label, action: { type: 'search', query } });
      return body.identify_only
        ? { description }
        : { description, follow_ups: [find('A red bucket', 'bucket'), find('Soap for it', 'soap')] };
    },
  }),
};
