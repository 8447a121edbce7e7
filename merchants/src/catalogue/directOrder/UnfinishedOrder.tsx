/*
 * Finds an order kept on the phone for this buyer and shop and lets the member send it again. The
 * outer component checks who is using the app; `KeptOrder` then reads the draft through a query,
 * sends it unchanged, and on success removes it and opens the order. A failed send leaves the
 * draft in place for another try. The query's cached value decides whether the card is shown, so
 * it has to follow what happens to the stored draft.
 */
import { AnswerAlert, Button, Card, countOf, errorMessage, failureOf, LoadError, Stack, ThemedText } from '@marevo/ui';
import { ApiError } from '@marevo/ui/client';
import { useIsMounted, useOneAction } from '@marevo/ui/writes';
import { useNavigation } from '@react-navigation/native';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { createPurchaseOrder } from '../../api/calls/purchaseOrders';
import { getAuthToken, sessionRevision } from '../../api/clientSession';
import type { WholesaleNavigation } from '../../navigation/WholesaleScreen';
import type { DirectOrderDraft } from '../../records/DirectOrderDraft';
import { useMyPermissions } from '../../session/capabilities';
import { useAuth } from '../../session/MerchantAuthContext';
import { useBuyer } from '../../session/useBuyer';
import { keptOrder } from './keptOrder';

/** An order to this shop whose sending was never answered. An agent's phone keeps none. */
export function UnfinishedOrder({ merchantId }: { merchantId: string }) {
  const { assistedDiscovery } = useAuth();
  const { key, isKnown } = useBuyer();
  const mayOrder = useMyPermissions()?.includes('purchasing.place');
  const [buyerId] = key;
  // `KeptOrder` isn't mounted until all of this holds, so its read of the phone doesn't start for
  // an agent or an unknown buyer.
  if (assistedDiscovery || !isKnown || !buyerId || !mayOrder) return null;
  return <KeptOrder merchantId={merchantId} buyerId={buyerId} />;
}

function KeptOrder({ merchantId, buyerId }: { merchantId: string; buyerId: string }) {
  const { session } = useAuth();
  const { isReady } = useBuyer();
  const navigation = useNavigation<WholesaleNavigation>();
  const queries = useQueryClient();
  const isMounted = useIsMounted();
  const { busy, run } = useOneAction();
  const [failure, setFailure] = useState<unknown>();
  const kept = keptOrder(buyerId, merchantId);
  // The session's revision is part of the key, so a draft cached under one revision isn't taken
  // for that of another.
  const queryKey = ['direct-wholesale-draft', kept.key, sessionRevision()];
  // With an infinite `staleTime` the draft isn't read again merely because time has passed, so
  // code that changes the stored draft must update this entry itself.
  const order = useQuery({ queryKey, queryFn: kept.read, staleTime: Number.POSITIVE_INFINITY });

  const send = (draft: DirectOrderDraft) =>
    run('send', async () => {
      setFailure(undefined);
      // Declared outside the `try`, which covers just the steps up to the server's answer: a later
      // problem isn't shown as a failed order.
      let id: string;
      try {
        // The sign-in may have changed since this was rendered, so it is compared before anything
        // is written or sent. The write comes before the request, so that the draft is still
        // stored if the answer gets lost.
        if (getAuthToken() !== session?.token) throw new Error('Check your sign-in and connection.');
        await kept.write(draft);
        ({ purchase_order_id: id } = await createPurchaseOrder(draft));
      } catch (error) {
        // Returning after this skips the removal, so the card stays with the failure and the
        // button.
        setFailure(error);
        return;
      }
      // A failed removal does no harm: if the order is sent again, the server knows it by its identifier.
      await kept.remove().catch(() => undefined);
      // Null makes the card disappear; without it the cached draft would stay on offer after the
      // order went through.
      queries.setQueryData(queryKey, null);
      void queries.invalidateQueries({ queryKey: ['my-pos'] });
      // A member who has left the screen meanwhile isn't pulled to the order.
      if (isMounted()) navigation.navigate('PurchaseOrder', { id, side: 'BUYER' });
    });

  if (order.isError) {
    return <LoadError compact {...failureOf(order)} title="Could not check your unfinished order" />;
  }
  // Undefined while the read is running, null when nothing is kept; both show nothing.
  const draft = order.data;
  if (!draft) return null;
  const units = draft.lines.reduce((sum, { quantity }) => sum + quantity, 0);
  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="heading">Finish your previous order</ThemedText>
        <ThemedText>{`${countOf(draft.lines.length, 'product')} · ${countOf(units, 'selling unit')}`}</ThemedText>
        <ThemedText variant="bodySmall" tone="muted">
          Marevo will check whether this order was already saved. It will not create it twice.
        </ThemedText>
        {failure !== undefined && (
          <AnswerAlert tone="alert">{errorMessage(failure, 'Something went wrong')}</AnswerAlert>
        )}
        <Button block loading={busy} disabled={!isReady} onPress={() => void send(draft)}>
          Check and open my order
        </Button>
        {failure instanceof ApiError && [400, 422].includes(failure.status) && (
          <ThemedText variant="bodySmall" tone="muted">
            These goods or terms may have changed. Check My orders or ask Marevo Support before buying them again.
          </ThemedText>
        )}
        <Button
          variant="secondary"
          block
          onPress={() => navigation.push('Wholesale', { wholesaleSide: 'BUY', buyTab: 'orders' })}
        >
          My orders
        </Button>
      </Stack>
    </Card>
  );
}
