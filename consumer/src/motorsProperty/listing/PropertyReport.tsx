import { Button, Stack, TextInput } from '@marevo/ui';
import type { ListingWrites } from './useListingWrites';

interface PropertyReportProps {
  writes: ListingWrites;
  text: string;
  onChange: (text: string) => void;
}

/** Tells Marevo in the buyer's own words what is wrong. */
export function PropertyReport({ writes: { isCurrent, work, report }, text, onChange }: PropertyReportProps) {
  const description = text.trim();
  return (
    <Stack gap={3}>
      <TextInput
        label="What is wrong with this listing?"
        multiline
        value={text}
        onChangeText={onChange}
        editable={!work.busy}
      />
      <Button
        block
        disabled={!isCurrent || description === ''}
        loading={work.running === 'report'}
        onPress={() => report({ kind: 'FRAUD_REPORT', description }, () => onChange(''))}
      >
        Send report
      </Button>
    </Stack>
  );
}
