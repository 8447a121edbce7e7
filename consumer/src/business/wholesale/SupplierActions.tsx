/*
 * Offers the two things a permitted member can do with one wholesaler: save it as a supplier, and
 * ask to buy from it. The question is offered just when there is no relationship or the last one
 * has ended. A successful request is confirmed through the shared wholesale state and not in this
 * component.
 */
import { AnswerAlert, Button } from '@marevo/ui';
import { useIsMounted } from '@marevo/ui/writes';
import type { Dispatch } from 'react';
import { requestBusinessRelationship } from '../../api/calls/businessWholesale';
import type { BusinessWholesaler } from '../../records/business/wholesale';
import { SaveSupplier } from '../market/SaveSupplier';
import { useOpenBusiness } from '../page/OpenBusinessContext';
import { useBusinessWrites } from '../page/useBusinessWrites';
import { useRelationships } from './prices/useRelationships';
import type { WholesaleEvent } from './wholesaleState';

interface SupplierActionsProps {
  /**
   * These three fields are enough, so the supplier inside an offer detail fits here too.
   */
  supplier: Pick<BusinessWholesaler, 'merchant_id' | 'business_name' | 'relationship'>;
  dispatch: Dispatch<WholesaleEvent>;
}

/** What a member who may order can do with a wholesaler: keep it, and ask to be a regular buyer. */
export const SupplierActions = (props: SupplierActionsProps) =>
  useOpenBusiness().permissions.includes('purchasing.place') && (
    <>
      <SaveSupplier
        seller={{ kind: 'WHOLESALE', listingId: props.supplier.merchant_id }}
        name={props.supplier.business_name}
      />
      {['ENDED', null, undefined].includes(props.supplier.relationship) && <AskToBuy {...props} />}
    </>
  );

function AskToBuy({ supplier: { merchant_id, business_name }, dispatch }: SupplierActionsProps) {
  const { businessId } = useOpenBusiness();
  const isMounted = useIsMounted();
  // The offer detail carries the supplier's relationship, so its query name stands in alsoChanges
  // beside that of the wholesalers.
  const { write, busy, failureOf } = useBusinessWrites({
    record: `relationship ${merchant_id}`,
    query: useRelationships(false),
    alsoChanges: ['wholesale-wholesalers', 'wholesale-offer'],
  });
  const ask = () =>
    write({
      name: 'ask',
      sends: 'ASK',
      send: () => requestBusinessRelationship(businessId, merchant_id),
      // An ended relationship with the same wholesaler doesn't count, or an old one would pass for
      // the new request.
      isDone: ({ relationships }) =>
        relationships.some(({ wholesaler, status }) => wholesaler === business_name && status !== 'ENDED'),
      // The answer can arrive after the member has left, and then no event may be sent from here.
      onDone: () => isMounted() && dispatch({ type: 'sent', notice: 'Supplier request saved.' }),
    });
  return (
    <>
      {failureOf() && <AnswerAlert tone="alert">{failureOf()}</AnswerAlert>}
      <Button block variant="secondary" about={business_name} loading={busy} onPress={() => void ask()}>
        Ask to buy from this wholesaler
      </Button>
    </>
  );
}
