import type { Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { generalConversation, noteAnswer } from '../services/shoppingAssistant/conversation';

/** Names what a photo shows. Here, every photo shows the same. */
export const family: Family = {
  base: '/consumer/assistant/visual-search',
  signedIn: customerRoutes({
    'POST /': ({ world, body }, customer) => {
      if (!text(body.image_base64)) throw new Refusal(422, 'This photo is empty.');
      const description = { query: 'red bucket' };
      const find = (label: string, query: string) => ({ label, action: { type: 'search', query } });
      if (body.identify_only) return { description };
      const conversation = generalConversation(world, customer, '');
      noteAnswer(world, conversation, 'A photo', { text: 'Sample text: This looks like a red bucket.' });
      return { description, follow_ups: [find('A red bucket', 'bucket'), find('Sugar', 'sugar')] };
    },
  }),
};
