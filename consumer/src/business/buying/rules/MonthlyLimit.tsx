/*
 * Lets a user pick a scope, type an amount and save it as that scope's limit for the month of the
 * overview. Picking a scope fills the field from the budget already recorded. A save sends the
 * amount with that budget's version, and later overviews are compared with the same version to
 * tell whether the write took effect.
 */
import { AmountInput, amountToType, Button, Card, Select, Stack, ThemedText } from '@marevo/ui';
import { saveBuyingBudget } from '../../../api/calls/businessBuying';
import type { BuyingOverview } from '../../../records/business/buying';
import { StepOutcome } from '../../page/StepOutcome';
import { useBusinessForm } from '../../page/useBusinessForm';
import { amountProblem, buyingAmount } from '../buyingAmount';
import type { RulesProps } from './SelfLimit';

const budgetOf = ({ budgets }: BuyingOverview, scope: string) => budgets.find((budget) => budget.scope === scope);

/** Sets what the business, or a part of it, may spend this month. */
export function MonthlyLimit({ overview, work }: RulesProps) {
  const form = useBusinessForm('monthly limit', { scope: 'BUSINESS', limit: '' });
  const { scope, limit } = form.values;
  const wanted = buyingAmount(limit);
  const choose = (next: string) => form.change({ scope: next, limit: amountToType(budgetOf(overview, next)?.limit) });
  const save = (amount: number) => {
    // Fixed at the moment of saving, so later overviews are compared with what the user saw. Null
    // stands for a scope that has no budget yet.
    const version = budgetOf(overview, scope)?.version ?? null;
    const versionNow = (now: BuyingOverview) => budgetOf(now, scope)?.version ?? null;
    void work.write({
      name: 'limit',
      sends: { scope, amount },
      form: form.part('limit'),
      // The choice depends on now itself, not on its version: a newer overview without a budget
      // must send null, not the older version.
      send: (businessId, now) =>
        saveBuyingBudget(businessId, {
          scope,
          month: overview.month,
          limit: amount,
          version: now ? versionNow(now) : version,
        }),
      // Both must hold: from version 3 to version 4 at "600000.00" is done for an amount of
      // 600000, but version 4 with another limit is a different change.
      isDone: (now) => versionNow(now) !== version && Number(budgetOf(now, scope)?.limit) === amount,
      isAsSeen: (now) => versionNow(now) === version,
    });
  };
  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="subheading">Set a monthly spending limit</ThemedText>
        <Select
          label="Who is this money for?"
          options={overview.scopes.map(({ key, label }) => ({ value: key, label }))}
          value={scope}
          onValueChange={choose}
          disabled={work.busy}
        />
        <AmountInput
          isGiven
          label="Monthly limit (UGX)"
          value={limit}
          error={amountProblem(limit)}
          onChange={(typed) => form.change({ limit: typed })}
          editable={!work.busy}
        />
        <Button
          block
          disabled={work.busy || wanted === undefined}
          loading={work.running === 'limit'}
          onPress={() => wanted !== undefined && save(wanted)}
        >
          Save limit
        </Button>
        <StepOutcome work={work} done={{ limit: 'Spending limit saved.' }} />
      </Stack>
    </Card>
  );
}
