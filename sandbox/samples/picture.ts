import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { sandboxFolder } from '../server/loadFolder';

/** A photo as a phone would send it. */
export function picture(name: 'parcel' | 'receipt'): Buffer {
  return readFileSync(join(sandboxFolder(), 'pictures', `${name}.jpg`));
}
