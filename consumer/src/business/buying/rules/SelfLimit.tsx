/*
 * Shows up to which amount staff may approve their own requests, and lets that amount be changed
 * or cleared. The form starts from the overview's limit and is tied to its policyVersion. A save
 * sends the new limit with a version, and later overviews are judged against the version that was
 * on screen.
 */
import { AmountInput, amountToType, Button, Card, formatMoneyText, InlineAlert, Stack, ThemedText } from '@marevo/ui';
import { saveBuyingRules } from '../../../api/calls/businessBuying';
import type { BuyingOverview } from '../../../records/business/buying';
import { StepOutcome } from '../../page/StepOutcome';
import { useBusinessRecordForm } from '../../page/useBusinessRecordForm';
import { amountProblem, buyingAmount } from '../buyingAmount';
import type { BuyingWork } from '../useBuyingWrites';

export interface RulesProps {
  overview: BuyingOverview;
  work: BuyingWork;
}

/** Sets up to which amount staff may approve their own requests. */
export function SelfLimit({ overview, work }: RulesProps) {
  const { selfLimit, policyVersion } = overview;
  const form = useBusinessRecordForm({
    name: 'self limit',
    values: { limit: amountToType(selfLimit) },
    version: policyVersion,
  });
  const { limit } = form.values;
  const wanted = buyingAmount(limit);
  const save = () => {
    // An empty field is a real choice and goes out as null: every request then needs another
    // person. The button is disabled for text that is not blank but gives no amount, so a typing
    // mistake can't clear the limit.
    const next = wanted ?? null;
    void work.write({
      name: 'rules',
      sends: next,
      form,
      // The first try has no newer overview and sends the version on screen; a later one sends the
      // version it is given.
      send: (businessId, now = overview) =>
        saveBuyingRules(businessId, { policyVersion: now.policyVersion, selfLimit: next }),
      // Clearing a limit at version 4 is done at version 5 without a selfLimit, because undefined
      // and null count as the same here.
      isDone: (now) => now.policyVersion !== policyVersion && (now.selfLimit ?? null) === next,
      isAsSeen: (now) => now.policyVersion === policyVersion,
    });
  };
  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="subheading">When must staff ask for permission?</ThemedText>
        <ThemedText>
          {selfLimit == null
            ? 'Every request needs another authorized person to approve it.'
            : `Staff who can place orders may approve their own requests up to ${formatMoneyText(String(selfLimit))}.`}
        </ThemedText>
        <AmountInput
          isGiven
          label="Staff can approve their own buying up to (UGX)"
          helperText="Leave empty to always ask for permission. Spending limits still apply."
          value={limit}
          error={amountProblem(limit)}
          onChange={(text) => form.change({ limit: text })}
          editable={!work.busy}
        />
        {form.notice && !work.failureOf('rules') && <InlineAlert tone="warning">{form.notice}</InlineAlert>}
        <Button
          block
          disabled={work.busy || (limit.trim() !== '' && wanted === undefined)}
          loading={work.running === 'rules'}
          onPress={save}
        >
          Save buying rules
        </Button>
        <StepOutcome work={work} done={{ rules: 'Buying rules saved.' }} />
      </Stack>
    </Card>
  );
}
