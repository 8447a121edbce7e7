/*
 * Draws the given suppliers one below another with rating, verification and approval. It keeps no
 * selection of its own: the caller chooses the suppliers and empties the choice in onClear.
 */
import { Button, Card, Stack, ThemedText } from '@marevo/ui';
import type { BusinessSupplier } from '../../records/business/suppliers';

interface ComparedSuppliersProps {
  suppliers: BusinessSupplier[];
  onClear: () => void;
}

/** A few suppliers beside each other. */
export const ComparedSuppliers = ({ suppliers, onClear }: ComparedSuppliersProps) => (
  <Card>
    <Stack gap={3}>
      <ThemedText variant="heading">Compare suppliers</ThemedText>
      <ThemedText variant="bodySmall" tone="muted">
        Ratings are from existing Marevo reviews, not your business purchase history.
      </ThemedText>
      {suppliers.map((supplier) => (
        <Stack key={supplier.id} gap={1}>
          <ThemedText variant="subheading">{supplier.name}</ThemedText>
          <ThemedText>{`${ratingOf(supplier)} · ${verificationOf(supplier)}`}</ThemedText>
          <ThemedText>{supplier.approved ? 'Approved by your business' : 'Not approved by your business'}</ThemedText>
        </Stack>
      ))}
      <Button block variant="secondary" onPress={onClear}>
        Clear comparison
      </Button>
    </Stack>
  </Card>
);

/**
 * An average of 4.46 from 12 reviews reads "4.5 / 5 (12)". The average is compared with null, not
 * tested for truth, so a real 0 would show as "0.0 / 5".
 */
const ratingOf = ({ rating }: BusinessSupplier) =>
  rating && rating.average !== null ? `${rating.average.toFixed(1)} / 5 (${rating.count})` : 'No comparable rating';

/**
 * Any value other than VERIFIED gets the cautious wording, so an unfamiliar status is not shown as
 * verified.
 */
const verificationOf = ({ verification }: BusinessSupplier) =>
  verification === 'VERIFIED' ? 'Verified merchant' : 'Verification not confirmed';
