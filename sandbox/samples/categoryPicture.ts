import { join } from 'node:path';
import { sandboxFolder } from '../server/loadFolder';

/** Where the picture of a category lies, if it has one: the sandbox shows those that the app carries. */
export const categoryPicture = (id: string): string =>
  join(sandboxFolder(), '..', 'packages', 'ui', 'assets', 'catalogue-thumbnails', `${id}.jpg`);
