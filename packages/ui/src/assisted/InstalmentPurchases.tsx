import { Button } from '../controls/buttons/Button';
import { Card } from '../controls/cards/Card';
import { ThemedText } from '../controls/text/ThemedText';
import { formatDeadline } from '../format/formatDate';
import { formatMoneyText } from '../format/formatUgx';
import { Stack } from '../layout/Stack';
import { isCalledOff } from '../money/instalmentState';
import type { AssistedInstalmentPage, AssistedInstalmentPurchase } from './AssistedInstalmentPage';

interface InstalmentPurchasesProps {
  page: AssistedInstalmentPage;
  onMore: (cursor: string) => void;
  onDone: () => void;
}

export function InstalmentPurchases({ page: { purchases, next }, onMore, onDone }: InstalmentPurchasesProps) {
  return (
    <Stack gap={3} evenButtons>
      {purchases.length === 0 && <ThemedText>No Pay bit by bit purchases.</ThemedText>}
      {purchases.map((purchase) => (
        <Purchase key={purchase.id} {...purchase} />
      ))}
      {next && (
        <Button variant="secondary" onPress={() => onMore(next)}>
          More purchases
        </Button>
      )}
      <ThemedText variant="bodySmall" tone="muted">
        You can only check these payments here. Do not take cash or request a new payment.
      </ThemedText>
      <Button variant="secondary" onPress={onDone}>
        Done
      </Button>
    </Stack>
  );
}

function Purchase({ id, status, total, paid, remaining, deadline }: AssistedInstalmentPurchase) {
  const isOpen = !isCalledOff(status);
  return (
    <Card padding="sm">
      <ThemedText variant="subheading">{`Purchase ${id.slice(-8)} · ${status}`}</ThemedText>
      <ThemedText>{`Total: ${formatMoneyText(total)}`}</ThemedText>
      <ThemedText>{`Paid: ${formatMoneyText(paid)}`}</ThemedText>
      {isOpen && <ThemedText>{`Left to pay: ${formatMoneyText(remaining)}`}</ThemedText>}
      {isOpen && deadline && <ThemedText tone="muted">{`Finish by ${formatDeadline(deadline)}`}</ThemedText>}
    </Card>
  );
}
