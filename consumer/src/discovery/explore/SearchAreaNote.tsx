import { ThemedText } from '@marevo/ui';

/** Tells where the shops were searched. */
export const SearchAreaNote = ({ children }: { children?: string }) =>
  children ? (
    <ThemedText variant="bodySmall" tone="muted" testID="explore-shop-search-area">
      {children}
    </ThemedText>
  ) : null;
