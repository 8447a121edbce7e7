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
  /** What is looked for; also where its user has chosen a type since. */
  words: string;
  /** Leads on with a search: the same words, where there is more. */
  wider?: ComponentProps<typeof EmptyState>['action'];
}

/** The first parts that one kind of seller has. It fails and loads apart from the other. */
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
