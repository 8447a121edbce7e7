/*
 * Draws the tile that ends a rail and calls `onPress` for the next page. Its text follows the
 * state of the query, and it takes no presses while a request is running.
 */
import { Icon, Pressable, ThemedText, TOKENS, useTheme } from '@marevo/ui';
import { useHighlight } from '@marevo/ui/useHighlight';
import type { UseInfiniteQueryResult } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';

interface MoreInRailProps {
  /**
   * `isFetching` covers every request of the feed, `isFetchingNextPage` only one for a further
   * page. Reading the held pages again therefore disables the tile without turning its text to
   * "Loading…".
   */
  query: Pick<UseInfiniteQueryResult, 'isFetching' | 'isFetchingNextPage' | 'isFetchNextPageError'>;
  onPress: () => void;
}

/** Stands at the end of a rail while there is more. */
export function MoreInRail({ query, onPress }: MoreInRailProps) {
  const theme = useTheme();
  const { focusRing, handlers } = useHighlight();
  return (
    <Pressable
      {...handlers}
      accessibilityRole="button"
      aria-disabled={query.isFetching}
      disabled={query.isFetching}
      onPress={onPress}
      style={[styles.more, { borderColor: theme.border }, focusRing]}
    >
      <Icon name="arrow-right" size={20} color={theme.text} />
      <ThemedText variant="label">
        {query.isFetchingNextPage ? 'Loading…' : query.isFetchNextPageError ? 'Retry' : 'More'}
      </ThemedText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  more: {
    width: 96,
    minHeight: 48,
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderWidth: 1,
    borderRadius: TOKENS.radius.lg,
  },
});
