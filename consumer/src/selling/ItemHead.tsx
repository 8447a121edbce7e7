import { Row, Stack, ThemedText } from '@marevo/ui';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { CartPhoto } from '../cart/line/CartPhoto';

interface ItemHeadProps {
  photo?: string | null;
  title: string;
  /** What is said of the thing, below its title. */
  children?: ReactNode;
}

/** A thing of the seller's: its picture, and beside it what it is. */
export const ItemHead = ({ photo, title, children }: ItemHeadProps) => (
  <Row align="flex-start">
    <CartPhoto uri={photo} size={72} missing="" />
    <Stack gap={1} style={styles.texts}>
      <ThemedText variant="subheading">{title}</ThemedText>
      {children}
    </Stack>
  </Row>
);

const styles = StyleSheet.create({ texts: { flex: 1, minWidth: 0 } });
