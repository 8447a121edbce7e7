/*
 * Shows, on request, the saved receipts of an order and its money records. The receipts come in as
 * a prop and appear at once on opening, while the money part is queried then and has its own
 * loading state. Of the reconciled lines, those marked 'MATCHED' are left out, so just the ones
 * with something to explain are listed.
 */
import { Button, codeWords, countOf, formatDate, Stack, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { buyerReconciliation } from '../api/calls/receiving';
import type { SavedReceipt } from '../records/GoodsReceiving';
import { moneyText } from '../records/moneyText';
import { useBuyer } from '../session/useBuyer';
import { BuyerQuery } from '../shared/BuyerQuery';

interface ReceivingRecordsProps {
  orderId: string;
  receipts: readonly SavedReceipt[];
  /**
   * Stops the toggle alone; records that are already open stay open.
   */
  disabled: boolean;
}

/** The saved counts of an order, and what was paid and refunded. */
export function ReceivingRecords({ orderId, receipts, disabled }: ReceivingRecordsProps) {
  const { key, isReady } = useBuyer();
  const [isOpen, setIsOpen] = useState(false);
  // Does not run until the user opens the records, which spares a request for those who never
  // look. The key holds both order and buyer, so cached money records are not mixed up between
  // them.
  const query = useQuery({
    queryKey: ['reconciliation', orderId, ...key],
    queryFn: () => buyerReconciliation(orderId),
    enabled: isReady && isOpen,
  });
  return (
    <Stack gap={3}>
      <Button block variant="secondary" expanded={isOpen} disabled={disabled} onPress={() => setIsOpen(!isOpen)}>
        {isOpen ? 'Hide records' : 'See goods and money records'}
      </Button>
      {isOpen &&
        receipts.map(({ receipt_id, receipt_number, at, lines }) => {
          // Good goods alone: lines with 8 and 2 accepted give 10, whatever was damaged or
          // missing.
          const good = lines.reduce((sum, { accepted }) => sum + accepted, 0);
          return (
            <ThemedText key={receipt_id}>
              {`${receipt_number} · ${formatDate(at)} · ${countOf(good, 'good selling unit')}`}
            </ThemedText>
          );
        })}
      {isOpen && (
        <BuyerQuery query={query} finding="Checking money records…">
          {({ money, lines }) => (
            <Stack gap={2}>
              <ThemedText variant="subheading">Money records</ThemedText>
              <ThemedText>
                {`Paid ${moneyText(money.paid)} · refunded ${moneyText(money.refunded)} · refunds pending ${moneyText(money.refunds_pending)}`}
              </ThemedText>
              {lines
                .filter(({ match }) => match !== 'MATCHED')
                .map(({ line_id, product_name, issues, short_value }) => (
                  <ThemedText key={line_id}>
                    {`${product_name}: ${issues.map(codeWords).join(', ')} · short value ${moneyText(short_value)}`}
                  </ThemedText>
                ))}
            </Stack>
          )}
        </BuyerQuery>
      )}
    </Stack>
  );
}
