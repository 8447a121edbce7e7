import { Button, formatUgx, Stack, ThemedText } from '@marevo/ui';
import { numberOf, recordsOf, textOf } from '../../../records/assistant/blockFields';
import { ESTIMATE_LABEL, ESTIMATE_TOTAL_LABEL, PLAN_ITEM_STATUS } from '../../../texts/assistantTexts';
import { joined } from '../../../texts/joined';
import { lookUp } from '../../../texts/lookUp';
import type { BlockProps } from '../BlockContext';
import { PricedLine } from '../PricedLine';

/** What a mission plans to buy, with estimates. */
export function PlanSummary({ block, ctx }: BlockProps) {
  const [budget, total] = [numberOf(block.budget_max), numberOf(block.estimated_total)];
  const [date, unpriced] = [textOf(block.target_date), numberOf(block.unpriced_count) ?? 0];
  const frame = joined([budget !== undefined && `Budget ${formatUgx(budget)}`, date && `For ${date}`], ' · ');
  return (
    <Stack gap={2} testID="block-plan-summary">
      <ThemedText variant="subheading" accessibilityRole="header">
        {textOf(block.title)}
      </ThemedText>
      {frame !== '' && <ThemedText tone="muted">{frame}</ThemedText>}
      {recordsOf(block.items).map((item) => {
        const cost = numberOf(item.estimated_cost);
        return (
          <PricedLine
            key={textOf(item.item_id)}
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
      {unpriced > 0 && (
        <ThemedText variant="bodySmall">
          {`${unpriced} item(s) have no price yet and are not in this estimate.`}
        </ThemedText>
      )}
      <Button variant="secondary" onPress={() => ctx.openMission(textOf(block.mission_id))}>
        Open plan
      </Button>
    </Stack>
  );
}

/** Such as "2 × Cake (by 2026-12-24) · To buy". */
function planLine({ quantity, name, target_purchase_date, status }: Record<string, unknown>): string {
  const date = textOf(target_purchase_date);
  const state = textOf(status);
  return `${quantity} × ${textOf(name)}${date && ` (by ${date})`} · ${lookUp(PLAN_ITEM_STATUS, state) ?? state}`;
}
