import { AmountInput, Button, Card, InlineAlert, Stack, ThemedText } from '@marevo/ui';
import { useRecordForm } from '@marevo/ui/writes';
import { saveBuyingRules } from '../../../api/calls/businessBuying';
import type { BuyingOverview } from '../../../records/business/buying';
import { formatMoneyText } from '../../page/formatMoneyText';
import { StepOutcome } from '../../page/StepOutcome';
import { amountProblem, amountToType, buyingAmount } from '../buyingAmount';
import type { BuyingWork } from '../useBuyingWrites';

export interface RulesProps {
  overview: BuyingOverview;
  work: BuyingWork;
}

/** Up to which amount staff approve their own requests. */
export function SelfLimit({ overview, work }: RulesProps) {
  const { selfLimit, policyVersion } = overview;
  const form = useRecordForm({ limit: amountToType(selfLimit) }, policyVersion);
  const { limit } = form.values;
  const wanted = buyingAmount(limit);
  const save = () => {
    const next = wanted ?? null;
    form.decide();
    void work.write({
      name: 'rules',
      send: (businessId) => saveBuyingRules(businessId, { policyVersion, selfLimit: next }),
      isDone: (now) => now.policyVersion !== policyVersion && now.selfLimit === next,
      isAsSeen: (now) => now.policyVersion === policyVersion,
      onDone: form.saved,
    });
  };
  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="subheading">When must staff ask for permission?</ThemedText>
        <ThemedText>
          {selfLimit === null
            ? 'Every request needs another authorized person to approve it.'
            : `Staff who can place orders may approve their own requests up to ${formatMoneyText(String(selfLimit))}.`}
        </ThemedText>
        <AmountInput
          label="Staff can approve their own buying up to (UGX)"
          helperText="Leave empty to always ask for permission. Spending limits still apply."
          value={limit}
          error={amountProblem(limit)}
          onChange={(text) => form.change({ limit: text })}
          editable={!work.busy}
        />
        {form.notice && <InlineAlert tone="warning">{form.notice}</InlineAlert>}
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
