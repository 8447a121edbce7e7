/*
 * Reads the lists of the business once and gives each a card, with the form for a new list above
 * them. The form stands outside QueryState, so it is there while the lists are still loading or
 * couldn't be read.
 */
import { EmptyState, QueryState, Stack } from '@marevo/ui';
import { useOpenBusiness } from '../../page/OpenBusinessContext';
import type { WholesaleProps } from '../wholesaleState';
import { ListCard } from './ListCard';
import { NewList } from './NewList';
import { useWholesaleLists } from './useWholesaleLists';

/** The lists of goods that the business buys again and again. */
export function WholesaleLists({ state: { listId }, dispatch }: WholesaleProps) {
  const canSave = useOpenBusiness().permissions.includes('purchasing.place');
  // The form and the cards get this same query, so a change made in one of them is judged by the
  // lists that all of them show.
  const query = useWholesaleLists();
  return (
    <Stack>
      {canSave && <NewList query={query} />}
      <QueryState query={query}>
        {({ lists }) =>
          lists.length === 0 ? (
            <EmptyState compact title="No lists yet." />
          ) : (
            <Stack>
              {lists.map((list) => (
                <ListCard
                  key={list.list_id}
                  list={list}
                  query={query}
                  canSave={canSave}
                  isChosen={list.list_id === listId}
                  dispatch={dispatch}
                />
              ))}
            </Stack>
          )
        }
      </QueryState>
    </Stack>
  );
}
