/*
 * Shows where a part comes from, the card on what it fits and, when the details may be out of
 * date, a notice with a refresh button. Freshness, reading state and actions come from the parent;
 * just the connection is read here. Asking the seller runs through the parent's actions, and its
 * button is off while they are busy or the details are not fresh.
 */
import { Button, InlineAlert, ThemedText, useNetworkStatus } from '@marevo/ui';
import type { UsedListingDetail } from '../../api/calls/secondhand';
import { PartsFitCard } from '../../product/parts/PartsFitCard';
import { isRouteOpen } from '../../session/isRouteOpen';
import type { UsedListingActions } from './useUsedListingActions';

interface UsedPartFactsProps {
  listing: UsedListingDetail;
  actions: UsedListingActions;
  isFresh: boolean;
  isReading: boolean;
  onRefresh: () => void;
}

/** What the buyer of a vehicle part should know and ask first. */
export function UsedPartFacts({ listing, actions, isFresh, isReading, onRefresh }: UsedPartFactsProps) {
  const { online } = useNetworkStatus();
  // An absent ships_from and an empty town both end in "Location not provided".
  const { ships_from, motors_compatibility, seller } = listing;
  return (
    <>
      <ThemedText>{`From a person · ${ships_from?.town || 'Location not provided'}`}</ThemedText>
      <PartsFitCard compatibility={motors_compatibility} />
      {!isFresh && (
        <>
          <InlineAlert tone="warning">Connect and refresh before buying or messaging.</InlineAlert>
          <Button variant="secondary" icon="refresh" disabled={!online || isReading} onPress={onRefresh}>
            Refresh details
          </Button>
        </>
      )}
      {!seller?.is_you && isRouteOpen('C2cChat') && (
        <Button
          variant="secondary"
          icon="chats"
          loading={actions.running === 'chat'}
          disabled={!isFresh || actions.busy}
          onPress={actions.ask}
        >
          Ask seller about this part
        </Button>
      )}
    </>
  );
}
