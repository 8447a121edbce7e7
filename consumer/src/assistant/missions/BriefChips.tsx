/*
 * Shows a mission's brief as a row of chips, leaving out blanks and repeats.
 */
import { formatUgx, Row } from '@marevo/ui';
import type { Mission } from '../../records/assistant/mission';
import { Chip } from '../blocks/Chip';

/** What is wanted, as the assistant has understood it. */
export function BriefChips({ brief }: Pick<Mission, 'brief'>) {
  const { intent_text, budget_max, fulfillment, constraints } = brief;
  // Unset parts become falsy entries that are skipped on drawing. The Set matters because labels
  // serve as keys, and a constraint may repeat another label.
  const labels = [
    intent_text,
    budget_max != null && `Up to ${formatUgx(budget_max)}`,
    fulfillment && (fulfillment === 'DELIVERY' ? 'Delivery' : 'Pickup'),
    ...constraints,
  ];
  return (
    <Row gap={2} wrap>
      {[...new Set(labels)].map((label) => label && <Chip key={label} label={label} />)}
    </Row>
  );
}
