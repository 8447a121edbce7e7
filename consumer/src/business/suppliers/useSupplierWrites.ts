/*
 * Reads the saved suppliers and holds the writes that change them or the buying rule. Each write
 * describes what it sends and how to recognise from a newly read list that it is done, or that the
 * record is still as the member saw it; `useBusinessWrites` works with these tests. For a single
 * supplier, `step` turns tests on the list into tests on that supplier, and `change` adds the
 * version for changes to its fields.
 */
import { DECIDE_AGAIN, holds, type RecordWrite, type SentForm } from '@marevo/ui/writes';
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
  SupplierFields,
} from '../../records/business/suppliers';
import { useOpenBusiness } from '../page/OpenBusinessContext';
import { ofThisBusiness, useBusinessQuery } from '../page/useBusinessQuery';
import { useBusinessWrites } from '../page/useBusinessWrites';

/**
 * The hooks below pass false: they need the query's state and `refetch`, and do not ask for a read
 * of their own.
 */
export const useSuppliers = (isWanted = true) => useBusinessQuery({ name: ['suppliers'], read: mySuppliers, isWanted });

type Suppliers = NonNullable<ReturnType<typeof useSuppliers>['data']>;

const FAILED = 'Could not complete this action.';

/** The rule that says from whom the business buys. */
export function useBuyingRule({ approvedOnly }: Pick<Suppliers, 'approvedOnly'>) {
  const { businessId } = useOpenBusiness();
  const { write, ...work } = useBusinessWrites({
    record: 'buying rule',
    query: useSuppliers(false),
    failureText: FAILED,
  });
  const change = () =>
    write({
      name: 'rule',
      sends: !approvedOnly,
      // Sends the value the member saw along with the new one: if the rule is shown as off,
      // `approvedOnly` is true and `expected` is false.
      send: async () =>
        ofThisBusiness(
          businessId,
          await supplierPolicy(businessId, { approvedOnly: !approvedOnly, expected: approvedOnly }),
        ),
      // With a yes-or-no value, the rule is either switched, and so done, or still as seen.
      isDone: (now) => now.approvedOnly !== approvedOnly,
      isAsSeen: (now) => now.approvedOnly === approvedOnly,
      changedText: DECIDE_AGAIN,
    });
  return { ...work, change };
}

/** What a manager changes about one supplier, one change at a time. */
export function useSupplierWrites(supplier: BusinessSupplier) {
  const { id, version, preferred, approved, agreements } = supplier;
  const { businessId } = useOpenBusiness();
  const read = useSuppliers(false);
  // Wraps the supplier as a list of one, the shape that the tests below search. The memo keeps the
  // same object until the supplier changes.
  const data = useMemo(() => ({ items: [supplier] }), [supplier]);
  const { write, ...work } = useBusinessWrites<Pick<Suppliers, 'items'>>({
    record: `supplier ${id}`,
    query: {
      data,
      // Read only in doubt: otherwise this card would be drawn again whenever the list is read.
      get dataUpdatedAt() {
        return read.dataUpdatedAt;
      },
      refetch: read.refetch,
    },
    failureText: FAILED,
  });
  // Undefined means that the supplier is no longer in the list, which each test below has to allow
  // for.
  const inList = ({ items }: Pick<Suppliers, 'items'>) => items.find((one) => one.id === id);

  interface Step extends Omit<RecordWrite<BusinessSupplier | undefined, OfBusiness>, 'read' | 'send' | 'isAwaited'> {
    /** Gets the supplier as the first try has left it, if that arrived, or as it is shown. */
    send: (supplier: BusinessSupplier) => Promise<OfBusiness>;
  }
  const step = ({ send, isDone, isAsSeen, ...rest }: Step) =>
    write({
      ...rest,
      // Prefers the supplier from the list just read, and falls back to the one shown. If version
      // 3 is shown and the list now says 4, the request carries 4.
      send: async ({ now }) => ofThisBusiness(businessId, await send((now && inList(now)) ?? supplier)),
      isDone: (now) => isDone(inList(now)),
      isAsSeen: isAsSeen && ((now) => isAsSeen(inList(now))),
    });
  const change = (name: string, fields: SupplierFields, more: Pick<Step, 'isDone' | 'close'>) =>
    step({
      name,
      sends: fields,
      send: (now) => changeSupplier(businessId, id, { version: now.version, ...fields }),
      // Another version means that someone has changed the supplier since it was shown. A removed
      // supplier fails this test as well.
      isAsSeen: (now) => now?.version === version,
      changedText: DECIDE_AGAIN,
      ...more,
    });

  return {
    ...work,
    // The goal is fixed by what the card shows: from not preferred, it is done once `preferred` is
    // true. A supplier who is gone does not count as done.
    mark: () => change('favourite', { preferred: !preferred }, { isDone: (now) => now?.preferred === !preferred }),
    approve: () => change('approval', { approved: !approved }, { isDone: (now) => now?.approved === !approved }),
    // Absence from the list is the goal here, so a removal by a colleague counts as done too.
    remove: (close: () => void) => change('remove', { remove: true }, { isDone: (now) => now === undefined, close }),

    // Done only if a record with the same contents has an id that was not known before, so an
    // older agreement with equal words is not mistaken for the new one. If none is found, the
    // outcome is 'unknown' rather than false, as the list cannot prove that the request failed.
    addAgreement: (agreement: NewAgreement, form: SentForm) =>
      step({
        name: 'agreement',
        sends: agreement,
        form,
        send: () => addAgreement(businessId, id, agreement),
        // The request carries no key: after a lost answer, only the records tell whether it arrived.
        isDone: (now) =>
          now !== undefined &&
          (now.agreements.some((one) => isLike(one, agreement) && !agreements.some((known) => known.id === one.id)) ||
            'unknown'),
        isFinal: true,
        // The version plays no part: other changes to the supplier do not stand in the way of a
        // new agreement, only its removal does.
        isAsSeen: (now) => now !== undefined,
        changedText: 'This supplier was removed.',
      }),
    closeAgreement: (agreement: SupplierAgreement) => {
      const inRecords = (now: BusinessSupplier | undefined) => now?.agreements.find((one) => one.id === agreement.id);
      return step({
        name: 'close',
        sends: agreement.id,
        // Carries the version of the agreement, not that of the supplier.
        send: () =>
          closeAgreement(businessId, { supplierId: id, agreementId: agreement.id, version: agreement.version }),
        // A closed agreement is recognised by its absence from the supplier's records.
        isDone: (now) => inRecords(now) === undefined,
        isAsSeen: (now) => inRecords(now)?.version === agreement.version,
        changedText: DECIDE_AGAIN,
      });
    },
  };
}

/**
 * Pairs each field of the form with its place in the stored record, where `quoteId` is called
 * `acceptedQuoteId`.
 */
const isLike = (one: SupplierAgreement, agreement: NewAgreement) =>
  holds(one, agreement, {
    title: ({ title }) => title,
    quoteId: ({ acceptedQuoteId }) => acceptedQuoteId,
    terms: ({ terms }) => terms,
    startsOn: ({ startsOn }) => startsOn,
    endsOn: ({ endsOn }) => endsOn,
  });

export type SupplierWrites = ReturnType<typeof useSupplierWrites>;
