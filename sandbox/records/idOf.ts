import { createHash } from 'node:crypto';

/** The number of an order, such as "MRV-104231". */
const NUMBER = /^[A-Z]+-(\d+)$/;

/**
 * The id of the record that people call `name`. It tells nothing about the record, except that an order's id ends with
 * its number: by these digits the app names the order.
 */
export function idOf(name: string): string {
  const hash = createHash('sha256').update(name).digest('hex');
  const id = hash.replace(/^(.{8})(.{4}).(.{3}).(.{3})(.{12}).*/, '$1-$2-4$3-8$4-$5');
  const [, digits] = NUMBER.exec(name) ?? [];
  return digits ? id.slice(0, -8) + digits.padStart(8, '0') : id;
}

/** The five digits in the number of the record with this id, such as "GR-04217". */
export const numberFrom = (id: string): string => id.replace(/\D/g, '').slice(-5).padStart(5, '0');
