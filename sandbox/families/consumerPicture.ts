import type { Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { stateOf } from '../server/World';
import { ownRoutes } from '../services/shopping/customerRoutes';

/** The pictures as data addresses, by customer. */
const picturesIn = stateOf(() => new Map<string, string>());

const view = (url: string | undefined) => ({
  url: url ?? null,
  shownAs: url ? 'People you chat with see it.' : 'People you chat with see the standard icon.',
});

const TYPES: Record<string, string> = { jpg: 'jpeg', png: 'png', webp: 'webp' };

/** The picture of a customer's account. */
export const family: Family = {
  base: '/consumer/profile-picture',
  signedIn: ownRoutes({
    'GET /': ({ world }, { customerId }) => view(picturesIn(world).get(customerId)),
    'POST /': ({ world, body }, { customerId }) => {
      const type = TYPES[text(body.filename).split('.').at(-1) ?? ''];
      if (!type || !text(body.dataBase64)) throw new Refusal(422, 'This picture cannot be read.');
      const url = `data:image/${type};base64,${text(body.dataBase64)}`;
      picturesIn(world).set(customerId, url);
      return view(url);
    },
    'DELETE /': ({ world }, { customerId }) => {
      picturesIn(world).delete(customerId);
      return view(undefined);
    },
  }),
};
