import { Button } from '@marevo/ui';
import type { StyleProp, ViewStyle } from 'react-native';

interface MoreOffersProps {
  /** The result of `useInfiniteQuery`. */
  query: { isFetching: boolean; isFetchingNextPage: boolean; isFetchNextPageError: boolean };
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The way to more offers, or to a second try at them. */
export const MoreOffers = ({ query, onPress, style }: MoreOffersProps) => (
  <Button variant="secondary" disabled={query.isFetching} onPress={onPress} style={style}>
    {query.isFetchingNextPage ? 'Loading…' : query.isFetchNextPageError ? 'Try again' : 'Show more'}
  </Button>
);
