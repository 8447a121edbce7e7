/*
 * Wraps the lines of a plan with a title, a remark on unpriced items and a button to the mission.
 */
import { Button, Stack, ThemedText } from '@marevo/ui';
import { numberOf, textOf } from '../../../records/assistant/blockFields';
import type { BlockProps } from '../BlockContext';
import { PlanLines } from './PlanLines';

/** What a mission plans to buy, with estimates. */
export function PlanSummary({ block, ctx }: BlockProps) {
  // A missing count is taken as 0 and hides the remark.
  const unpriced = numberOf(block.unpriced_count) ?? 0;
  // The block itself serves as the plan, so its budget, date, items and total must lie at its top
  // level.
  return (
    <Stack gap={2} testID="block-plan-summary">
      <ThemedText variant="subheading" accessibilityRole="header">
        {textOf(block.title)}
      </ThemedText>
      <PlanLines plan={block} />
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
