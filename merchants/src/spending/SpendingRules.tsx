/*
 * Puts the spending policy into sentences and, for those who may change it, swaps a button for the
 * limit form. The state kept here is whether the form is open; the form itself reports back
 * through onClose. The query and the freshness flag are passed on to it.
 */
import { Button, Stack, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { moneyText } from '../records/moneyText';
import type { SpendingPolicy } from '../records/Procurement';
import { useMyPermissions } from '../session/capabilities';
import { SpendingLimit, type SpendingLimitProps } from './SpendingLimit';

interface SpendingRulesProps extends Pick<SpendingLimitProps, 'query' | 'isFresh'> {
  rules: SpendingPolicy;
}

/** From which amount on an order needs an approval. */
export function SpendingRules({ rules, query, isFresh }: SpendingRulesProps) {
  const { policy, can_edit } = rules;
  // Permissions that are not known yet count as none, so the button does not appear too early.
  const mayApprove = useMyPermissions()?.includes('purchasing.approve') ?? false;
  const [isEditing, setIsEditing] = useState(false);
  // Missing and null both mean no limit, while a limit of zero would still be shown as an amount.
  const limit = policy.approval_threshold;
  // If this turns false during editing, the form disappears, but isEditing stays set and brings it
  // back once the right returns.
  const mayChange = can_edit && mayApprove;
  return (
    <Stack gap={3}>
      <ThemedText variant="subheading">Spending rules</ThemedText>
      <ThemedText>
        {limit == null ? 'No general spending limit.' : `Ask for approval from ${moneyText(limit)}`}
      </ThemedText>
      {Object.keys(policy.member_limits ?? {}).length > 0 && (
        <ThemedText tone="muted">Individual staff limits also apply.</ThemedText>
      )}
      {policy.require_cost_centre && <ThemedText tone="muted">Orders need a spending group.</ThemedText>}
      {mayChange && isEditing && (
        <SpendingLimit policy={policy} query={query} isFresh={isFresh} onClose={() => setIsEditing(false)} />
      )}
      {mayChange && !isEditing && (
        <Button block variant="secondary" disabled={!isFresh} onPress={() => setIsEditing(true)}>
          Change general limit
        </Button>
      )}
    </Stack>
  );
}
