import { createHash } from 'node:crypto';

/**
 * The id of the record that people call `name`, such as "MRV-104231". As on Marevo's own server, it tells nothing about
 * the record.
 */
export function idOf(name: string): string {
  const hash = createHash('sha256').update(name).digest('hex');
  return hash.replace(/^(.{8})(.{4}).(.{3}).(.{3})(.{12}).*/, '$1-$2-4$3-8$4-$5');
}

/** The five digits in the number of the record with this id, such as "PO-04217". */
export const numberFrom = (id: string): string => id.replace(/\D/g, '').slice(-5).padStart(5, '0');
