/*
 * Takes a description of what is wrong with a listing and sends it as a FRAUD_REPORT through the
 * shared writes.
 */
import { Button, Stack, TextInput } from '@marevo/ui';
import { useCustomerForm } from '../../shared/useCustomerForm';
import type { ListingWrites } from './useListingWrites';

/** Tells Marevo in the buyer's own words what is wrong. */
export function PropertyReport({ writes }: { writes: ListingWrites }) {
  // Uses `isCurrent` rather than `canBuy`, so a listing that is no longer for sale can still be
  // reported.
  const { listingId, isCurrent, work, report } = writes;
  const form = useCustomerForm(`report ${listingId}`, { text: '' });
  const { text } = form.values;
  // Blank text counts as empty, and the report goes out without the outer spaces.
  const description = text.trim();
  return (
    <Stack gap={3}>
      <TextInput
        label="What is wrong with this listing?"
        multiline
        value={text}
        onChangeText={(typed) => form.change({ text: typed })}
        editable={!work.busy}
      />
      <Button
        block
        disabled={!isCurrent || description === ''}
        loading={work.running === 'report'}
        onPress={() => report({ kind: 'FRAUD_REPORT', description }, form)}
      >
        Send report
      </Button>
    </Stack>
  );
}
