/*
 * Shortens a supplier to an id, a name and two lines of facts for ComparisonCard. A missing rating
 * and a missing average give the same words.
 */
import type { BusinessSupplier } from '../../records/business/suppliers';

/** A supplier as a row of the comparison. */
export function comparedSupplier({ id, name, rating, verification, approved }: BusinessSupplier) {
  const stars =
    rating?.average != null ? `${Number(rating.average).toFixed(1)} / 5 (${rating.count})` : 'No comparable rating';
  const identity = verification === 'VERIFIED' ? 'Verified merchant' : 'Verification not confirmed';
  return {
    id,
    name,
    facts: [`${stars} · ${identity}`, approved ? 'Approved by your business' : 'Not approved by your business'],
  };
}
