import { createHash } from 'node:crypto';

/** The id of the record that people call `name`, such as "MRV-104231". As on the server, nothing can be read from it. */
export function idOf(name: string): string {
  const hash = createHash('sha256').update(name).digest('hex');
  return hash.replace(/^(.{8})(.{4}).(.{3}).(.{3})(.{12}).*/, '$1-$2-4$3-8$4-$5');
}

/** Five digits by which people call a record of this id: "PO-04217". */
export const numberFrom = (id: string): string => id.replace(/\D/g, '').slice(-5).padStart(5, '0');
