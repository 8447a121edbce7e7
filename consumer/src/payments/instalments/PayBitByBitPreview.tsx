import { Card, countOf, Stack, ThemedText, useNetworkStatus } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { type InstalmentSource, previewInstalments } from '../../api/calls/instalments';
import type { InstalmentGroup } from '../../records/payments/instalmentRecords';
import { useOptionalAuth } from '../../session/ConsumerAuthContext';
import { instalmentMoney } from './instalmentMoney';

interface PayBitByBitPreviewProps extends InstalmentSource {
  /** Changes with what is previewed, so that the preview is read again; never sent. */
  revision: string;
  /** Whether what is previewed could be ordered as it stands. */
  ready: boolean;
}

/** How a purchase would be split into smaller payments. It shows only what the server says now, else nothing. */
export function PayBitByBitPreview({ path, source, revision, ready }: PayBitByBitPreviewProps) {
  const session = useOptionalAuth()?.session;
  const { online } = useNetworkStatus();
  const isInFront = useIsFocused();
  const customerId = (!session?.provisional && session?.customerId) || '';
  const enabled = customerId !== '' && source !== '' && ready && online && isInFront;
  const preview = useQuery({
    queryKey: ['instalment-preview', customerId, path, source, revision],
    queryFn: () => previewInstalments(customerId, { path, source }),
    enabled,
    retry: false,
    staleTime: 0,
    gcTime: 0,
  });
  const groups = preview.data?.groups;
  if (!enabled || !preview.isSuccess || preview.fetchStatus !== 'idle' || !groups?.length) return null;
  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="heading">Pay bit by bit</ThemedText>
        <ThemedText>Pay in smaller amounts. Receive the item after finishing payment.</ThemedText>
        {groups.map((group, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the groups have no id, and a new answer draws them anew
          <Group key={index} {...group} />
        ))}
        <ThemedText variant="bodySmall" tone="muted">
          Delivery costs extra. These amounts are a preview; no item has been reserved.
        </ThemedText>
        <ThemedText>Pay Bit by Bit is not open for payments yet. You can pay in full instead.</ThemedText>
      </Stack>
    </Card>
  );
}

const Group = ({ items, total, initialMinimum, completionDays }: InstalmentGroup) => (
  <Card padding="sm">
    <Stack gap={1}>
      {items.map(({ quantity, name }) => (
        <ThemedText key={name}>{`${quantity} × ${name}`}</ThemedText>
      ))}
      <ThemedText>{`Total for items: ${instalmentMoney(total)}`}</ThemedText>
      <ThemedText variant="numeric">{`First payment: ${instalmentMoney(initialMinimum)}`}</ThemedText>
      <ThemedText>{`Finish within ${countOf(completionDays, 'day')}`}</ThemedText>
    </Stack>
  </Card>
);
