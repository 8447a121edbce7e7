/*
 * Shows the wishes of a mission as chips: the budget, delivery or pickup, and the constraints.
 * Tapping one of the latter two sends a 'patch_brief' action with only the field that changes,
 * while the budget chip is for reading only.
 */
import { formatUgx, Row, Stack, ThemedText } from '@marevo/ui';
import { numberOf, textOf, textsOf } from '../../../records/assistant/blockFields';
import type { BlockProps } from '../BlockContext';
import { Chip } from '../Chip';

const WAYS = { DELIVERY: { label: 'Delivery', other: 'PICKUP' }, PICKUP: { label: 'Pickup', other: 'DELIVERY' } };

/**
 * What the customer wants. Only the newest brief of a mission can be changed: an older one would bring back the wishes of
 * its time.
 */
export function BriefBlock({ block, ctx }: BlockProps) {
  const missionId = textOf(block.mission_id);
  const budget = numberOf(block.budget_max);
  const constraints = textsOf(block.constraints);
  // An unknown or missing fulfillment gives no chip, since there would be no opposite to switch
  // to.
  const way = block.fulfillment === 'DELIVERY' || block.fulfillment === 'PICKUP' ? WAYS[block.fulfillment] : undefined;
  const change = (patch: object) => () =>
    ctx.sendAction({ type: 'patch_brief', mission_id: missionId, patch }, missionId);
  // Without a mission id or a live block the chip gets no handler and stays plain text.
  const acting = (hint: string, patch: object) =>
    missionId && ctx.isLive ? { hint, disabled: ctx.busy, onPress: change(patch) } : {};
  // A patch carries the whole list that remains. From ['new', 'new', 'red'] two chips are shown,
  // and tapping "new" sends ['red'], which removes both copies.
  return (
    <Stack gap={2} testID="block-brief">
      <ThemedText variant="subheading" accessibilityRole="header">
        Your brief
      </ThemedText>
      <ThemedText>{textOf(block.intent_text)}</ThemedText>
      <Row gap={2} wrap>
        {budget !== undefined && <Chip label={`Up to ${formatUgx(budget)}`} />}
        {way && <Chip label={way.label} {...acting('tap to switch', { fulfillment: way.other })} />}
        {[...new Set(constraints)].map((constraint) => (
          <Chip
            key={constraint}
            label={constraint}
            {...acting('tap to remove', { constraints: constraints.filter((one) => one !== constraint) })}
          />
        ))}
      </Row>
    </Stack>
  );
}
