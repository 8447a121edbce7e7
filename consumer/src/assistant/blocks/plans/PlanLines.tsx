/*
 * Renders the lines of a plan without any frame or button around them, so that a parent can place
 * them in its own stack. Every part is optional: a budget, date, cost or total that the plan lacks
 * is left out and not shown as zero.
 */
import { formatUgx, lookUp, ThemedText } from '@marevo/ui';
import { numberOf, recordsOf, textOf } from '../../../records/assistant/blockFields';
import { ESTIMATE_LABEL, ESTIMATE_TOTAL_LABEL, PLAN_ITEM_STATUS } from '../../../texts/assistantTexts';
import { joined } from '../../../texts/joined';
import { PricedLine } from '../PricedLine';

/** What a mission plans to buy, with estimates: its frame, its items and the total. */
export function PlanLines({ plan }: { plan: Record<string, unknown> }) {
  const [budget, total] = [numberOf(plan.budget_max), numberOf(plan.estimated_total)];
  const date = textOf(plan.target_date);
  // With a date but no budget this holds only the "For" part; with neither it is empty and the
  // line is dropped.
  const frame = joined([budget !== undefined && `Budget ${formatUgx(budget)}`, date && `For ${date}`], ' · ');
  return (
    <>
      {frame !== '' && <ThemedText tone="muted">{frame}</ThemedText>}
      {recordsOf(plan.items).map((item) => {
        // Undefined means that the item has no estimate yet. Its line is still shown, but without
        // a price.
        const [id, cost] = [textOf(item.item_id), numberOf(item.estimated_cost)];
        return (
          <PricedLine
            key={id}
            testID={`plan-item-${id}`}
            text={planLine(item)}
            price={cost === undefined ? undefined : `${ESTIMATE_LABEL} ${formatUgx(cost)}`}
          />
        );
      })}
      {total !== undefined && (
        <ThemedText variant="subheading" testID="plan-estimated-total">
          {`${ESTIMATE_TOTAL_LABEL}: ${formatUgx(total)}`}
        </ThemedText>
      )}
    </>
  );
}

/** Such as "2 × Cake (by 2026-12-24) · To buy". */
function planLine({ quantity, name, target_purchase_date, status }: Record<string, unknown>): string {
  const date = textOf(target_purchase_date);
  const state = textOf(status);
  // A status that the table does not know is shown as its raw code.
  return `${quantity} × ${textOf(name)}${date && ` (by ${date})`} · ${lookUp(PLAN_ITEM_STATUS, state) ?? state}`;
}
