/*
 * Ties each kind of text on a card to one variant, so that cards pass content and no styles.
 */
import { Row, ThemedText, TYPE } from '@marevo/ui';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

// The texts that all result cards share.

export const NameText = ({ children, lines }: { children: ReactNode; lines?: number }) => (
  <ThemedText variant="subheading" numberOfLines={lines}>
    {children}
  </ThemedText>
);

/**
 * The numeric variant is kept, with the heading's text style laid over it.
 */
export const PriceText = ({ children }: { children: ReactNode }) => (
  <ThemedText variant="numeric" style={styles.price}>
    {children}
  </ThemedText>
);

/** What is worth knowing besides name and price. */
export const MetaText = ({ children }: { children: ReactNode }) => (
  <ThemedText variant="bodySmall" tone="muted">
    {children}
  </ThemedText>
);

export const CardBadges = ({ children }: { children: ReactNode }) => (
  <Row wrap gap={1}>
    {children}
  </Row>
);

/**
 * The weight has to follow the spread, or a weight in the heading style would replace it.
 */
const styles = StyleSheet.create({ price: { ...TYPE.heading, fontWeight: '800' } });
