/*
 * Lists the seller's items page by page under one of two filters, and lets them confirm that an
 * item is still there. The filter picks the cached list, the list feeds the cards, and a card's
 * confirmation goes through the shared write hook, which judges the outcome by the list itself.
 * Listings that were begun are shown above the others, under "All items" only.
 */
import { Button, LongList, Row, Section, useNetworkStatus } from '@marevo/ui';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import {
  confirmListingThere,
  getSellerListings,
  type SellerListingFilter,
  type SellerListingRow,
} from '../../api/calls/sellerHub';
import { useCustomerWrites } from '../../shared/useCustomerWrites';
import { HubRows } from '../hub/HubRows';
import { useHubPages } from '../hub/useHubPages';
import { BegunListings, useBegunListings } from './BegunListings';
import { OwnListingCard } from './OwnListingCard';

export interface OwnListingsProps {
  /** Names the button that adds an item. */
  newLabel: string;
  /** Whether the customer may put new items on sale now. */
  mayList: boolean;
}

/** All that the customer lists, or only what needs something from them. */
export function OwnListings({ newLabel, mayList }: OwnListingsProps) {
  const { online } = useNetworkStatus();
  const queries = useQueryClient();
  const [filter, setFilter] = useState<SellerListingFilter>('ALL');
  // The filter is part of the key, so the pages of "ALL" and "ACTION" are cached apart.
  const list = useHubPages({
    queryKey: ['c2c-listings', filter],
    read: (beforeId) => getSellerListings(filter, beforeId),
    rowsOf: ({ listings }) => listings,
    idOf: ({ listing_id }) => listing_id,
  });
  const { rows, firstPage, isFetching } = list;
  // Gets the rows only once the first page is there, so that an unread list is not taken for an
  // empty one.
  const begun = useBegunListings(firstPage && rows);
  const work = useCustomerWrites({ record: 'seller listings', query: list });
  // Confirming waits for a running read or write to end, since the result is judged by these same
  // rows.
  const canAct = online && !isFetching && !work.busy;
  const needing = firstPage?.action_count;

  // The listing's id names the write. The cards look up their progress and failure by it, so only
  // the card concerned shows them.
  const confirm = ({ listing_id: id }: SellerListingRow) =>
    void work.write({
      name: id,
      sends: 'CONFIRM',
      send: () => confirmListingThere(id),
      // Searches all loaded pages, as the row may be on a later one. Found with
      // confirmation_requested false, the write is done; found with it still true, it is not.
      isDone: ({ pages }) => {
        const now = pages.flatMap(({ listings }) => listings ?? []).find(({ listing_id }) => listing_id === id);
        // A confirmed listing leaves the list of what needs attention, but not finding it there proves nothing.
        return now ? !now.confirmation_requested : 'unknown';
      },
    });

  // A key matches by its beginning: "c2c-listings" covers both filters, not just the one on
  // screen.
  const refresh = () => {
    for (const key of ['c2c-listings', 'c2c-home', 'c2c-avail']) void queries.invalidateQueries({ queryKey: [key] });
  };

  const choice = (wanted: SellerListingFilter, label: string) => (
    <Button
      variant={filter === wanted ? 'primary' : 'secondary'}
      selected={filter === wanted}
      onPress={() => setFilter(wanted)}
    >
      {label}
    </Button>
  );

  // While begun is undefined its length is not 0, so "No items yet" waits until it is known that
  // nothing was begun either.
  return (
    <Section title="My items">
      <Row wrap gap={2}>
        {choice('ALL', 'All items')}
        {choice('ACTION', needing ? `Needs attention (${needing})` : 'Needs attention')}
      </Row>
      {filter === 'ALL' && begun && <BegunListings begun={begun} mayList={mayList} />}
      <HubRows
        list={list}
        empty={
          filter === 'ALL'
            ? begun?.length === 0 && { icon: 'tag', title: 'No items yet', description: `Tap "${newLabel}" to begin.` }
            : { icon: 'tag', title: 'Nothing to fix' }
        }
        more="More items"
        action={
          <Button variant="secondary" icon="refresh" disabled={!online || isFetching} onPress={refresh}>
            Refresh
          </Button>
        }
      >
        <LongList
          rows={rows}
          keyOf={keyOf}
          rowHeight={170}
          renderRow={(row) => (
            <OwnListingCard
              listing={row}
              canConfirm={canAct}
              confirming={work.running === row.listing_id}
              failure={work.failureOf(row.listing_id)}
              onConfirm={() => confirm(row)}
            />
          )}
        />
      </HubRows>
    </Section>
  );
}

/**
 * Kept outside the component, so the list gets the same function at each render.
 */
const keyOf = ({ listing_id }: SellerListingRow) => listing_id;
