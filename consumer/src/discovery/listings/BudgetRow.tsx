/*
 * Offers round amounts as chips for the upper price and shows in words a budget the chips can't
 * express. It keeps no state: the chips are marked from the values, and a tap hands a new set to
 * the owner.
 */
import { formatUgx, Row, Stack, ThemedText } from '@marevo/ui';
import type { FilterDefinition, FilterValues } from '../../records/discovery/filterDefinition';
import { Chip } from '../../search/Chip';
import { quickBudgetChoices, withQuickBudget } from './quickBudget';

interface BudgetRowProps {
  price: FilterDefinition;
  values: FilterValues;
  onChange: (values: FilterValues) => void;
}

/** A few round amounts to choose from, without typing. */
export function BudgetRow({ price, values, onChange }: BudgetRowProps) {
  const amounts = quickBudgetChoices(price);
  const from = values[price.param_min ?? ''];
  const to = values[price.param_max ?? ''];
  // A budget set elsewhere keeps the row in place even when there are no amounts to offer.
  if (amounts.length === 0 && !from && !to) return null;
  // Without an upper price there is nothing to spell out; one that matches no chip appears as text
  // below.
  const isOffered = to === undefined || amounts.some((amount) => String(amount) === to);
  const typed = [from && `From ${formatUgx(from)}`, to && `Up to ${formatUgx(to)}`].filter(Boolean);
  // No amount stands for "Any price".
  const choose = (amount?: number) => onChange(withQuickBudget(values, price, amount));
  return (
    <Stack gap={2}>
      <ThemedText variant="subheading">Your budget</ThemedText>
      <Row wrap gap={2}>
        <Chip label="Any price" selected={!from && !to} onPress={() => choose()} />
        {amounts.map((amount) => (
          <Chip
            key={amount}
            label={`${formatUgx(amount)} or less`}
            selected={!from && to === String(amount)}
            onPress={() => choose(amount)}
          />
        ))}
      </Row>
      {(from || !isOffered) && (
        <ThemedText variant="bodySmall" tone="muted">
          {typed.join(' · ')}
        </ThemedText>
      )}
    </Stack>
  );
}
