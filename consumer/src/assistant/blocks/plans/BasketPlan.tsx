/*
 * Shows the shopping list of a mission, with its budget, its requirements and its totals, while it
 * can still be changed. The component keeps no state: each change goes out through send as an
 * action, and what is shown comes from the block. BasketBudget and BasketRequirement know nothing
 * of ctx.sendAction and get callbacks built on send instead.
 */
import { Button, formatUgx, Stack, ThemedText } from '@marevo/ui';
import { numberOf, recordsOf, textOf } from '../../../records/assistant/blockFields';
import { BASKET_COPY, ESTIMATE_TOTAL_LABEL } from '../../../texts/assistantTexts';
import type { BlockProps } from '../BlockContext';
import { BasketBudget } from './BasketBudget';
import { BasketRequirement } from './BasketRequirement';
import { amountOfKind } from './basketAmounts';

/** A list of what to buy, to be checked and changed before anything is searched. */
export function BasketPlan({ block, ctx }: BlockProps) {
  const missionId = textOf(block.mission_id);
  const requirements = recordsOf(block.requirements);
  const isProposed = block.state === 'PROPOSED';
  // Stops new actions while one is under way. BasketBudget also gets busy by itself, because a
  // field that is already open stays editable then and only its submitting has to wait.
  const mayAct = ctx.isLive && !ctx.busy;
  const hasReady = requirements.some(({ status }) => status === 'READY');
  // Both totals pass through amountOfKind, which yields undefined for the wrong kind. An
  // estimated_total marked 'CART_TOTAL' is thus left out instead of being shown as an estimate.
  const estimated = amountOfKind('ESTIMATE', block.estimated_total);
  const inCart = amountOfKind('CART_TOTAL', block.cart_total);
  const unpriced = numberOf(block.unpriced_count) ?? 0;
  // Adds the mission id to every action. Raising item "a" from 2 to 3 arrives here as
  // 'set_requirement' with { item_id: 'a', quantity: 3 } and leaves with type and mission_id
  // beside them.
  const send = (type: string, fields: object = {}) =>
    ctx.sendAction({ type, mission_id: missionId, ...fields }, missionId);
  // The last button needs at least one requirement with status READY, since otherwise there is
  // nothing to search for. It sends 'confirm_basket' in both states, and only its label tells a
  // first search from an update.
  return (
    <Stack gap={3} testID="block-basket-plan">
      <ThemedText variant="subheading" accessibilityRole="header">
        {textOf(block.title)}
      </ThemedText>
      <ThemedText variant="bodySmall">{isProposed ? BASKET_COPY.proposed : BASKET_COPY.confirmed}</ThemedText>
      <BasketBudget
        missionId={missionId}
        budget={numberOf(block.budget_max)}
        mayAct={mayAct}
        busy={ctx.busy}
        onSet={(budget_max) => send('set_budget', { budget_max })}
      />
      {requirements.map((requirement) => (
        <BasketRequirement
          key={textOf(requirement.item_id)}
          requirement={requirement}
          isLive={ctx.isLive}
          mayAct={mayAct}
          onAct={send}
        />
      ))}
      {estimated !== undefined && (
        <ThemedText variant="subheading" testID="basket-estimated-total">
          {`${ESTIMATE_TOTAL_LABEL}: ${formatUgx(estimated)}`}
        </ThemedText>
      )}
      {inCart !== undefined && (
        <ThemedText testID="basket-cart-total">{`${BASKET_COPY.cartTotal}: ${formatUgx(inCart)}`}</ThemedText>
      )}
      {unpriced > 0 && (
        <ThemedText variant="bodySmall">
          {`${unpriced} item(s) have no price yet and are not in the estimate.`}
        </ThemedText>
      )}
      <ThemedText variant="bodySmall" tone="muted">
        {BASKET_COPY.note}
      </ThemedText>
      {ctx.isLive && hasReady && (
        <Button variant="secondary" testID="find-options" disabled={!mayAct} onPress={() => send('confirm_basket')}>
          {isProposed ? BASKET_COPY.findOptions : BASKET_COPY.updateOptions}
        </Button>
      )}
    </Stack>
  );
}
