import { createHash } from 'node:crypto';

/** The id of the record that people call `name`, such as "MRV-104231". As on the server, nothing can be read from it. */
export function idOf(name: string): string {
  const hash = createHash('sha256').update(name).digest('hex');
  return hash.replace(/^(.{8})(.{4}).(.{3}).(.{3})(.{12}).*/, '$1-$2-4$3-8$4-$5');
}
