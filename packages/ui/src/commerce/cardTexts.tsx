import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { FittingText } from '../controls/text/FittingText';
import { ThemedText } from '../controls/text/ThemedText';
import { Row } from '../layout/Row';
import { TYPE } from '../theme/typeScale';

// The texts that all cards of goods share.

export const NameText = ({ children, lines }: { children: ReactNode; lines?: number }) => (
  <ThemedText variant="subheading" numberOfLines={lines}>
    {children}
  </ThemedText>
);

export const PriceText = ({ children }: { children: ReactNode }) => (
  <FittingText variant="numeric" style={styles.price}>
    {children}
  </FittingText>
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

const styles = StyleSheet.create({ price: { ...TYPE.heading, fontWeight: '800' } });
