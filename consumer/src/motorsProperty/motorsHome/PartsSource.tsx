import { Button, EmptyState, failureOf, LoadError, LoadingSkeleton, Section, useNetworkStatus } from '@marevo/ui';
import type { UseQueryResult } from '@tanstack/react-query';
import type { ComponentProps, ReactNode } from 'react';
import { CardRow } from '../../search/cards/CardRow';
import { canConfirmDiscoveryEmpty, readableDiscoveryData } from '../../search/discoveryAnswer';

interface PartsSourceProps<Page> {
  /** "shops" or "people". */
  from: string;
  query: UseQueryResult<Page>;
  /** The cards of what was found. */
  cards: (page: Page) => ReactNode[];
  onMore: () => void;
  /** The words that are searched for. They still count after the user has chosen a type. */
  words: string;
  /** Leads on from a search that found nothing: the same words, where more is sold. */
  wider?: ComponentProps<typeof EmptyState>['action'];
}

/** The first parts that one kind of seller has. Each kind loads, and fails, by itself. */
export function PartsSource<Page>({ from, query, cards, onMore, words, wider }: PartsSourceProps<Page>) {
  const { online } = useNetworkStatus();
  const page = readableDiscoveryData(query);
  const shown = page === undefined ? [] : cards(page);
  return (
    <Section title={`From ${from}`}>
      {query.isError && <LoadError compact {...failureOf(query, page !== undefined)} />}
      {query.isLoading && <LoadingSkeleton shape="cards" rows={1} label={`Loading parts from ${from}`} />}
      <CardRow>{shown}</CardRow>
      {shown.length === 0 && canConfirmDiscoveryEmpty(online, query) && (
        <EmptyState
          compact
          icon="search"
          title={`No matching parts from ${from}`}
          description={words && `You searched for "${words}".`}
          action={wider}
        />
      )}
      <Button variant="secondary" onPress={onMore}>{`More parts from ${from}`}</Button>
    </Section>
  );
}
