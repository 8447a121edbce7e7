import type { Family } from '../server/Family';
import { Refusal } from '../server/Refusal';

/** For the gallery alone, where messages wait in the offline queue. */
export const family: Family = {
  base: '/gallery/chats',
  open: {
    'POST /:id/messages': ({ params }) => {
      if (params.id === 'closed') throw new Refusal(409, 'This chat is closed.');
    },
  },
};
