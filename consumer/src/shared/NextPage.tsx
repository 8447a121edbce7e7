import { Button, useNetworkStatus } from '@marevo/ui';

interface NextPageProps {
  /** The result of `useInfiniteQuery`. */
  list: { hasNextPage: boolean; isFetching: boolean; isFetchingNextPage: boolean; fetchNextPage: () => unknown };
  label?: string;
}

/** The way to the next page of a list, while there is one. */
export function NextPage({ list, label = 'Show more' }: NextPageProps) {
  const { online } = useNetworkStatus();
  if (!list.hasNextPage) return null;
  return (
    <Button
      variant="secondary"
      loading={list.isFetchingNextPage}
      disabled={!online || list.isFetching}
      onPress={() => void list.fetchNextPage()}
    >
      {label}
    </Button>
  );
}
