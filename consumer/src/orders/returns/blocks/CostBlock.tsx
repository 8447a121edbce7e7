import { formatUgx, lookUp, Stack, ThemedText } from '@marevo/ui';
import type { ReturnCost } from '../../../records/orders/returnRecords';
import { AmountRow } from '../../../shared/AmountRow';
import { COST_RESPONSIBILITY_LABEL } from './returnTexts';

/** What the way back costs, and who pays it. */
export const CostBlock = ({ c: { fee, responsibility, text } }: { c: ReturnCost }) => (
  <Stack gap={1}>
    <ThemedText variant="subheading">Return delivery</ThemedText>
    <AmountRow label="Return delivery fee" amount={formatUgx(fee)} />
    <AmountRow
      label={responsibility === 'CUSTOMER' ? 'Paid by' : 'Covered by'}
      amount={lookUp(COST_RESPONSIBILITY_LABEL, responsibility) ?? responsibility}
    />
    <ThemedText variant="caption" tone="muted">
      {text}
    </ThemedText>
  </Stack>
);
