/*
 * Reads the confirmed payments of one purchase page by page and lists them, with buttons to the
 * next and the previous page. The query runs only while the device is online and the screen is in
 * focus. The cursor of usePageStack is part of the query key, so turning a page starts a read of
 * its own. The button back is drawn outside the result and remains when a later page fails.
 */
import { Button, failureOf, LoadError, Stack, ThemedText, useNetworkStatus } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { instalmentReceipts } from '../../api/calls/instalments';
import { InstalmentReceiptRow } from './InstalmentReceiptRow';
import { usePageStack } from './usePageStack';

interface ReceiptHistoryProps {
  scope: string;
  purchaseId: string;
}

/** The payments made for one purchase. */
export function ReceiptHistory({ scope, purchaseId }: ReceiptHistoryProps) {
  const { online } = useNetworkStatus();
  const isInFront = useIsFocused();
  const pages = usePageStack();
  const isReadable = online && isInFront;
  const history = useQuery({
    queryKey: ['instalment-receipts', scope, purchaseId, pages.cursor],
    queryFn: () => instalmentReceipts(scope, purchaseId, pages.cursor),
    enabled: isReadable,
    retry: false,
    staleTime: 0,
    gcTime: 0,
  });
  // isFetching matters besides data: during a repeated read the old rows are replaced by "Checking
  // payments…" instead of passing for the current state.
  const { data, isError, isFetching } = history;
  // This return must stay below the hooks, as React needs them to run in the same order on each
  // render.
  if (!isReadable) return <ThemedText>Connect to see your payments.</ThemedText>;
  return (
    <Stack gap={4}>
      {isError ? (
        <LoadError compact {...failureOf(history, false)} />
      ) : !data || isFetching ? (
        <ThemedText tone="muted">Checking payments…</ThemedText>
      ) : (
        <>
          {data.receipts.length === 0 && <ThemedText>No confirmed payments yet.</ThemedText>}
          {data.receipts.map((receipt) => (
            <InstalmentReceiptRow key={receipt.id} scope={scope} purchaseId={purchaseId} receipt={receipt} />
          ))}
          {data.next && (
            <Button variant="secondary" onPress={() => data.next && pages.open(data.next)}>
              More payments
            </Button>
          )}
        </>
      )}
      {!pages.isFirst && (
        <Button variant="secondary" onPress={pages.goBack}>
          Previous payments
        </Button>
      )}
    </Stack>
  );
}
