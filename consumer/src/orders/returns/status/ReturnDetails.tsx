import { Button, Stack } from '@marevo/ui';
import { useState } from 'react';
import { ReturnRecordBlock } from '../blocks/ReturnRecordBlock';
import type { ReturnCase } from '../returnRecords';

export function ReturnDetails({ r }: { r: ReturnCase }) {
  const [open, setOpen] = useState(false);
  return (
    <Stack gap={3}>
      <Button variant="secondary" size="sm" expanded={open} onPress={() => setOpen(!open)}>
        {open ? 'Hide return details' : 'See return details'}
      </Button>
      {open && <ReturnRecordBlock r={r} />}
    </Stack>
  );
}
