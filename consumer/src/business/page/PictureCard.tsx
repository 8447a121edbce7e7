import { Card, Row, Stack, ThemedText } from '@marevo/ui';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { CartPhoto } from '../../cart/line/CartPhoto';

interface PictureCardProps {
  photo?: string | null;
  title: string;
  /** Stands in place of a missing picture. */
  missing?: string;
  /** Buttons for what can be done with it, below the picture. */
  buttons?: ReactNode;
  children: ReactNode;
}

/** Something that was found, beside its picture. */
export const PictureCard = ({ photo, title, missing = 'No photo', buttons, children }: PictureCardProps) => (
  <Card padding="sm">
    <Stack gap={2}>
      <Row align="flex-start">
        <CartPhoto uri={photo} size={80} missing={missing} />
        <Stack gap={1} style={styles.words}>
          <ThemedText variant="subheading">{title}</ThemedText>
          {children}
        </Stack>
      </Row>
      {buttons && (
        <Row gap={2} wrap>
          {buttons}
        </Row>
      )}
    </Stack>
  </Card>
);

const styles = StyleSheet.create({ words: { flex: 1, minWidth: 0 } });
