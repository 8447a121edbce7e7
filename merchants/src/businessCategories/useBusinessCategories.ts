import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { getChangedCategories } from '../api/calls/businessCategories';
import type { BusinessCategoriesView } from '../records/BusinessCategories';
import { useCapabilityState } from '../session/capabilities';
import { useBuyer } from '../session/useBuyer';
import { useCardWrites } from '../session/useCardWrites';
import { businessCategoriesQuery } from './businessCategoriesQuery';
import type { CategoryChange } from './categoryChanges';

/** The category that the member is about to change. */
interface Choices {
  adding?: string;
  stopping?: string;
}

/** What the business sells and buys, and the changes to it, one at a time. */
export function useBusinessCategories(adding?: string) {
  const { key } = useBuyer();
  const { state } = useCapabilityState();
  const queries = useQueryClient();
  const [choices, setChoices] = useState<Choices>({ adding });
  const options = businessCategoriesQuery(key);
  // Waits for the member's rights, which name the business. If they can't be read, the member still sees what it sells.
  const query = useQuery({ ...options, enabled: state !== 'loading' });
  const show = (view: BusinessCategoriesView) => queries.setQueryData(options.queryKey, view);
  const readNow = async () => ({ data: show(await getChangedCategories()) });
  const { write, ...work } = useCardWrites<BusinessCategoriesView>({
    record: ['categories'],
    query: { data: query.data, dataUpdatedAt: query.dataUpdatedAt, refetch: readNow },
  });

  const change = (wanted: CategoryChange) =>
    write({
      ...wanted,
      onDone: (view) => {
        if (view) show(view);
        // Reads everything else again: the menus, the goods to buy and more depend on the categories. The card itself
        // is read again after each write.
        void queries.invalidateQueries({ predicate: ({ queryKey }) => queryKey[0] !== options.queryKey[0] });
      },
      close: () => setChoices({}),
    });
  const choose = (next: Choices) => setChoices((now) => ({ ...now, ...next }));

  return { ...work, query, choices, choose, change };
}

/** What each card gets. */
export interface CategoryCard extends Omit<ReturnType<typeof useBusinessCategories>, 'query'> {
  view: BusinessCategoriesView;
}
