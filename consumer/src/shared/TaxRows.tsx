import { formatUgx, ThemedText } from '@marevo/ui';
import type { TaxLine } from '../records/checkout/cartPricing';
import { AmountRow } from './AmountRow';

interface TaxRowsProps {
  taxes: readonly TaxLine[];
  note?: string | null;
}

/** The taxes as the server reckons them. Those that the prices hold add nothing, and stand smaller. */
export const TaxRows = ({ taxes, note }: TaxRowsProps) => (
  <>
    {taxes.map(({ tax_type, rate_percent, included_in_price, tax_amount }) => (
      <AmountRow
        key={`${tax_type} ${rate_percent} ${included_in_price}`}
        small={included_in_price}
        label={`${included_in_price ? 'Includes ' : ''}${tax_type} (${rate_percent}%)`}
        amount={formatUgx(tax_amount)}
      />
    ))}
    {note && (
      <ThemedText variant="caption" tone="muted">
        {note}
      </ThemedText>
    )}
  </>
);
