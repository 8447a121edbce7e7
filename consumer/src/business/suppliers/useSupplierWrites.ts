import { useMemo } from 'react';
import {
  addAgreement,
  changeSupplier,
  closeAgreement,
  mySuppliers,
  supplierPolicy,
} from '../../api/calls/businessSuppliers';
import type { OfBusiness } from '../../records/business/marketplace';
import type {
  BusinessSupplier,
  NewAgreement,
  SupplierAgreement,
  SupplierChange,
} from '../../records/business/suppliers';
import { useOpenBusiness } from '../page/OpenBusinessContext';
import { ofThisBusiness, useBusinessQuery } from '../page/useBusinessQuery';
import { useBusinessWrites } from '../page/useBusinessWrites';

export const useSuppliers = (isWanted = true) => useBusinessQuery({ name: ['suppliers'], read: mySuppliers, isWanted });

type Suppliers = NonNullable<ReturnType<typeof useSuppliers>['data']>;

const FAILED = 'Could not complete this action.';

/** The rule of whom the business buys from. */
export function useBuyingRule({ approvedOnly }: Pick<Suppliers, 'approvedOnly'>) {
  const { businessId } = useOpenBusiness();
  const { write, ...work } = useBusinessWrites({ record: 'buying rule', query: useSuppliers(false) });
  const change = () =>
    write({
      name: 'rule',
      send: async () =>
        ofThisBusiness(
          businessId,
          await supplierPolicy(businessId, { approvedOnly: !approvedOnly, expected: approvedOnly }),
        ),
      isDone: (now) => now.approvedOnly !== approvedOnly,
      isAsSeen: (now) => now.approvedOnly === approvedOnly,
      failureText: FAILED,
    });
  return { ...work, change };
}

/** What a manager changes about one supplier, one change at a time. */
export function useSupplierWrites(supplier: BusinessSupplier) {
  const { id, version, preferred, approved, agreements } = supplier;
  const { businessId } = useOpenBusiness();
  // Only the way to read them: a card is not drawn again for the others.
  const { refetch } = useSuppliers(false);
  const data = useMemo(() => ({ items: [supplier] }), [supplier]);
  const { write, ...work } = useBusinessWrites<Pick<Suppliers, 'items'>>({
    record: `supplier ${id}`,
    query: { data, refetch },
  });
  const inList = ({ items }: Pick<Suppliers, 'items'>) => items.find((one) => one.id === id);

  interface Step {
    name: string;
    send: () => Promise<OfBusiness>;
    isDone: (now: BusinessSupplier | undefined) => boolean;
    isAsSeen: (now: BusinessSupplier | undefined) => boolean;
    onDone?: () => void;
  }
  const step = ({ send, isDone, isAsSeen, ...rest }: Step) =>
    write({
      ...rest,
      send: async () => ofThisBusiness(businessId, await send()),
      isDone: (now) => isDone(inList(now)),
      isAsSeen: (now) => isAsSeen(inList(now)),
      failureText: FAILED,
    });
  const change = (name: string, fields: SupplierChange, isDone: Step['isDone'], onDone?: () => void) =>
    step({
      name,
      send: () => changeSupplier(businessId, id, fields),
      isDone,
      isAsSeen: (now) => now?.version === version,
      onDone,
    });

  return {
    ...work,
    mark: () => change('favourite', { version, preferred: !preferred }, (now) => now?.preferred === !preferred),
    approve: () => change('approval', { version, approved: !approved }, (now) => now?.approved === !approved),
    remove: (onDone: () => void) => change('remove', { version, remove: true }, (now) => now === undefined, onDone),

    addAgreement: (agreement: NewAgreement, onDone: () => void) =>
      step({
        name: 'agreement',
        send: () => addAgreement(businessId, id, agreement),
        // The request carries no key: after a lost answer, the records tell.
        isDone: (now) =>
          now?.agreements.some(
            (one) => one.title.trim() === agreement.title.trim() && !agreements.some((known) => known.id === one.id),
          ) ?? false,
        isAsSeen: (now) => now !== undefined,
        onDone,
      }),
    closeAgreement: (agreement: SupplierAgreement) => {
      const inRecords = (now: BusinessSupplier | undefined) => now?.agreements.find((one) => one.id === agreement.id);
      return step({
        name: 'close',
        send: () =>
          closeAgreement(businessId, { supplierId: id, agreementId: agreement.id, version: agreement.version }),
        isDone: (now) => inRecords(now) === undefined,
        isAsSeen: (now) => inRecords(now)?.version === agreement.version,
      });
    },
  };
}

export type SupplierWrites = ReturnType<typeof useSupplierWrites>;
