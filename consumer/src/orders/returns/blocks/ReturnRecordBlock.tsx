import { lookUp, Stack, ThemedText } from '@marevo/ui';
import type { ReturnCase } from '../../../records/orders/returnRecords';
import { Muted } from '../../Muted';
import { CostBlock } from './CostBlock';
import { EstimateBlock } from './EstimateBlock';
import { PackagingBlock } from './PackagingBlock';
import { RefundBlock } from './RefundBlock';
import { STATED_CONDITION_LABEL } from './returnTexts';

const IN_PROGRESS = [
  'RETURN_REQUESTED',
  'RECEIVED_AT_RETURN_POINT',
  'IN_RETURN_TRANSPORT',
  'AWAITING_MERCHANT_DECISION',
];

/** A return that ends like this brings no money back, so the fee is not taken off it. */
const WITHOUT_REFUND = [
  'HANDOVER_EXPIRED',
  'RETURN_CANCELLED',
  'AWAITING_SECOND_HANDOVER',
  'SECOND_HANDOVER_COMPLETED',
];

/** What is on record of a return. */
export function ReturnRecordBlock({ r }: { r: ReturnCase }) {
  const { state, return_tracking_number: reference, packaging, return_cost, estimate, refund_calculation } = r;
  const condition = conditionText(r);
  return (
    <Stack gap={4}>
      {reference && <ThemedText selectable>{`Return reference: ${reference}`}</ThemedText>}
      {condition && <Muted text={condition} />}
      {state === 'RETURN_REQUESTED' && packaging && <PackagingBlock p={packaging} />}
      {return_cost && !WITHOUT_REFUND.includes(state) && <CostBlock c={return_cost} />}
      {IN_PROGRESS.includes(state) && estimate?.current && (
        <EstimateBlock e={estimate.current} original={estimate.original} later={estimate.later_than_first_estimated} />
      )}
      {refund_calculation && <RefundBlock r={refund_calculation} title="How your refund is calculated" />}
    </Stack>
  );
}

function conditionText({ declared_condition: stated, inspected_condition: found }: ReturnCase): string | undefined {
  if (!stated) return undefined;
  const label = (code: string) => lookUp(STATED_CONDITION_LABEL, code) ?? code;
  return `Condition you stated: ${label(stated)}${found ? ` · Found at inspection: ${label(found)}` : ''}`;
}
