/*
 * Lets a member search for farm goods once the check of buying access has succeeded. The outer
 * component ties everything to one session, and the inner one holds the choice and decides between
 * the search, a placeholder and a message.
 */
import { Button, InlineAlert, LoadingSkeleton, Stack, ThemedText } from '@marevo/ui';
import { useReducer } from 'react';
import { useAuth } from '../../session/MerchantAuthContext';
import { FarmSearch } from './FarmSearch';
import { farmChoice, START } from './farmChoice';
import { useFarmAccess } from './useFarmAccess';

interface FarmProcurementProps {
  /** Leads to the wholesale orders of the business. */
  openPurchases: () => void;
}

/** Finds what a farm needs at the shops that sell it wholesale. */
export function FarmProcurement(props: FarmProcurementProps) {
  const { session } = useAuth();
  // Another business or a new token changes the key, which mounts Procurement anew and drops the
  // previous search.
  return <Procurement key={`${session?.merchantId}:${session?.token}`} {...props} />;
}

function Procurement({ openPurchases }: FarmProcurementProps) {
  // Kept here and not in FarmSearch, which is unmounted whenever access isn't granted. That way
  // the typed words outlive a failed check.
  const [choice, dispatch] = useReducer(farmChoice, START);
  const { check, online, isGranted } = useFarmAccess();
  // Being offline doesn't hide the search if access was granted: the warning stands above it. The
  // message about access is for online users only, once the first check is no longer loading.
  return (
    <Stack>
      <Stack gap={1}>
        <ThemedText variant="heading">Buy farm goods</ThemedText>
        <ThemedText tone="muted">
          Find goods for your farm or business. Open an offer to see your price and order through Marevo.
        </ThemedText>
      </Stack>
      {!online && <InlineAlert tone="warning">Connect to the internet to find suppliers.</InlineAlert>}
      {!isGranted && online && (check.isLoading ? <LoadingSkeleton /> : <NoAccess check={check} />)}
      {isGranted && (
        <>
          <FarmSearch choice={choice} dispatch={dispatch} />
          <Stack gap={1}>
            <Button block variant="secondary" onPress={openPurchases}>
              All my wholesale purchases
            </Button>
            <ThemedText variant="bodySmall" tone="muted">
              Includes all your business purchases, not only farm goods.
            </ThemedText>
          </Stack>
        </>
      )}
    </Stack>
  );
}

/**
 * Trying again is offered only when the check itself failed. If it succeeded without granting the
 * right to buy, the text stands alone.
 */
const NoAccess = ({ check }: Pick<ReturnType<typeof useFarmAccess>, 'check'>) => (
  <>
    <InlineAlert tone="warning">Could not check your buying access.</InlineAlert>
    {check.isError && (
      <Button block variant="secondary" loading={check.isFetching} onPress={() => void check.refetch()}>
        Try again
      </Button>
    )}
  </>
);
