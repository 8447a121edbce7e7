/*
 * Turns a supplier's record into a heading, a line on its standing with the business, and muted
 * lines of facts.
 */
import { Stack, ThemedText } from '@marevo/ui';
import type { BusinessSupplier } from '../../records/business/suppliers';
import { marketKindLabel } from '../market/marketKinds';

/** What is known of a supplier. */
export function SupplierFacts({ supplier }: { supplier: BusinessSupplier }) {
  const { name, kind, preferred, approved, verification, availability, rating } = supplier;
  // A missing rating and a rating without an average both become null. An average of 4.26 from 12
  // ratings reads "4.3 / 5 · 12 Marevo ratings".
  const average = rating?.average ?? null;
  // Marks that do not apply are false and get filtered out before joining, so no stray separators
  // appear.
  const standing = [marketKindLabel(kind), preferred && 'Favourite', approved && 'Approved by your business'];
  // Each sentence is also its React key, so no two may be the same.
  const facts = [
    verification === 'VERIFIED' ? 'Merchant identity verified' : 'Verification not confirmed here',
    availability === 'RESTRICTED' ? 'Selling account restricted or unavailable' : 'Check current listing before buying',
    average === null
      ? 'No comparable rating available'
      : `${Number(average).toFixed(1)} / 5 · ${rating?.count} Marevo ratings`,
    'Business delivery and purchase history is not connected yet.',
  ];
  return (
    <Stack gap={1}>
      <ThemedText variant="heading">{name}</ThemedText>
      <ThemedText>{standing.filter(Boolean).join(' · ')}</ThemedText>
      {facts.map((fact) => (
        <ThemedText key={fact} variant="bodySmall" tone="muted">
          {fact}
        </ThemedText>
      ))}
    </Stack>
  );
}
