import { storedFilesIn } from '../records/storedFile';
import type { Family } from '../server/Family';
import { Refusal } from '../server/Refusal';

export const family: Family = {
  base: '/files',
  open: {
    'GET /:name': ({ world, params }) => {
      const file = storedFilesIn(world).get(params.name ?? '');
      if (!file) throw new Refusal(404, 'This file does not exist.');
      return file;
    },
  },
};
