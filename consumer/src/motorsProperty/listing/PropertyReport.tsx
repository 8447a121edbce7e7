import { Button, Stack, TextInput } from '@marevo/ui';
import { useState } from 'react';
import type { ListingWrites } from './useListingWrites';

/** Tells Marevo in the buyer's own words what is wrong. */
export function PropertyReport({ writes: { isCurrent, work, report } }: { writes: ListingWrites }) {
  const [text, setText] = useState('');
  const description = text.trim();
  return (
    <Stack gap={3}>
      <TextInput
        label="What is wrong with this listing?"
        multiline
        value={text}
        onChangeText={setText}
        editable={!work.busy}
      />
      <Button
        block
        disabled={!isCurrent || description === ''}
        loading={work.running === 'report'}
        onPress={() => report({ kind: 'FRAUD_REPORT', description }, () => setText(''))}
      >
        Send report
      </Button>
    </Stack>
  );
}
