import { Card, Divider, formatMoneyText, Stack, ThemedText } from '@marevo/ui';
import { Fragment } from 'react';
import type { BuyingOverview } from '../../../records/business/buying';
import { AmountRow } from '../../../shared/AmountRow';

/** What of each limit is still left this month. */
export const MonthBudgets = ({ overview: { month, scopes, budgets } }: { overview: BuyingOverview }) => (
  <Card>
    <Stack gap={3}>
      <ThemedText variant="subheading">{`Money for ${month}`}</ThemedText>
      <ThemedText variant="bodySmall" tone="muted">
        These limits apply to internal buying requests. Approved requests and submitted orders use part of the limit.
        This is not a payment.
      </ThemedText>
      {budgets.length === 0 && <ThemedText>No monthly limits set.</ThemedText>}
      {budgets.map(({ scope, limit, reserved }) => (
        <Fragment key={scope}>
          <Divider />
          <Stack gap={1}>
            <ThemedText variant="label">
              {scopes.find(({ key }) => key === scope)?.label ?? 'Previous assignment'}
            </ThemedText>
            <AmountRow label="Limit:" amount={formatMoneyText(limit)} />
            <AmountRow label="Money set aside:" amount={formatMoneyText(reserved)} />
            <AmountRow label="Available:" amount={formatMoneyText((Number(limit) - Number(reserved)).toFixed(2))} />
          </Stack>
        </Fragment>
      ))}
    </Stack>
  </Card>
);
