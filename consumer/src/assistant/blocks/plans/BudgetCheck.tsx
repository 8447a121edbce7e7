/*
 * Sets the estimated total of a plan against its budget and lists cheaper alternatives, if there
 * are any. All figures are taken from the block, including the difference and the verdict; nothing
 * is calculated again here.
 */
import { formatUgx, Stack, ThemedText } from '@marevo/ui';
import { amountOf, numberOf, recordsOf, textOf } from '../../../records/assistant/blockFields';
import { BUDGET_COPY, ESTIMATE_TOTAL_LABEL } from '../../../texts/assistantTexts';
import type { BlockProps } from '../BlockContext';

/** What a plan would cost today, against its budget. Nothing here acts. */
export function BudgetCheck({ block }: Pick<BlockProps, 'block'>) {
  // A missing amount counts as 0, so the lines for the total and the difference are always
  // complete.
  const amount = (field: string) => numberOf(block[field]) ?? 0;
  const alternatives = recordsOf(block.alternatives);
  const unpriced = amount('unpriced_count');
  // The verdict follows over_budget and not the sign of delta. When it is not exactly true, the
  // sign is dropped: a delta of -15000 reads as 15000 within the budget.
  return (
    <Stack gap={2} testID="block-budget-check">
      <ThemedText variant="subheading" accessibilityRole="header">
        {BUDGET_COPY.title}
      </ThemedText>
      <ThemedText>
        {`${ESTIMATE_TOTAL_LABEL}: ${formatUgx(amount('estimated_total'))} · Budget: ${formatUgx(amount('budget'))}`}
      </ThemedText>
      <ThemedText variant="subheading" testID="budget-delta">
        {block.over_budget === true
          ? `${formatUgx(amount('delta'))} over your budget`
          : `${formatUgx(Math.abs(amount('delta')))} within your budget`}
      </ThemedText>
      <ThemedText variant="bodySmall" tone="muted">
        {BUDGET_COPY.note}
      </ThemedText>
      {unpriced > 0 && (
        <ThemedText variant="bodySmall">{`${unpriced} item(s) have no price yet and are not counted.`}</ThemedText>
      )}
      {alternatives.length > 0 && (
        <Stack gap={1} testID="budget-alternatives">
          <ThemedText variant="label">{BUDGET_COPY.alternatives}</ThemedText>
          {alternatives.map((one) => (
            <ThemedText
              key={`${textOf(one.replaces_merchant_product_id)}-${textOf(one.merchant_product_id)}`}
              variant="bodySmall"
            >
              {alternativeLine(one)}
            </ThemedText>
          ))}
        </Stack>
      )}
    </Stack>
  );
}

/**
 * Builds one line of text for an alternative. Any kind other than 'CHEAPER_MERCHANT' is called a
 * different item, so an unknown kind does not promise the same goods.
 */
function alternativeLine({ kind, name, merchant_name, price, saves }: Record<string, unknown>): string {
  const what = kind === 'CHEAPER_MERCHANT' ? 'Same item' : 'A different item';
  // An empty merchant name makes the whole part empty, so no stray "at" is left in the line.
  const where = textOf(merchant_name) && ` at ${textOf(merchant_name)}`;
  return `• ${what}: ${textOf(name)}${where}, ${formatUgx(amountOf(price))} (saves ${formatUgx(amountOf(saves))})`;
}
