import { Stack, UnfoldButton } from '@marevo/ui';
import { useState } from 'react';
import type { ReturnCase } from '../../../records/orders/returnRecords';
import { ReturnRecordBlock } from '../blocks/ReturnRecordBlock';

interface ReturnDetailsProps {
  r: ReturnCase;
  /** What goes back. */
  product?: string;
}

export function ReturnDetails({ r, product }: ReturnDetailsProps) {
  const [open, setOpen] = useState(false);
  return (
    <Stack gap={3}>
      <UnfoldButton about={product} expanded={open} onPress={() => setOpen(!open)}>
        {open ? 'Hide return details' : 'See return details'}
      </UnfoldButton>
      {open && <ReturnRecordBlock r={r} />}
    </Stack>
  );
}
