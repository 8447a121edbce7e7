import { Button, InlineAlert } from '@marevo/ui';
import { useIsOpen } from '@marevo/ui/writes';
import type { Dispatch } from 'react';
import { mySuppliers, saveSupplier } from '../../api/calls/businessSuppliers';
import { requestBusinessRelationship } from '../../api/calls/businessWholesale';
import type { BusinessWholesaler } from '../../records/business/wholesale';
import { useOpenBusiness } from '../page/OpenBusinessContext';
import { ofThisBusiness, useBusinessQuery } from '../page/useBusinessQuery';
import { useBusinessWrites } from '../page/useBusinessWrites';
import { useRelationships } from './prices/useRelationships';
import type { WholesaleEvent } from './wholesaleState';

interface SupplierActionsProps {
  supplier: Pick<BusinessWholesaler, 'merchant_id' | 'business_name' | 'relationship'>;
  dispatch: Dispatch<WholesaleEvent>;
}

/** What a member who may order can do with a wholesaler: keep it, and ask to be a regular buyer. */
export const SupplierActions = (props: SupplierActionsProps) =>
  useOpenBusiness().permissions.includes('purchasing.place') && (
    <>
      <SaveSupplier {...props} />
      {['ENDED', null, undefined].includes(props.supplier.relationship) && <AskToBuy {...props} />}
    </>
  );

function SaveSupplier({ supplier: { merchant_id, business_name } }: SupplierActionsProps) {
  const { businessId } = useOpenBusiness();
  const query = useBusinessQuery({ name: ['suppliers'], read: mySuppliers, isWanted: false });
  const { write, busy, isDone, failureOf } = useBusinessWrites({ record: `saved supplier ${merchant_id}`, query });
  const save = () =>
    write({
      name: 'save',
      send: async () =>
        ofThisBusiness(businessId, await saveSupplier(businessId, { kind: 'WHOLESALE', listingId: merchant_id })),
      isDone: ({ items }) => items.some(({ kind, name }) => kind === 'WHOLESALE' && name === business_name),
      isAsSeen: () => true,
    });
  if (isDone()) return <InlineAlert tone="success">Supplier saved.</InlineAlert>;
  return (
    <>
      {failureOf() && <InlineAlert tone="alert">{failureOf()}</InlineAlert>}
      <Button block variant="secondary" about={business_name} loading={busy} onPress={() => void save()}>
        Save supplier
      </Button>
    </>
  );
}

function AskToBuy({ supplier: { merchant_id, business_name }, dispatch }: SupplierActionsProps) {
  const { businessId } = useOpenBusiness();
  const isOpen = useIsOpen();
  const { write, busy, failureOf } = useBusinessWrites({
    record: `relationship ${merchant_id}`,
    query: useRelationships(false),
    alsoChanges: ['wholesale-wholesalers', 'wholesale-offer'],
  });
  const ask = () =>
    write({
      name: 'ask',
      send: () => requestBusinessRelationship(businessId, merchant_id),
      isDone: ({ relationships }) =>
        relationships.some(({ wholesaler, status }) => wholesaler === business_name && status !== 'ENDED'),
      isAsSeen: () => true,
      onDone: () => isOpen() && dispatch({ type: 'sent', notice: 'Supplier request saved.' }),
    });
  return (
    <>
      {failureOf() && <InlineAlert tone="alert">{failureOf()}</InlineAlert>}
      <Button block variant="secondary" about={business_name} loading={busy} onPress={() => void ask()}>
        Ask to buy from this wholesaler
      </Button>
    </>
  );
}
