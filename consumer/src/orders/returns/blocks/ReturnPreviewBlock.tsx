import { Button, formatUgx, InlineAlert, Stack, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import type { ReturnPreview } from '../../../records/orders/returnRecords';
import { Muted } from '../../Muted';
import { CostBlock } from './CostBlock';
import { EstimateBlock } from './EstimateBlock';
import { PackagingBlock } from './PackagingBlock';
import { RefundBlock } from './RefundBlock';

/** What a return involves and brings back, before it is requested. */
export function ReturnPreviewBlock({ p: { can_request, blocked, decision, refund, estimate } }: { p: ReturnPreview }) {
  const [open, setOpen] = useState(false);
  if (!can_request) return <InlineAlert tone="alert">{blocked || 'This item cannot be returned.'}</InlineAlert>;
  if (!decision || !refund) return null;
  const { conditions, packaging, cost, evidence_required } = decision;
  return (
    <Stack gap={4}>
      {conditions.map((condition) => (
        <ThemedText key={condition}>{condition}</ThemedText>
      ))}
      <PackagingBlock p={packaging} />
      <CostBlock c={cost} />
      <Stack gap={1}>
        <ThemedText variant="heading">{`Estimated refund: ${formatUgx(refund.estimated_refund)}`}</ThemedText>
        <Muted text="Not paid yet. Subject to inspection and approval." />
      </Stack>
      <Button variant="secondary" size="sm" expanded={open} onPress={() => setOpen(!open)}>
        {open ? 'Hide refund details' : 'See refund details'}
      </Button>
      {open && <RefundBlock r={refund} />}
      {open && estimate && <EstimateBlock e={estimate} />}
      {evidence_required && <ThemedText>Photos of the packed item are required before you hand it over.</ThemedText>}
    </Stack>
  );
}
