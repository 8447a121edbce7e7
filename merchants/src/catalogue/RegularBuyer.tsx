/*
 * Turns the `relationship` of a catalogue page into one of three outcomes: a line about the
 * standing, nothing at all, or a button that sends a request. The request goes through
 * `useCardWrites`, which is given the catalogue query, so the page's own read supplies the new
 * `relationship` and the button gives way to the text.
 */
import { AnswerAlert, Button, ThemedText } from '@marevo/ui';
import type { UseQueryResult } from '@tanstack/react-query';
import { requestRelationship } from '../api/calls/shops';
import type { WholesalerCataloguePage } from '../records/WholesaleShop';
import { useMyPermissions } from '../session/capabilities';
import { useAuth } from '../session/MerchantAuthContext';
import { useBuyer } from '../session/useBuyer';
import { useCardWrites } from '../session/useCardWrites';

interface RegularBuyerProps {
  merchantId: string;
  relationship: WholesalerCataloguePage['relationship'];
  /** The read of this page. It is repeated after the request, and then shows the new standing. */
  catalogue: UseQueryResult<WholesalerCataloguePage>;
}

/**
 * A status that isn't listed here gets the text about inactive access in the component.
 */
const STANDING: Record<string, string> = {
  ACTIVE: 'You are a regular buyer',
  REQUESTED: 'Waiting for the shop to respond',
};

/** Says whether the business is a regular buyer of the shop, or lets it ask to become one. */
export function RegularBuyer({ merchantId, relationship, catalogue }: RegularBuyerProps) {
  const { assistedDiscovery } = useAuth();
  const mayOrder = useMyPermissions()?.includes('purchasing.place');
  const { isReady } = useBuyer();
  const { write, busy, failureOf } = useCardWrites({ record: ['regular buyer', merchantId], query: catalogue });

  // Comes before the check of permissions, so agents and members who may not order still see an
  // existing standing.
  if (relationship)
    return <ThemedText>{STANDING[relationship.status] ?? 'Regular buyer access is not active'}</ThemedText>;
  // `mayOrder` is undefined while there are no permissions to look in, and that hides the button
  // too.
  if (assistedDiscovery || !mayOrder) return null;

  const ask = () =>
    write({
      name: 'ask',
      sends: 'ask',
      send: () => requestRelationship(merchantId, ''),
      // Any relationship counts as done, whatever its status, since there is nothing left to ask
      // for once one exists.
      isDone: (now) => !!now.relationship,
    });
  const failure = failureOf();
  return (
    <>
      <Button
        variant="secondary"
        block
        testID="request-relationship"
        loading={busy}
        disabled={!isReady || catalogue.isFetching}
        onPress={() => void ask()}
      >
        Ask to become a regular buyer
      </Button>
      {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
    </>
  );
}
