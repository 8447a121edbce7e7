import { AnswerAlert, Button } from '@marevo/ui';
import { mySuppliers, saveSupplier } from '../../api/calls/businessSuppliers';
import { useOpenBusiness } from '../page/OpenBusinessContext';
import { ofThisBusiness, useBusinessQuery } from '../page/useBusinessQuery';
import { useBusinessWrites } from '../page/useBusinessWrites';

interface SaveSupplierProps {
  seller: Parameters<typeof saveSupplier>[1];
  /** The seller's name, as the list of suppliers will show it. */
  name: string;
  /** What the seller was found by, if several things of the same seller may be listed. */
  thing?: string;
  done?: string;
  /** For a place beside other small buttons. */
  isSmall?: boolean;
}

/** Keeps a seller who was found among the suppliers of the business. */
export function SaveSupplier({ seller, name, thing, done = 'Supplier saved.', isSmall = false }: SaveSupplierProps) {
  const { businessId } = useOpenBusiness();
  const query = useBusinessQuery({ name: ['suppliers'], read: mySuppliers, isWanted: false });
  const { write, busy, isDone, failureOf } = useBusinessWrites({
    record: `saved supplier ${seller.kind} ${seller.listingId}`,
    query,
  });
  const save = () =>
    write({
      name: 'save',
      sends: 'SAVE',
      send: async () => ofThisBusiness(businessId, await saveSupplier(businessId, seller)),
      isDone: ({ items }) => items.some((known) => known.kind === seller.kind && known.name === name),
      failureText: 'Could not save supplier.',
    });
  if (isDone()) return <AnswerAlert tone="success">{done}</AnswerAlert>;
  return (
    <>
      {failureOf() && <AnswerAlert tone="alert">{failureOf()}</AnswerAlert>}
      <Button
        block={!isSmall}
        size={isSmall ? 'sm' : 'md'}
        variant="secondary"
        about={[name, thing].filter(Boolean).join(', ')}
        loading={busy}
        onPress={() => void save()}
      >
        Save supplier
      </Button>
    </>
  );
}
