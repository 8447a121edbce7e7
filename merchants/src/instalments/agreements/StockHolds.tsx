import { countOf, Stack, ThemedText } from '@marevo/ui';
import type { MerchantInstalmentAgreement } from '../../records/Instalments';

interface StockHoldsProps {
  agreement: Pick<MerchantInstalmentAgreement, 'reservations' | 'reservationCount'>;
}

/** What the shop keeps for the buyer until the last payment. */
export function StockHolds({ agreement: { reservations, reservationCount } }: StockHoldsProps) {
  if (reservations.length === 0) return null;
  const others = reservationCount - reservations.length;
  return (
    <Stack gap={1}>
      <ThemedText variant="label">Keep these items for the customer</ThemedText>
      {reservations.map(({ quantity, name, kind }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two lines may be the same, and none has a state
        <ThemedText key={index}>
          {`${quantity} × ${name}${kind === 'SELLER_COMMITMENT' ? ' (stock not counted)' : ''}`}
        </ThemedText>
      ))}
      {others > 0 && <ThemedText>{`And ${countOf(others, 'more stock hold')}.`}</ThemedText>}
    </Stack>
  );
}
